/** The ground of 虎牢关: a wall between two mountains, and an army on each side of it. */
import { skies } from '../../../art/places/daylight';
import { Land } from '../../land/Land';
import { cityGate, wallCloths } from '../../land/walls';
import { mountains } from '../../land/wilds';

export const land = new Land('country');

// The wall from mountain to mountain.
land
  .wall('rampart', 'townWall', [0, 22, 50, 4], 2)
  .breach([24, 22, 2, 4])
  .put('pine', 22, 29)
  .put('arrowTower', 16, 25)
  .put('arrowTower', 32, 25)
  .put('arrowTower', 7, 25)
  .put('arrowTower', 41, 25);
cityGate(land, '虎牢关', 23, 25);
wallCloths(land, 'clothQun', 25, [4, 20, 29, 45]);

// Behind the wall: the tyrant's vanguard, and the road to the capital.
land
  .way('road', 2, [25, 39], [25, 12])
  .way('road', 2, [0, 20], [25, 20])
  .patch('dirt', [26, 12], 9, 4)
  .put('commandTent', 24, 8)
  .put('flagQun', 22, 8)
  .put('flagQun', 28, 8)
  .put('warDrum', 20, 10)
  .put('warDrum', 31, 10)
  .put('weaponRack', 18, 12)
  .put('weaponRack', 33, 12)
  .put('plazaRing', 24, 13)
  .put('barracks', 8, 12)
  .put('barracks', 37, 12)
  .put('stable', 38, 18)
  .put('trough', 42, 18)
  .put('haystack', 37, 18)
  .put('granary', 8, 17)
  .put('sacks', 12, 17)
  .put('stele', 30, 19)
  .put('catapult', 20, 19)
  .put('catapult', 34, 20)
  .row('tentQun', 36, 8, 3, 3);

// Stones that the besiegers have thrown over the wall, and arrows that were shot back.
for (const [x, y] of [
  [12, 21],
  [28, 21],
  [37, 21],
] as const)
  land.put('rubble', x, y);
for (const [x, y] of [
  [9, 28],
  [12, 28],
  [20, 27],
  [29, 27],
  [35, 27],
  [39, 28],
  [31, 20],
] as const)
  land.put('arrows', x, y);
land
  .put('siegeLadder', 10, 26)
  .put('siegeLadder', 12, 26)
  .put('siegeLadder', 36, 26)
  .put('siegeLadder', 38, 26)
  .put('fallenBanner', 33, 28)
  .put('boulder', 44, 28)
  .put('cauldron', 40, 35);

// The foot of the wall, where 吕布 has beaten everybody so far.
land.patch('dirt', [17, 27], 3.6, 1.6).put('grave', 14, 27).put('grave', 15, 27);

// Before the wall: the lords' camp, with tents of every colour.
land
  .patch('wasteland', [13, 32], 8, 3.4)
  .patch('wasteland', [37, 32], 8, 3.4)
  .put('commandTent', 12, 31)
  .put('tentWei', 7, 31)
  .put('tentWei', 5, 34)
  .put('tentWu', 17, 31)
  .put('tentWu', 19, 34)
  .put('tentShu', 32, 31)
  .put('tentShu', 30, 34)
  .put('tentQun', 37, 31)
  .put('tentQun', 41, 31)
  .put('tentQun', 43, 34)
  .put('flagWei', 10, 31)
  .put('flagWu', 16, 31)
  .put('flagShu', 34, 31)
  .put('flagQun', 40, 31)
  .put('campfire', 12, 35)
  .put('campfire', 37, 34)
  .put('log', 35, 35)
  .put('cart', 9, 35)
  .put('jars', 14, 34)
  .put('rock', 13, 34)
  .put('rock', 28, 31)
  .put('boulder', 29, 30)
  .put('noticeBoard', 27, 29)
  .row('stakes', 20, 28, 3)
  .row('stakes', 27, 28, 5);

mountains(
  land,
  [0, 4, 9],
  [31, 4, 9],
  [0, 8, 3],
  [0, 12, 2],
  [44, 8, 3],
  [45, 12, 2],
  [46, 16, 2],
  [0, 17, 3],
  [44, 20, 2],
);
land
  .thicket(['pine', 'fir', 'firDark', 'boulder', 'rock'], [0, 0, 50, 4], 0.5)
  .thicket(['pine', 'fir', 'firDark', 'boulder'], [0, 27, 3, 13], 0.6)
  .thicket(['pine', 'fir', 'firDark', 'boulder'], [47, 5, 3, 35], 0.6)
  .thicket(['pine', 'fir', 'bush', 'rock'], [0, 37, 50, 3], 0.5)
  .grow(['pine', 'fir', 'autumnTree', 'rock', 'bush', 'stump', 'boulder'], [3, 5, 44, 16], 0.14)
  .grow(['pine', 'autumnTree', 'rock', 'bush', 'stump'], [3, 27, 44, 10], 0.12)
  .grow(['tallGrass', 'fallenLeaves', 'flowersWhite'], [3, 5, 44, 32], 0.22, 5);
land.lit(skies.war);
land.carries('dust');
