/** Reports a change of the player's money. Nothing is sent if the amount is the same. */
import { services } from '../../services';

export function trackCoins(itemName: string, beforeNum: number, behindNum: number, reason: string): void {
  if (beforeNum === behindNum) return;
  services.TADataManager.trackDeal('coin_change', {
    itemName,
    changeType: beforeNum > behindNum ? '消耗' : '获得',
    changeNum: Math.abs(behindNum - beforeNum),
    beforeNum,
    behindNum,
    reason,
  });
}
