/** Land with plants: woods, meadows, reeds, and the hedge that closes a map towards its edge. */
import { TALL, type TallName } from '../../../src/plans/nature';
import { chanceAt, hills } from '../../art/places/paint/chance';
import type { ThingName } from '../../art/places/tiles/things';
import { type TilesetName, thingTiles } from '../../art/places/tiles/tileCatalogue';
import { BareLand, isShutTo, type Rectangle, type Spot } from './BareLand';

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

export class PlantedLand extends BareLand {
  /** Plants that wait until all else is laid out. They grow where the ground is open then. */
  protected readonly growth: (() => void)[] = [];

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

  /**
   * Plants trees or bamboo so close that nobody gets through, around all things that stand there.
   * Where there is room, it plants a whole `grove`: trees of one width alone would stand in rows.
   */
  dense(grove: ThingName, names: readonly ThingName[], area: Rectangle, seed = 1): this {
    const free = new Set<number>();
    this.eachOf(area, (x, y) => {
      if (this.isFree(x, y)) free.add(this.at(x, y));
    });
    const plant = (name: ThingName, x: number, y: number) => {
      const { body, columns, rows } = thingTiles[name];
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

  /**
   * Lets plants grow in groups on ground that is still open in the end. `density` is roughly the share that they cover.
   * The largest plants stand in the middle of a group and smaller ones around them, with room between the groups.
   */
  grow(names: readonly ThingName[], area: Rectangle, density: number, seed = 1): this {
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
    const whole: Rectangle = [0, 0, this.width, this.height];
    this.growth.push(() => {
      for (const [x, foot] of places) this.growAt(name, x, foot, whole, true);
    });
    return this;
  }

  /** Hangs the same thing on town walls at each of these places, unless something stands before it in the end. */
  hang(name: ThingName, ...places: readonly Spot[]): this {
    const { columns, rows } = thingTiles[name];
    this.growth.push(() => {
      for (const [x, foot] of places) {
        let isBare = true;
        this.eachOf([x, foot - rows + 1, columns, rows], (column, row) => {
          const cell = this.at(column, row);
          isBare &&= this.built.get(cell) === 'townWall' && !this.taken.has(cell);
        });
        if (isBare) this.put(name, x, foot);
      }
    });
    return this;
  }

  /** Scatters flat plants, which also grow on burnt ground and on paths. */
  weeds(names: readonly ThingName[], area: Rectangle, density: number, seed = 1): this {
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
  thicket(names: readonly ThingName[], area: Rectangle, density: number, seed = 1): this {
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

  /** Whether one can still walk around these tiles when they are closed. */
  private leavesWay([left, top, width, height]: Rectangle): boolean {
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
    const parts = ring.filter((spot, index) => {
      const next = (index + 1) % ring.length;
      const isLast = isOpen[index] && !isOpen[next];
      return isLast && !(isCorner(spot) && !isOpen.at(index - 1));
    });
    return parts.length < 2;
  }

  private growAt(
    name: ThingName,
    x: number,
    y: number,
    [left, top, width, height]: Rectangle,
    keepsWays = false,
  ): void {
    const kin = (x + y) % 2 ? KIN[name] : undefined;
    const { body, columns, rows } = thingTiles[name];
    if (x < left || y < top || x >= left + width || y >= top + height) return;
    let free = x + columns <= this.width && y - rows + 1 >= 0;
    this.eachOf([x, y - rows + 1, columns, rows], (column, row) => {
      free &&= this.isFree(column, row);
    });
    const closed = body.findIndex((row) => row.some(isShutTo));
    const solid: Rectangle = [x, y - rows + 1 + closed, columns, rows - closed];
    if (free && (closed < 0 || !keepsWays || this.leavesWay(solid))) this.put(kin ?? name, x, y);
  }
}

/**
 * Depths of a winding line, for each place along it. From one place to the next the depth changes by one at
 * most, so that the line has no gap. Where `isOpen` refuses a depth, the line comes back to its usual one.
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

const sizeOf = (name: ThingName) => thingTiles[name].columns * thingTiles[name].rows;
