/** Numbers in the player's book: the kinds of missions, and the states of a mission's step. */
export const MissionKind = { MAIN: 1, BRANCH: 2 } as const;
export const StageStatus = { ACTIVE: 1, FINISHED: 200 } as const;
