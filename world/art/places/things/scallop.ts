/** Uneven round edges for crowns of trees, bushes and blossoms. */
import type { Point } from '../paint/paths';

/** An uneven circle with a radius of about 1 and so many `bumps`. */
export function scallop(bumps: number, next: () => number, rough = 0.08): Point[] {
  return Array.from({ length: bumps * 2 }, (_, index) => {
    const angle = (index / bumps) * Math.PI;
    const reach = (index & 1 ? 0.9 : 1.07) + rough * (next() - 0.5);
    return [Math.cos(angle) * reach, Math.sin(angle) * reach] as const;
  });
}

export const scaled = (points: readonly Point[], x: number, y: number, width: number, height = width): Point[] =>
  points.map(([dx, dy, corner]) => [x + dx * width, y + dy * height, corner]);
