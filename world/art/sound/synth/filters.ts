/** Filters for all instruments and rooms. */

/** Samples per second of all sounds. The encoder accepts no other rate. */
export const RATE = 48_000;

export const decibels = (value: number): number => 10 ** (value / 20);

/** Coefficients of a second-order filter, divided by the first denominator. */
type Biquad = readonly [b0: number, b1: number, b2: number, a1: number, a2: number];

export type FilterKind = 'peak' | 'lowpass' | 'highpass' | 'bandpass' | 'lowshelf' | 'highshelf';

export interface FilterSpec {
  kind: FilterKind;
  /** Frequency in Hz. */
  at: number;
  q?: number;
  /** Gain in decibels, for peaks and shelves. */
  gain?: number;
}

function biquad({ kind, at, q = Math.SQRT1_2, gain = 0 }: FilterSpec): Biquad {
  const w = (2 * Math.PI * Math.min(at, RATE * 0.49)) / RATE;
  const cos = Math.cos(w);
  const alpha = Math.sin(w) / (2 * q);
  const a = 10 ** (gain / 40);
  const slope = 2 * Math.sqrt(a) * alpha;
  const divided = (b0: number, b1: number, b2: number, a0: number, a1: number, a2: number): Biquad => [
    b0 / a0,
    b1 / a0,
    b2 / a0,
    a1 / a0,
    a2 / a0,
  ];
  switch (kind) {
    case 'peak':
      return divided(1 + alpha * a, -2 * cos, 1 - alpha * a, 1 + alpha / a, -2 * cos, 1 - alpha / a);
    case 'lowpass':
      return divided((1 - cos) / 2, 1 - cos, (1 - cos) / 2, 1 + alpha, -2 * cos, 1 - alpha);
    case 'highpass':
      return divided((1 + cos) / 2, -1 - cos, (1 + cos) / 2, 1 + alpha, -2 * cos, 1 - alpha);
    case 'bandpass':
      return divided(alpha, 0, -alpha, 1 + alpha, -2 * cos, 1 - alpha);
    case 'lowshelf':
      return divided(
        a * (a + 1 - (a - 1) * cos + slope),
        2 * a * (a - 1 - (a + 1) * cos),
        a * (a + 1 - (a - 1) * cos - slope),
        a + 1 + (a - 1) * cos + slope,
        -2 * (a - 1 + (a + 1) * cos),
        a + 1 + (a - 1) * cos - slope,
      );
    case 'highshelf':
      return divided(
        a * (a + 1 + (a - 1) * cos + slope),
        -2 * a * (a - 1 + (a + 1) * cos),
        a * (a + 1 + (a - 1) * cos - slope),
        a + 1 - (a - 1) * cos + slope,
        2 * (a - 1 - (a + 1) * cos),
        a + 1 - (a - 1) * cos - slope,
      );
  }
}

/** Runs the samples through all filters, one after the other. Changes the samples themselves. */
export function filter(samples: Float32Array, ...specs: readonly FilterSpec[]): Float32Array {
  for (const spec of specs) {
    const [b0, b1, b2, a1, a2] = biquad(spec);
    let s1 = 0;
    let s2 = 0;
    for (let i = 0; i < samples.length; i++) {
      const x = samples[i]!;
      // Rests stay silent, so they are skipped.
      if (x === 0 && s1 < 1e-9 && s1 > -1e-9 && s2 < 1e-9 && s2 > -1e-9) continue;
      const y = b0 * x + s1;
      s1 = b1 * x - a1 * y + s2;
      s2 = b2 * x - a2 * y;
      samples[i] = y;
    }
  }
  return samples;
}

/** A band filter whose frequency can change while it sounds, for breath, wind and flames. */
export class MovingBand {
  private g = 0;
  private k = 1;
  private low = 0;
  private band = 0;

  tune(hertz: number, q: number): void {
    this.g = Math.tan((Math.PI * Math.min(hertz, RATE * 0.45)) / RATE);
    this.k = 1 / q;
  }

  next(x: number): number {
    const high = (x - this.low - (this.g + this.k) * this.band) / (1 + this.g * (this.g + this.k));
    const band = this.g * high + this.band;
    const low = this.g * band + this.low;
    this.band = this.g * high + band;
    this.low = this.g * band + low;
    return band * this.k;
  }
}
