/** Accompaniments that many pieces share, in the notes of the chord above them. */

/** Up through the chord and back, in even eighths. */
export const rolling = 'ac de fe dc';
/** The same over half the notes, for quiet places. */
export const lapping = 'a- c- e- d-';
/** A low note, then the hand opens. */
export const opening = 'a cde f -';
/** The first beat deep, the others light. */
export const strolling = 'a e0 c e0';
export const bass = 'a - c -';
export const ground = 'a - - -';
/** Still chords, one to a bar. */
export const still = ['a - - -', 'c - - -', 'e - - -'];
