/** Shows the scroll position. The player drags the thumb, or presses the track to scroll there. */
import { clamp } from '../base/num';
import { DisplayNode } from '../display/DisplayNode';
import type { PressEvent } from '../input/PressEvent';
import { pointer } from '../input/pointer';
import { Hold } from './Hold';
import { part } from './pictures';

const SHORTEST_THUMB = 48;

export class ScrollBar extends DisplayNode {
  static readonly THICKNESS = 20;
  /** Width of the bar, including the space between it and the content. */
  static readonly ROOM = 32;

  private readonly thumb = part('scrollThumb').at({ centerX: 0 });
  private max = 0;
  /** Point of the thumb at which the player holds it. */
  private grip = 0;
  private readonly hold = new Hold((event) => this.drag(event));

  /** `scroll` is called with the new scroll position. */
  constructor(private readonly scroll: (value: number) => void) {
    super();
    this.solid = true;
    this.handCursor = true;
    this.width = ScrollBar.THICKNESS;
    this.addChildren(part('scrollTrack').at({ left: 0, right: 0, top: 0, bottom: 0 }), this.thumb);
    this.on('mousedown', this, this.grab);
  }

  /** `viewLength` is the length of the view, `max` the largest scroll position. */
  show(value: number, max: number, viewLength: number): void {
    this.max = max;
    this.height = viewLength;
    this.thumb.height = Math.max(SHORTEST_THUMB, (viewLength * viewLength) / (viewLength + max));
    this.thumb.y = clamp(value / max, 0, 1) * this.travel;
  }

  override onDisable(): void {
    this.hold.end();
  }

  private get travel(): number {
    return this.layoutHeight - this.thumb.layoutHeight;
  }

  private grab(event: PressEvent): void {
    if (!pointer.grab(event, this)) return;
    const pressedAt = this.stageToLocal(event.stageX, event.stageY).y - this.thumb.y;
    this.grip = pressedAt >= 0 && pressedAt <= this.thumb.layoutHeight ? pressedAt : this.thumb.layoutHeight / 2;
    this.hold.begin(event);
    this.drag(event);
  }

  private drag(event: PressEvent): void {
    const top = this.stageToLocal(event.stageX, event.stageY).y - this.grip;
    this.scroll((clamp(top, 0, this.travel) / (this.travel || 1)) * this.max);
  }
}
