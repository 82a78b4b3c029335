/** Backgrounds of the wheels of fortune: an evening for each, with a heap of its prizes at the wheel's foot. */
import { PAGE } from '../../../src/plans/activity';
import { inLightOf } from '../activities/scene';
import type { Pen } from '../canvas';
import { drawEmblem, type Emblem, emblem } from '../emblems/emblem';
import { frame } from '../interface/frames';
import { disc, group, paint, path, type Shape } from '../interface/shapes';
import { chanceAt } from '../places/paint/chance';
import {
  azure,
  gold,
  goldLight,
  ink,
  lacquer,
  lacquerLight,
  mist,
  mix,
  night,
  orange,
  paper,
  seal,
  veil,
} from '../places/paint/colors';
import { pine } from '../places/things/trees';
import { ingot } from '../treasury/ingots';
import { paintMarks } from '../treasury/paint';

export const VIEW = [PAGE.width, PAGE.height] as const;
const [WIDTH, HEIGHT] = VIEW;
/** Height of the wall's upper edge. Buttons and the lower part of the wheel stand before the wall. */
const WALL = 640;

// ---------------------------------------------------------------- far away

function ridge(seed: number, foot: number, rise: number, peaks: number, fill: string): Shape {
  const step = WIDTH / peaks;
  const top = (peak: number) =>
    foot - rise * (peak % 2 ? 0.5 + 0.5 * chanceAt(peak, seed) : 0.35 * chanceAt(peak, seed));
  let line = `M0,${HEIGHT}V${top(0)}`;
  for (let peak = 1; peak <= peaks; peak++) {
    const [x, before] = [peak * step, top(peak - 1)];
    line += `C${x - step / 2},${before} ${x - step / 2},${top(peak)} ${x},${top(peak)}`;
  }
  return path(`${line}V${HEIGHT}Z`, { fill });
}

/** A tower with lit windows. `x` and `y` are the middle of its foot. */
function tower(x: number, y: number, size: number, floors: number, color: string): Shape {
  const shapes: Shape[] = [];
  let [foot, half] = [0, 75];
  for (let floor = 0; floor < floors; floor++, half *= 0.8) {
    const [high, windows] = [58 - floor * 4, 5 - floor];
    shapes.push(path(`M${-half},${foot}V${foot - high}H${half}V${foot}Z`, { fill: color }));
    for (let place = 0; place < windows; place++) {
      const left = -half + (2 * half * (place + 0.5)) / windows - 7;
      const alpha = 0.55 + 0.4 * chanceAt(x, floor, place);
      shapes.push(path(`M${left},${foot - high + 16}h14v24h-14Z`, { fill: goldLight, alpha }));
    }
    foot -= high;
    const eave = `M${-half - 34},${foot - 4}C${-half - 12},${foot - 2} ${4 - half},${foot - 16} ${16 - half},${foot - 34}H${half - 16}`;
    const right = `C${half - 4},${foot - 16} ${half + 12},${foot - 2} ${half + 34},${foot - 4}`;
    shapes.push(
      path(`${eave}${right}C${half + 20},${foot + 9} ${-half - 20},${foot + 9} ${-half - 34},${foot - 4}Z`, {
        fill: mix(color, ink, 0.35),
      }),
      path(eave, { line: mix(color, mist, 0.3), width: 3 }),
    );
    foot -= 24;
  }
  return group([x, y, size], ...shapes, path(`M-4,${foot}L0,${foot - 34}L4,${foot}Z`, { fill: mix(color, ink, 0.35) }));
}

function rampart(color: string): Shape[] {
  let [teeth, joints] = [`M-10,${WALL}`, ''];
  for (let x = -10; x < WIDTH; x += 54) teeth += `M${x},${WALL}v-22h30v22`;
  for (let course = 0; course * 40 < HEIGHT - WALL; course++)
    for (let x = (course % 2) * 60; x < WIDTH; x += 120) joints += `M${x},${WALL + 34 + course * 40}h104`;
  return [
    path(`${teeth}M0,${WALL}H${WIDTH}V${HEIGHT}H0Z`, { fill: color }),
    path(joints, { line: ink, width: 3, alpha: 0.22 }),
    path(`M0,${WALL + 8}H${WIDTH}`, { line: mix(color, gold, 0.3), width: 3 }),
  ];
}

/** Draws a paper lantern that rises into the sky. */
function skyLantern(pen: Pen, x: number, y: number, size: number, turn = 0): void {
  const warm = pen.createRadialGradient(x, y, 0, x, y, 90 * size);
  warm.addColorStop(0, veil(orange, 0.55));
  warm.addColorStop(1, veil(orange, 0));
  pen.fillStyle = warm;
  pen.fillRect(x - 90 * size, y - 90 * size, 180 * size, 180 * size);
  paint(pen, [
    group(
      [x, y, size, size, turn],
      path('M-24,-32C-16,-44 16,-44 24,-32L30,28C16,36 -16,36 -30,28Z', {
        fill: mix(orange, seal, 0.25),
        line: ink,
        width: 3,
      }),
      path('M-18,-30C-10,-38 10,-38 15,-30L17,22C8,28 -14,28 -22,24Z', { fill: goldLight, alpha: 0.75 }),
      path('M-10,20C-12,6 0,2 0,-12C8,0 12,10 8,22Z', { fill: paper }),
      path('M-30,28C-16,36 16,36 30,28', { line: ink, width: 4 }),
    ),
  ]);
}

// ---------------------------------------------------------------- at the foot of the wheel

