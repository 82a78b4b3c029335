/** The page of the month cards, with the reward for the first card and the daily gifts. */
import { CARD_FOR_SALE, CLAIMED, READY } from '../../../../src/state/rewardStates';
import { offers } from '../../../../world/index';
import type { Answers } from '../../../answers';
import { tellDots } from '../../../player/activities/dots';
import { addRewardCount } from '../../../player/activities/waiting';
import { Ledger } from '../../../player/goods/Ledger';
import { cardDay, cardOf, claimToday, daysLeft, firstReward, hadCard, isGiftWaiting } from '../../../player/pay/cards';
import { demand, refuse } from '../../../refuse';

const DOT = 'yuekaActivity';
/** The player can buy a card again when so few days are left and he has taken today's gift. */
const LAST_DAYS = 3;

/** The client counts the kinds of cards from 1. */
const kindOf = (type: number) => offers.monthCards[type - 1] ?? refuse('没有这种月卡');

addRewardCount(DOT, (player) => offers.monthCards.filter(({ productID }) => isGiftWaiting(player, productID)).length);

export const answers: Answers = {
  'yueka/getyuekaactivity': (player, { type }) => {
    const kind = kindOf(type);
    const { productID, price, message, daily } = kind;
    const currentDay = cardDay(player, productID);
    const days = cardOf(player, productID)?.days ?? kind.days;
    const taken = daysLeft(player, productID) <= LAST_DAYS ? CARD_FOR_SALE : CLAIMED;
    const stateOf = (day: number) => {
      if (day !== currentDay) return day < currentDay ? CLAIMED : CARD_FOR_SALE;
      return isGiftWaiting(player, productID) ? READY : taken;
    };
    // The page shows how many entries follow today's. With one more, today counts as a day, as it does in the shop.
    const gifts = Array.from({ length: days + 1 }, (_, index) => ({ data: daily, state: stateOf(index + 1) }));
    const first = { data: firstReward(kind, player), state: hadCard(player, productID) ? CLAIMED : CARD_FOR_SALE };
    return {
      data: [first, ...gifts],
      isBuy: currentDay > 0,
      price,
      productName: message,
      productID,
      currentDay,
    };
  },
  'yueka/getyuekarewards': (player, { type }) => {
    const { productID, daily, message } = kindOf(type);
    demand(cardDay(player, productID) > 0, '月卡尚未激活');
    demand(claimToday(player, productID), '今日已领取');
    tellDots(player, DOT);
    return { data: new Ledger(player).give(daily).reward({ id: DOT, eventname: message }) };
  },
};
