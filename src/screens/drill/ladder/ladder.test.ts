import { beforeEach, expect, it, vi } from 'vitest';
import { itemIds } from '../../../../world/tables/items/ids';
import { MessageHelper } from '../../../app/bus/MessageHelper';
import '../../../app/popups/CommonConfirmTipsView';
import { ViewController } from '../../../app/screens/ViewController';
import { AudioManager } from '../../../app/sound/AudioManager';
import type { DisplayNode, List } from '../../../engine/index';
import { advance, finishLoading } from '../../../engine/testing';
import type { Text } from '../../../engine/text/Text';
import { formatReceive } from '../../../net/formatReceive';
import { services } from '../../../services';
import { GameDataManager } from '../../../state/GameDataManager';
import { bagGame, byName, isOpen, open, party, pressOn, sent, toasts } from '../../bag/testing';
import '../../menu/guide/GameSwitch';
import { ManoeuvreDataBranchManage } from '../data/ManoeuvreDataBranchManage';
import '../fight/ManoeuvreBattleEndView';
import type { ManoeuvreBattleUI } from '../fight/BattleUI';
import '../fight/ManoeuvreBattleView';
import '../hub/ManoeuvreView';
import type { ManoeuvreBattleLineupItem } from '../lineup/ManoeuvreBattleLineupItem';
import '../lineup/ManoeuvreBattleLineupView';
import '../records/ManoeuvreBattleRankRewardView';
import '../takeReplies';
import type { ManoeuvreBattleDBItem } from './ManoeuvreBattleDBItem';

bagGame();

const HUB = 'ManoeuvreView';
const LINEUP = 'ManoeuvreBattleLineupView';
const ASKED = 'CommonConfirmTipsView';
const REWARDS = 'ManoeuvreBattleRankRewardView';
const WEDNESDAY = new Date(2026, 9, 14, 12).getTime();
const FRIDAY = new Date(2026, 9, 16, 10).getTime();

const drill = () => ManoeuvreDataBranchManage.getInstance();
const routes = () => sent.map(([route]) => route);
const replies = (route: string, data: unknown = {}, state = 0) => {
  const whole = { state, data };
  formatReceive(whole, route);
  MessageHelper.event(route, whole);
};
/** A part of the named view. Several views lie over each other. */
const partOf = <T extends DisplayNode>(view: string, name: string) =>
  (ViewController.getInstance().viewList.get(view) as unknown as { view: DisplayNode }).view.getChildByName<T>(name)!;
const words = (name: string, view = HUB) => partOf<Text>(view, name).text;

const legion = (legionID: number, more: object = {}) => ({
  legionID,
  legionName: `军${legionID}`,
  actorID: 0,
  flagID: null,
  soliderID: [1],
  soliderNumber: [50],
  isDefense: false,
  strengthNum: 100,
  ...more,
});
const seen = (kind = 5) => ({ actorData: { actorID: 0 }, soliderData: { soliderID: [kind], soliderNumber: [20] } });
const entry = (rankNum: number, legions: unknown[] = [seen()]) => ({
  rankNum,
  strengthAll: 500,
  nickname: `敌${rankNum}`,
  userIcon: '',
  defenseLegion: legions,
});
const attempts = (more: object = {}) => ({
  enemyData: [90, 80, 70, 60].map((rank) => entry(rank)),
  freeCount: 1,
  buyCount: 0,
  buyRefreshCount: 0,
  ...more,
});

beforeEach(() => {
  ManoeuvreDataBranchManage.getInstance.forget();
  GameDataManager.$playerInfo!.nickname = '明月';
  services.GameSwitch.getInstance().switchObj = { openManoeuvreFight: true };
  drill().gameServerTime = WEDNESDAY;
});

/** Waits for the next frame, in which an opened view shows. */
async function shows(): Promise<void> {
  advance(16, 1);
  await finishLoading();
}

/** Opens the hub of a player who has signed up. */
async function climbs(more?: object): Promise<void> {
  formatReceive({ data: { rankMe: entry(100, []) }, soliderLegionData: [1, 2, 3, 4, 5, 6].map((id) => legion(id)) });
  drill().formatPVPEnemyData(attempts(more) as never);
  await open(HUB);
}

