/** Colour of far hills, and mist, shared by all pictures that a player sees before the map. */
import type { Pen } from '../canvas';
import { jade, mist, mix, paper, veil } from '../places/paint/colors';

export const far = mix(jade, mist, 0.45);

/** Paints mist around a place. It reaches as far as `reach` to both sides and lies flat on the ground. */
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
