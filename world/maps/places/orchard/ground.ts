/**
 * The ground of 桃园郊野: a gate in the bamboo to the north, a brook
 * with a bridge to the far wood, and peach trees everywhere.
 */
import { chanceAt } from '../../../art/places/paint/chance';
import { gone } from '../../events/events';
import { during, since } from '../../events/mainStory';
import { lively } from '../../events/scenery';
import { Land, type Spot } from '../../land/Land';
import { hiddenPath, woods } from '../../land/wilds';

export const land = new Land('country');

land
  .flow('water', 3, [32, -2], [29, 9], [27.6, 13.4], [28, 16], [28.4, 19.4], [28, 21], [26, 23], [25.4, 28], [27, 42])
  .patch('road', [16.2, 18.1], 2.5, 1.3)
  .flow('road', 2, [17.6, 18.6], [19, 20])
  .flow(
    'road',
    2,
    [-1, 20],
    [5, 20.6],
    [11, 21.6],
    [15, 21.4],
    [18.6, 20.4],
    [21.6, 19.6],
    [23, 17.8],
    [21.8, 16],
    [21, 13],
  )
  .flow('road', 2, [21, 13], [21.4, 8], [25, 4], [25, -1])
  .flow('road', 1, [23, 18], [26, 18])
  .flow('road', 1, [29, 18], [38, 18], [42, 16], [43, 13])
  .flow('road', 1, [15, 22], [15, 24], [17, 27])
  .fill('water', [27, 16, 3, 4])
  .put('stoneBridge', 27, 19);

// The way to the north. Bamboo closes the view on both sides of its gate.
land.put('wayGate', 19, 15).put('lanternPost', 19, 17).put('signpost', 24, 17).keepFree([25, 7, 1, 1]);
for (const [x, foot] of [
  [11, 13],
  [14, 13],
  [17, 13],
  [13, 15],
  [16, 15],
  [23, 13],
  [23, 15],
  [23, 10],
  [17, 10],
  [14, 10],
] as const)
  land.put('bambooGrove', x, foot);
land
  .put('bambooEdge', 11, 15)
  .put('bambooEdge', 24, 16)
  .put('bambooShoots', 23, 16)
  .put('bambooShoots', 18, 16)
  .put('bamboo', 20, 18);

// The place where the bandits rob travellers.
land
  .put('tentQun', 14, 17)
  .put('flagQun', 16, 17)
  .put('campfire', 16, 18)
  .put('weaponRack', 12, 17)
  .keepFree([13, 18, 9, 3]);

// Old trees beside the way, and the orchard behind them in crooked rows, with a clearing for the altar.
const clearing: Spot = [17, 30];
land
  .put('peachOld', 11, 20)
  .put('peachOld', 18, 24)
  .put('peachOldWhite', 10, 25)
  .put('blossom', 21, 22)
  .put('blossomWhite', 22, 24)
  .put('peachOld', 29, 16)
  .put('blossomWhite', 30, 21)
  .put('blossom', 30, 24)
  .put('willow', 24, 21);
for (let row = 0; row < 4; row++)
  for (let column = 0; column < 7; column++) {
    const strays = (question: number) => Number(chanceAt(column, row, question) < 0.45);
    const [x, foot] = [3 + column * 3 + strays(1), 27 + row * 3 + strays(2)];
    const isFar = Math.hypot(x + 0.5 - clearing[0], (foot - clearing[1] - 0.5) * 1.4) > 5.8;
    const onPath = foot < 28 && Math.abs(x + 0.5 - 16) < 2;
    if (isFar && !onPath && chanceAt(column, row, 3) > 0.12)
      land.put((column * 2 + row) % 5 === 2 ? 'blossomWhite' : 'blossom', x, foot);
  }
land
  .patch('meadow', clearing, 4.4, 3.2)
  .put('stoneTable', 16, 28)
  .put('censer', 18, 28)
  .put('blossom', 15, 28)
  .put('blossomWhite', 19, 28)
  .put('jars', 20, 29)
  .keepFree([13, 28, 8, 5]);
