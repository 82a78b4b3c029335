/** Grounds of a battle's result: the taken city in the morning, or the way back from a lost field at dusk. */
import type { Pen } from '../canvas';
import { drawEdge } from '../menu/edge';
import { looksOfFolk } from '../people/townsfolk';
import { drawWalker } from '../people/walkers/figure';
import { type View, walkerOf } from '../people/walkers/Walker';
import { chanceAt } from '../places/paint/chance';
import {
  camps,
  gold,
  goldLight,
  grass,
  ink,
  inkSoft,
  lacquerLight,
  mist,
  mix,
  night,
  orange,
  paper,
  road,
  seal,
  slate,
  veil,
} from '../places/paint/colors';
import { fill, line, oval, placed, polygon } from '../places/paint/paths';
import { stakes, standard, warDrum } from '../places/things/camp';
import { mountains } from '../places/things/landmarks';
import { rock } from '../places/things/plants';
import { cloud } from '../places/things/sky';
import { bareTree } from '../places/things/trees';
import { cityGate, townWall } from '../places/things/walls';

interface Size {
  width: number;
  height: number;
}

export const WON: Size = { width: 1480, height: 400 };
export const LOST: Size = { width: 1180, height: 340 };

function blended(pen: Pen, size: Size, colors: readonly (readonly [at: number, color: string])[]): void {
  const light = pen.createLinearGradient(0, 0, 0, size.height);
  for (const [at, color] of colors) light.addColorStop(at, color);
  pen.fillStyle = light;
  pen.fillRect(0, 0, size.width, size.height);
}

function soldier(pen: Pen, name: string, x: number, y: number, size: number, view: View, step: 0 | 1 = 0): void {
  const looks = looksOfFolk(name);
  if (looks) placed(pen, x, y, size, () => drawWalker(pen, walkerOf(looks), view, step), Math.abs(size));
}

/** Draws a spear that sticks in the ground. */
function spear(pen: Pen, x: number, y: number, lean: number): void {
  const tip = [x + lean, y - 84] as const;
  fill(pen, oval(x, y, 12, 3), veil(ink, 0.3));
  line(pen, `M${x},${y}L${tip[0]},${tip[1]}`, ink, 7);
  line(pen, `M${x},${y}L${tip[0]},${tip[1]}`, mix(lacquerLight, gold, 0.3), 3.4);
}

// ---------------------------------------------------------------- won

const SUN = { x: 740, y: 214 };

function sunrise(pen: Pen): void {
  blended(pen, WON, [
    [0, mix(seal, goldLight, 0.42)],
    [0.34, mix(orange, goldLight, 0.62)],
    [0.6, mix(goldLight, paper, 0.5)],
  ]);
  for (let ray = 0; ray < 28; ray += 2) {
    const corner = (turn: number) => {
      const angle = (turn / 28) * 2 * Math.PI;
      return [SUN.x + Math.cos(angle) * 1100, SUN.y + Math.sin(angle) * 1100] as const;
    };
    fill(pen, polygon([[SUN.x, SUN.y], corner(ray), corner(ray + 1)]), veil(paper, 0.26));
  }
  fill(pen, oval(SUN.x, SUN.y, 196), veil(paper, 0.5));
}

