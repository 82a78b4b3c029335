/** Numbers of battles: why they are fought, and how they end. */

/** Results of a battle, by which stories branch. `LEFT` means an escape or a battle without a winner. */
export const Outcome = { WON: 0, LEFT: 1, LOST: 2 } as const;

/** Reasons for a formation battle. Client and server exchange these numbers. */
export const BattleType = {
  ENCOUNTER: 0,
  CITY: 1,
  FARM: 2,
  STORY: 3,
  PUBLIC_FARM: 4,
  /** A famous general on the map, who becomes stronger with each defeat. */
  GENERAL: 6,
  PLAYER: 7,
  ARENA: 8,
  /** The boss that all players of a server fight together. */
  BOSS: 9,
  TREE: 10,
} as const;
