/**
 * Calculates the real outcome of an action for one target. It depends on the type of action, chance, the gear of both
 * sides, and the target's limits. The steps run in the order of the list at the end; each uses the result of the
 * previous one.
 */
import { Const } from '../../Const';
import { isEnemy, isOpposed, isOwn } from '../../camps';
import { EffectType } from '../../data/effectIds';
import { SkillCondition, SkillEffect } from '../../data/skillCodes';
import { SRPGApp } from '../../SRPGApp';
import { Win32Const } from '../../settings/Win32Const';
import { ClassKind, EffectSlot } from '../../unit/codes';
import type { HistoryActor } from '../../unit/HistoryActor';
import type { ActionGain } from '../ActionGain';
import type { ActionSingleGain } from '../ActionSingleGain';
import type { BattleAI } from '../BattleAI';
import {
  ATTACK_TYPE_BACK,
  ATTACK_TYPE_BACK_BACK,
  ATTACK_TYPE_DEADLY,
  ATTACK_TYPE_PURSUIT_ATTACK,
  ATTACK_TYPE_THIRD,
  ATTACK_TYPE_TWICE,
  SKILL_TYPE_BACK,
  SKILL_TYPE_FOLLOW,
  SKILL_TYPE_TWICE,
} from '../codes';
import {
  classOf,
  happens,
  leastDamage,
  mostHp,
  mostMp,
  raisedBy,
  sumOfEffects,
  valuesIn,
  valuesOf,
} from '../questions';
import { WEAKENS } from './skillStates';

/** One target of the action whose outcome is being calculated. */
export interface Hit {
  engine: BattleAI;
  action: ActionGain;
  gain: ActionSingleGain;
  attacker: HistoryActor;
  target: HistoryActor;
  isFirst: boolean;
  isAttack: boolean;
  /** Number of the skill's effect, or -1 for attacks and goods. */
  kind: number;
  /** Random number from -2 to 2 that is added to the damage, so that it varies slightly. */
  spread: number;
  isHit: boolean;
  /** Type of the effects that apply only to deadly attacks, or 0 for other attacks. */
  deadlyEffects: number;
  /** True if the target did not have enough mana to absorb the damage. */
  isDrained: boolean;
  /** Damage that all targets together reflect. */
  reflected: { damage: number };
}
type Step = (hit: Hit) => void;

const hurts = ({ gain }: Hit) => gain.gain_hp < 0;
/** True for attacks and skills. */
const isNoGood = ({ action }: Hit) => !action.good;
const scale = ({ gain }: Hit, percent: number) => {
  gain.gain_hp *= percent / 100;
};
const raise = ({ gain }: Hit, percent: number) => {
  gain.gain_hp = raisedBy(gain.gain_hp, percent);
};

// ---------------------------------------------------------------- the kind of the action

const reduceAnswer: Step = (hit) => {
  const { engine, gain, target } = hit;
  scale(hit, 75);
  raise(hit, engine.need_intensify_back_hit);
  engine.need_intensify_back_hit = 0;
  raise(hit, -sumOfEffects(target, EffectType.SOFTENS_ANSWERS));
  if (gain.gain_hp === 0) gain.gain_hp = -1;
};
const ATTACKS: Readonly<Record<number, Step>> = {
  [ATTACK_TYPE_BACK]: reduceAnswer,
  [ATTACK_TYPE_BACK_BACK]: reduceAnswer,
  [ATTACK_TYPE_TWICE]: (hit) => {
    scale(hit, 75);
    if (hit.target.good_hold_twice_hit) hit.gain.probability = 0;
  },
  [ATTACK_TYPE_THIRD]: (hit) => scale(hit, 50),
  [ATTACK_TYPE_PURSUIT_ATTACK]: (hit) => scale(hit, valuesOf(hit.attacker.good_pursuit_attack)?.[0] ?? 100),
};
const SKILLS: Readonly<Record<number, Step>> = {
  [SKILL_TYPE_TWICE]: (hit) => {
    const { action, attacker } = hit;
    scale(hit, attacker.good_magic_twice || 75);
    if (SRPGApp.modConst.BRAVOK_AI === 1 && action.skill) action.need_mp = action.skill.mp_consume / 2;
  },
  [SKILL_TYPE_FOLLOW]: (hit) => scale(hit, valuesIn(hit.attacker, EffectSlot.FOLLOWS)?.[1] ?? 100),
  [SKILL_TYPE_BACK]: (hit) => scale(hit, valuesOf(hit.attacker.good_magic_back)?.[1] ?? 100),
};

