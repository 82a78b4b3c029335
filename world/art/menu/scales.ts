/** The money changer's scales: yuanbao in one dish, and the goods that they buy in the other. */
import { mix } from '../../../src/engine/theme/mix';
import { theme } from '../../../src/engine/theme/theme';
import type { Pen } from '../canvas';
import { drawEmblem } from '../emblems/emblem';
import { itemPicture } from '../icons/items';
import { cel } from '../interface/cel';
import { disc, paint, path, rect, type Shape } from '../interface/shapes';
import { cloud } from '../places/things/sky';

const { gold, goldLight, ink, lacquer, lacquerLight, mist, night, paperLine, seal } = theme.color;
const bronze = mix(gold, lacquerLight, 0.22);

export const SCALES = { width: 1104, height: 392 };
const MIDDLE = 552;
const ARM = 322;
const BEAM = 74;
const DISH = 246;

const strings = (x: number): Shape[] =>
  [
    { line: ink, width: 6 },
    { line: gold, width: 2.6 },
  ].map((look) => path(`M${x},${BEAM + 4}L${x - 124},${DISH}M${x},${BEAM + 4}L${x + 124},${DISH}`, look));

const dish = (x: number): Shape[] => [
  cel(
    bronze,
    `M${x - 136},${DISH - 6}H${x + 136}C${x + 118},${DISH + 36} ${x + 60},${DISH + 44} ${x},${DISH + 44}C${x - 60},${DISH + 44} ${x - 118},${DISH + 36} ${x - 136},${DISH - 6}Z`,
    [-5, -9],
  ),
  path(`M${x - 124},${DISH + 2}H${x + 112}`, { line: goldLight, width: 3 }),
];

/** Draws the scales. Both dishes name the picture of their item. */
export function drawScales(pen: Pen, yuanbao: string, goods: string): void {
  const [left, right] = [MIDDLE - ARM, MIDDLE + ARM];
  const put = (item: string, x: number, y: number, size: number) =>
    drawEmblem(pen, itemPicture(item), x - size / 2, y - size, size);
  paint(pen, [
    rect(0, 0, SCALES.width, SCALES.height, 0, { fill: mix(night, ink, 0.1) }),
    disc(MIDDLE, 176, 168, { fill: mix(night, mist, 0.3) }),
    disc(MIDDLE, 176, 150, { fill: mix(paperLine, mist, 0.55) }),
    path(`M0,300C120,210 190,262 300,226S470,300 560,262S760,214 860,240S1030,226 ${SCALES.width},280V392H0Z`, {
      fill: mix(night, mist, 0.2),
    }),
  ]);
  pen.save();
  pen.globalAlpha = 0.25;
  cloud(pen, 110, 100, 1);
  cloud(pen, 1000, 80, 0.9, -1);
  pen.restore();
  paint(pen, [...strings(left), ...strings(right)]);
  put(yuanbao, left, DISH + 26, 168);
  for (const [row, count] of [3, 2].entries())
    for (let place = 0; place < count; place++)
      put(goods, right + (place - (count - 1) / 2) * 72, DISH + 8 - row * 50, 96);
  paint(pen, [
    ...dish(left),
    ...dish(right),
    cel(bronze, `M${MIDDLE - 13},${BEAM}H${MIDDLE + 13}L${MIDDLE + 18},286H${MIDDLE - 18}Z`, [-6, 0]),
    cel(bronze, `M${MIDDLE - 84},306C${MIDDLE - 70},270 ${MIDDLE + 70},270 ${MIDDLE + 84},306Z`, [-5, -6]),
    cel(
      gold,
      `M${left - 16},${BEAM - 8}C${MIDDLE - 200},${BEAM - 30} ${MIDDLE - 90},${BEAM - 18} ${MIDDLE},${BEAM - 22}C${MIDDLE + 90},${BEAM - 18} ${MIDDLE + 200},${BEAM - 30} ${right + 16},${BEAM - 8}V${BEAM + 8}C${MIDDLE + 200},${BEAM - 8} ${MIDDLE + 90},${BEAM + 8} ${MIDDLE},${BEAM + 12}C${MIDDLE - 90},${BEAM + 8} ${MIDDLE - 200},${BEAM - 8} ${left - 16},${BEAM + 8}Z`,
      [0, -7],
    ),
    disc(MIDDLE, BEAM - 4, 24, { fill: goldLight, line: ink, width: 3 }),
    disc(MIDDLE, BEAM - 4, 11, { fill: seal, line: ink, width: 2.4 }),
    ...[left, right].map((x) => disc(x, BEAM + 1, 10, { fill: goldLight, line: ink, width: 2.6 })),
    rect(0, 302, SCALES.width, 90, 0, { fill: lacquer }),
    path(`M0,303.5H${SCALES.width}`, { line: ink, width: 3 }),
    path(`M0,306.5H${SCALES.width}`, { line: gold, width: 3 }),
    cel(
      gold,
      `M${MIDDLE - 58},336H${MIDDLE + 14}V318L${MIDDLE + 62},348L${MIDDLE + 14},378V360H${MIDDLE - 58}Z`,
      [-3, -5],
    ),
  ]);
}
