/** Makes all pictures and sounds while the game runs, and shows the progress on the terminal. */
import { availableParallelism } from 'node:os';
import { Painter } from './Painter';

/** Number of cores that stay free for the page and its server. */
const LEFT = 2;

/** Shows the progress in one line. Output that goes into a file gets none. */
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
