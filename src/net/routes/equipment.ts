/** Wearing, strengthening, recasting, selling and smelting equipment, exchanges, and gift packages. */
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

/** `effect` is null when the server draws one, or the row that the player chose among ten. */
const RECAST = 'selfID randomType seid effect:any';

export const equipment = {
  /** A piece is taken off by wearing piece 0. */
  changeEquip: act('game/changeEquip', 'actorID changeIndex wearEquipID').callback(),
  equipLevelUp: act('game/equiplevelup', 'selfIDs:ids').callback<
    Totals & { items: ItemCount[]; equip: EquipInstance }
  >(),
  /** `type` 0 takes pieces apart, 1 restores them to the first level. */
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
  /** `selectedID` is the row that the player picked, or null. */
  exchangeGiftpackage: act('giftpackage/exchangegiftpackage', 'itemID count selectedID?').own<RewardReply>(),

  smeltEquip: act('smelt/smeltEquip', 'weaponList:ids itemNum').bus<Smelted & MayKeep<'smeltNum' | 'redUpNum'>>(),
  smeltExchange: act('smelt/smeltExchange', 'itemID type:text?').bus<
    { itemType: 'weapon' | 'armor'; weaponID: number; newEquipData: EquipInstance } & MayKeep<'smeltNum'>
  >(),
};
