/** Books of strategies: bamboo slips under two cords. Places without a skill show the old text. */
import { mix } from '../../../src/engine/theme/mix';
import { theme } from '../../../src/engine/theme/theme';
import { type Pen, write } from '../canvas';
import { chance } from '../chance';
import { paint, path, rect, type Shape } from '../interface/shapes';
import type { Picture } from '../painted';

const { gold, ink, lacquer, lacquerLight, paper, paperDeep, seal } = theme.color;

const LETTER = 52;
/** Lines of the text, one for each slip, from right to left. */
const TEXT = [
  '兵者国之大事死生之地',
  '存亡之道不可不察也故',
  '经之以五事校之以计而',
  '索其情一曰道二曰天三',
  '曰地四曰将五曰法凡此',
  '五者将莫不闻知之者胜',
  '不知者不胜故校之以计',
  '而索其情曰主孰有道将',
  '孰有能天地孰得法令孰',
  '行兵众孰强士卒孰练赏',
  '罚孰明吾以此知胜负矣',
  '将听吾计用之必胜留之',
  '将不听吾计用之必败去',
  '计利以听乃为之势以佐',
  '其外势者因利而制权也',
  '兵者诡道也故能而示之',
  '不能用而示之不用近而',
  '示之远远而示之近利而',
  '诱之乱而取之实而备之',
  '强而避之怒而挠之卑而',
  '骄之佚而劳之亲而离之',
  '攻其无备出其不意此兵',
  '家之胜不可先传也夫未',
  '战而庙算胜者得算多也',
  '未战而庙算不胜者得算',
  '少也多算胜少算不胜而',
  '况于无算乎吾以此观之',
];

interface Book {
  slips: number;
  /** Width of a slip. */
  slip: number;
  height: number;
}

function slip(x: number, place: number, { slip: width, height }: Book): Shape[] {
  const shade = mix(mix(gold, paperDeep, 0.5 + 0.16 * chance('slip', `${place}`)), lacquerLight, 0.12);
  const top = 6 + 6 * chance('slip', `${place}+`);
  const length = height - 2 * top;
  return [
    rect(x + 1, top, width - 2, length, 5, { fill: ink }),
    rect(x + 3, top + 2, width - 6, length - 4, 4, { fill: shade }),
    rect(x + width - 11, top + 2, 7, length - 4, 3, { fill: mix(shade, lacquerLight, 0.35) }),
    path(`M${x + 7},${top + 8}V${height - top - 8}`, { line: mix(shade, paper, 0.5), width: 2.5 }),
  ];
}

/** A cord that runs over one slip and under the next. */
function cord(y: number, { slips, slip }: Book): Shape[] {
  const waves = Array.from({ length: slips }, (_, index) => `q${slip / 2},${index % 2 ? -14 : 14} ${slip},0`).join('');
  const line = `M0,${y}${waves}`;
  return [path(line, { line: ink, width: 11 }), path(line, { line: seal, width: 6 })];
}

/** Draws a book. Its first slip is at the right. */
const bookOf = (plan: Book, isWritten = true): Picture => {
  const { slips, slip: width, height } = plan;
  const lines = TEXT.slice(0, slips);
  const left = (place: number) => (slips - place - 1) * width;
  return {
    size: [slips * width, height],
    draw(pen: Pen) {
      const bamboo = lines.flatMap((_, index) => slip(left(index), index, plan));
      paint(pen, [rect(0, 0, slips * width, height, 0, { fill: lacquer }), ...bamboo]);
      const faded = mix(mix(gold, paperDeep, 0.5), ink, 0.62);
      const letter = LETTER * (height / 576);
      for (const [place, line] of isWritten ? lines.entries() : [])
        [...line].forEach((sign, row) => write(pen, sign, left(place) + width / 2 - 2, 56 + row * letter, 33, faded));
      paint(pen, [...cord(26, plan), ...cord(height - 26, plan)]);
    },
  };
};

export const book = bookOf({ slips: 16, slip: 49.5, height: 576 });

/** A book of double width. Its number of slips is odd, so that one is free between two skills. */
const WIDE = { slips: 27, slip: 54, height: 610 };
export const wideBook = bookOf(WIDE);
/** The wide book without its text, for pages with so many skills that only gaps remain. */
export const bareBook = bookOf(WIDE, false);
