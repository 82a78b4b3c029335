import { afterEach, beforeEach, describe, expect, it, type MockInstance, vi } from 'vitest';
import { TipsLayer } from '../../app/popups/TipsLayer';
import { DisplayNode } from '../../engine/display/DisplayNode';
import { type Host, replaceHost } from '../../engine/host/host';
import { getItem, setItem } from '../../engine/host/storage';
import { advance, settle, useTestClock } from '../../engine/testing';
import { settings } from '../../net/deployment';
import { answerRequests, type Scripted, type SentRequest } from '../../net/testing';
import { newGame } from '../../party/testing';
import { services } from '../../services';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import { Payment } from './Payment';
import { PayScreenController } from './PayScreenController';

const PACK = { productID: 'pack', price: 6, message: '60元宝', steamshopID: 1001 };
const CREDIT = { vip_EXP: 6, vip_lv: 2, yuanbao: 160 };
const OK = { state: 0, data: JSON.stringify({ response: { result: 'OK' } }) };

const payment = Payment.getInstance();
const terms = settings.freeOrders;
const bought = vi.fn();
let toast: MockInstance<TipsLayer['displayTips']>;
let restore = () => {};
let bridge: Record<string, ReturnType<typeof vi.fn>>;
let requests: SentRequest[];
let replies: Record<string, Scripted>;

const routes = () => requests.map(({ address }) => address.replace('http://game/', ''));
const pending = () => payment.getAllOrderData().map(({ orderId }) => orderId);

function on(facts: Partial<Host>, channel = 0): void {
  restore();
  restore = replaceHost({ isNative: true, ...facts });
  bridge['webChannelVersion']!.mockReturnValue(channel);
}

beforeEach(() => {
  newGame();
  vi.spyOn(console, 'log').mockImplementation(() => {});
  toast = vi.spyOn(TipsLayer.getInstance(), 'displayTips').mockImplementation(() => {});
  replies = {};
  requests = answerRequests(({ address }) => replies[address.replace('http://game/', '')] ?? { state: 0, data: {} });
  bridge = Object.fromEntries(
    [
      'webChannelVersion',
      'channelName',
      'webQuickPackage',
      'startPay',
      'payResult',
      'succcesTDGpay',
      'huawei_pay_success',
    ].map((name) => [name, vi.fn()]),
  );
  Object.assign(services, {
    WebviewBind: bridge,
    MenuTopController: { getInstance: () => ({ refreshUserInfo: vi.fn() }) },
    MainMenuController: { getInstance: () => ({ setFirstPayState: vi.fn() }) },
  });
  Object.assign(GameDataManager.$playerInfo, {
    uid: 7,
    yuanbao: 100,
    vip_lv: 0,
    vip_EXP: 0,
    isVerifyAccount: undefined,
  });
  setItem('orderData', '');
  payment.orderId = '';
  payment._paySucCb = null;
  bought.mockReset();
  on({});
});
afterEach(() => {
  restore();
  settings.freeOrders = terms;
  GameDataManager.setIsSteam(false);
  vi.restoreAllMocks();
});

it('keeps the orders of all accounts, and touches only those of the player', () => {
  expect(payment.getAllOrderData()).toEqual([]);
  payment.addOrderData(7, 'monday', 'alipay', 'pack', 100);
  payment.addOrderData(8, 'other', 'alipay', 'pack', 900);
  payment.addOrderData(7, 'tuesday 1', 'alipay', 'pack', 200);
  payment.addOrderData(7, 'tuesday 2', 'alipay', 'pack', 200);
  expect(payment.getLocalOrderByProductID('pack')).toBe('tuesday 1');
  payment.deleteOrderData('other');
  payment.deleteOrderData('tuesday 1');
  expect(pending()).toEqual(['monday', 'other', 'tuesday 2']);
  payment.deleteAllOrderData();
  expect(pending()).toEqual(['other']);
});

