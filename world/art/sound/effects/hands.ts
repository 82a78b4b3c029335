/** Sounds of the player's own actions: buttons, goods, gear. They are short and soft, mostly of wood. */
import { at, type Effect } from './Effect';
import { anvil, board, coin, iron, rub, swish, wood } from './materials';

const SOFT = -25;

export const hands = {
  click: { seconds: 0.16, loudness: SOFT, layers: [{ strike: wood, pitch: 940, force: 0.5 }] },
  choose: {
    seconds: 0.3,
    loudness: SOFT,
    layers: [
      { strike: wood, pitch: 760, force: 0.6 },
      { play: 'pipa', pitch: 587, force: 0.4, at: 0.01, length: 0.2 },
    ],
  },
  cursor: { seconds: 0.12, loudness: -28, layers: [{ strike: wood, pitch: 1180, force: 0.4 }] },
  confirm: {
    seconds: 0.6,
    loudness: SOFT,
    layers: [
      { play: 'pipa', pitch: 587, force: 0.5 },
      { play: 'pipa', pitch: 880, force: 0.6, at: 0.07 },
    ],
  },
  cancel: {
    seconds: 0.32,
    loudness: SOFT,
    layers: [
      { strike: wood, pitch: 620, force: 0.6 },
      { strike: wood, pitch: 470, force: 0.5, at: 0.07 },
      { air: rub(1400, 0.12, 0.25), force: 0.5 },
    ],
  },
  refuse: {
    seconds: 0.34,
    loudness: SOFT,
    layers: at([0, 0.1], { strike: board, pitch: 190, force: 0.7 }),
  },
  page: {
    seconds: 0.4,
    loudness: -27,
    layers: [{ air: swish(1800, 4200, 0.2, 0.6) }, { air: rub(3200, 0.1, 0.4), at: 0.16 }],
  },
  reward: {
    seconds: 1.5,
    loudness: -21,
    room: 0.2,
    layers: [
      ...[587, 880, 1174].map((pitch, i) => ({ play: 'zheng' as const, pitch, force: 0.6, at: i * 0.075 })),
      { play: 'chimes', pitch: 2349, force: 0.4, at: 0.22 },
    ],
  },
  coins: {
    seconds: 0.7,
    loudness: -23,
    layers: [
      ...at([0, 0.055, 0.13, 0.17], { strike: coin, pitch: 3300, force: 0.6 }),
      { strike: coin, pitch: 2700, force: 0.5, at: 0.26 },
    ],
  },
  /** The smith strikes two blows, then the piece shines. */
  forge: {
    seconds: 1.7,
    loudness: -21,
    room: 0.2,
    layers: [
      ...at([0, 0.24], { strike: anvil, pitch: 1180, force: 0.7 }),
      { air: rub(4200, 0.3, 0.3), at: 0.3 },
      { play: 'chimes', pitch: 1760, force: 0.45, at: 0.5 },
      { play: 'bells', pitch: 880, force: 0.5, at: 0.5 },
    ],
  },
  equip: {
    seconds: 0.6,
    loudness: -23,
    layers: [
      { air: rub(900, 0.14, 0.8) },
      { strike: iron, pitch: 1500, force: 0.5, at: 0.13 },
      { strike: iron, pitch: 1150, force: 0.4, at: 0.2 },
    ],
  },
  cloth: { seconds: 0.45, loudness: -26, layers: [{ air: swish(700, 1900, 0.2) }, { air: rub(1300, 0.14), at: 0.2 }] },
  chest: {
    seconds: 1.1,
    loudness: -22,
    layers: [
      { strike: iron, pitch: 900, force: 0.4 },
      { air: { from: 260, to: 420, q: 6, level: 1.2, ring: 0.4, rise: 0.15 }, at: 0.08 },
      { strike: board, pitch: 150, force: 0.7, at: 0.5 },
    ],
  },
  bow_to: {
    seconds: 1.1,
    loudness: -23,
    room: 0.2,
    layers: [
      { play: 'bells', pitch: 587, force: 0.5 },
      { play: 'bells', pitch: 880, force: 0.5, at: 0.14 },
    ],
  },
  drink: {
    seconds: 0.9,
    loudness: -23,
    layers: [
      { strike: wood, pitch: 1500, force: 0.4 },
      ...[0.12, 0.28, 0.44].map((moment, i) => ({
        strike: { tones: [[1, 1, 0.12]], drop: [-7, 0.06] } as const,
        pitch: 260 + i * 30,
        force: 0.7,
        at: moment,
      })),
    ],
  },
} satisfies Record<string, Effect>;
