/**
 * Paints the kinds of ground, back to front: rim, face, inner shade, small things, and a broken ink line. The edge of a
 * ground is where its depth, in pixels, passes 0. So the same painters serve open land and single tiles.
 */
import { chanceAt } from '../paint/chance';
import * as color from '../paint/colors';
import { mix, veil } from '../paint/colors';
import { block, fill, line, oval, type Pen, type Point, polygon, stroke, within } from '../paint/paths';
import { type Contour, contour, type Field, halfway } from './contour';
import type { Ask, Bounds, Grain } from './grain';

export interface Ground {
  pen: Pen;
  /** Distance from a point inside the ground to its edge, in pixels; below 0 outside. */
  depth: Field;
  /** Depth of the same ground with its edge some pixels lower. Left out where moving the whole field down is enough. */
  lowered?: (pixels: number) => Field;
  area: Bounds;
  grain: Grain;
  /** Colour of the ground around; grass when left out. */
  around?: string;
}

/** Pixels around the drawn area that are worked out, too, so that no outline ends in sight. */
const MARGIN = 60;

export function contourOf({ area, depth }: Ground, shift: (x: number, y: number) => number = () => 0): Contour {
  const { left, top, right, bottom } = area;
  const around = { left: left - MARGIN, top: top - MARGIN, right: right + MARGIN, bottom: bottom + MARGIN };
  return contour((x, y) => depth(x, y) + shift(x, y), around);
}

/** Draws an outline with gaps where the grain is thin. */
export function brokenLine({ pen, grain }: Ground, { loops }: Contour, look: string, width: number, gaps = 0.3): void {
  pen.beginPath();
  for (const loop of loops) {
    let drawn = false;
    for (const [index, point] of loop.entries()) {
      if (grain.patches(point[0], point[1], 24, 24, 32) < gaps) {
        drawn = false;
        continue;
      }
      const before = halfway(loop.at(index - 1)!, point);
      if (!drawn) pen.moveTo(...before);
      drawn = true;
      pen.quadraticCurveTo(point[0], point[1], ...halfway(point, loop[(index + 1) % loop.length]!));
    }
  }
  Object.assign(pen, { lineCap: 'butt', strokeStyle: look, lineWidth: width });
  pen.stroke();
}

/** Small things that lie on a ground. Each takes a share of the places. */
export type Litter = readonly (readonly [share: number, draw: (pen: Pen, x: number, y: number, ask: Ask) => void])[];

/** Distance of small things from the edge of their ground. */
const INSIDE = 6;

function litter({ pen, grain, area, depth }: Ground, things: Litter, spacing: number, seed: number): void {
  grain.scatter(area, spacing, seed, (x, y, ask) => {
    if (depth(x, y) < INSIDE) return;
    let share = ask(0);
    for (const [part, draw] of things) {
      share -= part;
      if (share < 0) return draw(pen, x, y, ask);
    }
  });
}

const spot = (pen: Pen, x: number, y: number, width: number, height: number, look: string) =>
  fill(pen, oval(x, y, width, height), look);

export function tuft(pen: Pen, x: number, y: number, size: number, look: string, blades = 3): void {
  Object.assign(pen, { lineCap: 'round', strokeStyle: look, lineWidth: 1.7 * size });
  pen.beginPath();
  for (let blade = 0; blade < blades; blade++) {
    const lean = blade - (blades - 1) / 2;
    pen.moveTo(x + lean * 2.4 * size, y);
    const tip = 9 - Math.abs(lean) * 2;
    pen.quadraticCurveTo(x + lean * 3 * size, y - 5 * size, x + lean * 5.4 * size, y - tip * size);
  }
  pen.stroke();
}

export function flower(pen: Pen, x: number, y: number, size: number, look: string): void {
  spot(pen, x + 1, y + 2.6 * size, 4 * size, 2 * size, veil(color.ink, 0.22));
  line(
    pen,
    [
      [x, y + 4 * size],
      [x, y],
    ],
    mix(color.grassDark, color.ink, 0.25),
    1.4,
  );
  for (let petal = 0; petal < 5; petal++) {
    const angle = petal * 1.257 + 0.3;
    spot(pen, x + Math.cos(angle) * 2.5 * size, y + Math.sin(angle) * 2.2 * size, 2 * size, 1.8 * size, look);
  }
  spot(pen, x, y, 1.3 * size, 1.3 * size, color.goldLight);
}