it('signs up step by step, and only while a season runs', async () => {
  await open(HUB);
  await pressOn('enterBtn');
  expect([toasts, sent]).toEqual([['请先阅读西园点兵玩法与机制说明'], []]);
  await pressOn('agreeCheckBtn');
  await pressOn('enterBtn');
  replies('game/getservertime', FRIDAY);
  expect([routes(), toasts.at(-1)]).toEqual([['game/getservertime'], expect.stringContaining('休赛期')]);

  await pressOn('enterBtn');
  replies('game/getservertime', WEDNESDAY);
  GameDataManager.$playerInfo!.gold = 2000;
  replies('soliderFight/soliderFightReport', { changeItems: [{ itemID: itemIds.coins, count: 0 }] });
  replies('soliderFight/soliderRank', { rankMe: entry(5001, []) });
  replies('soliderFight/getPVPEnemyDetail', attempts());
  expect(routes().slice(2)).toEqual([
    'soliderFight/soliderFightReport',
    'soliderFight/soliderRank',
    'soliderFight/getPVPEnemyDetail',
  ]);
  expect([GameDataManager.$playerInfo!.gold, words('battleRank'), byName<List>('dbList').numItems]).toEqual([
    0,
    '排名:5001',
    4,
  ]);
  // Another screen has asked for the time.
  replies('game/getservertime', WEDNESDAY);
  expect(routes()).toHaveLength(5);
});

it('sells attempts and opponents for what the player has, money as well', async () => {
  const price = (itemid: number) => [{ itemid, costnumber: 30 }];
  GameDataManager.$matchitemcost = [
    null,
    { id: 1, buytime: 1, buycost: price(itemIds.yuanbao), refreshtime: 1, refreshcost: price(itemIds.challengeToken) },
  ] as never;
  await climbs({ freeCount: 0 });
  const card = byName<List<ManoeuvreBattleDBItem>>('dbList').getChildAt(2)!;
  card.onChallengeBtnClick();
  await shows();
  expect(words('tips', ASKED)).toContain('30');
  await pressOn('confirmBtn', ASKED);
  expect([toasts, sent]).toEqual([['道具数量不足！'], []]);
  GameDataManager.$playerInfo!.yuanbao = 30;
  await pressOn('battleAddChallengeBtn');
  await pressOn('confirmBtn', ASKED);
  expect(sent).toEqual([['soliderFight/buyPVPFightTimes', {}]]);
  replies('soliderFight/buyPVPFightTimes', { ...attempts({ freeCount: 1, buyCount: 1 }), changeItems: [] });
  expect(words('battleChallengeCount')).toBe('当前剩余挑战次数:1/5');
  await pressOn('battleAddChallengeBtn');
  expect(toasts.at(-1)).toBe('今日挑战次数已购买最大值！');

  party().resetOneItem(itemIds.challengeToken, 30);
  card.onRefreshBtnClick();
  await shows();
  await pressOn('confirmBtn', ASKED);
  expect(sent.at(-1)).toEqual(['soliderFight/buyPVPRefreshTimes', { positionID: 3 }]);
  drill().gameServerTime = FRIDAY;
  card.onRefreshBtnClick();
  expect(toasts.at(-1)).toBe('当前时间不在活动期内！');
});

it('follows new legions, and the attempts of a new day', async () => {
  await climbs();
  replies('solider/createLegion', { rankMe: { strengthAll: 900 } });
  expect(words('battleFightNum')).toBe('900');
  drill().gameServerTime = new Date(2026, 9, 15).getTime() - 1500;
  advance(1000);
  expect(routes()).toEqual([]);
  advance(2000);
  expect(routes()).toEqual(['soliderFight/getPVPEnemyDetail']);
});

