/** The room that everything sounds in: a few early echoes, then a soft tail. */
import { RATE } from './filters';

export interface Room {
  /** Seconds until the tail is gone. */
  tail: number;
  /** How much the walls swallow of the highs, 0 to 1. */
  soft: number;
  /** Seconds until the first wall answers. */
  far: number;
}

export const rooms = {
  chamber: { tail: 0.9, soft: 0.45, far: 0.006 },
  court: { tail: 1.5, soft: 0.4, far: 0.014 },
  hall: { tail: 2.3, soft: 0.35, far: 0.022 },
  valley: { tail: 3.4, soft: 0.5, far: 0.04 },
} satisfies Record<string, Room>;

/** Lengths in samples that share no factor, so that no pitch of the room stands out. */
const LINES = [1453, 1667, 1949, 2237, 2539, 2903, 3253, 3677];
const BLUR = [
  [149, 211, 367, 557],
  [163, 229, 389, 541],
];

/** Smears a sound without colouring it. */
class Blur {
  private readonly line: Float32Array;
  private at = 0;

  constructor(length: number) {
    this.line = new Float32Array(length);
  }

  next(x: number): number {
    const old = this.line[this.at]!;
    const fed = x + old * 0.6;
    this.line[this.at] = fed;
    this.at = this.at + 1 === this.line.length ? 0 : this.at + 1;
    return old - fed * 0.6;
  }
}

/**
 * What the room answers to two channels. With `loops` the room has already heard the end when the beginning sounds.
 */
export function reverberate(
  [left, right]: readonly [Float32Array, Float32Array],
  room: Room,
  loops: boolean,
): [Float32Array, Float32Array] {
  const length = left.length;
  const out: [Float32Array, Float32Array] = [new Float32Array(length), new Float32Array(length)];
  const lines = LINES.map((samples) => new Float32Array(samples));
  const keep = LINES.map((samples) => 10 ** ((-3 * samples) / RATE / room.tail));
  const places = new Int32Array(8);
  const damped = new Float32Array(8);
  const heard = new Float32Array(8);
  const blurs = BLUR.map((lengths) => lengths.map((samples) => new Blur(samples)));
  const far = Math.round(room.far * RATE);
  const before = loops ? Math.min(length, Math.round(room.tail * RATE)) : 0;
  for (let i = -before; i < length; i++) {
    let from = i - far;
    if (from < 0) from = loops ? (from + length) % length : -1;
    let l = from < 0 ? 0 : left[from]!;
    let r = from < 0 ? 0 : right[from]!;
    for (const blur of blurs[0]!) l = blur.next(l);
    for (const blur of blurs[1]!) r = blur.next(r);
    let sum = 0;
    for (let n = 0; n < 8; n++) {
      const value = lines[n]![places[n]!]!;
      damped[n] = value * (1 - room.soft) + damped[n]! * room.soft;
      heard[n] = damped[n]! * keep[n]!;
      sum += heard[n]!;
    }
    // Every line feeds all the others alike.
    sum *= 0.25;
    for (let n = 0; n < 8; n++) {
      lines[n]![places[n]!] = heard[n]! - sum + (n & 1 ? r : l) * 0.5;
      places[n] = places[n]! + 1 === LINES[n]! ? 0 : places[n]! + 1;
    }
    if (i < 0) continue;
    out[0][i] = heard[0]! + heard[2]! - heard[4]! + heard[6]! * 0.7 + heard[5]! * 0.3;
    out[1][i] = heard[1]! - heard[3]! + heard[5]! + heard[7]! * 0.7 + heard[4]! * 0.3;
  }
  return out;
}
