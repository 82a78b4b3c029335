/** Draws a battlefield: ground with a faint grid, and on each tile a drawing that shows its terrain. */
import type { Canvas } from '@napi-rs/canvas';
import { lamps, skies } from '../daylight';
import { drawGround } from '../landscapes/picture';
import { chanceAt } from '../paint/chance';
import * as color from '../paint/colors';
import { mix, veil } from '../paint/colors';
import { block, fill, oval, type Pen, placed, stroke, within } from '../paint/paths';
import { boxed, shade } from '../paint/things';
import { TILE } from '../terrain/grain';
import { type Camp, palisade, stakes, standard, tent } from '../things/camp';
import { plankBridge } from '../things/crossings';
import { drawHouse } from '../things/house';
import { mountains } from '../things/landmarks';
import { dryReeds, rock } from '../things/plants';
import { drawRoof } from '../things/roof';
import { blossomTree, fir, leafTree } from '../things/trees';
import { turbanYellow } from '../things/turbans';
import { archOf, archRing, townWall } from '../things/walls';
import { thingArt } from '../tiles/thingArt';
import type { ThingName } from '../tiles/things';
import { type TerrainName, thingTiles } from '../tiles/tileCatalogue';
import { type Lamp, lightUp } from './daylight';
import { battlefieldRows } from './plans';
import { type FieldMark, type PlacedThing, sceneryOf } from './scenery';
import { chain, gangway, hull, sail } from './ships';
import { drawWear } from './wear';

const { ink, lacquer, seal, gold, goldLight, brick, paper, outline, jade, wood, grassDark, bank, cinnabar } = color;

/** Tiles are 144 pixels on the battlefield, half as large again as on maps. */
const SCALE = 1.5;

/** Colours of the flags at the eight gates of a ring of troops. */
const gateColors: Readonly<Record<string, string>> = {
  生: jade,
  景: gold,
  开: color.azure,
  休: color.inkSoft,
  伤: color.ember,
  惊: color.violet,
  杜: lacquer,
  死: ink,
};
const gateNames = Object.keys(gateColors);

/** Letters of ships: bow, deck and stern. */
const SHIPS = '[S](O)';
const STERNS = '])';
const isShip = (letter: string) => SHIPS.includes(letter);

const legend: Readonly<Record<string, readonly TerrainName[]>> = {
  r: ['road'],
  a: ['wasteland'],
  p: ['plaza'],
  c: ['plaza', 'carpet'],
  x: ['plaza'],
  s: ['sand'],
  n: ['snow'],
  m: ['swamp'],
  W: ['water'],
  f: ['water'],
  B: ['road', 'water'],
  G: ['road'],
  ...Object.fromEntries([...SHIPS].map((letter) => [letter, ['water']])),
  ...Object.fromEntries(gateNames.map((name) => [name, ['wasteland', 'road']])),
};

/** Returns the letter of a tile that lies so many columns and rows away. Outside the field, its edge goes on. */
type Near = (columns: number, rows: number) => string;
type Piece = (pen: Pen, near: Near, seed: number, column: number) => void;

type Chance = (question: number) => number;
type Grows = (pen: Pen, chance: Chance, x: number, y: number, size: number, seed: number) => void;

/** Plants over a whole tile, each a little off its place. */
const grown =
  (places: readonly (readonly [x: number, y: number])[], grows: Grows): Piece =>
  (pen, _near, seed) => {
    for (const [index, [x, y]] of places.entries()) {
      const ask: Chance = (question) => chanceAt(index, seed, question);
      grows(pen, ask, x + ask(1) * 8 - 4, y + ask(2) * 8 - 4, 0.58 + 0.14 * ask(3), seed + index);
    }
  };

const wooded = grown(
  [
    [26, 44],
    [72, 40],
    [48, 62],
    [22, 88],
    [76, 86],
  ],
  (pen, ask, ...place) => {
    if (ask(4) < 0.42) fir(pen, ...place);
    else leafTree(pen, ...place, ask(5) < 0.14 ? mix(gold, jade, 0.35) : undefined);
  },
);

const blossoming = grown(
  [
    [68, 52],
    [30, 70],
    [72, 90],
  ],
  (pen, ask, x, y, size, seed) =>
    blossomTree(pen, x, y, size * 0.86, seed, ask(4) < 0.3 ? mix(paper, cinnabar, 0.2) : undefined),
);

