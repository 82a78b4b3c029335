import { beforeEach, expect, it, vi } from 'vitest';
import { MessageHelper } from '../../app/bus/MessageHelper';
import { NetMessageConst } from '../../app/bus/NetMessageConst';
import { stage } from '../../engine/display/stage';
import { stageSize } from '../../engine/display/stageSize';
import type { Text } from '../../engine/index';
import { takerAt } from '../../engine/input/pointer';
import { advance, useTestClock } from '../../engine/testing';
import { HOUR } from '../../engine/time/units';
import { equipRecord, newGame, ownHeroes } from '../../party/testing';
import { services } from '../../services';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import type { Goods, ShopLabel } from '../../state/rows';
import { stallFee } from '../../state/sharedRules';
import { EquipItemLayer } from '../details/EquipItemLayer';
import { MenuTopController } from '../menu/top/MenuTopController';
import { type Bought, reportPurchase, restoreAllAfterShop } from './purchases';
import { ShopController } from './ShopController';
import { ShopLayer } from './ShopLayer';
import { leastPrice } from './stalls/prices';
import { UserTradeShopLayer } from './stalls/UserTradeShopLayer';

const showRewards = vi.fn();

beforeEach(() => {
  newGame();
  showRewards.mockReset();
  ownHeroes(1);
  Object.assign(GameDataManager.$playerInfo, { gold: 500, food: 500, yuanbao: 50, yuanbaojifen: 7, soulitems: [] });
  Object.assign(ObjectManager.$gameMap, { insertActor: vi.fn() });
  Object.assign(services, {
    MenuTopController: { getInstance: () => ({ refreshUserInfo: vi.fn() }) },
    RewardsListLayer: { getInstance: () => ({ setRewardsDataTaskInfo: showRewards }) },
  });
});

it.each([
  [1000, 3, 15],
  // In double precision the product lies just above 7.
  [7, 200, 8],
  [1000, 0, 0],
])('a stall asks at least for half of what %i coins each are worth', (price, count, least) => {
  GameDataManager.$dataItems[5]!.price = price;
  expect(leastPrice({ itemID: 5, type: 'item' }, count)).toBe(least);
});
it('the merchant keeps a fifth, rounded up', () => {
  expect([0, 12, 15, 16].map(stallFee)).toEqual([0, 3, 3, 4]);
});

it('a purchase sets the totals that it names, and counts money only there', () => {
  const taskInfo = {
    id: 'shop',
    items: [
      { id: 97, count: 9 },
      { id: 5, count: 2 },
    ],
    milks: [],
    souls: [{ id: 3, count: 20 }],
  };
  const reply = {
    gold: 400,
    food: 0,
    yuanbao: 0,
    yuanbaojifen: 0,
    taskInfo,
    composeActors: [],
    reduceSoulItems: [{ actorID: 3, count: 20 }],
  };
  restoreAllAfterShop(reply as unknown as Bought);
  const { gold, food, yuanbao, yuanbaojifen } = GameDataManager.$playerInfo;
  expect(gold).toBe(400);
  expect(food).toBe(500);
  expect(yuanbao).toBe(50);
  expect(yuanbaojifen).toBe(7);
  const party = ObjectManager.$gameParty;
  expect(party.GetItemNumberById(97)).toBe(0);
  expect(party.GetItemNumberById(5)).toBe(2);
  expect(party.soulCount(3)).toBe(0);
  expect(showRewards).toHaveBeenCalledOnce();
});

it('an empty purse and fragments of equipment reach the player too', () => {
  const player = GameDataManager.$playerInfo;
  player.equipfragmentitems = [];
  const playerItems = [{ type: 'item', itemID: 97, count: 0 }];
  restoreAllAfterShop({ gold: 0, playerItems, addEquipPiece: [{ itemtype: 'weapon', itemid: 12, count: 3 }] });
  expect(player.gold).toBe(0);
  expect(player.equipfragmentitems).toEqual([{ itemid: '12', itemtype: 'weapon', count: 3 }]);
});

it('purchases go to the shop that is shown, also after another one was refused', () => {
  const setData = vi.spyOn(ShopLayer.prototype, 'setData').mockReturnValue();
  const isRefused = (shop: number) => shop === 2;
  const load = (_event: number, shop: number, _label: number, _level: number, answered: (reply: object) => void) =>
    answered(isRefused(shop) ? { state: 1, data: '尚未开张' } : { state: 0, data: { goods: [] } });
  const buyitem = vi.fn();
  vi.spyOn(services, 'HttpManager', 'get').mockReturnValue({ getmapshopdata: load, buyitem } as never);
  Object.assign(ObjectManager.$gameMap, { getCurrentEventId: () => 5 });
  const shop = ShopController.getInstance();
  shop.displayShop(1, 3);
  shop.displayShop(2);
  shop.buyItem(7, 'putong', 'gold', { id: 7, name: '', type: 'item' }, 10, 0);
  expect(buyitem.mock.calls[0]!.slice(0, 5)).toEqual([1, 7, 5, 0, 3]);
  // A late reply doesn't count on the shelf to which the player has turned meanwhile.
  const count = vi.spyOn(ShopLayer.prototype, 'setBuyCountAdd');
  shop.showLabel(1);
  buyitem.mock.calls[0]![5]({ state: 0, data: {} });
  expect(count).not.toHaveBeenCalled();
  shop.closeShop();
  setData.mockRestore();
});

