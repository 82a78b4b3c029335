/** The wheels of fortune. The client shows the prizes when the wheel has stopped. */
import { randomOf } from '../../../src/engine/base/random';
import { WHEEL_COINS, WHEEL_YUANBAO } from '../../../src/state/sharedRules';
import { offers } from '../../../world/index';
import type { Wheel, WheelName } from '../../../world/offers/festivals/wheels';
import { itemIds } from '../../../world/tables/items/ids';
import type { Answers } from '../../answers';
import { runById } from '../../player/activities/calendar';
import { tellDots } from '../../player/activities/dots';
import { progressIn } from '../../player/activities/rewards';
import { addRewardCount } from '../../player/activities/waiting';
import { reportDeed } from '../../player/deeds';
import { itemCount, purse } from '../../player/goods/goods';
import { Ledger } from '../../player/goods/Ledger';
import { configValue } from '../../player/tables';
import type { Player } from '../../Realm';
import { demand } from '../../refuse';

const names = Object.keys(offers.wheels) as WheelName[];
const TEN = 10;

const wheelOf = (player: Player, activityID: number) => {
  const run = runById(player, activityID, ...names);
  return { run, wheel: offers.wheels[run.type as WheelName] as Wheel };
};

/** The item that pays for a turn of the wheel of the beasts. */
const tokenOf = ({ realm }: Player) => ({
  id: configValue(realm, 'shouhunzhuanpansuoxudaojuID'),
  count: configValue(realm, 'shouhunzhuanpansuoxudaojushuliang'),
});

const pays: Record<WheelName, (cost: Ledger, count: 1 | 10) => void> = {
  luckyTurnTableYuanbao(cost, count) {
    if (itemCount(cost.player, itemIds.wheelTicket) >= count) cost.item(itemIds.wheelTicket, -count);
    else cost.money('yuanbao', -WHEEL_YUANBAO[count]);
  },
  luckyTurnTableGold: (cost, count) => cost.money('gold', -WHEEL_COINS * count),
  luckyTurnTableItem(cost, count) {
    const token = tokenOf(cost.player);
    cost.item(token.id, -token.count * count);
  },
};

/** The dot shows that a turn is free. */
addRewardCount('luckyTurnTableYuanbao', (player, run) =>
  Math.min(
    itemCount(player, itemIds.wheelTicket),
    offers.wheels.luckyTurnTableYuanbao.most - progressIn(player, run).count,
  ),
);
addRewardCount('luckyTurnTableItem', (player) => {
  const { id, count } = tokenOf(player);
  return Math.floor(itemCount(player, id) / count);
});

export const answers: Answers = {
  'activity/getluckyturntableactivitydata': (player, { activityID }) => {
    const { run, wheel } = wheelOf(player, activityID);
    return {
      rewardsData: wheel.prizes.map(({ reward }) => reward),
      des: wheel.about,
      beginTime: run.begin,
      endTime: run.end - 1,
      maxCount: wheel.most,
      count: progressIn(player, run).count,
    };
  },

  'activity/getluckyturntablerewards': (player, { activityID, count }) => {
    demand(count === 1 || count === TEN, '只能转一次或十次');
    const { run, wheel } = wheelOf(player, activityID);
    const progress = progressIn(player, run);
    demand(!wheel.most || progress.count + count <= wheel.most, '剩余次数不足');
    const cost = new Ledger(player);
    pays[run.type as WheelName](cost, count);
    progress.count += count;
    reportDeed(player, 'turnWheel', count);
    // These are the counts before the prizes. The client adds the prizes when the wheel has stopped.
    const playerItems = cost.itemTotals.map((total) => ({ type: 'item', ...total }));

    const prizes = new Ledger(player);
    let inChests = 0;
    const drawn = Array.from({ length: count }, () => randomOf(wheel.prizes));
    for (const { reward } of drawn) {
      if (reward.items?.[0]?.id === itemIds.wheelChest) inChests += randomOf(offers.chestSums).yuanbao;
      else prizes.give(reward);
    }
    const reply = prizes.reward({ id: run.type, eventname: run.name });
    if (inChests) {
      new Ledger(player).money('yuanbao', inChests);
      reply.taskInfo!.items.push({ id: itemIds.wheelChest, count: inChests });
    }
    tellDots(player, run.type);
    const { gold, yuanbao } = purse(player);
    return {
      data: {
        ...reply,
        gold,
        yuanbao,
        playerItems,
        productIDs: drawn.map((prize) => wheel.prizes.indexOf(prize) + 1),
        ...(inChests && { yuanBaoReward: inChests }),
      },
    };
  },
};
