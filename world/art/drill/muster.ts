/** The camp of the barracks, the field of a review, and large pictures of single soldiers. */
import { IDLE, MODEL, MUSTER, modelAddress } from '../../../src/plans/drill/muster';
import { soldiers } from '../../tables/features/drill/soldiers';
import { drawing, type Pen } from '../canvas';
import { toPng } from '../encode';
import type { Pictures } from '../painted';
import { looksOfFolk } from '../people/townsfolk';
import { personDraw } from '../people/walkers/sheet';
import { seal } from '../places/paint/colors';
import { placed } from '../places/paint/paths';
import { campGate, palisade, standard, tent, warDrum, watchTower, weaponRack } from '../places/things/camp';
import { campfire, noticeBoard } from '../places/things/yard';
import type { Recipe } from '../Recipe';
import { plain } from './plain';
import { paintTrooper } from './troops';

const HORIZON = 236;

export function paintMuster(pen: Pen): void {
  const { width } = MUSTER;
  plain(pen, -180, HORIZON, 1.1);
  palisade(pen, -10, HORIZON + 30, 620, 3);
  palisade(pen, 1076, HORIZON + 30, 620, 8);
  for (const x of [150, 300, 1384, 1534]) tent(pen, x, HORIZON + 52, '蜀', 1.05);
  for (const x of [440, 1244]) placed(pen, x, HORIZON + 46, 0.86, () => watchTower(pen, 0, 0));
  placed(pen, width / 2, HORIZON + 50, 0.96, () => campGate(pen, 0, 0));
  standard(pen, 46, 350, '蜀', 1.2);
  standard(pen, width - 46, 350, '群', 1.2, -1, '汉', seal);
}

/** The camp without soldiers: their captain waits for them. */
function paintIdle(pen: Pen): void {
  const captain = personDraw(looksOfFolk('captain')!);
  const stands: readonly (readonly [
    x: number,
    y: number,
    size: number,
    draw: (pen: Pen, x: number, y: number) => void,
  ])[] = [
    [120, 310, 1.7, weaponRack],
    [350, 296, 1.9, campfire],
    [890, 300, 1.6, noticeBoard],
    [1130, 310, 1.7, warDrum],
  ];
  for (const [x, y, size, draw] of stands) placed(pen, x, y, size, () => draw(pen, 0, 0));
  placed(pen, IDLE.width / 2, 328, 2, () => captain(pen, 'front', 0));
}

export const musterPictures: Pictures = { idle: { size: [IDLE.width, IDLE.height], draw: paintIdle } };

export const paintReview = (pen: Pen): void => plain(pen, -420, 340, 1.2);

const SIZE = 2.3;

export const modelRecipe: Recipe = {
  kind: 'soldiers one by one',
  matches: /^image\/drill\/models\/(\w+)_(\d+)\.png$/,
  addresses: () => soldiers.flatMap((row) => (row ? [modelAddress(row.faceName)] : [])),
  make(address) {
    const [, arm = '', rank] = modelRecipe.matches.exec(address)!;
    const { width, height, ground } = MODEL;
    const draw = (pen: Pen) =>
      placed(pen, width / 2, height - ground, SIZE, () => paintTrooper(pen, arm, Number(rank), 'shu', 'stand'));
    return toPng(drawing(width, height, draw));
  },
};
