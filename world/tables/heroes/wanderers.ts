/** Portraits of the realm's own players, by the number that their records keep. Whoever signs in has the face of his hero. */
const FIRST = 9001;
const ALL = 16;

export const wanderers: readonly number[] = Array.from({ length: ALL }, (_, place) => FIRST + place);

/** Neighbours on a list get different ones, and the best of them don't look like the young swordsman who reads it. */
export const portraitOfRival = (place: number): number => FIRST + ((place * 5 + 10) % ALL);
