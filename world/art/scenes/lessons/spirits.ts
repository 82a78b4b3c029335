/** Spirits of heroes, and the night in which they come. */
import { LESSON } from '../../../../src/plans/scenes';
import { drawing, type Pen } from '../../canvas';
import { sky } from '../../heroes/picture';
import { chanceAt } from '../../places/paint/chance';
import { azure, grass, ink, mist, mix, night, paper, veil } from '../../places/paint/colors';
import { fill, oval } from '../../places/paint/paths';
import { mountains } from '../../places/things/landmarks';

export const GHOSTLY = mix(azure, paper, 0.6);

export function plainByNight(pen: Pen): void {
  const { width, height } = LESSON;
  sky(pen, [width, 260], mix(night, ink, 0.35), mix(night, azure, 0.45));
  for (let star = 0; star < 34; star++)
    fill(pen, oval(chanceAt(star, 1) * width, chanceAt(star, 2) * 150, 1 + chanceAt(star, 3) * 1.6), veil(paper, 0.7));
  pen.save();
  pen.globalAlpha = 0.5;
  mountains(pen, { x: width / 2, y: 258, width: width + 60, height: 130, seed: 9, color: mix(night, mist, 0.18) });
  pen.restore();
  fill(pen, `M0,252C200,242 580,244 ${width},254V${height}H0Z`, mix(grass, night, 0.52));
}

/** Draws somebody as a spirit: transparent, in one colour, and in a cold light that reaches so far around a point. */
export function ghost(
  pen: Pen,
  draw: (pen: Pen) => void,
  [x, y, reach]: readonly [x: number, y: number, reach: number],
): void {
  const { width, height } = LESSON;
  const glow = pen.createRadialGradient(x, y, 20, x, y, reach);
  glow.addColorStop(0, veil(azure, 0.7));
  glow.addColorStop(1, veil(azure, 0));
  pen.fillStyle = glow;
  pen.fillRect(x - reach, y - reach, 2 * reach, 2 * reach);
  const alone = drawing(width, height, draw, 1.5);
  const tint = alone.getContext('2d');
  tint.globalCompositeOperation = 'source-atop';
  tint.fillStyle = veil(GHOSTLY, 0.62);
  tint.fillRect(0, 0, width, height);
  pen.save();
  pen.globalAlpha = 0.82;
  pen.drawImage(alone, 0, 0, width, height);
  pen.restore();
}
