/** What a unit spreads over the tiles around it. */

import { unbuilt } from '../unbuilt';
import type { StateRangeEffects } from './StateRangeEffects';
import type { RangeEffect } from './UnitEffects';

export const UnitRangeEffects = unbuilt<{
  getRangeEffectListByType(type: number, up: boolean): RangeEffect[] | undefined;
  getTotalRangeEffectByList(list: readonly RangeEffect[], dst_x: number, dst_y: number): number;
  getTotalRangeEffect(type: number, up: boolean, dst_x: number, dst_y: number): number;
  getTotalRangeEffectDataList(type: number, up: boolean, dst_x: number, dst_y: number): number[];
  getEnemyRangeEffect(range_type: number, up: boolean): number;
  accumulateTotalStateRangeEffects(state: StateRangeEffects, up: boolean, dst_x: number, dst_y: number): void;
}>();