export function drawWon(pen: Pen): void {
  const { width, height } = WON;
  sunrise(pen);
  pen.save();
  pen.globalAlpha = 0.5;
  mountains(pen, { x: 200, y: 250, width: 620, height: 130, seed: 4, isDeep: true });
  mountains(pen, { x: 1290, y: 250, width: 640, height: 140, seed: 8, isDeep: true });
  cloud(pen, 330, 70, 1);
  cloud(pen, 1190, 60, 1.1, -1);
  pen.restore();
  townWall(pen, -20, width + 20, 262, 92, 3);
  cityGate(pen, width / 2, 264, '凯旋', 148);
  for (const x of [70, 250, 430, 1050, 1230, 1410]) standard(pen, x, 180, '群', 0.62, x < 740 ? 1 : -1, '汉', seal);
  fill(pen, `M0,258H${width}V${height}H0Z`, mix(road, orange, 0.14));
  for (let stone = 0; stone < 70; stone++)
    fill(
      pen,
      oval(chanceAt(stone, 1) * width, 270 + chanceAt(stone, 2) * 170, 4 + 5 * chanceAt(stone, 3), 2.4),
      veil(ink, 0.1),
    );
  // Soldiers stand along the road.
  for (let place = 0; place < 7; place++)
    for (const side of [-1, 1])
      soldier(pen, place % 3 ? 'guard' : 'guardShu', 740 + side * (170 + place * 92), 296, 0.82, 'front');
  for (const [x, side] of [
    [44, 1],
    [width - 44, -1],
  ] as const)
    standard(pen, x, 384, '蜀', 1.7, side, '胜', seal);
  for (const x of [196, width - 196]) placed(pen, x, 322, 1.2, () => warDrum(pen, 0, 0));
  const dusk = pen.createLinearGradient(0, 280, 0, height);
  dusk.addColorStop(0, veil(ink, 0));
  dusk.addColorStop(1, veil(ink, 0.46));
  pen.fillStyle = dusk;
  pen.fillRect(0, 280, width, height - 280);
  drawEdge(pen, WON);
}

// ---------------------------------------------------------------- lost

export function drawLost(pen: Pen): void {
  const { width, height } = LOST;
  blended(pen, LOST, [
    [0, mix(night, ink, 0.2)],
    [0.4, mix(night, mist, 0.3)],
    [0.72, mix(orange, mist, 0.5)],
  ]);
  fill(pen, oval(566, 176, 58), mix(seal, orange, 0.5));
  pen.save();
  pen.globalAlpha = 0.55;
  mountains(pen, { x: 240, y: 236, width: 700, height: 120, seed: 5, isDeep: true, color: slate });
  mountains(pen, { x: 960, y: 236, width: 640, height: 110, seed: 9, isDeep: true, color: slate });
  pen.restore();
  pen.save();
  pen.globalAlpha = 0.34;
  cloud(pen, 290, 84, 1);
  cloud(pen, 900, 70, 1.1, -1);
  pen.restore();
  fill(
    pen,
    `M0,226C160,212 330,236 520,222S880,214 ${width},228V${height}H0Z`,
    mix(mix(grass, inkSoft, 0.46), night, 0.3),
  );
  fill(pen, `M880,222C800,252 620,262 470,${height}H780C800,290 880,262 916,222Z`, mix(road, night, 0.34));
  placed(pen, 96, 306, 1.5, () => bareTree(pen, 0, 0));
  placed(pen, 1078, 280, 1.1, () => bareTree(pen, 0, 0, 1, 4));
  for (const [x, y, size] of [
    [230, 300, 1],
    [986, 296, 0.9],
  ] as const)
    rock(pen, x, y, size);
  stakes(pen, 1040, 312);
  for (const [x, y, lean] of [
    [300, 286, 22],
    [336, 300, -16],
    [960, 262, -20],
    [930, 316, 26],
  ] as const)
    spear(pen, x, y, lean);
  placed(pen, 250, 268, 1, () => {
    pen.rotate(-0.42);
    standard(pen, 0, 0, '蜀', 0.9, -1, '汉', mix(camps.群, inkSoft, 0.3));
  });
  // The soldiers march back in good order.
  for (const [name, x, y, size] of [
    ['guard', 846, 246, 0.56],
    ['guardShu', 806, 254, 0.62],
    ['guard', 760, 264, 0.7],
    ['guardShu', 708, 278, 0.82],
    ['captain', 640, 304, 1.06],
  ] as const)
    soldier(pen, name, x, y, size, 'back', 1);
  const dusk = pen.createLinearGradient(0, 0, 0, height);
  dusk.addColorStop(0, veil(ink, 0.24));
  dusk.addColorStop(0.5, veil(ink, 0));
  dusk.addColorStop(1, veil(ink, 0.4));
  pen.fillStyle = dusk;
  pen.fillRect(0, 0, width, height);
  drawEdge(pen, LOST);
}
