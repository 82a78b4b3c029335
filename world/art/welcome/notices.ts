/** The notice board in the market place: a narrow part for the titles of the announcements, a wide one for the text. */
import type { Pen } from '../canvas';
import { sky } from '../heroes/picture';
import type { Pictures } from '../painted';
import type { FolkName } from '../people/townsfolk';
import { drawFolk } from '../people/walkers/standing';
import {
  gold,
  goldLight,
  ink,
  inkSoft,
  jade,
  mist,
  mix,
  night,
  orange,
  paper,
  paperDeep,
  slate,
  veil,
  wood,
} from '../places/paint/colors';
import { block, fill, line } from '../places/paint/paths';
import { boxed, footShadow } from '../places/paint/things';
import { lantern } from '../places/things/house';
import { mountains } from '../places/things/landmarks';
import { drawRoof } from '../places/things/roof';
import { blossomTree } from '../places/things/trees';
import { townWall } from '../places/things/walls';
import { far } from './air';

const SIZE = [1568, 812] as const;
const GROUND = 600;
const timber = mix(wood, gold, 0.12);

/** People before the board: name, place of the feet, size. */
const readers: readonly (readonly [name: FolkName, x: number, y: number, size: number])[] = [
  ['scholar', 650, 792, 1.3],
  ['girl', 724, 794, 1.15],
  ['matron', 804, 792, 1.3],
  ['guardShu', 1150, 790, 1.3],
  ['boy', 1230, 794, 1.15],
  ['farmer', 1312, 790, 1.3],
];

function drawMarket(pen: Pen): void {
  const [width, height] = SIZE;
  sky(pen, [width, GROUND], mix(paper, mist, 0.62), mix(paper, goldLight, 0.35), mix(paper, orange, 0.2));
  pen.save();
  pen.globalAlpha = 0.8;
  mountains(pen, { x: 300, y: GROUND - 60, width: 700, height: 230, seed: 6, isDeep: true, color: far });
  mountains(pen, { x: 1250, y: GROUND - 60, width: 700, height: 210, seed: 9, isDeep: true, color: far });
  pen.restore();
  townWall(pen, -20, width + 20, GROUND + 6, 130, 4);
  fill(pen, block(0, GROUND, width, height - GROUND), mix(jade, paperDeep, 0.62));
  const square = `M0,${GROUND + 60}C400,${GROUND + 30} 1100,${GROUND + 40} ${width},${GROUND + 70}V${height}H0Z`;
  fill(pen, square, mix(paperDeep, gold, 0.16));
  blossomTree(pen, 60, GROUND + 50, 2.2, 1);
  blossomTree(pen, width - 10, GROUND + 60, 2.3, 4);
}

function drawBoard(pen: Pen): void {
  drawMarket(pen);
  const beam = mix(timber, ink, 0.1);
  footShadow(pen, SIZE[0] / 2, GROUND + 92, 740, 22);
  boxed(pen, 36, 96, 1496, 24, beam, 3, 3);
  boxed(pen, 436, 112, 1088, 520, mix(wood, paperDeep, 0.22), 3.4, 4);
  for (let plank = 178; plank < 620; plank += 64) line(pen, `M442,${plank}H1518`, veil(ink, 0.22), 2.4);
  for (const post of [40, 414, 1498]) {
    boxed(pen, post, 100, 34, 592, mix(timber, ink, 0.16), 3.4, 3);
    boxed(pen, post - 10, 676, 54, 24, mix(mist, inkSoft, 0.4), 3, 3);
  }
  boxed(pen, 428, 618, 1090, 22, beam, 3, 3);
  drawRoof(pen, {
    x: 40,
    width: 1488,
    eave: 96,
    rise: 66,
    overhang: 26,
    inset: 40,
    lift: 14,
    seed: 3,
    color: mix(slate, night, 0.2),
  });
  for (const x of [431, 1515]) lantern(pen, x, 124, 1.5);
  drawFolk(pen, 'official', 214, 794, 1.3);
  for (const [name, x, y, size] of readers) drawFolk(pen, name, x, y, size, 'back');
}

export const noticePictures: Pictures = { notices: { size: SIZE, draw: drawBoard } };
