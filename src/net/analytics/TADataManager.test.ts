import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { advance, settle, useTestClock } from '../../engine/testing';
import { services } from '../../services';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import { settings } from '../deployment';
import { answerRequests, type Scripted, type SentRequest } from '../testing';
import type { Report } from './AnalyticsClient';
import { TADataManager } from './TADataManager';
import '../host/WebviewBind';

const RECEIVER = 'http://receiver/';

let endClock: () => void;
let requests: SentRequest[];
let received: Scripted;
let arenaRank: number;
let reporter: TADataManager;

beforeEach(() => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  endClock = useTestClock(Date.UTC(2026, 0, 31, 8, 5, 9));
  settings.analyticsAddress = RECEIVER;
  received = 200;
  arenaRank = 12;
  requests = answerRequests(({ address }) =>
    address === RECEIVER ? received : { state: 0, data: { playerData: { rankNum: arenaRank } } },
  );
  GameDataManager.$playerInfo = { uid: 7, vip_EXP: 0 } as never;
  GameDataManager.serverID = 1;
  reporter = new TADataManager();
  reporter.TAInit();
});
afterEach(() => {
  endClock();
  settings.analyticsAddress = '';
  vi.restoreAllMocks();
});

/** All reports received so far, including the next batch. */
async function reports(): Promise<Report[]> {
  await settle();
  advance(5000, 10);
  await settle();
  const batches = requests.filter(({ address }) => address === RECEIVER);
  requests.length = 0;
  return batches.flatMap(({ body }) => body['reports'] as Report[]);
}
const events = async () => (await reports()).map(({ event }) => event);

describe('events', () => {
  it('contain the player’s properties, which are updated with the player or server', async () => {
    reporter.trackDeal('item_change', { itemID: 1 });
    reporter.trackDeal('sign', { dayNum: 3 });
    GameDataManager.$playerInfo.uid = 8;
    reporter.trackDeal('sign', { dayNum: 4 });
    const signs = (await reports()).filter(({ event }) => event === 'sign');
    expect(signs.map(({ properties }) => properties)).toEqual([
      { appVersion: '4.4.0.440', serverID: 1, uid: 7, dayNum: 3 },
      { appVersion: '4.4.0.440', serverID: 1, uid: 8, dayNum: 4 },
    ]);
  });

  it('are kept while the receiver is away, and sent again with the same ids', async () => {
    received = null;
    const [lost] = await reports();
    expect(lost).toMatchObject({ event: 'device_activiate', properties: { activeTime: '2026-01-31 08:05:09' } });
    received = 200;
    reporter.buySkillFirst();
    const [again, later] = await reports();
    expect([again, later!.event]).toEqual([lost, 'bond_unlock']);
    expect(await events()).toEqual([]);
  });

  it('report a completed purchase with the values stored at its start', async () => {
    reporter.PayDealStart('steam', { price: 6, message: '60元宝', productID: 'coins' }, 'o7');
    const later = new TADataManager();
    later.TAInit();
    later.PayDealSuccessTrue(1);
    const all = await reports();
    expect(all.find(({ event }) => event === 'recharge_success')!.properties).toMatchObject({
      orderid: 'o7',
      paynum: 6,
      method: 'steam',
      isFirst: true,
      recordType: 1,
    });
    expect(all.at(-1)).toMatchObject({ type: 'userAdd', properties: { total_revenue: 6 } });
  });
});

describe('arena fights', () => {
  beforeEach(() => {
    const unit = { actorId: () => 0, name: '小兵', level: 3, equips: () => [null], getActorCEinBattle: () => 50 };
    ObjectManager.$gameParty = { battleMembers: () => [unit] } as never;
    ObjectManager.$gameTroop = { _enemies: [unit, unit] } as never;
    Object.assign(services, { BattleManager: { isAutoAttack: () => false, getTempLevel: () => 2 } });
  });

  it.each([
    { own: 12, enemy: 5, isVictory: true, result: { rankChange: 7, rankMe: 5, rankType: '比玩家高' } },
    { own: 5, enemy: 12, isVictory: true, result: { rankChange: 0, rankMe: 12, rankType: '比玩家高' } },
    { own: 12, enemy: 5, isVictory: false, result: { rankChange: 0, rankMe: 12, rankType: '比玩家高' } },
  ])('$own against $enemy, won: $isVictory', async ({ own, enemy, isVictory, result }) => {
    arenaRank = own;
    reporter.propertiesSet();
    await reports();
    reporter.trackDealFight(8, enemy);
    reporter.trackDealFightOver(null, isVictory);
    const [hero, attack, end, ...others] = await reports();
    expect(hero!.event).toBe('hero_detail');
    expect(attack!.event).toBe('attack');
    expect(end!.event).toBe('battle_result');
    expect(others).toEqual([]);
    expect(attack!.properties).toMatchObject({ rankMe: own, rankEnemy: enemy, enemyCENum: 100 });
    expect(end!.properties).toMatchObject(result);
  });

  it('are the only battles reported unless the configuration asks for all', async () => {
    reporter.trackDealFight(8, 1);
    await reports();
    reporter.trackDealFight(3, 0);
    reporter.trackDealFightOver(null);
    expect(await events()).toEqual([]);
  });
});

it.each([
  [0, 0, 5, '【神力】'],
  [1, 0, 5, '【神力】攻击'],
  [0, 1, 1.15, '【神力】攻击15%'],
  [1, 2, -0.2, '【神力】攻击20%'],
  [0, 3, 30, '【神力】攻击30'],
  [0, 9, 30, ''],
])('describes an effect (table %i, type %i, value %d)', (type, effectType, value, expected) => {
  const rows = [null, { seid: 4, sename: '神力', Info: '攻击', effectType }] as never;
  GameDataManager.$fixeffect = rows;
  GameDataManager.$randomeffect = rows;
  expect(reporter.getRecastText({ seid: 4, traits: [{ code: 1, dataId: 1, value }] }, type)).toBe(expected);
  expect(reporter.getRecastText({ seid: 5, traits: [] }, type)).toBe('');
});
