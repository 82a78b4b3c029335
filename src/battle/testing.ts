/** A settlement of a battle, as the server sends it, for tests. */
import type { Settlement } from '../net/routes/records';

export const settlement = (): Settlement => ({
  addGold: 100,
  addFood: 0,
  reduceFood: 4,
  vipEffect: { addExpRate: 0, addGoldRate: 0, reduceFoodRate: 0, dropEquipItemRate: 1 },
  actorAddExpData: [{ actorID: 2, addExp: 30 }],
  addItems: [],
  addSoulItems: [],
  addEquipSuitItems: [],
  composeActors: [],
  reduceSoulItems: [],
  reduceEquipFragmentItems: [],
  milkData: [],
  actors: [],
  localDateStamp: 0,
});
