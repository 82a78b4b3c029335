/** Events that stories report to the statistics. */
import { services } from '../../services';
import type { EventApi } from './Command';

export const StoryStatistics = {
  // Old stories still call the operations without a body. Only missions are reported.
  eventTD(..._event: readonly string[]): void {},
  onPurchase(): void {},
  onUse(): void {},
  onRewards(): void {},
  onMissionBegin(missionId: unknown): void {
    services.TADataManager.trackDeal('missionStart', { missionInfo: missionId });
  },
  onMissionCompleted(missionId: unknown): void {
    services.TADataManager.trackDeal('missionSuccess', { missionInfo: missionId });
  },
  onMissionFailed(missionId: unknown, reason: unknown): void {
    services.TADataManager.trackDeal('missionFail', { missionInfo: missionId, reason });
  },
} satisfies ThisType<EventApi>;
