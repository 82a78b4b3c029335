/** Echo of a room: a few early reflections, then a soft tail. */
import { RATE } from './filters';

interface Room {
  /** Seconds until the tail is gone. */
  tail: number;
  /** Share of the high tones that the walls swallow, from 0 to 1. */
  soft: number;
  /** Seconds until the first reflection. */
  far: number;
}

export const rooms = {
  chamber: { tail: 0.9, soft: 0.45, far: 0.006 },
  court: { tail: 1.5, soft: 0.4, far: 0.014 },
  hall: { tail: 2.3, soft: 0.35, far: 0.022 },
  valley: { tail: 3.4, soft: 0.5, far: 0.04 },
} satisfies Record<string, Room>;

type Eight<Value> = [Value, Value, Value, Value, Value, Value, Value, Value];

/** Lengths of the ways between the walls, in samples. Without a common factor, no pitch becomes louder than others. */
const LINES = [1453, 1667, 1949, 2237, 2539, 2903, 3253, 3677];
const BLUR = [
  [149, 211, 367, 557],
  [163, 229, 389, 541],
];

/** The way of sound between two walls. Each sample comes back after `length` samples. */
class Way {
  private readonly samples: Float32Array;
  private readonly round: number;

  constructor(private readonly length: number) {
    this.samples = new Float32Array(2 ** Math.ceil(Math.log2(length + 1)));
    this.round = this.samples.length - 1;
  }

  arriving(now: number): number {
    return this.samples[(now - this.length) & this.round]!;
  }

  leave(now: number, value: number): void {
    this.samples[now & this.round] = value;
  }
}

/** Spreads a sound over a short time without changing its colour. */
function blur(way: Way, now: number, value: number): number {
  const old = way.arriving(now);
  const fed = value + old * 0.6;
  way.leave(now, fed);
  return old - fed * 0.6;
}

/** Echo of two channels in a room. With `loops`, the beginning also has the echo of the end. */
export function reverberate(
  [left, right]: readonly [Float32Array, Float32Array],
  room: Room,
  loops: boolean,
): [Float32Array, Float32Array] {
  const length = left.length;
  const out: [Float32Array, Float32Array] = [new Float32Array(length), new Float32Array(length)];
  const [a, b, c, d, e, f, g, h] = LINES.map((samples) => new Way(samples)) as Eight<Way>;
  const [ka, kb, kc, kd, ke, kf, kg, kh] = LINES.map(
    (samples) => 10 ** ((-3 * samples) / RATE / room.tail),
  ) as Eight<number>;
  const [blurLeft, blurRight] = BLUR.map((lengths) => lengths.map((samples) => new Way(samples)));
  const [l1, l2, l3, l4] = blurLeft!;
  const [r1, r2, r3, r4] = blurRight!;
  const { soft } = room;
  const hard = 1 - soft;
  let [xa, xb, xc, xd, xe, xf, xg, xh] = [0, 0, 0, 0, 0, 0, 0, 0];
  const far = Math.round(room.far * RATE);
  const before = loops ? Math.min(length, Math.round(room.tail * RATE)) : 0;
  for (let i = -before; i < length; i++) {
    let from = i - far;
    if (from < 0) from = loops ? (from + length) % length : -1;
    const l = from < 0 ? 0 : blur(l4!, i, blur(l3!, i, blur(l2!, i, blur(l1!, i, left[from]!)))) * 0.26;
    const r = from < 0 ? 0 : blur(r4!, i, blur(r3!, i, blur(r2!, i, blur(r1!, i, right[from]!)))) * 0.26;
    // The walls swallow some of the high tones each time.
    xa = a.arriving(i) * ka * hard + xa * soft;
    xb = b.arriving(i) * kb * hard + xb * soft;
    xc = c.arriving(i) * kc * hard + xc * soft;
    xd = d.arriving(i) * kd * hard + xd * soft;
    xe = e.arriving(i) * ke * hard + xe * soft;
    xf = f.arriving(i) * kf * hard + xf * soft;
    xg = g.arriving(i) * kg * hard + xg * soft;
    xh = h.arriving(i) * kh * hard + xh * soft;
    // Each of the eight echoes feeds all the others.
    const shared = (xa + xb + xc + xd + xe + xf + xg + xh) * 0.25;
    a.leave(i, xa - shared + l);
    b.leave(i, xb - shared + r);
    c.leave(i, xc - shared + l);
    d.leave(i, xd - shared + r);
    e.leave(i, xe - shared + l);
    f.leave(i, xf - shared + r);
    g.leave(i, xg - shared + l);
    h.leave(i, xh - shared + r);
    if (i < 0) continue;
    out[0][i] = xa + xc - xe + xg * 0.7 + xf * 0.3;
    out[1][i] = xb - xd + xf + xh * 0.7 + xe * 0.3;
  }
  return out;
}
