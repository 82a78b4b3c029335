/** Caches the scores of actions during one choice, because the same action is often evaluated repeatedly. */
import type { ActionGain } from '../ActionGain';
import type { BattleAI } from '../BattleAI';

/** Values that identify an action. Actions with equal values have the same score on every tile. */
const ALIKE = [
  'actor_kill',
  'total_hp_hurt',
  'cur_hp_hurt',
  'need_back',
  'need_hp',
  'need_mp',
  'gain_hp',
  'gain_mp',
  'next_round_gain_hp',
] as const;

const keyOf = (action: ActionGain): string => {
  const { gains, hitPoint, skill, good } = action;
  const numbers = ALIKE.map((name) => action[name]);
  return [gains.length, hitPoint.x, hitPoint.y, skill?.skill_id, good?.good_id, ...numbers].join();
};

export const ScoreCache = {
  mostGainCacheGet(ori: ActionGain): { value: number } | null {
    return this.mostGainCache.get(keyOf(ori)) ?? null;
  },
  /** Stores a score, unless the action already has one. */
  mostGainCacheAdd(ori: ActionGain, value: number): void {
    const key = keyOf(ori);
    if (!this.mostGainCache.has(key)) this.mostGainCache.set(key, { value });
  },
  mostGainCacheReset(): void {
    this.mostGainCache.clear();
  },
} satisfies ThisType<BattleAI>;
