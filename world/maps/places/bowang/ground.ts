/** 博望坡 as it lies. */
import { chanceAt } from '../../../art/places/paint/chance';
import { skies } from '../../land/daylight';
import { Land } from '../../land/Land';
import { hiddenPath, mountains, woods } from '../../land/wilds';

export const land = new Land('country');

/** Where reeds stand beside the road: rows, and the columns of each clump. Gaps lead to the bridge and to the east. */
const REEDS: readonly (readonly [from: number, to: number, ...columns: number[]])[] = [
  [10, 15, 16, 18, 20, 21, 27, 29],
  [15, 19, 17, 19, 21, 22, 28, 30],
  [19, 23, 17, 19, 21, 22],
  [26, 30, 16, 17, 19, 25, 26, 27],
  [30, 34, 16, 18, 20, 21],
];

land
  .flow('meadow', 9, [25, 34], [22, 26], [26, 20], [24, 13])
  .flow('road', 2, [25, 40], [25, 32], [22, 26], [26, 20], [24, 14], [25, 8])
  .flow('road', 2, [26, 20], [36, 21], [49, 20])
  .patch('dirt', [25, 7], 7, 3)
  .flow('water', 3, [-2, 12], [6, 14], [12, 22], [10, 30], [14, 41]);

// Mountains to the left of the road, a wood to its right.
mountains(land, [0, 4, 8], [2, 9, 2], [11, 10, 2], [33, 5, 6]);
land
  .keepFree([36, 30, 3, 2])
  .dense('firGrove', ['fir', 'leafTreeTall', 'firDark', 'leafTree'], [32, 26, 12, 9])
  .put('firGrove', 32, 12)
  .put('firGrove', 35, 14)
  .put('grove', 38, 11)
  .put('grove', 41, 14)
  .put('firGrove', 30, 17)
  .put('grove', 44, 11);
hiddenPath(land, [37, 25, 30]);

// The enemy's camp at the upper end.
land
  .put('commandTent', 24, 5)
  .put('crates', 23, 33)
  .put('tentWei', 19, 7)
  .put('tentWei', 30, 7)
  .put('tentWei', 21, 5)
  .put('tentWei', 28, 5)
  .put('flagWei', 24, 13)
  .put('flagWei', 25, 20)
  .put('flagWei', 23, 25)
  .put('flagWei', 23, 6)
  .put('flagWei', 27, 6)
  .put('weaponRack', 31, 9)
  .put('campfire', 20, 9)
  .put('warDrum', 18, 9)
  .put('stele', 29, 23)
  .put('signpost', 27, 33)
  .put('pavilion', 40, 18)
  .put('boat', 9, 25)
  .put('plankBridge', 10, 24)
  .put('plankBridge', 12, 24);

// Dry reeds on both sides, as high as a man: one spark is enough.
for (const [from, to, ...columns] of REEDS)
  for (let y = from; y < to; y++)
    for (const x of columns) if (chanceAt(x, y, 5) < 0.85) land.put('dryReeds', x - (y % 2), y);

woods(land, ['north', 'south', 'east'], ['grove', 'fir', 'firGrove', 'leafTreeTall', 'bushRound']);
land
  .thicket(['reeds', 'reedsThin', 'tallGrass', 'tallGrass'], [17, 11, 16, 23], 0.5, 8)
  .grow(['pine', 'leafTree', 'bush', 'rock', 'boulder'], [3, 10, 44, 26], 0.14)
  .grow(['tallGrass', 'flowersWhite', 'fallenLeaves'], [3, 3, 44, 34], 0.3, 5);
land.lit(skies.evening);
land.carries('leaves');
