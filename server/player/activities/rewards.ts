/**
 * Makes activities that reward a player for reaching a number. Such an activity counts what players do while it runs,
 * tells the state of each row, pays each row once, and shows its dot while something can be claimed:
 *
 *     const spending = rewardActivity('consumeYuanbaoActivity', { deed: 'spend', rows: offers.yuanbaoSpending });
 *     'activity/getconsumeyuanbaoactivity': (player, { activityID }) => {
 *       const run = spending.run(player, activityID);
 *       return { data: { activityData: spending.rows(player, run), total: spending.reached(player, run), ... } };
 *     },
 *     'activity/getconsumeyuanbaorewards': (player, { activityID, id }) => ({ data: spending.claim(player, activityID, id) }),
 */
import type { ActivityType } from '../../../src/net/routes/activities';
import type { RewardReply } from '../../../src/net/routes/records';
import { READY } from '../../../src/state/rewardStates';
import type { RewardObject } from '../../../src/state/rows';
import { type Player, perPlayer } from '../../Realm';
import { addToday, today } from '../days';
import { type Deed, onDeed } from '../deeds';
import { Ledger } from '../goods/Ledger';
import { isRunning, type Run, runById, runsFor, runsLongOver } from './calendar';
import { readyRow, rewardState } from './claims';
import { tellDots } from './dots';
import { addRewardCount } from './waiting';

interface Progress {
  count: number;
  /** Number of claims, by the row's id. */
  claimed: Record<number, number>;
  /** Counts of the rows that are counted separately, by the row's id. */
  earned?: Record<number, number>;
}

/** The player's counts and claims, by the run's id. */
const progress = perPlayer<Record<number, Progress>>('festivals', () => ({}));

/** The player's counts and claims in a run. Those of old runs are deleted. */
export function progressIn(player: Player, { id }: Run): Progress {
  const progressById = progress(player);
  if (!progressById[id]) {
    for (const old of runsLongOver(Object.keys(progressById).map(Number), id)) delete progressById[old];
    progressById[id] = { count: 0, claimed: {} };
  }
  return progressById[id];
}

interface Plan<Row> {
  /** The deed that is counted while the activity runs. */
  deed?: Deed;
  /** Counts the deed only once a day. */
  daily?: boolean;
  /** Computes the number, for activities that count no deed. */
  reached?(player: Player, run: Run): number;
  rows: readonly Row[];
}

interface GoalRow extends RewardObject {
  id: number;
  number: number;
  /** The deed of this row alone, instead of the activity's. */
  deed?: Deed;
}

export function rewardActivity<Row extends GoalRow>(type: ActivityType, plan: Plan<Row>) {
  const reached = plan.reached ?? ((player: Player, run: Run) => progressIn(player, run).count);
  const ownDeeds = plan.rows.filter(({ deed }) => deed);

  function rows(player: Player, run: Run): (Row & { state: number; done: number })[] {
    const { claimed, earned = {} } = progressIn(player, run);
    const total = reached(player, run);
    const countOf = ({ id, deed }: Row) => (deed ? (earned[id] ?? 0) : total);
    return plan.rows.map((row) => {
      const done = countOf(row);
      return { ...row, state: rewardState(done >= row.number, !!claimed[row.id]), done };
    });
  }

  onDeed((player, deed, times) => {
    const counting = ownDeeds.filter((row) => row.deed === deed);
    if (deed !== plan.deed && !counting.length) return;
    for (const run of runsFor(player)) {
      if (run.type !== type || !isRunning(run)) continue;
      if (deed === plan.deed) count(player, run, times, plan.daily);
      for (const { id } of counting) countRow(progressIn(player, run), id, times);
    }
  });
  addRewardCount(type, (player, run) => rows(player, run).filter(({ state }) => state === READY).length);

  return {
    run: (player: Player, id: number): Run => runById(player, id, type),
    rows,
    reached,
    claim(player: Player, activityID: number, id: number): RewardReply {
      const run = runById(player, activityID, type);
      const row = readyRow(rows(player, run), id);
      progressIn(player, run).claimed[id] = 1;
      tellDots(player, type);
      return new Ledger(player).give(row).reward({ id: type, eventname: run.name });
    },
  };
}

export function countRow(ownProgress: Progress, row: number, times = 1): void {
  ownProgress.earned ??= {};
  ownProgress.earned[row] = (ownProgress.earned[row] ?? 0) + times;
}

function count(player: Player, run: Run, times: number, daily = false): void {
  if (daily) countDay(player, run);
  else progressIn(player, run).count += times;
}

/** Counts today for an activity that counts days. Later calls on the same day do nothing. */
export function countDay(player: Player, run: Run): void {
  const name = `run ${run.id}`;
  if (today(player)[name]) return;
  addToday(player, name);
  progressIn(player, run).count += 1;
}