describe('a purchase begins', () => {
  const caller = new DisplayNode();
  const begin = () => {
    const start = vi.spyOn(payment, 'startPay').mockResolvedValue();
    payment.setupPay(PACK, bought, caller);
    return start.mock.calls.map(([method]) => method);
  };

  it.each<[string, Partial<Host>, number, string[]]>([
    ['on iOS', { isIOS: true }, 0, ['iospay']],
    ['in the app of a channel', { isAndroid: true }, 2, ['huaweipay']],
    ['not where no channel pays', { isAndroid: true }, 3, []],
  ])('%s', (_, facts, channel, methods) => {
    on(facts, channel);
    expect(begin()).toEqual(methods);
    expect(toast).not.toHaveBeenCalled();
  });

  it('with the player’s choice where the app has none', () => {
    on({ isAndroid: true });
    const chosen = vi.fn();
    caller.on('androidPayType', null, chosen);
    expect(begin()).toEqual([]);
    const chooser = PayScreenController.getInstance();
    const first = chooser._payScreen!;
    chooser.showPay('another', 9, caller);
    expect([chooser._payScreen, first.Text_order.text, first.Text_price.text]).toEqual([first, '60元宝', '6']);
    first.Button_WXpayment.clicked({});
    expect([chosen.mock.calls, chooser._payScreen]).toEqual([[['wechatpay']], null]);
  });

  it('on the plain page only where the game server takes no money', () => {
    on({ isNative: false });
    settings.freeOrders = '';
    expect(begin()).toEqual([]);
    expect(toast).toHaveBeenCalledWith('此平台暂不支持支付');
  });
});

it.each([
  [6, 'dialog'],
  [1, 'toast'],
])('a player who may not pay (state %i) reads why in a %s, and orders nothing', async (state, place) => {
  const dialog = vi.spyOn(TipsLayer.getInstance(), 'showDetermineDialog').mockImplementation(() => {});
  GameDataManager.$playerInfo.isVerifyAccount = false;
  replies['verifyaccount/checkpaystate'] = { state, data: '今日充值已达上限' };
  await payment.startPay('steam', PACK);
  await settle();
  expect(routes()).toEqual(['verifyaccount/checkpaystate']);
  expect(place === 'dialog' ? dialog : toast).toHaveBeenCalledWith('今日充值已达上限');
});

describe('the game server settles a purchase itself', () => {
  beforeEach(() => {
    replies['order/applysteamorder'] = { state: 0, data: { orderId: 'o1' } };
    replies['steam/InitTxn'] = OK;
    replies['steam/FinalizeTxn'] = OK;
  });
  const run = async () => {
    await payment.startPay('steam', PACK, false, bought);
    for (let turn = 0; turn < 9; turn++) await settle();
  };

  it('and the player has what it has credited, with the first day of a food ticket', async () => {
    replies['order/checkSteamorder'] = { state: 0, data: CREDIT };
    replies['activity/getmonthcardrewards'] = { state: 0, data: { addFood: 4000, food: 5000 } };
    await run();
    expect(routes()).toEqual([
      'order/applysteamorder',
      'steam/InitTxn',
      'steam/FinalizeTxn',
      'order/checkSteamorder',
      'activity/getmonthcardrewards',
    ]);
    expect(requests[1]!.body).toMatchObject({ orderid: 'o1', itemid: 1001, qty: 1, amount: 6, description: '60元宝' });
    expect(GameDataManager.$playerInfo).toMatchObject({ ...CREDIT, food: 5000 });
    expect([pending(), bought.mock.calls.length]).toEqual([[], 1]);
    expect(toast.mock.calls).toEqual([['购买成功'], ['恭喜获取4000粮草']]);
  });

  it.each<[string, string, Scripted, string[], string[]]>([
    ['can’t be opened', 'order/applysteamorder', { state: 1, data: '已下架' }, ['"已下架"'], []],
    ['is not approved', 'steam/InitTxn', { state: 0, data: '{"response":{"result":"Failure"}}' }, [], ['o1']],
    ['is not confirmed', 'order/checkSteamorder', { state: 1, data: '未支付' }, ['购买错误'], ['o1']],
  ])('but an order that %s gives nothing', async (_, route, reply, told, left) => {
    replies[route] = reply;
    await run();
    expect(toast.mock.calls.map(([words]) => words)).toEqual(told);
    expect([pending(), bought.mock.calls.length, GameDataManager.$playerInfo.yuanbao]).toEqual([left, 0, 100]);
  });

  it('and begins no other one before the reply to its last step has come', async () => {
    const endClock = useTestClock();
    replies['order/checkSteamorder'] = 503;
    await run();
    const other = vi.fn();
    await payment.startPay('steam', PACK, false, other);
    replies['order/checkSteamorder'] = { state: 0, data: CREDIT };
    advance(3000);
    for (let turn = 0; turn < 9; turn++) await settle();
    endClock();
    expect(routes().filter((route) => route === 'order/applysteamorder')).toHaveLength(1);
    expect([bought.mock.calls.length, other.mock.calls.length]).toEqual([1, 0]);
  });

  it('and its buyer hears of it also when he has pressed again, because the order’s reply was lost', async () => {
    const endClock = useTestClock();
    const order = replies['order/applysteamorder']!;
    replies['order/applysteamorder'] = 503;
    replies['order/checkSteamorder'] = { state: 0, data: CREDIT };
    void payment.startPay('steam', PACK, false, vi.fn());
    await settle();
    void run();
    await settle();
    replies['order/applysteamorder'] = order;
    advance(3000);
    for (let turn = 0; turn < 12; turn++) await settle();
    endClock();
    expect(bought).toHaveBeenCalledTimes(1);
  });
});

