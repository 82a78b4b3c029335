/** Packs that are sold for money: today's packs, and those of the gift window, where each one opens the next. */
import { offers } from '../../../../world/index';
import type { SpecialPack } from '../../../../world/offers/festivals/packs';
import type { Answers } from '../../../answers';
import { runById, runsFor, timesOf } from '../../../player/activities/calendar';
import { addToday, today } from '../../../player/days';
import { reportDeed } from '../../../player/deeds';
import { cardOf } from '../../../player/pay/cards';
import { productOf, registerProduct } from '../../../player/pay/products';
import { type Player, perPlayer } from '../../../Realm';
import { demand } from '../../../refuse';

const isBoughtToday = (player: Player, productID: string) => !!today(player)[`pack/${productID}`];

for (const pack of offers.dailyPacks) {
  const { productID } = pack;
  registerProduct({
    ...pack,
    check(player) {
      demand(
        runsFor(player).some(({ type }) => type === 'favorRMB'),
        '活动已结束',
      );
      demand(!isBoughtToday(player, productID), '今日已购买');
    },
    credit: (player) => void addToday(player, `pack/${productID}`),
  });
}

const bought = perPlayer('specialPacks', () => ({}) as Record<string, boolean>);

/** A card counts as bought only while it lasts. */
const isBought = (player: Player, { productID }: SpecialPack) =>
  !!bought(player)[productID] || !!cardOf(player, productID);

for (const packs of Object.values(offers.specialPacks))
  packs.forEach((pack, index) => {
    const { productID, price, message, reward } = pack;
    // The food ticket is a product of its own already.
    if (productOf(productID)) return;
    registerProduct({
      productID,
      price,
      message,
      reward,
      check(player) {
        demand(!isBought(player, pack), '已经购买');
        demand(
          packs.slice(0, index).every((earlier) => isBought(player, earlier)),
          '请先购买前一份礼包',
        );
      },
      credit(player) {
        bought(player)[productID] = true;
      },
    });
  });

export const answers: Answers = {
  'rmbshop/getshopdata': (player, { activityID }) => {
    const run = runById(player, activityID, 'favorRMB');
    const activityData = offers.dailyPacks.map(({ productID, price, message, reward }) => ({
      title: message,
      RMB: price,
      productID,
      state: Number(isBoughtToday(player, productID)),
      ...reward,
    }));
    return { data: { activityData, des: '每日六份好礼，各限购一次，子时重新上架。', ...timesOf(run) } };
  },

  'activity/gettehuilibao': (player, { activityID }) => {
    const run = runById(player, activityID, 'tehuilibao');
    reportDeed(player, 'seePacks');
    const acitvityData = (offers.specialPacks[run.name] ?? []).map((pack) => ({
      title: pack.message,
      note: pack.note,
      image: pack.image,
      RMB: pack.price,
      productID: pack.productID,
      state: Number(isBought(player, pack)),
      ...pack.reward,
    }));
    return { data: { timeString: timesOf(run).timeString, acitvityData } };
  },
};
