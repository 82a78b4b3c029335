/**
 * Numbers what players are told of their money: replies and news may reach them in another order, and the newest total
 * counts. Pages stay open while the server starts anew, so the numbers go on from run to run, whatever the clock shows.
 */
import { timeNow } from './clock';
import type { Store } from './Store';

/** More than the replies of one run. */
const RUN = 1e10;

let last = 0;

export const nextSerial = (): number => {
  last += 1;
  return last;
};

/** Belongs into the beginning of each run. */
export function goOnNumbering(store: Store): void {
  const numbers = store.value('serials', () => ({ first: timeNow() * 1000 }));
  numbers.first += RUN;
  last = Math.max(last, numbers.first);
}
