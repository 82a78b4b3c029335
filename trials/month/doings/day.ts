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
export function hearsNews(visitor: Visitor): void {
  for (const { id, after } of offers.features) {
    if (visitor.look((player) => isDone(player, `main${after}`)))
      visitor.ask('activity/getactivityresetstate', { resetID: id });
    visitor.ask('game/completetask', { taskID: firstErrandOf(id), mapID: placeIds.zhuoxian });
  }
}

export function signsIn(visitor: Visitor): void {
  visitor.ask('activity/signon', { isBuy: false });
  for (const giftCode of Object.keys(offers.giftCodes)) visitor.ask('giftcode/duihuangiftcode', { giftCode });
}

/** Buys the visitor's cards, also again after they have run out, and takes their daily gifts. */
export function usesCards(visitor: Visitor): void {
  const { cards } = visitor.habits;
  for (const id of cards) {
    const type = offers.monthCards.findIndex(({ productID }) => productID === id) + 1;
    if (!visitor.look((player) => cardDay(player, id))) {
      const order = visitor.ask('order/applysteamorder', { id }) as { data: { orderId: string } } | null;
      if (order) visitor.ask('order/checkSteamorder', { orderId: order.data.orderId });
    }
    visitor.ask('yueka/getyuekarewards', { type });
  }
  if (cards.length) visitor.ask('activity/getfirstpayrmbrewards');
}

/** Runs errands for some minutes. An order for it ends an errand at once, without the walk. */
export async function runsErrands(visitor: Visitor, minutes: number): Promise<void> {
  const end = visitor.left - minutes;
  while (visitor.left > end) {
    const reply = visitor.ask('activity/getCircleMission', { isFirst: true });
    const errand = (reply?.data as CircleMission | undefined)?.data[0];
    if (!errand) return;
    const { itemID, count = 0 } = errand;
    if (itemID && visitor.count(itemID) < count) buys(visitor, shopIds.apothecary, 0, itemID, count);
    const isSent = visitor.ask('activity/clearCircleMission');
    if (!isSent && !visitor.ask('activity/completeCircleMission', { mapID: errand.mapData.mapId })) return;
    await passMinutes(isSent ? SENT : ERRAND);
  }
}

export function claimsTasks(visitor: Visitor): void {
  for (let time = 0; time < visitor.habits.minutes / 5; time++) visitor.ask('warlord/addIntervalTimes');
  if (visitor.has('Activity')) {
    for (const { id } of offers.dailyTasks) visitor.ask('activity/receivedailyactivity', { id });
    for (const { id } of offers.dailyBoxes) visitor.ask('activity/receivedailyactivitybox', { id });
  }
  if (visitor.has('QiTianLe'))
    for (const { id } of offers.openingDays) visitor.ask('activity/getkaifusevendaysrewards', { id });
  for (const [level] of offers.levelGifts) visitor.ask('game/completetask', { taskID: `level${level}`, mapID: 1 });
  visitor.ask('warlord/getWarlordReward');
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

export function claimsActivities(visitor: Visitor): void {
  for (const { type, id: activityID } of visitor.look((player) => runsFor(player))) {
    const [route, rows] = GOALS[type as keyof typeof GOALS] ?? [];
    for (const { id } of rows ?? []) visitor.ask(route, { activityID, id });
    if (type === 'holidayExchange')
      for (const { id } of offers.swaps) visitor.ask('activity/exchangerewards', { activityID, id });
    if (type === 'luckyTurnTableYuanbao')
      while (
        (visitor.count(itemIds.wheelTicket) || visitor.count(itemIds.yuanbao) > RICH) &&
        visitor.ask('activity/getluckyturntablerewards', { activityID, count: 1 })
      );
  }
}

const [OWN, ALL] = [1, 2];

export function celebrates(visitor: Visitor): void {
  for (const positionID of carnival.slice(1).keys()) {
    for (const rewardType of [OWN, ALL]) visitor.ask('activity/getCarnivalRewards', { rewardType, positionID });
    const voteNum = visitor.count(itemIds.ballot);
    if (voteNum) visitor.ask('activity/voteCarnival', { groupIndex: positionID, groupID: 0, voteNum });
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
export function trades(visitor: Visitor): void {
  visitor.ask('usershop/getselldata');
  visitor.ask('usershop/getexpirepdata');
  const shown = visitor.ask('usershop/getusershopdata', STALL)!.data as StallOffer[];
  for (const { uid, orderID, price, itemID } of shown) {
    const isLacking = SPARE.some((thing) => thing.itemID === itemID && visitor.count(itemID) < thing.keeps / 2);
    if (isLacking && uid !== visitor.player.uid && visitor.count(itemIds.yuanbao) > price * 5)
      visitor.ask('usershop/buyitem', { ...STALL, type: 'item', uid, orderID });
  }
  const spare = SPARE.find(({ itemID, keeps, count }) => visitor.count(itemID) > keeps + count);
  if (!spare) return;
  const { itemID, count } = spare;
  const price = Math.ceil((visitor.player.realm.tables.$dataItems[itemID]!.price / 200) * count * SURCHARGE);
  visitor.ask('usershop/sellitem', { ...STALL, type: 'item', itemID, count, price, selfID: 0 });
}
