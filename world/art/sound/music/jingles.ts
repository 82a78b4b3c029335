/** Short fanfares for special moments. The music goes on after them. */
import type { Piece, Section } from '../score/Piece';

const jingle = (key: string, tempo: number, ring: number, only: Section, loudness = 1.5): Piece => ({
  key,
  tempo,
  beats: 4,
  room: 'court',
  loudness,
  ends: ring,
  form: 'only',
  sections: { only },
});

export const jingles = {
  /** A hero has reached the next level. */
  levelUp: jingle('D4', 126, 1.8, {
    bars: 1,
    force: [0.7, 0.85],
    chords: '1',
    zheng: ["12 35 6 1'", { notes: '0 0 0 e', force: 0.6 }],
    dizi: { notes: "0 0 56 1'", octave: 1, force: 0.6 },
    bells: { notes: "0 0 0 1'", force: 0.7 },
    chimes: { notes: '0 0 0 eg', octave: 1, force: 0.4 },
  }),

  /** The player gets something good. */
  reward: jingle('G4', 132, 1.4, {
    bars: 1,
    force: 0.75,
    chords: '1',
    pipa: "5 1'2' 3' 0",
    zheng: { notes: '0 0 (13) 0', octave: 0, force: 0.6 },
    chimes: { notes: "0 0 1'5' 0", octave: 0, force: 0.5 },
  }),

  /** A hero joins: the gates open, the banner rises. */
  join: jingle('D4', 100, 2.2, {
    bars: 2,
    force: [0.7, 0.9],
    chords: '6, 5, | 1',
    erhu: "6 1'2' 3' 2' | 5' - - 0",
    dizi: { notes: "6 1'2' 3' 2' | 5' - - 0", force: 0.6 },
    zheng: { notes: 'ac de ac de | acegfh - - 0', octave: -1, force: 0.6 },
    drum: { notes: 'x x xx xx | X 0 0 0', force: 0.7 },
    cymbal: { notes: '0 0 0 0 | x 0 0 0', force: 0.5 },
  }),

  /** The fight is won. */
  won: jingle('D4', 116, 2.2, {
    bars: 3,
    force: [0.78, 0.9],
    chords: '1 | 4, 5, | 1',
    dizi: "1'1' 1' 3' 2'1' | 2' 2'3' 5' - | 5' - - 0",
    erhu: { notes: "55 5 1' 65 | 6 61' 2' - | 1' - - 0", force: 0.7 },
    pipa: { notes: 'aaaa aa aaaa aa | aaaa aa aaaa aa | a 0 0 0', octave: -1, force: 0.5 },
    drum: { notes: 'X xx X xx | X xx xx xx | X 0 0 0', force: 0.7 },
    cymbal: { notes: 'x 0 0 0 | 0 0 0 0 | x 0 0 0', force: 0.5 },
  }),

  /** The fight is lost. */
  lost: jingle(
    'C4',
    76,
    2.4,
    {
      bars: 2,
      force: [0.75, 0.55],
      chords: '6, 4, | 3,',
      erhu: "3' 2' 1' 6 | 3~ - - 0",
      bows: [
        { notes: 'a - a - | a - - -', octave: -2, force: 0.6 },
        { notes: 'c - c - | c - - -', octave: -2, force: 0.5 },
      ],
      drum: { notes: 'x 0 x 0 | x 0 0 0', force: 0.7 },
      gong: { notes: '0 0 0 0 | x 0 0 0', force: 0.45 },
    },
    0,
  ),

  /** A night's sleep. */
  sleep: jingle(
    'D4',
    72,
    2.4,
    {
      bars: 2,
      force: [0.6, 0.45],
      chords: '4, | 1',
      xiao: '6 5 3 2 | 1 - - 0',
      zheng: { notes: 'ac eg - - | aceg - - 0', octave: 0, force: 0.5 },
      chimes: { notes: '0 0 0 0 | 0 e 0 0', octave: 2, force: 0.4 },
    },
    -1,
  ),

  /** A task is finished. */
  done: jingle('F4', 120, 1.6, {
    bars: 1,
    force: 0.74,
    chords: '1',
    zheng: "3 5 1'/ 0",
    pipa: { notes: '0 3 5 0', force: 0.5 },
    block: { notes: 'x x 0 0', force: 0.5 },
    bells: { notes: "0 0 1' 0", force: 0.6 },
  }),

  /** Somebody or something mysterious appears. */
  wonder: jingle('D4', 84, 2.6, {
    bars: 1,
    force: [0.6, 0.75],
    chords: '2,',
    zheng: { notes: 'aceg cegh - -', octave: 0, force: 0.7 },
    chimes: { notes: '0 e g h', octave: 1, force: 0.45 },
    sheng: ['a - - -', 'c - - -', 'e - - -'],
    gong: { notes: 'o 0 0 0', force: 0.4 },
  }),
} satisfies Record<string, Piece>;

export type JingleName = keyof typeof jingles;
