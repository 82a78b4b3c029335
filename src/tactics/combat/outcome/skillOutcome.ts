/** The result of a skill for one unit. */
import { Magic } from '../../../state/magic';
import { Const } from '../../Const';
import { isEnemy } from '../../camps';
import { EffectType, effectCase } from '../../data/effectIds';
import type { Seid } from '../../data/records';
import { ruleVariables } from '../../data/ruleVariables';
import type { SkillAttr } from '../../data/SkillAttr';
import { DEADLY, SkillEffect } from '../../data/skillCodes';
import { SRPGApp } from '../../SRPGApp';
import { EffectSlot } from '../../unit/codes';
import type { HistoryActor } from '../../unit/HistoryActor';
import type { ActionGain } from '../ActionGain';
import { ActionSingleGain } from '../ActionSingleGain';
import {
  againstClass,
  classOf,
  currentHour,
  currentWeather,
  effectsOf,
  fitnessAt,
  homeFitness,
  keepForPreview,
  mostHp,
  mostMp,
  raisedBy,
  sumOfEffects,
  valuesIn,
} from '../questions';
import { GetJobPKHartnum } from './attackOutcome';
import { addFurtherStates, type Cast, damageBy, STATES } from './skillStates';

/** Values of `skill_type`, which is the element. */
const FIRE = 0;
const WIND = 3;
/**
 * Rules of one edition: a resistance of at least this percentage heals, and skills can be stronger by up to this many
 * tenths.
 */
const REVERSED = 200;
const MOST_STRONGER = 10;

// ---------------------------------------------------------------- ground, weather and hour

/**
 * Sum of the effects of a type for one type of magic. An effect contains pairs of type and amount, of which only the
 * first matching pair counts.
 */
function amountIn(effects: Iterable<Seid>, type: number, magicType: number): number {
  let sum = 0;
  for (const effect of effects) {
    if (effect.type !== type) continue;
    const values = effect.special_effe;
    for (let index = 0; index + 1 < values.length; index += 2) {
      if (values[index] !== Magic.ANY && values[index] !== magicType) continue;
      sum += values[index + 1]!;
      break;
    }
  }
  return sum;
}

const effectsAround = (type: number, magicType: number, x: number, y: number): number =>
  amountIn(effectsOf(SRPGApp.history.getLandAttr(x, y)), type, magicType) +
  amountIn(effectsOf(currentWeather()), type, magicType) +
  amountIn(effectsOf(currentHour()), type, magicType);

// ---------------------------------------------------------------- damage

interface Aim {
  caster: HistoryActor;
  target: HistoryActor;
  skill: SkillAttr;
  /** Tile from which the skill is cast. */
  x: number;
  y: number;
}

function spiritOf(unit: HistoryActor, x: number, y: number): number {
  const fitness = Math.max(fitnessAt(unit, x, y), homeFitness(unit, x, y));
  return (unit.getRealAbility(Const.ACTOR_ABILITY_INTELLEGENCE, true) * fitness) / 100;
}

function baseDamage({ caster, target, skill, x, y }: Aim, spirit: number): number {
  const { modConst, history } = SRPGApp;
  const { magic_type, skill_type } = skill;
  const targetSpirit = spiritOf(target, target.x, target.y);
  const ratio = spirit + targetSpirit ? spirit / (spirit + targetSpirit) : 0;
  let damage = (spirit - targetSpirit * ratio * 1.5) * ratio * 0.6 + spirit / 100 + caster.GetActorLv() * 0.7 + 16;
  const stronger = history.var2[ruleVariables.strongerSkills]!;
  if (modConst.BRAVOK_AI && stronger >= 0 && stronger <= MOST_STRONGER) damage = raisedBy(damage, 10 * stronger);

  const strength = caster.good_effects[EffectSlot.STRENGTHENS_SKILLS] ? caster.getSkillReinforce(magic_type) : 0;
  const resistance = target.good_effects[EffectSlot.WEAKENS_SKILLS] ? target.getSkillWeaken(magic_type) : 0;
  const bonus = strength + effectsAround(EffectType.STRENGTHENS_SKILLS, magic_type, x, y);
  const reduction = resistance + effectsAround(EffectType.WEAKENS_SKILLS, magic_type, target.x, target.y);
  let hurt = -raisedBy(damage, bonus - reduction - target.good_reduce_skill_hurt);
  if (skill_type === FIRE) hurt = raisedBy(hurt, caster.good_assist_fire);
  if (skill_type === WIND) hurt = raisedBy(hurt, caster.good_assist_wind);
  if (modConst.BRAVOK_AI && resistance === REVERSED) return Math.abs(hurt);
  return hurt < 0 ? hurt : -1;
}