/** Additional damage of a deadly attack in percent, which depends on the difference in luck. */
function luckOf({ attacker, target }: Hit): number {
  const fortune = (unit: HistoryActor) => unit.getRealAbility(Const.ACTOR_ABILITY_FORTUNE, true);
  return Math.min(100, Math.max(0, 0.2 * (fortune(attacker) - fortune(target)) - 0.2));
}
const countKind: Step = (hit) => {
  const { engine, attacker, target, gain } = hit;
  ATTACKS[engine.attack_type & ~ATTACK_TYPE_DEADLY]?.(hit);
  if (engine.attack_type & ATTACK_TYPE_DEADLY && hit.isAttack) {
    scale(hit, 200 + luckOf(hit));
    raise(hit, attacker.good_intensify_deadlyattack);
    if (target.good_hold_deadliness_hit) gain.probability = 0;
    hit.deadlyEffects = EffectType.DEADLY_BLOWS_LEAVE;
  }
  SKILLS[engine.skill_type]?.(hit);
  if (!engine.skill_need_deally) return;
  scale(hit, 130 + luckOf(hit));
  raise(hit, attacker.good_magic_deadly);
  engine.skill_need_deally = 0;
  hit.deadlyEffects = EffectType.DEADLY_SKILLS_LEAVE;
};

// ---------------------------------------------------------------- damage

const spreadHealth: Step = ({ action, gain, spread }) => {
  if (action.good || !gain.gain_hp) return;
  gain.gain_hp = gain.gain_hp < 0 && gain.gain_hp + spread >= 0 ? -1 : gain.gain_hp + spread;
  if (action.gain_hp) action.gain_hp -= spread;
};
const useWeapon: Step = ({ engine, attacker, gain, isAttack }) => {
  const { weapon, good_hit_fixharm, good_hit_fixharm_begin } = attacker;
  if (!isAttack || !good_hit_fixharm || gain.gain_hp >= 0 || !weapon.isNormalGood()) return;
  const damage = good_hit_fixharm * weapon.GetRealLevel() + good_hit_fixharm_begin;
  gain.gain_hp = -damage * (engine.attack_type & ATTACK_TYPE_DEADLY ? 1.5 : 1);
};
/** Increases the damage if the target can't be pushed back. */
const pushHard: Step = (hit) => {
  const { engine, attacker, target } = hit;
  const [percent = 0, ...exemptGrounds] = valuesIn(attacker, EffectSlot.PUSHES) ?? [];
  if (!hit.isAttack || !hit.isFirst || engine.need_assault_attack !== -1) return;
  const ground = SRPGApp.history.getLandAttr(target.x, target.y)?.landform_id;
  if (!SRPGApp.modConst.XIN_MERIDO_AI || !exemptGrounds.includes(ground)) raise(hit, percent);
};
const killAtOnce: Step = (hit) => {
  const { attacker, target } = hit;
  const isDeadly = happens(attacker.good_killed_hurt) || !!attacker.good_effects[EffectSlot.KILLS];
  if (isDeadly && hurts(hit) && target !== attacker) target.SetCurHp(0);
};
/** Switches that developers can set on their own machine. */
const helpDeveloper: Step = () => {
  const { battleOwn, battleFriend, battleEnemy } = SRPGApp.history;
  if (Win32Const.win32Const?.yiDaoMiao) for (const unit of battleEnemy) unit.SetCurHp(0);
  if (!Win32Const.win32Const?.mpEmpty) return;
  for (const unit of [...battleOwn, ...battleFriend, ...battleEnemy]) unit.SetCurMp(0);
};
const hitHarder: Step = (hit) => {
  const { attacker, target, gain } = hit;
  const { REAL_HURT_NUM, STRONG_ATK, REAL_HURT_PRO, REAL_HURT_PER_CUR, FORCE_ARMOR, DISABLE_FORCE_ARMOR } = EffectSlot;
  const slots = attacker.good_effects;
  if (!isNoGood(hit) || !hurts(hit)) return;
  if (happens(attacker.good_double_hurt)) gain.gain_hp *= 2;
  gain.gain_hp -= slots[REAL_HURT_NUM]!;
  raise(hit, slots[STRONG_ATK]!);
  gain.gain_hp -= (slots[REAL_HURT_PRO]! * mostHp(target)) / 100;
  gain.gain_hp -= (slots[REAL_HURT_PER_CUR]! * mostHp(attacker)) / 100;
  if (target.state_weaked) raise(hit, target.weaked_num);
  const armour = target.good_effects[FORCE_ARMOR]!;
  if (armour && !slots[DISABLE_FORCE_ARMOR])
    gain.gain_hp = Math.max(gain.gain_hp, (-armour * target.GetBaseHp()) / 100);
};
const hitAtLeast: Step = ({ attacker, target, gain }) => {
  gain.gain_hp = leastDamage(attacker, target, gain.gain_hp);
};

