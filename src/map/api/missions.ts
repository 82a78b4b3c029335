/** How far the player has come in the main story and in the stories beside it. Game variable 8 keeps it. */
import { TipsLayer } from '../../app/popups/TipsLayer';
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import { setVariable } from '../services/MapMemory';
import { Arena } from './arena';

const KEPT_IN = 8;
const [MAIN, BRANCH] = [1, 2];
const [ACTIVE, FINISHED] = [1, 200];

interface Stage {
  type: number;
  missionId: number;
  stageId: number;
  status: number;
}

const told = ({ missionId, stageId, type }: Stage) => ({ missionId, stageId, type });

export class Missions extends Arena {
  static _masterCloumn: Stage | null = null;
  static _branchColumn: Stage[] | null = null;
  static readonly _maxBranchCount = 15;

  /** Reads the variable once, until the columns are forgotten. */
  static initMissionInfo(): void {
    const kept = GameDataManager.getGameVariables().value(KEPT_IN) as unknown;
    const { master, branch } = (typeof kept === 'object' && kept ? kept : {}) as { master?: Stage; branch?: Stage[] };
    Missions._masterCloumn ??= master ?? null;
    Missions._branchColumn ??= branch ?? [];
  }

  static clearMissionInfo(): void {
    Missions._masterCloumn = null;
    Missions._branchColumn = null;
  }

  static setMissionStage(type: number, missionId: number, stageId: number, status: number): void {
    Missions.initMissionInfo();
    const stage = { missionId, type, stageId, status };
    if (type === MAIN) Missions._masterCloumn = stage;
    if (type === BRANCH && !Missions.setBranch(stage)) {
      TipsLayer.getInstance().displayTips(Functions.getMultilingualString(55, 10, '支线任务数量已达到最大数量'));
      return;
    }
    setVariable(KEPT_IN, { branch: Missions._branchColumn, master: Missions._masterCloumn });
  }

  /** False when there is no room for another story. */
  private static setBranch(stage: Stage): boolean {
    const column = Missions._branchColumn!;
    const known = column.findIndex((branch) => branch?.missionId === stage.missionId);
    if (stage.status === FINISHED) {
      if (known >= 0 && column[known]!.stageId === stage.stageId) column.splice(known, 1);
    } else if (known >= 0) column[known] = stage;
    else if (Missions.getPickBranchMissionCount() >= Missions._maxBranchCount) return false;
    else column.push(stage);
    return true;
  }

  static getPickBranchMissionCount(): number {
    return Missions._branchColumn?.filter(Boolean).length ?? 0;
  }

  static getBranchInfo(): Omit<Stage, 'status'>[] {
    Missions.initMissionInfo();
    return Missions._branchColumn!.filter((stage) => stage?.status === ACTIVE).map(told);
  }

  static getMasterInfo(): Omit<Stage, 'status'> | null {
    Missions.initMissionInfo();
    const master = Missions._masterCloumn;
    return master?.status === ACTIVE ? told(master) : null;
  }
}

GameDataManager.onNewLogin(() => Missions.clearMissionInfo());
