/** The birds of the village. Each looks to the right, with its feet at 0, 0. */
import { mix } from '../../../../src/engine/theme/mix';
import { theme } from '../../../../src/engine/theme/theme';
import { line, shape } from '../battlers/drawing';
import { dot, orange, thin, tone } from './coats';
import { sway, visit } from './keys';
import type { Puppet } from './Puppet';

const { paper, ink, lacquer, lacquerLight, gold, seal, jade, night, mist } = theme.color;

const beak = mix(gold, seal, 0.2);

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
