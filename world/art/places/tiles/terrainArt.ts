/**
 * Draws the quarter pictures of a terrain: a patch of two by two tiles, a tile whose corners are open, and a single
 * tile. Maps mix quarters of different variants. So variants differ only inside a tile, never at its borders.
 */
import { createCanvas } from '@napi-rs/canvas';
import { chances } from '../paint/chance';
import { ink, lacquer, mix, night } from '../paint/colors';
import type { Pen } from '../paint/paths';
import type { Field } from '../terrain/contour';
import { inner, TILE, tileGrain } from '../terrain/grain';
import { type Ground, type PatchLook, paintPatch, paintPlaza, patchLooks } from '../terrain/grounds';
import { paintWater, type WaterLook, waterLooks } from '../terrain/waters';
import { beyond, boards, carpet, plateau, type Quarter, rampart } from './ledges';
import { tilePaving } from './paving';
import { pit } from './rocks';
import type { Arms } from './tileCatalogue';

/** Tiles of a region that belong to the ground. */
type Inside = (column: number, row: number) => boolean;

const HALF = TILE / 2;
/** Radius of an outer corner: the largest that fits into a quarter of a tile. */
const ROUND = HALF;

/** Distance of a ground's edges from the borders of the tile, and the distance by which they wander. */
interface Edge {
  inset: number;
  wander: number;
}

/** Course of an edge. It differs for each variant and side, but at the borders between tiles it is always 0. */
function wandering(variant: number, side: number, reach: number): (along: number) => number {
  const next = chances(variant * 17 + side * 5 + 1);
  const [level, sway, lean] = [next(), next(), next()].map((value) => (value * 2 - 1) * reach) as [
    number,
    number,
    number,
  ];
  return (along) => {
    const turn = (along / TILE) * 2 * Math.PI;
    return inner(along) * (level + sway * 0.6 * Math.sin(turn) + lean * 0.5 * Math.cos(turn * 2));
  };
}

/**
 * Depth of a ground within its tiles. With `lowered`, its edge lies so many pixels lower. The upright sides and the
 * ends of the upper corners then stay where they were, so that the quarters of tiles still meet.
 */
function tileDepth(inside: Inside, variant: number, { inset, wander }: Edge, lowered = 0): Field {
  const sides = [0, 1, 2, 3].map((side) => wandering(variant, side, wander));
  return (x, place) => {
    const y = place - lowered;
    const [column, row] = [Math.floor(x / TILE), Math.floor(y / TILE)];
    if (!inside(column, row)) return -inset - 8;
    const [right, down] = [x - column * TILE >= HALF, y - row * TILE >= HALF];
    const [nextColumn, nextRow] = [column + (right ? 1 : -1), row + (down ? 1 : -1)];
    const across = (right ? (column + 1) * TILE - x : x - column * TILE) - sides[right ? 1 : 0]!(place);
    const along = (down ? (row + 1) * TILE - y : y - row * TILE) - sides[down ? 3 : 2]!(x);
    const openSide = !inside(nextColumn, row);
    const openLevel = !inside(column, nextRow);
    let depth = HALF;
    if (openSide && openLevel) depth = rounded(across, along, down ? ROUND : ROUND - lowered);
    else if (openSide) depth = across;
    else if (openLevel) depth = along;
    else if (!inside(nextColumn, nextRow)) depth = Math.min(HALF, Math.hypot(across, along));
    return depth - inset;
  };
}

const rounded = (across: number, along: number, radius: number) =>
  across < radius && along < radius ? radius - Math.hypot(radius - across, radius - along) : Math.min(across, along);

/** The three regions of a kind: place in its block of tiles, size, and the tiles that belong to the ground. */
const REGIONS: readonly { at: readonly [number, number]; size: number; inside: Inside }[] = [
  { at: [0, 0], size: 1, inside: (column, row) => !column && !row },
  { at: [1, 0], size: 1, inside: (column, row) => !column || !row },
  { at: [0, 1], size: 2, inside: (column, row) => column >= 0 && column < 2 && row >= 0 && row < 2 },
];

type TerrainPainter = (ground: Ground, variant: number, phase: number, inside: Inside) => void;

interface TerrainArt {
  edge: Edge;
  paint: TerrainPainter;
}

/** Draws all pictures of a kind: two by three tiles, with `scale` pixels for each pixel of the stage. */
export function drawFloorBlock(
  { edge, paint }: TerrainArt,
  variant: number,
  phase: number,
  scale: number,
  around?: string,
) {
  const canvas = createCanvas(2 * TILE * scale, 3 * TILE * scale);
  const pen = canvas.getContext('2d');
  pen.scale(scale, scale);
  for (const { at, size, inside } of REGIONS) {
    pen.save();
    pen.beginPath();
    pen.rect(at[0] * TILE, at[1] * TILE, size * TILE, size * TILE);
    pen.clip();
    pen.translate(at[0] * TILE, at[1] * TILE);
    const area = { left: 0, top: 0, right: size * TILE, bottom: size * TILE };
    const ground = {
      pen,
      area,
      grain: tileGrain(variant),
      depth: tileDepth(inside, variant, edge),
      lowered: (pixels: number) => tileDepth(inside, variant, edge, pixels),
      around,
    };
    paint(ground, variant, phase, inside);
    pen.restore();
  }
  return canvas;
}

