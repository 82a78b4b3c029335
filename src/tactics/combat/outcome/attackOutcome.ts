/** The result of an attack for one unit. */
import { Const } from '../../Const';
import { isEnemy } from '../../camps';
import { EffectType } from '../../data/effectIds';
import { type Point, stepsBetween } from '../../data/records';
import { ruleVariables } from '../../data/ruleVariables';
import { SRPGApp } from '../../SRPGApp';
import {
  ClassKind,
  DIRECTION_EAST,
  DIRECTION_NORTH,
  DIRECTION_SOUTH,
  DIRECTION_WEST,
  EffectSlot,
} from '../../unit/codes';
import type { HistoryActor } from '../../unit/HistoryActor';
import { Sprite_SBattlerMove } from '../../unit/Sprite_SBattlerMove';
import type { ActionGain } from '../ActionGain';
import { ActionSingleGain } from '../ActionSingleGain';
import {
  againstClass,
  classOf,
  currentHour,
  effectsOf,
  fitnessAt,
  happens,
  homeFitness,
  keepForPreview,
  leastDamage,
  mostHp,
  mostMp,
  raisedBy,
  sumOfEffects,
  valuesIn,
} from '../questions';
import { ABILITIES, type AilmentMark, inflict, isImmune, type Mark, markOfKind } from './marks';

/** Job against which some effects apply. */
const REFUTED_JOB = 9;
const MOST_SPIRITED = 255;
/** Upper limit of the chance to hit, in percent. The target's evasion is subtracted afterwards. */
const MOST_CHANCE = 130;
/** Speed below which a target counts as slow. */
const SLOW = 14;
/** Chance in percent for each ability that is lowered at random, and the maximum number of such abilities. */
const LOWERED_CHANCE = 20;
const MOST_LOWERED = 5;

// ---------------------------------------------------------------- strength

interface Strength {
  attack: number;
  spirit: number;
  defence: number;
}

function strengthOf(attacker: HistoryActor, target: HistoryActor, { x, y }: { x: number; y: number }): Strength {
  const { REDUCE_LAND, LGNORE_ABILITY } = EffectSlot;
  const attackerFitness = fitnessAt(attacker, x, y);
  const targetFitness = fitnessAt(target, target.x, target.y);
  const limitedFitness = Math.min(targetFitness, attacker.good_effects[REDUCE_LAND] || targetFitness);
  const part = (unit: HistoryActor, ability: number, ignored: number, fitness: number) =>
    (raisedBy(unit.getRealAbility(ability, true), -ignored) * fitness) / 100;
  const { ACTOR_ABILITY_POWER, ACTOR_ABILITY_INTELLEGENCE, ACTOR_ABILITY_DEFENCE } = Const;
  const attackFitness = Math.max(attackerFitness, homeFitness(attacker, x, y));
  const defenceFitness = Math.max(limitedFitness, homeFitness(target, target.x, target.y));
  return {
    attack: part(attacker, ACTOR_ABILITY_POWER, target.good_effects[LGNORE_ABILITY]!, attackFitness),
    spirit: part(attacker, ACTOR_ABILITY_INTELLEGENCE, 0, attackerFitness),
    defence: part(target, ACTOR_ABILITY_DEFENCE, attacker.good_effects[LGNORE_ABILITY]!, defenceFitness),
  };
}

// ---------------------------------------------------------------- jobs

/**
 * Percentage that an effect adds against a type of classes. The type is that of the first class that starts with the
 * given job.
 */
function againstKind([kind, percent = 0]: readonly number[] = [], firstJob: number): number {
  if (kind === ClassKind.ANY) return percent;
  const firstClass = SRPGApp.trData.occu_types.find(({ occupation_start }) => occupation_start === firstJob);
  return firstClass && firstClass.job_type === kind ? percent : 0;
}

function bonusAgainst(attacker: HistoryActor, { history_occupation_id: job }: HistoryActor): number {
  const byKind = againstKind(valuesIn(attacker, EffectSlot.BEATS_KIND), job);
  const [percent = 0, ...jobs] = valuesIn(attacker, EffectSlot.BEATS_JOBS) ?? [];
  if (!jobs.includes(job)) return byKind;
  return SRPGApp.modConst.IS_WUJIANG_KEZHI_DANDU_JISUAN === 1 ? byKind + percent : percent;
}

// ---------------------------------------------------------------- damage

const weaponLevel = ({ weapon }: HistoryActor) => (weapon.isNormalGood() ? weapon.GetRealLevel() : null);

