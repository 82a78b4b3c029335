/** Rewards for recharges on several days, and for single recharges. Rewards for the sum are in `pay/offers.ts`. */
import { READY } from '../../../../src/state/rewardStates';
import { offers } from '../../../../world/index';
import type { Answers } from '../../../answers';
import {
  inReach,
  isRunning,
  type Run,
  runById,
  runsFor,
  timeLineOf,
  timesOf,
} from '../../../player/activities/calendar';
import { readyRow, rechargePage, rewardState } from '../../../player/activities/claims';
import { tellDots } from '../../../player/activities/dots';
import { countRow, progressIn, rewardActivity } from '../../../player/activities/rewards';
import { addRewardCount } from '../../../player/activities/waiting';
import { onDeed } from '../../../player/deeds';
import { Ledger } from '../../../player/goods/Ledger';
import type { Player } from '../../../Realm';

const days = rewardActivity('everyDayRMBRewards', { deed: 'recharge', daily: true, rows: offers.rechargeDays });

const SINGLE = 'danchong';

/** A recharge counts only for the highest amount that it reaches and that is not used up. */
onDeed((player, deed, yuan) => {
  const run = deed === 'recharge' && runsFor(player).find(({ type }) => type === SINGLE);
  if (!run || !isRunning(run)) return;
  const ownProgress = progressIn(player, run);
  const row = offers.singleRecharges.findLast(
    ({ id, number, countmax }) => yuan >= number && (ownProgress.earned?.[id] ?? 0) < countmax,
  );
  if (row) countRow(ownProgress, row.id);
});

function singles(player: Player, run: Run) {
  const { claimed, earned = {} } = progressIn(player, run);
  return offers.singleRecharges.map((row) => {
    const useCount = claimed[row.id] ?? 0;
    const isWaiting = (earned[row.id] ?? 0) > useCount;
    return { ...row, useCount, state: rewardState(isWaiting, useCount >= row.countmax) };
  });
}
addRewardCount(SINGLE, (player, run) => singles(player, run).filter(({ state }) => state === READY).length);

export const answers: Answers = {
  'activity/geteverydaydata': (player, { activityID }) => {
    const run = days.run(player, activityID);
    const about = '每日充值任意一笔，日数越多，回礼越厚。';
    const { des, rows } = rechargePage(run, about, inReach(run, days.rows(player, run)));
    // After the end, the text itself tells until when rewards wait.
    const times = isRunning(run) ? timeLineOf(run) : timesOf(run);
    return { data: { activityData: rows.map(({ state, ...data }) => ({ state, data })), des, ...times } };
  },
  'activity/geteverydayrewards': (player, { activityID, id }) => ({ data: days.claim(player, activityID, id) }),

  'activity/getdanchongdata': (player, { activityID }) => {
    const run = runById(player, activityID, SINGLE);
    const about = '单笔充值达到数额即得返利，按最高一档计算。';
    const { des, rows } = rechargePage(run, about, singles(player, run));
    return { data: { activityData: rows, des, ...timesOf(run) } };
  },
  'activity/getdanchongrewards': (player, { activityID, id }) => {
    const run = runById(player, activityID, SINGLE);
    const row = readyRow(singles(player, run), id);
    progressIn(player, run).claimed[id] = row.useCount + 1;
    tellDots(player, SINGLE);
    return { data: new Ledger(player).give(row).reward({ id: SINGLE, eventname: run.name }) };
  },
};
