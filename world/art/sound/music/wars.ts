/** Music of war, from the first arrow to the fall of a city, and of the tents where it is planned. */
import type { Piece } from '../score/Piece';
import { bass, deepStill, driving, ground, heartbeat, opening, rolling, strolling } from './figures';

const skirmishTune = `
  6 56 1' 6 | 5 35 6 - | 3 23 5 35 | 2 - 3 0 |
  6 56 1' 2' | 3' 2'1' 6 - | 5 61' 65 3 | 6 - - 0`;
const skirmishChords = '6, | 5, | 1 | 5, | 6, | 1 | 5, | 6,';

/** A skirmish: quick hands, light drums, a grin. */
export const skirmish: Piece = {
  key: 'F4',
  tempo: 126,
  beats: 4,
  room: 'court',
  loudness: 0.5,
  form: 'signal dash feint dash2 gap feint2 dash3 signal2',
  sections: {
    signal: {
      bars: 4,
      force: [0.6, 0.72],
      chords: '6, | 6, | 4, | 5,',
      handdrum: { notes: 'X oo xo xx', force: 0.6 },
      pipa: driving,
      qin: ground,
    },
    dash: {
      bars: 8,
      force: 0.7,
      chords: skirmishChords,
      pipa: skirmishTune,
      zheng: strolling,
      qin: bass,
      handdrum: { notes: 'x oo xo oo', force: 0.55 },
      block: { notes: '0 x 0 x', force: 0.45 },
    },
    feint: {
      bars: 8,
      force: [0.66, 0.76],
      chords: '1 | 5, | 4, | 1 | 4, | 5, | 5, | 3,',
      dizi: `
        3' - 5'3' 2' | 2' - 3'2' 1' | 6 - 1'6 5 | 5 - - 0 |
        1' - 2'1' 6 | 5 - 65 3 | 2 35 6 1' | 3' - - 0`,
      pipa: driving,
      qin: bass,
      handdrum: { notes: 'x oo xo xx', force: 0.6 },
    },
    dash2: {
      bars: 8,
      force: 0.76,
      chords: skirmishChords,
      erhu: skirmishTune,
      pipa: { notes: skirmishTune, force: 0.6 },
      zheng: rolling,
      qin: bass,
      handdrum: { notes: 'x oo xo oo', force: 0.6 },
      drum: { notes: 'x 0 o 0', force: 0.6 },
    },
    gap: {
      bars: 4,
      force: [0.5, 0.68],
      chords: '6, | 6, | 5, | 5,',
      block: { notes: 'x 0 xx 0', force: 0.5 },
      pipa: "6. 0 6. 0 | 1'. 6. 5. 0 | 5. 0 5. 0 | 56 1'2' 3' 0",
      handdrum: { notes: 'x 0 0 oo', force: 0.5 },
    },
    feint2: {
      bars: 8,
      force: [0.72, 0.82],
      chords: '1 | 5, | 4, | 1 | 4, | 5, | 5, | 3,',
      dizi: `
        3' - 5'3' 2' | 2' - 3'2' 1' | 6 - 1'6 5 | 5 - - 0 |
        1' - 2'1' 6 | 5 - 65 3 | 2 35 6 1' | 3' - - 0`,
      erhu: { notes: "1' - - - | 6 - - - | 1' - 6 - | 3 - - 0 | 6 - - - | 2 - - - | 6 - - - | 3 - - 0", force: 0.5 },
      pipa: driving,
      qin: bass,
      handdrum: { notes: 'x oo xo xx', force: 0.6 },
      drum: { notes: 'x 0 0 0', force: 0.6 },
    },
    dash3: {
      bars: 8,
      force: 0.8,
      chords: skirmishChords,
      dizi: skirmishTune,
      pipa: { notes: skirmishTune, force: 0.75 },
      zheng: rolling,
      qin: bass,
      handdrum: { notes: 'x oo xo oo', force: 0.6 },
      drum: { notes: 'x 0 o 0', force: 0.6 },
      cymbal: { notes: 'x 0 0 0 | 0 0 0 0', force: 0.35 },
    },
    signal2: {
      bars: 4,
      force: [0.72, 0.58],
      chords: '4, | 5, | 6, | 6,',
      pipa: "6 1'6 5 3 | 2 35 6 3 | 6, - - - | 0 0 0 0",
      handdrum: { notes: 'x oo xo oo', force: 0.5 },
      qin: bass,
    },
  },
};

