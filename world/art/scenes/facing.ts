/** Two armies that face each other across the field, for the page about a battle. */
import type { Pen } from '../canvas';
import { drawEdge } from '../menu/edge';
import { looksOfFolk } from '../people/townsfolk';
import { drawWalker } from '../people/walkers/figure';
import { walkerOf } from '../people/walkers/Walker';
import {
  goldLight,
  grass,
  ink,
  inkSoft,
  mist,
  mix,
  night,
  orange,
  paper,
  road,
  seal,
  veil,
} from '../places/paint/colors';
import { block, fill, placed } from '../places/paint/paths';
import { standard } from '../places/things/camp';
import { mountains } from '../places/things/landmarks';
import { cloud } from '../places/things/sky';

export const FRONT = { width: 860, height: 250 };

const RANK = [
  { x: 118, y: 196, size: 0.8 },
  { x: 206, y: 198, size: 0.8 },
  { x: 78, y: 226, size: 0.96 },
  { x: 172, y: 228, size: 0.96 },
  { x: 272, y: 230, size: 1.12 },
];

export function drawFront(pen: Pen): void {
  const { width, height } = FRONT;
  const sky = pen.createLinearGradient(0, 0, 0, 150);
  sky.addColorStop(0, mix(orange, mist, 0.62));
  sky.addColorStop(1, mix(goldLight, paper, 0.4));
  pen.fillStyle = sky;
  pen.fillRect(0, 0, width, height);
  pen.save();
  pen.globalAlpha = 0.6;
  mountains(pen, { x: width / 2, y: 150, width: width + 120, height: 100, seed: 11, isDeep: true });
  cloud(pen, 430, 50, 0.8);
  pen.restore();
  fill(pen, block(0, 144, width, height - 144), mix(grass, inkSoft, 0.1));
  fill(pen, `M0,204C240,184 620,216 ${width},196V${height}H0Z`, road);
  const sides = [
    { side: 1, at: (x: number) => x, folk: ['guard', 'captain'], cloth: seal, text: '汉' },
    { side: -1, at: (x: number) => width - x, folk: ['turban', 'bandit'], cloth: mix(night, ink, 0.2), text: '敌' },
  ] as const;
  for (const { side, at, folk, cloth, text } of sides) {
    for (const x of [46, 150]) standard(pen, at(x), 190, '群', 0.84, side, text, cloth);
    for (const [place, { x, y, size }] of RANK.entries()) {
      const looks = looksOfFolk(folk[place === RANK.length - 1 ? 1 : 0]);
      if (looks) placed(pen, at(x), y, side * size, () => drawWalker(pen, walkerOf(looks), 'side', 1), size);
    }
  }
  fill(pen, block(0, height - 24, width, 24), veil(ink, 0.12));
  drawEdge(pen, FRONT);
}
