/** The eight statistics of heroes, enemies and equipment, in the order in which tables and records list them. */
import type { Eight } from './rows';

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
