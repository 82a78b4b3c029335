/** Places the joints of arms and legs, and draws the outline around them. */
import type { Path2D } from '@napi-rs/canvas';
import { curve, type Point } from '../../places/paint/paths';

export type Spot = readonly [x: number, y: number];
/** A joint of a limb with the limb's half width there. */
export type Joint = readonly [x: number, y: number, radius: number];

export const between = ([x, y]: Spot, [toX, toY]: Spot, share: number): Spot => [
  x + (toX - x) * share,
  y + (toY - y) * share,
];

export function turned([x, y]: Spot, degrees: number, [midX, midY]: Spot = [0, 0]): Spot {
  const angle = (degrees * Math.PI) / 180;
  const [dx, dy] = [x - midX, y - midY];
  return [midX + dx * Math.cos(angle) - dy * Math.sin(angle), midY + dx * Math.sin(angle) + dy * Math.cos(angle)];
}

/** Length of a limb beyond its first and last joint, as a share of its half width there. */
const TIP = 0.8;

export function limb(joints: readonly Joint[]): Path2D {
  const last = joints.length - 1;
  const direction = (from: number, to: number): Spot => {
    const [dx, dy] = [joints[to]![0] - joints[from]![0], joints[to]![1] - joints[from]![1]];
    const length = Math.hypot(dx, dy) || 1;
    return [dx / length, dy / length];
  };
  const sides = joints.map(([x, y, radius], index): [Point, Point] => {
    const before = direction(Math.max(0, index - 1), Math.max(1, index));
    const after = direction(Math.min(last - 1, index), Math.min(last, index + 1));
    const [ux, uy] = [before[0] + after[0], before[1] + after[1]];
    const length = Math.hypot(ux, uy) || 1;
    const [dx, dy] = [(uy / length) * radius, (-ux / length) * radius];
    return [
      [x + dx, y + dy],
      [x - dx, y - dy],
    ];
  });
  const tip = ([x, y, radius]: Joint, [ux, uy]: Spot, way: number): Point => [
    x + ux * radius * TIP * way,
    y + uy * radius * TIP * way,
  ];
  return curve([
    tip(joints[0]!, direction(0, 1), -1),
    ...sides.map(([left]) => left),
    tip(joints[last]!, direction(last - 1, last), 1),
    ...sides.map(([, right]) => right).reverse(),
  ]);
}

/**
 * Bends an arm or leg of two bones from `root` towards `aim`. Returns its middle joint, on the side that `prefer` rates
 * higher, and its end, which stops short of an aim that is too far away.
 */
export function reach(
  root: Spot,
  aim: Spot,
  upper: number,
  lower: number,
  prefer: (joint: Spot) => number,
): [middle: Spot, end: Spot] {
  const distance = Math.hypot(aim[0] - root[0], aim[1] - root[1]) || 1;
  const longest = upper + lower - 0.5;
  const length = Math.min(distance, longest);
  const [ux, uy] = [(aim[0] - root[0]) / distance, (aim[1] - root[1]) / distance];
  const along = (upper ** 2 - lower ** 2 + length ** 2) / (2 * length);
  const aside = Math.sqrt(Math.max(0, upper ** 2 - along ** 2));
  const foot: Spot = [root[0] + ux * along, root[1] + uy * along];
  const one: Spot = [foot[0] - uy * aside, foot[1] + ux * aside];
  const other: Spot = [foot[0] + uy * aside, foot[1] - ux * aside];
  return [prefer(one) > prefer(other) ? one : other, [root[0] + ux * length, root[1] + uy * length]];
}