function firstDamage({ skill, target }: Aim, base: number): number {
  const kind = effectCase(skill.seid);
  const isDeadly = skill.hurt_num === DEADLY;
  if (!isDeadly && kind === SkillEffect.HARM_BY_MANA) return (base * (skill.hurt_num + target.GetCurMp())) / 100;
  if (!isDeadly && kind === SkillEffect.HARM_OF_ALL_MANA) return -target.GetBaseMp();
  return damageBy(skill, base, target);
}

// ---------------------------------------------------------------- health, mana and costs by effect

interface Priced extends Cast {
  totalgain: ActionGain;
  spirit: number;
}

const heals =
  (amount: (spirit: number) => number) =>
  ({ gain, spirit }: Priced): void => {
    gain.gain_hp = amount(spirit);
  };
const givesMana =
  (amount: number) =>
  ({ gain }: Priced): void => {
    gain.gain_mp = amount;
  };

const AMOUNTS: Readonly<Record<number, (cast: Priced) => void>> = {
  [SkillEffect.TAKES_MANA]: ({ gain, totalgain, base }) => {
    gain.gain_mp = base;
    totalgain.gain_mp = -base;
  },
  [SkillEffect.GIVES_MANA]: givesMana(24),
  [SkillEffect.MANA_FOR_HEALTH]: ({ gain, totalgain, target }) => {
    gain.gain_mp = totalgain.need_hp = Math.min(24, mostMp(target) - target.GetCurMp());
  },
  [SkillEffect.HEALS_FULLY]: heals(() => 2000),
  [SkillEffect.DRAINS]: ({ gain, totalgain }) => {
    totalgain.gain_hp = -gain.gain_hp;
  },
  [SkillEffect.HEALS_LITTLE]: heals((spirit) => spirit / 10 + 40),
  [SkillEffect.HEALS]: heals((spirit) => spirit / 4 + 80),
  [SkillEffect.GIVES_MORE_MANA]: givesMana(48),
  [SkillEffect.HEALS_MUCH]: heals((spirit) => spirit + 70),
  [SkillEffect.COSTS_MONEY]: payInMoney,
  [SkillEffect.RENEWS]: ({ gain, target }) => {
    gain.gain_hp = mostHp(target) - target.GetCurHp();
    gain.gain_mp = mostMp(target) - target.GetCurMp();
    gain.action_again = gain.state_mustHit = 1;
  },
  [SkillEffect.BURNS_MANA]: ({ gain, caster, target, skill }) => {
    const amount = (skill.hurt_num * caster.GetActorLv()) / 100;
    const mana = Math.min(amount, target.GetCurMp());
    gain.gain_mp = -mana;
    gain.gain_hp = -Math.min(amount - mana, target.GetCurHp()) - (target.GetCurMp() > 2 ? 1 : 0);
  },
};

/** Converts the cost in mana to money. Enemies have no money, so they pay a fifth of the mana. */
function payInMoney({ caster, skill, totalgain }: Priced): void {
  const { need_mp } = totalgain;
  const part = skill.mp_consume / 5;
  if (isEnemy(caster)) {
    if (caster.GetCurMp() >= part) Object.assign(totalgain, { need_money_defense_num: 0, need_mp: part });
  } else if (SRPGApp.history.GetMoney() >= need_mp) {
    Object.assign(totalgain, { need_money_defense_num: -need_mp, need_mp: 0 });
  }
}

// ---------------------------------------------------------------- classes

function classPercent({ caster, target, skill }: Aim, gain_hp: number): number {
  const targetClass = target.getOccupationType().occupation_type_id;
  if (gain_hp < 0)
    return (
      againstClass(caster, EffectType.BEATS_CLASS, targetClass) -
      againstClass(target, EffectType.RESISTS_CLASS, targetClass)
    );
  return gain_hp > 0 && skill.magic_type === Magic.HEALING ? sumOfEffects(caster, EffectType.HEALS_MORE) : 0;
}

// ---------------------------------------------------------------- hitting

function baseChance({ caster, target, skill, x, y }: Aim): number {
  const { magic_type } = skill;
  const points = (unit: HistoryActor, slot: number) => {
    const [kind, amount = 0] = valuesIn(unit, slot) ?? [];
    return kind === magic_type ? amount : 0;
  };
  let harder =
    points(target, EffectSlot.EVADES_SKILLS) + effectsAround(EffectType.EVADES_SKILLS, magic_type, target.x, target.y);
  for (const { type, special_effe } of effectsOf(currentHour()))
    if (type === EffectType.EVADES_BY_HOUR) harder += special_effe[0] ?? 0;
  const easier = points(caster, EffectSlot.SKILLS_HIT) + effectsAround(EffectType.SKILLS_HIT, magic_type, x, y);
  const chance = Math.min(100, 100 + easier + caster.good_skill_probability);
  if (caster.relation === target.relation) return Math.max(0, chance);
  const hitChance = Math.min(100, chance - target.good_total_defence - target.good_skill_defence - harder);
  return Math.max(0, raisedBy(hitChance, -sumOfEffects(target, EffectType.EVADES_ALL)));
}