/** Foot and width of the three rows of reeds on a tile at the end of a thicket. They form a round clump. */
const REEDS = [
  [50, 120],
  [72, 190],
  [94, 150],
] as const;
/** Dry reeds, which burn easily. */
const reedy: Piece = (pen, near, seed) => {
  const isEnd = near(-1, 0) !== 'e' || near(1, 0) !== 'e';
  for (const [row, [foot, width]] of REEDS.entries())
    placed(pen, 42 + 12 * chanceAt(row, seed, 1), foot, 0.44, () =>
      dryReeds(pen, 0, 0, isEnd ? width : 232, (seed + row * 5) % 61),
    );
};

/** Number of tiles side by side that share one range of mountains. The first of them draws it. */
const RANGE = 4;
/** Height of a range by its number of tiles: single ones are hills, since houses stand beside them. */
const HEIGHTS = [0, 92, 112, 126, 150];
const range =
  (letter: string, base: string): Piece =>
  (pen, near, seed, column) => {
    let [before, tiles] = [0, 1];
    while (before < column && near(-before - 1, 0) === letter) before++;
    if (before % RANGE) return;
    while (tiles < RANGE && near(tiles, 0) === letter) tiles++;
    const isDeep = tiles > 1 && near(0, -1) === letter;
    // Mountains stand higher than any tree, so that nobody takes them for woods.
    mountains(pen, {
      x: (tiles * TILE) / 2,
      y: 92,
      width: tiles * 96,
      height: HEIGHTS[tiles]!,
      seed: seed % 97,
      isDeep,
      color: base,
    });
  };

/** A fence of stakes. It runs across the field or away from the viewer. */
const stockade: Piece = (pen, near, seed) => {
  if (near(-1, 0) === '#' || near(1, 0) === '#') palisade(pen, 0, 90, TILE, seed % 13);
  else for (const foot of [46, 94]) placed(pen, 48, foot, 0.8, () => stakes(pen, 0, 0));
};

const isWall = (letter: string) => 'XxG'.includes(letter);

/**
 * A stretch of wall: seen from the front, or from above where it runs away from the viewer. A turret stands at each
 * corner and beside a gap; doors in a palace have posts of their own.
 */
const wall: Piece = (pen, near) => {
  const [before, after, above, below] = [near(-1, 0), near(1, 0), near(0, -1), near(0, 1)].map(isWall);
  const [across, away] = [before || after, above || below];
  const isGap = near(0, 0) === 'X' && !(before && after) && !(above && below);
  const stone = mix(brick, paper, 0.3);
  if (away) {
    boxed(pen, 26, -2, 44, TILE + 4, stone, 0);
    shade(pen, 70, 0, 10, TILE, 0.2);
    for (const x of [24, 68]) {
      shade(pen, x + 1, 0, 2, TILE, 0.85);
      for (let merlon = 0; merlon < 4; merlon++)
        boxed(pen, x - 4, merlon * 24 + 4, 12, 14, mix(brick, ink, 0.1), 1.8, 1);
    }
  }
  if (across) townWall(pen, before ? -1 : 26, after ? TILE + 1 : 70, 92, 46);
  if (!(across && away) && !isGap) return;
  boxed(pen, 18, 4, 60, 90, mix(brick, paper, 0.14), 2.4);
  shade(pen, 62, 4, 16, 90, 0.14);
  for (let merlon = 0; merlon < 3; merlon++) boxed(pen, 16 + merlon * 23, -8, 16, 15, mix(brick, paper, 0.1), 2, 1);
  boxed(pen, 42, 38, 11, 20, mix(ink, lacquer, 0.4), 1.8, 5);
};

const gate: Piece = (pen) => {
  const face = mix(brick, paper, 0.14);
  shade(pen, -4, 90, 116, 9, 0.2);
  boxed(pen, -6, 22, 108, 72, face, 2.6);
  shade(pen, 84, 22, 18, 72, 0.14);
  const arch = archOf(48, 94, 48, 50);
  archRing(pen, arch, 7);
  fill(pen, arch, mix(ink, lacquer, 0.4));
  within(pen, arch, () => {
    // The way through, and the leaves of the gate on both sides of it.
    boxed(pen, 34, 66, 28, 30, mix(bank, ink, 0.3), 0);
    for (const x of [22, 60]) {
      boxed(pen, x, 40, 14, 58, seal, 1.6);
      for (let row = 0; row < 3; row++) boxed(pen, x + 5.4, 60 + row * 11, 3.2, 3.2, goldLight, 0, 2);
    }
  });
  stroke(pen, arch, outline, 2);
  boxed(pen, -10, 14, 116, 10, mix(wood, gold, 0.1), 2);
  boxed(pen, 4, -16, 88, 32, lacquer, 2);
  for (let post = 0; post < 5; post++) boxed(pen, 4 + post * 20.5, -16, 6, 32, seal, 1.4);
  drawRoof(pen, { x: 6, width: 84, eave: -12, rise: 34, overhang: 18, inset: 14, lift: 8, seed: 4 });
};

