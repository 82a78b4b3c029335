/** Errands: people on other maps wait for goods, and the player brings them one after another. */
import { randomBelow } from '../../../src/engine/base/random';
import type { Errand } from '../../../src/net/routes/activities';
import { formulaIds } from '../../../src/state/formulaIds';
import type { StoryTask } from '../../../src/state/rows';
import { variableIds } from '../../../src/state/variableIds';
import { offers } from '../../../world/index';
import type { Answers } from '../../answers';
import { addToday, today } from '../../player/days';
import { reportDeed } from '../../player/deeds';
import { errandStory } from '../../player/errandStory';
import { Ledger } from '../../player/goods/Ledger';
import { leaderLevel } from '../../player/heroes/heroes';
import { formula } from '../../player/tables';
import { storyProgress } from '../../player/tasks';
import { whereabouts } from '../../player/whereabouts';
import { type Player, perPlayer } from '../../Realm';
import { demand, refuse } from '../../refuse';

const errands = perPlayer('errands', () => ({ now: null as Errand | null }));

const doneToday = (player: Player): number => today(player)['errands'] ?? 0;
/** Counts all errands of the day, so that a player can't get more of them by cancelling and starting again. */
const isDayOver = (player: Player) => doneToday(player) >= formula(player.realm, formulaIds.errandsADay);

/** False when a place is too dangerous for the player, or when his story has not been there yet. */
export const canReach = (player: Player, { level, steps }: { level: number; steps: number }): boolean =>
  level <= leaderLevel(player) && steps <= storyProgress(player);

/** Draws the next errand. It leads to a place that the player can reach, and not to the one where he is. */
function draw(player: Player, currentIndex: number, here: number): Errand {
  const maxCount = formula(player.realm, formulaIds.errandsADay);
  const { targets, wishes } = offers.errands;
  const reachable = targets.filter((target, index) => !index || canReach(player, target));
  const others = reachable.filter(({ map }) => map !== here);
  const choice = others.length ? others : reachable;
  const target = choice[randomBelow(choice.length)]!;
  const { item, count } = wishes[randomBelow(wishes.length)]!;
  const mapData = { id: target.map, eventName: target.eventName, mapName: target.mapName };
  const isOver = currentIndex > maxCount || isDayOver(player);
  const data = isOver ? [] : [{ itemID: item, type: 'item' as const, count, mapData }];
  return { currentIndex, maxCount, isOver, data };
}

function payFor(player: Player, { currentIndex, data: [errand] }: Errand) {
  const { itemID, count } = errand!;
  return offers.errands.pay(currentIndex, player.realm.tables.$dataItems[itemID]!.price * count);
}

/** The errand as a mission in the player's book. */
export function deliveryStory(player: Player): StoryTask | undefined {
  const { now } = errands(player);
  const errand = now?.data[0];
  if (!errand) return undefined;
  const { itemID, count, mapData } = errand;
  const { id: map, mapName, eventName } = mapData;
  const goods = player.realm.tables.$dataItems[itemID]!.name;
  const { food, items } = payFor(player, now);
  return errandStory(
    offers.errandStories.delivery,
    '驿站跑腿',
    { map, eventName },
    {
      name: `送货到${mapName}`,
      shortmessage: `备好${goods}，共${count}件`,
      info: `<color=red>${mapName}</color>的${eventName}等着用<color=blue>${goods}</color>。货备齐了，当面交到他手上。`,
      Explain: '已跑完的差事',
      NowRate: variableIds.errandsDone,
      AllRate: now.maxCount,
      taskInfo: { addFood: food, items },
    },
  );
}

export const answers: Answers = {
  'activity/getcircleactibitydata': (player, { isFirst }) => {
    const ownErrands = errands(player);
    if (isFirst && !ownErrands.now?.data.length) {
      demand(!isDayOver(player), '今日的差事都已送完，明日再来');
      // After a break the player goes on with the next errand of the day.
      ownErrands.now = draw(player, doneToday(player) + 1, whereabouts(player).map);
    }
    return { data: ownErrands.now };
  },
  'activity/completecircleactibity': (player, { mapID }) => {
    const ownErrands = errands(player);
    const errand = ownErrands.now?.data[0] ?? refuse('请先接取跑腿任务');
    demand(errand.mapData.id === mapID, `请到${errand.mapData.mapName}交付`);
    new Ledger(player).item(errand.itemID, -errand.count);
    addToday(player, 'errands');
    reportDeed(player, 'errand');
    const ledger = new Ledger(player);
    const { food, items } = payFor(player, ownErrands.now!);
    ledger.money('food', food);
    for (const { id, count } of items) ledger.item(id, count);
    ownErrands.now = draw(player, doneToday(player) + 1, mapID);
    return {
      data: {
        addFood: food,
        addItems: items.map(({ id, count }) => ({ itemID: id, count })),
        dropEquips: [],
        dropItem: { itemID: errand.itemID, count: errand.count },
        runCircleData: ownErrands.now,
      },
    };
  },
  'activity/cancelcircleactibity': (player) => {
    errands(player).now = null;
    return { data: {} };
  },
};
