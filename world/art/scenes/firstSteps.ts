/** The way to a guarded field in three steps: wild land is cleared, a sapling is planted, a hero guards the tree. */
import { FIRST_STEPS } from '../../../src/plans/scenes';
import type { Pen } from '../canvas';
import { soil } from '../holdings/beds';
import { FRUITS, fruitTree, wildGrass } from '../holdings/plants';
import { paint, path } from '../interface/shapes';
import { drawEdge } from '../menu/edge';
import { chanceAt } from '../places/paint/chance';
import { gold, goldLight, grassDark, ink, mix, paper, road, veil } from '../places/paint/colors';
import { block, fill, placed, polygon, stroke, within } from '../places/paint/paths';
import { drawHouse } from '../places/things/house';
import { rock } from '../places/things/plants';
import { leafTree } from '../places/things/trees';
import { basket } from '../places/things/yard';
import { country } from './country';
import { fighter, person } from './people';

const HORIZON = 128;
const BEDS = { first: 24, apart: 410 };
/** Kind of the tree: its red fruit can be seen well. */
const KIND = 4;

function background(pen: Pen): void {
  country(pen, FIRST_STEPS, HORIZON);
  placed(pen, 612, HORIZON + 16, 0.5, () => drawHouse(pen, -90, 0, 190, { bays: 'wdw', seed: 5, lit: true }));
  leafTree(pen, 500, HORIZON + 20, 0.6, 3);
  leafTree(pen, 742, HORIZON + 22, 0.66, 6);
  for (let place = 0; place < 40; place++)
    wildGrass(pen, chanceAt(place, 7) * FIRST_STEPS.width, HORIZON + 24 + chanceAt(place, 8) * 40, place, 0.7);
}

function bed(pen: Pen, place: number, color: string): { x: number; shape: ReturnType<typeof polygon> } {
  const x = BEDS.first + place * BEDS.apart;
  const shape = polygon([
    [x + 20, 206],
    [x + 340, 206],
    [x + 364, 382],
    [x - 4, 382],
  ]);
  fill(pen, shape, color);
  stroke(pen, shape, veil(ink, 0.55), 3);
  return { x, shape };
}

function turnedBed(pen: Pen, place: number): void {
  const { x, shape } = bed(pen, place, soil);
  within(pen, shape, () => {
    for (let row = 0; row < 5; row++) fill(pen, block(x - 20, 222 + row * 34, 420, 10, 5), mix(soil, road, 0.36));
  });
}

function clearing(pen: Pen): void {
  const { x } = bed(pen, 0, mix(grassDark, gold, 0.16));
  for (let place = 0; place < 34; place++) {
    const y = 222 + place * 4.6;
    wildGrass(pen, x + 26 + ((place * 0.618) % 1) * 310, y, place, 0.9 + (y - 220) / 260);
    if (place % 9 === 4) rock(pen, x + 36 + ((place * 0.37) % 1) * 290, y + 6, 1 + (y - 200) / 300, place);
  }
  const cleared = 'M226,300H378L384,380H212Z';
  fill(pen, cleared, soil);
  stroke(pen, cleared, veil(ink, 0.4), 2);
  person(pen, 'farmer', 204, 340, 1.34);
}

function planting(pen: Pen): void {
  turnedBed(pen, 1);
  for (const [x, y] of [
    [520, 262],
    [700, 262],
    [520, 356],
    [714, 358],
  ] as const)
    fruitTree(pen, x, y, KIND, 0, { size: 1.3, seed: x });
  person(pen, 'maiden', 614, 336, 1.34);
}

function guarding(pen: Pen): void {
  turnedBed(pen, 2);
  for (const [x, y, size] of [
    [952, 270, 1.2],
    [1150, 268, 1.2],
    [940, 372, 1.5],
  ] as const)
    fruitTree(pen, x, y, KIND, 3, { size, seed: x });
  placed(pen, 1158, 368, 1.3, () => basket(pen, 0, 0, FRUITS[KIND]!));
  fighter(pen, '赵云', 'stand', 1062, 358, 0.88);
}

export function drawSteps(pen: Pen): void {
  background(pen);
  clearing(pen);
  planting(pen);
  guarding(pen);
  for (const x of [374, 780])
    paint(pen, [
      path('M3,20H58V4L97,30L58,56V40H3Z', { fill: goldLight, line: ink, width: 5 }, [x, 256, 0.74, 0.8]),
      path('M8,24H62V13', { line: paper, width: 3 }, [x, 256, 0.74, 0.8]),
    ]);
  drawEdge(pen, FIRST_STEPS, 'sheet');
}
