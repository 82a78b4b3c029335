/** The animals of the village: each turned to the right, the feet at 0, 0. */
import { mix } from '../../../../src/engine/theme/mix';
import { theme } from '../../../../src/engine/theme/theme';
import { oval } from '../../places/paint/paths';
import { line, type Part, type Path, shape, wave } from '../battlers/drawing';
import { gait, sway, visit } from './keys';
import type { Puppet } from './Puppet';

const { paper, paperDeep, paperLine, ink, inkSoft, lacquer, lacquerLight, gold, goldLight, seal, jade, night, mist } =
  theme.color;

const thin = { edge: 1 } as const;
const dot = (x: number, y: number, radius = 1.6) => shape(oval(x, y, radius), ink, { soft: true, inner: true });
const tone = (path: Path, color: string) => ({ ...thin, shade: [[path, color]] as const });

const orange = mix(gold, lacquerLight, 0.3);
const beak = mix(gold, seal, 0.2);

/* ---- sheep ---- */

const wool = mix(paper, mist, 0.2);
const woolShade = mix(wool, inkSoft, 0.28);
const muzzle = mix(lacquerLight, ink, 0.2);

const puff = (centres: readonly (readonly [x: number, y: number, radius: number])[], shade: Path): Part => [
  ...centres.map(([x, y, radius]) => shape(oval(x, y, radius), wool, { soft: true })),
  shape(shade, woolShade, { soft: true, inner: true, alpha: 0.7 }),
];

const hoofed = (color: string): Part =>
  shape('M-3.4 -3L3.4 -3L2.8 15L-2.8 15Z', color, { ...thin, shade: [['M-5 11H5V17H-5Z', ink]] });

export const sheep: Puppet = {
  pictures: {
    body: [
      puff(
        [
          [-20, -2, 12],
          [-8, -9, 13],
          [7, -10, 13],
          [19, -3, 12],
          [-14, 7, 12],
          [2, 8, 13],
          [15, 7, 11],
        ],
        '-30,6 -10,10 12,10 27,4 20,17 0,20 -22,17',
      ),
      line(wave('-16,-6 -10,-10 -5,-5'), woolShade, 1.6, { inner: true }),
      line(wave('1,-8 8,-12 13,-6'), woolShade, 1.6, { inner: true }),
      line(wave('-4,3 3,0 8,5'), woolShade, 1.6, { inner: true }),
    ],
    head: [
      shape(
        '-8,-2 -2,-9 8,-6 17,4 17,10 9,12 0,8 -8,6',
        muzzle,
        tone('-8,4 4,7 17,9 10,14 -6,10', mix(muzzle, ink, 0.4)),
      ),
      shape('-2,-4 -12,-3 -16,3* -6,4', muzzle, thin),
      puff(
        [
          [-2, -8, 6],
          [4, -10, 5.4],
        ],
        '-6,-6 2,-5 8,-7 4,-4',
      ),
      dot(7, 0, 1.8),
      line('M13 8Q15 9 16 7', paperLine, 1, { inner: true }),
    ],
    tail: shape(oval(-3, 3, 5, 6.4), wool),
    leg: hoofed(muzzle),
    farLeg: hoofed(mix(muzzle, ink, 0.4)),
  },
  parts: [
    { name: 'trunk', y: -29 },
    { name: 'farHind', parent: 'trunk', picture: 'farLeg', x: -11, y: 13 },
    { name: 'farFore', parent: 'trunk', picture: 'farLeg', x: 17, y: 13 },
    { name: 'tail', parent: 'trunk', x: -31, y: -2 },
    { name: 'nearHind', parent: 'trunk', picture: 'leg', x: -18, y: 14 },
    { name: 'nearFore', parent: 'trunk', picture: 'leg', x: 11, y: 14 },
    { name: 'body', parent: 'trunk' },
    { name: 'head', parent: 'trunk', x: 26, y: -9 },
  ],
  animations: {
    stand: {
      ms: 2400,
      tracks: {
        body: { scaleY: sway(2400, 1, 1.03) },
        head: { rotation: sway(2400, 0, -7) },
        tail: { rotation: sway(2400, -8, 14, 4) },
      },
    },
    walk: {
      ms: 1200,
      tracks: { ...gait(1200, 20), trunk: { y: sway(1200, 0, -1.6, 4) }, head: { rotation: sway(1200, 2, -4, 2) } },
    },
    graze: {
      ms: 2600,
      tracks: { head: { rotation: sway(2600, 58, 68, 4), y: [[0, 12]] }, tail: { rotation: sway(2600, -6, 12, 3) } },
    },
  },
};

/* ---- dog ---- */

const dogLeg = (color: string): Part => shape('-4,-4 4,-4 3,8 3.4,15 8,18* -3,18* -3,8', color, thin);

