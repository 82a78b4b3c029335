/** The sky, with which the pictures of a hero's page begin. */
import type { Pen } from '../canvas';

/** Fills the picture with colours that change from its top to its foot. */
export function sky(pen: Pen, [width, height]: readonly [number, number], ...colors: readonly string[]): void {
  const light = pen.createLinearGradient(0, 0, 0, height);
  for (const [place, color] of colors.entries()) light.addColorStop(place / (colors.length - 1), color);
  pen.fillStyle = light;
  pen.fillRect(0, 0, width, height);
}
