/** Tasks for soldiers: those on offer by the day, week and month, and those under way. */
import type { DrillTask, TaskPlace } from '../../../net/routes/drill';
import { services } from '../../../services';
import { maySend } from '../../../state/drill/taskDemands';
import type { ManoeuvreDataManage } from './ManoeuvreDataManage';
import type { CustomTaskSoldierData, TaskPositionGroup } from './records';
import { merge, refill } from './refill';
import type { SoliderTraningItemData } from './SoliderTraningItemData';
import type { Mission03SoldierItemCfg } from './tables/Mission03SoldierCfg';
import { SoliderCfg } from './tables/SoliderCfg';

type Id = number | string;

/** Marks a cool-down that is over, and for which the server has been asked for the next task. */
const ASKED = -2;

const freeForTasks = (row: SoliderTraningItemData): number =>
  row.soliderNum -
  row.soliderTaskNum -
  row.soliderFightExtraNum -
  row.soliderFightNum -
  row.soliderInHurt -
  row.soliderInHospital;

export const TasksData = {
  formatTaskPositionData(lists: readonly TaskPlace[][] | null): void {
    const filled = lists?.filter((places) => places.length);
    refill(this._taskPositionData, filled, (places): TaskPositionGroup => {
      return { taskTypeId: places[0]!.taskTypeID, taskData: [...places] };
    });
  },
  refreshTaskPositionSingleData(place: Partial<TaskPlace> | null): void {
    for (const { taskTypeId, taskData } of place ? this._taskPositionData : []) {
      if (taskTypeId == place!.taskTypeID) merge(taskData, place, 'positionID');
    }
  },
  /** The index of a list in the reply tells the kind of its tasks. */
  formatUnlockPos(lists: readonly number[][] | null): void {
    refill(this._unlockPos, lists && [...lists.entries()], ([index, unlockPos]) => ({
      taskTypeId: index + 1,
      unlockPos,
    }));
  },
  formatTaskMissionData(tasks: readonly DrillTask[] | null): void {
    refill(this._missionData, tasks, (task) => ({ ...task }));
  },

  getTaskPositionDataByType(taskType: Id): TaskPlace[] {
    return this._taskPositionData.find(({ taskTypeId }) => taskTypeId == taskType)?.taskData ?? [];
  },
  getTaskPositionDataById(taskType: Id, taskId: Id): TaskPlace | undefined {
    return this.getTaskPositionDataByType(taskType).find(({ taskID }) => taskID == taskId);
  },
  getUnlockPosByType(taskType: Id): number[] {
    return this._unlockPos.find(({ taskTypeId }) => taskTypeId == taskType)?.unlockPos ?? [];
  },
  getMissionData(): DrillTask[] {
    return this._missionData;
  },

  /** Soldiers at home who are of an arm and a rank that the task asks for. */
  getTaskSoldierData(taskCfg: Mission03SoldierItemCfg): CustomTaskSoldierData[] {
    return this._soliderTraningData.flatMap((soldierTrainItemData) => {
      const { soliderID, soliderTypeID, quality } = soldierTrainItemData;
      const soldierCfg = SoliderCfg.getInstance().getSoldierCfgById(soliderID);
      const count = freeForTasks(soldierTrainItemData);
      const fits = maySend(taskCfg.limit, soliderTypeID, quality);
      return soldierCfg && fits && count > 0 ? [{ soldierTrainItemData, soldierCfg, count, isAdd: true, taskCfg }] : [];
    });
  },

  /** Counts all cool-downs down. When one is over, the server is asked for the next task. */
  setRemindTime(seconds = 1): void {
    for (const place of this._taskPositionData.flatMap(({ taskData }) => taskData)) {
      if (!place.isWaitting) continue;
      if (place.RemindTime >= 0) place.RemindTime = Math.max(-1, Math.ceil(place.RemindTime) - seconds);
      if (place.RemindTime !== -1) continue;
      services.HttpManager.requst('solider/getSoliderTaskData', {});
      place.RemindTime = ASKED;
    }
  },
} satisfies ThisType<ManoeuvreDataManage>;
