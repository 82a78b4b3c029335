/** The eight statistics in their order. */
import type { Eight } from '../../../state/rows';

export const STATISTICS = [
  'hp',
  'mp',
  'atk',
  'def',
  'ints',
  'intsdef',
  'burst',
  'fortune',
] as const satisfies (keyof Eight)[];

/** One for each of them. */
export const eight = () => [0, 0, 0, 0, 0, 0, 0, 0];
