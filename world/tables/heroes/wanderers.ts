/**
 * Portraits of players whom the computer plays, by the numbers that
 * their records keep. Real players have the face of their hero.
 */
const FIRST = 9001;
const ALL = 16;

export const wanderers: readonly number[] = Array.from({ length: ALL }, (_, index) => FIRST + index);

/**
 * Portrait for a place on a list. Neighbours get different ones,
 * and the first ones don't look like the player's own hero.
 */
export const portraitOfRival = (place: number): number => FIRST + ((place * 5 + 10) % ALL);
