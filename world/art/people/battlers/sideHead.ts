/** Heads of fighters seen from the side, facing right: the middle of the face lies at 0, 0. */
import { mix } from '../../../../src/engine/theme/mix';
import { theme } from '../../../../src/engine/theme/theme';
import { curve, oval } from '../../places/paint/paths';
import { type FigurePart, line, shape, wave } from './drawing';
import { limb } from './joints';
import type { Pose } from './poses';
import { longHair, sideHats } from './sideHats';
import type { Beard, Colors, Wear } from './Wear';

const { paper, ink, lacquer } = theme.color;
const inner = { inner: true } as const;
const flat = { soft: true, inner: true } as const;

const beards: Readonly<Record<Beard, (colors: Colors) => FigurePart[]>> = {
  none: () => [],
  stubble: ({ hair }) => [shape('-14,8 -8,10 0,13 7,11.6 16,10 13,18.5 5,23.5 -7,20', hair, { ...flat, alpha: 0.34 })],
  moustache: ({ hair }) => [
    line(wave('8,11.6 4,12.4 -0.5,15.6 -2,19'), hair, 2.6, inner),
    line(wave('9,11.6 13,12 16.4,15 17,18.6'), hair, 2.6, inner),
    shape('6,18* 9,17.6 11,18.4* 9.4,25 8,28* 6.4,24', hair, { edge: 1 }),
  ],
  goatee: ({ hair }) => [
    shape('4,19* 9,18.6 12,20* 10,30 6,40* 4,30', hair, { edge: 1 }),
    line(wave('8,11.6 4,12.6 0,17 -1,21'), hair, 2, inner),
    line(wave('9,11.6 13,12 16,15.4 16.6,20'), hair, 2, inner),
  ],
  short: ({ hair, hairLight }) => [
    shape('-13,4 -8,9 1,13 8,11 17,10 14,19 7,30* 0,24 -8,20', hair, {
      shade: [['0,13 3,24 7,30 8,16', hairLight]],
      edge: 1,
    }),
  ],
  bushy: ({ hair, hairLight }) => [
    shape(
      '-16,0 -9,7 0,11.4 8,9.6 18,8 24,14* 19,18 22,26* 14,26 12,35* 5,30 -2,36* -5,28 -14,30* -12,20 -20,18*',
      hair,
      {
        shade: [
          ['-6,12 -4,24 2,30 4,14', hairLight],
          ['10,12 11,22 15,24 14,11', hairLight],
        ],
        edge: 1,
      },
    ),
  ],
  long: ({ hair, hairLight }) => [
    shape('-15,0 -9,8 0,12 8,10.2 18,8 17,20 15,40 10,62 4,74* -2,60 -6,40 -10,22', hair, {
      shade: [
        ['0,14 -1,36 4,66 4,40 5,16', hairLight],
        ['11,12 11,34 8,54 13,34 15,12', hairLight],
      ],
      edge: 1,
    }),
  ],
};

function eyes({ mood }: Pose, { woman }: Wear): FigurePart[] {
  if (mood === 'pain') return [line('M-2.5 0.5L3.5 3L-2 6M17 0.5L11.5 3L16.5 6', ink, 1.9, inner)];
  if (mood === 'asleep') return [line('M-3 3Q1.5 6 6 3M10.5 3Q13.5 5.6 17 3', ink, 1.9, inner)];
  const height = woman ? 3.3 : 2.7;
  return [
    [1.5, 1],
    [13.5, 0.82],
  ].flatMap(([x, width]) => [
    shape(oval(x!, 3.6, 3.6 * width!, height), paper, flat),
    shape(oval(x! + 0.7, 3.7, 2.1 * width!, height), ink, flat),
    line(
      curve(
        [
          [x! - 4.6 * width!, 2.6],
          [x!, 0.9 - (height - 2.7)],
          [x! + 4.6 * width!, width! < 1 ? 2 : 2.4],
        ],
        true,
      ),
      ink,
      woman ? 2.2 : 1.9,
      inner,
    ),
  ]);
}

function brows({ mood }: Pose, { stern, woman, colors }: Wear): FigurePart[] {
  if (woman) return [line('M-4 -4.6Q1 -7.4 6.4 -4.6M10.8 -4.8Q14 -7 17.4 -5', colors.brow, 1.5, inner)];
  const bent = mood === 'fierce' || stern ? 2.2 : 0;
  return [
    shape(`-5,${-3.5 - bent * 0.4}* 1,-7 7.4,${-3.4 + bent * 0.5}* 1,-4.4`, colors.brow, flat),
    shape(`10.2,${-3.2 + bent * 0.5}* 14,-6.6 18.4,${-4.4 - bent * 0.3}* 14,-4`, colors.brow, flat),
  ];
}

function mouth({ mood }: Pose, { woman, colors }: Wear): FigurePart {
  if (mood === 'pain') return shape(oval(8, 15, 3.4, 2.6), lacquer, { inner: true, edge: 1 });
  if (mood === 'fierce' && !woman)
    return shape('3,13* 13,12.4* 11,17 5,17', lacquer, {
      inner: true,
      edge: 1,
      shade: [['M2 12L14 12L14 14L2 14Z', paper]],
    });
  if (woman) return shape('5.4,14.4 8.6,13.6 11.6,14.2 8.6,16.8', colors.red, flat);
  return line(wave('4,14.6 8,15.4 12,14.2'), mix(colors.red, ink, 0.45), 1.6, inner);
}

const ear = ({ skin, skinDark }: Colors): FigurePart[] => [
  shape(oval(-11.5, 5, 3.6, 5), skin, { shade: [[oval(-11.5, 5.4, 1.7, 2.8), skinDark]], soft: true }),
  line(wave('-10,0.4 -14,1 -15,6 -11.5,10'), mix(skinDark, ink, 0.5), 1.2, inner),
];

export function sideHead(wear: Wear, pose: Pose): FigurePart[] {
  const { colors, woman, eyepatch } = wear;
  const { behind, over, closed } = sideHats[wear.hat];
  return [
    ...(wear.loose && !closed ? longHair(colors) : []),
    ...(behind?.(colors) ?? []),
    shape(
      limb([
        [-3, 12, woman ? 7 : 8.5],
        [-3, 27, woman ? 7.5 : 9],
      ]),
      colors.skinDark,
    ),
    shape('-17,-12 0,-23 14,-17 19.5,-4 18.5,8 12,18 5,22.5 -6,19 -14,9', colors.skin, {
      shade: [
        ['-20,-16 -9,-6 -9,10 0,19 8,24 -20,26', colors.skinDark],
        ['-20,-26 24,-26 22,-8 4,-6 -16,-7', colors.skinDark],
      ],
    }),
    ...eyes(pose, wear),
    ...brows(pose, wear),
    line(wave('9,3 11.4,8.4 8.4,9.6'), mix(colors.skinDark, ink, 0.35), 1.4, inner),
    ...(woman ? [shape(oval(-1, 10.5, 3.4, 2), colors.red, { ...flat, alpha: 0.22 })] : []),
    ...(eyepatch ? [shape(oval(2, 3, 5.4, 4.8), ink, flat), line('M-15 -6L19 -1', ink, 1.8, inner)] : []),
    ...beards[wear.beard](colors),
    mouth(pose, wear),
    ...(closed || woman ? [] : ear(colors)),
    ...over(colors),
  ];
}
