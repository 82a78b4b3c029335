/** Struck instruments: drums, wood, gongs, cymbals and bells. Each has tones that fade, and the knock of the stick. */
import { MovingBand, RATE } from './filters';
import { type Note, semitones } from './Note';
import type { Random } from './random';

/** A tone of an instrument: its pitch as a multiple of the note's, its level, and the seconds until it is silent. */
export type Tone = readonly [multiple: number, level: number, ring: number];

/** Noise around a pitch in Hz. It needs `rise` seconds to become loud and `ring` seconds to fade. */
export interface Rustle {
  /** Pitch at the beginning, in hertz. */
  from: number;
  q: number;
  level: number;
  ring: number;
  rise?: number;
  /** Pitch at the end, if it changes. */
  to?: number;
}

export interface Struck {
  tones: readonly Tone[];
  /** Semitones by which the pitch is too high at first, and the seconds until it is right. Below 0, it rises. */
  drop?: readonly [steps: number, seconds: number];
  rustles?: readonly Rustle[];
}

/** Number of samples after which a pitch is worked out again. */
const STEP = 32;

/** Factor for each sample by which a sound fades to a thousandth within `seconds`. */
const fadingIn = (seconds: number) => Math.exp(-6.9 / (seconds * RATE));

export function rustle(out: Float32Array, at: number, force: number, sound: Rustle, random: Random): void {
  // Two filters in a row, so that low noise doesn't hiss.
  const first = new MovingBand();
  const second = new MovingBand();
  const start = Math.round(at * RATE);
  const end = Math.min(out.length, start + Math.round((sound.ring + (sound.rise ?? 0)) * RATE));
  const fade = fadingIn(sound.ring);
  const rise = Math.max(0.0008, sound.rise ?? 0) * RATE;
  const to = sound.to ?? sound.from;
  let level = sound.level * force;
  for (let i = start; i < end; i++) {
    const age = i - start;
    if (age % STEP === 0) {
      const hertz = sound.from * (to / sound.from) ** (age / (end - start));
      first.tune(hertz, sound.q);
      second.tune(hertz, sound.q);
    }
    if (age > rise) level *= fade;
    out[i]! += second.next(first.next((random() - 0.5) * 2.6)) * level * Math.min(1, age / rise);
  }
}

function strike(out: Float32Array, note: Note, body: Struck, random: Random): void {
  const start = Math.round(note.at * RATE);
  const [steps, seconds] = body.drop ?? [0, 1];
  for (const [multiple, size, ring] of body.tones) {
    const hertz = note.pitch * multiple * semitones((random() - 0.5) * 0.08);
    if (hertz > 16_000) continue;
    // High tones are louder in a hard blow.
    const level = size * note.force * (multiple > 1.2 ? 0.45 + 0.65 * note.force : 1);
    const fade = fadingIn(ring);
    const end = Math.min(out.length, start + Math.round(ring * RATE * 1.1));
    // The tone is the height of a point that circles and comes nearer to the middle.
    const phase = random() * 0.6;
    let x = Math.cos(phase) * level;
    let y = Math.sin(phase) * level * 0.2;
    let cos = 0;
    let sin = 0;
    for (let i = start; i < end; i++) {
      const age = i - start;
      if (age % STEP === 0) {
        const bend = steps * Math.exp((-age / RATE / seconds) * 3);
        const turn = (2 * Math.PI * hertz * semitones(bend)) / RATE;
        cos = Math.cos(turn) * fade;
        sin = Math.sin(turn) * fade;
      }
      const turned = x * cos - y * sin;
      y = x * sin + y * cos;
      x = turned;
      out[i]! += age < 24 ? (y * age) / 24 : y;
    }
  }
  for (const sound of body.rustles ?? []) rustle(out, note.at, note.force * (0.4 + 0.6 * note.force), sound, random);
}

export function playStruck(out: Float32Array, notes: readonly Note[], body: Struck, random: Random): void {
  for (const note of notes) {
    if (!note.rolled) {
      strike(out, note, body, random);
      continue;
    }
    const count = Math.max(2, Math.round(note.length * 14));
    for (let i = 0; i < count; i++) {
      const force = note.force * (0.35 + (0.5 * i) / count + random() * 0.12);
      strike(out, { ...note, at: note.at + (i / count) * note.length + random() * 0.006, force }, body, random);
    }
  }
}
