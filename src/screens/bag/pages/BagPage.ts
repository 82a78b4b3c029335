/** A page of the bag, as the bag itself sees it. */
import type { BagCell } from '../../../things/shelves/BagCell';

export interface BagPage<Entry = unknown> {
  /** What it lists now. */
  entries(): readonly Entry[];
  /** Where the entry that it tells of stands now, -1 where that doesn't matter. */
  placeIn(entries: readonly Entry[]): number;
  draw(cell: BagCell, entry: Entry): void;
  /** Null: there is nothing to tell of. */
  show(entry: Entry | null): void;
  /** The player has tapped it, and it shows already. */
  tapped?(entry: Entry): void;
}
