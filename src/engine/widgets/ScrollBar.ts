/** Shows how far a view is scrolled; the player drags its thumb, or presses the track where it should go. */
import { DisplayNode } from '../DisplayNode';
import { clamp } from '../num';
import type { PressEvent } from '../PressEvent';
import { pointer } from '../pointer';
import { stage } from '../stage';
import { part } from '../theme/pictures';

const SHORTEST_THUMB = 48;

export class ScrollBar extends DisplayNode {
  static readonly THICKNESS = 20;
  /** With the space between it and what it stands beside. */
  static readonly ROOM = 32;

  private readonly thumb = part('scrollThumb').at({ centerX: 0 });
  private max = 0;
  /** Where on the thumb the player holds it. */
  private grip = 0;
  private held: number | null = null;

  /** `scroll` is told where the view should be. */
  constructor(private readonly scroll: (value: number) => void) {
    super();
    this.solid = true;
    this.handCursor = true;
    this.width = ScrollBar.THICKNESS;
    this.addChildren(part('scrollTrack').at({ left: 0, right: 0, top: 0, bottom: 0 }), this.thumb);
    this.on('mousedown', this, this.hold);
  }

  /** `room` is the length of the view, `max` the furthest that it scrolls. */
  show(value: number, max: number, room: number): void {
    this.max = max;
    this.height = room;
    this.thumb.height = Math.max(SHORTEST_THUMB, (room * room) / (room + max));
    this.thumb.y = clamp(value / max, 0, 1) * this.way;
  }

  override onDisable(): void {
    this.letGo();
  }

  private get way(): number {
    return this.layoutHeight - this.thumb.layoutHeight;
  }

  private hold(event: PressEvent): void {
    if (!pointer.grab(event, this)) return;
    this.held = event.pointer;
    const on = this.stageToLocal(event.stageX, event.stageY).y - this.thumb.y;
    this.grip = on >= 0 && on <= this.thumb.layoutHeight ? on : this.thumb.layoutHeight / 2;
    stage.on('mousemove', this, this.drag);
    stage.on('mouseup', this, this.release);
    this.drag(event);
  }

  private drag(event: PressEvent): void {
    if (event.pointer !== this.held) return;
    const top = this.stageToLocal(event.stageX, event.stageY).y - this.grip;
    this.scroll((clamp(top, 0, this.way) / (this.way || 1)) * this.max);
  }

  private release(event: PressEvent): void {
    if (event.pointer === this.held) this.letGo();
  }

  private letGo(): void {
    this.held = null;
    stage.off('mousemove', this, this.drag);
    stage.off('mouseup', this, this.release);
  }
}
