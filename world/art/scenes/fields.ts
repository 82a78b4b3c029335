/** A field of the manor, as wide as its row: crops at the left, and room for the heroes who guard them. */
import { FIELD_ROW } from '../../../src/plans/scenes';
import { crops } from '../../tables/items/crops';
import type { Pen } from '../canvas';
import { soil } from '../holdings/beds';
import { clam, FRUITS, fruitTree, grain } from '../holdings/plants';
import { chanceAt } from '../places/paint/chance';
import { goldLight, ink, mix, paper, road, straw, veil, water } from '../places/paint/colors';
import { block, fill, line, oval, placed, stroke } from '../places/paint/paths';
import { Sketch } from '../places/paint/Sketch';
import { scarecrow } from '../places/things/farm';
import { basket } from '../places/things/yard';
import { country } from './country';

const HORIZON = 76;
const EDGE = 104;
/** Left end of the guards' room. */
const GUARDED = 620;

function furrows(pen: Pen): void {
  const { width, height } = FIELD_ROW;
  fill(pen, block(0, EDGE, width, height), soil);
  for (let row = 0; row < 4; row++)
    fill(pen, block(-10, EDGE + 18 + row * 30, width + 20, 8, 4), mix(soil, road, 0.34));
  line(pen, `0,${EDGE} ${width},${EDGE}`, veil(ink, 0.5), 2.4);
}

function orchard(pen: Pen, kind: number): void {
  furrows(pen);
  for (let x = 60; x < FIELD_ROW.width; x += 118) fruitTree(pen, x, EDGE + 18, kind, 3, { size: 0.62, seed: kind + x });
  fruitTree(pen, 372, 212, kind, 3, { size: 1.5, seed: kind });
  fruitTree(pen, 532, 222, kind, 3, { size: 1.3, seed: kind + 4 });
  placed(pen, 452, 224, 1.2, () => basket(pen, 0, 0, FRUITS[kind]!));
}

/** Draws a row of ripe ears. */
function ears(pen: Pen, from: number, to: number, foot: number, size: number): void {
  const sketch = new Sketch();
  const wide = 13 * size;
  for (let place = 0; place < (to - from) / wide; place++) {
    const lean = 6 + 12 * chanceAt(place, foot, 2);
    const x = from + place * wide + 5 * chanceAt(place, foot, 1);
    sketch.at(x, foot, 0, () => grain[3]!.plant(sketch, place, lean), size * (0.92 + 0.2 * chanceAt(place, foot, 3)));
  }
  sketch.draw(pen, { outer: 1.6, inner: 0.5 });
}

function cornfield(pen: Pen): void {
  furrows(pen);
  ears(pen, 0, FIELD_ROW.width, EDGE + 16, 0.9);
  ears(pen, 280, GUARDED, 152, 1.3);
  placed(pen, 470, 206, 1.1, () => scarecrow(pen, 0, 0));
  ears(pen, 280, GUARDED - 20, 190, 1.5);
  ears(pen, 280, GUARDED - 50, 232, 1.7);
  for (const x of [664, 1400]) placed(pen, x, EDGE + 30, 0.8, () => basket(pen, 0, 0, straw));
}

function pond(pen: Pen): void {
  const { width, height } = FIELD_ROW;
  furrows(pen);
  const shore = `M0,${EDGE + 6}H${width}V${EDGE + 34}H${GUARDED + 20}C${GUARDED - 10},170 ${GUARDED - 20},200 ${GUARDED - 60},${height}H0Z`;
  fill(pen, shore, water);
  line(pen, shore, veil(ink, 0.5), 2.4);
  for (let wave = 0; wave < 60; wave++) {
    const [x, y] = [width * chanceAt(wave, 1, 5), EDGE + 12 + 18 * chanceAt(wave, 2, 5)];
    line(pen, `${x},${y} ${x + 10},${y - 2} ${x + 20},${y}`, veil(paper, 0.5), 2);
  }
  for (let place = 0; place < 9; place++)
    clam(pen, 310 + ((place * 0.618) % 1) * 270, 158 + place * 8, 1 + place * 0.07, place % 3 !== 1);
  for (let x = 680; x < width; x += 150) clam(pen, x, EDGE + 26, 0.6, x % 4 !== 0);
  fill(pen, block(0, EDGE + 5, width, 3), veil(goldLight, 0.4));
}

/** Fields of grain and clams, by the number of the crop. All other crops are trees. */
const notTrees: Readonly<Record<number, (pen: Pen) => void>> = { 1: cornfield, 15: pond };

/** Size of the mark for a guard's free place. */
export const FREE = { width: 136, height: 38 };
export function drawFree(pen: Pen): void {
  const ring = oval(FREE.width / 2, FREE.height / 2, 65, 16);
  fill(pen, ring, veil(ink, 0.16));
  pen.setLineDash([9, 7]);
  stroke(pen, ring, veil(paper, 0.7), 3);
}

/** Pictures of the fields, by the icon of their crop. */
export const fields = Object.fromEntries(
  crops.map(([, kind]) => [
    `land_${kind}`,
    {
      ...FIELD_ROW,
      draw(pen: Pen) {
        country(pen, FIELD_ROW, HORIZON);
        if (notTrees[kind]) notTrees[kind](pen);
        else orchard(pen, kind);
      },
    },
  ]),
);
