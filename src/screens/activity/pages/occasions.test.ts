/** Rankings, the holiday stall, gift codes, and rewards that open level by level. */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import '../../../app/popups/TipsLayer';
import { press, serveFiles, settle } from '../../../engine/testing';
import '../../../net/analytics/TADataManager';
import { newGame } from '../../../party/testing';
import { services } from '../../../services';
import { ObjectManager } from '../../../state/ObjectManager';
import type { activity_cell1UI } from '../layouts/activity_cell1UI';
import type { activity_cellUI } from '../layouts/activity_cellUI';
import { UI_Task_Sign_ActivityUI } from '../window/UI_Task_Sign_ActivityUI';
import type { activity_cell_exchangeUI } from './exchange/activity_cell_exchangeUI';
import { HolidayExchangeController } from './exchange/HolidayExchangeController';
import type { activity_cell_giftscodeUI } from './gifts/activity_cell_giftscodeUI';
import { GiftCountController } from './gifts/GiftCountController';
import { GiftsCodeController } from './gifts/GiftsCodeController';
import { AwardRow } from './rankings/AwardRow';
import type { activity_cell_rankingUI } from './rankings/activity_cell_rankingUI';
import type { KindCode } from './rankings/kinds';
import { RankingLayer } from './rankings/RankingLayer';
import { RankRow } from './rankings/RankRow';
import { singleton } from './testing';
import { QiYaoController } from './visits/QiYaoController';

const MOONCAKE = 133;
const LANTERN = 131;

const HttpManager: Record<string, ReturnType<typeof vi.fn>> = {};
const finishTask = vi.fn();
let node: UI_Task_Sign_ActivityUI;

const answers = (reply: object) => vi.fn(async () => ({ state: 0, ...structuredClone(reply) }));
const page = <View>() => node.bannerBG.getChildAt(0) as unknown as View;
const bag = () => ObjectManager.$gameParty;

beforeAll(() => void serveFiles({}));
beforeEach(() => {
  newGame();
  vi.clearAllMocks();
  Object.assign(services, {
    HttpManager,
    ActivityRedPoint: singleton({ getRedPoint: () => false, clearRedPoint() {} }),
  });
  ObjectManager.$gameMap = { finishTask, requestRefresh() {} } as never;
  vi.spyOn(services.TADataManager, 'trackDeal').mockImplementation(() => {});
  node = new UI_Task_Sign_ActivityUI();
});

const ranking = (kind: KindCode, num: number, rankNum: number): activity_cell_rankingUI => {
  const rankData = Array.from({ length: 20 }, (_, index) => ({ nickname: `${index}`, total: index + 1 }));
  const range = (id: number, from: number, to: number) => ({ id, scope: [from, to] as [number, number], addGold: id });
  new RankingLayer(node, 'payRMBRank', kind).setActivityData({
    beginTime: 0,
    endTime: 0,
    des: '',
    rankData,
    mineData: { num, rankNum },
    rewardsData: [range(3, 11, 20), range(2, 4, 10), range(1, 1, 1)],
    extraRewardsData: [{ id: 1 }, { id: 2 }, { id: 9 }],
  });
  return page();
};

it.each([
  ['liangcao', 0, 0, [20]],
  ['liangcao', 8, 1, [1, 2]],
  ['liangcao', 8, 5, [4, 5, 6]],
  ['chongzhi', 8, 20, [19, 20]],
  ['chongzhi', 8, 25, [20]],
  ['yuanbao', 0, 0, Array.from({ length: 20 }, (_, index) => index + 1)],
] as const)('ranking %s tells a player with %i at rank %i the sums of %o', (kind, num, rank, shown) => {
  const { List_consumeRanking: list, ownRank } = ranking(kind, num, rank);
  const row = new RankRow();
  const places = list.array.map((_, index) => {
    list.renderHandler!(row, index);
    return row.Text_myRanking_consume.text === String(20 - index) ? index + 1 : 0;
  });
  expect([places.filter(Boolean), ownRank.visible]).toEqual([shown, num > 0]);
});

it('lists what ranks earn from the best one down, where there is an extra reward', () => {
  const view = ranking('liangcao', 8, 5);
  press(view.Button_award);
  const { List_consumeRanking_award: list, Panel_consumeRanking_1, Panel_consumeRanking_award } = view;
  const row = new AwardRow();
  const titles = list.array.map((_, index) => {
    list.renderHandler!(row, index);
    return row.Text_ranking_award.text;
  });
  expect(titles).toEqual(['第1名', '第4-10名']);
  expect([Panel_consumeRanking_1.visible, Panel_consumeRanking_award.visible]).toEqual([false, true]);
});

