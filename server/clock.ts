/**
 * What time it is for everybody here, and what becomes of times that were kept under another date. The server stands on a
 * player's own machine: its clock goes wrong by seconds, by hours and by months, ahead and behind, and is put right again.
 * Nobody loses anything by that, waits for a date that was never his, or is given something twice:
 *
 * - What has begun ahead of now has lasted a while all the same. `owned` and `shared` (`Realm.ts`) put it right for all
 *   features that name their times there.
 * - What begins anew with each day, week or season has a record for each of them, and finds it again: `turnTo`. What a
 *   player does in a day is counted by `today` (`player/days.ts`).
 * - Days, weeks and seasons are compared for being the same, never for being later.
 */
import { host } from '../src/engine/host/host';
import { DAY, HOUR, MINUTE } from '../src/engine/time/units';

/** Milliseconds. */
export const timeNow = (): number => host.now();

/** Midnight of the day on which a moment lies. */
export const midnight = (time = timeNow()): number => new Date(time).setHours(0, 0, 0, 0);

/** The same hour so many days later: a day has 23 or 25 hours when summer time begins or ends. */
export function dayAfter(time: number, days = 1): number {
  const day = new Date(time);
  return day.setDate(day.getDate() + days);
}

/** Whole days from one midnight to another. */
export const daysBetween = (from: number, to: number): number => Math.round((to - from) / DAY);

/** A Monday. */
const FIRST_DAY = new Date(2024, 0, 1).getTime();

/** The rounds of so many days that follow one another: the number of the present one, and the midnight on which it begins. */
export function roundOf(days: number): { number: number; begin: number } {
  const number = Math.floor(daysBetween(FIRST_DAY, midnight()) / days);
  return { number, begin: dayAfter(FIRST_DAY, number * days) };
}

/** What the client counts down; 0 once the moment has come. */
export const secondsUntil = (time: number): number => Math.max(0, Math.ceil((time - timeNow()) / 1000));

// -------------------------------------------------------------- what lasts

/** Something that has begun, and mostly has an end. */
export interface Lasting {
  since: number;
  until?: number;
}

/** Nobody knows how long something has lasted that was begun ahead of now: it counts for as long as the clock was wrong. */
export function begunAt(since: number): number {
  const now = timeNow();
  return now - Math.abs(now - since);
}

export function putRight(one: Lasting): void {
  const ahead = one.since - begunAt(one.since);
  if (!(ahead > 0)) return;
  one.since -= ahead;
  if (one.until) one.until -= ahead;
}

// -------------------------------------------------------------- what begins anew

/** Whoever puts the clock forward day by day, and back again, finds so many of them. */
const REMEMBERED = 7;

/**
 * Days and months are named after the moment in which they begin. On a machine that has come to another time zone that is
 * another one, and the day is the same. Rounds have numbers, of which each is another one.
 */
export function isSame(one: unknown, other: unknown): boolean {
  const apart = Math.abs(Number(one) - Number(other));
  return one === other || (apart >= 15 * MINUTE && apart < 11.5 * HOUR);
}

/** What runs now, and what was kept for other days, weeks or seasons. */
type Running<Kept> = Kept & { others?: Kept[] };

/**
 * Makes a record that of another day, week or season, by the member that tells its own: the one that was kept for it, or a
 * fresh one.
 */
export function turnTo<Kept extends object, Name extends keyof Kept>(
  running: Running<Kept>,
  name: Name,
  period: Kept[Name],
  fresh: () => Kept,
): Kept {
  if (isSame(running[name], period)) return Object.assign(running, { [name]: period });
  const { others = [], ...last } = running;
  const known = others.find((one) => isSame(one[name], period));
  const rest = [last as unknown as Kept, ...others.filter((one) => one !== known)];
  return Object.assign(running, known ?? fresh(), { [name]: period, others: rest.slice(0, REMEMBERED) });
}
