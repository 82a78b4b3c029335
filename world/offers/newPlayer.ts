/** Everything that a new player begins with. */
import type { EquipInstance, FormationRecord } from '../../src/state/rows';
import { goods } from '../tables/build';
import { gearIdByName } from '../tables/equipment/gear';
import { heroId } from '../tables/heroes/roster';
import { itemIds } from '../tables/items/ids';

export const startPurse = { gold: 5000, food: 5000, yuanbao: 100, wood: 200, stone: 200, stoneComposeEquip: 0 };

/** The leader 明月, and the friends whom he meets at the notice in the first town. */
const companions = ['明月', '周仓', '廖化', '韩当', '蒋琬'].map(heroId);

export const startHeroes: readonly number[] = companions;

/** First line-up: strong heroes in front, archer and healer behind them. It uses the places of its formation type. */
export const startFormation: FormationRecord = {
  formationID: 0,
  formationType: 3,
  formationName: '方圆阵',
  formation: [
    [companions[4]!, 0, companions[1]!],
    [0, companions[2]!, 0],
    [companions[3]!, 0, companions[0]!],
  ],
};

export const startItems = goods(
  [itemIds.woundSalve, 10],
  [itemIds.clearingPowder, 5],
  [itemIds.travelBundle, 1],
  [itemIds.strengthenStone, 20],
  [itemIds.expFruit, 5],
  [itemIds.challengeToken, 2],
  [itemIds.firstSeedling, 3],
);

const piece = (type: 'weapon' | 'armor', name: string): Omit<EquipInstance, 'selfID'> => ({
  itemID: gearIdByName(name),
  type,
  lv: 1,
  baseAttribute: [],
  specialEffectID: 0,
  fixEffect: [],
  randomEffects: [],
});

export const startGear = [
  piece('weapon', '旧铁剑'),
  piece('weapon', '旧长枪'),
  piece('armor', '旧皮甲'),
  piece('armor', '老马'),
  piece('armor', '旧草鞋'),
  piece('weapon', '粗制剑'),
  piece('armor', '粗制轻甲'),
];
