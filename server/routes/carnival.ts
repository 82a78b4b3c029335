/** The carnival: its state, its rewards, and the votes for the rewards of the whole realm. */
import { itemIds } from '../../world/tables/items/ids';
import type { Answers } from '../answers';
import { carnivalState, takeReward, vote } from '../player/carnival';
import { reportDeed } from '../player/deeds';
import { Ledger } from '../player/goods/Ledger';

const OF_ALL = 2;

export const answers: Answers = {
  'activity/getcarnivalactivity': (player) => {
    reportDeed(player, 'seeCarnival');
    return { data: carnivalState(player) };
  },
  'activity/getCarnivalRewards': (player, { rewardType, positionID }) => {
    const reward = takeReward(player, positionID, rewardType === OF_ALL);
    const rewardReply = new Ledger(player).give(reward).reward({ id: 'carnival', eventname: '充值狂欢' });
    return { data: { ...rewardReply, ...carnivalState(player) } };
  },
  'activity/voteCarnival': (player, { groupIndex, groupID, voteNum }) => {
    vote(player, groupIndex, groupID, voteNum);
    const ledger = new Ledger(player);
    ledger.item(itemIds.ballot, -voteNum);
    return { data: { changeItems: ledger.itemTotals, ...carnivalState(player) } };
  },
};
