/** Draws a new player's attention to a control: a golden frame with a spreading light, and a tapping hand. */
import type { Rect } from '../../engine/display/NodePlace';
import { DisplayNode, theme } from '../../engine/index';
import { loadPlotguide } from '../resources/addresses';

/** Number of pictures of the hand, and milliseconds per picture. */
export const HAND = { frames: 10, lasts: 100 } as const;
/** Address of a picture of the hand. `frame` counts from 1. */
export const handPicture = (frame: number): string => loadPlotguide(`shou${frame}`);

/** Rectangle of a control on the stage. Some tabs are mirrored, so the corners are sorted. */
export function rectOnStage(node: DisplayNode): Rect {
  const [a, b] = [node.localToStage(), node.localToStage(node.width, node.height)];
  return { x: Math.min(a.x, b.x), y: Math.min(a.y, b.y), width: Math.abs(b.x - a.x), height: Math.abs(b.y - a.y) };
}

/** Distance that the light spreads. */
const SPREADS = 46;

/** The frame and its light. */
export class Beacon extends DisplayNode {
  /** `share` is the progress of the light, from 0 to 1. */
  show({ x, y, width, height }: Rect, share: number): void {
    const { gold, goldLight } = theme.color;
    const frame = (distance: number, color: string, lineWidth: number) =>
      this.graphics.drawRoundRect(
        x - distance,
        y - distance,
        width + 2 * distance,
        height + 2 * distance,
        14 + distance,
        null,
        color,
        lineWidth,
      );
    this.graphics.clear();
    frame(5, gold, 6);
    const alpha = Math.round(220 * (1 - share))
      .toString(16)
      .padStart(2, '0');
    frame(8 + SPREADS * share, goldLight + alpha, 5);
  }
}
