/** Small questions about units, effects and ground that all parts of the battle ask. */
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

export const raised = (value: number, percent: number): number => (value * (100 + percent)) / 100;
/** Draws whether something happens, by its chance in percent. */
export const happens = (percent: number): boolean => percent > 0 && Const.rand() % 100 < percent;

/** Values of the effect in a slot of the unit; undefined for an empty slot. */
export function valuesIn(unit: HistoryActor, slot: number): readonly number[] | undefined {
  const seid = unit.good_effects[slot];
  return seid ? valuesOf(seid) : undefined;
}
export const valuesOf = (seid: number): readonly number[] | undefined =>
  seid ? SRPGApp.trData.Init_seid[seid]?.special_effe : undefined;

/** Sum of all effects of a type that a unit has. */
export const sumOf = (holder: HistoryActor, type: number): number =>
  holder.getSpecialEffectFromType(type).reduce((sum, [first = 0]) => sum + first, 0);

const ANY_CLASS = 999;
/** Sum of all effects of a type against a class of jobs. They name the class or any class. */
export function againstClass(
  holder: HistoryActor,
  type: number,
  classId: number,
  any: number | null = ANY_CLASS,
): number {
  let sum = 0;
  for (const [wanted, percent = 0] of holder.getSpecialEffectFromType(type))
    if (wanted === classId + 1 || wanted === any) sum += percent;
  return sum;
}

/** Effects of a ground, a weather or an hour. Some are listed by their bare number, without `NO_EFFECT` added. */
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

/** Strength of a unit on a tile, in percent. */
export const fitnessAt = (unit: HistoryActor, x: number, y: number): number =>
  SRPGApp.trData.occupation_land_info[unit.occupation_id]?.[SRPGApp.history.getLandId(x, y)] ?? USUAL;

/** Least strength on this ground that an effect guarantees, in percent; 0 without one. */
export function homeFitness(unit: HistoryActor, x: number, y: number): number {
  const [ground, fitness = 0] = valuesIn(unit, EffectSlot.AT_HOME) ?? [];
  return ground && isGroundMeant(ground, SRPGApp.history.getLandId(x, y)) ? fitness : 0;
}

/** Class of the unit's job. */
export const classOf = (unit: HistoryActor): OccupationType => SRPGApp.trData.occu_types[unit.GetActorOccuType()]!;

/** Raises the damage by enemies to the least amount that the rules set. */
export function atLeast(attacker: HistoryActor, target: HistoryActor, gain_hp: number): number {
  if (!isEnemy(attacker) || gain_hp >= 0) return gain_hp;
  const { LOWEST_HURT_BYNUM, LOWEST_HURT_BYPERCENT } = SRPGApp.modConst;
  const share = (LOWEST_HURT_BYPERCENT * target.GetBaseHp()) / 100;
  return -Math.max(-gain_hp, LOWEST_HURT_BYNUM, share);
}

/** Keeps the largest change of a unit, for the bars and numbers that show while a target is chosen. */
export function preview(
  unit: HistoryActor,
  { gain_hp, gain_mp, probability }: { gain_hp: number; gain_mp: number; probability: number },
): void {
  if (Math.abs(gain_hp) <= Math.abs(unit.hp_gain)) return;
  unit.hp_gain = gain_hp;
  unit.mp_gain = gain_mp;
  unit.cur_probability = probability;
}
