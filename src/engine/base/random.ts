/**
 * Random numbers. Rules and visual effects have separate sources, so that an effect never changes what the rules draw.
 */

type Source = () => number;

let rules: Source = Math.random;

/** Random number from 0 up to, but not including, 1: for everything that decides the game. */
export function random(): number {
  return rules();
}

/** Random whole number from 0 to `max` - 1. */
export function randomBelow(max: number): number {
  return Math.floor(random() * max);
}

/** True with this chance, which is in percent. */
export function isDrawn(percent = 0): boolean {
  return random() * 100 < percent;
}

/** Picks one of the choices, in proportion to their weights. */
export function randomOf<One extends { weight: number }>(choices: readonly One[]): One {
  let draw = random() * choices.reduce((sum, { weight }) => sum + weight, 0);
  const drawn = choices.find(({ weight }) => {
    draw -= weight;
    return draw < 0;
  });
  return drawn ?? choices[0]!;
}

/** Random number for clouds, weather and other visual effects. */
export const randomLook: Source = Math.random;

/** Random numbers that are the same for the same seed on every machine. */
export function seeded(seed: number): Source {
  let state = seed >>> 0;
  return () => {
    state = (state + 0x6d2b79f5) >>> 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 4294967296;
  };
}

/** Replaces the source of `random` by a seed or another source; without an argument, by `Math.random`. */
export function setRandom(source?: number | Source): void {
  rules = typeof source === 'number' ? seeded(source) : (source ?? Math.random);
}
