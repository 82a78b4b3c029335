/** Counters that begin anew at midnight. Whatever happens so many times a day is counted here. */
import { midnight, turnTo } from '../clock';
import { owned, type Player } from '../Realm';

const newDay = () => ({ day: midnight(), counts: {} as Record<string, number> });
const counted = owned('today', newDay);

/** What the player has done today, by name; what is missing has not been done. */
export const today = (player: Player): Record<string, number> =>
  turnTo(counted(player), 'day', midnight(), newDay).counts;

export function countToday(player: Player, name: string, times = 1): number {
  const counts = today(player);
  counts[name] = (counts[name] ?? 0) + times;
  return counts[name];
}
