/** Music of the land between the towns. */
import type { Piece } from '../score/Piece';
import { bass, ground, lapping, opening, riding, rolling, still, walkingDrum } from './figures';

const fieldTune = `
  5 - 1' 2' | 3' - 2'1' 2' | 1' - 6 5 | 6 - - 0 |
  5 - 1' 2' | 3' 5' 3'2' 1' | 2' - 1'6 2' | 1' - - 0`;
const fieldChords = '1 | 1 | 4, | 6, | 1 | 6, | 5, | 1';
const fieldReply = `
  6 - 56 1' | 2' - - 1' | 6 - 56 5 | 3 - - 0 |
  5 - 35 6 | 1' - 65 3 | 2 - 35 6 | 5 - - 0`;
const fieldReplyChords = '4, | 5, | 4, | 1 | 1 | 6, | 5, | 5,';

/** Open country under a wide sky. */
export const field: Piece = {
  key: 'G4',
  tempo: 96,
  beats: 4,
  room: 'court',
  form: 'horizon road hills road2 hills2 rest',
  sections: {
    horizon: {
      bars: 4,
      force: [0.45, 0.62],
      chords: '1 | 4, | 1 | 5,',
      zheng: rolling,
      qin: ground,
      xiao: { notes: "0 0 0 0 | 0 0 0 0 | 5 - - - | 2' - - 0", force: 0.6 },
    },
    road: {
      bars: 8,
      force: 0.64,
      chords: fieldChords,
      dizi: fieldTune,
      zheng: rolling,
      qin: bass,
      handdrum: walkingDrum,
    },
    hills: {
      bars: 8,
      force: [0.58, 0.7],
      chords: fieldReplyChords,
      erhu: fieldReply,
      zheng: lapping,
      pipa: { notes: '0 e f e', octave: -1, force: 0.45 },
      qin: bass,
    },
    road2: {
      bars: 8,
      force: [0.66, 0.78],
      chords: fieldChords,
      dizi: fieldTune,
      erhu: { notes: fieldTune, octave: -1, force: 0.55 },
      pipa: { notes: fieldTune, adorned: true, force: 0.4 },
      zheng: rolling,
      qin: bass,
      handdrum: walkingDrum,
      drum: { notes: 'x 0 0 0 | 0 0 o o', force: 0.5 },
    },
    hills2: {
      bars: 8,
      force: [0.66, 0.6],
      chords: fieldReplyChords,
      zheng: [{ notes: fieldReply, adorned: true }, lapping],
      xiao: {
        notes: "1' - - - | 5' - - - | 1' - - - | 5 - - 0 | 3' - - - | 3' - 1' - | 2' - - - | 2' - - 0",
        force: 0.45,
      },
      qin: ground,
      handdrum: { notes: 'x 0 o 0', force: 0.45 },
    },
    rest: {
      bars: 4,
      force: [0.55, 0.45],
      broaden: 0.25,
      chords: '4, | 1 | 5, | 1',
      dizi: { notes: "6 - 1' 6 | 5 - - - | 2 - 3 2 | 1 - - 0", force: 0.8 },
      zheng: opening,
      qin: ground,
    },
  },
};

const forestTune = `
  6 - 1' 2' | 3' - - - | 2'1' 6 5 - | 6 - - 0 |
  3 - 5 6 | 1' - 6 - | 5 3 2 - | 3 - - 0`;

