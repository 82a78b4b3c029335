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

/** When it is full again. */
export const fullAt = ({ count, since }: { count: number; since: number }) =>
  count < MOST_STAMINA ? since + (MOST_STAMINA - count) * POINT_EVERY : 0;
