/** What common soldiers carry on them, for whoever beats them. It costs little in the shops, but a chest is seldom empty. */
import { itemIds } from '../tables/items/ids';

const { woundSalve, clearingPowder, strengthenStone, bronzeOrder } = itemIds;

interface Pockets {
  /** From this level on. */
  level: number;
  /** Percent of the soldiers who carry anything. */
  filled: number;
  /** What stands there twice is found twice as often. */
  things: readonly number[];
}

const things = [woundSalve, woundSalve, clearingPowder, strengthenStone, strengthenStone, bronzeOrder];

const POCKETS: readonly Pockets[] = [
  // The first fights of all shall be worth it.
  { level: 0, filled: 40, things },
  { level: 6, filled: 15, things },
  // By then nobody needs bronze orders any more.
  { level: 30, filled: 15, things: [woundSalve, clearingPowder, strengthenStone, strengthenStone] },
];

export const pocketsAt = (level: number): Pockets => POCKETS.findLast((one) => level >= one.level)!;
