/**
 * The land of a map while it is laid out: grounds, walls and things by name. In the end all of it becomes the numbers of
 * tiles that a map document holds.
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
/** The left half of a cell lies in the shadow of the wall beside it. */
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

/** Things to stand on: they lie below all others, however far their near side reaches. */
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

/** Single trees, each on one tile, that close a map towards its edge. */
const HEDGE: readonly ThingName[] = ['leafTree', 'fir', 'bushRound', 'leafTreeTall', 'firDark'];
const HEDGES: Partial<Record<TilesetName, readonly ThingName[]>> = {
  snowland: ['fir', 'firDark', 'fir', 'rock'],
  desert: ['rock', 'autumnTree', 'bush', 'rockFlat', 'autumnTree'],
};
/** Beside a way out, where a tree would hide whoever leaves. */
const LOW_HEDGE: readonly ThingName[] = ['bush', 'rock'];

/** Tiles from the edge at which the hedge runs where it has to, and how far it may come in. */
const HEDGE_DEPTH = { usual: 1, most: 3 };

/** Chance that a dense wood begins a grove where there is room for one. */
const GROVES = 0.45;

/**
 * Tiles from one group of plants to the next and from its middle to its rim; `share` makes it cover what is asked for.
 */
const GROUPS = { apart: 5, reach: 2.9, share: 3.4 };
/** Tiles around the middle of a group, the nearest first. */
const AROUND = [-2, -1, 0, 1, 2]
  .flatMap((right) => [-2, -1, 0, 1, 2].map((down) => [right, down, Math.hypot(right, down)] as const))
  .sort((one, other) => one[2] - other[2]);

/** Side by side two of a kind would show that they are one picture: every other one is a smaller relative. */
const KIN: Partial<Record<ThingName, ThingName>> = {
  flowersRed: 'flowersRedFew',
  flowersWhite: 'flowersWhiteFew',
  flowersMixed: 'flowersMixedFew',
  tallGrass: 'tallGrassFew',
};

/** Grounds that go on in another one without an edge. */
const JOINED: Partial<Record<TerrainName, TerrainName>> = {
  water: 'waterfall',
  pond: 'waterfall',
};

type Stand = readonly [name: ThingName, x: number, foot: number];

export class Land {
  private readonly grounds = new Map<number, TerrainName>();
  /** Walls and paving, under whose edges the ground goes on. */
  private readonly built = new Map<number, TerrainName>();
  private readonly regions = new Map<number, number>();
  readonly stands: Stand[] = [];
  private readonly taken = new Set<number>();
  /** Cells with things that let nobody through. */
  private readonly shut = new Set<number>();
  private readonly bridged = new Set<number>();
  private readonly breached = new Set<number>();
  private readonly growth: (() => void)[] = [];
  /** Corners that a winding path or river fills, with the sides from which it comes. */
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

  /** A rectangle; without a name it is open ground again. */
  fill(name: TerrainName | null, area: Area): this {
    this.eachOf(area, (x, y) => this.cover(name, x, y));
    return this;
  }

  /** A patch with an uneven edge. */
  patch(name: TerrainName | null, middle: Spot, radiusX: number, radiusY = radiusX): this {
    this.eachAround(middle, radiusX, radiusY, (x, y) => this.cover(name, x, y));
    return this;
  }

  private eachAround([cx, cy]: Spot, radiusX: number, radiusY: number, visit: (x: number, y: number) => void): void {
    // Small ones are round; the larger, the more their edge wanders.
    const wander = Math.min(0.34, Math.min(radiusX, radiusY) * 0.05);
    const edge = (x: number, y: number) => 1 + wander * (hills(x / 2, y / 2, Math.round(cx * 7 + cy)) - 0.5);
    const isIn = (x: number, y: number) => Math.hypot((x - cx) / radiusX, (y - cy) / radiusY) < edge(x, y);
    const area: Area = [Math.floor(cx - radiusX - 1), Math.floor(cy - radiusY - 1), radiusX * 2 + 3, radiusY * 2 + 3];
    this.eachOf(area, (x, y) => {
      const sides = [isIn(x - 1, y), isIn(x + 1, y), isIn(x, y - 1), isIn(x, y + 1)].filter(Boolean).length;
      if (isIn(x, y) && sides > 1) visit(x, y);
    });
  }

  /** Reeds or grain as high as a man around a place, wherever the ground is open once all the rest stands. */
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

  /** A road or river from place to place, as wide everywhere. */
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

  /** A path or river that bends from place to place; wide ones have banks that are never quite even. */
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
          // No tile touches the next one only by its corner.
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

  /** Roads run on below its edge. */
  pave(name: TerrainName, area: Area): this {
    this.eachOf(area, (x, y) => this.built.set(this.at(x, y), name));
    return this;
  }

  /** A wall's top with its face below it, seen from the south. */
  wall(top: TerrainName, face: TerrainName, [left, upper, width, height]: Area, faceHeight = 1): this {
    this.eachOf([left, upper, width, height - faceHeight], (x, y) => this.built.set(this.at(x, y), top));
    this.eachOf([left, upper + height - faceHeight, width, faceHeight], (x, y) => this.built.set(this.at(x, y), face));
    return this;
  }

