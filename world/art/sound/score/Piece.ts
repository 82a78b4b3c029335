/** A piece of music as it is written: its sections, and the order in which they are played. */
import type { InstrumentName } from '../synth/instruments';
import type { rooms } from '../synth/room';

export interface Line {
  notes: string;
  /** Octaves by which the line is moved up, or down if below 0. */
  octave?: number;
  /** Loudness of the line, as a share of the section's. */
  force?: number;
  /** True to fill long notes with small ones. */
  adorned?: boolean;
}

/** One line or several. A line that is shorter than its section is repeated. */
export type Part = string | Line | readonly (string | Line)[];

export interface Section extends Partial<Record<InstrumentName, Part>> {
  bars: number;
  /** Roots of the chords, written like notes: `1 | 6, | 4, 5, | 1`. */
  chords?: string;
  /** Loudness from 0 to 1 at the beginning and at the end. */
  force: number | readonly [number, number];
  /** Share by which the last bar becomes slower. */
  broaden?: number;
}

export interface Piece {
  /** Pitch of the note 1, like "D4". */
  key: string;
  /** Beats per minute. */
  tempo: number;
  beats: number;
  room: keyof typeof rooms;
  /** Decibels by which it is louder than other pieces; below 0, it is softer. */
  loudness?: number;
  /** Seconds for which the last note may ring. A piece without them starts over at its end. */
  ends?: number;
  sections: Readonly<Record<string, Section>>;
  /** Names of the sections in the order of playing. */
  form: string;
}
