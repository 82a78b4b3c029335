/** Numbers of battles: why they are fought, and how they end. */

/** Ends of a battle, as the events of the maps branch by them. A battle is left by flight, or ends without a winner. */
export const Outcome = { WON: 0, LEFT: 1, LOST: 2 } as const;

/** Reasons for a formation battle. Client and server tell each other by these numbers. */
export const BattleType = {
  ENCOUNTER: 0,
  CITY: 1,
  FARM: 2,
  STORY: 3,
  PUBLIC_FARM: 4,
  /** A famous general of the maps, who grows with each defeat. */
  GENERAL: 6,
  PLAYER: 7,
  ARENA: 8,
  /** The boss that all players of a server fight. */
  BOSS: 9,
  TREE: 10,
} as const;
