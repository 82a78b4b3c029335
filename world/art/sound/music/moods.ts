/** Music of beginnings and endings. */
import type { Piece } from '../score/Piece';
import { bass, deepStill, ground, lapping, opening, rolling, still, walkingDrum } from './figures';

const titleTune = `
  6 - 1'2' 3' | 2' - 1'6 5 | 6 - 56 1' | 6 - - 0 |
  3' - 5'3' 2' | 1' - 2'1' 6 | 5 61' 2'1' 65 | 6 - - 0`;
const titleChords = '6, | 5, | 4, | 6, | 1 | 4, | 5, | 6,';

/** The start screen: a land divided, and someone who looks at it from a hill at dawn. */
export const title: Piece = {
  key: 'D4',
  tempo: 70,
  beats: 4,
  room: 'hall',
  loudness: 0.5,
  form: 'dawn song rise song2 after',
  sections: {
    dawn: {
      bars: 4,
      force: [0.48, 0.6],
      chords: '6, | 4, | 1 | 5,',
      gong: { notes: 'x 0 0 0 | 0 0 0 0 | 0 0 0 0 | 0 0 0 0', force: 0.5 },
      zheng: ["0 0 3 6 | 1'/ - - - | 0 5 1' 2' | 2' - - -", opening],
      sheng: still,
      qin: ground,
      drum: { notes: 'o 0 0 0', force: 0.6 },
    },
    song: {
      bars: 8,
      force: [0.6, 0.66],
      chords: titleChords,
      erhu: titleTune,
      zheng: rolling,
      qin: bass,
      drum: { notes: 'o 0 0 0', force: 0.55 },
    },
    rise: {
      bars: 8,
      force: [0.6, 0.82],
      chords: '1 | 5, | 4, | 1 | 4, | 5, | 2, | 3,',
      dizi: `
        5 - 1' 2' | 3' - 2' - | 1' 6 1' 2' | 1' - - 0 |
        6 - 1' 2' | 3' - 5' 3' | 2' - 1' 6 | 3' - - 0`,
      erhu: { notes: "3 - - - | 5 - - - | 6 - - - | 5 - - 0 | 1' - - - | 2' - - - | 6 - - - | 7 - - 0", force: 0.5 },
      zheng: rolling,
      qin: bass,
      sheng: still,
      drum: { notes: 'x 0 o 0 | x 0 o o', force: 0.6 },
    },
    song2: {
      bars: 8,
      force: [0.84, 0.74],
      chords: titleChords,
      erhu: titleTune,
      dizi: { notes: titleTune, force: 0.75 },
      pipa: { notes: titleTune, octave: -1, adorned: true, force: 0.5 },
      zheng: rolling,
      bows: deepStill,
      qin: bass,
      drum: { notes: 'X 0 x 0 | X 0 x ox', force: 0.65 },
      cymbal: { notes: 'x 0 0 0 | 0 0 0 0 | 0 0 0 0 | 0 0 0 0', force: 0.4 },
    },
    after: {
      bars: 4,
      force: [0.6, 0.46],
      broaden: 0.25,
      chords: '4, | 5, | 1 | 6,',
      xiao: "1' - 6 5 | 3 - 5 - | 1 2 3 5 | 6 - - 0",
      zheng: opening,
      sheng: still,
      qin: ground,
    },
  },
};

/** Mourning for soldiers who did not come home. */
export const sorrow: Piece = {
  key: 'C4',
  tempo: 54,
  beats: 4,
  room: 'hall',
  loudness: -2,
  form: 'lamp lament rain lament2',
  sections: {
    lamp: {
      bars: 2,
      force: [0.42, 0.48],
      chords: '6, | 4,',
      zheng: { ...opening, force: 0.6 },
    },
    lament: {
      bars: 8,
      force: [0.54, 0.62],
      chords: '6, | 1 | 5, | 6, | 4, | 1 | 3, | 6,',
      erhu: `
        6 - - 1'~ | 5/ - 3 - | 2 - 35 32 | 3~ - - 0 |
        1'/ - - 6 | 5 - 65 3 | 2 - 3 5\\ | 6~ - - 0`,
      zheng: lapping,
      qin: ground,
    },
    rain: {
      bars: 4,
      force: [0.48, 0.56],
      chords: '4, | 5, | 2, | 3,',
      zheng: ["1' - 6/ - | 5 - 2'/ - | 6 5 3 2 | 3 - - 0", { ...opening, force: 0.4 }],
      xiao: { notes: '6 - - - | 5 - - - | 2 - - - | 7, - - 0', force: 0.5 },
      qin: ground,
    },
    lament2: {
      bars: 8,
      force: [0.62, 0.46],
      broaden: 0.3,
      chords: '6, | 1 | 5, | 6, | 4, | 1 | 3, | 6,',
      erhu: `
        3' - - 2'1' | 1'/ - 6 - | 5 - 61' 65 | 6~ - - 0 |
        1'/ - - 6 | 5 - 65 3 | 2 - 3 5\\ | 6,~ - - 0`,
      xiao: { notes: '6 - - - | 5 - 3 - | 2 - - - | 3 - - 0 | 6, - - - | 1 - - - | 7, - - - | 6, - - 0', force: 0.4 },
      zheng: lapping,
      qin: ground,
    },
  },
};

