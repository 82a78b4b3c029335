/**
 * Books the money that the player has left, as a reply of the server tells it.
 *
 * `formatReceive` has done so for every reply before its screen hears of it. A new screen calls this only where the
 * reply has other names for the money (`playerGold`). All other calls repeat what is booked already. They serve servers
 * that don't number their replies: a total of 0 would be passed over there.
 */
import { services } from '../services';
import { GameDataManager } from '../state/GameDataManager';
import type { Money } from '../state/ids';

/** An amount of 0 counts as well. Money that the reply doesn't name stays as it is. */
export function bookPurse({ gold, food, yuanbao }: Partial<Readonly<Record<Money, number>>>): void {
  const player = GameDataManager.$playerInfo;
  if (!player) return;
  player.gold = gold ?? player.gold;
  player.food = food ?? player.food;
  player.yuanbao = yuanbao ?? player.yuanbao;
  services.MenuTopController?.getInstance().refreshUserInfo();
}
