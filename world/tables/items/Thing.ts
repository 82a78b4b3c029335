/** Short form in which an item is written, before it becomes a row of the table. */
import type { Quality, UsableEffect } from '../../../src/state/rows';
import type { IconKind } from '../../art/icons/goods';

export interface Thing {
  id: number;
  name: string;
  text: string;
  /** Kind of picture that it has. */
  icon: IconKind;
  quality: Quality;
  price?: number;
  /** Ordinary (1), important (2), hidden (3 and 4), or a seedling (5). */
  type?: 1 | 2 | 3 | 4 | 5;
  /**
   * Contents of a gift: everything (1), one thing of the player's
   * choice (2), or everything, but at most a hundred at once (3).
   */
  gift?: 1 | 2 | 3;
  /** Whether several of it turn into a better item. */
  composes?: boolean;
  /** Affection that a hero gains when he gets it. */
  favour?: number;
  /** Target and effects in formation battles. In wars `power` and `use` count instead: points, and what they do. */
  battle?: { scope: number; effects: UsableEffect[]; power?: number; use?: number };
}

export type Line = readonly [id: number, name: string, text: string, icon: IconKind, quality: Quality, price: number];

export const lines = (rows: readonly Line[], more: Partial<Thing> = {}): Thing[] =>
  rows.map(([id, name, text, icon, quality, price]) => ({ id, name, text, icon, quality, price, ...more }));

/** Makes items with ids that follow each other, beginning with `first`. */
export const numberedFrom = (
  first: number,
  told: readonly (readonly [name: string, text: string])[],
  shared: Omit<Thing, 'id' | 'name' | 'text'>,
): Thing[] => told.map(([name, text], index) => ({ id: first + index, name, text, ...shared }));
