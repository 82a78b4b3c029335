/** The orchestra: the sound of each instrument, its loudness, and its place in the room. */
import { type FilterSpec, filter } from './filters';
import type { Note } from './Note';
import { playPlucked, type Strings } from './plucked';
import type { Random } from './random';
import { playStruck, type Struck, type Tone } from './struck';
import { type Line, playChords, playLine } from './sustained';

export interface Instrument {
  play(out: Float32Array, notes: readonly Note[], random: Random): void;
  /** Filters of the instrument's body: its wood, skin and air. */
  body: readonly FilterSpec[];
  /** Factor that makes all instruments equally loud. */
  gain: number;
  /** Place between left (-1) and right (1), and strength of the echo. */
  place: number;
  room: number;
}

const plucked = (strings: Strings) => (out: Float32Array, notes: readonly Note[], random: Random) =>
  playPlucked(out, notes, strings, random);
const oneLine = (line: Line) => (out: Float32Array, notes: readonly Note[], random: Random) =>
  playLine(out, notes, line, random);
const manyLines = (line: Line) => (out: Float32Array, notes: readonly Note[], random: Random) =>
  playChords(out, notes, line, random);
const struck = (body: Struck) => (out: Float32Array, notes: readonly Note[], random: Random) =>
  playStruck(out, notes, body, random);

const levels =
  (...list: number[]) =>
  (harmonic: number) =>
    list[harmonic - 1] ?? 0;
const falling = (power: number) => (harmonic: number) => harmonic ** -power;

/** Tones of a thin plate. They are close together, and high ones fade first. */
const plate = (count: number, from: number, to: number, ring: number): Tone[] =>
  Array.from({ length: count }, (_, i) => {
    const multiple = from * (to / from) ** ((i + 0.37 * Math.sin(i * 12.9)) / count);
    return [multiple, (0.6 + 0.4 * Math.sin(i * 7.3)) / Math.sqrt(count), ring * (from / multiple) ** 0.45];
  });

