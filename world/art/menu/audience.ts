/** The hall of audience: a low floor at the left, steps, and a high floor at the right for players who have risen. */

import type { Pen } from '../canvas';
import { CLOUD_SCROLL } from '../interface/frames';
import { paint } from '../interface/shapes';
import { completeLooks } from '../people/looks/complete';
import type { Looks } from '../people/looks/Looks';
import { drawWalker } from '../people/walkers/figure';
import { walkerOf } from '../people/walkers/Walker';
import {
  brick,
  gold,
  goldLight,
  ink,
  inkSoft,
  jade,
  lacquer,
  lacquerLight,
  mist,
  mix,
  night,
  orange,
  outline,
  paper,
  seal,
  veil,
} from '../places/paint/colors';
import { block, curve, fill, line, placed, polygon, stroke, within } from '../places/paint/paths';
import { lantern } from '../places/things/house';
import { drawEdge } from './edge';

export const AUDIENCE = { width: 1692, height: 900 };
const LOW = 656;
const HIGH = 560;
/** Left and right end of the steps, and their number. */
const STEPS = { from: 896, to: 1184, count: 4 };
const WINDOWS = [
  [40, 430],
  [480, 864],
  [912, 1156],
  [1208, 1644],
] as const;
const PILLARS = [452, 888, 1180, 1668, 16];
const stone = mix(brick, mist, 0.5);

function box(pen: Pen, x: number, y: number, width: number, height: number, color: string, edge = 3, radius = 0) {
  const shape = block(x, y, width, height, radius);
  fill(pen, shape, color);
  stroke(pen, shape, outline, edge);
}

/** Draws windows with a lattice and the evening sky behind it. */
function drawWindows(pen: Pen, from: number, to: number): void {
  box(pen, from, 96, to - from, 430, mix(lacquer, ink, 0.3));
  const count = Math.round((to - from) / 96);
  const width = (to - from) / count;
  const evening = pen.createLinearGradient(0, 100, 0, 500);
  evening.addColorStop(0, mix(goldLight, paper, 0.3));
  evening.addColorStop(1, mix(orange, goldLight, 0.5));
  for (let wing = 0; wing < count; wing++) {
    const [x, pane] = [from + wing * width + 8, width - 16];
    pen.fillStyle = evening;
    pen.fillRect(x, 110, pane, 310);
    for (const share of [0.25, 0.5, 0.75])
      line(
        pen,
        polygon(
          [
            [x + pane * share, 110],
            [x + pane * share, 420],
          ],
          true,
        ),
        veil(lacquer, 0.9),
        4,
      );
    for (let bar = 1; bar < 9; bar++)
      line(
        pen,
        polygon(
          [
            [x, 110 + bar * 34.4],
            [x + pane, 110 + bar * 34.4],
          ],
          true,
        ),
        veil(lacquer, 0.9),
        4,
      );
    stroke(pen, block(x, 110, pane, 310), outline, 4);
    box(pen, x, 432, pane, 84, mix(seal, lacquer, 0.35), 2.5, 3);
    stroke(pen, block(x + 9, 441, pane - 18, 66), gold, 2);
  }
}

/** Draws a floor with its carpet, and the stones below its edge. */
function drawFloor(pen: Pen, from: number, to: number, y: number, depth: number): void {
  fill(pen, block(from, y - depth, to - from, depth), mix(inkSoft, lacquerLight, 0.5));
  fill(pen, block(from, y - depth * 0.72, to - from, depth * 0.5), mix(seal, lacquer, 0.12));
  for (const share of [0.72, 0.24]) fill(pen, block(from, y - depth * share, to - from, 3), gold);
  stroke(
    pen,
    polygon(
      [
        [from, y - depth],
        [to, y - depth],
      ],
      true,
    ),
    outline,
    3,
  );
  box(pen, from, y, to - from + 4, AUDIENCE.height - y, mix(stone, ink, 0.14));
  box(pen, from, y, to - from + 4, 16, mix(stone, paper, 0.4));
}

function drawFloors(pen: Pen): void {
  const { from, to, count } = STEPS;
  drawFloor(pen, -10, from, LOW, 64);
  for (let step = 0; step < count; step++)
    drawFloor(pen, from + ((to - from) * step) / count, to, LOW - ((LOW - HIGH) * (step + 1)) / (count + 1), 60);
  drawFloor(pen, to, AUDIENCE.width + 10, HIGH, 62);
  for (let place = 0; place < 6; place++) {
    const x = to + 30 + place * 84;
    stroke(pen, block(x, HIGH + 34, 66, 62), veil(ink, 0.4), 3);
    paint(pen, [
      { kind: 'path', path: CLOUD_SCROLL, line: inkSoft, width: 2, alpha: 0.55, at: [x + 34, HIGH + 67, 1.9] },
    ]);
  }
}

