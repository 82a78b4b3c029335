/** Rooms of the shops behind the keepers, and the wall behind the goods. */
import { lamplight } from '../activities/scene';
import type { Pen } from '../canvas';
import { chance } from '../chance';
import { cel } from '../interface/cel';
import { disc, paint, path, rect, type Shape } from '../interface/shapes';
import { lantern } from '../places/things/house';
import {
  brick,
  gold,
  goldLight,
  ink,
  inkSoft,
  iron,
  jade,
  lacquer,
  lacquerLight,
  mist,
  mix,
  night,
  orange,
  paperDeep,
  seal,
  straw,
  violet,
  wine,
  wood,
} from './colors';
import * as ware from './wares';
import { at } from './wares';

/**
 * Area of a room's picture. The usual screen shows it from 0 to 578 and from 108 to 1080. Wider and higher screens show
 * more of it at the left and above.
 */
export const ROOM = { left: -240, top: -522, width: 818, height: 1602 };
const RIGHT = ROOM.left + ROOM.width;
const BOTTOM = ROOM.top + ROOM.height;

const across = (step: number, from = ROOM.left, to = RIGHT) =>
  Array.from({ length: Math.ceil((to - from) / step) }, (_, index) => from + index * step);

// ---------------------------------------------------------------- walls

const planks = (from: number, to: number, color = mix(lacquerLight, ink, 0.42)): Shape[] =>
  across(72, from, to).map((x) =>
    rect(x, ROOM.top, 72, ROOM.height, 0, {
      fill: mix(color, inkSoft, 0.12 * chance('plank', `${x}`)),
      line: mix(lacquer, ink, 0.5),
      width: 2,
    }),
  );

/** A shelf or beam over the whole width. */
const beam = (y: number, height = 26): Shape =>
  cel(wood, `M${ROOM.left - 9},${y}H${RIGHT + 9}V${y + height}H${ROOM.left - 9}Z`, [0, -8]);

/** A wall of panels with gold lines, and a beam across it. */
const panels = (color: string, ground: string): Shape[] => [
  rect(ROOM.left, ROOM.top, ROOM.width, ROOM.height, 0, { fill: ground }),
  ...across(186, -354).flatMap((x) =>
    [
      [290, BOTTOM - 290],
      [-360, 590],
    ].flatMap(([y, height]) => [
      cel(color, `M${x},${y}h170v${height}h-170Z`, [0, -5]),
      rect(x + 14, y! + 14, 142, height! - 28, 0, { line: gold, width: 3 }),
    ]),
  ),
  beam(262, 24),
];

/** A wall of drawers as in a medicine cabinet, each with a ring and a slip of paper. */
const drawers = (): Shape[] => [
  rect(ROOM.left, ROOM.top, ROOM.width, ROOM.height, 0, { fill: mix(lacquer, ink, 0.3) }),
  ...across(116, -348).flatMap((x) =>
    across(98, ROOM.top + 30, BOTTOM).flatMap((y) => [
      cel(mix(wood, straw, 0.16 * chance('drawer', `${x}/${y}`)), `M${x + 4},${y + 4}h108v90h-108Z`, [-4, -4]),
      rect(x + 38, y + 16, 40, 34, 2, { fill: paperDeep, line: ink, width: 2 }),
      path('M-12,-5H12M-8,4H8', { line: inkSoft, width: 3 }, [x + 58, y + 33]),
      disc(x + 58, y + 70, 9, { line: ink, width: 7 }),
      disc(x + 58, y + 70, 9, { line: gold, width: 3.4 }),
    ]),
  ),
  beam(262, 24),
];

/** A wall of plaster between posts. */
const plaster = (): Shape[] => [
  rect(ROOM.left, ROOM.top, ROOM.width, ROOM.height, 0, { fill: mix(paperDeep, inkSoft, 0.5) }),
  ...across(9, 0, 26).map((place) =>
    path('M0,0h34M14,10h30', { line: mix(paperDeep, inkSoft, 0.64), width: 3 }, [
      ROOM.left + ROOM.width * chance('crack', `${place}`),
      ROOM.top + ROOM.height * chance('crack', `${place}+`),
    ]),
  ),
  ...[-170, 208, 540].map((x) => cel(mix(seal, lacquer, 0.4), `M${x},${ROOM.top}h34V${BOTTOM}h-34Z`, [-7, 0])),
  beam(262, 24),
];

