import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { DAY } from '../../src/engine/time/units';
import { features, MOST_IN_A_DAY } from '../../world/offers/stories/openings';
import { mainSteps, tasks } from '../../world/offers/stories/tasks';
import type { Player } from '../Realm';
import { did } from './deeds';
import { canDo, hasOpened, hasUsed, openedToday, opensNow } from './openings';
import { complete } from './tasks';
import { loosePlayer } from './testing';

let player: Player;
const NOON = new Date(2030, 4, 10, 12).getTime();

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['Date'], now: NOON });
  player = loosePlayer('map');
});
afterEach(() => void vi.useRealTimers());

const endsTheStory = () => {
  for (const step of mainSteps) complete(player, step, tasks[step]!.map!);
};

it('opens two new things on each day, one after another, until the player has them all', () => {
  did(player, 'login');
  endsTheStory();
  const waiting = [...features];
  for (let day = 0; waiting.length; day++) {
    vi.setSystemTime(NOON + day * DAY);
    while (waiting[0] && opensNow(player, waiting[0])) waiting.shift();
    const left = Math.max(0, features.length - (day + 1) * MOST_IN_A_DAY);
    expect([day, openedToday(player), waiting.length]).toEqual([day, MOST_IN_A_DAY, left]);
  }
  // Whose own record was lost gets back what he had, on whatever day.
  expect(features.every((feature) => opensNow(player, feature))).toBe(true);
});

it('leaves everything to whoever has been past the steps for long', () => {
  endsTheStory();
  expect([features.every((feature) => opensNow(player, feature)), openedToday(player)]).toEqual([true, 0]);
});

it('counts the first use of what is open, and asks for nothing else', () => {
  const arena = features.find(({ guides }) => guides?.includes('LeiTai'))!;
  did(player, 'arena');
  expect([hasUsed(player, arena.id), canDo(player, 'arena'), canDo(player, 'battle')]).toEqual([false, false, true]);
  expect([opensNow(player, arena), hasOpened(player, 'LeiTai'), canDo(player, 'arena')]).toEqual([true, true, true]);
  did(player, 'arena');
  expect(hasUsed(player, arena.id)).toBe(true);
});
