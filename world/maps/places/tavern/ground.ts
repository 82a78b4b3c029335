/** 酒肆 as it lies: all tables look towards the one who tells how it went on. */
import { skies } from '../../land/daylight';
import { room } from '../../land/rooms';

export const land = room('room', 'boards');

land
  .put('wineShelf', 2, 3)
  .put('wineShelf', 4, 3)
  .put('wineShelf', 6, 3)
  .put('counter', 2, 5)
  .put('counter', 4, 5)
  .put('counter', 6, 5)
  .put('jars', 1, 4)
  .put('stove', 17, 3)
  .put('jar', 16, 3)
  .put('jars', 15, 3)
  .fill('carpet', [9, 3, 5, 3])
  .put('screen', 9, 3)
  .put('screen', 12, 3)
  .put('standingLamp', 8, 4)
  .put('standingLamp', 14, 4)
  .put('hangingScroll', 8, 2)
  .put('lattice', 14, 2)
  .put('brazier', 9, 9)
  .put('pottedPine', 1, 12)
  .put('pottedPine', 17, 9)
  .put('vase', 18, 12);
for (const [x, foot] of [
  [3, 8],
  [3, 11],
  [14, 8],
  [14, 11],
] as const) {
  land
    .put('table', x, foot)
    .put('stool', x - 1, foot)
    .put('stool', x + 2, foot);
}
land.lit(skies.room);
