/** The hall of merit by night. Paintings of the best players hang between its red pillars. */

import type { Pen } from '../canvas';
import { CLOUD_SCROLL } from '../interface/frames';
import { disc, group, paint, path, rect, type Shape } from '../interface/shapes';
import {
  gold,
  goldLight,
  ink,
  inkSoft,
  jade,
  lacquer,
  lacquerLight,
  mist,
  mix,
  night,
  orange,
  paper,
  paperLine,
  seal,
  veil,
} from '../places/paint/colors';
import { fill, oval, placed } from '../places/paint/paths';
import { cloud } from '../places/things/sky';
import { drawEdge } from './edge';

export const MERIT = { width: 1692, height: 900 };
const PILLARS = [361, 786, 1254, 1679];
/** Middles of the three paintings. */
const HOOKS = [574, 1020, 1466];
const bronze = mix(jade, gold, 0.34);
const patina = mix(bronze, ink, 0.38);
const glint = mix(bronze, goldLight, 0.5);

const line = (color: string, width: number) => ({ line: color, width });

function drawWall(pen: Pen): void {
  const planks = Array.from({ length: 30 }, (_, plank) => 10 + plank * 58);
  paint(pen, [
    rect(0, 0, MERIT.width, MERIT.height, 0, { fill: mix(lacquer, seal, 0.2) }),
    path(planks.map((x) => `M${x},60V800`).join(''), { ...line(ink, 3), alpha: 0.42 }),
    path(planks.map((x) => `M${x + 3},60V800`).join(''), { ...line(seal, 2), alpha: 0.4 }),
  ]);
  for (const x of [180, ...HOOKS]) {
    const light = pen.createRadialGradient(0, 0, 0, 0, 0, 1);
    light.addColorStop(0, veil(mix(goldLight, orange, 0.3), 0.62));
    light.addColorStop(1, veil(orange, 0));
    const shine = () => {
      pen.fillStyle = light;
      pen.fill(oval(0, 0, 1));
    };
    placed(pen, x, x < 200 ? 660 : 250, 270, shine, 330);
  }
  paint(pen, [
    path('M-6,806H1698V906H-6Z', { fill: mix(inkSoft, night, 0.35), ...line(ink, 4) }),
    path('M0,846H1692M70,806L30,900M180,806V900M290,806L334,900', { ...line(ink, 3), alpha: 0.5 }),
  ]);
}

/** A bronze vessel in which incense burns. */
const tripod: readonly Shape[] = [
  path('M-62,812L-50,872H-26L-30,820ZM62,812L50,872H26L30,820ZM-14,824L-12,878H12L14,824Z', {
    fill: patina,
    ...line(ink, 4),
  }),
  path('M-82,744V708H-46V744H-58V720H-70V744ZM82,744V708H46V744H58V720H70V744Z', { fill: bronze, ...line(ink, 4) }),
  path('M-88,744H88C92,806 52,834 0,834S-92,806 -88,744Z', { fill: patina, ...line(ink, 4) }),
  path('M-84,746H62C66,800 30,826 -14,828C-58,822 -86,798 -84,746Z', { fill: bronze }),
  rect(-96, 736, 192, 16, 5, { fill: glint, ...line(ink, 4) }),
  path('M-84,788Q0,806 84,788M-80,762H80', line(glint, 3)),
  ...[-52, 0, 52].map((x) => path(CLOUD_SCROLL, line(goldLight, 2.4), [x, 778, 1.25])),
];

const pillar = (x: number): Shape[] => [
  path(`M${x + 22},60h12V812h-12Z`, { fill: ink, alpha: 0.4 }),
  rect(x - 22, -4, 44, 816, 0, { fill: seal, ...line(ink, 3) }),
  rect(x - 14, 0, 7, 812, 0, { fill: paper, alpha: 0.22 }),
  rect(x + 7, 0, 14, 812, 0, { fill: ink, alpha: 0.28 }),
  ...[84, 98, 470, 484].map((y) => rect(x - 21, y, 42, 6, 0, { fill: gold })),
  rect(x - 32, 790, 64, 26, 6, { fill: mix(paperLine, inkSoft, 0.5), ...line(ink, 3) }),
];

const beam: readonly Shape[] = [
  rect(-6, -6, 1704, 62, 0, { fill: mix(jade, night, 0.55), ...line(ink, 4) }),
  path('M0,16H1692M0,48H1692', line(gold, 4)),
  ...Array.from({ length: 27 }, (_, index) => path(CLOUD_SCROLL, line(goldLight, 1.4), [42 + index * 62, 33, 1.5])),
  ...PILLARS.flatMap((x) => [
    path(`M${x - 56},2H${x + 56}V26H${x + 40}V44H${x + 26}V62H${x - 26}V44H${x - 40}V26H${x - 56}Z`, {
      fill: seal,
      ...line(ink, 3),
    }),
    path(`M${x - 48},9H${x + 48}M${x - 33},33H${x + 33}`, line(goldLight, 3)),
  ]),
  ...HOOKS.flatMap((x) => [disc(x, 58, 9, line(ink, 9)), disc(x, 58, 9, line(goldLight, 4))]),
];

