/** The sources of chance: one for all rules, whose order of draws is part of them, and one for mere looks. */

type Source = () => number;

let rules: Source = Math.random;

/** A number from 0 up to 1 for anything that decides the game. */
export function random(): number {
  return rules();
}

/** A whole number from 0 up to `max`, `max` itself left out. */
export function randomBelow(max: number): number {
  return Math.floor(random() * max);
}

/** One of several, each as likely as its weight says. */
export function randomOf<One extends { weight: number }>(choices: readonly One[]): One {
  let draw = random() * choices.reduce((sum, { weight }) => sum + weight, 0);
  const drawn = choices.find(({ weight }) => {
    draw -= weight;
    return draw < 0;
  });
  return drawn ?? choices[0]!;
}

/** A number for clouds, weather and other looks, so that they never shift the rules' draws. */
export const randomLook: Source = Math.random;

/** The same seed gives the same numbers on every machine. */
export function seeded(seed: number): Source {
  let state = seed >>> 0;
  return () => {
    state = (state + 0x6d2b79f5) >>> 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 4294967296;
  };
}

/** Replaces the source of the rules: a seed, a source of one's own, or nothing for the host's chance. */
export function setRandom(source?: number | Source): void {
  rules = typeof source === 'number' ? seeded(source) : (source ?? Math.random);
}
