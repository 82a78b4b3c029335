/** Daily business: signing in, cards, errands, tasks, activities, the carnival, and trade with other players. */
import { runsFor } from '../../../server/player/activities/calendar';
import { cardDay } from '../../../server/player/pay/cards';
import { isDone } from '../../../server/player/tasks';
import type { CircleMission } from '../../../src/net/routes/activities';
import type { StallOffer } from '../../../src/net/routes/trade';
import { offers } from '../../../world/index';
import { firstErrandOf } from '../../../world/offers/stories/firstErrands';
import { carnival, shopIds } from '../../../world/tables/features/shops';
import { itemIds } from '../../../world/tables/items/ids';
import { placeIds } from '../../../world/tables/places';
import { passMinutes } from '../clock';
import type { Visitor } from '../Visitor';
import { buys } from './growth';

const ERRAND = 2;
const SENT = 0.1;

/** Opens the features that the story has reached, as the maps do, and takes the reward for trying each once. */
export function hearsNews(one: Visitor): void {
  for (const { id, after } of offers.features) {
    if (one.look((player) => isDone(player, `main${after}`)))
      one.ask('activity/getactivityresetstate', { resetID: id });
    one.ask('game/completetask', { taskID: firstErrandOf(id), mapID: placeIds.zhuoxian });
  }
}

export function signsIn(one: Visitor): void {
  one.ask('activity/signon', { isBuy: false });
  for (const giftCode of Object.keys(offers.giftCodes)) one.ask('giftcode/duihuangiftcode', { giftCode });
}

/** Buys the visitor's cards, also again after they have run out, and takes their daily gifts. */
export function usesCards(one: Visitor): void {
  const { cards } = one.habits;
  for (const id of cards) {
    const type = offers.monthCards.findIndex(({ productID }) => productID === id) + 1;
    if (!one.look((player) => cardDay(player, id))) {
      const order = one.ask('order/applysteamorder', { id }) as { data: { orderId: string } } | null;
      if (order) one.ask('order/checkSteamorder', { orderId: order.data.orderId });
    }
    one.ask('yueka/getyuekarewards', { type });
  }
  if (cards.length) one.ask('activity/getfirstpayrmbrewards');
}

/** Runs errands for some minutes. An order for it ends an errand at once, without the walk. */
export async function runsErrands(one: Visitor, minutes: number): Promise<void> {
  const end = one.left - minutes;
  while (one.left > end) {
    const taken = one.ask('activity/getCircleMission', { isFirst: true });
    const errand = (taken?.data as CircleMission | undefined)?.data[0];
    if (!errand) return;
    const { itemID, count = 0 } = errand;
    if (itemID && one.count(itemID) < count) buys(one, shopIds.apothecary, 0, itemID, count);
    const isSent = one.ask('activity/clearCircleMission');
    if (!isSent && !one.ask('activity/completeCircleMission', { mapID: errand.mapData.mapId })) return;
    await passMinutes(isSent ? SENT : ERRAND);
  }
}

export function claimsTasks(one: Visitor): void {
  for (let time = 0; time < one.habits.minutes / 5; time++) one.ask('warlord/addIntervalTimes');
  if (one.has('Activity')) {
    for (const { id } of offers.dailyTasks) one.ask('activity/receivedailyactivity', { id });
    for (const { id } of offers.dailyBoxes) one.ask('activity/receivedailyactivitybox', { id });
  }
  if (one.has('QiTianLe'))
    for (const { id } of offers.openingDays) one.ask('activity/getkaifusevendaysrewards', { id });
  for (const [level] of offers.levelGifts) one.ask('game/completetask', { taskID: `level${level}`, mapID: 1 });
  one.ask('warlord/getWarlordReward');
}

/** Activities that pay for reaching a number: the route and the rows of their rewards. */
const GOALS = {
  sevenDays: ['activity/getsevendaysrewards', offers.sevenLights],
  consumeYuanbaoActivity: ['activity/getconsumeyuanbaorewards', offers.yuanbaoSpending],
  consumeFoodActivity: ['activity/getconsumefoodrewards', offers.foodSpending],
  huiguiDayActivity: ['registeractivity/getregisteractivityrewards', offers.livelyFeats],
  huiguiVipActivity: ['vipactivity/getvipactivityrewards', offers.oldFriends],
  giftCount: ['activity/getgiftcountrewards', offers.wheelTurns],
  everyDayRMBRewards: ['activity/geteverydayrewards', offers.rechargeDays],
} as const;

/** Yuanbao from which on the visitor turns the wheel without a ticket. */
const RICH = 1500;

export function claimsActivities(one: Visitor): void {
  for (const { type, id: activityID } of one.look((player) => runsFor(player))) {
    const [route, rows] = GOALS[type as keyof typeof GOALS] ?? [];
    for (const { id } of rows ?? []) one.ask(route, { activityID, id });
    if (type === 'holidayExchange')
      for (const { id } of offers.swaps) one.ask('activity/exchangerewards', { activityID, id });
    if (type === 'luckyTurnTableYuanbao')
      while (
        (one.count(itemIds.wheelTicket) || one.count(itemIds.yuanbao) > RICH) &&
        one.ask('activity/getluckyturntablerewards', { activityID, count: 1 })
      );
  }
}

const [OWN, ALL] = [1, 2];

export function celebrates(one: Visitor): void {
  for (const positionID of carnival.slice(1).keys()) {
    for (const rewardType of [OWN, ALL]) one.ask('activity/getCarnivalRewards', { rewardType, positionID });
    const voteNum = one.count(itemIds.ballot);
    if (voteNum) one.ask('activity/voteCarnival', { groupIndex: positionID, groupID: 0, voteNum });
  }
}

const STALL = { mapID: placeIds.zhuoxian, eventID: 1 };
/** Things for sale: the number that the visitor keeps, and the number that he sells at a time. */
const SPARE = [
  { itemID: itemIds.bronzeOrder, keeps: 40, count: 20 },
  { itemID: itemIds.strengthenStone, keeps: 600, count: 200 },
];
/** Factor on the lowest price that the server allows. */
const SURCHARGE = 1.2;

/** Buys things from other players if they are scarce, and puts spare things up for sale. */
export function trades(one: Visitor): void {
  one.ask('usershop/getselldata');
  one.ask('usershop/getexpirepdata');
  const shown = one.ask('usershop/getusershopdata', STALL)!.data as StallOffer[];
  for (const { uid, orderID, price, itemID } of shown) {
    const isLacking = SPARE.some((thing) => thing.itemID === itemID && one.count(itemID) < thing.keeps / 2);
    if (isLacking && uid !== one.player.uid && one.count(itemIds.yuanbao) > price * 5)
      one.ask('usershop/buyitem', { ...STALL, type: 'item', uid, orderID });
  }
  const spare = SPARE.find(({ itemID, keeps, count }) => one.count(itemID) > keeps + count);
  if (!spare) return;
  const { itemID, count } = spare;
  const price = Math.ceil((one.player.realm.tables.$dataItems[itemID]!.price / 200) * count * SURCHARGE);
  one.ask('usershop/sellitem', { ...STALL, type: 'item', itemID, count, price, selfID: 0 });
}