for (const [x, y] of [
  [14, 20],
  [15, 21],
  [19, 21],
  [20, 20],
  [21, 20],
  [22, 20],
  [18, 22],
  [19, 22],
  [15, 23],
  [16, 23],
  [30, 18],
  [31, 18],
  [29, 19],
  [22, 17],
  [21, 16],
  [20, 14],
  [21, 12],
  [17, 31],
  [15, 30],
  [19, 30],
] as const)
  land.put('petals', x, y);
land
  .put('lilyPads', 27, 14)
  .put('lotus', 27, 21)
  .put('reeds', 26, 15)
  .put('reeds', 29, 20)
  .put('rock', 25, 18)
  .put('boat', 25, 24);

// The peach farmer's house.
land
  .put('farmhouse', 5, 16)
  .put('haystack', 8, 16)
  .put('baskets', 4, 17)
  .row('vegetables', 3, 13, 1)
  .row('vegetables', 7, 14, 1)
  .put('scarecrow', 10, 17)
  .put('signpost', 4, 18)
  .put('bench', 9, 19)
  .put('blossom', 6, 23);

// A pavilion behind bamboo, with no visible way to it.
land
  .put('pavilion', 9, 7)
  .put('stoneLantern', 8, 8)
  .put('flowersGold', 10, 12)
  .keepFree([8, 5, 5, 5])
  .row('bambooGrove', 5, 4, 4)
  .put('bambooGrove', 5, 6)
  .put('bambooGrove', 13, 6)
  .put('bambooGrove', 5, 8)
  .put('bambooGrove', 14, 8)
  .put('bambooGrove', 5, 10)
  .row('bambooEdge', 8, 10, 3)
  .put('bambooGrove', 14, 10);

// The farm's duck pond, with woods behind it.
land
  .patch('water', [33.6, 23.8], 2.9, 2.2)
  .put('lotus', 33, 23)
  .put('lilyPads', 34, 25)
  .put('reeds', 36, 22)
  .put('willowOld', 31, 27)
  .put('willow', 38, 22)
  .put('peachOldWhite', 34, 20)
  .put('grove', 33, 9)
  .put('grove', 36, 6)
  .put('firGrove', 45, 22)
  .put('grove', 43, 20)
  .put('boulder', 47, 17)
  .put('bench', 32, 21);

// The bandits' hideout, and the wood where they hide stolen things.
land
  .put('tentQun', 40, 10)
  .put('tentQun', 45, 11)
  .put('campfire', 42, 12)
  .put('log', 39, 13)
  .put('crates', 44, 13)
  .put('sacks', 45, 13)
  .put('weaponRack', 42, 9)
  .keepFree([38, 9, 9, 7])
  .keepFree([41, 29, 3, 3])
  .dense('firGrove', ['fir', 'firDark'], [38, 26, 9, 8]);
hiddenPath(land, [10, 9, 12], [42, 25, 29]);

woods(land, ['west', 'north'], ['grove', 'leafTree', 'leafTreeTall', 'firGrove', 'fir', 'bushRound']);
land
  .grow(['leafTree', 'leafTreeTall', 'blossom', 'pine', 'bush', 'bushRound', 'berryBush'], [3, 3, 23, 16], 0.16)
  .grow(['leafTree', 'leafTreeTall', 'fir', 'pine', 'mulberry', 'bush', 'berryBush'], [31, 3, 16, 34], 0.2)
  .grow(['rock', 'rockFlat', 'stump', 'mushrooms'], [28, 3, 19, 34], 0.05, 9)
  .grow(['reeds', 'reedsThin', 'bushRound'], [23, 20, 8, 19], 0.12, 11)
  .grow(['petals', 'petals', 'flowersWhite', 'flowersRed'], [3, 22, 21, 15], 0.4, 7)
  .grow(['flowersMixed', 'flowersWhite', 'tallGrass', 'flowersRed'], [3, 3, 44, 34], 0.26, 5);
land.carries('petals');
land.alive(
  lively('$ducks', [33, 24]),
  lively('$hens', [7, 18]),
  lively('$smoke', [6, 14], { priorityType: 2 }),
  // Offerings for the oath.
  lively('$blackOx', [13, 28], { when: during(1, 4), through: false }, gone(since(1, 4))),
  lively('$whiteHorse', [21, 28], { when: during(1, 4), through: false }, gone(since(1, 4))),
);
