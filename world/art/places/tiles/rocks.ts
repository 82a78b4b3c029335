/** Natural rock: faces of cliffs and caves, and rocks that stand alone, with what is dug out of them. */
import { chanceAt, wrapped } from '../paint/chance';
import * as color from '../paint/colors';
import { mix, veil } from '../paint/colors';
import { block, curve, fill, line, oval, type Pen, type Point, placed, polygon, stroke, within } from '../paint/paths';
import { inner, TILE } from '../terrain/grain';
import { brokenLine, type Ground, outlineOf } from '../terrain/grounds';

const { ink, paper, outline } = color;
const SIZE = 2 * TILE;
/** So far the side of a rock lies inside its tile where tiles meet. */
export const ROCK_INSET = 3;

export interface RockLook {
  stone: string;
  /** What lies behind its rounded ends; without it, one sees the ground. */
  behind?: string;
  /** Grass hangs over its upper edge. */
  lip?: string;
  /** What grows along its foot. */
  foot?: string;
  ore?: Ore;
}

/** Draws a piece of ore as large as a hand. */
export type Ore = (pen: Pen, x: number, y: number, size: number, seed: number) => void;

/** One boulder by its upper middle, down to the foot of the face: lit from the upper left. */
function boulder(pen: Pen, x: number, y: number, half: number, depth: number, stone: string, lean: number): void {
  const at = (dx: number, dy: number): Point => [x + dx * half, y + dy];
  const peak = lean * 0.8;
  const shape = polygon([
    at(-1, depth + 9),
    at(-1.03, 30),
    at(-0.86, 15),
    at(peak - 0.34, 2),
    at(peak + 0.2, 0),
    at(0.8, 13),
    at(1.02, 34),
    at(1, depth + 9),
  ]);
  pen.lineJoin = 'round';
  fill(pen, shape, stone);
  within(pen, shape, () => {
    const ridge = [at(peak + 0.2, 0), at(peak * 0.6 + 0.1, 18), at(peak * 0.4 + 0.34, 44), at(0.2, depth + 9)];
    fill(pen, polygon([...ridge, at(1.2, depth + 9), at(1.2, 0)]), veil(ink, 0.2));
    fill(
      pen,
      polygon([at(-1.1, 24), at(-1.1, -2), at(peak + 0.2, -2), at(peak * 0.6 + 0.1, 18), at(-0.5, 22)]),
      veil(paper, 0.26),
    );
  });
  stroke(pen, shape, veil(outline, 0.55), 1.8);
}

/** Boulders of one row by their middles, as shares of a tile, with half their widths. */
const ROWS: readonly (readonly (readonly [at: number, half: number])[])[] = [
  [
    [0, 0.3],
    [0.47, 0.22],
    [0.76, 0.15],
  ],
  [
    [0.22, 0.19],
    [0.64, 0.32],
  ],
  [
    [0, 0.2],
    [0.36, 0.25],
    [0.74, 0.18],
  ],
  [
    [0.17, 0.14],
    [0.47, 0.18],
    [0.8, 0.18],
  ],
];

/**
 * Boulders before one another, the lowest in front. The one on the border of two tiles looks the same in every variant,
 * the others stay off it.
 */
function heap(pen: Pen, { stone, ore }: RockLook, top: number, bottom: number, variant: number): void {
  const count = Math.round((bottom - top) / 46);
  const step = (bottom - top) / count;
  for (let row = 0; row < count; row++)
    for (const left of [0, TILE, SIZE])
      for (const [index, [at, share]] of ROWS[row % ROWS.length]!.entries()) {
        const ask = (question: number) => chanceAt(index, row * 9 + question, at ? variant : 0);
        const [x, y] = [left + at * TILE, top + row * step + step * (row ? 0.9 : 0.3) * (ask(1) - 0.4)];
        const tone = mix(mix(stone, ink, (0.16 * row) / count), ask(2) < 0.5 ? paper : ink, 0.1 * ask(6));
        boulder(pen, x, y, share * TILE, bottom - y, tone, 0.9 * (ask(3) - 0.5));
        if (ore && at && ask(4) < 0.22) ore(pen, x, y + step * 0.7, 1.1, index + variant);
      }
}

/** How far the upper edge has sunk at a place, where the ends of a face are worn away over so many pixels. */
const sunk = (x: number, worn: number) =>
  worn ? 1.7 * worn * (1 - Math.sqrt(Math.min(1, Math.max(0, Math.min(x, SIZE - x) - ROCK_INSET) / worn))) : 0;

/** The left end of a face, from its upper edge down; the right one is its mirror. */
function side(height: number, worn: number): Point[] {
  const points: Point[] = [];
  for (let y = 0; y <= height; y += 8) {
    const [top, foot] = [worn && Math.max(0, 1 - y / (worn * 1.7)), Math.max(0, 1 - (height - y) / 26)];
    points.push([ROCK_INSET + 4 * inner(y) * Math.sin(y / 17) + worn * top ** 2 + 20 * foot ** 2, y]);
  }
  return points;
}

