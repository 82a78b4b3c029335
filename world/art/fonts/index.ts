/** The fonts of the game, each cut down to the characters that are written in it. */
import { faces } from '../canvas';
import type { Recipe } from '../Recipe';
import { cut, TEXT_FACE } from './cut';
import { commonCharacters, latin, letters } from './letters';
import { wholeFace } from './wholeFace';

interface Cut {
  from: string;
  letters(): string;
}

/** For a font in which little or nothing is written. What it lacks is drawn in the text font, from which it comes. */
const asText: Cut = { from: TEXT_FACE, letters: () => latin };

/** Fonts by the name of the file. */
const cuts: Record<string, Cut> = {
  'KaiTi.ttf': { from: TEXT_FACE, letters: () => letters().texts + commonCharacters() },
  'cukai.ttf': { from: faces.hand, letters: () => letters().texts },
  // Digits are left out, because a 1 of this font looks like the letter l.
  'LiSu.ttf': { from: faces.brush, letters: () => letters().names.replace(/\d/g, '') },
  'YouYuan.ttf': asText,
  'FangZhengKaiTiJianTi-1.ttf': asText,
  'SOURCEHANSANSCN-MEDIUM.TTF': asText,
  'SOURCEHANSANSCN-BOLD.TTF': asText,
  'SOURCEHANSERIF.ttf': asText,
};

export const recipes: Recipe[] = [
  {
    kind: 'fonts',
    matches: new RegExp(`^font/(${Object.keys(cuts).join('|').replaceAll('.', '\\.')})$`),
    addresses: () => Object.keys(cuts).map((file) => `font/${file}`),
    state: () => Object.values(letters()).join(),
    make(address) {
      const { from, letters } = cuts[address.slice('font/'.length)]!;
      return cut(from, letters());
    },
  },
  wholeFace,
];
