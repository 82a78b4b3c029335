/** The bare land of a map: its grounds, what is built on them, and the things that stand there. */
import { hills } from '../../art/places/paint/chance';
import type { ThingName } from '../../art/places/tiles/things';
import {
  Passage,
  type TerrainName,
  type Tile,
  type TilesetName,
  terrains,
  thingTiles,
  tilesets,
} from '../../art/places/tiles/tileCatalogue';

export type Spot = readonly [x: number, y: number];
export type Rectangle = readonly [x: number, y: number, width: number, height: number];

const BRIDGES: ReadonlySet<ThingName> = new Set([
  'stoneBridge',
  'plankBridge',
  'plankBridgeDown',
  'plankBridgeWide',
  'longBridge',
  'ford',
]);

/** A thing with the tile on which its lower left corner stands. */
export type Stand = readonly [name: ThingName, x: number, foot: number];

export const isShutTo = (tile: Tile | null | undefined) =>
  !!tile && (tile.passage & Passage.blocked) === Passage.blocked;

export class BareLand {
  protected readonly grounds = new Map<number, TerrainName>();
  /** Walls and paving. They lie on the ground, which goes on under their edges. */
  protected readonly built = new Map<number, TerrainName>();
  protected readonly regions = new Map<number, number>();
  readonly stands: Stand[] = [];
  protected readonly taken = new Set<number>();
  /** Cells with things that let nobody through. */
  protected readonly shut = new Set<number>();
  protected readonly bridged = new Set<number>();
  protected readonly breached = new Set<number>();

  constructor(
    readonly tiles: TilesetName,
    readonly width = 50,
    readonly height = 40,
  ) {}

  protected at(x: number, y: number): number {
    return y * this.width + x;
  }
  protected inside(x: number, y: number): boolean {
    return x >= 0 && y >= 0 && x < this.width && y < this.height;
  }
  protected eachOf([left, top, width, height]: Rectangle, visit: (x: number, y: number) => void): void {
    for (let y = top; y < top + height; y++)
      for (let x = left; x < left + width; x++) if (this.inside(x, y)) visit(x, y);
  }

  // -------------------------------------------------------------- grounds

  private cover(name: TerrainName | null, x: number, y: number): void {
    if (name) this.grounds.set(this.at(x, y), name);
    else this.grounds.delete(this.at(x, y));
  }

  /** Covers a rectangle with a ground. Without a name it becomes open ground again. */
  fill(name: TerrainName | null, area: Rectangle): this {
    this.eachOf(area, (x, y) => this.cover(name, x, y));
    return this;
  }

  /** Covers a patch with an uneven edge. */
  patch(name: TerrainName | null, middle: Spot, radiusX: number, radiusY = radiusX): this {
    this.eachAround(middle, radiusX, radiusY, (x, y) => this.cover(name, x, y));
    return this;
  }

  protected eachAround([cx, cy]: Spot, radiusX: number, radiusY: number, visit: (x: number, y: number) => void): void {
    // Small patches are round. The larger a patch, the more uneven its edge.
    const wander = Math.min(0.34, Math.min(radiusX, radiusY) * 0.05);
    const edge = (x: number, y: number) => 1 + wander * (hills(x / 2, y / 2, Math.round(cx * 7 + cy)) - 0.5);
    const isIn = (x: number, y: number) => Math.hypot((x - cx) / radiusX, (y - cy) / radiusY) < edge(x, y);
    const area: Rectangle = [
      Math.floor(cx - radiusX - 1),
      Math.floor(cy - radiusY - 1),
      radiusX * 2 + 3,
      radiusY * 2 + 3,
    ];
    this.eachOf(area, (x, y) => {
      const sides = [isIn(x - 1, y), isIn(x + 1, y), isIn(x, y - 1), isIn(x, y + 1)].filter(Boolean).length;
      if (isIn(x, y) && sides > 1) visit(x, y);
    });
  }

  /** A straight road or river from place to place, with the same width everywhere. */
  way(name: TerrainName, width: number, ...course: Spot[]): this {
    const before = Math.floor(width / 2);
    for (let leg = 1; leg < course.length; leg++) {
      const [[x0, y0], [x1, y1]] = [course[leg - 1]!, course[leg]!];
      const steps = Math.max(Math.abs(x1 - x0), Math.abs(y1 - y0), 1);
      for (let step = 0; step <= steps; step++) {
        const [x, y] = [x0 + ((x1 - x0) * step) / steps, y0 + ((y1 - y0) * step) / steps];
        this.fill(name, [Math.round(x) - before, Math.round(y) - before, width, width]);
      }
    }
    return this;
  }

