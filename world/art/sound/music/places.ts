/** Music of places where people live. */
import type { Piece } from '../score/Piece';
import { bass, clicks, ground, lapping, opening, rolling, still, strolling, walkingDrum } from './figures';

const townTune = `
  3 56 1' 6 | 5 35 2 - | 3 56 1' 2'1' | 6 - - 0 |
  1' 2'1' 6 5 | 3 56 5 - | 2 35 21 6, | 1 - - 0`;
const townChords = '1 | 5, | 1 | 6, | 4, | 1 | 5, | 1';
const townReply = `
  5 - 6 1' | 2' - 1'6 5 | 6 - 1' 2' | 3' - - 0 |
  5'* - 3' 2' | 1' 2'1' 6 - | 5 61' 2' 6 | 5 - - 0`;
const townReplyChords = '1 | 5, | 6, | 1 | 1 | 4, | 5, | 5,';

/** A town by day: unhurried business, friendly voices over a light drum. */
export const town: Piece = {
  key: 'G4',
  tempo: 88,
  beats: 4,
  room: 'court',
  form: 'gate street corner garden square home',
  sections: {
    gate: {
      bars: 4,
      force: [0.45, 0.6],
      chords: '1 | 6, | 4, | 5,',
      zheng: { ...rolling, force: 0.8 },
      qin: ground,
      dizi: "0 0 0 0 | 0 0 0 0 | 0 0 0 56 | 1' - 5 -",
    },
    street: {
      bars: 8,
      force: 0.62,
      chords: townChords,
      dizi: townTune,
      zheng: rolling,
      qin: bass,
      handdrum: walkingDrum,
    },
    corner: {
      bars: 8,
      force: [0.58, 0.68],
      chords: townReplyChords,
      erhu: townReply,
      pipa: strolling,
      qin: bass,
      block: clicks,
    },
    garden: {
      bars: 8,
      force: 0.62,
      chords: townChords,
      zheng: [{ notes: townTune, adorned: true }, lapping],
      xiao: {
        notes: "5 - - - | 2' - - - | 1' - - - | 6 - - 0 | 6 - - - | 5 - - - | 5 - 6 - | 5 - - 0",
        force: 0.45,
      },
      qin: ground,
    },
    square: {
      bars: 8,
      force: [0.66, 0.78],
      chords: townReplyChords,
      dizi: { notes: townReply, octave: 1, force: 0.75 },
      erhu: {
        notes: "3 - - 5 | 5 - - - | 3 - 5 6 | 1' - - 0 | 1' - - - | 6 - - - | 2 - 5 - | 2 - - 0",
        force: 0.5,
      },
      zheng: rolling,
      qin: bass,
      handdrum: walkingDrum,
      chimes: { notes: '0 0 0 0 | 0 0 0 e', octave: 1, force: 0.35 },
    },
    home: {
      bars: 4,
      force: [0.58, 0.45],
      broaden: 0.25,
      chords: '4, | 1 | 5, | 1',
      zheng: ["6 1' 6 5 | 3 - 5 - | 2 3 2 6, | 1 - - 0", opening],
      qin: ground,
    },
  },
};

const villageTune = `
  5 61' 2' 1'6 | 5 - 3 - | 5 61' 6 53 | 2 - - 0 |
  3 56 1' 65 | 3 - 2 - | 5, 12 3 21 | 1 - - 0`;
const villageChords = '1 | 1 | 6, | 5, | 6, | 5, | 5, | 1';
const villageReply = `
  1' 2'3' 5' 3'2' | 1' - 6 - | 1' 65 3 56 | 5 - - 0 |
  6 1'2' 3' 2'1' | 6 - 5 - | 3 56 2 35 | 1 - - 0`;

/** A village between rice fields: a flute, a zither, nobody in a hurry. */
export const village: Piece = {
  key: 'D4',
  tempo: 76,
  beats: 4,
  room: 'court',
  form: 'morning song fields song2 evening',
  sections: {
    morning: {
      bars: 4,
      force: [0.42, 0.52],
      chords: '1 | 4, | 1 | 5,',
      zheng: ["0 0 5 6 | 1' - - - | 0 0 3 5 | 2 - - -", { ...opening, force: 0.7 }],
    },
    song: { bars: 8, force: 0.6, chords: villageChords, xiao: villageTune, zheng: rolling, qin: ground },
    fields: {
      bars: 8,
      force: [0.58, 0.68],
      chords: '1 | 6, | 4, | 5, | 6, | 1 | 5, | 1',
      dizi: villageReply,
      pipa: strolling,
      qin: bass,
      block: { notes: '0 0 x 0', force: 0.35 },
    },
    song2: {
      bars: 8,
      force: [0.62, 0.56],
      chords: villageChords,
      zheng: [{ notes: villageTune, adorned: true }, lapping],
      erhu: {
        notes: "3 - - - | 3 - 5 - | 1' - - 6 | 5 - - 0 | 6 - - - | 5 - - - | 5 - - 6 | 5 - - 0",
        force: 0.45,
      },
      qin: ground,
    },
    evening: {
      bars: 4,
      force: [0.52, 0.4],
      broaden: 0.3,
      chords: '4, | 1 | 5, | 1',
      xiao: "6 - 1' 6 | 5 - - - | 2 - 3 6, | 1 - - 0",
      zheng: opening,
      qin: ground,
    },
  },
};

