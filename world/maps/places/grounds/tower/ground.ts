/** The ground of 镇念塔: three floors, each with a light that never goes out. */
import { skies } from '../../../../art/places/daylight';
import { room } from '../../../land/rooms';

export const land = room('hall', null, 20, 28);

// Three floors, one behind the other.
land
  .wall('hallTop', 'hallWall', [1, 9, 18, 3], 2)
  .wall('hallTop', 'hallWall', [1, 18, 18, 3], 2)
  .breach([9, 9, 2, 3])
  .breach([9, 18, 2, 3])
  .fill('carpet', [9, 3, 2, 24]);
for (const foot of [6, 15, 24]) {
  land
    .put('pillar', 4, foot)
    .put('pillar', 15, foot)
    .put('standingLamp', 6, foot - 1)
    .put('standingLamp', 13, foot - 1)
    .put('brazier', 7, foot + 2)
    .put('brazier', 12, foot + 2);
}
land
  .put('throne', 9, 4)
  .put('treasureChest', 1, 4)
  .put('treasureChest', 18, 4)
  .put('armourStand', 1, 7)
  .put('armourStand', 18, 7)
  // A thing for each guardian that reminds him of his life: straw
  // for his horse, the rivers of his land, wine, a target.
  .put('haystack', 1, 13)
  .put('trough', 2, 13)
  .put('weaponRack', 1, 16)
  .put('mapTable', 16, 14)
  .put('vase', 18, 13)
  .put('statue', 17, 17)
  .put('wineShelf', 2, 22)
  .put('jars', 1, 23)
  .put('jar', 3, 23)
  .put('warDrum', 17, 22)
  .put('arrows', 16, 23)
  .put('bookshelf', 1, 26)
  .put('altar', 17, 26)
  .put('screen', 5, 4)
  .put('screen', 13, 4)
  .put('hangingScroll', 4, 11)
  .put('hangingScroll', 15, 11)
  .put('hangingScroll', 4, 20)
  .put('hangingScroll', 15, 20);
land.lit(skies.tower);
