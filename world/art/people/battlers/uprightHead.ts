/** Heads of fighters seen from the front or from behind: the middle of the face lies at 0, 0. */
import { mix } from '../../../../src/engine/theme/mix';
import { theme } from '../../../../src/engine/theme/theme';
import { curve, oval } from '../../places/paint/paths';
import { even, type FigurePart, line, shape } from './drawing';
import { limb } from './joints';
import type { Pose } from './poses';
import { pair, sided, uprightHats } from './uprightHats';
import type { Beard, Colors, Wear } from './Wear';

const { paper, ink, lacquer } = theme.color;
const inner = { inner: true } as const;
const flat = { soft: true, inner: true } as const;

const beards: Readonly<Record<Beard, (colors: Colors) => FigurePart[]>> = {
  none: () => [],
  stubble: ({ hair }) => [shape(even('0,11.4 -8,11 -17,8 -14,17 0,23'), hair, { ...flat, alpha: 0.34 })],
  moustache: ({ hair }) => [
    line('M0 11.6Q-6 11.4 -9 17.6M0 11.6Q6 11.4 9 17.6', hair, 2.6, inner),
    shape(even('0,17.6 -2.6,18.4* 0,27*'), hair, { edge: 1 }),
  ],
  goatee: ({ hair }) => [
    shape(even('0,18 -4,19* -4,30 0,40*'), hair, { edge: 1 }),
    line('M0 11.6Q-6 11.6 -9 19M0 11.6Q6 11.6 9 19', hair, 2.2, inner),
  ],
  short: ({ hair }) => [shape(even('0,11.4 -8,11 -17,5 -15,17 -6,24 0,31*'), hair, { edge: 1 })],
  bushy: ({ hair }) => [
    shape('-18,0 -9,9 0,11 9,9 18,0 25,14* 18,18 20,28* 11,27 7,36* 0,30 -7,36* -11,27 -20,28* -18,18 -25,14*', hair, {
      edge: 1,
    }),
  ],
  long: ({ hair, hairLight }) => [
    shape(even('0,11.6 -8,11 -18,2 -16,22 -12,46 -5,64 0,72*'), hair, {
      shade: [['-4,16 0,16 1,66 -4,50', hairLight]],
      edge: 1,
    }),
  ],
};

function eyes({ mood }: Pick<Pose, 'mood'>, { woman }: Wear): FigurePart[] {
  if (mood === 'pain') return [line('M-12 0.5L-5.5 3L-12 6M12 0.5L5.5 3L12 6', ink, 2, inner)];
  if (mood === 'asleep') return [line('M-12 3Q-8 6 -4 3M4 3Q8 6 12 3', ink, 2, inner)];
  const height = woman ? 3.4 : 2.9;
  return [-8, 8].flatMap((x) => [
    shape(oval(x, 3.6, 3.7, height), paper, flat),
    shape(oval(x, 3.8, 2.3, height), ink, flat),
    line(
      curve(
        [
          [x - 4.8, 2.6],
          [x, 3.3 - height],
          [x + 4.8, 2.6],
        ],
        true,
      ),
      ink,
      2,
      inner,
    ),
  ]);
}

function face(wear: Wear, pose: Pick<Pose, 'mood'>): FigurePart[] {
  const { colors, woman } = wear;
  const bent = pose.mood === 'fierce' || wear.stern ? 2.4 : 0;
  return [
    ...eyes(pose, wear),
    ...(woman
      ? [line('M-13 -4Q-8 -7 -4 -4.6M13 -4Q8 -7 4 -4.6', colors.brow, 1.6, inner)]
      : pair((side) =>
          shape(
            sided(side, [
              [3, -3 + bent * 0.5, 1],
              [8, -6.6],
              [14, -3.6 - bent * 0.4, 1],
              [8, -4],
            ]),
            colors.brow,
            flat,
          ),
        )),
    ...(woman ? pair((side) => shape(oval(12 * side, 10, 3.4, 2), colors.red, { ...flat, alpha: 0.22 })) : []),
    ...(wear.eyepatch ? [shape(oval(-8, 3.4, 5.6, 5), ink, flat), line('M-19 -6L18 -2', ink, 1.8, inner)] : []),
    line('M0 5L0 9.4', mix(colors.skinDark, ink, 0.35), 1.5, inner),
    ...beards[wear.beard](colors),
    pose.mood === 'pain'
      ? shape(oval(0, 15.4, 3.6, 2.6), lacquer, { inner: true, edge: 1 })
      : woman
        ? shape(even('0,13.6 -3,14.4 0,17'), colors.red, flat)
        : pose.mood === 'fierce'
          ? shape('-5,13* 5,13* 3,17 -3,17', lacquer, { inner: true, edge: 1 })
          : line('M-3.6 15Q0 16.4 3.6 15', mix(colors.red, ink, 0.45), 1.6, inner),
  ];
}

export function uprightHead(wear: Wear, pose: Pick<Pose, 'mood'>, back: boolean): FigurePart[] {
  const { colors, woman } = wear;
  const { behind, over, helmet } = uprightHats[wear.hat];
  const hair = helmet ? colors.ironDark : colors.hair;
  const skull = back ? hair : colors.skin;
  const skullShade = back ? mix(hair, ink, 0.3) : colors.skinDark;
  return [
    ...(behind?.(colors, back) ?? []),
    ...(back
      ? []
      : [
          helmet
            ? null
            : shape(
                woman ? even('0,-10 -20,-10 -25,10 -24,44* 0,40') : '-19,-10 -23,6 -17,20 17,20 23,6 19,-10',
                colors.hair,
              ),
          shape(
            limb([
              [0, 12, woman ? 7 : 9],
              [0, 27, woman ? 7.5 : 9.5],
            ]),
            colors.skinDark,
          ),
        ]),
    shape(even('0,-23 -15,-16 -20,-2 -17,11 -8,20 0,22'), skull, {
      shade: [
        ['-24,-24 -12,-14 -12,8 -4,18 -2,26 -24,26', skullShade],
        ...(back ? [] : [['-24,-26 24,-26 24,-7 0,-5 -24,-7', skullShade] as const]),
      ],
    }),
    ...(back ? [] : face(wear, pose)),
    ...over(colors, back),
  ];
}
