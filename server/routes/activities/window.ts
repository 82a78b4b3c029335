/** What the activity window and the gift window list, and their red points. */
import type { ActivityEntry, ActivityType } from '../../../src/net/routes/activities';
import type { Answers } from '../../answers';
import { runsFor } from '../../player/activities/calendar';
import { allDots } from '../../player/activities/dots';
import { look, remind } from '../../player/activities/waiting';
import type { Player } from '../../Realm';

/** These share one entry of the menu each. */
const groups = {
  luckyTurnTableState: ['luckyTurnTableYuanbao', 'luckyTurnTableGold', 'luckyTurnTableItem'],
  RMBState: ['payRMB', 'everyDayRMBRewards', 'danchong', 'favorRMB'],
  RankState: ['payRMBRank', 'xiaoHaoRanking', 'consumeFoodRank'],
} satisfies Record<string, ActivityType[]>;
const grouped: readonly ActivityType[] = Object.values(groups).flat();

const entries = (player: Player): ActivityEntry[] =>
  runsFor(player).map(({ type, name, id }) => ({ type, name, activityID: id, isOver: false }));

export const answers: Answers = {
  'activity/allactivitystate': (player) => ({ data: entries(player) }),
  'activity/allactivitystatenew': (player) => {
    const all = entries(player);
    const of = (types: readonly ActivityType[]) => types.flatMap((type) => all.filter((entry) => entry.type === type));
    return {
      data: {
        normalState: all.filter(({ type }) => !grouped.includes(type)),
        luckyTurnTableState: of(groups.luckyTurnTableState),
        RMBState: of(groups.RMBState),
        RankState: of(groups.RankState),
      },
    };
  },
  'activity/getredpointdata': (player, { types }) => {
    remind(player);
    const dots = allDots(player);
    return { data: { redPointData: types.length ? dots.filter(({ type }) => types.includes(type)) : dots } };
  },
  'activity/removeredpoint': (player, { activityID }) => {
    look(player, activityID);
    return { data: {} };
  },
};
