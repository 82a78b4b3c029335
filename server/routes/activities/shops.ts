/** The discount shop and the activity shop. Each player can buy a limited number of their goods. */
import type { RewardObject } from '../../../src/state/rows';
import { offers } from '../../../world/index';
import type { Ware } from '../../../world/offers/festivals/shops';
import type { Answers } from '../../answers';
import { type Run, runById } from '../../player/activities/calendar';
import { progressIn } from '../../player/activities/rewards';
import { reportDeed } from '../../player/deeds';
import { Ledger } from '../../player/goods/Ledger';
import type { Player } from '../../Realm';
import { demand, refuse } from '../../refuse';

type ShopName = keyof typeof offers.festivalShops;

const shopOf = (player: Player, activityID: number) => runById(player, activityID, 'zhekouShop', 'shopActivity');
const waresOf = ({ type }: Run): readonly Ware[] => offers.festivalShops[type as ShopName];

const LISTS = { item: 'items', weapon: 'weapons', armor: 'armors', soul: 'souls' } as const;
const rewardOf = ({ type, itemID, count }: Ware): RewardObject => ({ [LISTS[type]]: [{ id: itemID, count }] });

export const answers: Answers = {
  'shopactivity/getshopdata': (player, { activityID }) => {
    const run = shopOf(player, activityID);
    const { claimed } = progressIn(player, run);
    const shopData = waresOf(run).map((ware) => ({ ...ware, buyCount: claimed[ware.id] ?? 0 }));
    return { data: { shopData, beginTime: run.begin, endTime: run.end - 1 } };
  },

  'shopactivity/buyitem': (player, { activityID, id }) => {
    const run = shopOf(player, activityID);
    const ware = waresOf(run).find((candidate) => candidate.id === id) ?? refuse('商品已下架');
    const { claimed } = progressIn(player, run);
    const count = claimed[id] ?? 0;
    demand(count < ware.maxCount, '已售罄');
    const cost = new Ledger(player);
    cost.money('yuanbao', -ware.price);
    claimed[id] = count + 1;
    reportDeed(player, 'shop');
    const rewardReply = new Ledger(player).give(rewardOf(ware)).reward({ id: run.type, eventname: run.name });
    return { data: { ...rewardReply, ...cost.moneyTotals } };
  },
};
