import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { itemIds } from '../../../world/tables/items/ids';
import type { Player } from '../../Realm';
import { itemCount, items, purse } from '../goods';
import { loosePlayer } from '../testing';
import {
  canResearch,
  hastenResearch,
  interior,
  levelOf,
  openKinds,
  research,
  startResearch,
  type Tree,
} from './research';

const HOUR = 3_600_000;
const [ARCHERS, INFANTRY, CAVALRY, INTERIOR] = [1, 2, 3, 5] as const;
const [TRAINING, HUNTS, LEGIONS, MIXING, HOSPITAL] = [3, 18, 41, 42, 50];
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
  const hasten = (count: number) => hastenResearch(player, INTERIOR, TRAINING, itemIds.quickResearch, count);
  expect(() => hasten(0)).toThrow();
  expect(() => hasten(-3)).toThrow();
  hasten(4);
  expect([itemCount(player, itemIds.quickResearch), levelOf(player, INTERIOR, TRAINING)]).toEqual([4, 0]);
  vi.setSystemTime(Date.now() + 5000);
  expect([levelOf(player, INTERIOR, TRAINING), interior(player, 'trainlimit')]).toEqual([1, 1]);
  expect(() => hasten(1)).toThrow('该科技不在研究中');

  // The second level costs more; who can't pay keeps what he has.
  purse(player).gold = 500;
  expect(() => startResearch(player, INTERIOR, TRAINING)).toThrow('铜钱不足');
});

/** What somebody wants who looks in four times a day, one after the other. */
const WISHES: readonly (readonly [tree: Tree, id: number])[] = [
  [INTERIOR, TRAINING],
  [ARCHERS, 2],
  [INTERIOR, HUNTS],
  [INFANTRY, 1],
  [INTERIOR, LEGIONS],
  [CAVALRY, 1],
  [INTERIOR, TRAINING],
  [INTERIOR, HOSPITAL],
  [INTERIOR, LEGIONS],
  [ARCHERS, 5],
  [INTERIOR, TRAINING],
  [INFANTRY, 5],
  [INTERIOR, LEGIONS],
  [CAVALRY, 5],
  [INTERIOR, MIXING],
  [INTERIOR, HOSPITAL],
  [ARCHERS, 9],
];
const VISITS = [8, 12.5, 18, 22];
const VISIT = HOUR / 2;
const COINS_A_DAY = 4000;
/** What the camp writes by itself until its store is full. */
const ORDERS = { perHour: 6, most: 72 };

/** Begins with it unless it is too dear, which the server takes back as a whole. */
function begins(wish: readonly [tree: Tree, id: number]): boolean {
  const before = { purse: { ...purse(player) }, items: { ...items(player) } };
  try {
    startResearch(player, ...wish);
    return true;
  } catch {
    Object.assign(purse(player), before.purse);
    Object.assign(items(player), before.items);
    return false;
  }
}

it('leads to legions and a hospital within two days, and to a full line-up within a week', () => {
  const begin = new Date(2026, 9, 12).getTime();
  const wishes = [...WISHES];
  const opened: Record<string, number> = {};
  let last = begin;
  for (let day = 0; day < 7; day++) {
    purse(player).gold += COINS_A_DAY;
    for (const hour of VISITS) {
      const now = begin + (day * 24 + hour) * HOUR;
      const orders = Math.min(((now - last) / HOUR) * ORDERS.perHour, ORDERS.most);
      items(player)[itemIds.militaryOrder] = itemCount(player, itemIds.militaryOrder) + orders;
      last = now;
      for (let minute = 0; minute < VISIT; minute += 60_000) {
        vi.setSystemTime(now + minute);
        for (const member of ['legionlimit', 'medicallimit']) if (interior(player, member)) opened[member] ??= day + 1;
        const [wish] = wishes;
        if (wish && !research(player).current && canResearch(player, ...wish) && begins(wish)) {
          wishes.shift();
        }
      }
    }
  }
  expect(opened).toEqual({ legionlimit: expect.any(Number), medicallimit: expect.any(Number) });
  expect(Math.max(...Object.values(opened))).toBeLessThanOrEqual(2);
  // Five legions of three kinds each, in the second rank of three arms.
  expect(interior(player, 'legionlimit')).toBeGreaterThanOrEqual(5);
  expect(interior(player, 'legionpositionlimit')).toBeGreaterThanOrEqual(3);
  expect(openKinds(player)).toEqual(expect.arrayContaining([1, 2, 5, 6, 9, 10]));
});
