/** Replaces clock, timers and files in tests. For presses and keys, tests use `pointer` and `keys`. */
import { host, replaceHost } from './host/host';
import { loader } from './loader/loader';
import { runFrame } from './time/frames';
import { type TimerHandle, TimerQueue } from './time/TimerQueue';

let hostTimers: TimerQueue | null = null;
let now = 0;

/** Lets `advance` control the host's clock and timers. Returns a function that restores them. */
export function useTestClock(start = 1_700_000_000_000): () => void {
  const timers = new TimerQueue();
  hostTimers = timers;
  now = start;
  const restore = replaceHost({
    now: () => Math.round(now),
    clock: () => now - start,
    after: (ms, callback) => timers.after(ms, callback),
    every: (ms, callback) => timers.every(ms, callback),
    cancel: (handle) => timers.cancel(handle as TimerHandle),
  });
  return () => {
    restore();
    hostTimers = null;
  };
}

/** Lets `ms` pass, by default in frames of a sixtieth of a second. */
export function advance(ms: number, frames = Math.max(1, Math.round((ms * 60) / 1000))): void {
  for (let frame = 0; frame < frames; frame++) {
    now += ms / frames;
    hostTimers?.advance(ms / frames);
    runFrame(ms / frames);
  }
}

/** Clicks a button or a picture. */
export const press = (target: { clicked(event: unknown): void }): void => target.clicked({ stopPropagation() {} });

/** Lets the callbacks of settled promises run. */
export async function settle(): Promise<void> {
  for (let turn = 0; turn < 10; turn++) await Promise.resolve();
}

/**
 * Provides files for the loader: texts and bytes unchanged, pictures as `{ width, height }`, anything else as JSON.
 * Returns a growing list of the addresses that are read.
 */
export function serveFiles(files: Readonly<Record<string, unknown>>): string[] {
  const read: string[] = [];
  loader.readFile = async (address, form) => {
    read.push(address);
    if (!Object.hasOwn(files, address)) throw new Error('no such file');
    const file = files[address];
    return form === 'text' && typeof file !== 'string' ? JSON.stringify(file) : file;
  };
  return read;
}

/** Runs frames until all loads have ended. */
export async function finishLoading(): Promise<void> {
  while (loader.busy) {
    await settle();
    advance(16, 1);
  }
}

export { host };
