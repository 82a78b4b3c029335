/**
 * Activities that count the days on which a player is here: the seven lights, lively days, and gifts for old friends.
 */
import { offers } from '../../../../world/index';
import type { Answers } from '../../../answers';
import { inReach, isRunning, type Run, timeLineOf, timesOf } from '../../../player/activities/calendar';
import { countDay, progressIn, rewardActivity } from '../../../player/activities/rewards';
import { dayOfLife } from '../../../player/profile';
import type { Player } from '../../../Realm';

/** Counts today, too. The player is here, even if he signed in before midnight. */
function daysIn(player: Player, run: Run): number {
  if (isRunning(run)) countDay(player, run);
  return progressIn(player, run).count;
}

const lights = rewardActivity('sevenDays', { reached: daysIn, rows: offers.sevenLights });
const feats = rewardActivity('huiguiDayActivity', { rows: offers.livelyFeats });
const friends = rewardActivity('huiguiVipActivity', { reached: dayOfLife, rows: offers.oldFriends });

export const answers: Answers = {
  'activity/getsevendaysactivity': (player, { activityID }) => {
    const run = lights.run(player, activityID);
    return {
      data: {
        activityData: inReach(run, lights.rows(player, run)),
        total: lights.reached(player, run),
        des: '日月与五星，各照一日。每日登录，点亮七曜。',
        ...timeLineOf(run),
      },
    };
  },
  'activity/getsevendaysrewards': (player, { activityID, id }) => ({ data: lights.claim(player, activityID, id) }),

  'registeractivity/getregisteractivitydata': (player, { activityID }) => {
    const run = feats.run(player, activityID);
    const activityData = feats.rows(player, run).map((row) => ({
      ...row,
      note: `${row.note}（${Math.min(row.done, row.number)}/${row.number}）`,
    }));
    return { data: { activityData, des: '练兵、会友、收庄稼，热闹便有好礼。', ...timeLineOf(run) } };
  },
  'registeractivity/getregisteractivityrewards': (player, { activityID, id }) => ({
    data: feats.claim(player, activityID, id),
  }),

  'vipactivity/getvipactivitydata': (player, { activityID }) => {
    const run = friends.run(player, activityID);
    const des = '日久见人心。相识越久，情谊越厚。';
    return { data: { activityData: friends.rows(player, run), des, ...timesOf(run) } };
  },
  'vipactivity/getvipactivityrewards': (player, { activityID, id }) => ({
    data: friends.claim(player, activityID, id),
  }),
};