/** The forest: a low flute, light through leaves, long silences. */
export const forest: Piece = {
  key: 'F4',
  tempo: 64,
  beats: 4,
  room: 'valley',
  loudness: -1.5,
  form: 'edge path clearing path2 deep',
  sections: {
    edge: {
      bars: 3,
      force: [0.42, 0.5],
      chords: '6, | 4, | 6,',
      zheng: { ...opening, force: 0.7 },
      chimes: { notes: '0 0 0 e | 0 0 0 0 | 0 c 0 0', octave: 1, force: 0.45 },
    },
    path: {
      bars: 8,
      force: 0.58,
      chords: '6, | 1 | 5, | 6, | 1 | 4, | 5, | 6,',
      xiao: forestTune,
      zheng: lapping,
      qin: ground,
    },
    clearing: {
      bars: 6,
      force: [0.5, 0.62],
      chords: '1 | 5, | 4, | 1 | 5, | 6,',
      zheng: ["5 6 1'/ - | 2' - 1'6 5 | 6 - 1'6 5 | 3 - - 0 | 2 3 5/ - | 6 - - 0", { ...opening, force: 0.45 }],
      sheng: still,
      chimes: { notes: '0 0 0 0 | 0 0 e 0', octave: 1, force: 0.35 },
    },
    path2: {
      bars: 8,
      force: [0.62, 0.55],
      chords: '6, | 1 | 5, | 6, | 1 | 4, | 5, | 6,',
      dizi: { notes: forestTune, force: 0.75 },
      xiao: { notes: '3 - - - | 5 - - - | 5 - 2 - | 3 - - 0 | 1 - - - | 6, - 1 - | 2 - 6, - | 6, - - 0', force: 0.5 },
      zheng: lapping,
      qin: ground,
    },
    deep: {
      bars: 3,
      force: [0.5, 0.4],
      broaden: 0.2,
      chords: '1 | 5, | 6,',
      zheng: ['6 5 3 - | 2 3 5 3 | 6, - - 0', { ...opening, force: 0.4 }],
      qin: ground,
    },
  },
};

const riverTune = `
  3-5 6-- | 5-3 2-- | 3-5 6-1' | 5 - | 6-1' 2'-- | 1'-6 5-- | 3-5 2-3 | 1 -`;
const riverReply = `
  1'-2' 3'-- | 2'-1' 6-- | 1'-2' 6-5 | 3 - | 5-6 1'-- | 6-5 3-- | 2-3 2-6, | 1 -`;
const riverChords = '1 | 5, | 6, | 1 | 4, | 1 | 5, | 1';
const water = { notes: 'acdedc acdfdc', octave: -1, force: 0.4 };

/** The river: the zither never stops, the boat hardly moves. */
export const river: Piece = {
  key: 'D4',
  tempo: 48,
  beats: 2,
  room: 'hall',
  form: 'bank drift bend drift2 bend2 lake',
  sections: {
    bank: { bars: 4, force: [0.45, 0.58], chords: '1 | 4, | 1 | 5,', zheng: water, qin: { ...ground, notes: 'a -' } },
    drift: {
      bars: 8,
      force: 0.6,
      chords: riverChords,
      xiao: riverTune,
      zheng: water,
      qin: { ...ground, notes: 'a -' },
    },
    bend: {
      bars: 8,
      force: [0.6, 0.7],
      chords: '1 | 6, | 4, | 1 | 1 | 6, | 5, | 1',
      erhu: riverReply,
      zheng: water,
      qin: { ...bass, notes: 'a c' },
    },
    drift2: {
      bars: 8,
      force: [0.66, 0.6],
      chords: riverChords,
      zheng: [{ notes: riverTune, octave: 1, force: 0.9 }, water],
      sheng: still.map((line) => ({ ...line, notes: line.notes.slice(0, 3) })),
      qin: { ...ground, notes: 'a -' },
    },
    bend2: {
      bars: 8,
      force: [0.66, 0.72],
      chords: '1 | 6, | 4, | 1 | 1 | 6, | 5, | 1',
      dizi: { notes: riverReply, octave: 1, force: 0.7 },
      erhu: { notes: "5 - | 3 - | 1' - | 5 - | 3 - | 1' - | 5 - | 5 -", force: 0.45 },
      zheng: water,
      qin: { ...bass, notes: 'a c' },
    },
    lake: {
      bars: 4,
      force: [0.55, 0.42],
      broaden: 0.3,
      chords: '4, | 1 | 5, | 1',
      xiao: { notes: "6-1' 6-5 | 3 - | 2-3 2-6, | 1 -", force: 0.85 },
      zheng: { ...water, force: 0.35 },
      qin: { ...ground, notes: 'a -' },
    },
  },
};

