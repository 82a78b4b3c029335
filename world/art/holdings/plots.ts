/**
 * The holdings as they stand on the maps, a sheet for each kind. The rows of a sheet are stages of growth: ripe, just
 * begun, half grown, nearly ripe. The map chooses a row as it does for a figure that faces down, left, right or up. The
 * columns are a breath of wind.
 */
import { FIRST_PUBLIC_MINE } from '../../offers/lands/farms';
import type { Pen } from '../canvas';
import type { CellSize } from '../people/walkers/sheet';
import { clamPond, grainBed, openBed, wildBed } from './beds';
import { IRON, loadAt, mineCart, ORES, oreRock, rails } from './mines';
import { FRUITS, fruitTree, type GrowthStage } from './plants';
import { wildTree } from './wildTrees';

export interface Plot {
  cell: CellSize;
  /** Distance from the cell's lower edge to the ground. */
  ground: number;
  draw(pen: Pen, stage: GrowthStage, wind: number): void;
}

/** A bed fills three tiles by two, less the ridge between it and the next bed. */
const BED = { x: -132, y: -168, width: 264, height: 158 };
const BED_CELL: CellSize = { width: 290, height: 222 };
const bed = (draw: Plot['draw']): Plot => ({ cell: BED_CELL, ground: 8, draw });

const tree = (kind: number): Plot => ({
  cell: { width: 164, height: 174 },
  ground: 14,
  draw: (pen, stage, wind) => fruitTree(pen, 0, 0, kind, stage, { size: 1.36, seed: kind, lean: wind * 1.6 }),
});

const oldTree = (kind: number): Plot => ({
  cell: { width: 160, height: 176 },
  ground: 14,
  draw: (pen, _, wind) => wildTree(pen, 0, 0, kind, 1.32, wind),
});

/** Sizes of the public mines: medium, large, enormous, super. The small mines of the towns have less than the first. */
const SIZES = [1, 1.14, 1.3, 1.5] as const;

const mine = (element: number, size: number, rich: number): Plot => ({
  cell: { width: Math.ceil(176 * size), height: Math.ceil(136 * size) },
  ground: 12,
  draw(pen, stage, wind) {
    const ore = ORES[element]!;
    oreRock(pen, -16 * size, 0, ore, rich, element + rich * 7, size);
    mineCart(pen, 46 * size, 2, ore, loadAt(stage), { size: 0.66 * size, shake: wind });
  },
});

const cart: Plot = {
  cell: { width: 150, height: 112 },
  ground: 16,
  draw(pen, stage, wind) {
    rails(pen, -70, 2, 140);
    mineCart(pen, wind * 3, 2, IRON, loadAt(stage), { size: 1.1, shake: wind });
  },
};

const numbered = <T>(count: number, first: number, make: (index: number) => T) =>
  Array.from({ length: count }, (_, index) => [String(first + index), make(index)] as const);

/** Plots by the kind of holding. "wild" and "open" are fields of the manor before anything is planted. */
export const plots: Readonly<Record<string, Plot>> = {
  wild: bed((pen, look) => wildBed(pen, BED, look)),
  open: bed((pen, stage) => openBed(pen, BED, stage)),
  1: bed((pen, stage, wind) => grainBed(pen, BED, stage, wind * 5)),
  15: bed((pen, stage, wind) => clamPond(pen, BED, stage, wind)),
  ...Object.fromEntries(Object.keys(FRUITS).map((kind) => [kind, tree(Number(kind))])),
  ...Object.fromEntries(Object.keys(FRUITS).map((kind) => [`wild${kind}`, oldTree(Number(kind))])),
  ...Object.fromEntries(numbered(ORES.length, 10, (element) => mine(element, 0.88, 0))),
  ...Object.fromEntries(
    numbered(ORES.length * SIZES.length, FIRST_PUBLIC_MINE, (index) => {
      const size = Math.floor(index / ORES.length);
      return mine(index % ORES.length, SIZES[size]!, size + 1);
    }),
  ),
  120: cart,
};

/** Stage that each row of a sheet shows. */
export const ROWS: readonly GrowthStage[] = [3, 0, 1, 2];