const innTune = `
  5-6 1'-6 5-3 5 | 2-3 5-3 2-1 2 | 3-5 6-1' 5-6 3 | 2 - - 0 |
  1'-2' 3'-2' 1'-6 1' | 5-6 1'-6 5-3 5 | 6,-1 2-3 2-1 6, | 1 - - 0`;
const innChords = '1 | 5, | 6, | 5, | 4, | 1 | 5, | 1';
const lilt = { notes: 'a 0-e c 0-e', octave: -1, force: 0.5 };

/** The inn: a lute by the stove, a little swing in its step. */
export const inn: Piece = {
  key: 'F4',
  tempo: 84,
  beats: 4,
  room: 'chamber',
  form: 'door tale friend tale2 lamp',
  sections: {
    door: {
      bars: 4,
      force: [0.5, 0.58],
      chords: '1 | 4, | 1 | 5,',
      zheng: { ...lilt, force: 0.8 },
      qin: ground,
      block: { notes: '0 0-x 0 0-x', force: 0.35 },
    },
    tale: {
      bars: 8,
      force: 0.62,
      chords: innChords,
      pipa: innTune,
      zheng: lilt,
      qin: bass,
      block: { notes: '0 0-x 0 0-x', force: 0.35 },
    },
    friend: {
      bars: 8,
      force: [0.58, 0.66],
      chords: '1 | 4, | 1 | 5, | 4, | 1 | 5, | 1',
      erhu: `
        3 - 5 6-5 | 1' - 6 - | 5 - 3 2-3 | 5 - - 0 |
        6 - 1' 2'-1' | 6 - 5 3 | 2 3-5 2 1-6, | 1 - - 0`,
      pipa: lilt,
      qin: bass,
    },
    tale2: {
      bars: 8,
      force: 0.66,
      chords: innChords,
      pipa: innTune,
      xiao: {
        notes: "3 - - - | 5 - - - | 1' - - 6 | 5 - - 0 | 6 - 1' - | 3' - 1' - | 2' - - 6 | 1' - - 0",
        force: 0.5,
      },
      zheng: lilt,
      qin: bass,
      handdrum: { notes: 'x-0 0-o x-0 0-o', force: 0.4 },
    },
    lamp: {
      bars: 4,
      force: [0.55, 0.45],
      broaden: 0.3,
      chords: '4, | 1 | 5, | 1',
      pipa: "6-1' 2'-1' 6 - | 5-6 5-3 5 - | 2-3 2-1 6, 5, | 1 - - 0",
      qin: ground,
    },
  },
};

const marketTune = `
  55 35 66 56 | 1'6 53 5 0 | 33 23 55 35 | 65 32 2 0 |
  55 35 66 1'6 | 2'1' 61' 5 0 | 35 65 32 16, | 1. 5. 1 0`;
const marketChords = '1 | 1 | 1 | 5, | 6, | 5, | 5, | 1';
const marketReply = `
  3' - 2'1' 2' | 1' 65 6 0 | 2' - 1'6 1' | 6 53 5 0 |
  1'. 6. 5. 3. | 2 35 6 0 | 5 61' 65 32 | 1 - - 0`;
const marketReplyChords = '1 | 6, | 5, | 1 | 1 | 2, | 5, | 1';

