/**
 * Kinds of weapons and armour. A hero's class allows some of them. The tactics battles look for the
 * slot of a kind one place before it, so an unused kind stands before the first kind of each slot.
 */
import type { ItemKindRow } from '../../src/state/rows';

export const weaponTypes = ['剑', '刀', '枪', '弓', '扇', '杖'] as const;
export const armorTypes = ['重铠', '轻甲', '道袍', '坐骑', '书籍', '辅助', '饰品'] as const;

export type WeaponType = (typeof weaponTypes)[number];
export type ArmorType = (typeof armorTypes)[number];

export const weaponTypeId = (name: WeaponType) => weaponTypes.indexOf(name) + 1;
export const armorTypeId = (name: ArmorType) => armorTypes.indexOf(name) + 1;

/** Slot of each kind of armour, from 2. Slot 1 is the weapon's. */
export const slotOf: Record<ArmorType, 2 | 3 | 4 | 5 | 6> = {
  重铠: 2,
  轻甲: 2,
  道袍: 2,
  坐骑: 3,
  书籍: 4,
  辅助: 5,
  饰品: 6,
};

const POWER = 1;
const WIT = 2;
const DEFENCE = 4;

type Slot = ItemKindRow['itpos'];
const layout: (readonly [name: string, slot: Slot, raises: number])[] = [
  ['', 1, 0],
  ...weaponTypes.map((name): [string, Slot, number] => [name, 1, name === '扇' || name === '杖' ? WIT : POWER]),
  ...([2, 3, 4, 5, 6] as const).flatMap((slot): [string, Slot, number][] => [
    ['', slot, 0],
    ...armorTypes.filter((name) => slotOf[name] === slot).map((name): [string, Slot, number] => [name, slot, DEFENCE]),
  ]),
];

export const goodsKinds: ItemKindRow[] = layout.map(([itname, itpos, itfun], itid) => ({
  itid,
  itLL: itname,
  itname,
  itfun,
  itpos,
  sellid: 0,
}));

export const goodsKindId = (name: WeaponType | ArmorType) => layout.findIndex(([kind]) => kind === name);
