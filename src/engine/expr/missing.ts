/** Finds unknown names in a script without running it. */
import { type NamedValues, resolveName } from './index';
import { type Expression, ExpressionError, parse } from './parse';

/** Result of a call, which is known only when the script runs: its members can't be checked. */
const UNKNOWN = Symbol('unknown');

/** The names in the script that neither `scope` nor the objects reached through it have. */
export function missingNames(text: string, scope: NamedValues, self: unknown): string[] {
  const missing: string[] = [];
  const check = (expression: Expression): unknown => {
    switch (expression.kind) {
      case 'value':
        return expression.value;
      case 'this':
        return self;
      case 'name':
        return lookUp(null, expression.name);
      case 'list':
        expression.items.forEach(check);
        return UNKNOWN;
      case 'member': {
        const owner = check(expression.object);
        if (expression.key.kind === 'value' && owner !== UNKNOWN) return lookUp(owner, String(expression.key.value));
        check(expression.key);
        return UNKNOWN;
      }
      case 'call':
        check(expression.callee);
        expression.args.forEach(check);
        return UNKNOWN;
      case 'unary':
        check(expression.value);
        return UNKNOWN;
      case 'choice':
        [expression.test, expression.then, expression.otherwise].forEach(check);
        return UNKNOWN;
      case 'chain':
        [expression.first, ...expression.links.map(({ value }) => value)].forEach(check);
        return UNKNOWN;
    }
  };
  /**
   * Looks up a name in its owner, or in the scope when there is none. An empty member counts as unknown: it may be set
   * later.
   */
  const lookUp = (owner: unknown, name: string): unknown => {
    try {
      return resolveName(scope, owner, name) ?? UNKNOWN;
    } catch (error) {
      if (!(error instanceof ExpressionError)) throw error;
      missing.push(name);
      return UNKNOWN;
    }
  };
  try {
    parse(text, 'script').forEach(check);
  } catch (error) {
    if (!(error instanceof ExpressionError)) throw error;
    missing.push(error.message);
  }
  return missing;
}
