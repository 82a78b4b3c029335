/** Rewards for spent ingots and spent food. */
import { offers } from '../../../../world/index';
import type { Answers } from '../../../answers';
import { timesOf } from '../../../player/activities/calendar';
import { rewardActivity } from '../../../player/activities/rewards';
import type { Player } from '../../../Realm';

const yuanbao = rewardActivity('consumeYuanbaoActivity', { deed: 'spend', rows: offers.yuanbaoSpending });
const food = rewardActivity('consumeFoodActivity', { deed: 'spendFood', rows: offers.foodSpending });

const page = (activity: typeof yuanbao, about: string) => (player: Player, fields: { activityID: number }) => {
  const run = activity.run(player, fields.activityID);
  const total = activity.reached(player, run);
  return { data: { activityData: activity.rows(player, run), total, des: about, ...timesOf(run) } };
};

export const answers: Answers = {
  'activity/getconsumeyuanbaoactivity': page(yuanbao, '活动期间消耗元宝，达到数额即有回礼。'),
  'activity/getconsumeyuanbaorewards': (player, { activityID, id }) => ({
    data: yuanbao.claim(player, activityID, id),
  }),
  'activity/getconsumefoodactivity': page(food, '活动期间消耗粮草，达到数额即有犒赏。'),
  'activity/getconsumefoodrewards': (player, { activityID, id }) => ({ data: food.claim(player, activityID, id) }),
};
