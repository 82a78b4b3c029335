/** The stalls where players sell to each other. Unsold goods go back to the seller at midnight. */
import type { Consignment, ConsignmentKind, StallOffer } from '../../../src/net/routes/trade';
import { itemIds } from '../../../world/tables/items/ids';
import { midnight } from '../../clock';
import { type Player, perPlayer, perRealm, type Realm } from '../../Realm';
import { demand, refuse } from '../../refuse';
import type { EventPlace } from '../lands/farms';
import { houseAt, shownHouse } from '../lands/houses';
import { gearRow } from '../tables';
import { addPiece, removePiece } from './gear';
import { changeCount, souls } from './goods';
import { Ledger } from './Ledger';

interface Offer extends StallOffer {
  orderID: number;
  since: number;
}

const market = perRealm('market', () => ({ last: 0, offers: [] as Offer[] }));

/** Sales and returned goods of which the seller has not heard yet. */
export const sellerNews = perPlayer('market', () => ({
  sold: [] as (Consignment & { profit: number })[],
  returned: [] as Offer[],
}));

/** Gives offers from earlier days back to their sellers, and returns today's. */
export function openMarket(realm: Realm) {
  const record = market(realm);
  const expired = record.offers.filter(({ since }) => midnight(since) !== midnight());
  if (!expired.length) return record;
  record.offers = record.offers.filter((offer) => !expired.includes(offer));
  for (const offer of expired) {
    sellerNews({ uid: offer.uid, realm }).returned.push(offer);
    realm.push('tradeShopRefresh', {}, offer.uid);
  }
  return record;
}

/** The lowest price for a piece. */
export function priceOf({ realm }: Player, type: ConsignmentKind, itemID: number): number {
  const { $dataItems, $dataActors } = realm.tables;
  if (type === 'soul') return $dataActors[itemID]?.soulsprice ?? refuse('没有这位武将');
  if (type === 'weapon' || type === 'armor') return gearRow(realm, type, itemID)?.price ?? refuse('没有这件装备');
  return $dataItems[itemID]?.price ?? refuse('没有这件道具');
}

/** Gives or takes goods that are counted. Gear and houses are moved one by one. */
function move(ledger: Ledger, { type, itemID, count }: Consignment, sign: 1 | -1): void {
  if (type === 'gold' || type === 'food') ledger.moveMoney(type, sign * count);
  else if (type === 'soul') ledger.soul(itemID, sign * count);
  else if (type === 'item') ledger.item(itemID, sign * count);
}

/** Gives goods to a player, in the form that the client books. Returned shards don't call a hero. */
export function handOver(player: Player, { type, itemID, count, equips, house }: Offer, bought = false) {
  const ledger = new Ledger(player);
  if (type === 'soul' && !bought) changeCount(souls(player), itemID, count);
  else move(ledger, { type, itemID, count }, 1);
  const deed = house && houseAt(player.realm, house);
  if (deed) Object.assign(deed, { uid: player.uid, isSell: 0 });
  return {
    ledger,
    goods: {
      type,
      count,
      itemID,
      ...(equips && { equips: equips.map((piece) => addPiece(player, piece)) }),
      ...(deed && { house: shownHouse(player.realm, deed) }),
    },
  };
}

const CURRENCY_ITEMS = { gold: itemIds.coins, food: itemIds.food, house: itemIds.houseDeed };

/** Takes the goods for an offer from the seller. */
export function takeFromSeller(
  player: Player,
  kind: ConsignmentKind,
  itemID: number,
  count: number,
  selfID: number,
  house: EventPlace,
) {
  if (kind === 'weapon' || kind === 'armor') {
    const piece = removePiece(player, selfID);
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
