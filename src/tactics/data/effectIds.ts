/** Ids of special effects: a hundred million and the effect's number. The bare number stands for no effect. */
export const NO_EFFECT = 100_000_000;

/** The number by which skills name what they do. */
export const effectCase = (seid: number): number => seid - NO_EFFECT;