function drawPillar(pen: Pen, x: number): void {
  const foot = x > STEPS.to ? HIGH - 30 : x > STEPS.from ? HIGH + 6 : LOW - 34;
  fill(pen, block(x + 26, 60, 16, foot - 60), veil(ink, 0.3));
  box(pen, x - 26, 0, 52, foot, seal);
  fill(pen, block(x - 18, 0, 8, foot), veil(paper, 0.24));
  fill(pen, block(x + 8, 0, 17, foot), veil(ink, 0.24));
  for (const y of [104, 118, foot - 58, foot - 44]) fill(pen, block(x - 25, y, 50, 6), gold);
  box(pen, x - 36, foot - 24, 72, 30, mix(stone, paper, 0.2), 3, 6);
}

function drawBeam(pen: Pen): void {
  box(pen, -10, -10, AUDIENCE.width + 20, 66, mix(jade, night, 0.45));
  for (let field = 0; field < 24; field++) {
    box(pen, field * 72 + 8, 6, 56, 36, field % 2 ? mix(night, mist, 0.25) : seal, 2, 4);
    stroke(pen, block(field * 72 + 15, 13, 42, 22), goldLight, 2.5);
  }
  fill(pen, block(0, 52, AUDIENCE.width, 5), gold);
}

/** Draws the silk curtains between the pillars at the steps. */
function drawCurtain(pen: Pen, from: number, to: number): void {
  const middle = (from + to) / 2;
  const silk = curve([
    [from, 57, 1],
    [to, 57, 1],
    [to - 6, 200],
    [to - 26, 250, 1],
    [to - 50, 150],
    [middle, 104],
    [from + 50, 150],
    [from + 26, 250, 1],
    [from + 6, 200],
  ]);
  fill(pen, silk, mix(gold, goldLight, 0.25));
  within(pen, silk, () => {
    for (let fold = 0; fold < 9; fold++) {
      const top = from + fold * 30;
      const end = fold < 4 ? from + fold * 8 : to - (8 - fold) * 8;
      stroke(pen, `M${top},57Q${top},130 ${end},250`, veil(lacquerLight, 0.4), 3);
    }
  });
  stroke(pen, silk, outline, 3);
}

export function drawAudience(pen: Pen): void {
  fill(pen, block(0, 0, AUDIENCE.width, AUDIENCE.height), mix(lacquer, seal, 0.3));
  for (const [from, to] of WINDOWS) drawWindows(pen, from, to);
  drawFloors(pen);
  for (const x of PILLARS) drawPillar(pen, x);
  drawBeam(pen);
  drawCurtain(pen, 914, 1154);
  for (const x of [560, 784]) lantern(pen, x, 70, 2.2);
  const dusk = pen.createLinearGradient(0, 0, 0, AUDIENCE.height);
  for (const [at, alpha] of [
    [0, 0.34],
    [0.3, 0.05],
    [0.7, 0],
    [1, 0.5],
  ] as const)
    dusk.addColorStop(at, veil(ink, alpha));
  pen.fillStyle = dusk;
  pen.fillRect(0, 0, AUDIENCE.width, AUDIENCE.height);
  drawEdge(pen, AUDIENCE);
}

// ---------------------------------------------------------------- people who climb the steps

export const CLIMBER = { width: 300, height: 380 };

const risers: Readonly<Record<'general' | 'official', Partial<Looks>>> = {
  general: {
    woman: false,
    age: 'young',
    beard: 'none',
    brows: 'sword',
    headgear: 'crown',
    clothes: 'lightArmour',
    main: 'red',
    trim: 'gold',
    metal: 'steel',
    over: 'scarf',
    scarf: 'gold',
    cape: 'night',
    weapon: 'sword',
  },
  official: {
    woman: false,
    age: 'adult',
    beard: 'goatee',
    headgear: 'official',
    cap: 'black',
    clothes: 'robe',
    main: 'jade',
    trim: 'gold',
    over: 'none',
    cape: 'none',
    weapon: 'featherFan',
  },
};

/** A general and an official, by the name of their picture. */
export const climbers = Object.entries(risers).map(([name, looks]) => ({
  name,
  draw: (pen: Pen) =>
    placed(pen, 150, 356, 2.5, () => drawWalker(pen, walkerOf(completeLooks(name, looks)), 'side', 1)),
}));

const ARROW = 'M8,34H92V8L158,48L92,88V62H8L24,48Z';
export const drawArrow = (pen: Pen) =>
  paint(pen, [
    { kind: 'path', path: ARROW, fill: goldLight, line: ink, width: 6, at: [0, 0] },
    { kind: 'path', path: 'M12,58H92V82L154,48L92,54H22Z', fill: gold, at: [0, 0] },
  ]);
