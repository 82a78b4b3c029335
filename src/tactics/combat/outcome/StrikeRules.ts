/** Chances of deadly strikes, ailments that are thrown back, and experience. */
import { Const } from '../../Const';
import { EffectType } from '../../data/effectIds';
import { SRPGApp } from '../../SRPGApp';
import { EffectSlot } from '../../unit/codes';
import type { HistoryActor } from '../../unit/HistoryActor';
import type { ActionGain } from '../ActionGain';
import { ActionSingleGain } from '../ActionSingleGain';
import type { BattleAI } from '../BattleAI';
import { AT_ONCE } from '../choice/ActionLists';
import { ABILITIES, AILMENTS, markOfKind } from './marks';

const clamp = (value: number, least: number, most: number) => Math.min(Math.max(value, least), most);
/** Ratio of two abilities. In most editions it is rounded down. */
const ratio = (own: number, theirs: number) => {
  if (!theirs) return 3;
  return SRPGApp.modConst.DEADLY_AI ? own / theirs : Math.floor(own / theirs);
};
const explosionOf = (unit: HistoryActor) => unit.getRealAbility(Const.ACTOR_ABILITY_EXPLOSION, true);

/** Points by which a unit's inborn ability exceeds the other's. 1 if the effect doesn't depend on it. */
export const leadOf = (asks: number, own: number, theirs: number) => (asks ? clamp(own - theirs, 1, 100) : 1);

export const StrikeRules = {
  /** Draws whether a plain attack is deadly. Without a given target the first one of the action counts. */
  IsDeadlyAttack(oppo: HistoryActor | null = null): boolean {
    const attacker = this.curActor!;
    const { skill, good, gains } = this.mostGain!;
    const target = oppo ?? gains[0]?.oppo_actor;
    if (skill || good || !target) return false;
    const power = (unit: HistoryActor) => SRPGApp.trData.actors[unit.actor_id]?.power ?? 0;
    const [own, theirs] = [power(attacker), power(target)];
    let chance = this.DeadlyProbability(explosionOf(attacker), explosionOf(target), own, theirs);
    chance += attacker.good_deadliness_hit;
    for (const [percent = 0] of attacker.getSpecialEffectFromType(EffectType.DEADLIER))
      chance += (chance * percent) / 100;
    for (const [points = 0, asks = 0] of attacker.getSpecialEffectFromType(EffectType.DEADLY_BLOWS))
      chance += points * leadOf(asks, own, theirs);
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

  /** Throws changes and ailments back at the attacker, unless the blow kills the target. */
  BounceAbnormalAttack(mostGain: ActionGain, actor: HistoryActor, gain: ActionSingleGain): void {
    const target = gain.oppo_actor!;
    const mode = target.good_effects[EffectSlot.BOUNCES]!;
    const names = [...(mode & 2 ? ABILITIES : []), ...(mode & 1 ? [...AILMENTS, 'state_weaked' as const] : [])];
    const thrown = names.filter((name) => gain[name] < 0);
    for (const name of thrown) gain[name] = 0;
    if (!thrown.length || target.GetCurHp() + gain.gain_hp <= 0) return;
    const back = Object.assign(new ActionSingleGain(), { oppo_actor: actor, probability: 100, state_probability: 100 });
    for (const name of thrown) back[name] = -1;
    mostGain.gains.push(back);
  },
  actorAddBuffState(gain: ActionSingleGain, buffid: number): void {
    const [name, step] = markOfKind(buffid) ?? [];
    if (name && step) gain[name] = step;
  },

  /** Sets the experience for an action. The higher the target's level, the more there is to learn. */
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