const battleTune = `
  6 - 3 56 | 1' - 65 6 | 3 - 56 53 | 2 - - 3 |
  6 - 3 56 | 1' - 2'1' 6 | 5 65 3 5 | 6 - - 0`;
const battleChords = '6, | 4, | 1 | 5, | 6, | 4, | 5, | 6,';
const battleReply = `
  3' - 2'1' 2' | 3' - 5'3' 2' | 1'2' 1'6 5 6 | 3 - - 0 |
  2' - 1'6 1' | 2' - 3'2' 1' | 6 56 1' 5 | 6 - - 0`;
const battleReplyChords = '6, | 1 | 4, | 3, | 5, | 4, | 5, | 6,';
const warDrum = { notes: 'X 0x x 0o | X 0x xo xx', force: 0.75 };

const lowStrings = [
  { notes: 'a. a. aa a.', octave: -1, force: 0.6 },
  { notes: 'a. a. aa a.', octave: -2, force: 0.7 },
];

/** The battle: low strings that drive, drums that answer one another, a tune to ride behind. */
export const battle: Piece = {
  key: 'F4',
  tempo: 132,
  beats: 4,
  room: 'hall',
  loudness: 1,
  form: 'drums charge clash breath charge2 clash2 stand',
  sections: {
    drums: {
      bars: 4,
      force: [0.66, 0.8],
      chords: '6,',
      drum: warDrum,
      bows: lowStrings,
      pipa: { ...driving, force: 0.35 },
      cymbal: { notes: 'x 0 0 0 | 0 0 0 0 | 0 0 0 0 | 0 0 0 0', force: 0.45 },
    },
    charge: {
      bars: 8,
      force: 0.76,
      chords: battleChords,
      erhu: battleTune,
      pipa: driving,
      bows: lowStrings,
      drum: warDrum,
    },
    clash: {
      bars: 8,
      force: [0.76, 0.86],
      chords: battleReplyChords,
      dizi: battleReply,
      erhu: { notes: battleReply, octave: -1, force: 0.6 },
      pipa: driving,
      zheng: { ...rolling, force: 0.4 },
      bows: lowStrings,
      drum: warDrum,
      cymbal: { notes: 'x 0 0 0 | 0 0 0 0', force: 0.4 },
    },
    breath: {
      bars: 8,
      force: [0.52, 0.76],
      chords: '4, | 4, | 5, | 5, | 2, | 2, | 3, | 3,',
      qin: {
        notes: "6 - - 5 | 6 - - - | 2' - - 1' | 2' - - - | 2' - - 1' | 6 - - - | 3' - 2' 3' | 7 - - -",
        octave: -1,
      },
      bows: deepStill,
      drum: { notes: 'o 0 0 0 | o 0 0 o | o 0 0 0 | o 0 0 o | x 0 o 0 | x 0 o o | x x x x | xx xx xx xx', force: 0.7 },
      block: { notes: '0 0 x 0', force: 0.4 },
    },
    charge2: {
      bars: 8,
      force: 0.82,
      chords: battleChords,
      erhu: battleTune,
      dizi: { notes: battleTune, force: 0.7 },
      pipa: driving,
      bows: lowStrings,
      drum: warDrum,
      cymbal: { notes: 'x 0 0 0 | 0 0 0 0', force: 0.4 },
    },
    clash2: {
      bars: 8,
      force: [0.82, 0.9],
      chords: battleReplyChords,
      dizi: battleReply,
      erhu: { notes: battleReply, force: 0.6 },
      pipa: { notes: battleReply, octave: -1, adorned: true, force: 0.5 },
      zheng: { ...rolling, force: 0.45 },
      bows: lowStrings,
      drum: warDrum,
      cymbal: { notes: 'x 0 0 0 | 0 0 0 0', force: 0.45 },
    },
    stand: {
      bars: 6,
      force: [0.8, 0.66],
      chords: '4, | 5, | 6, | 4, | 5, | 6,',
      erhu: "1' - 6 1' | 2' - 1' 2' | 3' - - - | 1' - 6 5 | 3 - 5 - | 6 - - 0",
      pipa: driving,
      bows: deepStill,
      drum: { notes: 'X 0x x 0o', force: 0.65 },
    },
  },
};

