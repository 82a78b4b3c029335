/** Operations that the bag needs from each of its pages. */
import type { BagCell } from '../../../things/shelves/BagCell';

export interface BagPage<Entry = unknown> {
  /** Entries that the page lists now. */
  entries(): readonly Entry[];
  /** Index of the shown entry in the list; -1 if it is gone, or if the page doesn't follow its entry. */
  placeIn(entries: readonly Entry[]): number;
  draw(cell: BagCell, entry: Entry): void;
  /** Describes an entry; null when the page has none. */
  show(entry: Entry | null): void;
  /** Called when the player has tapped an entry, which is shown by then. */
  tapped?(entry: Entry): void;
}
