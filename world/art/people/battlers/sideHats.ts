/** Helmets, caps and hair seen from the side. */
import { mix } from '../../../../src/engine/theme/mix';
import { theme } from '../../../../src/engine/theme/theme';
import { curve, oval } from '../../places/paint/paths';
import { type FigurePart, line, shape, wave } from './drawing';
import type { Colors, Hat } from './Wear';

const { paper, ink, lacquer, gold, jade } = theme.color;
const inner = { inner: true } as const;
const flat = { soft: true, inner: true } as const;

const BRIM = '-23,-5 -22,-12 2,-14 22,-15 25,-8 2,-6';
const BRIM_SHADE = '-24,-3 -9,-6 -9,-16 -26,-14';

const brim = ({ trim, goldDark }: Colors, path = BRIM, color = trim) =>
  shape(path, color, { shade: [[BRIM_SHADE, goldDark]] });

/** Plates that protect the neck. */
const neckGuard = ({ plate, ironDark, trim }: Colors): FigurePart =>
  shape('-21,-8* -25,6 -28,20* -14,23 -6,18* -8,6 -8,-6*', plate, {
    shade: [['-30,-10 -17,-8 -18,24 -32,24', ironDark]],
    lines: [
      ['M-32 2Q-14 6 0 0M-32 9Q-14 13 0 7M-32 16Q-14 20 0 14', ironDark, 1.3],
      ['M-30 20Q-14 24 0 17', trim, 2.4],
    ],
  });

const cheekGuard = ({ plate, ironDark, trim }: Colors): FigurePart =>
  shape('-13,-7* -3,-7* -5,4 -1,14 -4,20* -12,12', plate, {
    shade: [['-14,-8 -9,-8 -8,20 -16,20', ironDark]],
    lines: [[wave('-3,-7 -5,4 -1,14 -4,20'), trim, 2.4]],
  });

const bowl = ({ plate, ironDark, ironLight }: Colors, path: string): FigurePart =>
  shape(path, plate, {
    shade: [
      ['-25,-4 -9,-6 -9,-30 0,-40 -28,-36', ironDark],
      ['8,-33 17,-24 18,-10 13,-10 12,-22', ironLight],
    ],
  });

const hairTop = ({ hair, hairLight }: Colors): FigurePart =>
  shape('-13,2* -20,-2 -22,-14 -12,-27 4,-29 17,-21 20,-9* 13,-14 4,-15 -4,-12 -7,-5* -10,-8', hair, {
    shade: [['-10,-22 2,-26 14,-20 4,-20', hairLight]],
  });

const topknot = ({ hair, hairLight }: Colors): FigurePart =>
  shape('-9,-26 -14,-34 -8,-43 2,-42 6,-34 3,-27', hair, { shade: [['-8,-37 -2,-40 3,-36 -2,-35', hairLight]] });

const headband = (color: string): FigurePart =>
  shape('-21,-6 -22,-13 -6,-18 10,-19 21,-16 21,-10 8,-13 -8,-11', color, {
    shade: [['-24,-3 -10,-8 -9,-20 -26,-14', mix(color, ink, 0.32)]],
  });

/** Hair parted over the forehead, as women wear it. */
const partedHair = ({ hair, hairLight }: Colors): FigurePart[] => [
  shape('-12,8* -19,4 -23,-12 -13,-27 4,-29 17,-22 21,-8 19,4* 17,-6 11,-14 3,-10 -4,-4 -7,8*', hair, {
    shade: [['-12,-20 1,-26 13,-20 2,-19', hairLight]],
  }),
];

const hairpin = ({ red, goldLight }: Colors): FigurePart[] => [
  line('M-12 -24L-26 -30', gold, 2.4),
  shape(oval(-12, -23, 4.6), red, { edge: 1.1 }),
  shape(oval(-12, -23, 1.7), goldLight, flat),
];

const loop = (hair: string, x: number, y: number, width: number, height: number) =>
  line(oval(x, y, width, height), hair, 6.4, {});

interface HatParts {
  /** Parts that lie behind the head. */
  behind?: (colors: Colors) => FigurePart[];
  over: (colors: Colors) => FigurePart[];
  /** True when it covers the ears. */
  closed?: boolean;
}

const napeHair = ({ hair }: Colors): FigurePart[] => [shape('-16,-14 -23,0 -22,16 -12,22 -4,14', hair)];

export const longHair = ({ hair, hairLight }: Colors): FigurePart[] => [
  shape('-8,-18 -22,-12 -27,10 -30,40 -33,66* -22,62 -12,66* -8,36 -4,10', hair, {
    shade: [['-20,-4 -23,20 -27,58 -21,50 -16,16', hairLight]],
  }),
];

