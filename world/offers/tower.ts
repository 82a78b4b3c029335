/** Rewards for a victory in the tower, in addition to the usual ones. */
import type { RewardObject } from '../../src/state/rows';
import { goods } from '../tables/build';
import { itemIds } from '../tables/items/ids';

/** Number of floors after which a victory gives more. */
const LANDING = 10;
/** Landing from which a victory also gives meteor iron. */
const HIGH = 3;

export function towerPrize(floor: number): RewardObject {
  const landing = Math.floor(floor / LANDING);
  const scrolls = floor % LANDING ? [] : goods([itemIds.meritScroll, 1 + landing]);
  const iron = floor % LANDING || landing < HIGH ? [] : goods([itemIds.meteorIron, landing]);
  return { addGold: 150 + 10 * floor, items: [...goods([itemIds.strengthenStone, 1 + landing]), ...scrolls, ...iron] };
}
