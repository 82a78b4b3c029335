/** Pictures of a battle's result: its ground, the words over it, and the advice after a defeat. */
import type { Pen } from '../canvas';
import { drawGlyph } from '../emblems/emblem';
import { painted } from '../painted';
import { gold, lacquerLight, mist, mix, night } from '../places/paint/colors';
import type { Recipe } from '../Recipe';
import { drawPlate, PLATE } from '../rewards/plate';
import { drawLost, drawWon, LOST, WON } from './grounds';
import { wayPictures } from './ways';

interface Picture {
  width: number;
  height: number;
  draw(pen: Pen): void;
}

const grounds: Readonly<Record<string, Picture>> = {
  won: { ...WON, draw: drawWon },
  lost: { ...LOST, draw: drawLost },
};

const parts: Readonly<Record<string, Picture>> = {
  victory: { ...PLATE, draw: (pen) => drawPlate(pen, '大获全胜') },
  retreat: { ...PLATE, draw: (pen) => drawPlate(pen, '暂避锋芒', mix(night, mist, 0.18), mist) },
  none: {
    width: 104,
    height: 104,
    draw: (pen) => drawGlyph(pen, 'open-chest', 0, 0, 104, mix(lacquerLight, gold, 0.16)),
  },
  ...wayPictures,
};

export const recipes: Recipe[] = [
  painted('grounds of results', 'image/results/*.jpg', grounds),
  painted('parts of results', 'image/results/*.png', parts),
];
