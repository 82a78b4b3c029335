/** Plays a piece: turns its text into notes, and the notes into samples. */
import { chance } from '../../chance';
import { RATE } from '../synth/filters';
import { type InstrumentName, instruments, playInstrument } from '../synth/instruments';
import { fadeOut, master } from '../synth/master';
import { type Note, semitones } from '../synth/Note';
import { type Random, randomFrom } from '../synth/random';
import { reverberate, rooms } from '../synth/room';
import {
  adorn,
  chordTone,
  neighbour,
  readChords,
  readLine,
  SOFT_STROKE,
  type Written,
  type WrittenLine,
} from './notation';
import type { Line, Part, Piece, Section } from './Piece';

type Stereo = [left: Float32Array, right: Float32Array];

/** Loudness of music in decibels. Effects are louder. */
const LOUDNESS = -20;
/** Seconds for which the last notes of a loop may ring on over its beginning. */
const TAIL = 5;

/** Pitch in Hz of instruments that have only one. */
const OWN_PITCH: Partial<Record<InstrumentName, number>> = {
  drum: 62,
  handdrum: 185,
  block: 820,
  gong: 92,
  cymbal: 640,
};

function pitchOf(name: string): number {
  const place = { C: 0, D: 2, E: 4, F: 5, G: 7, A: 9, B: 11 }[name[0]!]!;
  const flat = name[1] === 'b' ? -1 : 0;
  return 440 * semitones(place + flat - 9 + 12 * (Number(name.at(-1)) - 4));
}

/** Tells the time of each beat in seconds. Phrases become a little faster and slower again; sections may end slowly. */
function clock(piece: Piece, sections: readonly Section[]): (beat: number) => number {
  const times = [0];
  for (const { bars, broaden = 0 } of sections) {
    const quarters = bars * piece.beats * 4;
    for (let i = 0; i < quarters; i++) {
      const phrase = piece.beats * 16;
      const push = 1 + 0.015 * Math.sin((2 * Math.PI * (i % phrase)) / phrase);
      const ending = Math.max(0, 1 - (quarters - i) / (piece.beats * 4));
      times.push(times.at(-1)! + (15 / piece.tempo / push) * (1 + broaden * ending * ending));
    }
  }
  return (beat) => {
    const at = Math.min(times.length - 1.001, beat * 4);
    const whole = Math.floor(at);
    return times[whole]! + (at - whole) * (times[whole + 1]! - times[whole]!);
  };
}

const linesOf = (part: Part): Line[] =>
  (Array.isArray(part) ? part : [part]).map((line) => (typeof line === 'string' ? { notes: line } : line));

/** Repeats a line until its section is full. */
function repeat({ notes, beats }: WrittenLine, wanted: number, name: string): Written[] {
  if (wanted % beats) throw new Error(`The ${name} has ${beats} beats, which do not fill a section of ${wanted}`);
  return Array.from({ length: wanted / beats }, (_, i) =>
    notes.map((note) => ({ ...note, at: note.at + i * beats })),
  ).flat();
}

/** Changes or leaves out some light notes by chance, as a human player would. */
function loosen(notes: readonly Written[], random: Random): Written[] {
  return notes.flatMap((note) => {
    const { tone = 0, at, length, force } = note;
    if ((!tone && force > SOFT_STROKE) || at % 1 === 0 || length >= 1) return [note];
    const chance = random();
    if (chance < 0.07) return [];
    return [tone && chance < 0.24 ? { ...note, tone: tone + (chance < 0.15 ? 1 : -1) } : note];
  });
}

/** Loudness of each note within its phrase. The middle of a phrase is louder, and so are high notes. */
function arch(notes: readonly Written[]): number[] {
  const forces: number[] = [];
  const mean = notes.reduce((sum, note) => sum + note.steps[0]!, 0) / notes.length;
  let first = 0;
  notes.forEach((note, i) => {
    const next = notes[i + 1];
    if (next && next.at - note.at - note.length < 0.4 && note.length < 2) return;
    for (let k = first; k <= i; k++) {
      const place = (k - first + 0.5) / (i - first + 1);
      forces.push(0.88 + 0.16 * Math.sin(Math.PI * place) + (notes[k]!.steps[0]! - mean) * 0.006);
    }
    first = i + 1;
  });
  return forces;
}

interface Playing {
  piece: Piece;
  time: (beat: number) => number;
  random: Random;
}