export const dog: Puppet = {
  pictures: {
    tail: shape(
      '-2,2* -8,-4 -13,-15 -5,-20 -1,-14 -6,-12 -2,-5 4,-1*',
      orange,
      tone('-12,-8 -6,-6 0,2 -10,2', mix(orange, ink, 0.3)),
    ),
    body: shape('-25,-8 -14,-12 6,-11 20,-14 27,-6 22,7 6,9 -8,6 -20,9 -27,2', orange, {
      ...thin,
      shade: [['-28,3 -8,3 8,5 28,-2 24,12 -26,12', mix(orange, paper, 0.55)]],
    }),
    head: [
      shape(
        '-11,3 -12,-9 -4,-16 7,-14 12,-6 22,-3 23,3 12,7 0,9',
        orange,
        tone('-10,4 4,3 24,0 20,10 -8,12', mix(orange, paper, 0.55)),
      ),
      shape('-8,-10* -12,-23* -1,-15*', mix(orange, ink, 0.24), thin),
      shape('1,-14* 2,-24* 9,-12*', orange, thin),
      dot(7, -5),
      dot(22, -2, 2.3),
      line('M21 3Q16 5 12 3', ink, 1.1, { inner: true }),
    ],
    tongue: shape('-2,0* 3,0* 3,6 0,8 -2,5', mix(seal, paper, 0.3), thin),
    leg: dogLeg(orange),
    farLeg: dogLeg(mix(orange, ink, 0.34)),
  },
  parts: [
    { name: 'trunk', y: -24 },
    { name: 'farHind', parent: 'trunk', picture: 'farLeg', x: -12, y: 5 },
    { name: 'farFore', parent: 'trunk', picture: 'farLeg', x: 20, y: 5 },
    { name: 'tail', parent: 'trunk', x: -23, y: -6 },
    { name: 'nearHind', parent: 'trunk', picture: 'leg', x: -20, y: 6 },
    { name: 'nearFore', parent: 'trunk', picture: 'leg', x: 13, y: 6 },
    { name: 'body', parent: 'trunk' },
    { name: 'tongue', parent: 'head', x: 15, y: 5 },
    { name: 'head', parent: 'trunk', x: 24, y: -15 },
  ],
  animations: {
    wag: {
      ms: 3200,
      tracks: {
        tail: { rotation: sway(3200, -16, 24, 10) },
        head: { rotation: visit(0, -16, 1200, 1400, 2400, 2700) },
        tongue: { scaleY: sway(3200, 0.8, 1.15, 8) },
        trunk: { y: sway(3200, 0, -0.8, 8) },
      },
    },
  },
};

/* ---- cat ---- */

const cream = mix(paper, gold, 0.16);
const patch = mix(orange, ink, 0.1);

export const cat: Puppet = {
  pictures: {
    tail: shape(
      '2,2* -8,0 -20,-4 -25,-14 -20,-17 -16,-9 -6,-7 4,-5*',
      patch,
      tone('-28,-12 -20,-20 -16,-14 -22,-8', cream),
    ),
    body: shape('-17,0* -20,-14 -10,-28 4,-33 13,-28 14,-12 17,0*', cream, {
      ...thin,
      shade: [
        ['-22,-2 -22,-20 -8,-30 -2,-18 -8,-6', patch],
        ['6,-2 12,-16 16,-2', mix(cream, inkSoft, 0.2)],
      ],
      lines: [['M6 0V-11M12 0V-9', ink, 1]],
    }),
    head: [
      shape('-12,3 -13,-8 -6,-14 6,-14 13,-7 12,3 5,9 -5,9', cream, {
        ...thin,
        shade: [['-14,-4 -14,-16 -2,-16 -5,-6', patch]],
      }),
      shape('-12,-8* -13,-21* -3,-14*', patch, thin),
      shape('3,-14* 12,-21* 12,-8*', cream, thin),
      dot(-3, -2),
      dot(7, -2),
      shape('M0.6 2L3.6 2L2 4Z', seal, { soft: true, inner: true }),
      line('M2 4Q0 7 -2 5.4M2 4Q4 7 6 5.4M-6 3L-14 2M-6 5L-13 7M9 3L17 2M9 5L16 7', inkSoft, 0.9, { inner: true }),
    ],
    paw: shape('-3.6,-2 3.6,-2 4,10 5,15 0,17 -5,15 -4,10', cream, thin),
  },
  parts: [
    { name: 'tail', x: -14, y: -3 },
    { name: 'body' },
    { name: 'head', x: 7, y: -34 },
    { name: 'paw', x: 9, y: -17 },
  ],
  animations: {
    look: {
      ms: 3000,
      tracks: {
        tail: { rotation: sway(3000, -8, 18, 3) },
        head: { rotation: visit(0, 12, 700, 1000, 1900, 2300) },
        body: { scaleY: sway(3000, 1, 1.025, 2) },
      },
    },
    wash: {
      ms: 2800,
      tracks: {
        tail: { rotation: sway(2800, -8, 10, 2) },
        paw: {
          rotation: [
            [0, 0],
            [400, -128],
            [800, -150],
            [1100, -126],
            [1400, -150],
            [1700, -126],
            [2000, -150],
            [2500, 0],
            [2800, 0],
          ],
        },
        head: { rotation: visit(0, 14, 100, 500, 2100, 2500) },
      },
    },
  },
};

