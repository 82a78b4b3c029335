/** The animals of the village. Each looks to the right, with its feet at 0, 0. */
import { mix } from '../../../../src/engine/theme/mix';
import { theme } from '../../../../src/engine/theme/theme';
import { oval } from '../../places/paint/paths';
import { type FigurePart, line, type Path, shape, wave } from '../battlers/drawing';
import { dot, orange, thin, tone } from './coats';
import { gait, sway, visit } from './keys';
import type { Puppet } from './Puppet';

const { paper, paperDeep, paperLine, ink, inkSoft, lacquer, lacquerLight, gold, goldLight, seal, mist } = theme.color;

/* ---- sheep ---- */

const wool = mix(paper, mist, 0.2);
const woolShade = mix(wool, inkSoft, 0.28);
const muzzle = mix(lacquerLight, ink, 0.2);

const puff = (centres: readonly (readonly [x: number, y: number, radius: number])[], shade: Path): FigurePart => [
  ...centres.map(([x, y, radius]) => shape(oval(x, y, radius), wool, { soft: true })),
  shape(shade, woolShade, { soft: true, inner: true, alpha: 0.7 }),
];

const hoofed = (color: string): FigurePart =>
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

const dogLeg = (color: string): FigurePart => shape('-4,-4 4,-4 3,8 3.4,15 8,18* -3,18* -3,8', color, thin);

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
