/**
 * Routes for wearing, strengthening, recasting, selling and smelting equipment, for exchanges, and for gift packages.
 */
import type { EquipInstance } from '../../state/rows';
import { act, ask } from './call';
import type { ItemCount, MayKeep, RewardReply, Totals, TypedCount } from './records';

export interface Recast {
  equipData: EquipInstance;
  yuanbao: number;
  playerItems: TypedCount[];
}

export interface Smelted {
  isSuccess: boolean;
  isWeapon: boolean;
  weaponID: number;
  newEquipData?: EquipInstance;
  smeltAddNum: number;
  itemData: ItemCount[];
}

/** `effect` is the row that the player has chosen from ten, or null for a random effect. */
const RECAST = 'selfID randomType seid effect:any';

export const equipment = {
  /** To take a piece off, `wearEquipID` is 0. */
  changeEquip: act('game/changeEquip', 'actorID changeIndex wearEquipID').callback(),
  equipLevelUp: act('game/equiplevelup', 'selfIDs:ids').callback<
    Totals & { items: ItemCount[]; equip: EquipInstance }
  >(),
  /** `type` is 0 for dismantling pieces, 1 for restoring them to the first level. */
  sellEquip: act('game/sellequip', 'selfIDArray:ids type').callback<{
    playerGold: number;
    items: ItemCount[];
    armorEquips?: EquipInstance[];
    yuanbao?: number;
    addGold?: number;
  }>(),
  resetfixeffects: act('game/resetfixeffects', RECAST).callback<Recast>(),
  resetrandomeffects: act('game/resetrandomeffects', RECAST).callback<Recast>(),
  resetfixeffectspay: act('game/resetRandomEffectsPay').callback<Omit<Recast, 'equipData'>>(),
  equipAddSpecialEffect: ask('game/equipaddspecialeffect', 'selfID').callback(),
  openEquipSuitEffect: act('game/openEquipSuitEffect', 'selfID itemID').bus<Omit<Recast, 'yuanbao'>>(),

  exchangeWeaponNew: act('game/exchangeWeaponNew', 'id selfID').bus<{
    addEquips: EquipInstance[];
    dropItem: { item: ItemCount[]; soul: { actorid: number; count: number }[] };
  }>(),
  exchangeItemNew: act('game/exchangeItemNew', 'itemID count exchangeID').bus<{
    changeItems: ItemCount;
    addItems: ItemCount;
  }>(),
  /** `selectedID` is the row that the player has chosen, or null. */
  exchangeGiftpackage: act('giftpackage/exchangegiftpackage', 'itemID count selectedID?').own<RewardReply>(),

  smeltEquip: act('smelt/smeltEquip', 'weaponList:ids itemNum').bus<Smelted & MayKeep<'smeltNum' | 'redUpNum'>>(),
  smeltExchange: act('smelt/smeltExchange', 'itemID type:text?').bus<
    { itemType: 'weapon' | 'armor'; weaponID: number; newEquipData: EquipInstance } & MayKeep<'smeltNum'>
  >(),
};
