/** A knob on a track. The player drags it, or presses the track to move it there. */
import { clamp } from '../base/num';
import type { PressEvent } from '../input/PressEvent';
import { pointer } from '../input/pointer';
import { Hold } from './Hold';
import { Image } from './Image';
import { Ranged } from './Ranged';

export class Slider extends Ranged {
  readonly track = new Image();
  readonly fill = new Image();
  readonly knob = new Image();
  /** Runs with the new value while the player drags, before the listeners of "change". */
  changeHandler: ((value: number) => void) | null = null;

  private readonly hold = new Hold((event) => this.drag(event));

  constructor() {
    super();
    this.solid = true;
    this.handCursor = true;
    this.track.at({ name: 'track', left: 0, right: 0, centerY: 0 });
    this.fill.at({ name: 'fill', centerY: 0 });
    this.knob.at({ name: 'knob', centerY: 0, anchorX: 0.5 });
    this.addChildren(this.track, this.fill, this.knob);
    this.on('mousedown', this, this.grab);
  }

  override onDisable(): void {
    this.hold.end();
  }

  protected override get contentHeight(): number {
    return this.knob.layoutHeight;
  }

  protected override measure(): void {
    this.knob.x = this.layoutWidth * this.share;
    this.fill.width = this.knob.x;
  }

  private grab(event: PressEvent): void {
    // Keeps a list around the slider from scrolling.
    pointer.grab(event, this);
    this.hold.begin(event);
    this.drag(event);
  }

  private drag(event: PressEvent): void {
    const share = clamp(this.stageToLocal(event.stageX, event.stageY).x / (this.layoutWidth || 1), 0, 1);
    const value = this.min + (this.max - this.min) * share;
    if (value === this.value) return;
    this.value = value;
    this.changeHandler?.(value);
    this.event('change', value);
  }
}
