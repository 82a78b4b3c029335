/** What common soldiers carry on them, for whoever beats them. It costs little in the shops, but a chest is seldom empty. */
import { itemIds } from '../tables/items/ids';

const { woundSalve, clearingPowder, strengthenStone, bronzeOrder, silverOrder } = itemIds;

/** From this level on. What stands there twice is found twice as often. */
const POCKETS: readonly (readonly [level: number, things: readonly number[]])[] = [
  [0, [woundSalve, woundSalve, clearingPowder, strengthenStone, strengthenStone, bronzeOrder]],
  [30, [woundSalve, strengthenStone, strengthenStone, strengthenStone, bronzeOrder, silverOrder]],
];

export const pocketsAt = (level: number): readonly number[] => POCKETS.findLast(([least]) => level >= least)![1];
