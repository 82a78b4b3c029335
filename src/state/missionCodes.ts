/** Numbers in the player's mission book: types of missions, and states of a step. */
export const MissionKind = { MAIN: 1, BRANCH: 2 } as const;
export const StageStatus = { ACTIVE: 1, FINISHED: 200 } as const;

/** One step of a story in the player's book. */
export interface MissionStage {
  type: number;
  missionId: number;
  stageId: number;
  status: number;
}