// ---------------------------------------------------------------- protection of the target's health

const bearByMana: Step = (hit) => {
  const { target, gain } = hit;
  const mana = target.GetCurMp();
  if (!hit.isAttack || !hurts(hit)) return;
  if (target.good_mp_hold_hurt && mana) {
    gain.gain_mp = gain.gain_hp;
    gain.gain_hp = 0;
    return;
  }
  const shield = target.good_effects[EffectSlot.MANA_SHIELD];
  if (shield && mana > 0) {
    const manaLoss = (100 * gain.gain_hp) / shield;
    hit.isDrained = mana + manaLoss < 0;
    gain.gain_mp = Math.max(manaLoss, -mana);
    gain.gain_hp = 0;
    return;
  }
  const loss = Math.abs(target.good_effects[EffectSlot.MP_ATK]!);
  const excessMana = mana - target.GetBaseMp() / 2;
  if (loss && excessMana > 0) gain.gain_mp = -Math.min(loss, excessMana);
};

/** Money that the party pays instead of taking the damage, or null if it can't or doesn't have to pay. */
function ransom({ attacker, target, gain, isAttack }: Hit): number | null {
  const price = gain.gain_hp * target.good_money_defense;
  const isMeant = isAttack && isEnemy(attacker) && isOwn(target) && price < 0;
  return isMeant && SRPGApp.history.GetMoney() + price >= 0 ? price : null;
}
const keepToHealth: Step = (hit) => {
  const { action, attacker, target, gain } = hit;
  const health = target.GetCurHp();
  if (ransom(hit) === null && -gain.gain_hp > health) {
    gain.gain_hp = -health;
    if (action.gain_hp)
      action.gain_hp = attacker.good_vampire_attack ? (health * attacker.good_vampire_attack) / 100 : health;
  }
  gain.gain_hp = Math.min(gain.gain_hp, mostHp(target) - health);
};
const keepToMana: Step = (hit) => {
  const { action, attacker, target, gain, spread } = hit;
  const mana = target.GetCurMp();
  if (!action.good && gain.gain_mp) {
    gain.gain_mp += spread;
    if (action.gain_mp) action.gain_mp -= spread;
    if (action.need_hp) action.need_hp += spread;
  }
  if (hit.isAttack && hurts(hit)) payForWeakness(action, attacker, -gain.gain_hp);
  if (hit.isDrained || -gain.gain_mp > mana) {
    gain.gain_mp = -mana;
    if (action.gain_mp && !hit.isDrained) action.gain_mp = mana;
  }
  const missingMana = mostMp(target) - mana;
  if (gain.gain_mp <= missingMana) return;
  gain.gain_mp = missingMana;
  if (action.need_hp) action.need_hp = missingMana;
};
/**
 * Applies an effect that punishes weak attacks: they cost mana, but cause no counterattack. Strong attacks restore
 * mana.
 */
function payForWeakness(action: ActionGain, attacker: HistoryActor, damage: number): void {
  const [enough, price = 0, reward = 0] = valuesIn(attacker, EffectSlot.LIFE_RIGHTEOUSNESS) ?? [];
  if (enough === undefined) return;
  if (damage >= enough) {
    action.gain_mp += reward;
    return;
  }
  const paid = Math.min(price, attacker.GetCurMp());
  action.gain_mp -= paid;
  action.gain_hp -= price - paid;
  action.need_back = 0;
}

