/** Counters that begin anew at midnight. */
import { owned, type Player } from '../Realm';

/** What the client counts down; 0 once the moment has come. */
export const secondsUntil = (time: number) => Math.max(0, Math.ceil((time - Date.now()) / 1000));

/** Midnight of the day on which a moment lies. */
export const midnight = (time = Date.now()) => new Date(time).setHours(0, 0, 0, 0);

const counted = owned('today', () => ({ day: midnight(), counts: {} as Record<string, number> }));

/** What the player has done today, by name; what is missing has not been done. */
export function today(player: Player): Record<string, number> {
  const kept = counted(player);
  if (kept.day !== midnight()) Object.assign(kept, { day: midnight(), counts: {} });
  return kept.counts;
}

export function countToday(player: Player, name: string, times = 1): number {
  const counts = today(player);
  counts[name] = (counts[name] ?? 0) + times;
  return counts[name];
}
