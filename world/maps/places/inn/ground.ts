/** 客栈 as it lies: beds behind screens, and a table with something hot for whoever comes late. */
import { skies } from '../../land/daylight';
import { room } from '../../land/rooms';

export const land = room('room', 'boards');

land
  .put('counter', 8, 5)
  .put('counter', 10, 5)
  .put('bookshelf', 8, 3)
  .put('medicineShelf', 10, 3)
  .put('vase', 7, 3)
  .put('standingLamp', 12, 3)
  .put('bed', 2, 4)
  .put('bed', 5, 4)
  .put('bed', 14, 4)
  .put('bed', 17, 4)
  .put('screen', 3, 7)
  .put('screen', 15, 7)
  .put('table', 3, 10)
  .put('stool', 2, 10)
  .put('stool', 5, 10)
  .put('stove', 16, 10)
  .put('jars', 18, 10)
  .put('sacks', 15, 10)
  .fill('carpet', [7, 8, 6, 3])
  .put('supper', 8, 9)
  .put('standingLamp', 7, 6)
  .put('brazier', 1, 7)
  .put('pottedPine', 1, 12)
  .put('pottedPine', 18, 12)
  .put('hangingScroll', 13, 2)
  .put('lattice', 4, 2)
  .put('lattice', 16, 2);
land.lit(skies.room);
