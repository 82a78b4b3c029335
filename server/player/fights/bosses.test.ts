import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { BattleType } from '../../../src/state/battleTypes';
import { LEADER } from '../../../src/state/ids';
import { BOSSES_RETURN, bossTiers } from '../../../world/offers/bosses';
import type { Player } from '../../Realm';
import { purse } from '../goods/goods';
import { heroOf } from '../heroes/heroes';
import { combatPower } from '../heroes/strength';
import { loosePlayer } from '../testing';
import { battle } from './battle';
import { bossOf, payForHarm, sendAgainst, strikeBoss } from './bosses';

beforeEach(() => vi.useFakeTimers({ toFake: ['Date'], now: new Date(2026, 9, 12, 20) }));
afterEach(() => vi.useRealTimers());

/** Sends the leader alone, and returns a function that strikes the boss. */
function fights(player: Player) {
  const boss = bossOf(player.realm, 1)!;
  sendAgainst(player, boss, [LEADER]);
  const fight = { eventID: 0, farmType: 0, troop: 0, level: 1, team: [LEADER], formationType: 1, isAuto: false };
  battle(player).now = { ...fight, type: BattleType.BOSS, mapID: boss.row.mapId, rival: 0, since: Date.now() };
  return (reduceHP: number) => strikeBoss(player, { reduceHP, bossID: 1, activityID: boss.life.activityID });
}

it('takes from a boss what a team can do in that time, whatever its client tells', () => {
  const player = loosePlayer('map');
  const power = combatPower(player, heroOf(player, LEADER));
  const strike = fights(player);
  const { life } = bossOf(player.realm, 1)!;
  const harmAfter = (seconds: number) => {
    vi.setSystemTime(Date.now() + seconds * 1000);
    for (let blow = 0; blow < 50; blow++) strike(1e9);
    return life.harm[player.uid]! / power;
  };
  strike(Number.NaN);
  strike(-500);
  expect(life.harm).toEqual({});
  expect(harmAfter(1)).toBeLessThan(1);
  // In real fights, a strong hero does at least one and a half times his combat power.
  const most = harmAfter(60);
  expect(most).toBeGreaterThan(2);
  expect(most).toBeLessThan(4);
  expect(harmAfter(600)).toBe(most);
});

it('pays for a boss that has returned many times since, only once, and not for a scratch', () => {
  const player = loosePlayer('map');
  const strike = fights(player);
  strike(100);
  expect(() => payForHarm(player)).toThrow('没有未领的封赏');
  strike(1000);
  expect(() => payForHarm(player)).toThrow('战魂还在');

  for (let time = 0; time < 4; time++) {
    vi.setSystemTime(Date.now() + BOSSES_RETURN);
    bossOf(player.realm, 1);
  }
  const before = purse(player).yuanbao;
  payForHarm(player);
  expect(purse(player).yuanbao - before).toBe(bossTiers[0]!.addyuanbao);
  expect(() => payForHarm(player)).toThrow();
});
