/**
 * Gives each message about a player's money a number. Messages can arrive in another order, and the client believes the
 * one with the highest number. Pages stay open while the server restarts, so the numbers must never begin again.
 */
import { timeNow } from './clock';
import type { Store } from './Store';

/** Size of the range of numbers that each run of the server has for itself. No run uses it up. */
const RUN = 1e10;

let last = 0;

export const nextSerial = (): number => {
  last += 1;
  return last;
};

/**
 * Call this when the server starts. When an older copy of the players was put back, only the clock is ahead of all
 * numbers that open pages have seen.
 */
export function goOnNumbering(store: Store): void {
  const numbers = store.value('serials', () => ({ first: 0 }));
  numbers.first = Math.max(numbers.first + RUN, timeNow() * 1000);
  last = Math.max(last, numbers.first);
}
