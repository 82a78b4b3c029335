/** Sparrows that peck on open ground until the player comes near, and fish that jump out of the water. */
import { randomLook } from '../../engine/base/random';
import { DisplayNode } from '../../engine/display/DisplayNode';
import { DrawList } from '../../engine/display/DrawList';
import { stageSize } from '../../engine/display/stageSize';
import { loader } from '../../engine/loader/loader';
import { SMALL, SMALL_ONES } from '../../plans/nature';
import { DIRECTIONS, Facing } from '../../state/directions';
import { ObjectManager } from '../../state/ObjectManager';
import type { Tilemap } from './ground/Tilemap';
import { isWaterTile } from './ground/tileKinds';

type Look = (typeof SMALL_ONES)[number];

/** The map is divided into fields of this size in tiles. `INHABITED` is the share of fields with a flock. */
const FIELD = { width: 9, height: 7 };
const INHABITED = 0.45;
/**
 * Distance in pixels at which the player scares a flock, steps until the flock is out of sight, and steps until it may
 * return.
 */
const SHY = 190;
const FLIGHT = 110;
const RETURN = 900;

const ON_GROUND = 3;
const IN_AIR = 4.6;
/** Steps between two jumps of fish, and the duration, height and length of a jump. */
const LULL = 260;
const LEAP = { steps: 38, height: 74, length: 84 };

interface Bird {
  node: DisplayNode;
  /** Position of the bird relative to the middle of its flock. */
  x: number;
  y: number;
  pace: number;
}

interface Flock {
  /** Position of the flock on the map, in pixels. */
  x: number;
  y: number;
  birds: Bird[];
  /** Steps since the flock flew up. `side` is the direction in which it flew: -1 is left, 1 is right. */
  stepsAway: number;
  side: number;
}

export class Wildlife {
  private readonly looks = new Map<Look, DrawList>();
  /** Flocks by field. Null for a field without a flock. */
  private readonly flocks = new Map<string, Flock | null>();
  private readonly fish: DisplayNode;
  private readonly ripple: DisplayNode;
  private leap = { x: 0, y: 0, steps: 0, side: 1 };
  private steps = 0;

  private constructor(private readonly ground: Tilemap) {
    this.fish = ground.addChild(new DisplayNode()).at({ zOrder: IN_AIR, visible: false, mouseEnabled: false });
    this.ripple = ground.addChild(new DisplayNode()).at({ zOrder: 1, visible: false, mouseEnabled: false });
    this.ripple.graphics.drawCircle(0, 0, 20, null, 'rgba(241,230,204,0.7)', 3);
    loader.withImage('image/map/small.png', (picture) => {
      if (!picture || ground.destroyed) return;
      SMALL_ONES.forEach((look, index) => {
        const part = picture.part(index * SMALL.width, 0, SMALL.width, SMALL.height);
        this.looks.set(look, new DrawList().drawImage(part, -SMALL.width / 2, -SMALL.height));
      });
      this.fish.graphics = this.looks.get('fish')!;
    });
  }

  /** Creates the animals of a map. Null if it has none, for example indoors or at night. */
  static on(ground: Tilemap): Wildlife | null {
    return ObjectManager.$gameMap.record.meta?.wild ? new Wildlife(ground) : null;
  }

  /** Moves the animals by one step. `x` and `y` are the position of the view's corner on the map. */
  update(x: number, y: number): void {
    if (!this.looks.size) return;
    this.steps += 1;
    const { tileWidth, tileHeight } = this.ground;
    const [width, height] = [FIELD.width * tileWidth, FIELD.height * tileHeight];
    for (let row = Math.floor(y / height); row * height < y + stageSize.height; row++)
      for (let column = Math.floor(x / width); column * width < x + stageSize.width; column++) {
        const key = `${column},${row}`;
        if (!this.flocks.has(key)) this.flocks.set(key, this.settle(column, row));
      }
    for (const flock of this.flocks.values()) if (flock) this.updateFlock(flock, x, y);
    this.updateFish(x, y);
  }

  // -------------------------------------------------------------- birds

  private settle(column: number, row: number): Flock | null {
    if (randomLook() > INHABITED) return null;
    const [left, top] = [column * FIELD.width, row * FIELD.height].map((corner) => corner + 1) as [number, number];
    const [x, y] = [left + randomIndex(FIELD.width - 2), top + randomIndex(FIELD.height - 2)];
    if (![-1, 0, 1].every((right) => isOpen(x + right, y))) return null;
    const { tileWidth, tileHeight } = this.ground;
    const birds = Array.from({ length: 3 + randomIndex(3) }, (_, index) => ({
      node: this.ground.addChild(new DisplayNode()).at({ scaleX: index % 2 ? 1 : -1, mouseEnabled: false }),
      x: (index - 2) * 40 + 34 * randomLook(),
      y: (index % 2 ? 26 : -26) + 40 * (randomLook() - 0.5),
      pace: 0.8 + 0.5 * randomLook(),
    }));
    return { x: (x + 0.5) * tileWidth, y: (y + 0.7) * tileHeight, birds, stepsAway: 0, side: 1 };
  }

