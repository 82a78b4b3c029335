/**
 * Numbers of the faces on the tactics servers. Their screens ask for a face by two
 * numbers, seven apart. So each face has both, and faces lie further apart than that.
 */
const FIRST = 5000;
const STEP = 16;
const SECOND = 7;

/** Number after which the sheets of common soldiers begin. Their faces come behind those of the heroes. */
const FIRST_SOLDIER = 2000;
const BEHIND_HEROES = 200;
const placeOf = (number: number) => (number > FIRST_SOLDIER ? number - FIRST_SOLDIER + BEHIND_HEROES : number);

export const tacticsFaces = {
  /**
   * Number of a face in the row of a hero or soldier. It follows
   * from a hero's id, or from the number of a soldier's sheets.
   */
  first: (number: number) => FIRST + placeOf(number) * STEP,
  /** Both numbers of a face. */
  of: (number: number) => [tacticsFaces.first(number), tacticsFaces.first(number) + SECOND],
  /** Finds the hero or soldier to whom the number of a face belongs. */
  heroOf(face: number): number | undefined {
    if (face < FIRST + STEP) return undefined;
    const place = Math.floor((face - FIRST) / STEP);
    return place > BEHIND_HEROES ? place - BEHIND_HEROES + FIRST_SOLDIER : place;
  },
};
