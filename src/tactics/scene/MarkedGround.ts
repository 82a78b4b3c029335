/**
 * Frames around the areas that a story has pointed out in this round. Their tiles blink for a second only, but the player
 * may think for minutes about where to stand.
 */
import { DisplayNode } from '../../engine/display/DisplayNode';
import type { Rect } from '../../engine/display/NodePlace';
import { theme } from '../../engine/theme/theme';

const { gold, goldLight, ink } = theme.color;
/** Space between the frame and the edge of the tiles, so that the lines of the blue tiles stay free. */
const INSET = 5;
const RADIUS = 14;

export class MarkedGround extends DisplayNode {
  add({ x, y, width, height }: Rect): void {
    const frame = [x + INSET, y + INSET, width - 2 * INSET, height - 2 * INSET, RADIUS] as const;
    this.graphics.drawRoundRect(...frame, `${gold}1c`, `${ink}80`, 9).drawRoundRect(...frame, null, goldLight, 4);
  }
  clear(): void {
    this.graphics.clear();
  }
}
