/**
 * Places the small things of a ground: pebbles, tufts, lighter patches. One grain is for open land, one repeats after a
 * while, and one is for single tiles: it leaves their borders free, so that any two tiles fit together.
 */
import { chanceAt, clouded, wrapped } from '../paint/chance';

export interface Bounds {
  left: number;
  top: number;
  right: number;
  bottom: number;
}

/** Answers questions about one place with random numbers from 0 up to 1, always the same for the same question. */
export type Ask = (question: number) => number;

export interface Grain {
  /** Height of soft patches of about this size, from 0 to 1. */
  patches(x: number, y: number, width: number, height: number, seed: number): number;
  /** Calls `draw` for random places in and just outside an area, one for each cell of `spacing` pixels. */
  scatter(area: Bounds, spacing: number, seed: number, draw: (x: number, y: number, ask: Ask) => void): void;
}

/** Share of a cell within which its place may lie, around the middle. */
const JITTER = 0.7;

function lattice(wrap: (cell: number, spacing: number) => number, keepOff = 0): Grain['scatter'] {
  return (area, spacing, seed, draw) => {
    for (let row = Math.floor(area.top / spacing) - 1; row <= area.bottom / spacing + 1; row++)
      for (let column = Math.floor(area.left / spacing) - 1; column <= area.right / spacing + 1; column++) {
        const ask: Ask = (question) => chanceAt(wrap(column, spacing), wrap(row, spacing), seed + question);
        const x = (column + (1 - JITTER) / 2 + JITTER * ask(-2)) * spacing;
        const y = (row + (1 - JITTER) / 2 + JITTER * ask(-1)) * spacing;
        if (!keepOff || (offBorder(x) > keepOff && offBorder(y) > keepOff)) draw(x, y, ask);
      }
  };
}

export const openGrain: Grain = {
  patches: (x, y, width, height, seed) => clouded(x / width, y / height, seed),
  scatter: lattice((cell) => cell),
};

/** A grain that repeats after `size` pixels in both directions. */
export function loopedGrain(size: number): Grain {
  return {
    patches(x, y, width, height, seed) {
      const [across, down] = [Math.round(size / width), Math.round(size / height)];
      return clouded((x * across) / size, (y * down) / size, seed, across, down);
    },
    scatter: lattice((cell, spacing) => wrapped(cell, Math.round(size / spacing))),
  };
}

export const TILE = 96;

/** Distance to the nearest border between tiles. */
const offBorder = (value: number) => {
  const inside = wrapped(value, TILE);
  return Math.min(inside, TILE - inside);
};

/** Rises from 0 at the borders between tiles to 1 in their middle. It starts level, so that no border shows. */
export const inner = (value: number) => Math.sin((Math.PI * value) / TILE) ** 2;

/** A grain that repeats in every tile. At the borders it is the same for all variants. */
export function tileGrain(variant: number): Grain {
  const looped = loopedGrain(TILE);
  const own = (seed: number) => seed + variant * 1009;
  return {
    patches(x, y, width, height, seed) {
      const value = looped.patches(x, y, Math.min(width, TILE / 2), Math.min(height, TILE / 2), own(seed));
      return 0.5 + (value - 0.5) * Math.sqrt(inner(x) * inner(y)) * 1.3;
    },
    scatter(area, spacing, seed, draw) {
      const fitting = TILE / Math.round(TILE / spacing);
      lattice((cell) => wrapped(cell, Math.round(TILE / fitting)), 12)(area, fitting, own(seed), draw);
    },
  };
}
