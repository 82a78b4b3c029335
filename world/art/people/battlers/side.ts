/** A fighter seen from the side, facing right; feet at 0, 0, crown near -200. */
import { mix } from '../../../../src/engine/theme/mix';
import { theme } from '../../../../src/engine/theme/theme';
import { curve, oval, type Point } from '../../places/paint/paths';
import { group, line, type Part, shape, wave } from './drawing';
import { saddleOf, sideHorse } from './horse';
import { between, limb, reach, type Spot, turned } from './joints';
import type { Ankle, Pose } from './poses';
import { sideHead } from './sideHead';
import { type Build, type Colors, TALL, type Wear } from './Wear';
import { armParts } from './weapons';

const { paper, paperDeep, ink } = theme.color;

const HIP = -82;
const inner = { inner: true } as const;

/** One fighter in one pose: where the joints lie from which its parts are drawn. */
interface Body {
  wear: Wear;
  colors: Colors;
  pose: Pose;
  /** How much shorter the legs are. */
  squat: number;
  /** A point of the trunk, where the lean has brought it. */
  onTrunk(spot: Spot): Spot;
}

/** Sleeve, hand and shoulder of one arm. */
interface ArmJoints {
  shoulder: Spot;
  elbow: Spot;
  hand: Spot;
}

const isSoft = ({ armour }: Wear) => armour === 'robe' || armour === 'vest';

