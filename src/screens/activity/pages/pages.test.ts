import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import '../../../app/popups/TipsLayer';
import { press, serveFiles, settle } from '../../../engine/testing';
import '../../../net/analytics/TADataManager';
import { newGame } from '../../../party/testing';
import { services } from '../../../services';
import { GameDataManager } from '../../../state/GameDataManager';
import { ObjectManager } from '../../../state/ObjectManager';
import type { activity_cell1UI } from '../layouts/activity_cell1UI';
import { UI_Task_Sign_ActivityUI } from '../window/UI_Task_Sign_ActivityUI';
import type { activity_cell_yuekaUI } from './cards/activity_cell_yuekaUI';
import { YueKaController } from './cards/YueKaController';
import { GrowGiftController } from './fund/GrowGiftController';
import type { activity_cell_libaoUI } from './packs/activity_cell_libaoUI';
import { FavorRMBController } from './packs/FavorRMBController';
import { TehuiLiBaoController } from './packs/TehuiLiBaoController';
import { TotalPayRewardsController } from './recharge/TotalPayRewardsController';
import { singleton } from './testing';

const HttpManager: Record<string, ReturnType<typeof vi.fn>> = {};
const setupPay = vi.fn();
const window = { remove: vi.fn(), refreshRedPoint() {}, setGrowGiftState: vi.fn() };
const recharge = vi.fn();
let node: UI_Task_Sign_ActivityUI;

const promises = (data: object) => vi.fn(async () => ({ state: 0, data: structuredClone(data) }));
/** Stands in for a call whose last argument is a callback. */
const tells = (reply: object) =>
  vi.fn((...args: unknown[]) => void (args.at(-1) as (reply: object) => void)({ state: 0, ...structuredClone(reply) }));
/** Ends the purchase begun last, as if the server had credited it. */
const pay = () => setupPay.mock.lastCall![1]();

const rows = () => node.List_daily.cells as activity_cell1UI[];
const written = () =>
  rows().map(({ Text_daily_title_3, Text_get_1, Button_get_2 }) =>
    [Text_daily_title_3.text, Text_get_1.text, Button_get_2.disabled ? '-' : '+'].join(' '),
  );

beforeAll(() => void serveFiles({}));
beforeEach(() => {
  newGame();
  vi.clearAllMocks();
  for (const name of Object.keys(HttpManager)) delete HttpManager[name];
  Object.assign(services, {
    HttpManager,
    Payment: singleton({ setupPay }),
    ActivityController: singleton(window),
    ActivityRedPoint: singleton({ getRedPoint: () => false, clearRedPoint() {} }),
    MenuTopController: singleton({ refreshUserInfo() {} }),
    RechargeController: { show: recharge },
    WebviewBind: { webChannelVersion: () => 0 },
  });
  ObjectManager.$gameMap = { finishTask() {} } as never;
  for (const report of ['trackDeal', 'PayDealSuccessTrue'] as const)
    vi.spyOn(services.TADataManager, report).mockImplementation(() => {});
  node = new UI_Task_Sign_ActivityUI();
});

it('a recharge that is still missing leads to the shop', async () => {
  const tier = (id: number, state: number) => ({ state, reward: { id, name: `满${id}`, number: id, addGold: 1 } });
  const rewards = [tier(1, 2), tier(2, 0), tier(3, 1)];
  HttpManager['getPayRMBActivity'] = promises({ rewards, total: 2, des: '', beginTime: 0, endTime: 0 });
  HttpManager['getPayRMBRewards'] = tells({ data: {} });
  new TotalPayRewardsController(node, '', 7, 'payRMB').show();
  await settle();
  expect(written()).toEqual(['满3 领取 +', '满2 充值 +', '满1 已领取 -']);
  press(rows()[0]!.Button_get_2);
  await settle();
  expect(written()).toEqual(['满2 充值 +', '满1 已领取 -', '满3 已领取 -']);
  press(rows()[0]!.Button_get_2);
  expect(HttpManager['getPayRMBRewards']).toHaveBeenCalledOnce();
  expect(window.remove).toHaveBeenCalledOnce();
  expect(recharge).toHaveBeenCalledOnce();
});

it('marks the pack that was bought, also when the list has changed or the window has closed meanwhile', async () => {
  const pack = (productID: string, state: number) => ({ title: productID, RMB: 30, productID, state, addGold: 1 });
  const offers = (...activityData: object[]) => promises({ activityData, des: '', timeString: '' });
  const page = new FavorRMBController(node, '', 7, 'favorRMB');
  HttpManager['getrmbshop'] = offers(pack('a', 0), pack('b', 1), pack('c', 0));
  page.show();
  await settle();
  expect(written()).toEqual(['a 购买 +', 'c 购买 +', 'b 已购买 -']);
  press(rows()[1]!.Button_get_2);
  HttpManager['getrmbshop'] = offers(pack('c', 0), pack('a', 0), pack('b', 0));
  page.show();
  await settle();
  pay();
  expect(written()).toEqual(['a 购买 +', 'b 购买 +', 'c 已购买 -']);
  press(rows()[0]!.Button_get_2);
  node.destroy();
  expect(pay).not.toThrow();
});

