/** The book of strategies: bamboo slips under two cords. Its old text shows where no skill lies. */
import { mix } from '../../../src/engine/theme/mix';
import { theme } from '../../../src/engine/theme/theme';
import { type Pen, write } from '../canvas';
import { chance } from '../chance';
import { paint, path, rect, type Shape } from '../interface/shapes';
import type { Picture } from '../painted';

const { gold, ink, lacquer, lacquerLight, paper, paperDeep, seal } = theme.color;

const SLIP = 49.5;
const HEIGHT = 576;
const LETTER = 52;
/** One line for each slip, from right to left. */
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
];
const WIDTH = SLIP * TEXT.length;

const left = (place: number) => WIDTH - (place + 1) * SLIP;

function slip(place: number): Shape[] {
  const x = left(place);
  const shade = mix(mix(gold, paperDeep, 0.5 + 0.16 * chance('slip', `${place}`)), lacquerLight, 0.12);
  const top = 6 + 6 * chance('slip', `${place}+`);
  const length = HEIGHT - 2 * top;
  return [
    rect(x + 1, top, SLIP - 2, length, 5, { fill: ink }),
    rect(x + 3, top + 2, SLIP - 6, length - 4, 4, { fill: shade }),
    rect(x + SLIP - 11, top + 2, 7, length - 4, 3, { fill: mix(shade, lacquerLight, 0.35) }),
    path(`M${x + 7},${top + 8}V${HEIGHT - top - 8}`, { line: mix(shade, paper, 0.5), width: 2.5 }),
  ];
}

/** Goes over one slip and under the next. */
function cord(y: number): Shape[] {
  const waves = TEXT.map((_, place) => `q${SLIP / 2},${place % 2 ? -14 : 14} ${SLIP},0`).join('');
  const line = `M0,${y}${waves}`;
  return [path(line, { line: ink, width: 11 }), path(line, { line: seal, width: 6 })];
}

export const book: Picture = {
  size: [WIDTH, HEIGHT],
  draw(pen: Pen) {
    paint(pen, [rect(0, 0, WIDTH, HEIGHT, 0, { fill: lacquer }), ...TEXT.flatMap((_, place) => slip(place))]);
    const faded = mix(mix(gold, paperDeep, 0.5), ink, 0.62);
    for (const [place, line] of TEXT.entries())
      [...line].forEach((sign, row) => write(pen, sign, left(place) + SLIP / 2 - 2, 56 + row * LETTER, 33, faded));
    paint(pen, [...cord(26), ...cord(HEIGHT - 26)]);
  },
};
