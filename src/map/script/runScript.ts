/** Texts in map documents that call the game, and what a mistake in one of them does. */
import { run, type Scope, truth } from '../../engine/expr';
import { everywhere, inConditions, inLines } from './scope';

/** A bad line in a map's document costs that line, not the game. */
function attempt(text: unknown, scope: Scope, self: unknown): unknown {
  try {
    return run(String(text), scope, self);
  } catch (error) {
    console.error(`A script of this map failed: ${String(text).trim()}`, error);
    return undefined;
  }
}

export function runScriptLines(text: string, self: unknown): void {
  attempt(text, inLines, self);
}

export function scriptHolds(text: unknown, self: unknown): boolean {
  return truth(String(text), inConditions, self);
}

/** 0 when the text can't be worked out. */
export function scriptValue(text: unknown, self: unknown): unknown {
  return attempt(text, everywhere, self) ?? 0;
}

/** A route goes on whatever its script does. */
export function runRouteScript(text: unknown, self: unknown): void {
  truth(String(text), everywhere, self);
}
