/** Comparisons of a value with a number, by the code that commands use: 0 at least, 1 less than, 2 equal. */
const COMPARISONS: readonly ((value: number, other: number) => boolean)[] = [
  (value, other) => value >= other,
  (value, other) => value < other,
  (value, other) => value === other,
];

export const holds = (value: number, comparison: number, other: number): boolean =>
  COMPARISONS[comparison]?.(value, other) ?? false;
