/** Where experience is passed on: a quiet room with a round window, and the light that flows from the teacher. */
import { BOARD, ROOM } from '../../../src/plans/teaching';
import { drawing, type Pen } from '../canvas';
import { toJpeg, toPng } from '../encode';
import type { Recipe } from '../Recipe';
import { drawBoard, drawHalo, drawSpark, drawStream, HALO, SPARK } from './board';
import { drawRoom } from './room';
import { drawIncense, drawLamp, INCENSE, LAMP } from './things';

const square = (size: number) => ({ width: size, height: size });
const pictures: Readonly<Record<string, { width: number; height: number; draw(pen: Pen): void }>> = {
  board: { ...square(BOARD.size), draw: drawBoard },
  halo: { ...square(HALO), draw: drawHalo },
  stream: { ...square(BOARD.pupils * 2), draw: drawStream },
  spark: { ...square(SPARK), draw: drawSpark },
  incense: { ...INCENSE, draw: drawIncense },
  lamp: { ...LAMP, draw: drawLamp },
};

/** Pixels drawn for one that is shown. */
const SCALE = 1.5;
const matches = new RegExp(`^image/teaching/(${Object.keys(pictures).join('|')})\\.png$`);

export const recipes: Recipe[] = [
  {
    kind: 'the round board',
    matches,
    addresses: () => Object.keys(pictures).map((name) => `image/teaching/${name}.png`),
    make(address) {
      const { width, height, draw } = pictures[matches.exec(address)![1]!]!;
      return toPng(drawing(width, height, draw, SCALE), SCALE);
    },
  },
  {
    kind: 'the quiet room',
    matches: /^image\/teaching\/room\.jpg$/,
    addresses: () => ['image/teaching/room.jpg'],
    make: () => toJpeg(drawing(ROOM.width, ROOM.height, drawRoom)),
  },
];
