/** Errands of chivalry: letters, rescues and deliveries, one after the other, each to another town. */
import type { RewardObject } from '../../../src/state/rows';
import { goods } from '../../tables/build';
import { itemIds } from '../../tables/items/ids';
import { errands } from './errands';

/** People for whom the errands are. Each waits at the post station of a town. */
export const chivalryTargets = errands.targets;

export const chivalryGoods = [
  { item: itemIds.wood, count: 5 },
  { item: itemIds.stone, count: 5 },
  { item: 1, count: 2 },
] as const;

const TITLES = { title1: '替人送一封家书', title2: '救人于危难', title3: '送去急需之物' };
const LARGE_EVERY = 5;

/** Experience for each level of the leader. Fights of the same length give about as much. */
const LESSON = 60;

/**
 * Reward of an errand. It grows with the number of errands in a row, and each fifth one gives something rare. Players
 * of a higher level get more coins, and the heroes who went along get experience.
 */
export const chivalryPay = (
  number: number,
  { level, team }: { level: number; team: readonly number[] },
): RewardObject & typeof TITLES => ({
  ...TITLES,
  addGold: Math.round((300 + number * 60) * (1 + level / 25)),
  addFood: 150 + number * 30,
  exp: team.map((id) => ({ id, count: level * LESSON })),
  items:
    number % LARGE_EVERY ? goods([itemIds.strengthenStone, 2]) : goods([itemIds.expFruit, 2], [itemIds.bronzeOrder, 2]),
});
