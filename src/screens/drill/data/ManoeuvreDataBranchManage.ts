/** Flags, legions, the ladder with its season, and the hospital of the drill, as the server last told them. */
import { withParts } from '../../../engine/base/withParts';
import type { DefenceRecord, HospitalPlace } from '../../../net/routes/drill';
import { services } from '../../../services';
import { perLogin } from '../../../state/login';
import { LadderData, type PVPFightData, type RankItemData } from './LadderData';
import type { FlagItemData } from './legions/FlagItemData';
import { type FlagStateData, FlagsData } from './legions/FlagsData';
import type { LegionItemData } from './legions/LegionItemData';
import { LegionsData } from './legions/LegionsData';
import type { SoliderTraningItemData } from './SoliderTraningItemData';

class Empty {}

export class ManoeuvreDataBranchManage extends withParts(Empty, FlagsData, LegionsData, LadderData) {
  static readonly getInstance = perLogin(() => new ManoeuvreDataBranchManage());

  /** The server's time in milliseconds. The hub counts it on. */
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
}

declare module '../../../services' {
  interface Services {
    ManoeuvreDataBranchManage: typeof ManoeuvreDataBranchManage;
  }
}
services.ManoeuvreDataBranchManage = ManoeuvreDataBranchManage;
