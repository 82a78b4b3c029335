/** The ground of 北宫: the burning hall of the emperors, with a clear way to the throne. */
import { skies } from '../../../../art/places/daylight';
import type { Spot } from '../../../land/Land';
import { room } from '../../../land/rooms';

export const land = room('hall', null, 26, 18);

/** Places where fallen pieces of the roof burn. */
export const hearths: readonly Spot[] = [
  [5, 5],
  [19, 5],
  [5, 10],
  [20, 9],
  [20, 15],
  [4, 15],
];

// The way to the throne.
land
  .fill('carpet', [12, 4, 2, 13])
  .put('throne', 12, 4)
  .put('brazier', 10, 5)
  .put('brazier', 15, 5)
  .put('pillar', 8, 7)
  .put('pillar', 17, 7)
  .put('pillar', 8, 12)
  .put('burntPillar', 17, 12)
  // Armour of the guards, who have fled.
  .put('armourStand', 11, 9)
  .put('armourStand', 14, 9)
  .put('armourStand', 11, 12)
  // Rubble behind those who have a step for the player, so that nobody stands there.
  .put('rock', 15, 9)
  .put('rock', 15, 12)
  .put('rock', 18, 7)
  .put('stoneLionLeft', 10, 15)
  .put('stoneLion', 15, 15)
  .put('desk', 6, 13);

// Rubble under each fire, and other fallen beams.
for (const [x, y] of hearths) land.put('soot', x - 1, y + 1).put('rubble', x, y);
land
  .put('fallenBeam', 2, 8)
  .put('fallenBeam', 18, 12)
  .put('burntPillar', 3, 12)
  .put('burntPillar', 22, 7)
  .put('soot', 2, 9)
  .put('soot', 18, 13)
  .put('screen', 22, 4)
  .put('screen', 2, 4)
  .put('vase', 8, 3)
  .put('vase', 17, 3);

const fire = { tone: '#ff7a38', lamp: '#ffc08a', reach: 4.4, power: 0.9 };
land.lit(
  skies.ruins,
  { x: 13, y: 4.4, reach: 3.4, tone: '#c84a3a', lamp: '#ffc0a0' },
  ...hearths.map(([x, y]) => ({ x: x + 1, y: y + 0.4, ...fire })),
);
land.carries('embers');