  /** A way through a wall, free of its shadow. */
  breach(area: Area): this {
    this.eachOf(area, (x, y) => {
      this.built.delete(this.at(x, y));
      this.breached.add(this.at(x, y));
    });
    return this;
  }

  // -------------------------------------------------------------- things

  /** Puts a thing with its left foot on a tile. */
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
   * Trees or bamboo so close that nobody gets through, around what is there already. Where there is room a whole `grove`
   * stands between the single ones: trees of one width would stand in rows.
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
    // Begun from one side, they would stand in columns.
    const begun: [chance: number, x: number, y: number][] = [];
    this.eachOf(area, (x, y) => begun.push([chanceAt(x, y, seed + 1), x, y]));
    for (const [chance, x, y] of begun.sort(([one], [other]) => one - other)) if (chance < GROVES) plant(grove, x, y);
    this.eachOf(area, (x, y) => plant(names[Math.floor(chanceAt(x, y, seed) * names.length)]!, x, y));
    return this;
  }

  /** Nothing will grow here by chance. */
  keepFree(area: Area): this {
    this.eachOf(area, (x, y) => this.taken.add(this.at(x, y)));
    return this;
  }

  /**
   * Lets things grow in groups on open ground, once all the rest stands; `density` is about their share of it. The largest
   * stand in the middle of a group, the smaller ones around them, and between groups there is room.
   */
  grow(names: readonly ThingName[], area: Area, density: number, seed = 1): this {
    const sized = [...names].sort((one, other) => sizeOf(other) - sizeOf(one));
    // Plants of one size, such as flowers, stand mixed.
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

  /** Puts the same at each place where there is room for it in the end. */
  line(name: ThingName, ...places: readonly Spot[]): this {
    const whole: Area = [0, 0, this.width, this.height];
    this.growth.push(() => {
      for (const [x, foot] of places) this.growAt(name, x, foot, whole, true);
    });
    return this;
  }

  /** Flat things that also grow where it has burnt, or where everybody treads. */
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

  /** Things in groups, but without clearings and in no order. */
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
   * Closes the ground all around a little inside its edge, so that whoever walks on towards the edge comes to one of the
   * `exits`. Where there is room the line winds, and trees stand on both sides of it: it looks like the edge of a wood.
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

  /** Whether the ground around these tiles still hangs together when they are closed. */
  private leavesWay([left, top, width, height]: Area): boolean {
    const [right, bottom] = [left + width, top + height];
    const side = (length: number, at: (step: number) => Spot) => Array.from({ length }, (_, step) => at(step));
    // Clockwise; each side begins with its corner.
    const ring = [
      ...side(width + 1, (step) => [left - 1 + step, top - 1]),
      ...side(height + 1, (step) => [right, top - 1 + step]),
      ...side(width + 1, (step) => [right - step, bottom]),
      ...side(height + 1, (step) => [left - 1, bottom - step]),
    ];
    const isOpen = ring.map(([x, y]) => this.inside(x, y) && !this.isClosed(x, y));
    const isCorner = ([x, y]: Spot) => (x < left || x >= right) && (y < top || y >= bottom);
    // Parts of the ring that are cut off from one another; a corner alone leads nowhere anyway.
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

  /** The time of day, with what shines beside the lamps and fires that stand here. */
  lit(sky: Sky, ...lights: readonly Light[]): this {
    this.daylight = { sky, lights };
    return this;
  }

  /** Adds fires, smoke and animals, which move and are nobody. */
  alive(...scenery: readonly EventPlan[]): this {
    this.scenery.push(...scenery);
    return this;
  }

  /** Chooses what drifts through the air. */
  carries(air: Air): this {
    this.air = air;
    return this;
  }

  // -------------------------------------------------------------- regions

  region(id: number, area: Area): this {
    this.eachOf(area, (x, y) => this.regions.set(this.at(x, y), id));
    return this;
  }
  /** Opens places to walkers that the tiles would close. */
  open(area: Area): this {
    return this.region(FREE_TO_ALL, area);
  }

  /** In every inner corner of these grounds the edge runs aslant instead of in steps. */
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
        // Behind a cliff the ground is as high as its edge.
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

  /** The tiles of things over each cell, the farthest first. */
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
 * How deep a line lies at each place along it: it winds by one at most from place to place, so that it stays closed, and
 * comes back to its usual depth wherever one of the other depths isn't `open`.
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

/** A smooth line through the two middle places, towards their neighbours. */
function bend(before: number, from: number, to: number, behind: number, share: number): number {
  const [slope, curve, twist] = [
    to - before,
    2 * before - 5 * from + 4 * to - behind,
    3 * (from - to) + behind - before,
  ];
  return from + (share * (slope + share * (curve + share * twist))) / 2;
}

/** Leaves out what a cell can't hold. The farthest treetops go first, so that no trunk opens to walkers. */
function trimmed(pile: readonly Tile[], room: number): Tile[] {
  const left = [...pile];
  while (left.length > room) {
    const hanging = left.findIndex(({ passage }) => passage & Passage.above);
    left.splice(Math.max(hanging, 0), 1);
  }
  return left;
}
