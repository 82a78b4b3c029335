/** A fighter seen from the side, facing right; feet at 0, 0, crown near -200. */
import { mix } from '../../../../src/engine/theme/mix';
import { theme } from '../../../../src/engine/theme/theme';
import { curve } from '../../places/paint/paths';
import { type FigurePart, group, line, shape } from './drawing';
import { saddleOf, sideHorse } from './horse';
import { reach, type Spot, turned } from './joints';
import type { Pose } from './poses';
import { riderLegs, robeSkirt, sideShield, skirt, trunk } from './sideClothes';
import { sideHead } from './sideHead';
import { type ArmJoints, arm, type Body, fist, leg } from './sideLimbs';
import { type Build, TALL, type Wear } from './Wear';
import { armParts } from './weapons';

const { paper, ink } = theme.color;

const HIP = -82;

function cape({ wear, colors, pose, onTrunk }: Body): FigurePart {
  if (!wear.cape) return null;
  const dark = mix(colors.cape, ink, 0.36);
  const [x, y] = onTrunk([-16, -132]);
  const [farX, farY] = onTrunk([14, -132]);
  const flow = pose.flow + (wear.horse ? 10 : 0);
  const hem = (wear.cape === 'long' ? -16 : wear.horse ? -44 : -64) - pose.lift * 1.3;
  const end = x - 26 - flow;
  return shape(
    curve([
      [x - 3, y - 3, 1],
      [x - 14 - flow * 0.35, y + 30],
      [x - 24 - flow * 0.9, (y + hem) / 2 + 8],
      [end - 8, hem - 4, 1],
      [end + 5, hem + 3],
      [end + 14, hem - 3],
      [end + 26, hem + 5],
      [end + 40, hem + 1, 1],
      [farX + 2, y + 50],
      [farX, farY, 1],
    ]),
    colors.cape,
    {
      shade: [
        [
          curve([
            [x - 4, y + 14],
            [x - 12 - flow * 0.5, hem - 30],
            [end + 10, hem + 8],
            [end + 20, hem + 8],
            [x - 2, hem - 30],
          ]),
          dark,
        ],
        [
          curve([
            [x + 6, y + 10],
            [x + 4, hem - 20],
            [end + 32, hem + 12],
            [farX + 20, hem + 12],
            [farX + 12, y],
          ]),
          dark,
        ],
      ],
      lines: [
        [
          curve(
            [
              [end - 10, hem - 6],
              [end + 5, hem + 1],
              [end + 14, hem - 5],
              [end + 26, hem + 3],
              [end + 42, hem - 1],
            ],
            true,
          ),
          wear.officer ? colors.gold : mix(colors.cape, paper, 0.3),
          3.6,
        ],
      ],
    },
  );
}

function quiver({ wear, colors, pose, onTrunk }: Body): FigurePart {
  if (!wear.quiver) return null;
  const arrows = [-1, 0, 1].flatMap((place) => {
    const [x, top] = [place * 4, place * 5.5];
    return [
      line(`M${x} -20L${top} -36`, colors.leather, 1.6),
      shape(
        `M${top - 2.6} -43L${top + 2.6} -43L${top + 2.6} -32L${top} -29L${top - 2.6} -32Z`,
        place ? paper : colors.red,
        {
          edge: 1,
        },
      ),
    ];
  });
  return group(
    [...onTrunk([-14, -112]), pose.lean - 32],
    ...arrows,
    shape('-8,-24* 8,-24* 7,22 0,26 -7,22', colors.leather, {
      shade: [['M-10 -26L-2 -26L-2 28L-10 28Z', colors.leatherDark]],
      lines: [['M-10 -19L10 -19M-10 14L10 14', colors.trim, 2.6]],
    }),
  );
}

export function sideFigure(wear: Wear, told: Pose, { head: headSize, squat }: Build = TALL): FigurePart {
  const { colors, bulk } = wear;
  const pose = { ...told, drop: told.drop + squat };
  const { drop, lean } = pose;
  const onTrunk = ([x, y]: Spot) => turned([x * bulk, y + drop], lean, [0, HIP + drop]);
  const body: Body = { wear, colors, pose, squat, onTrunk };

  const lowered = ([x, y]: Spot): Spot => [x, y + drop];
  const up = (pose.weapon * Math.PI) / 180;
  const nearAim = lowered(pose.hand);
  const { second } = pose;
  const farAim: Spot = second
    ? [nearAim[0] + Math.sin(up) * second, nearAim[1] - Math.cos(up) * second]
    : lowered(pose.farHand);
  const [nearShoulder, farShoulder] = [onTrunk([-17, -125]), onTrunk([17, -126])];
  const [nearElbow, nearHand] = reach(nearShoulder, nearAim, 26, 26, ([x, y]) => y - x * 0.55);
  const [farElbow, farHand] = reach(farShoulder, farAim, 26, 26, ([x, y]) => y - x * 0.2);
  const near: ArmJoints = pose.elbow
    ? { shoulder: nearShoulder, elbow: lowered(pose.elbow), hand: nearAim }
    : { shoulder: nearShoulder, elbow: nearElbow, hand: nearHand };
  const far: ArmJoints = { shoulder: farShoulder, elbow: farElbow, hand: farHand };

  const drawn = wear.arm === 'bow' && Boolean(pose.elbow);
  const string: Spot | null = drawn ? [nearAim[0] - farHand[0], nearAim[1] - farHand[1]] : null;
  const holder = pose.farArm ? farHand : near.hand;
  const weapon = group(
    [...holder, drawn ? 0 : pose.weapon],
    ...armParts(wear.arm, { colors, both: Boolean(second) || Boolean(wear.horse), string }),
  );
  const head = group(
    [...onTrunk([2, -136]), lean * 0.55 + pose.tilt, headSize],
    group([2, -25], ...sideHead(wear, pose)),
  );

  const [farLeg, farKnee] = leg(body, [8, -80], pose.farFoot, true);
  const [nearLeg] = leg(body, [-7, -80], pose.foot, false);
  const robe = wear.armour === 'robe';
  const waist = robe ? robeSkirt(body) : skirt(body, farKnee);
  const below = wear.horse
    ? group([0, drop, 0, bulk, 1], ...riderLegs(body))
    : [farLeg, nearLeg, group([0, robe ? 0 : drop, 0, bulk, 1], ...waist)];
  const fan = wear.arm === 'fan' || wear.arm === 'roundFan';
  const before = pose.farArm && !second;

  const figure: FigurePart[] = [
    cape(body),
    quiver(body),
    before ? weapon : null,
    arm(body, far, true),
    below,
    group([0, HIP + drop, lean], group([0, -HIP, 0, bulk, 1], ...trunk(body))),
    wear.shield ? sideShield(body, farHand) : null,
    before || fan || second ? null : weapon,
    head,
    !before && (fan || second) ? weapon : null,
    second ? fist(colors, farHand) : null,
    arm(body, near, false),
  ];
  if (!wear.horse) return figure;
  return [sideHorse(wear.horse, colors, pose.gait), group(saddleOf(pose.gait), ...figure)];
}
