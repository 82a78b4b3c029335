/** A note for an instrument. */
export interface Note {
  /** Seconds from the beginning. */
  at: number;
  length: number;
  /** Pitch in Hz. */
  pitch: number;
  /** Strength from 0 to 1. */
  force: number;
  /** Semitones between the pitch at the beginning and the note's own, to which it slides. */
  slideIn?: number;
  /** Semitones by which the pitch slides away at the end. */
  slideOut?: number;
  /** True for a deeper vibrato. */
  pressed?: boolean;
  /** True for a note that is plucked or struck again and again. */
  rolled?: boolean;
  /** True for a new breath or bow, even right after another note. */
  parted?: boolean;
}

export const semitones = (steps: number): number => 2 ** (steps / 12);
