/** Fights a formation battle by hand. */
import { setTimeout as wait } from 'node:timers/promises';
import type { Player } from './Player';

/** Number of looks at the battle before it counts as endless. A long fight takes some hundred. */
const LONGEST = 2000;
/**
 * Milliseconds before the first command. The server doesn't believe a quicker victory, and here everything moves
 * faster.
 */
const SHORTEST = 1500;

const isDecided = (player: Player) => player.page.evaluate(() => window.services.BattleManager.isBattleEnd());

/** Gives one command after the other: an attack on the first enemy in reach. */
export async function fightsByHand(player: Player, isOver = () => isDecided(player)): Promise<void> {
  const aim = () =>
    player.page.evaluate(() => {
      const { BattleManager, ObjectManager } = window.services;
      const enemy = ObjectManager.$gameTroop.members().find((candidate) => candidate.waitingSelect());
      const place = enemy && BattleManager.getSprite(enemy)?.localToStage(60, 90);
      return BattleManager.isWaitingSelect() && place ? [place.x / 1.5, place.y / 1.5] : null;
    });
  // A player who surprises the enemy first reads a message about it.
  const isTold = () => player.page.evaluate(() => window.GameDataManager.gameMessage.isBusy());
  const commands = async () => {
    if (await isOver()) return true;
    // The message is closed with a key, because a late tap would close the result of the battle.
    if (await isTold()) await player.page.keyboard.press('Space');
    const isAsked = await player.page.evaluate(() => window.services.BattleManager.isInputting());
    if (isAsked) await player.clicks({ name: 'Button_Attack' });
    const enemy = await aim();
    if (enemy) await player.page.mouse.click(enemy[0]!, enemy[1]!);
    for (let look = 0; enemy && look < 20 && (await aim()); look++) await wait(50);
    return false;
  };
  await wait(SHORTEST);
  await player.until(commands, 'The fight never ended', LONGEST);
}
