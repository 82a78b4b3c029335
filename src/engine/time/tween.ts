/** Moves numbers of an object to new values over time. */
import { guarded } from '../host/report';
import { eachFrame } from './frames';

export type Ease = (progress: number) => number;

export const ease = {
  linear: (t: number) => t,
  quadOut: (t: number) => 1 - (1 - t) ** 2,
  quadIn: (t: number) => t * t,
  circOut: (t: number) => Math.sqrt(1 - (t - 1) ** 2),
  quintOut: (t: number) => 1 - (1 - t) ** 5,
  backOut: (t: number) => 1 + 2.70158 * (t - 1) ** 3 + 1.70158 * (t - 1) ** 2,
  elasticOut: (t: number) => (t <= 0 || t >= 1 ? t : 2 ** (-10 * t) * Math.sin(((t - 0.075) * 2 * Math.PI) / 0.3) + 1),
} satisfies Record<string, Ease>;

export interface TweenOptions {
  delay?: number;
  onDone?: () => void;
  onUpdate?: () => void;
  /** Ends all older tweens of the target at once; their `onDone` does not run. */
  replace?: boolean;
}

type NumbersOf<T> = { [K in keyof T as T[K] extends number | null | undefined ? K : never]?: number };

interface Track {
  key: string;
  from: number;
  to: number;
}

export interface Tween {
  readonly target: object;
  readonly ms: number;
  readonly ease: Ease;
  readonly options: TweenOptions;
  goals: Record<string, number>;
  tracks: Track[] | null;
  time: number;
  live: boolean;
}

const running = new Set<Tween>();

/**
 * Starts a tween. When it really starts, after its delay, it takes its properties over from older tweens of the same
 * target; those still end in time and report it.
 */
export function tween<T extends object>(
  target: T,
  goals: NumbersOf<T>,
  ms: number,
  easing: Ease = ease.linear,
  options: TweenOptions = {},
): Tween {
  if (options.replace) stopTweens(target);
  const made: Tween = {
    target,
    ms,
    ease: easing,
    options,
    goals: { ...(goals as Record<string, number>) },
    tracks: null,
    time: -(options.delay ?? 0),
    live: true,
  };
  if (made.time >= 0) begin(made);
  running.add(made);
  return made;
}

/** Ends one tween where it stands; its `onDone` does not run. */
export function stopTween(stopped: Tween | null | undefined): void {
  if (!stopped) return;
  stopped.live = false;
  running.delete(stopped);
}

export function stopTweens(target: object): void {
  for (const one of [...running]) if (one.target === target) stopTween(one);
}

function begin(one: Tween): void {
  const values = one.target as Record<string, number>;
  one.tracks = Object.entries(one.goals).map(([key, to]) => ({ key, from: Number(values[key]) || 0, to }));
  for (const older of running) {
    if (older === one || older.target !== one.target || !older.tracks) continue;
    older.tracks = older.tracks.filter(({ key }) => !(key in one.goals));
  }
}

function advance(ms: number): void {
  for (const one of [...running]) {
    if (!one.live) continue;
    one.time += ms;
    if (one.time < 0) continue;
    if (!one.tracks) begin(one);
    const done = one.time >= one.ms - 1e-6;
    const progress = done ? 1 : one.ease(one.time / one.ms);
    const values = one.target as Record<string, number>;
    for (const { key, from, to } of one.tracks!) values[key] = done ? to : from + (to - from) * progress;
    if (one.options.onUpdate) guarded(one.options.onUpdate);
    if (!done || !one.live) continue;
    stopTween(one);
    if (one.options.onDone) guarded(one.options.onDone);
  }
}

eachFrame('tweens', advance);
