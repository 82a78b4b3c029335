import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { TipsLayer } from '../../app/popups/TipsLayer';
import { stage } from '../../engine/index';
import { press, serveFiles, settle } from '../../engine/testing';
import '../../net/analytics/TADataManager';
import { newGame } from '../../party/testing';
import { services } from '../../services';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import { BoxRewardsLayer } from './daily/BoxRewardsLayer';
import { EveryDayController } from './daily/EveryDayController';
import type { activity_bannerUI } from './layouts/activity_bannerUI';
import type { activity_cellUI } from './layouts/activity_cellUI';
import { ExtensionController } from './referral/ExtensionController';
import { SignController } from './sign/SignController';
import { UI_Task_Sign_ActivityUI } from './window/UI_Task_Sign_ActivityUI';

const TOKEN = 179;
const HttpManager: Record<string, ReturnType<typeof vi.fn>> = {};
const finishTask = vi.fn();
const clearRedPoint = vi.fn();
let node: UI_Task_Sign_ActivityUI;

const singleton = (instance: object) => ({ getInstance: () => instance });
const done = (data: object = {}) => vi.fn(async () => ({ state: 0, data }));
/** Stands in for a call whose last argument is a callback. */
const tells = (reply: { state: number; data: unknown }) =>
  vi.fn((...args: unknown[]) => void (args.at(-1) as (reply: unknown) => void)(reply));

beforeAll(() => void serveFiles({}));
beforeEach(() => {
  newGame();
  vi.clearAllMocks();
  for (const name of Object.keys(HttpManager)) delete HttpManager[name];
  Object.assign(services, {
    HttpManager,
    ActivityRedPoint: singleton({ clearRedPoint }),
    ActivityController: singleton({ refreshRedPoint() {} }),
  });
  ObjectManager.$gameMap = { finishTask, requestRefresh() {} } as never;
  vi.spyOn(services.TADataManager, 'trackDeal').mockImplementation(() => {});
  node = new UI_Task_Sign_ActivityUI();
});

it('a claimed task brings points, with which the next box opens at once', async () => {
  const usual = { note: '', reward: '活跃 +15', number: 5, currentCount: 7, addGold: 10 };
  const task = (id: number, state: number) => ({ ...usual, id, state, name: `任务${id}` });
  Object.assign(HttpManager, {
    getdailyactivitydata: done({
      dailyValue: 10,
      dailyData: [task(1, 2), task(2, 0), task(3, 1)],
      dailyBoxArray: [
        { id: 1, activeValue: 20, state: 0, addGold: 1 },
        { id: 2, activeValue: 40, state: 0, addGold: 1 },
      ],
    }),
    receivedailyactivit: done(),
    receivedailyactivitybox: done(),
  });
  new EveryDayController(node, '每日活动').show();
  await settle();
  const banner = node.bannerBG.children[0] as activity_bannerUI;
  const titles = () => (node.List_daily.cells as activity_cellUI[]).map((cell) => cell.Text_daily_title.text);
  const [first, second] = banner.List_box.cells;
  expect([banner.Text_progressNumber.text, titles()]).toEqual(['10/40', ['任务3(5/5)', '任务2(5/5)', '任务1(5/5)']]);

  press(first!.Button_box);
  expect(stage.children.some((layer) => layer instanceof BoxRewardsLayer)).toBe(true);
  press((node.List_daily.cells as activity_cellUI[])[0]!.Button_get);
  await settle();
  expect([HttpManager['receivedailyactivit']!.mock.calls, banner.Text_progressNumber.text]).toEqual([[[3]], '25/40']);
  expect(titles()[0]).toBe('任务2(5/5)');

  press(first!.Button_box);
  press(second!.Button_box);
  await settle();
  expect(HttpManager['receivedailyactivitybox']!.mock.calls).toEqual([[1]]);
  expect(first!.Button_box.selected).toBe(true);
  expect(clearRedPoint).toHaveBeenCalledTimes(2);
  expect(finishTask).toHaveBeenCalledTimes(2);
});

