/** The shops on the maps: the goods that a player sees today, purchases, and new goods for a price. */
import { randomBelow } from '../../../src/engine/base/random';
import type { BodyOf } from '../../../src/net/routes/index';
import { formulaIds } from '../../../src/state/formulaIds';
import type { Goods, ShopLabel } from '../../../src/state/rows';
import { offers } from '../../../world/index';
import type { Answers } from '../../answers';
import { dayAfter, midnight, switchToPeriod, timeNow } from '../../clock';
import { reportDeed } from '../../player/deeds';
import { itemCount, purse } from '../../player/goods/goods';
import { Ledger } from '../../player/goods/Ledger';
import { formula } from '../../player/tables';
import { storyProgress } from '../../player/tasks';
import { type Player, perPlayer } from '../../Realm';
import { demand, refuse } from '../../refuse';

interface Shelf {
  /** The midnight at which new goods come. */
  until: number;
  /** The goods that were drawn for today; null when the shop always shows all of them. */
  drawn: number[] | null;
  bought: Record<number, number>;
  refreshes: number;
}

/** The name "3/1" means label 1 of shop 3. */
const shelves = perPlayer<Record<string, Shelf>>('shops', () => ({}));

const POINTS_BOX = 'JiFenBaoXiang';
const FIRST_REFRESH_PRICE = 10;

/** Tells which goods the player may buy by now. */
function openFor(player: Player): (goods: Goods) => boolean {
  const reached = storyProgress(player);
  return ({ openControl = 0 }) => openControl <= reached;
}

/**
 * Draws the goods that the shelf shows. Goods that the player can't buy yet are only drawn when there are too few
 * others.
 */
function draw(player: Player, label: ShopLabel, allGoods: readonly Goods[]): number[] | null {
  if (!label.needRefresh) return null;
  const isOpen = openFor(player);
  const drawn: number[] = [];
  for (const isOpenNow of [true, false]) {
    const remaining = allGoods.filter((goods) => isOpen(goods) === isOpenNow).map(({ id }) => id);
    while (drawn.length < label.shownumber && remaining.length)
      drawn.push(remaining.splice(randomBelow(remaining.length), 1)[0]!);
  }
  return drawn;
}

/** All goods of a label. On realms of wars heroes take no presents, so nobody can waste ingots on any. */
function goodsOf({ realm }: Player, shopID: number, labelIndex: number): Goods[] {
  const goods = offers.goodsOf(shopID, labelIndex);
  if (offers.modes[realm.mode].fightsInLine) return goods;
  const isPresent = ({ type, itemID }: Goods) => type === 'item' && realm.tables.$dataItems[itemID]!.likingUp > 0;
  return goods.filter((ware) => ware.payType !== 'yuanbao' || !isPresent(ware));
}

function open(player: Player, shopID: number, labelIndex: number) {
  const label = player.realm.tables.$MapShopControl[shopID]?.label[labelIndex] ?? refuse('这家店铺尚未开张');
  const allGoods = goodsOf(player, shopID, labelIndex);
  const until = dayAfter(midnight());
  const fresh = (): Shelf => ({ until, drawn: draw(player, label, allGoods), bought: {}, refreshes: 0 });
  const ownShelves = shelves(player);
  const name = `${shopID}/${labelIndex}`;
  ownShelves[name] ??= fresh();
  return { label, all: allGoods, shelf: switchToPeriod(ownShelves[name], 'until', until, fresh) };
}

type Opened = ReturnType<typeof open>;

/** Draws goods anew. When chance brings those that were there before, another one replaces the first of them. */
function drawOthers(player: Player, { label, all }: Opened, before: readonly number[]): number[] {
  const drawn = draw(player, label, all)!;
  const others = all.filter((goods) => openFor(player)(goods) && !before.includes(goods.id));
  if (others.length && drawn.every((id) => before.includes(id))) drawn[0] = others[randomBelow(others.length)]!.id;
  return drawn;
}

/** The newest goods come first, and goods that are still closed come last. */
const shownGoods = (player: Player, { all, shelf }: Opened): Goods[] => {
  const reached = storyProgress(player);
  const order = ({ openControl: opens = 0 }: Goods) => (opens > reached ? opens : -opens);
  return all
    .filter(({ id }) => shelf.drawn?.includes(id) ?? true)
    .map((goods) => ({ ...goods, buyCount: shelf.bought[goods.id] ?? 0 }))
    .sort((one, other) => order(one) - order(other));
};

