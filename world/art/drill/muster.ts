/** The camp of the barracks, the field of a review, and soldiers one by one, large enough to be looked at. */
import { MODEL, MUSTER, modelAddress } from '../../../src/plans/drill/muster';
import { soldiers } from '../../tables/features/drill/soldiers';
import { drawing, type Pen } from '../canvas';
import { toPng } from '../encode';
import { seal } from '../places/paint/colors';
import { placed } from '../places/paint/paths';
import { campGate, palisade, standard, tent, watchTower } from '../places/things/camp';
import type { Recipe } from '../Recipe';
import { brushed } from './brushed';
import { plain } from './plain';
import { paintTrooper } from './troops';

const HORIZON = 232;

export function paintMuster(pen: Pen): void {
  const { width, height } = MUSTER;
  brushed(pen, width, height, 7, (ground) => {
    plain(ground, -180, HORIZON, 1.1);
    palisade(ground, -10, HORIZON + 30, 620, 3);
    palisade(ground, 1076, HORIZON + 30, 620, 8);
    for (const x of [150, 300, 1384, 1534]) tent(ground, x, HORIZON + 52, '蜀', 1.05);
    for (const x of [440, 1244]) placed(ground, x, HORIZON + 46, 0.86, () => watchTower(ground, 0, 0));
    placed(ground, width / 2, HORIZON + 50, 0.96, () => campGate(ground, 0, 0));
    standard(ground, 46, 350, '蜀', 1.2);
    standard(ground, width - 46, 350, '群', 1.2, -1, '汉', seal);
  });
}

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