it('lines up five legions in order, and fights with them as they were', async () => {
  await climbs();
  byName<List<ManoeuvreBattleDBItem>>('dbList').getChildAt(0)!.onChallengeBtnClick();
  await finishLoading();
  await pressOn('confirmBtn', LINEUP);
  expect([toasts, sent]).toEqual([['请选择上阵阵容'], []]);
  const rows = (name: string) => partOf<List<ManoeuvreBattleLineupItem>>(LINEUP, name);
  const ids = (name: string) => rows(name).cells.map(({ _data }) => _data?.legionID ?? null);
  for (let pick = 0; pick < 5; pick++) rows('list').cells[0]!.itemClick(true);
  rows('list').cells[0]!.itemClick(true);
  expect([ids('selectList'), ids('list')]).toEqual([[1, 2, 3, 4, 5], [6]]);
  rows('selectList').cells[0]!.itemClick(false);
  expect([ids('selectList'), ids('list')]).toEqual([
    [2, 3, 4, 5, null],
    [6, 1],
  ]);
  await pressOn('confirmBtn', LINEUP);
  // Until the reply comes, the screen stays, since no other would show the fight. Another line-up
  // doesn't fight besides.
  rows('selectList').cells[0]!.itemClick(false);
  for (const button of ['confirmBtn', 'closeBtn']) await pressOn(button, LINEUP);
  expect(sent).toEqual([['soliderFight/soliderFightFun', { rankNum: 90, LegionIDList: [2, 3, 4, 5] }]]);
  replies('soliderFight/soliderFightFun', '对手的排名已变化，请返回重选', 1);
  expect([isOpen(LINEUP), toasts.at(-1)]).toEqual([true, '对手的排名已变化，请返回重选']);

  const openView = vi.spyOn(services.ViewController.getInstance(), 'openView').mockImplementation(() => {});
  replies('soliderFight/soliderFightFun', {
    enemyRankData: entry(90),
    fightData: [],
    legionChangeData: [legion(2, { soliderNumber: [1] })],
  });
  const [, fight] = openView.mock.calls[0] as unknown as [string, { blueTeamData: { soliderNumber: number[] }[] }];
  openView.mockRestore();
  expect([isOpen(LINEUP), fight.blueTeamData.length, fight.blueTeamData[0]!.soliderNumber]).toEqual([false, 4, [50]]);
});

it('asks who holds the ranks now when the player goes back from a refused attack', async () => {
  await climbs();
  byName<List<ManoeuvreBattleDBItem>>('dbList').getChildAt(0)!.onChallengeBtnClick();
  await finishLoading();
  replies('soliderFight/soliderFightFun', '对手的排名已变化，请返回重选', 1);
  await pressOn('closeBtn', LINEUP);
  expect(routes()).toEqual(['soliderFight/getPVPEnemyDetail']);
});

it('plays pair after pair to the result, whose music stays', async () => {
  await climbs();
  const music: string[] = [];
  const played = (name = 'stop') => void music.push(name);
  const spies = (['playMusic', 'stopMusic', 'playEffectSound'] as const).map((operation) =>
    vi.spyOn(AudioManager, operation).mockImplementation(played),
  );
  const health = (hpNow: number) => ({ maxHp: 100, hpNow });
  const snapshot = (mine: number, theirs: number) => ({
    attackAttrFight: health(mine),
    defenseAttrFight: health(theirs),
  });
  drill().formatPVPEnemyData({
    fightWIn: true,
    fightData: [
      { isWin: true, fightrecord: [snapshot(100, 80), snapshot(60, 0)] },
      { isWin: true, fightrecord: [] },
    ],
  } as never);
  const own = [legion(1, { actorID: 17 }), legion(2)].map((row) =>
    Object.assign(drill().getLegionDataById(row.legionID)!, row),
  );
  const enemy = entry(90, [{ ...seen(), actorData: { actorID: 18 } }]);
  await open('ManoeuvreBattleView', { enemyRankData: enemy, blueTeamData: own, myRankNum: 100 });
  const { lanes } = byName<ManoeuvreBattleUI>('player').parent!.parent as ManoeuvreBattleUI;
  const [first, second] = lanes as [(typeof lanes)[0], (typeof lanes)[0]];
  const until = async (holds: () => boolean) => {
    for (let frames = 0; !holds() && frames < 2000; frames++) {
      advance(16, 1);
      await finishLoading();
    }
  };
  expect([first.red.visible, second.red.visible]).toEqual([true, false]);
  await until(() => first.result.alpha === 1);
  expect(first.blue.bar.share).toBe(0.6);
  expect(first.red.bar.share).toBe(0);
  expect(first.blue.grayed).toBe(false);
  expect(first.red.grayed).toBe(true);
  await until(() => isOpen('ManoeuvreBattleEndView'));
  expect([isOpen('ManoeuvreBattleView'), music]).toEqual([
    false,
    ['xiyuanbgm', 'xiyuanactorbattle', 'xiyuanlegionbattle', 'stop', 'xiyuanbattlewin'],
  ]);
  for (const spy of spies) spy.mockRestore();
});

it('shows what a rank is worth', async () => {
  await climbs();
  drill().formatRankMeData({ rankNum: 5001 });
  await open(REWARDS, { rewardType: 2 });
  const bands = GameDataManager.$matchgift.filter((row) => row?.gifttype === 2);
  expect([words('rank', REWARDS), words('tips', REWARDS), partOf<List>(REWARDS, 'list').numItems]).toEqual([
    '5000+',
    '每日发放奖励',
    bands.length,
  ]);
});
