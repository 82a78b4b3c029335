/** Natural rock: faces of cliffs and caves, single rocks, and the ores in them. */
import { chanceAt, wrapped } from '../paint/chance';
import * as color from '../paint/colors';
import { mix, veil } from '../paint/colors';
import { brush, curve, fill, line, oval, type Pen, type Point, polygon, stroke, within } from '../paint/paths';
import { footShadow } from '../paint/things';
import { inner, TILE } from '../terrain/grain';
import { contourOf, type Ground, tuft } from '../terrain/grounds';
import type { OreName } from './things';

const { ink, paper, outline } = color;
const SIZE = 2 * TILE;

/* ---- faces of cliffs and caves ---- */

export interface CliffLook {
  stone: string;
  /** Colour behind the ends of the face. Left out, the ground shows there. */
  behind?: string;
  /** Colours of the turf over the upper edge, and of the grass on the ledges and along the foot. */
  turf?: { lip: string; grass: string };
}

/** Number of rock layers in a face, and of joints along a layer's edge within one tile. */
const [LAYERS, JOINTS] = [3, 4];
/** Pixels between the sides of a face and its tile, and the size of its worn upper corners. */
const [INSET, WORN] = [3, 40];

/** Height of a layer's upper edge at a joint. Where tiles meet, it is the same in every variant. */
function layerEdge(layer: number, joint: number, variant: number): number {
  if (!layer) return 0;
  const level = (layer * SIZE) / LAYERS + 10 * (chanceAt(layer, 0, 3) - 0.5);
  const inTile = wrapped(joint, JOINTS);
  return inTile ? level + 30 * (chanceAt(inTile, layer, variant) - 0.5) : level;
}

/** A crack in a layer: the rock on its right catches the light, the rock on its left lies in shade. */
function split(pen: Pen, x: number, top: number, depth: number, lean: number): void {
  const at = (right: number, share: number): Point => [x + right + lean * share, top + share * depth];
  fill(pen, polygon([at(0, -0.1), at(-18, 0.3), at(-10, 1.2), at(0, 1.2)]), veil(ink, 0.16));
  fill(pen, polygon([at(0, -0.1), at(10, 0.25), at(6, 0.9), at(0, 1.2)]), veil(paper, 0.2));
  line(pen, polygon([at(0, 0), at(-2, 0.5), at(0, 1.1)], true), veil(outline, 0.7), 2);
}

/** Paints the layers one below the other. Each stands out a little farther than the one above. */
function layers(pen: Pen, { stone, turf }: CliffLook, variant: number): void {
  const depth = SIZE / LAYERS;
  for (let layer = 0; layer < LAYERS; layer++) {
    const ask = (question: number) => chanceAt(layer, question, variant + 40);
    const height = (x: number) => layerEdge(layer, Math.round((x / TILE) * JOINTS), variant);
    const edge = Array.from(
      { length: 2 * JOINTS + 1 },
      (_, joint): Point => [(joint * TILE) / JOINTS, layerEdge(layer, joint, variant)],
    );
    const ledge = edge.map(([x, y]): Point => [x, y + 4]);
    fill(
      pen,
      polygon([...edge, [SIZE, SIZE], [0, SIZE]]),
      mix(mix(stone, ink, 0.1 * layer), color.road, 0.2 * (layer % 2)),
    );
    for (const left of [0, TILE]) {
      for (const [index, share] of [0.18, 0.56].entries()) {
        const x = left + TILE * (share + 0.24 * ask(index));
        split(pen, x, height(x), depth * (0.6 + 0.5 * ask(index + 7)), 20 * (ask(index + 2) - 0.5));
      }
    }
    if (!layer) continue;
    line(pen, polygon(ledge, true), veil(paper, 0.26), 5);
    line(pen, polygon(edge, true), veil(outline, 0.75), 2.2);
    if (!turf || ask(5) < 0.5) continue;
    for (const left of [0, TILE]) {
      const x = left + TILE * (0.3 + 0.4 * ask(6));
      tuft(pen, x, height(x) + 3, 1.8, turf.grass, 5);
    }
  }
}

/** Depth to which the upper edge has sunk. It grows towards the ends of the face. */
const sunk = (x: number) =>
  1.6 * WORN * (1 - Math.sqrt(Math.min(1, Math.max(0, Math.min(x, SIZE - x) - INSET) / WORN)));

