/**
 * Objects and values that belong to a log-in. They are reset when it ends, and features need not care:
 *
 *     static readonly getInstance = perLogin(() => new ShopController());   // a single instance
 *     const trip = valuesPerLogin(() => ({ goal: 0, steps: 0 }));           // values of a module
 *     staticsPerLogin(FormationsData);                                      // static fields of a class
 *
 * Objects that outlive a log-in are created with `lasting`: those of the device, the account service or the program
 * itself. All of them are created at first use.
 */
import { DisplayNode } from '../engine/display/DisplayNode';
import { guarded } from '../engine/host/report';
import { timer } from '../engine/time/frames';

/** Functions that reset something for the next log-in. */
const resetters: (() => void)[] = [];
/** Functions that run as soon as a log-in ends. */
const stoppers = new Set<() => void>();
/** Identifies the current log-in: each one has a new object. */
let login = {};

/** Returns the single instance of a kind. */
export interface One<Owner> {
  (): Owner;
  /** The instance, or null if it has not been created yet. */
  readonly now: () => Owner | null;
  /** Drops the instance. The next call creates another one. */
  readonly forget: () => void;
}

/** Creates a single instance that stays until the program ends. */
export function lasting<Owner extends object>(make: () => Owner): One<Owner> {
  let owner: Owner | null = null;
  const get = () => {
    owner ??= make();
    return owner;
  };
  return Object.assign(get, {
    now: () => owner,
    forget: () => {
      owner = null;
    },
  });
}

/** Creates an instance for each log-in. Afterwards its timers are stopped and its nodes destroyed. */
export function perLogin<Owner extends object>(make: () => Owner): One<Owner> {
  const current = lasting(make);
  resetters.push(() => {
    const old = current.now();
    current.forget();
    if (old) clearAway(old);
  });
  return current;
}

function clearAway(old: object): void {
  timer.clearAll(old);
  for (const part of [...Object.values(old), old]) {
    if (part instanceof DisplayNode && !part.destroyed) guarded(() => part.destroy());
  }
}

/** Values of a module, reset for each log-in. The object itself stays the same. */
export function valuesPerLogin<Values extends object>(make: () => Values): Values {
  const values = make();
  resetters.push(() => {
    for (const name of Object.keys(values)) delete values[name as keyof Values];
    Object.assign(values, make());
  });
  return values;
}

/** Resets the static fields of a class for each log-in to the values that they have now. */
export function staticsPerLogin(owner: object): void {
  const fields = new Map(Object.entries(owner).map(([name, value]) => [name, copyOf(value)]));
  resetters.push(() => {
    for (const [name, value] of fields) Object.assign(owner, { [name]: copyOf(value) });
  });
}

const copyOf = (value: unknown): unknown => (Array.isArray(value) ? structuredClone(value) : value);

/**
 * Runs `stop` as soon as a log-in ends. Use it for timers that send requests, and for dialogs. Requests that are still
 * open are never answered. Everything else is reset later, when the next player logs in, because the game may still be
 * visible until then.
 */
export function onLoginEnd(stop: () => void): void {
  stoppers.add(stop);
}

/** Returns a function that tells later whether the log-in is still the same. */
export function sameLogin(): () => boolean {
  const thisLogin = login;
  return () => thisLogin === login;
}

export function endLogin(): void {
  login = {};
  for (const stop of stoppers) guarded(stop);
}

/** Resets everything that belongs to the last log-in, before the next player's data arrive. */
export function forgetLogin(): void {
  endLogin();
  for (const forget of resetters) guarded(forget);
}
