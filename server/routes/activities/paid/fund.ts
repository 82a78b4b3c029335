/** The growth fund. A player buys it once, and it pays him when his leader reaches certain levels. */
import { offers } from '../../../../world/index';
import type { Answers } from '../../../answers';
import { tellDots } from '../../../player/activities/dots';
import { addRewardCount } from '../../../player/activities/waiting';
import { Ledger } from '../../../player/goods/Ledger';
import { leaderLevel } from '../../../player/heroes/heroes';
import { registerProduct } from '../../../player/pay/products';
import { perPlayer } from '../../../Realm';
import { demand, refuse } from '../../../refuse';

const DOT = 'growGift';
const { growthFund, fundRewards } = offers;

const fund = perPlayer('fund', () => ({ isBought: false, claimed: {} as Record<number, boolean> }));

registerProduct({
  ...growthFund,
  check: (player) => demand(!fund(player).isBought, '已经购买'),
  credit(player) {
    fund(player).isBought = true;
  },
});

addRewardCount(DOT, (player) => {
  const { isBought, claimed } = fund(player);
  const level = isBought ? leaderLevel(player) : 0;
  return fundRewards.filter(({ id, number }) => number <= level && !claimed[id]).length;
});

export const answers: Answers = {
  'activity/getgrowgiftactivity': (player) => {
    const { isBought, claimed } = fund(player);
    const { price, productID } = growthFund;
    return { data: { isBuy: isBought, price, productID, rewardsData: [...fundRewards], rewardRecords: claimed } };
  },
  'activity/getgrowgiftrewards': (player, { id }) => {
    const { isBought, claimed } = fund(player);
    const row = fundRewards.find((candidate) => candidate.id === id) ?? refuse('没有这项奖励');
    demand(isBought, '请先购买成长礼包');
    demand(!claimed[id], '奖励已领取');
    demand(leaderLevel(player) >= row.number, '尚未达到领取条件');
    claimed[id] = true;
    tellDots(player, DOT);
    return { data: new Ledger(player).give(row).reward({ id: DOT, eventname: growthFund.message }) };
  },
};
