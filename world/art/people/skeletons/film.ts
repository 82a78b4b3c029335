/** People whose movements are drawn picture by picture, as on a strip of film. */
import type { AnimationEntry, PictureKey } from '../../../../src/engine/skeleton/format';
import { type FigurePart, group } from '../battlers/drawing';
import type { Spot } from '../battlers/joints';
import { type Pose, poseOf } from '../battlers/poses';
import { sideFigure } from '../battlers/side';
import type { Wear } from '../battlers/Wear';

/** Size of the village's people, compared with fighters. */
const SIZE = 0.44;
const FRAME = 90;

const share = (from: number, to: number, part: number) => from + (to - from) * part;
const shareSpot = (from: Spot, to: Spot, part: number): Spot => [
  share(from[0], to[0], part),
  share(from[1], to[1], part),
];

/** A pose between two others. `part` is the share of the way from the first to the second. */
function onTheWay(from: Pose, to: Pose, part: number): Pose {
  const foot = (one: Pose['foot'], other: Pose['foot']): Pose['foot'] => [
    ...shareSpot([one[0], one[1]], [other[0], other[1]], part),
    share(one[2], other[2], part),
  ];
  return {
    ...from,
    foot: foot(from.foot, to.foot),
    farFoot: foot(from.farFoot, to.farFoot),
    hand: shareSpot(from.hand, to.hand, part),
    farHand: shareSpot(from.farHand, to.farHand, part),
    weapon: share(from.weapon, to.weapon, part),
    second: from.second === undefined ? undefined : share(from.second, to.second ?? from.second, part),
    lean: share(from.lean, to.lean, part),
    tilt: share(from.tilt, to.tilt, part),
    drop: share(from.drop, to.drop, part),
    flow: share(from.flow, to.flow, part),
    lift: share(from.lift, to.lift, part),
  };
}

/** Differences from the standing pose, and the number of frames that lead to them. */
export type PoseChange = readonly [frames: number, change: Partial<Pose>];

export interface Film {
  pictures: Record<string, FigurePart>;
  animation: AnimationEntry;
}

/** Plays the steps in a circle: from the last one back to the first. Equal frames share one picture. */
export function film(
  name: string,
  wear: Wear,
  steps: readonly PoseChange[],
  part = 'figure',
  mirrored = false,
  size = SIZE,
): Film {
  const rest = poseOf(wear, 'stand');
  const poses = steps.map(([, change]): Pose => ({ ...rest, ...change }));
  const shown = steps.flatMap(([frames], index) => {
    const from = poses[(index + poses.length - 1) % poses.length]!;
    return Array.from({ length: frames }, (_, frame) => {
      const progress = (frame + 1) / frames;
      return onTheWay(from, poses[index]!, (1 - Math.cos(Math.PI * progress)) / 2);
    });
  });
  const drawn = new Map<string, string>();
  const pictures: Record<string, FigurePart> = {};
  const keys = shown.map((pose, index): PictureKey => {
    const state = JSON.stringify(pose);
    if (!drawn.has(state)) {
      const picture = `${name}${drawn.size}`;
      drawn.set(state, picture);
      pictures[picture] = group([0, 0, 0, mirrored ? -size : size, size], sideFigure(wear, pose));
    }
    return [index * FRAME, drawn.get(state)!];
  });
  return { pictures, animation: { ms: shown.length * FRAME, tracks: { [part]: { picture: keys } } } };
}
