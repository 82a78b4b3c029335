import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { setRandom } from '../../../../src/engine/base/random';
import * as drill from '../../../../world/tables/features/drill/index';
import { itemIds } from '../../../../world/tables/items/ids';
import type { Player } from '../../../Realm';
import { answers } from '../../../routes/drill/ladder';
import { answers as legionAnswers } from '../../../routes/drill/legions';
import { purse } from '../../goods/goods';
import { Ledger } from '../../goods/Ledger';
import { loosePlayer } from '../../testing';
import { army, countSoldiers, type OwnFlag } from '../soldiers/army';
import { type FightingLegion, fight } from './fight';
import { payLadder } from './ladderRewards';
import { ladderRank, signUp, takeRank } from './season';

const ARCHERS = drill.soldierId(1, 1);
const INFANTRY = drill.soldierId(2, 1);
const CAVALRY = drill.soldierId(3, 1);
let player: Player;
let rival: Player;

/** The answer of a route, without a server around it. */
const ask = (route: keyof typeof answers, fields: object = {}, who = player) =>
  (answers[route] as unknown as (who: Player, fields: object) => { data: Record<string, never> })(who, fields).data;
const offered = () =>
  (ask('soliderFight/getPVPEnemyDetail') as unknown as { enemyData: { rankNum: number }[] }).enemyData.map(
    ({ rankNum }) => rankNum,
  );
const on = (day: number, hour: number) => vi.setSystemTime(new Date(2026, 9, day, hour));

beforeEach(() => {
  setRandom(7);
  player = loosePlayer('map');
  rival = { ...player, uid: 2 };
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2026, 9, 14, 12) });
});
afterEach(() => {
  vi.useRealTimers();
  setRandom();
});

const legion = (kind: number, count = 50, more: Partial<FightingLegion> = {}): FightingLegion => ({
  general: 1000,
  soldiers: [{ kind, count }],
  ...more,
});
const flag: OwnFlag = {
  id: 1,
  row: 1,
  quality: 6,
  effects: [1, 3].map((code) => ({ id: code, traits: [{ code, value: 0.3, soldiertype: 5 }] })),
};

it.each<[why: string, better: FightingLegion, worse: FightingLegion]>([
  ['archers shoot infantry down', legion(ARCHERS), legion(INFANTRY)],
  ['infantry stops cavalry', legion(INFANTRY), legion(CAVALRY)],
  ['cavalry rides archers down', legion(CAVALRY), legion(ARCHERS)],
  ['a general', legion(ARCHERS), legion(ARCHERS, 50, { general: 0 })],
  ['a better general', legion(ARCHERS, 50, { general: 3000 }), legion(ARCHERS)],
  ['a flag', legion(ARCHERS, 50, { flag }), legion(ARCHERS)],
  ['research', legion(ARCHERS, 50, { learned: [{ forceup: 4, moraleup: 8, organizingup: 0 }] }), legion(ARCHERS)],
  ['more soldiers', legion(ARCHERS, 70), legion(ARCHERS)],
])('in a fight %s decides, on whichever side', (_, better, worse) => {
  const won = (attack: FightingLegion, defence: FightingLegion) =>
    Array.from({ length: 20 }, () => fight(player.realm, [attack], [defence]).isWon).filter(Boolean).length;
  expect(won(better, worse)).toBeGreaterThanOrEqual(17);
  expect(won(worse, better)).toBeLessThanOrEqual(3);
});

it('counts places that nobody fights for, and gives a draw to the defender', () => {
  const [strong, weak] = [legion(CAVALRY, 90), legion(ARCHERS, 10)];
  const wins = (attack: FightingLegion[], defence: FightingLegion[]) => {
    const { pairs, isWon } = fight(player.realm, attack, defence);
    return [pairs.map(({ isWin }) => isWin), isWon];
  };
  expect(wins([strong], [])).toEqual([[true], true]);
  expect(wins([strong], [weak, weak])).toEqual([[true, false], false]);
  expect(wins([weak, strong, strong], [strong, weak])).toEqual([[false, true, true], true]);
});

it.each([
  ['nobody plays', []],
  ['others play', Array.from({ length: 13 }, (_, index) => 16 + index)],
])('pays everybody for the ranks that he held, however long he was away, while %s', (_, days) => {
  const paid = (who: Player) => {
    const before = purse(who).yuanbao;
    const flags = payLadder(new Ledger(who))?.changeFlag?.length ?? 0;
    return [purse(who).yuanbao - before, flags];
  };
  const worth = (gifttype: number, rank: number) =>
    drill.matchGifts.find((row) => row?.gifttype === gifttype && row.range[0] <= rank && rank <= row.range[1])!
      .yuanbao!;
  signUp(player);
  signUp(rival);
  takeRank(player, 2);
  on(15, 9);
  takeRank(rival, 2);
  expect(paid(player)).toEqual([worth(2, 2), 0]);
  for (const day of days) {
    on(day, 13);
    const other = { ...player, uid: 3 };
    if (!ladderRank(other)) signUp(other);
  }
  // Two weeks later: the midnight before Friday, and the end of the season.
  on(29, 9);
  expect(paid(rival)).toEqual([worth(2, 5002) + worth(2, 2) + worth(1, 2), 1]);
  expect(paid(player)).toEqual([worth(2, 5002) + worth(1, 5002), 0]);
  expect([paid(player), ladderRank(player)]).toEqual([[0, 0], 0]);
});

