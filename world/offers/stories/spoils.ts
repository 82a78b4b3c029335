/** What battles of the tactics mode give to whoever goes out of his way there. Each thing can be had once. */
import type { RewardObject } from '../../../src/state/rows';
import { type FieldName, fieldNumber } from '../../art/places/battlefields/plans';
import { goods } from '../../tables/build';
import { gearIdByName } from '../../tables/equipment/gear';
import { itemIds } from '../../tables/items/ids';

/** Battles ask for them under the number of their war. */
const spoil = (name: string, war: FieldName, reward: RewardObject) => ({ name, map: fieldNumber(war), reward });

export const spoils = {
  banditChest: spoil('山贼的箱子', '桃园剿匪', { addGold: 200, armors: goods([gearIdByName('布靴'), 1]) }),
  peachWine: spoil('桃农的谢礼', '桃园剿匪', { addGold: 300, items: goods([itemIds.expFruit, 2]) }),
};

export type SpoilName = keyof typeof spoils;
