/** Shows how far a view is scrolled; the player drags its thumb, or presses the track where it should go. */
import { clamp } from '../base/num';
import { DisplayNode } from '../display/DisplayNode';
import type { PressEvent } from '../input/PressEvent';
import { pointer } from '../input/pointer';
import { part } from '../theme/pictures';
import { Hold } from './Hold';

const SHORTEST_THUMB = 48;

export class ScrollBar extends DisplayNode {
  static readonly THICKNESS = 20;
  /** Width of the bar with the space between it and the content. */
  static readonly ROOM = 32;

  private readonly thumb = part('scrollThumb').at({ centerX: 0 });
  private max = 0;
  /** Place on the thumb at which the player holds it. */
  private grip = 0;
  private readonly hold = new Hold((event) => this.drag(event));

  /** `scroll` is told where the view should be. */
  constructor(private readonly scroll: (value: number) => void) {
    super();
    this.solid = true;
    this.handCursor = true;
    this.width = ScrollBar.THICKNESS;
    this.addChildren(part('scrollTrack').at({ left: 0, right: 0, top: 0, bottom: 0 }), this.thumb);
    this.on('mousedown', this, this.grab);
  }

  /** `room` is the length of the view, `max` the furthest that it scrolls. */
  show(value: number, max: number, room: number): void {
    this.max = max;
    this.height = room;
    this.thumb.height = Math.max(SHORTEST_THUMB, (room * room) / (room + max));
    this.thumb.y = clamp(value / max, 0, 1) * this.way;
  }

  override onDisable(): void {
    this.hold.end();
  }

  private get way(): number {
    return this.layoutHeight - this.thumb.layoutHeight;
  }

  private grab(event: PressEvent): void {
    if (!pointer.grab(event, this)) return;
    const on = this.stageToLocal(event.stageX, event.stageY).y - this.thumb.y;
    this.grip = on >= 0 && on <= this.thumb.layoutHeight ? on : this.thumb.layoutHeight / 2;
    this.hold.begin(event);
    this.drag(event);
  }

  private drag(event: PressEvent): void {
    const top = this.stageToLocal(event.stageX, event.stageY).y - this.grip;
    this.scroll((clamp(top, 0, this.way) / (this.way || 1)) * this.max);
  }
}
