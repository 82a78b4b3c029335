/** Pages that show a place of their own: wheels, shops, and the hall of the ranks. */
import { afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { TipsLayer } from '../../../app/popups/TipsLayer';
import { advance, press, serveFiles, settle, useTestClock } from '../../../engine/testing';
import '../../../net/analytics/TADataManager';
import { tellLoginEnd } from '../../../net/transport/endLogin';
import { newGame } from '../../../party/testing';
import { services } from '../../../services';
import { GameDataManager } from '../../../state/GameDataManager';
import { itemIds } from '../../../state/ids';
import { ObjectManager } from '../../../state/ObjectManager';
import { UI_Task_Sign_ActivityUI } from '../window/UI_Task_Sign_ActivityUI';
import type { activity_banner_vipUI } from './ranks/activity_banner_vipUI';
import type { activity_cell_vipUI } from './ranks/activity_cell_vipUI';
import { VipGiftsController } from './ranks/VipGiftsController';
import type { activity_banner_zhekouUI } from './shops/activity_banner_zhekouUI';
import { ZhekouShopController } from './shops/ZhekouShopController';
import { singleton } from './testing';
import type { activity_cell_zhuanpanUI } from './wheel/activity_cell_zhuanpanUI';
import { LuckyTableController } from './wheel/LuckyTableController';

const HttpManager: Record<string, ReturnType<typeof vi.fn>> = {};
const finishTask = vi.fn();
const report = vi.fn();
let node: UI_Task_Sign_ActivityUI;
let endClock: () => void;

const answers = (reply: object) => vi.fn(async () => ({ state: 0, ...structuredClone(reply) }));
const page = <View>() => node.bannerBG.getChildAt(0) as unknown as View;
const owned = (item: number) => ObjectManager.$gameParty.GetItemNumberById(item);

beforeAll(() => void serveFiles({}));
beforeEach(() => {
  newGame();
  vi.clearAllMocks();
  endClock = useTestClock();
  Object.assign(services, {
    HttpManager,
    ActivityRedPoint: singleton({ getRedPoint: () => false }),
    MenuTopController: singleton({ refreshUserInfo() {} }),
  });
  ObjectManager.$gameMap = { finishTask, requestRefresh() {} } as never;
  vi.spyOn(services.TADataManager, 'trackDeal').mockImplementation(report);
  node = new UI_Task_Sign_ActivityUI();
});
afterEach(() => endClock());

const reported = () =>
  report.mock.calls.map(([event, { coinNum, beforeNum, behindNum }]) => [event, coinNum ?? [beforeNum, behindNum]]);

async function openWheel(): Promise<() => activity_cell_zhuanpanUI> {
  const rewardsData = [{ addGold: 5 }, { souls: [{ id: 2, count: 3 }], addFood: 1 }];
  const run = { des: '', beginTime: 0, endTime: 0, maxCount: 50, count: 2 };
  HttpManager['getLuckyTurnTableActivityData'] = answers({ rewardsData, ...run });
  new LuckyTableController(node, '元宝转盘', 'yuanbao', 7, 'luckyTurnTableYuanbao').show();
  await settle();
  return page<activity_cell_zhuanpanUI>;
}

it('a draw is paid at once and rewarded when the pointer rests, whatever has become of the window', async () => {
  GameDataManager.$playerInfo.yuanbao = 1000;
  ObjectManager.$gameParty.resetOneItem(itemIds.wheelTicket, 1);
  const view = await openWheel();
  const { Text_spend_turnOne, Text_spend_turnTen, Text_playCount, Text_jiangquan_ybzp, image_zhiZhen } = view();
  const seen = () => [
    Text_spend_turnOne.Text_price.text,
    Text_spend_turnTen.Text_price.text,
    Text_playCount.text,
    Text_jiangquan_ybzp.Text_price.text,
  ];
  expect(seen()).toEqual(['1', '900', '剩余次数:48', '1']);

  const taskInfo = { items: [{ id: itemIds.wheelChest, count: 1 }] };
  const playerItems = [{ type: 'item', itemID: itemIds.wheelTicket, count: 0 }];
  const draw = answers({ data: { productIDs: [12], yuanBaoReward: 5000, gold: 9, playerItems, taskInfo } });
  HttpManager['getLuckyTurnTableRewards'] = draw;
  press(view().Button_turnOne);
  press(view().Button_turnTen);
  await settle();
  press(view().Button_turnTen);
  expect([draw.mock.calls, seen()]).toEqual([[[7, 1]], ['100', '900', '剩余次数:47', '0']]);
  // A total that is missing in the reply stays as it was.
  expect([GameDataManager.$playerInfo.yuanbao, GameDataManager.$playerInfo.gold]).toEqual([1000, 9]);

  advance(2900);
  expect([finishTask.mock.calls.length, image_zhiZhen.rotation > 1760]).toEqual([0, true]);
  node.destroy();
  // The player has spent coins while the pointer turned.
  GameDataManager.$playerInfo.gold = 4;
  finishTask.mockImplementationOnce(() => ObjectManager.$gameParty.resetOneItem(itemIds.wheelChest, 5000));
  advance(200);
  expect(finishTask.mock.calls).toMatchObject([
    [{ data: { gold: 4, taskInfo: { items: [{ count: 5000 }] } } }, '转盘'],
  ]);
  expect([owned(itemIds.wheelTicket), owned(itemIds.wheelChest), reported()]).toEqual([0, 0, [['draw_hero', 1000]]]);
});

it('after a refused draw the next press asks again, and tells what it costs', async () => {
  GameDataManager.$playerInfo.yuanbao = 1000;
  const view = await openWheel();
  HttpManager['getLuckyTurnTableRewards'] = vi.fn(async () => ({ state: 1, data: '元宝不足' }));
  press(view().Button_turnTen);
  expect(view().Button_turnTen.disabled).toBe(true);
  await settle();
  expect([view().Button_turnTen.disabled, view().Text_playCount.text]).toEqual([false, '剩余次数:48']);
  HttpManager['getLuckyTurnTableRewards'] = answers({ data: { productIDs: [1], yuanbao: 100, gold: 0 } });
  press(view().Button_turnTen);
  await settle();
  expect(reported()).toEqual([
    ['coin_change', [1000, 100]],
    ['draw_hero', 900],
  ]);
  advance(3100);
  expect([view().Button_turnTen.disabled, view().image_zhiZhen.rotation]).toEqual([false, 1440]);

  press(view().Button_turnTen);
  await settle();
  tellLoginEnd();
  advance(3100);
  expect(finishTask).toHaveBeenCalledOnce();
});

it.each([
  ['zhekouShop', ['30', '20'], ['store_buy', 'coin_change']],
  ['shopActivity', ['20'], []],
] as const)('%s asks before it sells, up to the limit', async (type, prices, events) => {
  const ware = { id: 4, itemID: 71, type: 'item', count: 5, price: 20, originalPrice: 30, discount: '7折' };
  HttpManager['getActivityShopData'] = answers({
    data: { shopData: [{ ...ware, buyCount: 1, maxCount: 2 }], beginTime: 0, endTime: 0 },
  });
  const buy = vi.fn((_activity, _id, answered) => answered({ state: 0, data: {} }));
  HttpManager['buyitemActivityShop'] = buy;
  const ask = vi.spyOn(TipsLayer.getInstance(), 'showConfirmDialog').mockImplementation(() => {});
  new ZhekouShopController(node, '商店', 7, type).show();
  await settle();
  const card = () => page<activity_banner_zhekouUI>().List_shop.cells[0]!;
  const { Text_goldNumber, Text_discount } = card();
  expect([Text_goldNumber, Text_discount].filter(({ visible }) => visible).map(({ text }) => text)).toEqual(prices);

  press(card().Button_buy_1);
  expect(buy).not.toHaveBeenCalled();
  (ask.mock.lastCall![1] as () => void)();
  await settle();
  expect([card().Text_number_01.text, card().image_sold.visible, card().Button_buy_1.disabled]).toEqual([
    '2/2',
    true,
    true,
  ]);
  expect([finishTask.mock.lastCall![1], report.mock.calls.map(([event]) => event)]).toEqual(['折扣商店商品7', events]);
});

it('a pack is marked as bought on the level where it was pressed, and the arrows go round', async () => {
  const rank = (viplevel: number, isBuy: number) => ({
    vipRewards: { id: viplevel + 1, viplevel, yuanbao: 100, addGold: 1 },
    vipDes: [{ title: '战斗经验', message: `+${viplevel}%` }],
    isBuy,
  });
  Object.assign(GameDataManager.$playerInfo, { vip_lv: 1, vip_EXP: 3 });
  HttpManager['getviprewardsdata'] = answers({ data: { vipRewardsData: [rank(0, 2), rank(1, 1), rank(2, 0)] } });
  let answer = (_reply: object) => {};
  HttpManager['buyviprewards'] = vi.fn(
    () =>
      new Promise((answered) => {
        answer = answered;
      }),
  );
  new VipGiftsController(node, '', -1, 'vipReward').show();
  await settle();
  const view = node.image_daily_bg.getChildAt(0) as unknown as activity_cell_vipUI;
  const seen = () => [view.Text_left_title.text, view.Text_buy.text, view.Button_buy.disabled];
  const { Text_exp, Text_tips } = page<activity_banner_vipUI>();
  expect([Text_exp.text, Text_tips.text, view.Text_price_1_1.Text_price.text]).toEqual([
    '3/4',
    '再充值 1 经验可升级',
    '334',
  ]);
  press(view.Button_buy);
  const steps = [seen()];
  press(view.Button_right);
  answer({ state: 0, data: {} });
  await settle();
  steps.push(seen());
  press(view.Button_right);
  steps.push(seen());
  press(view.Button_left);
  press(view.Button_left);
  steps.push(seen());
  expect(steps).toEqual([
    ['公士特权', '购 买', false],
    ['上造特权', '购 买', true],
    ['布衣特权', '已 购', true],
    ['公士特权', '已 购', true],
  ]);

  // The list may lack the player's level. Behind the highest level there is none to pay for.
  for (const [vip_lv, vip_EXP, words] of [
    [14, 30_000, '再充值 2768 经验可升级'],
    [17, 70_000, '已满级'],
  ] as const) {
    Object.assign(GameDataManager.$playerInfo, { vip_lv, vip_EXP });
    new VipGiftsController(node, '', -1, 'vipReward').show();
    await settle();
    expect(page<activity_banner_vipUI>().Text_tips.text).toBe(words);
  }
});
