import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { settle } from '../../engine/testing';
import type { RechargeTier } from '../../net/routes/activityPages';
import { answerRequests, type Scripted, type SentRequest } from '../../net/testing';
import { newGame } from '../../party/testing';
import { services } from '../../services';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import { NewFirstPayController } from './offer/NewFirstPayController';
import { Payment } from './Payment';
import { RechargeController } from './shop/RechargeController';
import { RechargeLayer } from './shop/RechargeLayer';

const pack = (price: number) => ({
  productID: `p${price}`,
  message: '',
  price,
  gold: price * 10,
  extra: 5,
  isFirstBuy: true,
  steamshopID: 1,
});
let replies: Record<string, Scripted>;
let requests: SentRequest[];

beforeEach(() => {
  newGame();
  vi.spyOn(console, 'log').mockImplementation(() => {});
  replies = {};
  requests = answerRequests(({ address }) => replies[address.replace('http://game/', '')] ?? { state: 0, data: {} });
  Object.assign(GameDataManager.$playerInfo, { vip_lv: 0, vip_EXP: 0, yuanbao: 100 });
});
afterEach(() => vi.restoreAllMocks());

it.each([
  [0, 0, '0/2', 0, false],
  [14, 16384, '16384/32768', 0.5, false],
  [15, 24444, '24444/48888', 0.5, false],
  [16, 0, '0/65888', 0, false],
  [17, 70000, '70000/65888', 1, true],
])('the scale at VIP %i with %i points', (vip_lv, vip_EXP, words, share, isHighest) => {
  Object.assign(GameDataManager.$playerInfo, { vip_lv, vip_EXP });
  const layer = new RechargeLayer([], null, null);
  layer.drawVip();
  const { Text_exp, ProgressBar_1, image_manji } = layer['ui'];
  expect([Text_exp.text, ProgressBar_1.value, image_manji.visible]).toEqual([words, share, isHighest]);
});

it('a pack loses its mark with its first purchase, which is reported with what it brought', () => {
  const packs = [pack(6), pack(30)];
  const layer = new RechargeLayer(packs, null, null);
  const setupPay = vi.spyOn(Payment.getInstance(), 'setupPay').mockImplementation(() => {});
  const track = vi.spyOn(services.TADataManager, 'trackDeal');
  const { List_1 } = layer['ui'];
  layer.onEnable();
  List_1.selectedIndex = 1;
  expect([setupPay.mock.calls[0]![0], List_1.selectedIndex]).toEqual([packs[1], -1]);
  GameDataManager.$playerInfo.yuanbao = 405;
  setupPay.mock.calls[0]![1]();
  expect(packs.map(({ isFirstBuy }) => isFirstBuy)).toEqual([true, false]);
  expect(track.mock.calls).toEqual([
    ['coin_change', expect.objectContaining({ changeNum: 305, beforeNum: 100, reason: '充值明细-30' })],
  ]);
});

it('a closed shop lets go of its pictures, but stays for the end of a purchase', async () => {
  replies['game/shoplist'] = { state: 0, data: [pack(6)] };
  vi.spyOn(Payment.getInstance(), 'setupPay').mockImplementation(() => {});
  const isGone = async (buys: boolean) => {
    await RechargeController.show();
    const layer = RechargeController['_rechageLayer']!;
    if (buys) layer['ui'].List_1.selectedIndex = 0;
    RechargeController.remove();
    return layer.destroyed;
  };
  expect([await isGone(false), await isGone(true)]).toEqual([true, false]);
});

it('cards tell their days, and scripts which ones the player holds', async () => {
  const yueka = [
    { productID: 'a.yueka1', price: 30 },
    { productID: 'a.yueka2', price: 68 },
  ];
  const cards = { state: 0, data: { yueka, playerData: [{ productID: 'a.yueka1', day: 0 }] } } as const;
  const now = 1_700_000_000_000;
  const ticket = { state: 0, data: { localDateStamp: now, monthCard: { endtime: now + 36 * 3_600_000 } } } as const;
  const layer = new RechargeLayer([], ticket, cards as never);
  layer.onEnable();
  const { Text_leftdays_YueKa, Text_price_ZhiZunYueKa, Text_leftdays_liangpiao } = layer['ui'];
  const texts = [Text_leftdays_YueKa, Text_price_ZhiZunYueKa, Text_leftdays_liangpiao].map(({ text }) => text);
  expect(texts).toEqual(['未激活', '68元', '余1天']);

  expect(RechargeController.getYueKaIsInExpiration(1)).toBe(false);
  replies['yueka/getplayeryuekadetail'] = cards;
  await RechargeController.getYueKaData();
  expect([1, 2, 3].map(RechargeController.getYueKaIsInExpiration)).toEqual([true, false, false]);
});

it('a claimed row goes to the end, and one that lacks money leads to the shop', async () => {
  const row = (id: number, state: number): RechargeTier => ({ state, reward: { id, name: `${id}`, number: 100 * id } });
  const finishTask = vi.fn();
  Object.assign(ObjectManager.$gameMap, { finishTask });
  Object.assign(services, { MainMenuController: { getInstance: () => ({ setFirstPayState: vi.fn() }) } });
  const shop = vi.spyOn(services.RechargeController, 'show').mockResolvedValue();
  replies['activity/getfirstpayrmbactivity'] = { state: 0, data: { rewards: [{ state: 2, reward: { id: 1 } }] } };
  replies['activity/getpayrmbactivityid'] = { state: 0, data: { activityID: 9 } };
  replies['activity/getpayrmbactivity'] = {
    state: 0,
    data: { total: 250, rewards: [row(1, 2), row(3, 0), row(2, 1), row(4, 1)] },
  };
  const controller = NewFirstPayController.getInstance();
  controller.show();
  for (let turn = 0; turn < 6; turn++) await settle();
  const layer = controller._newFirstPayLayer!;
  const order = () => layer.rows.map(({ reward }) => reward.id);
  expect(order()).toEqual([2, 4, 3, 1]);
  // Both are pressed before the first reply comes.
  layer.rows.slice(0, 2).forEach((ready, index) => controller.receiveTotalRewards(ready, index, 1));
  for (let turn = 0; turn < 3; turn++) await settle();
  expect(requests.at(-1)!.body).toMatchObject({ activityID: 9, id: 4 });
  expect([order()[0], layer.rows.map(({ state }) => state)]).toEqual([3, [0, 2, 2, 2]]);
  expect(finishTask.mock.calls.map(([, reason]) => reason)).toEqual(Array(2).fill('领取累计充值奖励9'));
  controller.receiveTotalRewards(layer.rows[0]!, 0, 0);
  expect([controller._newFirstPayLayer, shop.mock.calls.length]).toEqual([null, 1]);
});