// ---------------------------------------------------------------- money

function changeMoney(action: ActionGain, amount: number): void {
  SRPGApp.history.SetMoney(-1, amount);
  action.need_money_defense_num += amount;
}
/** Moves money to or from the party, which never pays more than it has. Friends don't give or take money. */
function moveMoney({ action, attacker }: Hit, amount: number): void {
  if (isOwn(attacker)) changeMoney(action, amount);
  else if (isEnemy(attacker)) changeMoney(action, -Math.min(amount, SRPGApp.history.GetMoney()));
}
const payMoney: Step = (hit) => {
  const { action, gain, kind } = hit;
  const price = action.need_money_defense_num;
  if (
    action.skill?.skill_limit === SkillCondition.PAID_IN_MONEY &&
    price < 0 &&
    (hit.isFirst || kind !== SkillEffect.COSTS_MONEY)
  )
    SRPGApp.history.SetMoney(-1, price);
  const paid = ransom(hit);
  if (paid === null) return;
  SRPGApp.history.SetMoney(-1, paid);
  action.need_money_defense_num = paid;
  gain.gain_hp = -1;
};
const takeMoney: Step = (hit) => {
  const { attacker, gain, kind } = hit;
  const percent = attacker.good_effects[EffectSlot.EARNS]!;
  if (hit.isAttack && percent && hurts(hit)) moveMoney(hit, (-gain.gain_hp * percent) / 100);
  if (kind === SkillEffect.STEALS_MONEY && hurts(hit)) moveMoney(hit, -gain.gain_hp);
};

// ---------------------------------------------------------------- hit or miss

const tryToHit: Step = (hit) => {
  const { action, attacker, target, gain } = hit;
  if (attacker.state_blind) gain.probability /= 2;
  if (isOwn(target)) target.state_missed = 0;
  const isHelpless = target.state_puzzle || target.state_blind || target.state_obfuscation;
  hit.isHit = !!gain.state_mustHit || Const.rand(100) < gain.probability || !!isHelpless;
  gain.probability = hit.isHit ? 100 : 0;
  target.be_state_missed = !hit.isHit;
  if (hit.isHit) return;
  if (hit.isAttack) gain.state_probability = gain.border_on_death = 0;
  gain.gain_hp = gain.gain_mp = action.gain_hp = action.gain_mp = 0;
  gain.addBuffIdList.clear();
  gain.addbuff = [];
  action.reboundBuffId.clear();
  action.reboundbuff = [];
};

// ---------------------------------------------------------------- states

/** Marks in the order in which their chances are checked. The first one that fails cancels all others. */
const TRIED = [
  'state_defence',
  'state_fortune',
  'state_intellegence',
  'state_speed',
  'state_palsy',
  'state_poison',
  'state_power',
  'state_puzzle',
  'state_obfuscation',
  'state_blind',
  'state_explosion',
  'state_stun',
  'state_weaked',
] as const;
const RAISED = ['state_defence', 'state_fortune', 'state_intellegence', 'state_power', 'state_explosion'] as const;

