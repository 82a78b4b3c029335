/**
 * Timers on one clock, of two kinds. Keyed timers belong to an owner and a function; starting the same again replaces
 * the running one. Handles are independent and end only by `cancel`.
 */
import { host } from '../host/host';
import { guarded } from '../host/report';
import { SECOND, STEPS_PER_SECOND } from './units';

/** Frames count at most sixty times a second, so that what moves by frames doesn't race on faster displays. */
const FRAME = SECOND / STEPS_PER_SECOND;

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
  private sinceFrame = FRAME;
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
   * Calls back once a second with the number of seconds passed since the last call. A page in the background draws no
   * frames, so timers stop there. After an hour in the background, the next call gets 3600.
   */
  eachSecond(owner: unknown, callback: (seconds: number) => unknown): void {
    let countedUntil = host.now();
    const count = () => {
      const elapsed = Math.floor((host.now() - countedUntil) / SECOND);
      const seconds = Math.max(elapsed, 1);
      const isClockSetBack = elapsed < -1;
      countedUntil = isClockSetBack ? host.now() : countedUntil + seconds * SECOND;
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

  /**
   * Advances the clock by one frame. Each timer that is due runs once, in order of starting; missed periods are
   * dropped.
   */
  advance(ms: number): void {
    this.now += ms;
    this.sinceFrame = Math.min(this.sinceFrame + ms, 2 * FRAME);
    if (this.sinceFrame >= FRAME) {
      this.sinceFrame -= FRAME;
      this.frame += 1;
    }
    for (const timer of [...this.timers]) {
      const now = timer.inFrames ? this.frame : this.now;
      // Tolerance for rounding errors in added frame times.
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

  /** Registers a timer for an owner and function, and ends the previous one. */
  private keep(owner: unknown, callback: Callback, timer: TimerHandle): void {
    this.clear(owner, callback);
    const timers = this.keyed.get(owner) ?? new Map<Callback, TimerHandle>();
    timers.set(callback, timer);
    this.keyed.set(owner, timers);
  }
}
