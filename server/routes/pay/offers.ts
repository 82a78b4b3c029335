/** Rewards for the first recharge, and for the sum of all recharges while an activity runs. */
import { CLAIMED, NOT_YET, READY } from '../../../src/state/rewardStates';
import { offers } from '../../../world/index';
import type { Answers } from '../../answers';
import { runsFor } from '../../player/activities/calendar';
import { rechargePage } from '../../player/activities/claims';
import { rewardActivity } from '../../player/activities/rewards';
import { onDeed } from '../../player/deeds';
import { Ledger } from '../../player/goods/Ledger';
import { perPlayer } from '../../Realm';
import { demand } from '../../refuse';

const first = perPlayer('firstRecharge', () => ({ state: NOT_YET }));
onDeed((player, deed) => {
  if (deed === 'recharge' && first(player).state === NOT_YET) first(player).state = READY;
});

const recharges = rewardActivity('payRMB', { deed: 'recharge', rows: offers.rechargeTiers });

export const answers: Answers = {
  'activity/getfirstpayrmbactivity': (player) => ({
    data: { rewards: [{ state: first(player).state, reward: offers.firstRecharge }] },
  }),
  'activity/getfirstpayrmbrewards': (player) => {
    const record = first(player);
    demand(record.state !== CLAIMED, '奖励已领取');
    demand(record.state === READY, '尚未充值');
    record.state = CLAIMED;
    return { data: new Ledger(player).give(offers.firstRecharge).reward({ eventname: '首充奖励' }) };
  },

  'activity/getpayrmbactivityid': (player) => ({
    data: { activityID: runsFor(player).find(({ type }) => type === 'payRMB')?.id ?? -1 },
  }),
  'activity/getpayrmbactivity': (player, { activityID }) => {
    const run = recharges.run(player, activityID);
    const about = '活动期间累计充值达到数额，即可领取奖励。';
    const { des, rows } = rechargePage(run, about, recharges.rows(player, run));
    return {
      data: {
        rewards: rows.map(({ state, ...reward }) => ({ state, reward })),
        total: recharges.reached(player, run),
        des,
        beginTime: run.begin,
        endTime: run.end - 1,
      },
    };
  },
  'activity/getpayrmbrewards': (player, { activityID, id }) => ({ data: recharges.claim(player, activityID, id) }),
};
