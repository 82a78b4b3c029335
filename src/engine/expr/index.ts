/**
 * Evaluates texts that come with data: formulas of the tables and script lines of the maps. A text can reach only the
 * names that it is given, plain data, and members that a class exposes.
 */
import type { AnyClass } from '../base/registry';
import { type Expression, ExpressionError, type Mode, parse } from './parse';

export { ExpressionError } from './parse';

export type NamedValues = Readonly<Record<string, unknown>>;
type Compiled = (scope: NamedValues, self: unknown) => unknown;
// biome-ignore lint/suspicious/noExplicitAny: what a name holds shows only when the text runs
type Callable = (...args: any[]) => unknown;

const NUMBER_OPERATIONS = new Map<string, Callable>([
  ['floor', Math.floor],
  ['ceil', Math.ceil],
  ['round', (value: number) => Math.floor(value + 0.5)],
  ['abs', Math.abs],
  ['min', Math.min],
  ['max', Math.max],
  ['pow', Math.pow],
]);

/** Members through which a text could reach the program itself. */
const FORBIDDEN = new Set(
  (
    'constructor prototype __proto__ __defineGetter__ __defineSetter__ __lookupGetter__ __lookupSetter__ ' +
    'caller callee arguments call apply bind'
  ).split(' '),
);

const LIST_OPERATIONS = new Set(['indexOf', 'includes', 'slice', 'join']);

/**
 * Members that texts may read. The key is a class's prototype for members of its instances, the class itself for static
 * ones.
 */
const exposed = new Map<object, Set<string>>();

/** Lets texts read these members of the class's instances, or static ones when `asClass` is set. */
export function expose(target: AnyClass, names: readonly string[], asClass = false): void {
  const key = asClass ? target : target.prototype;
  exposed.set(key, new Set([...(exposed.get(key) ?? []), ...names]));
}

/** Prototypes whose instances also expose their plain fields. */
const withFields = new WeakSet<object>();

/**
 * Exposes a class to scripts: all methods that it and its base classes declare, up to and without `until`, and the
 * plain fields of its instances. An object in such a field is exposed only if its own class is.
 */
export function exposeAll(target: AnyClass, until?: AnyClass): void {
  for (
    let prototype = target.prototype;
    prototype && prototype !== Object.prototype && prototype !== until?.prototype;
  ) {
    const names = Object.getOwnPropertyNames(prototype).filter((name) => !FORBIDDEN.has(name));
    exposed.set(prototype, new Set([...(exposed.get(prototype) ?? []), ...names]));
    withFields.add(prototype);
    prototype = Object.getPrototypeOf(prototype);
  }
}

/** Exposes the static members of a class or a record of functions, except those in `closed`. */
export function exposeStatics(target: object, closed: readonly string[] = []): void {
  const names = new Set<string>();
  for (
    let owner = target;
    typeof owner === 'function' && owner !== Function.prototype;
    owner = Object.getPrototypeOf(owner)
  ) {
    for (const name of Object.getOwnPropertyNames(owner)) if (!FORBIDDEN.has(name)) names.add(name);
  }
  for (const name of closed) names.delete(name);
  exposed.set(target, names);
}

function isPlain(value: object): boolean {
  const prototype = Object.getPrototypeOf(value);
  return prototype === null || prototype === Object.prototype;
}

/** True when the classes of `value` expose the member or, without a name, any member. */
function isExposed(value: object, name?: string): boolean {
  for (let prototype = Object.getPrototypeOf(value); prototype; prototype = Object.getPrototypeOf(prototype)) {
    const names = exposed.get(prototype);
    if (names && (name === undefined || names.has(name))) return true;
    if (name !== undefined && withFields.has(prototype) && Object.hasOwn(value, name)) return true;
  }
  return false;
}

function memberName(key: unknown): string {
  const name = String(requirePlainValue(key));
  if (FORBIDDEN.has(name)) throw new ExpressionError(`"${name}" is out of reach`);
  return name;
}

/** Reads a member. Plain records and lists may lack it; anything else that is not exposed throws. */
function readMember(object: unknown, name: string, mode: Mode): unknown {
  const values = object as Record<string, unknown>;
  if (typeof object === 'string' || Array.isArray(object)) {
    if (name === 'length' || /^\d+$/.test(name)) return values[name];
    if (mode === 'script' && LIST_OPERATIONS.has(name)) return values[name];
  } else if (typeof object === 'function') {
    if (exposed.get(object)?.has(name)) return values[name];
  } else if (typeof object === 'object' && object !== null) {
    if (isPlain(object)) return Object.hasOwn(object, name) ? values[name] : undefined;
    if (isExposed(object, name)) return values[name];
  }
  throw new ExpressionError(`"${name}" is out of reach`);
}

/**
 * Refuses functions as values: a text can only call them. Classes that expose members are allowed, because a member's
 * name follows.
 */
function asValue(value: unknown): unknown {
  if (typeof value === 'function' && !exposed.has(value)) throw new ExpressionError('an operation is no value');
  return value;
}

