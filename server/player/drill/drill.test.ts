import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import * as drill from '../../../world/tables/features/drill/index';
import type { Player, Realm } from '../../Realm';
import { loosePlayer } from '../testing';
import { campData, campOf } from './camps';
import { ladderEntry, ladderOpponents, rankMe } from './ladder/ladder';
import { holderOf, ladderRank, signUp, takeRank } from './ladder/season';
import { legionRecords, soldierState } from './records';
import { canResearch, openKinds, research, researchBonus, techData } from './research';
import { army, bonusFor, countSoldiers, demandHome, demandLegionSoldiers, loseSoldiers } from './soldiers/army';

const ARCHERS = drill.firstSoldiers.kind;
let realm: Realm;
let player: Player;
const troop = (count: number) => [{ kind: ARCHERS, count }];
const later = (seconds: number) => vi.setSystemTime(Date.now() + seconds * 1000);

beforeEach(() => {
  player = loosePlayer('map');
  realm = player.realm;
  // A Wednesday.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2026, 9, 14, 12) });
});
afterEach(() => vi.useRealTimers());

it('counts nobody twice, wherever soldiers are sent', () => {
  const ownArmy = army(player);
  ownArmy.soldiers[ARCHERS] = 200;
  ownArmy.legions[0]!.soldiers = troop(60);
  ownArmy.missions.push({ id: 2, task: 1, soldiers: troop(10), since: 0, until: 0 });
  ownArmy.beds.push({ place: 1, kind: ARCHERS, count: 5, since: 0, until: 0 });
  ownArmy.training.push({ kind: ARCHERS, count: 7, since: 0, until: 0 });
  loseSoldiers(player, ownArmy.legions[0]!, ARCHERS, { dead: 8, hurt: 2 });
  expect(countSoldiers(player, ARCHERS)).toEqual({
    all: 192,
    recruits: 7,
    inLegions: 50,
    extra: 0,
    onMissions: 10,
    hurt: 2,
    inBeds: 5,
    home: 125,
  });
  demandHome(player, troop(125));
  expect(() => demandHome(player, troop(126))).toThrow('空闲人数不足');
  // The limit is 100. This flag allows 5 more.
  ownArmy.flags.push({
    id: 9,
    row: 1,
    quality: 4,
    effects: [{ id: 2, traits: [{ code: 2, value: 5, soldiertype: 5 }] }],
  });
  demandLegionSoldiers(player, troop(55), 9);
  expect(() => demandLegionSoldiers(player, troop(56), 9)).toThrow('派出上限');
  expect(() => demandLegionSoldiers(player, troop(51), 0)).toThrow('派出上限');
  demandLegionSoldiers(player, troop(100), 0, ownArmy.legions[0]);
  ownArmy.legions[0]!.flag = 9;
  expect([bonusFor(player, 9, ARCHERS), soldierState(player, ARCHERS)]).toMatchObject([
    5,
    { soliderFightNum: 45, soliderFightExtraNum: 5 },
  ]);
});

it('turns research into levels when its time is over', () => {
  expect(canResearch(player, 5, 3)).toBe(true);
  expect(canResearch(player, 5, 18)).toBe(false);
  expect(canResearch(player, 4, 1)).toBe(false);
  expect(researchBonus(player, 'trainlimit')).toBe(0);
  research(player).current = { tree: 5, id: 3, since: Date.now(), until: Date.now() + 60_000 };
  later(20);
  expect(techData(player)[4]).toMatchObject({ techID: 3, remindTime: 40, amountTime: 60 });
  later(40);
  expect(researchBonus(player, 'trainlimit')).toBe(1);
  expect(canResearch(player, 5, 18)).toBe(true);
  expect(techData(player)[4]!.remindTime).toBe(-1);
  // Siege engines need all three other arms.
  for (const arm of [1, 2, 3] as const) {
    for (const row of drill.techTrees[arm - 1]!) if (row?.rank === 1) research(player).levels[arm][row.id] = 1;
  }
  expect([canResearch(player, 4, 1), openKinds(player)]).toEqual([true, [1, 5, 9, ...drill.retainers(1)]]);
});

it('fills the stores of the camps up to their limits', () => {
  const [first] = campData(player);
  expect(first).toMatchObject({ campItem: [0, 0], remindTime: [12 * 3600, 4 * 10_800] });
  later(3 * 3600 + 600);
  expect(campData(player)[0]).toMatchObject({ campItem: [60, 1], remindTime: [9 * 3600 - 600, 3 * 10_800 - 600] });
  campOf(player, 1).stored[0] = 0;
  later(100 * 3600);
  expect(campData(player)[0]).toMatchObject({ campItem: [240, 4], remindTime: [0, 0] });
});

it('lets players climb over computer players until the season ends', () => {
  const rival = { uid: 10_002, realm };
  expect([ladderRank(player), rankMe(player), ladderOpponents(player)]).toEqual([0, undefined, []]);
  signUp(player);
  signUp(rival);
  expect([ladderRank(player), ladderRank(rival)]).toEqual([5001, 5002]);
  const offered = ladderOpponents(player).map(({ rankNum }) => rankNum);
  expect(new Set(offered).size).toBe(4);
  expect(Math.max(...offered)).toBeLessThan(5001);
  takeRank(player, 7);
  takeRank(rival, 7);
  takeRank(player, 5001);
  expect(ladderRank(player)).toBe(5001);
  expect(ladderRank(rival)).toBe(7);
  expect(holderOf(realm, 5002)).toBe(-7);
  expect(ladderEntry(player, 5002).nickname).toBe(drill.ladderRival(7).name);
  // The ranks stay until the next season begins on Saturday.
  vi.setSystemTime(new Date(2026, 9, 17, 11));
  expect(ladderRank(rival)).toBe(7);
  vi.setSystemTime(new Date(2026, 9, 17, 12, 1));
  expect([ladderRank(rival), holderOf(realm, 7)]).toEqual([0, -7]);
});

it('gives a new player a legion that can fight', () => {
  expect(legionRecords(player)).toMatchObject([{ soliderID: [ARCHERS], soliderNumber: [10], isDefense: false }]);
  expect(legionRecords(player)[0]!.strengthNum).toBeGreaterThan(0);
});
