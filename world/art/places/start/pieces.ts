/** The village of the start screen in its layers, and the clouds above it. */
import { type Canvas, createCanvas } from '@napi-rs/canvas';
import { write } from '../../canvas';
import { looksOfHero } from '../../people/officers';
import { drawWalker } from '../../people/walkers/figure';
import { walkerOf } from '../../people/walkers/Walker';
import { drawBackdrop } from '../backdrops/picture';
import { scenes } from '../backdrops/scenes';
import { chanceAt, clouded } from '../paint/chance';
import * as color from '../paint/colors';
import { mix, veil } from '../paint/colors';
import { brush, fill, line, oval, type Pen, type Point, placed, stroke, within } from '../paint/paths';
import type { Field } from '../terrain/contour';
import { openGrain } from '../terrain/grain';
import { openLooks, paintOpen, paintPatch, patchLooks } from '../terrain/grounds';
import { paintWater, waterLooks } from '../terrain/waters';
import { boat, nearRail, stoneBridge } from '../things/crossings';
import { fence, field, haystack } from '../things/farm';
import { drawHouse } from '../things/house';
import { mountains } from '../things/landmarks';
import { stall } from '../things/market';
import { bush, reeds, rock } from '../things/plants';
import { cloud } from '../things/sky';
import { well } from '../things/stonework';
import { blossomTree, fir, leafTree, pine, willow } from '../things/trees';

const { ink, paper, goldLight, seal, lacquer, mist, jade } = color;

/** Size of the whole picture. Wide windows show less of it than others. */
export const STAGE = { width: 2400, height: 1710 };
const HORIZON = 848;

function sheet(width: number, height: number, draw: (pen: Pen) => void): Canvas {
  const canvas = createCanvas(width, height);
  draw(canvas.getContext('2d'));
  return canvas;
}

/** Sky and far mountains in the morning. */
export const sky = (): Canvas =>
  sheet(STAGE.width, STAGE.height, (pen) => {
    const far = drawBackdrop({ ...scenes.Grassland, relief: 1.25, things: [] }, 9);
    pen.imageSmoothingQuality = 'high';
    pen.drawImage(far, 0, 0, STAGE.width, (far.height * STAGE.width) / far.width);
  });

type Course = readonly (readonly [x: number, y: number, width: number])[];

const river: Course = [
  [1400, 842, 26],
  [1290, 910, 46],
  [1090, 972, 70],
  [820, 1004, 92],
  [560, 1086, 128],
  [380, 1240, 170],
  [300, 1440, 210],
  [280, 1730, 260],
];
const road: Course = [
  [2440, 1130, 96],
  [2100, 1076, 82],
  [1760, 1030, 70],
  [1500, 1040, 76],
  [1340, 1150, 92],
  [1250, 1340, 118],
  [1210, 1730, 160],
];

/** Field that is above 0 along a course: a river or road as wide as its points say, with uneven edges. */
function along(course: Course, seed: number): Field {
  return (x, y) => {
    let best = -999;
    for (let index = 1; index < course.length; index++) {
      const [[x0, y0, from], [x1, y1, to]] = [course[index - 1]!, course[index]!];
      const [dx, dy] = [x1 - x0, y1 - y0];
      const share = Math.min(1, Math.max(0, ((x - x0) * dx + (y - y0) * dy) / (dx * dx + dy * dy)));
      best = Math.max(best, (from + (to - from) * share) / 2 - Math.hypot(x - x0 - dx * share, y - y0 - dy * share));
    }
    return best + (clouded(x / 80, y / 60, seed) - 0.5) * 20;
  };
}

const hillTop = (x: number) => HORIZON + 14 * Math.sin(x / 260) + 8 * Math.sin(x / 97 + 1) - 10;