function baseDamage(attacker: HistoryActor, { attack, defence }: Strength): number {
  const level = weaponLevel(attacker);
  if (attacker.good_hit_fixharm && level !== null)
    return -attacker.good_hit_fixharm * level - attacker.good_hit_fixharm_begin;
  const ratio = attack + defence ? attack / (attack + defence) : 0;
  const damage = (attack - defence * ratio * 1.5) * ratio * 0.8 + attack / 100 + attacker.GetActorLv() + 35;
  return damage > 0 ? -damage : -1;
}

/**
 * Additional damage for the direction of the attack, against slow targets, after attacks on the attacker, and for each
 * unit around him.
 */
function extraDamage(attacker: HistoryActor, target: HistoryActor, base: number): number {
  const { BACK_THRUST, SPEED_ATTACK, FIGHT_ATTACK } = EffectSlot;
  const slots = attacker.good_effects;
  let percent = 0;
  if (slots[BACK_THRUST] && getBattleActorTurn(attacker, target) !== attacker.direction) percent += slots[BACK_THRUST];
  if (slots[SPEED_ATTACK]) {
    const { base_speed } = SRPGApp.trData.occupations[target.occupation_id]!;
    const speed = base_speed + target.GetGoodsAddSpeed() + 2 * Math.sign(target.state_speed);
    percent += slots[SPEED_ATTACK] * Math.max(0, SLOW - speed);
  }
  const actsNow = isEnemy(attacker) === (SRPGApp.history.curActionSide === Const.ACTOR_RELATION_ENEMY);
  if (attacker.buff_hate_attack && actsNow)
    percent += (valuesIn(attacker, EffectSlot.HATES)?.[1] ?? 0) * attacker.buff_hate_attack;
  const level = slots[FIGHT_ATTACK] ? weaponLevel(attacker) : null;
  const neighbourDamage = level === null ? 0 : (slots[FIGHT_ATTACK]! + level) * attacker.RangeOfNumbers();
  return (percent * base) / 100 - neighbourDamage;
}

function classPercent(attacker: HistoryActor, target: HistoryActor): number {
  const attackerType = attacker.getOccupationType();
  const targetType = target.getOccupationType();
  const slowReduction =
    attackerType.atk_delay === 1
      ? againstClass(target, EffectType.RESISTS_SLOW_CLASS, attackerType.occupation_type_id, null)
      : 0;
  return (
    againstClass(attacker, EffectType.BEATS_CLASS, targetType.occupation_type_id) -
    againstClass(target, EffectType.RESISTS_CLASS, attackerType.occupation_type_id) -
    slowReduction
  );
}

/** Percentage that a charge adds. It grows with the distance that the attacker has covered. */
function chargePercent(attacker: HistoryActor, { x, y }: Point): number {
  const charges = attacker.getSpecialEffectFromType(EffectType.CHARGES);
  const arrives = ({ point }: { point: Point }) => point.x === x && point.y === y;
  if (!charges.length || !Sprite_SBattlerMove.moveList?.some(arrives)) return 0;
  const distance = stepsBetween(attacker, { x, y });
  if (distance <= 1) return 0;
  return charges.reduce((sum, [extraDistance = 0, percent = 0]) => sum + (distance + extraDistance) * percent, 0);
}

/** Reduces the damage of weak attacks for units with an effect against them. */
function softenWeakBlow(target: HistoryActor, gain_hp: number): number {
  if (gain_hp >= 0) return gain_hp;
  const share = -gain_hp / mostHp(target);
  let percent = 0;
  for (const [limit = 0, reduction = 0] of target.getSpecialEffectFromType(EffectType.SOFTENS_WEAK_BLOWS))
    if (limit / 100 >= share) percent += reduction;
  return raisedBy(gain_hp, -percent);
}

function damageOf(attacker: HistoryActor, target: HistoryActor, totalgain: ActionGain, isFar: boolean): number {
  const strength = strengthOf(attacker, target, totalgain.point);
  const manaBonus = Math.min(MOST_SPIRITED, (attacker.good_mp_attack * mostMp(attacker)) / 100);
  if (attacker.good_mp_attack) strength.attack += manaBonus;
  if (attacker.good_effects[EffectSlot.FIGHTS_BY_SPIRIT]) strength.attack = strength.spirit;

  const classBonus = GetJobPKHartnum(classOf(attacker).occupation_type_id, classOf(target).occupation_type_id) - 100;
  const jobBonus = target.history_occupation_id === REFUTED_JOB ? attacker.good_refute_occu : 0;
  const resistance = againstKind(valuesIn(target, EffectSlot.RESISTS_KIND), attacker.history_occupation_id);
  const farReduction = isFar ? target.good_reduce_far_hit : 0;
  const percent = classBonus + jobBonus + bonusAgainst(attacker, target) - resistance - farReduction;
  const base = raisedBy(baseDamage(attacker, strength), percent);
  const extraPercent = (base < 0 ? classPercent(attacker, target) : 0) + chargePercent(attacker, totalgain.point);
  return softenWeakBlow(target, raisedBy(base, extraPercent) + extraDamage(attacker, target, base));
}