const camp =
  (side: Camp): Piece =>
  (pen) =>
    tent(pen, 48, 90, side, 0.74);

/** A thing from the maps, as large as fits on a tile. */
const thing =
  (name: ThingName): Piece =>
  (pen) => {
    const { columns, rows } = thingTiles[name];
    const size = Math.min(1.1 / columns, 1.2 / rows);
    placed(pen, 48, 94, size, () => {
      pen.translate((-columns * TILE) / 2, -rows * TILE);
      thingArt[name](pen);
    });
  };

const village: Piece = (pen, _near, seed) =>
  placed(pen, 4, 92, 0.42, () =>
    drawHouse(pen, 20, 0, 168, { bays: 'dw', seed, roof: seed & 1 ? { straw: true } : {} }),
  );

const bridge: Piece = (pen, near) => {
  const isBridge = (columns: number) => near(columns, 0) === 'B';
  const isWet = (columns: number) => near(columns, 0) === 'W';
  if (!isWet(-1) && !isWet(1)) {
    // Neighbouring pieces share one deck.
    const left = isBridge(-1) ? -1 : -8;
    const right = isBridge(1) ? TILE + 1 : TILE + 8;
    return plankBridge(pen, left, 18, right - left, 62, true);
  }
  if (isBridge(-1)) return;
  // The first piece of a wide bridge draws the whole bridge: only its sides have rails.
  let tiles = 1;
  while (isBridge(tiles)) tiles++;
  plankBridge(pen, 16, -8, tiles * TILE - 32, TILE + 16, false);
};

/** Number of tiles from a ship's bow to its stern. */
function lengthOf(near: Near): number {
  let tiles = 1;
  while (!STERNS.includes(near(tiles - 1, 0))) tiles++;
  return tiles;
}
const ship =
  (side: Camp): Piece =>
  (pen, near) => {
    const width = lengthOf(near) * TILE;
    hull(pen, width, side);
    if (isShip(near(0, -1))) gangway(pen, width / 2 + 34);
    if (isShip(near(-1, 0))) chain(pen, 0);
  };
const rigging =
  (side: Camp): Piece =>
  (pen, near) =>
    sail(pen, (lengthOf(near) * TILE) / 2 - 30, side);

/** A place in a river that is shallow enough to wade through. */
const ford: Piece = (pen, _near, seed) => {
  fill(pen, oval(48, 50, 52, 40), veil(mix(bank, paper, 0.4), 0.34));
  for (const [index, [x, y]] of FORD_STONES.entries())
    rock(pen, x, y, 0.5 + 0.3 * chanceAt(index, seed, 1), seed + index);
};
const FORD_STONES = [
  [20, 34],
  [70, 30],
  [46, 58],
  [22, 84],
  [76, 80],
] as const;

/** A hole dug as a trap, with stakes in it. */
const pit: Piece = (pen) => {
  const earth = mix(bank, lacquer, 0.3);
  fill(pen, oval(50, 54, 44, 27), mix(earth, paper, 0.12));
  stroke(pen, oval(50, 54, 44, 27), outline, 2);
  fill(pen, oval(50, 57, 35, 19), mix(earth, ink, 0.55));
  for (const x of [26, 42, 58, 74]) placed(pen, x, 62, 0.5, () => stakes(pen, 0, 0));
};

const standardOf =
  (text: string): Piece =>
  (pen) =>
    standard(pen, 20, 90, '魏', 0.86, 1, text, gateColors[text]!);

/** Drawings that lie flat. They are drawn before everything that stands. */
const lying: Readonly<Record<string, Piece>> = { B: bridge, f: ford, o: pit, '[': ship('魏'), '(': ship('吴') };

const pieces: Readonly<Record<string, Piece>> = {
  F: wooded,
  P: blossoming,
  e: reedy,
  M: range('M', grassDark),
  C: range('C', mix(brick, bank, 0.3)),
  X: wall,
  x: wall,
  '#': stockade,
  G: gate,
  T: camp('群'),
  Y: (pen) => tent(pen, 48, 90, '群', 0.74, turbanYellow),
  w: camp('魏'),
  h: camp('蜀'),
  V: village,
  A: thing('shrine'),
  g: thing('haystack'),
  H: thing('haystack'),
  i: thing('campfire'),
  '[': rigging('魏'),
  '(': rigging('吴'),
  ...Object.fromEntries(gateNames.map((name) => [name, standardOf(name)])),
};

