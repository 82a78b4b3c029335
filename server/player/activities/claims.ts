/** For lists of rewards that are paid once each: the states that the client shows, and the check before a payment. */
import { CLAIMED, NOT_YET, READY } from '../../../src/state/rewardStates';
import { demand, refuse } from '../../refuse';

export const stateOf = (isReached: boolean, isClaimed: boolean): number =>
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
