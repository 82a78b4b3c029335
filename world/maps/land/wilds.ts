/** Builds open country: woods along its edge, mountains, and hidden paths. */
import { chanceAt } from '../../art/places/paint/chance';
import type { ThingName } from '../../art/places/tiles/things';
import { thingTiles } from '../../art/places/tiles/tileCatalogue';
import type { Side } from '../../tables/places';
import type { Land, Rectangle } from './Land';

/** Depth of the woods along an edge, and width of the gap at a way out. */
const DEPTH = 3;
const GAP = 9;

/** Plants woods along the edge, with a gap at each way out. */
export function woods(land: Land, open: readonly Side[], trees: readonly ThingName[]): Land {
  const { width, height } = land;
  const [middleX, middleY] = [Math.floor(width / 2), Math.floor(height / 2)];
  const half = Math.floor(GAP / 2);
  const edges: Readonly<Record<Side, readonly Rectangle[]>> = {
    north: [
      [0, 0, middleX - half, DEPTH],
      [middleX + half, 0, width, DEPTH],
    ],
    south: [
      [0, height - DEPTH, middleX - half, DEPTH],
      [middleX + half, height - DEPTH, width, DEPTH],
    ],
    west: [
      [0, DEPTH, DEPTH, middleY - half - DEPTH],
      [0, middleY + half, DEPTH, height],
    ],
    east: [
      [width - DEPTH, DEPTH, DEPTH, middleY - half - DEPTH],
      [width - DEPTH, middleY + half, DEPTH, height],
    ],
  };
  const gaps: Readonly<Record<Side, Rectangle>> = {
    north: [middleX - half, 0, GAP - 1, DEPTH],
    south: [middleX - half, height - DEPTH, GAP - 1, DEPTH],
    west: [0, middleY - half, DEPTH, GAP - 1],
    east: [width - DEPTH, middleY - half, DEPTH, GAP - 1],
  };
  for (const side of Object.keys(edges) as Side[]) {
    for (const area of [...edges[side], ...(open.includes(side) ? [] : [gaps[side]])])
      land.thicket(trees, area, 0.75, 3);
  }
  return land;
}

/** Region that opens a tile to the player and makes him nearly invisible there. */
const HIDDEN = 12;

/** Hides paths in thick wood. They begin and end on open ground, where the player can be seen again. */
export function hiddenPath(land: Land, ...paths: readonly (readonly [x: number, from: number, to: number])[]): Land {
  for (const [x, from, to] of paths) {
    land.region(HIDDEN, [x, from, 1, to - from + 1]);
    for (const y of [from, to]) land.open([x, y, 1, 1]);
  }
  return land;
}

/** Builds chains of mountains. Each peak stands a little before or behind the next one. */
export function mountains(land: Land, ...chains: readonly (readonly [x: number, foot: number, count: number])[]): Land {
  for (const [x, foot, count] of chains)
    for (let peak = 0; peak < count; peak++) {
      const back = chanceAt(peak, x, foot);
      land.put('peak', x + peak * 2, foot - (peak % 2) - (back > 0.6 ? 1 : 0));
      if (back < 0.3) land.put('peak', x + peak * 2, foot - 2);
    }
  return land;
}

const FIRS = ['fir', 'firDark', 'pineOld'] as const;

/** Builds a whole mountain over green slopes, with firs in the gaps between the peaks. */
export function massif(land: Land, [left, top, width, height]: Rectangle): Land {
  land.fill('meadow', [left, top, width, height]);
  const right = left + width;
  for (let foot = top + 2; foot < top + height; foot += 2)
    for (let x = left; x < right; ) {
      const chance = chanceAt(x, foot, width);
      const fir = FIRS[Math.floor(chanceAt(x, foot, height) * FIRS.length)]!;
      const grown = x + 3 > right || chance < 0.3 ? (x + 2 > right ? 'fir' : fir) : 'peak';
      land.put(grown, x, foot);
      x += thingTiles[grown].columns;
    }
  return land;
}
