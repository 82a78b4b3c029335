/** Opens the description of a reward. */
import { asThing, type CustomRewardItem, isMoney } from '../../things/customRewards';
import { openDetails } from '../../things/openDetails';

export function openItemInfo(reward: CustomRewardItem | undefined): void {
  if (reward && !isMoney(reward)) openDetails(asThing(reward));
}
