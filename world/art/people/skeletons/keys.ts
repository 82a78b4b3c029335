/** Shorthands for movements that repeat. */
import type { NumberKey } from '../../../../src/engine/skeleton/format';

/** Swings from one value to another and back, `times` over. */
export const sway = (ms: number, from: number, to: number, times = 1): NumberKey[] => [
  [0, from],
  ...Array.from({ length: times }, (_, index): NumberKey[] => [
    [(ms * (index + 0.5)) / times, to],
    [(ms * (index + 1)) / times, from],
  ]).flat(),
];

/** Turns the four legs of an animal that walks. Opposite legs swing together. */
export const gait = (ms: number, swing: number) => ({
  nearFore: { rotation: sway(ms, -swing, swing, 2) },
  farHind: { rotation: sway(ms, -swing, swing, 2) },
  farFore: { rotation: sway(ms, swing, -swing, 2) },
  nearHind: { rotation: sway(ms, swing, -swing, 2) },
});

/** Stays at `from`, is at `value` between the times `reach` and `leave`, and returns by `end`. */
export const visit = (
  from: number,
  value: number,
  start: number,
  reach: number,
  leave: number,
  end: number,
): NumberKey[] => [
  [0, from],
  [start, from],
  [reach, value],
  [leave, value],
  [end, from],
];
