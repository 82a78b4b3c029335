/** Changes numeric properties of an object over time. */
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
  /** Ends all older tweens of the target at once, without their `onDone`. */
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
 * Starts a tween. After its delay, it takes over its properties from older tweens of the same target. Those still end
 * in time and call their `onDone`.
 */
export function tween<T extends object>(
  target: T,
  goals: NumbersOf<T>,
  ms: number,
  easing: Ease = ease.linear,
  options: TweenOptions = {},
): Tween {
  if (options.replace) stopTweens(target);
  const created: Tween = {
    target,
    ms,
    ease: easing,
    options,
    goals: { ...(goals as Record<string, number>) },
    tracks: null,
    time: -(options.delay ?? 0),
    live: true,
  };
  if (created.time >= 0) begin(created);
  running.add(created);
  return created;
}

/** Stops a tween at its current values, without its `onDone`. */
export function stopTween(stoppedTween: Tween | null | undefined): void {
  if (!stoppedTween) return;
  stoppedTween.live = false;
  running.delete(stoppedTween);
}

export function stopTweens(target: object): void {
  for (const candidate of [...running]) if (candidate.target === target) stopTween(candidate);
}

function begin(started: Tween): void {
  const values = started.target as Record<string, number>;
  started.tracks = Object.entries(started.goals).map(([key, to]) => ({ key, from: Number(values[key]) || 0, to }));
  for (const older of running) {
    if (older === started || older.target !== started.target || !older.tracks) continue;
    older.tracks = older.tracks.filter(({ key }) => !(key in started.goals));
  }
}

function advance(ms: number): void {
  for (const current of [...running]) {
    if (!current.live) continue;
    current.time += ms;
    if (current.time < 0) continue;
    if (!current.tracks) begin(current);
    const done = current.time >= current.ms - 1e-6;
    const progress = done ? 1 : current.ease(current.time / current.ms);
    const values = current.target as Record<string, number>;
    for (const { key, from, to } of current.tracks!) values[key] = done ? to : from + (to - from) * progress;
    if (current.options.onUpdate) guarded(current.options.onUpdate);
    if (!done || !current.live) continue;
    stopTween(current);
    if (current.options.onDone) guarded(current.options.onDone);
  }
}

eachFrame('tweens', advance);
