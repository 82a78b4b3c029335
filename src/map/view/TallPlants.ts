/**
 * Reeds and grain through which the player walks: clumps that stand between the characters, move in the wind, and lean
 * away from the player. Only clumps near the view exist.
 */
import { DisplayNode } from '../../engine/display/DisplayNode';
import { DrawList } from '../../engine/display/DrawList';
import { stageSize } from '../../engine/display/stageSize';
import { loader } from '../../engine/loader/loader';
import { CLUMP, TALL, type TallName } from '../../plans/nature';
import { ObjectManager } from '../../state/ObjectManager';
import type { Tilemap } from './ground/Tilemap';

const names = Object.keys(TALL) as TallName[];
/** Layer of the characters. Within it, those who stand lower on the screen hide the others. */
const Z = 3;
/** Number of tiles beyond the view in which clumps are still visible. */
const AHEAD = 2;
/** Distance in pixels within which clumps lean away from the player, and the maximum angle in degrees. */
const NEAR = 96;
const GIVES_WAY = 11;

/**
 * A pseudo-random number from 0 to 1 that depends only on the tile and on `question`, so it is the same on every
 * device.
 */
const chanceAt = (x: number, y: number, question: number) => {
  const wave = Math.sin(x * 127.1 + y * 311.7 + question * 74.7) * 43_758.5453;
  return wave - Math.floor(wave);
};

interface Clump {
  node: DisplayNode;
  /** Position of the clump's foot on the map, in pixels. */
  x: number;
  y: number;
}

/**
 * Angle by which the wind bends a clump, in degrees: a constant breeze, and sometimes a gust that moves over the field.
 */
function windAt(x: number, y: number, steps: number): number {
  const breeze = 1.6 * Math.sin(steps / 31 - x / 210 + y / 330) + 0.8 * Math.sin(steps / 13 + x / 90 + y / 70);
  return 2 + breeze + 8 * Math.max(0, Math.sin(steps / 110 - x / 620 + y / 1500)) ** 8;
}

export class TallPlants {
  private readonly looks = new Map<TallName, DrawList[]>();
  private readonly clumps = new Map<string, Clump>();
  private shown = '';
  private steps = 0;

  private constructor(private readonly ground: Tilemap) {
    for (const name of names)
      loader.withImage(`image/map/${name}.png`, (picture) => {
        if (!picture || ground.destroyed) return;
        const { width, height, kinds } = CLUMP;
        const parts = Array.from({ length: kinds }, (_, kind) => picture.part(width * kind, 0, width, height));
        this.looks.set(
          name,
          parts.map((part) => new DrawList().drawImage(part)),
        );
        this.shown = '';
      });
  }

  /** Creates the tall plants of a map. Null if it has none. */
  static on(ground: Tilemap): TallPlants | null {
    const map = ObjectManager.$gameMap;
    for (let y = 0; y < map.height(); y++)
      for (let x = 0; x < map.width(); x++) if (kindAt(x, y)) return new TallPlants(ground);
    return null;
  }

  /**
   * Moves the clumps with the view, the wind and the player. `x` and `y` are the position of the view's corner on the
   * map.
   */
  update(x: number, y: number): void {
    this.steps += 1;
    const { width, height } = stageSize;
    const { tileWidth, tileHeight } = this.ground;
    const [left, top] = [Math.floor(x / tileWidth) - AHEAD, Math.floor(y / tileHeight)];
    const [right, bottom] = [Math.ceil((x + width) / tileWidth) + 1, Math.ceil((y + height) / tileHeight) + AHEAD];
    const view = [left, top, right, bottom].join();
    if (view !== this.shown) this.plant(left, top, right, bottom);
    this.shown = view;
    const player = ObjectManager.$gamePlayer;
    const [playerX, playerY] = [player.screenX(), player.screenY()];
    for (const { node, x: footX, y: footY } of this.clumps.values()) {
      const [stageX, stageY] = [footX - Math.floor(x), footY - Math.floor(y)];
      const [distanceX, distanceY] = [stageX - playerX, Math.abs(stageY - playerY)];
      const push = distanceY < NEAR && Math.abs(distanceX) < NEAR ? GIVES_WAY * (1 - Math.abs(distanceX) / NEAR) : 0;
      node.place(stageX, stageY);
      node.rotation = windAt(footX, footY, this.steps) + Math.sign(distanceX) * push;
    }
  }

  private plant(left: number, top: number, right: number, bottom: number): void {
    const near = new Set<string>();
    for (let row = top; row < bottom; row++)
      // A clump is two tiles wide. Every other row is shifted by one tile.
      for (let column = left + ((left + row) & 1); column < right; column += 2) {
        const key = `${column},${row}`;
        const clump = this.clumps.get(key) ?? this.grow(column, row);
        if (!clump) continue;
        this.clumps.set(key, clump);
        near.add(key);
      }
    for (const [key, { node }] of this.clumps) {
      if (near.has(key)) continue;
      node.destroy();
      this.clumps.delete(key);
    }
  }

  private grow(column: number, row: number): Clump | null {
    const [leftKind, rightKind] = [kindAt(column, row), kindAt(column + 1, row)];
    const looks = this.looks.get((leftKind ?? rightKind)!);
    if (!looks) return null;
    const chance = (question: number) => chanceAt(column, row, question);
    const middle = leftKind && rightKind ? 1 : leftKind ? 0.5 : 1.5;
    const { tileWidth, tileHeight } = this.ground;
    const node = new DisplayNode();
    node.at({ zOrder: Z, pivotX: CLUMP.width / 2, pivotY: CLUMP.height - CLUMP.foot, mouseEnabled: false });
    node.graphics = looks[Math.floor(chance(1) * looks.length)]!;
    // Clumps at the edge of a field are smaller.
    node.scale((leftKind && rightKind ? 1 : 0.74) * (0.92 + 0.16 * chance(2)));
    this.ground.addChild(node);
    return {
      node,
      x: (column + middle + (chance(3) - 0.5) * 0.3) * tileWidth,
      y: (row + 0.86 + (chance(4) - 0.5) * 0.24) * tileHeight,
    };
  }
}

function kindAt(x: number, y: number): TallName | undefined {
  const map = ObjectManager.$gameMap;
  if (x < 0 || y < 0 || x >= map.width() || y >= map.height()) return undefined;
  const region = map.regionId(x, y);
  return region ? names.find((name) => TALL[name] === region) : undefined;
}