  /** A path or river that bends from place to place. Wide ones have uneven banks. */
  flow(name: TerrainName, width: number, ...course: Spot[]): this {
    const point = (index: number) => course[Math.min(Math.max(index, 0), course.length - 1)]!;
    let last = course[0]![1];
    for (let leg = 0; leg + 1 < course.length; leg++) {
      const [before, from, to, behind] = [-1, 0, 1, 2].map((step) => point(leg + step)) as [Spot, Spot, Spot, Spot];
      const steps = Math.ceil(Math.hypot(to[0] - from[0], to[1] - from[1]) * 3);
      for (let step = 0; step <= steps; step++) {
        const on = (axis: 0 | 1) => bend(before[axis], from[axis], to[axis], behind[axis], step / steps);
        const [x, y] = [on(0), on(1)];
        if (width > 2) this.disc(name, x, y, width / 2 + hills(x / 3, y / 3, 4) * 0.5 - 0.1);
        else {
          // Fills both rows, so that two tiles never touch only by their corners.
          for (const row of [last, y]) {
            this.fill(name, [Math.round(x) - width + 1, Math.round(row) - width + 1, width, width]);
          }
          last = y;
        }
      }
    }
    return this;
  }

  private disc(name: TerrainName, x: number, y: number, radius: number): void {
    const reach = Math.ceil(radius);
    this.eachOf([Math.round(x) - reach, Math.round(y) - reach, reach * 2 + 1, reach * 2 + 1], (column, row) => {
      if (Math.hypot(column - x, row - y) <= radius) this.cover(name, column, row);
    });
  }

  // -------------------------------------------------------------- what is built on the ground

  /** Lays paving on the ground. Roads go on under its edge. */
  pave(name: TerrainName, area: Rectangle): this {
    this.eachOf(area, (x, y) => this.built.set(this.at(x, y), name));
    return this;
  }

  /** Builds a wall, seen from the south: its top, and its face below that. */
  wall(top: TerrainName, face: TerrainName, [left, upper, width, height]: Rectangle, faceHeight = 1): this {
    this.eachOf([left, upper, width, height - faceHeight], (x, y) => this.built.set(this.at(x, y), top));
    this.eachOf([left, upper + height - faceHeight, width, faceHeight], (x, y) => this.built.set(this.at(x, y), face));
    return this;
  }

  /** Opens a way through a wall. The wall's shadow doesn't fall on it. */
  breach(area: Rectangle): this {
    this.eachOf(area, (x, y) => {
      this.built.delete(this.at(x, y));
      this.breached.add(this.at(x, y));
    });
    return this;
  }

  // -------------------------------------------------------------- things

  /** Puts a thing on the map. Its lower left corner stands on this tile. */
  put(name: ThingName, x: number, foot: number): this {
    const thing = thingTiles[name];
    if (!(tilesets[this.tiles].sheets as readonly string[]).includes(thing.sheet)) {
      throw new Error(`The tiles "${this.tiles}" hold no ${name}`);
    }
    this.stands.push([name, x, foot]);
    const area: Rectangle = [x, foot - thing.rows + 1, thing.columns, thing.rows];
    this.keepFree(area);
    this.eachOf(area, (column, row) => {
      if (isShutTo(thing.body[row - area[1]]?.[column - x])) this.shut.add(this.at(column, row));
    });
    if (BRIDGES.has(name)) {
      this.eachOf(area, (column, row) => this.bridged.add(this.at(column, row)));
      this.keepFree([x - 1, area[1] - 1, thing.columns + 2, thing.rows + 2]);
    }
    return this;
  }

  row(name: ThingName, x: number, foot: number, count: number, step: number = thingTiles[name].columns): this {
    for (let index = 0; index < count; index++) this.put(name, x + index * step, foot);
    return this;
  }

  /** Keeps plants that grow by chance away from here. */
  keepFree(area: Rectangle): this {
    this.eachOf(area, (x, y) => this.taken.add(this.at(x, y)));
    return this;
  }

  // -------------------------------------------------------------- what is still open

  isFree(x: number, y: number): boolean {
    const cell = this.at(x, y);
    return !this.taken.has(cell) && !this.grounds.has(cell) && !this.built.has(cell);
  }

  protected isClosed(x: number, y: number): boolean {
    const cell = this.at(x, y);
    const isShut = (name: TerrainName | undefined) => !!name && terrains[name].passage === Passage.blocked;
    if (this.shut.has(cell) || isShut(this.built.get(cell))) return true;
    return isShut(this.grounds.get(cell)) && !this.bridged.has(cell);
  }
}

/** A point on a smooth line between the two middle places. The outer two decide how it bends. */
function bend(before: number, from: number, to: number, behind: number, share: number): number {
  const [slope, curve, twist] = [
    to - before,
    2 * before - 5 * from + 4 * to - behind,
    3 * (from - to) + behind - before,
  ];
  return from + (share * (slope + share * (curve + share * twist))) / 2;
}
