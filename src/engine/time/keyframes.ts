/** Values over time, as the animations of figures and of screens give them. */
import { type Ease, ease } from './tween';

/** "hold" keeps the earlier value until the key is reached; the others are those of the tweens. */
export type KeyEase = 'smooth' | 'linear' | 'hold' | 'quadIn' | 'quadOut' | 'backOut' | 'elasticOut';

/**
 * In order of time. The ease tells how the value gets here from the key before; "smooth" without one. Before the first
 * key the first value holds, after the last one the last.
 */
export type NumberKey = readonly [ms: number, value: number, ease?: KeyEase];

const EASES: Readonly<Record<KeyEase, Ease>> = {
  smooth: (t) => (1 - Math.cos(Math.PI * t)) / 2,
  linear: ease.linear,
  hold: () => 0,
  quadIn: ease.quadIn,
  quadOut: ease.quadOut,
  backOut: ease.backOut,
  elasticOut: ease.elasticOut,
};

export function valueAt(keys: readonly NumberKey[], ms: number): number {
  const next = keys.findIndex((key) => key[0] > ms);
  const before = keys[next === -1 ? keys.length - 1 : Math.max(next - 1, 0)]!;
  if (next < 1) return before[1];
  const [end, value, kind = 'smooth'] = keys[next]!;
  const progress = EASES[kind]((ms - before[0]) / (end - before[0]));
  return before[1] + (value - before[1]) * progress;
}
