import { expect, it, vi } from 'vitest';
import * as chances from '../../../src/engine/base/random';
import { loosePlayer } from '../testing';
import { purse } from './goods';
import { Ledger } from './Ledger';
import { loot } from './spoils';

it.each([
  ['fed', 10, 1],
  ['hungry', 9, 0],
])('heroes who are %s take home what they have found accordingly', (_, food, souls) => {
  vi.spyOn(chances, 'random').mockReturnValue(0);
  const player = loosePlayer('map');
  purse(player).food = food;
  const leader = player.realm.tables.$dataEnemies.find((row) => row?.soul && row.soulprobability)!;
  const enemy = { ...leader, foodprobability: 0 };
  const ledger = new Ledger(player);
  expect(loot(ledger, [enemy], 1, [], { cost: 10 }).gold).toBeGreaterThan(0);
  expect(ledger.spoils().addSoulItems.length).toBe(souls);
});
