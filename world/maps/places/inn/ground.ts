/** The ground of the inn: beds behind screens, a long table and the kitchen. */
import { skies } from '../../../art/places/daylight';
import { room } from '../../land/rooms';

export const land = room('room', 'boards', 20, 12);

// The counter, and the way to it from the door.
land
  .fill('carpet', [9, 6, 2, 5])
  .put('bookshelf', 8, 3)
  .put('medicineShelf', 10, 3)
  .put('counter', 8, 5)
  .put('counter', 10, 5)
  .put('vase', 7, 3)
  .put('standingLamp', 12, 3);

// Beds along the wall, with the luggage of the guests.
land
  .put('bed', 1, 4)
  .put('treasureChest', 3, 3)
  .put('bed', 4, 4)
  .put('screen', 5, 5)
  .put('wineShelf', 14, 3)
  .put('zither', 14, 4)
  .put('armourStand', 16, 4)
  .put('bed', 17, 4)
  .put('screen', 12, 5)
  .put('lattice', 3, 2)
  .put('hangingScroll', 6, 2)
  .put('hangingScroll', 13, 2)
  .put('lattice', 16, 2);

// A long table on one side, the kitchen on the other.
land
  .put('supper', 2, 7)
  .put('table', 5, 9)
  .put('stool', 4, 9)
  .put('stool', 7, 9)
  .put('brazier', 1, 9)
  .put('crates', 1, 10)
  .put('sacks', 2, 10)
  .put('stove', 16, 7)
  .put('stove', 14, 7)
  .put('barrel', 18, 7)
  .put('jars', 18, 8)
  .put('baskets', 13, 7)
  .put('table', 14, 10)
  .put('stool', 13, 10)
  .put('stool', 16, 10)
  .put('pottedPine', 8, 10)
  .put('pottedPine', 11, 10)
  .put('jar', 18, 10);
land.lit(skies.room);