const blade = veil(mix(color.grassDark, color.jade, 0.45), 0.75);

const grassLitter: Litter = [
  [0.34, (pen, x, y, ask) => tuft(pen, x, y, 0.7 + ask(1) * 0.45, blade, ask(2) < 0.5 ? 3 : 2)],
  [0.1, (pen, x, y, ask) => spot(pen, x, y, 3 + ask(1) * 3, 1.6 + ask(2), veil(color.grassLight, 0.9))],
  [0.04, (pen, x, y) => spot(pen, x, y, 2.2, 1.5, veil(color.inkSoft, 0.35))],
];

/** Look of open ground, which covers everything: a face with soft patches and small things. */
export interface OpenLook {
  face: string;
  light: string;
  dark: string;
  things: Litter;
}

const pebble: Litter[number][1] = (pen, x, y, ask) => {
  spot(pen, x, y + 1.2, 2.4 + ask(1) * 2, 1.6 + ask(1), veil(color.bank, 0.5));
  spot(pen, x, y, 2.2 + ask(1) * 2, 1.4 + ask(1), mix(color.stone, color.paper, 0.2));
};

/** A shallow line across the ground: a rut, a wave of sand or snow. */
const furrow =
  (look: string): Litter[number][1] =>
  (pen, x, y, ask) => {
    const length = 12 + ask(1) * 10;
    const bow: Point[] = [
      [x, y],
      [x + length / 2, y - 2],
      [x + length, y + 0.6],
    ];
    line(pen, bow, look, 1.6);
  };

const sand = mix(color.road, color.gold, 0.12);
const snow = mix(color.paper, color.mist, 0.55);
const earth = mix(color.road, color.inkSoft, 0.22);

export const openLooks = {
  grass: { face: color.grass, light: color.grassLight, dark: color.grassDark, things: grassLitter },
  sand: {
    face: sand,
    light: mix(sand, color.paper, 0.3),
    dark: mix(sand, color.lacquerLight, 0.12),
    things: [
      [0.3, furrow(veil(color.bank, 0.4))],
      [0.08, pebble],
    ],
  },
  snow: {
    face: snow,
    light: mix(snow, color.white, 0.5),
    dark: mix(snow, color.night, 0.1),
    things: [
      [0.22, furrow(veil(mix(color.mist, color.night, 0.35), 0.5))],
      [0.06, (pen, x, y) => tuft(pen, x, y, 0.8, veil(color.inkSoft, 0.6), 2)],
    ],
  },
  earth: {
    face: earth,
    light: mix(earth, color.paper, 0.2),
    dark: mix(earth, color.ink, 0.12),
    things: [
      [0.2, pebble],
      [0.2, furrow(veil(color.lacquerLight, 0.3))],
      [0.1, (pen, x, y) => tuft(pen, x, y, 0.8, veil(mix(color.grassDark, color.gold, 0.3), 0.8), 3)],
    ],
  },
} satisfies Record<string, OpenLook>;

/** Names of all open grounds, the floors of houses among them. */
export type OpenName = keyof typeof openLooks | 'floor';

export function paintOpen(ground: Ground, { face, light, dark, things }: OpenLook): void {
  const { pen, area, grain } = ground;
  const { left, top, right, bottom } = area;
  pen.fillStyle = face;
  pen.fillRect(left, top, right - left, bottom - top);
  const patch = (width: number, height: number, seed: number, above: number, look: string) =>
    fill(pen, contourOf({ ...ground, depth: (x, y) => grain.patches(x, y, width, height, seed) - above }).path, look);
  patch(230, 170, 11, 0.58, veil(light, 0.5));
  patch(210, 160, 17, 0.6, veil(dark, 0.32));
  litter(ground, things, 32, 21);
  if (face === color.grass) flowerDrifts(ground);
}

const petalTones = [
  color.paper,
  mix(color.cinnabar, color.paper, 0.45),
  color.goldLight,
  mix(color.violet, color.paper, 0.45),
];

