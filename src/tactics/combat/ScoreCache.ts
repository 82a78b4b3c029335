/** Scores of actions that were worked out before in the same choice. */

import { unbuilt } from '../unbuilt';
import type { ActionGain } from './ActionGain';

export const ScoreCache = unbuilt<{
  mostGainCacheGet(ori: ActionGain): { value: number } | null;
  mostGainCacheAdd(ori: ActionGain, value: number): void;
  mostGainCacheReset(): void;
}>();
