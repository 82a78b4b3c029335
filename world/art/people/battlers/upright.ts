/** A fighter seen from the front or from behind; feet at 0, 0, crown near -200. */
import { mix } from '../../../../src/engine/theme/mix';
import { theme } from '../../../../src/engine/theme/theme';
import { curve, oval } from '../../places/paint/paths';
import { even, type FigurePart, type GroupPlace, group, line, rows, shape } from './drawing';
import { between, limb, type Spot } from './joints';
import type { Moment, Pose } from './poses';
import { cape, horse, quiver, shield } from './uprightGear';
import { uprightHead } from './uprightHead';
import type { Build, Wear } from './Wear';
import { armParts } from './weapons';

const { paper, ink } = theme.color;
const inner = { inner: true } as const;

interface Stance {
  /** Hand that holds the weapon, on the viewer's left from the front, and the weapon's angle. */
  hand: Spot;
  weapon: number;
  other: Spot;
  tilt: number;
  /** Heights to which the feet are lifted. */
  lifts: readonly [weaponSide: number, other: number];
  mood?: Pose['mood'];
}

const stances: Readonly<Record<Moment, Stance>> = {
  stand: { hand: [-33, -92], weapon: -3, other: [28, -86], tilt: 0, lifts: [0, 0] },
  walk: { hand: [-33, -95], weapon: -7, other: [27, -92], tilt: 0, lifts: [0, 8] },
  ready: { hand: [-36, -128], weapon: -30, other: [28, -96], tilt: 3, lifts: [0, 4], mood: 'fierce' },
  attack: { hand: [-16, -106], weapon: 158, other: [26, -102], tilt: -4, lifts: [0, 0], mood: 'fierce' },
  after: { hand: [-26, -98], weapon: 126, other: [28, -92], tilt: -2, lifts: [0, 0], mood: 'fierce' },
  guard: { hand: [-24, -102], weapon: 22, other: [20, -104], tilt: 0, lifts: [0, 0], mood: 'fierce' },
  kneel: { hand: [-33, -78], weapon: -2, other: [24, -76], tilt: 8, lifts: [0, 0], mood: 'asleep' },
  hurt: { hand: [-42, -112], weapon: -52, other: [42, -112], tilt: 9, lifts: [6, 0], mood: 'pain' },
  cheer: { hand: [-38, -126], weapon: -8, other: [30, -88], tilt: -3, lifts: [0, 0] },
};

/** Strikes seen from behind: they go away from the viewer. */
const STRIKES_AWAY: Readonly<Partial<Record<Moment, Pick<Stance, 'hand' | 'weapon'>>>> = {
  attack: { hand: [-18, -118], weapon: 18 },
  after: { hand: [-26, -106], weapon: 46 },
};

const CHEST_ROWS = rows(-130, -88, 7, (y) => `M-28 ${y}Q0 ${y + 4} 28 ${y}`);
const CHEST_PLATES = rows(0, 6, 1, (row) => rows(-24, 26, 6, (x) => `M${x + (row % 2) * 3} ${-127 + row * 7}l0 6`));

