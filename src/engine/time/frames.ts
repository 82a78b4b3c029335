/** The engine's frame loop: what runs in one display frame, in which order, and the timers on its clock. */
import { host } from '../host/host';
import { guarded } from '../host/report';
import { TimerQueue } from './TimerQueue';

/** The work of one frame, in this order. */
export const PHASES = ['steps', 'timers', 'tweens', 'play', 'update', 'layout', 'draw'] as const;
export type Phase = (typeof PHASES)[number];

const work = new Map<Phase, Set<(ms: number) => void>>(PHASES.map((phase) => [phase, new Set()]));
let requests: ((clock: number) => void)[] = [];

/** Timers that follow the frame loop: they stand still while no frame is drawn. */
export const timer = new TimerQueue();

/** Runs `run` in every frame at its place; returns a function that ends it. */
export function eachFrame(phase: Phase, run: (ms: number) => void): () => void {
  work.get(phase)!.add(run);
  return () => work.get(phase)!.delete(run);
}

/** Calls back once at the beginning of the next frame, with the host's clock. */
export function requestFrame(callback: (clock: number) => void): void {
  requests.push(callback);
}

/** Runs one frame that lasts `ms` and begins at `clock`. */
export function runFrame(ms: number, clock = host.clock()): void {
  const due = requests;
  requests = [];
  for (const callback of due) guarded(() => callback(clock));
  for (const phase of PHASES) for (const run of [...work.get(phase)!]) guarded(() => run(ms));
}

eachFrame('timers', (ms) => timer.advance(ms));

/** Starts the endless loop on the host's frame callback. */
export function startFrames(): void {
  let last = host.clock();
  const next = (clock: number) => {
    host.requestFrame(next);
    runFrame(Math.max(0, clock - last), clock);
    last = clock;
  };
  host.requestFrame(next);
}
