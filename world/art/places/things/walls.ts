/** Town walls seen from inside, their gates, and the arch where a river passes below. */
import { Path2D } from '@napi-rs/canvas';
import { chanceAt } from '../paint/chance';
import * as color from '../paint/colors';
import { mix, veil } from '../paint/colors';
import { signboard } from '../paint/letters';
import { block, curve, fill, oval, type Pen, polygon, stroke, within } from '../paint/paths';
import { boxed, castShadow, glint, shade } from '../paint/things';
import { lattice } from './house';
import { drawRoof } from './roof';

const { ink, paper, mist, jade, night, seal, gold, lacquer, inkSoft, outline, brick, slate } = color;

/** Lines between bricks, some of them left out. With `tone`, single bricks are lighter or darker. */
function bricks(
  pen: Pen,
  { x, y, width, height }: { x: number; y: number; width: number; height: number },
  seed: number,
  tone = true,
): void {
  pen.beginPath();
  for (let row = 0; row * 14 < height; row++)
    for (let stone = Math.floor(x / 34) - 1; stone < (x + width) / 34 + 1; stone++) {
      const [left, top] = [stone * 34 + (row & 1 ? 17 : 0), y + row * 14];
      const look = chanceAt(stone, row, seed);
      if (tone && look < 0.2) {
        pen.fillStyle = look < 0.1 ? veil(paper, 0.24) : veil(ink, 0.1);
        pen.fillRect(left, top, 34, 14);
      }
      if (look > 0.55) continue;
      pen.moveTo(left + 2, top + 14);
      pen.lineTo(left + 32, top + 14);
      if (look > 0.34) continue;
      pen.moveTo(left, top + 2);
      pen.lineTo(left, top + 13);
    }
  Object.assign(pen, { strokeStyle: veil(ink, 0.3), lineWidth: 1.3 });
  pen.stroke();
}

/** A stretch of town wall whose foot is at `ground`. */
export function townWall(pen: Pen, left: number, right: number, ground: number, height = 92, seed = 3): void {
  const top = ground - height;
  const length = right - left;
  shade(pen, left, ground - 4, length, 20, 0.22);
  boxed(pen, left, top - 30, length, 32, mix(brick, paper, 0.3), 0);
  for (let slab = Math.floor(left / 40); slab < right / 40; slab++)
    shade(pen, slab * 40 + 9 * chanceAt(slab, 1, seed), top - 26, 1.4, 24, 0.2);
  shade(pen, left, top - 30, length, 8, 0.14);
  for (let merlon = Math.floor(left / 48); merlon <= right / 48; merlon++) {
    if (merlon * 48 < left - 4 || merlon * 48 + 30 > right + 4) continue;
    boxed(pen, merlon * 48 + 4, top - 50, 30, 22, mix(brick, ink, 0.12), 2, 1);
    glint(pen, merlon * 48 + 6, top - 48, 26, 4, 0.3);
  }
  pen.fillStyle = brick;
  pen.fillRect(left, top, length, height);
  shade(pen, left, ground - 20, length, 20, 0.14);
  within(pen, block(left, top, length, height), () => {
    bricks(pen, { x: left, y: top, width: length, height }, seed);
    for (let moss = Math.floor(left / 26); moss < right / 26; moss++)
      if (chanceAt(moss, 2, seed) < 0.4)
        fill(
          pen,
          oval(moss * 26 + 10, ground, 16 * chanceAt(moss, 3, seed) + 8, 5 + 5 * chanceAt(moss, 4, seed)),
          veil(jade, 0.45),
        );
  });
  for (const [y, width] of [
    [ground, 2.6],
    [top, 2.6],
    [top - 29, 2],
  ] as const)
    stroke(
      pen,
      polygon(
        [
          [left, y],
          [right, y],
        ],
        true,
      ),
      outline,
      width,
    );
  glint(pen, left, top + 2, length, 3, 0.28);
}

