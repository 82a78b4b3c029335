/**
 * Reeds and grain through which the player wades: clumps that stand among the characters, bend in the wind, and lean
 * away from the player. Only the clumps in view exist.
 */
import { DisplayNode } from '../../engine/display/DisplayNode';
import { DrawList } from '../../engine/display/DrawList';
import { stageSize } from '../../engine/display/stageSize';
import { loader } from '../../engine/loader/loader';
import { CLUMP, TALL, type TallName } from '../../plans/nature';
import { ObjectManager } from '../../state/ObjectManager';
import type { Tilemap } from './ground/Tilemap';

const names = Object.keys(TALL) as TallName[];
/** Layer of everybody on the ground, where those who stand lower hide the others. */
const Z = 3;
/** Tiles beyond the view in which a clump still shows. */
const AHEAD = 2;
/** Pixels within which clumps lean away from the player, and the degrees by which they do. */
const NEAR = 96;
const GIVES_WAY = 11;

/** A number from 0 to 1 for a tile and a question about it. It is the same on every device. */
const chanceAt = (x: number, y: number, question: number) => {
  const wave = Math.sin(x * 127.1 + y * 311.7 + question * 74.7) * 43_758.5453;
  return wave - Math.floor(wave);
};

interface Clump {
  node: DisplayNode;
  /** Foot of the clump on the map, in pixels. */
  x: number;
  y: number;
}

/** Degrees by which the wind bends a clump: a constant breeze, and now and then a gust that runs over the field. */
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

  /** The tall plants of a map; null when it has none. */
  static on(ground: Tilemap): TallPlants | null {
    const map = ObjectManager.$gameMap;
    for (let y = 0; y < map.height(); y++)
      for (let x = 0; x < map.width(); x++) if (kindAt(x, y)) return new TallPlants(ground);
    return null;
  }

  /** Moves the clumps with the view, the wind and the player. `x` and `y` are the view's corner on the map. */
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
      const [aside, away] = [stageX - playerX, Math.abs(stageY - playerY)];
      const push = away < NEAR && Math.abs(aside) < NEAR ? GIVES_WAY * (1 - Math.abs(aside) / NEAR) : 0;
      node.place(stageX, stageY);
      node.rotation = windAt(footX, footY, this.steps) + Math.sign(aside) * push;
    }
  }

  private plant(left: number, top: number, right: number, bottom: number): void {
    const near = new Set<string>();
    for (let row = top; row < bottom; row++)
      // A clump takes two tiles, and every other row begins one tile further on.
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
    const [one, other] = [kindAt(column, row), kindAt(column + 1, row)];
    const looks = this.looks.get((one ?? other)!);
    if (!looks) return null;
    const chance = (question: number) => chanceAt(column, row, question);
    const middle = one && other ? 1 : one ? 0.5 : 1.5;
    const { tileWidth, tileHeight } = this.ground;
    const node = new DisplayNode();
    node.at({ zOrder: Z, pivotX: CLUMP.width / 2, pivotY: CLUMP.height - CLUMP.foot, mouseEnabled: false });
    node.graphics = looks[Math.floor(chance(1) * looks.length)]!;
    // Clumps at the edge of a field are smaller.
    node.scale((one && other ? 1 : 0.74) * (0.92 + 0.16 * chance(2)));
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