function armOf({ armour, colors, officer }: Wear, shoulder: number, [x, y]: Spot): FigurePart[] {
  const lit = shoulder > 0;
  const side = x < 0 ? -1 : 1;
  if (armour === 'robe')
    return [
      shape(
        curve([
          [shoulder - 6 * side, -132],
          [shoulder + 5 * side, -130],
          [x + 9 * side, y - 6, 1],
          [x + 11 * side, y + 28, 1],
          [x - 4 * side, y + 30],
          [shoulder - 8 * side, -104],
        ]),
        colors.cloth,
        {
          shade: lit
            ? null
            : [
                [
                  curve([
                    [shoulder - 20, -134],
                    [shoulder - 6, -128],
                    [x - 4, y + 34],
                    [x - 20, y + 34],
                  ]),
                  colors.clothDark,
                ],
              ],
          lines: [[`M${x + 10 * side} ${y - 8}L${x + 11.5 * side} ${y + 32}`, colors.trim, 5]],
        },
      ),
      shape(oval(x + 4 * side, y, 5.6), colors.skin),
    ];
  const hand: Spot = [x, y];
  const elbow: Spot = [(shoulder + x) / 2 + (x > shoulder ? 6 : -6), (y - 125) / 2 + 5];
  return [
    shape(
      limb([
        [shoulder, -124, 9.5],
        [...elbow, 8.5],
        [...between(elbow, hand, 0.9), 6.5],
      ]),
      colors.cloth,
      {
        shade: lit
          ? null
          : [
              [
                limb([
                  [shoulder - 5, -124, 5],
                  [elbow[0] - 5, elbow[1], 5],
                  [x - 5, y, 4],
                ]),
                colors.clothDark,
              ],
            ],
      },
    ),
    shape(
      limb([
        [...between(elbow, hand, 0.35), 7.8],
        [...between(elbow, hand, 0.86), 6.6],
      ]),
      officer ? colors.plate : colors.leather,
      { lines: [[`M${x - 12} ${y - 5}L${x + 12} ${y - 5}`, colors.trim, 2]] },
    ),
    shape(oval(x, y, 6.2, 6), colors.skin),
  ];
}

function shoulderPlate({ armour, colors, officer }: Wear, shoulder: number, [x, y]: Spot): FigurePart {
  if (armour === 'robe' || armour === 'vest') return null;
  const side = shoulder < 0 ? -1 : 1;
  const turn = (Math.atan2(shoulder - x, y + 125) * 180 * 0.55) / Math.PI;
  const size = officer ? 1.12 : 1;
  return group(
    [shoulder, -125, turn, side * size, size],
    shape('-10,-7 2,-10 11,-4 13,8 12,19* 0,21 -9,17* -11,4', colors.plate, {
      shade: side < 0 ? [['4,-12 14,-6 16,22 6,24', colors.ironDark]] : null,
      lines: [
        ['M-14 3Q0 7 16 2M-14 10Q0 14 16 9', colors.ironDark, 1.5],
        ['M-14 18Q0 22 16 18', colors.trim, officer ? 4 : 2.6],
      ],
    }),
    officer ? shape(oval(1, 1, 4), colors.gold, { shade: [[oval(0, 0, 2), colors.goldLight]] }) : null,
  );
}

function legs({ armour, colors, horse, lostBoot }: Wear, lifts: Stance['lifts'], back: boolean): FigurePart[] {
  if (horse)
    return [-1, 1].flatMap((side) => [
      shape(
        limb([
          [12 * side, -82, 11],
          [29 * side, -64, 9],
          [28 * side, -40, 7.4],
        ]),
        colors.pants,
      ),
      shape(
        limb([
          [29 * side, -58, 9],
          [28 * side, -38, 7.6],
        ]),
        colors.boot,
        {
          lines: [[`M${18 * side} -58L${40 * side} -58`, colors.trim, 2.4]],
        },
      ),
      shape(oval(28 * side, -33, 8, 7), colors.boot),
    ]);
  return [-1, 1].flatMap((side, index) => {
    const lift = lifts[index]!;
    const x = 10 * side;
    const isBare = !!lostBoot && side > 0;
    const foot = shape(
      curve([
        [x - 8, -12 - lift],
        [x, -16 - lift],
        [x + 8, -12 - lift],
        [x + 9, -2 - lift],
        [x, 1 - lift],
        [x - 9, -2 - lift],
      ]),
      isBare ? colors.skin : back ? colors.bootDark : colors.boot,
    );
    if (armour === 'robe') return [foot];
    return [
      shape(
        limb([
          [8 * side, -74, 11],
          [x, -42, 9],
          [x, -12 - lift, 7.4],
        ]),
        colors.pants,
      ),
      shape(
        limb([
          [x, -36 - lift * 0.5, 9],
          [x, -12 - lift, 8],
        ]),
        isBare ? colors.skin : colors.boot,
        {
          shade: side < 0 ? [['M-24 -50L-12 -50L-12 0L-24 0Z', colors.bootDark]] : null,
          lines: isBare ? [] : [['M-24 -38L24 -38', colors.trim, 2.4]],
        },
      ),
      foot,
    ];
  });
}