/** Outline of a face's left end, from its upper edge down. Mirrored, it is the right end. */
function side(worn: number): Point[] {
  const points: Point[] = [];
  for (let y = 0; y <= SIZE; y += 8) {
    const [top, foot] = [worn && Math.max(0, 1 - y / (worn * 1.7)), Math.max(0, 1 - (SIZE - y) / 26)];
    points.push([INSET + 4 * inner(y) * Math.sin(y / 17) + worn * top ** 2 + 20 * foot ** 2, y]);
  }
  return points;
}

/** The face of a cliff, two tiles high, with rounded ends. */
export const cliffFace =
  (look: CliffLook) =>
  (pen: Pen, variant: number): void => {
    const { behind, turf } = look;
    if (behind) {
      pen.fillStyle = behind;
      pen.fillRect(0, 0, SIZE, SIZE);
    }
    const left = side(behind ? 0 : WORN);
    const right = left.map(([x, y]): Point => [SIZE - x, y]).reverse();
    within(pen, polygon([...left, ...right]), () => {
      layers(pen, look, variant);
      const dusk = pen.createLinearGradient(0, 0, 0, SIZE);
      dusk.addColorStop(0.5, veil(ink, 0));
      dusk.addColorStop(1, veil(ink, 0.28));
      pen.fillStyle = dusk;
      pen.fillRect(0, 0, SIZE, SIZE);
    });
    for (const end of [left, right]) stroke(pen, polygon(end, true), outline, 2.6);
    if (!behind) line(pen, polygon([left.at(-1)!, right[0]!], true), veil(outline, 0.6), 3);
    if (!turf) return;
    overhang(pen, turf.lip, variant);
    for (const tile of [0, TILE])
      for (const [place, share] of [0.24, 0.46, 0.7].entries()) {
        const wide = 9 + 9 * chanceAt(place, variant, 6);
        fill(pen, oval(tile + TILE * share, SIZE + 2, wide, 9), turf.grass);
      }
  };

/** Turf that hangs over the upper edge in tongues of different lengths. */
function overhang(pen: Pen, turf: string, variant: number): void {
  const [crest, edge]: [Point[], Point[]] = [[], []];
  for (let x = INSET; x <= SIZE - INSET; x += 6) {
    const at = wrapped(x, TILE);
    const tongue = 14 * inner(at) * chanceAt(Math.floor(at / 18), variant, 7);
    crest.push([x, sunk(x) - 4]);
    edge.unshift([x, sunk(x) + 9 + tongue + 2 * Math.sin((at * Math.PI) / 12)]);
  }
  fill(pen, curve([...crest, ...edge]), turf);
  line(pen, curve(edge, true), veil(outline, 0.7), 2);
}

/* ---- rocks that stand alone ---- */

/** Draws a piece of ore as large as a hand. */
export type Ore = (pen: Pen, x: number, y: number, size: number, seed: number) => void;

export interface RockLook {
  stone: string;
  ore: Ore;
}

/** One boulder, lit from the upper left. x, y is the middle of its top. */
function boulder(pen: Pen, x: number, y: number, half: number, depth: number, stone: string, lean: number): void {
  const at = (dx: number, share: number): Point => [x + dx * half, y + share * depth];
  const peak = lean * 0.8;
  const shape = polygon([
    at(-0.82, 1),
    at(-1.03, 0.8),
    at(-0.9, 0.34),
    at(peak - 0.34, 0.03),
    at(peak + 0.2, 0),
    at(0.8, 0.28),
    at(1.02, 0.7),
    at(0.84, 1),
  ]);
  pen.lineJoin = 'round';
  fill(pen, shape, stone);
  within(pen, shape, () => {
    const ridge = [at(peak + 0.2, 0), at(peak * 0.6 + 0.1, 0.3), at(peak * 0.4 + 0.34, 0.7), at(0.2, 1.1)];
    fill(pen, polygon([...ridge, at(1.2, 1.1), at(1.2, 0)]), veil(ink, 0.2));
    fill(
      pen,
      polygon([at(-1.1, 0.45), at(-1.1, -0.1), at(peak + 0.2, -0.1), at(peak * 0.6 + 0.1, 0.3), at(-0.5, 0.42)]),
      veil(paper, 0.26),
    );
  });
  stroke(pen, shape, outline, 2);
}

