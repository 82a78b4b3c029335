/** A good line-up: shields in front, bows behind them, strategists at the back. Arrows come from the right. */
import type { Pen } from '../../canvas';
import { plain } from '../../drill/plain';
import { paintTrooper } from '../../drill/troops';
import type { Moment } from '../../people/battlers/poses';
import { chanceAt } from '../../places/paint/chance';
import { gold, goldLight, ink, lacquerLight, mist, mix, seal } from '../../places/paint/colors';
import { fill, placed, polygon, stroke } from '../../places/paint/paths';
import { hero, place, type Spot } from './marks';

function trooper(pen: Pen, arm: string, moment: Moment, spot: Spot): void {
  const [x, y, size] = spot;
  place(pen, spot);
  placed(pen, x, y, size, () => paintTrooper(pen, arm, 2, 'shu', moment));
}

function arrow(pen: Pen, x: number, y: number, degrees: number): void {
  const shaft = (reach: number, thick: number) => `M${2 - reach},${-thick}H${60 + reach}V${thick}H${2 - reach}Z`;
  pen.save();
  pen.translate(x, y);
  pen.rotate((degrees * Math.PI) / 180);
  fill(pen, shaft(2, 2.8), ink);
  fill(pen, shaft(0, 1.2), mix(lacquerLight, gold, 0.5));
  fill(pen, 'M-16,0L4,-8V8Z', ink);
  fill(pen, 'M-11,0L2,-4.6V4.6Z', mist);
  fill(pen, 'M48,-9H68L62,0L68,9H48L54,0Z', ink);
  fill(pen, 'M51,-6.6H64L59,0L64,6.6H51L56,0Z', seal);
  pen.restore();
}

const SPIKES = 18;

/** Draws the flash where an arrow meets a shield. */
function clash(pen: Pen, [x, y, size]: Spot): void {
  const star = polygon(
    Array.from({ length: SPIKES }, (_, index) => {
      const angle = (index / SPIKES) * 2 * Math.PI;
      const reach = (index % 2 ? 11 : 27 + 8 * chanceAt(index, 3)) * size;
      return [x + Math.cos(angle) * reach, y + Math.sin(angle) * reach] as const;
    }),
  );
  fill(pen, star, goldLight);
  stroke(pen, star, seal, 2.6);
}

export function drawRanks(pen: Pen): void {
  plain(pen, -560, 132, 0.86);
  hero(pen, '诸葛亮', 'stand', [180, 232, 0.8]);
  trooper(pen, 'ARC', 'attack', [366, 232, 0.8]);
  trooper(pen, 'INF', 'guard', [548, 232, 0.8]);
  hero(pen, '庞统', 'stand', [96, 366, 1]);
  hero(pen, '黄忠', 'attack', [284, 366, 1]);
  trooper(pen, 'INF', 'guard', [474, 366, 1]);
  arrow(pen, 632, 70, -26);
  arrow(pen, 704, 122, -22);
  arrow(pen, 668, 196, -18);
  arrow(pen, 640, 268, -14);
  arrow(pen, 712, 318, -14);
  clash(pen, [602, 168, 0.86]);
  clash(pen, [538, 292, 1]);
}
