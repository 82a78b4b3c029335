import { beforeEach, expect, it, vi } from 'vitest';
import { newGame, ownHeroes } from '../../party/testing';
import { services } from '../../services';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import { type Bought, reportPurchase, restoreAllAfterShop } from './purchases';
import { feeOf, leastPrice } from './stalls/prices';

const showRewards = vi.fn();

beforeEach(() => {
  newGame();
  showRewards.mockReset();
  ownHeroes(1);
  Object.assign(GameDataManager.$playerInfo!, { gold: 500, food: 500, yuanbao: 50, yuanbaojifen: 7, soulitems: [] });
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
  expect([0, 12, 15, 16].map(feeOf)).toEqual([0, 3, 3, 4]);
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
  const { gold, food, yuanbao, yuanbaojifen } = GameDataManager.$playerInfo!;
  expect([gold, food, yuanbao, yuanbaojifen]).toEqual([400, 500, 50, 7]);
  const party = ObjectManager.$gameParty;
  expect([party.GetItemNumberById(97), party.GetItemNumberById(5), party.soulCount(3)]).toEqual([0, 2, 0]);
  expect(showRewards).toHaveBeenCalledOnce();
});

it('a purchase is reported with the coins that it took', () => {
  const track = vi.spyOn(services.TADataManager, 'trackDeal');
  const reply = { taskInfo: { id: 'shop', items: [{ id: 5, count: 2 }] } };
  reportPurchase(1, 'gold', 100, { id: 5, name: '金创药', type: 'item' }, reply as unknown as Bought);
  expect(track.mock.calls.map(([event]) => event)).toEqual(['store_buy', 'coin_change', 'item_change']);
  expect(track.mock.calls[1]![1]).toMatchObject({ changeNum: 100, beforeNum: 600, behindNum: 500 });
});
