/** 静室 as it lies. */
import { skies } from '../../../land/daylight';
import type { Spot } from '../../../land/Land';
import { room } from '../../../land/rooms';

export const land = room('room', 'boards', 20, 14);

/** Where heroes sit and learn, by the numbers of the training table. */
export const mats: readonly Spot[] = [
  [6, 6],
  [10, 6],
  [6, 8],
  [10, 8],
  [8, 9],
];

land
  .fill('carpet', [5, 4, 7, 6])
  .put('altar', 7, 3)
  .put('hangingScroll', 6, 2)
  .put('hangingScroll', 10, 2)
  .put('standingLamp', 4, 4)
  .put('standingLamp', 12, 4)
  .put('bookshelf', 14, 3)
  .put('bookshelf', 16, 3)
  .put('bookshelf', 1, 3)
  .put('zither', 15, 8)
  .put('goBoard', 16, 11)
  .put('stool', 15, 11)
  .put('stool', 17, 11)
  .put('brazier', 2, 8)
  .put('pottedPine', 1, 12)
  .put('pottedPine', 18, 12)
  .put('vase', 13, 3)
  .put('screen', 2, 11);

for (const mat of mats) land.put('mat', ...mat);
land.lit(skies.room);
