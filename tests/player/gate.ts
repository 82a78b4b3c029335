/** Leads a player to the gate between the first town and the realm around it, and through it. */
import { entrances } from '../../world/maps/land/sides';
import { readsFurther } from './newPlayer';
import type { Player } from './Player';

/** Puts the player on the road to the southern gate. */
export async function goesToTheGate(player: Player): Promise<void> {
  await player.page.evaluate(([x, y]) => {
    const { $gamePlayer, $gameMap } = window.services.ObjectManager;
    $gamePlayer.reserveTransfer($gameMap.mapId(), x, y, 2, 0);
  }, entrances.south.at);
  await player.sees('守门军士');
}

/**
 * Holds a key until the hero has come through the gate, out of the town or into it. People on the way may talk to him.
 */
export async function walksThroughGate(player: Player, key: string): Promise<void> {
  const place = () => player.page.evaluate(() => window.services.ObjectManager.$gameMap.mapId());
  const before = await place();
  await player.page.keyboard.down(key);
  await player.until(async () => {
    if ((await place()) !== before) return true;
    await readsFurther(player);
    return false;
  }, 'The gate was never reached');
  await player.page.keyboard.up(key);
}
