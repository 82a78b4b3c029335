/**
 * Base of lists and panels that show a part of something larger: dragging, throwing, the wheel and the bars. Sends
 * "scroll" whenever the position has changed, and "scrollEnd" when a movement is over.
 */
import { DisplayNode } from '../display/DisplayNode';
import type { Point } from '../display/NodePlace';
import type { PressEvent } from '../input/PressEvent';
import { pointer } from '../input/pointer';
import { eachFrame } from '../time/frames';
import { Hold } from './Hold';
import { ScrollArrows } from './ScrollArrows';
import { ScrollAxis } from './ScrollAxis';
import { ScrollBar } from './ScrollBar';

/** Scrolls with a bar that is seen, with arrows where it goes on, without either, or not at all. */
export type ScrollMode = 'bar' | 'arrows' | 'hidden' | 'off';

/** Stage pixels for one pixel of the wheel. */
const WHEEL_STEP = 1.4;
/** Room around the view where rings and glows may still be seen, as long as nothing else lies there. */
const BLEED = 8;

/** The view's frame, which cuts off what lies beyond it. */
class Port extends DisplayNode {
  constructor(private readonly changed: () => void) {
    super();
  }

  override childChanged(): void {
    this.changed();
  }
}

const moving = new Set<ScrollArea>();

eachFrame('play', (ms) => {
  for (const area of [...moving]) if (moving.has(area)) area.advance(ms);
});

export abstract class ScrollArea extends DisplayNode {
  /** False: the player can't scroll by dragging, or with the wheel. */
  dragEnabled = true;
  wheelEnabled = true;

  protected readonly across = new ScrollAxis();
  protected readonly down = new ScrollAxis();
  private readonly port = new Port(() => this.contentChanged());
  private readonly bars: { across: ScrollBar | null; down: ScrollBar | null } = { across: null, down: null };
  private readonly arrows: { across: ScrollArrows | null; down: ScrollArrows | null } = { across: null, down: null };
  private _vScroll: ScrollMode = 'off';
  private _hScroll: ScrollMode = 'off';
  private readonly hold = new Hold(
    (event) => this.drag(event),
    () => this.letGo(),
  );
  /** Last place of the pointer while it drags. */
  private drags: Point | null = null;
  private toldX = 0;
  private toldY = 0;

  /** `content` moves beneath the view. */
  constructor(readonly content: DisplayNode) {
    super();
    this.solid = true;
    this.port.addChild(content);
    this.addChild(this.port);
    this.on('mousedown', this, this.press);
    this.on('wheel', this, this.turn);
  }

  get vScroll(): ScrollMode {
    return this._vScroll;
  }
  set vScroll(mode: ScrollMode) {
    if (mode === this._vScroll) return;
    this._vScroll = mode;
    if (mode === 'arrows') this.arrows.down ??= this.makeArrows('down');
    this.resized();
  }

  get hScroll(): ScrollMode {
    return this._hScroll;
  }
  set hScroll(mode: ScrollMode) {
    if (mode === this._hScroll) return;
    this._hScroll = mode;
    if (mode === 'arrows') this.arrows.across ??= this.makeArrows('across');
    this.resized();
  }

  /** True: a drag may pull the content beyond its end, from where it comes back. */
  get elastic(): boolean {
    return this.down.elastic;
  }
  set elastic(elastic: boolean) {
    this.across.elastic = elastic;
    this.down.elastic = elastic;
  }

  get scrollX(): number {
    return this.across.value;
  }
  get scrollY(): number {
    return this.down.value;
  }

  /** Back to the beginning, with every area that lies in `node`. */
  static rewind(node: DisplayNode): void {
    if (node instanceof ScrollArea && (node.scrollX || node.scrollY)) {
      node.move(node.across, 0, false);
      node.move(node.down, 0, false);
    }
    for (const child of node.children) ScrollArea.rewind(child);
  }

  /** One frame of a movement. */
  advance(ms: number): void {
    this.across.advance(ms);
    this.down.advance(ms);
    this.follow();
    if (this.across.moving || this.down.moving) return;
    moving.delete(this);
    this.event('scrollEnd');
  }

  override onDisable(): void {
    this.hold.end();
    this.across.stop();
    this.down.stop();
    moving.delete(this);
  }

  /** Called when the position has changed, before anybody else hears of it. */
  protected scrolled(): void {}
  /** Called when the content has another size. */
  protected contentChanged(): void {}

  /** Takes over the size of the content, which may be endless. */
  protected measure(width: number, height: number): void {
    const [roomX, roomY] = [this.layoutWidth, this.layoutHeight];
    setRange(this.across, this._hScroll === 'off' ? 0 : width - roomX);
    setRange(this.down, this._vScroll === 'off' ? 0 : height - roomY);
    this.showBar('down', this._vScroll, Math.max(roomX, Math.min(width, roomX) + ScrollBar.ROOM) - ScrollBar.THICKNESS);
    this.showBar('across', this._hScroll, Math.max(roomY, Math.min(height, roomY) + ScrollBar.ROOM));
    this.follow();
  }

