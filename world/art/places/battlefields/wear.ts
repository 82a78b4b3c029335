/**
 * What people, carts and trees have left on the ground of a battlefield. All of it is flat and faint, so that nobody
 * takes it for an obstacle or for another terrain.
 */
import { Path2D } from '@napi-rs/canvas';
import { onCircle } from '../effects/marks';
import { chanceAt, clouded } from '../paint/chance';
import * as color from '../paint/colors';
import { mix, veil } from '../paint/colors';
import { asPath, band, fill, line, oval, type Pen, type Point, placed, stroke } from '../paint/paths';
import { TILE } from '../terrain/grain';
import { tuft } from '../terrain/grounds';

const { bank, cinnabar, gold, grass, grassDark, ink, jade, lacquer, paper, road, stone } = color;

interface Tile {
  letter: string;
  column: number;
  row: number;
}
type At = (column: number, row: number) => string;
type Mark = (pen: Pen, ask: (question: number) => number, seed: number) => void;

/** Letters around whose things the grass is trodden down, and those of bare ground, where a path ends. */
const VISITED = 'TYwhVAgHi';
const BARE = 'rapcG';
/** Number of tiles that a path may cross. */
const NEAR = 5;

/** The way out of a house is in front of it. */
const SIDES = [
  [0, 1],
  [-1, 0],
  [1, 0],
  [0, -1],
] as const;

const middle = (tile: number) => (tile + 0.5) * TILE;
const footOf = ({ column, row }: Tile) => [middle(column), middle(row) + 36] as const;

/** An uneven round patch. */
const patch = (x: number, y: number, width: number, height: number, seed: number): Path2D =>
  asPath(
    Array.from({ length: 12 }, (_, index): Point => {
      const [right, down] = onCircle(index * 30, 0.78 + 0.3 * chanceAt(index, seed, 1));
      return [x + right * width, y + down * height];
    }),
  );

/** The tiles from a tile over grass to the nearest bare ground, if one is near. */
function wayFrom({ column, row }: Tile, at: At): readonly Point[] {
  const ways: Point[][] = [[[column, row]]];
  const seen = new Set([`${column},${row}`]);
  for (const way of ways) {
    const [x, y] = way.at(-1)!;
    const isStart = way.length === 1;
    if (!isStart && BARE.includes(at(x, y))) return way;
    if (way.length > NEAR || !(isStart || at(x, y) === '.')) continue;
    for (const [right, down] of SIDES) {
      const next = [x + right, y + down] as const;
      if (!seen.has(String(next))) ways.push([...way, next]);
      seen.add(String(next));
    }
  }
  return [];
}

/** A path from the foot of a tent or house to the edge of the bare ground. */
function pathFrom(tile: Tile, at: At, width: number): Path2D {
  const places = wayFrom(tile, at).map(([x, y]): Point => {
    const off = (question: number) => 34 * (chanceAt(x, y, question) - 0.5);
    return [middle(x) + off(1), middle(y) + off(2)];
  });
  if (!places.length) return new Path2D();
  const [[x, y], [endX, endY]] = places.slice(-2) as [Point, Point];
  places[0] = footOf(tile);
  places[places.length - 1] = [(x + endX) / 2, (y + endY) / 2];
  return band(places, width, (share) => 0.3 + clouded(share * places.length * 2, tile.column + tile.row, 3));
}

/** Draws trodden ground around tents and houses, and the paths from there. Where they meet, they are one. */
function paths(pen: Pen, tiles: readonly Tile[], at: At): void {
  for (const [share, look] of [
    [1, veil(mix(road, grass, 0.4), 0.42)],
    [0.5, veil(road, 0.36)],
  ] as const) {
    const worn = new Path2D();
    for (const tile of tiles) {
      if (!VISITED.includes(tile.letter)) continue;
      worn.addPath(patch(...footOf(tile), 58 * share, 25 * share, tile.column * 13 + tile.row * 7));
      worn.addPath(pathFrom(tile, at, 36 * share));
    }
    fill(pen, worn, look);
  }
}

/** Letters of trees, with the colours of what they let fall. */
const trees: Readonly<Record<string, readonly string[]>> = {
  F: [mix(gold, lacquer, 0.2), mix(jade, gold, 0.4)],
  P: [mix(cinnabar, paper, 0.4), mix(cinnabar, paper, 0.75)],
};

/** Draws the shade below trees, and leaves or petals around them. */
function shade(pen: Pen, tiles: readonly Tile[]): void {
  const dark = new Path2D();
  const wooded = tiles.filter(({ letter }) => trees[letter]);
  for (const { column, row } of wooded)
    dark.addPath(patch(middle(column) + 10, middle(row) + 20, 66, 44, column * 5 + row * 3));
  fill(pen, dark, veil(mix(grassDark, ink, 0.4), 0.3));
  for (const { letter, column, row } of wooded)
    for (let leaf = 0; leaf < 9; leaf++) {
      const ask = (question: number) => chanceAt(column * 9 + leaf, row, question);
      const [x, y] = [middle(column) + 170 * (ask(1) - 0.5), middle(row) + 24 + 110 * (ask(2) - 0.5)];
      fill(pen, oval(x, y, 3.4, 1.9, ask(3) * 3), veil(trees[letter]![leaf % 2]!, 0.8));
    }
}