/** Scatters flowers in groups, each meadow in one colour. */
function flowerDrifts({ pen, grain, area }: Ground): void {
  grain.scatter(area, 32, 301, (x, y, ask) => {
    if (grain.patches(x, y, 128, 96, 77) < 0.64 || ask(0) > 0.45) return;
    const tone = Math.floor(grain.patches(x, y, 192, 192, 78) * 7) % petalTones.length;
    flower(pen, x, y, 1 + ask(1) * 0.4, petalTones[tone]!);
  });
}

/** Look of a ground that lies on another one: roads, fields, patches of snow. */
export interface PatchLook {
  /** Colour of the strip around it. */
  rim: string;
  face: string;
  /** Colour along its edge. */
  shade: string;
  /** Colour of its trodden part. */
  light: string;
  things: Litter;
  line?: string;
}

/** Paints a patch. `stains` makes holes in its trodden part; on tiles they would stand in rows, so tiles have fewer. */
export function paintPatch(
  ground: Ground,
  { rim, face, shade, light, things, line: edge }: PatchLook,
  stains = 1,
): void {
  const { pen, grain, around } = ground;
  const outline = contourOf(ground);
  pen.lineJoin = 'round';
  stroke(pen, outline.path, around ? veil(mix(around, face, 0.25), 0.85) : rim, 13);
  fill(pen, outline.path, face);
  within(pen, outline.path, () => {
    stroke(pen, outline.path, shade, 9);
    const trodden = contourOf(ground, (x, y) => (grain.patches(x, y, 46, 30, 31) - 0.5) * 80 * stains - 26);
    fill(pen, trodden.path, light);
    litter(ground, things, 24, 41);
  });
  brokenLine(ground, outline, edge ?? veil(color.inkSoft, 0.62), 2.1);
}

const rimOf = (face: string) => veil(mix(color.grassDark, face, 0.25), 0.85);
const patchOf = (face: string, things: Litter, lighter = 0.32): PatchLook => ({
  rim: rimOf(color.grassDark),
  face,
  shade: veil(mix(face, color.lacquerLight, 0.2), 0.75),
  light: mix(face, color.paper, lighter),
  things,
});

const rut = furrow(veil(color.bank, 0.34));

/** A clod of ploughed earth. */
const clod: Litter[number][1] = (pen, x, y, ask) =>
  spot(pen, x, y, 3 + ask(1) * 2, 2 + ask(1), veil(color.lacquer, 0.22));

const soil = mix(color.bank, color.lacquerLight, 0.3);
const ash = mix(color.inkSoft, color.mist, 0.18);

export const patchLooks = {
  road: patchOf(color.road, [
    [0.16, pebble],
    [0.14, rut],
  ]),
  wasteland: patchOf(
    mix(color.road, color.inkSoft, 0.2),
    [
      [0.26, pebble],
      [
        0.14,
        (pen, x, y, ask) => tuft(pen, x, y, 0.8 + ask(1) * 0.4, veil(mix(color.gold, color.inkSoft, 0.3), 0.8), 3),
      ],
    ],
    0.16,
  ),
  dirt: patchOf(
    soil,
    [
      [0.5, clod],
      [0.2, furrow(veil(color.lacquer, 0.35))],
    ],
    0.12,
  ),
  sand: patchOf(sand, openLooks.sand.things, 0.36),
  snow: { ...patchOf(snow, openLooks.snow.things, 0.4), shade: veil(mix(snow, color.night, 0.2), 0.6) },
  meadow: {
    ...patchOf(mix(color.grassDark, color.jade, 0.3), [
      [
        0.62,
        (pen, x, y, ask) => tuft(pen, x, y, 1.5 + ask(1) * 0.7, mix(color.jade, color.goldLight, 0.2 * ask(2)), 5),
      ],
      [0.14, (pen, x, y, ask) => flower(pen, x, y, 1 + ask(1) * 0.4, ask(2) < 0.5 ? color.paper : color.goldLight)],
    ]),
    light: mix(color.grassDark, color.jade, 0.18),
  },
  gravel: patchOf(color.stone, [[0.7, pebble]], 0.3),
  ash: patchOf(
    ash,
    [
      [0.05, pebble],
      [0.07, furrow(veil(color.ink, 0.2))],
    ],
    0.1,
  ),
} satisfies Record<string, PatchLook>;

/** Rows of slabs. `joint` returns the left edge of a slab. */
export interface Paving {
  rowHeight: number;
  joint(index: number, row: number): number;
  /** Numbers of the slabs in a row that may be in sight. */
  slabs(row: number, area: Bounds): readonly number[];
  ask(index: number, row: number, question: number): number;
}

