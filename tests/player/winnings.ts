/** The list of winnings, which a player sees before the game goes on. */
import type { Player } from './Player';

export const winnings = { kind: 'RewardsListLayer' };

/** Closes the list of winnings. */
export async function takes(player: Player): Promise<void> {
  await player.clicks('点击空白处继续');
  await player.seesNo(winnings);
}
