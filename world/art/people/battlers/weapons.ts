/** Weapons in a fighter's hand: the grip lies at 0, 0, and the weapon points up. */
import { mix } from '../../../../src/engine/theme/mix';
import { theme } from '../../../../src/engine/theme/theme';
import { curve, oval } from '../../places/paint/paths';
import { type FigurePart, group, line, shape } from './drawing';
import type { Spot } from './joints';
import type { Colors, HeldWeapon } from './Wear';

const { paper, paperDeep, paperLine, ink, inkSoft, lacquerLight, jade, mist } = theme.color;

export interface Grip {
  colors: Colors;
  /** True when both hands hold the shaft. More of it then lies before them. */
  both: boolean;
  /** Place of the hand that draws the string, counted from the hand that holds the bow. */
  string: Spot | null;
}

function shaft(top: number, bottom: number, { wood, woodDark }: Colors, half = 2.1, color: string = wood): FigurePart {
  const bar = (right: number) => `M${-half} ${top}L${right} ${top}L${right} ${bottom}L${-half} ${bottom}Z`;
  return shape(bar(half), color, { shade: [[bar(-half * 0.1), woodDark]], edge: 1 });
}

const tassel = (y: number, { red, redDark }: Colors): FigurePart =>
  shape(
    curve([
      [-3, y, 1],
      [3, y, 1],
      [7, y + 9],
      [4, y + 18, 1],
      [0, y + 14],
      [-5, y + 19, 1],
      [-7, y + 9],
    ]),
    red,
    {
      shade: [
        [
          curve([
            [-8, y + 4],
            [-1, y + 3],
            [-2, y + 20],
            [-8, y + 20],
          ]),
          redDark,
        ],
      ],
    },
  );

const foot = (y: number, color: string) => shape(`M-3.4 ${y}L3.4 ${y}L0 ${y + 9}Z`, color);

/** A leaf-shaped point on a shaft that ends at `y`. */
const point = (y: number, { steel, steelDark }: Colors, length = 27): FigurePart =>
  shape(`M0 ${y - length}L5.4 ${y - length * 0.4}L2.6 ${y}L-2.6 ${y}L-5.4 ${y - length * 0.4}Z`, steel, {
    shade: [[`M0 ${y - length - 1}L-7 ${y - length * 0.3}L-3 ${y + 2}L0 ${y + 2}Z`, steelDark]],
  });

const hilt = ({ gold, leatherDark }: Colors): FigurePart[] => [
  shape('M-7 -7L7 -7L6 -3.4L-6 -3.4Z', gold),
  shape('M-2 -4L2 -4L2 11L-2 11Z', leatherDark),
];

const ribbon = ({ red }: Colors, y: number) =>
  line(
    curve(
      [
        [0, y],
        [3, y + 7],
        [0, y + 15],
      ],
      true,
    ),
    red,
    2.4,
  );

function featherFan(colors: Colors): FigurePart[] {
  const feathers = [-3, -2, -1, 0, 1, 2, 3].map((place) =>
    group(
      [0, -9, place * 17],
      shape(
        curve([
          [-2, 0],
          [-6, -18],
          [-4, -32],
          [0, -38, 1],
          [4, -32],
          [6, -18],
          [2, 0],
        ]),
        place % 2 ? paperDeep : paper,
        {
          lines: [['M0 -2L0 -34', paperLine, 1.2]],
          shade: [
            [
              curve([
                [-7, -28],
                [0, -31],
                [7, -28],
                [3, -40],
                [-3, -40],
              ]),
              place % 2 ? inkSoft : mix(inkSoft, mist, 0.3),
            ],
          ],
          edge: 1.1,
        },
      ),
    ),
  );
  return [
    ...feathers,
    shape('M-1.9 -12L1.9 -12L1.6 13L-1.6 13Z', colors.leather),
    shape(oval(0, -10, 5, 4.4), colors.gold),
    ribbon(colors, 13),
  ];
}

