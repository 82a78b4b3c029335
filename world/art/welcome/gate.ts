/** The gate around the log-in form, with a guard on the left and a maiden with a lamp on the right. */
import type { Pen } from '../canvas';
import type { Pictures } from '../painted';
import { drawFolk } from '../people/walkers/standing';
import {
  gold,
  goldLight,
  ink,
  inkSoft,
  jade,
  lacquer,
  mist,
  mix,
  night,
  paper,
  seal,
  slate,
  veil,
  wood,
} from '../places/paint/colors';
import { signboard } from '../places/paint/letters';
import { block, fill, oval, stroke } from '../places/paint/paths';
import { boxed, footShadow } from '../places/paint/things';
import { lantern } from '../places/things/house';
import { drawRoof } from '../places/things/roof';

const SIZE = [1480, 790] as const;
const MIDDLE = SIZE[0] / 2;
const GROUND = 742;
/** Distance from the middle to each post. The form fills the room between them. */
const WAY = 516;
const BEAM = 1168;
const LINTEL = 152;

function drawGate(pen: Pen): void {
  const beam = mix(jade, night, 0.4);
  for (const post of [MIDDLE - WAY, MIDDLE + WAY]) {
    footShadow(pen, post, GROUND, 44, 12);
    boxed(pen, post - 20, LINTEL, 40, GROUND - LINTEL, seal, 3.4, 3);
    fill(pen, block(post - 13, LINTEL, 7, GROUND - LINTEL), veil(paper, 0.24));
    for (const y of [232, 246, GROUND - 74]) fill(pen, block(post - 18, y, 36, 5), gold);
    boxed(pen, post - 32, GROUND - 30, 64, 34, mix(mist, inkSoft, 0.35), 3.4, 6);
  }
  const left = MIDDLE - BEAM / 2;
  boxed(pen, left, LINTEL, BEAM, 40, beam, 3.4, 3);
  for (let field = 0; field < 14; field++) {
    const x = left + 18 + field * 82;
    stroke(pen, block(x, LINTEL + 9, 66, 22, 4), field % 2 ? goldLight : gold, 2.4);
  }
  drawRoof(pen, {
    x: left,
    width: BEAM,
    eave: LINTEL,
    rise: 84,
    overhang: 44,
    inset: 56,
    lift: 26,
    seed: 5,
    color: mix(slate, night, 0.15),
  });
  signboard(pen, '涿县', MIDDLE, 124, 52);
  for (const x of [left + 16, left + BEAM - 16]) lantern(pen, x, LINTEL + 48, 2.4);
}

function drawScene(pen: Pen): void {
  drawGate(pen);
  for (const [name, side, size] of [
    ['guardShu', -1, 2.3],
    ['maiden', 1, 2.2],
  ] as const) {
    const x = MIDDLE + side * 598;
    footShadow(pen, x, GROUND + 22, 52, 11);
    drawFolk(pen, name, x, GROUND + 26, size);
  }
}

/** Draws the nail that holds a sheet on a board. */
function drawNail(pen: Pen): void {
  fill(pen, oval(17, 19, 13, 13), veil(ink, 0.35));
  fill(pen, oval(16, 16, 13, 13), lacquer);
  fill(pen, oval(16, 16, 11, 11), mix(gold, wood, 0.2));
  fill(pen, oval(15, 14.5, 8, 8), goldLight);
}

export const gatePictures: Pictures = {
  gate: { size: SIZE, draw: drawScene },
  nail: { size: [32, 32], draw: drawNail },
};
