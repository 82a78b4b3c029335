import { expect, it, vi } from 'vitest';
import { DAY } from '../../../../src/engine/time/units';
import { itemIds } from '../../../../world/tables/items/ids';
import { reportDeed } from '../../../player/deeds';
import { items, purse } from '../../../player/goods/goods';
import { heroes } from '../../../player/heroes/heroes';
import { answer, testServer } from '../../../testServer';

const NOON = new Date(2030, 4, 10, 12).getTime();
const { newPlayer, prepare } = testServer(NOON);

it('gives a new player seven days of rewards, each day in its turn and each reward once', async () => {
  const player = await newPlayer();
  const days = () => player.ask('activity/getkaifusevendaysactivity');
  const { data: rows, dayIndex, endTime, localDateStamp } = await days();
  expect([dayIndex, endTime - localDateStamp]).toEqual([0, 6.5 * DAY]);
  const claim = (index: number) =>
    answer(player.send('activity/getkaifusevendaysrewards', { id: rows[index]!.reward.id, day: 0, type: 1 }));
  const buy = (id: number, payType: number) =>
    answer(player.send('activity/buykaifusevendaysrewards', { id, day: 0, type: 15, payType }));

  // The client's menu expects the two heroes at these places of the list.
  const FIRST_HERO = 11;
  const SECOND_HERO = 66;

  expect([rows[FIRST_HERO]!.reward.day, rows[SECOND_HERO]!.reward.day]).toEqual([1, 6]);
  expect(await claim(0)).toBe(0);
  expect(await claim(0)).toBe('奖励已领取');
  expect(await claim(FIRST_HERO)).toBe('尚未到领取的日子');

  const fights = rows.findIndex(({ reward }) => reward.name === '征战四方');
  expect(await claim(fights)).toBe('尚未达到领取条件');
  prepare(player, (owner) => reportDeed(owner, 'battle', 3));
  expect(await claim(fights)).toBe(0);

  const pack = rows.find(({ reward }) => reward.type === 15)!.reward;
  // A pack is sold, and can't be claimed like the reward of a task.
  expect(await claim(pack.id - 1)).toBe('没有这项奖励');
  prepare(player, (owner) => {
    purse(owner).yuanbao = 0;
    items(owner)[itemIds.dragonCoin] = pack.number2!;
  });
  expect(await buy(pack.id, 0)).toBe('元宝不足，还差180');
  expect(await buy(pack.id, 1)).toBe(0);
  expect(await buy(pack.id, 1)).toBe('礼包已购买');

  vi.setSystemTime(NOON + DAY);
  expect(await claim(FIRST_HERO)).toBe(0);
  const { souls } = rows[FIRST_HERO]!.reward;
  prepare(player, (owner) => expect(heroes(owner)[souls![0]!.id]).toBeDefined());
  vi.setSystemTime(NOON + 7 * DAY);
  expect((await player.send('activity/getkaifusevendaysactivity')).state).not.toBe(0);
});
