/** Draws a landscape plan: soft ground as its letters say, and the things on it from back to front. */
import { type Canvas, createCanvas } from '@napi-rs/canvas';
import { clouded } from '../paint/chance';
import { gold, goldLight, lacquer, mix, outline, seal } from '../paint/colors';
import { fill, type Pen, placed, stroke, within } from '../paint/paths';
import type { Field } from '../terrain/contour';
import { openGrain, TILE } from '../terrain/grain';
import {
  contourOf,
  type Ground,
  openLooks,
  openPaving,
  paintOpen,
  paintPatch,
  paintPlaza,
  paintSlabs,
  patchLooks,
} from '../terrain/grounds';
import { paintWater, waterLooks } from '../terrain/waters';
import { floorPaving } from '../tiles/paving';
import { frontArt, thingArt } from '../tiles/thingArt';
import type { TerrainName } from '../tiles/tileCatalogue';
import { thingTiles } from '../tiles/tileCatalogue';
import type { LandscapePlan } from './plans';

/** Weight of a tile at a distance from its middle, in tiles. */
function weight(distance: number): number {
  const away = Math.abs(distance);
  if (away < 0.5) return 0.75 - away * away;
  return away < 1.5 ? (1.5 - away) ** 2 / 2 : 0;
}

/** Turns the share of the tiles around a point that belong to a ground into its depth there, in pixels. */
const REACH = 160;

/** Depth of a ground whose edge runs softly around the tiles that belong to it. */
function softDepth(belongs: (column: number, row: number) => boolean, wander: number, seed: number): Field {
  return (x, y) => {
    const [across, down] = [x / TILE - 0.5, y / TILE - 0.5];
    const [column, row] = [Math.round(across), Math.round(down)];
    let share = 0;
    for (let dy = -1; dy < 2; dy++)
      for (let dx = -1; dx < 2; dx++)
        if (belongs(column + dx, row + dy)) share += weight(across - column - dx) * weight(down - row - dy);
    return (share - 0.5 + (clouded(x / 64, y / 64, seed) - 0.5) * wander) * REACH;
  };
}

type Painter = (ground: Ground) => void;
const patch =
  (name: keyof typeof patchLooks): Painter =>
  (ground) =>
    paintPatch(ground, patchLooks[name]);
const flow =
  (name: keyof typeof waterLooks): Painter =>
  (ground) =>
    paintWater(ground, waterLooks[name], 0, 24);

const paintCarpet: Painter = (ground) => {
  const { pen } = ground;
  const { path } = contourOf(ground);
  fill(pen, path, mix(seal, lacquer, 0.16));
  within(pen, path, () => {
    for (const [width, tone] of [
      [34, goldLight],
      [30, mix(seal, lacquer, 0.16)],
      [22, gold],
      [12, mix(seal, lacquer, 0.3)],
    ] as const)
      stroke(pen, path, tone, width);
  });
  stroke(pen, path, outline, 2.4);
};

/** Painters of the grounds, from the lowest ground to the highest. `wander` is how uneven the edge is. */
const painters: readonly (readonly [TerrainName, Painter, wander: number])[] = [
  ['wasteland', patch('wasteland'), 0.34],
  ['sand', patch('sand'), 0.34],
  ['snow', patch('snow'), 0.34],
  ['ash', patch('ash'), 0.34],
  ['gravel', patch('gravel'), 0.3],
  ['meadow', patch('meadow'), 0.4],
  ['dirt', patch('dirt'), 0.12],
  ['road', patch('road'), 0.34],
  ['plaza', (ground) => paintPlaza(ground, openPaving), 0],
  ['carpet', paintCarpet, 0],
  ['water', flow('water'), 0.3],
  ['sea', flow('sea'), 0.3],
  ['swamp', flow('swamp'), 0.3],
  ['ice', flow('ice'), 0.3],
  ['lava', flow('lava'), 0.3],
  ['clouds', flow('clouds'), 0.36],
];

export function drawGround(plan: Omit<LandscapePlan, 'things'>, scale = 1): Canvas {
  const { rows, legend, ground } = plan;
  const [width, height] = [rows[0]!.length * TILE, rows.length * TILE];
  const canvas = createCanvas(width * scale, height * scale);
  const pen = canvas.getContext('2d');
  pen.scale(scale, scale);
  const area = { left: 0, top: 0, right: width, bottom: height };
  const look = ground === 'Floor' ? openLooks.earth : openLooks[ground.toLowerCase() as keyof typeof openLooks];
  const base = { pen, area, grain: openGrain, around: look.dark };
  if (ground === 'Floor') paintSlabs({ ...base, depth: () => TILE }, floorPaving);
  else paintOpen({ ...base, depth: () => TILE }, look);
  // Outside the map, the tiles at its edge go on.
  const letterAt = (column: number, row: number) =>
    rows[Math.min(Math.max(row, 0), rows.length - 1)]!.at(Math.min(Math.max(column, 0), rows[0]!.length - 1))!;
  for (const [name, paint, wander] of painters) {
    const letters = Object.keys(legend).filter((letter) => legend[letter]!.includes(name));
    if (!rows.some((row) => letters.some((letter) => row.includes(letter)))) continue;
    const belongs = (column: number, row: number) => letters.includes(letterAt(column, row));
    paint({ ...base, depth: softDepth(belongs, wander, name.length) });
  }
  return canvas;
}

/** Draws a whole landscape. `prepare` may draw between the ground and the things. */
export function drawLandscape(plan: LandscapePlan, prepare?: (pen: Pen) => void, scale = 1): Canvas {
  const canvas = drawGround(plan, scale);
  const pen = canvas.getContext('2d');
  prepare?.(pen);
  const foot = ([name, , row]: LandscapePlan['things'][number]) => row + thingTiles[name].rows;
  for (const [name, column, row] of [...plan.things].sort((a, b) => foot(a) - foot(b)))
    placed(pen, column * TILE, row * TILE, 1, () => {
      thingArt[name](pen);
      frontArt[name]?.(pen);
    });
  return canvas;
}
