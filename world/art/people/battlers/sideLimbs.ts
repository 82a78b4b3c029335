/** Arms and legs of fighters seen from the side. */
import { theme } from '../../../../src/engine/theme/theme';
import { curve, oval, type Point } from '../../places/paint/paths';
import { type FigurePart, group, shape } from './drawing';
import { between, limb, reach, type Spot } from './joints';
import type { Ankle, Pose } from './poses';
import type { Colors, Wear } from './Wear';

const { ink } = theme.color;

/** One fighter in one pose, as the functions that draw his parts need him. */
export interface Body {
  wear: Wear;
  colors: Colors;
  pose: Pose;
  /** Length that the legs lack. */
  squat: number;
  /** Turns a point of the upright trunk as the trunk leans. */
  onTrunk(spot: Spot): Spot;
}

export interface ArmJoints {
  shoulder: Spot;
  elbow: Spot;
  hand: Spot;
}

export const isSoft = ({ armour }: Wear) => armour === 'robe' || armour === 'vest';

export function leg(
  { colors, wear, pose, squat }: Body,
  hip: Spot,
  [x, y, turn]: Ankle,
  far: boolean,
): [FigurePart[], knee: Spot] {
  const [hipX, hipY] = [hip[0], hip[1] + pose.drop];
  const [knee, ankle] = reach([hipX, hipY], [x, y], 35 - squat / 2, 36.5 - squat / 2, ([kneeX]) => kneeX);
  const boot = far ? colors.bootDark : colors.boot;
  const foot = group(
    [...ankle, turn],
    shape('-8,-3 -2,-8 6,-6 14,-1 21,1* 20,8* -8,8*', boot, {
      shade: [
        ['-10,4.6* 24,4.6* 24,9* -10,9*', ink],
        ['-9,-6 -2,-4 -2,6 -9,6', colors.bootDark],
      ],
    }),
  );
  if (wear.armour === 'robe') return [[foot], knee];
  const top = between(knee, ankle, 0.28);
  return [
    [
      shape(
        limb([
          [hipX, hipY, 11],
          [...knee, 9.5],
          [...ankle, 7],
        ]),
        far ? colors.pantsDark : colors.pants,
        {
          shade: far
            ? null
            : [
                [
                  limb([
                    [hipX - 9, hipY, 8],
                    [knee[0] - 8, knee[1], 6],
                    [ankle[0] - 7, ankle[1], 5],
                  ]),
                  colors.pantsDark,
                ],
              ],
        },
      ),
      shape(
        limb([
          [...top, 9],
          [...between(knee, ankle, 0.6), 8.2],
          [...ankle, 7],
        ]),
        boot,
        {
          shade: far
            ? null
            : [
                [
                  limb([
                    [top[0] - 7, top[1], 6],
                    [ankle[0] - 6, ankle[1] + 4, 4.6],
                  ]),
                  colors.bootDark,
                ],
              ],
          lines: [[`M${top[0] - 10} ${top[1] + 3}L${top[0] + 10} ${top[1] + 2}`, colors.trim, 2.4]],
        },
      ),
      foot,
    ],
    knee,
  ];
}

function wideSleeve({ colors, pose }: Body, { shoulder: [x, y], elbow, hand }: ArmJoints, far: boolean): FigurePart[] {
  // The sleeve is mirrored when the hand lies behind the shoulder.
  const side = hand[0] < x - 6 ? -1 : 1;
  const at = (dx: number, height: number, corner?: 1): Point => [x + dx * side, height, corner];
  const cuff = (hand[0] - x) * side - 2;
  const elbowX = Math.min((elbow[0] - x) * side, cuff - 8);
  const [fall, swing] = pose.mood === 'pain' ? [30, 8] : pose.mood === 'fierce' ? [30, -10] : [36, -4];
  const [, handY] = hand;
  return [
    shape(
      curve([
        at(-8, y - 6),
        at(5, y - 7),
        at(cuff / 2, (y + handY) / 2 - 10),
        at(cuff, handY - 8, 1),
        at(cuff + 3, handY + 7),
        at(cuff + swing, handY + fall, 1),
        at(cuff + swing - 12, handY + fall - 1),
        at(elbowX - 7, Math.max(elbow[1], handY) + 10),
        at(-10, y + 8),
      ]),
      far ? colors.clothDark : colors.cloth,
      {
        shade: far
          ? null
          : [
              [
                curve([
                  at(elbowX - 20, elbow[1] + 2),
                  at(cuff - 8, handY + 10),
                  at(cuff + swing + 4, handY + fall + 6),
                  at(elbowX - 20, elbow[1] + 44),
                ]),
                colors.clothDark,
              ],
            ],
        lines: [
          [
            curve([at(cuff + 1, handY - 9), at(cuff + 3, handY + 7), at(cuff + swing, handY + fall + 1)], true),
            colors.trim,
            7,
          ],
        ],
      },
    ),
    shape(oval(hand[0], handY, 6, 5.6), colors.skin),
  ];
}

