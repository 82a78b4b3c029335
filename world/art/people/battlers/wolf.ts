/** The wolf of the wilds, in the same frames as people. */
import type { Canvas } from '@napi-rs/canvas';
import { mix } from '../../../../src/engine/theme/mix';
import { theme } from '../../../../src/engine/theme/theme';
import { oval } from '../../places/paint/paths';
import type { View } from '../walkers/Walker';
import { even, type FigurePart, group, line, paintFigure, shape } from './drawing';
import { limb, type Spot } from './joints';
import type { Moment } from './poses';
import { battleSheet, type Strip, stripOf } from './sheets';

const { paper, ink, inkSoft, mist, night, seal, gold } = theme.color;
const coat = mix(mix(inkSoft, mist, 0.36), night, 0.16);
const dark = mix(coat, ink, 0.4);
const belly = mix(coat, paper, 0.5);

interface Gait {
  /** Feet: near hind, far hind, near fore, far fore. */
  feet: readonly [Spot, Spot, Spot, Spot];
  /** Height and turn of the body. */
  rise: number;
  turn: number;
  head: number;
  jaws?: 'open' | 'closed';
}

const standing: Gait = {
  feet: [
    [-46, -4],
    [-32, -6],
    [34, -4],
    [48, -6],
  ],
  rise: 0,
  turn: 0,
  head: 0,
};
const leaping: Gait = {
  feet: [
    [-72, -10],
    [-60, -4],
    [66, -62],
    [78, -52],
  ],
  rise: -16,
  turn: -16,
  head: 12,
  jaws: 'open',
};

const gaits: Readonly<Record<Moment, Gait>> = {
  stand: standing,
  walk: {
    feet: [
      [-58, -6],
      [-20, -10],
      [46, -8],
      [28, -5],
    ],
    rise: -1,
    turn: 1,
    head: 4,
  },
  ready: {
    feet: [
      [-50, -4],
      [-36, -6],
      [40, -4],
      [54, -6],
    ],
    rise: 12,
    turn: 5,
    head: 6,
    jaws: 'open',
  },
  attack: leaping,
  after: {
    ...leaping,
    feet: [
      [-66, -4],
      [-52, -6],
      [52, -24],
      [66, -16],
    ],
    rise: -6,
    turn: -6,
    head: 8,
  },
  guard: { ...standing, rise: 10, head: 14, jaws: 'open' },
  kneel: {
    feet: [
      [-40, -4],
      [-24, -5],
      [44, -3],
      [58, -4],
    ],
    rise: 22,
    turn: 3,
    head: 22,
  },
  hurt: {
    feet: [
      [-50, -4],
      [-36, -6],
      [40, -22],
      [54, -26],
    ],
    rise: -4,
    turn: -14,
    head: -22,
    jaws: 'open',
  },
  cheer: { ...standing, head: -44, jaws: 'open' },
};

function sideWolf({ feet, rise, turn, head, jaws }: Gait): FigurePart {
  const leg = ([x, y]: Spot, hip: Spot, far: boolean, hind: boolean): FigurePart[] => {
    const top: Spot = [hip[0], hip[1] + rise];
    const knee: Spot = [(top[0] + x) / 2 + (hind ? -8 : 4), (top[1] + y) / 2];
    return [
      shape(
        limb([
          [...top, hind ? 15 : 12],
          [...knee, 7.5],
          [x, y - 4, 5],
        ]),
        far ? dark : coat,
        { soft: true },
      ),
      shape(
        `${x - 6},${y - 4} ${x + 4},${y - 7} ${x + 13},${y + 1}* ${x + 11},${y + 5}* ${x - 6},${y + 5}*`,
        far ? dark : coat,
      ),
    ];
  };
  const [nearHind, farHind, nearFore, farFore] = feet;
  return [
    leg(farHind, [-34, -52], true, true),
    leg(farFore, [38, -50], true, false),
    group(
      [0, -56 + rise, turn],
      shape('-46,-10 -66,-16 -88,-4 -104,14* -84,14 -66,8 -48,6', coat, {
        shade: [['-50,4 -70,6 -104,16 -80,-2', dark]],
      }),
      shape('-54,-4 -46,-20 -20,-22 6,-26 34,-32 54,-24 58,-4 44,14 20,16 -10,10 -38,16 -54,10', coat, {
        shade: [
          ['-60,4 -30,4 10,4 40,2 62,-10 60,24 -60,24', belly],
          ['-56,-8 -46,-22 -20,-24 6,-28 34,-34 44,-26 10,-18 -30,-14', dark],
        ],
      }),
      group(
        [50, -24, head],
        shape('-22,6 -16,-16 0,-26 16,-18 14,8 -2,20 -18,20', coat, {
          shade: [['-24,10 -4,12 14,4 12,26 -20,26', belly]],
        }),
        jaws === 'open'
          ? shape('14,8* 44,14* 36,20 14,18*', mix(coat, ink, 0.2), { shade: [['M14 8L42 13L34 16L14 14Z', seal]] })
          : null,
        shape('-4,-12 8,-20 20,-14 34,-4 49,0 48,7 34,10 14,12 0,8', coat, {
          shade: [['0,6 20,4 50,4 40,16 0,16', belly]],
        }),
        jaws === 'open'
          ? line('M26 10L28 14L31 10M36 9L38 13L41 8', paper, 1.8, { inner: true })
          : line('M46 7Q34 11 24 8', ink, 1.5, { inner: true }),
        shape('-6,-14* -8,-36* 6,-20*', coat, { shade: [['M-6 -14L-8 -38L0 -20Z', dark]] }),
        shape('4,-17* 6,-37* 16,-17*', coat),
        shape(oval(18, -6, 3, 2.6), gold, { soft: true, inner: true }),
        shape(oval(18.8, -6, 1.4, 2.2), ink, { soft: true, inner: true }),
        line('M12 -11L22 -7.6', ink, 2.2, { inner: true }),
        shape(oval(48, 1, 3.4, 2.8), ink, { soft: true, inner: true }),
      ),
    ),
    leg(nearHind, [-42, -54], false, true),
    leg(nearFore, [32, -50], false, false),
  ];
}

