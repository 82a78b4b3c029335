/**
 * Reads music from text, in the numbers that Chinese players know: `5--6 1'2' 3' - | 2'3' 1'6 5 0`.
 *
 * - A word is one beat. The signs in it share the beat evenly. `|` ends a bar, `=` repeats the bar before.
 * - `1` to `7` are the notes of the scale. `'` is an octave higher, `,` an octave lower. `(135)` sounds together.
 * - `a` to `h` are the notes of the current chord, from its root upwards.
 * - `x`, `X` and `o` are strokes on things without pitch: plain, strong and soft.
 * - `-` holds the note, `0` is a rest.
 * - Signs behind a note: `*` puts a quick note before it, `/` slides up into it, `\` slides down at its end,
 *   `~` gives more vibrato, `%` makes a roll, `!` is strong, `.` is short.
 */

export interface Written {
  /** Beats from the beginning of the line. */
  at: number;
  length: number;
  /** Semitones above the key note, one for each note that sounds together. */
  steps: readonly number[];
  /** Index of the note in the current chord. It replaces `steps`. */
  tone?: number;
  marks: string;
  force: number;
}

export interface WrittenLine {
  notes: readonly Written[];
  beats: number;
}

const SCALE = [0, 2, 4, 5, 7, 9, 11];
const FIVE = [0, 2, 4, 7, 9];
export const SOFT_STROKE = 0.55;
const STROKES: Record<string, number> = { o: SOFT_STROKE, x: 0.8, X: 1.1 };

const stepsOf = (note: string): number => {
  const octave = note.split("'").length - note.split(',').length;
  return SCALE[Number(note[0]) - 1]! + 12 * octave;
};

/** Next note of the scale of five notes, upwards or downwards. */
export function neighbour(steps: number, direction: 1 | -1): number {
  let next = steps + direction;
  while (!FIVE.includes(((next % 12) + 12) % 12)) next += direction;
  return next;
}

const UNIT = /(-)|(0)|\(((?:[1-7][',]*)+)\)([~%*/\\!.]*)|([1-7][',]*)([~%*/\\!.]*)|([a-h])([~%!.]*)|([xXo])(%?)/y;

/** Splits a word into its notes, rests and held notes. */
function unitsOf(word: string, bar: string): RegExpExecArray[] {
  const units: RegExpExecArray[] = [];
  UNIT.lastIndex = 0;
  while (UNIT.lastIndex < word.length) {
    const at = UNIT.lastIndex;
    const unit = UNIT.exec(word);
    if (!unit) throw new Error(`"${word.slice(at)}" is no note, in the bar "${bar}"`);
    units.push(unit);
  }
  return units;
}

function noteOf([, , , together, marksTogether, single, marks, tone, marksTone, stroke, roll]: RegExpExecArray) {
  return {
    steps: (together ?? single)?.match(/[1-7][',]*/g)?.map(stepsOf) ?? [0],
    tone: tone ? tone.charCodeAt(0) - 97 : undefined,
    marks: marksTogether ?? marks ?? marksTone ?? roll ?? '',
    force: stroke ? STROKES[stroke]! : 1,
  };
}

/** Splits a line into bars, and each bar into words. A word is one beat. */
function barsOf(text: string, beatsInBar: number): { bar: string; words: string[] }[] {
  let barBefore = '';
  return text.split('|').map((written) => {
    const bar = written.trim() === '=' ? barBefore : written.trim();
    barBefore = bar;
    const words = bar.split(/\s+/);
    if (words.length !== beatsInBar) throw new Error(`This bar has ${words.length} beats, not ${beatsInBar}: "${bar}"`);
    return { bar, words };
  });
}

export function readLine(text: string, beatsInBar: number): WrittenLine {
  const notes: Written[] = [];
  let beat = 0;
  for (const units of barsOf(text, beatsInBar).flatMap(({ bar, words }) => words.map((word) => unitsOf(word, bar)))) {
    const length = 1 / units.length;
    for (const unit of units) {
      const [, isHeld, isRest] = unit;
      const last = notes.at(-1);
      if (!isHeld && !isRest) notes.push({ at: beat, length, ...noteOf(unit) });
      else if (isHeld && last && last.at + last.length > beat - 1e-6) last.length += length;
      beat += length;
    }
  }
  return { notes, beats: Math.round(beat) };
}

/** Reads the roots of the chords. Chords of one bar share it evenly. */
export function readChords(text: string, beatsInBar: number): { at: number; root: number }[] {
  return text.split('|').flatMap((bar, index) => {
    const roots = bar.trim().split(/\s+/);
    return roots.map((root, i) => ({ at: (index + i / roots.length) * beatsInBar, root: stepsOf(root) }));
  });
}

/** Notes of the chord on each note of the scale. They fit to a tune of five notes. */
const CHORDS: Record<string, readonly string[]> = {
  1: ['1', '3', '5'],
  2: ['2', '5', '6'],
  3: ['3', '5', '7'],
  4: ['4', '6', "1'"],
  5: ['5', "2'", "3'"],
  6: ['6', "1'", "3'"],
  7: ['7', "2'", "4'"],
};

/** Semitones of a note in a chord. `tone` counts from the root upwards, also through the next octaves. */
export function chordTone(root: number, tone: number): number {
  const degree = SCALE.indexOf(((root % 12) + 12) % 12) + 1;
  const chord = CHORDS[degree]!;
  const octave = root - stepsOf(String(degree));
  return stepsOf(chord[tone % 3]!) + 12 * Math.floor(tone / 3) + octave;
}

/** Fills the long notes of a tune with steps towards the next note. */
export function adorn({ notes, beats }: WrittenLine): WrittenLine {
  const filled = notes.flatMap((note, index): Written[] => {
    const next = notes[index + 1];
    if (note.length < 1 || note.steps.length !== 1 || note.tone !== undefined || !next) return [note];
    const here = note.steps[0]!;
    const away = Math.sign(next.steps[0]! - here) || (index % 2 ? 1 : -1);
    const step = neighbour(here, away as 1 | -1);
    const last = note.at + note.length;
    const passing = (back: number, steps: number): Written => ({
      at: last - back,
      length: 0.25,
      steps: [steps],
      marks: '',
      force: note.force * 0.7,
    });
    const added =
      note.length >= 2
        ? [passing(1, here - 12), passing(0.75, here), passing(0.5, step), passing(0.25, here)]
        : [passing(0.5, here), passing(0.25, step)];
    return [{ ...note, length: note.length - added.length * 0.25 }, ...added];
  });
  return { notes: filled, beats };
}
