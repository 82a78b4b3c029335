/** Runs the scripts in map documents. A mistake in one of them costs that script, not the game. */
import { run, type Scope } from '../../engine/expr';
import { everywhere, inConditions, inLines } from './scope';

/** Scripts whose failure has been reported. Many run at each step, so each is reported once. */
const told = new Set<string>();

/** Runs a script; gives undefined when it fails. */
function attempt(given: unknown, scope: Scope, self: unknown): unknown {
  const text = String(given);
  try {
    return run(text, scope, self);
  } catch (error) {
    if (!told.has(text)) console.error(`A script of this map failed: ${text.trim()}`, error);
    told.add(text);
    return undefined;
  }
}

export function runScriptLines(text: string, self: unknown): void {
  attempt(text, inLines, self);
}

export const scriptHolds = (text: unknown, self: unknown): boolean => !!attempt(text, inConditions, self);

/** Value of a script; 0 when it has none or fails. */
export const scriptValue = (text: unknown, self: unknown): unknown => attempt(text, everywhere, self) ?? 0;

/** Runs a script of a route. The route goes on even when the script fails. */
export function runRouteScript(text: unknown, self: unknown): void {
  attempt(text, everywhere, self);
}
