/** Errands of chivalry: a chain for each day, drawn when the player takes one up or hands one in. */
import { randomBelow } from '../../../src/engine/base/random';
import type { CircleMission } from '../../../src/net/routes/activities';
import type { StoryTask } from '../../../src/state/rows';
import { offers } from '../../../world/index';
import { itemIds } from '../../../world/tables/items/ids';
import type { Answers } from '../../answers';
import { countToday, today } from '../../player/days';
import { did } from '../../player/deeds';
import { errandStory } from '../../player/errandStory';
import { Ledger } from '../../player/goods/Ledger';
import { leaderLevel } from '../../player/heroes/heroes';
import { teamOf } from '../../player/heroes/lineup';
import { formula } from '../../player/tables';
import { owned, type Player } from '../../Realm';
import { demand, refuse } from '../../refuse';
import { knows } from './errands';

const DELIVERY = 2;
const KINDS = 3;

const kept = owned('chivalry', () => ({ now: null as CircleMission | null }));

const doneToday = (player: Player): number => today(player)['chivalry'] ?? 0;

/**
 * The one that the player has taken on. Whoever is on his way at midnight may still hand in what he carries: it is the first
 * one of the new day then.
 */
function chain(player: Player) {
  const own = kept(player);
  if (own.now) own.now.currentIndex = doneToday(player) + 1;
  return own;
}

function draw(player: Player, currentIndex: number, last = 0): CircleMission | null {
  const maxCount = formula(player.realm, 134);
  if (currentIndex > maxCount) return null;
  const { chivalryTargets, chivalryGoods, chivalryPay } = offers;
  const known = chivalryTargets.filter((target, place) => (!place || knows(player, target)) && target.map !== last);
  const target = known[randomBelow(known.length)] ?? chivalryTargets[0]!;
  const missionType = randomBelow(KINDS) as 0 | 1 | 2;
  const { item, count } = chivalryGoods[randomBelow(chivalryGoods.length)]!;
  const { map: mapId, mapName, eventName, coordinates } = target;
  return {
    currentIndex,
    maxCount,
    data: [
      {
        missionType,
        taskInfo: chivalryPay(currentIndex, { level: leaderLevel(player), team: teamOf(player) }),
        mapData: { mapId, mapName, eventName, coordinates },
        ...(missionType === DELIVERY && { itemID: item, type: 'item' as const, count }),
      },
    ],
  };
}

/** Pays for the errand and draws the next one. */
function finish(player: Player, cost?: { id: number; count: number }) {
  const own = chain(player);
  const task = own.now?.data[0] ?? refuse('请先揭下榜文');
  const ledger = new Ledger(player);
  if (cost) ledger.item(cost.id, -cost.count);
  if (!cost && task.itemID && task.count) ledger.item(task.itemID, -task.count);
  const done = countToday(player, 'chivalry');
  did(player, 'errand');
  own.now = draw(player, done + 1, task.mapData.mapId);
  const paid = new Ledger(player).give(task.taskInfo).reward({ id: 'chivalry', eventname: '行侠仗义' });
  const dropItem = cost ? { itemID: cost.id, count: cost.count } : { itemID: task.itemID ?? 0, count: task.count ?? 0 };
  return { data: { ...paid, newCircleMission: own.now, dropItem, dropEquips: [] } };
}

/** What the page of the day tells at length stands among the stories, too, for the way there. */
export function chivalryStory(player: Player): StoryTask | undefined {
  const task = chain(player).now?.data[0];
  if (!task) return undefined;
  const { taskInfo, missionType, mapData } = task;
  const { mapId: map, mapName, eventName } = mapData;
  const short = [taskInfo.title1, taskInfo.title2, taskInfo.title3][missionType]!;
  return errandStory(
    offers.errandStories.chivalry,
    '行侠仗义',
    { map, eventName },
    {
      name: '行侠仗义',
      shortmessage: short,
      info: `到<color=red>${mapName}</color>驿站，向${eventName}交差。榜文的细处写在“日常”一页。`,
      taskInfo,
    },
  );
}

export const answers: Answers = {
  'activity/canGetCircleMission': (player) => ({
    data: !chain(player).now && doneToday(player) < formula(player.realm, 134),
  }),
  'activity/getCircleMission': (player, { isFirst }) => {
    const own = chain(player);
    if (isFirst) own.now ??= draw(player, doneToday(player) + 1) ?? refuse('今日的榜文都已揭完');
    return { data: own.now };
  },
  'activity/completeCircleMission': (player, { mapID }) => {
    const target = chain(player).now?.data[0]?.mapData;
    demand(!target || target.mapId === mapID, `请到${target?.mapName}交差`);
    return finish(player);
  },
  'activity/clearCircleMission': (player) => finish(player, { id: itemIds.sweepOrder, count: 1 }),
};
