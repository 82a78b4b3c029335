/** Decoration of shops without tabs or without a street: a saying beside the goods, and a shelf of wares below them. */
import { lamplight } from '../activities/scene';
import { type Pen, write } from '../canvas';
import { cel } from '../interface/cel';
import { disc, paint, path, rect, type Shape } from '../interface/shapes';
import type { Picture } from '../painted';
import { gold, goldLight, ink, jade, lacquer, lacquerLight, mist, mix, night, seal, violet, wood } from './colors';
import { STREET } from './rooms';
import * as ware from './wares';
import { at } from './wares';

// ---------------------------------------------------------------- sayings

/** Sayings by the number of the shop, for shops without tabs. */
const sayings: Readonly<Record<number, string>> = {
  2: '但愿世间人无病',
  5: '柴米油盐日日新',
  6: '千军易得将难求',
  7: '十年磨剑待君试',
  8: '人勤春早地生金',
  9: '妖氛散尽见青天',
};

const BOARD = { width: 124, height: 690 };
const SIGN = { top: 86, step: 86, size: 76 };

/** Draws a lacquer board with a saying, written from top to bottom. */
function paintSaying(pen: Pen, words: string): void {
  const { width, height } = BOARD;
  const middle = width / 2;
  paint(pen, [
    path(`M${middle - 30},22L${middle},6L${middle + 30},22`, { line: ink, width: 5 }),
    disc(middle, 7, 6, { fill: gold, line: ink, width: 2 }),
    cel(mix(lacquer, ink, 0.45), `M6,20H${width - 6}V${height - 6}H6Z`, [-4, -5], 4),
    rect(16, 30, width - 32, height - 46, 4, { line: gold, width: 3 }),
  ]);
  [...words].forEach((sign, index) => write(pen, sign, middle, SIGN.top + index * SIGN.step, SIGN.size, goldLight));
}

// ---------------------------------------------------------------- shelves

/** Size of the shelf. It takes the place of the street. */
const SHELF = STREET;
const FLOOR = SHELF.height - 18;
const STEP = 186;

const scrolls = (x: number): Shape[] => [
  at(x, FLOOR, ware.scroll(seal), 0.8),
  at(x + 8, FLOOR - 24, ware.scroll(jade), 0.8),
  at(x - 4, FLOOR - 48, ware.scroll(violet), 0.8),
];
const stands =
  (goods: Parameters<typeof at>[2], scale = 1) =>
  (x: number) => [at(x, FLOOR, goods, scale)];
const hangs =
  (goods: Parameters<typeof at>[2], scale = 1) =>
  (x: number) => [at(x, 30, goods, scale)];
const blades = (x: number): Shape[] => [-44, 0, 44].map((aside) => at(x + aside, 106, ware.blade, 0.56));

/** Wares by the number of the shop, for shops without a street. They are repeated until the shelf is full. */
const rows: Readonly<Record<number, readonly ((x: number) => Shape[])[]>> = {
  6: [
    stands(ware.sheathed, 0.44),
    hangs(ware.banner(seal), 0.42),
    scrolls,
    stands(ware.cup),
    hangs(ware.banner(jade), 0.42),
  ],
  7: [stands(ware.drum, 0.66), blades, stands(ware.wineJar(mix(night, mist, 0.2))), stands(ware.cup), blades],
  8: [
    stands(ware.basket(gold)),
    hangs(ware.harvest, 0.8),
    stands(ware.wineJar(wood)),
    (x) => [at(x, FLOOR - 26, ware.strawHat, 0.9)],
    stands(ware.basket(seal)),
  ],
  9: [stands(ware.candle), stands(ware.censer, 0.7), stands(ware.candle), stands(ware.jadeRing), hangs(ware.gourd)],
};

function paintShelf(pen: Pen, row: (typeof rows)[number]): void {
  const { width, height } = SHELF;
  const places = Array.from({ length: Math.ceil(width / STEP) }, (_, index) => STEP * (index + 0.5));
  paint(pen, [rect(0, 0, width, height, 0, { fill: mix(lacquerLight, ink, 0.6) })]);
  for (const x of places.filter((_, index) => index % 3 === 1)) lamplight(pen, x, 60, 360);
  paint(pen, [
    ...places.flatMap((x, index) => row[index % row.length]!(x)),
    cel(wood, `M-9,${FLOOR}H${width + 9}V${height + 9}H-9Z`, [0, -5]),
  ]);
}

const painted = <Row>(
  name: string,
  rows: Readonly<Record<number, Row>>,
  size: { width: number; height: number },
  draw: (pen: Pen, row: Row) => void,
) =>
  Object.fromEntries(
    Object.entries(rows).map(([shop, row]): [string, Picture] => [
      `${name}${shop}`,
      { size: [size.width, size.height], draw: (pen) => draw(pen, row) },
    ]),
  );

export const boards = painted('saying', sayings, BOARD, paintSaying);
export const shelves = painted('shelf', rows, SHELF, paintShelf);
