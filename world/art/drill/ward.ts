/** The hospital's ward: a cabinet of drugs, herbs that dry under the beam, a stove, and the physician. */
import { BED, WARD } from '../../../src/plans/drill/ward';
import { type Pen, write } from '../canvas';
import type { Pictures } from '../painted';
import { paintFigure } from '../people/battlers/drawing';
import { poseOf } from '../people/battlers/poses';
import { sideFigure } from '../people/battlers/side';
import { wearOf } from '../people/battlers/wearOf';
import { completeLooks } from '../people/looks/complete';
import { looksOfFolk } from '../people/townsfolk';
import { chances } from '../places/paint/chance';
import {
  gold,
  goldLight,
  ink,
  inkSoft,
  jade,
  lacquerLight,
  mist,
  mix,
  paper,
  paperDeep,
  paperLine,
  seal,
  straw,
  veil,
  wood,
} from '../places/paint/colors';
import { block, fill, line, oval, placed } from '../places/paint/paths';
import { Sketch } from '../places/paint/Sketch';
import { boxed, footShadow, glint, shade } from '../places/paint/things';
import { stove, windowFrame } from '../places/things/rooms';

const FLOOR = 286;
const PLANK = 34;
const timber = mix(wood, gold, 0.22);

function paintRoom(pen: Pen): void {
  const { width, height } = WARD;
  const next = chances(12);
  fill(pen, block(0, 0, width, FLOOR), mix(paper, paperDeep, 0.7));
  fill(pen, block(0, FLOOR - 74, width, 74), mix(timber, paper, 0.25));
  for (let x = 0; x < width; x += 58) line(pen, `M${x},${FLOOR - 74}V${FLOOR}`, mix(timber, ink, 0.3), 2);
  boxed(pen, -10, FLOOR - 82, width + 20, 12, mix(timber, ink, 0.15), 2);
  fill(pen, block(0, FLOOR, width, height - FLOOR), mix(timber, paperLine, 0.72));
  for (let row = 0, y = FLOOR; y < height; row++, y += PLANK + row * 3) {
    line(pen, `M0,${y}H${width}`, mix(timber, inkSoft, 0.35), 2.2);
    for (let x = next() * 240; x < width; x += 250 + next() * 190) {
      line(pen, `M${x},${y}v${PLANK + row * 3}`, mix(timber, inkSoft, 0.35), 2);
    }
  }
  shade(pen, 0, FLOOR, width, 14, 0.18);
  boxed(pen, -10, -8, width + 20, 30, mix(timber, ink, 0.28), 2.4);
}

/** Draws a cabinet of small drawers, each with its label. */
function cabinet(pen: Pen, x: number, y: number, columns: number): void {
  const [size, rows] = [36, 5];
  const width = columns * size;
  footShadow(pen, x + width / 2, y, width / 2, 10);
  boxed(pen, x - 12, y - rows * size - 26, width + 24, rows * size + 26, mix(lacquerLight, wood, 0.4), 2.6, 3);
  for (let row = 0; row < rows; row++)
    for (let column = 0; column < columns; column++) {
      const [left, top] = [x + column * size, y - (rows - row) * size - 10];
      boxed(pen, left + 2, top + 2, size - 4, size - 4, timber, 1.6, 2);
      boxed(pen, left + 10, top + 7, size - 20, 10, paper, 0.8);
      fill(pen, oval(left + size / 2, top + 25, 3), gold);
    }
  boxed(pen, x - 20, y - rows * size - 38, width + 40, 14, mix(lacquerLight, ink, 0.15), 2.4, 3);
}

function post(pen: Pen, x: number): void {
  shade(pen, x + 12, 20, 14, FLOOR - 20, 0.12);
  boxed(pen, x - 13, 18, 26, FLOOR - 12, mix(timber, ink, 0.22), 2.4);
  boxed(pen, x - 20, FLOOR - 8, 40, 16, mix(mist, inkSoft, 0.35), 2.2, 3);
}

const HERBS = [jade, mix(jade, straw, 0.5), mix(seal, straw, 0.55), straw];

/** Draws bundles of herbs that hang on a cord. */
function herbs(pen: Pen, x: number, y: number, count: number): void {
  line(pen, `M${x - 24},${y}q${count * 22},16 ${count * 46},0`, straw, 3);
  for (let bundle = 0; bundle < count; bundle++) {
    const leaves = HERBS[bundle % HERBS.length]!;
    new Sketch(x + bundle * 46, y + 8 + (bundle % 2) * 3)
      .part('-3,0* 3,0* 13,30 18,52* 7,46 0,58* -7,46 -18,52* -13,30', leaves)
      .crease('0,8 0,50', mix(leaves, ink, 0.3), 1.4)
      .part(block(-5, 8, 10, 6, 2), seal)
      .draw(pen, { outer: 1.6, inner: 0.8 });
  }
}

