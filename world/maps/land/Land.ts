/**
 * The land of a map while it is laid out: grounds, walls and things by
 * name. `data()` turns it into the tile numbers of the map document.
 */
import { TALL, type TallName } from '../../../src/plans/nature';
import { chanceAt, hills } from '../../art/places/paint/chance';
import type { ThingName } from '../../art/places/tiles/things';
import {
  type Arms,
  openTile,
  Passage,
  type SlantName,
  slantKinds,
  slantTile,
  type TerrainName,
  type Thing,
  type Tile,
  type TilesetName,
  terrains,
  terrainTile,
  things,
  tilesets,
} from '../../art/places/tiles/tileCatalogue';
import type { EventPlan } from '../events/events';
import type { Air, Daylight, Light, Sky } from './daylight';

export type Spot = readonly [x: number, y: number];
export type Area = readonly [x: number, y: number, width: number, height: number];

const LAYERS = 6;
const [GROUND, OVER, LOWER, UPPER, SHADOW, REGION] = [0, 1, 2, 3, 4, 5];
/** Shadow on the left half of a cell, beside a wall. */
const LEFT_HALF = 1 | 4;
const FREE_TO_ALL = 11;

const BRIDGES: ReadonlySet<ThingName> = new Set([
  'stoneBridge',
  'plankBridge',
  'plankBridgeDown',
  'plankBridgeWide',
  'longBridge',
  'ford',
]);

/** Things that one can stand on. They lie below all other things. */
const DECKS: ReadonlySet<ThingName> = new Set([
  'shipBow',
  'shipMiddle',
  'shipLantern',
  'shipStern',
  'longBridge',
  'ford',
  'soot',
]);
const depthOf = ([name, , foot]: Stand) => (DECKS.has(name) ? foot - things[name].rows : foot);

/** Trees and bushes of one tile each, which close a map towards its edge. */
const HEDGE: readonly ThingName[] = ['leafTree', 'fir', 'bushRound', 'leafTreeTall', 'firDark'];
const HEDGES: Partial<Record<TilesetName, readonly ThingName[]>> = {
  snowland: ['fir', 'firDark', 'fir', 'rock'],
  desert: ['rock', 'autumnTree', 'bush', 'rockFlat', 'autumnTree'],
};
/** Low plants for the tile below a way out. A tree there would hide the player as he leaves. */
const LOW_HEDGE: readonly ThingName[] = ['bush', 'rock'];

/** Distance of the hedge from the map's edge, in tiles: where other things leave it no choice, and at the most. */
const HEDGE_DEPTH = { usual: 1, most: 3 };

/** Chance that a place in a dense wood with enough room gets a whole grove. */
const GROVES = 0.45;

/**
 * Measures of groups of plants, in tiles: from one group to the next, and from its
 * middle to its rim. `share` makes the groups cover as much ground as was asked for.
 */
const GROUPS = { apart: 5, reach: 2.9, share: 3.4 };
/** Tiles around the middle of a group, the nearest first. */
const AROUND = [-2, -1, 0, 1, 2]
  .flatMap((right) => [-2, -1, 0, 1, 2].map((down) => [right, down, Math.hypot(right, down)] as const))
  .sort((one, other) => one[2] - other[2]);

/**
 * Smaller picture for every second plant of a kind. Side by side, two equal ones would show that they are one picture.
 */
const KIN: Partial<Record<ThingName, ThingName>> = {
  flowersRed: 'flowersRedFew',
  flowersWhite: 'flowersWhiteFew',
  flowersMixed: 'flowersMixedFew',
  tallGrass: 'tallGrassFew',
};

/** Second ground that counts as the same, so that no edge runs between both. */
const JOINED: Partial<Record<TerrainName, TerrainName>> = {
  water: 'waterfall',
  pond: 'waterfall',
};

type Stand = readonly [name: ThingName, x: number, foot: number];

export class Land {
  private readonly grounds = new Map<number, TerrainName>();
  /** Walls and paving. They lie on the ground, which goes on under their edges. */
  private readonly built = new Map<number, TerrainName>();
  private readonly regions = new Map<number, number>();
  readonly stands: Stand[] = [];
  private readonly taken = new Set<number>();
  /** Cells with things that let nobody through. */
  private readonly shut = new Set<number>();
  private readonly bridged = new Set<number>();
  private readonly breached = new Set<number>();
  private readonly growth: (() => void)[] = [];
  /** Inner corners of a winding path or river that are filled aslant, with the sides from which it comes. */
  private readonly slants = new Map<number, Arms & { name: SlantName }>();

