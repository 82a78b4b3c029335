import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { TipsLayer } from '../../app/popups/TipsLayer';
import { showScreen } from '../../app/screens/openScreens';
import { DisplayNode } from '../../engine/display/DisplayNode';
import { stage } from '../../engine/display/stage';
import { replaceHost } from '../../engine/host/host';
import { getItem, setItem } from '../../engine/host/storage';
import { advance, settle, useTestClock } from '../../engine/testing';
import '../../modules';
import { answerRequests, type Scripted, type SentRequest } from '../../net/testing';
import { services } from '../../services';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import { openMap, steps } from '../testing';
import { AStarPathFinding } from '../ways/AStarPathFinding';
import { DetectController } from './DetectController';
import { UI_Main_DetectingUI } from './UI_Main_DetectingUI';

const REFUSED = { state: 1, data: '不行' };
const isSearching = () => services.BattleManager.isAutomaticWalk();

let search: DetectController;
let ui: UI_Main_DetectingUI;
let replies: Record<string, Scripted>;
let requests: SentRequest[];
let told: string[];

beforeEach(() => {
  openMap(['.'.repeat(30)]);
  GameDataManager.$gameConfig[38] = { key: 'price', value: '20' };
  GameDataManager.$playerInfo.gold = 100;
  told = [];
  const tips = TipsLayer.getInstance();
  vi.spyOn(tips, 'displayTips').mockImplementation((content = '') => void told.push(content));
  vi.spyOn(tips, 'showConfirmDialog').mockImplementation((question, yes) => {
    told.push(question);
    yes?.();
  });
  replies = {};
  requests = answerRequests(({ address }) => replies[address.replace('http://game/game/', '')] ?? REFUSED);
  search = new DetectController();
  ui = stage.children.flatMap(({ children }) => children).findLast((part) => part instanceof UI_Main_DetectingUI)!;
});
afterEach(() => {
  services.BattleManager.setAutomaticWalk(false);
  vi.restoreAllMocks();
});

async function answers(): Promise<void> {
  for (let turn = 0; turn < 20; turn++) await settle();
}

async function opens(count: number): Promise<void> {
  replies['autobattledetail'] = { state: 0, data: { count, maxCount: 100, endTime: 0 } };
  search.show();
  await answers();
}

/** Names the visible parts of the screen: the dialog, the strip of the search, the strip of a trip. */
const shown = () =>
  search.isVisible()
    ? [ui.image_auto_panel, ui.Panel_autoBattle_BG, ui.Panel_findWay].map(({ visible }) => visible)
    : [];

describe('the search', () => {
  it('needs stamina for one battle', async () => {
    await opens(2);
    ui.Button_confirm.clicked(null);
    expect([told, isSearching(), shown()]).toEqual([['体力不足'], false, [true, false, false]]);
    await opens(3);
    ui.Button_confirm.clicked(null);
    expect([isSearching(), shown()]).toEqual([true, [false, true, false]]);
    ui.Button_cancel.clicked(null);
    expect([isSearching(), shown()]).toEqual([false, []]);
  });

  it('can still be ended after a look at the stamina', async () => {
    await opens(97);
    expect([ui.Text_number.text, ui.Text_money.text]).toEqual(['97/100', '60']);
    ui.Button_confirm.clicked(null);
    await opens(97);
    ui.Button_close.clicked(null);
    expect(shown()).toEqual([false, true, false]);
  });

  it.each([
    [0, 1, []],
    [3, 1, []],
    [1, 0, ['离线挂机失败']],
  ])('goes on without the player if the server agrees: state %i', async (state, remaining, reasons) => {
    const reload = vi.fn();
    const [endClock, restore] = [useTestClock(), replaceHost({ reload, closeWindow() {} })];
    setItem('kelmoopenid', 'account');
    const start = vi.spyOn(services.LoginController.getInstance(), 'showStartLayer').mockImplementation(() => {});
    services.BattleManager.setAutomaticWalk(true);
    search.showAutoBattle();
    replies['guaji'] = { state, data: '' };
    ui.Button_quitGame.clicked(null);
    await answers();
    advance(1000);
    expect([reload.mock.calls.length, start.mock.calls.length, told.slice(1)]).toEqual([remaining, remaining, reasons]);
    expect(getItem('kelmoopenid')).toBe('account');
    expect([isSearching(), ui.Panel_autoBattle_BG.visible]).toEqual([!remaining, !remaining]);
    restore();
    endClock();
  });
});

it.each([
  [{ state: 0, data: { gold: 40 } }, 40, []],
  [{ state: 1, data: '铜币不足' }, 100, ['铜币不足']],
])('stamina is sold for gold: %j', async (reply, gold, reasons) => {
  replies['autobattledetail'] = { state: 0, data: { count: 97, maxCount: 100, endTime: 0 } };
  replies['buytili'] = reply;
  search.recover();
  await answers();
  expect(requests.at(-1)!.body).toMatchObject({ tiliCount: 3 });
  expect(told).toEqual(['你将花费60铜钱回复3点体力，是否继续？', ...reasons]);
  expect([GameDataManager.$playerInfo.gold, search.getPowerData()]).toEqual([gold, gold < 100 ? 100 : 97]);
});

it('a trip ends the search, makes way for a page, and stops where the player says so', () => {
  services.BattleManager.setAutomaticWalk(true);
  const ways = AStarPathFinding.getInstance();
  ways.startPathFinding(1, 20, 0, () => search.showFindWay());
  expect([isSearching(), shown()]).toEqual([false, [false, false, true]]);
  steps(12);
  const page = showScreen(new DisplayNode(), () => {});
  advance(50);
  const wasCovered = !ui.visible;
  page.destroy();
  advance(50);
  expect([wasCovered, ui.visible]).toEqual([true, true]);
  ui.Button_cancel1.clicked(null);
  const { x } = ObjectManager.$gamePlayer;
  steps(60);
  expect([ObjectManager.$gamePlayer.x, ways.hasPath(), shown()]).toEqual([x, false, []]);
  expect(x).toBeGreaterThan(0);
});
