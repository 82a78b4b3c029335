/** Short ways to write movements that repeat. */
import type { NumberKey } from '../../../../src/engine/skeleton/format';

/** Swings between two values and ends as it began, `times` over. */
export const sway = (ms: number, from: number, to: number, times = 1): NumberKey[] => [
  [0, from],
  ...Array.from({ length: times }, (_, index): NumberKey[] => [
    [(ms * (index + 0.5)) / times, to],
    [(ms * (index + 1)) / times, from],
  ]).flat(),
];

/** The four legs of an animal that walks: opposite ones swing together. */
export const gait = (ms: number, swing: number, times = 2) => ({
  nearFore: { rotation: sway(ms, -swing, swing, times) },
  farHind: { rotation: sway(ms, -swing, swing, times) },
  farFore: { rotation: sway(ms, swing, -swing, times) },
  nearHind: { rotation: sway(ms, swing, -swing, times) },
});

/** Stays at a value, moves to another one for a while, and comes back. */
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