// ---------------------------------------------------------------- hitting

const HOUR_CHANGES: Readonly<Record<number, 1 | -1>> = { 219: 1, 221: -1, 223: -1 };

function hourBonus(): number {
  let points = 0;
  for (const { type, special_effe } of effectsOf(currentHour()))
    points += (HOUR_CHANGES[type] ?? 0) * (special_effe[0] ?? 0);
  return points;
}

const isHelpless = ({ state_puzzle, state_blind, state_obfuscation }: HistoryActor) =>
  !!(state_puzzle || state_blind || state_obfuscation);

function chanceToHit(attacker: HistoryActor, target: HistoryActor, isFar: boolean): number {
  const { modConst } = SRPGApp;
  const missed = target.relation === Const.ACTOR_RELATION_OWN ? target.state_missed * modConst.MISS_PERCENT : 0;
  let chance = 100 + attacker.good_hit_probability + hourBonus() + missed;
  const hasNotMoved = !!Sprite_SBattlerMove.moveList && Sprite_SBattlerMove.move_index <= 0;
  if (hasNotMoved) chance += attacker.good_effects[EffectSlot.NOTMOVE_ATTACK]!;
  chance = Math.min(Math.floor(chance), MOST_CHANCE) - target.good_total_defence - target.good_hit_defence;
  chance = Math.min(raisedBy(chance, sumOfEffects(attacker, EffectType.HITS)), MOST_CHANCE);
  let evades = sumOfEffects(target, EffectType.EVADES_BLOWS) + sumOfEffects(target, EffectType.EVADES_ALL);
  for (const [limit = 0, percent = 0] of target.getSpecialEffectFromType(EffectType.EVADES_WOUNDED))
    if (limit / 100 >= target.GetCurHp() / mostHp(target)) evades += percent;
  chance = raisedBy(chance, -evades);
  if (isFar && target.good_hold_far_hit) chance = 0;
  if (chance > 100 || isHelpless(target)) return 100;
  return attacker.state_blind ? 0 : Math.max(0, chance);
}

// ---------------------------------------------------------------- changes and ailments of the target

/** Ailments from which one is selected at random. */
const AT_RANDOM: readonly AilmentMark[] = ['state_puzzle', 'state_poison', 'state_palsy', 'state_stun'];

function leaveMarks(attacker: HistoryActor, target: HistoryActor, gain: ActionSingleGain): void {
  const slots = attacker.good_effects;
  const mark = (name: Mark) => {
    if (!isImmune(target, name)) inflict(gain, name);
  };
  if (happens(slots[EffectSlot.OBFUSCATES]!) && !target.state_obfuscation) mark('state_obfuscation');
  else if (target.state_obfuscation) {
    // An attack wakes an unconscious target.
    gain.state_obfuscation = 1;
    gain.state_probability = 100;
  }
  const ailments = [
    ['state_blind', slots[EffectSlot.BLINDS]!],
    ['state_puzzle', attacker.good_puzzle_hit],
    ['state_poison', attacker.good_poison_hit],
    ['state_palsy', attacker.good_palsy_hit],
    ['state_stun', attacker.good_stun_hit],
  ] as const;
  for (const [name, chance] of ailments) if (happens(chance) && !target[name]) mark(name);
  ABILITIES.forEach((ability, index) => {
    if (happens(slots[EffectSlot.LOWERS + index]!)) mark(ability);
  });
  if (attacker.good_randbuff_hit) mark(AT_RANDOM[Const.rand(Math.min(attacker.good_randbuff_hit, AT_RANDOM.length))]!);
  lowerAtRandom(slots[EffectSlot.LOWERS_AT_RANDOM]!, mark);
  if (attacker.GetCurIntellegence() <= target.GetCurIntellegence()) return;
  for (const [kind = -1] of attacker.getSpecialEffectFromType(EffectType.OUTWITS)) {
    const [name, step] = markOfKind(kind) ?? [];
    if (name && step === -1) mark(name);
  }
}

