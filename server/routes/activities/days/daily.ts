/** The daily tasks. Finished tasks give points, and points open boxes. Everything begins anew at midnight. */
import { READY } from '../../../../src/state/rewardStates';
import { offers } from '../../../../world/index';
import type { DailyDeed } from '../../../../world/offers/days';
import type { Answers } from '../../../answers';
import { midnight } from '../../../clock';
import { readyRow, rewardState } from '../../../player/activities/claims';
import { addDots, tellDots } from '../../../player/activities/dots';
import { addToday, today } from '../../../player/days';
import { onDeed } from '../../../player/deeds';
import { Ledger } from '../../../player/goods/Ledger';
import { canDo } from '../../../player/openings';
import type { Player } from '../../../Realm';
import { demand } from '../../../refuse';

const DOT = 'dailyActivity';

const hasTasks = ({ realm }: Player) => offers.modes[realm.mode].hasDailyTasks;

const isCounted = new Set<string>(offers.dailyTasks.map(({ deed }) => deed));

onDeed((player, deed, times) => {
  if (isCounted.has(deed)) addToday(player, `deed/${deed}`, times);
});

/** The log-in is always done: a player who asks is here, even if he signed in before midnight. */
const timesDone = (player: Player, deed: DailyDeed) => (deed === 'login' ? 1 : (today(player)[`deed/${deed}`] ?? 0));

const isClaimed = (player: Player, kind: 'task' | 'box', id: number) => !!today(player)[`${kind}/${id}`];

const possible = (player: Player, before?: number) =>
  offers.dailyTasks.filter(({ deed }) => canDo(player, deed, before));

function tasks(player: Player) {
  return possible(player).map((task) => {
    const currentCount = timesDone(player, task.deed);
    const state = rewardState(currentCount >= task.number, isClaimed(player, 'task', task.id));
    return { ...task, currentCount, state };
  });
}

const pointsOf = (player: Player): number =>
  offers.dailyTasks.reduce((sum, { id, points }) => sum + (isClaimed(player, 'task', id) ? points : 0), 0);

/** The points of each task are a multiple of this. */
const STEP = 5;

/**
 * A new player has fewer tasks, so his boxes need fewer points. All his tasks together always open the last box. Tasks
 * that are added today change nothing, or a box that he could open would close again.
 */
function boxes(player: Player) {
  const points = pointsOf(player);
  const last = offers.dailyBoxes.at(-1)!.activeValue;
  const most = Math.min(
    last,
    possible(player, midnight()).reduce((sum, task) => sum + task.points, 0),
  );
  return offers.dailyBoxes.map((box) => {
    const activeValue = Math.ceil((box.activeValue * most) / last / STEP) * STEP;
    return { ...box, activeValue, state: rewardState(points >= activeValue, isClaimed(player, 'box', box.id)) };
  });
}

function claim(player: Player, kind: 'task' | 'box', id: number) {
  demand(hasTasks(player), '此处没有每日任务');
  const row = kind === 'task' ? readyRow(tasks(player), id, '任务尚未完成') : readyRow(boxes(player), id, '活跃度不足');
  addToday(player, `${kind}/${id}`);
  tellDots(player, DOT);
  return { data: new Ledger(player).give(row).reward({ id: DOT, eventname: '每日活动' }) };
}

addDots((player) => {
  if (!hasTasks(player)) return [];
  const rewards = [...tasks(player), ...boxes(player)].filter(({ state }) => state === READY).map(({ id }) => id);
  return [{ type: DOT, activityID: -1, data: { rewards } }];
});

export const answers: Answers = {
  'activity/getdailyactivitydata': (player) => ({
    data: { dailyValue: pointsOf(player), dailyData: tasks(player), dailyBoxArray: boxes(player) },
  }),
  'activity/receivedailyactivity': (player, { id }) => claim(player, 'task', id),
  'activity/receivedailyactivitybox': (player, { id }) => claim(player, 'box', id),
};
