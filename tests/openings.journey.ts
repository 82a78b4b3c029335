import { expect, it, vi } from 'vitest';
import { reportDeed } from '../server/player/deeds';
import { opened } from '../server/player/openings';
import { profile } from '../server/player/profile';
import { complete } from '../server/player/tasks';
import { DAY } from '../src/engine/time/units';
import { PROGRESS } from '../world/maps/events/missionSteps';
import { NEWS } from '../world/maps/events/news';
import { courierSpot } from '../world/offers/stories/firstErrands';
import { features } from '../world/offers/stories/openings';
import { mainSteps, tasks } from '../world/offers/stories/tasks';
import { placeIds } from '../world/tables/places';
import { playsOnWednesday } from './player/calendar';
import { comesWith } from './player/comesWith';
import { gameServer } from './player/gameServer';
import { stands, tapsAhead } from './player/holdings';
import { arrives, hears, readsFurther, readsOn, readsTheNews } from './player/newPlayer';
import type { Player } from './player/Player';

const server = gameServer();
// On a Monday morning, rewards of the last season would wait on the way into the game.
playsOnWednesday();

/** Puts the player right behind a step of the story, without the features that the story opens. */
const isBehind = (player: Player, step: string) =>
  player.page.evaluate(
    async ([guides, progress, steps, news]) => {
      const { PlotGuide, DataController, ObjectManager } = window.services;
      const setters = PlotGuide as unknown as Record<string, (flag: boolean) => void>;
      for (const guide of guides) setters[`set${guide}Visible`]!(false);
      DataController.setVariablesValue(progress, steps);
      DataController.setSwitchesValue(news, true);
      ObjectManager.$gameMap.requestRefresh();
      await ObjectManager.$gameMap.uploadGameData();
    },
    [features.flatMap(({ guides = [] }) => guides), PROGRESS, mainSteps.indexOf(`main${step}`) + 1, NEWS] as const,
  );

/** Reads on until these words are said, whatever opens before. */
async function readsUntil(player: Player, words: string): Promise<void> {
  const isSaid = () =>
    player.page.evaluate((wanted) => window.GameDataManager.gameMessage.allText().includes(wanted), words);
  await player.until(async () => {
    if (await isSaid()) return true;
    await readsFurther(player);
    return false;
  }, `${words} was never said`);
}

const has = (player: Player) =>
  player.page.evaluate(() => {
    const { PlotGuide } = window.services;
    return [PlotGuide.getActivityVisible(), PlotGuide.getXingXiaVisible(), PlotGuide.getAutoVisible()];
  });

it('what is too much for one day comes the next morning', async () => {
  const player = await comesWith(server, (owner) => {
    profile(owner).created -= DAY;
    for (const step of mainSteps.slice(0, mainSteps.indexOf('main8-1') + 1)) complete(owner, step, tasks[step]!.map!);
    opened(owner).since = {};
  });
  expect(await has(player)).toEqual([true, true, true]);
  await isBehind(player, '8-1');
  await hears(player, '关羽留下一本日课');
  await player.keeps('openings-first');
  await readsUntil(player, '明日教你');
  await player.keeps('openings-rumour');
  await readsOn(player);
  expect(await has(player)).toEqual([true, true, false]);

  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + DAY, shouldAdvanceTime: true });
  await player.page.reload();
  await readsTheNews(player);
  await arrives(player);
  await hears(player, '游骑三五成群');
  await player.keeps('openings-morning');
  await readsOn(player);
  expect(await has(player)).toEqual([true, true, true]);

  // The player has tried one of the new features meanwhile. The courier in the inn pays for it, and the
  // book forgets it.
  const errands = () => player.page.evaluate(() => window.services.Command.getBranchInfo().length);
  const before = await errands();
  await server.prepare(player, (owner) => reportDeed(owner, 'sign'));
  await stands(player, placeIds.inn, courierSpot[0], courierSpot[1] + 1);
  await tapsAhead(player, '可算等到你了');
  await player.until(async () => {
    await readsFurther(player);
    return (await errands()) === before - 1;
  }, 'The courier never paid');
});