const SLAB = 62;

export const openPaving: Paving = {
  rowHeight: 32,
  joint: (index, row) => index * SLAB + (row & 1 ? SLAB / 2 : 0) + (chanceAt(index, row, 71) - 0.5) * 30,
  slabs(_row, { left, right }) {
    const first = Math.floor(left / SLAB) - 2;
    return Array.from({ length: Math.ceil((right - left) / SLAB) + 4 }, (_, index) => first + index);
  },
  ask: chanceAt,
};

const tones: readonly (readonly [share: number, tint: string, amount: number])[] = [
  [0.16, color.inkSoft, 0.13],
  [0.18, color.paper, 0.3],
  [0.16, color.mist, 0.3],
  [0.1, color.gold, 0.12],
];

function slabTone(share: number): string {
  for (const [part, tint, amount] of tones) {
    share -= part;
    if (share < 0) return mix(color.stone, tint, amount);
  }
  return color.stone;
}

export function paintSlabs({ pen, area }: Ground, { rowHeight, joint, slabs, ask }: Paving): void {
  const seam = veil(color.inkSoft, 0.42);
  for (let row = Math.floor(area.top / rowHeight) - 1; row <= area.bottom / rowHeight + 1; row++)
    for (const index of slabs(row, area)) {
      const [left, top] = [joint(index, row), row * rowHeight];
      const width = joint(index + 1, row) - left;
      pen.fillStyle = slabTone(ask(index, row, 72));
      pen.fillRect(left, top, width, rowHeight);
      pen.fillStyle = veil(color.paper, 0.32);
      pen.fillRect(left + 2, top + 2, width - 4, 2);
      stroke(pen, block(left, top, width, rowHeight, 4), seam, 1.8);
      if (ask(index, row, 73) < 0.13) {
        const x = left + width * (0.3 + 0.4 * ask(index, row, 74));
        const crack: Point[] = [
          [x, top + 2],
          [x + 6, top + 12],
          [x + 1, top + 21],
        ];
        stroke(pen, polygon(crack, true), seam, 1.2);
      }
      if (ask(index, row, 75) < 0.1) spot(pen, left + 3, top + rowHeight - 2, 9, 3.4, veil(color.jade, 0.3));
    }
}

const KERB = 14.5;

/** Paints a paved ground with kerb stones along its edge. */
export function paintPlaza(ground: Ground, paving: Paving, drop = 7): void {
  const { pen } = ground;
  const outline = contourOf(ground);
  pen.save();
  pen.translate(0, drop);
  fill(pen, outline.path, veil(color.ink, 0.2));
  pen.restore();
  within(pen, outline.path, () => {
    paintSlabs(ground, paving);
    pen.lineJoin = 'round';
    stroke(pen, outline.path, veil(color.inkSoft, 0.9), KERB * 2 + 3);
    stroke(pen, outline.path, mix(color.stone, color.inkSoft, 0.14), KERB * 2);
    kerbJoints(pen, outline, 48);
  });
  stroke(pen, outline.path, mix(color.inkSoft, color.ink, 0.35), 2.4);
}

/** Draws the joints of the kerb stones, at every multiple of `spacing`. */
function kerbJoints(pen: Pen, { loops }: Contour, spacing: number): void {
  const off = spacing / 2;
  pen.beginPath();
  for (const loop of loops)
    for (const [index, from] of loop.entries()) {
      const to = loop[(index + 1) % loop.length]!;
      const same = (axis: 0 | 1) => Math.floor((from[axis] + off) / spacing) === Math.floor((to[axis] + off) / spacing);
      if (same(0) && same(1)) continue;
      const length = Math.hypot(to[0] - from[0], to[1] - from[1]) || 1;
      const [dx, dy] = [((to[1] - from[1]) / length) * KERB, ((to[0] - from[0]) / length) * -KERB];
      const [x, y] = halfway(from, to);
      pen.moveTo(x - dx, y - dy);
      pen.lineTo(x + dx, y + dy);
    }
  Object.assign(pen, { lineCap: 'butt', strokeStyle: veil(color.inkSoft, 0.75), lineWidth: 2 });
  pen.stroke();
}
