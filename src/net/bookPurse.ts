/** What is left of the player's money, as a reply of the server tells it. */
import { services } from '../services';
import { GameDataManager } from '../state/GameDataManager';
import type { Money } from '../state/ids';

/** Also when nothing is left. What the reply doesn't name stays as it is. */
export function bookPurse({ gold, food, yuanbao }: Partial<Readonly<Record<Money, number>>>): void {
  const player = GameDataManager.$playerInfo;
  if (!player) return;
  player.gold = gold ?? player.gold;
  player.food = food ?? player.food;
  player.yuanbao = yuanbao ?? player.yuanbao;
  services.MenuTopController?.getInstance().refreshUserInfo();
}
