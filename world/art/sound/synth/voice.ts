/** A call without words: a voice, and a mouth that opens or closes. */
import { MovingBand, RATE } from './filters';
import type { Random } from './random';
import { playLine } from './sustained';

/** The three strongest frequencies of each vowel, in Hz. */
const VOWELS = {
  a: [730, 1090, 2440],
  e: [530, 1840, 2480],
  i: [290, 2200, 2900],
  o: [520, 860, 2400],
  u: [320, 800, 2240],
} as const;

export type Vowel = keyof typeof VOWELS;

export interface Call {
  from: Vowel;
  to: Vowel;
  /** Pitch in Hz. High voices also sound as if the head were smaller. */
  pitch: number;
  /** Semitones by which the voice rises towards its middle, and those above the first pitch at its end. */
  rise: number;
  fall: number;
  length: number;
}

export function playCall(out: Float32Array, at: number, force: number, call: Call, random: Random): void {
  const start = Math.round(at * RATE);
  const length = Math.min(out.length - start, Math.round((call.length + 0.25) * RATE));
  const throat = new Float32Array(length);
  const half = call.length * 0.4;
  const first = { at: 0.01, length: half, pitch: call.pitch, force, slideOut: call.rise };
  const second = {
    at: 0.01 + half,
    length: call.length - half,
    pitch: call.pitch * 2 ** (call.rise / 12),
    force: force * 0.9,
    slideOut: call.fall - call.rise,
  };
  const line = {
    soft: (harmonic: number) => harmonic ** -1.3,
    loud: (harmonic: number) => harmonic ** -0.7,
    brightest: 6500,
    attack: 0.035,
    release: 0.05,
    glide: 0.05,
    vibrato: { rate: 6, cents: 15, swell: 0.03, after: 0.15 },
    breath: 0.3,
    chiff: 2.5,
  };
  playLine(throat, [first, second], line, random);
  const head = call.pitch > 210 ? 1.17 : 1;
  const bands = [new MovingBand(), new MovingBand(), new MovingBand()];
  for (let i = 0; i < length; i++) {
    if (i % 32 === 0) {
      const opened = Math.min(1, i / (call.length * RATE));
      bands.forEach((band, n) => {
        const from = VOWELS[call.from][n]!;
        band.tune(head * (from + (VOWELS[call.to][n]! - from) * opened), 7 + n * 2);
      });
    }
    const x = throat[i]!;
    out[start + i]! += bands[0]!.next(x) + 0.6 * bands[1]!.next(x) + 0.25 * bands[2]!.next(x) + 0.04 * x;
  }
}
