/** A unit's numbers in the order in which commands count them: how each is read, and how it is set or raised. */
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

/** Places in the list that mean something of their own. */
export const [HEALTH, MANA, FACE] = [7, 8, 15];
