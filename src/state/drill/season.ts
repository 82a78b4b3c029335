/** Weekly season of the ladder, from Saturday noon to Friday 10 a.m. Client and server use the same calculation. */
const FRIDAY = 5;
const SATURDAY = 6;
const OPENS = 12;
const CLOSES = 10;

/** Returns `hour` of the day that is `days` after `time`. */
const at = (time: number, days: number, hour: number): Date => {
  const day = new Date(time);
  return new Date(day.getFullYear(), day.getMonth(), day.getDate() + days, hour);
};

/** True during a season. Saturday noon itself does not belong to it. */
export function isSeasonOpen(time: number): boolean {
  const day = new Date(time).getDay();
  if (day === FRIDAY) return time < at(time, 0, CLOSES).getTime();
  return day !== SATURDAY || time > at(time, 0, OPENS).getTime();
}

/** The current season or, during the break, the next one. */
export function seasonAt(time: number): { start: Date; end: Date } {
  const day = new Date(time).getDay();
  const isOver = day === FRIDAY && !isSeasonOpen(time);
  const sinceSaturday = isOver ? -1 : (day + 1) % 7;
  const toFriday = isOver ? 7 : (12 - day) % 7;
  return { start: at(time, -sinceSaturday, OPENS), end: at(time, toFriday, CLOSES) };
}