  private updateFlock(flock: Flock, x: number, y: number): void {
    const player = ObjectManager.$gamePlayer;
    const [stageX, stageY] = [flock.x - Math.floor(x), flock.y - Math.floor(y)];
    const isNear = Math.hypot(stageX - player.screenX(), stageY - player.screenY()) < SHY;
    const isSeen = stageX > -SHY && stageY > -SHY && stageX < stageSize.width + SHY && stageY < stageSize.height + SHY;
    if (flock.stepsAway) flock.stepsAway += 1;
    else if (isNear) {
      flock.stepsAway = 1;
      flock.side = stageX < player.screenX() ? -1 : 1;
    }
    // The birds return only while their place is out of view.
    if (flock.stepsAway > RETURN && !isSeen) flock.stepsAway = 0;
    const isFlying = flock.stepsAway > 0;
    flock.birds.forEach(({ node, x: right, y: down, pace }, index) => {
      node.visible = isSeen && flock.stepsAway < FLIGHT;
      if (!node.visible) return;
      const distance = Math.max(0, flock.stepsAway - index * 3) * pace;
      const beat = Math.floor((this.steps + index * 3) / 5) % 2 ? 'rises' : 'falls';
      const rest = (Math.floor(this.steps / 26) + index * 5) % 7 < 2 ? 'pecks' : 'stands';
      node.graphics = this.looks.get(isFlying ? beat : rest)!;
      node.zOrder = isFlying ? IN_AIR : ON_GROUND;
      if (isFlying) node.scaleX = flock.side;
      node.place(stageX + right + flock.side * distance * 7, stageY + down - distance * (4 + distance * 0.05));
    });
  }

  // -------------------------------------------------------------- fish

  private updateFish(x: number, y: number): void {
    const { leap, fish, ripple } = this;
    if (leap.steps === 0) {
      if (this.steps % LULL === 0) this.findWater(x, y);
      return;
    }
    const share = 1 - leap.steps / (2 * LEAP.steps);
    leap.steps -= 1;
    const [stageX, stageY] = [leap.x - Math.floor(x), leap.y - Math.floor(y)];
    const flown = share * 2;
    fish.visible = flown < 1;
    fish.scaleX = leap.side;
    fish.rotation = leap.side * (flown * 150 - 75);
    fish.place(
      stageX + leap.side * (flown - 0.5) * LEAP.length,
      stageY - Math.sin(Math.min(flown, 1) * Math.PI) * LEAP.height,
    );
    // The ripple is shown where the fish jumps out, and then where it falls back.
    ripple.visible = leap.steps > 0;
    ripple.place(stageX + leap.side * (flown < 1 ? -0.5 : 0.5) * LEAP.length, stageY);
    ripple.scaleX = 0.5 + (flown % 1) * 1.6;
    ripple.scaleY = ripple.scaleX * 0.4;
    ripple.alpha = 1 - (flown % 1);
  }

  private findWater(x: number, y: number): void {
    const { tileWidth, tileHeight } = this.ground;
    const column = Math.floor((x + stageSize.width * randomLook()) / tileWidth);
    const row = Math.floor((y + stageSize.height * randomLook()) / tileHeight);
    if (![-1, 0, 1].every((right) => isDeep(column + right, row))) return;
    const [middleX, middleY] = [(column + 0.5) * tileWidth, (row + 0.5) * tileHeight];
    this.leap = { x: middleX, y: middleY, steps: 2 * LEAP.steps, side: randomLook() < 0.5 ? 1 : -1 };
  }
}

const randomIndex = (count: number) => Math.floor(randomLook() * count);

function isOpen(x: number, y: number): boolean {
  const map = ObjectManager.$gameMap;
  const isBare = [2, 3].every((layer) => !map.tileId(x, y, layer)) && !map.regionId(x, y);
  return isBare && DIRECTIONS.every((direction) => map.isPassable(x, y, direction)) && !map.eventsXy(x, y).length;
}

/** True for open water without anything on it, where nobody can walk. */
function isDeep(x: number, y: number): boolean {
  const map = ObjectManager.$gameMap;
  const [, ground, ...things] = [0, 1, 2, 3].map((layer) => map.tileId(x, y, layer));
  return isWaterTile(ground!) && things.every((tile) => !tile) && !map.isPassable(x, y, Facing.DOWN);
}