const page = (player: Player, shopID: number, opened: Opened) => ({
  data: { shopID, goods: shownGoods(player, opened), ...(opened.shelf.drawn && { refreshDate: opened.shelf.until }) },
  localDate: timeNow(),
  refreshCount: opened.shelf.refreshes,
  refreshShopPrice: FIRST_REFRESH_PRICE * (opened.shelf.refreshes + 1),
});

/** The bought goods, written as a reward. */
const reward = ({ type, itemID, count }: Goods) => {
  const goods = [{ id: itemID, count }];
  return {
    item: { items: goods },
    weapon: { weapons: goods },
    armor: { armors: goods },
    weaponpiece: { weaponpiece: goods },
    armorpiece: { armorpiece: goods },
    soul: { souls: goods },
  }[type];
};

/** Books a purchase: the price in one ledger, and the goods in the other. */
export function buy(
  player: Player,
  { shopID, labelIndex, id }: Pick<BodyOf<'shop/buyitem'>, 'shopID' | 'labelIndex' | 'id'>,
  cost: Ledger,
  gained: Ledger,
): void {
  const opened = open(player, shopID, labelIndex);
  const goods = shownGoods(player, opened).find((row) => row.id === id) ?? refuse('商品已下架');
  demand(!goods.maxCount || goods.buyCount < goods.maxCount, '已达到购买上限');
  demand(openFor(player)(goods), goods.closedMessage ?? '尚未开放');
  const { payType, price } = goods;
  if (opened.label.shopType === POINTS_BOX) {
    const ownPurse = purse(player);
    demand(ownPurse.yuanbaojifen >= price, '积分不足');
    ownPurse.yuanbaojifen -= price;
  } else if (typeof payType === 'number') cost.item(payType, -price);
  else cost.money(payType, -price);
  opened.shelf.bought[id] = goods.buyCount + 1;
  reportDeed(player, 'shop');
  gained.give(reward(goods));
}

export const answers: Answers = {
  'shop/getmapshopdata': (player, { shopID, labelIndex }) => ({
    ...page(player, shopID, open(player, shopID, labelIndex)),
    yuanbaojifen: purse(player).yuanbaojifen,
  }),

  'shop/buyitem': (player, fields) => {
    const [cost, gained] = [new Ledger(player), new Ledger(player)];
    buy(player, fields, cost, gained);
    const rewardReply = gained.reward({ id: 'shop', eventname: '商铺' });
    const playerItems = cost.allTotals.map((total) => ({ type: 'item', ...total }));
    const { yuanbaojifen } = purse(player);
    return { data: { ...rewardReply, ...cost.moneyTotals, playerItems, yuanbaojifen } };
  },

  'shop/refreshshoptime': (player, { shopID, labelIndex }) => {
    const opened = open(player, shopID, labelIndex);
    const { label, all, shelf } = opened;
    demand(shelf.drawn, '此处无需刷新');
    demand(shelf.refreshes < (label.maxRefreshCount ?? 0), '今日刷新次数已用完');
    const [first] = all.toSorted((a, b) => (a.openControl ?? 0) - (b.openControl ?? 0));
    demand(first && openFor(player)(first), `新货${first?.closedMessage ?? '尚未开放'}`);
    // A small shop shows all its goods: a refresh can only bring back what the player has bought.
    const isFull = shelf.drawn.length === all.length && !Object.keys(shelf.bought).length;
    demand(!isFull, '货已全在架上，不必刷新');
    const price = FIRST_REFRESH_PRICE * (shelf.refreshes + 1);
    const token = formula(player.realm, formulaIds.refreshToken);
    const cost = new Ledger(player);
    if (label.refreshUseItem && itemCount(player, token)) cost.item(token, -1);
    else if (typeof label.refreshType === 'number') cost.item(label.refreshType, -price);
    else cost.money(label.refreshType ?? 'yuanbao', -price);
    shelf.refreshes += 1;
    Object.assign(shelf, { drawn: drawOthers(player, opened, shelf.drawn), bought: {} });
    const { gold, yuanbao } = purse(player);
    const [consumeItemData] = cost.itemTotals;
    return { ...page(player, shopID, opened), gold, yuanbao, ...(consumeItemData && { consumeItemData }) };
  },
  'shop/getnormalshopdata': () => ({ data: {} }),
  'shop/getmapdangpushopdata': () => ({ data: {} }),
};
