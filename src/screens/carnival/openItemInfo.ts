/** Tells about a reward; everybody knows money. */
import { asThing, type CustomRewardItem } from '../things/customRewards';
import { openDetails } from '../things/openDetails';

const MONEY = ['yuanbao', 'food', 'gold'];

export function openItemInfo(reward: CustomRewardItem | undefined): void {
  if (reward && !MONEY.includes(reward.type)) openDetails(asThing(reward));
}
