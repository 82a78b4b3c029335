/** Paving for single tiles. Slabs across a border have one tone in every variant, so that tiles fit together. */
import { chanceAt, wrapped } from '../paint/chance';
import { TILE } from '../terrain/grain';
import type { Paving } from '../terrain/grounds';

const ROWS = 3;
/** Answer that leaves a slab plain, without a crack or moss. */
const PLAIN = 0.99;

export function tilePaving(variant: number): Paving {
  const ask = (row: number, question: number) => chanceAt(wrapped(row, ROWS), variant, question);
  /** Places in a tile where the slab from the left neighbour ends, and where the one to the right begins. */
  const joints = (row: number) => {
    const [first, second] = [12 + 26 * ask(row, 1), 62 + 24 * ask(row, 2)];
    const middle = 34 + 30 * ask(row, 3);
    return ask(row, 4) < 0.4 ? ([middle, middle] as const) : ([first, second] as const);
  };
  return {
    rowHeight: TILE / ROWS,
    joint: (index, row) => Math.floor(index / 2) * TILE + joints(row)[wrapped(index, 2) as 0 | 1],
    slabs(row, { left, right }) {
      const first = Math.floor(left / TILE) * 2 - 2;
      const [start, end] = joints(row);
      const all = Array.from({ length: Math.ceil((right - left) / TILE) * 2 + 4 }, (_, index) => first + index);
      return start === end ? all.filter((index) => wrapped(index, 2)) : all;
    },
    ask(index, row, question) {
      if (wrapped(index, 2) === 0) return ask(row, question);
      return question === 72 ? chanceAt(wrapped(row, ROWS), 2, question) : PLAIN;
    },
  };
}

const BRICK = 48;

/** Square slabs for rooms, more even than those of the streets. They repeat after whole tiles. */
export const floorPaving: Paving = {
  rowHeight: BRICK,
  joint: (index, row) => index * BRICK + (row & 1 ? BRICK / 2 : 0),
  slabs: (_row, { left, right }) =>
    Array.from({ length: Math.ceil((right - left) / BRICK) + 2 }, (_, index) => Math.floor(left / BRICK) - 1 + index),
  ask(index, row, question) {
    const columns = 32;
    const answer = chanceAt(wrapped(index, columns), wrapped(row, columns), question);
    return question === 72 ? 0.35 + 0.65 * answer : answer * 3;
  },
};
