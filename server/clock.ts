/**
 * The server's clock. The server runs on a player's own machine, where the clock can be wrong by seconds or by months
 * until somebody puts it right, and where the time zone can change. Two things hold all the same:
 *
 * - A clock that was ahead and is put back takes nothing from a player, and gives him nothing twice.
 * - A clock that was behind and is put right looks as if that time had gone by. Things that began meanwhile end
 *   earlier.
 *
 * Three rules make it so:
 *
 * - A feature that keeps the start of something hands `correctFutureStart` to `perPlayer` or `perRealm` (`Realm.ts`).
 * - A feature that begins anew each day, week or season keeps a record for each of them: `switchToPeriod`. Things that
 *   a player does so many times a day are counted by `addToday` (`player/days.ts`).
 * - Days, weeks and seasons are compared for being the same, never for being later.
 */
import { host } from '../src/engine/host/host';
import { DAY, HOUR } from '../src/engine/time/units';

/** The present time in milliseconds. */
export const timeNow = (): number => host.now();

/** Midnight of the day on which a moment lies. */
export const midnight = (time = timeNow()): number => new Date(time).setHours(0, 0, 0, 0);

/** The same hour some days later. Adding 24 hours would be wrong when summer time begins or ends. */
export function dayAfter(time: number, days = 1): number {
  const day = new Date(time);
  return day.setDate(day.getDate() + days);
}

/** Whole days from one midnight to another. */
export const daysBetween = (from: number, to: number): number => Math.round((to - from) / DAY);

/** A Monday, so that rounds of whole weeks begin on Mondays. */
const FIRST_DAY = new Date(2024, 0, 1).getTime();

/**
 * Divides the calendar into rounds of equal length: the number of the present round, and the midnight
 * on which it began.
 */
export function presentRound(days: number): { number: number; begin: number } {
  const number = Math.floor(daysBetween(FIRST_DAY, midnight()) / days);
  return { number, begin: dayAfter(FIRST_DAY, number * days) };
}

/** For countdowns of the client; 0 once the moment has come. */
export const secondsUntil = (time: number): number => Math.max(0, Math.ceil((time - timeNow()) / 1000));

// -------------------------------------------------------------- starts and periods

/** Something that has begun, and mostly has an end. */
export interface Lasting {
  since: number;
  until?: number;
}

/**
 * Returns the start of something. If it lies in the future, the clock was put back. Then the result lies as far in the
 * past.
 */
export function begunAt(since: number): number {
  const now = timeNow();
  return now - Math.abs(now - since);
}

/** Moves a start that lies in the future into the past, and the end by the same time. */
export function correctFutureStart(lasting: Lasting): void {
  const ahead = lasting.since - begunAt(lasting.since);
  if (!(ahead > 0)) return;
  lasting.since -= ahead;
  if (lasting.until) lasting.until -= ahead;
}

/**
 * Number of records of other days, weeks or seasons that are kept. When the clock was put forward day by day and then
 * back, they are used again.
 */
const REMEMBERED = 7;

/**
 * Time from midnight on the Chatham Islands (UTC+13:45 in summer) to midnight at Greenwich. Midnight in Hawaii comes
 * less than a day after theirs, so a date has the same number in all time zones between them.
 */
const FIRST_MIDNIGHT = 13.75 * HOUR;

/**
 * Tells whether two values stand for the same day, week or season. A day or week is kept as a midnight, which is
 * another moment in each time zone, and a season as its number, which is small.
 */
export function isSamePeriod(first: number, second: number): boolean {
  const dateOf = (period: number) => (period > DAY ? Math.floor((period + FIRST_MIDNIGHT) / DAY) : period);
  return dateOf(first) === dateOf(second);
}

/** The record of the present day, week or season. `others` holds the records of earlier ones. */
type Running<Kept> = Kept & { others?: Kept[] };

/**
 * Makes `running` the record of a day, week or season: the one that was kept for it, or a fresh one. The member called
 * `name` says to which of them a record belongs.
 */
export function switchToPeriod<Name extends string, Kept extends Record<Name, number>>(
  running: Running<Kept>,
  name: Name,
  period: Kept[Name],
  fresh: () => Kept,
): Kept {
  const isMeant = (record: Kept) => isSamePeriod(record[name], period);
  if (!isMeant(running)) {
    const { others = [], ...last } = running;
    const match = others.find(isMeant);
    const rest = [last as unknown as Kept, ...others.filter((record) => record !== match)];
    for (const member of Object.keys(running)) delete running[member as keyof Kept];
    Object.assign(running, match ?? fresh(), { others: rest.slice(0, REMEMBERED) });
  }
  running[name] = period;
  return running;
}
