/** How a battle has ended: its ground, the words that hang over it, and what is advised to whoever has lost. */
import { drawing, type Pen } from '../canvas';
import { drawGlyph } from '../emblems/emblem';
import { toJpeg, toPng } from '../encode';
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
  struck: { ...PLATE, draw: (pen) => drawPlate(pen, '力战而归') },
  none: {
    width: 104,
    height: 104,
    draw: (pen) => drawGlyph(pen, 'open-chest', 0, 0, 104, mix(lacquerLight, gold, 0.16)),
  },
  ...wayPictures,
};

/** Pixels for one that is shown, of what is small. */
const SCALE = 1.5;
const matches = new RegExp(`^image/results/(${Object.keys(parts).join('|')})\\.png$`);

export const recipes: Recipe[] = [
  {
    kind: 'grounds of results',
    matches: /^image\/results\/(won|lost)\.jpg$/,
    addresses: () => Object.keys(grounds).map((name) => `image/results/${name}.jpg`),
    make(address) {
      const { width, height, draw } = grounds[/(\w+)\.jpg$/.exec(address)![1]!]!;
      return toJpeg(drawing(width, height, draw));
    },
  },
  {
    kind: 'parts of results',
    matches,
    addresses: () => Object.keys(parts).map((name) => `image/results/${name}.png`),
    make(address) {
      const { width, height, draw } = parts[matches.exec(address)![1]!]!;
      return toPng(drawing(width, height, draw, SCALE), SCALE);
    },
  },
];