// ---------------------------------------------------------------- the smith's hearth

const glow = (x: number, y: number, radius: number, strength = 1): Shape[] =>
  [1, 0.72, 0.46].map((part) => disc(x, y, radius * part, { fill: orange, alpha: 0.13 * strength }));

const joints = Array.from({ length: 8 }, (_, row) =>
  Array.from({ length: 8 }, (_, column) => `M${(row % 2) * 34 - 284 + column * 66},${498 + row * 42}v40`).join(''),
);
const hearth: readonly Shape[] = [
  ...glow(110, 620, 430),
  beam(290),
  cel(brick, 'M-250,420H186L206,490V840H-250Z', [-8, 0]),
  path(`${joints.join('')}${joints.map((_, row) => `M-250,${498 + row * 42}H204`).join('')}`, {
    line: ink,
    width: 2,
    alpha: 0.32,
  }),
  path('M-50,772V620C-50,520 150,520 166,620V772Z', { fill: ink }),
  cel(iron, 'M-250,410H200V432H-250Z', [0, -6]),
  cel(iron, 'M-250,752H180V772H-250Z', [0, -6]),
  ...glow(90, 670, 220, 1.2),
];

const HEATS = [
  [
    seal,
    'M-60,0C-84,-44 -46,-70 -48,-108C-26,-92 -22,-74 -22,-62C-18,-96 6,-112 4,-146C34,-120 32,-92 28,-72C40,-80 44,-92 44,-104C70,-70 76,-34 58,0Z',
  ],
  [
    orange,
    'M-44,0C-58,-34 -34,-50 -34,-74C-18,-60 -14,-46 -12,-38C-6,-66 12,-78 12,-100C28,-74 24,-56 22,-44C34,-50 36,-58 38,-66C54,-44 54,-20 42,0Z',
  ],
  [goldLight, 'M-24,0C-32,-22 -14,-30 -10,-48C0,-36 0,-28 4,-22C10,-36 14,-42 16,-52C30,-30 32,-14 22,0Z'],
] as const;
/** A flame. The middle of its foot is the origin. */
export const flame: readonly Shape[] = [
  path(HEATS[0][1], { line: ink, width: 3 }),
  ...HEATS.map(([fill, tongue]) => path(tongue, { fill })),
];

// ---------------------------------------------------------------- by the shop's number

const { bale, basket, blade, candle, cup, drum, gourd, hammer, harvest, jadeRing, strawHat, tongs, vase, wineJar } =
  ware;
const clay = mix(brick, paperDeep, 0.22);

