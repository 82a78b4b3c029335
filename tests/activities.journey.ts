import { expect, it } from 'vitest';
import { addToday } from '../server/player/days';
import { purse } from '../server/player/goods/goods';
import { profile } from '../server/player/profile';
import { DAY } from '../src/engine/time/units';
import { dailyTasks } from '../world/offers/days';
import { heroId } from '../world/tables/heroes/roster';
import { playsOn } from './player/calendar';
import { comesWith } from './player/comesWith';
import { gameServer } from './player/gameServer';
import { comesBack } from './player/newPlayer';
import type { Player } from './player/Player';
import { takes } from './player/winnings';

const server = gameServer();

// In the middle of a month there are missed days to catch up on; on its first day there is none.
const now = new Date();
playsOn(new Date(now.getFullYear(), now.getMonth(), 15));

const opens = async (player: Player, tab: string) => {
  await player.page.evaluate(() => window.services.ActivityController.getInstance().show());
  await player.clicks({ name: tab });
};
const yuanbao = (player: Player) => player.page.evaluate(() => window.GameDataManager.$playerInfo.yuanbao);

/** Presses the button beside a task. Every row has a button of this name. */
async function claims(player: Player, task: string, button = 'Button_get'): Promise<void> {
  const { y } = await player.standsStill(task);
  const beside = async () => ({ x: (await player.standsStill({ name: button })).x, y: y + 30 });
  await player.clicksAt(beside, `${button} beside ${task}`);
}

it('a task of the day is done and claimed, its points open a box, and a missed day is made up', async () => {
  const fights = dailyTasks.find(({ deed }) => deed === 'battle')!;
  const player = await comesWith(server, (owner) => {
    purse(owner).yuanbao = 1000;
    profile(owner).created -= 2 * DAY;
    addToday(owner, `task/${fights.id}`);
  });
  await player.page.evaluate(() => window.services.ExchangeController.getInstance().showExchangeLayer(1));
  await player.clicks({ name: 'Button_confirm_50' });
  await player.until(async () => (await yuanbao(player)) < 1000);
  await player.clicks({ name: 'Button_close' });

  await opens(player, 'Button_daily_task');
  await player.sees('15/100');
  await player.keeps('activities-daily');
  await claims(player, '千金一掷(50/50)');
  await takes(player);
  await player.sees('25/100');
  await player.clicks({ name: 'light' });
  await takes(player);

  await player.clicks({ name: 'Button_sign_task' });
  await player.sees({ name: 'today' });
  await player.keeps('activities-sign');
  await player.clicks({ name: 'today' });
  await takes(player);
  const had = await yuanbao(player);
  await player.clicks('补 签');
  await player.clicks('确定');
  await takes(player);
  expect(await yuanbao(player)).toBe(had - 30);

  await comesBack(player);
  await opens(player, 'Button_sign_task');
  await player.sees({ name: 'Text_sign_2' });
  const month = await player.page.evaluate(() => {
    const { Panel_sign } = window.services.ActivityController.getInstance()['_node'];
    return [Panel_sign.Text_sign_2.text, Panel_sign.Text_sign_3.text];
  });
  expect(month).toEqual(['2', '1']);
});

it('on the second day a hero is fetched from the seven days, and a later day only shows what it will bring', async () => {
  const player = await comesWith(server, (owner) => {
    profile(owner).created -= DAY;
  });
  await player.clicks({ name: 'Button_QiTianLe' });
  await player.sees('登录有礼(2/2)');
  await player.keeps('seven-days');
  await claims(player, '登录有礼(2/2)', 'Button_growthFund_get');
  await takes(player);
  await player.clicks('点击屏幕关闭');
  const hasCome = (id: number) =>
    player.page.evaluate((hero) => window.services.ObjectManager.$gameParty.containActor(hero), id);
  await player.until(() => hasCome(heroId('赵云')));

  await player.clicks('吕布');
  await player.sees('完成任务奖励(1)');
  await player.clicks({ name: 'Button_close_1' });
  await player.seesNo('完成任务奖励(1)');
  await player.clicks({ name: 'button_panelClose' });
  await player.seesNo({ name: 'List_btn' });
});
