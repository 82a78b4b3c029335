/**
 * Health bar of a legion: green for the player's, red for the enemy's. A blow shortens it at once, and a golden trail
 * follows.
 */
import { Component, Image, progress } from '../../../engine/index';
import { showPart } from '../../../engine/widgets/pictures';

/**
 * Size of the bar. Without its border it just fills the room between the two faces, which would cover the ends of a
 * longer one.
 */
const BAR = { width: 258, height: 38 };
const BORDER = 5;
const FOLLOWS = 1000;
const RED = 0;
const GREEN = 2;

export class HealthBar extends Component {
  private readonly trail = progress('gold', BAR);
  private readonly fill: Image;
  private _share = 1;

  constructor(isOurs: boolean) {
    super(BAR);
    this.fill = showPart(new Image(), 'barFill', isOurs ? GREEN : RED).at({
      left: BORDER,
      top: BORDER,
      bottom: BORDER,
    });
    this.compose(this.trail.at({ left: 0, top: 0 }), this.fill);
    this.restore();
  }

  /** Share of the legion's health that is left, from 0 to 1. */
  get share(): number {
    return this._share;
  }

  restore(): void {
    this.trail.value = 1;
    this.cut(1);
  }

  fallTo(share: number): void {
    this.trail.animateTo(share, FOLLOWS);
    this.cut(share);
  }

  private cut(share: number): void {
    this._share = share;
    this.fill.visible = share > 0;
    this.fill.width = (BAR.width - 2 * BORDER) * share;
  }
}
