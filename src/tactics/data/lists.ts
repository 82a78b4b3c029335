/** Reads lists of whole numbers as the tables write them, joined by "&". */

/**
 * Reads a list. Entries that don't begin with a number are left out, so that no other value reaches a unit's statistics.
 */
export function readList(text: string | number | null | undefined): number[] {
  return String(text ?? '')
    .split('&')
    .map((piece) => Number.parseInt(piece, 10))
    .filter((value) => !Number.isNaN(value));
}

/** Reads a cool-down: the rounds of rest after a use, and the number of which the round must be a multiple. */
export function readCooldown(text: string | number | null | undefined): [number, number] {
  const [wait = 1, rhythm = 1] = text && text !== '0' ? readList(text) : [];
  return [wait, rhythm];
}
