/** The rewards of the growth fund with their states, which follow from what has been claimed and the leader's level. */
import type { ReplyOf } from '../../../../net/routes';
import { ObjectManager } from '../../../../state/ObjectManager';
import { CLAIMED, NOT_YET, READY } from '../../../../state/rewardStates';

export type Fund = Extract<ReplyOf<'activity/getgrowgiftactivity'>, { state: 0 }>['data'];
export type FundRow = Fund['rewardsData'][number] & { state: number };

/** Level of the leader; 0 while the heroes are not loaded, since the server tells of the fund at log-in already. */
export const leaderLevel = (): number => ObjectManager.$gameActors?.getLeaderLevel() ?? 0;

export function fundRows({ isBuy, rewardsData, rewardRecords }: Fund): FundRow[] {
  const level = leaderLevel();
  const stateOf = ({ id, number }: Fund['rewardsData'][number]) => {
    if (!isBuy) return NOT_YET;
    if (rewardRecords[id]) return CLAIMED;
    return level >= number ? READY : NOT_YET;
  };
  return rewardsData.filter(Boolean).map((row) => ({ ...row, state: stateOf(row) }));
}