/* ---- rooster ---- */

const birdLeg = line('M0 0V11M0 11L6 13M0 11L-4 13M0 11L3 15', beak, 2, {});

export const rooster: Puppet = {
  pictures: {
    tail: [
      shape('4,4* -10,0 -18,-16 -12,-28* -6,-18 2,-6', mix(jade, ink, 0.35), thin),
      shape('4,6* -16,6 -28,-6 -27,-20* -18,-8 -2,-2', mix(night, jade, 0.3), thin),
      shape('4,8* -14,12 -28,6 -32,-6* -20,3 0,2', mix(jade, ink, 0.2), thin),
    ],
    body: shape('-18,-4 -10,-9 4,-8 12,-18 18,-14 17,0 8,11 -6,12 -16,6', mix(seal, lacquerLight, 0.4), {
      ...thin,
      shade: [
        ['8,-22 20,-18 20,-2 10,0 6,-8', orange],
        ['-18,4 0,7 16,2 8,16 -14,14', mix(seal, ink, 0.5)],
      ],
    }),
    wing: shape('8,-4 -4,-6 -17,0 -20,6* -6,8 7,4', orange, { ...thin, lines: [['M-14 2L2 2M-12 5L0 5', lacquer, 1]] }),
    head: [
      shape('-5,-10 -4,-17* 0,-12 2,-18* 5,-12 9,-16* 8,-8', seal, thin),
      shape('-8,6 -7,-6 0,-11 8,-7 8,1 4,8', orange, thin),
      shape('7,-5* 16,-1* 7,2*', beak, thin),
      shape('6,3 9,7 6,12 3,7', seal, thin),
      dot(3, -4, 1.5),
    ],
    leg: birdLeg,
  },
  parts: [
    { name: 'bird', y: -25 },
    { name: 'tail', parent: 'bird', x: -13, y: -3 },
    { name: 'farFore', parent: 'bird', picture: 'leg', x: 4, y: 10 },
    { name: 'nearFore', parent: 'bird', picture: 'leg', x: -3, y: 11 },
    { name: 'body', parent: 'bird' },
    { name: 'head', parent: 'bird', x: 15, y: -18 },
    { name: 'wing', parent: 'bird', x: 1, y: -1 },
  ],
  animations: {
    peck: {
      ms: 2400,
      tracks: {
        bird: {
          rotation: [
            [0, 0],
            [300, 26],
            [1700, 26],
            [2100, 0],
            [2400, 0],
          ],
        },
        head: {
          rotation: [
            [0, 0],
            [300, 30],
            [500, 62],
            [700, 30],
            [900, 62],
            [1100, 30],
            [1300, 62],
            [1700, 30],
            [2100, 0],
            [2400, 0],
          ],
        },
        nearFore: {
          rotation: [
            [0, 0],
            [300, -26],
            [1700, -26],
            [2100, 0],
            [2400, 0],
          ],
        },
        farFore: {
          rotation: [
            [0, 0],
            [300, -26],
            [1700, -26],
            [2100, 0],
            [2400, 0],
          ],
        },
      },
    },
    crow: {
      ms: 2600,
      tracks: {
        bird: { rotation: visit(0, -16, 300, 700, 1900, 2300) },
        nearFore: { rotation: visit(0, 16, 300, 700, 1900, 2300) },
        farFore: { rotation: visit(0, 16, 300, 700, 1900, 2300) },
        head: { rotation: visit(0, -30, 300, 700, 1900, 2300) },
        wing: {
          rotation: [
            [0, 0],
            [700, 0],
            [850, 34],
            [1000, 0],
            [1150, 34],
            [1300, 0],
            [1450, 34],
            [1600, 0],
            [2600, 0],
          ],
        },
        tail: { rotation: visit(0, 14, 300, 700, 1900, 2300) },
      },
    },
    strut: {
      ms: 1600,
      tracks: {
        nearFore: { rotation: sway(1600, -26, 26, 2) },
        farFore: { rotation: sway(1600, 26, -26, 2) },
        head: { x: sway(1600, -2, 4, 4) },
        bird: { y: sway(1600, 0, -1.5, 4) },
      },
    },
  },
};

/* ---- pigeon ---- */

const dove = mix(mist, night, 0.22);