const siegeTune = `
  6, - - 1 | 3 - - 2 | 1 - 2 3 | 6, - - - |
  5 - - 6 | 3 - - 2 | 1 2 3 5 | 3 - - 0`;
const siegeAnswer = `
  6 - - 1' | 2' - 1' 6 | 5 - 6 1' | 3 - - 0 |
  6 - 1' 2' | 3' - 2' 1' | 7 - 6 5 | 6 - - 0`;

/** The siege: slow, enormous, without mercy. */
export const siege: Piece = {
  key: 'D4',
  tempo: 92,
  beats: 4,
  room: 'hall',
  loudness: 1,
  form: 'ram wall breach silence wall2 breach2 ash',
  sections: {
    ram: {
      bars: 4,
      force: [0.7, 0.8],
      chords: '6, | 6, | 5, | 6,',
      drum: { notes: 'X 0 x 0 | X 0 x xx', force: 0.85 },
      gong: { notes: 'x 0 0 0 | 0 0 0 0 | 0 0 0 0 | 0 0 0 0', force: 0.6 },
      bows: deepStill,
    },
    wall: {
      bars: 8,
      force: [0.7, 0.8],
      chords: '6, | 1 | 2, | 6, | 1 | 6, | 5, | 3,',
      bows: [
        { notes: siegeTune, octave: -1, force: 0.75 },
        { notes: 'a - - -', octave: -2, force: 0.4 },
      ],
      pipa: { notes: 'aaaa a0 aaaa a0', octave: -1, force: 0.4 },
      drum: { notes: 'X 0 x 0 | X 0 x xx', force: 0.75 },
    },
    breach: {
      bars: 8,
      force: [0.76, 0.9],
      chords: '6, | 4, | 1 | 3, | 4, | 1 | 3, | 6,',
      erhu: siegeAnswer,
      dizi: { notes: siegeAnswer, octave: 1, force: 0.45 },
      bows: deepStill,
      pipa: { notes: 'aaaa ca aaaa da', octave: -1, force: 0.4 },
      drum: { notes: 'X 0x X 0x | X 0x X xx', force: 0.75 },
      cymbal: { notes: 'x 0 0 0 | 0 0 0 0', force: 0.45 },
    },
    silence: {
      bars: 4,
      force: [0.5, 0.62],
      chords: '6, | 4, | 2, | 3,',
      xiao: '3 - - 2 | 1 - 6, - | 2 - - 1 | 7, - - 0',
      qin: ground,
      drum: { notes: 'o 0 0 o', force: 0.7 },
    },
    wall2: {
      bars: 8,
      force: [0.74, 0.84],
      chords: '6, | 1 | 2, | 6, | 1 | 6, | 5, | 3,',
      bows: [
        { notes: siegeTune, octave: -1, force: 0.75 },
        { notes: 'a - - -', octave: -2, force: 0.4 },
      ],
      erhu: { notes: siegeTune, octave: 1, force: 0.7 },
      pipa: { notes: 'aaaa a0 aaaa a0', octave: -1, force: 0.4 },
      drum: { notes: 'X 0x x 0 | X 0x x xx', force: 0.75 },
    },
    breach2: {
      bars: 8,
      force: [0.84, 0.92],
      chords: '6, | 4, | 1 | 3, | 4, | 1 | 3, | 6,',
      erhu: siegeAnswer,
      dizi: { notes: siegeAnswer, octave: 1, force: 0.5 },
      zheng: { ...rolling, force: 0.45 },
      bows: deepStill,
      drum: { notes: 'X 0x X 0x | X xx X xx', force: 0.75 },
      cymbal: { notes: 'x 0 0 0 | 0 0 0 0', force: 0.5 },
      gong: { notes: 'x 0 0 0 | 0 0 0 0 | 0 0 0 0 | 0 0 0 0', force: 0.45 },
    },
    ash: {
      bars: 2,
      force: [0.7, 0.55],
      chords: '4, | 6,',
      bows: deepStill,
      drum: { notes: 'X 0 0 0', force: 0.7 },
      qin: ground,
    },
  },
};

