/** What a composer writes down: the sections of a piece and the order in which they are played. */
import type { InstrumentName } from '../synth/instruments';
import type { rooms } from '../synth/room';

export interface Line {
  notes: string;
  /** Octaves above or below where it is written. */
  octave?: number;
  /** Louder or softer than the section. */
  force?: number;
  /** Long notes are filled with small ones. */
  adorned?: boolean;
}

/** A line that is shorter than its section starts over. */
export type Part = string | Line | readonly (string | Line)[];

export interface Section extends Partial<Record<InstrumentName, Part>> {
  bars: number;
  /** Roots of the chords, written like notes; `1 | 6, | 4, 5, | 1`. */
  chords?: string;
  /** Loudness from 0 to 1 at the beginning and at the end. */
  force: number | readonly [number, number];
  /** How much the last bar broadens. */
  broaden?: number;
}

export interface Piece {
  /** The note called 1: "D4". */
  key: string;
  /** Beats a minute. */
  tempo: number;
  beats: number;
  room: keyof typeof rooms;
  /** Decibels louder or softer than other pieces. */
  loudness?: number;
  /** Seconds that the last note may ring. A piece without them starts over from the beginning. */
  ends?: number;
  sections: Readonly<Record<string, Section>>;
  /** Names of the sections in the order of playing. */
  form: string;
}
