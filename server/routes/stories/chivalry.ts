/** Errands of chivalry. There are some each day, and each one is drawn when the one before is done. */
import { randomBelow } from '../../../src/engine/base/random';
import type { CircleMission } from '../../../src/net/routes/activities';
import { formulaIds } from '../../../src/state/formulaIds';
import type { StoryStage, StoryTask } from '../../../src/state/rows';
import { offers } from '../../../world/index';
import { itemIds } from '../../../world/tables/items/ids';
import type { Answers } from '../../answers';
import { addToday, today } from '../../player/days';
import { reportDeed } from '../../player/deeds';
import { errandStory, locate } from '../../player/errandStory';
import { Ledger } from '../../player/goods/Ledger';
import { leaderLevel } from '../../player/heroes/heroes';
import { promised, teachesTeam } from '../../player/heroes/lessons';
import { teamOf } from '../../player/heroes/lineup';
import { formula } from '../../player/tables';
import { type Player, perPlayer } from '../../Realm';
import { demand, refuse } from '../../refuse';
import { canReach } from './errands';

const DELIVERY = 2;
const KINDS = 3;

const chivalry = perPlayer('chivalry', () => ({ now: null as CircleMission | null }));

const doneToday = (player: Player): number => today(player)['chivalry'] ?? 0;

/**
 * The player's present errand. He may hand it in after midnight, and it then counts as the first one of the new day.
 */
function presentErrand(player: Player) {
  const record = chivalry(player);
  if (record.now) record.now.currentIndex = doneToday(player) + 1;
  return record;
}

function draw(player: Player, currentIndex: number, last = 0): CircleMission | null {
  const maxCount = formula(player.realm, formulaIds.errandsADay);
  if (currentIndex > maxCount) return null;
  const { chivalryTargets, chivalryGoods, chivalryPay } = offers;
  const reachable = chivalryTargets.filter(
    (target, index) => (!index || canReach(player, target)) && target.map !== last,
  );
  const target = reachable[randomBelow(reachable.length)] ?? chivalryTargets[0]!;
  const missionType = randomBelow(KINDS) as 0 | 1 | 2;
  const { item, count } = chivalryGoods[randomBelow(chivalryGoods.length)]!;
  const { map: mapId, mapName, eventName } = target;
  const [, x, y] = locate(mapId, eventName)!;
  return {
    currentIndex,
    maxCount,
    data: [
      {
        missionType,
        taskInfo: chivalryPay(currentIndex, { level: leaderLevel(player), team: teamOf(player) }),
        // Written like the player's own position beside his portrait, so that he finds the way by comparing them.
        mapData: { mapId, mapName, eventName, coordinates: `(${x},${y})` },
        ...(missionType === DELIVERY && { itemID: item, type: 'item' as const, count }),
      },
    ],
  };
}

/** Pays for the errand and draws the next one. */
function finish(player: Player, cost?: { id: number; count: number }) {
  const ownChain = presentErrand(player);
  const task = ownChain.now?.data[0] ?? refuse('请先揭下榜文');
  const ledger = new Ledger(player);
  if (cost) ledger.item(cost.id, -cost.count);
  if (!cost && task.itemID && task.count) ledger.item(task.itemID, -task.count);
  const done = addToday(player, 'chivalry');
  reportDeed(player, 'errand');
  reportDeed(player, 'notice');
  ownChain.now = draw(player, done + 1, task.mapData.mapId);
  const paid = new Ledger(player)
    .give(teachesTeam(player, task.taskInfo))
    .reward({ id: 'chivalry', eventname: '行侠仗义' });
  const dropItem = cost ? { itemID: cost.id, count: cost.count } : { itemID: task.itemID ?? 0, count: task.count ?? 0 };
  return { data: { ...paid, newCircleMission: shownErrand(player), dropItem, dropEquips: [] } };
}

/** The errand as a mission in the player's book, which shows him the way. */
export function chivalryStory(player: Player): StoryTask | undefined {
  const task = presentErrand(player).now?.data[0];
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

/** The way to the person who waits, for the notice that invites to the first errand. */
export function chivalryWay(player: Player): Pick<StoryStage, 'info' | 'Location' | 'follows'> | undefined {
  const story = chivalryStory(player);
  if (!story) return undefined;
  const { id: stageId, info, Location } = story.data.stage[0]!;
  return { info, Location, follows: { type: story.type, missionId: story.data.missionid, stageId } };
}

/** The errand as the page of the daily tasks shows it. */
function shownErrand(player: Player): CircleMission | null {
  const { now } = presentErrand(player);
  return (
    now && {
      ...now,
      data: now.data.map((task) => ({ ...task, taskInfo: promised(player, task.taskInfo) })),
    }
  );
}

export const answers: Answers = {
  'activity/canGetCircleMission': (player) => ({
    data: !presentErrand(player).now && doneToday(player) < formula(player.realm, formulaIds.errandsADay),
  }),
  'activity/getCircleMission': (player, { isFirst }) => {
    const ownChain = presentErrand(player);
    if (isFirst) ownChain.now ??= draw(player, doneToday(player) + 1) ?? refuse('今日的榜文都已揭完');
    return { data: shownErrand(player) };
  },
  'activity/completeCircleMission': (player, { mapID }) => {
    const target = presentErrand(player).now?.data[0]?.mapData;
    demand(!target || target.mapId === mapID, `请到${target?.mapName}交差`);
    return finish(player);
  },
  'activity/clearCircleMission': (player) => finish(player, { id: itemIds.sweepOrder, count: 1 }),
};