function uprightWolf(moment: Moment, back: boolean): FigurePart {
  const { rise, jaws } = gaits[moment];
  const down = Math.max(rise, 0);
  const lift = moment === 'walk' ? 8 : moment === 'attack' ? 24 : 0;
  const paw = (x: number, up: number) => [
    shape(
      limb([
        [x, -46 + down, 9],
        [x, -24 - up / 2, 7],
        [x, -8 - up, 6],
      ]),
      coat,
    ),
    shape(oval(x, -5 - up, 8, 5.4), coat),
  ];
  const body = shape(
    even(`0,${-84 + down} -20,${-78 + down} -27,${-56 + down} -20,${-34 + down} 0,${-28 + down}`),
    coat,
    {
      shade: [[even(`0,${-70 + down} -9,${-62 + down} -9,-40 0,-30`), back ? dark : belly]],
    },
  );
  const ears = [-1, 1].map((side) => shape(`M${8 * side} -18L${20 * side} -42L${24 * side} -10Z`, coat));
  const eyes = [-1, 1].flatMap((side) => [
    shape(oval(10 * side, -3, 3.2, 2.8), gold, { soft: true, inner: true }),
    shape(oval(10 * side, -3, 1.4, 2.4), ink, { soft: true, inner: true }),
    line(`M${5 * side} -7L${15 * side} -9.6`, ink, 2.2, { inner: true }),
  ]);
  const head = group(
    [0, -92 + down],
    ...ears,
    shape(even('0,-24 -16,-20 -26,-2 -18,14 -8,24 0,26'), coat, {
      shade: back ? [['-10,-20 10,-20 8,26 -8,26', dark]] : null,
    }),
    ...(back
      ? []
      : [
          shape(even('0,0 -8,6 -9,18 0,24'), belly),
          ...eyes,
          shape(oval(0, 8, 4.4, 3.4), ink, { soft: true, inner: true }),
          jaws === 'open'
            ? shape(even('0,15 -6,15* 0,23'), seal, { edge: 1, inner: true })
            : line('M-5 17Q0 20 5 17', ink, 1.5, { inner: true }),
        ]),
  );
  const tail = shape('-5,-60 6,-62 12,-40 8,-16 2,-6* -6,-20 -8,-42', coat, {
    shade: [['-8,-40 0,-40 2,-4 -8,-16', dark]],
  });
  return back ? [head, paw(-13, lift), paw(13, 0), body, tail] : [body, paw(-13, lift), paw(13, 0), head];
}

const LINE = 1.7;

export const wolfSheet = (): Canvas =>
  battleSheet((pen, moment) => {
    if (moment !== 'fallen') return paintFigure(pen, sideWolf(gaits[moment]), LINE);
    pen.translate(0, -88);
    pen.scale(1, -1);
    paintFigure(pen, sideWolf(gaits.ready), LINE);
  });

export const wolfFigure = (moment: Moment, view: View): FigurePart =>
  view === 'side' ? sideWolf(gaits[moment]) : uprightWolf(moment, view === 'back');

export const wolfStrip = (strip: Strip): Canvas => stripOf(strip, 0.68, wolfFigure);