/** Letters of tiles that give light, with its reach in pixels. */
const lights: Readonly<Record<string, number>> = { i: 300, T: 90, Y: 90, w: 90, h: 90, V: 90, S: 130, O: 110 };

/** Signs of the eight points of the compass, from the north on. Each has three lines; a set bit is an unbroken one. */
const TRIGRAMS = [2, 4, 1, 6, 5, 0, 3, 7];

/** Draws the eight signs with lime on the ground, so that the troops of the ring find their places. */
function trigrams(pen: Pen, { column, row, reach }: FieldMark): void {
  const lime = veil(color.white, 0.5);
  placed(
    pen,
    column * TILE,
    row * TILE,
    1,
    () => {
      for (const share of [0.42, 0.58, 1]) stroke(pen, oval(0, 0, reach * TILE * share), lime, share < 1 ? 5 : 8);
      for (const [point, lines] of TRIGRAMS.entries()) {
        pen.save();
        pen.rotate((point * Math.PI) / 4);
        for (const line of [0, 1, 2]) {
          const y = -reach * TILE * (0.7 + line * 0.075);
          const halves =
            (lines >> line) & 1
              ? [[-48, 96]]
              : [
                  [-48, 38],
                  [10, 38],
                ];
          for (const [left, width] of halves) fill(pen, block(left!, y, width!, 15, 4), lime);
        }
        pen.restore();
      }
    },
    0.72,
  );
}

/** Draws the line that a weapon has cut around all tiles that it reaches. */
function cutLine(pen: Pen, { column, row, reach }: FieldMark): void {
  const size = 2 * reach * TILE - 12;
  const edge = block((column - reach) * TILE + 6, (row - reach) * TILE + 6, size, size, 34);
  stroke(pen, edge, veil(outline, 0.5), 9);
  stroke(pen, edge, veil(bank, 0.8), 4);
}

/** Draws a thing that is scenery only, on its foot. */
function stand(pen: Pen, [name, column, row, size = 1]: PlacedThing): void {
  placed(pen, column * TILE, (row + 1) * TILE - 4, size, () => {
    pen.translate(0, -thingTiles[name].rows * TILE);
    thingArt[name](pen);
  });
}
/** Lamps of a thing, by their place on the field. */
const lampsOf = ([name, column, row, size = 1]: PlacedThing): Lamp[] =>
  (lamps[name] ?? []).map(({ x, y, reach }) => ({
    x: (column + x * size) * TILE,
    y: (row + 1 + (y - thingTiles[name].rows) * size) * TILE,
    radius: reach * size * TILE,
  }));

export function drawBattlefield(number: number): Canvas {
  const rows = battlefieldRows(number);
  const { sky, spots = [], chart, swept } = sceneryOf(number);
  const canvas = drawGround({ ground: 'Grass', rows, legend }, SCALE);
  const pen = canvas.getContext('2d');
  const [width, height] = [rows[0]!.length * TILE, rows.length * TILE];
  const at = (column: number, row: number) =>
    rows[Math.min(Math.max(row, 0), rows.length - 1)]!.at(Math.min(Math.max(column, 0), rows[0]!.length - 1))!;
  const tiles = rows.flatMap((line, row) => [...line].map((letter, column) => ({ letter, column, row })));
  drawWear(pen, tiles, at);
  pen.fillStyle = veil(ink, 0.1);
  for (let x = TILE; x < width; x += TILE) pen.fillRect(x, 0, 1, height);
  for (let y = TILE; y < height; y += TILE) pen.fillRect(0, y, width, 1);
  const draw = (layer: Readonly<Record<string, Piece>>, { letter, column, row }: (typeof tiles)[number]) =>
    placed(pen, column * TILE, row * TILE, 1, () =>
      layer[letter]?.(pen, (columns, down) => at(column + columns, row + down), column * 7 + row * 31 + 3, column),
    );
  for (const tile of tiles) draw(lying, tile);
  if (chart) trigrams(pen, chart);
  if (swept) cutLine(pen, swept);
  for (const [row] of rows.entries()) {
    for (const tile of tiles) if (tile.row === row) draw(pieces, tile);
    for (const spot of spots) if (Math.floor(spot[2]) === row) stand(pen, spot);
  }
  if (sky) {
    const burning = tiles.flatMap(({ letter, column, row }) => {
      const radius = lights[letter];
      return radius ? [{ x: (column + 0.5) * TILE, y: (row + 0.5) * TILE, radius }] : [];
    });
    lightUp(pen, width, height, skies[sky], [...burning, ...spots.flatMap(lampsOf)]);
  }
  return canvas;
}
