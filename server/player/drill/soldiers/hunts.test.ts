import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { HOUR } from '../../../../src/engine/time/units';
import { LEADER } from '../../../../src/state/ids';
import { hunts as tasks, techPlan, techTrees } from '../../../../world/tables/features/drill/index';
import { itemIds } from '../../../../world/tables/items/ids';
import type { Player } from '../../../Realm';
import { itemCount } from '../../goods/goods';
import { heroes } from '../../heroes/heroes';
import { loosePlayer } from '../../testing';
import { research } from '../research';
import { army, countSoldiers } from './army';
import { endHunt, openHuntPlaces, sendHunters, taskPositionData, unlockPos } from './hunts';

const ARCHERS = 1;
const INFANTRY = 5;
const CROSSBOWS = 3;
const taskOf = (name: string) => tasks.findIndex((row) => row?.name === name);
let player: Player;

const offer = (type: 1 | 2 | 3, position: number, name: string) => {
  openHuntPlaces(player, type)[position - 1]!.task = taskOf(name);
};
const send = (type: 1 | 2 | 3, position: number, ...soldiers: [kind: number, count: number][]) =>
  sendHunters(
    player,
    type,
    position,
    soldiers.map(([kind, count]) => ({ kind, count })),
  );

beforeEach(() => {
  player = loosePlayer('map');
  // A Wednesday in July: no country changes its clocks then.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2026, 6, 15, 12) });
  army(player).soldiers = { [ARCHERS]: 30, [INFANTRY]: 20 };
  army(player).legions[0]!.soldiers = [{ kind: ARCHERS, count: 10 }];
});
afterEach(() => vi.useRealTimers());

it('sends whoever is at home and meets what is asked, and nobody twice', () => {
  offer(1, 2, '猎鹿');
  expect(() => send(1, 2, [INFANTRY, 20])).toThrow('条件不满足');
  expect(() => send(1, 2, [ARCHERS, 7])).toThrow('条件不满足');
  expect(() => send(1, 2, [ARCHERS, 21])).toThrow('空闲人数不足');
  expect(() => send(1, 3, [ARCHERS, 20])).toThrow('尚未开放');
  send(1, 2, [ARCHERS, 15]);
  expect(countSoldiers(player, ARCHERS)).toMatchObject({ onMissions: 15, home: 5 });
  expect(() => send(1, 2, [ARCHERS, 5])).toThrow('冷却中');
});

it('has something for those who have researched everything, who no longer look weak', () => {
  for (const tree of [2, 3] as const) {
    const { levels } = research(player);
    for (const row of techTrees[tree - 1]!) if (row) levels[tree][row.id] = techPlan(tree, row.id)!.minutes.length;
  }
  army(player).soldiers[INFANTRY] = 40;
  heroes(player)[LEADER]!.lv = 25;
  offer(1, 4, '诱敌');
  send(1, 4, [INFANTRY, 40]);
});

it('pays once, when they are back', () => {
  offer(1, 1, '猎狐');
  send(1, 1, [ARCHERS, 5]);
  const { id } = army(player).missions[0]!;
  expect(() => endHunt(player, id)).toThrow('任务未完成');
  vi.setSystemTime(Date.now() + HOUR / 2);
  endHunt(player, id);
  expect([itemCount(player, itemIds.militaryOrder), countSoldiers(player, ARCHERS).home]).toEqual([4, 20]);
  expect(() => endHunt(player, id)).toThrow('没有这项任务');
});

it('offers another task with the next day, week and month', () => {
  expect(unlockPos(player)).toEqual([
    [12, 25],
    [5, 15, 30],
    [10, 35],
  ]);
  heroes(player)[LEADER]!.lv = 12;
  army(player).soldiers = { [ARCHERS]: 300, [CROSSBOWS]: 300 };
  for (const [type, name] of [
    [1, '猎狐'],
    [2, '护商'],
    [3, '猎虎'],
  ] as const) {
    offer(type, 1, name);
    send(type, 1, [type === 3 ? CROSSBOWS : ARCHERS, 60]);
  }
  const waits = () => taskPositionData(player).map(([first]) => first!.RemindTime / 3600);
  expect(waits()).toEqual([12, 4 * 24 + 12, 16 * 24 + 12]);
  vi.setSystemTime(new Date(2026, 6, 20));
  expect(taskPositionData(player).map(([first]) => first!.isWaitting)).toEqual([false, false, true]);
});
