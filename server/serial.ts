/**
 * Numbers what players are told of their money: replies and news may reach them in another order, and the newest total
 * counts. Grows over restarts too.
 */
let last = 0;

export function nextSerial(): number {
  last = Math.max(last + 1, Date.now() * 1000);
  return last;
}
