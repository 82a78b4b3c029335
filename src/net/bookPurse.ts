/** Books the money that the player has left, as a reply of the server tells it. */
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
