/** Old trees in the wild: larger than those of an orchard, always in fruit, and glinting from afar. */

import * as color from '../places/paint/colors';
import { mix } from '../places/paint/colors';
import { fill, type Pen, stroke } from '../places/paint/paths';
import { rock } from '../places/things/plants';
import { fruitTree, wildGrass } from './plants';

const { gold, goldLight, lacquerLight, paper } = color;

/** Sparkles on a tree of size 1: place from its foot, and reach. */
const GLINTS = [
  [-44, -96, 9],
  [38, -104, 12],
  [50, -48, 7],
  [-20, -112, 7],
] as const;

function glint(pen: Pen, x: number, y: number, reach: number): void {
  const star = `M${x},${y - reach}Q${x},${y} ${x + reach},${y}Q${x},${y} ${x},${y + reach}Q${x},${y} ${x - reach},${y}Q${x},${y} ${x},${y - reach}Z`;
  fill(pen, star, mix(goldLight, paper, 0.6));
  stroke(pen, star, mix(gold, lacquerLight, 0.3), reach / 7);
}

export function wildTree(pen: Pen, x: number, y: number, kind: number, size: number, wind = 0): void {
  rock(pen, x - 26 * size, y + 1, 0.5 * size, kind);
  fruitTree(pen, x, y, kind, 3, { size, seed: kind + 20, lean: wind * 1.6 });
  for (const [dx, foot, seed] of [
    [-14, 5, 2],
    [16, 4, 5],
    [27, 1, 3],
  ] as const)
    wildGrass(pen, x + dx * size, y + foot, kind + seed, 0.42 * size);
  for (const [dx, dy, reach] of GLINTS) glint(pen, x + dx * size, y + dy * size, reach * size * (1 + wind * 0.2));
}
