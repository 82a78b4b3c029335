/** The travelling merchant's stall: the street at nightfall, his pack, and the shelves under the awning. */
import { inLightOf, lamplight } from '../activities/scene';
import type { Pen } from '../canvas';
import { chance } from '../chance';
import { cel } from '../interface/cel';
import { CLOUD_SCROLL } from '../interface/frames';
import { disc, paint, path, rect, type Shape } from '../interface/shapes';
import { placed } from '../places/paint/paths';
import { drawHouse, lantern } from '../places/things/house';
import { blossomTree } from '../places/things/trees';
import { cityGate, townWall } from '../places/things/walls';
import {
  gold,
  goldLight,
  ink,
  inkSoft,
  jade,
  mist,
  mix,
  night,
  orange,
  paper,
  paperDeep,
  seal,
  straw,
  violet,
  wood,
} from './colors';
import { ROOM } from './rooms';
import * as ware from './wares';
import { at } from './wares';

/** Size of the picture. It is wider and higher than the usual screen. */
export const STALL = { width: 2400, height: ROOM.height };
const RIGHT = ROOM.left + STALL.width;
const BOTTOM = ROOM.top + ROOM.height;

// ---------------------------------------------------------------- the street

const GROUND = 752;
const blue = (light: number) => mix(mix(night, '#3b74bd', 0.12), mist, light);

const FAR = 'M-260,660C-160,560 -90,640 0,604S150,560 230,600S400,570 470,610S600,580 640,620V900H-260Z';
const NEAR = 'M-260,700C-120,640 -40,690 60,664S260,640 340,676S540,650 640,680V900H-260Z';

function paintSky(pen: Pen): void {
  const sky = pen.createLinearGradient(0, ROOM.top, 0, 728);
  for (const [place, color] of [
    [0, mix(night, ink, 0.5)],
    [0.42, mix(night, ink, 0.35)],
    [0.76, blue(0.1)],
    [1, mix(blue(0.2), orange, 0.45)],
  ] as const)
    sky.addColorStop(place, color);
  pen.fillStyle = sky;
  pen.fillRect(ROOM.left, ROOM.top, STALL.width, STALL.height);
  const stars = Array.from({ length: 280 }, (_, star) => {
    const draw = (question: string) => chance('star', `${star}${question}`);
    const [x, y] = [ROOM.left + draw('x') * STALL.width, ROOM.top + draw('y') * 960];
    return disc(x, y, 1 + draw('size') * 1.4, { fill: paper, alpha: 0.25 + 0.4 * draw('light') });
  });
  paint(pen, [
    ...stars,
    disc(96, 300, 92, { fill: goldLight, alpha: 0.14 }),
    disc(96, 300, 62, { fill: mix(paper, goldLight, 0.4) }),
    ...[0, 1680].flatMap((x) => [path(FAR, { fill: blue(0.16) }, [x, 0]), path(NEAR, { fill: blue(0.06) }, [x, 0])]),
  ]);
}

const COLUMNS = 27;
const paving = (): Shape[] =>
  Array.from({ length: 9 * COLUMNS }, (_, stone) => {
    const [row, column] = [Math.floor(stone / COLUMNS), stone % COLUMNS];
    return rect(ROOM.left - 60 + column * 92 + (row % 2) * 46, GROUND + 20 + row * 38, 88, 34, 4, {
      fill: mix(mix(inkSoft, ink, 0.1), paperDeep, 0.2 * chance('stone', `${stone}`)),
    });
  });

function paintStreet(pen: Pen): void {
  paintSky(pen);
  const daylight = (day: Pen) =>
    placed(day, -ROOM.left, -ROOM.top, 1, () => {
      townWall(day, ROOM.left - 40, RIGHT + 40, GROUND, 90, 4);
      cityGate(day, 478, GROUND + 10, '市');
      paint(day, [rect(ROOM.left, GROUND + 6, STALL.width, 400, 0, { fill: mix(inkSoft, ink, 0.3) }), ...paving()]);
      blossomTree(day, 306, GROUND + 30, 1.1, 3);
      blossomTree(day, -196, GROUND + 40, 1.5, 5);
      blossomTree(day, 2050, GROUND + 40, 1.7, 2);
      drawHouse(day, 8, GROUND + 70, 214, { bays: 'odw', seed: 2, lit: true, lanterns: true });
    });
  pen.drawImage(inLightOf('night', STALL, 1, daylight), ROOM.left, ROOM.top, STALL.width, STALL.height);
  lamplight(pen, 120, GROUND + 20, 170);
  lamplight(pen, 478, GROUND - 20, 130);
}

// ---------------------------------------------------------------- lanterns over the street

const ROPE = { from: -300, to: 640, y: 112, sag: 34 };

