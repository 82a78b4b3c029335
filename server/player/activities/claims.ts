/** Rows of rewards that are paid once each: their states as the client knows them, and the check before one is paid. */
import { CLAIMED, NOT_YET, READY } from '../../../src/state/rewardStates';
import { demand, refuse } from '../../refuse';

export const stateOf = (isReached: boolean, isClaimed: boolean): number =>
  isClaimed ? CLAIMED : isReached ? READY : NOT_YET;

/** The row that a request names, if it can be paid now. */
export function readyRow<Row extends { id: number; state: number }>(
  rows: readonly Row[],
  id: number,
  unreached = '尚未达到领取条件',
): Row {
  const row = rows.find((one) => one.id === id) ?? refuse('没有这项奖励');
  demand(row.state !== CLAIMED, '奖励已领取');
  demand(row.state === READY, unreached);
  return row;
}
