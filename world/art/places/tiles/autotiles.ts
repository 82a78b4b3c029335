/**
 * Autotiles: tiles whose edges depend on the tiles around them. A map stores the finished shape with each tile, and the
 * code that composes maps works it out here.
 */

const FIRST_AUTOTILE = 2048;
const SHAPES = 48;

export const autotile = (kind: number, shape: number) => FIRST_AUTOTILE + kind * SHAPES + shape;

/** Rules by which a kind of tile chooses among its quarter pictures. */
export type ShapeTable = 'floor' | 'wall' | 'waterfall';

/** Tells whether the tile so many columns and rows away is of the same ground. */
export type SameGround = (columns: number, rows: number) => boolean;

export function shapeOf(table: ShapeTable, same: SameGround): number {
  const [left, up, right, down] = [same(-1, 0), same(0, -1), same(1, 0), same(0, 1)].map((is) => !is) as Sides;
  if (table === 'waterfall') return sum([left, right]);
  if (table === 'wall') return sum([left, up, right, down]);
  const corners = [same(-1, -1), same(1, -1), same(1, 1), same(-1, 1)].map((is) => !is) as Sides;
  return floorShape([left, up, right, down], corners);
}

/** Four sides: left, up, right, down. Or four corners: upper left, upper right, lower right, lower left. */
type Sides = [boolean, boolean, boolean, boolean];

const sum = (bits: readonly boolean[]) => bits.reduce((total, bit, index) => total + (bit ? 1 << index : 0), 0);

/**
 * The first shape for each sum of open sides, and the corners that matter then. A corner matters when the ground goes
 * on at both sides beside it. Each open corner adds its bit to the first shape, in this order.
 */
const FLOORS: Readonly<Record<number, readonly [first: number, ...corners: (0 | 1 | 2 | 3)[]]>> = {
  0: [0, 0, 1, 2, 3],
  1: [16, 1, 2],
  2: [20, 2, 3],
  4: [24, 3, 0],
  8: [28, 0, 1],
  5: [32],
  10: [33],
  3: [34, 2],
  6: [36, 3],
  12: [38, 0],
  9: [40, 1],
  7: [42],
  11: [43],
  13: [44],
  14: [45],
  15: [46],
};

function floorShape(sides: Sides, open: Sides): number {
  const [first, ...corners] = FLOORS[sum(sides)]!;
  return first + sum(corners.map((corner) => open[corner]));
}

/** One of the four pictures that make up a tile: its column and row among the quarters of its kind. */
type Quarter = readonly [column: number, row: number];

/** Quarters of a tile: upper left, upper right, lower left, lower right. */
export function quartersOf(table: ShapeTable, shape: number): readonly [Quarter, Quarter, Quarter, Quarter] {
  if (table === 'floor') return floorQuarters[shape]!;
  const bit = (index: number) => (shape >> index) & 1;
  const [left, up, right, down] = table === 'wall' ? [0, 1, 2, 3].map(bit) : [bit(0), 1, bit(1), 0];
  const columns = [left ? 0 : 2, right ? 3 : 1];
  const rows = [up ? 0 : 2, table === 'wall' ? (down ? 3 : 1) : 1];
  return [0, 1, 2, 3].map((corner) => [columns[corner & 1]!, rows[corner >> 1]!]) as unknown as ReturnType<
    typeof quartersOf
  >;
}

/**
 * Quarter pictures for each corner: without edges, with an open corner, an open side, an open top or bottom, and both.
 */
const CORNERS: readonly Readonly<Record<'full' | 'corner' | 'side' | 'level' | 'both', Quarter>>[] = [
  { full: [2, 4], corner: [2, 0], side: [0, 4], level: [2, 2], both: [0, 2] },
  { full: [1, 4], corner: [3, 0], side: [3, 4], level: [1, 2], both: [3, 2] },
  { full: [2, 3], corner: [2, 1], side: [0, 3], level: [2, 5], both: [0, 5] },
  { full: [1, 3], corner: [3, 1], side: [3, 3], level: [1, 5], both: [3, 5] },
];
const floorQuarters = drawnFloors();

function drawnFloors(): (readonly [Quarter, Quarter, Quarter, Quarter])[] {
  const table: (readonly [Quarter, Quarter, Quarter, Quarter])[] = [];
  for (const [sides, [first, ...corners]] of Object.entries(FLOORS))
    for (let open = 0; open < 1 << corners.length; open++) {
      const quarter = (corner: 0 | 1 | 2 | 3) => {
        const side = (Number(sides) >> (corner === 0 || corner === 3 ? 0 : 2)) & 1;
        const level = (Number(sides) >> (corner < 2 ? 1 : 3)) & 1;
        const isOpen = corners.includes(corner) && (open >> corners.indexOf(corner)) & 1;
        return side ? (level ? 'both' : 'side') : level ? 'level' : isOpen ? 'corner' : 'full';
      };
      table[first + open] = [
        CORNERS[0]![quarter(0)],
        CORNERS[1]![quarter(1)],
        CORNERS[2]![quarter(3)],
        CORNERS[3]![quarter(2)],
      ];
    }
  // A tile without neighbours of its ground has pictures of its own.
  table[47] = [
    [0, 0],
    [1, 0],
    [0, 1],
    [1, 1],
  ];
  return table;
}
