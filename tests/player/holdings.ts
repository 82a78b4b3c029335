/** Brings a player to places that heroes can hold, and sends heroes there. */
import { arrivesOn, isTalking, tapsUntil } from './newPlayer';
import type { Player, Sight } from './Player';

/** Puts the player on a tile of a map. He looks up. */
export async function stands(player: Player, map: number, x: number, y: number): Promise<void> {
  await player.page.evaluate(
    ([id, column, row]) => window.services.ObjectManager.$gamePlayer.reserveTransfer(id!, column!, row!, 8, 0),
    [map, x, y],
  );
  await arrivesOn(player, map);
  // A story that greets everybody who comes to the map has to be over, too.
  const isReady = ([column, row]: number[]) => {
    const { $gameMap, $gamePlayer } = window.services.ObjectManager;
    return $gamePlayer.pos(column!, row!) && !$gameMap.isEventRunning();
  };
  await player.until(() => player.page.evaluate(isReady, [x, y]));
}

/** Taps on the tile before the player, who looks up, until these words or parts show. */
export const tapsAhead = (player: Player, wanted: Sight) =>
  tapsUntil(
    player,
    async () => (await player.finds(wanted)) ?? isTalking(player),
    () =>
      player.page.evaluate(() => {
        const { $gamePlayer, $gameMap } = window.services.ObjectManager;
        return { x: $gamePlayer.screenX() / 1.5, y: ($gamePlayer.screenY() - 1.5 * $gameMap.tileHeight()) / 1.5 };
      }),
    `${JSON.stringify(wanted)} never answered a tap`,
  );

/** Chooses one hero for the fight. The player is ready only when that hero stands on the field. */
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
  const isOpen = () => player.page.evaluate(() => window.services.FormationController.getInstance().isVisible());
  await player.until(async () => !(await isOpen()));
}

/** Names of the player's heroes who are at work. */
export const workers = (player: Player) =>
  player.page.evaluate(() => window.services.ObjectManager.$gameParty.farmerMembers().map(({ name }) => name));
