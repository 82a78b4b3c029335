import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { features } from '../../../world/offers/stories/openings';
import { itemIds } from '../../../world/tables/items/ids';
import { campsOf } from '../../player/drill/camps';
import { items, purse } from '../../player/goods/goods';
import { opened } from '../../player/openings';
import { loosePlayer } from '../../player/testing';
import type { Player } from '../../Realm';
import { answers } from './camps';

let player: Player;
const apiVersion = 440;
const RECRUITING = 1;
const ORDERS = 2;
const HOUR = 3_600_000;
const camps = () =>
  answers['camp/campOpen']!(player, { apiVersion }) as { data: { campData: { campItem: number[]; level: number }[] } };

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2030, 4, 6, 12) });
  player = loosePlayer('map');
});
afterEach(() => void vi.useRealTimers());

it('stores fill up to their limit, are emptied once, and a level is paid', () => {
  // The drill was opened today, and it is three o'clock in the morning.
  const drill = features.find(({ screen }) => screen === 'showManoeuvre')!;
  opened(player).since[drill.id] = Date.now();
  vi.setSystemTime(Date.now() - 9 * HOUR);
  expect(camps().data.campData[0]!.campItem).toEqual([60, 1]);
  const collect = (itemID: number) => answers['camp/receiveCamp']!(player, { apiVersion, campID: RECRUITING, itemID });
  expect(collect(0)).toMatchObject({ data: { itemData: [{ itemID: itemIds.manpower, addNum: 60 }] } });
  expect(() => collect(0)).toThrow('暂无');
  expect(() => collect(7)).toThrow();
  vi.setSystemTime(Date.now() + 1000 * HOUR);
  expect(camps().data.campData[0]!.campItem).toEqual([240, 4]);

  const rise = () => answers['camp/campLevelUp']!(player, { apiVersion, campID: RECRUITING });
  expect(rise).toThrow('不足');
  Object.assign(purse(player), { gold: 100_000, food: 100_000 });
  items(player)[itemIds.militaryOrder] = 100;
  rise();
  expect(camps().data.campData[0]!.level).toBe(2);
});

it('a hero looks after one building', () => {
  const appoint = (campID: number, actorID: number) =>
    answers['camp/protectCamp']!(player, { apiVersion, campID, actorID });
  appoint(RECRUITING, 17);
  expect(() => appoint(ORDERS, 17)).toThrow('其他建筑');
  expect(() => appoint(ORDERS, 1)).toThrow('明月');
  expect(() => appoint(ORDERS, 999)).toThrow();
  appoint(RECRUITING, -1);
  appoint(ORDERS, 17);
  expect(campsOf(player).map(({ hero }) => hero)).toEqual([0, 17, 0]);
});
