/**
 * Values of a unit, in the order of the numbers that commands use: the getter, and the method that sets or raises the
 * value.
 */
export const ATTRIBUTES = [
  ['GetCurPower', 'SetCurpower'],
  ['GetCurDefence', 'SetCurDefence'],
  ['GetCurIntellegence', 'SetCurIntellegence'],
  ['GetCurExplosion', 'SetCurExplosion'],
  ['GetCurFortune', 'SetCurFortune'],
  ['GetBaseHp', 'SetBaseHp'],
  ['GetBaseMp', 'SetBaseMp'],
  ['GetCurHp', 'SetCurHp'],
  ['GetCurMp', 'SetCurMp'],
  ['GetActorLv', 'SetActorLv'],
  ['GetBasePower', 'SetBasepower'],
  ['GetBaseDefence', 'SetBaseDefence'],
  ['GetBaseIntellegence', 'SetBaseIntellegence'],
  ['GetBaseExplosion', 'SetBaseExplosion'],
  ['GetBaseFortune', 'SetBaseFortune'],
] as const;
export type Attribute = (typeof ATTRIBUTES)[number];

/** Numbers with a special meaning. The number after the list stands for the face. */
export const HEALTH = 7;
export const MANA = 8;
export const FACE = 15;