it('an exchange takes the price out of the bag, and the last one puts the offer below the others', async () => {
  const offer = (id: number, buyCount: number, maxcount: number) => ({
    buyCount,
    data: {
      id,
      maxcount,
      price: [
        { type: 'item', id: MOONCAKE, count: 2 },
        { id: LANTERN, count: 1 },
      ],
      yuanbao: 5,
    },
  });
  for (const id of [MOONCAKE, LANTERN]) bag().resetOneItem(id, 5);
  HttpManager['getHolidayExchangeData'] = answers({ data: [offer(1, 1, 1), offer(7, 0, 2), offer(3, 0, 1)] });
  new HolidayExchangeController(node, '', 7, 'holidayExchange').show();
  await settle();
  const rows = () => node.List_daily.cells as activity_cell_exchangeUI[];
  const written = () =>
    rows().map(({ Text_Process_Count_3, Text_exchange }) => Text_Process_Count_3.text + Text_exchange.text);
  expect(written()).toEqual(['0/1兑换', '0/2兑换', '1/1兑完']);

  HttpManager['exchangHolidayExchangeReward'] = vi.fn(async () => ({ state: 1, data: '月团不足' }));
  press(rows()[0]!.Button_exchange);
  await settle();
  expect([written()[0], bag().GetItemNumberById(MOONCAKE)]).toEqual(['0/1兑换', 5]);

  HttpManager['exchangHolidayExchangeReward'] = answers({ data: {} });
  press(rows()[0]!.Button_exchange);
  press(rows()[0]!.Button_exchange);
  await settle();
  expect(HttpManager['exchangHolidayExchangeReward'].mock.calls).toEqual([[7, 3]]);
  expect(written()).toEqual(['0/2兑换', '1/1兑完', '1/1兑完']);
  expect([MOONCAKE, LANTERN].map((id) => bag().GetItemNumberById(id))).toEqual([3, 4]);
  expect(rows()[0]!.List_consume.cells[0]!.Text_consume.text).toBe('拥有：3');
});

it('a refused gift code stays in its field, one that was redeemed goes', async () => {
  new GiftsCodeController(node, '', undefined, 'giftCode').show();
  const { TextInput_duiHuanMa: field, Button_exchange_duiHuanMa: button } = node.image_daily_bg.getChildAt(
    0,
  ) as unknown as activity_cell_giftscodeUI;
  const redeem = vi.fn(async () => ({ state: 1, data: '兑换码无效' }));
  HttpManager['duihuangiftcode'] = redeem;
  press(button);
  expect(redeem).not.toHaveBeenCalled();
  field.text = ' a b ';
  press(button);
  await settle();
  expect([redeem.mock.calls, field.text]).toEqual([[[' a b ']], ' a b ']);
  HttpManager['duihuangiftcode'] = answers({ data: {} });
  press(button);
  await settle();
  expect([field.text, finishTask.mock.lastCall![1]]).toEqual(['', '兑换码兑换']);
});

it('the last claim of a level opens the next one', async () => {
  const row = (id: number, level: number, state: number) => ({
    id,
    level,
    state,
    name: `${id}`,
    number: id,
    addGold: 1,
  });
  const activityData = [row(1, 1, 2), row(2, 1, 1), row(3, 2, 0), row(4, 2, 1)];
  HttpManager['getGiftCountActivity'] = answers({
    data: { activityData, total: 4, name: '', timeString: '', des: '' },
  });
  HttpManager['getGiftCountRewards'] = answers({ data: {} });
  new GiftCountController(node, '', 7, 'giftCount').show();
  await settle();
  const rows = () => node.List_daily.cells as activity_cell1UI[];
  const seen = () => [
    page<Record<'Text_tips_5', { text: string }>>().Text_tips_5.text,
    ...rows().map(({ Text_daily_title_3 }) => Text_daily_title_3.text),
  ];
  const steps = [seen()];
  press(rows()[0]!.Button_get_2);
  await settle();
  steps.push(seen());
  expect(steps).toEqual([
    ['当前进度：1/2', '2', '1'],
    ['当前进度：2/2', '4', '3'],
  ]);
});

it('a claimed day moves below the others, and its yuanbao lead the rewards', async () => {
  const row = (id: number, state: number) => ({
    id,
    state,
    name: `${id}`,
    note: '',
    number: id,
    yuanbao: 50,
    addGold: 1,
  });
  HttpManager['getsevendaysactivity'] = answers({
    data: { activityData: [row(1, 1), row(2, 0)], total: 9, des: '', timeString: '' },
  });
  HttpManager['getsevendaysrewards'] = vi.fn((_activity, _id, answered) => answered({ state: 0, data: {} }));
  new QiYaoController(node, '', 7, 'sevenDays').show();
  await settle();
  const rows = () => node.List_daily.cells as activity_cellUI[];
  expect(rows()[0]!.List_award.cells.map(({ count }) => count.text)).toEqual(['50', '1']);
  press(rows()[0]!.Button_get);
  await settle();
  expect(rows().map(({ Text_9, Text_get }) => Text_9.text + Text_get.text)).toEqual(['9/2领 取', '9/1已领取']);
});