function bow({ colors, string }: Grip): FigurePart[] {
  const [x, y] = string ? [-15, -44] : [-10, -47];
  const middle = string ? `L${string[0]} ${string[1]}` : '';
  const { red, gold, leatherDark, steel } = colors;
  const parts = [
    line(`M${x} ${y}${middle}L${x} ${-y}`, paper, 1.3),
    shape(
      curve([
        [x - 3, y - 7, 1],
        [x + 3, y - 2],
        [0, -30],
        [4.5, -12],
        [3, 0],
        [4.5, 12],
        [0, 30],
        [x + 3, 2 - y],
        [x - 3, 7 - y, 1],
        [x - 2, -y - 2],
        [-5, 27],
        [-0.5, 11],
        [-2, 0],
        [-0.5, -11],
        [-5, -27],
        [x - 2, y + 2],
      ]),
      red,
      {
        shade: [['M-8 -8L8 -8L8 8L-8 8Z', leatherDark]],
        lines: [['M-12 -26L8 -26M-12 26L8 26M-8 -12L8 -12M-8 12L8 12', gold, 2.2]],
      },
    ),
  ];
  if (!string) return parts;
  const nock = string[0];
  return [
    ...parts,
    line(`M${nock} 0L26 0`, mix(lacquerLight, gold, 0.3), 2.2),
    shape('M37 0L25 -4.5L27 0L25 4.5Z', steel),
    shape(`M${nock - 3} -4L${nock + 10} -4L${nock + 13} 0L${nock + 10} 4L${nock - 3} 4L${nock + 1} 0Z`, paper, {
      edge: 1.1,
    }),
  ];
}

