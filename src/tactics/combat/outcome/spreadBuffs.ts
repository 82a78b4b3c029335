/** Decides which buffs an attack or a skill causes, which are reflected to the acting unit, and which are resisted. */
import { isDrawn, randomBelow } from '../../../engine/base/random';
import type { SkillAttr } from '../../data/SkillAttr';
import { SRPGApp } from '../../SRPGApp';
import type { HistoryActor } from '../../unit/HistoryActor';
import type { ActionGain } from '../ActionGain';
import type { ActionSingleGain } from '../ActionSingleGain';
import { mostHp } from '../questions';

type Buffs = Map<number, 1>;

/** Types of the effects that cause buffs. Those of `ON_WOUNDED` apply only to attacks by an injured unit. */
const ON_HIT = 101;
const ON_WOUNDED = [102, 103, 104];
const REBOUNDS = 899;
const SKILL_BUFFS = 122;
/** Types of the effects with which a target reflects and resists buffs. */
const BLOWS = { reflects: 112, resists: 111 };
const SKILLS = { reflects: 114, resists: 113 };
/** Types of the effects that prevent a reflection, always or with a certain chance. */
const NEVER_REFLECTED = 763;
const UNREFLECTED = 852;
const UNRESISTED = 857;

/** Type of the effect that causes two particular buffs, each with its own chance. */
const TWO_BUFFS = 753;
const FIRST_BUFF = 125;
const SECOND_BUFF = 9;

/** Values of a unit's effects of one type, divided into groups. */
function groupsOf(unit: HistoryActor, type: number): number[][] {
  const values = unit.getSpecialMap(type);
  const width = Math.max(1, SRPGApp.trData.mSeidType[type]?.iEffNum ?? 1);
  return Array.from({ length: Math.ceil(values.length / width) }, (_, index) =>
    values.slice(index * width, (index + 1) * width),
  );
}
/** Type of the effect that belongs to a buff, or null if the buff can't be resisted. */
function typeOf(buff: number): number | null {
  const row = SRPGApp.trData.m_mDataBuff[buff];
  return row && row.iEffectType === 0 ? (SRPGApp.trData.Init_seid[row.iSeidId]?.type ?? null) : null;
}
/**
 * Selects at random which types of buffs a unit resists this time, and returns a function that checks a buff. One value
 * stands for all types.
 */
function drawResistance(unit: HistoryActor, type: number, allAtOnce: boolean): (buff: number) => boolean {
  const every = SRPGApp.trData.mSeidType[type]?.iClass;
  const types = new Set<number | undefined>();
  for (const [buffType, chance] of groupsOf(unit, type))
    if ((allAtOnce && buffType === every) || isDrawn(chance)) types.add(buffType);
  return (buff) => {
    const buffType = typeOf(buff);
    return buffType !== null && (types.has(buffType) || types.has(every));
  };
}

function addFromBlow(attacker: HistoryActor, target: HistoryActor, forTarget: Buffs, forAttacker: Buffs): void {
  for (const [buff, chance] of groupsOf(attacker, ON_HIT)) if (isDrawn(chance)) forTarget.set(buff!, 1);
  const health = (attacker.GetCurHp() * 100) / mostHp(attacker);
  for (const type of ON_WOUNDED) {
    for (const [limit = 0, chance, count = 0, ...buffs] of groupsOf(attacker, type)) {
      const remaining = buffs.filter(Boolean);
      if (!remaining.length || limit < health || !isDrawn(chance)) continue;
      for (let drawn = 0; drawn < count && remaining.length; drawn++)
        forTarget.set(remaining.splice(randomBelow(remaining.length), 1)[0]!, 1);
    }
  }
  for (const [chance, buff] of groupsOf(target, REBOUNDS)) if (isDrawn(chance)) forAttacker.set(buff!, 1);
  const [first, second] = attacker.getSpecialMap(TWO_BUFFS);
  if (isDrawn(first)) forTarget.set(FIRST_BUFF, 1);
  if (isDrawn(second)) forTarget.set(SECOND_BUFF, 1);
}

/** Fills the lists of buffs for the target and for the acting unit. */
export function spreadBuffs(
  cur_actor: HistoryActor,
  oppo_actor: HistoryActor,
  { addBuffIdList: forTarget }: ActionSingleGain,
  { reboundBuffId: forActingUnit }: ActionGain,
  ptrSkill: SkillAttr | null = null,
): void {
  const { reflects, resists } = ptrSkill ? SKILLS : BLOWS;
  if (!ptrSkill) addFromBlow(cur_actor, oppo_actor, forTarget, forActingUnit);
  if (!isDrawn(cur_actor.getSpecialInt(UNREFLECTED)) && !cur_actor.isHadSpecial(NEVER_REFLECTED)) {
    const isReflected = drawResistance(oppo_actor, reflects, true);
    for (const buff of forTarget.keys()) if (isReflected(buff)) forActingUnit.set(buff, 1);
  }
  if (isDrawn(cur_actor.getSpecialInt(UNRESISTED))) return;
  for (const [unit, buffs] of [
    [oppo_actor, forTarget],
    [cur_actor, forActingUnit],
  ] as const) {
    const isResisted = drawResistance(unit, resists, false);
    for (const buff of [...buffs.keys()]) if (isResisted(buff)) buffs.delete(buff);
  }
}

/** Adds buffs from the caster's effects if the skill has the matching type. */
export function grantSkillBuffs(caster: HistoryActor, { skill_type }: SkillAttr, gain: ActionSingleGain): void {
  const every = SRPGApp.trData.mSeidType[SKILL_BUFFS]?.iClass;
  for (const [kind, chance, ...buffs] of groupsOf(caster, SKILL_BUFFS)) {
    if ((kind !== every && kind !== skill_type) || !buffs.length || !isDrawn(chance)) continue;
    const buff = buffs[randomBelow(buffs.length)];
    if (buff) gain.addBuffIdList.set(buff, 1);
  }
}
