/** How commands compare a value with a number: 0 at least, 1 below, 2 equal. */
const COMPARISONS: readonly ((value: number, other: number) => boolean)[] = [
  (value, other) => value >= other,
  (value, other) => value < other,
  (value, other) => value === other,
];

export const holds = (value: number, comparison: number, other: number): boolean =>
  COMPARISONS[comparison]?.(value, other) ?? false;
