/** Compares two actions: by rules, or in one edition by a score. */
import { Const } from '../../Const';
import { isEnemy, isOnField, isOpposed } from '../../camps';
import { SRPGApp } from '../../SRPGApp';
import type { HistoryActor } from '../../unit/HistoryActor';
import { Way } from '../../unit/ways';
import type { ActionGain } from '../ActionGain';
import type { ActionSingleGain } from '../ActionSingleGain';
import type { BattleAI } from '../BattleAI';
import { ABILITIES, AILMENTS } from '../outcome/marks';
import { fitnessAt, hasLowHp, mostHp, mostMp } from '../questions';

/** Value of `actor_only_move` for a unit that can still move, but not act. */
export const ONLY_MOVES = 2;

/** A skill that the computer always prefers in one edition, unless the target is already confused. */
const WANTED = { skill_id: 42, score: 2000 };
const WORTHLESS = -1;
/** Larger than any squared distance that matters. */
const FAR = 1000;

/** Factors by which ailments reduce the score of a unit. */
const WORTH = {
  state_weaked: 0.4,
  state_puzzle: 0.5,
  state_blind: 0.6,
  state_obfuscation: 0.6,
  state_poison: 0.8,
  state_palsy: 0.7,
  state_stun: 0.7,
} as const;
const WEIGHTS = [
  [Const.ACTOR_ABILITY_POWER, 1.5],
  [Const.ACTOR_ABILITY_INTELLEGENCE, 1.5],
  [Const.ACTOR_ABILITY_EXPLOSION, 0.5],
  [Const.ACTOR_ABILITY_DEFENCE, 0.8],
  [Const.ACTOR_ABILITY_FORTUNE, 0.5],
] as const;

const STEPS = ABILITIES.filter((name) => name !== 'state_speed');
const ILLS = [...AILMENTS, 'state_weaked'] as const;

const firstTarget = ({ gains }: ActionGain): HistoryActor | null => gains[0]?.oppo_actor ?? null;
const shareOf = (current: number, maximum: number) => (maximum > 0 ? current / maximum : 1);
const closeness = (squared: number) => 1 / (squared + 1);
const squared = (x: number, y: number, unit: { x: number; y: number }) => (x - unit.x) ** 2 + (y - unit.y) ** 2;

const TAKEN = [
  'gains',
  'skill',
  'good',
  'actor_kill',
  'total_hp_hurt',
  'cur_hp_hurt',
  'need_back',
  'need_hp',
  'need_mp',
  'gain_hp',
  'gain_mp',
  'deadly_attack',
  'next_round_gain_hp',
  'exp_get',
  'weapon_exp_get',
] as const;

/** Copies the better action into the best one so far. */
export function copyBetter<Name extends keyof ActionGain>(
  best: ActionGain,
  better: ActionGain,
  index: number,
  more: readonly Name[],
): void {
  for (const name of [...TAKEN, ...more]) Object.assign(best, { [name]: better[name] });
  best.point = { ...better.point };
  best.hitPoint = { ...better.hitPoint };
  best.moveIndex = index;
}

/**
 * Health that an action restores. Healing beyond the missing health counts as 0; with `forget` it is also set to 0 in
 * the action itself.
 */
export function healedBy({ gains }: ActionGain, forget: boolean): number {
  let sum = 0;
  for (const gain of gains) {
    const missing = mostHp(gain.oppo_actor!) - gain.oppo_actor!.GetCurHp();
    const overflows = gain.gain_hp > 0 && missing <= gain.gain_hp;
    if (overflows && forget) gain.gain_hp = 0;
    sum += overflows ? 0 : Math.abs(gain.gain_hp);
  }
  return sum;
}

