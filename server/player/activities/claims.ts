/** For lists of rewards that are paid once each: the states that the client shows, and the check before a payment. */
import { CLAIMED, NOT_YET, READY } from '../../../src/state/rewardStates';
import { demand, refuse } from '../../refuse';
import { isRunning, type Run, timesOf } from './calendar';

export const rewardState = (isReached: boolean, isClaimed: boolean): number =>
  isClaimed ? CLAIMED : isReached ? READY : NOT_YET;

/** Finds the row that a request names, and refuses when it can't be paid now. */
export function readyRow<Row extends { id: number; state: number }>(
  rows: readonly Row[],
  id: number,
  unreached = '尚未达到领取条件',
): Row {
  const row = rows.find((candidate) => candidate.id === id) ?? refuse('没有这项奖励');
  demand(row.state !== CLAIMED, '奖励已领取');
  demand(row.state === READY, unreached);
  return row;
}

/** Text and rows of a page for recharges. After the end new ones don't count, so the page no longer asks for them. */
export const rechargePage = <Row extends { state: number }>(run: Run, about: string, rows: Row[]) =>
  isRunning(run)
    ? { des: about, rows }
    : {
        des: `新的充值不再计入。${timesOf(run).receiveTimeString}`,
        rows: rows.filter(({ state }) => state !== NOT_YET),
      };