const robeSkirt = ({ colors }: Wear, back: boolean, squat: number): FigurePart[] => [
  shape(even(`0,${squat - 90} -16,${squat - 90}* -22,-50 -27,-9* 0,-4`), colors.cloth, {
    shade: [
      ['-34,-92 -9,-92 -11,0 -34,0', colors.clothDark],
      ['10,-70 13,-70 18,0 12,0', colors.clothDark],
    ],
    lines: [['M-34 -9Q0 -3 34 -9', colors.trimLight, 5]],
  }),
  back ? null : shape('M-5 -78L5 -78L6 -28L-6 -28Z', paper, { lines: [['M-8 -33L8 -33', colors.trim, 2.4]] }),
];

function skirt({ armour, colors, horse, officer }: Wear, back: boolean): FigurePart[] {
  const [hem, plates] = horse ? [-60, -66] : [-40, -49];
  const plateRows = rows(-84, plates - 2, 7.5, (y) => `M-40 ${y}Q0 ${y + 5} 40 ${y}`);
  return [
    shape(even(`0,-90 -18,-90* -25,-64 -27,${hem}* 0,${hem + 5}`), colors.cloth, {
      shade: [['-34,-92 -10,-92 -12,-30 -34,-30', colors.clothDark]],
      lines: [[`M-32 ${hem - 1}Q0 ${hem + 4} 32 ${hem - 1}`, colors.clothLight, 4]],
    }),
    ...(armour === 'vest'
      ? []
      : [1, -1].map((side) =>
          shape(
            curve([
              [-19 * side, -90, 1],
              [-25 * side, -70],
              [-28 * side, plates, 1],
              [-14 * side, plates + 3],
              [-2 * side, plates + 3, 1],
              [-2 * side, -90, 1],
            ]),
            colors.plate,
            {
              shade: side > 0 ? [['-44,-94 -14,-92 -16,-40 -44,-40', colors.ironDark]] : null,
              lines: [
                [plateRows, colors.ironDark, 1.4],
                [`M-40 ${plates}Q0 ${plates + 5} 40 ${plates}`, colors.trim, officer ? 5 : 3],
              ],
            },
          ),
        )),
    back
      ? null
      : shape(`-5,-88* 5,-88* 6,-58 0,${horse ? -56 : -34}* -6,-58`, officer ? colors.red : colors.clothLight, {
          shade: [['M-9 -90L-1 -90L0 -30L-9 -40Z', officer ? colors.redDark : colors.cloth]],
        }),
  ];
}

