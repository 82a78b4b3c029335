/** Sounds of fights: blades, arrows, hooves, and the blows that they land. */
import { at, type Effect, scattered } from './Effect';
import { blade, board, body, iron, rub, rumble, stone, swish, wood } from './materials';

export const fight = {
  slash: {
    seconds: 0.7,
    layers: [
      { air: swish(900, 3800, 0.13, 1.4) },
      { strike: blade, pitch: 2300, force: 0.35, at: 0.09 },
      { strike: body, pitch: 120, force: 0.5, at: 0.11 },
    ],
  },
  heavy_slash: {
    seconds: 1,
    loudness: -17,
    layers: [
      { air: swish(500, 2600, 0.22, 1.6) },
      { strike: blade, pitch: 1500, force: 0.5, at: 0.16 },
      { strike: body, pitch: 85, force: 0.9, at: 0.17 },
      { air: rub(1800, 0.2, 0.5), at: 0.18 },
    ],
  },
  thrust: {
    seconds: 0.5,
    layers: [
      { air: swish(1600, 4800, 0.08, 1.3) },
      { strike: iron, pitch: 1900, force: 0.3, at: 0.06 },
      { strike: body, pitch: 140, force: 0.6, at: 0.07 },
    ],
  },
  duel: {
    seconds: 1.7,
    loudness: -18,
    room: 0.2,
    layers: [
      ...[0, 0.28, 0.47, 0.85].flatMap((moment, i) => [
        { air: swish(900, 3200, 0.1, 0.9), at: Math.max(0, moment - 0.06) },
        { strike: blade, pitch: 1700 + 240 * (i % 3), force: 0.6, at: moment + 0.03 },
      ]),
      { strike: body, pitch: 90, force: 0.8, at: 0.88 },
    ],
  },
  /** Two armies run into each other. */
  legions: {
    seconds: 2.2,
    loudness: -17,
    room: 0.2,
    layers: [
      { air: rumble(240, 1.7, 1.4, 0.3) },
      ...at(scattered(16, 1.3, 0.25), { strike: iron, pitch: 1500, force: 0.4 }),
      ...at(scattered(9, 1.2, 0.2), { strike: body, pitch: 95, force: 0.7 }),
      { play: 'drum', pitch: 60, force: 0.9, at: 0.25 },
      { play: 'drum', pitch: 60, force: 0.8, at: 0.9 },
      { call: { from: 'a', to: 'a', pitch: 150, rise: 3, fall: -5, length: 0.8 }, force: 0.35, at: 0.1 },
      { call: { from: 'o', to: 'a', pitch: 118, rise: 4, fall: -4, length: 0.9 }, force: 0.35, at: 0.18 },
    ],
  },
  arrow: {
    seconds: 0.6,
    layers: [
      { play: 'pipa', pitch: 147, force: 0.5, length: 0.08 },
      { air: swish(3200, 1700, 0.16, 1.1), at: 0.03 },
      { strike: board, pitch: 260, force: 0.5, at: 0.22 },
    ],
  },
  arrows: {
    seconds: 1.3,
    layers: [
      ...at(scattered(9, 0.5), { air: swish(3400, 1800, 0.2, 0.7) }),
      ...at(scattered(8, 0.55, 0.35), { strike: board, pitch: 240, force: 0.45 }),
    ],
  },
  blow: {
    seconds: 0.4,
    layers: [{ air: swish(500, 1200, 0.07, 0.8) }, { strike: body, pitch: 115, force: 0.9, at: 0.05 }],
  },
  crash: {
    seconds: 1.6,
    loudness: -16,
    room: 0.2,
    layers: [
      { strike: body, pitch: 62, force: 1 },
      { strike: blade, pitch: 1300, force: 0.6 },
      { play: 'drum', pitch: 55, force: 1 },
      { play: 'cymbal', pitch: 600, force: 0.5 },
    ],
  },
  block: {
    seconds: 0.7,
    layers: [
      { strike: iron, pitch: 760, force: 0.8 },
      { strike: board, pitch: 170, force: 0.6 },
    ],
  },
  miss: { seconds: 0.4, loudness: -23, layers: [{ air: swish(900, 2600, 0.17) }] },
  hurt: {
    seconds: 0.5,
    loudness: -21,
    layers: [
      { strike: body, pitch: 130, force: 0.7 },
      { call: { from: 'e', to: 'u', pitch: 150, rise: 1, fall: -5, length: 0.2 }, force: 0.4, at: 0.04 },
    ],
  },
  fall: {
    seconds: 1,
    layers: [
      { air: rub(700, 0.25, 0.7) },
      { strike: body, pitch: 75, force: 0.9, at: 0.22 },
      { strike: iron, pitch: 1100, force: 0.3, at: 0.3 },
      { strike: body, pitch: 95, force: 0.5, at: 0.38 },
    ],
  },
  great_fall: {
    seconds: 2.4,
    loudness: -17,
    room: 0.25,
    layers: [
      { air: rumble(180, 1.6, 1.4) },
      { strike: body, pitch: 52, force: 1, at: 0.15 },
      ...at([0.3, 0.45, 0.7], { strike: stone, pitch: 130, force: 0.6 }),
      { play: 'gong', pitch: 80, force: 0.6, at: 0.15 },
    ],
  },
  hooves: {
    seconds: 1.5,
    layers: [0, 0.33, 0.66, 0.99].flatMap((beat) =>
      [0, 0.09, 0.18].map((step, i) => ({
        strike: board,
        pitch: [210, 250, 180][i]!,
        force: [0.6, 0.5, 0.8][i],
        at: beat + step,
      })),
    ),
  },
  march: {
    seconds: 1.2,
    loudness: -21,
    layers: [0, 0.3, 0.6].flatMap((moment) => [
      { air: rub(520, 0.12, 1), at: moment },
      { strike: body, pitch: 88, force: 0.4, at: moment + 0.02 },
      { strike: iron, pitch: 2100, force: 0.1, at: moment + 0.06 },
    ]),
  },
  cart: {
    seconds: 1.4,
    loudness: -21,
    layers: [
      { air: rumble(210, 1.1, 1, 0.15) },
      { air: { from: 640, to: 760, q: 14, level: 1.6, ring: 0.5, rise: 0.2 }, at: 0.15 },
      ...at([0.1, 0.42, 0.8], { strike: board, pitch: 130, force: 0.5 }),
    ],
  },
  drums: {
    seconds: 1.9,
    loudness: -17,
    room: 0.2,
    layers: [0, 0.22, 0.36, 0.5, 0.78].map((moment, i) => ({
      play: 'drum' as const,
      pitch: i === 4 ? 56 : 64,
      force: i === 4 ? 1 : 0.75,
      at: moment,
    })),
  },
  battle_start: {
    seconds: 2.6,
    loudness: -17,
    room: 0.25,
    layers: [
      { play: 'drum', pitch: 60, force: 0.8, length: 0.7, rolled: true },
      { play: 'drum', pitch: 55, force: 1, at: 0.75 },
      { play: 'gong', pitch: 92, force: 0.8, at: 0.75 },
    ],
  },
  draw: {
    seconds: 0.9,
    loudness: -20,
    layers: [
      { air: swish(2200, 5200, 0.24, 0.9) },
      { strike: blade, pitch: 2600, force: 0.45, at: 0.2 },
      { strike: wood, pitch: 500, force: 0.2 },
    ],
  },
  turn: {
    seconds: 0.3,
    loudness: -25,
    layers: [{ air: rub(900, 0.12, 0.8) }, { strike: board, pitch: 200, force: 0.2 }],
  },
  escape: {
    seconds: 0.9,
    loudness: -21,
    layers: [0, 0.12, 0.23, 0.33, 0.43].map((moment, i) => ({
      air: rub(650 + i * 60, 0.09, 1),
      at: moment,
      force: 0.8 - i * 0.13,
    })),
  },
} satisfies Record<string, Effect>;