export const instruments = {
  /** The long zither: clear metal strings that ring for long. */
  zheng: {
    play: plucked({
      ring: 4.2,
      dull: 0.12,
      pluckedAt: 0.11,
      hardness: 12_000,
      nail: 0.06,
      stopped: false,
      rolls: 11,
      vibrato: { rate: 5.2, cents: 9 },
    }),
    body: [
      { kind: 'highpass', at: 70 },
      { kind: 'peak', at: 190, q: 1.2, gain: 3 },
      { kind: 'peak', at: 430, q: 1.4, gain: 2 },
    ],
    gain: 0.73,
    place: -0.25,
    room: 0.3,
  },
  /** The lute: short, dry and quick. */
  pipa: {
    play: plucked({
      ring: 1.5,
      dull: 0.16,
      pluckedAt: 0.09,
      hardness: 13_000,
      nail: 0.09,
      stopped: false,
      rolls: 13,
      vibrato: { rate: 6, cents: 8 },
    }),
    body: [
      { kind: 'highpass', at: 110 },
      { kind: 'peak', at: 420, q: 1.5, gain: 4 },
      { kind: 'peak', at: 950, q: 1.3, gain: 3 },
      { kind: 'highshelf', at: 8000, gain: -3 },
    ],
    gain: 1.02,
    place: 0.35,
    room: 0.22,
  },
  /** The old zither with seven strings: low, dark, slow. */
  qin: {
    play: plucked({
      ring: 5.5,
      dull: 0.26,
      pluckedAt: 0.17,
      hardness: 5000,
      nail: 0.02,
      stopped: true,
      rolls: 8,
      vibrato: { rate: 4.2, cents: 14 },
    }),
    body: [
      { kind: 'highpass', at: 45 },
      { kind: 'peak', at: 140, q: 1.1, gain: 3 },
      { kind: 'peak', at: 330, q: 1.2, gain: 2 },
      { kind: 'highshelf', at: 5000, gain: -4 },
    ],
    gain: 0.4,
    place: -0.1,
    room: 0.35,
  },
  /** The bamboo flute of fields and feasts. */
  dizi: {
    play: oneLine({
      soft: levels(1, 0.4, 0.2, 0.1, 0.05, 0.02),
      loud: levels(1, 0.8, 0.5, 0.34, 0.2, 0.13, 0.08, 0.05, 0.03),
      brightest: 9000,
      attack: 0.05,
      release: 0.05,
      glide: 0.035,
      vibrato: { rate: 5.3, cents: 11, swell: 0.1, after: 0.25 },
      breath: 0.16,
      chiff: 0.5,
    }),
    body: [
      { kind: 'highpass', at: 250 },
      { kind: 'peak', at: 3200, q: 1, gain: -3 },
      { kind: 'highshelf', at: 6500, gain: -6 },
    ],
    gain: 0.14,
    place: 0.18,
    room: 0.4,
  },
  /** The upright flute: low and breathy, for the night. */
  xiao: {
    play: oneLine({
      soft: levels(1, 0.14, 0.06, 0.015),
      loud: levels(1, 0.34, 0.2, 0.07, 0.03),
      brightest: 6000,
      attack: 0.1,
      release: 0.09,
      glide: 0.06,
      vibrato: { rate: 4.6, cents: 12, swell: 0.16, after: 0.4 },
      breath: 0.3,
      chiff: 0.35,
    }),
    body: [
      { kind: 'highpass', at: 160 },
      { kind: 'highshelf', at: 5000, gain: -5 },
    ],
    gain: 0.16,
    place: 0.12,
    room: 0.5,
  },
  /** The fiddle with two strings, which sings. */
  erhu: {
    play: oneLine({
      soft: falling(1.75),
      loud: falling(1.2),
      brightest: 8000,
      attack: 0.09,
      release: 0.07,
      glide: 0.075,
      vibrato: { rate: 5.7, cents: 24, swell: 0.06, after: 0.2 },
      breath: 0.05,
      chiff: 0.25,
    }),
    body: [
      { kind: 'highpass', at: 220 },
      { kind: 'peak', at: 520, q: 1.3, gain: 4 },
      { kind: 'peak', at: 1150, q: 1.6, gain: 3 },
      { kind: 'peak', at: 2900, q: 1.2, gain: -3 },
      { kind: 'lowpass', at: 5200, q: 0.7 },
    ],
    gain: 0.11,
    place: -0.12,
    room: 0.42,
  },
  /** Low bowed strings, for heavy and dark moments. */
  bows: {
    play: manyLines({
      soft: falling(2),
      loud: falling(1.35),
      brightest: 5000,
      attack: 0.09,
      release: 0.16,
      glide: 0.1,
      vibrato: { rate: 5, cents: 9, swell: 0.05, after: 0.3 },
      breath: 0.06,
      chiff: 0.1,
    }),
    body: [
      { kind: 'highpass', at: 55 },
      { kind: 'peak', at: 260, q: 1, gain: 3 },
      { kind: 'lowpass', at: 3200, q: 0.6 },
    ],
    gain: 0.14,
    place: 0.05,
    room: 0.45,
  },
  /** The mouth organ: long, soft chords. */
  sheng: {
    play: manyLines({
      soft: levels(1, 0.3, 0.22, 0.08, 0.06),
      loud: levels(1, 0.5, 0.4, 0.2, 0.14, 0.07),
      brightest: 7000,
      attack: 0.22,
      release: 0.25,
      glide: 0.05,
      vibrato: { rate: 4.4, cents: 3, swell: 0.07, after: 0.5 },
      breath: 0.08,
      chiff: 0.08,
    }),
    body: [
      { kind: 'highpass', at: 180 },
      { kind: 'highshelf', at: 4500, gain: -6 },
    ],
    gain: 0.15,
    place: 0,
    room: 0.5,
  },
  /** The great war drum. */
  drum: {
    play: struck({
      tones: [
        [1, 1, 0.9],
        [1.51, 0.4, 0.5],
        [2.05, 0.28, 0.32],
        [2.62, 0.16, 0.22],
        [3.4, 0.08, 0.14],
      ],
      drop: [4, 0.07],
      rustles: [
        { from: 320, q: 0.8, level: 0.7, ring: 0.07 },
        { from: 1500, q: 0.7, level: 0.14, ring: 0.03 },
      ],
    }),
    body: [{ kind: 'highpass', at: 34 }],
    gain: 0.65,
    place: 0,
    room: 0.32,
  },
  /** The hand drum, for a walking rhythm. */
  handdrum: {
    play: struck({
      tones: [
        [1, 0.8, 0.3],
        [1.59, 0.4, 0.18],
        [2.14, 0.25, 0.12],
        [2.9, 0.12, 0.08],
      ],
      drop: [2, 0.03],
      rustles: [{ from: 1100, q: 0.7, level: 0.3, ring: 0.035 }],
    }),
    body: [{ kind: 'highshelf', at: 5000, gain: -4 }],
    gain: 0.93,
    place: -0.3,
    room: 0.25,
  },
  /** The hollow wood block of temples and storytellers. */
  block: {
    play: struck({
      tones: [
        [1, 1, 0.11],
        [2.42, 0.3, 0.05],
        [4.1, 0.08, 0.03],
      ],
      rustles: [{ from: 2200, q: 1, level: 0.12, ring: 0.012 }],
    }),
    body: [],
    gain: 0.71,
    place: 0.4,
    room: 0.3,
  },
  /** The great gong that opens halls and ends battles. */
  gong: {
    play: struck({
      tones: [[1, 0.9, 5], [1.48, 0.5, 4.2], [2.03, 0.45, 3.6], ...plate(26, 2.3, 17, 3.2)],
      drop: [-0.35, 0.5],
      rustles: [{ from: 900, q: 0.5, level: 0.16, ring: 2.2, rise: 0.16 }],
    }),
    body: [{ kind: 'highshelf', at: 4000, gain: -7 }],
    gain: 0.27,
    place: 0.1,
    room: 0.4,
  },
  /** A pair of small cymbals. */
  cymbal: {
    play: struck({
      tones: plate(34, 1, 9, 1.1),
      rustles: [
        { from: 6800, q: 0.6, level: 0.5, ring: 0.7 },
        { from: 4200, q: 0.8, level: 0.3, ring: 0.12 },
      ],
    }),
    body: [
      { kind: 'highpass', at: 900 },
      { kind: 'highshelf', at: 7000, gain: -8 },
    ],
    gain: 0.72,
    place: 0.3,
    room: 0.3,
  },
  /** Bronze bells of the palace. */
  bells: {
    play: struck({
      tones: [
        [1, 1, 2.6],
        [1.003, 0.4, 2.2],
        [2.01, 0.35, 1.5],
        [2.98, 0.28, 1],
        [4.24, 0.14, 0.6],
        [5.9, 0.06, 0.3],
      ],
      rustles: [{ from: 2400, q: 0.8, level: 0.05, ring: 0.03 }],
    }),
    body: [{ kind: 'highshelf', at: 5000, gain: -5 }],
    gain: 0.28,
    place: -0.35,
    room: 0.45,
  },
  /** Small bells on a thread. */
  chimes: {
    play: struck({
      tones: [
        [1, 1, 1.8],
        [1.006, 0.5, 1.6],
        [2.76, 0.22, 0.7],
        [5.4, 0.05, 0.3],
      ],
    }),
    body: [{ kind: 'highshelf', at: 6000, gain: -6 }],
    gain: 0.15,
    place: 0.45,
    room: 0.6,
  },
} satisfies Record<string, Instrument>;

export type InstrumentName = keyof typeof instruments;

/** Plays the notes on one instrument, without a room, in one channel. */
export function playInstrument(
  name: InstrumentName,
  notes: readonly Note[],
  length: number,
  random: Random,
): Float32Array {
  const { play, body, gain }: Instrument = instruments[name];
  const out = new Float32Array(length);
  play(out, notes, random);
  filter(out, ...body);
  for (let i = 0; i < out.length; i++) out[i]! *= gain;
  return out;
}
