/** A saddled horse seen from the side, facing right: hind feet near x -42, fore feet near x 40. */
import { mix } from '../../../../src/engine/theme/mix';
import { theme } from '../../../../src/engine/theme/theme';
import { oval } from '../../places/paint/paths';
import type { Coat } from '../looks/Looks';
import { type FigurePart, group, line, shape, wave } from './drawing';
import { limb, type Spot, turned } from './joints';
import type { Pose } from './poses';
import { type Colors, coatColors } from './Wear';

const { ink, seal } = theme.color;

type Leg = readonly [knee: Spot, foot: Spot];

interface Gait {
  /** Turn of the rearing horse about its hind feet, in degrees. */
  rear: number;
  head: number;
  foreNear: Leg;
  foreFar: Leg;
  hindNear: Leg;
  hindFar: Leg;
}

const gaits: Readonly<Record<Pose['gait'], Gait>> = {
  stand: {
    rear: 0,
    head: 0,
    foreNear: [
      [41, -35],
      [39, -10],
    ],
    foreFar: [
      [50, -36],
      [51, -13],
    ],
    hindNear: [
      [-46, -35],
      [-41, -10],
    ],
    hindFar: [
      [-33, -36],
      [-29, -13],
    ],
  },
  walk: {
    rear: 0,
    head: 4,
    foreNear: [
      [51, -40],
      [57, -15],
    ],
    foreFar: [
      [40, -36],
      [30, -14],
    ],
    hindNear: [
      [-56, -34],
      [-61, -13],
    ],
    hindFar: [
      [-30, -38],
      [-20, -13],
    ],
  },
  attack: {
    rear: -11,
    head: 8,
    foreNear: [
      [60, -52],
      [52, -30],
    ],
    foreFar: [
      [68, -60],
      [66, -36],
    ],
    hindNear: [
      [-58, -32],
      [-64, -8],
    ],
    hindFar: [
      [-42, -34],
      [-46, -10],
    ],
  },
  hurt: {
    rear: -17,
    head: -16,
    foreNear: [
      [58, -58],
      [68, -40],
    ],
    foreFar: [
      [66, -66],
      [78, -54],
    ],
    hindNear: [
      [-52, -33],
      [-44, -10],
    ],
    hindFar: [
      [-36, -35],
      [-27, -12],
    ],
  },
};

/** Point about which a rearing horse turns: its hind feet stay where they are. */
const HAUNCH: Spot = [-42, 0];
const SADDLE: Spot = [-6, -23];

/** Shift of a rider from the place where he would stand without a horse. */
export const saddleOf = (gait: Pose['gait']): Spot => turned(SADDLE, gaits[gait].rear, HAUNCH);

