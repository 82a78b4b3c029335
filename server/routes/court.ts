/** Posts at court, the exchange of ingots, and money that the scripts of maps may give. */
import { offers } from '../../world/index';
import { exchange } from '../../world/tables/prices';
import type { Answers } from '../answers';
import { addToday, today } from '../player/days';
import { reportDeed } from '../player/deeds';
import { purse } from '../player/goods/goods';
import { Ledger } from '../player/goods/Ledger';
import { profile } from '../player/profile';
import { entryNamed } from '../player/tables';
import { addVipExperience } from '../player/vip';
import type { Player } from '../Realm';
import { demand, refuse } from '../refuse';

const POSTS = {
  1: ['civilianPostId', '$guanzhiwen'],
  2: ['militaryPostId', '$guanzhiwu'],
} as const;

const { price: PRICE, ...RATES } = exchange;
/** After so many exchanges in a day, the price rises by one step. */
const EXCHANGES_BEFORE_RISE = 50;
const LOTS = [1, 50, 100];

const priceNow = (player: Player, type: string) =>
  PRICE * (1 + Math.floor((today(player)[`exchange ${type}`] ?? 0) / EXCHANGES_BEFORE_RISE));

export const answers: Answers = {
  'game/offcialPostLevelUp': (player, { postType, id }) => {
    const [held, table] = POSTS[postType as keyof typeof POSTS] ?? refuse('没有这个官职');
    const ownProfile = profile(player);
    demand(ownProfile[held] === id, '官职已变化，请重新打开');
    const row = player.realm.tables[table][id + 1] ?? refuse('已是最高官职');
    const ledger = new Ledger(player);
    ledger.money('gold', -row.gold);
    ledger.money('food', -row.food);
    for (const item of row.items) ledger.item(item.id, -item.count);
    ownProfile[held] = id + 1;
    reportDeed(player, 'post');
    const { gold, food } = purse(player);
    return { data: { gold, food, items: ledger.itemTotals } };
  },
  'game/getOffcialPost': () => ({ data: {} }),

  'game/convertrate': (player, { type }) => ({
    data: { convertrate: entryNamed<number>(RATES, type) ?? refuse('不能兑换'), yuanbao_c: priceNow(player, type) },
  }),
  'game/yuanbaobuygoods': (player, { type, yuanbao, times }) => {
    const goods = entryNamed<number>(RATES, type) ?? refuse('不能兑换');
    demand(LOTS.includes(times), '数量有误');
    const price = priceNow(player, type) * times;
    demand(price === yuanbao, '兑换价格已变化，请重新打开');
    const ledger = new Ledger(player);
    ledger.money('yuanbao', -price);
    ledger.money(type as 'gold' | 'food', goods * times);
    addToday(player, `exchange ${type}`, times);
    return { data: { ...ledger.moneyTotals, yuanbao: purse(player).yuanbao } };
  },

  // The amount comes from a script in the client, which a player could change. Only listed amounts are given.
  'yuanbao/addyuanbao': (player, { count }) => {
    demand(offers.scriptedYuanbao.includes(count), '不能领取');
    if (count > 0) demand(addToday(player, `yuanbao ${count}`) === 1, '今日已经领取');
    const ledger = new Ledger(player);
    ledger.money('yuanbao', count);
    return { data: { yuanbao: purse(player).yuanbao } };
  },
  'vipexp/addvipexp': (player, { exp }) => {
    demand(offers.scriptedVipExperience.includes(exp), '不能领取');
    demand(addToday(player, `vip ${exp}`) === 1, '今日已经领取');
    addVipExperience(player, exp);
    const { vip_EXP, vip_lv } = profile(player);
    return { data: { vip_EXP, vipLV: vip_lv } };
  },
};