/** Things that stand in the village, each with the height of its foot. */
const village: readonly (readonly [y: number, draw: (pen: Pen, y: number) => void])[] = [
  ...Array.from({ length: 26 }, (_, index) => {
    const x = index * 96 + 60 * chanceAt(index, 1, 5);
    const draw = (pen: Pen, y: number) =>
      chanceAt(index, 2, 5) < 0.5
        ? fir(pen, x, y, 0.7 + 0.2 * chanceAt(index, 4, 5), index)
        : leafTree(pen, x, y, 0.8, index);
    return [hillTop(x) + 12 + 10 * chanceAt(index, 3, 5), draw] as const;
  }),
  [
    902,
    (pen, y) =>
      placed(pen, 250, y, 0.74, () => drawHouse(pen, 0, 0, 190, { bays: 'wd', seed: 4, roof: { straw: true } })),
  ],
  [896, (pen, y) => placed(pen, 690, y, 0.74, () => drawHouse(pen, 0, 0, 236, { bays: 'wdw', seed: 7 }))],
  [
    900,
    (pen, y) =>
      placed(pen, 930, y, 0.66, () => drawHouse(pen, 0, 0, 180, { bays: 'dw', seed: 9, roof: { straw: true } })),
  ],
  [
    904,
    (pen, y) =>
      placed(pen, 1600, y, 0.86, () =>
        drawHouse(pen, 0, 0, 252, { bays: 'odw', sign: '酒肆', lanterns: true, seed: 2 }),
      ),
  ],
  [926, (pen, y) => placed(pen, 1890, y, 0.9, () => stall(pen, 0, 0, 150, { goods: ['greens', 'fruit'], flag: '肉' }))],
  [
    914,
    (pen, y) =>
      placed(pen, 2130, y, 0.9, () => drawHouse(pen, 0, 0, 200, { bays: 'wd', seed: 5, roof: { straw: true } })),
  ],
  [940, (pen, y) => willow(pen, 1120, y - 24, 0.8, 2)],
  [950, (pen, y) => willow(pen, 1420, y, 0.84, 3)],
  [968, (pen, y) => blossomTree(pen, 610, y, 1, 1)],
  [960, (pen, y) => pine(pen, 130, y, 1.05, 1)],
  [984, (pen, y) => well(pen, 1556, y)],
  [1010, (pen, y) => blossomTree(pen, 2270, y, 1.1, 2)],
  [1020, (pen, y) => field(pen, 700, y + 60, 330, 120, 'riceYoung', 2)],
  [1030, (pen, y) => field(pen, 1060, y + 70, 190, 100, 'cabbages', 3)],
  [1036, (pen, y) => haystack(pen, 1090, y)],
  [1130, (pen, y) => willow(pen, 250, y - 30, 1.2, 1)],
  [1150, (pen, y) => fence(pen, 1850, 2180, y + 20, 2)],
  [1210, (pen, y) => boat(pen, 440, y, 1.1)],
  [1236, (pen, y) => reeds(pen, 590, y, 1.6, 3)],
  [1290, (pen, y) => bush(pen, 1630, y, 1.6, 4)],
  [1290, (pen, y) => rock(pen, 740, y, 1.9, 4)],
  [1288, (pen, y) => pine(pen, 1990, y, 1.1, 2)],
  [1400, (pen, y) => bush(pen, 900, y, 1.8, 7)],
  [1490, (pen, y) => willow(pen, 1590, y, 1.6, 1)],
  [1560, (pen, y) => blossomTree(pen, 880, y, 2, 1)],
  [1640, (pen, y) => bush(pen, 1480, y, 2.4, 3)],
];

/** The land in front of the mountains. Above it, the picture is transparent. */
export const land = (): Canvas =>
  sheet(STAGE.width, STAGE.height, (pen) => {
    const edge: Point[] = [];
    for (let x = -20; x <= STAGE.width + 20; x += 20) edge.push([x, hillTop(x)]);
    const ground: Point[] = [...edge, [STAGE.width + 20, STAGE.height + 20, 1], [-20, STAGE.height + 20, 1]];
    const area = { left: 0, top: HORIZON - 40, right: STAGE.width, bottom: STAGE.height };
    const base = { pen, area, grain: openGrain };
    within(pen, ground, () => {
      paintOpen({ ...base, depth: () => 99 }, openLooks.grass);
      const haze = pen.createLinearGradient(0, HORIZON - 20, 0, HORIZON + 130);
      haze.addColorStop(0, veil(mix(mist, paper, 0.5), 0.6));
      haze.addColorStop(1, veil(mix(mist, paper, 0.5), 0));
      pen.fillStyle = haze;
      pen.fillRect(0, HORIZON - 40, STAGE.width, 180);
      paintPatch({ ...base, depth: along(road, 3) }, patchLooks.road);
      paintWater({ ...base, depth: along(river, 5) }, waterLooks.water, 0, 18);
    });
    line(pen, edge, veil(mix(jade, ink, 0.4), 0.5), 2.4);
    const crossing = { x: 650, y: 990, width: 210, depth: 56 };
    stoneBridge(pen, crossing);
    nearRail(pen, crossing);
    for (const [y, draw] of [...village].sort((a, b) => a[0] - b[0])) draw(pen, y);
  });

