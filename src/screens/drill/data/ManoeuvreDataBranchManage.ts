/** The other half of the drill as the server last told it: flags, legions, the ladder with its season, the hospital. */
import { withParts } from '../../../engine/base/withParts';
import type { DefenceRecord, HospitalPlace } from '../../../net/routes/drill';
import { services } from '../../../services';
import { onNewLogin } from '../../../state/store/tableLoading';
import { LadderData, type PVPFightData, type RankItemData } from './LadderData';
import type { FlagItemData } from './legions/FlagItemData';
import { type FlagStateData, FlagsData } from './legions/FlagsData';
import type { LegionItemData } from './legions/LegionItemData';
import { LegionsData } from './legions/LegionsData';
import type { SoliderTraningItemData } from './SoliderTraningItemData';

class Empty {}

export class ManoeuvreDataBranchManage extends withParts(Empty, FlagsData, LegionsData, LadderData) {
  private static instance: ManoeuvreDataBranchManage | null = null;

  /** Milliseconds; the hub lets it run on. */
  gameServerTime = 0;

  readonly flagStateData: FlagStateData = { flagItem: [], flagMakeTimes: 0, flagBreakPer: 0 };
  readonly flagData: FlagItemData[] = [];
  readonly legionData: LegionItemData[] = [];
  readonly rankData: RankItemData[] = [];
  rankMeData: RankItemData | null = null;
  fightData: PVPFightData | null = null;
  readonly recordData: DefenceRecord[] = [];
  readonly medicalPositionData: HospitalPlace[] = [];
  readonly medicalSoliderData: SoliderTraningItemData[] = [];

  static getInstance(): ManoeuvreDataBranchManage {
    ManoeuvreDataBranchManage.instance ??= new ManoeuvreDataBranchManage();
    return ManoeuvreDataBranchManage.instance;
  }

  /** A rank of another account would count as the next player's own. */
  static forget(): void {
    ManoeuvreDataBranchManage.instance = null;
  }
}

onNewLogin(ManoeuvreDataBranchManage.forget);

declare module '../../../services' {
  interface Services {
    ManoeuvreDataBranchManage: typeof ManoeuvreDataBranchManage;
  }
}
services.ManoeuvreDataBranchManage = ManoeuvreDataBranchManage;
