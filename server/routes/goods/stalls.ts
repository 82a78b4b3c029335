/** The routes of the stalls where players sell to each other. */
import type { ConsignmentKind } from '../../../src/net/routes/trade';
import { leastOnStall, STALL_ROOM, stallFee } from '../../../src/state/sharedRules';
import type { Answers } from '../../answers';
import { timeNow } from '../../clock';
import { toNumber } from '../../fields';
import { currencyOf, purse } from '../../player/goods/goods';
import { Ledger } from '../../player/goods/Ledger';
import { handOver, openMarket, priceOf, sellerNews, takeFromSeller } from '../../player/goods/stalls';
import { demandPlace, isAt } from '../../player/lands/farms';
import { demand } from '../../refuse';
import { nextSerial } from '../../serial';

const KINDS: readonly string[] = ['gold', 'food', 'weapon', 'armor', 'item', 'soul', 'house'];

export const answers: Answers = {
  'usershop/getusershopdata': ({ realm }, place) => ({
    data: openMarket(realm).offers.filter(isAt(place)),
  }),
  'usershop/sellitem': (player, { type, count, price, selfID, itemID, houseMapID, houseEventID, ...place }) => {
    const market = openMarket(player.realm);
    // Money has kinds of its own and can't be sold as an item. Ingots can't be sold at all.
    demand(KINDS.includes(type) && !(type === 'item' && currencyOf(itemID)), '这件物品不能寄售');
    demand(Number.isInteger(count) && count > 0 && Number.isInteger(price) && price > 0, '数量有误');
    demandPlace(place);
    const localOffers = market.offers.filter(isAt(place));
    demand(localOffers.length < STALL_ROOM, '摊位已满');
    demand(!localOffers.some(({ uid }) => uid === player.uid), '你已在此寄售');
    const house = { mapID: houseMapID, eventID: houseEventID };
    const goods = takeFromSeller(player, type as ConsignmentKind, itemID, count, Number(selfID), house);
    const least = leastOnStall(priceOf(player, goods.type, goods.itemID), goods.count);
    demand(price >= least, `价格不能低于${least}元宝`);
    // The form proposes the lowest price, and of a single ingot the merchant keeps all.
    demand(price > stallFee(price), '这个价钱只够付手续费，请提高价格');
    market.last += 1;
    const { mapID, eventID } = place;
    market.offers.push({ ...goods, mapID, eventID, uid: player.uid, price, orderID: market.last, since: timeNow() });
    return { data: goods };
  },
  'usershop/buyitem': (player, { uid, orderID, ...place }) => {
    const { realm } = player;
    const market = openMarket(realm);
    const offer = market.offers
      .filter(isAt(place))
      .find((candidate) => candidate.uid === uid && candidate.orderID === toNumber(orderID));
    demand(offer, '商品已售出');
    demand(uid !== player.uid, '不能购买自己的商品');
    market.offers.splice(market.offers.indexOf(offer), 1);
    const seller = { uid, realm };
    const fee = stallFee(offer.price);
    const profit = offer.price - fee;
    const cost = new Ledger(player);
    // The whole price first, so that a refusal names all that is missing. Only the fee counts as spent.
    cost.moveMoney('yuanbao', -offer.price);
    cost.moveMoney('yuanbao', fee);
    cost.money('yuanbao', -fee);
    new Ledger(seller).moveMoney('yuanbao', profit);
    const { type, itemID, count, equips, house } = offer;
    sellerNews(seller).sold.push({ type, itemID, count, profit, ...(equips && { equips }), ...(house && { house }) });
    realm.push('tradeShop', { data: { yuanbao: purse(seller).yuanbao }, serial: nextSerial() }, uid);
    const { ledger, goods } = handOver(player, offer, true);
    if (goods.house) realm.push('buyHouseSuccess', { data: goods.house });
    const { composeActors = [], reduceSoulItems = [] } = ledger.reward();
    return {
      data: {
        ...goods,
        yuanbao: purse(player).yuanbao,
        price: offer.price,
        composeActors,
        reduceSoulItems,
        ...(goods.house && { houseItem: goods.house }),
      },
    };
  },
  'usershop/recoveritem': (player, { mapID, eventID }) => {
    const market = openMarket(player.realm);
    const offer = market.offers.filter(isAt({ mapID, eventID })).find(({ uid }) => uid === player.uid);
    demand(offer, '你没有在此寄售');
    market.offers.splice(market.offers.indexOf(offer), 1);
    return { data: { ...handOver(player, offer).goods, mapID, eventID } };
  },
  'usershop/getselldata': (player) => {
    const news = sellerNews(player);
    const { sold } = news;
    news.sold = [];
    return { data: sold, yuanbao: purse(player).yuanbao };
  },
  // The client books the returned goods when it reads this reply, so the server does it at the same time.
  'usershop/getexpirepdata': (player) => {
    openMarket(player.realm);
    const news = sellerNews(player);
    const { returned } = news;
    news.returned = [];
    return { data: returned.map((offer) => handOver(player, offer).goods) };
  },
};
