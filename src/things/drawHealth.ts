/**
 * Draws a health bar as in all battles: green for the player's side, red for the other, with a highlight along the
 * upper edge.
 */
import type { DrawList } from '../engine/display/DrawList';
import { mix } from '../engine/theme/mix';
import { theme } from '../engine/theme/theme';

const { ink, jade, lacquer, paper, seal } = theme.color;
const EDGE = 3;
const GROUND = mix(lacquer, ink, 0.3);

export const OURS = mix(jade, paper, 0.06);
export const THEIRS = seal;

interface Bar {
  x: number;
  y: number;
  width: number;
  height: number;
}

export function drawHealth(graphics: DrawList, { x, y, width, height }: Bar, fraction: number, color: string): void {
  const radius = height / 2;
  graphics
    .clear()
    .drawRoundRect(x - EDGE, y - EDGE, width + 2 * EDGE, height + 2 * EDGE, radius + EDGE, ink)
    .drawRoundRect(x, y, width, height, radius, GROUND);
  if (fraction <= 0) return;
  const filledWidth = Math.max(height, width * Math.min(fraction, 1));
  graphics.drawRoundRect(x, y, filledWidth, height, radius, color);
  const highlightWidth = filledWidth - height * 0.8;
  if (highlightWidth > 1)
    graphics.drawRoundRect(
      x + height * 0.4,
      y + height * 0.18,
      highlightWidth,
      height * 0.3,
      height * 0.15,
      mix(color, paper, 0.42),
    );
}
