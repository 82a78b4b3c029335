/** The ground of 长坂坡, with the people who flee across it. */
import { type Runner, runnerSheet } from '../../../art/people/walkers/runners';
import { skies } from '../../../art/places/daylight';
import { gone, page, unnamed } from '../../events/events';
import { during, since } from '../../events/mainStory';
import { runner, way } from '../../events/scenery';
import { Land, type Spot } from '../../land/Land';
import { woods } from '../../land/wilds';

export const land = new Land('country');

// All roads lead down to the one bridge. People who can't wait use the ford beside it.
land
  .flow('road', 2, [26, 25], [27, 22], [28, 16], [24, 8], [25, 4])
  .flow('road', 2, [-1, 20], [10, 20], [18, 21.4], [23, 22.4], [26, 24])
  .flow('road', 2, [28, 16], [38, 18], [49, 20])
  .flow('road', 2, [18, 21], [19, 23], [19, 26])
  .patch('road', [25.4, 23.4], 3, 1.6)
  .flow('water', 3, [-2, 27], [8, 28], [16, 27], [21, 27], [25, 27], [30, 27], [36, 28], [42, 27], [52, 29])
  .way('road', 3, [25, 24], [25, 25])
  .way('road', 3, [25, 30], [25, 31])
  .way('road', 2, [25, 32], [25, 39])
  .flow('road', 2, [19, 30], [21, 31], [25, 32])
  .fill('water', [17, 26, 4, 3])
  .fill('water', [23, 26, 6, 3])
  .put('longBridge', 24, 29)
  .put('flagShu', 25, 27)
  .put('ford', 18, 28)
  .put('namedStone', 28, 24)
  .put('lotus', 32, 27);

// Things that people have left behind on the way.
land
  .patch('wasteland', [12, 13], 6, 3)
  .patch('wasteland', [38, 11], 6, 3)
  .put('burntHouse', 9, 11)
  .put('hut', 15, 14)
  .put('willowOld', 21, 34)
  .put('bareTree', 12, 10)
  .put('well', 16, 11)
  .put('baskets', 19, 15)
  .put('rock', 18, 15)
  .keepFree([18, 16, 4, 2])
  .put('boulder', 29, 10)
  .put('pineOld', 21, 8)
  .put('jars', 31, 17)
  .put('rock', 32, 17)
  .put('rock', 12, 17)
  .put('rock', 25, 16)
  .put('flagWei', 18, 12)
  .put('flagWei', 34, 16)
  .put('flagWei', 14, 11)
  .put('cart', 21, 24)
  .put('cart', 32, 24)
  .put('cart', 33, 13)
  .put('baskets', 30, 23)
  .put('sacks', 31, 24)
  .put('jar', 22, 25)
  .put('crates', 33, 23)
  .put('crates', 34, 15)
  .put('log', 17, 17)
  .put('campfire', 11, 14)
  .put('tentWei', 35, 9)
  .put('tentWei', 39, 9)
  .put('tentWei', 42, 11)
  .put('flagWei', 37, 10)
  .put('flagWei', 41, 12)
  .put('weaponRack', 36, 12)
  .put('warDrum', 44, 12)
  .put('tentShu', 17, 33)
  .put('tentShu', 30, 33)
  .put('flagShu', 23, 30)
  .put('flagShu', 27, 30)
  .put('campfire', 32, 35)
  .put('stele', 29, 31)
  .put('signpost', 27, 25)
  .put('willow', 20, 31)
  .put('willowOld', 34, 25)
  .put('willow', 8, 25)
  .put('boat', 14, 28)
  .put('raft', 33, 28);

