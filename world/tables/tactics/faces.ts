/**
 * Faces on the tactics servers. Their screens count a face in two ways, seven apart, so faces lie further from one
 * another than that, and each has both pictures.
 */
const FIRST = 5000;
const STEP = 16;
const SECOND = 7;

/** Common soldiers, whose sheets count from here on, have their places behind the heroes. */
const FIRST_SOLDIER = 2000;
const BEHIND_HEROES = 200;
const placeOf = (number: number) => (number > FIRST_SOLDIER ? number - FIRST_SOLDIER + BEHIND_HEROES : number);

export const tacticsFaces = {
  /** The face in the row of a hero, by id, or of a soldier, by the number of his sheets. */
  first: (number: number) => FIRST + placeOf(number) * STEP,
  /** Both numbers under which it is asked for. */
  of: (number: number) => [tacticsFaces.first(number), tacticsFaces.first(number) + SECOND],
  /** Whom a number shows, if it is one of these. */
  heroOf(face: number): number | undefined {
    if (face < FIRST + STEP) return undefined;
    const place = Math.floor((face - FIRST) / STEP);
    return place > BEHIND_HEROES ? place - BEHIND_HEROES + FIRST_SOLDIER : place;
  },
};
