/** Counts what a player does in a day. All counters begin anew at midnight. */
import { midnight, switchToPeriod } from '../clock';
import { type Player, perPlayer } from '../Realm';

const newDay = () => ({ day: midnight(), counts: {} as Record<string, number> });
const counted = perPlayer('today', newDay);

/** Today's counters, by name. A missing one is 0. */
export const today = (player: Player): Record<string, number> =>
  switchToPeriod(counted(player), 'day', midnight(), newDay).counts;

/** Adds to one of today's counters, and returns its new value. A request that is refused takes that back. */
export function addToday(player: Player, name: string, times = 1): number {
  const counts = today(player);
  counts[name] = (counts[name] ?? 0) + times;
  return counts[name];
}
