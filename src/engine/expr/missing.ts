/** Looks through a text for names that lead nowhere, without running it. */
import { reach, type Scope } from './index';
import { type Expression, ExpressionError, parse } from './parse';

/** Stands for the result of a call. It is known only when the text runs, so the search ends there. */
const UNKNOWN = Symbol('unknown');

/** The names that the text uses and that `scope`, or what stands behind its names, does not have. */
export function missingNames(text: string, scope: Scope, self: unknown): string[] {
  const missing: string[] = [];
  const lookThrough = (expression: Expression): unknown => {
    switch (expression.kind) {
      case 'value':
        return expression.value;
      case 'this':
        return self;
      case 'name':
        return behind(null, expression.name);
      case 'list':
        expression.items.forEach(lookThrough);
        return UNKNOWN;
      case 'member': {
        const owner = lookThrough(expression.object);
        if (expression.key.kind === 'value' && owner !== UNKNOWN) return behind(owner, String(expression.key.value));
        lookThrough(expression.key);
        return UNKNOWN;
      }
      case 'call':
        lookThrough(expression.callee);
        expression.args.forEach(lookThrough);
        return UNKNOWN;
      case 'unary':
        lookThrough(expression.value);
        return UNKNOWN;
      case 'choice':
        [expression.test, expression.then, expression.otherwise].forEach(lookThrough);
        return UNKNOWN;
      case 'chain':
        [expression.first, ...expression.links.map(({ value }) => value)].forEach(lookThrough);
        return UNKNOWN;
    }
  };
  /**
   * Looks a name up in its owner, or in the scope when there is none. A member that is empty now may be filled later.
   */
  const behind = (owner: unknown, name: string): unknown => {
    try {
      return reach(scope, owner, name) ?? UNKNOWN;
    } catch (error) {
      if (!(error instanceof ExpressionError)) throw error;
      missing.push(name);
      return UNKNOWN;
    }
  };
  try {
    parse(text, 'script').forEach(lookThrough);
  } catch (error) {
    if (!(error instanceof ExpressionError)) throw error;
    missing.push(error.message);
  }
  return missing;
}
