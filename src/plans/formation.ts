/**
 * Positions of the nine cells on the ground before a battle, in pixels of its picture. The right column is the front.
 */

export const FIELD = { width: 1064, height: 760 } as const;
/** Centre of each column in the middle row. Each row is shifted by `LEAN` to the right of the row below it. */
const COLUMNS = [212, 532, 852] as const;
const LEAN = 30;
/** Upper edges of the boards in each row. */
const ROWS = [238, 411, 584] as const;

/**
 * A board, and its picture with side and shadow. `x` and `y` are the centre of the board's upper edge in the picture.
 */
export const BOARD = { width: 296, height: 148, picture: { width: 336, height: 176 }, x: 165, y: 3 } as const;
/** Position of a fighter's feet, from the board's upper left corner. */
export const FEET = { x: 58, y: 104 } as const;

/** Upper left corner of a board's picture. */
export function boardAt(place: number): { left: number; top: number } {
  const row = Math.floor(place / 3);
  return { left: COLUMNS[place % 3]! + LEAN * (1 - row) - BOARD.x, top: ROWS[row]! - BOARD.y };
}
