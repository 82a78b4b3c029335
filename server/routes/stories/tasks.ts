/** Tasks and swaps that people on the maps offer, and the missions of the story. */
import type { BodyOf } from '../../../src/net/routes/index';
import type { StoryTask } from '../../../src/state/rows';
import { offers } from '../../../world/index';
import { features } from '../../../world/offers/stories/openings';
import type { Answers } from '../../answers';
import { toNumber } from '../../fields';
import { reportDeed } from '../../player/deeds';
import { payForHarm } from '../../player/fights/bosses';
import { Ledger } from '../../player/goods/Ledger';
import { leaderLevel } from '../../player/heroes/heroes';
import { promised } from '../../player/heroes/lessons';
import { featureById, hasUsed, isOver, openIfDue } from '../../player/openings';
import { dayOfLife } from '../../player/profile';
import { complete, isDone } from '../../player/tasks';
import { type Player, perPlayer } from '../../Realm';
import { demand, refuse } from '../../refuse';
import { chivalryStory, chivalryWay } from './chivalry';
import { deliveryStory } from './errands';

const MOST_AT_ONCE = 100;
/** The scripts of maps use this name to fetch rewards for bosses. It is no task. */
const BOSS_PAY = 'worldBoss';

/** Reads swaps from the script of a map, such as `[{"id": 3, "count": 2}]`. */
function exchangesIn({ itemList }: BodyOf<'game/exchangeItem'>) {
  demand(Array.isArray(itemList), '请求有误');
  return (itemList as { id?: unknown; count?: unknown }[]).map((swap) => {
    const count = toNumber(swap?.count ?? 1);
    demand(Number.isInteger(count) && count > 0 && count <= MOST_AT_ONCE, '数量有误');
    return { offer: offers.exchanges[toNumber(swap?.id)] ?? refuse('没有这项交换'), count };
  });
}

/** Map events that were reset, by the number that their scripts use. Each can be reset once. */
const resets = perPlayer<Record<number, boolean>>('resets', () => ({}));
const HIGHEST_RESET = 1000;

/** The first gift for a level that the player has reached and not taken. */
const openGift = (player: Player) =>
  offers.levelGifts.find(([level]) => leaderLevel(player) >= level && !isDone(player, `level${level}`));

const errandStories: Readonly<Record<number, (player: Player) => StoryTask | undefined>> = {
  [offers.errandStories.delivery]: deliveryStory,
  [offers.errandStories.chivalry]: chivalryStory,
};

/** The feature of the notices in the yard. Its errand leads to the person who waits, once a notice is taken. */
const FIRST_NOTICE = features.find(({ errand }) => errand.deed === 'notice')!.id;

/** Tells whether the player has tried a feature and not been paid for it. */
const awaitsPay = (player: Player, feature: number) =>
  hasUsed(player, feature) && !isDone(player, offers.firstErrandOf(feature));

const awaitsAnyPay = (player: Player) => features.some(({ id }) => awaitsPay(player, id));

/** Answers the courier who pays for first errands; undefined when the number means something else. */
function isErrandDone(player: Player, doneNumber: number): boolean | undefined {
  if (doneNumber === offers.ANY_DONE) return awaitsAnyPay(player);
  const feature = features.find(({ id }) => offers.doneNumberOf(id) === doneNumber);
  return feature && awaitsPay(player, feature.id);
}

/** The errand that invites to try a feature, as a mission in the player's book. */
function firstErrand(player: Player, number: number): StoryTask | undefined {
  const story = offers.firstErrands.find(({ data }) => data.missionid === number);
  const changes = hasUsed(player, number) ? offers.waitingReward : number === FIRST_NOTICE && chivalryWay(player);
  if (!story || !changes) return story;
  return { ...story, data: { ...story.data, stage: story.data.stage.map((stage) => ({ ...stage, ...changes })) } };
}

function withPromises(player: Player, story: StoryTask): StoryTask {
  const stage = story.data.stage.map((stage) => ({ ...stage, taskInfo: promised(player, stage.taskInfo) }));
  return { ...story, data: { ...story.data, stage } };
}

export const answers: Answers = {
  'game/completetask': (player, { taskID, mapID }) => {
    if (taskID === BOSS_PAY) return { data: payForHarm(player) };
    const { uses } = offers.tasks[taskID] ?? {};
    demand(!uses || hasUsed(player, uses), '这件事还没有办成');
    return { data: complete(player, taskID, mapID) };
  },
  'game/exchangeItem': (player, fields) => {
    const ledger = new Ledger(player);
    for (const { offer, count } of exchangesIn(fields)) {
      for (const { id, count: price } of offer.costs) ledger.item(id, -price * count);
      ledger.give(offer.reward, count);
    }
    const playerItems = ledger.allTotals.map((total) => ({ type: 'item', ...total }));
    return { data: { ...ledger.reward({ id: 'exchange', eventname: '交换' }), playerItems } };
  },

  'activity/getcurrenttask': (player) => {
    const gift = openGift(player);
    if (!gift) return { data: {} };
    const [level] = gift;
    const task = { taskID: `level${level}`, title: '成长行囊', message: `恭喜少侠达到${level}级`, time: '长期有效' };
    return { data: { task } };
  },
  'storytask/getstorytasklist': (player, { stage }) => ({
    data: stage
      .flatMap(
        ({ type, missionId }) =>
          offers.modes[player.realm.mode].missions.find(
            (mission) => mission.type === type && mission.data.missionid === missionId,
          ) ??
          errandStories[missionId]?.(player) ??
          firstErrand(player, missionId) ??
          [],
      )
      .map((story) => offers.withPastime(story, (task) => isDone(player, task), stage, awaitsAnyPay(player)))
      .map((story) => withPromises(player, story)),
  }),
  'storytask/getstorytasklistold': () => ({ data: {} }),

  'activity/getactivityresetstate': (player, { resetID }) => {
    if (resetID === offers.FURNACE_SEEN) reportDeed(player, 'seeFurnace');
    const feature = featureById(resetID);
    if (feature) return { data: openIfDue(player, feature) };
    const errand = isErrandDone(player, resetID);
    if (errand !== undefined) return { data: errand };
    const passing = features.find(({ id }) => offers.endNumberOf(id) === resetID);
    if (passing) return { data: isOver(player, passing) };
    const night = offers.nights.find(({ id }) => id === resetID);
    return { data: night ? dayOfLife(player) >= night.until : !resets(player)[resetID] };
  },
  'activity/resetactivity': (player, { resetID }) => {
    demand(Number.isInteger(resetID) && resetID >= 0 && resetID <= HIGHEST_RESET, '请求有误');
    demand(!resets(player)[resetID], '已经重置过了');
    resets(player)[resetID] = true;
    return { data: {} };
  },
};