it('the fund opens rows by the leader’s level, and is not drawn over another page', async () => {
  const row = (id: number, number: number) => ({ id, number, addGold: 1 });
  const fund = { price: 68, productID: 'fund', rewardsData: [row(3, 50), row(1, 1), null, row(2, 1)] };
  HttpManager['getGrowGiftData'] = promises({ ...fund, isBuy: false, rewardRecords: {} });
  HttpManager['getGrowGiftRewardData'] = tells({ data: { yuanbao: 55 } });
  const page = new GrowGiftController(node, '', 7, 'growGift');
  page.show();
  await settle();
  expect(written().map((text) => text.slice(-5))).toEqual(['领 取 -', '领 取 -', '领 取 -']);
  const banner = () => node.bannerBG.getChildAt(0) as unknown as Record<'Button_exchange', { clicked(): void }>;
  press(banner().Button_exchange);
  HttpManager['getGrowGiftData'] = promises({ ...fund, isBuy: true, rewardRecords: { 1: true } });
  pay();
  await settle();
  expect(written()).toEqual(['明月达到1级 领 取 +', '明月达到50级 领 取 -', '明月达到1级 已领取 -']);
  press(rows()[0]!.Button_get_2);
  await settle();
  expect([written().length, GameDataManager.$playerInfo.yuanbao]).toEqual([3, 55]);
  expect(window.setGrowGiftState.mock.lastCall![0]).toMatchObject({
    isBuy: true,
    rewardsData: [{ id: 3, state: 0 }, { state: 2 }, { state: 2 }],
  });

  node.bannerBG.destroyChildren();
  pay();
  await settle();
  expect(node.bannerBG.numChildren).toBe(0);
});

it('special offers go on to the next pack, also when it is shown already, and end with the last', async () => {
  const pack = (title: string, state: number) => ({ title, note: '', image: '', RMB: 6, productID: title, state });
  const offers = (...states: number[]) => {
    const acitvityData = states.map((state, index) => pack('一二三四'[index]!, state));
    return tells({ data: { timeString: '', acitvityData } });
  };
  HttpManager['getTeHuiLiBao'] = offers(1, 0, 0, 0);
  const page = new TehuiLiBaoController(node, '', 7, 'tehuilibao');
  page.show();
  await settle();
  const view = () => node.bannerBG.getChildAt(0) as unknown as activity_cell_libaoUI;
  const seen = () => [view().Text_tips_consumeRanking_1.text, view().image_bg_1.Button_get.disabled];
  const steps = [seen()];
  press(view().image_bg_1.Button_get);
  HttpManager['getTeHuiLiBao'] = offers(1, 1, 0, 0);
  page.show();
  await settle();
  pay();
  steps.push(seen());
  for (let purchase = 0; purchase < 2; purchase++) {
    press(view().image_bg_1.Button_get);
    pay();
    steps.push(seen());
  }
  expect(steps).toEqual([
    ['二', false],
    ['三', false],
    ['四', false],
    ['四', true],
  ]);
});

it('a month card is bought, claimed and shown by its kind', async () => {
  const day = (state: number) => ({ data: { addGold: 1 }, state });
  const card = { price: 30, productName: '月卡', productID: 'card' };
  HttpManager['getyuekaactivity'] = tells({ ...card, isBuy: false, currentDay: 0, data: [day(0), day(0), day(0)] });
  HttpManager['getyuekarewards'] = tells({ data: {} });
  new YueKaController(node, '', 7, 'yuekaActivity').show();
  await settle();
  const view = () => node.bannerBG.getChildAt(0) as unknown as activity_cell_yuekaUI;
  const seen = () => {
    const { Text_tips_leftdays, Text_get, Button_get } = view().scroll;
    return [Text_tips_leftdays.text, Text_get.text, Button_get.disabled];
  };
  expect(seen()).toEqual(['未激活', '30元购买', false]);
  press(view().Button_award);
  await settle();
  press(view().scroll.Button_get);
  HttpManager['getyuekaactivity'] = tells({ ...card, isBuy: true, currentDay: 1, data: [day(0), day(1), day(0)] });
  pay();
  await settle();
  expect(HttpManager['getyuekaactivity'].mock.lastCall!.slice(0, 2)).toEqual([7, 2]);
  expect([view().Button_award.selected, seen()]).toEqual([true, ['剩余天数：1', '领取', false]]);
  press(view().scroll.Button_get);
  await settle();
  expect([seen(), HttpManager['getyuekarewards'].mock.lastCall!.slice(0, 2)]).toEqual([
    ['剩余天数：1', '已领取', true],
    [7, 2],
  ]);
});