export const Comparison = {
  UpdateMostGain(mostGain: ActionGain, curGain: ActionGain, index: number): void {
    // Our world switches off both newer comparisons, so the last line is used.
    const { BRAVOK_AI, OPEN_NEW_AI_LOGIC } = SRPGApp.modConst;
    if (BRAVOK_AI) this.UpdateMostGain_new(mostGain, curGain, index);
    else if (OPEN_NEW_AI_LOGIC) this.NewUpdateMostGain(mostGain, curGain, index);
    else if (this.isBetter(mostGain, curGain)) copyBetter(mostGain, curGain, index, ['reboundBuffId']);
  },

  // -------------------------------------------------------------- by rules

  /** The attack with which the first target would respond. */
  answerTo(action: ActionGain): ActionGain | null {
    const target = firstTarget(action);
    const { x, y } = this.curActor!;
    return target && this.GetAttackGain(target.x, target.y, x, y, target, false);
  },
  isBetter(best: ActionGain, action: ActionGain): boolean {
    if (this.curActor!.actor_only_move === ONLY_MOVES) return false;
    if (action.actor_kill > best.actor_kill) return true;
    const [bestTarget, newTarget] = [firstTarget(best), firstTarget(action)];
    // An attack would wake an unconscious unit, so other targets are preferred.
    if (bestTarget?.state_obfuscation && newTarget) return true;
    if (bestTarget && !bestTarget.state_obfuscation && newTarget?.state_obfuscation) return false;
    return action.actor_kill === best.actor_kill && this.hurtsMore(best, action);
  },
  hurtsMore(best: ActionGain, action: ActionGain): boolean {
    const isInDanger = hasLowHp(this.curActor!);
    if (action.next_round_gain_hp > best.next_round_gain_hp && isInDanger) return true;
    let isBetter = action.gains.some((gain) => gain.gain_hp !== 0 && hasLowHp(gain.oppo_actor!));
    // In the totals, healing is negative damage. The action itself is changed, and from now on contains the useful part
    // of its healing.
    if (action.total_hp_hurt < 0) action.total_hp_hurt = action.cur_hp_hurt = healedBy(action, true);

    const worth = ({ total_hp_hurt, next_round_gain_hp }: ActionGain) => total_hp_hurt + next_round_gain_hp;
    const after = (candidate: ActionGain) => worth(candidate) - (this.answerTo(candidate)?.total_hp_hurt ?? 0);
    if (action.need_back < best.need_back && action.total_hp_hurt > 0)
      return isBetter || isInDanger || !best.gains.length || after(best) <= worth(action);

    const difference = action.total_hp_hurt - best.total_hp_hurt;
    if (difference > 0 || (difference === 0 && action.cur_hp_hurt > best.cur_hp_hurt)) isBetter = true;
    if (action.next_round_gain_hp > best.next_round_gain_hp && action.total_hp_hurt > 0) isBetter = true;
    if (!isBetter || !action.need_back || !best.gains.length || !action.gains.length) return isBetter;
    return (best.need_back ? after(best) : worth(best)) < after(action);
  },

  // -------------------------------------------------------------- by score

  UpdateMostGain_new(mostGain: ActionGain, curGain: ActionGain, index: number): void {
    if (this.CaculateActionGainValue(curGain) > this.CaculateActionGainValue(mostGain))
      copyBetter(mostGain, curGain, index, ['reboundBuffId']);
  },

  CaculateActionGainValue(action: ActionGain): number {
    const unit = this.curActor!;
    const target = firstTarget(action);
    const cached = this.mostGainCacheGet(action);
    let score = cached?.value ?? 0;
    let isReal = score > 0;
    if (!cached) {
      if (action.skill?.skill_id === WANTED.skill_id && !target?.state_puzzle) {
        score = WANTED.score;
        this.mostGainCacheAdd(action, score);
      } else if (target?.good_invisible) score = WORTHLESS;
      else {
        score = this.sumOfGains(action);
        isReal = score > 0;
        const { point, next_round_gain_hp, need_hp, need_mp } = action;
        if (isReal)
          score +=
            (this.CaculateHistoryActorValue(unit) * fitnessAt(unit, point.x, point.y)) / 300 + next_round_gain_hp;
        score -= need_hp + need_mp / 3;
        if (score < 0) score = WORTHLESS;
        this.mostGainCacheAdd(action, score);
      }
    }
    return isReal ? score + this.closenessOf(action, target) : score;
  },
  sumOfGains(action: ActionGain): number {
    const [answer] = (action.need_back && this.answerTo(action)?.gains) || [];
    const hurt = answer ? Math.abs(answer.gain_hp) * answer.probability : 0;
    return action.gains.reduce(
      (sum, gain, index) => sum + this.CaculateActionSingalGainValue(gain, index ? 0 : hurt),
      0,
    );
  },
  /** Closeness to a target, at most 1. It decides between actions with equal scores. */
  closenessOf(action: ActionGain, target: HistoryActor | null): number {
    const unit = this.curActor!;
    const { x, y } = action.point;
    const movesToAttack = unit.ai_type === Way.ATTACKS;
    if (target && isOpposed(unit, target)) return movesToAttack ? closeness(squared(x, y, target)) : 0;
    return closeness(
      movesToAttack ? this.CaculateNearestOpposedActorDistanceByActionGain(action) : squared(x, y, unit),
    );
  },

  CaculateActionSingalGainValue(gain: ActionSingleGain, back_hurt: number): number {
    const target = gain.oppo_actor!;
    const health = target.GetCurHp();
    const [maximum, mostMana] = [mostHp(target), mostMp(target)];
    const again = gain.action_again ? 2 : 1;
    const isDying = shareOf(health, maximum) < 0.2;
    const kills = gain.gain_hp * again + health <= 0;
    if (gain.gain_hp > 0) gain.gain_hp = Math.min(gain.gain_hp, maximum - health);
    if (gain.gain_mp > 0) gain.gain_mp = Math.min(gain.gain_mp, mostMana - target.GetCurMp());

    const chance = (gain.probability / 100) * again;
    const worth = () => this.CaculateHistoryActorValue(target);
    let score = kills
      ? chance * worth() * 6
      : chance * (Math.abs(gain.gain_hp) + Math.abs(gain.gain_mp) / 2) - back_hurt;
    if (!kills && back_hurt && score <= 0) score = 1;
    if (isDying && gain.gain_hp > 0) score += worth() / 2;
    score += this.CaculateStateEffectValue(gain);
    if (gain.gain_hp < 0 && target.state_obfuscation && !kills) score *= isDying ? 0.6 : 0.3;
    return score;
  },
  CaculateHistoryActorValue(unit: HistoryActor): number {
    const fitness = fitnessAt(unit, unit.x, unit.y) / 100;
    let worth = 0;
    for (const [ability, weight] of WEIGHTS) worth += unit.getRealAbility(ability, true) * fitness * weight;
    worth /= WEIGHTS.length;
    worth *= Math.max(Math.sqrt(shareOf(unit.GetCurHp(), mostHp(unit))), 0.3);
    worth *= Math.max(Math.sqrt(shareOf(unit.GetCurMp(), mostMp(unit))), 0.6);
    for (const [name, factor] of Object.entries(WORTH)) if (unit[name as keyof typeof WORTH]) worth *= factor;
    return worth;
  },
  /** Change of the unit's score by new states. It is always positive. */
  CaculateStateEffectValue(gain: ActionSingleGain): number {
    const unit = gain.oppo_actor!;
    const names = [...STEPS, ...ILLS];
    if (names.every((name) => !gain[name])) return 0;
    const before = this.CaculateHistoryActorValue(unit);
    const oldStates = names.map((name) => unit[name]);
    for (const name of STEPS) unit[name] = fun1(gain[name], unit[name]);
    for (const name of ILLS) unit[name] = fun2(gain[name], unit[name]);
    const after = this.CaculateHistoryActorValue(unit);
    names.forEach((name, index) => {
      unit[name] = oldStates[index]!;
    });
    return Math.abs(after - before);
  },

  // -------------------------------------------------------------- squared distances

  CaculateNearestActorDistanceBySide(x: number, y: number, battleSide: readonly HistoryActor[]): number {
    let nearest = FAR;
    for (const unit of battleSide)
      if (isOnField(unit) && !unit.good_invisible) nearest = Math.min(nearest, squared(x, y, unit));
    return nearest;
  },
  CaculateNearestOpposedActorDistanceByActionGain({ point: { x, y } }: ActionGain): number {
    const { battleOwn, battleFriend, battleEnemy } = SRPGApp.history;
    const sides = isEnemy(this.curActor!) ? [battleOwn, battleFriend] : [battleEnemy];
    return Math.min(...sides.map((side) => this.CaculateNearestActorDistanceBySide(x, y, side)));
  },
} satisfies ThisType<BattleAI>;

/** Applies a change to an ability's level, which stays between -1 and 1. */
export function fun1(change: number, step: number): number {
  if (change > 0 && step < 1) return step + 1;
  return change < 0 && step > -1 ? step - 1 : step;
}
/** Applies a change to an ailment. 1 means ill, 0 means healthy. */
export function fun2(change: number, ill: number): number {
  if (change > 0 && ill === 1) return 0;
  return change < 0 && ill === 0 ? 1 : ill;
}
