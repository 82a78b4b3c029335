/** Paints everything while somebody plays or develops, and shows on the terminal how far it is. */
import { availableParallelism } from 'node:os';
import { Painter } from './Painter';

/** Cores that are left to the page and its server. */
const LEFT = 2;

/** Nothing is said where nobody watches. */
export function showProgress(done: number, all: number): void {
  if (process.stderr.isTTY)
    process.stderr.write(`\r\x1b[K${done < all ? `Pictures and sounds: ${done} of ${all}` : ''}`);
}

export function paintMeanwhile(): Painter {
  const painter = new Painter();
  const helpers = Math.max(1, availableParallelism() - LEFT);
  void painter.paintAll({ helpers, tell: showProgress }).then((plan) => {
    for (const [address] of plan?.states ?? []) {
      if (painter.failures.has(address)) console.error(`${address}: ${painter.failures.get(address)}`);
    }
  });
  return painter;
}
