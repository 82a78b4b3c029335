/** The seven days after a player's first visit. Each has tasks that count what he does, and a pack at half price. */
import type { OpeningRow, RedPoint } from '../../../../src/net/routes/activities';
import { CLAIMED, HALF_PRICE, NOT_YET, READY } from '../../../../src/state/rewardStates';
import { offers } from '../../../../world/index';
import type { OpeningDayRow, OpeningGoal } from '../../../../world/offers/festivals/openingDays';
import type { Answers } from '../../../answers';
import { dayAfter, midnight, timeNow } from '../../../clock';
import { addDots, tellDots } from '../../../player/activities/dots';
import { onDeed, reportDeed } from '../../../player/deeds';
import { Ledger } from '../../../player/goods/Ledger';
import { leaderLevel } from '../../../player/heroes/heroes';
import { dayOfLife } from '../../../player/profile';
import { type Player, perPlayer } from '../../../Realm';
import { demand, refuse } from '../../../refuse';

/** Name by which the client knows this activity: its red dot, and its rewards. */
const NAME = 'kaifuqitianle';
const [WITH_YUANBAO, WITH_ITEM] = [0, 1];

const opening = perPlayer('openingDays', () => ({
  counts: {} as Partial<Record<OpeningGoal, number>>,
  claimed: {} as Record<number, true>,
}));

/** The player's day in the game, from 0 on. */
const dayOf = (player: Player) => dayOfLife(player) - 1;
const isRunning = (player: Player) => offers.modes[player.realm.mode].hasDailyTasks && dayOf(player) < offers.GIFT_DAYS;

const countedDeeds = new Set<string>(offers.openingDays.map(({ goal }) => goal ?? ''));

onDeed((player, deed, times) => {
  if (!countedDeeds.has(deed) || !isRunning(player)) return;
  const { counts } = opening(player);
  counts[deed as OpeningGoal] = (counts[deed as OpeningGoal] ?? 0) + times;
});

function reached(player: Player, { goal, day }: OpeningDayRow): number {
  if (goal === 'day') return Math.min(dayOf(player), day) + 1;
  if (goal === 'level') return leaderLevel(player);
  return goal ? (opening(player).counts[goal] ?? 0) : 0;
}

function stateOf(player: Player, row: OpeningDayRow): number {
  if (opening(player).claimed[row.id]) return CLAIMED;
  if (row.day > dayOf(player)) return NOT_YET;
  return row.type === HALF_PRICE || reached(player, row) >= row.number ? READY : NOT_YET;
}

const rows = (player: Player): OpeningRow[] =>
  offers.openingDays.map((reward) => ({ state: stateOf(player, reward), value: reached(player, reward), reward }));

/** The dot counts rewards that can be claimed, and today's pack, so that the player sees it once. */
addDots((player): RedPoint[] => {
  if (!isRunning(player)) return [];
  const waiting = rows(player).filter(
    ({ state, reward }) => state === READY && (reward.type !== HALF_PRICE || reward.day === dayOf(player)),
  );
  return [{ type: NAME, data: waiting.map(({ reward: { id, day, index } }) => ({ id, day, index })) }];
});

function take(player: Player, id: number, isPack: boolean, payType?: number) {
  demand(isRunning(player), '活动已结束');
  const row = offers.openingDays.find((candidate) => candidate.id === id && (candidate.type === HALF_PRICE) === isPack);
  if (!row) return refuse('没有这项奖励');
  const state = stateOf(player, row);
  demand(state !== CLAIMED, isPack ? '礼包已购买' : '奖励已领取');
  demand(state === READY, row.day > dayOf(player) ? '尚未到领取的日子' : '尚未达到领取条件');
  const ledger = new Ledger(player);
  // The number that is the goal of a task is the price of a pack.
  const { number: price, number2: priceInItems, number2item: item } = row;
  if (payType === WITH_ITEM) ledger.item(item!, -priceInItems!);
  else if (payType === WITH_YUANBAO) ledger.money('yuanbao', -price);
  opening(player).claimed[id] = true;
  reportDeed(player, 'openingGift');
  tellDots(player);
  const rewardReply = ledger.give(row).reward({ id: NAME, eventname: '七天乐' });
  return { data: { ...rewardReply, playerItems: ledger.allTotals.map((total) => ({ type: 'item', ...total })) } };
}

export const answers: Answers = {
  'activity/getkaifusevendaysactivity': (player) => {
    // The menu asks this by itself, so there are no words for the player.
    if (!isRunning(player)) return refuse('');
    // A new day or a new level can open rewards, and nothing else tells the dots of that.
    tellDots(player);
    const beginTime = dayAfter(midnight(), -dayOf(player));
    const endTime = dayAfter(beginTime, offers.GIFT_DAYS);
    return { data: rows(player), dayIndex: dayOf(player), beginTime, endTime, localDateStamp: timeNow() };
  },
  'activity/getkaifusevendaysrewards': (player, { id }) => take(player, id, false),
  'activity/buykaifusevendaysrewards': (player, { id, payType }) =>
    take(player, id, true, payType === WITH_ITEM ? WITH_ITEM : WITH_YUANBAO),
};
