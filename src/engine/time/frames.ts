/** The frame loop: what runs in a frame, in which order, and the timers that follow it. */
import { host } from '../host/host';
import { guarded } from '../host/report';
import { TimerQueue } from './TimerQueue';

/** Steps of one frame, in order. */
export const PHASES = ['steps', 'timers', 'tweens', 'play', 'update', 'layout', 'draw'] as const;
type Phase = (typeof PHASES)[number];

const work = new Map<Phase, Set<(ms: number) => void>>(PHASES.map((phase) => [phase, new Set()]));
let requests: ((clock: number) => void)[] = [];

/** Timers that stop while no frames are drawn. */
export const timer = new TimerQueue();

/** Calls `run` in every frame, in the given phase. Returns a function that ends this. */
export function eachFrame(phase: Phase, run: (ms: number) => void): () => void {
  work.get(phase)!.add(run);
  return () => work.get(phase)!.delete(run);
}

/** Calls back once at the beginning of the next frame, with the host's clock. */
export function requestFrame(callback: (clock: number) => void): void {
  requests.push(callback);
}

/** Runs one frame of `ms`. */
export function runFrame(ms: number, clock = host.clock()): void {
  const due = requests;
  requests = [];
  for (const callback of due) guarded(() => callback(clock));
  for (const phase of PHASES) for (const run of [...work.get(phase)!]) guarded(() => run(ms));
}

eachFrame('timers', (ms) => timer.advance(ms));

/** Starts the frame loop. */
export function startFrames(): void {
  let last = host.clock();
  const next = (clock: number) => {
    host.requestFrame(next);
    runFrame(Math.max(0, clock - last), clock);
    last = clock;
  };
  host.requestFrame(next);
}