/** An arch as wide as `width`, standing on `ground`. */
export function archOf(middle: number, ground: number, width: number, height: number): Path2D {
  const [half, bend] = [width / 2, height * 0.46];
  const path = new Path2D();
  path.moveTo(middle - half, ground);
  path.lineTo(middle - half, ground - height + bend);
  path.quadraticCurveTo(middle - half, ground - height, middle, ground - height);
  path.quadraticCurveTo(middle + half, ground - height, middle + half, ground - height + bend);
  path.lineTo(middle + half, ground);
  return path;
}

/** The stones round an arch. */
export function archRing(pen: Pen, arch: Path2D, width: number, face = mix(brick, mist, 0.5)): void {
  pen.lineCap = 'butt';
  stroke(pen, arch, outline, width + 5);
  stroke(pen, arch, face, width);
  pen.setLineDash([2, 16]);
  stroke(pen, arch, veil(ink, 0.5), width);
  pen.setLineDash([]);
}

/** The view through a gate: the road that leads out, and far hills. */
function viewThrough(pen: Pen, middle: number, ground: number): void {
  const floor = ground - 26;
  const view = archOf(middle, floor, 80, 72);
  fill(pen, view, mix(paper, mist, 0.55));
  within(pen, view, () => {
    const hills = curve([
      [middle - 50, floor, 1],
      [middle - 44, ground - 62],
      [middle - 24, ground - 76],
      [middle - 4, ground - 60],
      [middle + 16, ground - 70],
      [middle + 50, ground - 56],
      [middle + 50, floor, 1],
    ]);
    fill(pen, hills, mix(jade, mist, 0.55));
    fill(pen, block(middle - 50, ground - 54, 100, 40), color.grass);
    const way = polygon([
      [middle - 11, ground - 54],
      [middle + 9, ground - 54],
      [middle + 40, floor],
      [middle - 40, floor],
    ]);
    fill(pen, way, color.road);
  });
  const sill = polygon([
    [middle - 40, floor],
    [middle + 40, floor],
    [middle + 72, ground + 2],
    [middle - 72, ground + 2],
  ]);
  fill(pen, sill, mix(color.road, ink, 0.3));
}

/** One leaf of an open gate, studded with gold. */
function leaf(pen: Pen, middle: number, ground: number, side: 1 | -1): void {
  const at = (x: number, y: number) => [middle + side * x, ground + y] as const;
  const shape = polygon([at(38, -104), at(72, -122), at(72, 4), at(38, -24)]);
  fill(pen, shape, side > 0 ? mix(seal, ink, 0.16) : seal);
  stroke(pen, shape, outline, 2.4);
  for (let column = 0; column < 2; column++)
    for (let row = 0; row < 5; row++) {
      const [x, y] = at(47 + column * 13, -84 + row * 15 + (row - 1) * column * 2.6);
      fill(pen, oval(x, y, 2.6), gold);
    }
}

/** A gallery of lattices between red posts. */
function gallery(pen: Pen, middle: number, foot: number, width: number, height: number, bays: number): void {
  const [left, step] = [middle - width / 2, width / bays];
  boxed(pen, left, foot - height, width, height, mix(lacquer, ink, 0.2), 2.2);
  for (let bay = 0; bay < bays; bay++)
    lattice(pen, left + bay * step + 7, foot - height + 10, step - 14, height - 20, true);
  for (let post = 0; post <= bays; post++) boxed(pen, left + post * step - 4, foot - height, 8, height, seal, 1.7);
  boxed(pen, left - 8, foot - 9, width + 16, 8, mix(seal, lacquer, 0.3), 1.8);
  pen.fillStyle = gold;
  pen.fillRect(left - 6, foot - 6, width + 12, 1.6);
  shade(pen, left, foot - height, width, 9, 0.35);
}

const GATE_WIDTH = 344;

