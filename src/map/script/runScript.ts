/** Texts in map documents that call the game, and what a mistake in one of them does. */
import { run, type Scope } from '../../engine/expr';
import { everywhere, inConditions, inLines } from './scope';

/** Many run at each step: one that fails is told once. */
const told = new Set<string>();

/** A bad line in a map's document costs that line, not the game. */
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

/** 0 when the text can't be worked out. */
export const scriptValue = (text: unknown, self: unknown): unknown => attempt(text, everywhere, self) ?? 0;

/** A route goes on whatever its script does. */
export function runRouteScript(text: unknown, self: unknown): void {
  attempt(text, everywhere, self);
}