function trunk({ armour, colors, officer, woman }: Wear, back: boolean): FigurePart[] {
  const soft = armour === 'robe' || armour === 'vest';
  const vest = [
    shape(even('0,-108 -16,-116 -20,-108 -17,-90* 0,-88'), colors.leather, {
      shade: [['-30,-120 -9,-116 -8,-84 -30,-84', colors.leatherDark]],
    }),
    line(back ? 'M16 -130L-17 -96' : 'M-16 -130L17 -96', colors.leatherDark, 4.6, inner),
  ];
  const mirrors = [
    line('M-18 -133L-9 -117L9 -117L18 -133', colors.red, 3, inner),
    ...[-10, 10].flatMap((x) => [
      shape(oval(x, -116, 9.2), colors.gold, { shade: [[oval(x - 2, -114, 9), colors.goldDark]] }),
      shape(oval(x, -116, 6), colors.goldLight, { shade: [[oval(x - 2, -114, 6), colors.gold]], edge: 1, inner: true }),
    ]),
  ];
  const [buckleX, buckleY] = officer ? [8, 7] : [5.6, 5];
  return [
    shape(even('0,-138 -8,-138 -21,-130 -22,-110 -17,-88* 0,-87'), soft ? colors.cloth : colors.plate, {
      shade: [['-34,-140 -10,-132 -8,-84 -34,-84', soft ? colors.clothDark : colors.ironDark]],
      lines: soft
        ? null
        : [
            [CHEST_ROWS, colors.ironDark, 1.3],
            [CHEST_PLATES, colors.ironDark, 0.9],
          ],
    }),
    ...(soft && !back
      ? [
          shape('M-9 -138L9 -138L0 -112Z', paper),
          line('M-9 -139L1 -110L7 -90M9 -139L0 -112', colors.trimLight, 4, inner),
        ]
      : []),
    ...(armour === 'vest' ? vest : []),
    ...(armour === 'mirror' && !back ? mirrors : []),
    shape(even('0,-97 -19,-96* -19,-86* 0,-86'), officer ? colors.red : woman ? colors.scarf : colors.leatherDark, {
      lines: [['M-30 -94L30 -94M-30 -88.4L30 -88.4', colors.trim, 1.4]],
    }),
    back
      ? null
      : shape(oval(0, -91.5, buckleX, buckleY), colors.trimLight, {
          shade: [[oval(-1, -90, buckleX - 1, 5), colors.trim]],
        }),
    armour === 'robe'
      ? null
      : shape(even('0,-142 -12,-139 -15,-133 -7,-127 0,-125'), colors.scarf, {
          shade: [['-16,-142 -5,-136 0,-122 -16,-122', mix(colors.scarf, ink, 0.3)]],
        }),
  ];
}

/** Hand and angle of a fan, which is held before the chest. */
const FAN = { hand: [-15, -100], weapon: -24 } as const;
const CALM: ReadonlySet<Moment> = new Set(['stand', 'walk', 'guard', 'cheer']);

export function uprightFigure(wear: Wear, moment: Moment, back: boolean, { head: headSize, squat }: Build): FigurePart {
  const { colors, bulk } = wear;
  const stance = { ...stances[moment], ...(back ? STRIKES_AWAY[moment] : {}) };
  const fan = wear.arm === 'fan' || wear.arm === 'roundFan';
  const { hand, weapon: angle } = fan && !back && CALM.has(moment) ? FAN : stance;
  // From behind, the hand with the weapon is on the other side.
  const side = back ? -1 : 1;
  const armed: Spot = [hand[0] * side * (wear.officer ? 1.12 : 1), hand[1]];
  const free: Spot = [stance.other[0] * side, stance.other[1]];
  const turn = wear.arm === 'bow' ? -4 : angle;
  const weapon = group([...armed, turn * side], ...armParts(wear.arm, { colors, both: false, string: null }));
  const arm = (shoulder: number, spot: Spot) => [
    armOf(wear, shoulder * bulk, spot),
    shoulderPlate(wear, shoulder * bulk, spot),
  ];
  const armedArm = arm(-21 * side, armed);
  const freeArm = arm(21 * side, free);
  const head = group([0, -136, stance.tilt * side, headSize], group([0, -25], ...uprightHead(wear, stance, back)));
  const robe = wear.armour === 'robe';
  const stretched: GroupPlace = [0, 0, 0, bulk, 1];

  const behind = back
    ? [weapon, wear.shield ? shield(wear, free, back) : null]
    : [cape(wear), wear.quiver ? quiver(wear) : null];
  const below = [...legs(wear, stance.lifts, back), ...(robe ? robeSkirt(wear, back, squat) : [])];
  const upper: FigurePart[] = [group(stretched, ...(robe ? [] : skirt(wear, back)), ...trunk(wear, back)), freeArm];
  if (back) upper.push(armedArm, wear.quiver ? quiver(wear) : null, cape(wear), head);
  else upper.push(wear.shield ? shield(wear, free, back) : null, fan ? head : weapon, fan ? weapon : head, armedArm);

  if (!wear.horse) return [group([0, squat], ...behind), below, group([0, squat], ...upper)];
  const mount = horse(wear, moment, back);
  return [mount.body, group([0, -21], ...behind, ...below, ...upper), mount.head];
}
