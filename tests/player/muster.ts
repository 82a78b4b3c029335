/** The way to the drill, as a player finds it, on a day on which legions fight. */
import { afterAll, vi } from 'vitest';
import { PROGRESS } from '../../world/maps/events/missionSteps';
import { mainSteps } from '../../world/offers/tasks';
import { placeIds } from '../../world/tables/places';
import { chooses, isOn, speaksTo } from './newPlayer';
import type { Player } from './Player';

export async function goesToMuster(player: Player): Promise<void> {
  await player.page.evaluate(
    ([map, progress, steps]) => {
      // The officer has time for those who are far enough in the story.
      window.services.DataController.setVariablesValue(progress!, steps);
      window.services.ObjectManager.$gamePlayer.reserveTransfer(map!, 24, 19, 8, 0);
    },
    [placeIds.zhuoxian, PROGRESS, mainSteps.length],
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