// The long slope that gave the place its name, with a path of the enemy's riders over it.
land
  .flow('wasteland', 2, [38, 13], [35, 15], [31, 16])
  .tall('reeds', [34, 5.4], 3.6, 1.6)
  .tall('reeds', [41, 6], 3, 1)
  .put('grove', 31, 4)
  .put('autumnTree', 34, 4)
  .put('leafTreeTall', 43, 5)
  .put('grove', 44, 5)
  .put('boulder', 40, 5)
  .put('grove', 43, 15)
  .put('autumnTree', 41, 15)
  .put('arrows', 31, 12)
  .put('fallenBanner', 29, 13)
  .put('refugeeCart', 23, 19)
  .put('arrows', 23, 13)
  .tall('reeds', [45, 9], 1.8, 1.4)
  .tall('grain', [22, 12.6], 2.4, 1);

// A village west of the road, with fields that nobody has harvested.
land
  .flow('road', 1, [8, 20], [7, 15], [8, 9], [14, 6], [22, 6])
  .patch('ash', [5, 9], 2, 1.6)
  .put('burntHouse', 4, 9)
  .put('farmhouse', 10, 7)
  .put('haystack', 13, 8)
  .put('scarecrow', 17, 8)
  .put('refugeeCart', 5, 13)
  .put('rubble', 3, 16)
  .put('refugeeCart', 12, 22)
  .put('fallenBanner', 15, 18)
  .put('arrows', 17, 19)
  .put('arrows', 11, 16)
  .put('grave', 4, 18)
  .put('grave', 5, 18)
  .put('grove', 3, 5)
  .put('autumnTree', 7, 5)
  .put('leafTreeTall', 9, 23)
  .put('grove', 3, 24)
  .tall('grain', [17, 9], 3.6, 1.4)
  .tall('grain', [11.6, 9], 1.8, 0.8)
  .tall('reeds', [7, 32], 3, 1.8)
  .tall('reeds', [11, 31.4], 2.4, 1.2)
  .tall('reeds', [36, 31.6], 2.6, 1.4)
  .tall('reeds', [40.4, 32.4], 3.4, 2)
  .tall('reeds', [40, 24], 2.6, 1.6);

woods(land, ['south', 'west', 'east'], ['grove', 'autumnTree', 'leafTreeTall', 'fir', 'bushRound']);
land
  .grow(['autumnTree', 'leafTree', 'bareTree', 'bush', 'rock', 'stump', 'boulder'], [3, 3, 44, 22], 0.2)
  .grow(['autumnTree', 'willow', 'bush', 'rock', 'reeds'], [3, 29, 44, 8], 0.2, 3)
  .grow(['tallGrass', 'fallenLeaves', 'flowersWhite'], [3, 3, 44, 34], 0.34, 5);

land.lit(skies.dust);
land.carries('dust');

const over = gone(since(5, 3));
/** Two ways of the people who flee: from the hills and from the west, both over the bridge to the south. */
const [hills, west] = [
  way('down', 7, 'left', 1, 'down', 9, 'left', 1, 'down', 5),
  way('right', 6, 'down', 1, 'right', 4, 'down', 1, 'right', 2, 'down', 13),
];
const flee = (from: Spot, moves: ReturnType<typeof way>, people: readonly Runner[], apart: number) =>
  people.map((name, index) => runner(runnerSheet(name), from, moves, index * apart, over));

/** The people who flee, and the enemy's riders, who come in the last step. */
export const scenery = [
  ...flee([27, 15], hills, ['scholar', 'maid', 'farmer', 'boy', 'matron', 'elder', 'peddler', 'maiden'], 3),
  ...flee(
    [12, 20],
    west,
    ['elder', 'peddler', 'maiden', 'girl', 'grandmother', 'farmer', 'matron', 'scholar', 'maid'],
    3,
  ),
  ...[20, 22, 24, 26, 29, 31].map((x, index) =>
    unnamed(
      [x, 21 + (index % 2)],
      gone(),
      page({
        sheet: '$cavalry',
        when: during(5, 3),
        faces: index % 2 ? 2 : x < 25 ? 6 : 4,
        stepAnime: true,
        directionFix: true,
        through: true,
      }),
      over,
    ),
  ),
];
