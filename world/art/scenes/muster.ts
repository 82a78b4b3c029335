/** The army before it marches: ranks in front of the general's tent, waiting to hear who leads them. */
import type { Pen } from '../canvas';
import { drawEdge } from '../menu/edge';
import { looksOfFolk } from '../people/townsfolk';
import { drawWalker } from '../people/walkers/figure';
import { walkerOf } from '../people/walkers/Walker';
import { chanceAt } from '../places/paint/chance';
import { goldLight, grass, ink, jade, mist, mix, paper, road, seal, veil } from '../places/paint/colors';
import { block, fill, oval, placed } from '../places/paint/paths';
import { commandTent, palisade, standard, tent, warDrum, weaponRack } from '../places/things/camp';
import { mountains } from '../places/things/landmarks';
import { cloud } from '../places/things/sky';

export const CAMP = { width: 1178, height: 684 };
const RANKS = [
  { y: 520, size: 0.84, apart: 84 },
  { y: 590, size: 0.96, apart: 96 },
  { y: 668, size: 1.1, apart: 110 },
];

export function drawCamp(pen: Pen): void {
  const { width, height } = CAMP;
  const middle = width / 2;
  const sky = pen.createLinearGradient(0, 0, 0, 280);
  sky.addColorStop(0, mix(mist, paper, 0.1));
  sky.addColorStop(1, mix(goldLight, paper, 0.55));
  pen.fillStyle = sky;
  pen.fillRect(0, 0, width, height);
  pen.save();
  pen.globalAlpha = 0.6;
  mountains(pen, middle, 290, width + 160, 190, 5, true);
  cloud(pen, 260, 60, 1);
  cloud(pen, 900, 80, 1.1, -1);
  pen.restore();
  fill(pen, block(0, 280, width, height - 280), grass);
  palisade(pen, -10, 316, 440, 3);
  palisade(pen, width - 430, 316, 440, 6);
  for (const [x, size] of [
    [110, 1.2],
    [268, 1.05],
    [width - 268, 1.05],
    [width - 110, 1.2],
  ] as const)
    tent(pen, x, 372, '蜀', size);
  fill(pen, `M${middle - 120},384H${middle + 120}L${middle + 330},${height}H${middle - 330}Z`, mix(road, grass, 0.14));
  for (let stone = 0; stone < 50; stone++)
    fill(
      pen,
      oval(chanceAt(stone, 1) * width, 400 + chanceAt(stone, 2) * 270, 4 + 4 * chanceAt(stone, 3), 2.4),
      veil(ink, 0.1),
    );
  placed(pen, middle, 420, 1.12, () => commandTent(pen, 0, 0));
  placed(pen, 400, 440, 1.1, () => weaponRack(pen, 0, 0));
  placed(pen, width - 400, 442, 1.2, () => warDrum(pen, 0, 0));
  standard(pen, 44, 640, '蜀', 1.5, 1, '汉', seal);
  standard(pen, width - 44, 640, '蜀', 1.5, -1, '军', jade);
  for (const { y, size, apart } of RANKS)
    for (let place = 0; place < 4; place++)
      for (const side of [-1, 1]) {
        const looks = looksOfFolk(place === 1 ? 'guardShu' : 'guard');
        const x = middle + side * (86 + place * apart);
        if (looks) placed(pen, x, y, size, () => drawWalker(pen, walkerOf(looks), 'back', 0));
      }
  drawEdge(pen, CAMP);
}
