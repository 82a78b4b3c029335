import { expect, it } from 'vitest';
import { DAY } from '../server/player/days';
import { profile } from '../server/player/profile';
import { heroId } from '../world/tables/heroes/roster';
import { comesWith } from './comesWith';
import { gameServer } from './gameServer';

const server = gameServer();

it('on the second day a hero is fetched from the seven days, and a later day only shows what it will bring', async () => {
  const player = await comesWith(server, (owner) => {
    profile(owner).created -= DAY;
  });
  await player.clicks({ name: 'Button_QiTianLe' });
  await player.sees('登录有礼(2/2)');
  await player.keeps('seven-days');
  await player.clicks({ name: 'Button_growthFund_get' });
  await player.clicks('点击空白处继续');
  await player.seesNo({ kind: 'RewardsListLayer' });
  const hasCome = (id: number) =>
    player.page.evaluate((hero) => !!window.services.ObjectManager.$gameParty.actor(hero), id);
  await player.until(() => hasCome(heroId('赵云')));

  await player.clicks('吕布');
  await player.sees('完成任务奖励(1)');
  await player.clicks({ name: 'Button_close_1' });
  await player.seesNo('完成任务奖励(1)');
  await player.clicks({ name: 'button_panelClose' });
  await player.seesNo({ name: 'List_btn' });
  expect(await player.finds({ name: 'Button_QiTianLe' })).toBeTruthy();
});
