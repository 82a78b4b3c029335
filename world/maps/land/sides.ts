/** Tiles on which ways lead in and out. They are the same on every map that has neighbours. */
import type { Side } from '../../tables/places';
import type { Spot } from './Land';

/** Tiles on which the player leaves through an open side. */
export const exits: Readonly<Record<Side, readonly Spot[]>> = {
  north: [
    [24, 1],
    [25, 1],
  ],
  south: [
    [24, 38],
    [25, 38],
  ],
  west: [19, 20, 21].map((y) => [1, y] as const),
  east: [19, 20, 21].map((y) => [48, y] as const),
};

/** The player's place and direction after he has come in from a side. */
export const entrances: Readonly<Record<Side, { at: Spot; faces: 2 | 4 | 6 | 8 }>> = {
  north: { at: [25, 6], faces: 2 },
  south: { at: [25, 32], faces: 8 },
  west: { at: [4, 20], faces: 6 },
  east: { at: [45, 20], faces: 4 },
};
