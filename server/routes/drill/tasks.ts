/** Tasks for soldiers. */
import type { Answers } from '../../answers';
import { missionRecords, soldierState } from '../../player/drill/records';
import { researchBonus } from '../../player/drill/research';
import { type Troop, troopsOf } from '../../player/drill/soldiers/army';
import {
  endHunt,
  HUNT_TYPES,
  type HuntType,
  sendHunters,
  taskPositionData,
  unlockPos,
} from '../../player/drill/soldiers/hunts';
import type { Player } from '../../Realm';
import { demand, refuse } from '../../refuse';

const typeOf = (id: number): HuntType => HUNT_TYPES.find((type) => type === id) ?? refuse('没有这类任务');
const demandOpen = (player: Player) => demand(researchBonus(player, 'tasklimit'), '此功能暂未解锁');

/** The client's records that change when soldiers leave or come home. */
const changes = (player: Player, soldiers: readonly Troop[]) => ({
  missionData: missionRecords(player),
  soliderDataNew: soldiers.map(({ kind }) => soldierState(player, kind)),
});

export const answers: Answers = {
  'solider/getSoliderTaskData': (player) => {
    demandOpen(player);
    return {
      taskPositionData: taskPositionData(player),
      unlockPos: unlockPos(player),
      missionData: missionRecords(player),
    };
  },
  'solider/newSoliderTaskStart': (player, { taskTypeID, positionID, soliderID, soliderNum }) => {
    demandOpen(player);
    const soldiers = troopsOf(soliderID, soliderNum);
    const positionDataNew = sendHunters(player, typeOf(taskTypeID), positionID, soldiers);
    return { positionDataNew, ...changes(player, soldiers) };
  },
  'solider/completeSoliderTask': (player, { taskIndex }) => {
    const { ledger, soldiers } = endHunt(player, taskIndex);
    return { items: ledger.allTotals, ...changes(player, soldiers) };
  },
};
