/** The ground of 赤壁: the great river, a fleet in chains, and the southern camp with its altar. */

import { skies } from '../../../art/places/daylight';
import { lively } from '../../events/scenery';
import { Land } from '../../land/Land';
import { woods } from '../../land/wilds';

export const land = new Land('country');

// The great river, with the cliff on its near bank.
land
  .fill('water', [32, 0, 18, 40])
  .flow('water', 6, [31, -2], [32, 8], [30.6, 16], [32, 26], [31, 34], [33, 42])
  .flow('road', 2, [-1, 20], [8, 20], [16, 21], [22, 20])
  .flow('road', 2, [25, -1], [22, 5], [21, 13], [21.4, 19], [24, 30], [25, 40])
  .flow('road', 2, [21, 13], [26, 13], [29, 13])
  .put('redCliff', 29, 11)
  .put('fireBasket', 28, 11)
  .put('fireBasket', 28, 15);
/** A ship of the northern fleet, with a lantern on every second part between bow and stern. */
const ship = (x: number, foot: number, parts: number) => {
  land.put('shipBow', x, foot);
  for (let part = 0; part < parts; part++) land.put(part % 2 ? 'shipMiddle' : 'shipLantern', x + 3 + part, foot);
  land.put('shipStern', x + 3 + parts, foot);
};

// Ships in chains, each a little ahead of the next. The floating bridge ends at the one with the captain's house.
ship(36, 10, 7);
ship(35, 14, 8);
ship(34, 18, 9);
ship(36, 22, 7);

for (const [x, foot] of [
  [39, 15],
  [43, 15],
  [37, 19],
  [44, 19],
] as const)
  land.put('chains', x, foot);
land
  .put('gangway', 37, 11)
  .put('gangway', 41, 15)
  .put('gangway', 41, 19)
  .put('shipMast', 38, 9)
  .put('shipMast', 39, 13)
  .put('shipMast', 35, 17)
  .put('shipMast', 38, 21)
  .put('shipTower', 42, 13)
  // A stone of the ballast, which nobody sees: 曹操 stands before it.
  .put('rock', 38, 11)
  .put('catapult', 43, 21)
  .put('crates', 45, 17)
  .put('ropeCoil', 42, 17)
  .put('boat', 38, 32)
  .put('boat', 42, 34)
  .put('boat', 46, 31)
  .put('boat', 40, 37)
  .put('boat', 45, 37)
  .put('boat', 36, 3)
  .put('boat', 44, 2)
  .put('raft', 42, 27)
  .row('plankBridge', 29, 13, 3)
  .keepFree([22, 11, 7, 5])
  .keepFree([26, 23, 2, 3])
  .keepFree([26, 29, 2, 3]);

// The southern camp, the landing-place, and the altar of seven stars.
land
  .put('pier', 28, 25)
  .put('pier', 30, 25)
  .put('pier', 28, 31)
  .put('pier', 30, 31)
  .put('boat', 32, 24)
  .put('boat', 32, 27)
  .put('boat', 34, 25)
  .put('boat', 32, 30)
  .put('raft', 34, 29)
  .put('boat', 35, 32)
  .patch('dirt', [13, 11], 8, 4)
  .put('commandTent', 11, 9)
  .put('tentWu', 6, 10)
  .put('tentWu', 16, 9)
  .put('tentShu', 19, 10)
  .put('tentWu', 8, 14)
  .put('flagWu', 10, 9)
  .put('flagWu', 14, 9)
  .put('weaponRack', 16, 14)
  .put('warDrum', 7, 12)
  .put('campfire', 12, 13)
  .row('haystack', 18, 26, 4)
  .row('haystack', 19, 28, 3)
  .put('cart', 20, 24)
  .pave('plaza', [6, 26, 11, 9])
  .put('shrine', 9, 28)
  .put('censer', 8, 30)
  .put('censer', 14, 30)
  .put('plazaRing', 10, 32)
  .put('flagWu', 6, 28)
  .put('flagWu', 16, 28)
  .put('flagShu', 6, 34)
  .put('flagShu', 16, 34)
  .put('stoneLantern', 8, 34)
  .put('stoneLantern', 14, 34)
  .put('fireBasket', 25, 23)
  .put('fireBasket', 25, 29)
  .put('fireBasket', 20, 16)
  .put('fireBasket', 5, 30)
  .put('fireBasket', 17, 30)
  .put('fireBasket', 13, 27)
  .put('stele', 27, 17)
  .put('signpost', 23, 18)
  .put('tentWu', 24, 17)
  .put('flagWu', 26, 16)
  .put('pineOld', 26, 10)
  .put('pine', 24, 11)
  .put('boulder', 27, 5);

woods(land, ['north', 'south', 'west'], ['pine', 'fir', 'grove', 'leafTreeTall', 'boulder']);
land
  .grow(['pine', 'pineOld', 'autumnTree', 'rock', 'bush', 'boulder'], [3, 3, 25, 34], 0.2)
  .grow(['reeds', 'reedsThin', 'willow'], [25, 3, 6, 34], 0.2, 3)
  .grow(['tallGrass', 'fallenLeaves', 'flowersWhite'], [3, 3, 26, 34], 0.3, 5);

/** Fire on the fleet: a sail and its deck, and the boats full of straw that carried the fire there. */
export const scenery = [
  lively('$fire', [39, 9], { faces: 2, priorityType: 2 }),
  lively('$fire', [37, 9], { faces: 4 }),
  lively('$fire', [41, 9], { faces: 8 }),
  lively('$fireBoat', [30, 16]),
  lively('$fireBoat', [33, 15], { faces: 4 }),
  lively('$moon', [34, 8], { priorityType: 0 }),
];

const burning = { tone: '#ff9440', reach: 3.2 };
land.lit(
  skies.night,
  { x: 39.4, y: 8, reach: 7, tone: '#ff8a3c' },
  { x: 31.4, y: 9, reach: 4.4, tone: '#ff7a3a', power: 0.9, flat: 1 },
  { x: 34.5, y: 8.35, reach: 1.7, tone: '#b8cdf0', lamp: '#f4f6ff', flat: 1 },
  { x: 30.8, y: 15.8, ...burning },
  { x: 33.1, y: 14.8, ...burning },
  { x: 38.4, y: 12.4, reach: 3, tone: '#ffb060', power: 0.9 },
);
land.carries('embers');
