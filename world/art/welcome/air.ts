/** The colour of far hills, and the mist around a place: alike on all pictures before the map. */
import type { Pen } from '../canvas';
import { jade, mist, mix, paper, veil } from '../places/paint/colors';

export const far = mix(jade, mist, 0.45);

/** Mist around a place, as wide as `reach` to both sides and flat on the ground. */
export function haze(pen: Pen, x: number, y: number, reach: number, alpha: number, flat = 0.2, color = paper): void {
  pen.save();
  pen.translate(x, y);
  pen.scale(1, flat);
  const glow = pen.createRadialGradient(0, 0, 0, 0, 0, reach);
  glow.addColorStop(0, veil(color, alpha));
  glow.addColorStop(1, veil(color, 0));
  pen.fillStyle = glow;
  pen.fillRect(-reach, -reach, 2 * reach, 2 * reach);
  pen.restore();
}
