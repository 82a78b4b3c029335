/** The numbers in a list like "12&15". Empty parts, words and 0 are left out. */
export const idsOf = (ids: string | number | null | undefined): number[] =>
  String(ids ?? '')
    .split('&')
    .map(Number)
    .filter((id) => id > 0);
