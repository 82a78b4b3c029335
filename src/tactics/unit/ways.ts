/**
 * Behaviour of units that the computer plays. Units store these numbers as `ai_type`, and scripts and tables set them.
 */
export const Way = {
  /** Attacks opponents within reach. Moves only to attack. */
  WAITS: 0,
  /** Moves to the nearest opponent. */
  ATTACKS: 1,
  /** Never leaves its tile, even if the player controls it. */
  HOLDS: 2,
  /** Moves to a particular unit. */
  HUNTS: 3,
  /** Moves to a tile, and attacks on the way. */
  SEEKS: 4,
  /** Stays near a particular unit. */
  FOLLOWS: 5,
  /** Moves to a tile, and doesn't attack until it has arrived. */
  MARCHES: 6,
  /** Does nothing. */
  WATCHES: 7,
} as const;
export type Way = (typeof Way)[keyof typeof Way];
