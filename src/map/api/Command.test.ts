import { beforeEach, describe, expect, it, vi } from 'vitest';
import { arena } from '../../../world/maps/places/grounds/arena';
import { TipsLayer } from '../../app/popups/TipsLayer';
import { settle } from '../../engine/testing';
import { itemIds } from '../../state/ids';
import { MissionKind, StageStatus } from '../../state/missionCodes';
import { ARENA_FIGHT_PRICE as PRICE } from '../../state/sharedRules';
import { variableIds } from '../../state/variableIds';
import '../../net/HttpManager';
import { answerRequests, type Scripted, type SentRequest } from '../../net/testing';
import { formation, ownHeroes } from '../../party/testing';
import { services } from '../../services';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import { enterMap, event, openMap, page, steps } from '../testing';
import { Command } from './Command';

const variable = (id: number) => GameDataManager.gameVariables.value(id) as unknown;
const rival = (rankNum: number) => ({ rankNum, nickname: `甲${rankNum}` });
const people = () => [1, 2, 3].map((id) => event(id, id, 0, page()));
const labels = () => ObjectManager.$gameMap.events().map((mapEvent) => mapEvent.event()!.name.trim());

let requests: SentRequest[];
let replies: Record<string, Scripted>;
let told: unknown[];
let tracked: string[];
let confirm: () => void;

beforeEach(() => {
  openMap(['....'], { events: people() });
  Object.assign(Command, { pvpEnemyData: {}, isPvpBattle: false });
  replies = {};
  requests = answerRequests(
    ({ address }) => replies[address.replace('http://game/', '')] ?? { state: 1, data: '不行' },
  );
  [told, tracked] = [[], []];
  const tips = TipsLayer.getInstance();
  vi.spyOn(tips, 'displayTips').mockImplementation((content) => void told.push(content));
  vi.spyOn(tips, 'showConfirmDialog').mockImplementation((question, yes) => {
    told.push(question);
    confirm = yes!;
  });
  vi.spyOn(services.TADataManager, 'trackDeal').mockImplementation((name) => void tracked.push(name));
});

async function meet(ranks: readonly number[], counts = {}): Promise<void> {
  replies['activity/getpvpenemydetail'] = {
    state: 0,
    data: { enemyData: ranks.map(rival), freeCount: 0, buyCount: 0, ...counts },
  };
  Command.getPvpEnemyDetail();
  await settle();
}

describe('rivals of the arena', () => {
  it('stand in the order of their ranks, and nobody is renamed without one', async () => {
    await meet([7, 3, 5]);
    expect(labels()).toEqual(['3.甲3', '5.甲5', '7.甲7']);
    await meet([2, 1]);
    expect([labels(), tracked]).toEqual([['1.甲1', '2.甲2', '7.甲7'], ['pvp_refresh']]);
  });

  it('leave the people of other maps their names, when a challenge that came to nothing ends with a battle there', async () => {
    await meet([7, 3, 5]);
    Command.setIsPvpBattle();
    enterMap(2, ['....'], { events: people() });
    await meet([4, 5, 6]);
    expect([labels()[0], Command.pvpEnemyData[1]!.rankNum]).toEqual(['EV001', 4]);
  });

  it('are asked for anew when one is challenged: a new day brings free attempts', async () => {
    const { pages } = arena.events.find(({ id }) => id === 1)!;
    openMap(['....'], { events: [event(1, 1, 0, ...pages)] });
    await meet([7, 3, 5], { freeCount: 5 });
    replies['activity/getpvpenemydetail'] = { state: 0, data: { enemyData: [rival(4)], freeCount: 0, buyCount: 0 } };
    ObjectManager.$gameMap.event(1)!.start();
    steps(1);
    await settle();
    steps(2);
    expect([labels(), told]).toEqual([['4.甲4'], [expect.stringContaining('当前免费剩余次数5次')]]);
  });

  const [FREE, BOUGHT, BY_TOKEN] = [1, 2, 3];
  it.each([
    ['free', { vip: 0, free: 0, tokens: 1, yuanbao: 0 }, '是否挑战?', FREE],
    ['bought', { vip: 1, free: 5, tokens: 0, yuanbao: PRICE }, `是否花费 ${PRICE}元宝进行挑战？`, BOUGHT],
    ['paid with a token', { vip: 1, free: 5, tokens: 1, yuanbao: PRICE }, '1 挑战令抢夺进行挑战？', BY_TOKEN],
    ['beyond the purchases', { vip: 0, free: 5, tokens: 1, yuanbao: PRICE }, '1 挑战令抢夺进行挑战？', '购买次数不足'],
    ['too dear', { vip: 1, free: 5, tokens: 1, yuanbao: PRICE - 1 }, '1 挑战令抢夺进行挑战？', '元宝不足'],
  ])('take a challenge that is %s', async (_, { vip, free, tokens, yuanbao }, question, outcome) => {
    const [hero] = ownHeroes(2);
    formation.formation = [[0, hero!.actorId(), 0]];
    Object.assign(GameDataManager.$playerInfo, { vip_lv: vip, yuanbao });
    ObjectManager.$gameParty.resetOneItem(Number(services.Functions.getFormula(66)), tokens);
    vi.spyOn(ObjectManager.$gameMap, 'getCurrentEventId').mockReturnValue(2);
    await meet([7, 3, 5], { freeCount: free });
    Command.displayPvpUI();
    expect(told[0]).toContain(question);
    confirm();
    await settle();
    const entry = requests.find(({ address }) => address.endsWith('getenemytroopid'))?.body;
    expect(entry?.['pvpConsumeType'] ?? told[1]).toBe(outcome);
    if (entry) expect([entry['rankNum'], entry['heroformation']]).toEqual([5, formation.formation]);
  });
});