  /** The map's time of day; null at noon. */
  daylight: Daylight | null = null;
  air: Air | null = null;
  readonly scenery: EventPlan[] = [];

  constructor(
    readonly tiles: TilesetName,
    readonly width = 50,
    readonly height = 40,
  ) {}

  private at(x: number, y: number): number {
    return y * this.width + x;
  }
  private inside(x: number, y: number): boolean {
    return x >= 0 && y >= 0 && x < this.width && y < this.height;
  }
  private eachOf([left, top, width, height]: Area, visit: (x: number, y: number) => void): void {
    for (let y = top; y < top + height; y++)
      for (let x = left; x < left + width; x++) if (this.inside(x, y)) visit(x, y);
  }

  // -------------------------------------------------------------- grounds

  private cover(name: TerrainName | null, x: number, y: number): void {
    if (name) this.grounds.set(this.at(x, y), name);
    else this.grounds.delete(this.at(x, y));
  }

  /** Covers a rectangle with a ground. Without a name it becomes open ground again. */
  fill(name: TerrainName | null, area: Area): this {
    this.eachOf(area, (x, y) => this.cover(name, x, y));
    return this;
  }

  /** Covers a patch with an uneven edge. */
  patch(name: TerrainName | null, middle: Spot, radiusX: number, radiusY = radiusX): this {
    this.eachAround(middle, radiusX, radiusY, (x, y) => this.cover(name, x, y));
    return this;
  }

  private eachAround([cx, cy]: Spot, radiusX: number, radiusY: number, visit: (x: number, y: number) => void): void {
    // Small patches are round. The larger a patch, the more uneven its edge.
    const wander = Math.min(0.34, Math.min(radiusX, radiusY) * 0.05);
    const edge = (x: number, y: number) => 1 + wander * (hills(x / 2, y / 2, Math.round(cx * 7 + cy)) - 0.5);
    const isIn = (x: number, y: number) => Math.hypot((x - cx) / radiusX, (y - cy) / radiusY) < edge(x, y);
    const area: Area = [Math.floor(cx - radiusX - 1), Math.floor(cy - radiusY - 1), radiusX * 2 + 3, radiusY * 2 + 3];
    this.eachOf(area, (x, y) => {
      const sides = [isIn(x - 1, y), isIn(x + 1, y), isIn(x, y - 1), isIn(x, y + 1)].filter(Boolean).length;
      if (isIn(x, y) && sides > 1) visit(x, y);
    });
  }

