/** A scribe by night. He writes down how a campaign has gone. */
import type { Pen } from '../canvas';
import { drawEdge } from '../menu/edge';
import { looksOfFolk } from '../people/townsfolk';
import { drawWalker } from '../people/walkers/figure';
import { walkerOf } from '../people/walkers/Walker';
import {
  gold,
  goldLight,
  ink,
  lacquer,
  lacquerLight,
  mist,
  mix,
  night,
  orange,
  paper,
  seal,
  veil,
} from '../places/paint/colors';
import { block, fill, oval, placed, stroke } from '../places/paint/paths';
import { boxed, shade } from '../places/paint/things';
import { mountains } from '../places/things/landmarks';
import { bookshelf, desk, pottedPine, standingLamp } from '../places/things/rooms';

export const STUDY = { width: 560, height: 852 };
const WINDOW = { x: 280, y: 216, radius: 132 };
const FLOOR = 560;

function drawWindow(pen: Pen): void {
  const { x, y, radius } = WINDOW;
  const view = oval(x, y, radius);
  pen.save();
  pen.clip(view);
  fill(pen, view, mix(night, ink, 0.2));
  fill(pen, oval(x + 50, y - 56, 30), mix(goldLight, paper, 0.5));
  mountains(pen, { x, y: y + 130, width: 330, height: 120, seed: 4, isDeep: true, color: mix(night, mist, 0.3) });
  pen.restore();
  stroke(pen, view, ink, 22);
  stroke(pen, view, mix(lacquerLight, gold, 0.2), 15);
  stroke(pen, oval(x, y, radius - 11), gold, 2.4);
}

export function drawStudy(pen: Pen): void {
  const { width, height } = STUDY;
  fill(pen, block(0, 0, width, height), mix(lacquer, orange, 0.2));
  for (let plank = 1; plank < 8; plank++) shade(pen, plank * 70, 0, 3, FLOOR, 0.3);
  drawWindow(pen);
  boxed(pen, -6, FLOOR - 16, width + 12, 18, mix(lacquerLight, gold, 0.14), 3);
  fill(pen, block(0, FLOOR, width, height - FLOOR), mix(lacquerLight, ink, 0.24));
  for (const y of [592, 640, 706, 790]) shade(pen, 0, y, width, 3, 0.3);
  for (const x of [74, width - 74]) placed(pen, x, FLOOR + 16, 1.6, () => bookshelf(pen, 0, 0));
  fill(pen, oval(width / 2, 760, 250, 66), mix(seal, ink, 0.3));
  stroke(pen, oval(width / 2, 760, 232, 58), gold, 3);
  const scribe = looksOfFolk('elder');
  if (scribe)
    placed(pen, width / 2 - 6, 690, 2.3, () => drawWalker(pen, walkerOf({ ...scribe, weapon: 'none' }), 'front', 0));
  placed(pen, width / 2, 772, 2.05, () => desk(pen, 0, 0));
  placed(pen, 68, 792, 1.7, () => standingLamp(pen, 0, 0));
  placed(pen, width - 66, 796, 1.3, () => pottedPine(pen, 0, 0));
  const light = pen.createRadialGradient(180, 600, 60, 240, 600, 560);
  light.addColorStop(0, veil(goldLight, 0.2));
  light.addColorStop(0.4, veil(ink, 0.05));
  light.addColorStop(1, veil(ink, 0.55));
  pen.fillStyle = light;
  pen.fillRect(0, 0, width, height);
  drawEdge(pen, STUDY);
}
