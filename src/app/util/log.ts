/**
 * Logs for developers, silent unless `GameConfig.debug` is set. Lines that a player's console always shows go through
 * `Common.log`.
 */
import { GameConfig } from '../start/GameConfig';

export function log(...words: unknown[]): void {
  if (GameConfig.debug) console.log(...words);
}
