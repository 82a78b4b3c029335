/**
 * A quarter of a town, about as much of it as one sees at once: a row of houses, a lane, and a second row. Everything in
 * it is counted from its own corner; every other quarter lies the other way round.
 */
import { chances } from '../../art/places/paint/chance';
import type { ThingName } from '../../art/places/tiles/things';
import { type TerrainName, things } from '../../art/places/tiles/tileCatalogue';
import type { Area, Land, Spot } from './Land';

const WARD = { width: 19, height: 12 };
/** Feet of the two rows of houses, and the lane between them. */
export const ROWS = { upper: 4, lane: 5, lower: 10 } as const;

/** What differs between the regions of the realm. */
export interface TownStyle {
  homes: readonly ThingName[];
  trees: readonly ThingName[];
  flowers: readonly ThingName[];
  lamp: ThingName;
  flag: ThingName;
  tent: ThingName;
}

/** Rooms that one can enter here. */
export interface Door {
  house: 'tavern' | 'inn';
  at: Spot;
}

export class Ward {
  readonly chance: () => number;
  /** Where somebody may stand, by what he does there. */
  private readonly spots: Record<string, Spot> = {};
  readonly doors: Door[] = [];

  constructor(
    readonly land: Land,
    readonly style: TownStyle,
    private readonly left: number,
    private readonly top: number,
    private readonly mirrored: boolean,
    /** There is room for one more row of houses below the wall. */
    readonly isNorthern: boolean,
    seed: number,
  ) {
    this.chance = chances(seed);
  }

  /** From the ward's own columns to those of the map. */
  private column(dx: number, width = 1): number {
    return this.left + (this.mirrored ? WARD.width - dx - width : dx);
  }
  at(dx: number, dy: number): Spot {
    return [this.column(dx), this.top + dy];
  }
  area([dx, dy, width, height]: Area): Area {
    return [this.column(dx, width), this.top + dy, width, height];
  }

  put(name: ThingName, dx: number, foot: number): this {
    const x = this.column(dx, things[name].columns);
    this.land.put(name, x, this.top + foot);
    if (name === 'tavern' || name === 'inn') this.doors.push({ house: name, at: [x, this.top + foot] });
    return this;
  }
  row(name: ThingName, dx: number, foot: number, count: number, step = things[name].columns): this {
    for (let index = 0; index < count; index++) this.put(name, dx + index * step, foot);
    return this;
  }
  fill(name: TerrainName, area: Area): this {
    this.land.fill(name, this.area(area));
    return this;
  }
  patch(name: TerrainName, dx: number, dy: number, radiusX: number, radiusY: number): this {
    this.land.patch(name, this.at(dx, dy), radiusX, radiusY);
    return this;
  }
  keepFree(area: Area): this {
    this.land.keepFree(this.area(area));
    return this;
  }
  pave(area: Area): this {
    this.land.pave('plaza', this.area(area));
    return this;
  }
  /** A lane through the middle of the ward, up to the avenue beside it. */
  lane(name: TerrainName = 'road'): this {
    return this.fill(name, [0, ROWS.lane, WARD.width + 1, 2]);
  }
  spot(name: string, dx: number, dy: number): this {
    this.spots[name] = this.at(dx, dy);
    return this;
  }

  /** Where one of its people stands; nowhere in quarters that have none of the kind. */
  find(name: string): Spot | undefined {
    return this.spots[name];
  }
  stand(name: string): Spot {
    const spot = this.find(name);
    if (!spot) throw new Error(`This quarter has no place for its ${name}`);
    return spot;
  }

  /** A row of roofs below the northern wall. */
  back(): this {
    return this.isNorthern ? this.houses(0) : this;
  }

  one<T>(of: readonly T[]): T {
    return of[Math.floor(this.chance() * of.length)]!;
  }

  /** Houses side by side, with trees and small things where they leave room. */
  houses(foot: number, from = 0, to: number = WARD.width): this {
    let dx = from;
    while (dx < to) {
      const home = this.one(this.style.homes);
      const { columns } = things[home];
      if (dx + columns > to) break;
      this.put(home, dx, foot);
      dx += columns;
      const gap = this.one([...this.style.trees, 'jars', 'well', 'baskets', 'flowerTub'] as const);
      const room = things[gap].columns;
      if (dx + room <= to) this.put(gap, dx, foot);
      dx += room;
    }
    return this;
  }
}
