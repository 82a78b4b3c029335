/** The ground of the tavern: all tables look towards the storyteller. */
import { skies } from '../../../art/places/daylight';
import { room } from '../../land/rooms';

export const land = room('room', 'boards', 20, 12);

// The bar, the stage, and the stove.
land
  .put('wineShelf', 2, 3)
  .put('wineShelf', 4, 3)
  .put('wineShelf', 6, 3)
  .put('counter', 2, 5)
  .put('counter', 4, 5)
  .put('counter', 6, 5)
  .put('jars', 1, 4)
  .put('barrel', 1, 5)
  .fill('carpet', [9, 3, 5, 3])
  .put('screen', 9, 3)
  .put('screen', 12, 3)
  .put('standingLamp', 8, 4)
  .put('standingLamp', 14, 4)
  .put('desk', 15, 3)
  .put('stove', 17, 3)
  .put('hangingScroll', 8, 2)
  .put('lattice', 14, 2)
  .put('bannerPost', 18, 5);

// Tables with guests, or with their cups.
for (const [x, foot] of [
  [2, 7],
  [2, 9],
  [6, 9],
  [12, 7],
] as const) {
  land
    .put('table', x, foot)
    .put('stool', x - 1, foot)
    .put('stool', x + 2, foot);
}
land
  .put('supper', 5, 7)
  .put('supper', 15, 7)
  .put('brazier', 10, 7)
  .put('lanternString', 8, 10)
  .put('counter', 14, 9)
  .put('counter', 16, 9)
  .put('treasureChest', 18, 8)
  .put('vase', 18, 9)
  .put('pottedPine', 1, 10)
  .put('crates', 18, 10);
land.lit(skies.room);
