/** Music of places where people live: towns and villages, the inn, the market, the palace. */
import type { Piece } from '../score/Piece';
import { bass, ground, lapping, opening, rolling, strolling } from './figures';

const townTune = `
  3 56 1' 6 | 5 35 2 - | 3 56 1' 2'1' | 6 - - 0 |
  1' 2'1' 6 5 | 3 56 5 - | 2 35 21 6, | 1 - - 0`;
const townChords = "1 | 5, | 1 | 6, | 4, | 1 | 5, | 1";
const townReply = `
  5 - 6 1' | 2' - 1'6 5 | 6 - 1' 2' | 3' - - 0 |
  5'* - 3' 2' | 1' 2'1' 6 - | 5 61' 2' 6 | 5 - - 0`;

/** A town by day: unhurried business, friendly voices over a light drum. */
export const town: Piece = {
  key: 'G4',
  tempo: 88,
  beats: 4,
  room: 'court',
  form: 'gate street corner street2 square street3 home',
  sections: {
    gate: {
      bars: 4,
      force: [0.45, 0.6],
      chords: '1 | 6, | 4, | 5,',
      zheng: { notes: rolling, octave: -1 },
      qin: { notes: ground, octave: -2 },
      dizi: '0 0 0 0 | 0 0 0 0 | 0 0 0 56 | 1\' - 5 -',
    },
    street: {
      bars: 8,
      force: 0.62,
      chords: townChords,
      dizi: townTune,
      zheng: { notes: rolling, octave: -1, force: 0.7 },
      qin: { notes: bass, octave: -2, force: 0.8 },
      handdrum: { notes: 'x 0o x oo', force: 0.6 },
    },
    corner: {
      bars: 8,
      force: [0.58, 0.68],
      chords: '1 | 5, | 6, | 1 | 1 | 4, | 5, | 5,',
      erhu: townReply,
      pipa: { notes: strolling, octave: -1, force: 0.75 },
      qin: { notes: bass, octave: -2, force: 0.8 },
      block: { notes: '0 x 0 xx', force: 0.4 },
    },
    street2: {
      bars: 8,
      force: 0.62,
      chords: townChords,
      zheng: [{ notes: townTune, adorned: true }, { notes: lapping, octave: -1, force: 0.55 }],
      xiao: { notes: "5 - - - | 2' - - - | 1' - - - | 6 - - 0 | 6 - - - | 5 - - - | 5 - 6 - | 5 - - 0", force: 0.7 },
      qin: { notes: ground, octave: -2, force: 0.8 },
    },
    square: {
      bars: 8,
      force: [0.62, 0.74],
      chords: '1 | 5, | 6, | 1 | 1 | 4, | 5, | 5,',
      dizi: townReply,
      erhu: { notes: "3 - - 5 | 5 - - - | 3 - 5 6 | 1' - - 0 | 1' - - - | 6 - - - | 2 - 5 - | 2 - - 0", force: 0.6 },
      zheng: { notes: rolling, octave: -1, force: 0.75 },
      qin: { notes: bass, octave: -2, force: 0.8 },
      handdrum: { notes: 'x 0o x oo', force: 0.65 },
      chimes: { notes: '0 0 0 0 | 0 0 0 e', octave: 1, force: 0.35 },
    },
    street3: {
      bars: 8,
      force: [0.66, 0.6],
      chords: townChords,
      dizi: townTune,
      pipa: { notes: townTune, adorned: true, force: 0.6 },
      zheng: { notes: rolling, octave: -1, force: 0.7 },
      qin: { notes: bass, octave: -2, force: 0.8 },
      handdrum: { notes: 'x 0o x oo', force: 0.6 },
      block: { notes: '0 0 0 x | 0 0 x x', force: 0.35 },
    },
    home: {
      bars: 4,
      force: [0.55, 0.42],
      broaden: 0.25,
      chords: '4, | 1 | 5, | 1',
      zheng: [{ notes: "6 1' 6 5 | 3 - 5 - | 2 3 2 6, | 1 - - 0" }, { notes: opening, octave: -1, force: 0.6 }],
      qin: { notes: ground, octave: -2, force: 0.8 },
    },
  },
};