/** The town gate: a block with an arch, and a hall of two roofs on it. */
export function cityGate(pen: Pen, middle: number, ground: number, name: string, height = 148): void {
  const top = ground - height;
  const left = middle - GATE_WIDTH / 2;
  const face = mix(brick, paper, 0.12);
  castShadow(pen, left, ground, `${GATE_WIDTH - 4},-60* ${GATE_WIDTH + 36},-30* ${GATE_WIDTH + 36},14* 10,18* 10,-2*`);
  boxed(pen, left, top, GATE_WIDTH, height, face, 3);
  shade(pen, left + GATE_WIDTH * 0.86, top, GATE_WIDTH * 0.14, height, 0.13);
  within(pen, block(left + 4, top, GATE_WIDTH - 8, height), () =>
    bricks(pen, { x: left, y: top, width: GATE_WIDTH, height }, 77, false),
  );

  const arch = archOf(middle, ground, 142, 120);
  archRing(pen, arch, 15);
  fill(pen, arch, mix(ink, night, 0.25));
  within(pen, arch, () => {
    viewThrough(pen, middle, ground);
    leaf(pen, middle, ground, -1);
    leaf(pen, middle, ground, 1);
  });
  stroke(pen, arch, outline, 2.4);

  for (let merlon = 0; merlon < 8; merlon++) {
    boxed(pen, left + 5 + merlon * 43, top - 17, 30, 19, face, 2.2, 1);
    glint(pen, left + 7 + merlon * 43, top - 15, 26, 3, 0.3);
  }
  glint(pen, left + 2, top + 2, GATE_WIDTH - 4, 3, 0.3);
  const roof = { overhang: 36, color: mix(slate, jade, 0.12) };
  gallery(pen, middle, top - 14, 236, 50, 5);
  drawRoof(pen, { ...roof, x: middle - 118, width: 236, eave: top - 56, rise: 40, inset: 26, lift: 15, seed: 5 });
  gallery(pen, middle, top - 94, 168, 26, 5);
  drawRoof(pen, { ...roof, x: middle - 84, width: 168, eave: top - 114, rise: 50, lift: 16, seed: 8, ball: true });
  if (name) signboard(pen, name, middle, top - 2, 36);
}

/** Two barred arches through which a river leaves the town. */
export function waterGate(pen: Pen, middle: number, ground: number): void {
  const width = 214;
  boxed(pen, middle - width / 2 - 12, ground - 96, width + 24, 98, mix(brick, paper, 0.1), 2.4);
  bricks(pen, { x: middle - width / 2, y: ground - 92, width: width - 30, height: 26 }, 5, false);
  for (const side of [-50, 50]) {
    const arch = archOf(middle + side, ground + 2, 80, 72);
    archRing(pen, arch, 10);
    fill(pen, arch, mix(ink, night, 0.4));
    within(pen, arch, () => bars(pen, middle + side, ground));
    stroke(pen, arch, outline, 2);
  }
  pen.fillStyle = color.waterLight;
  pen.fillRect(middle - width / 2 + 10, ground + 1, width - 20, 5);
}

function bars(pen: Pen, middle: number, ground: number): void {
  pen.fillStyle = mix(color.waterDark, night, 0.35);
  pen.fillRect(middle - 40, ground - 22, 80, 30);
  glint(pen, middle - 24, ground - 14, 22, 2, 0.35);
  glint(pen, middle + 2, ground - 7, 26, 2, 0.35);
  for (let bar = -3; bar < 4; bar++) {
    pen.fillStyle = outline;
    pen.fillRect(middle + bar * 12 - 2.4, ground - 72, 4.8, 66);
    pen.fillStyle = mix(inkSoft, mist, 0.25);
    pen.fillRect(middle + bar * 12 - 1.2, ground - 72, 1.6, 66);
  }
  pen.fillStyle = outline;
  pen.fillRect(middle - 40, ground - 44, 80, 4);
}
