/** What work on a field has cost. */
import { trackCoins } from '../../net/analytics/trackCoins';
import type { Totals } from '../../net/routes/records';
import { services } from '../../services';
import { GameDataManager } from '../../state/GameDataManager';

/** To be called before the request, whose reply changes the money before it comes back; gives what takes its totals. */
export function spending(reason: string): (totals: Totals) => void {
  const player = GameDataManager.$playerInfo;
  const before = { gold: player.gold, yuanbao: player.yuanbao };
  return (totals) => {
    for (const [money, name] of [
      ['gold', '铜币'],
      ['yuanbao', '元宝'],
    ] as const) {
      const total = totals[money];
      if (!total) continue;
      trackCoins(name, before[money], total, reason);
      player[money] = total;
    }
    services.MenuTopController.getInstance().refreshUserInfo();
  };
}
