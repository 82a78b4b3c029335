/**
 * What belongs to a player's log-in ends with it, and nobody has to think of it:
 *
 *     static readonly getInstance = perLogin(() => new ShopController());   // an owner of which there is one
 *     const trip = valuesPerLogin(() => ({ goal: 0, steps: 0 }));           // values of a module
 *     staticsPerLogin(FormationsData);                                      // static fields of a class
 *
 * What the device, the account service or the program itself keeps says so with `lasting`. Owners of both kinds are
 * made when they are first asked for.
 */
import { DisplayNode } from '../engine/display/DisplayNode';
import { guarded } from '../engine/host/report';
import { timer } from '../engine/time/frames';

const forgets: (() => void)[] = [];
const stops = new Set<() => void>();
/** Stands for the running log-in: each gets a new object. */
let login = {};

/** Gives the one owner. */
export interface One<Owner> {
  (): Owner;
  /** The one that there is already, if any. */
  readonly now: () => Owner | null;
  /** For an owner that has ended by itself: whoever asks next gets a new one. */
  readonly forget: () => void;
}

/** One for the whole run, whoever plays. */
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

/** The record stays, and its values are made anew for the next player. */
export function valuesPerLogin<Values extends object>(make: () => Values): Values {
  const values = make();
  forgets.push(() => {
    for (const name of Object.keys(values)) delete values[name as keyof Values];
    Object.assign(values, make());
  });
  return values;
}

/** The same for the static fields of a class, which are for each player what they are now. */
export function staticsPerLogin(owner: object): void {
  const fields = new Map(Object.entries(owner).map(([name, value]) => [name, copyOf(value)]));
  forgets.push(() => {
    for (const [name, value] of fields) Object.assign(owner, { [name]: copyOf(value) });
  });
}

const copyOf = (value: unknown): unknown => (Array.isArray(value) ? structuredClone(value) : value);

/**
 * For what must stop at once when a log-in ends: timers that ask the server in its name, questions to its player. Its
 * open requests are never answered, so whoever waits for one begins anew. All else is still there until the next player
 * comes, since the last picture of the game may be.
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

/** Before anything of the next player comes. */
export function forgetLogin(): void {
  endLogin();
  for (const forget of forgets) guarded(forget);
}
