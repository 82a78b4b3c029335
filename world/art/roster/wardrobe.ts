/** The dressing room: a round window, curtains, a bronze mirror, and a carpet for the hero who tries clothes on. */
import { lamplight } from '../activities/scene';
import type { Pen } from '../canvas';
import { cel } from '../interface/cel';
import { group, paint, path, type Shape } from '../interface/shapes';
import {
  blend,
  gold,
  goldLight,
  ink,
  jade,
  lacquer,
  lacquerLight,
  mist,
  mix,
  night,
  paper,
  seal,
  veil,
} from '../places/paint/colors';
import { fill, oval, placed } from '../places/paint/paths';
import { lantern } from '../places/things/house';
import { mountains } from '../places/things/landmarks';
import { vase } from '../places/things/rooms';
import { blossomTree } from '../places/things/trees';

export const WARDROBE = { width: 1920, height: 972 };
const FLOOR = 438;
const MIDDLE = 1242;
const wall = blend([night, 0.62], [jade, 0.2], [ink, 0.3]);

const CURTAIN =
  'M0,-20H190C192,30 188,60 176,90C160,150 150,190 120,210C96,240 80,262 60,280L54,300C66,330 74,350 74,380L70,470H0Z';
const curtain = (side: 1 | -1): Shape[] => [
  cel(mix(seal, ink, 0.1), CURTAIN, [-6, 0]),
  ...[
    [150, 0.2],
    [104, 0.34],
    [60, 0.2],
  ].map(([reach, dark]) =>
    path(`M${reach},-18C${reach! - 10},80 ${reach! - 50},200 ${reach! / 4},282`, {
      line: mix(seal, ink, dark!),
      width: 12,
    }),
  ),
  cel(gold, 'M0,272H66V290H0Z', [0, -4]),
  cel(goldLight, 'M58,290H68L74,338H52Z', [side * -3, 0]),
];

function drawWindow(pen: Pen): void {
  pen.save();
  pen.clip(oval(MIDDLE, 226, 204));
  const sky = pen.createLinearGradient(0, 20, 0, 430);
  sky.addColorStop(0, mix(night, ink, 0.25));
  sky.addColorStop(1, mix(night, mist, 0.5));
  pen.fillStyle = sky;
  pen.fillRect(MIDDLE - 210, 10, 420, 430);
  lamplight(pen, MIDDLE + 84, 112, 170);
  fill(pen, oval(MIDDLE + 84, 112, 50), mix(paper, goldLight, 0.4));
  pen.globalAlpha = 0.4;
  mountains(pen, { x: MIDDLE, y: 430, width: 460, height: 130, seed: 5, isDeep: true, color: night });
  pen.restore();
  for (const [color, width, radius] of [
    [ink, 30, 212],
    [lacquerLight, 24, 212],
    [gold, 3, 201],
    [gold, 3, 223],
  ] as const) {
    Object.assign(pen, { strokeStyle: color, lineWidth: width });
    pen.stroke(oval(MIDDLE, 226, radius));
  }
}

export function drawWardrobe(pen: Pen): void {
  const { width, height } = WARDROBE;
  const dusk = pen.createLinearGradient(0, 0, 0, FLOOR);
  dusk.addColorStop(0, mix(wall, ink, 0.3));
  dusk.addColorStop(1, wall);
  pen.fillStyle = dusk;
  pen.fillRect(0, 0, width, FLOOR);
  Object.assign(pen, { strokeStyle: veil(gold, 0.12), lineWidth: 2.4 });
  for (let column = 0; column < 15; column++)
    for (let row = 0; row < 4; row++)
      for (const radius of [15, 6]) pen.stroke(oval(620 + column * 96 + (row % 2) * 48, 60 + row * 100, radius));
  drawWindow(pen);
  blossomTree(pen, MIDDLE - 128, 428, 1.35, 3);

  const boards = pen.createLinearGradient(0, FLOOR, 0, height);
  boards.addColorStop(0, mix(lacquerLight, gold, 0.16));
  boards.addColorStop(1, mix(lacquer, ink, 0.2));
  pen.fillStyle = boards;
  pen.fillRect(0, FLOOR, width, height - FLOOR);
  pen.fillStyle = lacquer;
  pen.fillRect(0, FLOOR - 12, width, 14);
  pen.fillStyle = gold;
  pen.fillRect(0, FLOOR - 14, width, 3);
  const joints = Array.from({ length: 33 }, (_, index) => index - 16);
  paint(pen, [
    path(joints.map((at) => `M${MIDDLE + at * 74},${FLOOR + 2}L${MIDDLE + at * 190},${height}`).join(''), {
      line: ink,
      width: 2.4,
      alpha: 0.35,
    }),
  ]);
  for (const [x, y, color] of [
    [584, 58, veil(ink, 0.4)],
    [578, 53, gold],
    [570, 49, mix(seal, ink, 0.12)],
    [534, 42, gold],
    [530, 40.5, mix(seal, ink, 0.28)],
  ] as const)
    fill(pen, oval(MIDDLE, 508, x, y), color);

  paint(pen, [
    group([588, 0], ...curtain(1)),
    group([width, 0, -1, 1], ...curtain(-1)),
    group(
      [742, 452],
      cel(lacquerLight, 'M-38,0L-26,-14Q0,-22 26,-14L38,0Z', [0, -3]),
      cel(lacquerLight, 'M-5,-92H5V-12H-5Z', [-2, 0]),
      cel(gold, 'M-62,-150a62,62 0 1 0 124,0a62,62 0 1 0 -124,0Z', [-5, -5]),
      path('M-50,-150a50,50 0 1 0 100,0a50,50 0 1 0 -100,0Z', { fill: mix(mist, night, 0.18), line: ink, width: 2 }),
      path('M-40,-128L0,-198H18L-26,-112Z', { fill: mix(mist, paper, 0.6) }),
    ),
  ]);
  placed(pen, 1738, 452, 1.5, () => vase(pen, 0, 0));
  for (const x of [960, 1524]) {
    lamplight(pen, x, 74, 170);
    lantern(pen, x, 18, 3.2);
  }
}
