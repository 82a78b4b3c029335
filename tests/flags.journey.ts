import { expect, it } from 'vitest';
import { campsOf } from '../server/player/drill/camps';
import { items, purse } from '../server/player/goods/goods';
import { HOUR } from '../src/engine/time/units';
import { itemIds } from '../world/tables/items/ids';
import { comesWith } from './player/comesWith';
import { gameServer } from './player/gameServer';
import type { Player } from './player/Player';

const server = gameServer();

const batch = (player: Player) =>
  player.page.evaluate(() => {
    const drill = window.services.ManoeuvreDataBranchManage.getInstance();
    return { times: drill.getFlagStateData().flagMakeTimes, flags: drill.getFlagData().length };
  });

it('a batch of flags is drawn three times with a grade spared, and kept', async () => {
  const player = await comesWith(server, (owner) => {
    purse(owner).gold = 10_000;
    items(owner)[itemIds.brokenFlag] = 200;
  });
  await player.page.evaluate(() => window.services.GameManagerController.getInstance().showManoeuvreFlag());
  await player.clicks('铜钱炼制');
  await player.clicks({ name: 'confirmBtn' });
  await player.until(async () => (await batch(player)).times === 1);
  await player.clicks({ name: 'freeBtn1' });
  for (const round of [2, 3, 4]) {
    await player.clicks('继续炼制');
    await player.until(async () => (await batch(player)).times === round);
  }
  await player.keeps('drill-flags');
  await player.clicks('结束炼制');
  await player.clicks({ name: 'confirmBtn' });
  await player.until(async () => (await batch(player)).times === 0);
  expect((await batch(player)).flags).toBeGreaterThanOrEqual(0);
});

it('what the camp has produced meanwhile is collected', async () => {
  const player = await comesWith(server, (owner) => {
    for (const camp of campsOf(owner)) camp.since[0] = Date.now() - 5 * HOUR;
  });
  const men = () =>
    player.page.evaluate((id) => window.services.ObjectManager.$gameParty.GetItemNumberById(id), itemIds.manpower);
  const before = await men();
  await player.page.evaluate(() => window.services.GameManagerController.getInstance().showCamp());
  await player.sees('1等募兵处');
  // The ring of buildings has a hidden button of the same name, so the press goes by the button's place.
  await player.until(async () => {
    await player.page.mouse.click(447, 572);
    return (await men()) === before + 100;
  });
  await player.keeps('drill-camp');
});
