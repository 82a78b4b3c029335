/** Logs for developers, which appear only when `GameConfig.debug` is set. `Common.log` always writes to the console. */
import { GameConfig } from './GameConfig';

export function log(...words: unknown[]): void {
  if (GameConfig.debug) console.log(...words);
}