function setChances(aim: Aim, gain: ActionSingleGain): void {
  const { caster, target, skill } = aim;
  const row = SRPGApp.trData.skills[skill.skill_id] ?? skill;
  const helps = isEnemy(caster) ? isEnemy(target) : caster.relation === Const.ACTOR_RELATION_OWN && !isEnemy(target);
  if (helps) {
    const chance = row.seid_mark_num >= 0 ? row.seid_mark_num : 100;
    gain.state_probability = chance;
    gain.probability = Math.min(chance, 100);
    return;
  }
  const base = baseChance(aim);
  const assisted = (mark: number, chance: number) => {
    if (mark < 0) return 100;
    const evasion = target.good_effects[EffectSlot.EVADES_SKILLS]
      ? target.getSkillAssistDefenceValue(skill.magic_type)
      : 0;
    const hitBonus = caster.good_effects[EffectSlot.SKILLS_HIT] ? caster.getSkillAssistHitValue(skill.magic_type) : 0;
    return Math.min(100, Math.max(0, chance - evasion) + hitBonus);
  };
  gain.probability = assisted(row.mark_num, base);
  gain.state_probability = assisted(row.seid_mark_num, (base * row.seid_mark_num) / 100);
  if (target.good_effects[EffectSlot.KEEPS_OFF_SKILLS] && target.SkillMustDefenceCanDefence(skill))
    gain.probability = gain.state_probability = 0;
  if (gain.state_mustHit) gain.probability = gain.state_probability = 100;
}

/** Weakens fire when it rains. */
function feelWeather({ caster, skill }: Aim, gain: ActionSingleGain): void {
  const { cur_air } = SRPGApp.history;
  const isWet = cur_air === Const.AIR_TYPE_RAIN || cur_air === Const.AIR_TYPE_BIG_RAIN;
  if (skill.magic_type !== Magic.FIRE || caster.good_magic_no_air || !isWet) return;
  gain.air_strict = 1;
  if (cur_air === Const.AIR_TYPE_RAIN) gain.gain_hp = 0;
}

export function CalcSkillSingleGain(
  cur_actor: HistoryActor,
  oppo_actor: HistoryActor,
  skill: SkillAttr,
  totalgain: ActionGain,
): ActionSingleGain {
  const aim: Aim = { caster: cur_actor, target: oppo_actor, skill, ...totalgain.point };
  const gain = new ActionSingleGain();
  const kind = effectCase(skill.seid);
  const spirit = spiritOf(cur_actor, aim.x, aim.y);
  const base = baseDamage(aim, spirit);
  gain.oppo_actor = oppo_actor;
  gain.skill_act = skill.skill_act;
  gain.gain_hp = firstDamage(aim, base);
  totalgain.need_mp = skill.costFor(cur_actor);

  const cast = { caster: cur_actor, target: oppo_actor, skill, gain, base, totalgain, spirit };
  (AMOUNTS[kind] ?? STATES[kind])?.(cast);
  addFurtherStates(cast);
  if (cur_actor.good_effects[EffectSlot.SKILLS_NEVER_MISS]) gain.state_mustHit = 1;

  gain.gain_hp = raisedBy(gain.gain_hp, classPercent(aim, gain.gain_hp));
  wakeFromFaint(aim, gain);
  const damagePercent = GetJobPKHartnum(
    classOf(cur_actor).occupation_type_id,
    classOf(oppo_actor).occupation_type_id,
    true,
  );
  gain.gain_hp *= damagePercent / 100;
  gain.gain_mp *= damagePercent / 100;
  feelWeather(aim, gain);
  setChances(aim, gain);
  if (kind === SkillEffect.FIXED_HARM) gain.gain_hp = -skill.hurt_num;
  if (kind === SkillEffect.HARM_BY_LEVEL) gain.gain_hp = -skill.hurt_num * cur_actor.GetActorLv();
  keepForPreview(SRPGApp.history.getHistoryActor(oppo_actor.actor_id) ?? oppo_actor, gain);
  return gain;
}

/** Wakes an unconscious unit that is hit by an opponent's skill. */
function wakeFromFaint({ caster, target }: Aim, gain: ActionSingleGain): void {
  if (!target.state_obfuscation || gain.state_obfuscation === -1 || caster.relation === target.relation) return;
  if (!SRPGApp.modConst.BRAVOK_AI || gain.gain_hp < 0) gain.state_obfuscation = 1;
}
