/** A person with a mark above the head waits in the street. The player walks up and taps that person. */
import { LESSON } from '../../../../src/plans/scenes';
import { type Pen, write } from '../../canvas';
import { sky } from '../../heroes/picture';
import { wildGrass } from '../../holdings/plants';
import { paint, path } from '../../interface/shapes';
import { chanceAt } from '../../places/paint/chance';
import {
  gold,
  goldLight,
  grass,
  ink,
  jade,
  lacquer,
  mist,
  mix,
  paper,
  road,
  seal,
  veil,
} from '../../places/paint/colors';
import { block, fill, line, oval, placed, stroke } from '../../places/paint/paths';
import { drawHouse } from '../../places/things/house';
import { mountains } from '../../places/things/landmarks';
import { cloud } from '../../places/things/sky';
import { blossomTree, willow } from '../../places/things/trees';
import { person } from '../people';
import { call, trail } from './marks';

const WAITING = { name: '刘备', x: 572, y: 342 };

function street(pen: Pen): void {
  const { width, height } = LESSON;
  sky(pen, [width, 210], mix(paper, mist, 0.6), mix(paper, goldLight, 0.4));
  pen.save();
  pen.globalAlpha = 0.6;
  mountains(pen, { x: 150, y: 190, width: 460, height: 110, seed: 5, isDeep: true, color: mix(jade, mist, 0.45) });
  mountains(pen, { x: 640, y: 190, width: 460, height: 120, seed: 9, isDeep: true, color: mix(jade, mist, 0.45) });
  pen.restore();
  cloud(pen, 590, 50, 0.9);
  fill(pen, block(0, 178, width, height), grass);
  fill(pen, 'M0,262C180,244 600,246 784,258V368C560,386 200,384 0,372Z', road);
  for (const edge of ['0,262 180,250 600,249 784,258', '0,372 200,384 560,384 784,368'])
    line(pen, edge, veil(ink, 0.35), 2);
  placed(pen, 430, 240, 0.98, () => drawHouse(pen, 0, 0, 300, { bays: 'wdw', seed: 3, lit: true }));
  blossomTree(pen, 392, 250, 1.06, 2);
  willow(pen, 60, 256, 0.92, 4);
  for (let place = 0; place < 26; place++)
    fill(pen, oval(chanceAt(place, 1) * width, 268 + chanceAt(place, 2) * 100, 4, 1.8), veil(paper, 0.4));
  for (let place = 0; place < 30; place++)
    wildGrass(pen, chanceAt(place, 4) * width, 388 + chanceAt(place, 5) * 14, place, 0.9);
}

/** Draws the plate that hangs over people who have something to say. */
function namePlate(pen: Pen, name: string, x: number, y: number): void {
  fill(pen, block(x - 52, y - 20, 118, 40, 8), ink);
  fill(pen, block(x - 50, y - 18, 114, 36, 7), lacquer);
  stroke(pen, block(x - 48, y - 16, 110, 32, 5), gold, 2);
  write(pen, name, x + 18, y, 29, paper, { face: 'hand' });
  call(pen, x - 50, y);
}

const PALM =
  'M-9,4C-9,-9 9,-9 9,4V40C13,33 25,34 26,42C31,37 41,39 41,47C46,44 54,47 54,55V78C54,94 46,104 40,108H4C-4,98 -20,82 -30,66C-35,57 -24,50 -17,57L-9,66Z';

/** Draws a hand. The tip of its finger is at x, y. */
function tap(pen: Pen, x: number, y: number): void {
  fill(pen, oval(x, y, 34), veil(goldLight, 0.45));
  stroke(pen, oval(x, y, 34), paper, 4);
  stroke(pen, oval(x, y, 50), veil(paper, 0.55), 3);
  const turned = [x, y, 1.1, 1.1, -50] as const;
  paint(pen, [
    path(PALM, { fill: paper, line: ink, width: 4 }, turned),
    path('M26,42V58M41,47V62M9,40V56', { line: ink, width: 3.2 }, turned),
    path('M1,104H44V122H1Z', { fill: seal, line: ink, width: 4 }, turned),
  ]);
}

export function drawTalk(pen: Pen): void {
  const { name, x, y } = WAITING;
  street(pen);
  trail(pen, 292, 340, 6);
  fill(pen, oval(x, y, 74, 20), veil(goldLight, 0.5));
  stroke(pen, oval(x, y, 74, 20), seal, 4);
  person(pen, '明月', 226, 344, 1.36, 'side', 1);
  person(pen, name, x, y, 1.36);
  namePlate(pen, name, x, 148);
  tap(pen, x + 46, 290);
}