it('a purchase is reported with the coins that it took', () => {
  const track = vi.spyOn(services.TADataManager, 'trackDeal');
  const reply = { taskInfo: { id: 'shop', items: [{ id: 5, count: 2 }] } };
  reportPurchase(1, 'gold', 100, { id: 5, name: '金创药', type: 'item' }, reply as unknown as Bought);
  expect(track.mock.calls.map(([event]) => event)).toEqual(['store_buy', 'coin_change', 'item_change']);
  expect(track.mock.calls[1]![1]).toMatchObject({ changeNum: 100, beforeNum: 600, behindNum: 500 });
});

it('the purse of an open page follows what the player has bought above it', () => {
  Object.assign(services, { PlayerInfoController: { getInstance: () => new Proxy({}, { get: () => () => {} }) } });
  const isHeard = () => MessageHelper.hasEventListener(NetMessageConst.NETMESSAGEEVENT);
  // This call removes the listeners of closed pages. Those of other tests may still be open.
  MenuTopController.getInstance().refreshUserInfo();
  const wasHeard = isHeard();
  const stall = new UserTradeShopLayer(vi.fn(), vi.fn());
  const shown = () => stall.getChildByName<Text>('Text_forage_number_1')!.text;
  const before = shown();
  GameDataManager.$playerInfo.yuanbao = 1960;
  MenuTopController.getInstance().refreshUserInfo();
  expect([before, shown()]).toEqual(['50', '1960']);
  stall.destroy();
  MenuTopController.getInstance().refreshUserInfo();
  expect(isHeard()).toBe(wasHeard);
});

it('nothing under a shop can be pressed through it, also not through its keeper', () => {
  stage.removeChildren();
  const shop = stage.addChild(new ShopLayer({} as never));
  const places = [0.02, 0.2, 0.5, 0.98].flatMap((x) => [0.02, 0.3, 0.6, 0.98].map((y) => [x, y] as const));
  const lost = places.filter(([x, y]) => !shop.contains(takerAt(x * stageSize.width, y * stageSize.height)));
  expect(lost).toEqual([]);
  shop.destroy();
});

it('new goods come on time, also when the device has slept meanwhile', () => {
  const restore = useTestClock();
  const refreshShop = vi.fn();
  const shop = new ShopLayer({ refreshShop } as never);
  shop.setRefreshPanel({ data: { refreshDate: 9 * HOUR }, localDate: HOUR } as never);
  // The clock jumps in a single frame, as after a sleep.
  advance(8 * HOUR, 1);
  expect(refreshShop).toHaveBeenCalledOnce();
  shop.destroy();
  restore();
});

it('the player buys what he was asked about, also when new goods have come meanwhile', () => {
  GameDataManager.gameVariables = { value: () => 0 } as never;
  const buyItem = vi.fn();
  const layer = new ShopLayer({ buyItem } as never);
  const goods = (itemID: number) => ({ id: itemID, itemID, type: 'item', count: 1, price: 10 }) as Goods;
  layer.setItems([goods(1), goods(2)]);
  layer['_labelData'] = { shopType: 'putong' } as ShopLabel;
  layer.displayAcceptSellPanel(0, 'gold');
  layer.setItems([goods(2), goods(1)]);
  layer['question'].Button_Sell.clicked(null);
  expect(buyItem).toHaveBeenCalledWith(1, 'putong', 'gold', expect.objectContaining({ id: 1 }), 10, 1);
  layer.destroy();
});

it('a stall tells of a strengthened piece what its buyer will have', () => {
  const own = equipRecord(7, { type: 'weapon', itemID: 90, lv: 21 });
  const told = () =>
    ['Text_attr_number', 'Text_attr_number_1'].map(
      (name) => EquipItemLayer.getInstance().getChildByName<Text>(name)!.text,
    );
  const stall = new UserTradeShopLayer(vi.fn(), vi.fn());
  stall.showItemDetail({ type: 'weapon', itemID: 90, count: 1, equips: [own] } as never);
  const offered = told();
  const party = ObjectManager.$gameParty;
  party.addEquipsFromServer([own]);
  const bought = party.getEquipBySelfId(7)!;
  EquipItemLayer.getInstance().setItem(90, 'weapon', false, bought);
  expect(offered).toEqual(told());
  expect(offered[0]).toBe(`+${bought.atk}`);
});
