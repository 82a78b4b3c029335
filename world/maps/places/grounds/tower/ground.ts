/** 镇念塔 as it lies: three floors, and a light on each that never goes out. */
import { skies } from '../../../land/daylight';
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
    .put('armourStand', 1, foot + 1)
    .put('armourStand', 18, foot + 1)
    .put('brazier', 7, foot + 2)
    .put('brazier', 12, foot + 2);
}
land
  .put('throne', 9, 4)
  .put('statue', 2, 13)
  .put('statue', 16, 13)
  .put('altar', 2, 22)
  .put('altar', 16, 22)
  .put('screen', 5, 4)
  .put('screen', 13, 4)
  .put('hangingScroll', 4, 11)
  .put('hangingScroll', 15, 11)
  .put('hangingScroll', 4, 20)
  .put('hangingScroll', 15, 20);
land.lit(skies.tower);