function paintLanterns(pen: Pen): void {
  const on = (part: number) =>
    [ROPE.from + (ROPE.to - ROPE.from) * part, ROPE.y + ROPE.sag * 4 * part * (1 - part)] as const;
  const rope = Array.from({ length: 31 }, (_, point) => `${point ? 'L' : 'M'}${on(point / 30)}`).join('');
  paint(pen, [path(rope, { line: ink, width: 3 })]);
  for (const part of [0.1, 0.24, 0.38, 0.52, 0.66, 0.8, 0.92]) {
    const [x, y] = on(part);
    lamplight(pen, x, y + 34, 90);
    lantern(pen, x, y + 14, 2);
  }
}

// ---------------------------------------------------------------- his pack

const bales = [
  [150, 640, seal],
  [208, 642, straw],
  [372, 642, violet],
  [430, 640, jade],
  [178, 582, night],
  [402, 582, seal],
] as const;

const pack: readonly Shape[] = [
  cel(wood, 'M104,470H122V1100H104ZM458,470H476V1100H458Z', [-5, 0]),
  cel(wood, 'M92,640H488V658H92ZM92,760H488V778H92Z', [0, -5]),
  ...bales.map(([x, y, cloth]) => at(x, y, ware.bale(cloth))),
  cel(straw, 'M60,500C120,420 200,384 290,380C380,384 460,420 520,500C440,476 140,476 60,500Z', [-6, -7]),
  path(
    [-4, -3, -2, -1, 0, 1, 2, 3, 4]
      .map((rib) => `M${290 + rib * 18},392Q${290 + rib * 42},430 ${290 + rib * 52},${484 + Math.abs(rib) * 2}`)
      .join(''),
    { line: ink, width: 2, alpha: 0.28 },
  ),
  at(92, 552, ware.gourd),
];

// ---------------------------------------------------------------- the stall

const SHELVES = { left: 616, width: 1248, rows: [192, 620], step: 310 };
const AWNING = { stripes: 17, top: 108 };
const cloth = mix(night, ink, 0.32);

function shelf(y: number): Shape[] {
  const { left, width, step } = SHELVES;
  const places = [0, 1, 2, 3].map((place) => left + place * step);
  return [
    rect(left - 10, y + 280, width + 20, 24, 0, { fill: ink, alpha: 0.4 }),
    cel(wood, `M${left - 14},${y + 256}H${left + width + 14}V${y + 282}H${left - 14}Z`, [0, -10]),
    ...places.map((x) => path(`M${x + 81},${y + 282}v30M${x + 237},${y + 282}v30`, { line: gold, width: 5 })),
  ];
}

function stall(): Shape[] {
  const { left, width, rows } = SHELVES;
  const right = left + width;
  const clouds = Array.from({ length: 14 * 12 }, (_, cloud) => {
    const [row, column] = [Math.floor(cloud / 12), cloud % 12];
    return path(CLOUD_SCROLL, { line: mist, width: 1.6, alpha: 0.16 }, [
      left + 30 + column * 104 + (row % 2) * 52,
      130 + row * 70,
      1.2,
    ]);
  });
  const stripe = (width + 112) / AWNING.stripes;
  return [
    rect(left - 20, AWNING.top, width + 40, BOTTOM - AWNING.top, 0, { fill: cloth }),
    ...clouds,
    rect(left - 10, AWNING.top, width + 20, 104, 0, { fill: ink, alpha: 0.4 }),
    ...rows.flatMap(shelf),
    cel(seal, `M${left - 10},1044H${right + 10}V1090H${left - 10}Z`, [0, 0]),
    path(`M${left - 10},1068H${right + 10}`, { line: gold, width: 3 }),
    cel(wood, `M${left - 14},1030H${right + 14}V1052H${left - 14}Z`, [0, -9]),
    cel(
      wood,
      `M${left - 34},96H${left - 10}V1090H${left - 34}ZM${right + 10},96H${right + 34}V1090H${right + 10}Z`,
      [-7, 0],
    ),
    ...Array.from({ length: AWNING.stripes }, (_, index) => {
      const x = left - 56 + index * stripe;
      return cel(index % 2 ? paper : seal, `M${x},90H${x + stripe}V160C${x + stripe},190 ${x},190 ${x},160Z`, [0, -7]);
    }),
    cel(wood, `M${left - 70},72H${right + 70}V96H${left - 70}Z`, [0, -8]),
  ];
}

export function paintStall(pen: Pen): void {
  pen.translate(-ROOM.left, -ROOM.top);
  paintStreet(pen);
  paintLanterns(pen);
  paint(pen, [disc(488, 590, 120, { fill: goldLight, alpha: 0.12 }), ...pack, ...stall()]);
}
