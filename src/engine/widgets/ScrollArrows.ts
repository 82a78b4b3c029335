/**
 * Arrows on both edges of a view that scrolls: each shows while there is more behind its edge, and a tap leads there.
 */
import type { PressEvent } from '../input/PressEvent';
import { part } from '../theme/pictures';
import type { Image } from './Image';
import type { ScrollAxis } from './ScrollAxis';

const BACK = -1;
const ON = 1;
/** Pixels below the middle: the names of a row's things stand at its foot. */
const BELOW = 14;
/** Pixels between edge and arrow, so that the last thing of a row can be seen and pressed. */
const BESIDE = 15;

export class ScrollArrows {
  readonly back: Image;
  readonly on: Image;

  /** `turn` is told the way in which the player wants to go on. */
  constructor(
    private readonly isAcross: boolean,
    turn: (way: number) => void,
  ) {
    const arrow = (way: number) => {
      const made = part('more').at({ anchorX: 0.5, anchorY: 0.5, solid: true, handCursor: true });
      made.rotation = (isAcross ? 0 : 90) + (way === BACK ? 180 : 0);
      made.onClick(null, (event: PressEvent) => {
        event.stopPropagation();
        turn(way);
      });
      return made;
    };
    this.back = arrow(BACK);
    this.on = arrow(ON);
  }

  show({ value, min, max }: ScrollAxis, width: number, height: number): void {
    // Less than a pixel is nothing.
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
