/** The board in the market place on which the game's announcements hang, with the people who read them. */
import type { Pen } from '../canvas';
import { drawEdge } from '../menu/edge';
import { looksOfFolk } from '../people/townsfolk';
import { drawWalker } from '../people/walkers/figure';
import { walkerOf } from '../people/walkers/Walker';
import { goldLight, ink, mist, mix, paper, paperDeep, paperLine, road, seal, veil, wood } from '../places/paint/colors';
import { block, fill, oval, placed, stroke } from '../places/paint/paths';
import { boxed, shade } from '../places/paint/things';
import { mountains } from '../places/things/landmarks';
import { drawRoof } from '../places/things/roof';
import { cloud } from '../places/things/sky';
import { blossomTree } from '../places/things/trees';

export const BOARD = { width: 1136, height: 860 };
const SHEET = { x: 108, y: 138, width: 920, height: 600 };

/** From behind: they read. */
const readers = [
  ['farmer', 62, 846, 1.25],
  ['peddler', 148, 858, 1.1],
  ['scholar', 986, 856, 1.15],
  ['innkeeper', 1072, 848, 1.2],
] as const;

export function drawBoard(pen: Pen): void {
  const { width, height } = BOARD;
  const sky = pen.createLinearGradient(0, 0, 0, 640);
  sky.addColorStop(0, mix(mist, paper, 0.2));
  sky.addColorStop(1, mix(goldLight, paper, 0.6));
  pen.fillStyle = sky;
  pen.fillRect(0, 0, width, height);
  pen.save();
  pen.globalAlpha = 0.6;
  mountains(pen, width / 2, 660, width + 200, 190, 6, true);
  cloud(pen, 60, 70, 0.9);
  cloud(pen, 1090, 96, 0.9, -1);
  pen.restore();
  fill(pen, block(0, 650, width, height - 650), road);
  for (const [x, size, seed] of [
    [22, 1.7, 2],
    [1116, 1.7, 5],
  ] as const)
    placed(pen, x, 700, size, () => blossomTree(pen, 0, 0, 1, seed));
  fill(pen, oval(width / 2, 800, 520, 26), veil(ink, 0.22));
  for (const x of [66, width - 66 - 34]) {
    boxed(pen, x, 96, 34, 712, wood, 3, 3);
    shade(pen, x + 20, 98, 12, 708, 0.24);
    boxed(pen, x - 12, 786, 58, 30, mix(paperLine, mist, 0.4), 3, 5);
  }
  boxed(pen, 84, 116, width - 168, 646, mix(wood, paperDeep, 0.16), 3.4, 4);
  for (let plank = 1; plank < 8; plank++) shade(pen, 86, 116 + plank * 80, width - 172, 2.4, 0.4);
  drawRoof(pen, { x: 62, width: width - 124, eave: 100, rise: 74, overhang: 44, inset: 40, lift: 16, seed: 4 });
  const { x, y } = SHEET;
  fill(pen, block(x + 7, y + 9, SHEET.width, SHEET.height, 4), veil(ink, 0.34));
  boxed(pen, x, y, SHEET.width, SHEET.height, paper, 3, 4);
  stroke(pen, block(x + 12, y + 12, SHEET.width - 24, SHEET.height - 24, 2), paperLine, 2);
  for (const pin of [x + 24, x + SHEET.width - 24]) {
    fill(pen, oval(pin, y + 24, 9), ink);
    fill(pen, oval(pin - 1, y + 23, 7), seal);
  }
  for (const [name, left, foot, size] of readers) {
    const looks = looksOfFolk(name);
    if (looks) placed(pen, left, foot, size, () => drawWalker(pen, walkerOf(looks), 'back', 0));
  }
  drawEdge(pen, BOARD);
}
