/** Effects of a unit: their list, the merging of effects of the same type, and their bonuses to abilities. */
import { Const } from '../../Const';
import type { SeidType } from '../../data/records';
import { SRPGApp } from '../../SRPGApp';
import { FIRST_ABILITY } from '../codes';
import type { HistoryActor } from '../HistoryActor';

/**
 * The change made by an effect, so that it can be undone: the merged values of its type, the ability that it raised, or
 * the areas that it added. Null if there was nothing before.
 */
export type LoadResult = number[] | Map<number, number> | null;

/** When an effect is applied: permanently, when its buff begins, or when its buff ends. */
export const Load = { FOR_GOOD: 0, COMES: 1, GOES: 2 } as const;

/** What effects change, according to the rule for their type. */
const MERGED = 0;
const ABILITY = 1;
const RANGE_KINDS = 2;
const RANGE_AMOUNTS = 3;
const COMPOUND = 4;

/**
 * How values are merged: only new values are appended, all values are appended, or they are merged into the group with
 * the same first value.
 */
const APPEND_NEW = 99;
const APPEND = 98;
const BY_FIRST = 1;

const merges: Readonly<Record<number, (current: number, added: number) => number>> = {
  2: (current, added) => current + added,
  3: (_, added) => added,
  4: Math.max,
  5: Math.min,
};

/** Type whose value replaces the area of other effects. */
const WIDER_AREA = 878;
/** Type whose buffs are also counted. */
const COUNTED = 14;
const ALWAYS = 100;

/** Bonuses to abilities by type: in percent (1) or in points (2), some of them in thousandths. */
const ABILITY_TYPES: Readonly<Record<number, { kind: number; thousandths?: true; byLevel?: true }>> = {
  500: { kind: 1, thousandths: true },
  501: { kind: 1 },
  502: { kind: 2 },
  829: { kind: 2, byLevel: true },
};
const FLAT = 100;
const FIVE = [0, 1, 2, 3, 4];
/** Abilities that change the maximum of health or mana, with their codes for `resetHpOrMp`. */
const MAXIMA: Readonly<Record<number, number>> = { [Const.ACTOR_ABILITY_HPUP]: 1, [Const.ACTOR_ABILITY_MPUP]: 2 };

const keyOf = (ability: number, kind: number) => (kind === 2 ? ability + FLAT : ability);
const add = (store: Map<number, number>, key: number, amount: number) => store.set(key, (store.get(key) ?? 0) + amount);

/** Merges new values into those of the same type. */
function merge(entry: number[], values: readonly number[], { mSuperpose, iEffNum }: SeidType): void {
  const mode = mSuperpose[0];
  const starts = entry.flatMap((_, index) => (index % iEffNum ? [] : [index]));
  if (mode === APPEND) entry.push(...values);
  else if (mode === APPEND_NEW) {
    if (!starts.some((start) => values.every((value, index) => entry[start + index] === value))) entry.push(...values);
  } else {
    const start = mode === BY_FIRST ? starts.find((index) => entry[index] === values[0]) : 0;
    if (start === undefined) {
      entry.push(...values);
      return;
    }
    // The first value has selected the group, so the rules apply to the values after it.
    for (let index = mode === BY_FIRST ? 1 : 0; index < mSuperpose.length && index < values.length; index++) {
      const rule = merges[mSuperpose[index]!];
      if (rule) entry[start + index] = rule(entry[start + index]!, values[index]!);
    }
  }
}

/** Changes an ability. Returns the amount, because the unit may have another level when the effect ends. */
function changeAbility(unit: HistoryActor, type: number, values: readonly number[], load: number): number[] {
  const [code = 0, value = 0] = values;
  const rule = ABILITY_TYPES[type];
  if (!rule) return [...values];
  const isGoing = load === Load.GOES;
  const change = !isGoing && rule.byLevel ? (value * unit.GetActorLv()) / 100 : value;
  const amount = isGoing ? -change : change;
  for (const ability of code === Const.ACTOR_BATTLE_ALL ? FIVE : [code - FIRST_ABILITY]) {
    if (ability < 0 || ability > Const.ACTOR_ABILITY_MPUP) continue;
    if (rule.thousandths && ability === Const.ACTOR_ABILITY_SPEED) continue;
    if (rule.thousandths) unit.setSeidAddThouAbility(ability, amount, rule.kind);
    else unit.setSeidAddAbility(ability, amount, rule.kind);
    if (MAXIMA[ability]) unit.resetHpOrMp(MAXIMA[ability], load === Load.FOR_GOOD);
  }
  return [code, change];
}

