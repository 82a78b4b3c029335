/** Surfaces seen from above that are drawn edge by edge: tops of walls and rocks, carpets, floors of boards. */
import { chanceAt } from '../paint/chance';
import * as color from '../paint/colors';
import { mix, veil } from '../paint/colors';
import { fill, oval, type Pen, polygon, stroke } from '../paint/paths';
import { boxed, glint, shade } from '../paint/things';
import { TILE } from '../terrain/grain';
import { brokenLine, contourOf, type Ground } from '../terrain/grounds';

const { ink, paper, brick, outline, gold, seal, lacquer } = color;
const floor = mix(color.wood, color.paperDeep, 0.4);
const HALF = TILE / 2;

/**
 * A quarter of a tile. `right` and `down` say which one it is; `side`, `level` and `corner` are true where the ground
 * ends at its side, at its top or bottom, and at its corner.
 */
export interface Quarter {
  x: number;
  y: number;
  right: boolean;
  down: boolean;
  side: boolean;
  level: boolean;
  corner: boolean;
}

const walkway = mix(brick, paper, 0.3);
const merlon = mix(brick, ink, 0.12);
/** Distance from the top of a tile to the wall's far edge. Without it, the wall would look too high. */
const DROP = 40;

const tooth = (pen: Pen, x: number, y: number, width: number, height: number) => {
  boxed(pen, x, y, width, height, merlon, 2, 1);
  glint(pen, x + 2, y + 2, width - 4, 4, 0.3);
};

/** The walk on a town wall, with merlons along the far edge and both sides. */
export function rampart(pen: Pen, { x, y, right, down, side, level }: Quarter, variant: number): void {
  const top = level && !down ? DROP : 0;
  const edge = side ? (right ? x + HALF - 2 : x) : -1;
  pen.fillStyle = walkway;
  pen.fillRect(x, y + top, HALF, HALF - top);
  const joint = x + 10 + 26 * chanceAt(right ? 1 : 0, down ? 1 : 0, variant);
  shade(pen, joint, y + top + 5, 1.4, HALF - top - 8, 0.2);
  if (level && !down) {
    shade(pen, x, y + DROP, HALF, 8, 0.14);
    tooth(pen, x + 9, y + DROP - 20, 30, 22);
    shade(pen, x, y + DROP, HALF, 2, 0.85);
  }
  if (level && down) {
    shade(pen, x, y + HALF - 3, HALF, 3, 0.85);
    glint(pen, x, y + HALF - 8, HALF, 4, 0.3);
  }
  if (!side) return;
  pen.fillStyle = outline;
  pen.fillRect(edge, y + top, 2, HALF - top);
  if (!(level && !down)) tooth(pen, right ? x + HALF - 15 : x + 1, y + 12, 14, 24);
}

/** A line along the open edges of a quarter, `inset` pixels from them. */
function border(pen: Pen, quarter: Quarter, inset: number, width: number, tone: string): void {
  const { x, y, right, down, side, level, corner } = quarter;
  const across = right ? x + HALF - inset - width : x + inset;
  const along = down ? y + HALF - inset - width : y + inset;
  const rect = (left: number, top: number, end: number, bottom: number) =>
    pen.fillRect(left, top, end - left, bottom - top);
  const [farX, farY] = [x + HALF, y + HALF];
  pen.fillStyle = tone;
  if (side) rect(across, level && !down ? along : y, across + width, level && down ? along + width : farY);
  if (level) rect(side && !right ? across : x, along, side && right ? across + width : farX, along + width);
  if (side || level || !corner) return;
  rect(across, down ? along : y, across + width, down ? farY : along + width);
  rect(right ? across : x, along, right ? farX : across + width, along + width);
}

/** The dark area outside the walls of a room, with a thin line at its edge. */
export const beyond =
  (tone: string) =>
  (pen: Pen, quarter: Quarter): void => {
    pen.fillStyle = tone;
    pen.fillRect(quarter.x, quarter.y, HALF, HALF);
    border(pen, quarter, 0, 2, outline);
    border(pen, quarter, 5, 2, gold);
  };

/** A red carpet, woven in lozenges, with a gold border and a fringe at both ends. */
export function carpet(pen: Pen, quarter: Quarter): void {
  const { x, y, right, down, level } = quarter;
  const wool = mix(seal, lacquer, 0.16);
  pen.fillStyle = wool;
  pen.fillRect(x, y, HALF, HALF);
  const [middleX, outerX] = right ? [x, x + HALF] : [x + HALF, x];
  const [middleY, outerY] = down ? [y, y + HALF] : [y + HALF, y];
  const lozenge = (size: number) =>
    polygon([
      [middleX, middleY],
      [middleX, middleY + (outerY - middleY) * size],
      [middleX + (outerX - middleX) * size, middleY],
    ]);
  for (const [size, tone] of [
    [1, mix(wool, gold, 0.42)],
    [0.92, mix(wool, lacquer, 0.4)],
    [0.4, mix(wool, gold, 0.42)],
    [0.26, wool],
  ] as const)
    fill(pen, lozenge(size), tone);
  border(pen, quarter, 0, 14, wool);
  border(pen, quarter, 0, 3, outline);
  border(pen, quarter, 6, 5, gold);
  border(pen, quarter, 14, 2, color.goldLight);
  if (!level) return;
  const edge = down ? y + HALF - FRINGE : y;
  pen.fillStyle = mix(lacquer, ink, 0.3);
  pen.fillRect(x, edge, HALF, FRINGE);
  pen.fillStyle = mix(color.goldLight, paper, 0.4);
  for (let thread = 1; thread < HALF; thread += 6) pen.fillRect(x + thread, edge, 4, FRINGE);
}
const FRINGE = 11;

/** A floor of boards, a little higher than the ground. */
export function boards(pen: Pen, { x, y, right, down, side, level }: Quarter, variant: number): void {
  for (let board = 0; board < 3; board++) {
    pen.fillStyle = mix(floor, ink, 0.05 * ((board + (down ? 1 : 0)) % 3));
    pen.fillRect(x, y + board * 16, HALF, 16);
    shade(pen, x, y + board * 16 + 15, HALF, 1.4, 0.34);
    if (chanceAt(board, right ? 1 : 0, variant) < 0.34) shade(pen, x + 22, y + board * 16, 1.4, 15, 0.34);
  }
  pen.fillStyle = outline;
  if (side) pen.fillRect(right ? x + HALF - 2.4 : x, y, 2.4, HALF);
  if (level) pen.fillRect(x, down ? y + HALF - 3 : y, HALF, down ? 3 : 2.4);
}

/** The edge of a high meadow. Only lines are drawn, so the grass below shows. */
export function plateau(ground: Ground): void {
  const { pen } = ground;
  const outline = contourOf(ground);
  stroke(pen, outline.path, veil(mix(color.grassDark, color.jade, 0.4), 0.7), 10);
  stroke(pen, outline.path, mix(color.grassLight, paper, 0.25), 4);
  brokenLine(ground, outline, veil(ink, 0.7), 2.4, 0.1);
  ground.grain.scatter(ground.area, 32, 77, (x, y, ask) => {
    if (ground.depth(x, y) > 0 && ground.depth(x, y) < 16 && ask(0) < 0.5)
      fill(pen, oval(x, y, 6, 3), veil(color.jade, 0.4));
  });
}
