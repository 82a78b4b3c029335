/** The best action from one tile. */

import { unbuilt } from '../unbuilt';
import type { ActionGain } from './ActionGain';

export const PointSearch = unbuilt<{
  GeneratePointMostGain(index: number): ActionGain;
  GeneratePointMostGainOnlyAddHp(index: number): ActionGain;
}>();
