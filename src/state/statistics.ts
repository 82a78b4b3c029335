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

/** A zero for each statistic. */
export const eight = () => [0, 0, 0, 0, 0, 0, 0, 0];

/** An object with a value for each statistic: under its name, or with the ending "up" as `hpup`, `mpup` and so on. */
export const perStatistic = <Ending extends '' | 'up'>(
  ending: Ending,
  value: (name: keyof Eight, index: number) => number,
) =>
  Object.fromEntries(STATISTICS.map((name, index) => [`${name}${ending}`, value(name, index)])) as Record<
    `${keyof Eight}${Ending}`,
    number
  >;

/** Value in a piece of equipment that means: as in the table. */
export const AS_IN_TABLE = -1;
