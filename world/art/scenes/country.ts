/** Open country on a mild day, the background of fields and gardens. */
import type { Pen } from '../canvas';
import { sky } from '../heroes/picture';
import { chanceAt } from '../places/paint/chance';
import { goldLight, grass, ink, jade, mist, mix, paper, veil } from '../places/paint/colors';
import { block, fill, line } from '../places/paint/paths';
import { mountains } from '../places/things/landmarks';
import { cloud } from '../places/things/sky';

export function country(pen: Pen, { width, height }: { width: number; height: number }, horizon: number): void {
  sky(pen, [width, horizon + 20], mix(paper, mist, 0.5), mix(paper, goldLight, 0.42));
  pen.save();
  pen.globalAlpha = 0.55;
  for (let x = 170; x < width + 200; x += 500) {
    const peak = horizon * (0.62 + 0.2 * chanceAt(x, 1));
    mountains(pen, { x, y: horizon + 4, width: 470, height: peak, seed: x % 9, color: mix(jade, mist, 0.45) });
  }
  pen.restore();
  for (let x = 330; x < width; x += 560) cloud(pen, x, 44, 0.66, x % 2 ? 1 : -1);
  fill(pen, block(0, horizon, width, height - horizon), grass);
  line(pen, `0,${horizon} ${width / 2},${horizon - 3} ${width},${horizon}`, veil(ink, 0.5), 2);
}