  /** Moves to a position, at once or smoothly. */
  protected move(axis: ScrollAxis, to: number, animated: boolean): void {
    if (!animated) {
      axis.jump(to);
      this.follow();
      return;
    }
    axis.glide(to);
    moving.add(this);
  }

  private showBar(side: 'across' | 'down', mode: ScrollMode, at: number): void {
    const axis = this[side];
    const wanted = mode === 'bar' && canScroll(axis) && axis.max < Number.POSITIVE_INFINITY;
    let bar = this.bars[side];
    if (!bar && wanted) {
      bar = new ScrollBar((value) => this.move(axis, value, false));
      // The same bar lying on its side.
      if (side === 'across') bar.rotation = -90;
      this.bars[side] = this.addChild(bar);
    }
    if (!bar) return;
    bar.visible = wanted;
    if (side === 'down') bar.x = at;
    else bar.y = at;
  }

  private makeArrows(side: 'across' | 'down'): ScrollArrows {
    const arrows = new ScrollArrows(side === 'across', (way) => {
      const room = side === 'across' ? this.layoutWidth : this.layoutHeight;
      this.move(this[side], this[side].target + way * room, true);
    });
    this.addChildren(arrows.back, arrows.on);
    return arrows;
  }

  /** Brings everything to the place that the axes tell. */
  private follow(): void {
    const { across, down, port } = this;
    const [left, right] = bleeds(across);
    const [top, bottom] = bleeds(down);
    port.place(-left, -top);
    port.setSize(this.layoutWidth + left + right, this.layoutHeight + top + bottom);
    port.clip = canScroll(across) || canScroll(down);
    // Texts stay sharp on whole pixels.
    this.content.place(left - Math.round(across.value), top - Math.round(down.value));
    if (this.bars.across?.visible) this.bars.across.show(across.value, across.max, this.layoutWidth);
    if (this.bars.down?.visible) this.bars.down.show(down.value, down.max, this.layoutHeight);
    this.arrows.across?.show(across, this.layoutWidth, this.layoutHeight);
    this.arrows.down?.show(down, this.layoutWidth, this.layoutHeight);
    if (across.value === this.toldX && down.value === this.toldY) return;
    this.toldX = across.value;
    this.toldY = down.value;
    this.scrolled();
    this.event('scroll');
  }

  private press(event: PressEvent): void {
    if (!this.dragEnabled || this.hold.isHeld) return;
    // Nodes that were moved on the content have told nobody, so it is measured again.
    this.contentChanged();
    this.hold.begin(event);
    // A press on something that flies only stops it.
    if ((this.across.flying || this.down.flying) && pointer.grab(event, this)) {
      this.across.stop();
      this.down.stop();
    }
  }

  private drag(event: PressEvent): void {
    const at = this.stageToLocal(event.stageX, event.stageY);
    if (this.drags) {
      if (canScroll(this.across)) this.across.drag(this.drags.x - at.x);
      if (canScroll(this.down)) this.down.drag(this.drags.y - at.y);
      this.drags = at;
      this.follow();
      return;
    }
    const way = pointer.dragOf(event);
    if (!way || !this.goesAlong(way)) return;
    if (!pointer.grab(event, this)) {
      this.hold.end();
      return;
    }
    this.drags = at;
    this.across.hold();
    this.down.hold();
    moving.add(this);
  }

  /** A list in a list leaves the drags across its own way to the outer one. */
  private goesAlong({ x, y }: Point): boolean {
    const steep = Math.abs(y) > Math.abs(x);
    return canScroll(steep ? this.down : this.across);
  }

  private letGo(): void {
    if (!this.drags) return;
    this.drags = null;
    this.across.release();
    this.down.release();
  }

  private turn(event: PressEvent): void {
    this.contentChanged();
    const axis = canScroll(this.down) ? this.down : this.across;
    if (!this.wheelEnabled || !canScroll(axis) || (axis === this.across && isInColumn(this))) return;
    const before = axis.target;
    this.move(axis, before + event.wheel * WHEEL_STEP, true);
    // At the end of its way, the wheel moves the area around it.
    if (axis.target !== before) event.stopPropagation();
  }

  /** True when this area scrolls up and down. */
  get scrollsDown(): boolean {
    return canScroll(this.down);
  }
}

/** Room before and after the view on one axis. */
const bleeds = ({ value, min, max }: ScrollAxis) => [value > min ? 0 : BLEED, value < max ? 0 : BLEED] as const;

/** `rest` is the length that does not fit into the view; less than a pixel is nothing. */
function setRange(axis: ScrollAxis, rest: number): void {
  axis.setRange(rest === Number.POSITIVE_INFINITY ? Number.NEGATIVE_INFINITY : 0, rest < 1 ? 0 : rest);
}

const canScroll = ({ min, max }: ScrollAxis): boolean => max > min;

/** True when the area stands in another one that the wheel moves up and down. */
function isInColumn(area: ScrollArea): boolean {
  for (let node = area.parent; node; node = node.parent) {
    if (node instanceof ScrollArea && node.wheelEnabled && node.scrollsDown) return true;
  }
  return false;
}
