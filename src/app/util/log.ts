/**
 * For whoever looks for a fault: silent unless `GameConfig.debug` is set. What a player's console shall always tell goes
 * through `Common.log`.
 */
import { GameConfig } from '../start/GameConfig';

export function log(...words: unknown[]): void {
  if (GameConfig.debug) console.log(...words);
}
