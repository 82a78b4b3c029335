/** The shop for ingots, cards and VIP levels. */
import { DAY } from '../../../src/engine/time/units';
import { offers } from '../../../world/index';
import type { Answers } from '../../answers';
import { timeNow } from '../../clock';
import { purse } from '../../player/goods/goods';
import { daysLeft, useFoodTicket } from '../../player/pay/cards';
import { packsFor } from '../../player/pay/packs';
import { vipPrivileges } from '../../player/vip';

export const answers: Answers = {
  'game/shoplist': (player) => ({ data: packsFor(player) }),
  'game/getvipdes': (player, { vipLV }) => ({ data: { des: vipPrivileges(player.realm, vipLV) } }),

  'activity/getmonthcarddetail': (player) => {
    // The client counts full days from now. Today counts as one of them, as it does for month cards.
    const days = daysLeft(player, offers.foodTicket.productID);
    const localDateStamp = timeNow();
    return { data: { localDateStamp, ...(days && { monthCard: { endtime: localDateStamp + days * DAY } }) } };
  },
  'activity/getmonthcardrewards': (player) => {
    const addFood = useFoodTicket(player);
    return { data: { addFood, food: purse(player).food } };
  },
  'yueka/getplayeryuekadetail': (player) => ({
    data: {
      yueka: offers.monthCards.map(({ productID, price }) => ({ productID, price })),
      playerData: offers.monthCards
        .map(({ productID }) => ({ productID, day: daysLeft(player, productID) }))
        .filter(({ day }) => day > 0),
    },
  }),
};
