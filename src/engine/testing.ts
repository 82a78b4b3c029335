/** Clocks and files that tests move by hand. Presses and keys come from `pointer` and `keys` themselves. */
import { host, replaceHost } from './host/host';
import { loader } from './loader/loader';
import { runFrame } from './time/frames';
import { type TimerHandle, TimerQueue } from './time/TimerQueue';

let hostTimers: TimerQueue | null = null;
let now = 0;

/** Puts the host's clock and timers under the control of `advance`; returns a function that ends it. */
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

/** Lets `ms` pass, in frames of a sixtieth of a second unless their number is given. */
export function advance(ms: number, frames = Math.max(1, Math.round((ms * 60) / 1000))): void {
  for (let frame = 0; frame < frames; frame++) {
    now += ms / frames;
    hostTimers?.advance(ms / frames);
    runFrame(ms / frames);
  }
}

/** A tap on a button or a picture that somebody can press. */
export const press = (target: { clicked(event: unknown): void }): void => target.clicked({ stopPropagation() {} });

/** Lets promises that are already settled run their continuations. */
export async function settle(): Promise<void> {
  for (let turn = 0; turn < 10; turn++) await Promise.resolve();
}

/**
 * Lets the loader read these files: texts and bytes as they are, pictures as `{ width, height }`, anything else as JSON.
 * Gives the list of the files that are read, as it grows.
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

/** Lets frames pass until every load has ended. */
export async function finishLoading(): Promise<void> {
  while (loader.busy) {
    await settle();
    advance(16, 1);
  }
}

export { host };
