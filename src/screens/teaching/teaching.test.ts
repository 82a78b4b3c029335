import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { TipsLayer } from '../../app/popups/TipsLayer';
import { advance, settle } from '../../engine/testing';
import { openMap } from '../../map/testing';
import '../../net/HttpManager';
import { answerRequests, type SentRequest } from '../../net/testing';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import { trainController } from './trainController';
import type { trainLayer } from './trainLayer';

const CLOSED = 1;
const OPEN = 2;
let requests: SentRequest[];
let level: number;
let told: string[];
let cancelled: (() => void) | null;

const board = () => trainController.getInstance();
const ui = () => (board()['layer'] as trainLayer | null)?.['ui'];
const asked = () => requests.map(({ address }) => address.split('/').at(-1));
const gameActors = () => ObjectManager.$gameActors;

function lineUp(...heroes: readonly (readonly [id: number, level: number])[]): void {
  const team = heroes.map(([id, lv]) => Object.assign(gameActors().actor(id), { _level: lv }));
  vi.spyOn(ObjectManager.$gameParty, 'battleMembers').mockReturnValue(team);
}
async function answered(): Promise<void> {
  for (let turn = 0; turn < 40; turn++) await settle();
}

beforeEach(() => {
  openMap(['....']);
  GameDataManager.$playerInfo = { vip_lv: 0 } as never;
  const row = { chuandaoCountFormula: '2 + vipLevel', chuandaoExpFormula: 'RoduVedLevel * 10 + level' };
  GameDataManager.$zhuangYuanLevelUpControl = [null, row, { ...row, chuandaoOpened: true }] as never;
  level = OPEN;
  told = [];
  cancelled = null;
  const tips = TipsLayer.getInstance();
  vi.spyOn(tips, 'displayTips').mockImplementation((words) => void told.push(String(words)));
  vi.spyOn(tips, 'showConfirmDialog').mockImplementation((words, _, no) => {
    told.push(words);
    cancelled = no ?? null;
  });
  const actorsData = [17, 18].map((actorID) => ({ actorID, lv: 9 }));
  requests = answerRequests(({ address }) => {
    if (address.endsWith('getzhuangyuandetail')) return { state: 0, data: { level } };
    if (address.endsWith('getchuandaodata')) return { state: 0, data: { useCount: 0 } };
    return { state: 0, data: { useCount: 1, actorsData } };
  });
  vi.spyOn(gameActors(), 'refreshActors').mockImplementation(() => {});
});
afterEach(() => {
  board().removeTrainLayer();
  vi.restoreAllMocks();
});

it.each([
  ['a manor that is not far enough', CLOSED, [[17, 5]], ['庄园传道未开启，庄园须升至3级'], 0],
  ['the leader alone', OPEN, [[1, 9]], ['请添加除了明月的武将到阵型'], 0],
  ['nobody', OPEN, [], [], 0],
  [
    'two heroes',
    OPEN,
    [
      [17, 5],
      [18, 5],
    ],
    [],
    488,
  ],
] as const)('opens, or tells why not: %s', async (_, manor, team, words, goes) => {
  level = manor;
  lineUp(...team);
  board().showLayer();
  await answered();
  expect([told, !!ui(), ObjectManager.$gamePlayer.newMapId()]).toEqual([words, goes > 0, goes]);
  expect(asked().filter((route) => route === 'getchuandaodata')).toHaveLength(goes ? 1 : 0);
});

it('passes experience on to everybody but the leader, and shows what they have learned when it is over', async () => {
  lineUp([17, 5], [1, 9], [18, 5]);
  board().showLayer();
  await answered();
  const shown = () => ui()!.pupils.map((place) => (place.isFree ? '' : place.Text_hero_level.text.replace(/^\D*/, '')));
  expect([ui()!.Text_6.text, ui()!.Text_8.text, shown()]).toEqual(['92', '2', ['5', '', '5', '', '']]);
  board().refreshInfo();
  await answered();
  expect(requests.at(-1)!.body['actorIDs']).toEqual([17, 1, 18]);
  advance(10_500);
  expect([ui()!.ProgressBar_ep.visible, ui()!.Button_close.mouseEnabled, shown()[0]]).toEqual([true, false, '5']);
  advance(1000);
  expect([ui()!.ProgressBar_ep.visible, ui()!.Button_close.mouseEnabled]).toEqual([false, true]);
  expect([ui()!.Text_8.text, shown()]).toEqual(['1', ['9', '', '9', '', '']]);
});

it('asks before a pass from which some would learn nothing', async () => {
  lineUp([1, 9], [17, 9], [18, 5]);
  board().showLayer();
  await answered();
  board().refreshInfo();
  await answered();
  const name = GameDataManager.getActorsData(17)!.name;
  expect(told).toEqual([`武将 ${name} 等级与明月相同，本次传道将不会获得经验，是否继续?`]);
  expect(ui()!.Button_stop.mouseEnabled).toBe(false);
  cancelled!();
  expect([ui()!.Button_stop.mouseEnabled, asked().includes('chuandao')]).toEqual([true, false]);
});
