/** Tasks for soldiers. */
import type { Answers } from '../../answers';
import { taskPositionData, unlockPos } from '../../player/drill/hunts';
import { missionRecords } from '../../player/drill/records';
import { interior } from '../../player/drill/research';
import { demand } from '../../refuse';

export const answers: Answers = {
  'solider/getSoliderTaskData': (player) => {
    demand(interior(player, 'tasklimit'), '此功能暂未解锁');
    return {
      taskPositionData: taskPositionData(player),
      unlockPos: unlockPos(player),
      missionData: missionRecords(player),
    };
  },
};
