/** The camp on the morning of a battle. The ground before the general's tent is free for the heroes who go to war. */
import { WAR_CAMP } from '../../../src/plans/scenes';
import type { Pen } from '../canvas';
import { drawEdge } from '../menu/edge';
import { chanceAt } from '../places/paint/chance';
import { goldLight, grass, ink, jade, mist, mix, paper, road, seal, veil } from '../places/paint/colors';
import { block, fill, oval, placed, stroke } from '../places/paint/paths';
import { commandTent, palisade, standard, tent } from '../places/things/camp';
import { mountains } from '../places/things/landmarks';
import { cloud } from '../places/things/sky';

const HORIZON = 168;

export function drawCamp(pen: Pen): void {
  const { width, height } = WAR_CAMP;
  const middle = width / 2;
  const sky = pen.createLinearGradient(0, 0, 0, HORIZON);
  sky.addColorStop(0, mix(mist, paper, 0.1));
  sky.addColorStop(1, mix(goldLight, paper, 0.55));
  pen.fillStyle = sky;
  pen.fillRect(0, 0, width, height);
  pen.save();
  pen.globalAlpha = 0.6;
  mountains(pen, { x: middle, y: HORIZON, width: width + 160, height: 150, seed: 5, isDeep: true });
  cloud(pen, 260, 36, 0.8);
  cloud(pen, 930, 44, 0.9, -1);
  pen.restore();
  fill(pen, block(0, HORIZON, width, height - HORIZON), mix(grass, jade, 0.12));
  palisade(pen, -10, HORIZON + 4, 470, 3);
  palisade(pen, width - 460, HORIZON + 4, 470, 6);
  for (const [x, size] of [
    [190, 0.7],
    [376, 0.78],
    [width - 376, 0.78],
    [width - 190, 0.7],
  ] as const)
    tent(pen, x, HORIZON + 10, '蜀', size);
  placed(pen, middle, HORIZON + 20, 0.92, () => commandTent(pen, 0, 0));
  const ground = `M0,${HORIZON + 26}C300,${HORIZON + 10} 940,${HORIZON + 10} ${width},${HORIZON + 26}`;
  fill(pen, `${ground}V${height}H0Z`, mix(road, paper, 0.1));
  stroke(pen, ground, veil(ink, 0.4), 2.5);
  for (let stone = 0; stone < 40; stone++)
    fill(
      pen,
      oval(chanceAt(stone, 1) * width, 206 + chanceAt(stone, 2) * 50, 4 + 4 * chanceAt(stone, 3), 2.2),
      veil(ink, 0.1),
    );
  standard(pen, 34, 236, '蜀', 1.1, 1, '汉', seal);
  standard(pen, width - 34, 236, '蜀', 1.1, -1, '军', jade);
  drawEdge(pen, WAR_CAMP);
}
