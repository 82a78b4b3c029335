/** Books and reports what work on a field has cost. */
import { trackCoins } from '../../net/analytics/trackCoins';
import type { Totals } from '../../net/routes/records';
import { services } from '../../services';
import { GameDataManager } from '../../state/GameDataManager';

/**
 * Call this before the request, and hand the totals of the reply to the function that it returns, which books them and
 * reports what was spent. A total of 0 means that the reply has none, unless `price` was all that the player had.
 */
export function reportSpending(reason: string, price: Totals = {}): (totals: Totals) => void {
  const player = GameDataManager.$playerInfo;
  const before = { gold: player.gold, yuanbao: player.yuanbao };
  return (totals) => {
    for (const [money, name] of [
      ['gold', '铜币'],
      ['yuanbao', '元宝'],
    ] as const) {
      const total = totals[money];
      if (total === undefined || (!total && price[money] !== before[money])) continue;
      trackCoins(name, before[money], total, reason);
      player[money] = total;
    }
    services.MenuTopController.getInstance().refreshUserInfo();
  };
}
