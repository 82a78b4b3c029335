/** States that skills bring: those of one skill, and of any by chance. */

import { unbuilt } from '../unbuilt';
import type { HistoryActor } from '../unit/HistoryActor';
import type { ActionSingleGain } from './ActionSingleGain';

export const getRandomDebuffMagicid = unbuilt<() => number>();

export const getRandomBuffMagicid = unbuilt<() => number>();

export const setDebuffResult =
  unbuilt<(oppo_actor: HistoryActor, gain: ActionSingleGain, base_hp_hurt: number, magicId: number) => void>();

export const setBuffResult =
  unbuilt<(oppo_actor: HistoryActor, gain: ActionSingleGain, base_hp_hurt: number, magicId: number) => void>();
