/** The dots of the activities that the calendar runs: each tells how many rewards wait in it. */
import type { ActivityType } from '../../../src/net/routes/activities';
import type { Player } from '../../Realm';
import { type Run, runsFor } from './calendar';
import { addDots, nameOf } from './dots';

/** Types whose dot counts the rewards; the others only show one. */
const COUNTED: readonly ActivityType[] = ['sevenDays', 'growGift', 'everyDayRMBRewards', 'yuekaActivity'];

type Count = (player: Player, run: Run) => number;
const counts = new Map<ActivityType, Count>();

/** How many rewards the player could claim now in an activity of this type, or how often he may draw for nothing. */
export const rewardsWaiting = (type: ActivityType, count: Count): void => {
  counts.set(type, count);
};

/** How much waited in each run when the player last looked: its dot stays off until there is more. */
const seen = new Map<string, Map<number, number>>();

const waitingIn = (player: Player, run: Run) => counts.get(run.type)?.(player, run) ?? 0;

/** The player has opened the page of a run. */
export function look(player: Player, id: number): void {
  const run = runsFor(player).find((one) => one.id === id);
  const own = seen.get(nameOf(player)) ?? new Map<number, number>();
  if (run) seen.set(nameOf(player), own.set(id, waitingIn(player, run)));
}

/** Whoever comes back is reminded of everything. */
export const remind = (player: Player): void => {
  seen.delete(nameOf(player));
};

addDots((player) =>
  runsFor(player).map((run) => {
    const count = waitingIn(player, run);
    const known = seen.get(nameOf(player));
    // What has been claimed since no longer hides what comes next.
    const before = Math.min(known?.get(run.id) ?? 0, count);
    if (known?.has(run.id)) known.set(run.id, before);
    const data = COUNTED.includes(run.type) ? { rewards: Array(count).fill(1) } : { show: count > before };
    return { type: run.type, activityID: run.id, data };
  }),
);
