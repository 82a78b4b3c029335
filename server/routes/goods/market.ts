/** The stalls where players sell to one another. What nobody has bought by midnight goes back. */
import type { Consignment, ConsignmentKind, StallOffer } from '../../../src/net/routes/trade';
import { STALL_FEE, STALL_ROOM } from '../../../src/state/sharedRules';
import { itemIds } from '../../../world/tables/items/ids';
import type { Answers } from '../../answers';
import { numberIn } from '../../fields';
import { midnight } from '../../player/days';
import { keepPiece, takePiece } from '../../player/goods/gear';
import { add, currencyOf, purse, souls } from '../../player/goods/goods';
import { Ledger } from '../../player/goods/Ledger';
import { demandPlace, isAt, type Place } from '../../player/lands/farms';
import { houseAt, shownHouse } from '../../player/lands/houses';
import { gearRow } from '../../player/tables';
import { owned, type Player, type Realm, shared } from '../../Realm';
import { demand, refuse } from '../../refuse';
import { nextSerial } from '../../serial';

interface Offer extends StallOffer {
  orderID: number;
  since: number;
}

const market = shared('market', () => ({ last: 0, offers: [] as Offer[] }));

/** What the seller has not been told yet. */
const news = owned('market', () => ({ sold: [] as (Consignment & { profit: number })[], returned: [] as Offer[] }));

function openMarket(realm: Realm) {
  const own = market(realm);
  const old = own.offers.filter(({ since }) => since < midnight());
  if (!old.length) return own;
  own.offers = own.offers.filter((offer) => !old.includes(offer));
  for (const offer of old) {
    news({ uid: offer.uid, realm }).returned.push(offer);
    realm.push('tradeShopRefresh', {}, offer.uid);
  }
  return own;
}

/** What a piece is worth at least, from the price of its row. */
function priceOf({ realm }: Player, type: ConsignmentKind, itemID: number): number {
  const { $dataItems, $dataActors } = realm.tables;
  if (type === 'soul') return $dataActors[itemID]?.soulsprice ?? refuse('没有这位武将');
  if (type === 'weapon' || type === 'armor') return gearRow(realm, type, itemID)?.price ?? refuse('没有这件装备');
  return $dataItems[itemID]?.price ?? refuse('没有这件道具');
}

/** Moves counted goods; equipment and houses are moved one by one. */
function move(ledger: Ledger, { type, itemID, count }: Consignment, sign: 1 | -1): void {
  if (type === 'gold' || type === 'food') ledger.hand(type, sign * count);
  else if (type === 'soul') ledger.soul(itemID, sign * count);
  else if (type === 'item') ledger.item(itemID, sign * count);
}

/** Hands goods over, in the form in which the client books them. Shards that only come back call no hero. */
function handOver(player: Player, { type, itemID, count, equips, house }: Offer, bought = false) {
  const ledger = new Ledger(player);
  if (type === 'soul' && !bought) add(souls(player), itemID, count);
  else move(ledger, { type, itemID, count }, 1);
  const deed = house && houseAt(player.realm, house);
  if (deed) Object.assign(deed, { uid: player.uid, isSell: 0 });
  return {
    ledger,
    goods: {
      type,
      count,
      itemID,
      ...(equips && { equips: equips.map((piece) => keepPiece(player, piece)) }),
      ...(deed && { house: shownHouse(player.realm, deed) }),
    },
  };
}

const CURRENCY_ITEMS = { gold: itemIds.coins, food: itemIds.food, house: itemIds.houseDeed };

function take(player: Player, kind: ConsignmentKind, itemID: number, count: number, selfID: number, house: Place) {
  if (kind === 'weapon' || kind === 'armor') {
    const piece = takePiece(player, selfID);
    demand(piece.type === kind, '请选择装备');
    return { type: kind, itemID: piece.itemID, count: 1, equips: [piece] };
  }
  if (kind === 'house') {
    const deed = houseAt(player.realm, house);
    demand(deed?.uid === player.uid && !deed.isSell, '你没有这座宅院');
    deed.isSell = 1;
    return { type: kind, itemID: itemIds.houseDeed, count: 1, house };
  }
  const goods = { type: kind, itemID: CURRENCY_ITEMS[kind as 'gold' | 'food'] ?? itemID, count };
  move(new Ledger(player), goods, -1);
  return goods;
}

const KINDS: readonly string[] = ['gold', 'food', 'weapon', 'armor', 'item', 'soul', 'house'];

export const answers: Answers = {
  'usershop/getusershopdata': ({ realm }, place) => ({
    data: openMarket(realm).offers.filter(isAt(place)),
  }),
  'usershop/sellitem': (player, { type, count, price, selfID, itemID, houseMapID, houseEventID, ...place }) => {
    const own = openMarket(player.realm);
    // Money goes by its own kind, and yuanbao aren't sold for yuanbao.
    demand(KINDS.includes(type) && !(type === 'item' && currencyOf(itemID)), '这件物品不能寄售');
    demand(Number.isInteger(count) && count > 0 && Number.isInteger(price) && price > 0, '数量有误');
    demandPlace(place);
    const here = own.offers.filter(isAt(place));
    demand(here.length < STALL_ROOM, '摊位已满');
    demand(!here.some(({ uid }) => uid === player.uid), '你已在此寄售');
    const house = { mapID: houseMapID, eventID: houseEventID };
    const goods = take(player, type as ConsignmentKind, itemID, count, Number(selfID), house);
    const least = Math.ceil((priceOf(player, goods.type, goods.itemID) / 100 / 2) * goods.count);
    demand(price >= least, `价格不能低于${least}元宝`);
    own.last += 1;
    const { mapID, eventID } = place;
    own.offers.push({ ...goods, mapID, eventID, uid: player.uid, price, orderID: own.last, since: Date.now() });
    return { data: goods };
  },
  'usershop/buyitem': (player, { uid, orderID, ...place }) => {
    const { realm } = player;
    const own = openMarket(realm);
    const offer = own.offers.filter(isAt(place)).find((one) => one.uid === uid && one.orderID === numberIn(orderID));
    demand(offer, '商品已售出');
    demand(uid !== player.uid, '不能购买自己的商品');
    own.offers.splice(own.offers.indexOf(offer), 1);
    const seller = { uid, realm };
    const fee = Math.ceil(offer.price * STALL_FEE);
    const profit = offer.price - fee;
    const cost = new Ledger(player);
    cost.hand('yuanbao', -profit);
    cost.pay('yuanbao', -fee);
    new Ledger(seller).hand('yuanbao', profit);
    const { type, itemID, count, equips, house } = offer;
    news(seller).sold.push({ type, itemID, count, profit, ...(equips && { equips }), ...(house && { house }) });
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
    const own = openMarket(player.realm);
    const offer = own.offers.filter(isAt({ mapID, eventID })).find(({ uid }) => uid === player.uid);
    demand(offer, '你没有在此寄售');
    own.offers.splice(own.offers.indexOf(offer), 1);
    return { data: { ...handOver(player, offer).goods, mapID, eventID } };
  },
  'usershop/getselldata': (player) => {
    const own = news(player);
    const { sold } = own;
    own.sold = [];
    return { data: sold };
  },
  // The client books what comes back, so it is given back here and not before.
  'usershop/getexpirepdata': (player) => {
    openMarket(player.realm);
    const own = news(player);
    const { returned } = own;
    own.returned = [];
    return { data: returned.map((offer) => handOver(player, offer).goods) };
  },
};