export function drawMerit(pen: Pen): void {
  drawWall(pen);
  pen.save();
  pen.globalAlpha = 0.24;
  cloud(pen, 150, 738, 0.9);
  cloud(pen, 226, 716, 0.7, -1);
  pen.restore();
  fill(pen, oval(182, 876, 98, 11), veil(ink, 0.5));
  paint(pen, [group([182, 122.6, 0.86], ...tripod)]);
  const dusk = pen.createLinearGradient(0, 0, 0, MERIT.height);
  for (const [at, alpha] of [
    [0, 0.5],
    [0.2, 0],
    [0.66, 0.1],
    [1, 0.55],
  ] as const)
    dusk.addColorStop(at, veil(ink, alpha));
  pen.fillStyle = dusk;
  pen.fillRect(0, 0, MERIT.width, MERIT.height);
  paint(pen, [...PILLARS.flatMap(pillar), ...beam]);
  drawEdge(pen, MERIT);
}

// ---------------------------------------------------------------- the paintings

/** Free room at both sides of the silk, for the ends of the rollers. */
const SIDE = 22;
/** Measures and colours of the silk for the first, the second and the third place. The first one is larger. */
const SILKS = [
  { width: 468, top: 28, height: 404, foot: 104, slip: [82, 84], color: mix(gold, lacquerLight, 0.12) },
  { width: 424, top: 50, height: 382, foot: 98, slip: [74, 78], color: mix(mist, night, 0.4) },
  { width: 424, top: 50, height: 382, foot: 98, slip: [74, 78], color: mix(orange, lacquerLight, 0.52) },
] as const;
const HEIGHT = 436;

/** A grey person, for a place that no player has yet. */
function unknown(x: number, y: number, size: number, color: string): Shape[] {
  const person =
    'M50,18C70,18 74,36 72,50C70,64 62,72 60,76C66,82 92,84 96,100H4C8,84 34,82 40,76C38,72 30,64 28,50C26,36 30,18 50,18Z';
  return [
    rect(x - 1.5, y - 1.5, size + 3, size + 3, 0, { fill: mix(color, paper, 0.55), ...line(ink, 3) }),
    disc(x + size / 2, y + size * 0.48, size * 0.4, { fill: mix(color, paper, 0.7) }),
    path(person, { fill: mix(color, paper, 0.3) }, [x, y, size / 100]),
  ];
}

/** The silk with its rollers and sheets of paper: for a player's head, or for a hero and his name. */
function silk(place: number, hero: boolean): Shape[] {
  const { width: whole, top, height, foot, slip, color } = SILKS[place]!;
  const width = whole - 2 * SIDE;
  const picture = height - foot - 56;
  const sheet = { fill: paper, ...line(ink, 2) };
  const rollers = [0, height - 16].flatMap((y) => [
    rect(-8, y, width + 16, 16, 5, { fill: lacquerLight, ...line(ink, 3) }),
    path(`M0,${y + 5}H${width}`, line(mix(lacquerLight, paper, 0.3), 2)),
    ...[-14, width].map((x) => rect(x, y - 2, 14, 20, 4, { fill: gold, ...line(ink, 3) })),
  ]);
  const scrolls = (
    [
      [44, 150],
      [44, 210],
      [width - 44, 60],
      [width - 44, 120],
      [width - 44, 180],
      [width - 44, 240],
    ] as const
  ).filter(([, y]) => y < picture + 20);
  return [
    group(
      [SIDE, top],
      path(`M${width / 2 - 64},8L${width / 2},${6 - top}L${width / 2 + 64},8`, line(goldLight, 4)),
      rect(0, 8, width, height - 16, 0, { fill: color, ...line(ink, 4) }),
      rect(6, 14, width - 12, height - 28, 0, line(mix(color, paper, 0.5), 2)),
      ...scrolls.map(([x, y]) => path(CLOUD_SCROLL, line(mix(color, paper, 0.45), 1.2), [x, y, 1.7])),
      ...rollers,
      ...(hero
        ? [
            rect(14, slip[1], slip[0], picture - (place ? 52 : 58), 0, sheet),
            rect(slip[0] + 24.5, 24.5, width - slip[0] - 37, picture + 3, 0, { fill: lacquer, ...line(ink, 3) }),
          ]
        : unknown((width - picture) / 2, 26, picture, color)),
      rect(14, height - 22 - foot, width - 28, foot, 0, sheet),
    ),
  ];
}

/** Pictures of the three silks. Each holds the one without a hero and, below it, the one with a hero. */
export const paintings = SILKS.map(({ width }, index) => ({
  width,
  height: 2 * HEIGHT,
  draw: (pen: Pen) => paint(pen, [...silk(index, false), group([0, HEIGHT], ...silk(index, true))]),
}));