const feastTune = `
  1' 1'2' 3' 2'1' | 6 1' 5 - | 6 61' 2' 1'6 | 5 - 3 0 |
  1' 1'2' 3' 5' | 3' 2'1' 2' - | 5 61' 2' 3'2' | 1' - - 0`;
const feastChords = '1 | 6, | 4, | 1 | 1 | 5, | 5, | 1';

/** The victors' feast, after the last drum. */
export const victory: Piece = {
  key: 'D4',
  tempo: 108,
  beats: 4,
  room: 'court',
  form: 'fanfare feast toast feast2 laughter',
  sections: {
    fanfare: {
      bars: 4,
      force: [0.78, 0.7],
      chords: '1 | 4, | 5, | 1',
      dizi: "1' 1'1' 3' - | 2' 2'2' 1' - | 2' 2'3' 5' - | 5' - - 0",
      erhu: { notes: "5 55 1' - | 6 66 6 - | 5 56 2' - | 1' - - 0", force: 0.6 },
      drum: { notes: 'X xx X 0 | X xx X 0 | X xx X xx | X 0 0 0', force: 0.65 },
      cymbal: { notes: 'x 0 0 0 | x 0 0 0', force: 0.45 },
      zheng: rolling,
      qin: bass,
    },
    feast: {
      bars: 8,
      force: 0.68,
      chords: feastChords,
      dizi: { notes: feastTune, octave: 1, force: 0.8 },
      pipa: { notes: 'a e c e', octave: -1, force: 0.5 },
      zheng: rolling,
      qin: bass,
      handdrum: walkingDrum,
      cymbal: { notes: '0 0 0 0 | 0 0 0 x', force: 0.3 },
    },
    toast: {
      bars: 8,
      force: [0.6, 0.7],
      chords: '4, | 1 | 5, | 6, | 4, | 1 | 5, | 5,',
      erhu: "6 - 1' 6 | 5 - 3 5 | 2 - 35 2 | 3 - - 0 | 6 - 1' 2' | 3' - 2'1' 6 | 5 - 6 1' | 2' - - 0",
      pipa: { notes: 'a e0 c e0', octave: -1, force: 0.55 },
      qin: bass,
      handdrum: { notes: 'x 0 x oo', force: 0.5 },
    },
    feast2: {
      bars: 8,
      force: 0.76,
      chords: feastChords,
      dizi: { notes: feastTune, octave: 1, force: 0.8 },
      erhu: { notes: feastTune, octave: -1, force: 0.6 },
      pipa: { notes: feastTune, adorned: true, force: 0.4 },
      zheng: rolling,
      qin: bass,
      handdrum: walkingDrum,
      drum: { notes: 'x 0 o 0', force: 0.5 },
      cymbal: { notes: 'x 0 0 0 | 0 0 0 x', force: 0.35 },
    },
    laughter: {
      bars: 4,
      force: [0.64, 0.54],
      chords: '4, | 1 | 5, | 1',
      pipa: "6 1'6 5 3 | 5 35 1' - | 2' 1'6 5 2 | 1 - - 0",
      zheng: rolling,
      qin: bass,
      handdrum: { notes: 'x 0 o 0', force: 0.45 },
    },
  },
};

/** The field is lost, and it is too early for hope. */
export const defeat: Piece = {
  key: 'C4',
  tempo: 60,
  beats: 4,
  room: 'valley',
  loudness: -1.5,
  form: 'fall embers march',
  sections: {
    fall: {
      bars: 4,
      force: [0.64, 0.5],
      chords: '6, | 5, | 4, | 3,',
      gong: { notes: 'x 0 0 0 | 0 0 0 0 | 0 0 0 0 | 0 0 0 0', force: 0.5 },
      erhu: "3' - 2' 1' | 2' - 1' 6 | 1' - 6 4 | 3~ - - 0",
      bows: deepStill,
      drum: { notes: 'x 0 0 0', force: 0.6 },
    },
    embers: {
      bars: 6,
      force: [0.5, 0.58],
      chords: '6, | 1 | 4, | 5, | 3, | 6,',
      xiao: '6, - 1 2 | 3 - 5 3 | 1 - 2 1 | 2 - - 0 | 3 - 2 7, | 6, - - 0',
      zheng: lapping,
      qin: ground,
    },
    march: {
      bars: 6,
      force: [0.56, 0.46],
      broaden: 0.25,
      chords: '4, | 1 | 5, | 6, | 3, | 6,',
      zheng: ["1' - 6 5 | 3 - 5 - | 2 3 5 2 | 3 - - 0 | 2 - 3 7, | 6, - - 0", { ...opening, force: 0.4 }],
      bows: deepStill,
      drum: { notes: 'o 0 o 0', force: 0.55 },
    },
  },
};