/** Boulders that lean on one another, with ore between them. The farthest are the highest. */
export function outcrop(pen: Pen, columns: number, rows: number, { stone, ore }: RockLook, seed: number): void {
  const [middle, foot] = [(columns * TILE) / 2, rows * TILE - 12];
  const ranks = rows + 1;
  footShadow(pen, middle * 0.88, foot - 4, middle * 0.84, 16);
  for (let rank = 0; rank < ranks; rank++) {
    const far = 1 - rank / (ranks - 1);
    const reach = (middle - 8) * (1 - 0.4 * far);
    const count = Math.max(2, Math.round(reach / 34));
    const base = foot - far * (rows - 1) * 40;
    const places = Array.from({ length: count }, (_, index) => (2 * index + 1) / count - 1);
    // The outer boulders lie behind those in the middle.
    for (const place of places.sort((one, other) => Math.abs(other) - Math.abs(one))) {
      const ask = (question: number) => chanceAt(Math.round(place * 9), rank * 7 + question, seed);
      const tall = (44 + far * (rows * 62 - 74)) * (1 - 0.42 * place ** 2) * (0.82 + 0.36 * ask(1));
      const x = middle + place * reach * 0.9 + 10 * (ask(2) - 0.5);
      const y = base - 8 * place ** 2;
      const tone = mix(mix(stone, ink, 0.18 * far), ask(3) < 0.5 ? paper : ink, 0.12 * ask(4));
      boulder(pen, x, y - tall, (reach / count) * 1.25, tall, tone, 0.9 * (ask(5) - 0.5));
      if (ask(6) < 0.55) ore(pen, x, y - tall * (0.3 + 0.3 * ask(7)), 1 + 0.9 * ask(8) + 0.5 * far, rank + count);
    }
  }
}

/** Width of a vein in a cave's wall: three tiles. */
const SEAM = 3 * TILE;
const courseOf = (seed: number) =>
  Array.from({ length: 7 }, (_, index): Point => {
    const sway = Math.sin((index / 6) * 5 + seed) * (0.5 + 0.5 * chanceAt(index, seed, 1));
    return [14 + (index / 6) * (SEAM - 28), TILE + 44 * sway];
  });

/** A vein of ore in the wall of a cave, richest in its middle. */
export function seam(pen: Pen, { stone, ore }: RockLook, seed: number): void {
  const course = courseOf(seed);
  brush(pen, course, 46, mix(stone, ink, 0.62));
  brush(pen, course, 32, mix(stone, paper, 0.16));
  for (const [place, [x, y]] of course.slice(1, -1).entries())
    ore(pen, x, y + 12, 1.1 + 1.2 * Math.sin((Math.PI * (place + 1)) / 6), place + seed);
}

/** Layers of coloured earth in the wall of a cave. */
export function earthSeam(pen: Pen, seed: number): void {
  const course = courseOf(seed);
  const lowered = (pixels: number) => course.map(([x, y]): Point => [x, y * 0.6 + pixels]);
  brush(pen, lowered(40), 84, veil(ink, 0.5));
  for (const [layer, tone] of STRATA.entries()) brush(pen, lowered(14 + layer * 13), 17, tone);
}

/* ---- ores ---- */

/** Crystals that stand together, the largest in the middle. */
const crystals =
  (tone: string): Ore =>
  (pen, x, y, size, seed) => {
    for (const [dx, height, lean] of [
      [-8, 13, -4],
      [8, 11, 5],
      [0, 21, seed % 2 ? 2 : -2],
    ] as const) {
      const at = (right: number, up: number): Point => [x + (dx + right) * size, y - up * size];
      const shape = polygon([
        at(-4, 0),
        at(lean - 4, height * 0.7),
        at(lean, height),
        at(lean + 4, height * 0.66),
        at(4, 0),
      ]);
      pen.lineJoin = 'round';
      fill(pen, shape, tone);
      fill(pen, polygon([at(-4, 0), at(lean - 4, height * 0.7), at(lean, height), at(0, 0)]), mix(tone, paper, 0.55));
      stroke(pen, shape, veil(outline, 0.85), 1.6);
    }
  };

/** Moss and young shoots. */
const shoots: Ore = (pen, x, y, size, seed) => {
  fill(pen, oval(x, y + 3 * size, 13 * size, 5 * size), veil(mix(color.jade, color.grass, 0.4), 0.9));
  for (const lean of [-7, 0, 7]) {
    const tip: Point = [x + lean * size, y - (10 + ((seed + lean) % 5)) * size];
    line(pen, [[x + lean * 0.4, y], tip], mix(color.jade, ink, 0.15), 2 * size);
    fill(pen, oval(tip[0] + 2, tip[1], 4.4 * size, 2.6 * size, lean / 9), mix(color.jade, color.goldLight, 0.45));
  }
};

