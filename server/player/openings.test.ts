import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { DAY } from '../../src/engine/time/units';
import { nights } from '../../world/offers/stories/missions';
import { features, MOST_IN_A_DAY } from '../../world/offers/stories/openings';
import { mainSteps, tasks } from '../../world/offers/stories/tasks';
import { placeIds } from '../../world/tables/places';
import type { Player } from '../Realm';
import { reportDeed } from './deeds';
import { canDo, hasOpened, hasUsed, openedToday, openIfDue } from './openings';
import { profile } from './profile';
import { complete, storyProgress } from './tasks';
import { loosePlayer } from './testing';

let player: Player;
const NOON = new Date(2030, 4, 10, 12).getTime();

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['Date'], now: NOON });
  player = loosePlayer('map');
});
afterEach(() => void vi.useRealTimers());

const goesOnTo = (step: string) => {
  for (const before of mainSteps.slice(storyProgress(player), mainSteps.indexOf(step)))
    complete(player, before, tasks[before]!.map!);
};
const endsTheStory = () => {
  profile(player).created = 0;
  goesOnTo(mainSteps.at(-1)!);
  complete(player, mainSteps.at(-1)!, placeIds.redCliffs);
};

it('opens a few new things on each day, one after another, until the player has them all', () => {
  reportDeed(player, 'login');
  endsTheStory();
  const waiting = [...features];
  for (let day = 0; waiting.length; day++) {
    vi.setSystemTime(NOON + day * DAY);
    while (waiting[0] && openIfDue(player, waiting[0])) waiting.shift();
    const remaining = features.length - day * MOST_IN_A_DAY;
    expect([day, openedToday(player), waiting.length]).toEqual([
      day,
      Math.min(MOST_IN_A_DAY, remaining),
      Math.max(0, remaining - MOST_IN_A_DAY),
    ]);
  }
  // A player whose own record was lost gets everything back at once, without the limit of a day.
  expect(features.every((feature) => openIfDue(player, feature))).toBe(true);
});

it('leaves everything to whoever has been past the steps for long', () => {
  endsTheStory();
  expect([features.every((feature) => openIfDue(player, feature)), openedToday(player)]).toEqual([true, 0]);
});

it('lets the story rest between two of its days, and nobody wait who has been away', () => {
  const night = nights[0]!;
  const [before, rest] = [night.step - 1, night.step].map((step) => `main${night.chapter}-${step}`);
  goesOnTo(rest!);
  expect(mainSteps.indexOf(rest!)).toBe(mainSteps.indexOf(before!) + 1);
  expect(() => complete(player, rest!, placeIds.zhuoxian)).toThrow('明日再来');
  vi.setSystemTime(NOON + DAY);
  complete(player, rest!, placeIds.zhuoxian);
  expect(storyProgress(player)).toBe(mainSteps.indexOf(rest!) + 1);
});

it('counts the first use of what is open, and asks for nothing else', () => {
  profile(player).created = 0;
  const arena = features.find(({ guides }) => guides?.includes('LeiTai'))!;
  reportDeed(player, 'arena');
  expect(hasUsed(player, arena.id)).toBe(false);
  expect(canDo(player, 'arena')).toBe(false);
  expect(canDo(player, 'battle')).toBe(true);
  // The maps ask while a step is ending, and never earlier.
  goesOnTo(tasks[`main${arena.after}`]!.after![0]!);
  expect(openIfDue(player, arena)).toBe(false);
  goesOnTo(`main${arena.after}`);
  expect(openIfDue(player, arena)).toBe(true);
  expect(hasOpened(player, 'LeiTai')).toBe(true);
  expect(canDo(player, 'arena')).toBe(true);
  reportDeed(player, 'arena');
  expect(hasUsed(player, arena.id)).toBe(true);
});

it('no longer waits for an errand whose feature is over', () => {
  const gifts = features.find(({ days }) => days)!;
  goesOnTo(`main${gifts.after}`);
  openIfDue(player, gifts);
  const onDay = (day: number) => {
    vi.setSystemTime(NOON + (day - 1) * DAY);
    return hasUsed(player, gifts.id);
  };
  expect([gifts.days!, gifts.days! + 1].map(onDay)).toEqual([false, true]);
});
