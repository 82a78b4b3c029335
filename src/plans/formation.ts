/**
 * Places of the nine cells on the ground before the battle, in pixels of its picture. The front column is the right
 * one.
 */

export const FIELD = { width: 1064, height: 760 } as const;
/** Middle of each column in the middle row, and how far the next row further away lies to the right. */
const COLUMNS = [212, 532, 852] as const;
const LEAN = 30;
/** Upper edges of the boards that the rows stand on. */
const ROWS = [238, 411, 584] as const;

/** A board with the room that its side and its shadow take; `x` and `y` tell where its upper edge has its middle. */
export const BOARD = { width: 296, height: 148, picture: { width: 336, height: 176 }, x: 165, y: 3 } as const;
/** Place of a fighter's feet on the board, from its upper left corner. */
export const FEET = { x: 58, y: 104 } as const;

/** Upper left corner of a board's picture. */
export function boardAt(place: number): { left: number; top: number } {
  const row = Math.floor(place / 3);
  return { left: COLUMNS[place % 3]! + LEAN * (1 - row) - BOARD.x, top: ROWS[row]! - BOARD.y };
}
