/** The numbers of a list like "12&15"; what is empty, no number or 0 names nothing. */
export const idsOf = (ids: string | number | null | undefined): number[] =>
  String(ids ?? '')
    .split('&')
    .map(Number)
    .filter((id) => id > 0);
