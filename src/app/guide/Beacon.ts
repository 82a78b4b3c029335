/** Leads a new player's eye to a control: a golden frame from which others spread, and a hand that taps. */
import type { Rect } from '../../engine/display/NodePlace';
import { DisplayNode, theme } from '../../engine/index';
import { loadPlotguide } from '../resources/addresses';

/** Number of the hand's pictures, and milliseconds that each of them shows. */
export const HAND = { frames: 10, lasts: 100 } as const;
/** A picture of the hand, whose finger taps the middle. `frame` counts from 1. */
export const handPicture = (frame: number): string => loadPlotguide(`shou${frame}`);

/** The rectangle in which a control is seen; some tabs are drawn turned over. */
export function placeOf(node: DisplayNode): Rect {
  const [a, b] = [node.localToStage(), node.localToStage(node.width, node.height)];
  return { x: Math.min(a.x, b.x), y: Math.min(a.y, b.y), width: Math.abs(b.x - a.x), height: Math.abs(b.y - a.y) };
}

/** Distance that the spreading light covers. */
const SPREADS = 46;

/** The frame and its light. The eye finds it at once, also on a dark and crowded page. */
export class Beacon extends DisplayNode {
  /** `share` is the part of its way that the light has gone, from 0 to 1. */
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
