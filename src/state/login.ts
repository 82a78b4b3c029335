/**
 * Owners and values that belong to a player's log-in end with it, and no feature has to think of it:
 *
 *     static readonly getInstance = perLogin(() => new ShopController());   // an owner of which there is one
 *     const trip = valuesPerLogin(() => ({ goal: 0, steps: 0 }));           // values of a module
 *     staticsPerLogin(FormationsData);                                      // static fields of a class
 *
 * Owners that outlive a log-in, because they belong to the device, the account service or the program itself, are made with
 * `lasting`. Both kinds are made when they are first asked for.
 */
import { DisplayNode } from '../engine/display/DisplayNode';
import { guarded } from '../engine/host/report';
import { timer } from '../engine/time/frames';

const forgets: (() => void)[] = [];
const stops = new Set<() => void>();
/** Stands for the running log-in: each log-in gets a new object. */
let login = {};

/** Gives the one owner of its kind. */
export interface One<Owner> {
  (): Owner;
  /** The owner if it has been made already, else null. */
  readonly now: () => Owner | null;
  /** Drops an owner that has ended by itself: the next call makes a new one. */
  readonly forget: () => void;
}

/** One owner for the whole run, through all log-ins. */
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

/** One owner for each log-in. When that ends, its timers stop and what it has brought onto the stage goes. */
export function perLogin<Owner extends object>(make: () => Owner): One<Owner> {
  const one = lasting(make);
  forgets.push(() => {
    const old = one.now();
    one.forget();
    if (old) clearAway(old);
  });
  return one;
}

function clearAway(old: object): void {
  timer.clearAll(old);
  for (const part of [...Object.values(old), old]) {
    if (part instanceof DisplayNode && !part.destroyed) guarded(() => part.destroy());
  }
}

/** Values of a module. The record stays the same object, and its values are made anew for the next player. */
export function valuesPerLogin<Values extends object>(make: () => Values): Values {
  const values = make();
  forgets.push(() => {
    for (const name of Object.keys(values)) delete values[name as keyof Values];
    Object.assign(values, make());
  });
  return values;
}

/** Does the same for the static fields of a class: each player begins with their present values. */
export function staticsPerLogin(owner: object): void {
  const fields = new Map(Object.entries(owner).map(([name, value]) => [name, copyOf(value)]));
  forgets.push(() => {
    for (const [name, value] of fields) Object.assign(owner, { [name]: copyOf(value) });
  });
}

const copyOf = (value: unknown): unknown => (Array.isArray(value) ? structuredClone(value) : value);

/**
 * Runs `stop` when a log-in ends: for timers that ask the server in its name, and questions to its player. Open requests of
 * an ended log-in are never answered, so code that waits for one has to begin anew. Everything else stays until the next
 * player comes, because the last picture of the game may still show.
 */
export function onLoginEnd(stop: () => void): void {
  stops.add(stop);
}

/** `const isSame = sameLogin()` tells later whether that log-in still runs. */
export function sameLogin(): () => boolean {
  const here = login;
  return () => here === login;
}

export function endLogin(): void {
  login = {};
  for (const stop of stops) guarded(stop);
}

/** Ends what belongs to the last log-in, before anything of the next player comes. */
export function forgetLogin(): void {
  endLogin();
  for (const forget of forgets) guarded(forget);
}
