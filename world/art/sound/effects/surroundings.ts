/** Sounds of a place without its music: steps, doors and weather. */
import { at, type Effect, type Layer, scattered } from './Effect';
import { board, drop, iron, rub, rumble, stone, swish, wood } from './materials';

const steps = (moments: readonly number[], layers: (moment: number, i: number) => Layer[]) => moments.flatMap(layers);
const PACE = [0, 0.3, 0.6, 0.9];

/** Gusts of wind that overlap, so that the air never stands still. */
const gusts = (span: number, every: number, pitches: readonly number[], q: number, level: number): Layer[] =>
  Array.from({ length: Math.ceil(span / every) }, (_, i) => ({
    air: {
      from: pitches[i % pitches.length]!,
      to: pitches[(i * 3 + 1) % pitches.length],
      q,
      level: level * (0.7 + 0.3 * Math.sin(i * 2.1)),
      ring: every * 5,
      rise: every * 1.3,
    },
    at: i * every,
  }));

const LONG = 26;

export const surroundings = {
  steps: {
    seconds: 1.3,
    loudness: -25,
    layers: steps(PACE, (moment, i) => [
      { air: rub(600 + (i % 2) * 90, 0.07, 0.8), at: moment },
      { strike: board, pitch: 110 + (i % 2) * 12, force: 0.3, at: moment + 0.01 },
    ]),
  },
  snow_steps: {
    seconds: 1.4,
    loudness: -25,
    layers: steps(PACE, (moment, i) => [
      { air: rub(1900 + (i % 2) * 300, 0.14, 0.9), at: moment },
      { air: rub(900, 0.09, 0.6), at: moment + 0.03 },
    ]),
  },
  grass_steps: {
    seconds: 1.4,
    loudness: -26,
    layers: steps(PACE, (moment, i) => [{ air: rub(2900 + (i % 2) * 500, 0.11, 0.7), at: moment }]),
  },
  ford: {
    seconds: 1.5,
    loudness: -23,
    layers: steps(PACE, (moment, i) => [
      { air: swish(500, 1700, 0.14, 0.9), at: moment },
      { strike: drop, pitch: 380 + (i % 3) * 120, force: 0.4, at: moment + 0.09 },
    ]),
  },
  gate: {
    seconds: 2.4,
    loudness: -18,
    room: 0.25,
    layers: [
      { strike: iron, pitch: 520, force: 0.5 },
      { air: { from: 190, to: 330, q: 9, level: 2.4, ring: 1, rise: 0.4 }, at: 0.15 },
      { air: rumble(120, 1.2, 1, 0.4), at: 0.15 },
      { strike: board, pitch: 72, force: 1, at: 1.3 },
    ],
  },
  door: {
    seconds: 0.9,
    loudness: -23,
    layers: [
      { air: { from: 420, to: 620, q: 10, level: 1.4, ring: 0.3, rise: 0.12 } },
      { strike: board, pitch: 140, force: 0.6, at: 0.36 },
    ],
  },
  appear: {
    seconds: 0.8,
    loudness: -22,
    layers: [{ air: swish(500, 1700, 0.28, 1) }, { strike: wood, pitch: 700, force: 0.4, at: 0.22 }],
  },
  leave: { seconds: 0.8, loudness: -23, layers: [{ air: swish(1700, 450, 0.35, 1) }] },
  stones: { seconds: 0.6, loudness: -22, layers: at([0, 0.07, 0.17], { strike: stone, pitch: 150, force: 0.6 }) },
  breeze: {
    seconds: LONG,
    loudness: -29,
    room: 0,
    wide: true,
    layers: gusts(LONG - 3, 1.1, [420, 620, 350, 780, 520], 1.6, 0.8),
  },
  rain: {
    seconds: LONG,
    loudness: -28,
    room: 0.05,
    wide: true,
    layers: [
      ...gusts(LONG - 3, 1.5, [3100, 3700, 2800], 0.5, 0.5),
      ...scattered(220, LONG - 2, 0.4).map((moment, i) => ({
        strike: drop,
        pitch: 700 + (i % 9) * 160,
        force: 0.1 + (i % 4) * 0.04,
        at: moment,
      })),
    ],
  },
  storm: {
    seconds: LONG,
    loudness: -25,
    room: 0.1,
    wide: true,
    layers: [
      ...gusts(LONG - 3, 1.3, [2600, 3300, 2300], 0.5, 0.6),
      ...gusts(LONG - 3, 1.2, [380, 560, 300, 700], 1.4, 0.8),
      ...[5, 14.5, 20].map((moment) => ({ air: rumble(110, 3, 2.4, 0.3), at: moment })),
    ],
  },
  stream: {
    seconds: LONG,
    loudness: -28,
    room: 0.05,
    wide: true,
    layers: [
      ...gusts(LONG - 3, 1.2, [800, 1100, 950], 0.7, 0.4),
      ...scattered(330, LONG - 2, 0.3).map((moment, i) => ({
        strike: drop,
        pitch: 330 + (i % 11) * 85,
        force: 0.14 + (i % 5) * 0.03,
        at: moment,
      })),
    ],
  },
  crickets: {
    seconds: LONG,
    loudness: -33,
    room: 0.15,
    wide: true,
    layers: scattered(26, LONG - 3, 0.5).flatMap((moment, i) =>
      [0, 0.045, 0.09].map((beat) => ({
        strike: { tones: [[1, 1, 0.05]] } as const,
        pitch: 3300 + (i % 3) * 260,
        force: 0.2,
        at: moment + beat,
      })),
    ),
  },
  birds: {
    seconds: LONG,
    loudness: -31,
    room: 0.25,
    wide: true,
    layers: scattered(15, LONG - 3, 0.6).flatMap((moment, i) =>
      Array.from({ length: 2 + (i % 3) }, (_, n) => ({
        strike: { tones: [[1, 1, 0.13]], drop: [i % 2 ? 5 : -4, 0.09] } as const,
        pitch: 1900 + (i % 4) * 330 + n * 90,
        force: 0.25,
        at: moment + n * 0.14,
      })),
    ),
  },
  hearth: {
    seconds: LONG,
    loudness: -30,
    room: 0.05,
    wide: true,
    layers: [
      ...gusts(LONG - 3, 1.2, [260, 340, 300], 0.8, 0.6),
      ...at(scattered(130, LONG - 2, 0.3), { air: { from: 2300, q: 0.8, level: 1, ring: 0.01 }, force: 0.4 }),
    ],
  },
} satisfies Record<string, Effect>;
