/** Tells about a reward. */

import { openDetails } from '../../things/openDetails';
import { asThing, type CustomRewardItem, isMoney } from '../things/customRewards';

export function openItemInfo(reward: CustomRewardItem | undefined): void {
  if (reward && !isMoney(reward)) openDetails(asThing(reward));
}
