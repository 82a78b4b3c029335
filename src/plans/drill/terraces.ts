/**
 * Positions on the ladder's page, where each opponent stands on a higher terrace than the one before. The picture
 * generator uses them, too.
 */
export const LADDER_GROUND = { width: 1560, height: 900 };
export const OPPONENTS = 4;

export const HOME = { left: -10, top: 452, width: 442 };

const FIRST = { left: 436, top: 396 };
export const TERRACE = { width: 272, rise: 30 };

export const terrace = (place: number) => ({
  left: FIRST.left + place * TERRACE.width,
  top: FIRST.top - place * TERRACE.rise,
});

/** Height above a terrace for its guards. */
export const GUARDS = 190;
