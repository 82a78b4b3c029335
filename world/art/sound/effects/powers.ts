/** Sounds of powers: fire, water, wind and spells. */
import { at, type Effect, type Layer, scattered } from './Effect';
import { body, drop, glass, rub, rumble, stone, swish } from './materials';

/** Notes of a zither or of bells that rise or fall, one after the other. */
const run = (play: 'zheng' | 'bells' | 'chimes', pitches: readonly number[], step: number, start = 0): Layer[] =>
  pitches.map((pitch, i) => ({ play, pitch, force: 0.5 + i * 0.04, at: start + i * step }));

const crackle = (count: number, span: number, start = 0): Layer[] =>
  at(scattered(count, span, start), { air: { from: 2400, q: 0.8, level: 1.1, ring: 0.012 }, force: 0.6 });

const D = [293.7, 330, 370, 440, 493.9, 587.3, 659.3, 740, 880, 987.8, 1174.7];

export const powers = {
  fire: {
    seconds: 1.3,
    layers: [
      { air: swish(300, 900, 0.35, 1.3) },
      { air: rumble(420, 0.9, 0.9, 0.2), at: 0.1 },
      ...crackle(16, 0.9, 0.1),
    ],
  },
  blaze: {
    seconds: 2.2,
    loudness: -17,
    layers: [
      { air: swish(200, 1100, 0.6, 1.6) },
      { air: rumble(300, 1.6, 1.4, 0.3), at: 0.15 },
      { air: rumble(700, 1.2, 0.6, 0.3), at: 0.2 },
      ...crackle(34, 1.7, 0.15),
    ],
  },
  water: {
    seconds: 1.2,
    layers: [
      { air: swish(500, 1600, 0.3, 1.1) },
      ...scattered(12, 0.8, 0.1).map((moment, i) => ({
        strike: drop,
        pitch: 420 + (i % 5) * 130,
        force: 0.35,
        at: moment,
      })),
    ],
  },
  flood: {
    seconds: 2.3,
    loudness: -17,
    layers: [
      { air: rumble(350, 1.7, 1.3, 0.5) },
      { air: swish(600, 2200, 1, 1), at: 0.2 },
      ...scattered(20, 1.5, 0.4).map((moment, i) => ({
        strike: drop,
        pitch: 300 + (i % 7) * 110,
        force: 0.3,
        at: moment,
      })),
    ],
  },
  wind: {
    seconds: 1.8,
    layers: [
      { air: { from: 420, to: 950, q: 2.6, level: 1.4, ring: 1, rise: 0.5 } },
      { air: { from: 900, to: 500, q: 3, level: 0.8, ring: 0.9, rise: 0.4 }, at: 0.4 },
    ],
  },
  thunder: {
    seconds: 2.6,
    loudness: -16,
    room: 0.3,
    layers: [
      { air: { from: 2600, to: 500, q: 0.5, level: 1.6, ring: 0.22 } },
      { strike: body, pitch: 48, force: 1, at: 0.02 },
      ...[0.05, 0.3, 0.62, 1].map((moment, i) => ({ air: rumble(130 - i * 14, 1.1, 1.6 - i * 0.3, 0.06), at: moment })),
    ],
  },
  rocks: {
    seconds: 1.7,
    loudness: -17,
    layers: [
      { air: rumble(150, 1.2, 1.2) },
      ...scattered(11, 1, 0.05).map((moment, i) => ({
        strike: stone,
        pitch: 95 + (i % 4) * 38,
        force: 0.55 + (i % 3) * 0.15,
        at: moment,
      })),
    ],
  },
  snow: {
    seconds: 1.8,
    loudness: -22,
    room: 0.3,
    layers: [
      { air: swish(2400, 4200, 0.8, 0.4) },
      ...scattered(9, 0.9).map((moment, i) => ({ strike: glass, pitch: 2100 + (i % 5) * 420, force: 0.3, at: moment })),
    ],
  },
  sun: { seconds: 2, loudness: -21, room: 0.3, layers: [...run('zheng', [D[0]!, D[2]!, D[5]!, D[7]!, D[10]!], 0.09)] },
  clouds: {
    seconds: 2,
    loudness: -22,
    room: 0.3,
    layers: [{ air: rumble(260, 1.4, 1, 0.5) }, { play: 'gong', pitch: 98, force: 0.3 }],
  },
  heal: {
    seconds: 1.9,
    loudness: -21,
    room: 0.35,
    layers: [
      ...run('zheng', [D[5]!, D[7]!, D[8]!, D[10]!], 0.08),
      { play: 'chimes', pitch: 2349, force: 0.4, at: 0.34 },
    ],
  },
  cure: {
    seconds: 1.5,
    loudness: -21,
    room: 0.3,
    layers: [{ air: swish(1500, 3400, 0.4, 0.3) }, ...run('bells', [880, 1174.7], 0.13)],
  },
  raise: {
    seconds: 1.4,
    loudness: -20,
    room: 0.25,
    layers: [{ play: 'drum', pitch: 70, force: 0.6 }, ...run('zheng', [D[0]!, D[3]!, D[5]!, D[8]!], 0.055, 0.04)],
  },
  lower: {
    seconds: 1.4,
    loudness: -20,
    room: 0.25,
    layers: [...run('zheng', [D[6]!, D[5]!, D[3]!, D[1]!], 0.08), { play: 'drum', pitch: 52, force: 0.5, at: 0.34 }],
  },
  poison: {
    seconds: 1.2,
    loudness: -21,
    layers: [
      { air: rub(900, 0.5, 0.5) },
      ...scattered(9, 0.7).map((moment, i) => ({ strike: drop, pitch: 170 + (i % 4) * 45, force: 0.6, at: moment })),
    ],
  },
  sleep: {
    seconds: 2,
    loudness: -23,
    room: 0.4,
    layers: [
      { play: 'xiao', pitch: 440, force: 0.5, length: 0.6, slideOut: -2 },
      ...run('chimes', [1760, 1480, 1174], 0.22, 0.2),
    ],
  },
  confuse: {
    seconds: 1.4,
    loudness: -21,
    room: 0.3,
    layers: [587, 622, 554, 659, 523].map((pitch, i) => ({
      play: 'dizi' as const,
      pitch,
      force: 0.5,
      at: i * 0.13,
      length: 0.12,
      slideIn: i % 2 ? 2 : -2,
    })),
  },
  seal: {
    seconds: 1.2,
    layers: [
      { air: swish(2400, 500, 0.25, 0.8) },
      { strike: stone, pitch: 120, force: 0.9, at: 0.2 },
      { play: 'gong', pitch: 130, force: 0.4, at: 0.2 },
    ],
  },
  dark: {
    seconds: 2,
    room: 0.3,
    layers: [
      { air: { from: 700, to: 140, q: 1.5, level: 1.4, ring: 1.1, rise: 0.3 } },
      { play: 'bows', pitch: 73.4, force: 0.6, length: 0.9 },
      { play: 'bows', pitch: 77.8, force: 0.5, length: 0.9 },
    ],
  },
  mirror: {
    seconds: 1.2,
    loudness: -21,
    room: 0.3,
    layers: [
      { strike: glass, pitch: 1900, force: 0.7 },
      { strike: glass, pitch: 2850, force: 0.5, at: 0.05 },
      { air: swish(3600, 1500, 0.3, 0.4) },
    ],
  },
  smoke: {
    seconds: 0.9,
    loudness: -21,
    layers: [{ strike: body, pitch: 110, force: 0.4 }, { air: swish(1500, 500, 0.5, 1) }],
  },
  revive: {
    seconds: 2.8,
    loudness: -20,
    room: 0.4,
    layers: [
      { play: 'sheng', pitch: 293.7, force: 0.5, length: 1.2 },
      { play: 'sheng', pitch: 440, force: 0.5, length: 1.2 },
      ...run('zheng', [D[0]!, D[3]!, D[5]!, D[7]!, D[8]!, D[10]!], 0.1, 0.1),
    ],
  },
  strings: {
    seconds: 1.8,
    loudness: -20,
    room: 0.3,
    layers: [...run('zheng', [...D].reverse(), 0.035), { play: 'zheng', pitch: 293.7, force: 0.7, at: 0.45 }],
  },
  moon: {
    seconds: 2.4,
    loudness: -21,
    room: 0.45,
    layers: [
      { play: 'xiao', pitch: 587, force: 0.5, length: 1, slideIn: -3 },
      ...run('chimes', [2349, 1760, 2637], 0.18, 0.15),
    ],
  },
  phoenix: {
    seconds: 2.4,
    loudness: -18,
    room: 0.4,
    layers: [
      { play: 'dizi', pitch: 1174, force: 0.8, length: 0.35, slideIn: -5 },
      { play: 'dizi', pitch: 1568, force: 0.8, length: 0.7, at: 0.36, slideOut: -7 },
      { air: swish(500, 1600, 0.8, 1), at: 0.2 },
      ...crackle(14, 1, 0.4),
    ],
  },
  dragon: {
    seconds: 2.6,
    loudness: -16,
    room: 0.4,
    layers: [
      { air: { from: 180, to: 420, q: 3, level: 2, ring: 1.4, rise: 0.3 } },
      { play: 'bows', pitch: 82, force: 1, length: 1.1, slideIn: -5, slideOut: -4 },
      { play: 'bows', pitch: 123, force: 0.8, length: 1.1, slideIn: -5, slideOut: -4 },
      { play: 'drum', pitch: 50, force: 1, at: 0.1 },
    ],
  },
  tiger: {
    seconds: 1.7,
    loudness: -17,
    room: 0.25,
    layers: [
      { air: { from: 320, to: 190, q: 1.8, level: 2, ring: 0.8, rise: 0.12 } },
      { call: { from: 'o', to: 'a', pitch: 78, rise: 3, fall: -6, length: 0.8 }, force: 0.9 },
      { strike: body, pitch: 60, force: 0.8, at: 0.1 },
    ],
  },
  tortoise: {
    seconds: 2.2,
    loudness: -17,
    room: 0.35,
    layers: [
      { play: 'gong', pitch: 74, force: 0.8 },
      { strike: stone, pitch: 80, force: 1 },
      { air: rumble(200, 1.4, 0.9, 0.3), at: 0.1 },
    ],
  },
  use_skill: {
    seconds: 0.9,
    loudness: -21,
    room: 0.2,
    layers: [
      { air: swish(600, 2600, 0.3, 0.7) },
      { play: 'pipa', pitch: 440, force: 0.7, at: 0.16 },
      { play: 'pipa', pitch: 659, force: 0.7, at: 0.2 },
    ],
  },
} satisfies Record<string, Effect>;