const feathersOf = (length: number): [FigurePart, FigurePart][] =>
  [0, 1].map((second) => {
    const path = curve(
      [
        [2 - second * 6, -34],
        [-7 - second * 8, -50 + second * 4],
        [-24 - second * 10, -55 + second * 8],
        [-42 - second * 7, -50 + second * 13],
        [-50 - second * 2, length + second * 21],
      ],
      true,
    );
    const { color } = theme;
    return [
      line(path, second ? color.gold : color.seal, 3.4),
      line(path, second ? color.goldLight : color.gold, 1.1, inner),
    ];
  });

export const sideHats: Readonly<Record<Hat, HatParts>> = {
  cone: {
    closed: true,
    over: (colors) => [
      neckGuard(colors),
      shape('-3,-44* -14,-50 -20,-40 -17,-30* -10,-36 -1,-40*', colors.plume, {
        shade: [['-4,-43 -14,-45 -17,-30 -9,-37', mix(colors.plume, ink, 0.32)]],
      }),
      bowl(colors, '-22,-6* -21,-20 -11,-34 0,-45* 9,-34 19,-22 22,-9* 2,-9'),
      brim(colors),
    ],
  },
  round: {
    closed: true,
    over: (colors) => [
      neckGuard(colors),
      cheekGuard(colors),
      bowl(colors, '-22,-6* -23,-20 -13,-33 2,-36 16,-30 22,-18 22,-9* 2,-9'),
      shape('-19,-26* -10,-38 3,-42 15,-36 19,-26* 10,-32 2,-34 -10,-31', colors.plume, {
        shade: [['-20,-25 -8,-32 2,-35 2,-38 -20,-36', mix(colors.plume, ink, 0.34)]],
      }),
      brim(colors, '-36,0* -22,-13 2,-17 22,-17 38,-4* 24,-8 2,-9 -20,-6'),
      shape('8,-16* 12,-22 16,-16* 12,-9', colors.trimLight),
    ],
  },
  plume: {
    closed: true,
    behind: ({ plume }) => [
      shape('-2,-40 -16,-48 -36,-40 -48,-20 -46,4 -54,16* -40,14 -34,-2 -30,-20 -16,-30', plume, {
        shade: [['-8,-34 -26,-32 -38,-14 -38,6 -54,18 -30,2 -24,-18', mix(plume, ink, 0.34)]],
      }),
    ],
    over: (colors) => [
      neckGuard(colors),
      cheekGuard(colors),
      bowl(colors, '-22,-6* -22,-20 -11,-33 1,-39 13,-31 21,-20 23,-9* 2,-9'),
      shape('-3,-38* -2,-48 2,-48 4,-38*', colors.trimLight),
      brim(colors, '-23,-5 -22,-12 2,-14 20,-15 32,-8* 20,-6 2,-6'),
    ],
  },
  wing: {
    closed: true,
    behind: () => feathersOf(-46).flat(),
    over: (colors) => [
      neckGuard(colors),
      cheekGuard(colors),
      bowl(colors, '-22,-6* -22,-20 -12,-33 1,-38 14,-32 21,-20 22,-9* 2,-9'),
      shape('0,-14* -2,-26 3,-36 9,-48* 14,-36 21,-28 21,-15* 12,-20', colors.gold, {
        shade: [['0,-12 -3,-28 5,-40 9,-50 8,-28 11,-18', colors.goldDark]],
      }),
      shape(oval(11, -25, 3.4, 4.4), colors.red, inner),
      shape('-8,-10* -14,-18 -30,-30* -29,-20 -34,-18* -28,-11 -30,-6* -18,-5', colors.gold, {
        shade: [['-8,-9 -20,-13 -34,-19 -30,-4 -14,-3', colors.goldDark]],
      }),
      brim(colors, BRIM, colors.gold),
    ],
  },
  wrap: {
    behind: ({ hair, hairLight }) => [
      shape('-14,-12 -26,-8 -34,6 -33,24 -38,38* -27,32 -22,14 -14,6', hair, {
        shade: [['-18,-4 -26,2 -28,20 -36,40 -22,20', hairLight]],
      }),
    ],
    over: (colors) => [
      hairTop(colors),
      topknot(colors),
      shape('-20,-8 -30,-12 -44,-4 -48,6* -38,4 -30,-2 -40,10 -40,18* -30,10 -20,-2', colors.cap, {
        shade: [['-20,-4 -30,-4 -42,14 -38,20 -20,2', mix(colors.cap, ink, 0.32)]],
      }),
      headband(colors.cap),
    ],
  },
  scholar: {
    behind: napeHair,
    over: (colors) => {
      const dark = mix(colors.cap, ink, 0.36);
      return [
        hairTop(colors),
        shape('-18,-12 -30,-4 -34,16 -40,34* -30,36* -24,16 -16,-4', colors.cap, {
          shade: [['-20,-6 -28,6 -34,34 -26,36 -18,0', dark]],
        }),
        shape('-20,-12* -26,-28 -27,-46* -16,-50 -6,-43 6,-47 14,-42* 18,-28 20,-16* 4,-18', colors.cap, {
          shade: [
            ['-30,-10 -12,-14 -11,-30 -8,-44 -32,-54', dark],
            ['2,-48 9,-40 11,-18 7,-18 4,-34', dark],
          ],
          lines: [[wave('-27,-42 -14,-41 -6,-38 6,-41 16,-37'), colors.trim, 2.4]],
        }),
        shape('-22,-9 -22,-18 2,-22 20,-21 21,-13 2,-14', colors.trimLight, {
          shade: [['-24,-6 -10,-11 -9,-24 -26,-20', colors.trim]],
        }),
        shape(oval(13, -17, 3, 3.4), jade, { inner: true, edge: 1.2 }),
      ];
    },
  },
  official: {
    behind: napeHair,
    over: (colors) => {
      const dark = mix(colors.cap, ink, 0.4);
      return [
        hairTop(colors),
        shape('-21,-12* -25,-30 -20,-52* -4,-56 3,-50 2,-38* 12,-37 17,-30 20,-16* 2,-18', colors.cap, {
          shade: [['-30,-10 -11,-14 -11,-58 -30,-56', dark]],
          lines: [['M-14 -54L-13 -16M-5 -56L-4 -18M2 -38L6 -18', colors.trim, 1.5]],
        }),
        shape('-22,-9 -22,-17 2,-21 20,-20 21,-13 2,-14', colors.gold, {
          shade: [['-24,-6 -10,-11 -9,-24 -26,-20', colors.goldDark]],
        }),
        shape(oval(13, -17, 3.2, 3.6), colors.red, { inner: true, edge: 1.2 }),
      ];
    },
  },
  beads: {
    behind: napeHair,
    over: (colors) => [
      hairTop(colors),
      shape('-18,-16* -19,-40* 12,-42* 17,-18* 2,-20', colors.cap, {
        shade: [['-30,-14 -9,-18 -9,-44 -30,-42', ink]],
      }),
      shape('-21,-11 -21,-19 2,-23 20,-22 21,-15 2,-16', colors.gold, {
        shade: [['-24,-6 -10,-11 -9,-24 -26,-20', colors.goldDark]],
      }),
      ...[-25, -19, 20, 26, 32].map((x) => line(`M${x} -46V-26`, colors.goldLight, 2.2)),
      shape('-32,-43* -28,-51* 36,-50* 38,-42* 4,-41', colors.cap, { lines: [['M-36 -43H42', colors.gold, 3]] }),
    ],
  },
  crown: {
    behind: napeHair,
    over: (colors) => [
      hairTop(colors),
      shape('-10,-27* -12,-36 -4,-43 5,-40 6,-28*', colors.hair),
      line('M-22 -33L18 -31', colors.goldLight, 2.8),
      shape('-13,-26* -15,-36 -11,-47 -1,-50 8,-44 11,-35 9,-26*', colors.gold, {
        shade: [
          ['-16,-25 -6,-26 -6,-52 -18,-50', colors.goldDark],
          ['3,-48 8,-43 9,-30 5,-30', colors.goldLight],
        ],
        lines: [['M-3 -52Q-5 -38 -3 -24M3 -52Q5 -38 3 -24', colors.goldDark, 1.6]],
      }),
      shape(oval(0, -33, 2.6, 3.4), colors.red, { inner: true, edge: 1 }),
    ],
  },
  softcap: {
    behind: napeHair,
    over: (colors) => {
      const dark = mix(colors.cap, ink, 0.34);
      return [
        shape('-16,-12 -26,-4 -32,14 -38,30* -24,26 -18,8', colors.cap, {
          shade: [['-18,-4 -26,6 -36,30 -20,10', dark]],
        }),
        shape('-21,-8* -27,-22 -22,-38 -6,-44 8,-42 18,-32 21,-13* 4,-16', colors.cap, {
          shade: [['-28,-6 -11,-11 -13,-28 -4,-46 -30,-44', dark]],
          lines: [[wave('-20,-32 -6,-30 6,-40'), dark, 1.8]],
        }),
        shape('-22,-5 -22,-14 2,-19 21,-18 22,-10 2,-11', colors.gold, {
          shade: [['-24,-3 -10,-8 -9,-20 -26,-16', colors.goldDark]],
        }),
        shape(oval(12, -20, 5, 6), colors.gold, { shade: [[oval(13, -21, 2.6), jade]] }),
      ];
    },
  },
  turban: {
    behind: napeHair,
    over: ({ cap }) => {
      const dark = mix(cap, ink, 0.3);
      return [
        shape('-18,-10 -30,-6 -36,8 -40,20* -30,18 -24,8 -16,0', cap, { shade: [['-20,-4 -30,2 -38,20 -20,8', dark]] }),
        shape('-21,-6* -25,-20 -17,-34 0,-39 15,-32 22,-18 21,-10* 4,-13', cap, {
          shade: [['-28,-4 -11,-9 -13,-26 -4,-42 -30,-40', dark]],
          lines: [[`${'M-24 -14Q0 -30 20 -26M-20 -26Q0 -34 12 -34M-22 -7Q0 -20 22 -16'}`, dark, 1.8]],
        }),
      ];
    },
  },
  feathers: {
    behind: (colors) => [
      ...napeHair(colors),
      ...[-34, -18, -2].map((angle, index) => {
        const lean = Math.sin((angle * Math.PI) / 180) * 34;
        const color = index % 2 ? colors.goldLight : colors.plume;
        return shape(
          `${lean * 0.2 - 4},-20 ${lean - 5},-44 ${lean * 1.4},-64* ${lean + 5},-44 ${lean * 0.2 + 5},-20`,
          color,
        );
      }),
    ],
    over: (colors) => [hairTop(colors), headband(colors.band), shape(oval(12, -15, 3.4), colors.gold, { edge: 1.2 })],
  },
  straw: {
    behind: napeHair,
    over: (colors) => [
      hairTop(colors),
      shape('-40,-8* -20,-24 -2,-44* 18,-26 40,-12* 20,-8 0,-9 -20,-5', mix(gold, paper, 0.3), {
        shade: [['-44,-4 -10,-10 -12,-28 -2,-46 -44,-40', mix(gold, lacquer, 0.24)]],
        lines: [['M-2 -46L-26 -4M-2 -46L-8 -4M-2 -46L12 -4M-2 -46L28 -6', mix(gold, lacquer, 0.36), 1.3]],
      }),
    ],
  },
  bun: {
    behind: napeHair,
    over: (colors) => [hairTop(colors), topknot(colors), shape('-10,-26* -9,-31 3,-32 5,-27*', colors.red)],
  },
  loops: {
    behind: (colors) => [...longHair(colors), loop(colors.hair, -10, -40, 6, 12), loop(colors.hair, 4, -41, 6, 12)],
    over: (colors) => [...partedHair(colors), line('M-12 -28Q-2 -33 9 -29', colors.gold, 4), ...hairpin(colors)],
  },
  knot: {
    behind: longHair,
    over: (colors) => [
      ...partedHair(colors),
      shape('-13,-24 -20,-38 -8,-48 6,-44 8,-32 2,-25', colors.hair, {
        shade: [['-14,-38 -6,-44 4,-40 -4,-38', colors.hairLight]],
      }),
      ...hairpin(colors),
    ],
  },
  ponytail: {
    behind: ({ hair, hairLight }) => [
      shape('-8,-28 -22,-38 -38,-28 -44,-4 -42,22 -50,44* -32,30 -28,6 -24,-10 -12,-18', hair, {
        shade: [['-16,-28 -30,-24 -36,0 -36,24 -30,2 -24,-16', hairLight]],
      }),
    ],
    over: (colors) => [
      ...partedHair(colors),
      shape('-14,-30* -8,-34 -4,-26* -10,-21', colors.red),
      line(wave('-6,-22 8,-20 20,-14'), colors.gold, 2.8),
      shape(oval(17, -14, 2.8, 3.4), colors.red, { inner: true, edge: 1 }),
    ],
  },
  twinBuns: {
    behind: ({ hair }) => [shape(oval(10, -28, 8), hair), shape('-16,-14 -23,0 -24,18 -14,24 -4,14', hair)],
    over: (colors) => [
      ...partedHair(colors),
      shape(oval(-12, -28, 10), colors.hair, { shade: [['-18,-32 -12,-36 -6,-32 -12,-31', colors.hairLight]] }),
      line('M-20 -21Q-12 -16 -4 -21', colors.red, 3.4),
    ],
  },
};
