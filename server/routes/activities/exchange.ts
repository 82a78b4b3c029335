/** The holiday stall, which swaps things for other things. */
import { offers } from '../../../world/index';
import type { Swap } from '../../../world/offers/festivals/exchange';
import type { Answers } from '../../answers';
import { runById, timesOf } from '../../player/activities/calendar';
import { tellDots } from '../../player/activities/dots';
import { progressIn } from '../../player/activities/rewards';
import { addRewardCount, noteRewardsSeen } from '../../player/activities/waiting';
import { itemCount, souls } from '../../player/goods/goods';
import { Ledger } from '../../player/goods/Ledger';
import type { Player } from '../../Realm';
import { demand, refuse } from '../../refuse';

const TYPE = 'holidayExchange';

const canPay = (player: Player, { price }: Swap) =>
  price.every(({ type, id, count }) => (type === 'soul' ? (souls(player)[id] ?? 0) : itemCount(player, id)) >= count);

addRewardCount(TYPE, (player, run) => {
  const { claimed } = progressIn(player, run);
  return offers.swaps.filter((swap) => (claimed[swap.id] ?? 0) < swap.maxcount && canPay(player, swap)).length;
});

export const answers: Answers = {
  'activity/getsugarexchangedata': (player, { activityID }) => {
    const run = runById(player, activityID, TYPE);
    const { claimed } = progressIn(player, run);
    // The client removes the dot when it opens the page. Without this call, the next swap would bring it back.
    noteRewardsSeen(player, activityID);
    return {
      data: offers.swaps.map(({ id, maxcount, price, reward: { addyuanbao, ...goods } }) => ({
        buyCount: claimed[id] ?? 0,
        data: { id, maxcount, price: [...price], ...(addyuanbao && { yuanbao: addyuanbao }), ...goods },
      })),
      des: '爆竹换果子，月团换元宝，童叟无欺。',
      ...timesOf(run),
    };
  },

  'activity/exchangerewards': (player, { activityID, id }) => {
    const run = runById(player, activityID, TYPE);
    const { claimed } = progressIn(player, run);
    const swap = offers.swaps.find((candidate) => candidate.id === id) ?? refuse('没有这项兑换');
    const count = claimed[id] ?? 0;
    demand(count < swap.maxcount, '兑换次数已用完');
    const cost = new Ledger(player);
    for (const { type, id: itemID, count: needed } of swap.price)
      type === 'soul' ? cost.soul(itemID, -needed) : cost.item(itemID, -needed);
    claimed[id] = count + 1;
    tellDots(player, TYPE);
    return { data: new Ledger(player).give(swap.reward).reward({ id: TYPE, eventname: run.name }) };
  },
};