function perform(
  { piece, time, random }: Playing,
  name: InstrumentName,
  line: Line,
  section: Section,
  start: number,
): Note[] {
  const beats = section.bars * piece.beats;
  const written = readLine(line.notes, piece.beats);
  const notes = loosen(repeat(line.adorned ? adorn(written) : written, beats, name), random);
  const chords = readChords(section.chords ?? '1', piece.beats);
  const key = pitchOf(piece.key);
  const [from, to] = typeof section.force === 'number' ? [section.force, section.force] : section.force;
  const forces = arch(notes);
  return notes.flatMap((note, index) => {
    const at = time(start + note.at);
    const length = time(start + note.at + note.length) - at;
    const heavy = note.at % piece.beats === 0 ? 1.06 : note.at % 1 === 0 ? 1 : 0.93;
    const loudness = from + ((to - from) * note.at) / beats;
    const marked = note.marks.includes('!') ? 1.25 : 1;
    const force =
      loudness * (line.force ?? 1) * note.force * forces[index]! * heavy * marked * (0.97 + random() * 0.06);
    const chord = chords.findLast((one) => one.at <= note.at + 1e-6);
    const steps = note.tone === undefined ? note.steps : [chordTone(chord!.root, note.tone)];
    const early = random() * 0.012;
    return steps.flatMap((step, together): Note[] => {
      const own = OWN_PITCH[name];
      const pitch = own ? own * (1 + (random() - 0.5) * 0.02) : key * semitones(step + 12 * (line.octave ?? 0));
      const played: Note = {
        // Notes of a chord begin one shortly after the other, as under a hand.
        at: Math.max(0, at + early + together * 0.018),
        length: note.marks.includes('.') ? length * 0.45 : length,
        pitch,
        force: Math.min(1, force),
        slideIn: note.marks.includes('/') ? neighbour(step, -1) - step : undefined,
        slideOut: note.marks.includes('\\') ? neighbour(step, -1) - step : undefined,
        pressed: note.marks.includes('~'),
        rolled: note.marks.includes('%'),
        parted: note.marks.includes('!') || note.marks.includes('.'),
      };
      if (!note.marks.includes('*')) return [played];
      const grace = pitch * semitones(neighbour(step, 1) - step);
      const before = { ...played, length: 0.07, pitch: grace, force: played.force * 0.7, rolled: false };
      return [before, { ...played, at: played.at + 0.07, length: played.length - 0.07 }];
    });
  });
}

/** Adds everything beyond the end of a loop to its beginning. */
function foldEnd(samples: Float32Array, length: number): Float32Array {
  const folded = samples.slice(0, length);
  for (let i = length; i < samples.length; i++) folded[(i - length) % length]! += samples[i]!;
  return folded;
}

/**
 * Adds an instrument to both channels. The channel on its side is louder and a moment earlier. `room` is the share that
 * also goes into the echo.
 */
function placeIn(dry: Stereo, sent: Stereo, samples: Float32Array, place: number, room: number, loops: boolean): void {
  const late = Math.round(Math.abs(place) * 22);
  for (const side of [0, 1] as const) {
    const towards = side ? place : -place;
    const level = Math.sin(((1 + towards) * Math.PI) / 4);
    const delay = towards < 0 ? late : 0;
    const near = dry[side];
    const far = sent[side];
    for (let i = 0; i < near.length; i++) {
      const heard = (i < delay ? (loops ? samples[i - delay + near.length]! : 0) : samples[i - delay]!) * level;
      if (heard === 0) continue;
      near[i]! += heard;
      far[i]! += heard * room;
    }
  }
}

/** Plays all instruments in their room, without a common loudness yet. */
export function mixPiece(name: string, piece: Piece): Stereo {
  const random = randomFrom(chance(name, 'playing') * 2 ** 32);
  const sections = piece.form.split(' ').map((section) => {
    const found = piece.sections[section];
    if (!found) throw new Error(`The piece "${name}" has no section "${section}"`);
    return found;
  });
  const time = clock(piece, sections);
  const scores = new Map<InstrumentName, Note[][]>();
  let start = 0;
  for (const section of sections) {
    for (const instrument of Object.keys(instruments) as InstrumentName[]) {
      linesOf(section[instrument] ?? []).forEach((line, index) => {
        const score = scores.get(instrument) ?? [];
        scores.set(instrument, score);
        score[index] ??= [];
        score[index].push(...perform({ piece, time, random }, instrument, line, section, start));
      });
    }
    start += section.bars * piece.beats;
  }

  const loops = !piece.ends;
  const length = Math.round((time(start) + (piece.ends ?? 0)) * RATE);
  const dry: Stereo = [new Float32Array(length), new Float32Array(length)];
  const sent: Stereo = [new Float32Array(length), new Float32Array(length)];
  for (const [instrument, lines] of scores) {
    const { place, room } = instruments[instrument];
    lines.forEach((notes, index) => {
      const played = playInstrument(instrument, notes, length + (loops ? TAIL * RATE : 0), random);
      const samples = loops ? foldEnd(played, length) : played;
      placeIn(dry, sent, samples, index ? -place : place, room, loops);
    });
  }
  const answer = reverberate(sent, rooms[piece.room], loops);
  dry.forEach((channel, side) => {
    for (let i = 0; i < length; i++) channel[i]! += answer[side]![i]!;
  });
  return dry;
}

/** Plays a finished piece in two channels. */
export function playPiece(name: string, piece: Piece): Stereo {
  const channels = mixPiece(name, piece);
  master(channels, LOUDNESS + (piece.loudness ?? 0), !piece.ends);
  if (piece.ends) fadeOut(channels, piece.ends * 0.7);
  return channels;
}