/** Crowns of blossoming trees for the near corner of the screen. */
export const bigTree = (): Canvas =>
  sheet(760, 642, (pen) => {
    blossomTree(pen, 560, 620, 2.7, 4);
    blossomTree(pen, 240, 500, 3.4, 2);
    blossomTree(pen, 40, 620, 3, 1);
  });

/** The mark shown while the game begins: the swordsman before the morning sun, above the game's name. */
export const mark = (): Canvas =>
  sheet(1080, 1080, (pen) => {
    const window = oval(540, 520, 440);
    fill(pen, window, mix(paper, goldLight, 0.3));
    within(pen, window, () => {
      fill(pen, oval(540, 460, 270), mix(seal, goldLight, 0.38));
      fill(pen, oval(540, 460, 250), mix(seal, goldLight, 0.3));
      mountains(pen, { x: 250, y: 720, width: 620, height: 300, seed: 6, isDeep: true, color: mix(jade, mist, 0.45) });
      mountains(pen, { x: 850, y: 720, width: 620, height: 340, seed: 9, isDeep: true, color: mix(jade, mist, 0.45) });
      cloud(pen, 290, 300, 1.5);
      cloud(pen, 790, 240, 1.2, -1);
      fill(pen, 'M60,740C300,680 700,700 1020,730V1020H60Z', mix(jade, color.paperDeep, 0.5));
      blossomTree(pen, 190, 790, 2.6, 1);
      blossomTree(pen, 900, 800, 2.5, 4);
      placed(pen, 540, 770, 5, () => drawWalker(pen, walkerOf(looksOfHero('明月')), 'front', 0), 5);
    });
    stroke(pen, window, goldLight, 18);
    for (const radius of [428, 452]) stroke(pen, oval(540, 520, radius), lacquer, 6);
    placed(pen, 540 - 331 * 1.5, 872 - 129 * 1.5, 1.5, () => title(pen));
  });

/** The game's name on a stroke of the brush. */
export const logo = (): Canvas => sheet(662, 258, title);

function title(pen: Pen): void {
  for (let hair = 0; hair < 30; hair++) {
    const share = hair / 29;
    const y = 64 + share * 138;
    const [left, right] = [
      26 + 60 * chanceAt(hair, 1, 3) * (1.4 - Math.sin(share * Math.PI)),
      640 - 90 * chanceAt(hair, 2, 3),
    ];
    brush(
      pen,
      [
        [left, y + 6],
        [(left + right) / 2, y - 8],
        [right, y],
      ],
      10,
      mix(lacquer, ink, 0.4),
      (at) => Math.min(1, 8 * at, 6 * (1 - at)),
    );
  }
  const edges = [
    [ink, 16],
    [seal, 7],
  ] as const;
  write(pen, 'Lumerak', 322, 134, 148, goldLight, { edges });
  fill(pen, oval(584, 74, 34), seal);
  stroke(pen, oval(584, 74, 28), goldLight, 2);
  write(pen, '汉', 584, 75, 38, paper);
}

const drifting = [
  [400, 150, 1.9, 1],
  [300, 120, 1.4, -1],
  [500, 170, 2.4, -1],
  [360, 140, 1.7, 1],
] as const;

export const cloudCount = drifting.length;
export const driftingCloud = (number: number): Canvas => {
  const [width, height, size, flip] = drifting[(number - 1) % drifting.length]!;
  return sheet(width, height, (pen) => {
    cloud(pen, width / 2, height - 20, size, flip);
    if (size > 1.8) cloud(pen, width * 0.3, height - 14, size * 0.5, -flip);
  });
};
