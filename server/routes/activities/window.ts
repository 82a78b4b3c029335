/** The lists of the activity window and of the gift window, and their red dots. */
import { type ActivityEntry, type ActivityType, activityGroups } from '../../../src/net/routes/activities';
import type { Answers } from '../../answers';
import { isRunning, type Run, runsFor } from '../../player/activities/calendar';
import { allDots } from '../../player/activities/dots';
import { forgetRewardsSeen, noteRewardsSeen, waitingIn } from '../../player/activities/waiting';
import type { Player } from '../../Realm';

const grouped = Object.values(activityGroups).flat();

/** Activities whose pages show only what was reached, once they are over. Most players would find a blank page. */
const FOR_RECHARGES: readonly ActivityType[] = ['payRMB', 'everyDayRMBRewards', 'danchong'];
const isBlank = (player: Player, run: Run) =>
  FOR_RECHARGES.includes(run.type) && !isRunning(run) && !waitingIn(player, run);

const entries = (player: Player): ActivityEntry[] =>
  runsFor(player)
    .filter((run) => !isBlank(player, run))
    .map(({ type, name, id }) => ({ type, name, activityID: id, isOver: false }));

export const answers: Answers = {
  'activity/allactivitystate': (player) => ({ data: entries(player) }),
  'activity/allactivitystatenew': (player) => {
    const all = entries(player);
    const ofTypes = (types: readonly ActivityType[]) =>
      types.flatMap((type) => all.filter((entry) => entry.type === type));
    return {
      data: {
        normalState: all.filter(({ type }) => !grouped.includes(type)),
        luckyTurnTableState: ofTypes(activityGroups.luckyTurnTableState),
        RMBState: ofTypes(activityGroups.RMBState),
        RankState: ofTypes(activityGroups.RankState),
      },
    };
  },
  'activity/getredpointdata': (player, { types }) => {
    forgetRewardsSeen(player);
    const dots = allDots(player);
    return { data: { redPointData: types.length ? dots.filter(({ type }) => types.includes(type)) : dots } };
  },
  'activity/removeredpoint': (player, { activityID }) => {
    noteRewardsSeen(player, activityID);
    return { data: {} };
  },
};
