/** The eight attributes of heroes, enemies and equipment, in the order of tables and records. */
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

/** Eight zeros, one for each attribute. */
export const eightZeros = () => [0, 0, 0, 0, 0, 0, 0, 0];

/** Creates an object with a value for each attribute. With the ending "up" the names are `hpup`, `mpup` and so on. */
export const perStatistic = <Ending extends '' | 'up'>(
  ending: Ending,
  value: (name: keyof Eight, index: number) => number,
) =>
  Object.fromEntries(STATISTICS.map((name, index) => [`${name}${ending}`, value(name, index)])) as Record<
    `${keyof Eight}${Ending}`,
    number
  >;

/** Value in a piece of equipment that refers to its table row. */
export const AS_IN_TABLE = -1;