/** Allows data and objects of exposed classes as arguments and list items; throws for anything else. */
function requirePassable(value: unknown): unknown {
  if (typeof value !== 'function') {
    if (typeof value !== 'object' || value === null) return value;
    if (Array.isArray(value) || isPlain(value) || isExposed(value)) return value;
  }
  throw new ExpressionError('an object of the program can not be passed on');
}

/** Throws when an operand is an object, since an operator would run the object's own code. */
function requirePlainValue(value: unknown): never {
  if ((typeof value === 'object' && value !== null) || typeof value === 'function') {
    throw new ExpressionError('an object is neither a number nor a text');
  }
  return value as never;
}

/** Compares like `==`, except that an object equals only itself. */
function equal(a: unknown, b: unknown): boolean {
  const objects = (typeof a === 'object' && a !== null) || (typeof b === 'object' && b !== null);
  return objects ? a === b : a == b;
}

const OPERATORS: Readonly<Record<string, (a: unknown, b: unknown) => unknown>> = {
  '+': (a, b) => (requirePlainValue(a) as number) + (requirePlainValue(b) as number),
  '-': (a, b) => requirePlainValue(a) - requirePlainValue(b),
  '*': (a, b) => requirePlainValue(a) * requirePlainValue(b),
  '/': (a, b) => requirePlainValue(a) / requirePlainValue(b),
  '%': (a, b) => requirePlainValue(a) % requirePlainValue(b),
  '<': (a, b) => requirePlainValue(a) < requirePlainValue(b),
  '<=': (a, b) => requirePlainValue(a) <= requirePlainValue(b),
  '>': (a, b) => requirePlainValue(a) > requirePlainValue(b),
  '>=': (a, b) => requirePlainValue(a) >= requirePlainValue(b),
  '==': equal,
  '!=': (a, b) => !equal(a, b),
  '===': (a, b) => a === b,
  '!==': (a, b) => a !== b,
};

function compile(expression: Expression, mode: Mode): Compiled {
  switch (expression.kind) {
    case 'value':
      return () => expression.value;
    case 'this':
      return (_, self) => self;
    case 'name': {
      const { name } = expression;
      if (FORBIDDEN.has(name)) throw new ExpressionError(`"${name}" is out of reach`);
      return (scope) => {
        if (!Object.hasOwn(scope, name)) throw new ExpressionError(`unknown name "${name}"`);
        return asValue(scope[name]);
      };
    }
    case 'list': {
      const items = expression.items.map((item) => compile(item, mode));
      return (scope, self) => items.map((item) => requirePassable(item(scope, self)));
    }
    case 'member': {
      const object = compile(expression.object, mode);
      const name = compileName(expression.key, mode);
      return (scope, self) => asValue(readMember(object(scope, self), name(scope, self), mode));
    }
    case 'call':
      return compileCall(expression, mode);
    case 'unary': {
      const value = compile(expression.value, mode);
      if (expression.operator === '!') return (scope, self) => !value(scope, self);
      const sign = expression.operator === '-' ? -1 : 1;
      return (scope, self) => sign * requirePlainValue(value(scope, self));
    }
    case 'choice': {
      const test = compile(expression.test, mode);
      const then = compile(expression.then, mode);
      const otherwise = compile(expression.otherwise, mode);
      return (scope, self) => (test(scope, self) ? then(scope, self) : otherwise(scope, self));
    }
    case 'chain':
      return compileChain(expression, mode);
  }
}

function compileName(key: Expression, mode: Mode): (scope: NamedValues, self: unknown) => string {
  if (key.kind === 'value') {
    const name = memberName(key.value);
    return () => name;
  }
  const value = compile(key, mode);
  return (scope, self) => memberName(value(scope, self));
}

function compileChain({ first, links }: Extract<Expression, { kind: 'chain' }>, mode: Mode): Compiled {
  const start = compile(first, mode);
  const steps = links.map(({ operator, value }) => ({ work: OPERATORS[operator]!, value: compile(value, mode) }));
  const { operator } = links[0]!;
  if (operator === '&&' || operator === '||') {
    // "&&" ends at the first false value, "||" at the first true one.
    const ending = operator === '||';
    return (scope, self) => {
      let result = start(scope, self);
      for (let index = 0; index < steps.length && !!result !== ending; index++) {
        result = steps[index]!.value(scope, self);
      }
      return result;
    };
  }
  if (steps.length === 1) {
    const [{ work, value }] = steps as [(typeof steps)[0]];
    return (scope, self) => work(start(scope, self), value(scope, self));
  }
  return (scope, self) => {
    let result = start(scope, self);
    for (let index = 0; index < steps.length; index++) {
      const { work, value } = steps[index]!;
      result = work(result, value(scope, self));
    }
    return result;
  };
}

