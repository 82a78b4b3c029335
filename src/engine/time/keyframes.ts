/** Values over time, for the animations of figures and screens. */
import { type Ease, ease } from './tween';

/** "hold" keeps the earlier value until the key is reached; the others are explained by their curves below. */
export type KeyEase = 'smooth' | 'linear' | 'hold' | 'quadIn' | 'quadOut' | 'backOut' | 'elasticOut';

/**
 * Keys are in order of time. `ease` is the curve from the previous key to this one, "smooth" by default. Before the
 * first key and after the last one the value is constant.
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
  const previous = keys[next === -1 ? keys.length - 1 : Math.max(next - 1, 0)]!;
  if (next < 1) return previous[1];
  const [end, value, kind = 'smooth'] = keys[next]!;
  const progress = EASES[kind]((ms - previous[0]) / (end - previous[0]));
  return previous[1] + (value - previous[1]) * progress;
}
