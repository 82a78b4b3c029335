/** The way to the drill, as a player finds it, on a day on which legions fight. */
import { afterAll, vi } from 'vitest';
import { switchOf } from '../../world/maps/events/news';
import { placeIds } from '../../world/tables/places';
import { chooses, isOn, speaksTo } from './newPlayer';
import type { Player } from './Player';

export async function goesToMuster(player: Player): Promise<void> {
  await player.page.evaluate(
    ([map, screen]) => {
      // The officer has time for those who are far enough in the story.
      window.services.DataController.setSwitchesValue(screen!, true);
      window.services.ObjectManager.$gamePlayer.reserveTransfer(map!, 24, 19, 8, 0);
    },
    [placeIds.zhuoxian, switchOf('showManoeuvre')],
  );
  await isOn(player, placeIds.zhuoxian);
  await speaksTo(player, '募兵校尉');
  await chooses(player, '去点兵');
}

/** From Friday to Saturday the ladder rests. To be called once at the top of a file. */
export function onWednesday(): void {
  const now = new Date();
  vi.useFakeTimers({
    toFake: ['Date'],
    now: new Date(now.getFullYear(), now.getMonth(), now.getDate() - now.getDay() + 3, 12),
    shouldAdvanceTime: true,
  });
  afterAll(() => void vi.useRealTimers());
}
