import { afterAll, expect, it, vi } from 'vitest';
import { countToday, DAY } from '../server/player/days';
import { purse } from '../server/player/goods';
import { profile } from '../server/player/profile';
import { dailyTasks } from '../world/offers/days';
import { comesWith } from './comesWith';
import { gameServer } from './gameServer';
import { comesBack } from './newPlayer';
import type { Player } from './Player';

const server = gameServer();

// On the first of a month nobody has missed a day of it.
const now = new Date();
vi.useFakeTimers({
  toFake: ['Date'],
  now: new Date(now.getFullYear(), now.getMonth(), 15, 12),
  shouldAdvanceTime: true,
});
afterAll(() => void vi.useRealTimers());

const opens = async (player: Player, tab: string) => {
  await player.page.evaluate(() => window.services.ActivityController.getInstance().show());
  await player.clicks({ name: tab });
};
const yuanbao = (player: Player) => player.page.evaluate(() => window.GameDataManager.$playerInfo.yuanbao);

/** Every row has such a button: this is the one beside the task. */
async function claims(player: Player, task: string): Promise<void> {
  const { y } = await player.sees(task);
  const { x } = await player.sees({ name: 'Button_get' });
  await player.until(async () => {
    await player.page.mouse.click(x, y + 30);
    return !(await player.page.evaluate(() => window.pressWasLost));
  });
}

/** What was won is listed; the next tap takes the list away. */
async function takes(player: Player): Promise<void> {
  await player.clicks('点击空白处继续');
  await player.seesNo({ kind: 'RewardsListLayer' });
}

it('a task of the day is done and claimed, its points open a box, and a missed day is made up', async () => {
  const fights = dailyTasks.find(({ deed }) => deed === 'battle')!;
  const player = await comesWith(server, (owner) => {
    purse(owner).yuanbao = 1000;
    profile(owner).created -= 2 * DAY;
    countToday(owner, `task/${fights.id}`);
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
