/** Random numbers that depend only on the place, so that pictures drawn piece by piece fit together. */

/** A random number from 0 up to 1 for a place with whole numbers. */
export function chanceAt(x: number, y: number, seed = 0): number {
  let hash = (Math.imul(x | 0, 374761393) + Math.imul(y | 0, 668265263) + Math.imul(seed | 0, 615349270)) | 0;
  hash = Math.imul(hash ^ (hash >>> 13), 1274126177);
  hash = Math.imul(hash ^ (hash >>> 16), 0x85ebca6b);
  return ((hash ^ (hash >>> 13)) >>> 0) / 2 ** 32;
}

/** Returns a function that gives random numbers from 0 up to 1, always the same ones for a seed. */
export function chances(seed: number): () => number {
  let state = Math.imul(seed, 2654435761) | 0;
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let hash = Math.imul(state ^ (state >>> 15), 1 | state);
    hash = (hash + Math.imul(hash ^ (hash >>> 7), 61 | hash)) ^ hash;
    return ((hash ^ (hash >>> 14)) >>> 0) / 2 ** 32;
  };
}

const eased = (share: number) => share * share * (3 - 2 * share);

/** Remainder of a value within a period, never below 0. Without a period it is the value itself. */
export const wrapped = (value: number, period: number) => (period ? ((value % period) + period) % period : value);

/** Height of soft random hills at a point, from 0 to 1. A hill is about 1 wide; with a period, they repeat after it. */
export function hills(x: number, y: number, seed: number, periodX = 0, periodY = periodX): number {
  const [left, top] = [Math.floor(x), Math.floor(y)];
  const [x0, x1] = [wrapped(left, periodX), wrapped(left + 1, periodX)];
  const [y0, y1] = [wrapped(top, periodY), wrapped(top + 1, periodY)];
  const [right, down] = [eased(x - left), eased(y - top)];
  const upper = chanceAt(x0, y0, seed) * (1 - right) + chanceAt(x1, y0, seed) * right;
  const lower = chanceAt(x0, y1, seed) * (1 - right) + chanceAt(x1, y1, seed) * right;
  return upper + (lower - upper) * down;
}

/** Height of soft hills with smaller hills on them, from 0 to 1. Clouds, patches and uneven edges come from it. */
export function clouded(x: number, y: number, seed: number, periodX = 0, periodY = periodX): number {
  return (
    hills(x, y, seed, periodX, periodY) * 0.57 +
    hills(x * 2 + 9, y * 2 + 5, seed + 1, periodX * 2, periodY * 2) * 0.29 +
    hills(x * 4 + 3, y * 4 + 7, seed + 2, periodX * 4, periodY * 4) * 0.14
  );
}
