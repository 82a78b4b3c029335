/** What leads a new player's eye: a golden frame from which others spread, and a hand that taps. */
import type { Rect } from '../../engine/display/NodePlace';
import { DisplayNode, theme } from '../../engine/index';
import { loadPlotguide } from '../resources/addresses';

/** The hand has so many pictures, each of them shown for so many milliseconds. */
export const HAND = { frames: 10, lasts: 100 } as const;
/** From 1. */
export const handPicture = (frame: number): string => loadPlotguide(`shou${frame}`);

/** Where a control is seen; some tabs are drawn turned over. */
export function placeOf(node: DisplayNode): Rect {
  const [a, b] = [node.localToStage(), node.localToStage(node.width, node.height)];
  return { x: Math.min(a.x, b.x), y: Math.min(a.y, b.y), width: Math.abs(b.x - a.x), height: Math.abs(b.y - a.y) };
}

/** How far the light around the frame goes. */
const SPREADS = 46;

/** On a dark and crowded page the eye finds it at once. */
export class Beacon extends DisplayNode {
  /** How much of the light's way has been gone, from 0 to 1. */
  show({ x, y, width, height }: Rect, share: number): void {
    const { gold, goldLight } = theme.color;
    const frame = (away: number, color: string, thick: number) =>
      this.graphics.drawRoundRect(
        x - away,
        y - away,
        width + 2 * away,
        height + 2 * away,
        14 + away,
        null,
        color,
        thick,
      );
    this.graphics.clear();
    frame(5, gold, 6);
    const faint = Math.round(220 * (1 - share))
      .toString(16)
      .padStart(2, '0');
    frame(8 + SPREADS * share, goldLight + faint, 5);
  }
}
