/** 桃园郊野 as it lies. */
import { Land, type Spot } from '../../land/Land';
import { hiddenPath, woods } from '../../land/wilds';

export const land = new Land('country');

land
  .flow('water', 3, [40, -2], [37, 6], [34, 12], [34, 19], [31, 28], [33, 41])
  .flow('road', 2, [-1, 20], [8, 20], [16, 18], [24, 19], [25, 9], [25, -1])
  .way('road', 2, [24, 19], [40, 19])
  .flow('road', 2, [40, 19], [43, 16], [43, 13])
  .flow('road', 1, [16, 20], [15, 23], [17, 27])
  .fill('water', [33, 17, 3, 4])
  .put('stoneBridge', 33, 20);

// The orchard in rows, with a clearing for the altar.
const clearing: Spot = [17, 30];
for (let row = 0; row < 5; row++)
  for (let column = 0; column < 9; column++) {
    const [x, foot] = [4 + column * 3 + (row % 2), 24 + row * 3];
    const isFar = Math.hypot(x + 0.5 - clearing[0], (foot - clearing[1] - 0.5) * 1.4) > 4.6;
    const onPath = foot < 28 && Math.abs(x + 0.5 - 16) < 2;
    if (isFar && !onPath && x < 28) land.put((column * 2 + row) % 5 === 2 ? 'blossomWhite' : 'blossom', x, foot);
  }
land
  .patch('meadow', clearing, 4, 2.6)
  .put('stoneTable', 16, 28)
  .put('censer', 15, 28)
  .put('jars', 19, 28)
  .keepFree([13, 28, 8, 5]);

// Where the peach farmer lives.
land
  .put('farmhouse', 6, 16)
  .put('haystack', 10, 16)
  .put('baskets', 5, 17)
  .row('vegetables', 11, 13, 2)
  .row('vegetables', 11, 14, 2)
  .put('scarecrow', 17, 14)
  .put('signpost', 4, 18)
  .put('signpost', 27, 16)
  .put('bench', 20, 17)
  .put('blossom', 18, 17)
  .put('blossom', 12, 18);

// A pavilion behind bamboo, and no way to it that one could see.
land
  .put('pavilion', 9, 7)
  .put('stoneLantern', 8, 8)
  .put('flowersGold', 10, 12)
  .keepFree([8, 5, 5, 5])
  .dense('bambooGrove', ['bambooThick', 'bamboo'], [5, 3, 11, 9]);

// The bandits' camp, and the wood where they keep what they took.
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
  .grow(['leafTree', 'leafTreeTall', 'fir', 'pine', 'mulberry', 'bush', 'bushRound', 'berryBush'], [3, 3, 44, 16], 0.2)
  .grow(['leafTree', 'leafTreeTall', 'fir', 'pine', 'mulberry', 'bush', 'berryBush'], [30, 20, 17, 17], 0.2)
  .grow(['rock', 'rockFlat', 'stump', 'mushrooms'], [20, 3, 27, 34], 0.05, 9)
  .grow(['reeds', 'reedsThin', 'bushRound'], [28, 3, 12, 36], 0.12, 11)
  .grow(['flowersRed', 'fallenLeaves', 'flowersWhite', 'flowersRed'], [3, 21, 28, 16], 0.3, 7)
  .grow(['flowersMixed', 'flowersGold', 'flowersWhite', 'tallGrass'], [3, 3, 44, 34], 0.24, 5);