export const pigeon: Puppet = {
  pictures: {
    tail: shape('2,-3 -16,-1 -20,4* 2,4', mix(dove, ink, 0.3), thin),
    body: shape('-13,-1 -4,-8 8,-9 13,-3 9,5 -3,7', dove, tone('-12,1 2,3 13,-1 6,10 -10,8', mix(dove, paper, 0.5))),
    wing: shape('7,-3 -2,-5 -14,0 -17,4* -4,5 6,2', mix(dove, ink, 0.16), {
      ...thin,
      lines: [['M-9 -4L-7 6M-4 -6L-2 6', ink, 1.4]],
    }),
    head: [
      shape('-5,7 -5,-3 0,-7 6,-4 6,1 3,7', mix(jade, dove, 0.5), tone('-6,-8 8,-8 7,-1 -5,-1', dove)),
      shape('5,-3* 11,0* 5,1*', beak, thin),
      dot(2.4, -2.6, 1.2),
    ],
    leg: line('M0 0V6M0 6L4 7M0 6L-3 7', mix(seal, paper, 0.2), 1.5, {}),
  },
  parts: [
    { name: 'bird', y: -13 },
    { name: 'tail', parent: 'bird', x: -9, y: 0 },
    { name: 'farFore', parent: 'bird', picture: 'leg', x: 3, y: 5 },
    { name: 'nearFore', parent: 'bird', picture: 'leg', x: -1, y: 6 },
    { name: 'body', parent: 'bird' },
    { name: 'head', parent: 'bird', x: 10, y: -9 },
    { name: 'wing', parent: 'bird', x: 1, y: -1 },
  ],
  animations: {
    peck: {
      ms: 1800,
      tracks: {
        bird: { rotation: sway(1800, 0, 24, 3) },
        head: { rotation: sway(1800, 0, 34, 3) },
        nearFore: { rotation: sway(1800, 0, -24, 3) },
        farFore: { rotation: sway(1800, 0, -24, 3) },
      },
    },
    flutter: {
      ms: 2000,
      tracks: {
        bird: {
          y: [
            [0, 0],
            [500, -34],
            [1300, -38],
            [2000, 0],
          ],
        },
        wing: { rotation: sway(2000, 0, 100, 10), scaleY: sway(2000, 1, 1.7, 5) },
        nearFore: { rotation: sway(2000, 0, 46) },
        farFore: { rotation: sway(2000, 0, 46) },
      },
    },
    walk: {
      ms: 1600,
      tracks: {
        nearFore: { rotation: sway(1600, -28, 28, 4) },
        farFore: { rotation: sway(1600, 28, -28, 4) },
        head: { x: sway(1600, -2, 3, 8) },
      },
    },
  },
};

/* ---- squirrel ---- */

const russet = mix(mix(seal, gold, 0.4), lacquerLight, 0.3);

export const squirrel: Puppet = {
  pictures: {
    tail: shape('3,0* -9,-2 -18,-14 -16,-30 -6,-38 4,-32 2,-26 -6,-26 -7,-16 1,-8', russet, {
      ...thin,
      shade: [['-14,-12 -12,-28 -4,-34 2,-30 -8,-26 -8,-14', mix(russet, paperDeep, 0.4)]],
    }),
    body: shape(
      '-9,0* -12,-10 -4,-20 6,-20 9,-10 9,0*',
      russet,
      tone('2,-18 9,-18 12,-2 3,-2', mix(paper, goldLight, 0.2)),
    ),
    head: [
      shape('-8,2 -8,-7 0,-11 9,-5 12,0 6,5 -2,6', russet, tone('0,2 12,-1 8,8 -2,8', paper)),
      shape('-6,-7* -6,-17* 1,-10*', russet, thin),
      dot(4, -3, 1.7),
      dot(11.4, -0.6, 1.2),
    ],
    arm: [
      shape('-2.6,-2 2.6,-2 9,5 7,8 0,5', russet, thin),
      shape(oval(9.6, 5, 3.4, 4), lacquerLight, tone('M5 0H14V3.6H5Z', lacquer)),
    ],
  },
  parts: [
    { name: 'tail', x: -7, y: -2 },
    { name: 'body' },
    { name: 'head', x: 4, y: -23 },
    { name: 'arm', x: 3, y: -14 },
  ],
  animations: {
    nibble: {
      ms: 2000,
      tracks: {
        arm: { rotation: sway(2000, -34, -24, 10) },
        head: { rotation: sway(2000, 8, 13, 10) },
        tail: { rotation: sway(2000, -3, 6, 2) },
      },
    },
    look: {
      ms: 2400,
      tracks: {
        head: {
          rotation: [
            [0, 0],
            [300, -22],
            [900, -22],
            [1200, 14],
            [1900, 14],
            [2400, 0],
          ],
        },
        tail: { rotation: sway(2400, 0, 14, 4) },
      },
    },
  },
};
