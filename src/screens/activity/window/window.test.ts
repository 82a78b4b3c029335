import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import '../../../app/popups/TipsLayer';
import { stage } from '../../../engine/index';
import { serveFiles, settle } from '../../../engine/testing';
import type { ActivityEntry, ActivityType } from '../../../net/routes/activities';
import { newGame } from '../../../party/testing';
import { services } from '../../../services';
import { Functions } from '../../../state/Functions';
import '../../../tactics/Const';
import { RechargeLayer } from '../../pay/shop/RechargeLayer';
import { PageController } from '../pages/PageController';
import { type ActivityPage, addPage, addUsualPage } from '../pages/pageTable';
import { ActivityBase } from './ActivityBase';
import { ActivityController } from './ActivityController';
import { ActivityRedPoint } from './ActivityRedPoint';
import type { UI_Task_Sign_ActivityUI } from './UI_Task_Sign_ActivityUI';

const dots = ActivityRedPoint.getInstance();
const activities = ActivityController.getInstance();
const made: string[] = [];
const shown: string[] = [];
let isOpen = true;

class Page implements ActivityPage {
  constructor(
    readonly _activityType: ActivityType,
    readonly _activityID: number,
  ) {
    made.push(_activityType);
  }
  show(): void {
    shown.push(this._activityType);
  }
}

const entry = (type: ActivityType, activityID: number): ActivityEntry => ({
  type,
  activityID,
  name: type,
  isOver: false,
});
const running = {
  normalState: [entry('tehuilibao', 1), entry('vipReward', 2), entry('giftCode', 3), entry('growGift', 4)],
  luckyTurnTableState: [entry('luckyTurnTableGold', 5)],
  RMBState: [entry('payRMB', 6), entry('danchong', 7)],
  RankState: [],
};
const allactivitystateNew = vi.fn(async () => ({ state: 0, data: running }));
const singleton = (instance: object) => ({ getInstance: () => instance });

async function open(): Promise<UI_Task_Sign_ActivityUI> {
  activities.show();
  await settle();
  return stage.children.find((layer) => layer instanceof ActivityBase)!.getNode();
}

beforeAll(() => {
  serveFiles({});
  for (const type of running.normalState.concat(running.luckyTurnTableState, running.RMBState).map(({ type }) => type))
    addPage(type, (_panel, _title, { activityID }) => new Page(type, activityID));
});
beforeEach(() => {
  newGame();
  isOpen = true;
  vi.spyOn(Functions, 'getConfigValue').mockImplementation(
    ((name: string) => name === 'redpointkaiqi' && isOpen) as never,
  );
  Object.assign(services, {
    HttpManager: { allactivitystateNew, removeredpoint: vi.fn() },
    MainMenuController: singleton({ showActivityRedPoint: () => {}, showLiBaoRedPoint: () => {} }),
  });
  activities.remove();
  dots['_activityRedPoint'].clear();
  made.length = shown.length = 0;
});

const rewards = (count: number) => ({ rewards: Array(count).fill(1) });

it('counts rewards down, and lets other dots go at once', () => {
  const left = vi.fn();
  dots.setData({ type: 'sevenDays', activityID: 9, data: rewards(2) });
  dots.setData({ type: 'vipReward', activityID: 2, data: { show: true } });
  dots.clearRedPoint('sevenDays', 9, left);
  expect([left.mock.calls.length, dots.getRedPointCount()]).toEqual([0, 2]);
  dots.clearRedPoint('sevenDays', 9, left);
  dots.clearRedPoint('vipReward', 2, left);
  expect([left.mock.calls.length, dots.getRedPointCount()]).toEqual([2, 0]);
});

it('knows whose dot belongs to which tab and badge', () => {
  const lit = () => [
    dots.getActivityRedPoint(),
    dots.getEveryDayRedPoint(),
    dots.getSignRedPoint(),
    dots.getRedPointCount(),
    dots.getLibaoRedPointCount(),
  ];
  dots.setData({ type: 'sign', activityID: -1, data: { show: true } });
  expect(lit()).toEqual([false, false, true, 1, 0]);
  dots.setData({ type: 'dailyActivity', activityID: -1, data: rewards(3) });
  expect(lit()).toEqual([false, true, true, 2, 0]);
  dots.setData({ type: 'tehuilibao', activityID: 1, data: { show: true } });
  expect(lit()).toEqual([true, true, true, 2, 1]);
  dots['_activityRedPoint'].clear();
  isOpen = false;
  dots.setData({ type: 'sign', activityID: -1, data: { show: true } });
  expect(lit()).toEqual([false, false, false, 0, 0]);
});