/** Roundness of a slanted corner: 1 is a straight edge, 2 a quarter of a circle. */
const BEND = 1.32;

/** Depth of a slanted corner. It meets the edges of both neighbouring tiles, `inset` pixels inside their borders. */
function slantDepth({ right, down }: Arms, inset: number, lowered = 0): Field {
  const reach = TILE - inset;
  const rise = down ? reach - lowered : reach + lowered;
  const steep = (reach * rise) / Math.hypot(reach, rise);
  return (x, y) => {
    const [across, along] = [right ? TILE - x : x, down ? TILE - y : y];
    const part = (share: number) => Math.max(0, share) ** BEND;
    return Math.min(reach - across, rise - along, (1 - part(across / reach) - part(along / rise)) * steep);
  };
}

/** Draws the four slanted corners of a ground, placed as the corners of a patch of two by two tiles. */
export function drawSlants({ edge, paint }: TerrainArt, variant: number, scale: number, around?: string) {
  const canvas = createCanvas(2 * TILE * scale, 2 * TILE * scale);
  const pen = canvas.getContext('2d');
  pen.scale(scale, scale);
  for (const down of [true, false])
    for (const right of [true, false]) {
      const arms = { right, down };
      pen.save();
      pen.translate(right ? 0 : TILE, down ? 0 : TILE);
      pen.beginPath();
      pen.rect(0, 0, TILE, TILE);
      pen.clip();
      const ground = {
        pen,
        area: { left: 0, top: 0, right: TILE, bottom: TILE },
        grain: tileGrain(variant),
        depth: slantDepth(arms, edge.inset),
        lowered: (pixels: number) => slantDepth(arms, edge.inset, pixels),
        around,
      };
      paint(ground, variant, 0, () => true);
      pen.restore();
    }
  return canvas;
}

/** A terrain that is drawn quarter by quarter instead of along its outline. */
const ledge = (draw: (pen: Pen, quarter: Quarter, variant: number) => void): TerrainArt => ({
  edge: { inset: 0, wander: 0 },
  paint({ pen, area }, variant, _phase, inside) {
    for (let y = 0; y < area.bottom; y += HALF)
      for (let x = 0; x < area.right; x += HALF) {
        const [column, row] = [Math.floor(x / TILE), Math.floor(y / TILE)];
        const [right, down] = [x % TILE > 0, y % TILE > 0];
        const [nextColumn, nextRow] = [column + (right ? 1 : -1), row + (down ? 1 : -1)];
        const side = !inside(nextColumn, row);
        const level = !inside(column, nextRow);
        draw(pen, { x, y, right, down, side, level, corner: !inside(nextColumn, nextRow) }, variant);
      }
  },
});

const patch = (look: PatchLook, edge: Edge = { inset: 9, wander: 7 }): TerrainArt => ({
  edge,
  paint: (ground) => paintPatch(ground, look, 0.3),
});
const flow = (look: WaterLook, vergeWidth = 12): TerrainArt => ({
  edge: { inset: vergeWidth + 8, wander: 7 },
  paint: (ground, _variant, phase) => paintWater(ground, look, phase, vergeWidth),
});

export const floorArt = {
  water: flow(waterLooks.water),
  sea: flow(waterLooks.sea),
  swamp: flow(waterLooks.swamp),
  pond: flow(waterLooks.water),
  road: patch(patchLooks.road),
  plaza: {
    edge: { inset: 2, wander: 0 },
    paint: (ground, variant) => paintPlaza(ground, tilePaving(variant), 0),
  },
  wasteland: patch(patchLooks.wasteland),
  dirt: patch(patchLooks.dirt),
  sand: patch(patchLooks.sand),
  ash: patch(patchLooks.ash),
  lava: flow(waterLooks.lava),
  meadow: patch(patchLooks.meadow, { inset: 12, wander: 9 }),
  snow: patch(patchLooks.snow),
  clouds: flow(waterLooks.clouds),
  carpet: ledge(carpet),
  boards: ledge(boards),
  paddy: flow(waterLooks.paddy, 10),
  gravel: patch(patchLooks.gravel),
  ice: flow(waterLooks.ice, 8),
  rampart: ledge(rampart),
  plateau: { edge: { inset: 8, wander: 5 }, paint: (ground) => plateau(ground) },
  roomTop: ledge(beyond(mix(lacquer, ink, 0.5))),
  hallTop: ledge(beyond(mix(lacquer, ink, 0.2))),
  caveTop: ledge(beyond(mix(ink, night, 0.3))),
  pit: { edge: { inset: 10, wander: 6 }, paint: (ground) => pit(ground) },
} satisfies Record<string, TerrainArt>;
