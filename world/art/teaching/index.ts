/** Recipes for the page on which a teacher passes on experience: a quiet room, and the light that flows from him. */
import { ROOM, ROUND_BOARD } from '../../../src/plans/teaching';
import { painted } from '../painted';
import type { Recipe } from '../Recipe';
import { drawBoard, drawHalo, drawSpark, drawStream, HALO, SPARK } from './board';
import { drawRoom } from './room';
import { drawIncense, drawLamp, INCENSE, LAMP } from './things';

const square = (size: number) => ({ width: size, height: size });
const pictures = {
  board: { ...square(ROUND_BOARD.size), draw: drawBoard },
  halo: { ...square(HALO), draw: drawHalo },
  stream: { ...square(ROUND_BOARD.pupils * 2), draw: drawStream },
  spark: { ...square(SPARK), draw: drawSpark },
  incense: { ...INCENSE, draw: drawIncense },
  lamp: { ...LAMP, draw: drawLamp },
};

export const recipes: Recipe[] = [
  painted('the round board', 'image/teaching/*.png', pictures),
  painted('the quiet room', 'image/teaching/*.jpg', { room: { ...ROOM, draw: drawRoom } }),
];
