/** Things that stand where a battle ground meets the hills. They show where the battle is. */
import { createCanvas } from '@napi-rs/canvas';
import { gold, jade, lacquer, lacquerLight, mix, outline, seal, slate, water } from '../paint/colors';
import { block, fill, line, type Pen, type Point, placed, polygon, stroke } from '../paint/paths';
import { boxed } from '../paint/things';
import { bambooStand } from '../things/bamboo';
import { commandTent, palisade, standard, tent, watchTower } from '../things/camp';
import { drawHouse } from '../things/house';
import { caveMouth, peak, stoneLion } from '../things/landmarks';
import { reeds } from '../things/plants';
import { burntHouse, fallenBanner, refugeeCart, rubble } from '../things/siege';
import { blossomTree, leafTree, pine, willow } from '../things/trees';
import { fireBasket, streamer, turbanYellow } from '../things/turbans';
import { cityGate, townWall } from '../things/walls';
import { cart, lanternPost } from '../things/yard';

type Draw = (pen: Pen, x: number, y: number, size: number, seed: number) => void;
/** Distance of a thing from the left edge and below the horizon, and its size. */
type Place = readonly [x: number, y: number, size: number];

const WIDTH = 1920;
/** Share of the haze's colour that covers the distance on a clear day. */
const HAZE = 0.26;

/** Gives a size to a thing that is always drawn in one size. */
const sized =
  (draw: (pen: Pen, x: number, y: number) => void): Draw =>
  (pen, x, y, size) =>
    placed(pen, x, y, size, () => draw(pen, 0, 0));

/** Repeats the places on the right side, so that the middle stays free for the fighters. */
const bothSides = (...places: readonly Place[]): Place[] =>
  places.flatMap(([x, y, size], index) => [
    [x, y, size],
    [WIDTH - x + (index % 2 ? 34 : -22), y + (index % 3) * 4, size * 0.96],
  ]);

const wall: Draw = (pen, x, y, size) =>
  placed(pen, x, y, size, () => {
    townWall(pen, -WIDTH, WIDTH, 0);
    cityGate(pen, 0, 0, '');
  });
const rampart: Draw = (pen, _x, y) => townWall(pen, 0, WIDTH, y);
const hall =
  (width: number, bays: string, sign: string): Draw =>
  (pen, x, y, size) =>
    placed(pen, x, y, size, () =>
      drawHouse(pen, -width / 2, 0, width, {
        bays,
        sign,
        height: 96,
        lit: true,
        wall: mix(seal, lacquer, 0.4),
        roof: { rise: 84, overhang: 46, lift: 20, ball: true, color: mix(gold, jade, 0.4) },
      }),
    );
const shrine: Draw = (pen, x, y, size) =>
  placed(pen, x, y, size, () =>
    drawHouse(pen, -118, 0, 236, { bays: 'wdw', sign: '祠堂', lit: true, roof: { ball: true, lift: 18 } }),
  );
const words: Draw = (pen, x, y, size) =>
  placed(pen, x, y, size, () => streamer(pen, 0, 0, x < WIDTH / 2 ? '黄天当立' : '苍天已死'));
const hill =
  (width: number, height: number): Draw =>
  (pen, x, y, size, seed) =>
    peak(pen, x, y, { width: width * size, height: height * size, seed });
const canes: Draw = (pen, x, y, size, seed) => bambooStand(pen, x, y, 230 * size, 300 * size, 15, seed, 34);
const flag: Draw = (pen, x, y, size) => standard(pen, x, y, '群', size, x < WIDTH / 2 ? 1 : -1, '关');
const lake: Draw = (pen, _x, y, size) => fill(pen, block(0, y, WIDTH, 30 * size), mix(water, slate, 0.2));

/** A bridge of boards that leads away over a river. */
const bridge: Draw = (pen, x, y, size) =>
  placed(pen, x, y, size, () => {
    const half = (share: number) => 116 - 46 * share;
    const row = (share: number) => -52 * share;
    const timber = mix(lacquerLight, gold, 0.36);
    for (let board = 0; board < 8; board++) {
      const [near, far] = [board / 8, (board + 1) / 8];
      const shape = polygon([
        [-half(near), row(near)],
        [half(near), row(near)],
        [half(far), row(far)],
        [-half(far), row(far)],
      ]);
      fill(pen, shape, board % 3 ? timber : mix(timber, lacquer, 0.2));
      stroke(pen, shape, outline, 2);
    }
    for (const side of [-1, 1]) {
      const rail = (up: number) =>
        [0, 1].map((share): Point => [side * half(share), row(share) - up * (1 - share * 0.4)]);
      for (const up of [16, 32]) {
        line(pen, rail(up), outline, 9);
        line(pen, rail(up), seal, 5);
      }
      for (const share of [1, 0.66, 0.33, 0]) {
        const [tall, left] = [42 * (1 - share * 0.4), side * half(share) - 6];
        boxed(pen, left, row(share) - tall, 12, tall + 4, lacquerLight, 2, 2);
      }
    }
  });