it('is a climb that costs soldiers', () => {
  const ownArmy = army(player);
  ownArmy.soldiers[CAVALRY] = 100;
  ownArmy.legions.push({
    id: 5,
    name: '',
    hero: 2,
    flag: 9,
    soldiers: [{ kind: CAVALRY, count: 100 }],
    defends: false,
  });
  ownArmy.flags.push({ ...flag, id: 9, fights: 1 });
  const fights = (rankNum: number) => ask('soliderFight/soliderFightFun', { rankNum, LegionIDList: [5] });
  const gold = purse(player).gold;
  expect(() => fights(4976)).toThrow('请先报名');
  ask('soliderFight/soliderFightReport');
  expect([ladderRank(player), gold - purse(player).gold]).toEqual([5001, 2000]);
  expect(() => ask('soliderFight/soliderFightReport')).toThrow('已报名');
  const [first, second] = offered() as [number, number];
  expect(() => fights(1)).toThrow('排名已变化');

  const { fightWIn, hurtNum, deathNum, freeCount, attackDeleteFlag } = fights(first);
  const { all, hurt, inLegions } = countSoldiers(player, CAVALRY);
  expect(fightWIn).toBe(true);
  expect(ladderRank(player)).toEqual(first);
  expect(freeCount).toBe(4);
  expect(attackDeleteFlag).toEqual([{ selfID: 9 }]);
  expect(hurtNum).toBeGreaterThan(0);
  expect([all, hurt, inLegions]).toEqual([100 - deathNum!, hurtNum, 100 - deathNum! - hurtNum!]);
  expect(() => fights(second)).toThrow('排名已变化');

  on(16, 10);
  expect(() => fights(second)).toThrow('活动期');
});

it('frees the legions when a season ends, and begins the next one at the foot of the ladder', () => {
  ask('soliderFight/soliderFightReport');
  ask('soliderFight/setDefenseLegion', { LegionIDList: [1] });
  takeRank(player, 100);
  const [first] = offered();
  const defends = () => {
    const reply = legionAnswers['solider/getLegion']!(player, {} as never);
    return (reply as { soliderLegionData: { isDefense: boolean }[] }).soliderLegionData[0]!.isDefense;
  };
  on(16, 11);
  expect([defends(), ladderRank(player)]).toEqual([false, 100]);
  on(18, 9);
  ask('soliderFight/soliderFightReport');
  expect(first).toBe(99);
  expect(offered()[0]).toBe(4975);
  expect(defends()).toBe(true);
});

it('remembers for a player who defends how it went', () => {
  ask('soliderFight/soliderFightReport', {}, rival);
  ask('soliderFight/setDefenseLegion', { LegionIDList: [1] }, rival);
  ask('soliderFight/soliderFightReport');
  const ownArmy = army(player);
  ownArmy.soldiers[CAVALRY] = 100;
  ownArmy.legions[0]!.soldiers = [{ kind: CAVALRY, count: 100 }];
  const [rankNum] = offered();
  takeRank(rival, rankNum!);
  const fights = () => ask('soliderFight/soliderFightFun', { rankNum, LegionIDList: [1] });
  expect(fights, 'somebody else was shown there').toThrow('排名已变化');
  offered();
  fights();
  const { recordData } = ask('soliderFight/getSoliderPVPRecords', {}, rival) as unknown as { recordData: object[] };
  expect(recordData).toMatchObject([
    { isWin: false, defenseData: { legionList: [{ soliderData: { soliderNumber: [10] } }] } },
  ]);
  expect(countSoldiers(rival, ARCHERS).hurt).toBeGreaterThan(0);
});

it('sells attempts and other opponents, each dearer than the last', () => {
  ask('soliderFight/soliderFightReport');
  const refuses = (route: keyof typeof answers, text: string, fields = {}) =>
    expect(() => ask(route, fields)).toThrow(text);
  Object.assign(purse(player), { yuanbao: 0, gold: 1000 });
  refuses('soliderFight/buyPVPFightTimes', '不足');
  purse(player).yuanbao = 300;
  expect(ask('soliderFight/buyPVPFightTimes')).toMatchObject({
    freeCount: 6,
    buyCount: 1,
    changeItems: [{ itemID: itemIds.yuanbao, count: 280 }],
  });
  for (let time = 2; time < drill.matchItemCosts.length; time++) ask('soliderFight/buyPVPFightTimes');
  expect(purse(player).yuanbao).toBe(0);
  refuses('soliderFight/buyPVPFightTimes', '已用完');
  const before = offered();
  ask('soliderFight/buyPVPRefreshTimes', { positionID: 3 });
  const after = offered();
  expect(after.map((rank, index) => rank === before[index])).toEqual([true, true, false, true]);
  expect([...after].sort((a, b) => b - a)).toEqual(after);
});
