/** Pictures of plants that bow in the wind, and of small animals, for the maps. */
import { CLUMP, SMALL, SMALL_ONES } from '../../../src/plans/nature';
import { painted } from '../painted';
import { inkSoft, veil } from './paint/colors';
import { fill, oval, type Pen, placed } from './paint/paths';
import { dryReeds, ripeGrain } from './things/plants';
import { smallOnes } from './things/wildlife';

/** Width of a clump of plants. Its picture is wider, so that the plants have room to bow. */
const WIDTH = 206;

const clumps = (draw: typeof dryReeds) => ({
  width: CLUMP.width * CLUMP.kinds,
  height: CLUMP.height,
  draw(pen: Pen) {
    for (let kind = 0; kind < CLUMP.kinds; kind++) {
      const [x, y] = [CLUMP.width * (kind + 0.5) - 10, CLUMP.height - CLUMP.foot];
      fill(pen, oval(x + 6, y - 16, WIDTH * 0.54, 27), veil(inkSoft, 0.3));
      draw(pen, x, y, WIDTH, kind + 3);
    }
  },
});

export const natureRecipe = painted('what lives on the maps', 'image/map/*.png', {
  reeds: clumps(dryReeds),
  grain: clumps(ripeGrain),
  small: {
    width: SMALL.width * SMALL_ONES.length,
    height: SMALL.height,
    draw(pen) {
      SMALL_ONES.forEach((name, index) => {
        placed(pen, SMALL.width * index, 0, 1, () => smallOnes[name](pen));
      });
    },
  },
});