/** The market: everybody calls at once, and the drum never quite stops. */
export const market: Piece = {
  key: 'D4',
  tempo: 112,
  beats: 4,
  room: 'court',
  form: 'stalls crowd haggle crowd2 juggler haggle2 crowd3 stalls2',
  sections: {
    stalls: {
      bars: 4,
      force: [0.5, 0.62],
      chords: '1 | 1 | 5, | 5,',
      handdrum: { notes: 'x oo xo oo', force: 0.7 },
      pipa: { ...strolling, force: 0.8 },
      block: { notes: '0 x 0 x | 0 x xx x', force: 0.45 },
    },
    crowd: {
      bars: 8,
      force: 0.64,
      chords: marketChords,
      pipa: marketTune,
      zheng: strolling,
      qin: bass,
      handdrum: { notes: 'x oo xo oo', force: 0.5 },
    },
    haggle: {
      bars: 8,
      force: 0.66,
      chords: marketReplyChords,
      dizi: { notes: marketReply, octave: 1, force: 0.8 },
      pipa: strolling,
      qin: bass,
      block: clicks,
      handdrum: { notes: 'x 0 x oo', force: 0.5 },
    },
    crowd2: {
      bars: 8,
      force: 0.68,
      chords: marketChords,
      dizi: { notes: marketTune, octave: 1, force: 0.8 },
      zheng: [{ notes: marketTune, force: 0.6 }, rolling],
      qin: bass,
      handdrum: { notes: 'x oo xo oo', force: 0.55 },
    },
    juggler: {
      bars: 4,
      force: [0.5, 0.66],
      chords: '6, | 2, | 5, | 5,',
      block: { notes: 'x xx 0 xx', force: 0.5 },
      pipa: "6 0 1'6 0 | 2' 0 1'2' 0 | 3'2' 1'6 5 0 | 56 1'2' 5' 0",
      handdrum: { notes: 'x 0 0 oo', force: 0.55 },
    },
    haggle2: {
      bars: 8,
      force: 0.68,
      chords: marketReplyChords,
      erhu: marketReply,
      zheng: rolling,
      qin: bass,
      handdrum: { notes: 'x 0 x oo', force: 0.5 },
    },
    crowd3: {
      bars: 8,
      force: [0.7, 0.76],
      chords: marketChords,
      pipa: marketTune,
      dizi: { notes: marketTune, octave: 1, force: 0.75 },
      zheng: rolling,
      qin: bass,
      handdrum: { notes: 'x oo xo oo', force: 0.6 },
      cymbal: { notes: '0 0 0 0 | 0 0 0 x', force: 0.35 },
    },
    stalls2: {
      bars: 4,
      force: [0.6, 0.5],
      chords: '4, | 1 | 5, | 1',
      pipa: "6 1'6 5 3 | 5 - - 0 | 2 35 2 6, | 1 - - 0",
      qin: bass,
      block: { notes: '0 x 0 x', force: 0.4 },
    },
  },
};

/** The palace: bronze bells, long steps, and everyone waits for one voice. */
export const palace: Piece = {
  key: 'C4',
  tempo: 60,
  beats: 4,
  room: 'hall',
  form: 'doors throne scroll throne2 bow',
  sections: {
    doors: {
      bars: 4,
      force: [0.5, 0.56],
      chords: '1 | 5, | 4, | 1',
      gong: { notes: 'x 0 0 0 | 0 0 0 0 | 0 0 0 0 | 0 0 0 0', force: 0.5 },
      bells: "1' - 5 - | 2' - 5 - | 6 - 1' - | 5 - - -",
      sheng: still,
      qin: ground,
    },
    throne: {
      bars: 6,
      force: 0.6,
      chords: '1 | 6, | 5, | 4, | 5, | 1',
      bells: "1' - 5 6 | 3 - - - | 5 - 2 3 | 1 - 6 - | 2' 1' 6 5 | 1' - - -",
      sheng: still,
      zheng: opening,
      qin: ground,
      drum: { notes: 'o 0 0 0', force: 0.6 },
    },
    scroll: {
      bars: 8,
      force: [0.54, 0.68],
      chords: '1 | 1 | 5, | 6, | 4, | 1 | 5, | 1',
      xiao: `
        5 - 61' 2' | 3' - - 2'1' | 2' - 1'6 5 | 6 - - 0 |
        1' - 2'3' 5' | 3' - 2'1' 6 | 5 61' 2' 1'6 | 1' - - 0`,
      zheng: lapping,
      qin: ground,
      bells: { notes: '0 0 0 0 | 0 0 0 0 | 0 0 0 0 | e - - -', force: 0.5 },
    },
    throne2: {
      bars: 6,
      force: [0.66, 0.72],
      chords: '1 | 6, | 5, | 4, | 5, | 1',
      bells: { notes: "1' - 5 6 | 3 - - - | 5 - 2 3 | 1 - 6 - | 2' 1' 6 5 | 1' - - -", force: 0.9 },
      erhu: "3' - - 2'1' | 6 - 1' - | 2' - - 3'2' | 1' - 6 - | 5 6 1' 2' | 1' - - 0",
      sheng: still,
      zheng: opening,
      qin: bass,
      drum: { notes: 'x 0 o 0', force: 0.55 },
    },
    bow: {
      bars: 2,
      force: [0.56, 0.45],
      broaden: 0.3,
      chords: '5, | 1',
      zheng: '6 5 3 2 | 1 - - 0',
      sheng: still,
      qin: ground,
    },
  },
};
