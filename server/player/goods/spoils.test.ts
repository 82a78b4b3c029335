import { expect, it, vi } from 'vitest';
import * as chances from '../../../src/engine/base/random';
import { itemIds } from '../../../world/tables/items/ids';
import { loosePlayer } from '../testing';
import { purse } from './goods';
import { Ledger } from './Ledger';
import { loot } from './spoils';

it.each([
  ['fed', 10, 1],
  ['hungry', 9, 0],
])('heroes who are %s take home what they have found accordingly', (_, food, found) => {
  vi.spyOn(chances, 'random').mockReturnValue(0);
  const player = loosePlayer('map');
  purse(player).food = food;
  const leader = player.realm.tables.$dataEnemies.find((row) => row?.soul && row.soulprobability)!;
  const enemy = { ...leader, foodprobability: 0 };
  const ledger = new Ledger(player);
  const prize = { addGold: 500, items: [{ id: itemIds.strengthenStone, count: 1 }] };
  expect(loot(ledger, [enemy], 1, [], { cost: 10, prize }).gold).toBeGreaterThan(500);
  const { addSoulItems, addItems } = ledger.spoils();
  expect([addSoulItems.length, addItems.length]).toEqual([found, found]);
});