it('signs in for today without asking, and names the price of a missed day', async () => {
  const month = (signInIndex: number, signed: number) => ({
    dayIndex: 4,
    signInIndex,
    price: 30,
    rewardsData: Array.from({ length: 31 }, (_, index) => ({ vip: 0, addGold: 1, signOn: index < signed })),
  });
  const asked = vi.spyOn(TipsLayer.getInstance(), 'showConfirmDialog').mockImplementation((_, yes) => yes?.());
  Object.assign(HttpManager, { getsigndata: done(month(2, 1)), signon: tells({ state: 0, data: {} }) });
  const pages = SignController.getInstance();
  pages.init(node);
  await pages.displaySignActivity();
  const { Panel_sign: panel } = node;
  const counters = () => [panel.Text_sign_2.text, panel.Text_sign_3.text, panel.Button_sign_1.disabled];
  expect(counters()).toEqual(['1', '3', true]);

  HttpManager['getsigndata'] = done(month(2, 2));
  panel.List_guide_sign_list_parent.clickHandler!(1);
  await settle();
  expect([asked.mock.calls.length, counters()]).toEqual([0, ['2', '2', false]]);

  press(panel.Button_sign_1);
  ObjectManager.$gameParty.resetOneItem(TOKEN, 1);
  HttpManager['signon'] = tells({ state: 0, data: { consumeItemData: { itemID: TOKEN, count: 0 } } });
  press(panel.Button_sign_1);
  expect(asked.mock.calls.map(([question]) => question)).toEqual([
    '是否花费30元宝补益第3日',
    '是否花费1补签令补益第3日',
  ]);
  expect(ObjectManager.$gameParty.GetItemNumberById(TOKEN)).toBe(0);

  GameDataManager.$playerInfo.yuanbao = 30;
  HttpManager['signon'] = tells({ state: 0, data: { yuanbao: 0 } });
  press(panel.Button_sign_1);
  expect(GameDataManager.$playerInfo.yuanbao).toBe(0);
});

it('a newcomer enters one code, and a promoter sees what his friends have reached', () => {
  const level = vi.spyOn(ObjectManager.$gameActors, 'getActorLevel').mockReturnValue(39);
  Object.assign(HttpManager, {
    getCpsState: tells({ state: 0, data: { uid: 0, rewards: [{ addGold: 1 }] } }),
    getCpsCode: tells({ state: 0, data: { count: 3, code: 'KX22', serverName: '桃园结义' } }),
    getOldPlayerRewardsData: tells({
      state: 0,
      data: { rewards: [{ id: 1, type: 1, state: 0, note: '', receiveCount: 12_000, count: 50_000 }] },
    }),
  });
  const pages = ExtensionController.getInstance();
  const { Panel_extension: panel } = node;
  const gift = panel.Panel_newPlayerExtension;
  pages.init(node);
  pages.displayExtensionActivity();
  press(gift.Button_duiHuan);
  expect(gift.visible).toBe(true);
  expect(gift.image_bg_1.visible).toBe(false);
  expect(gift.image_getGift_bg.visible).toBe(true);
  HttpManager['getCpsState'] = tells({ state: 0, data: { uid: 10_001, rewards: [{ addGold: 1 }] } });
  pages.displayExtensionActivity();
  expect([gift.image_bg_1.visible, gift.Text_exchange_duiHuanMa.text, gift.Button_duiHuan.disabled]).toEqual([
    true,
    '已领取',
    true,
  ]);

  level.mockReturnValue(40);
  pages.displayExtensionActivity();
  const [row] = panel.List_oldPlayerReward.cells;
  expect([gift.visible, panel.Text_tips_1.text, row!.Text_Process_Count_1.text]).toEqual([
    false,
    '累计推广3位小伙伴',
    '12K/50K',
  ]);
});