function tightSleeve({ colors, wear }: Body, { shoulder, elbow, hand }: ArmJoints, far: boolean): FigurePart[] {
  const cuffs = [0.42, 0.8].map((share) => {
    const [x, y] = between(elbow, hand, share);
    const length = Math.hypot(hand[0] - elbow[0], hand[1] - elbow[1]) || 1;
    const [dx, dy] = [((elbow[1] - hand[1]) / length) * 11, ((hand[0] - elbow[0]) / length) * 11];
    return [`M${x - dx} ${y - dy}L${x + dx} ${y + dy}`, colors.trim, 2] as const;
  });
  return [
    shape(
      limb([
        [...shoulder, 9.5],
        [...elbow, 8.5],
        [...between(elbow, hand, 0.9), 6.5],
      ]),
      far ? colors.clothDark : colors.cloth,
      {
        shade: far
          ? null
          : [
              [
                limb([
                  [shoulder[0] - 4, shoulder[1] + 6, 6],
                  [elbow[0] - 3, elbow[1] + 6, 6],
                  [hand[0] - 2, hand[1] + 6, 5],
                ]),
                colors.clothDark,
              ],
            ],
      },
    ),
    shape(
      limb([
        [...between(elbow, hand, 0.3), 7.8],
        [...between(elbow, hand, 0.86), 6.6],
      ]),
      wear.officer ? colors.plate : colors.leather,
      { lines: cuffs },
    ),
    fist(colors, hand),
  ];
}

export const fist = ({ skin, skinDark }: Colors, [x, y]: Spot) =>
  shape(oval(x, y, 6.4, 6), skin, { shade: [[oval(x - 2, y + 5, 6, 4), skinDark]] });

function shoulderPlate({ colors, wear }: Body, { shoulder, elbow }: ArmJoints, far: boolean): FigurePart {
  if (isSoft(wear)) return null;
  const turn = (Math.atan2(shoulder[0] - elbow[0], elbow[1] - shoulder[1]) * 180 * 0.75) / Math.PI;
  const { officer } = wear;
  return group(
    [...shoulder, turn, officer ? 1.14 : 1],
    shape('-13,0 -8,-9 3,-11 11,-5 12,8 11,20* 0,23 -13,19*', far ? colors.ironDark : colors.plate, {
      shade: far ? null : [['-14,-2 -6,2 -5,24 -15,24', colors.ironDark]],
      lines: [
        ['M-16 4Q0 8 16 3M-16 11Q0 15 16 10M-16 18Q0 22 16 17', far ? ink : colors.ironDark, 1.5],
        ['M-14 20Q0 25 13 20', colors.trim, officer ? 4 : 2.6],
        ...(officer ? ([['M-10 -7Q1 -12 10 -3', colors.trim, 3]] as const) : []),
      ],
    }),
    officer ? shape(oval(0, 3, 4.2), colors.gold, { shade: [[oval(-1, 2, 2), colors.goldLight]] }) : null,
  );
}

export const arm = (body: Body, joints: ArmJoints, far: boolean): FigurePart => [
  ...(body.wear.armour === 'robe' ? wideSleeve(body, joints, far) : tightSleeve(body, joints, far)),
  shoulderPlate(body, joints, far),
];
