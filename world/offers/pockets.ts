/** Things that players find on beaten soldiers. They are cheap in the shops. */
import { itemIds } from '../tables/items/ids';

const { woundSalve, clearingPowder, strengthenStone, bronzeOrder } = itemIds;

interface Pockets {
  /** Lowest level of such soldiers. */
  level: number;
  /** Percentage of soldiers who carry something. */
  filled: number;
  /** Possible things. A thing that is listed twice is found twice as often. */
  things: readonly number[];
}

const things = [woundSalve, woundSalve, clearingPowder, strengthenStone, strengthenStone, bronzeOrder];

const POCKETS: readonly Pockets[] = [
  // Soldiers of the first fights carry something more often, to reward new players.
  { level: 0, filled: 40, things },
  { level: 6, filled: 15, things },
  // Players of this level don't need bronze orders any more.
  { level: 30, filled: 15, things: [woundSalve, clearingPowder, strengthenStone, strengthenStone] },
];

export const pocketsAt = (level: number): Pockets => POCKETS.findLast((one) => level >= one.level)!;
