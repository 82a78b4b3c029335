/**
 * Faces on the tactics servers. Their screens count a hero's face in two ways, seven apart, so heroes lie further from
 * one another than that, and each has both pictures.
 */
const FIRST = 5000;
const STEP = 16;
const SECOND = 7;

export const tacticsFaces = {
  /** The face in a hero's row. */
  first: (id: number) => FIRST + id * STEP,
  /** Both numbers under which a hero's face is asked for. */
  of: (id: number) => [FIRST + id * STEP, FIRST + id * STEP + SECOND],
  /** The hero whom a number shows, if it is one of these. */
  heroOf: (face: number) => (face >= FIRST + STEP ? Math.floor((face - FIRST) / STEP) : undefined),
};
