/**
 * The drill as the server last told it: camps, technologies, soldiers and their tasks. Flags, legions and the ladder are
 * in `ManoeuvreDataBranchManage`.
 */
import { withParts } from '../../../engine/base/withParts';
import type { DrillTask, SoldierStates, TechBonus, TechState } from '../../../net/routes/drill';
import { services } from '../../../services';
import { onNewLogin } from '../../../state/store/tableLoading';
import { CampsData } from './CampsData';
import type { CampItemData, HeroCampBonus, TaskPositionGroup, UnlockGroup } from './records';
import { SoldiersData } from './SoldiersData';
import type { SoliderTraningItemData } from './SoliderTraningItemData';
import { TasksData } from './TasksData';
import { type CanLevelUp, TechsData } from './TechsData';

class Empty {}

export class ManoeuvreDataManage extends withParts(Empty, CampsData, TechsData, SoldiersData, TasksData) {
  private static instance: ManoeuvreDataManage | null = null;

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

  static getInstance(): ManoeuvreDataManage {
    ManoeuvreDataManage.instance ??= new ManoeuvreDataManage();
    return ManoeuvreDataManage.instance;
  }

  /** The next player has a drill of his own. */
  static forget(): void {
    ManoeuvreDataManage.instance = null;
  }
}

onNewLogin(ManoeuvreDataManage.forget);

declare module '../../../services' {
  interface Services {
    ManoeuvreDataManage: typeof ManoeuvreDataManage;
  }
}
services.ManoeuvreDataManage = ManoeuvreDataManage;
