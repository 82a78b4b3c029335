/** What a victory in the tower brings beside the usual spoils: its guardians begin weak, whoever comes to them. */
import type { RewardObject } from '../../src/state/rows';
import { goods } from '../tables/build';
import { itemIds } from '../tables/items/ids';

/** Every so many floors there is more. */
const LANDING = 10;
/** From this landing on also iron from the sky. */
const HIGH = 3;

export function towerPrize(floor: number): RewardObject {
  const landing = Math.floor(floor / LANDING);
  const scrolls = floor % LANDING ? [] : goods([itemIds.meritScroll, 1 + landing]);
  const iron = floor % LANDING || landing < HIGH ? [] : goods([itemIds.meteorIron, landing]);
  return { addGold: 150 + 10 * floor, items: [...goods([itemIds.strengthenStone, 1 + landing]), ...scrolls, ...iron] };
}