/** The pass: a lone zither against the wind, an answer from far away. */
export const mountain: Piece = {
  key: 'D4',
  tempo: 58,
  beats: 4,
  room: 'valley',
  form: 'foot climb echo summit down',
  sections: {
    foot: {
      bars: 4,
      force: [0.5, 0.56],
      chords: '6, | 6, | 5, | 6,',
      qin: { notes: '6 - 3/ - | 5 - 6 - | 2 - 3 5 | 6, - - 0', octave: -1 },
      drum: { notes: 'o 0 0 0 | 0 0 0 0', force: 0.6 },
    },
    climb: {
      bars: 6,
      force: 0.58,
      chords: '6, | 1 | 5, | 1 | 5, | 6,',
      xiao: '6, - 1 2 | 3 - - 2 | 5 - 6 53 | 5 - - 0 | 2 - 3 5 | 6 - - 0',
      qin: { notes: 'a - c d', octave: -1, force: 0.65 },
      drum: { notes: 'o 0 0 0', force: 0.5 },
    },
    echo: {
      bars: 4,
      force: [0.55, 0.6],
      chords: '4, | 5, | 1 | 5,',
      zheng: "6 1'/ 6 - | 5 6/ 5 - | 3 5/ 3 - | 2 - - 0",
      xiao: { notes: "0 0 0 1' | 0 0 0 6 | 0 0 0 5 | 0 0 2 -", force: 0.4 },
      qin: ground,
    },
    summit: {
      bars: 8,
      force: [0.64, 0.76],
      chords: '6, | 1 | 5, | 1 | 4, | 5, | 3, | 6,',
      erhu: `
        6 - 1' 2' | 3' - - 2'1' | 2' - 3' 5' | 3' - - 0 |
        6 - 1' 2' | 2' - 1'6 5 | 3 - 5 6 | 6 - - 0`,
      bows: [
        { notes: 'a - - -', octave: -2, force: 0.4 },
        { notes: 'c - - -', octave: -2, force: 0.35 },
      ],
      zheng: rolling,
      drum: { notes: 'x 0 0 o', force: 0.55 },
    },
    down: {
      bars: 3,
      force: [0.54, 0.42],
      broaden: 0.25,
      chords: '4, | 5, | 6,',
      qin: { notes: "1' - 6 5 | 3 - 5/ 3 | 6, - - 0", octave: -1 },
      xiao: { notes: '0 0 0 0 | 0 0 2 - | 3 - - 0', force: 0.5 },
    },
  },
};

const nightTune = `
  3 - 5 6 | 5 - - 3 | 2 - 3 5 | 2 - - 0 |
  3 - 5 1' | 6 - 5 - | 3 2 1 6, | 1 - - 0`;

