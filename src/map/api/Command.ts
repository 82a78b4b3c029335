/** Operations that the map's stories call by name. */
import { withParts } from '../../engine/base/withParts';
import { exposeAll } from '../../engine/expr';
import { services } from '../../services';
import { valuesPerLogin } from '../../state/login';
import type { MissionStage } from '../../state/missionCodes';
import { ArenaChallenges, type Rival } from './ArenaChallenges';
import { FeatureCalls } from './FeatureCalls';
import { MissionStages } from './MissionStages';
import { StoryChoices } from './StoryChoices';
import { StoryRequests } from './StoryRequests';
import { StoryStatistics } from './StoryStatistics';

export class EventApi extends withParts(
  Object,
  ArenaChallenges,
  MissionStages,
  StoryRequests,
  StoryChoices,
  FeatureCalls,
  StoryStatistics,
) {
  /** Opponents in the arena, by the id of the event that stands for each. */
  pvpEnemyData: Record<number, Rival | null | undefined> = {};
  isPvpBattle = false;
  currentEventId = 0;
  freeCount = 0;
  buyCount = 0;
  remainFreeCount = 0;
  remainBuyCount = 0;
  /** How the player pays when no free challenge is left: `BY_TOKEN`, or 0 for ingots. */
  canUseItem = 0;
  /**
   * Map on which the opponents stand. After each arena battle new ones are requested, even if it was fought on another
   * map.
   */
  _ground = 0;

  /**
   * Stage of the main story; the next field holds the stages of the side stories. Both are null until they are read.
   */
  _masterCloumn: MissionStage | null = null;
  _branchColumn: MissionStage[] | null = null;
  readonly _maxBranchCount = 15;

  _serverTime = 0;
  _canEntry = false;
  enableSkipGuild = false;
}

export const Command = valuesPerLogin(() => new EventApi());

exposeAll(EventApi);

declare module '../../services' {
  interface Services {
    Command: EventApi;
  }
}
services.Command = Command;
