/** Strength for searching enemies without the player's hand. It comes back by itself. */
import { putRight, timeNow } from '../clock';
import { owned, type Player } from '../Realm';

export const MOST_STAMINA = 100;
const POINT_EVERY = 360_000;

const stamina = owned('stamina', () => ({ count: MOST_STAMINA, since: timeNow() }), putRight);

/** What there is now; `since` is when the last point came back. */
export function restedStamina(player: Player) {
  const own = stamina(player);
  const points = Math.floor((timeNow() - own.since) / POINT_EVERY);
  own.since = own.count + points >= MOST_STAMINA ? timeNow() : own.since + points * POINT_EVERY;
  own.count = Math.min(MOST_STAMINA, own.count + points);
  return own;
}

/**
 * How often a team could do what costs so much, that has done it again and again since its strength was last looked at. What
 * comes back meanwhile counts, too, as long as a night: after that everybody is tired of it.
 */
export function spendAllAlong(player: Player, cost: number, mostTimes: number): number {
  const own = stamina(player);
  const points = Math.min(MOST_STAMINA, Math.floor((timeNow() - own.since) / POINT_EVERY));
  const times = Math.min(mostTimes, Math.floor((own.count + points) / cost));
  own.count = Math.min(MOST_STAMINA, own.count + points - times * cost);
  // The part of a point that has come back stays, so that many short searches rest as well as a long one.
  own.since = points < MOST_STAMINA ? own.since + points * POINT_EVERY : timeNow();
  return times;
}

/** When it is full again. */
export const fullAt = ({ count, since }: { count: number; since: number }) =>
  count < MOST_STAMINA ? since + (MOST_STAMINA - count) * POINT_EVERY : 0;