function scroll(pen: Pen, x: number, y: number, sign: string): void {
  boxed(pen, x - 40, y, 80, 128, mix(paper, straw, 0.3), 2, 1);
  boxed(pen, x - 30, y + 12, 60, 104, paper, 1.2);
  write(pen, sign, x, y + 64, 58, ink);
  for (const bar of [-6, 124]) boxed(pen, x - 47, y + bar, 94, 10, lacquerLight, 2, 4);
}

function physician(pen: Pen): void {
  const looks = completeLooks('physician', {
    woman: false,
    age: 'old',
    camp: '隐',
    hair: 'white',
    beard: 'long',
    headgear: 'scholar',
    clothes: 'robe',
    main: 'white',
    trim: 'jade',
    over: 'gourd',
    weapon: 'none',
  });
  const wear = wearOf(looks);
  fill(pen, oval(0, 2, 44, 11), veil(ink, 0.28));
  paintFigure(pen, sideFigure(wear, poseOf(wear, 'stand')), 1.8);
}

/** Scale of the room. Its right half stays free for the beds. */
const NEAR = 1.5;

export function paintWard(pen: Pen): void {
  pen.translate(0, -44);
  pen.scale(NEAR, NEAR);
  paintRoom(pen);
  placed(pen, 700, FLOOR - 62, 1.7, () => windowFrame(pen, 0, 0));
  scroll(pen, 1054, 54, '仁');
  cabinet(pen, 264, FLOOR + 6, 7);
  herbs(pen, 54, 44, 3);
  for (const x of [204, 566]) post(pen, x);
  placed(pen, 66, 306, 0.8, () => stove(pen, 0, 0));
  placed(pen, 100, 590, 1.05, () => physician(pen));
}

/** Draws a soldier who sleeps under his quilt. */
function sleeper(pen: Pen): void {
  pen.save();
  pen.beginPath();
  pen.rect(0, -60, 190, 108);
  pen.clip();
  pen.translate(296, 4);
  pen.rotate(-Math.PI / 2);
  pen.scale(1.16, 1.16);
  const wear = wearOf({
    ...looksOfFolk('guardShu')!,
    headgear: 'headband',
    cap: 'white',
    weapon: 'none',
    over: 'none',
  });
  paintFigure(pen, sideFigure(wear, { ...poseOf(wear, 'stand'), mood: 'asleep' }), 1.6);
  pen.restore();
  const cover = mix(jade, paper, 0.2);
  new Sketch(0, -20)
    .part('132,70* 128,10 146,-8 186,-12 240,-6 286,4 308,22 308,70*', cover)
    .tone('132,70* 130,48 200,54 308,46* 308,70*', mix(cover, ink, 0.14))
    .part('132,70* 128,10 146,-8 160,-10 152,30 158,70*', mix(paper, mist, 0.3))
    .crease('196,0 190,26 196,58', veil(ink, 0.3), 2)
    .crease('250,6 246,30 250,58', veil(ink, 0.3), 2)
    .draw(pen, { outer: 2, inner: 1 });
}

function sickbed(pen: Pen): void {
  const [x, y] = [BED.width / 2, BED.height - BED.ground];
  footShadow(pen, x, y, 130, 12);
  for (const post of [-132, 116]) boxed(pen, x + post, y - 40, 16, 40, mix(timber, ink, 0.2), 2.2, 2);
  boxed(pen, x - 136, y - 52, 272, 22, timber, 2.4, 4);
  boxed(pen, x - 130, y - 102, 260, 54, mix(paper, mist, 0.4), 2.4, 8);
  boxed(pen, x - 130, y - 62, 260, 18, mix(jade, paper, 0.35), 2, 5);
  glint(pen, x - 122, y - 98, 244, 5, 0.5);
  new Sketch(x - 92, y - 86)
    .part('-28,8 -26,-12 0,-16 26,-12 28,8 0,14', mix(seal, paper, 0.5))
    .crease('-18,-4 18,-4', goldLight, 2)
    .draw(pen, { outer: 1.8, inner: 0.8 });
}

export const wardPictures: Pictures = {
  sickbed: { size: [BED.width, BED.height], draw: sickbed },
  patient: {
    size: [BED.width, BED.height],
    draw(pen) {
      sickbed(pen);
      pen.translate(0, BED.height - 150);
      sleeper(pen);
    },
  },
};
