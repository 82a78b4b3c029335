/** What stories of the map can ask of the game by name. */

import { withParts } from '../../engine/base/withParts';
import { exposeAll } from '../../engine/expr';
import { services } from '../../services';
import { valuesPerLogin } from '../../state/login';
import { ArenaChallenges, type Rival } from './ArenaChallenges';
import { FeatureCalls } from './FeatureCalls';
import { MissionStages, type Stage } from './MissionStages';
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
  /** The rivals of the arena, by the event that stands for each. */
  pvpEnemyData: Record<number, Rival | null | undefined> = {};
  isPvpBattle = false;
  currentEventId = 0;
  freeCount = 0;
  buyCount = 0;
  remainFreeCount = 0;
  remainBuyCount = 0;
  /** How the open question would be paid where nothing is free. */
  canUseItem = 0;
  /** The map where the rivals stand. The end of a battle asks for new ones wherever it was fought. */
  _ground = 0;

  /** Stages of the main story and of those beside it; none until they are read. */
  _masterCloumn: Stage | null = null;
  _branchColumn: Stage[] | null = null;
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
