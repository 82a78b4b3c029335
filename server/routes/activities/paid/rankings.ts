/** The rankings of players by spent food, spent ingots and recharges. */
import { offers } from '../../../../world/index';
import type { Ranking, RankingName } from '../../../../world/offers/festivals/rankings';
import type { Answers } from '../../../answers';
import { runById } from '../../../player/activities/calendar';
import { isRewardDue, standingsIn } from '../../../player/activities/rankings';
import type { Player } from '../../../Realm';

const page = (type: RankingName) => (player: Player, fields: { activityID: number }) => {
  const run = runById(player, fields.activityID, type);
  const { standings, rank } = standingsIn(player, run);
  const { about, rewards, extras }: Ranking = offers.rankings[type];
  // The client answers this event by asking for the reward.
  if (isRewardDue(player, run)) player.realm.push('pvpRankRewards', {}, player.uid);
  return {
    data: {
      beginTime: run.begin,
      endTime: run.end - 1,
      des: about,
      rankData: standings.map(({ nickname, total }) => ({ nickname, total })),
      mineData: { num: standings[rank - 1]?.total ?? 0, rankNum: rank },
      rewardsData: [...rewards],
      extraRewardsData: [...extras],
    },
  };
};

export const answers: Answers = {
  'activity/getrankconsumefoodactivity': page('consumeFoodRank'),
  'activity/getrankconsumeyuanbaoactivity': page('xiaoHaoRanking'),
  'activity/getpayrmbrankactivity': page('payRMBRank'),
};
