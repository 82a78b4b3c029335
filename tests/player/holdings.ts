/** How a player comes to what heroes can hold, and sends them there. */
import { setTimeout as wait } from 'node:timers/promises';
import { isOn } from './newPlayer';
import type { Player } from './Player';

/** On a tile of a map, looking up. */
export async function stands(player: Player, map: number, x: number, y: number): Promise<void> {
  await player.page.evaluate(
    ([id, column, row]) => window.services.ObjectManager.$gamePlayer.reserveTransfer(id!, column!, row!, 8, 0),
    [map, x, y],
  );
  await isOn(player, map);
  // What greets everybody who comes has to be over, too.
  const isReady = ([column, row]: number[]) => {
    const { $gameMap, $gamePlayer } = window.services.ObjectManager;
    return $gamePlayer.pos(column!, row!) && !$gameMap.isEventRunning();
  };
  await player.until(() => player.page.evaluate(isReady, [x, y]));
}

/** On whatever lies before the hero, who looks up. */
export async function tapsAhead(player: Player): Promise<void> {
  const [x, y] = await player.page.evaluate(() => {
    const { $gamePlayer, $gameMap } = window.services.ObjectManager;
    return [$gamePlayer.screenX() / 1.5, ($gamePlayer.screenY() - 1.5 * $gameMap.tileHeight()) / 1.5];
  });
  await player.page.mouse.click(x, y, { delay: 90 });
  await wait(500);
}

/** One hero, who stands on the field before the player says that he is ready. */
export async function choosesTeam(player: Player, hero: string): Promise<void> {
  const isReady = () =>
    player.page.evaluate(() => {
      const layer = window.services.FormationController.getInstance()['_formationLayer'];
      return !!layer?.copyOfGrid().flat().some(Boolean);
    });
  await player.until(async () => {
    if (await isReady()) return true;
    await player.clicks(hero);
    await player.clicks({ name: 'image_296' });
    return false;
  });
  await player.clicks({ name: 'Button_Accept' });
  // Whoever leaves the line-up for it is asked for once more.
  const isOpen = () => player.page.evaluate(() => window.services.FormationController.getInstance().isVisible());
  while (await isOpen()) {
    if (await player.finds('确定')) await player.clicks('确定');
    else await wait(100);
  }
}

/** Those of his heroes who are at work. */
export const workers = (player: Player) =>
  player.page.evaluate(() => window.services.ObjectManager.$gameParty.farmerMembers().map(({ name }) => name));
