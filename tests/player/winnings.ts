/** What a player has won is listed before it goes on. */
import type { Player } from './Player';

export const winnings = { kind: 'RewardsListLayer' };

/** The next tap takes the list away. */
export async function takes(player: Player): Promise<void> {
  await player.clicks('点击空白处继续');
  await player.seesNo(winnings);
}
