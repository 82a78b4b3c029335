/**
 * Arrows at both edges of a scrolling view. Each one is visible while there is more in its direction, and scrolls there
 * when tapped.
 */
import type { PressEvent } from '../input/PressEvent';
import type { Image } from './Image';
import { part } from './pictures';
import type { ScrollAxis } from './ScrollAxis';

const BACK = -1;
const ON = 1;
/** Distance of the arrows of a vertical view from its edges. */
const BELOW = 14;
/**
 * Distance of the arrows of a horizontal view from its edges, so that the outermost cell stays visible and can be
 * pressed.
 */
const BESIDE = 15;

export class ScrollArrows {
  readonly back: Image;
  readonly on: Image;

  /** `turn` is called with -1 to scroll back or 1 to scroll on. */
  constructor(
    private readonly isAcross: boolean,
    turn: (direction: number) => void,
  ) {
    const arrow = (direction: number) => {
      const arrowImage = part('more').at({ anchorX: 0.5, anchorY: 0.5, solid: true, handCursor: true });
      arrowImage.rotation = (isAcross ? 0 : 90) + (direction === BACK ? 180 : 0);
      arrowImage.onClick(null, (event: PressEvent) => {
        event.stopPropagation();
        turn(direction);
      });
      return arrowImage;
    };
    this.back = arrow(BACK);
    this.on = arrow(ON);
  }

  show({ value, min, max }: ScrollAxis, width: number, height: number): void {
    // Less than a pixel does not count.
    this.back.visible = value - min >= 1;
    this.on.visible = max - value >= 1;
    if (this.isAcross) {
      this.back.place(-BESIDE, height / 2);
      this.on.place(width + BESIDE, height / 2);
    } else {
      this.back.place(width / 2, -BELOW);
      this.on.place(width / 2, height + BELOW);
    }
  }
}