export function sideHorse(coat: Coat, { cloth, clothDark, trim }: Colors, gaitName: Pose['gait']): FigurePart {
  const { base, dark, light, mane, maneLight, hoof } = coatColors(coat);
  const gait = gaits[gaitName];
  const inner = { inner: true } as const;

  const leg = ([x, y]: Spot, [knee, foot]: Leg, far: boolean, hind: boolean): FigurePart[] => {
    const [kneeX, kneeY] = knee;
    const [footX, footY] = foot;
    const turn = (Math.atan2(kneeX - footX, footY - kneeY) * 180 * 0.6) / Math.PI;
    return [
      shape(
        limb([
          [x, y, hind ? 16 : 13],
          [x + (kneeX - x) * 0.55, y + (kneeY - y) * 0.6, hind ? 9.5 : 9],
          [kneeX, kneeY, 6.6],
          [footX, footY, 5.2],
        ]),
        far ? dark : base,
        {
          shade: far
            ? null
            : [
                [
                  limb([
                    [x - 12, y, 12],
                    [kneeX - 6, kneeY, 4.4],
                    [footX - 5, footY, 3.4],
                  ]),
                  dark,
                ],
              ],
        },
      ),
      group(
        [footX, footY, turn],
        shape('M-5.4 -3L5.4 -3L8.6 9.5L-6.6 9.5Z', hoof, { shade: [['M-6 -4L6 -4L6.6 1L-6 1Z', light]] }),
      ),
    ];
  };
  // The places of the hind legs count from the ground. Turning them back keeps them there while the body rears.
  const onGround = (spots: Leg): Leg => [turned(spots[0], -gait.rear, HAUNCH), turned(spots[1], -gait.rear, HAUNCH)];

  const head = group(
    [58, -136, gait.head],
    shape('M-5 -8L-5 -24L5 -12Z', dark),
    shape('-12,-6 0,-15 12,-12 26,2 37,14 39,23 31,29 21,25 11,19 -2,16 -12,8', base, {
      shade: [
        ['-14,8 4,10 20,20 32,26 26,36 -14,24', dark],
        ['2,-13 13,-10 24,3 18,4 8,-6', light],
      ],
    }),
    shape('M2 -10L5 -25L12 -10Z', base, { shade: [['M2 -10L5 -26L6 -10Z', dark]] }),
    shape(oval(12, 0, 2.6, 3), ink, { soft: true, inner: true }),
    line('M8 -4.6Q12 -6.4 16 -3', ink, 1.5, inner),
    shape(oval(34.5, 18.5, 1.7, 2.1), ink, { soft: true, inner: true }),
    line('M30 25Q27 21 24 20', ink, 1.3, inner),
    line('M-2 -13Q6 4 2 17M21 -2Q24 10 19 23', trim, 2.6, inner),
    line('M5 6L20 12', trim, 2.2, inner),
    shape(oval(5, 6, 2.6), seal, { inner: true, edge: 1 }),
  );

  const parts: FigurePart[] = [
    leg([-28, -66], onGround(gait.hindFar), true, true),
    leg([44, -62], gait.foreFar, true, false),
    shape('-50,-88* -64,-90 -78,-72 -80,-48 -88,-28* -72,-32 -64,-50 -58,-68 -48,-74*', mane, {
      shade: [['-56,-86 -70,-78 -74,-54 -80,-34 -66,-54', maneLight]],
    }),
    leg([-38, -68], onGround(gait.hindNear), false, true),
    leg([40, -66], gait.foreNear, false, false),
    shape(
      '-56,-78 -50,-94 -32,-100 -4,-94 20,-99 34,-112 44,-134 58,-146* 70,-128* 66,-106 62,-84 52,-64 32,-56 0,-52 -26,-56 -46,-60',
      base,
      {
        shade: [
          ['-60,-66 -30,-66 10,-63 46,-70 62,-92 76,-90 50,-46 -60,-46', dark],
          ['-48,-92 -32,-97 -20,-94 -32,-90', light],
        ],
      },
    ),
    shape('62,-160* 46,-154 34,-136 22,-118 8,-100* 20,-97 30,-98* 34,-108 43,-112* 42,-122 52,-128* 52,-140', mane, {
      shade: [['56,-154 44,-146 34,-128 20,-106 32,-112 44,-134', maneLight]],
    }),
    head,
    shape('-30,-100* 20,-99* 24,-76 20,-60* -4,-56 -30,-61* -33,-80', cloth, {
      shade: [['-36,-78 -6,-74 26,-78 26,-52 -36,-52', mix(clothDark, cloth, 0.1)]],
      lines: [[wave('20,-102 24,-76 20,-60 -4,-56 -30,-61 -33,-80 -30,-102'), trim, 5]],
    }),
    line('M24 -84Q46 -76 63 -88M-32 -84Q-46 -78 -55 -82', trim, 3, inner),
    shape(oval(46, -79.4, 3.4), seal, { inner: true, edge: 1 }),
  ];
  const [x, y] = HAUNCH;
  return group([x, y, gait.rear], group([-x, -y], ...parts));
}
