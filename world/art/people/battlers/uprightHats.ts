/** Helmets, caps and hair seen from the front and from behind. */
import { mix } from '../../../../src/engine/theme/mix';
import { theme } from '../../../../src/engine/theme/theme';
import { curve, oval, type Point } from '../../places/paint/paths';
import { even, type FigurePart, line, type Path, shape, wave } from './drawing';
import type { Colors, Hat } from './Wear';

const { paper, ink, lacquer, gold, jade } = theme.color;
const inner = { inner: true } as const;
const flat = { soft: true, inner: true } as const;

/** Shade for the part of a shape that lies left of `x`. */
const shadeLeft = (x: number, color: string): readonly [Path, string] => [
  `M-60 -70L${x} -70L${x - 2} 70L-60 70Z`,
  color,
];

/** Both halves of a part that comes in pairs, the left one first. */
export const pair = (draw: (side: 1 | -1) => FigurePart): FigurePart[] => [draw(-1), draw(1)];
export const sided = (side: 1 | -1, text: readonly Point[]) =>
  curve(text.map(([x, y, corner]) => [x * side, y, corner]));

const helmetFlaps = ({ plate, ironDark, trim }: Colors, back: boolean): FigurePart[] =>
  back
    ? [
        shape(even('0,-8 -21,-8* -23,4 -22,17* 0,22'), plate, {
          shade: [shadeLeft(-9, ironDark)],
          lines: [
            ['M-30 2Q0 8 30 2M-30 9Q0 15 30 9M-30 16Q0 22 30 16', ironDark, 1.4],
            ['M-30 17Q0 23 30 17', trim, 4],
          ],
        }),
      ]
    : pair((side) =>
        shape(
          sided(side, [
            [21, -9, 1],
            [25, 5],
            [25, 18, 1],
            [15, 20, 1],
            [15, 4],
            [13, -9, 1],
          ]),
          plate,
          {
            shade: side < 0 ? [shadeLeft(-19, ironDark)] : null,
            lines: [[`M${26 * side} 18L${14 * side} 20`, trim, 2.6]],
          },
        ),
      );

const bowl = ({ plate, ironDark, ironLight }: Colors, top: number, pointed = false): FigurePart =>
  shape(even(`0,${top}${pointed ? '*' : ''} -12,${top + (pointed ? 12 : 3)} -21,-21 -22,-7* 0,-8`), plate, {
    shade: [shadeLeft(-8, ironDark), ['10,-34 17,-24 17,-8 12,-8 11,-24', ironLight]],
    lines: [[`M0 ${top}L0 -6`, ironDark, 1.4]],
  });

const brim = ({ trim, goldDark }: Colors, color = trim, half = '0,-15 -21,-14 -25,-8 -20,-5 0,-6'): FigurePart =>
  shape(even(half), color, { shade: [shadeLeft(-10, goldDark)] });

const hairTop = ({ hair, hairLight }: Colors, back: boolean): FigurePart =>
  back
    ? shape(even('0,-29 -14,-25 -21,-10 -21,6 -12,21 0,24'), hair, {
        shade: [['-10,-22 2,-26 12,-20 2,-18', hairLight]],
      })
    : shape('-21,2* -22,-14 -12,-27 0,-30 12,-27 22,-14 21,2* 17,-8 8,-14 0,-12 -8,-14 -17,-8', hair, {
        shade: [['-10,-22 2,-27 12,-20 2,-21', hairLight]],
      });

/** Hair parted over the forehead, as women wear it; behind, it falls down the back. */
const ladysHair = ({ hair, hairLight }: Colors, back: boolean): FigurePart =>
  back
    ? shape(even('0,-29 -14,-25 -22,-8 -21,24 -15,52* 0,60'), hair, {
        shade: [['-10,-22 2,-26 12,-20 2,-18', hairLight]],
        lines: [['M-8 0L-7 48M8 0L7 48', hairLight, 1.2]],
      })
    : shape('-20,12* -24,-12 -12,-27 0,-30 12,-27 24,-12 20,12* 17,-4 9,-12 0,-18* -9,-12 -17,-4', hair, {
        shade: [['-10,-22 2,-27 12,-20 2,-21', hairLight]],
      });