/** Places of the prizes in the heap, the farthest first. The wheel hides the middle. */
const heap: readonly (readonly [x: number, y: number, size: number, turn: number])[] = [
  [16, 740, 92, -6],
  [70, 768, 98, 5],
  [128, 804, 104, -8],
  [44, 812, 106, 6],
  [636, 822, 104, -6],
  [706, 792, 100, 8],
  [770, 830, 104, -5],
  [184, 840, 110, 4],
  [96, 850, 112, -5],
  [8, 856, 114, 3],
  [596, 852, 114, 6],
  [684, 856, 114, -4],
  [790, 862, 104, 5],
];

type Piece = (pen: Pen, size: number) => void;
const pieceOf =
  (thing: Emblem): Piece =>
  (pen, size) =>
    drawEmblem(pen, thing, -size / 2, -size / 2, size);

interface Evening {
  sky: readonly [top: string, middle: string, horizon: string];
  /** Colours of the far hills, the near hills and the wall. */
  land: readonly [far: string, near: string, wall: string];
  moon?: readonly [x: number, y: number, radius: number];
  lanterns: readonly (readonly [x: number, y: number, size: number, turn?: number])[];
  /** Draws the things between the hills and the wall. */
  town(pen: Pen): void;
  piece: Piece;
}

const pines = [
  [820, 1.2, 1],
  [894, 0.9, 2],
  [1130, 1, 3],
  [1206, 1.4, 4],
] as const;
const town = mix(night, lacquerLight, 0.25);

/** Evenings by the name of the picture. */
export const evenings: Readonly<Record<string, Evening>> = {
  yuanbaobg: {
    sky: [mix(night, ink, 0.5), mix(night, mist, 0.06), mix(lacquerLight, orange, 0.5)],
    land: [mix(town, mist, 0.12), town, mix(night, ink, 0.4)],
    lanterns: [
      [60, 76, 0.8, -8],
      [770, 64, 0.5, 6],
      [856, 402, 0.7, 5],
      [1186, 340, 0.9, -6],
      [1100, 300, 0.42],
      [930, 470, 0.36, -4],
    ],
    town(pen) {
      paint(pen, [
        tower(852, 620, 0.72, 2, mix(lacquer, night, 0.32)),
        tower(1020, 620, 1.02, 3, mix(lacquer, night, 0.18)),
        tower(1186, 620, 0.72, 2, mix(lacquer, night, 0.32)),
      ]);
    },
    piece: (pen, size) => paintMarks(pen, ingot(0, size * 0.22, size / 108)),
  },
  goldbg: {
    sky: ['#40506b', '#a4665a', '#e8a860'],
    land: ['#8a5c52', '#5a4a4c', mix(lacquerLight, ink, 0.35)],
    moon: [1010, 470, 120],
    lanterns: [
      [56, 70, 0.7, -8],
      [776, 70, 0.55, 6],
    ],
    town(pen) {
      const dark = mix(lacquer, '#5a4a5c', 0.3);
      paint(pen, [
        tower(830, 624, 0.8, 1, dark),
        tower(960, 624, 0.92, 2, mix(dark, ink, 0.2)),
        tower(1102, 624, 0.8, 1, dark),
        tower(1210, 624, 0.7, 3, mix(dark, ink, 0.2)),
      ]);
    },
    piece: pieceOf(emblem(['coin', 'gold'])),
  },
  shouHunbg: {
    sky: [mix(night, ink, 0.62), mix(night, azure, 0.3), mix(azure, mist, 0.45)],
    land: [mix(night, mist, 0.4), mix(night, mist, 0.2), mix(night, ink, 0.3)],
    moon: [1020, 420, 150],
    lanterns: [],
    town(pen) {
      // A tiger's head shines faintly in the moon.
      pen.save();
      pen.globalAlpha = 0.5;
      drawEmblem(pen, emblem(['tiger-head', 'goldLight']), 1020 - 100, 420 - 100, 200);
      pen.restore();
      const trees = inLightOf('night', { width: WIDTH, height: HEIGHT }, 1.5, (day) => {
        for (const [x, size, seed] of pines) pine(day, x, 636, size, seed);
      });
      pen.drawImage(trees, 0, 0, WIDTH, HEIGHT);
    },
    piece: pieceOf(emblem(['flame', 'ice'])),
  },
};

export function evening(pen: Pen, name: string): void {
  const { sky, land, moon, lanterns, town: stands, piece } = evenings[name]!;
  const fade = pen.createLinearGradient(0, 0, 0, WALL);
  for (const [place, color] of sky.entries()) fade.addColorStop([0, 0.55, 1][place]!, color);
  pen.fillStyle = fade;
  pen.fillRect(0, 0, WIDTH, HEIGHT);
  if (moon) {
    const [x, y, radius] = moon;
    paint(pen, [
      disc(x, y, radius * 1.16, { fill: goldLight, alpha: 0.16 }),
      disc(x, y, radius, { fill: mix(paper, goldLight, 0.5) }),
    ]);
  }
  paint(pen, [ridge(7, WALL - 20, 170, 7, land[0]), ridge(3, WALL, 110, 6, land[1])]);
  stands(pen);
  paint(pen, rampart(land[2]));
  for (const lantern of lanterns) skyLantern(pen, ...lantern);
  for (const [x, y, size, turn] of heap) {
    pen.save();
    pen.translate(x, y);
    pen.rotate((turn * Math.PI) / 180);
    piece(pen, size);
    pen.restore();
  }
  paint(pen, frame(VIEW, lacquer, 1));
}
