/** Pages of the activity window with a place of their own: the wheels of fortune, the hall of ranks, the stalls. */
import { type Picture, type Pictures, painted } from '../painted';
import { jade, seal } from '../places/paint/colors';
import type { Recipe } from '../Recipe';
import { ARROW, arrow, BOARD, board, HALL, hall, levels, NOBLE, noble, stageFront } from './hall';
import { evening, evenings, VIEW } from './nights';
import { AWNING, awning, STAMP, soldOut } from './shops';
import { cellLight, DIAL, dial, GLOW, LADLE, ladle } from './wheel';

const named = (names: readonly (string | number)[], make: (name: string) => readonly [address: string, Picture]) =>
  Object.fromEntries(names.map((name) => make(String(name))));

const pictures: Pictures = {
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
  'activities/shops/sold.png': { size: STAMP, draw: soldOut },
  'activities/shops/zhekouShop.png': { size: AWNING, draw: (pen) => awning(pen, seal) },
  'activities/shops/shopActivity.png': { size: AWNING, draw: (pen) => awning(pen, jade) },
};

/** Pixels drawn for each pixel shown. */
const SCALE = 1.5;

export const recipes: Recipe[] = [painted('places of the activity window', 'image/*', pictures, SCALE)];
