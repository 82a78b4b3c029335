/** The stamina that a team needs to search for enemies by itself. It comes back with time. */
import { correctFutureStart, timeNow } from '../clock';
import { type Player, perPlayer } from '../Realm';

export const MOST_STAMINA = 100;
const POINT_EVERY = 360_000;

const stamina = perPlayer('stamina', () => ({ count: MOST_STAMINA, since: timeNow() }), correctFutureStart);

/**
 * The present stamina. `since` is the time at which the last point came back. Looking at it changes nothing: a search
 * that runs still gets all that has come back since it began.
 */
export function staminaNow(player: Player): Readonly<ReturnType<typeof stamina>> {
  const { count, since } = stamina(player);
  const points = Math.floor((timeNow() - since) / POINT_EVERY);
  if (count + points >= MOST_STAMINA) return { count: MOST_STAMINA, since: timeNow() };
  return { count: count + points, since: since + points * POINT_EVERY };
}

/** Brings the stored stamina up to date, and returns it for changes. */
export const restedStamina = (player: Player) => Object.assign(stamina(player), staminaNow(player));

/**
 * Pays for the battles of a search that has run since the last call, and returns their number. Stamina that came back
 * meanwhile was spent, too. There is a limit to that, so a search ends after some hours.
 */
export function spendAllAlong(player: Player, cost: number, mostTimes: number): number {
  const record = stamina(player);
  const points = Math.min(MOST_STAMINA, Math.floor((timeNow() - record.since) / POINT_EVERY));
  const times = Math.min(mostTimes, Math.floor((record.count + points) / cost));
  record.count = Math.min(MOST_STAMINA, record.count + points - times * cost);
  // A point that was half restored is not lost. Otherwise many short searches would bring less than a long one.
  record.since = points < MOST_STAMINA ? record.since + points * POINT_EVERY : timeNow();
  return times;
}

/** The time at which the stamina is full; 0 when it is full now. */
export const fullAt = ({ count, since }: { count: number; since: number }) =>
  count < MOST_STAMINA ? since + (MOST_STAMINA - count) * POINT_EVERY : 0;