/** Night: a lullaby that somebody plays two courtyards away. */
export const night: Piece = {
  key: 'C4',
  tempo: 56,
  beats: 4,
  room: 'hall',
  loudness: -2.5,
  form: 'moon lullaby stars lullaby2',
  sections: {
    moon: {
      bars: 2,
      force: [0.4, 0.46],
      chords: '1 | 4,',
      zheng: { ...opening, octave: 0, force: 0.6 },
      chimes: { notes: '0 0 0 e | 0 0 0 0', octave: 2, force: 0.4 },
    },
    lullaby: {
      bars: 8,
      force: 0.54,
      chords: '1 | 1 | 5, | 5, | 6, | 4, | 5, | 1',
      xiao: nightTune,
      zheng: { ...lapping, octave: 0 },
      qin: { ...ground, octave: -1 },
    },
    stars: {
      bars: 6,
      force: [0.48, 0.56],
      chords: '4, | 1 | 2, | 5, | 4, | 5,',
      zheng: [
        { notes: "6 - 1' 6 | 5 - 3 - | 2 - 6 5 | 2 - - 0 | 6 1' 2' 1' | 2' - - 0", octave: 1 },
        { ...opening, octave: 0, force: 0.4 },
      ],
      sheng: still,
      chimes: { notes: '0 0 0 0 | 0 0 0 e', octave: 2, force: 0.35 },
    },
    lullaby2: {
      bars: 8,
      force: [0.56, 0.42],
      broaden: 0.3,
      chords: '1 | 1 | 5, | 5, | 6, | 4, | 5, | 1',
      erhu: { notes: nightTune, octave: 1, force: 0.7 },
      xiao: { notes: '1 - - - | 3 - - - | 2 - - - | 6, - - 0 | 1 - - - | 1 - - - | 1 - 6, - | 5, - - 0', force: 0.4 },
      zheng: { ...lapping, octave: 0 },
      qin: { ...ground, octave: -1 },
    },
  },
};

const journeyTune = `
  6 - 1'6 5 | 6 - - 3 | 5 - 65 3 | 2 - - 0 |
  3 - 56 1' | 6 - 5 3 | 2 3 5 2 | 3 - - 0 |
  6 - 1'6 5 | 6 - - 1' | 2' - 3'2' 1' | 6 - - 0 |
  1' - 2'1' 6 | 5 - 6 3 | 5 6 1' 5 | 6 - - 0`;
const journeyChords = `6, | 6, | 5, | 2, | 1 | 1 | 5, | 3, | 6, | 4, | 5, | 6, | 4, | 1 | 5, | 6,`;

/** The long ride: hooves below, a fiddle that looks ahead. */
export const journey: Piece = {
  key: 'F4',
  tempo: 108,
  beats: 4,
  room: 'court',
  form: 'saddle ride plain ride2 halt',
  sections: {
    saddle: {
      bars: 4,
      force: [0.5, 0.64],
      chords: '6, | 6, | 5, | 6,',
      pipa: riding,
      handdrum: { notes: 'xoo xoo xoo xoo', force: 0.5 },
      qin: ground,
    },
    ride: {
      bars: 16,
      force: [0.62, 0.72],
      chords: journeyChords,
      erhu: journeyTune,
      pipa: riding,
      qin: bass,
      handdrum: { notes: 'xoo xoo xoo xxo', force: 0.45 },
    },
    plain: {
      bars: 8,
      force: [0.56, 0.7],
      chords: '1 | 5, | 4, | 1 | 4, | 5, | 6, | 3,',
      dizi: `
        5 - - 3' | 2' - - 1' | 6 - 1' 2' | 1' - - 0 |
        6 - 1' 2' | 3' - 2' 1' | 6 - 1'6 5 | 3 - - 0`,
      zheng: rolling,
      qin: bass,
    },
    ride2: {
      bars: 16,
      force: [0.7, 0.78],
      chords: journeyChords,
      dizi: { notes: journeyTune, force: 0.8 },
      erhu: { notes: journeyTune, octave: -1, force: 0.6 },
      pipa: riding,
      zheng: { notes: 'a - - -', octave: -1, force: 0.5 },
      qin: bass,
      handdrum: { notes: 'xoo xoo xoo xxo', force: 0.5 },
      drum: { notes: 'x 0 0 0', force: 0.5 },
    },
    halt: {
      bars: 4,
      force: [0.6, 0.48],
      chords: '4, | 5, | 6, | 6,',
      pipa: "6 1' 6 5 | 3 5 2 3 | 6, - - - | 0 0 0 0",
      handdrum: { notes: 'xoo xoo xoo xoo', force: 0.4 },
      qin: ground,
    },
  },
};
