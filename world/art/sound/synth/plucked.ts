/** Plucked strings: a wave runs along the string and loses a little of its brightness on every round. */
import { RATE } from './filters';
import { type Note, semitones } from './Note';
import type { Random } from './random';

export interface Strings {
  /** Seconds until a string of 220 Hz is silent. Higher strings are silent sooner. */
  ring: number;
  /** Brightness that the wave loses on every round, from 0 to 0.5. */
  dull: number;
  /** Place where the string is plucked, as a share of its length. */
  pluckedAt: number;
  /** Hardness of the finger or nail: highest frequency (Hz) of a strong pluck. */
  hardness: number;
  /** Loudness of the nail's click. */
  nail: number;
  /** True if a string stops when its note ends. Other strings ring on. */
  stopped: boolean;
  /** Plucks per second in a rolled note. */
  rolls: number;
  vibrato: { rate: number; cents: number };
}

/** Number of samples after which pitch and loss are worked out again. */
const STEP = 32;

/** Fills the string with the wave of a pluck: two flat parts, which a soft finger makes round. */
function excite(wave: Float32Array, period: number, strings: Strings, force: number, random: Random): void {
  const edge = strings.pluckedAt * period;
  for (let i = 0; i < period; i++) {
    wave[i] = (i < edge ? 1 - strings.pluckedAt : -strings.pluckedAt) + (random() - 0.5) * 0.12;
  }
  const softness = Math.exp((-2 * Math.PI * strings.hardness * (0.45 + 0.55 * force)) / RATE);
  for (let pass = 0; pass < 2; pass++) {
    let held = wave[period - 1]!;
    // Two rounds, so that the end of the wave fits to its beginning.
    for (let i = 0; i < period * 2; i++) {
      const at = i % period;
      held = wave[at]! * (1 - softness) + held * softness;
      wave[at] = held;
    }
  }
}

/** Semitones by which a note is off its pitch at a moment: it slides in or out, or a finger shakes the string. */
function bendAt(seconds: number, { length, pressed, slideIn, slideOut }: Note, { vibrato }: Strings): number {
  let bend = 0;
  if (slideIn) bend += slideIn * 0.5 * (1 + Math.cos(Math.PI * Math.min(1, seconds / 0.14)));
  if (slideOut) {
    const gone = Math.max(0, Math.min(1, (seconds - length * 0.6) / (length * 0.4)));
    bend += slideOut * gone * gone;
  }
  if (length > 0.5 || pressed) {
    const { rate, cents } = vibrato;
    const depth = (pressed ? cents * 2.5 : cents) * Math.max(0, Math.min(1, (seconds - 0.18) / 0.3));
    bend += (depth / 100) * Math.sin(2 * Math.PI * rate * seconds);
  }
  return bend;
}

/** The value of a wave between two samples, worked out from four neighbours. `part` is the way from `b` towards `c`. */
const between = (a: number, b: number, c: number, d: number, part: number) =>
  b + 0.5 * part * (c - a + part * (2 * a - 5 * b + 4 * c - d + part * (3 * (b - c) + d - a)));

function pluck(out: Float32Array, note: Note, until: number, strings: Strings, random: Random): void {
  const start = Math.round(note.at * RATE);
  const pitch = note.pitch * semitones((random() - 0.5) * 0.05);
  const ring = strings.ring * (220 / pitch) ** 0.45;
  // The last, very soft part is faded out early.
  const stop = Math.min(out.length, Math.round((note.at + ring * 0.85) * RATE));
  const fading = stop - 0.2 * ring * RATE;
  const muted = Math.round(until * RATE);
  // The string is a ring of samples. With a power of two as its length, a bit mask finds the next place quickly.
  const longest = (RATE / pitch) * semitones(Math.abs(note.slideIn ?? 0) + 4) + 8;
  const line = new Float32Array(2 ** Math.ceil(Math.log2(longest)));
  const round = line.length - 1;
  const whole = Math.max(4, Math.round(RATE / pitch));
  excite(line, whole, strings, note.force, random);

  const dull = strings.dull * (1.15 - 0.3 * note.force);
  const loudness = note.force * (0.6 + 0.4 * note.force);
  let loss = 10 ** (-3 / (pitch * ring));
  let write = whole;
  let last = 0;
  let delay = RATE / pitch - dull;
  let delayStep = 0;
  const nailLength = 0.004 * RATE;
  let nailBefore = 0;
  for (let i = start; i < stop; i++) {
    const age = i - start;
    if (age % STEP === 0) {
      const wanted = RATE / (pitch * semitones(bendAt(age / RATE, note, strings))) - dull;
      delayStep = (wanted - delay) / STEP;
      if (i > muted) loss = Math.min(loss, 10 ** (-3 / (pitch * 0.16)));
      if (age > 4800 && Math.abs(last) < 1e-5 && i > muted) break;
    }
    delay += delayStep;
    const back = Math.floor(delay);
    const at = write - back;
    const value = between(
      line[(at + 1) & round]!,
      line[at & round]!,
      line[(at - 1) & round]!,
      line[(at - 2) & round]!,
      delay - back,
    );
    const next = loss * (value * (1 - dull) + last * dull);
    last = value;
    line[write] = next;
    write = (write + 1) & round;
    let heard = next * loudness;
    if (age < nailLength) {
      const click = nailBefore * 0.55 + (random() - 0.5) * 0.45;
      heard += (click - nailBefore) * 2.5 * strings.nail * note.force * (1 - age / nailLength);
      nailBefore = click;
    }
    out[i]! += i < fading ? heard : (heard * (stop - i)) / (stop - fading);
  }
}

/** Adds the notes to `out`. A string that is plucked again first becomes silent. */
export function playPlucked(out: Float32Array, notes: readonly Note[], strings: Strings, random: Random): void {
  const strokes = notes.flatMap((note): Note[] => {
    if (!note.rolled) return [note];
    const count = Math.max(2, Math.round(note.length * strings.rolls));
    return Array.from({ length: count }, (_, i) => ({
      ...note,
      at: note.at + (i / count) * note.length + (random() - 0.5) * 0.008,
      length: note.length / count,
      // A roll becomes a little louder and then softer again.
      force: note.force * (0.5 + 0.3 * Math.sin((Math.PI * (i + 1)) / (count + 1)) + random() * 0.08),
      slideIn: i ? undefined : note.slideIn,
    }));
  });
  const nextOnString = new Map<number, number>();
  for (const note of [...strokes].sort((a, b) => b.at - a.at)) {
    const string = Math.round(12 * Math.log2(note.pitch));
    const again = nextOnString.get(string) ?? Number.POSITIVE_INFINITY;
    nextOnString.set(string, note.at);
    const end = strings.stopped ? note.at + note.length * 0.95 : Number.POSITIVE_INFINITY;
    pluck(out, note, Math.min(again, end), strings, random);
  }
}