function compileCall({ callee, args }: Extract<Expression, { kind: 'call' }>, mode: Mode): Compiled {
  const values = args.map((arg) => compile(arg, mode));
  const operation = numberOperation(callee);
  if (callee.kind === 'name') {
    const { name } = callee;
    const calculate = operation && compileNumberCall(operation, values);
    if (mode === 'formula' && !calculate) throw new ExpressionError('a formula calls only the operations on numbers');
    return (scope, self) => {
      const isInScope = Object.hasOwn(scope, name);
      if (calculate && !isInScope) return calculate(scope, self);
      const method = mode === 'script' && isInScope ? scope[name] : undefined;
      if (typeof method !== 'function') throw new ExpressionError(`"${name}" is no operation`);
      return method(...values.map((value) => requirePassable(value(scope, self))));
    };
  }
  if (operation) return compileNumberCall(operation, values);
  if (mode === 'formula' || callee.kind !== 'member') throw new ExpressionError('there is no operation to call');
  const object = compile(callee.object, mode);
  const name = compileName(callee.key, mode);
  return (scope, self) => {
    const owner = object(scope, self);
    const method = readMember(owner, name(scope, self), mode);
    if (typeof method !== 'function') throw new ExpressionError('there is no operation to call');
    return Reflect.apply(
      method,
      owner,
      values.map((value) => requirePassable(value(scope, self))),
    );
  };
}

/** Calls with one or two arguments avoid an array: formulas run thousands of times. */
function compileNumberCall(operation: Callable, values: readonly Compiled[]): Compiled {
  const [first, second] = values;
  if (first && values.length === 1) return (scope, self) => operation(requirePlainValue(first(scope, self)));
  if (first && second && values.length === 2) {
    return (scope, self) => operation(requirePlainValue(first(scope, self)), requirePlainValue(second(scope, self)));
  }
  return (scope, self) => operation(...values.map((value) => requirePlainValue(value(scope, self))));
}

/** Looks up an operation on numbers, written with or without "Math.". */
function numberOperation(callee: Expression): Callable | undefined {
  if (callee.kind === 'name') return NUMBER_OPERATIONS.get(callee.name);
  const named = callee.kind === 'member' && callee.object.kind === 'name' && callee.object.name === 'Math';
  return named && callee.key.kind === 'value' ? NUMBER_OPERATIONS.get(String(callee.key.value)) : undefined;
}

const cache = { formula: new Map<string, Compiled>(), script: new Map<string, Compiled>() };
/** When the cache is full, the oldest text is dropped and parsed again if needed. */
const CACHED_TEXTS = 5000;

/** Compiles a text and caches the result. An invalid text gives a function that throws its error at every call. */
function compiled(text: string, mode: Mode): Compiled {
  const texts = cache[mode];
  const cached = texts.get(text);
  if (cached) return cached;
  const result = build(text, mode);
  if (texts.size >= CACHED_TEXTS) texts.delete(texts.keys().next().value!);
  texts.set(text, result);
  return result;
}

function build(text: string, mode: Mode): Compiled {
  try {
    const parts = parse(text, mode).map((expression) => compile(expression, mode));
    if (parts.length === 1) return parts[0]!;
    return (scope, self) => parts.reduce<unknown>((_, part) => part(scope, self), undefined);
  } catch (error) {
    return () => {
      throw error;
    };
  }
}

/** The result of a formula, or `none` when it is not a finite number. Errors are thrown. */
export function calculate(text: unknown, scope: NamedValues, none: number): number {
  if (typeof text === 'number') return Number.isFinite(text) ? text : none;
  const value = compiled(String(text ?? ''), 'formula')(scope, undefined);
  const result = typeof value === 'boolean' || typeof value === 'string' ? Number(value) : value;
  return typeof result === 'number' && Number.isFinite(result) ? result : none;
}

/** Like `calculate`, but also returns `fallback` for an invalid formula. */
export function number(text: unknown, scope: NamedValues = {}, fallback = 0): number {
  try {
    return calculate(text, scope, fallback);
  } catch {
    return fallback;
  }
}

/** True when a script condition holds. An invalid one counts as false. */
export function isTrue(text: string, scope: NamedValues = {}, self?: unknown): boolean {
  try {
    return !!compiled(String(text), 'script')(scope, self);
  } catch {
    return false;
  }
}

/** Runs a script and returns the value of its last expression. `self` is what "this" stands for. Errors are thrown. */
export function run(text: string, scope: NamedValues = {}, self?: unknown): unknown {
  return compiled(String(text), 'script')(scope, self);
}

/**
 * Looks up a name as a script does: as a member of `owner` or, without an owner, as a name of the scope or an operation
 * on numbers.
 */
export function resolveName(scope: NamedValues, owner: unknown, name: string): unknown {
  if (owner !== null) return readMember(owner, memberName(name), 'script');
  if (Object.hasOwn(scope, name)) return scope[name];
  if (name === 'Math' || NUMBER_OPERATIONS.has(name)) return undefined;
  throw new ExpressionError(`unknown name "${name}"`);
}
