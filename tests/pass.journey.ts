import { expect, it } from 'vitest';
import { newPiece } from '../server/player/goods/gear';
import { items, purse } from '../server/player/goods/goods';
import { addExperience } from '../server/player/pass';
import { itemIds } from '../world/tables/items/ids';
import { comesWith } from './player/comesWith';
import { gameServer } from './player/gameServer';
import type { Player } from './player/Player';

const server = gameServer();

const pass = (player: Player) =>
  player.page.evaluate(() => {
    const { warlordlevelNow, levelBaseNow, levelAdvNow, warlordState } =
      window.services.WarlordDataManage.getInstance();
    return { level: warlordlevelNow, free: levelBaseNow, paid: levelAdvNow, state: warlordState };
  });

it('play moves the season, its rewards are taken, and the paid tier opens those that lie behind', async () => {
  const player = await comesWith(server, (owner) => {
    newPiece(owner, 'weapon', 1);
    purse(owner).gold = 100_000;
    items(owner)[itemIds.strengthenStone] = 200;
    addExperience(owner, 600);
  });
  await player.page.evaluate(() => window.services.ViewController.getInstance().openView('BagNewView'));
  await player.clicks({ name: 'refineBtn' });
  await player.clicks({ name: 'upEquipBtn' });
  await player.clicks('确定');
  await player.sees('获得战令经验');
  await player.page.evaluate(() => window.services.ViewController.getInstance().closeAll());

  await player.page.evaluate(() => window.services.GameManagerController.getInstance().showWarlordView());
  await player.clicks({ name: 'receiveBtn' });
  await player.until(async () => (await pass(player)).free > 0);
  const { level } = await pass(player);
  expect(await pass(player)).toEqual({ level, free: level, paid: level, state: 0 });
  await player.clicks('点击空白处继续');

  await player.clicks('升级战令');
  await player.clicks('68元购买');
  await player.clicks('购 买');
  await player.sees('购买经验');
  expect(await pass(player)).toEqual({ level, free: level, paid: 0, state: 1 });
  await player.clicks('点击空白处继续');
  await player.keeps('season');
  await player.clicks({ name: 'receiveBtn' });
  await player.until(async () => (await pass(player)).paid === level);
});
