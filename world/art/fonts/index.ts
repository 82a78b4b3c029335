/** The fonts of the game, each cut down to the characters that are written in it. */
import type { Recipe } from '../Recipe';
import { cut, TEXT_FACE } from './cut';
import { common, latin, letters } from './letters';
import { wholeFace } from './wholeFace';

const face = (name: string, weight: number, part = 'chinese-simplified') =>
  `@fontsource/${name}/files/${name}-${part}-${weight}-normal.woff2`;

interface Cut {
  from: string;
  letters(): string;
}

/** Fonts by the name of the file. Characters that a font lacks are drawn in the text font. */
const cuts: Record<string, Cut> = {
  'KaiTi.ttf': { from: TEXT_FACE, letters: () => letters().texts + common() },
  'FangZhengKaiTiJianTi-1.ttf': { from: TEXT_FACE, letters: () => latin },
  'cukai.ttf': { from: face('lxgw-wenkai', 700, 'latin'), letters: () => letters().texts },
  // Digits are left out, because a 1 of this font looks like the letter l.
  'LiSu.ttf': { from: face('ma-shan-zheng', 400), letters: () => letters().names.replace(/\d/g, '') },
  'YouYuan.ttf': { from: face('zcool-kuaile', 400), letters: () => letters().screens },
  'SOURCEHANSANSCN-MEDIUM.TTF': { from: TEXT_FACE, letters: () => letters().texts },
  'SOURCEHANSANSCN-BOLD.TTF': { from: face('noto-sans-sc', 700), letters: () => letters().screens },
  'SOURCEHANSERIF.ttf': { from: face('noto-serif-sc', 500), letters: () => letters().names },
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