/** The things of each place, the farthest first. */
export const sights = {
  orchard: [
    [blossomTree, Array.from({ length: 19 }, (_, index): Place => [index * 106, 4 + (index % 3) * 3, 0.5])],
    [blossomTree, bothSides([650, 12, 0.78], [500, 18, 0.96], [360, 26, 1.2], [210, 36, 1.45], [60, 50, 1.8])],
  ],
  town: [
    [wall, [[WIDTH / 2, 6, 0.82]]],
    [leafTree, bothSides([610, 16, 0.8], [400, 20, 1])],
    [willow, bothSides([150, 38, 1.05])],
  ],
  flight: [
    [lake, [[0, -2, 1.5]]],
    [bridge, [[WIDTH / 2, 34, 1]]],
    [willow, bothSides([640, 34, 0.8], [110, 40, 1.1])],
    [(pen, x, y, size) => standard(pen, x, y, '蜀', size, 1, '张'), [[1090, 40, 0.8]]],
    [
      sized(refugeeCart),
      [
        [330, 44, 0.9],
        [1640, 40, 0.8],
      ],
    ],
    [
      sized(cart),
      [
        [560, 40, 0.76],
        [1400, 46, 0.9],
      ],
    ],
  ],
  bamboo: [[canes, bothSides([560, 8, 0.5], [420, 12, 0.66], [265, 20, 0.86], [90, 34, 1.1])]],
  reeds: [
    [lake, [[0, -6, 1]]],
    [
      reeds,
      Array.from(
        { length: 74 },
        (_, index): Place => [index * 26.4, 20 + ((index * 7) % 5) * 5, 1.1 + (index % 4) * 0.2],
      ),
    ],
    [willow, bothSides([180, 36, 1.1])],
  ],
  pool: [
    [hill(460, 360), bothSides([90, 4, 1], [410, 2, 0.72])],
    [lake, [[0, -6, 1.6]]],
    [reeds, bothSides([700, 36, 1.2], [640, 40, 1.4], [455, 42, 1.5], [400, 44, 1.3], [60, 50, 1.6])],
    [sized(lanternPost), bothSides([540, 44, 0.9])],
    [pine, bothSides([250, 46, 0.95])],
  ],
  pass: [
    [hill(460, 330), bothSides([70, 10, 1], [400, 10, 0.7])],
    [wall, [[WIDTH / 2, 14, 0.86]]],
    [hill(420, 260), bothSides([190, 26, 1])],
    [flag, bothSides([520, 30, 0.8])],
  ],
  camp: [
    [(pen, x, y) => palisade(pen, x, y, WIDTH), [[0, 6, 1]]],
    [sized(watchTower), bothSides([130, 20, 0.9])],
    [(pen, x, y, size, seed) => tent(pen, x, y, seed % 2 ? '群' : '蜀', size), bothSides([560, 16, 0.8], [350, 24, 1])],
    [sized(commandTent), [[WIDTH / 2, 14, 0.7]]],
  ],
  mine: [
    [hill(500, 300), bothSides([110, 10, 1], [420, 10, 0.8])],
    [sized(caveMouth), bothSides([330, 20, 0.8])],
    [sized(lanternPost), bothSides([220, 26, 0.8], [470, 26, 0.8])],
    [sized(cart), [[600, 36, 0.8]]],
  ],
  palace: [
    [rampart, [[0, 4, 1]]],
    [hall(420, 'wwdww', ''), bothSides([400, 14, 0.9])],
    [hall(620, 'wwwdwww', '北宫'), [[WIDTH / 2, 22, 1]]],
    [
      (pen, x, y, size) => placed(pen, x, y, size, () => stoneLion(pen, 0, 0, x < WIDTH / 2 ? 1 : -1)),
      bothSides([690, 44, 0.8]),
    ],
  ],
  square: [
    [rampart, [[0, 2, 1]]],
    [(pen, x, y, size) => tent(pen, x, y, '群', size, turbanYellow), bothSides([270, 18, 0.8], [420, 22, 0.9])],
    [shrine, [[WIDTH / 2, 20, 0.9]]],
    [words, bothSides([740, 36, 0.56])],
    [sized(fireBasket), bothSides([610, 38, 0.7])],
  ],
  ruins: [
    [(pen, x, y) => townWall(pen, x - 260, x + 260, y, 92), bothSides([120, 6, 1])],
    [sized(burntHouse), bothSides([520, 18, 0.66], [240, 26, 0.9])],
    [sized(rubble), bothSides([390, 34, 1], [660, 26, 0.8])],
    [sized(fallenBanner), [[690, 40, 0.9]]],
  ],
} satisfies Record<string, readonly (readonly [Draw, readonly Place[]])[]>;

export type Sight = keyof typeof sights;

export function drawSight(pen: Pen, sight: Sight, horizon: number, haze: string, dim = HAZE): void {
  const far = createCanvas(pen.canvas.width, pen.canvas.height);
  const distance = far.getContext('2d');
  let seed = 0;
  for (const [draw, places] of sights[sight])
    for (const [x, y, size] of places) draw(distance, x, horizon + y, size, ++seed);
  distance.globalCompositeOperation = 'source-atop';
  distance.globalAlpha = dim;
  distance.fillStyle = haze;
  distance.fillRect(0, 0, far.width, far.height);
  pen.drawImage(far, 0, 0);
}
