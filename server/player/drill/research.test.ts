import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { itemIds } from '../../../world/tables/items/ids';
import type { Player } from '../../Realm';
import { itemCount, items, purse } from '../goods/goods';
import { loosePlayer } from '../testing';
import { quickenResearch, researchBonus, researchLevel, startResearch } from './research';

const ARCHERS = 1;
const INTERIOR = 5;
const TRAINING = 3;
let player: Player;

beforeEach(() => {
  player = loosePlayer('map');
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2026, 9, 12, 8) });
});
afterEach(() => vi.useRealTimers());

it('takes the price, and items only for the time that is left', () => {
  startResearch(player, INTERIOR, TRAINING);
  expect([purse(player).gold, purse(player).food]).toEqual([4600, 4600]);
  expect(() => startResearch(player, ARCHERS, 2)).toThrow('已有科技正在研究');

  items(player)[itemIds.quickResearch] = 5;
  const quicken = (count: number) => quickenResearch(player, INTERIOR, TRAINING, itemIds.quickResearch, count);
  expect(() => quicken(0)).toThrow();
  expect(() => quicken(-3)).toThrow();
  quicken(4);
  expect([itemCount(player, itemIds.quickResearch), researchLevel(player, INTERIOR, TRAINING)]).toEqual([4, 0]);
  vi.setSystemTime(Date.now() + 5000);
  expect([researchLevel(player, INTERIOR, TRAINING), researchBonus(player, 'trainlimit')]).toEqual([1, 1]);
  expect(() => quicken(1)).toThrow('该科技不在研究中');

  // The second level costs more. A player who can't pay for it keeps his money.
  purse(player).gold = 500;
  expect(() => startResearch(player, INTERIOR, TRAINING)).toThrow('铜钱不足');
});
