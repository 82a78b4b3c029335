/** Accompaniments that many pieces share, written in the notes of the current chord. They are softer than the tune. */
import type { Line } from '../score/Piece';

const low = (notes: string, force = 0.5): Line => ({ notes, octave: -1, force });
const deep = (notes: string, force = 0.8): Line => ({ notes, octave: -2, force });
const beaten = (notes: string, force: number): Line => ({ notes, force });

/** Even eighths, up through the chord and back. */
export const rolling = low('ac de fe dc');
/** Half as many notes, for quiet places. */
export const lapping = low('a- c- e- d-', 0.55);
/** A low note, three quick ones, and a pause. */
export const opening = low('a cde f -', 0.55);
/** One deep note in each bar, the others light. */
export const strolling = low('a e0 c e0', 0.6);
/** The rhythm of hooves. */
export const riding = low('acc dcc ecc dcc', 0.45);
/** One note repeated without a rest. */
export const driving = low('aaca aada aaca adca', 0.45);

export const bass = deep('a - c -');
export const ground = deep('a - - -');

/** Long chords, one in each bar. */
export const still: readonly Line[] = ['a - - -', 'c - - -', 'e - - -'].map((notes) => ({ notes, force: 0.3 }));
export const deepStill: readonly Line[] = [deep('a - - -', 0.45), deep('c - - -', 0.35), deep('d - - -', 0.3)];

export const walkingDrum = beaten('x 0o x oo', 0.55);
export const clicks = beaten('0 x 0 xx', 0.4);
export const heartbeat = beaten('xo 0 0 0', 0.6);
