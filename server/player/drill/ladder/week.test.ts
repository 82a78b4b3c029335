import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { HOUR } from '../../../../src/engine/time/units';
import * as drill from '../../../../world/tables/features/drill/index';
import { itemIds } from '../../../../world/tables/items/ids';
import type { Player } from '../../../Realm';
import { itemCount, items, purse } from '../../goods/goods';
import { loosePlayer } from '../../testing';
import { canResearch, openKinds, research, researchBonus, startResearch, type Tree } from '../research';
import { army, countSoldiers, soldierRow } from '../soldiers/army';
import { enlist, train } from '../soldiers/training';

const ARCHERS = 1;
const INFANTRY = 2;
const CAVALRY = 3;
const INTERIOR = 5;
const TRAINING = 3;
const HUNTS = 18;
const LEGIONS = 41;
const MIXING = 42;
const HOSPITAL = 50;
let player: Player;

beforeEach(() => {
  player = loosePlayer('map');
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2026, 9, 12, 8) });
});
afterEach(() => vi.useRealTimers());

/** Technologies that a player wants to learn, in this order. He plays four times a day. */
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
const A_DAY = { gold: 4000, food: 6000 };
/** Goods that the camp produces until its stores are full. */
const CAMP = [
  { item: itemIds.militaryOrder, perHour: 6, most: 72 },
  { item: itemIds.manpower, perHour: 20, most: 240 },
];

/** Starts to learn. When the player can't pay, everything is as before. */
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

/** Enlists trained recruits, and trains more soldiers of the best kinds. */
function trains(): void {
  for (const { kind, until } of [...army(player).training]) if (until <= Date.now()) enlist(player, kind);
  const kinds = openKinds(player).sort((a, b) => soldierRow(player, b).quality - soldierRow(player, a).quality);
  for (const kind of kinds) {
    const { all, recruits } = countSoldiers(player, kind);
    if (recruits || army(player).training.length >= researchBonus(player, 'trainlimit')) continue;
    const { itemid, count } = soldierRow(player, kind).itemcost;
    const affordable = itemid.map((item, index) => Math.floor(itemCount(player, item) / count[index]!));
    const men = Math.min(drill.soldierLimits.inLegions - all, ...affordable);
    if (men > 0) train(player, kind, men);
  }
}

it('leads to legions and a hospital within two days, and to a full line-up within a week', () => {
  const begin = new Date(2026, 9, 12).getTime();
  const wishes = [...WISHES];
  const opened: Record<string, number> = {};
  let last = begin;
  for (let day = 0; day < 7; day++) {
    purse(player).gold += A_DAY.gold;
    purse(player).food += A_DAY.food;
    for (const hour of VISITS) {
      const now = begin + (day * 24 + hour) * HOUR;
      for (const { item, perHour, most } of CAMP) {
        items(player)[item] = itemCount(player, item) + Math.min(((now - last) / HOUR) * perHour, most);
      }
      last = now;
      for (let minute = 0; minute < VISIT; minute += 60_000) {
        vi.setSystemTime(now + minute);
        for (const member of ['legionlimit', 'medicallimit'])
          if (researchBonus(player, member)) opened[member] ??= day + 1;
        const [wish] = wishes;
        if (wish && !research(player).current && canResearch(player, ...wish) && begins(wish)) {
          wishes.shift();
        }
        trains();
      }
    }
  }
  expect(opened).toEqual({ legionlimit: expect.any(Number), medicallimit: expect.any(Number) });
  expect(Math.max(...Object.values(opened))).toBeLessThanOrEqual(2);
  // Five legions with three kinds of soldiers each, all three arms in their second rank.
  expect(researchBonus(player, 'legionlimit')).toBeGreaterThanOrEqual(5);
  expect(researchBonus(player, 'legionpositionlimit')).toBeGreaterThanOrEqual(3);
  expect(openKinds(player)).toEqual(expect.arrayContaining([1, 2, 5, 6, 9, 10]));
  // The soldiers fill them: a hundred men of each kind.
  const strong = openKinds(player).filter((kind) => countSoldiers(player, kind).all >= 50);
  expect(strong.length).toBeGreaterThanOrEqual(5);
  expect(strong.reduce((sum, kind) => sum + countSoldiers(player, kind).all, 0)).toBeGreaterThanOrEqual(500);
});
