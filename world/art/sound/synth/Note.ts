/** One note as an instrument gets it to play. */
export interface Note {
  /** Seconds from the beginning. */
  at: number;
  length: number;
  /** Hz */
  pitch: number;
  /** From 0, barely touched, to 1, as hard as it goes. */
  force: number;
  /** The note begins this many semitones off and slides in. */
  slideIn?: number;
  /** It ends by sliding this many semitones away. */
  slideOut?: number;
  /** The player leans into it: a deeper vibrato. */
  pressed?: boolean;
  /** Plucked or struck over and over while it lasts. */
  rolled?: boolean;
  /** A new breath or bow, even when it touches the note before. */
  parted?: boolean;
}

export const semitones = (steps: number): number => 2 ** (steps / 12);