/** Lowers random abilities. Each is considered once and has its own chance. */
function lowerAtRandom(count: number, mark: (name: Mark) => void): void {
  const abilities = ABILITIES.slice(0, MOST_LOWERED);
  for (let drawn = Math.min(count, MOST_LOWERED); drawn > 0; drawn--) {
    const [name] = abilities.splice(Const.rand(abilities.length), 1);
    if (happens(LOWERED_CHANCE)) mark(name!);
  }
}

/** Gives the attacker a part of the damage as health and mana. */
function drain(attacker: HistoryActor, target: HistoryActor, gain: ActionSingleGain, totalgain: ActionGain): void {
  if (gain.gain_hp >= 0) return;
  totalgain.gain_hp += (attacker.good_vampire_attack * -gain.gain_hp) / 100;
  if (!attacker.good_suck_mp_attack) return;
  const mana = Math.min((attacker.good_suck_mp_attack * -gain.gain_hp) / 100, target.GetCurMp() + gain.gain_mp);
  totalgain.gain_mp += mana;
  gain.gain_mp -= mana;
}

export function CalcAttackSingleGain(
  cur_actor: HistoryActor,
  oppo_actor: HistoryActor,
  totalgain: ActionGain,
  isVisible = true,
): ActionSingleGain {
  const gain = new ActionSingleGain();
  const isFar = classOf(cur_actor).job_type === ClassKind.FROM_AFAR;
  gain.oppo_actor = oppo_actor;
  gain.probability = gain.state_probability = chanceToHit(cur_actor, oppo_actor, isFar);
  gain.gain_hp = damageOf(cur_actor, oppo_actor, totalgain, isFar);
  if (cur_actor.state_blind && !gain.probability) gain.gain_hp = 0;
  oppo_actor.be_state_mp_attack = cur_actor.good_mp_attack ? 1 : 0;

  leaveMarks(cur_actor, oppo_actor, gain);
  gain.gain_hp = leastDamage(cur_actor, oppo_actor, gain.gain_hp);
  if (cur_actor.good_weak_attack) inflict(gain, 'state_weaked');
  drain(cur_actor, oppo_actor, gain, totalgain);
  if (cur_actor.good_attack_must) gain.state_mustHit = 1;
  if (cur_actor.good_effects[EffectSlot.LEAVES_ONE] && !oppo_actor.border_on_death) {
    inflict(gain, 'state_poison');
    gain.border_on_death = -1;
    gain.gain_hp = -(oppo_actor.GetCurHp() - 1);
  }
  if (oppo_actor.border_on_death) gain.gain_hp = Math.max(0, gain.gain_hp);
  if (SRPGApp.history.var2[ruleVariables.facingCounts] === 1)
    gain.gain_hp *= SideAttackStrongNum(cur_actor, oppo_actor) / 100;
  if (isVisible) keepForPreview(oppo_actor, gain);
  return gain;
}

// ---------------------------------------------------------------- jobs and directions

/** Percentage of damage that one class does to another. It applies to attacks and skills. */
export function GetJobPKHartnum(occutype: number, oppo_occutype: number, _isSkill = false): number {
  return SRPGApp.trData.jobpk[occutype + 1]?.[oppo_occutype + 1] || 100;
}

/** Percentage of damage by direction: 105 from the side, 110 from behind, at any distance. */
export function SideAttackStrongNum(cur_actor: HistoryActor, oppo_actor: HistoryActor): number {
  const [right, down] = [cur_actor.x - oppo_actor.x, cur_actor.y - oppo_actor.y];
  const ahead: Readonly<Record<number, number>> = {
    [DIRECTION_EAST]: right,
    [DIRECTION_WEST]: -right,
    [DIRECTION_SOUTH]: down,
    [DIRECTION_NORTH]: -down,
  };
  const distance = ahead[oppo_actor.direction] ?? 1;
  if (distance > 0) return 100;
  return distance ? 110 : 105;
}

/** Direction from the first unit to the second. */
export function getBattleActorTurn(actor: HistoryActor, actor2: HistoryActor): number {
  const [right, down] = [actor2.x - actor.x, actor2.y - actor.y];
  if (Math.abs(right) < Math.abs(down)) return down < 0 ? DIRECTION_NORTH : DIRECTION_SOUTH;
  return right > 0 ? DIRECTION_EAST : DIRECTION_WEST;
}
