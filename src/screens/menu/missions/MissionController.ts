/** Opens the mission book, and serves the errands that map stories hand out, sweep and take in. */
import { LOSS, TipsLayer } from '../../../app/popups/TipsLayer';
import { toast } from '../../../app/popups/toast';
import { showScreen } from '../../../app/screens/openScreens';
import { playClose } from '../../../app/sound/playChoice';
import { findWayToStep } from '../../../map/missions/findWayToStep';
import type { CircleMission } from '../../../net/routes/activities';
import type { RewardReply, StageAsked } from '../../../net/routes/records';
import { services } from '../../../services';
import { Functions } from '../../../state/Functions';
import { GameDataManager } from '../../../state/GameDataManager';
import { perLogin } from '../../../state/login';
import { ObjectManager } from '../../../state/ObjectManager';
import type { StoryTask } from '../../../state/rows';
import { MissionData } from './MissionData';
import { MissionLayer, type Progress } from './MissionLayer';

const lossText = (index: number) => Functions.getMultilingualString(45, index, '失去 ');

/** Reply about a finished errand, with the changes that come besides the usual rewards. */
type Done = RewardReply & {
  newCircleMission: CircleMission | null;
  dropItem?: { itemID: number; count: number };
  dropEquips?: number[] | null;
};
type Reply<Data> = { state: 0; data: Data } | { state: number; data: string };
const succeeded = <Data>(reply: Reply<Data>): reply is { state: 0; data: Data } => reply.state === 0;

export class MissionController {
  static readonly getInstance = perLogin(() => new MissionController());
  private _missionLayer: MissionLayer | null = null;
  private readonly _missionData = new MissionData();
  private _canGetCircle = false;

  // ---------------------------------------------------------------- the book

  showMissionLayer(): void {
    const wasTold = ObjectManager.$gameMap.isEventRunning();
    this.getMissionData((records, master, branch) => {
      // The player may have met somebody before the answer came. The book would cover what is said.
      if (!this._missionLayer && !wasTold && ObjectManager.$gameMap.isEventRunning()) return;
      const close = () => this.removeMissionLayer();
      this._missionLayer ??= showScreen(new MissionLayer(this, close), close);
      this._missionData.clear();
      for (const record of records) this._missionData.setData(record);
      this._missionLayer.setData(this._missionData, master, branch);
    });
  }

  removeMissionLayer(): void {
    if (!this._missionLayer) return;
    playClose();
    this._missionLayer.destroy();
    this._missionLayer = null;
    services.Command.clearMissionInfo();
  }

  getVisible(): boolean {
    return this._missionLayer?.getVisible() ?? false;
  }

  getMissionData(callback: (records: StoryTask[], master: Progress | null, branch: Progress[]) => void): void {
    const master = services.Command.getMasterInfo();
    const branch = services.Command.getBranchInfo();
    const active = master ? [master, ...branch] : branch;
    if (!active.length) {
      callback([], master, branch);
      return;
    }
    services.HttpManager.getstorytasklist(active as StageAsked[], (reply) => {
      if (reply.state === 0) callback(reply.data ?? [], master, branch);
    });
  }

  /** Leads the player on in a side story, as the button in the book does. */
  follow(missionId: number): void {
    this.getMissionData((records, _, branch) => {
      const step = branch.find((entry) => entry.missionId === missionId);
      const story = records.find(({ data }) => data.missionid === missionId);
      const stage = story?.data.stage.find(({ id }) => id === step?.stageId);
      if (step && stage?.Location?.length) findWayToStep(step, stage.Location);
    });
  }

  // ---------------------------------------------------------------- errands

  getCircleMissionData(isFirst: boolean, callback?: () => void): void {
    const letGo = Functions.pauseEvent();
    services.HttpManager.getCircleMission(isFirst, (reply) => {
      if (succeeded(reply)) {
        this._missionData.setCircleData(reply.data);
        callback?.();
      } else toast(reply.data);
      letGo();
    });
  }

  completeCircleMission(): void {
    const letGo = Functions.pauseEvent();
    services.HttpManager.completeCircleMission(ObjectManager.$gameMap.mapId(), (reply) => {
      this.finishErrand(reply, '提交行侠任务');
      letGo();
    });
  }

  clearCircleMission(): void {
    const letGo = Functions.pauseEvent();
    services.HttpManager.clearCircleMission(ObjectManager.$gameMap.mapId(), (reply) => {
      this.finishErrand(reply, '行侠任务扫荡');
      letGo();
    });
  }

  private finishErrand(reply: Reply<Done>, reason: string): void {
    if (succeeded(reply)) {
      const { newCircleMission, dropEquips, dropItem } = reply.data;
      this._missionData.setCircleData(newCircleMission);
      ObjectManager.$gameMap.finishTask(reply, reason);
      this.takeGear(dropEquips ?? []);
      if (dropItem?.itemID) this.takeItem(dropItem.itemID, dropItem.count);
      TipsLayer.getInstance().displayTips();
    } else toast(reply.data);
  }

  private takeGear(selfIDs: readonly number[]): void {
    for (const selfID of selfIDs) {
      const piece = ObjectManager.$gameParty.deleteItemBySelfId(selfID);
      if (!piece) continue;
      const table = piece.itemtype === 'weapon' ? GameDataManager.$dataWeapons : GameDataManager.$dataArmors;
      TipsLayer.getInstance().pushContent(`${lossText(1)}${table[piece.itemid]?.name ?? ''}*${selfIDs.length}`, LOSS);
    }
  }

  private takeItem(itemID: number, count: number): void {
    const row = GameDataManager.$dataItems[itemID];
    ObjectManager.$gameParty.loseUserItem(row, count);
    TipsLayer.getInstance().pushContent(`${lossText(2)}${row?.name ?? ''}* ${count}`, LOSS);
  }

  getCanCircleMission(callback?: () => void): void {
    const letGo = Functions.pauseEvent();
    services.HttpManager.canGetCircleMission((reply) => {
      if (succeeded(reply)) this._canGetCircle = reply.data;
      callback?.();
      letGo();
    });
  }

  canCircle(): boolean {
    return this._canGetCircle;
  }
  hasTask(): boolean {
    return !!this._missionData.getCircleData();
  }
  taskIndex(): number | undefined {
    return this._missionData.getCircleTaskIndex();
  }
  maxTaskCount(): number {
    return this._missionData.getCircleMaxCount();
  }
  taskType(): number | undefined {
    return this._missionData.getCircleMaskType();
  }
  /** Place where somebody waits for the present errand. */
  goal() {
    return this._missionData.getCircleData()?.data[0]?.mapData;
  }
  isCurrentIsTargetMap(): boolean {
    return this._missionData.getCircleTargetMapID() === ObjectManager.$gameMap.mapId();
  }
}

declare module '../../../services' {
  interface Services {
    MissionController: typeof MissionController;
  }
}
services.MissionController = MissionController;
