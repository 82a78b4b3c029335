/** The yard in the bamboo where heroes train on five mats, and the light around the chosen hero. */
import type { Pen } from '../canvas';
import { drawEdge } from '../menu/edge';
import { chanceAt } from '../places/paint/chance';
import { goldLight, grass, ink, jade, mist, mix, paper, paperLine, straw, veil } from '../places/paint/colors';
import { block, fill, oval, placed, stroke } from '../places/paint/paths';
import { weaponRack } from '../places/things/camp';
import { mountains, pavilion } from '../places/things/landmarks';
import { cloud } from '../places/things/sky';
import { censer, stoneLantern } from '../places/things/stonework';
import { bamboo } from '../places/things/trees';

export const YARD = { width: 1060, height: 440 };
const MATS = { first: 106, apart: 212, y: 318 };

function roundMat(pen: Pen, x: number, y: number): void {
  fill(pen, oval(x + 4, y + 8, 88, 26), veil(ink, 0.3));
  for (const [reach, color] of [
    [86, mix(straw, ink, 0.24)],
    [80, straw],
    [58, mix(straw, ink, 0.14)],
    [54, mix(straw, paper, 0.2)],
    [28, mix(straw, ink, 0.14)],
    [24, mix(jade, paper, 0.2)],
  ] as const)
    fill(pen, oval(x, y, reach, reach * 0.29), color);
  stroke(pen, oval(x, y, 86, 25), ink, 2.6);
}

export function drawYard(pen: Pen): void {
  const { width, height } = YARD;
  const sky = pen.createLinearGradient(0, 0, 0, 240);
  sky.addColorStop(0, mix(mist, jade, 0.2));
  sky.addColorStop(1, mix(goldLight, paper, 0.6));
  pen.fillStyle = sky;
  pen.fillRect(0, 0, width, height);
  pen.save();
  pen.globalAlpha = 0.6;
  mountains(pen, { x: width / 2, y: 224, width: width + 160, height: 130, seed: 3, isDeep: true });
  cloud(pen, 300, 64, 0.8);
  cloud(pen, 800, 50, 0.9, -1);
  pen.restore();
  fill(pen, block(0, 210, width, 60), grass);
  placed(pen, width / 2, 246, 0.86, () => pavilion(pen, 0, 0));
  for (let place = 0; place < 12; place++) {
    const side = place < 6 ? 30 + place * 58 : 702 + (place - 6) * 62;
    bamboo(pen, side, 244 + 8 * chanceAt(place, 2), 1 + 0.3 * chanceAt(place, 1), place + 1);
  }
  // Flagstones, smaller towards the pavilion.
  const slabs = mix(paperLine, mist, 0.5);
  fill(pen, block(0, 250, width, height - 250), slabs);
  for (const y of [250, 266, 290, 326, 378]) fill(pen, block(0, y, width, 2.4), veil(ink, 0.22));
  for (let seam = -9; seam <= 9; seam++) {
    const [far, near] = [width / 2 + seam * 64, width / 2 + seam * 130];
    stroke(pen, `M${far},250L${near},${height}`, veil(ink, 0.16), 2.2);
  }
  placed(pen, 60, 292, 0.9, () => stoneLantern(pen, 0, 0));
  placed(pen, width - 60, 292, 0.9, () => stoneLantern(pen, 0, 0));
  placed(pen, 318, 276, 0.9, () => weaponRack(pen, 0, 0));
  placed(pen, 740, 280, 0.9, () => censer(pen, 0, 0));
  for (let place = 0; place < 5; place++) roundMat(pen, MATS.first + place * MATS.apart, MATS.y);
  const dusk = pen.createLinearGradient(0, 320, 0, height);
  dusk.addColorStop(0, veil(ink, 0));
  dusk.addColorStop(1, veil(ink, 0.4));
  pen.fillStyle = dusk;
  pen.fillRect(0, 320, width, height - 320);
  drawEdge(pen, YARD);
}

export const CHOSEN = { width: 212, height: 84 };

export function drawChosen(pen: Pen): void {
  const [x, y] = [CHOSEN.width / 2, CHOSEN.height / 2];
  for (const [width, alpha] of [
    [16, 0.3],
    [9, 0.5],
  ] as const)
    stroke(pen, oval(x, y, 94, 31), veil(goldLight, alpha), width);
  stroke(pen, oval(x, y, 94, 31), goldLight, 4);
}