/** Length of the road through a tile, in one direction. */
function lengthOf({ column, row }: Tile, at: At, right: number, down: number): number {
  let tiles = 1;
  for (const side of [-1, 1])
    for (let far = 1; far < 9 && at(column + right * far * side, row + down * far * side) === 'r'; far++) tiles++;
  return tiles;
}

/** Draws the ruts of carts along a road. On a wide road they run in its middle. */
function ruts(pen: Pen, tile: Tile, at: At): void {
  const { column, row } = tile;
  // A road that leads away from the viewer may be three tiles wide.
  const isAcross = lengthOf(tile, at, 1, 0) > 2 * lengthOf(tile, at, 0, 1);
  const [along, beside] = isAcross ? [column, row] : [row, column];
  const isEdge = (side: number) => (isAcross ? at(column, row + side) : at(column + side, row)) !== 'r';
  for (const [wheel, isShown] of [
    [0.3, isEdge(1)],
    [0.7, isEdge(-1)],
  ] as const) {
    if (!isShown || chanceAt(along, beside, wheel * 10) < 0.12) continue;
    const trace = [0, 0.25, 0.5, 0.75, 1].map((share): Point => {
      const far = (along + share) * TILE;
      const aside = (beside + wheel) * TILE + 30 * (clouded(far / 130, wheel, beside) - 0.5);
      return isAcross ? [far, aside] : [aside, far];
    });
    pen.lineCap = 'butt';
    stroke(pen, asPath(trace, true), veil(bank, 0.3), 5);
  }
}

/** Steps of feet and hooves that cross a tile. */
const steps: Mark = (pen, ask) => {
  const angle = 360 * ask(1);
  for (let step = 0; step < 7; step++) {
    const [x, y] = onCircle(angle, -40 + step * 13, 0.8);
    const [right, down] = onCircle(angle + 90, step % 2 ? 5 : -5, 0.8);
    fill(pen, oval(x + right, y + down, 4, 2.6, (angle * Math.PI) / 180), veil(bank, 0.5));
  }
};

/** An arrow that has missed, or half of one. */
const arrow: Mark = (pen, ask) => {
  const far = ask(1) < 0.5 ? 17 : 4;
  pen.rotate(ask(2) * 6);
  const shaft = `-17,0* ${far},0*`;
  line(pen, shaft, veil(ink, 0.6), 4);
  line(pen, shaft, mix(gold, lacquer, 0.3), 2);
  fill(pen, '-22,-4* -13,-4* -9,0* -13,4* -22,4* -18,0*', mix(ask(3) < 0.6 ? paper : cinnabar, bank, 0.25));
  if (far > 9) fill(pen, '17,-4* 25,0* 17,4*', mix(stone, ink, 0.4));
};

/** Ground on which something has burnt. */
const ash: Mark = (pen, ask, seed) => {
  for (const size of [1, 0.6]) fill(pen, patch(0, 0, 46 * size, 24 * size, seed), veil(ink, 0.05));
  for (let chip = 0; chip < 7; chip++)
    fill(pen, oval(70 * ask(chip + 2) - 35, 34 * ask(chip + 12) - 17, 2.6, 1.5, ask(chip) * 3), veil(ink, 0.28));
};

const grown: Mark = (pen, ask, seed) => {
  fill(pen, patch(0, 0, 32, 15, seed), veil(mix(grassDark, jade, 0.4), 0.3));
  for (let blade = 0; blade < 6; blade++)
    tuft(pen, 50 * ask(blade) - 25, 18 * ask(blade + 7) - 7, 1 + 0.5 * ask(blade + 14), mix(grassDark, jade, 0.5), 4);
};

const stones: Mark = (pen, ask) => {
  for (let pebble = 0; pebble < 4; pebble++) {
    const [x, y, size] = [46 * ask(pebble) - 23, 22 * ask(pebble + 5) - 11, 3 + 3 * ask(pebble + 9)];
    fill(pen, oval(x, y + 1.6, size * 1.2, size * 0.8), veil(ink, 0.3));
    fill(pen, oval(x, y, size, size * 0.7), mix(stone, paper, 0.2));
  }
};

/** What lies on a tile of a letter, each with its share of all tiles. */
const marks: Readonly<Record<string, readonly (readonly [share: number, Mark])[]>> = {
  '.': [
    [0.26, grown],
    [0.1, stones],
  ],
  r: [
    [0.3, steps],
    [0.04, arrow],
  ],
  a: [
    [0.3, steps],
    [0.2, arrow],
    [0.1, ash],
    [0.1, stones],
  ],
};

function markOn(letter: string, share: number): Mark | undefined {
  for (const [part, mark] of marks[letter] ?? []) {
    share -= part;
    if (share < 0) return mark;
  }
  return undefined;
}

export function drawWear(pen: Pen, tiles: readonly Tile[], at: At): void {
  shade(pen, tiles);
  paths(pen, tiles, at);
  for (const tile of tiles) {
    const { letter, column, row } = tile;
    if (letter === 'r') ruts(pen, tile, at);
    const ask = (question: number) => chanceAt(column, row, question + 50);
    const mark = markOn(letter, ask(-1));
    if (mark)
      placed(pen, middle(column) + 30 * (ask(-2) - 0.5), middle(row) + 30 * (ask(-3) - 0.5), 1, () =>
        mark(pen, ask, column * 7 + row),
      );
  }
}
