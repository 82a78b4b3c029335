/**
 * Ways in which the computer fights with a unit: the numbers that units keep as `ai_type`, and that scripts and tables
 * set.
 */
export const Way = {
  /** Strikes opponents within reach, and never moves without a strike. */
  WAITS: 0,
  /** Goes to the nearest opponent. */
  ATTACKS: 1,
  /** Never leaves its tile, even if the player leads it. */
  HOLDS: 2,
  /** Goes to one certain unit. */
  HUNTS: 3,
  /** Goes to a tile, and strikes on the way. */
  SEEKS: 4,
  /** Stays beside one certain unit. */
  FOLLOWS: 5,
  /** Goes to a tile, and doesn't strike before it is there. */
  MARCHES: 6,
  /** Does nothing at all. */
  WATCHES: 7,
} as const;
export type Way = (typeof Way)[keyof typeof Way];