const arms: Readonly<Record<Exclude<HeldWeapon, 'none'>, (grip: Grip) => FigurePart[]>> = {
  spear({ colors, both }) {
    const [top, bottom] = both ? [-108, 58] : [-82, 94];
    return [shaft(top, bottom, colors), tassel(top + 1, colors), point(top, colors), foot(bottom, colors.steelDark)];
  },
  snake({ colors, both }) {
    const [top, bottom] = both ? [-98, 60] : [-74, 88];
    return [
      shaft(top, bottom, colors, 2.3, mix(ink, lacquerLight, 0.5)),
      tassel(top + 2, colors),
      shape(
        curve([
          [-3, top, 1],
          [-5, top - 9],
          [0, top - 15],
          [-5, top - 24],
          [1, top - 31],
          [0, top - 42, 1],
          [6, top - 31],
          [1, top - 23],
          [7, top - 14],
          [3, top, 1],
        ]),
        colors.steel,
        {
          shade: [
            [
              curve([
                [-6, top],
                [0, top],
                [2, top - 15],
                [-3, top - 24],
                [2, top - 42],
                [-8, top - 40],
              ]),
              colors.steelDark,
            ],
          ],
        },
      ),
    ];
  },
  halberd({ colors, both }) {
    const [top, bottom] = both ? [-98, 62] : [-78, 88];
    return [
      shaft(top, bottom, colors, 2.5, lacquerLight),
      tassel(top + 10, colors),
      shape(
        curve([
          [2, top - 4, 1],
          [10, top - 10],
          [13, top - 24, 1],
          [20, top - 10],
          [19, top + 6],
          [12, top + 14, 1],
          [10, top + 3],
          [2, top + 2, 1],
        ]),
        colors.steel,
        {
          shade: [
            [
              curve([
                [3, top],
                [11, top - 1],
                [15, top - 20],
                [9, top - 20],
              ]),
              colors.steelDark,
            ],
          ],
        },
      ),
      point(top, colors, 34),
      shape(`M-4 ${top}L4 ${top}L4 ${top + 8}L-4 ${top + 8}Z`, colors.gold),
      foot(bottom, colors.gold),
    ];
  },
  glaive({ colors, both }) {
    const [top, bottom] = both ? [-98, 60] : [-66, 88];
    return [
      shaft(top, bottom, colors, 2.5, mix(jade, ink, 0.45)),
      shape(
        curve([
          [-3, top, 1],
          [-6, top - 16],
          [-2, top - 34],
          [10, top - 56, 1],
          [17, top - 34],
          [16, top - 14],
          [8, top - 5],
          [3, top, 1],
        ]),
        colors.steel,
        {
          shade: [
            [
              curve([
                [-4, top + 2],
                [3, top - 2],
                [6, top - 18],
                [10, top - 58],
                [-12, top - 40],
              ]),
              colors.steelDark,
            ],
          ],
          lines: [
            [
              curve(
                [
                  [4, top - 4],
                  [9, top - 18],
                  [10, top - 40],
                ],
                true,
              ),
              mist,
              1.4,
            ],
          ],
        },
      ),
      shape(
        curve([
          [-6, top - 12, 1],
          [-13, top - 18],
          [-8, top - 22, 1],
        ]),
        colors.steelDark,
      ),
      shape(
        curve([
          [-6, top + 1],
          [-5, top - 7],
          [6, top - 7],
          [7, top + 1],
          [0, top + 9],
        ]),
        colors.gold,
        {
          shade: [[oval(-2, top - 2, 2.4), colors.goldLight]],
        },
      ),
      tassel(top + 8, colors),
      foot(bottom, colors.gold),
    ];
  },
  axe({ colors, both }) {
    const [top, bottom] = both ? [-86, 62] : [-76, 88];
    return [
      shaft(top - 8, bottom, colors, 2.6, lacquerLight),
      shape(
        curve([
          [2, top + 3, 1],
          [10, top + 2],
          [18, top + 18, 1],
          [28, top - 2],
          [22, top - 26, 1],
          [12, top - 10],
          [2, top - 10, 1],
        ]),
        colors.steel,
        {
          shade: [
            [
              curve([
                [2, top + 4],
                [12, top + 1],
                [16, top - 6],
                [14, top - 14],
                [2, top - 12],
              ]),
              colors.steelDark,
            ],
          ],
        },
      ),
      shape(`M-4 ${top - 12}L4 ${top - 12}L4 ${top + 6}L-4 ${top + 6}Z`, colors.gold),
      shape(`M0 ${top - 26}L4 ${top - 12}L-4 ${top - 12}Z`, colors.steel),
      foot(bottom, colors.gold),
    ];
  },
  staff({ colors, both }) {
    const [top, bottom] = both ? [-84, 62] : [-72, 92];
    return [
      shaft(top, bottom, colors, 2.4, colors.wood),
      line(
        curve(
          [
            [0, top + 2],
            [-2, top - 12],
            [8, top - 20],
            [15, top - 11],
            [9, top - 5],
          ],
          true,
        ),
        colors.wood,
        4.6,
      ),
      shape(
        curve([
          [9, top + 2, 1],
          [14, top + 5],
          [12, top + 11],
          [17, top + 19],
          [9, top + 26],
          [1, top + 19],
          [6, top + 11],
          [4, top + 5],
        ]),
        colors.gold,
        {
          shade: [
            [
              curve([
                [2, top + 2],
                [7, top + 4],
                [7, top + 26],
                [0, top + 24],
              ]),
              colors.goldDark,
            ],
          ],
          edge: 1.2,
        },
      ),
      line(`M5 ${top + 11}L13 ${top + 11}`, colors.red, 2.2, { inner: true }),
    ];
  },
  sabre: ({ colors }) => [
    shape(
      curve([
        [-2.6, -6, 1],
        [-3.4, -30],
        [-2, -52],
        [4, -66, 1],
        [5, -48],
        [3.4, -6, 1],
      ]),
      colors.steel,
      {
        shade: [
          [
            curve([
              [-4, -5],
              [-0.8, -5],
              [-1, -34],
              [1, -54],
              [4, -67],
              [-6, -60],
            ]),
            colors.steelDark,
          ],
        ],
      },
    ),
    ...hilt(colors),
    line(oval(0, 14.5, 3.2), colors.gold, 2),
  ],
  sword: ({ colors }) => [
    shape('M0 -70L3.6 -60L3.2 -6L-3.2 -6L-3.6 -60Z', colors.steel, {
      shade: [['M0 -72L-5 -60L-4 -5L0 -5Z', colors.steelDark]],
    }),
    ...hilt(colors),
    shape(oval(0, 13, 3.2), colors.gold),
    ribbon(colors, 15),
  ],
  mace: ({ colors }) => [
    shape('M-2.6 -6L-3.4 -60L0 -66L3.4 -60L2.6 -6Z', colors.ironLight, {
      shade: [['M-5 -4L-1 -4L-1 -68L-5 -64Z', colors.ironDark]],
      lines: [['M-6 -16H6M-6 -26H6M-6 -36H6M-6 -46H6M-6 -55H6', ink, 1.5]],
    }),
    ...hilt(colors),
  ],
  fan: ({ colors }) => featherFan(colors),
  roundFan: ({ colors }) => [
    shape('M-1.6 -14L1.6 -14L1.6 14L-1.6 14Z', colors.wood),
    shape(oval(0, -27, 16), paper, {
      lines: [
        [oval(0, -27, 13.4), colors.gold, 1.6],
        ['M-7 -20C-3 -24 3 -26 7 -33', jade, 1.4],
      ],
    }),
    shape(oval(-2, -26, 3.6), colors.red, { inner: true, edge: 1 }),
    shape(oval(5, -32, 2.6), colors.red, { inner: true, edge: 1 }),
    ribbon(colors, 14),
  ],
  bow,
};

export const armParts = (arm: HeldWeapon, grip: Grip): FigurePart[] => (arm === 'none' ? [] : arms[arm](grip));
