/** Runs the scripts in map documents. An error in a script stops only that script. */
import { type NamedValues, run } from '../../engine/expr';
import { everywhere, inConditions, inLines } from './scope';

/** Scripts whose error has been logged. Many scripts run in every step, so each error is logged only once. */
const reportedScripts = new Set<string>();

/** Runs a script. Returns undefined if it fails. */
function tryToRun(given: unknown, scope: NamedValues, self: unknown): unknown {
  const text = String(given);
  try {
    return run(text, scope, self);
  } catch (error) {
    if (!reportedScripts.has(text)) console.error(`A script of this map failed: ${text.trim()}`, error);
    reportedScripts.add(text);
    return undefined;
  }
}

export function runScriptLines(text: string, self: unknown): void {
  tryToRun(text, inLines, self);
}

export const scriptHolds = (text: unknown, self: unknown): boolean => !!tryToRun(text, inConditions, self);

/** Result of a script; 0 if it has none or fails. */
export const scriptValue = (text: unknown, self: unknown): unknown => tryToRun(text, everywhere, self) ?? 0;

/** Runs a script of a route. If the script fails, the route still continues. */
export function runRouteScript(text: unknown, self: unknown): void {
  tryToRun(text, everywhere, self);
}