function leg({ colors, wear, pose, squat }: Body, hip: Spot, [x, y, turn]: Ankle, far: boolean): [Part[], knee: Spot] {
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

function wideSleeve({ colors, pose }: Body, { shoulder: [x, y], elbow, hand }: ArmJoints, far: boolean): Part[] {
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

function tightSleeve({ colors, wear }: Body, { shoulder, elbow, hand }: ArmJoints, far: boolean): Part[] {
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

const fist = ({ skin, skinDark }: Colors, [x, y]: Spot) =>
  shape(oval(x, y, 6.4, 6), skin, { shade: [[oval(x - 2, y + 5, 6, 4), skinDark]] });

function shoulderPlate({ colors, wear }: Body, { shoulder, elbow }: ArmJoints, far: boolean): Part {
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

const arm = (body: Body, joints: ArmJoints, far: boolean): Part => [
  ...(body.wear.armour === 'robe' ? wideSleeve(body, joints, far) : tightSleeve(body, joints, far)),
  shoulderPlate(body, joints, far),
];

function shield({ colors, pose }: Body, [x, y]: Spot): Part {
  return group(
    [x + 7, y + 4, pose.lean * 0.4],
    shape('-19,-33 0,-40 19,-33 23,0 17,26 0,40 -17,26 -23,0', colors.trim, {
      shade: [['-25,-40 -14,-30 -16,20 0,42 -30,42', colors.goldDark]],
    }),
    shape('-15,-28 0,-34 15,-28 18.4,0 13.4,22 0,34 -13.4,22 -18.4,0', colors.cloth, {
      shade: [['-22,-34 -7,-30 -8,10 2,36 -24,34', colors.clothDark]],
      lines: [['M-20 -16L20 -16M-20 16L20 16', colors.trim, 2.4]],
      edge: 1.2,
    }),
    shape(oval(0, 0, 11), colors.trimLight, { shade: [[oval(-3, 3, 10), colors.trim]], edge: 1.2 }),
    shape(oval(0, 0, 4.6), colors.red, { shade: [[oval(-2, 2, 4), colors.redDark]], inner: true, edge: 1 }),
    ...[
      [-10, -24],
      [10, -24],
      [-9, 23],
      [9, 23],
    ].map(([nailX, nailY]) => shape(oval(nailX!, nailY!, 1.9), colors.trimLight, { inner: true, soft: true })),
  );
}

const SHIRT = '-17,-131 -6,-137 12,-137 20,-130 20,-110 16,-88* -16,-88* -19,-110';
const SHIRT_SHADE = '-24,-136 -10,-130 -8,-86 -24,-86';

const rows = (from: number, to: number, step: number, row: (y: number) => string) =>
  Array.from({ length: Math.ceil((to - from) / step) }, (_, index) => row(from + index * step)).join('');

const PLATE_ROWS = rows(-130, -88, 7, (y) => `M-26 ${y}Q3 ${y + 4} 28 ${y - 1}`);
const PLATES = rows(0, 6, 1, (row) => rows(-22, 26, 6, (x) => `M${x + (row % 2) * 3} ${-127 + row * 7}l0 6`));

function shirt({ colors, wear }: Body): Part[] {
  const { armour } = wear;
  const cloth = shape(SHIRT, colors.cloth, { shade: [[SHIRT_SHADE, colors.clothDark]] });
  if (armour === 'robe')
    return [
      cloth,
      shape('-7,-138 4,-139 17,-134 14,-126 8,-108* -2,-122', paper, {
        shade: [['-8,-139 0,-134 9,-106 -4,-118', paperDeep]],
      }),
      line(wave('-8,-137 -1,-122 10,-104 13,-90'), colors.trimLight, 4.5, inner),
      line(wave('16,-134 14,-122 8,-108'), colors.trimLight, 4, inner),
      shape('-18,-95* 18,-96* 18,-86* -18,-85*', wear.woman ? colors.scarf : colors.clothDark, {
        lines: [['M-22 -90.5L22 -91.5', colors.trim, 1.6]],
      }),
    ];
  if (armour === 'vest')
    return [
      cloth,
      shape('-6,-138 5,-139 15,-135 11,-124 6,-112* -1,-124', paper, {
        shade: [['-8,-139 0,-134 7,-110 -4,-118', paperDeep]],
      }),
      shape('-19,-118 -14,-122 6,-108 19,-110 18,-90* -17,-90*', colors.leather, {
        shade: [['-24,-124 -9,-116 -8,-86 -24,-86', colors.leatherDark]],
        lines: [['M-22 -106Q0 -98 22 -103M-22 -98Q0 -91 22 -95', colors.leatherDark, 1.4]],
      }),
      line(wave('-15,-128 2,-112 18,-98'), colors.leatherDark, 4.4, inner),
      line(wave('-15,-128 2,-112 18,-98'), colors.trim, 1.2, inner),
    ];
  return [
    shape('-20,-130 -8,-138 12,-138 22,-130 23,-112 18,-88* -17,-88* -21,-110', colors.plate, {
      shade: [
        ['-27,-138 -11,-130 -8,-86 -27,-86', colors.ironDark],
        ['14,-138 26,-134 26,-100 19,-112', colors.ironLight],
      ],
      lines: [
        [PLATE_ROWS, colors.ironDark, 1.3],
        [PLATES, colors.ironDark, 0.9],
      ],
    }),
    ...(armour === 'mirror' ? mirrors(colors) : []),
  ];
}

/** Two polished discs on the chest. */
const mirrors = ({ red, gold, goldDark, goldLight }: Colors): Part[] => [
  line(wave('-14,-134 -6,-118 5,-112 15,-118 20,-133'), red, 3, inner),
  ...[
    [-6, 9.5],
    [13.5, 8.5],
  ].flatMap(([x, radius]) => [
    shape(oval(x!, -117, radius!, radius! + 1), gold, { shade: [[oval(x! - 2, -115, radius!), goldDark]] }),
    shape(oval(x!, -117, radius! - 3, radius! - 2), goldLight, {
      shade: [[oval(x! - 2, -115, radius! - 3), gold]],
      edge: 1,
      inner: true,
    }),
  ]),
];

function trunk(body: Body): Part[] {
  const { colors, wear } = body;
  if (wear.armour === 'robe') return shirt(body);
  const [buckleX, buckleY] = wear.officer ? [8, 7] : [5.5, 5];
  return [
    ...shirt(body),
    shape('-18.5,-96* 19.5,-97* 19.5,-87* -18.5,-86*', wear.officer ? colors.red : colors.leatherDark, {
      lines: [['M-26 -94L26 -95M-26 -88L26 -89', colors.trim, 1.4]],
    }),
    shape(oval(6, -91.5, buckleX, buckleY), colors.trimLight, { shade: [[oval(5, -90, buckleX - 1, 5), colors.trim]] }),
    shape('-13,-137 -3,-142 10,-142 17,-136 13,-128 4,-125 -8,-128', colors.scarf, {
      shade: [['-14,-138 -5,-134 6,-128 4,-122 -14,-126', mix(colors.scarf, ink, 0.3)]],
    }),
  ];
}

/** The skirt of a robe reaches the ground and follows the feet. */
function robeSkirt({ colors, pose }: Body): Part[] {
  const back = pose.foot[0] + 14;
  const ahead = pose.farFoot[0] - 14;
  const down = (y: number) => y + pose.drop;
  const [left, right] = [-22 + back * 0.9, 24 + ahead * 0.9];
  return [
    shape(
      curve([
        [-16, down(-90), 1],
        [-21 + back * 0.3, down(-56)],
        [left - 5, -8, 1],
        [-8, -4],
        [8, -4],
        [right + 3, -8, 1],
        [21 + ahead * 0.3, down(-56)],
        [17, down(-90), 1],
      ]),
      colors.cloth,
      {
        shade: [
          [
            curve([
              [-30 + back, down(-94)],
              [-8, down(-92)],
              [-11, -40],
              [-9, 0],
              [left - 14, 0],
            ]),
            colors.clothDark,
          ],
          [
            curve([
              [10, down(-80)],
              [13, -40],
              [20 + ahead * 0.5, 0],
              [12 + ahead * 0.4, 0],
            ]),
            colors.clothDark,
          ],
        ],
        lines: [
          [
            curve(
              [
                [left - 8, -9],
                [-8, -6],
                [8, -6],
                [right + 6, -9],
              ],
              true,
            ),
            colors.trimLight,
            5,
          ],
        ],
      },
    ),
    shape(
      curve([
        [2, down(-87), 1],
        [10, down(-87), 1],
        [13 + ahead * 0.2, -44],
        [12 + ahead * 0.3, -26, 1],
        [3 + ahead * 0.2, -26, 1],
        [4, -48],
      ]),
      paper,
      {
        shade: [
          [
            curve([
              [0, down(-88)],
              [5, down(-88)],
              [7, -24],
              [0, -24],
            ]),
            paperDeep,
          ],
        ],
        lines: [['M0 -31L18 -31', colors.trim, 2.4]],
      },
    ),
  ];
}

/** Skirt and thigh plates of somebody on foot; a raised knee pushes them forward. */
function skirt({ colors, wear, pose }: Body, farKnee: Spot): Part[] {
  const knee = Math.max(0, farKnee[0] - 14);
  const back = pose.foot[0] + 14;
  const ahead = pose.farFoot[0] - 14;
  const { officer } = wear;
  const plateRows = rows(-84, -44, 7.5, (y) => `M-40 ${y + 1}Q0 ${y + 4} 44 ${y}`);
  const plates = (outline: readonly Point[], far: boolean) =>
    shape(curve(outline), far ? mix(colors.plate, colors.ironDark, 0.35) : colors.plate, {
      shade: far
        ? null
        : [
            [
              curve([
                [-44, -94],
                [-14, -92],
                [-17 + back * 0.4, -44],
                [-44, -40],
              ]),
              colors.ironDark,
            ],
          ],
      lines: [
        [plateRows, colors.ironDark, 1.4],
        ['M-46 -49Q0 -45 50 -51', colors.trim, officer ? 5 : 3],
      ],
    });
  const armoured = wear.armour !== 'vest';
  return [
    shape(
      curve([
        [-17, -90, 1],
        [-24 + back * 0.3, -62],
        [-27 + back * 0.55, -40, 1],
        [-8 + back * 0.2, -36],
        [8 + ahead * 0.2, -37],
        [27 + Math.max(ahead * 0.5, knee * 0.9), -42, 1],
        [25 + Math.max(ahead * 0.3, knee), -64],
        [18, -90, 1],
      ]),
      colors.cloth,
      {
        shade: [
          [
            curve([
              [-34 + back * 0.5, -92],
              [-10, -92],
              [-12, -34],
              [-34 + back * 0.5, -34],
            ]),
            colors.clothDark,
          ],
          ['4,-70 8,-70 11,-34 2,-34', colors.clothDark],
        ],
        lines: [
          [
            curve(
              [
                [-30 + back * 0.55, -42],
                [-8 + back * 0.2, -38],
                [8 + ahead * 0.2, -39],
                [30 + ahead * 0.5, -44],
              ],
              true,
            ),
            colors.clothLight,
            4,
          ],
        ],
      },
    ),
    armoured
      ? plates(
          [
            [8, -90, 1],
            [11 + ahead * 0.2, -50, 1],
            [27 + Math.max(ahead * 0.4, knee), -53, 1],
            [24 + Math.max(ahead * 0.2, knee * 0.7), -74],
            [19, -90, 1],
          ],
          true,
        )
      : null,
    armoured
      ? plates(
          [
            [-18, -90, 1],
            [-24 + back * 0.2, -70],
            [-28 + back * 0.4, -49, 1],
            [-12 + back * 0.2, -46],
            [1 + back * 0.1, -47, 1],
            [3, -90, 1],
          ],
          false,
        )
      : null,
    shape(
      curve([
        [2, -88, 1],
        [10, -88, 1],
        [12 + ahead * 0.2, -56],
        [7 + ahead * 0.2, -34, 1],
        [2 + ahead * 0.1, -56],
      ]),
      officer ? colors.red : colors.clothLight,
      {
        shade: [
          [
            curve([
              [0, -90],
              [5, -90],
              [7 + ahead * 0.2, -32],
              [0, -40],
            ]),
            officer ? colors.redDark : colors.cloth,
          ],
        ],
      },
    ),
  ];
}

const RIDER_ROWS = rows(-88, -50, 7, (y) => `M-40 ${y}Q-4 ${y + 7} 44 ${y + 8}`);

/** Leg and skirt of somebody in the saddle. */
const riderLegs = ({ colors, wear }: Body): Part[] => [
  shape(
    limb([
      [-6, -80, 12],
      [17, -66, 9.5],
      [13, -36, 7],
    ]),
    colors.pants,
    {
      shade: [
        [
          limb([
            [-10, -72, 8],
            [10, -58, 6],
            [8, -36, 5],
          ]),
          colors.pantsDark,
        ],
      ],
    },
  ),
  shape(
    limb([
      [16.4, -56, 9],
      [14.6, -46, 8],
      [13, -34, 7],
    ]),
    colors.boot,
    { lines: [['M4 -55L28 -53', colors.trim, 2.4]] },
  ),
  group(
    [13, -34, -6],
    shape('-8,-3 -2,-8 6,-6 14,-1 21,1* 20,8* -8,8*', colors.boot, { shade: [['-10,4.6* 24,4.6* 24,9* -10,9*', ink]] }),
    line('M-2 9.6L10 9.6M4 -10L4 9', colors.trim, 2, inner),
  ),
  shape('-17,-90* -27,-74 -30,-60* -8,-55 14,-58 27,-64* 25,-78 18,-90*', colors.cloth, {
    shade: [['-34,-92 -12,-92 -14,-50 -34,-50', colors.clothDark]],
  }),
  isSoft(wear)
    ? null
    : shape('-18,-90* -25,-76 -26,-65* -6,-61 12,-63 24,-69* 23,-80 19,-90*', colors.plate, {
        shade: [['-34,-92 -13,-92 -14,-50 -34,-50', colors.ironDark]],
        lines: [
          [RIDER_ROWS, colors.ironDark, 1.4],
          [wave('-30,-65 -6,-62 12,-64 28,-70'), colors.trim, 3.4],
        ],
      }),
];

function cape({ wear, colors, pose, onTrunk }: Body): Part {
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

function quiver({ wear, colors, pose, onTrunk }: Body): Part {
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

export function sideFigure(wear: Wear, told: Pose, { head: headSize, squat }: Build = TALL): Part {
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

  const figure: Part[] = [
    cape(body),
    quiver(body),
    before ? weapon : null,
    arm(body, far, true),
    below,
    group([0, HIP + drop, lean], group([0, -HIP, 0, bulk, 1], ...trunk(body))),
    wear.shield ? shield(body, farHand) : null,
    before || fan || second ? null : weapon,
    head,
    !before && (fan || second) ? weapon : null,
    second ? fist(colors, farHand) : null,
    arm(body, near, false),
  ];
  if (!wear.horse) return figure;
  return [sideHorse(wear.horse, colors, pose.gait), group(saddleOf(pose.gait), ...figure)];
}
