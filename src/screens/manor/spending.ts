/** What work on a field has cost. */
import { trackCoins } from '../../net/analytics/trackCoins';
import type { Totals } from '../../net/routes/records';
import { services } from '../../services';
import { GameDataManager } from '../../state/GameDataManager';

/**
 * To be called before the request, whose reply changes the money before it comes back; gives what takes its totals. One of
 * 0 says nothing, unless `price` was all that the player had.
 */
export function spending(reason: string, price: Totals = {}): (totals: Totals) => void {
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
