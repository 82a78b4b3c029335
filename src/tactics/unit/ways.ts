/** How a unit fights while the computer leads it: the numbers that units keep as `ai_type`, and that scripts and tables give. */
export const Way = {
  /** Strikes whoever comes within reach, and goes nowhere else. */
  WAITS: 0,
  /** Goes for the nearest opponent. */
  ATTACKS: 1,
  /** Never leaves its tile, not even when the player leads it. */
  HOLDS: 2,
  /** Goes for one unit. */
  HUNTS: 3,
  /** Goes to a tile, and strikes on the way. */
  SEEKS: 4,
  /** Stays beside one unit. */
  FOLLOWS: 5,
  /** Goes to a tile, and strikes nobody before it is there. */
  MARCHES: 6,
  /** Does nothing at all. */
  WATCHES: 7,
} as const;
export type Way = (typeof Way)[keyof typeof Way];
