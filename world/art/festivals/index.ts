/** Pages of the activity window that are a place of their own: the wheels of fortune, the hall of the ranks, the stalls. */
import { drawing, type Pen } from '../canvas';
import { toJpeg, toPng } from '../encode';
import { jade, seal } from '../places/paint/colors';
import type { Recipe } from '../Recipe';
import { ARROW, arrow, BOARD, board, HALL, hall, levels, NOBLE, noble, stageFront } from './hall';
import { evening, evenings, VIEW } from './nights';
import { AWNING, awning, STAMP, soldOut } from './stalls';
import { cellLight, DIAL, dial, GLOW, LADLE, ladle } from './wheel';

interface Picture {
  size: readonly [width: number, height: number];
  draw: (pen: Pen) => void;
}

const named = (names: readonly (string | number)[], make: (name: string) => readonly [address: string, Picture]) =>
  Object.fromEntries(names.map((name) => make(String(name))));

const pictures: Readonly<Record<string, Picture>> = {
  ...named(Object.keys(evenings), (name) => [
    `NewUI_Activity_GQ_PList.Dir/${name}.png`,
    { size: VIEW, draw: (pen) => evening(pen, name) },
  ]),
  'activities/wheel/dial.png': { size: DIAL, draw: dial },
  'activities/wheel/light.png': { size: GLOW, draw: cellLight },
  'activities/wheel/ladle.png': { size: LADLE, draw: ladle },
  'activities/ranks/board.jpg': { size: BOARD, draw: board },
  'activities/ranks/hall.jpg': { size: HALL, draw: hall },
  'activities/ranks/front.png': { size: HALL, draw: stageFront },
  'activities/ranks/arrow.png': { size: ARROW, draw: arrow },
  ...named(levels, (level) => [
    `activities/ranks/noble${level}.png`,
    { size: NOBLE, draw: (pen) => noble(pen, Number(level)) },
  ]),
  'activities/stalls/sold.png': { size: STAMP, draw: soldOut },
  'activities/stalls/zhekouShop.png': { size: AWNING, draw: (pen) => awning(pen, seal) },
  'activities/stalls/shopActivity.png': { size: AWNING, draw: (pen) => awning(pen, jade) },
};

/** Pixels for one that is shown. */
const SCALE = 1.5;

const matches = new RegExp(`^image/(${Object.keys(pictures).join('|').replaceAll('.', '\\.')})$`);

export const recipes: Recipe[] = [
  {
    kind: 'places of the activity window',
    matches,
    addresses: () => Object.keys(pictures).map((name) => `image/${name}`),
    make(address) {
      const { size, draw } = pictures[matches.exec(address)![1]!]!;
      return (address.endsWith('.jpg') ? toJpeg : toPng)(drawing(...size, draw, SCALE), SCALE);
    },
  },
];
