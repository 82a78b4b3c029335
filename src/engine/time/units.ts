/** Lengths of time in milliseconds, as timers and clocks count them. Counts of seconds have no names here. */
export const SECOND = 1000;
export const MINUTE = 60 * SECOND;
export const HOUR = 60 * MINUTE;
export const DAY = 24 * HOUR;

/** Scenes run in steps, whatever the screen does. */
export const STEPS_PER_SECOND = 60;