it('lists one activity of each group, and lights it for the others without making their pages', async () => {
  dots.setData({ type: 'danchong', activityID: 7, data: { show: true } });
  activities.getSpecialActivityType('giftCode');
  const window = await open();
  const cells = window.List_btn_activities.cells;
  const names = ['vipReward', 'luckyTurnTableGold', 'payRMB', 'giftCode', 'growGift'];
  expect(cells.map((cell) => cell.Text_name_activities.text)).toEqual(names);
  expect(cells.map((cell) => cell.image_point_activities.visible)).toEqual([false, false, true, false, false]);
  expect([made, shown]).toEqual([names, ['giftCode']]);

  window.List_btn_activities.clickHandler!(2);
  const strip = window.activity_merge_list;
  expect(strip.cells.map((cell) => cell.activity_merge_item.label)).toEqual(['payRMB', 'danchong']);
  expect(strip.cells.map((cell) => cell.merge_red_point.visible)).toEqual([false, true]);
  strip.clickHandler!(1);
  dots.clearRedPoint('danchong', 7, () => activities.refreshRedPoint());
  expect([cells[2]!.image_point_activities.visible, strip.cells[1]!.merge_red_point.visible]).toEqual([false, false]);
  expect([made.length, shown]).toEqual([7, ['giftCode', 'payRMB', 'danchong']]);
});

it('stays on the tab that was chosen before the list came, and begins with the first one again', async () => {
  activities.show();
  const window = stage.children.find((layer) => layer instanceof ActivityBase)!;
  window.clickMenu(2);
  await settle();
  expect([window.getNode().Panel_daily.visible, shown]).toEqual([false, []]);
  activities.remove();
  expect((await open()).Panel_daily.visible).toBe(true);
});

it('leads from the recharge shop to the month cards, also when the shop was opened from another page', async () => {
  const cards = { ...entry('giftCode', 8), name: '月卡' };
  const reply = { state: 0, data: { ...running, normalState: [...running.normalState, cards] } };
  allactivitystateNew.mockResolvedValueOnce(reply).mockResolvedValueOnce(reply);
  await open();
  new RechargeLayer([], null, null)['ui'].image_bg_YueKa.clicked({ stopPropagation() {} });
  await settle();
  expect(shown).toEqual(['vipReward', 'giftCode']);
});

it('drops an answer that comes after its window has closed', async () => {
  activities.show();
  activities.remove();
  await settle();
  expect([activities.isVisible(), made]).toEqual([false, []]);
});

it('draws no page whose answer comes after the player has turned to another one', async () => {
  const answers: (() => void)[] = [];
  const drawn: string[] = [];
  class LatePage extends PageController {
    override show(): void {
      const reply = { state: 0 as const, data: null };
      this.load(
        () => new Promise<typeof reply>((answered) => void answers.push(() => answered(reply))),
        () => drawn.push(this._activityType),
      );
    }
  }
  const types = ['sevenDays', 'holidayExchange'] as const;
  for (const type of types) addUsualPage(type, LatePage);
  const normalState = [entry('vipReward', 2), ...types.map((type, index) => entry(type, 9 + index))];
  allactivitystateNew.mockResolvedValueOnce({ state: 0, data: { ...running, normalState } });
  const { List_btn_activities: menu } = await open();
  for (const place of [3, 4]) menu.clickHandler!(place);
  for (const answer of answers.reverse()) answer();
  await settle();
  expect(drawn).toEqual(['holidayExchange']);
});

it('books a claim on the rows that the player saw, also when he turns back to the page before a lost reply comes', async () => {
  const reply = { state: 0 as const, data: null };
  const events: string[] = [];
  const answers: ((given: typeof reply) => void)[] = [];
  class Page extends PageController {
    override show(): void {
      this.load(
        async () => reply,
        () => events.push('loaded'),
      );
    }
    take(): void {
      this.claim(
        () => new Promise<typeof reply>((answered) => void answers.push(answered)),
        () => events.push('claimed'),
      );
    }
  }
  const page = new Page({ destroyed: false } as never, '');
  page.take();
  page.show();
  await settle();
  answers[0]!(reply);
  await settle();
  expect(events).toEqual(['claimed', 'loaded']);
});
