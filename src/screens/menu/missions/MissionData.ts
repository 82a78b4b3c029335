/** The stories in the mission book, and the errand that the player has taken on. */
import { number } from '../../../engine/expr';
import type { CircleMission } from '../../../net/routes/activities';
import { Functions } from '../../../state/Functions';
import { formulaIds } from '../../../state/formulaIds';
import { MissionKind } from '../../../state/missionCodes';
import type { StoryTask } from '../../../state/rows';

export class MissionData {
  _masterMission: StoryTask | null = null;
  _branchMission: StoryTask[] = [];
  _circleMission: CircleMission | null = null;

  setData(record: StoryTask): void {
    if (record.type === MissionKind.MAIN) this._masterMission = record;
    else if (record.type === MissionKind.BRANCH) this._branchMission.push(record);
  }

  /** Forgets the stories, but not the errand. */
  clear(): void {
    this._masterMission = null;
    this._branchMission = [];
  }

  getCurrentMission(missionId: number, type: number): StoryTask | undefined {
    if (type === MissionKind.MAIN) return this._masterMission ?? undefined;
    return this._branchMission.find(({ data }) => data.missionid == missionId);
  }

  setCircleData(record: CircleMission | null): void {
    this._circleMission = record;
  }
  getCircleData(): CircleMission | null {
    return this._circleMission;
  }
  getCircleTaskIndex(): number | undefined {
    return this._circleMission?.currentIndex;
  }
  getCircleMaskType(): number | undefined {
    return this._circleMission?.data[0]?.missionType;
  }
  getCircleTargetMapID(): number | undefined {
    return this._circleMission?.data[0]?.mapData.mapId;
  }
  getCircleMaxCount(): number {
    return this._circleMission?.maxCount ?? number(Functions.getFormula(formulaIds.errandsADay, '20'));
  }
}
