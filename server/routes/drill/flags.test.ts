import { afterEach, beforeEach, expect, it } from 'vitest';
import { seeded, setRandom } from '../../../src/engine/base/random';
import { itemIds } from '../../../world/tables/items/ids';
import { batchOf } from '../../player/drill/flagMaking';
import { flagRecords } from '../../player/drill/records';
import { items, purse } from '../../player/goods/goods';
import { loosePlayer } from '../../player/testing';
import type { Player } from '../../Realm';
import { answers } from './flags';

let player: Player;
const apiVersion = 440;
const start = (flagType: number) => answers['solider/startFlagMake']!(player, { apiVersion, flagType });
const goOn = (ignoreList: number[] = []) => answers['solider/continueFlagMake']!(player, { apiVersion, ignoreList });
const rags = () => items(player)[itemIds.brokenFlag] ?? 0;

beforeEach(() => {
  setRandom(seeded(7));
  player = loosePlayer('map');
  purse(player).gold = 10_000;
  items(player)[itemIds.brokenFlag] = 2000;
});
afterEach(() => setRandom());

it('a batch is paid, drawn again but for what is spared, and handed over as it was seen', () => {
  expect(() => goOn()).toThrow('开始');
  start(1);
  expect(purse(player).gold).toBe(5000);
  expect(() => start(1)).toThrow('尚未结束');
  for (let round = 0; round < 12; round++) {
    const spared = batchOf(player).flagItem.filter(({ flagquality }) => flagquality === 3);
    const [held, price] = [rags(), batchOf(player).flagItemNeed];
    goOn([3, 6]);
    expect(rags()).toBe(held - price);
    expect(batchOf(player).flagItem).toEqual(expect.arrayContaining(spared));
    expect(batchOf(player).flagAllPer.reduce((sum, part) => sum + part)).toBe(100);
  }
  const good = batchOf(player).flagItem.filter(({ flagquality }) => flagquality > 1);
  expect(good.length).toBeGreaterThan(0);
  answers['solider/finishFlagMake']!(player, { apiVersion });
  expect(flagRecords(player).map(({ flagID, randomeffect }) => ({ flagID, randomeffect }))).toEqual(
    good.map(({ flagID, randomeffect }) => ({ flagID, randomeffect })),
  );
  expect(batchOf(player).flagMakeTimes).toBe(0);
});

it('who can pay only a part of the price keeps it', () => {
  items(player)[itemIds.brokenFlag] = 3;
  expect(() => start(1)).toThrow('不足');
  expect(batchOf(player).flagMakeTimes).toBe(0);
});
