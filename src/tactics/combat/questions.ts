/** Short queries about units, effects and ground, for all parts of the battle. */
import { NO_EFFECT } from '../../state/ids';
import { Const } from '../Const';
import { isEnemy } from '../camps';
import { isGroundMeant } from '../data/ground';
import type { OccupationType, Seid } from '../data/records';
import { SRPGApp } from '../SRPGApp';
import { EffectSlot } from '../unit/codes';
import type { HistoryActor } from '../unit/HistoryActor';

const USUAL = 100;

export const mostHp = (unit: HistoryActor): number => unit.getTotalHpOrMp(Const.ACTOR_ABILITY_HPUP);
export const mostMp = (unit: HistoryActor): number => unit.getTotalHpOrMp(Const.ACTOR_ABILITY_MPUP);
export const hasLowHp = (unit: HistoryActor): boolean => unit.GetCurHp() < mostHp(unit) / 10;

export const raisedBy = (value: number, percent: number): number => (value * (100 + percent)) / 100;
/** Decides at random whether something with this chance in percent happens. */
export const happens = (percent: number): boolean => percent > 0 && Const.rand() % 100 < percent;

/** Values of the effect in this slot of the unit, or undefined for an empty slot. */
export function valuesIn(unit: HistoryActor, slot: number): readonly number[] | undefined {
  const seid = unit.good_effects[slot];
  return seid ? valuesOf(seid) : undefined;
}
export const valuesOf = (seid: number): readonly number[] | undefined =>
  seid ? SRPGApp.trData.Init_seid[seid]?.special_effe : undefined;

/** Sum of all effects of a type that a unit has. */
export const sumOfEffects = (holder: HistoryActor, type: number): number =>
  holder.getSpecialEffectFromType(type).reduce((sum, [first = 0]) => sum + first, 0);

const ANY_CLASS = 999;
/** Sum of all effects of a type that apply to this class of jobs. Each effect names one class or any class. */
export function againstClass(
  holder: HistoryActor,
  type: number,
  classId: number,
  any: number | null = ANY_CLASS,
): number {
  let sum = 0;
  for (const [jobClass, percent = 0] of holder.getSpecialEffectFromType(type))
    if (jobClass === classId + 1 || jobClass === any) sum += percent;
  return sum;
}

/** Effects of a ground, a weather or a time of day. Some are listed without the added `NO_EFFECT`. */
export function* effectsOf(row: { seid: readonly number[] } | undefined): Generator<Seid> {
  for (const id of row?.seid ?? []) {
    const effect = SRPGApp.trData.Init_seid[id < NO_EFFECT ? id + NO_EFFECT : id];
    if (effect) yield effect;
  }
}
export const currentWeather = () => SRPGApp.trData.weather[SRPGApp.history.cur_air];
export const currentHour = () => SRPGApp.trData.timeelem[SRPGApp.history.cur_time];

export const isOnMap = (x: number, y: number): boolean =>
  x >= 0 && y >= 0 && x < SRPGApp.history.map_width && y < SRPGApp.history.map_height;

/** Percentage of its strength that a unit has on this tile. */
export const fitnessAt = (unit: HistoryActor, x: number, y: number): number =>
  SRPGApp.trData.occupation_land_info[unit.occupation_id]?.[SRPGApp.history.getLandId(x, y)] ?? USUAL;

/** Minimum percentage that an effect guarantees on this ground, or 0 without such an effect. */
export function homeFitness(unit: HistoryActor, x: number, y: number): number {
  const [ground, fitness = 0] = valuesIn(unit, EffectSlot.AT_HOME) ?? [];
  return ground && isGroundMeant(ground, SRPGApp.history.getLandId(x, y)) ? fitness : 0;
}

/** Class of the unit's job. */
export const classOf = (unit: HistoryActor): OccupationType => SRPGApp.trData.occu_types[unit.GetActorOccuType()]!;

/** Raises damage by enemies to the minimum set by the rules. */
export function leastDamage(attacker: HistoryActor, target: HistoryActor, gain_hp: number): number {
  if (!isEnemy(attacker) || gain_hp >= 0) return gain_hp;
  const { LOWEST_HURT_BYNUM, LOWEST_HURT_BYPERCENT } = SRPGApp.modConst;
  const share = (LOWEST_HURT_BYPERCENT * target.GetBaseHp()) / 100;
  return -Math.max(-gain_hp, LOWEST_HURT_BYNUM, share);
}

/** Stores the largest change of a unit, which is displayed while the player chooses a target. */
export function keepForPreview(
  unit: HistoryActor,
  { gain_hp, gain_mp, probability }: { gain_hp: number; gain_mp: number; probability: number },
): void {
  if (Math.abs(gain_hp) <= Math.abs(unit.hp_gain)) return;
  unit.hp_gain = gain_hp;
  unit.mp_gain = gain_mp;
  unit.cur_probability = probability;
}
