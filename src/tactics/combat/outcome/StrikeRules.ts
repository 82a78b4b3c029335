/** Chances of deadly attacks, reflected ailments, and experience. */
import { Const } from '../../Const';
import { EffectType } from '../../data/effectIds';
import { SRPGApp } from '../../SRPGApp';
import { EffectSlot } from '../../unit/codes';
import type { HistoryActor } from '../../unit/HistoryActor';
import type { ActionGain } from '../ActionGain';
import { ActionSingleGain } from '../ActionSingleGain';
import type { BattleAI } from '../BattleAI';
import { AT_ONCE } from '../choice/PossibleActions';
import { ABILITIES, AILMENTS, markOfKind } from './marks';

const clamp = (value: number, minimum: number, maximum: number) => Math.min(Math.max(value, minimum), maximum);
/** Ratio of two abilities. In most editions it is rounded down. */
const ratio = (first: number, second: number) => {
  if (!second) return 3;
  return SRPGApp.modConst.DEADLY_AI ? first / second : Math.floor(first / second);
};
const explosionOf = (unit: HistoryActor) => unit.getRealAbility(Const.ACTOR_ABILITY_EXPLOSION, true);

/** Points by which a unit's innate ability exceeds that of the other unit, or 1 if the effect doesn't depend on it. */
export const leadOf = (dependsOnAbility: number, ability: number, otherAbility: number) =>
  dependsOnAbility ? clamp(ability - otherAbility, 1, 100) : 1;

export const StrikeRules = {
  /** Decides at random whether a normal attack is deadly. By default the first target of the action counts. */
  IsDeadlyAttack(oppo: HistoryActor | null = null): boolean {
    const attacker = this.curActor!;
    const { skill, good, gains } = this.mostGain!;
    const target = oppo ?? gains[0]?.oppo_actor;
    if (skill || good || !target) return false;
    const power = (unit: HistoryActor) => SRPGApp.trData.actors[unit.actor_id]?.power ?? 0;
    const [attackerPower, targetPower] = [power(attacker), power(target)];
    let chance = this.DeadlyProbability(explosionOf(attacker), explosionOf(target), attackerPower, targetPower);
    chance += attacker.good_deadliness_hit;
    for (const [percent = 0] of attacker.getSpecialEffectFromType(EffectType.DEADLIER))
      chance += (chance * percent) / 100;
    for (const [points = 0, dependsOnAbility = 0] of attacker.getSpecialEffectFromType(EffectType.DEADLY_BLOWS))
      chance += points * leadOf(dependsOnAbility, attackerPower, targetPower);
    return Const.rand() % 100 < chance;
  },
  DeadlyProbability(
    curActorExplosion: number,
    oppoActorExplosion: number,
    curActorProperty: number,
    oppoActorProperty: number,
  ): number {
    const x = ratio(curActorExplosion, oppoActorExplosion);
    const y = ratio(curActorProperty, oppoActorProperty);
    return Math.floor(clamp(x >= 2 ? 38 * x + 4 * y - 66 : 10 * x + 4 * y - 10, 1, 50));
  },
  CalculateProbability(curActorFortune: number, oppoActorFortune: number): number {
    const x = ratio(curActorFortune, oppoActorFortune);
    return Math.floor(clamp(x >= 2 ? 70 * x - 120 : 17 * x - 14, 1, 90));
  },

  /** Reflects changes and ailments to the attacker, unless the attack kills the target. */
  BounceAbnormalAttack(mostGain: ActionGain, actor: HistoryActor, gain: ActionSingleGain): void {
    const target = gain.oppo_actor!;
    const mode = target.good_effects[EffectSlot.BOUNCES]!;
    const names = [...(mode & 2 ? ABILITIES : []), ...(mode & 1 ? [...AILMENTS, 'state_weaked' as const] : [])];
    const reflectedNames = names.filter((name) => gain[name] < 0);
    for (const name of reflectedNames) gain[name] = 0;
    if (!reflectedNames.length || target.GetCurHp() + gain.gain_hp <= 0) return;
    const reflected = Object.assign(new ActionSingleGain(), {
      oppo_actor: actor,
      probability: 100,
      state_probability: 100,
    });
    for (const name of reflectedNames) reflected[name] = -1;
    mostGain.gains.push(reflected);
  },
  actorAddBuffState(gain: ActionSingleGain, buffid: number): void {
    const [name, step] = markOfKind(buffid) ?? [];
    if (name && step) gain[name] = step;
  },

  /** Sets the experience for an action. A higher level of the target gives more experience. */
  upDateExp(): void {
    const action = this.mostGain!;
    const target = action.gains[0]?.oppo_actor;
    if (!target || target.GetCurHp() === 0) return;
    const ahead = target.GetActorLv() - this.curActor!.GetActorLv();
    const { skill } = action;
    if (!skill) action.exp_get = clamp(8 + ahead, 1, 17);
    else if (SRPGApp.trData.hitArea[skill.use_region]?.length === AT_ONCE) action.exp_get = 10;
    else if (!skill.hurt_num) action.exp_get = clamp(10 + 2 * ahead, 2, 25);
    else action.exp_get = clamp(10 + 4 * ahead, 10, 80);
  },
} satisfies ThisType<BattleAI>;
