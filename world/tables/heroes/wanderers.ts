/** Portraits of players who have chosen none, by the number that their records keep. */
const FIRST = 9001;
/** Young swordsmen like the game's own hero, and whoever else is on the road. */
const [YOUTHS, ALL] = [8, 16];

const numbers = (count: number) => Array.from({ length: count }, (_, place) => FIRST + place);
export const wanderers = numbers(ALL);

/** Neighbours on a list get different ones, and the best rivals don't look like the young swordsman who reads it. */
export const portraitOfPlayer = (place: number): number => FIRST + ((place * 3) % YOUTHS);
export const portraitOfRival = (place: number): number => FIRST + ((place * 5 + 10) % ALL);
