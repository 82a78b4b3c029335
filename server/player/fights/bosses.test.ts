import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { BOSSES_RETURN, bossTiers } from '../../../world/offers/bosses';
import { purse } from '../goods/goods';
import { LEADER } from '../heroes/heroes';
import { loosePlayer } from '../testing';
import { BOSS_BATTLE, battle } from './battle';
import { bossOf, payForHarm, sendAgainst, strikeBoss } from './bosses';

beforeEach(() => vi.useFakeTimers({ toFake: ['Date'], now: new Date(2026, 9, 12, 20) }));
afterEach(() => vi.useRealTimers());

it('pays for a boss that has returned many times since, and only once', () => {
  const player = loosePlayer('map');
  const { row, life } = bossOf(player.realm, 1)!;
  sendAgainst(player, bossOf(player.realm, 1)!, [LEADER]);
  const fight = { eventID: 0, farmType: 0, troop: 0, level: 1, team: [LEADER], formationType: 1, isAuto: false };
  battle(player).now = { ...fight, type: BOSS_BATTLE, mapID: row.mapId, rival: 0, since: Date.now() };
  strikeBoss(player, { reduceHP: 100, bossID: 1, activityID: life.activityID });

  for (let time = 0; time < 4; time++) {
    vi.setSystemTime(Date.now() + BOSSES_RETURN);
    bossOf(player.realm, 1);
  }
  const before = purse(player).yuanbao;
  payForHarm(player);
  expect(purse(player).yuanbao - before).toBe(bossTiers[0]!.addyuanbao);
  expect(() => payForHarm(player)).toThrow();
});
