/** Extra rewards in battles of the tactics mode, for players who look around there. Each can be had once. */
import type { RewardObject } from '../../../src/state/rows';
import { type FieldName, fieldNumber } from '../../art/places/battlefields/plans';
import { goods } from '../../tables/build';
import { gearIdByName } from '../../tables/equipment/gear';
import { itemIds, offeredIds } from '../../tables/items/ids';

/** A reward and the war in which it lies. Battles ask for it by the number of the war. */
const spoil = (name: string, war: FieldName, reward: RewardObject) => ({ name, map: fieldNumber(war), reward });

const shoes = goods([gearIdByName('布靴'), 1]);
const thanks = goods([offeredIds.strongWine, 1], [itemIds.expFruit, 2]);

export const spoils = {
  banditChest: spoil('山贼的箱子', '桃园剿匪', { addGold: 200, armors: shoes }),
  peachWine: spoil('桃农的谢礼', '桃园剿匪', { addGold: 300, items: thanks }),
  /** Both together, for a player who has found both in one war. */
  wineAndChest: spoil('桃园所得', '桃园剿匪', { addGold: 500, armors: shoes, items: thanks }),
};

export type SpoilName = keyof typeof spoils;
