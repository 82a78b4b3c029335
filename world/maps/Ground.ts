/** Finds out where one can walk on a map, by the same rules as the game. Everybody stands where the map puts him. */
import { Code } from '../../src/state/commandCodes';
import type { EventRecord, MapRecord, Page, TilesetRow } from '../../src/state/rows';

type Spot = readonly [x: number, y: number];

const ABOVE = 0x10;
const COUNTER = 0x80;
const TOP_LAYER = 3;
const REGION_LAYER = 5;
/** Regions that are open to the player, whatever lies there. */
const OPEN_REGIONS = [11, 12];
const NORMAL = 1;
/** Steps down, left, right and up, each with the bits that close the tile left and the tile entered. */
const STEPS = [
  [0, 1, 1, 8],
  [-1, 0, 2, 4],
  [1, 0, 4, 2],
  [0, -1, 8, 1],
] as const;

export class Ground {
  private readonly standing: ReadonlySet<number>;

  constructor(
    private readonly map: MapRecord,
    private readonly flags: TilesetRow['flags'],
  ) {
    this.standing = new Set(map.events.flatMap((event) => (event && blocks(event) ? [this.at(event.x, event.y)] : [])));
  }

  private at(x: number, y: number): number {
    return y * this.map.width + x;
  }
  has(x: number, y: number): boolean {
    return x >= 0 && y >= 0 && x < this.map.width && y < this.map.height;
  }
  private tile(x: number, y: number, layer: number): number {
    return this.map.data[layer * this.map.width * this.map.height + this.at(x, y)] ?? 0;
  }
  isOpen(x: number, y: number): boolean {
    return OPEN_REGIONS.includes(this.tile(x, y, REGION_LAYER));
  }
  isCounter(x: number, y: number): boolean {
    return [0, 1, 2, 3].some((layer) => (this.flags[this.tile(x, y, layer)]! & COUNTER) !== 0);
  }

  /**
   * Whether a tile can be left or entered on one side. The highest
   * layer decides, unless its tile hangs above the player.
   */
  private letsThrough(x: number, y: number, side: number): boolean {
    for (let layer = TOP_LAYER; layer >= 0; layer--) {
      const flag = this.flags[this.tile(x, y, layer)] ?? 0;
      if (!(flag & ABOVE)) return !(flag & side);
    }
    return false;
  }

  /** Whether the tile lies inside a wall, a house or a tree. */
  isSolid(x: number, y: number): boolean {
    return !this.isOpen(x, y) && !this.isCounter(x, y) && !STEPS.some(([, , side]) => this.letsThrough(x, y, side));
  }

  /** Whether one can stand here: the tile is not closed on all sides, and nobody is in the way. */
  isFree(x: number, y: number): boolean {
    const isOpen = this.isOpen(x, y) || STEPS.some(([, , side]) => this.letsThrough(x, y, side));
    return this.has(x, y) && isOpen && !this.standing.has(this.at(x, y));
  }

  /** The tiles at the very edge of the map. Ways out lie one tile further in. */
  rim(): Spot[] {
    const { width, height } = this.map;
    return [
      ...Array.from({ length: width }, (_, x) => [x, 0] as const),
      ...Array.from({ length: width }, (_, x) => [x, height - 1] as const),
      ...Array.from({ length: height }, (_, y) => [0, y] as const),
      ...Array.from({ length: height }, (_, y) => [width - 1, y] as const),
    ];
  }
  isBesideRim(x: number, y: number): boolean {
    return x === 1 || y === 1 || x === this.map.width - 2 || y === this.map.height - 2;
  }

  /** Finds every tile that can be reached on foot without a step on the `shut` tiles. */
  reach(from: readonly Spot[], shut: readonly Spot[] = []): (x: number, y: number) => boolean {
    const reached = new Set(from.map(([x, y]) => this.at(x, y)));
    const closed = new Set(shut.map(([x, y]) => this.at(x, y)));
    const frontier = [...from];
    for (let spot = frontier.pop(); spot; spot = frontier.pop()) {
      const [x, y] = spot;
      for (const [right, down, out, into] of STEPS) {
        const [column, row] = [x + right, y + down];
        const cell = this.at(column, row);
        if (!this.has(column, row) || reached.has(cell) || closed.has(cell) || this.standing.has(cell)) continue;
        const isOpen = this.isOpen(column, row) || (this.letsThrough(x, y, out) && this.letsThrough(column, row, into));
        if (!isOpen) continue;
        reached.add(cell);
        frontier.push([column, row]);
      }
    }
    return (x, y) => this.has(x, y) && reached.has(this.at(x, y));
  }

  /** Whether the player can come near enough to speak to a person on this tile, also across a counter. */
  canMeet(reached: (x: number, y: number) => boolean, x: number, y: number): boolean {
    return STEPS.some(
      ([right, down]) =>
        reached(x + right, y + down) || (this.isCounter(x + right, y + down) && reached(x + right * 2, y + down * 2)),
    );
  }
}

/** Ways of moving that clear the tile again: by chance, and towards the player. */
const WALKS: readonly number[] = [1, 2];

/** Whether the player can open the tile: the story of this page turns on the switch for which the next one waits. */
const yields = ({ list }: Page, next?: Page): boolean =>
  !!next?.conditions.switch1Valid &&
  list.some(({ code, parameters }) => code === Code.SET_SWITCH && parameters[0] === next.conditions.switch1Id);

/**
 * Whether an event is in the way for good, on at least one of
 * its pages. People who walk about make room sooner or later.
 */
function blocks({ pages }: EventRecord): boolean {
  return pages.some((page, index) => {
    const stays = page.priorityType === NORMAL && !WALKS.includes(page.moveType) && !page.through;
    return stays && !yields(page, pages[index + 1]);
  });
}
