/** 北宫旧址 as it lies: night falls through the roof, and embers glow that nobody feeds. */
import { skies } from '../../../land/daylight';
import { room } from '../../../land/rooms';

export const land = room('hall', null, 26, 18);

// The roof has gone, and with it a piece of each wall. What fell down lies where it fell.
land
  .breach([3, 0, 4, 3])
  .breach([19, 0, 4, 3])
  .breach([0, 9, 1, 3])
  .breach([25, 7, 1, 3])
  .fill('ash', [3, 0, 4, 4])
  .fill('ash', [19, 0, 4, 4])
  .fill('ash', [0, 9, 3, 3])
  .fill('ash', [23, 7, 3, 3])
  .patch('ash', [4, 5], 3.4, 2.4)
  .patch('ash', [21, 5], 3.4, 3)
  .patch('ash', [4, 11], 4, 2.4)
  .patch('ash', [20, 13], 4.4, 2)
  .put('boulder', 3, 2)
  .put('boulder', 5, 2)
  .put('boulder', 19, 2)
  .put('boulder', 21, 2)
  .put('bareTree', 2, 6)
  .put('bareTree', 22, 6)
  .put('bareTree', 3, 12)
  .put('bareTree', 21, 14)
  .put('log', 5, 10)
  .put('log', 18, 12)
  .put('stump', 19, 5)
  .put('stump', 6, 6);
for (const row of [0, 1, 2]) land.put('rock', 0, 9 + row).put('rock', 25, 7 + row);

// The way to the throne.
land
  .fill('carpet', [12, 4, 2, 4])
  .fill('carpet', [12, 10, 2, 3])
  .put('throne', 12, 4)
  .put('brazier', 10, 5)
  .put('brazier', 15, 5)
  .put('pillar', 8, 7)
  .put('pillar', 17, 7)
  .put('pillar', 8, 12)
  // Of the guards only their armour is left.
  .put('armourStand', 10, 9)
  .put('armourStand', 15, 9)
  .put('armourStand', 10, 12)
  .put('armourStand', 15, 12)
  .put('stoneLionLeft', 10, 15)
  .put('stoneLion', 15, 15)
  .put('desk', 6, 13)
  .grow(['flowersRed', 'fallenLeaves'], [1, 3, 24, 13], 0.12);
const embers = { tone: '#ff5a30', lamp: '#ffb08a', reach: 2.6, power: 0.8 };
land.lit(
  skies.ruins,
  { x: 13, y: 4.4, reach: 3.4, tone: '#c84a3a', lamp: '#ffc0a0' },
  ...[
    [4.5, 5],
    [21, 5.5],
    [5, 11.5],
    [20.5, 13.5],
  ].map(([x, y]) => ({ x: x!, y: y!, ...embers })),
);
land.carries('embers');
