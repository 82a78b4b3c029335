/** Clothes of fighters, seen from the side: shirts, armour, skirts and shields. */
import { mix } from '../../../../src/engine/theme/mix';
import { theme } from '../../../../src/engine/theme/theme';
import { curve, oval, type Point } from '../../places/paint/paths';
import { type FigurePart, group, line, rows, shape, wave } from './drawing';
import { limb, type Spot } from './joints';
import { type Body, isSoft } from './sideLimbs';
import type { Colors } from './Wear';

const { paper, paperDeep, ink } = theme.color;
const inner = { inner: true } as const;

export function sideShield({ colors, pose }: Body, [x, y]: Spot): FigurePart {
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

const PLATE_ROWS = rows(-130, -88, 7, (y) => `M-26 ${y}Q3 ${y + 4} 28 ${y - 1}`);
const PLATES = rows(0, 6, 1, (row) => rows(-22, 26, 6, (x) => `M${x + (row % 2) * 3} ${-127 + row * 7}l0 6`));

function shirt({ colors, wear }: Body): FigurePart[] {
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
const mirrors = ({ red, gold, goldDark, goldLight }: Colors): FigurePart[] => [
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

export function trunk(body: Body): FigurePart[] {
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

/** The skirt of a robe. It reaches the ground and follows the feet. */
export function robeSkirt({ colors, pose }: Body): FigurePart[] {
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

/** How far the feet draw a skirt back and ahead, and how far a raised knee pushes it forward. */
interface Stride {
  back: number;
  ahead: number;
  knee: number;
}

function underskirt(colors: Body['colors'], { back, ahead, knee }: Stride): FigurePart {
  return shape(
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
  );
}

/** The plates before the far thigh, which lie in shade, and those before the near one. */
function thighPlates(
  colors: Body['colors'],
  officer: boolean | undefined,
  { back, ahead, knee }: Stride,
): FigurePart[] {
  const plateRows = rows(-84, -44, 7.5, (y) => `M-40 ${y + 1}Q0 ${y + 4} 44 ${y}`);
  const shadeBehind = curve([
    [-44, -94],
    [-14, -92],
    [-17 + back * 0.4, -44],
    [-44, -40],
  ]);
  const plates = (outline: readonly Point[], far: boolean) =>
    shape(curve(outline), far ? mix(colors.plate, colors.ironDark, 0.35) : colors.plate, {
      shade: far ? null : [[shadeBehind, colors.ironDark]],
      lines: [
        [plateRows, colors.ironDark, 1.4],
        ['M-46 -49Q0 -45 50 -51', colors.trim, officer ? 5 : 3],
      ],
    });
  return [
    plates(
      [
        [8, -90, 1],
        [11 + ahead * 0.2, -50, 1],
        [27 + Math.max(ahead * 0.4, knee), -53, 1],
        [24 + Math.max(ahead * 0.2, knee * 0.7), -74],
        [19, -90, 1],
      ],
      true,
    ),
    plates(
      [
        [-18, -90, 1],
        [-24 + back * 0.2, -70],
        [-28 + back * 0.4, -49, 1],
        [-12 + back * 0.2, -46],
        [1 + back * 0.1, -47, 1],
        [3, -90, 1],
      ],
      false,
    ),
  ];
}

/** The strip of cloth that hangs from the belt between the thighs. */
function apron(colors: Body['colors'], officer: boolean | undefined, { ahead }: Stride): FigurePart {
  return shape(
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
  );
}

/** Skirt and thigh plates of a fighter on foot. */
export function skirt({ colors, wear, pose }: Body, farKnee: Spot): FigurePart[] {
  const stride = { back: pose.foot[0] + 14, ahead: pose.farFoot[0] - 14, knee: Math.max(0, farKnee[0] - 14) };
  return [
    underskirt(colors, stride),
    ...(wear.armour === 'vest' ? [] : thighPlates(colors, wear.officer, stride)),
    apron(colors, wear.officer, stride),
  ];
}

const RIDER_ROWS = rows(-88, -50, 7, (y) => `M-40 ${y}Q-4 ${y + 7} 44 ${y + 8}`);

/** Leg and skirt of a rider. */
export const riderLegs = ({ colors, wear }: Body): FigurePart[] => [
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
