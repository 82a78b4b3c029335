/** The ground of 静室: mats before the altar, between a garden of stones and an indoor pond. */
import { skies } from '../../../../art/places/daylight';
import type { Spot } from '../../../land/Land';
import { room } from '../../../land/rooms';

export const land = room('room', 'boards', 20, 12);

/** Places of the heroes who train, in the order of the training table. */
export const mats: readonly Spot[] = [
  [7, 6],
  [12, 6],
  [7, 8],
  [12, 8],
  [10, 9],
];

land
  .fill('carpet', [6, 5, 8, 5])
  .put('altar', 9, 3)
  .put('hangingScroll', 8, 2)
  .put('hangingScroll', 11, 2)
  .put('standingLamp', 8, 4)
  .put('standingLamp', 11, 4)
  .row('bookshelf', 2, 3, 3)
  .row('bookshelf', 12, 3, 3)
  .put('vase', 1, 3)
  .put('pottedPine', 18, 3);

// The garden of raked stones, and the pond.
land
  .fill('gravel', [1, 6, 4, 4])
  .put('boulder', 2, 8)
  .put('rock', 4, 9)
  .put('bambooThick', 1, 7)
  .put('bamboo', 1, 10)
  .put('stoneLantern', 4, 7)
  .fill('pond', [15, 6, 4, 2])
  .put('lotus', 16, 6)
  .put('lilyPads', 17, 7)
  .put('bamboo', 18, 9)
  .put('censer', 15, 5)
  .put('zither', 15, 9)
  .put('stool', 15, 10)
  .put('goBoard', 3, 10)
  .put('stool', 2, 10)
  .put('stool', 4, 10)
  .put('screen', 6, 10)
  .put('screen', 12, 10);

for (const mat of mats) land.put('mat', ...mat);
land.lit(skies.room);
