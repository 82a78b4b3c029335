/** Parses lists of whole numbers, which the tables join by "&". */

/**
 * Parses a list. Entries that don't start with a number are skipped, so that no invalid value gets into a unit's
 * statistics.
 */
export function readList(text: string | number | null | undefined): number[] {
  return String(text ?? '')
    .split('&')
    .map((piece) => Number.parseInt(piece, 10))
    .filter((value) => !Number.isNaN(value));
}

/** Parses a cool-down: the number of rounds after a use, and the interval of rounds in which the skill works. */
export function readCooldown(text: string | number | null | undefined): [number, number] {
  const [wait = 1, rhythm = 1] = text && text !== '0' ? readList(text) : [];
  return [wait, rhythm];
}
