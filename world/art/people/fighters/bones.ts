/** Joints and the shapes that lie on them. Angles are degrees clockwise; a limb at 0 hangs straight down. */
import type { Path2D } from '@napi-rs/canvas';
import { curve, type Point } from '../../places/paint/paths';

export type Spot = readonly [x: number, y: number];
/** A joint with the half width of the limb there. */
export type Joint = readonly [x: number, y: number, radius: number];

const degrees = (radians: number) => (radians * 180) / Math.PI;
const direction = (from: Spot | Joint, to: Spot | Joint): Spot => {
  const length = Math.hypot(to[0] - from[0], to[1] - from[1]) || 1;
  return [(to[0] - from[0]) / length, (to[1] - from[1]) / length];
};

/** The angle of a limb that reaches from one joint to the next. */
export const angleTo = (from: Spot, to: Spot): number => degrees(Math.atan2(-(to[0] - from[0]), to[1] - from[1]));

export function turned([x, y]: Spot, angle: number, [aboutX, aboutY]: Spot = [0, 0]): Spot {
  const radians = (angle * Math.PI) / 180;
  const [dx, dy, cos, sin] = [x - aboutX, y - aboutY, Math.cos(radians), Math.sin(radians)];
  return [aboutX + dx * cos - dy * sin, aboutY + dx * sin + dy * cos];
}

export const between = <From extends Spot | Joint>(from: From, to: Spot | Joint, share: number): Spot => [
  from[0] + (to[0] - from[0]) * share,
  from[1] + (to[1] - from[1]) * share,
];

/** A smooth limb over its joints. */
export function limb(joints: readonly Joint[]): Path2D {
  const last = joints.length - 1;
  const [left, right]: Point[][] = [[], []];
  for (const [index, [x, y, radius]] of joints.entries()) {
    const before = direction(joints[Math.max(0, index - 1)]!, joints[Math.max(1, index)]!);
    const after = direction(joints[Math.min(last - 1, index)]!, joints[Math.min(last, index + 1)]!);
    const sum = Math.hypot(before[0] + after[0], before[1] + after[1]) || 1;
    const [dx, dy] = [(before[0] + after[0]) / sum, (before[1] + after[1]) / sum];
    left!.push([x + dy * radius, y - dx * radius]);
    right!.unshift([x - dy * radius, y + dx * radius]);
  }
  const [first, end] = [joints[0]!, joints[last]!];
  const [out, on] = [direction(joints[0]!, joints[1]!), direction(joints[last - 1]!, joints[last]!)];
  return curve([
    [first[0] - out[0] * first[2] * 0.8, first[1] - out[1] * first[2] * 0.8],
    ...left!,
    [end[0] + on[0] * end[2] * 0.8, end[1] + on[1] * end[2] * 0.8],
    ...right!,
  ]);
}

/**
 * Where elbow or knee lies when a limb of two bones reaches for a spot, and the spot that it really reaches. Of the
 * two ways to bend it takes the one with the higher `preference`.
 */
export function reach(from: Spot, to: Spot, upper: number, lower: number, preference: (bend: Spot) => number) {
  const [ux, uy] = direction(from, to);
  const distance = Math.min(Math.hypot(to[0] - from[0], to[1] - from[1]), upper + lower - 0.5);
  const end: Spot = [from[0] + ux * distance, from[1] + uy * distance];
  const along = (upper ** 2 - lower ** 2 + distance ** 2) / (2 * Math.max(distance, 1));
  const aside = Math.sqrt(Math.max(0, upper ** 2 - along ** 2));
  const bends = [aside, -aside].map(
    (side): Spot => [from[0] + ux * along - uy * side, from[1] + uy * along + ux * side],
  );
  const [one, other] = bends as [Spot, Spot];
  return { bend: preference(one) > preference(other) ? one : other, end };
}

/** The left half of an outline, from top to bottom, completed by its mirror. */
export function symmetric(half: string): string {
  const points = half.split(' ');
  const mirrored = points
    .filter((point) => !/^-?0(\.0+)?,/.test(point))
    .map((point) => (point.startsWith('-') ? point.slice(1) : `-${point}`))
    .reverse();
  return [...points, ...mirrored].join(' ');
}
