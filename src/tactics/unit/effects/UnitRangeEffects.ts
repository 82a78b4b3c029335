/** Effects that a unit has on the tiles around it. */
import { isDrawn } from '../../../engine/base/random';
import { Const } from '../../Const';
import { opponentsOf } from '../../camps';
import { SRPGApp } from '../../SRPGApp';
import { AILMENT_NAMES, FIRST_AILMENT } from '../codes';
import type { HistoryActor } from '../HistoryActor';
import type { StateRangeEffects } from './StateRangeEffects';
import type { RangeEffect } from './UnitEffects';

/** For each ability, the lists of effects that raise it and that lower it. */
const LISTS: Readonly<Record<number, readonly [up: number, down?: number]>> = {
  [Const.ACTOR_ABILITY_POWER]: [Const.RANGE_ADD_POWER, Const.RANGE_REDUCE_POWER],
  [Const.ACTOR_ABILITY_INTELLEGENCE]: [Const.RANGE_ADD_INTELLEGENCE, Const.RANGE_REDUCE_INTELLEGENCE],
  [Const.ACTOR_ABILITY_DEFENCE]: [Const.RANGE_ADD_DEFENCE, Const.RANGE_REDUCE_DEFENCE],
  [Const.ACTOR_ABILITY_EXPLOSION]: [Const.RANGE_ADD_EXPLOSION, Const.RANGE_REDUCE_EXPLOSION],
  [Const.ACTOR_ABILITY_FORTUNE]: [Const.RANGE_ADD_FORTUNE, Const.RANGE_REDUCE_FORTUNE],
  [Const.ACTOR_ABILITY_SPEED]: [Const.RANGE_ADD_SPEED, Const.RANGE_REDUCE_SPEED],
  [Const.RANGE_BUFF_ADD_POWINT]: [Const.RANGE_ADD_POW_INTS, undefined],
};
/** Two kinds that only effects around a unit have: steps cost more there, and actions are limited. */
const [DEARER_STEPS, LIMITED_ACTIONS] = [959, 960];
/** Lists of effects that work in only one direction. */
const SINGLE: Readonly<Record<number, number>> = {
  [Const.RANGE_ADD_BUFF]: Const.RANGE_ADD_BUFF,
  [Const.RANGE_RECOVERY_BUFF]: Const.RANGE_RECOVERY_BUFF,
  [Const.RANGE_ADD_FRIEND_INJURY]: Const.RANGE_ADD_FRIEND_INJURY,
  [Const.ACTOR_BATTLE_HPUP]: Const.RANGE_ADD_HP,
  [Const.ACTOR_BATTLE_MPUP]: Const.RANGE_ADD_MP,
  [DEARER_STEPS]: Const.RANGE_ADD_MOVECONSUME,
  [LIMITED_ACTIONS]: Const.RANGE_RESTRICT_ACTION,
  [Const.RANGE_BUFF_REDUCE_SKILLHURT]: Const.RANGE_REDUCE_SKILLHURT,
  [Const.RANGE_BUFF_ADD_SKILLHURT]: Const.RANGE_ADD_SKILLHURT,
  [Const.RANGE_CANCONTROL_TOWER]: Const.RANGE_CONTROL_TOWER,
  [Const.RANGE_ADD_TOWERABILITY]: Const.RANGE_ADD_TOWER_ABILITY,
  [Const.RANGE_ADD_LAND_ABILITY]: Const.RANGE_KEEP_LAND,
  [Const.RANGE_BE_ATTACK_ADD_MP]: Const.RANGE_BEATTACKED_ADDMP,
  [Const.RANGE_ADD_HP_PRE_EFFECT]: Const.RANGE_ADD_HP_PRE,
  [Const.RANGE_ADD_MP_PRE_EFFECT]: Const.RANGE_ADD_MP_PRE,
};

const reaches = (caster: HistoryActor, { area }: RangeEffect, x: number, y: number) =>
  SRPGApp.trData.canRangeEffect(area - 1, caster.x, caster.y, x, y);

export const UnitRangeEffects = {
  getRangeEffectListByType(type: number, up: boolean): RangeEffect[] | undefined {
    const list = LISTS[type] ? LISTS[type][up ? 0 : 1] : SINGLE[type];
    return list === undefined ? undefined : this.mRangeEffectList.get(list);
  },
  /** Sum of the effects in a list that reach a tile. Each effect has its own chance. */
  getTotalRangeEffectByList(list: readonly RangeEffect[], dst_x: number, dst_y: number): number {
    let total = 0;
    for (const entry of list)
      if (reaches(this, entry, dst_x, dst_y) && Const.rand() % 100 < entry.probability) total += entry.value;
    return total;
  },
  getTotalRangeEffect(type: number, up: boolean, dst_x: number, dst_y: number): number {
    if (this.hide || !this.mRangeEffectList.size) return 0;
    const list = this.getRangeEffectListByType(type, up);
    return list ? this.getTotalRangeEffectByList(list, dst_x, dst_y) : 0;
  },
  getTotalRangeEffectDataList(type: number, up: boolean, dst_x: number, dst_y: number): number[] {
    const list = this.getRangeEffectListByType(type, up) ?? [];
    return list
      .filter((entry) => reaches(this, entry, dst_x, dst_y) && isDrawn(entry.probability))
      .map(({ value }) => value);
  },
  /** The strongest effect of this type that an opponent has on the unit's tile. */
  getEnemyRangeEffect(range_type: number, up: boolean): number {
    if (SRPGApp.history.game_state !== Const.GAME_STATE_BATTLE) return 0;
    const strengths = opponentsOf(this).map((other) => other.getTotalRangeEffect(range_type, up, this.x, this.y));
    return Math.max(0, ...strengths);
  },
  /** Adds the effects on ailments. There are no such effects yet, so nothing changes. */
  accumulateTotalStateRangeEffects(state: StateRangeEffects, up: boolean, dst_x: number, dst_y: number): void {
    AILMENT_NAMES.forEach((name, index) => {
      state[name] += this.getTotalRangeEffect(FIRST_AILMENT + index, up, dst_x, dst_y);
    });
  },
} satisfies ThisType<HistoryActor>;
