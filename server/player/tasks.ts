/** The tasks that people on the maps give: which of them a player has done, and how far his story has come. */
import { ReplyState } from '../../src/net/routes/call';
import type { RewardReply } from '../../src/net/routes/records';
import { offers } from '../../world/index';
import { timeNow } from '../clock';
import { type Player, perPlayer } from '../Realm';
import { demand, refuse } from '../refuse';
import { addToday, today } from './days';
import { itemCount } from './goods/goods';
import { Ledger } from './goods/Ledger';
import { leaderLevel } from './heroes/heroes';
import { teachesTeam } from './heroes/lessons';
import { dayOfLife } from './profile';

/** The time at which each task was done. Daily tasks are counted in `days.ts`. */
const done = perPlayer<Record<string, number>>('tasks', () => ({}));

export function isDone(player: Player, id: string): boolean {
  const { daily, refills } = offers.tasks[id] ?? {};
  if (refills) return itemCount(player, refills) > 0;
  return daily ? !!today(player)[`task ${id}`] : done(player)[id] !== undefined;
}

/** Number of the last step of the main story that is done. Shops offer better goods as it grows. */
export const storyProgress = (player: Player): number => offers.mainSteps.findLastIndex((id) => isDone(player, id)) + 1;

export function complete(player: Player, id: string, mapid: number): RewardReply {
  const task = Object.hasOwn(offers.tasks, id) ? offers.tasks[id]! : refuse('没有这项任务');
  demand(!task.daily || !isDone(player, id), '今日已经领过，明日再来');
  if ([id, ...(task.instead ?? [])].some((one) => isDone(player, one)))
    refuse('任务不能重复完成', ReplyState.DONE_BEFORE);
  demand(task.map === undefined || task.map === mapid, '请到任务所在之处');
  demand(!task.onWarsOnly || !offers.modes[player.realm.mode].fightsInLine, '此地没有这项任务');
  demand(!task.after || task.after.some((before) => isDone(player, before)), '请先完成前面的任务');
  demand(leaderLevel(player) >= (task.level ?? 0), '等级不足');
  demand(dayOfLife(player) >= (task.day ?? 0), '明日再来');
  const ledger = new Ledger(player);
  for (const { id: item, count } of task.costs ?? []) ledger.item(item, -count);
  if (task.daily) addToday(player, `task ${id}`);
  else done(player)[id] = timeNow();
  return ledger.give(teachesTeam(player, task.reward)).reward({ id, mapid, eventname: task.name });
}