const rooms: Readonly<Record<number, () => readonly Shape[]>> = {
  /** The smithy. */
  1: () => [
    ...planks(ROOM.left, RIGHT),
    ...hearth,
    at(62, 352, hammer, 0.56),
    at(132, 330, tongs, 0.6),
    ...[456, 512, 566].map((x) => at(x, 528, blade)),
    cel(wood, 'M424,470H590V486H424Z', [0, -5]),
  ],
  /** The apothecary. */
  2: () => [...drawers(), ...[58, 470, 540].map((x) => at(x, 330, gourd, 1.1))],
  /** The tavern. */
  3: () => [
    ...plaster(),
    beam(470, 20),
    ...[-180, -70, 48, 472, 560].map((x, index) => at(x, 470, wineJar(index % 2 ? clay : mix(night, mist, 0.2)), 1.05)),
    beam(680, 20),
    ...[-150, -40, 60, 500].map((x, index) => at(x, 680, wineJar(index % 2 ? mix(night, mist, 0.2) : clay), 1.05)),
  ],
  /** The pawnshop. */
  4: () => [
    ...panels(seal, wine),
    beam(470, 18),
    at(76, 470, vase),
    at(504, 470, jadeRing),
    at(-120, 470, cup),
    at(572, 470, cup),
  ],
  /** The general store. */
  5: () => [
    ...planks(ROOM.left, RIGHT),
    beam(290, 20),
    beam(468, 20),
    ...[-190, -118, -46, 26, 98, 470, 542].map((x, index) =>
      at(x, 468, bale([seal, straw, violet, jade, night, jade, seal][index]!, 34)),
    ),
    ...[-10, 62, 506].map((x, index) => at(x, 402, bale([night, jade, straw][index]!, 34))),
    beam(660, 20),
    ...[-160, 40, 510].map((x, index) => at(x, 660, basket([gold, seal, jade][index]!))),
  ],
  /** The hall where famous generals are honoured. */
  6: () => [
    ...panels(mix(night, mist, 0.08), mix(night, ink, 0.4)),
    ...[-150, 64, 510].map((x, index) => at(x, 300, ware.banner([jade, seal, night][index]!), 1.1)),
  ],
  /** The shop of the drill ground. */
  7: () => [
    ...planks(ROOM.left, RIGHT, mix(lacquerLight, night, 0.5)),
    beam(290),
    at(20, 700, drum, 1.3),
    ...[456, 512, 566].map((x) => at(x, 528, blade)),
    cel(wood, 'M424,470H590V486H424Z', [0, -5]),
  ],
  /** The manor's shop of tools and seedlings. */
  8: () => [
    ...planks(ROOM.left, RIGHT, mix(wood, straw, 0.12)),
    beam(290, 20),
    at(-120, 380, strawHat, 1.1),
    at(64, 340, harvest),
    at(500, 340, harvest),
    beam(660, 20),
    ...[-160, 40, 520].map((x, index) => at(x, 660, basket([seal, jade, gold][index]!))),
  ],
  /** The temple where prayers fight beasts and demons. */
  9: () => [
    ...panels(mix(violet, ink, 0.62), mix(violet, ink, 0.78)),
    beam(520, 20),
    ...[-180, -60, 60, 490, 560].map((x) => at(x, 520, candle, 1.2)),
  ],
};

export function paintRoom(pen: Pen, shop: number): void {
  pen.translate(-ROOM.left, -ROOM.top);
  paint(pen, (rooms[shop] ?? rooms[5]!)());
  // The light comes from the right, where the goods lie.
  const shade = pen.createLinearGradient(ROOM.left, 0, 120, 0);
  shade.addColorStop(0, `${ink}b0`);
  shade.addColorStop(1, `${ink}00`);
  pen.fillStyle = shade;
  pen.fillRect(ROOM.left, ROOM.top, ROOM.width, ROOM.height);
}

// ---------------------------------------------------------------- behind the goods

/** Area of the wall: from the post beside the room to beyond the right edge of the widest screen. */
export const WALL = { left: 578, width: 1582, height: ROOM.height };
const LEDGE = 896;
/** Place of a lamp that only wider screens show. Without it, they would have bare planks there. */
const LAMP = { x: 2020, y: 300 };

export function paintWall(pen: Pen): void {
  pen.translate(-WALL.left, -ROOM.top);
  const right = WALL.left + WALL.width;
  paint(pen, [
    ...planks(WALL.left, right),
    rect(WALL.left, LEDGE, WALL.width, BOTTOM - LEDGE, 0, { fill: mix(lacquer, ink, 0.2) }),
    cel(wood, `M592,${LEDGE}H${right + 9}v14H592Z`, [0, -5]),
    cel(wood, `M578,${ROOM.top - 9}H598V${BOTTOM + 9}H578Z`, [-6, 0]),
    path(`M${LAMP.x},${ROOM.top}V${LAMP.y}`, { line: ink, width: 4 }),
  ]);
  lamplight(pen, LAMP.x, LAMP.y + 40, 300);
  lantern(pen, LAMP.x, LAMP.y, 4);
}

/** Size of the street that can be seen below the goods. */
export const STREET = { width: 1568, height: 174 };

export function paintStreet(pen: Pen): void {
  const { width, height } = STREET;
  paint(pen, [
    rect(0, 0, width, height, 0, { fill: mix(night, ink, 0.25) }),
    disc(670, 34, 28, { fill: mix(goldLight, mist, 0.4), alpha: 0.9 }),
    path('M0,104C168,24 268,84 388,54S608,94 738,44S1008,94 1108,40S1288,74 1328,54S1480,90 1568,50V174H0Z', {
      fill: mix(night, mist, 0.1),
    }),
    rect(0, height - 20, width, 20, 0, { fill: mix(night, inkSoft, 0.5) }),
  ]);
}