/** The council of war: a finger on the map, a drum like a pulse. */
export const council: Piece = {
  key: 'D4',
  tempo: 72,
  beats: 4,
  room: 'chamber',
  loudness: -1,
  form: 'map plan doubt plan2 oath',
  sections: {
    map: {
      bars: 4,
      force: [0.5, 0.56],
      chords: '6, | 6, | 4, | 5,',
      qin: { notes: "6 0 3/ - | 2 - 1 6, | 4 0 1' - | 6 5 3 -", octave: -1 },
      drum: heartbeat,
    },
    plan: {
      bars: 8,
      force: 0.6,
      chords: '6, | 1 | 4, | 5, | 6, | 4, | 5, | 6,',
      xiao: `
        6 - 5 6 | 3 - - 5 | 1' - 6 1' | 2' - - 0 |
        3' - 2' 1' | 6 - 1' 6 | 5 3 2 5 | 6 - - 0`,
      zheng: { ...opening, force: 0.5 },
      qin: ground,
      drum: heartbeat,
      block: { notes: '0 0 0 x', force: 0.3 },
    },
    doubt: {
      bars: 6,
      force: [0.54, 0.62],
      chords: '2, | 6, | 4, | 3, | 2, | 3,',
      pipa: '2 - 4 3 | 6, - - 0 | 4 - 6 5 | 3 - - 0 | 2 4 6 5 | 3 - 7, -',
      bows: deepStill,
      drum: heartbeat,
    },
    plan2: {
      bars: 8,
      force: [0.62, 0.72],
      chords: '6, | 1 | 4, | 5, | 6, | 4, | 5, | 6,',
      erhu: `
        6 - 5 6 | 3 - - 5 | 1' - 6 1' | 2' - - 0 |
        3' - 2' 1' | 6 - 1' 6 | 5 3 2 5 | 6 - - 0`,
      zheng: rolling,
      qin: bass,
      drum: { notes: 'x 0 o 0', force: 0.6 },
      block: { notes: '0 x 0 x', force: 0.3 },
    },
    oath: {
      bars: 3,
      force: [0.6, 0.5],
      broaden: 0.2,
      chords: '4, | 5, | 6,',
      qin: { notes: "1' - 6 - | 5 - 3 5 | 6, - - 0", octave: -1 },
      bows: deepStill,
      drum: heartbeat,
    },
  },
};

/** Something is wrong: half steps, held breath, a clapper that does not keep time. */
export const tense: Piece = {
  key: 'C4',
  tempo: 66,
  beats: 4,
  room: 'hall',
  loudness: -2,
  form: 'shadow steps shadow2 corner',
  sections: {
    shadow: {
      bars: 6,
      force: [0.46, 0.58],
      chords: '3, | 3, | 4, | 3, | 2, | 3,',
      bows: deepStill,
      xiao: '0 0 0 0 | 3 - 4 3 | 6 - - 4 | 3 - - 0 | 2 - 4 2 | 7, - - 0',
      block: { notes: '0 0 0 x | 0 0 0 0 | 0 xx 0 0', force: 0.35 },
      drum: { notes: 'o 0 0 0 | 0 0 0 0', force: 0.6 },
    },
    steps: {
      bars: 8,
      force: [0.54, 0.68],
      chords: '3, | 3, | 4, | 4, | 2, | 2, | 3, | 3,',
      pipa: {
        notes: `
          3. 0 3. 4. | 3. 0 7,. 0 | 4. 0 4. 6. | 4. 0 1. 0 |
          2. 0 2. 4. | 6. 0 4. 0 | 3. 4. 3. 7,. | 3% - - 0`,
        force: 0.8,
      },
      bows: deepStill,
      drum: heartbeat,
      block: { notes: '0 0 x 0 | 0 0 0 0', force: 0.3 },
    },
    shadow2: {
      bars: 8,
      force: [0.58, 0.7],
      chords: '3, | 4, | 3, | 4, | 6, | 4, | 2, | 3,',
      erhu: "3 - - 4 | 6/ - 4 - | 3 - - 7, | 1 - - 0 | 6 - 1' 7 | 6 - - 4 | 2 - 4 2 | 3~ - - 0",
      bows: deepStill,
      zheng: { notes: 'a - 0 d | 0 0 c -', octave: -1, force: 0.45 },
      drum: heartbeat,
    },
    corner: {
      bars: 3,
      force: [0.52, 0.42],
      chords: '4, | 2, | 3,',
      bows: deepStill,
      zheng: '6 4 1 - | 4 2 7, - | 3 - - 0',
      drum: { notes: 'o 0 0 0', force: 0.6 },
    },
  },
};
