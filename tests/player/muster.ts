/** Leads a player to the drill, the way that players find it. */
import { switchOf } from '../../world/maps/events/news';
import { placeIds } from '../../world/tables/places';
import { arrivesOn, chooses, speaksTo } from './newPlayer';
import type { Player } from './Player';

export async function goesToMuster(player: Player): Promise<void> {
  await player.page.evaluate(
    ([map, screen]) => {
      // The officer talks only to players who are far enough in the story.
      window.services.DataController.setSwitchesValue(screen!, true);
      window.services.ObjectManager.$gamePlayer.reserveTransfer(map!, 24, 19, 8, 0);
    },
    [placeIds.zhuoxian, switchOf('showManoeuvre')],
  );
  await arrivesOn(player, placeIds.zhuoxian);
  await speaksTo(player, '募兵校尉');
  await chooses(player, '去点兵');
}
