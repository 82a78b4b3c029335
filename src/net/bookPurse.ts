/**
 * Stores the player's new amounts of money after a reply of the server.
 *
 * `formatReceive` does this for every reply before the screen gets it. New screens need this function only if the reply
 * uses other names for the money (`playerGold`). All other calls repeat what is already stored. They are for servers
 * that don't number their replies, where `formatReceive` ignores an amount of 0.
 */
import { services } from '../services';
import { GameDataManager } from '../state/GameDataManager';
import type { Money } from '../state/ids';

/** Amounts that are missing stay unchanged, but 0 is stored. */
export function setMoney({ gold, food, yuanbao }: Partial<Readonly<Record<Money, number>>>): void {
  const player = GameDataManager.$playerInfo;
  if (!player) return;
  player.gold = gold ?? player.gold;
  player.food = food ?? player.food;
  player.yuanbao = yuanbao ?? player.yuanbao;
  services.MenuTopController?.getInstance().refreshUserInfo();
}