/** A crack that glows inside. */
const ember: Ore = (pen, x, y, size, seed) => {
  const turn = seed % 2 ? 1 : -1;
  const at = (right: number, down: number): Point => [
    x + right * size * turn,
    y + down * size * (1 - (seed % 3) * 0.7),
  ];
  const course = [at(-17, -7), at(-8, -1), at(-2, -4 - (seed % 4)), at(6, 5), at(16, 2 + (seed % 5))];
  line(pen, course, mix(color.cinnabar, ink, 0.45), 6 * size);
  line(pen, course, color.ember, 3.4 * size);
  line(pen, course.slice(1, 4), mix(color.goldLight, color.white, 0.3), 1.5 * size);
};

/** Layers of coloured earth. */
const bands: Ore = (pen, x, y, size, seed) => {
  const tones = [color.cinnabar, color.gold, color.paper, color.jade, ink];
  for (const row of [0, 1, 2])
    line(
      pen,
      [
        [x - (15 - row * 2) * size, y + (row * 5 - 4) * size],
        [x, y + (row * 5 - 6) * size],
        [x + (14 - row) * size, y + (row * 5 - 3) * size],
      ],
      veil(mix(tones[(seed + row) % tones.length]!, color.road, 0.2), 0.9),
      3.6 * size,
    );
};

export const mineRocks = {
  gold: { stone: mix(color.brick, color.road, 0.45), ore: crystals(mix(color.goldLight, color.gold, 0.3)) },
  wood: { stone: mix(mix(color.brick, color.jade, 0.4), color.grass, 0.3), ore: shoots },
  water: { stone: mix(color.brick, color.water, 0.4), ore: crystals(mix(color.water, color.azure, 0.5)) },
  fire: { stone: mix(color.inkSoft, color.lacquerLight, 0.35), ore: ember },
  earth: { stone: mix(color.road, color.lacquerLight, 0.4), ore: bands },
  iron: { stone: mix(color.brick, color.road, 0.36), ore: crystals(mix(color.night, color.mist, 0.36)) },
} satisfies Record<OreName, RockLook>;

/** Colours of five earths, from the grass down. */
export const STRATA = [
  mix(color.jade, color.road, 0.55),
  mix(color.cinnabar, color.road, 0.5),
  mix(color.paper, color.road, 0.3),
  mix(ink, color.road, 0.45),
  mix(color.gold, color.road, 0.3),
];
const LAYER = 6;

/** A step of a quarry: layers of earth in its far wall, and a trodden floor. */
export function pit(ground: Ground): void {
  const { pen, grain } = ground;
  const rim = contourOf(ground);
  const lowered = (pixels: number) => contourOf({ ...ground, depth: ground.lowered!(pixels) });
  stroke(pen, rim.path, mix(color.road, color.lacquerLight, 0.2), 12);
  within(pen, rim.path, () => {
    for (const [index, tone] of STRATA.entries()) {
      const layer = index ? lowered(index * LAYER) : rim;
      fill(pen, layer.path, tone);
      stroke(pen, layer.path, veil(outline, 0.45), 1.6);
    }
    const floor = lowered(STRATA.length * LAYER);
    fill(pen, floor.path, mix(color.road, color.gold, 0.3));
    within(pen, floor.path, () => {
      stroke(pen, floor.path, veil(outline, 0.3), 16);
      const trodden = contourOf(ground, (x, y) => (grain.patches(x, y, 46, 30, 31) - 0.5) * 20 - 26);
      fill(pen, trodden.path, mix(color.road, color.goldLight, 0.34));
    });
    stroke(pen, floor.path, veil(outline, 0.8), 2);
  });
  stroke(pen, rim.path, outline, 2.6);
}

/** Heaps of sifted earth, one for each colour. */
export function earthHeaps(pen: Pen, x: number, y: number): void {
  for (const [index, dx, dy, size] of [
    [3, -30, -16, 0.9],
    [1, 26, -15, 1],
    [0, -58, 0, 0.9],
    [2, 58, 1, 0.95],
    [4, 0, 3, 1.25],
  ] as const) {
    const at = (right: number, up: number): Point => [x + dx + right * size, y + dy - up * size];
    const tone = STRATA[index]!;
    fill(pen, oval(x + dx + 7, y + dy + 1, 33 * size, 8 * size), veil(ink, 0.2));
    const heap = curve([at(-30, -1), at(-17, 13), at(-4, 32), at(5, 33), at(18, 14), at(30, -1), at(0, -6)]);
    fill(pen, heap, tone);
    within(pen, heap, () => {
      fill(pen, polygon([at(4, 40), at(10, 16), at(6, -8), at(40, -8), at(40, 30)]), veil(ink, 0.18));
      fill(pen, polygon([at(-26, 4), at(-4, 34), at(0, 20), at(-12, 2)]), veil(paper, 0.3));
    });
    stroke(pen, heap, outline, 2);
  }
}
