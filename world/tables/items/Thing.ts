/** How an item is written down, before it becomes a row. */
import type { Quality, UsableEffect } from '../../../src/state/rows';
import type { IconKind } from '../../art/icons/goods';

export interface Thing {
  id: number;
  name: string;
  text: string;
  /** What its picture shows. */
  icon: IconKind;
  quality: Quality;
  price?: number;
  /** Ordinary, key, hidden A, hidden B, sapling. */
  type?: 1 | 2 | 3 | 4 | 5;
  /** What a gift gives: everything, one by choice, everything by the hundred. */
  gift?: 1 | 2 | 3;
  /** Two or three pieces make a better one. */
  composes?: boolean;
  /** Affinity that a hero feels for whoever gives it. */
  favour?: number;
  /** Whom it reaches in battle, and what it does there. */
  battle?: { scope: number; effects: UsableEffect[]; power?: number; use?: number };
}

export type Line = readonly [id: number, name: string, text: string, icon: IconKind, quality: Quality, price: number];

export const lines = (rows: readonly Line[], more: Partial<Thing> = {}): Thing[] =>
  rows.map(([id, name, text, icon, quality, price]) => ({ id, name, text, icon, quality, price, ...more }));

/** Names and texts in a row take the ids from `first` on. */
export const run = (
  first: number,
  told: readonly (readonly [name: string, text: string])[],
  shared: Omit<Thing, 'id' | 'name' | 'text'>,
): Thing[] => told.map(([name, text], index) => ({ id: first + index, name, text, ...shared }));