it('a purchase tells its own buyer, though another one has begun before it was confirmed', async () => {
  const other = vi.fn();
  replies['order/checkSteamorder'] = { state: 0, data: CREDIT };
  payment._paySucCb = bought;
  const confirmed = payment.paySteamCallback('steam');
  payment._paySucCb = other;
  await confirmed;
  expect([bought.mock.calls.length, other.mock.calls.length]).toEqual([1, 0]);
});

describe('the host reports', () => {
  const order = () => {
    payment.addOrderData(7, 'o1', 'alipay', 'pack', 100);
    payment.orderId = 'o1';
  };

  it('a cancelled payment, and its order is forgotten', async () => {
    order();
    await payment.payResultCallback('alipay', { isSuccess: false });
    expect([toast.mock.calls, pending(), routes()]).toEqual([[['购买已取消']], [], []]);
  });

  it('a paid one that brings goods', async () => {
    order();
    const finishTask = vi.fn();
    Object.assign(ObjectManager.$gameMap, { finishTask });
    const data = { ...CREDIT, taskInfo: { id: 'recharge' } };
    replies['order/checkaliorder'] = { state: 0, data };
    await payment.payResultCallback('alipay', { isSuccess: true });
    expect(finishTask).toHaveBeenCalledWith({ state: 0, data });
    expect(pending()).toEqual([]);
  });

  it('one of an earlier run, and nothing of its proof is logged', async () => {
    on({ isAndroid: true }, 2);
    GameDataManager.setHuaweiOrder('h1');
    replies['order/checkhuaweiorder'] = { state: 0, data: { ...CREDIT, PurchaseSignature: 'seal 2' } };
    const proof = { PurchaseData: 'receipt 1', PurchaseSignature: 'seal 1' };
    await payment.HuaweipayResultCallback('huaweipay', { isSuccess: true, ...proof });
    expect(requests[0]!.body).toMatchObject({ orderId: 'h1', ...proof });
    expect([bridge['huawei_pay_success']!.mock.calls, getItem('HuaweiOrder')]).toEqual([[['seal 2']], '']);
    expect(JSON.stringify(vi.mocked(console.log).mock.calls)).not.toMatch(/receipt|seal/);
  });

  it('a product that nobody has ordered here', async () => {
    const result = { isSuccess: true, orderId: 'g1', token: 't', productId: 'pack' };
    await payment.GooglePayResultCallback('googlepay', result);
    expect(routes()).toEqual([]);
    payment.addOrderData(7, 'o1', 'googlepay', 'pack', 100);
    replies['order/checkGoogleorder'] = { state: 0, data: CREDIT };
    await payment.GooglePayResultCallback('googlepay', result);
    expect(requests[0]!.body).toMatchObject({ orderId: 'g1', token: 't', productId: 'pack', payID: 'o1' });
    expect(pending()).toEqual([]);
  });
});
