/** The player's progress in the main story and in the side stories. It is stored in a game variable. */
import { toast } from '../../app/popups/toast';
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import { MissionKind, type MissionStage, StageStatus } from '../../state/missionCodes';
import { variableIds } from '../../state/variableIds';
import { setVariable } from '../requests/storyTools';
import type { EventApi } from './Command';

const stageRecord = ({ missionId, stageId, type }: MissionStage) => ({ missionId, stageId, type });

export const MissionStages = {
  /** Reads the stages from the variable, unless they have been read since the last `clearMissionInfo`. */
  initMissionInfo(): void {
    const saved = GameDataManager.gameVariables.value(variableIds.missionStages) as unknown;
    const { master, branch } = (typeof saved === 'object' && saved ? saved : {}) as {
      master?: MissionStage;
      branch?: MissionStage[];
    };
    this._masterCloumn ??= master ?? null;
    this._branchColumn ??= branch ?? [];
  },

  clearMissionInfo(): void {
    this._masterCloumn = null;
    this._branchColumn = null;
  },

  setMissionStage(type: number, missionId: number, stageId: number, status: number): void {
    this.initMissionInfo();
    const stage = { missionId, type, stageId, status };
    if (type === MissionKind.MAIN) this._masterCloumn = stage;
    if (type === MissionKind.BRANCH && !setBranch(this, stage)) {
      toast(Functions.getMultilingualString(55, 10, '支线任务数量已达到最大数量'));
      return;
    }
    setVariable(variableIds.missionStages, { branch: this._branchColumn, master: this._masterCloumn });
  },

  getPickBranchMissionCount(): number {
    return this._branchColumn?.filter(Boolean).length ?? 0;
  },

  getBranchInfo(): Omit<MissionStage, 'status'>[] {
    this.initMissionInfo();
    return this._branchColumn!.filter((stage) => stage?.status === StageStatus.ACTIVE).map(stageRecord);
  },

  getMasterInfo(): Omit<MissionStage, 'status'> | null {
    this.initMissionInfo();
    const master = this._masterCloumn;
    return master?.status === StageStatus.ACTIVE ? stageRecord(master) : null;
  },
} satisfies ThisType<EventApi>;

/** Stores the stage of a side story. False when the player has reached the limit of side stories. */
function setBranch(api: EventApi, stage: MissionStage): boolean {
  const column = api._branchColumn!;
  const index = column.findIndex((branch) => branch?.missionId === stage.missionId);
  if (stage.status === StageStatus.FINISHED) {
    if (index >= 0 && column[index]!.stageId === stage.stageId) column.splice(index, 1);
  } else if (index >= 0) column[index] = stage;
  else if (api.getPickBranchMissionCount() >= api._maxBranchCount) return false;
  else column.push(stage);
  return true;
}
