import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { services } from '../../services';
import { GameDataManager } from '../../state/GameDataManager';
import { endLogin } from '../../state/login';
import { MessageHelper } from '../bus/MessageHelper';
import { TipsLayer } from '../popups/TipsLayer';
import { GameManagerController } from './GameManagerController';
import { ViewController } from './ViewController';

const launchers = GameManagerController.getInstance();
const drill = {
  gameServerTime: 0,
  rank: null as object | null,
  getRankMeData: () => drill.rank,
  formatPVPEnemyData: vi.fn(),
};
let asked: string[];
let opened: string[];
let told: string[];

beforeEach(() => {
  [asked, opened, told] = [[], [], []];
  drill.rank = null;
  Object.assign(services, {
    HttpManager: { requst: (route: string) => asked.push(route) },
    ManoeuvreDataBranchManage: { getInstance: () => drill },
  });
  vi.spyOn(ViewController.getInstance(), 'openView').mockImplementation((id) => void opened.push(id));
  vi.spyOn(TipsLayer.getInstance(), 'displayTips').mockImplementation((text = '') => void told.push(text));
});
afterEach(() => vi.restoreAllMocks());

/** Answers the latest request until none is left. */
function answerAll(states: Record<string, number> = {}): void {
  for (let count = 0; count < asked.length; count++) {
    const route = asked[count]!;
    const state = states[route] ?? 0;
    MessageHelper.event(route, { state, data: state ? `refused ${state}` : 1234 });
  }
}

it.each([
  ['without a rank', null, {}, 6],
  ['with a rank', {}, {}, 7],
  ['with a rank but no opponent', {}, { 'soliderFight/getPVPEnemyDetail': 4 }, 7],
])('opens the drill %s after its requests', (_, rank, states, count) => {
  drill.rank = rank;
  launchers.showManoeuvre();
  expect(asked).toHaveLength(1);
  answerAll(states);
  expect(asked).toHaveLength(count);
  expect(opened).toEqual(['ManoeuvreView']);
  expect(told).toEqual([]);
  expect(drill.gameServerTime).toBe(1234);
});

it('stops at a refusal, and ignores a late reply for another screen', () => {
  launchers.showWarlordView();
  answerAll({ 'warlord/getWarlordData': 5 });
  MessageHelper.event('game/getservertime', { state: 0, data: 1 });
  expect([asked.length, opened, told]).toEqual([1, [], ['refused 5']]);
});

it('opens nothing for the next player that the last one has requested', () => {
  launchers.showWarlordView();
  GameDataManager.clearJsonData();
  answerAll();
  expect([asked.length, opened]).toEqual([1, []]);
});

it('opens nothing over the start screen when the reply says that the log-in has ended', () => {
  launchers.showMagicWeaponView();
  endLogin();
  answerAll({ 'grail/getGrailData': 101 });
  expect([opened, told]).toEqual([[], ['refused 101']]);
});

it('opens a screen with a single request after any reply', () => {
  launchers.showMagicWeaponView();
  answerAll({ 'grail/getGrailData': 3 });
  expect([opened, told]).toEqual([['MagicWeaponView'], []]);
});
