/** Dots for the activities of the calendar: each shows that rewards wait there, or how many. */
import type { ActivityType } from '../../../src/net/routes/activities';
import type { Player } from '../../Realm';
import { type Run, runsFor } from './calendar';
import { addDots, playerKey } from './dots';

/** Types whose dot carries the number of rewards. */
const COUNTED: readonly ActivityType[] = ['sevenDays', 'growGift', 'everyDayRMBRewards', 'yuekaActivity'];

type Count = (player: Player, run: Run) => number;
const counts = new Map<ActivityType, Count>();

/** Tells how to count the rewards, or the free draws, that wait in activities of this type. */
export const addRewardCount = (type: ActivityType, count: Count): void => {
  counts.set(type, count);
};

/** Number of rewards that waited when the player last opened a run's page. The dot stays off until there are more. */
const seen = new Map<string, Map<number, number>>();

export const waitingIn = (player: Player, run: Run): number => counts.get(run.type)?.(player, run) ?? 0;

/** Call this when the player opens the page of a run. */
export function noteRewardsSeen(player: Player, id: number): void {
  const run = runsFor(player).find((run) => run.id === id);
  const seenCounts = seen.get(playerKey(player)) ?? new Map<number, number>();
  if (run) seen.set(playerKey(player), seenCounts.set(id, waitingIn(player, run)));
}

/** Shows all dots again, for a player who has just signed in. */
export const forgetRewardsSeen = (player: Player): void => {
  seen.delete(playerKey(player));
};

addDots((player) =>
  runsFor(player).map((run) => {
    const count = waitingIn(player, run);
    const seenCounts = seen.get(playerKey(player));
    // After a claim fewer rewards wait, and the next new one must show the dot again.
    const seenCount = Math.min(seenCounts?.get(run.id) ?? 0, count);
    if (seenCounts?.has(run.id)) seenCounts.set(run.id, seenCount);
    // The client counts the entries of the list.
    const data = COUNTED.includes(run.type) ? { rewards: Array(count).fill(1) } : { show: count > seenCount };
    return { type: run.type, activityID: run.id, data };
  }),
);
