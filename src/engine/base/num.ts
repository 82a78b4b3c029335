/** Rounding, limits and formats of numbers. */

/** Drops the fraction and wraps to a signed 32-bit integer. */
export function int32(value: number): number {
  return value | 0;
}

export function roundHalfUp(value: number): number {
  return Math.floor(value + 0.5);
}

/** Rounds to two decimal places. Sums of fractions have rounding errors. */
export function roundToHundredths(value: number): number {
  return Math.round(value * 100) / 100;
}

/** Removes the tiny errors that come from adding tenths. */
export function withoutRoundingError(value: number): number {
  return Number(value.toFixed(6));
}

/**
 * Moves a value towards its target by one of several equal steps. `stepsLeft` includes this one; the last step reaches
 * the target exactly.
 */
export function stepTowards(value: number, target: number, stepsLeft: number): number {
  return (value * (stepsLeft - 1) + target) / stepsLeft;
}

/** The number that a text begins with ("12级" is 12); anything else gives `fallback`. */
export function leadingNumber(value: unknown, fallback = 0): number {
  const number = typeof value === 'number' ? value : Number.parseFloat(String(value));
  return Number.isFinite(number) ? number : fallback;
}

export function clamp(value: number, min: number, max: number): number {
  return Math.min(Math.max(value, min), max);
}

/** Remainder that is never negative: -1 becomes `size` - 1. */
export function modulo(value: number, size: number): number {
  return ((value % size) + size) % size;
}

/** Writes a number for clocks and file names: 7 becomes "07". */
export function twoDigits(value: number): string {
  return String(value).padStart(2, '0');
}

export function zeros(count: number): number[] {
  return new Array(count).fill(0);
}