const headband = (color: string): FigurePart =>
  shape(even('0,-20 -20,-15 -22,-7 0,-12'), color, { shade: [shadeLeft(-10, mix(color, ink, 0.32))] });

const topknot = ({ hair, hairLight }: Colors): FigurePart =>
  shape('-9,-27 -12,-36 0,-44 12,-36 9,-27', hair, { shade: [['-6,-38 2,-41 7,-36 0,-35', hairLight]] });

const hairpins = ({ red, goldLight }: Colors, y: number): FigurePart[] => [
  line(`M6 ${y + 1}L23 ${y + 7}`, gold, 2.4),
  shape(oval(13, y + 4, 4.2), red, { edge: 1.1 }),
  shape(oval(13, y + 4, 1.6), goldLight, flat),
];

interface HatParts {
  behind?: (colors: Colors, back: boolean) => FigurePart[];
  over: (colors: Colors, back: boolean) => FigurePart[];
  helmet?: boolean;
}

export const uprightHats: Readonly<Record<Hat, HatParts>> = {
  cone: {
    helmet: true,
    over: (colors, back) => [
      ...helmetFlaps(colors, back),
      shape('-4,-44 -9,-54 0,-60 9,-54 4,-44', colors.plume),
      bowl(colors, -45, true),
      brim(colors),
    ],
  },
  round: {
    helmet: true,
    over: (colors, back) => [
      ...helmetFlaps(colors, back),
      bowl(colors, -36),
      shape('-5,-37 0,-43 5,-37 6,-14 -6,-14', colors.plume),
      brim(colors, colors.trim, '0,-16 -20,-14 -37,-3* -20,-6 0,-7'),
      back ? null : shape('M0 -20L4 -13L0 -6L-4 -13Z', colors.trimLight),
    ],
  },
  plume: {
    helmet: true,
    behind: ({ plume }, back) => (back ? [] : [shape('-3,-42 -12,-50 -26,-40 -32,-18 -38,-4* -26,-8 -20,-28', plume)]),
    over: (colors, back) => [
      ...helmetFlaps(colors, back),
      bowl(colors, -39),
      shape('-3,-38* -2,-48 2,-48 3,-38*', colors.trimLight),
      brim(colors),
      back
        ? shape('-4,-44 4,-44 9,-28 8,0 0,18* -9,0 -9,-28', colors.plume, {
            shade: [shadeLeft(-2, mix(colors.plume, ink, 0.34))],
          })
        : null,
    ],
  },
  wing: {
    helmet: true,
    behind: ({ red }) =>
      pair((side) =>
        line(
          curve(
            [
              // The feathers must not rise higher: riders already reach to the upper edge of their frames.
              [6 * side, -34],
              [17 * side, -51],
              [34 * side, -51],
              [45 * side, -33],
            ],
            true,
          ),
          side < 0 ? red : gold,
          3.4,
        ),
      ),
    over: (colors, back) => [
      ...helmetFlaps(colors, back),
      bowl(colors, -38),
      back
        ? null
        : [
            shape(even('0,-50* -5,-38 -13,-29 -12,-15* 0,-20'), colors.gold, {
              shade: [shadeLeft(-2, colors.goldDark)],
            }),
            shape(oval(0, -27, 3.4, 4.4), colors.red, inner),
          ],
      ...pair((side) =>
        shape(
          sided(side, [
            [18, -10, 1],
            [24, -20],
            [37, -31, 1],
            [35, -20],
            [39, -16, 1],
            [32, -10],
            [24, -5],
          ]),
          colors.gold,
          { shade: side < 0 ? [['M-40 -12L-18 -12L-18 0L-40 0Z', colors.goldDark]] : null },
        ),
      ),
      brim(colors, colors.gold),
    ],
  },
  wrap: {
    over: (colors, back) => [
      hairTop(colors, back),
      topknot(colors),
      headband(colors.cap),
      back
        ? shape('-4,-14 4,-14 10,4 12,22* 3,12 -6,26* -8,4', colors.cap, {
            shade: [shadeLeft(0, mix(colors.cap, ink, 0.32))],
          })
        : null,
    ],
  },
  scholar: {
    behind: ({ cap }, back) =>
      back
        ? []
        : pair((side) =>
            shape(
              sided(side, [
                [18, -10, 1],
                [27, 4],
                [29, 30, 1],
                [21, 30, 1],
                [19, 6],
              ]),
              mix(cap, paper, 0.12),
              {
                shade: side < 0 ? [shadeLeft(-23, cap)] : null,
              },
            ),
          ),
    over: (colors, back) => [
      hairTop(colors, back),
      shape(even('0,-43 -10,-49 -22,-45* -23,-28 -20,-15* 0,-18'), colors.cap, {
        shade: [shadeLeft(-8, mix(colors.cap, ink, 0.36))],
        lines: [['M-26 -41Q-10 -44 0 -38Q10 -44 26 -41', colors.trim, 2.4]],
      }),
      shape(even('0,-22 -20,-20 -21,-12 0,-14'), colors.trimLight, { shade: [shadeLeft(-9, colors.trim)] }),
      back
        ? pair((side) =>
            shape(
              sided(side, [
                [2, -14, 1],
                [9, -14, 1],
                [13, 10],
                [15, 34, 1],
                [5, 34, 1],
                [4, 10],
              ]),
              colors.cap,
            ),
          )
        : shape(oval(0, -18, 3, 3.4), jade, { inner: true, edge: 1.2 }),
    ],
  },
  official: {
    over: (colors, back) => [
      hairTop(colors, back),
      shape(even('0,-52 -17,-54* -22,-34 -21,-15* 0,-18'), colors.cap, {
        shade: [shadeLeft(-8, mix(colors.cap, ink, 0.4))],
        lines: [['M-9 -56L-10 -14M0 -56V-14M9 -56L10 -14', colors.trim, 1.4]],
      }),
      shape(even('0,-22 -20,-20 -21,-12 0,-14'), colors.gold, { shade: [shadeLeft(-9, colors.goldDark)] }),
      back ? null : shape(oval(0, -17, 3.2, 3.6), colors.red, { inner: true, edge: 1.2 }),
    ],
  },
  beads: {
    over: (colors, back) => [
      hairTop(colors, back),
      shape(even('0,-42 -16,-41* -19,-16* 0,-18'), colors.cap, { shade: [shadeLeft(-8, ink)] }),
      shape(even('0,-23 -20,-20 -21,-13 0,-15'), colors.gold, { shade: [shadeLeft(-9, colors.goldDark)] }),
      ...[-24, -17, -10, 10, 17, 24].map((x) => line(`M${x} -44V-${back ? 28 : 24}`, colors.goldLight, 2)),
      shape(even('0,-51 -29,-50* -31,-42* 0,-41'), colors.cap, { lines: [['M-34 -43H34', colors.gold, 3]] }),
    ],
  },
  crown: {
    over: (colors, back) => [
      hairTop(colors, back),
      shape('-9,-27* -10,-38 0,-44 10,-38 9,-27*', colors.hair),
      line('M-19 -35L19 -35', colors.gold, 2.6),
      shape(even('0,-50 -9,-47 -14,-36 -11,-26* 0,-25'), colors.gold, {
        shade: [shadeLeft(-5, colors.goldDark)],
        lines: [['M-4 -52Q-6 -38 -4 -24M4 -52Q6 -38 4 -24', colors.goldDark, 1.6]],
      }),
      shape(oval(0, -34, 2.6, 3.4), colors.red, { inner: true, edge: 1 }),
    ],
  },
  softcap: {
    over: (colors, back) => {
      const dark = mix(colors.cap, ink, 0.34);
      return [
        back ? hairTop(colors, back) : null,
        shape(even('0,-43 -14,-41 -24,-26 -22,-9* 0,-13'), colors.cap, { shade: [shadeLeft(-9, dark)] }),
        back
          ? shape('-14,-12 14,-12 17,12 12,28* 0,22 -12,28* -17,12', colors.cap, { shade: [shadeLeft(-4, dark)] })
          : null,
        shape(even('0,-19 -21,-16 -22,-8 0,-10'), colors.gold, { shade: [shadeLeft(-10, colors.goldDark)] }),
        back ? null : shape(oval(0, -19, 5, 6), colors.gold, { shade: [[oval(0, -19, 2.6), jade]] }),
      ];
    },
  },
  turban: {
    over: ({ cap, ...colors }, back) => {
      const dark = mix(cap, ink, 0.3);
      return [
        back ? hairTop({ cap, ...colors }, back) : null,
        shape(even('0,-40 -14,-36 -24,-20 -21,-6* 0,-12'), cap, {
          shade: [shadeLeft(-9, dark)],
          lines: [['M-24 -12Q-4 -26 20 -30M24 -12Q4 -22 -20 -28M-22 -20Q0 -36 20 -34', dark, 1.8]],
        }),
        back ? shape('-4,-12 4,-12 8,8 10,22* 2,14 -6,24* -7,6', cap, { shade: [shadeLeft(0, dark)] }) : null,
      ];
    },
  },
  feathers: {
    behind: (colors) =>
      [-12, 0, 12].map((x, index) =>
        shape(
          `${x * 0.5 - 4},-20 ${x - 5},-46 ${x * 1.8},-66* ${x + 5},-46 ${x * 0.5 + 4},-20`,
          index === 1 ? colors.goldLight : colors.plume,
        ),
      ),
    over: (colors, back) => [hairTop(colors, back), headband(colors.band)],
  },
  straw: {
    over: (colors, back) => {
      const dark = mix(gold, lacquer, 0.3);
      return [
        hairTop(colors, back),
        shape(even('0,-45* -18,-26 -42,-9* 0,-6'), mix(gold, paper, 0.3), {
          shade: [shadeLeft(-10, dark)],
          lines: [['M0 -46L-26 -4M0 -46L-9 -4M0 -46L9 -4M0 -46L26 -4', dark, 1.3]],
        }),
      ];
    },
  },
  bun: {
    over: (colors, back) => [hairTop(colors, back), topknot(colors), shape('-9,-27* -8,-32 8,-32 9,-27*', colors.red)],
  },
  loops: {
    behind: ({ hair }) => pair((side) => line(oval(9 * side, -39, 6.5, 12), hair, 6.4)),
    over: (colors, back) => [ladysHair(colors, back), ...hairpins(colors, -28)],
  },
  knot: {
    behind: ({ hair, hairLight }) => [
      shape(even('0,-50 -13,-46 -15,-34 -8,-25 0,-24'), hair, { shade: [['-8,-43 0,-46 7,-42 0,-41', hairLight]] }),
    ],
    over: (colors, back) => [ladysHair(colors, back), ...hairpins(colors, -29)],
  },
  ponytail: {
    behind: ({ hair }, back) => (back ? [] : [shape('8,-30 24,-38 36,-22 36,6 42,26* 28,18 26,-6 16,-20', hair)]),
    over: (colors, back) => [
      hairTop(colors, back),
      shape('-6,-32* 0,-37 6,-32* 5,-26 -5,-26', colors.red),
      back
        ? shape('-6,-28 6,-28 12,0 9,34 0,54* -9,34 -12,0', colors.hair, {
            shade: [['-3,-20 2,-20 3,30 -2,30', colors.hairLight]],
          })
        : line(wave('-21,-13 0,-18 21,-13'), colors.gold, 2.8),
    ],
  },
  twinBuns: {
    behind: ({ hair }) => pair((side) => shape(oval(16 * side, -27, 9.5), hair)),
    over: (colors, back) => [
      hairTop(colors, back),
      ...pair((side) => line(`M${8 * side} -25L${20 * side} -18`, colors.red, 3.2)),
    ],
  },
};