function addRanges(unit: HistoryActor, values: readonly number[], howListed: number): Map<number, number> {
  const [area = 0, second = 0, ...rest] = values;
  const wider = howListed === RANGE_KINDS ? unit.getSpecialInt(WIDER_AREA) : 0;
  const lastIndexes = new Map<number, number>();
  for (const other of rest) {
    const [kind, value] = howListed === RANGE_KINDS ? [other, second] : [second, other];
    const list = unit.mRangeEffectList.get(kind) ?? [];
    list.push({ area: wider || area, value, probability: ALWAYS, index: unit.iRangeIndex });
    unit.mRangeEffectList.set(kind, list);
    lastIndexes.set(kind, unit.iRangeIndex);
    unit.iRangeIndex += 1;
  }
  return lastIndexes;
}

function removeRanges({ mRangeEffectList }: HistoryActor, indexes: ReadonlyMap<number, number>): void {
  for (const [kind, index] of indexes) {
    const list = mRangeEffectList.get(kind) ?? [];
    const recordIndex = list.findIndex((record) => record.index === index);
    if (recordIndex >= 0) list.splice(recordIndex, 1);
  }
}

export const UnitEffectMap = {
  /** Applies an effect. `iSkillAddNum` replaces the value if a skill determines it. */
  addSpecialEffect(iSeidId: number, iSkillAddNum = 0, iBuffLoadAndUnLoad: number = Load.FOR_GOOD): LoadResult {
    const effect = SRPGApp.trData.Init_seid[iSeidId];
    const rule = effect && SRPGApp.trData.mSeidType[effect.type];
    if (!rule) return null;
    const values = [...effect.special_effe];
    if (iSkillAddNum) values[rule.iAddIndex - 1] = iSkillAddNum;
    if (rule.iAbilityType !== MERGED)
      return this.SetAbilityOrRoundSeidEffect(effect.type, values, rule.iAbilityType, iBuffLoadAndUnLoad);
    const entry = this.m_mSpecialEffect.get(effect.type);
    if (entry) merge(entry, values, rule);
    else this.m_mSpecialEffect.set(effect.type, values);
    return entry ?? null;
  },
  SetAbilityOrRoundSeidEffect(
    iType: number,
    baseAbility: LoadResult,
    iAbilityType: number,
    iBuffLoadAndUnLoad: number,
  ): LoadResult {
    if (baseAbility instanceof Map) {
      removeRanges(this, baseAbility);
      return null;
    }
    const values = baseAbility ?? [];
    if (iAbilityType === ABILITY) {
      const changed = changeAbility(this, iType, values, iBuffLoadAndUnLoad);
      return iBuffLoadAndUnLoad === Load.COMES ? changed : null;
    }
    if (iAbilityType === RANGE_KINDS || iAbilityType === RANGE_AMOUNTS) return addRanges(this, values, iAbilityType);
    if (iAbilityType === COMPOUND && iBuffLoadAndUnLoad === Load.FOR_GOOD)
      for (const seid of values) this.addSpecialEffect(seid);
    return null;
  },
  /** Applies the effect of a buff, and stores the change so that it can be undone. */
  LoadBuffExtraSeid(iSeidId: number, iEffectNum: number): void {
    this.UnLoadBuffExtraSeid(iSeidId);
    this.mBuffExtarSeid.set(iSeidId, this.addSpecialEffect(iSeidId, iEffectNum, Load.COMES));
  },
  UnLoadBuffExtraSeid(iSeidId: number, bEnableErase = true): void {
    const loaded = this.mBuffExtarSeid.get(iSeidId);
    if (loaded === undefined) return;
    const type = SRPGApp.trData.Init_seid[iSeidId]?.type ?? -1;
    const rule = SRPGApp.trData.mSeidType[type];
    if (rule && rule.iAbilityType !== MERGED)
      this.SetAbilityOrRoundSeidEffect(type, loaded, rule.iAbilityType, Load.GOES);
    else if (rule) {
      if (Array.isArray(loaded)) this.m_mSpecialEffect.set(type, loaded);
      else this.m_mSpecialEffect.delete(type);
      if (type === COUNTED) this.mAddBuffNum.delete(COUNTED);
    }
    if (bEnableErase) this.mBuffExtarSeid.delete(iSeidId);
  },
  clearSpecialEffect(): void {
    this.m_mSpecialEffect.clear();
  },
  isHadSpecial(iTypeId: number): boolean {
    return this.m_mSpecialEffect.has(iTypeId);
  },
  getSpecialInt(iTypeId: number): number {
    return this.m_mSpecialEffect.get(iTypeId)?.[0] ?? 0;
  },
  getSpecialMap(iTypeId: number): number[] {
    return this.m_mSpecialEffect.get(iTypeId) ?? [];
  },

  // Bonuses to abilities: type 1 in percent, type 2 in points.
  setSeidAddAbility(iType: number, iAddNum: number, iAddType: number): void {
    add(this.m_mSeidAddAbility, keyOf(iType, iAddType), iAddNum);
  },
  getSeidAddAbility(iType: number, iAddType: number, bOnlySelf = false): number {
    const bonus = this.m_mSeidAddAbility.get(keyOf(iType, iAddType)) ?? 0;
    return bOnlySelf || iAddType !== 1 ? bonus : bonus + this.getSeidAddThouAbility(iType, iAddType, false);
  },
  setSeidAddThouAbility(iType: number, iAddNum: number, iAddType: number): void {
    add(this.m_mSeidAddThousandthAbility, keyOf(iType, iAddType), iAddNum);
  },
  getSeidAddThouAbility(iType: number, iAddType: number, bOnlyNum: boolean): number {
    const bonus = this.m_mSeidAddThousandthAbility.get(keyOf(iType, iAddType)) ?? 0;
    return iAddType === 1 && !bOnlyNum ? bonus / 10 : bonus;
  },

  /**
   * Recalculates the maximum of health (1), mana (2) or both (3). The current value is either set to the maximum or
   * only limited to it.
   */
  resetHpOrMp(iType: number, bResetCurNum: boolean): void {
    const added = (ability: number, index: 0 | 1, base: number, goods: number) =>
      (base * (this.getSeidAddAbility(ability, 1) + this.atriPlusPercent[index]!)) / 100 +
      this.getSeidAddAbility(ability, 2) +
      goods +
      this.plusAttribute[index]! / 2 +
      this.atriPlus[index]!;
    if (iType !== 2) {
      const addition = added(Const.ACTOR_ABILITY_HPUP, 0, this.GetBaseHp(), this.GetGoodsAddHp());
      this.equipment_add_hp = Math.floor(addition);
      const maximum = this.GetBaseHp() + addition;
      this.SetCurHp(bResetCurNum ? maximum : Math.min(maximum, this.GetCurHp()));
    }
    if (iType !== 1) {
      const addition = added(Const.ACTOR_ABILITY_MPUP, 1, this.GetBaseMp(), this.GetGoodsAddMp());
      this.equipment_add_mp = Math.floor(addition);
      const maximum = this.GetBaseMp() + addition;
      this.SetCurMp(bResetCurNum ? maximum : Math.min(maximum, this.GetCurMp()));
    }
  },
  resetHpOrMpBySpecial(iType: number, bResetCurNum: boolean): void {
    this.resetHpOrMp(iType, bResetCurNum);
  },

  // All effects of the unit, in order. An effect can occur several times.
  addActorHasSeid(seid: number): void {
    this.ActorHasSeid.push({ seid, type: SRPGApp.trData.Init_seid[seid]?.type ?? 0 });
  },
  isHaveSeidFromType(typeid: number): boolean {
    return this.ActorHasSeid.some(({ type }) => type === typeid);
  },
  getSpecialEffectFromType(typeid: number): number[][] {
    return this.getSeidArrFromType(typeid).map((seid) => [...(SRPGApp.trData.Init_seid[seid]?.special_effe ?? [])]);
  },
  getSeidArrFromType(typeid: number): number[] {
    return this.ActorHasSeid.filter(({ seid, type }) => seid >= 0 && type === typeid).map(({ seid }) => seid);
  },
  isHaveSeid(seid: number): boolean {
    return this.ActorHasSeid.some((entry) => entry.seid === seid);
  },
  objinArrar({ seid }: { seid: number }): boolean {
    return this.isHaveSeid(seid);
  },
  getSpecialAbility(seid: number): void {
    if (!seid) return;
    this.AllSeid.push(seid);
    this.GetExtraSkill(seid);
  },
  getAllSeid(): number[] {
    return this.AllSeid;
  },
  getAllSeidelementnum(element: number): number {
    return this.AllSeid.filter((seid) => seid === element).length;
  },
} satisfies ThisType<HistoryActor>;