/** A face with rounded ends, `height` pixels high. */
function face(pen: Pen, look: RockLook, height: number, worn: number, variant: number): void {
  const { stone, behind, lip, foot } = look;
  if (behind) {
    pen.fillStyle = behind;
    pen.fillRect(0, 0, SIZE, height);
  }
  const left = side(height, worn);
  const right = left.map(([x, y]): Point => [SIZE - x, y]).reverse();
  const shape = polygon([...left, ...right]);
  fill(pen, shape, mix(stone, ink, 0.5));
  within(pen, shape, () => {
    heap(pen, look, behind ? -8 : 10, height, variant);
    const dusk = pen.createLinearGradient(0, 0, 0, height);
    dusk.addColorStop(0.3, veil(ink, 0));
    dusk.addColorStop(1, veil(ink, 0.3));
    pen.fillStyle = dusk;
    pen.fillRect(0, 0, SIZE, height);
  });
  if (!behind) {
    line(pen, polygon([left.at(-1)!, right[0]!], true), outline, 4);
    if (!lip) edge(pen);
  }
  stroke(pen, polygon(left, true), outline, 2.6);
  stroke(pen, polygon(right, true), outline, 2.6);
  if (lip) overhang(pen, lip, worn, variant);
  if (foot)
    for (let x = 14; x < SIZE - 8; x += 24) {
      if (wrapped(x, TILE) < 12 || wrapped(x, TILE) > 84) continue;
      const wide = 8 + 7 * chanceAt(wrapped(x, TILE), variant, 6);
      fill(pen, oval(x, height + 2, wide, 7), foot);
    }
}

/** Where the top of a lone rock ends and its face begins. */
function edge(pen: Pen): void {
  const points: Point[] = [];
  for (let x = ROCK_INSET; x <= SIZE - ROCK_INSET; x += 8) points.push([x, 5 + 3 * Math.sin((x * Math.PI) / 24)]);
  const far = [[SIZE - ROCK_INSET, -2] as const, [ROCK_INSET, -2] as const];
  fill(pen, polygon([...points, ...far]), veil(paper, 0.42));
  line(pen, polygon(points, true), veil(outline, 0.7), 2);
}

/** Turf over the upper edge. */
function overhang(pen: Pen, turf: string, worn: number, variant: number): void {
  const [crest, edge]: Point[][] = [[], []];
  for (let x = ROCK_INSET; x <= SIZE - ROCK_INSET; x += 6) {
    const at = wrapped(x - ROCK_INSET, TILE);
    const hangs =
      12 + 4 * Math.sin((at * Math.PI) / 12) + 9 * inner(at) * (chanceAt(Math.floor(at / 16), variant, 7) - 0.4);
    crest!.push([x, sunk(x, worn) - 4]);
    edge!.unshift([x, sunk(x, worn) + hangs]);
  }
  fill(pen, polygon([...crest!, ...edge!]), turf);
  line(pen, edge!, veil(outline, 0.75), 2);
}

/** Two tiles high, between a step and the one below it. */
export const cliffFace =
  (look: RockLook) =>
  (pen: Pen, variant: number): void =>
    face(pen, look, SIZE, look.behind ? 0 : 44, variant);

/** One tile high, whether or not its block counts the rock above as its own: both rows show the same. */
export const lowFace =
  (look: RockLook) =>
  (pen: Pen, variant: number): void => {
    for (const top of [0, TILE])
      within(pen, block(0, top, SIZE, TILE), () => placed(pen, 0, top, 1, () => face(pen, look, TILE, 0, variant)));
  };

/** What one sees of a lone rock from above: trodden by nobody, and lit. */
export function rockTop(ground: Ground, { stone, ore }: RockLook): void {
  const { pen, grain, area } = ground;
  const shape = outlineOf(ground);
  const lit = mix(stone, paper, 0.34);
  fill(pen, shape.path, lit);
  within(pen, shape.path, () => {
    pen.lineJoin = 'round';
    stroke(pen, shape.path, mix(stone, paper, 0.56), 12);
    const hollow = outlineOf(ground, (x, y) => (grain.patches(x, y, 40, 30, 31) - 0.5) * 70 - 18);
    fill(pen, hollow.path, mix(stone, paper, 0.22));
    grain.scatter(area, 32, 43, (x, y, ask) => {
      if (ground.depth(x, y) < 14) return;
      const [left, down] = [wrapped(x, TILE), wrapped(y, TILE)];
      if (left < 20 || left > TILE - 20) return;
      if (ore && left > 24 && left < TILE - 24 && down > 40 && ask(0) < 0.6)
        ore(pen, x, y, 0.9 + 0.9 * ask(1), Math.round(ask(2) * 9));
      else if (ask(0) < 0.4)
        line(
          pen,
          [
            [x - 8, y - 3],
            [x, y + 2],
            [x + 5, y - 2],
            [x + 11, y + 4],
          ],
          veil(ink, 0.3),
          1.6,
        );
    });
  });
  stroke(pen, shape.path, outline, 2.8);
  brokenLine(ground, shape, veil(paper, 0.4), 1.2, 0.4);
}

/* ---- what is dug out of them ---- */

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

/** A crack with a glow in its depth. */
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
const layers: Ore = (pen, x, y, size, seed) => {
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
  earth: { stone: mix(color.road, color.lacquerLight, 0.4), ore: layers },
} satisfies Record<string, RockLook>;

/** Earths of five colours, from the grass down. */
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
  const rim = outlineOf(ground);
  const lowered = (pixels: number) => outlineOf({ ...ground, depth: ground.lowered!(pixels) });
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
      const trodden = outlineOf(ground, (x, y) => (grain.patches(x, y, 46, 30, 31) - 0.5) * 20 - 26);
      fill(pen, trodden.path, mix(color.road, color.goldLight, 0.34));
    });
    stroke(pen, floor.path, veil(outline, 0.8), 2);
  });
  stroke(pen, rim.path, outline, 2.6);
}

/** Earth of each colour, sifted and heaped up. */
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
