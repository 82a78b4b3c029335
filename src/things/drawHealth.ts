/**
 * Draws a bar of health as every battle shows it: green for ours, red for theirs, with a light along its upper edge.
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

export function drawHealth(graphics: DrawList, { x, y, width, height }: Bar, share: number, color: string): void {
  const radius = height / 2;
  graphics
    .clear()
    .drawRoundRect(x - EDGE, y - EDGE, width + 2 * EDGE, height + 2 * EDGE, radius + EDGE, ink)
    .drawRoundRect(x, y, width, height, radius, GROUND);
  if (share <= 0) return;
  const filled = Math.max(height, width * Math.min(share, 1));
  graphics.drawRoundRect(x, y, filled, height, radius, color);
  const shine = filled - height * 0.8;
  if (shine > 1)
    graphics.drawRoundRect(
      x + height * 0.4,
      y + height * 0.18,
      shine,
      height * 0.3,
      height * 0.15,
      mix(color, paper, 0.42),
    );
}
