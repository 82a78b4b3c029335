/** Instruments that can hold a note: flutes, bowed strings, the mouth organ and the voice. */
import { MovingBand, RATE } from './filters';
import { type Note, semitones } from './Note';
import type { Random } from './random';

export interface Line {
  /** Level of each harmonic, counted from 1, in soft and in loud notes. */
  soft: (harmonic: number) => number;
  loud: (harmonic: number) => number;
  /** Highest frequency of a harmonic, in Hz. */
  brightest: number;
  /** Seconds until a note is loud, and until it has faded at its end. */
  attack: number;
  release: number;
  /** Seconds in which the pitch moves from one tied note to the next. */
  glide: number;
  vibrato: { rate: number; cents: number; swell: number; after: number };
  /** Noise of air or bow hair: during the note, and at its beginning. */
  breath: number;
  chiff: number;
}

/** Number of samples after which pitch and loudness are worked out again. Between them, both change evenly. */
const STEP = 32;
const TABLE = 2048;
/** A note is silent after this many times its `release`. */
const FADED = 7;

function waveform(level: (harmonic: number) => number, harmonics: number): Float32Array {
  const table = new Float32Array(TABLE + 1);
  for (let n = 1; n <= harmonics; n++) {
    // The highest harmonics are softer. Otherwise they would click when the pitch changes a little.
    const size = level(n) * (1 - (n / (harmonics + 1)) ** 3);
    if (size < 1e-4) continue;
    // With different phases, the harmonics never peak together.
    const phase = n * n * 0.7;
    for (let i = 0; i <= TABLE; i++) table[i]! += size * Math.sin((2 * Math.PI * n * i) / TABLE + phase);
  }
  return table;
}

/** Waveforms of a line, soft and loud. Lower pitches have room for more harmonics. */
function waveforms(line: Line): (hertz: number) => readonly [Float32Array, Float32Array] {
  const made = new Map<number, [Float32Array, Float32Array]>();
  return (hertz) => {
    const room = Math.max(1, Math.min(40, Math.floor(line.brightest / hertz)));
    let pair = made.get(room);
    if (!pair) {
      pair = [waveform(line.soft, room), waveform(line.loud, room)];
      made.set(room, pair);
    }
    return pair;
  };
}

/** Works out pitch (Hz), loudness and breath noise for a row of notes. */
function course(notes: readonly Note[], steps: number, line: Line, random: Random) {
  const pitch = new Float32Array(steps);
  const level = new Float32Array(steps);
  const chiff = new Float32Array(steps);
  const stepsIn = (seconds: number) => Math.round((seconds * RATE) / STEP);
  let drift = 0;
  notes.forEach((note, index) => {
    const before = notes[index - 1];
    const after = notes[index + 1];
    const tied = (a?: Note, b?: Note) =>
      !!a && !!b && !b.parted && a.pitch !== b.pitch && b.at - a.at - a.length < 0.03;
    const fromBefore = tied(before, note);
    const intoNext = tied(note, after);
    const start = stepsIn(note.at);
    const end = stepsIn(note.at + note.length);
    const stop = intoNext ? end : end + stepsIn(line.release * FADED);
    const { rate, cents, swell, after: wait } = line.vibrato;
    const own = rate * (0.94 + random() * 0.12);
    const left = level[start] ?? 0;
    for (let step = start; step < Math.min(stop, steps); step++) {
      const seconds = ((step - start) * STEP) / RATE;
      const part = Math.min(1, seconds / note.length);
      let bend = 0;
      if (fromBefore) bend += 12 * Math.log2(before!.pitch / note.pitch) * Math.exp(-seconds / (line.glide * 0.4));
      else bend -= 0.35 * Math.exp(-seconds / 0.025);
      if (note.slideIn) bend += note.slideIn * 0.5 * (1 + Math.cos(Math.PI * Math.min(1, seconds / 0.16)));
      if (note.slideOut) bend += note.slideOut * Math.max(0, (part - 0.65) / 0.35) ** 2;
      drift = drift * 0.995 + (random() - 0.5) * 0.01;
      const grown = Math.max(0, Math.min(1, (seconds - wait) / 0.35)) * (note.pressed ? 1.6 : 1);
      const wave = Math.sin(2 * Math.PI * own * seconds);
      pitch[step] = note.pitch * semitones(bend + drift + (cents / 100) * grown * wave);

      // A long note becomes louder and then softer. A short one keeps its loudness.
      const held = Math.min(1, note.length / 1.2);
      const arch = 1 - held * 0.35 + held * 0.35 * Math.sin(Math.PI * Math.min(1, 0.15 + part * 0.75));
      const speak = fromBefore ? 1 - 0.25 * Math.exp(-seconds / 0.03) : 1 - Math.exp((-seconds * 2.5) / line.attack);
      const gone = step < end ? 1 : Math.exp(((end - step) * STEP) / RATE / line.release);
      const size = note.force * arch * speak * gone * (1 + swell * grown * wave + drift);
      // The end of the note before fades out under this one.
      level[step] = Math.max(size, fromBefore ? 0 : left * Math.exp(-seconds / 0.02));
      chiff[step] = fromBefore ? 0.3 * Math.exp(-seconds / 0.02) : Math.exp(-seconds / 0.035);
    }
  });
  // Loudness never jumps, as with a real breath.
  for (let step = 1; step < steps; step++) level[step] = level[step]! * 0.25 + level[step - 1]! * 0.75;
  return { pitch, level, chiff };
}

/** Adds one line of notes to `out`. They must not overlap. */
export function playLine(out: Float32Array, notes: readonly Note[], line: Line, random: Random): void {
  if (!notes.length) return;
  const steps = Math.ceil(out.length / STEP);
  const { pitch, level, chiff } = course(notes, steps, line, random);
  const tables = waveforms(line);
  const air = new MovingBand();
  let phase = 0;
  for (let step = 0; step < steps - 1; step++) {
    const loudness = level[step]!;
    const nextLoudness = level[step + 1]!;
    if (loudness < 1e-5 && nextLoudness < 1e-5) continue;
    const hertz = pitch[step] || pitch[step + 1]!;
    const [soft, loud] = tables(hertz);
    const turn = (hertz * TABLE) / RATE;
    const turnStep = (((pitch[step + 1] || hertz) - hertz) * TABLE) / RATE / STEP;
    const strength = Math.min(1, loudness * 1.1);
    const noise = line.breath + line.chiff * chiff[step]!;
    air.tune(hertz * 2, 1.5);
    const end = Math.min(STEP, out.length - step * STEP);
    for (let i = 0; i < end; i++) {
      phase += turn + turnStep * i;
      if (phase >= TABLE) phase -= TABLE;
      const at = phase | 0;
      const part = phase - at;
      const quiet = soft[at]! + part * (soft[at + 1]! - soft[at]!);
      const strong = loud[at]! + part * (loud[at + 1]! - loud[at]!);
      const size = loudness + ((nextLoudness - loudness) * i) / STEP;
      const hiss = air.next(random() - 0.5) * noise;
      out[step * STEP + i]! += size * (quiet + strength * (strong - quiet) + hiss);
    }
  }
}

/** Adds notes that may sound together to `out`, each in a free line. */
export function playChords(out: Float32Array, notes: readonly Note[], line: Line, random: Random): void {
  const lines: Note[][] = [];
  for (const note of [...notes].sort((a, b) => a.at - b.at)) {
    const free = lines.find((row) => row.at(-1)!.at + row.at(-1)!.length + line.release * FADED <= note.at);
    if (free) free.push(note);
    else lines.push([note]);
  }
  for (const row of lines) playLine(out, row, line, random);
}
