/**
 * Timers on one clock, in two families: keyed ones, where the same owner and function again replaces the running
 * timer, and handles, which never replace one another and end only by `cancel`.
 */
import { host } from '../host/host';
import { guarded } from '../host/report';
import { SECOND } from './units';

type Callback = (...args: never[]) => unknown;

export interface TimerHandle {
  readonly run: () => void;
  /** Length of one period, in milliseconds or in frames. */
  readonly period: number;
  readonly inFrames: boolean;
  readonly repeats: boolean;
  due: number;
  live: boolean;
}

export class TimerQueue {
  private now = 0;
  private frame = 0;
  private timers = new Set<TimerHandle>();
  private keyed = new Map<unknown, Map<Callback, TimerHandle>>();

  after(ms: number, run: () => void): TimerHandle {
    return this.add(run, ms, false, false);
  }

  every(ms: number, run: () => void): TimerHandle {
    return this.add(run, ms, false, true);
  }

  cancel(handle: TimerHandle | null | undefined): void {
    if (!handle) return;
    handle.live = false;
    this.timers.delete(handle);
  }

  once<A extends unknown[]>(ms: number, owner: unknown, callback: (...args: A) => unknown, ...args: A): void {
    this.replace(ms, owner, callback, args, false, false);
  }

  loop<A extends unknown[]>(ms: number, owner: unknown, callback: (...args: A) => unknown, ...args: A): void {
    this.replace(ms, owner, callback, args, false, true);
  }

  frameLoop<A extends unknown[]>(frames: number, owner: unknown, callback: (...args: A) => unknown, ...args: A): void {
    this.replace(frames, owner, callback, args, true, true);
  }

  /**
   * Calls back once a second, with the number of seconds that have gone by the clock since the last call. A page in the
   * background draws no frames, and timers stand still with them: after an hour there, the call gets 3600 at once.
   */
  eachSecond(owner: unknown, callback: (seconds: number) => unknown): void {
    let counted = host.now();
    const count = () => {
      const gone = Math.floor((host.now() - counted) / SECOND);
      const seconds = Math.max(gone, 1);
      const isPutBack = gone < -1;
      counted = isPutBack ? host.now() : counted + seconds * SECOND;
      callback.call(owner, seconds);
    };
    this.keep(owner, callback, this.add(count, SECOND, false, true));
  }

  clear(owner: unknown, callback: Callback): void {
    const timers = this.keyed.get(owner);
    this.cancel(timers?.get(callback));
    timers?.delete(callback);
    if (timers?.size === 0) this.keyed.delete(owner);
  }

  clearAll(owner: unknown): void {
    for (const handle of this.keyed.get(owner)?.values() ?? []) this.cancel(handle);
    this.keyed.delete(owner);
  }

  /** One frame of `ms`: each timer that is due runs once, in order of starting; missed periods are dropped. */
  advance(ms: number): void {
    this.now += ms;
    this.frame += 1;
    for (const timer of [...this.timers]) {
      const now = timer.inFrames ? this.frame : this.now;
      // Sums of frame lengths miss round numbers by a hair.
      if (!timer.live || timer.due > now + 1e-6) continue;
      const next = timer.due + timer.period;
      if (timer.repeats) timer.due = next > now ? next : now + timer.period;
      else this.cancel(timer);
      guarded(timer.run);
    }
  }

  private add(run: () => void, period: number, inFrames: boolean, repeats: boolean): TimerHandle {
    const length = Math.max(Number(period) || 0, inFrames ? 1 : 0);
    const due = (inFrames ? this.frame : this.now) + length;
    const handle: TimerHandle = { run, period: length, inFrames, repeats, due, live: true };
    this.timers.add(handle);
    return handle;
  }

  private replace<A extends unknown[]>(
    period: number,
    owner: unknown,
    callback: (...args: A) => unknown,
    args: A,
    inFrames: boolean,
    repeats: boolean,
  ): void {
    const run = () => {
      if (!repeats) this.clear(owner, callback);
      callback.apply(owner, args);
    };
    this.keep(owner, callback, this.add(run, period, inFrames, repeats));
  }

  /** Puts a timer in the place of the one that runs for the same owner and function. */
  private keep(owner: unknown, callback: Callback, timer: TimerHandle): void {
    this.clear(owner, callback);
    const timers = this.keyed.get(owner) ?? new Map<Callback, TimerHandle>();
    timers.set(callback, timer);
    this.keyed.set(owner, timers);
  }
}