const tryStates: Step = (hit) => {
  const { engine, attacker, target, gain, isHit } = hit;
  for (const [chance = 0, row = 0] of isHit && hit.deadlyEffects
    ? attacker.getSpecialEffectFromType(hit.deadlyEffects)
    : [])
    if (happens(chance)) engine.actorAddBuffState(gain, SRPGApp.trData.buff[row]?.buff_id ?? -1);
  const reflectedPercent = valuesOf(target.good_hurt_back)?.[0] ?? 0;
  hit.reflected.damage = Math.max(0, hit.reflected.damage - (gain.gain_hp * reflectedPercent) / 100);
  for (const name of TRIED) {
    if (gain[name] && !happens(gain.state_probability)) gain[name] = gain.state_probability = 0;
  }
  if (gain.state_clear_buff) for (const name of RAISED) target[name] = Math.min(0, target[name]);
  if (gain.state_clear_allbuff) for (const name of TRIED) if (name !== 'state_speed') target[name] = 0;
};
/** Applies changes that require that the attack or skill has really hit. */
const weaken: Step = ({ attacker, target, gain, kind, isAttack, isHit, action }) => {
  if (isHit && gain.state_weaked < 0)
    target.weaked_num = (isAttack ? attacker.good_weak_attack : WEAKENS[kind]) || target.weaked_num;
  const hour = action.skill?.hurt_num ?? 0;
  if (isHit && kind === SkillEffect.CHANGES_HOUR && hour > 1 && hour < 26) SRPGApp.history.cur_time = hour;
};
const throwBack: Step = (hit) => {
  const { engine, action, attacker, target, gain } = hit;
  if (!hit.isAttack || !hurts(hit)) return;
  const isSafe = SRPGApp.modConst.XIN_MERIDO_AI && classOf(attacker).job_type === ClassKind.FROM_AFAR;
  if (target.good_effects[EffectSlot.BOUNCES] && !attacker.good_effects[EffectSlot.BOUNCES] && !isSafe)
    engine.BounceAbnormalAttack(action, attacker, gain);
};
const countHatred: Step = ({ attacker, target, isAttack }) => {
  const [limit = 0] = valuesIn(target, EffectSlot.HATES) ?? [Number.NaN];
  const isTurn = isEnemy(target) === (SRPGApp.history.curActionSide === Const.ACTOR_RELATION_ENEMY);
  if (!isAttack || Number.isNaN(limit) || !isOpposed(attacker, target) || isTurn) return;
  if (!limit || target.buff_hate_attack < limit) target.buff_hate_attack += 1;
};

/** Sets the damage of skills that do the same damage to every target. */
const fixDamage: Step = ({ action, attacker, gain, kind, isHit }) => {
  if (!isHit || (kind !== SkillEffect.FIXED_HARM && kind !== SkillEffect.HARM_BY_LEVEL)) return;
  gain.gain_hp = -action.skill!.hurt_num * (kind === SkillEffect.HARM_BY_LEVEL ? attacker.GetActorLv() : 1);
};

const WEARS = [
  ['weapon', 'weapon_exp_reduce', [1, 3]],
  ['coat', 'coat_exp_reduce', [2, 3]],
] as const;
const wearOut: Step = ({ action, attacker, target, gain, isAttack, isHit }) => {
  if (!isAttack || !isHit) return;
  const [mode = 0, loss = 0] = valuesIn(attacker, EffectSlot.WEARS_OUT) ?? [];
  const [backMode = 0, ownLoss = 0] = valuesIn(target, EffectSlot.WEARS_BACK) ?? [];
  for (const [piece, field, modes] of WEARS) {
    const counts = (value: number) => (modes as readonly number[]).includes(value);
    if (counts(mode) && target[piece].getGoodAttr()) gain[field] = -loss;
    if (counts(backMode) && attacker[piece].getGoodAttr() && action[field] >= 0) action[field] = -ownLoss;
  }
};

// ---------------------------------------------------------------- death

const spareTheDying: Step = ({ target, gain, isAttack, isHit }) => {
  if (isAttack && isHit && gain.border_on_death) gain.gain_hp = -(target.GetCurHp() - 1);
  if (!target.border_on_death) return;
  if (gain.gain_hp > 0) gain.state_poison = gain.border_on_death = 1;
  gain.gain_hp = Math.max(0, gain.gain_hp);
};
/** Saves a target from death by fully restoring its health and mana. This happens only once in a battle. */
const saveFromDeath: Step = (hit) => {
  const { target, gain } = hit;
  const [saves] = target.getSpecialEffectFromType(EffectType.SAVED_FROM_DEATH)[0] ?? [];
  const health = target.GetCurHp();
  if (!saves || target.is_used_relive || !hurts(hit) || gain.gain_hp + health > 0) return;
  target.is_used_relive = 1;
  gain.gain_hp = mostHp(target) - health;
  gain.gain_mp = mostMp(target) - target.GetCurMp();
};

const STEPS: readonly Step[] = [
  countKind,
  spreadHealth,
  useWeapon,
  pushHard,
  killAtOnce,
  helpDeveloper,
  hitHarder,
  hitAtLeast,
  bearByMana,
  keepToHealth,
  keepToMana,
  payMoney,
  tryToHit,
  tryStates,
  weaken,
  takeMoney,
  throwBack,
  countHatred,
  fixDamage,
  wearOut,
  spareTheDying,
  saveFromDeath,
];

export function resolveTarget(hit: Hit): void {
  for (const step of STEPS) step(hit);
}
