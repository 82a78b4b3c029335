/**
 * The drill as the server last told it: camps, technologies, soldiers and their tasks. Flags, legions and the ladder
 * are in `ManoeuvreDataBranchManage`.
 */
import { withParts } from '../../../engine/base/withParts';
import type { DrillTask, SoldierStates, TechBonus, TechState } from '../../../net/routes/drill';
import { services } from '../../../services';
import { perLogin } from '../../../state/login';
import { CampsData } from './CampsData';
import type { CampItemData, HeroCampBonus, TaskPositionGroup, UnlockGroup } from './records';
import { SoldiersData } from './SoldiersData';
import type { SoliderTraningItemData } from './SoliderTraningItemData';
import { TasksData } from './TasksData';
import { type CanLevelUp, TechsData } from './TechsData';

class Empty {}

export class ManoeuvreDataManage extends withParts(Empty, CampsData, TechsData, SoldiersData, TasksData) {
  static readonly getInstance = perLogin(() => new ManoeuvreDataManage());

  readonly campDataList: CampItemData[] = [];
  readonly campAddByactors: HeroCampBonus[] = [];
  readonly soldierAttrAddData: TechBonus[] = [];
  readonly soldierTechData: TechState[] = [];
  readonly canLevelUPSoliderData: CanLevelUp[] = [];
  readonly unlockSoliderData: unknown[] = [];
  readonly _soliderStateData: SoldierStates[] = [];
  readonly _soliderTraningData: SoliderTraningItemData[] = [];
  readonly _taskPositionData: TaskPositionGroup[] = [];
  readonly _unlockPos: UnlockGroup[] = [];
  readonly _missionData: DrillTask[] = [];
}

declare module '../../../services' {
  interface Services {
    ManoeuvreDataManage: typeof ManoeuvreDataManage;
  }
}
services.ManoeuvreDataManage = ManoeuvreDataManage;
