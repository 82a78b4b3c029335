/** Lists of whole numbers as the tables write them: joined by "&". */

/** Pieces without a number in front are left out, so that nothing else ever reaches a unit's statistics. */
export function readList(text: string | number | null | undefined): number[] {
  return String(text ?? '')
    .split('&')
    .map((piece) => Number.parseInt(piece, 10))
    .filter((value) => !Number.isNaN(value));
}

/** Groups of lists, joined by "|", end up in one. */
export const readGroups = (text: string): number[] => text.split('|').flatMap(readList);

/** The two numbers of a cool-down: rounds to wait, and the rhythm in which it may be used. */
export function readCooldown(text: string | number | null | undefined): [number, number] {
  const [wait = 1, rhythm = 1] = text && text !== '0' ? readList(text) : [];
  return [wait, rhythm];
}