  /** Lets reeds or grain grow as high as a man around a place, wherever the ground is still open in the end. */
  tall(name: TallName, middle: Spot, radiusX: number, radiusY = radiusX): this {
    this.growth.push(() =>
      this.eachAround(middle, radiusX, radiusY, (x, y) => {
        const cell = this.at(x, y);
        const ground = this.grounds.get(cell);
        if (this.taken.has(cell) || this.built.has(cell) || (ground && ground !== 'meadow')) return;
        this.taken.add(cell);
        this.regions.set(cell, TALL[name]);
      }),
    );
    return this;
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
  pave(name: TerrainName, area: Area): this {
    this.eachOf(area, (x, y) => this.built.set(this.at(x, y), name));
    return this;
  }

  /** Builds a wall, seen from the south: its top, and its face below that. */
  wall(top: TerrainName, face: TerrainName, [left, upper, width, height]: Area, faceHeight = 1): this {
    this.eachOf([left, upper, width, height - faceHeight], (x, y) => this.built.set(this.at(x, y), top));
    this.eachOf([left, upper + height - faceHeight, width, faceHeight], (x, y) => this.built.set(this.at(x, y), face));
    return this;
  }

  /** Opens a way through a wall. The wall's shadow doesn't fall on it. */
  breach(area: Area): this {
    this.eachOf(area, (x, y) => {
      this.built.delete(this.at(x, y));
      this.breached.add(this.at(x, y));
    });
    return this;
  }

  // -------------------------------------------------------------- things

  /** Puts a thing on the map. Its lower left corner stands on this tile. */
  put(name: ThingName, x: number, foot: number): this {
    const thing = things[name];
    if (!(tilesets[this.tiles].sheets as readonly string[]).includes(thing.sheet)) {
      throw new Error(`The tiles "${this.tiles}" hold no ${name}`);
    }
    this.stands.push([name, x, foot]);
    const area: Area = [x, foot - thing.rows + 1, thing.columns, thing.rows];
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

  row(name: ThingName, x: number, foot: number, count: number, step: number = things[name].columns): this {
    for (let index = 0; index < count; index++) this.put(name, x + index * step, foot);
    return this;
  }

  /**
   * Plants trees or bamboo so close that nobody gets through, around all things that stand there.
   * Where there is room, it plants a whole `grove`: trees of one width alone would stand in rows.
   */
  dense(grove: ThingName, names: readonly ThingName[], area: Area, seed = 1): this {
    const free = new Set<number>();
    this.eachOf(area, (x, y) => {
      if (this.isFree(x, y)) free.add(this.at(x, y));
    });
    const plant = (name: ThingName, x: number, y: number) => {
      const { body, columns, rows } = things[name];
      const roots: number[] = [];
      this.eachOf([x, y - rows + 1, columns, rows], (column, row) => {
        if (isShutTo(body[row - y + rows - 1]?.[column - x])) roots.push(this.at(column, row));
      });
      if (!roots.every((cell) => free.has(cell))) return;
      for (const cell of roots) free.delete(cell);
      this.put(name, x, y);
    };
    // Groves are tried in random order. From one side to the other, they would stand in columns.
    const begun: [chance: number, x: number, y: number][] = [];
    this.eachOf(area, (x, y) => begun.push([chanceAt(x, y, seed + 1), x, y]));
    for (const [chance, x, y] of begun.sort(([one], [other]) => one - other)) if (chance < GROVES) plant(grove, x, y);
    this.eachOf(area, (x, y) => plant(names[Math.floor(chanceAt(x, y, seed) * names.length)]!, x, y));
    return this;
  }

  /** Keeps plants that grow by chance away from here. */
  keepFree(area: Area): this {
    this.eachOf(area, (x, y) => this.taken.add(this.at(x, y)));
    return this;
  }

  /**
   * Lets plants grow in groups on ground that is still open in the end. `density` is roughly the share that they cover.
   * The largest plants stand in the middle of a group and smaller ones around them, with room between the groups.
   */
  grow(names: readonly ThingName[], area: Area, density: number, seed = 1): this {
    const sized = [...names].sort((one, other) => sizeOf(other) - sizeOf(one));
    // Plants of one size, such as flowers, are mixed.
    const order = sizeOf(sized[0]!) === sizeOf(sized.at(-1)!) ? 0 : 0.8;
    const group = (left: number, top: number) => {
      const chance = (question: number) => chanceAt(left, top, seed * 7 + question);
      if (chance(1) >= density * GROUPS.share) return;
      const [x, y] = [left + Math.floor(chance(2) * GROUPS.apart), top + Math.floor(chance(3) * GROUPS.apart)];
      const reach = GROUPS.reach * (0.6 + 0.4 * chance(4));
      for (const [right, down, far] of AROUND) {
        const rank = far / reach;
        if (rank >= 1 || chanceAt(x + right, y + down, seed) < rank * 0.8) continue;
        const place = Math.min(rank * order + chanceAt(x + right, y + down, seed + 1) * (1.2 - order), 0.99);
        this.growAt(sized[Math.floor(place * sized.length)]!, x + right, y + down, area, true);
      }
    };
    this.growth.push(() => {
      const [left, top, width, height] = area;
      for (let y = top; y < top + height; y += GROUPS.apart)
        for (let x = left; x < left + width; x += GROUPS.apart) group(x, y);
    });
    return this;
  }

  /** Puts the same thing at each of these places that is still free in the end. */
  line(name: ThingName, ...places: readonly Spot[]): this {
    const whole: Area = [0, 0, this.width, this.height];
    this.growth.push(() => {
      for (const [x, foot] of places) this.growAt(name, x, foot, whole, true);
    });
    return this;
  }

  /** Scatters flat plants, which also grow on burnt ground and on paths. */
  weeds(names: readonly ThingName[], area: Area, density: number, seed = 1): this {
    this.growth.push(() =>
      this.eachOf(area, (x, y) => {
        const cell = this.at(x, y);
        if (chanceAt(x, y, seed) >= density || this.taken.has(cell) || this.built.has(cell) || this.isClosed(x, y))
          return;
        this.put(names[Math.floor(chanceAt(x, y, seed + 1) * names.length)]!, x, y);
      }),
    );
    return this;
  }

  /** Scatters plants without order and without clearings. */
  thicket(names: readonly ThingName[], area: Area, density: number, seed = 1): this {
    this.growth.push(() =>
      this.eachOf(area, (x, y) => {
        if (chanceAt(x, y, seed) >= density) return;
        this.growAt(names[Math.floor(chanceAt(x, y, seed + 1) * names.length)]!, x, y, area);
      }),
    );
    return this;
  }

  /**
   * Closes the map all around, a little inside its edge, so that players leave it only by the `exits`.
   * Where there is room, the hedge winds and has trees on both sides, and looks like the edge of a wood.
   */
  hedge(exits: readonly Spot[]): this {
    const { width, height } = this;
    const sides: readonly (readonly [length: number, at: (along: number, depth: number) => Spot])[] = [
      [width, (along, depth) => [along, depth]],
      [width, (along, depth) => [along, height - 1 - depth]],
      [height, (along, depth) => [depth, along]],
      [height, (along, depth) => [width - 1 - depth, along]],
    ];
    this.growth.push(() => {
      for (const [length, at] of sides) this.hedgeAlong(exits, length, at);
    });
    return this;
  }

  private hedgeAlong(exits: readonly Spot[], length: number, at: (along: number, depth: number) => Spot): void {
    const isNear = (x: number, y: number) => exits.some(([column, row]) => Math.hypot(column - x, row - y) < 3);
    const isOpen = ([x, y]: Spot) => (this.isFree(x, y) || this.isClosed(x, y)) && !isNear(x, y);
    const depths = winding(length, HEDGE_DEPTH, (along, depth) => isOpen(at(along, depth)), at(length, 0)[0]);
    for (let along = 1; along < length - 1; along++) {
      for (let depth = 0; depth <= depths[along]!; depth++) {
        const [x, y] = at(along, depth);
        const isLine = depth === depths[along];
        const isExit = (up: number) => exits.some(([column, row]) => column === x && row === y - up);
        if (isExit(0) || this.isClosed(x, y) || !(isLine || (this.isFree(x, y) && chanceAt(x, y, 3) < 0.4))) continue;
        const names = isExit(1) ? LOW_HEDGE : (HEDGES[this.tiles] ?? HEDGE);
        this.put(names[Math.floor(chanceAt(x, y) * names.length)]!, x, y);
      }
    }
  }

  private isClosed(x: number, y: number): boolean {
    const cell = this.at(x, y);
    const isShut = (name: TerrainName | undefined) => !!name && terrains[name].passage === Passage.blocked;
    if (this.shut.has(cell) || isShut(this.built.get(cell))) return true;
    return isShut(this.grounds.get(cell)) && !this.bridged.has(cell);
  }

  /** Whether one can still walk around these tiles when they are closed. */
  private leavesWay([left, top, width, height]: Area): boolean {
    const [right, bottom] = [left + width, top + height];
    const side = (length: number, at: (step: number) => Spot) => Array.from({ length }, (_, step) => at(step));
    // Tiles around the area, clockwise. Each side begins with its corner.
    const ring = [
      ...side(width + 1, (step) => [left - 1 + step, top - 1]),
      ...side(height + 1, (step) => [right, top - 1 + step]),
      ...side(width + 1, (step) => [right - step, bottom]),
      ...side(height + 1, (step) => [left - 1, bottom - step]),
    ];
    const isOpen = ring.map(([x, y]) => this.inside(x, y) && !this.isClosed(x, y));
    const isCorner = ([x, y]: Spot) => (x < left || x >= right) && (y < top || y >= bottom);
    // Last tiles of the open parts of the ring. Two parts or more mean that the area would cut
    // the ground in two. An open corner by itself doesn't count, since it leads nowhere.
    const parts = ring.filter((spot, place) => {
      const next = (place + 1) % ring.length;
      const isLast = isOpen[place] && !isOpen[next];
      return isLast && !(isCorner(spot) && !isOpen.at(place - 1));
    });
    return parts.length < 2;
  }

  isFree(x: number, y: number): boolean {
    const cell = this.at(x, y);
    return !this.taken.has(cell) && !this.grounds.has(cell) && !this.built.has(cell);
  }

  private growAt(name: ThingName, x: number, y: number, [left, top, width, height]: Area, keepsWays = false): void {
    const kin = (x + y) % 2 ? KIN[name] : undefined;
    const { body, columns, rows } = things[name];
    if (x < left || y < top || x >= left + width || y >= top + height) return;
    let free = x + columns <= this.width && y - rows + 1 >= 0;
    this.eachOf([x, y - rows + 1, columns, rows], (column, row) => {
      free &&= this.isFree(column, row);
    });
    const closed = body.findIndex((row) => row.some(isShutTo));
    const solid: Area = [x, y - rows + 1 + closed, columns, rows - closed];
    if (free && (closed < 0 || !keepsWays || this.leavesWay(solid))) this.put(kin ?? name, x, y);
  }

  /** Sets the time of day, and lights besides those of the lamps and fires on the map. */
  lit(sky: Sky, ...lights: readonly Light[]): this {
    this.daylight = { sky, lights };
    return this;
  }

  /** Adds fires, smoke and animals: things that move, but have nothing to say. */
  alive(...scenery: readonly EventPlan[]): this {
    this.scenery.push(...scenery);
    return this;
  }

  /** Chooses what drifts through the air, such as petals or snow. */
  carries(air: Air): this {
    this.air = air;
    return this;
  }

  // -------------------------------------------------------------- regions

  region(id: number, area: Area): this {
    this.eachOf(area, (x, y) => this.regions.set(this.at(x, y), id));
    return this;
  }
  /** Opens places to the player that the tiles would close. */
  open(area: Area): this {
    return this.region(FREE_TO_ALL, area);
  }

  /** Finds the inner corners of paths and rivers, where the edge runs aslant instead of in steps. */
  private slant(): void {
    const of = (x: number, y: number) => this.grounds.get(this.at(x, y));
    this.eachOf([0, 0, this.width, this.height], (x, y) => {
      if (of(x, y) || this.built.has(this.at(x, y))) return;
      const [left, right, up, down] = [of(x - 1, y), of(x + 1, y), of(x, y - 1), of(x, y + 1)];
      if (!!left === !!right || !!up === !!down) return;
      const [name, other] = [left ?? right!, up ?? down!];
      if (name !== other || !(name in slantKinds)) return;
      if (this.slants.has(this.at(x - 1, y)) || this.slants.has(this.at(x, y - 1))) return;
      const corner = of(x + (right ? 1 : -1), y + (down ? 1 : -1));
      if (corner === name) this.slants.set(this.at(x, y), { name: name as SlantName, right: !!right, down: !!down });
    });
  }

  // -------------------------------------------------------------- the finished document

  data(): number[] {
    for (const grow of this.growth.splice(0)) grow();
    this.slant();
    const size = this.width * this.height;
    const data = new Array<number>(size * LAYERS).fill(0);
    const set = (layer: number, x: number, y: number, value: number) => {
      data[layer * size + this.at(x, y)] = value;
    };
    const join = (from: ReadonlyMap<number, TerrainName>, layer: number) => {
      for (const [cell, name] of from) {
        const [x, y] = [cell % this.width, Math.floor(cell / this.width)];
        const joined = JOINED[name] ?? name;
        const same = (columns: number, rows: number) => {
          // Grounds go on beyond the edge of the map, and roads over bridges.
          if (!this.inside(x + columns, y + rows)) return true;
          const other = this.at(x + columns, y + rows);
          return (
            from.get(other) === name ||
            from.get(other) === joined ||
            (name === 'cliff' && this.grounds.get(other) === 'waterfall') ||
            (layer === OVER && this.slants.get(other)?.name === name) ||
            (name === 'road' && this.bridged.has(other))
          );
        };
        set(layer, x, y, terrainTile(name, x, y, same));
      }
    };
    this.eachOf([0, 0, this.width, this.height], (x, y) => set(GROUND, x, y, openTile(x, y)));
    join(this.grounds, OVER);
    for (const [cell, slant] of this.slants) data[OVER * size + cell] = slantTile(slant.name, slant);
    join(this.built, LOWER);
    this.eachOf([1, 0, this.width - 1, this.height], (x, y) => {
      const isWall = (column: number) => {
        const name = this.built.get(this.at(column, y));
        // A cliff throws no shadow: the ground behind it is as high as its edge.
        return !!name && name !== 'cliff' && terrains[name].passage === Passage.blocked;
      };
      if (isWall(x - 1) && !isWall(x) && !this.breached.has(this.at(x, y))) set(SHADOW, x, y, LEFT_HALF);
    });
    for (const [cell, region] of this.regions) data[REGION * size + cell] = region;

    const piles = this.piles();
    for (const [cell, pile] of piles) {
      const layers = this.built.has(cell) ? [UPPER] : [LOWER, UPPER];
      trimmed(pile, layers.length).forEach(({ id }, place) => {
        data[layers[place]! * size + cell] = id;
      });
    }
    return data;
  }

  /** Tiles of things that lie over each other on a cell, the farthest first. */
  private piles(): Map<number, Tile[]> {
    const piles = new Map<number, Tile[]>();
    const pileUp = (tiles: Thing['body'], left: number, top: number) =>
      tiles.forEach((row, down) => {
        row.forEach((tile, right) => {
          const [x, y] = [left + right, top + down];
          if (!tile || !this.inside(x, y)) return;
          const cell = this.at(x, y);
          const pile = piles.get(cell);
          if (pile) pile.push(tile);
          else piles.set(cell, [tile]);
        });
      });
    for (const [name, x, foot] of [...this.stands].sort((one, other) => depthOf(one) - depthOf(other))) {
      const { body, front, rows } = things[name];
      pileUp(body, x, foot - rows + 1);
      pileUp(front, x, foot - rows + 1);
    }
    return piles;
  }
}

/**
 * Depths of a winding line, for each place along it. From one place to the next the depth changes by one at
 * most, so that the line has no gap. Where not all depths are `open`, the line comes back to its usual depth.
 */
function winding(
  length: number,
  { usual, most }: typeof HEDGE_DEPTH,
  isOpen: (along: number, depth: number) => boolean,
  seed: number,
): number[] {
  const depths = Array.from({ length: most + 1 }, (_, depth) => depth);
  const isFixed = (along: number) =>
    along < 2 || along > length - 3 || !depths.every((depth) => depth === usual || isOpen(along, depth));
  const room = Array.from({ length }, (_, along) => (isFixed(along) ? 0 : most));
  for (let along = 1; along < length; along++) room[along] = Math.min(room[along]!, room[along - 1]! + 1);
  for (let along = length - 2; along >= 0; along--) room[along] = Math.min(room[along]!, room[along + 1]! + 1);
  let last = usual;
  return room.map((free, along) => {
    const wanted = Math.round(hills(along / 2.4, seed, 5) * (most + 1) - 0.5);
    const next = Math.min(Math.max(wanted, last - 1), last + 1);
    last = Math.min(Math.max(next, usual - free, 0), usual + free, most);
    return last;
  });
}

const sizeOf = (name: ThingName) => things[name].columns * things[name].rows;

const isShutTo = (tile: Tile | null | undefined) => !!tile && (tile.passage & Passage.blocked) === Passage.blocked;

/** A point on a smooth line between the two middle places. The outer two decide how it bends. */
function bend(before: number, from: number, to: number, behind: number, share: number): number {
  const [slope, curve, twist] = [
    to - before,
    2 * before - 5 * from + 4 * to - behind,
    3 * (from - to) + behind - before,
  ];
  return from + (share * (slope + share * (curve + share * twist))) / 2;
}

/**
 * Leaves out tiles that a cell has no room for. The farthest treetops go
 * first: without its trunk, a tree would let people through.
 */
function trimmed(pile: readonly Tile[], room: number): Tile[] {
  const left = [...pile];
  while (left.length > room) {
    const hanging = left.findIndex(({ passage }) => passage & Passage.above);
    left.splice(Math.max(hanging, 0), 1);
  }
  return left;
}
