/** Health of a legion: the bar loses what a blow has taken at once, and a red trail follows it. */
import { Component, Image, progress } from '../../../engine/index';
import { dressed } from '../../../engine/theme/pictures';

/** Without its border it just fills the room between the two faces: what they cover would be missed. */
const BAR = { width: 210, height: 38 };
const BORDER = 5;
const FOLLOWS = 1000;
const GREEN = 2;

export class HealthBar extends Component {
  private readonly trail = progress('red', BAR);
  private readonly fill = dressed(new Image(), 'barFill', GREEN).at({ left: BORDER, top: BORDER, bottom: BORDER });
  private _share = 1;

  constructor() {
    super(BAR);
    this.compose(this.trail.at({ left: 0, top: 0 }), this.fill);
    this.restore();
  }

  /** What is left of the legion, from 0 to 1. */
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
