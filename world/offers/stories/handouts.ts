/** Things against great opponents, which people on the maps give away. A player who has used them up gets new ones. */
import type { RewardObject } from '../../../src/state/rows';
import { goods } from '../../tables/build';
import { itemIds } from '../../tables/items/ids';
import { placeIds } from '../../tables/places';

interface Handout {
  name: string;
  map: number;
  reward: RewardObject;
  /** Id of the thing of which the player must have none left. */
  refills: number;
}

const at = placeIds;
const handout = (name: string, map: number, refills: number, count = 1): Handout => ({
  name,
  map,
  reward: { items: goods([refills, count]) },
  refills,
});

export const handouts = {
  pigBlood: handout('伙房的猪血', at.turbanCamp, itemIds.pigBlood, 2),
  ironPot: handout('漏底的锅', at.guangzong, itemIds.ironPot, 2),
  abuse: handout('骂阵的稿子', at.hulaoPass, itemIds.abuse, 4),
  plums: handout('曹公的青梅', at.xuchang, itemIds.plum, 3),
  oil: handout('火船的油', at.redCliffs, itemIds.fireOil, 2),
} satisfies Record<string, Handout>;

export type HandoutName = keyof typeof handouts;