it('a class that a story gives takes its price from the bag', async () => {
  const [hero] = ownHeroes(2);
  const party = ObjectManager.$gameParty;
  party.resetOneItem(itemIds.resetToken, 2);
  const playerItems = [{ type: 'item', itemID: itemIds.resetToken, count: 1 }];
  replies['game/actorchangeclass'] = { state: 0, data: { playerItems } };
  Command.actorChangeClass(hero!.actorId(), 10);
  await settle();
  expect([hero!.getClassId(), party.GetItemNumberById(itemIds.resetToken)]).toEqual([10, 1]);
});

describe('missions of the story', () => {
  const branches = () => Command.getBranchInfo().map(({ missionId, stageId }) => [missionId, stageId]);

  it('fifteen at most stand beside the main one; each is told while it is active', () => {
    for (let id = 1; id <= 16; id++) Command.setMissionStage(MissionKind.BRANCH, id, 1, 1);
    expect([branches().length, told]).toEqual([15, ['支线任务数量已达到最大数量']]);
    Command.setMissionStage(MissionKind.BRANCH, 2, 9, 1);
    Command.setMissionStage(MissionKind.BRANCH, 3, 9, StageStatus.FINISHED);
    Command.setMissionStage(MissionKind.BRANCH, 4, 1, StageStatus.FINISHED);
    Command.setMissionStage(MissionKind.BRANCH, 5, 2, 7);
    expect(branches().slice(0, 4)).toEqual([
      [1, 1],
      [2, 9],
      [3, 1],
      [6, 1],
    ]);
    Command.setMissionStage(MissionKind.MAIN, 30, 2, 2);
    expect([Command.getMasterInfo(), variable(variableIds.missionStages)]).toEqual([
      null,
      expect.objectContaining({ master: { type: MissionKind.MAIN, missionId: 30, stageId: 2, status: 2 } }),
    ]);
  });

  it('of a save outlast a look at them before it has come', async () => {
    Command.getBranchInfo();
    const stages = [{ missionId: 4, type: MissionKind.BRANCH, stageId: 1, status: 1 }];
    const variables = {
      '@': 'Game_Variables',
      _data: [...Array(variableIds.missionStages).fill(0), { branch: stages, master: null }],
    };
    replies['game/download'] = { state: 0, data: { gamedata: { switches: {}, variables, selfSwitches: {} } } };
    await ObjectManager.$gameMap.updatePlayerInfo();
    Command.setMissionStage(MissionKind.BRANCH, 5, 1, 1);
    expect(branches()).toEqual([
      [4, 1],
      [5, 1],
    ]);
  });
});
