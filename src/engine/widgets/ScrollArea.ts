/**
 * Base of lists and panels that scroll by dragging, wheel, bar or arrows. Sends "scroll" when the position has changed,
 * and "scrollEnd" when a movement has ended.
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

/** Scrolls with a visible bar, with arrows, without either, or not at all. */
export type ScrollMode = 'bar' | 'arrows' | 'hidden' | 'off';

/** Stage pixels that one pixel of the wheel scrolls. */
const WHEEL_STEP = 1.4;
/** Where the content ends, it may be drawn this far outside the view, so that rings and glows are not cut off. */
const BLEED = 8;

/** Clips the content to the view. */
class Port extends DisplayNode {
  constructor(private readonly onChange: () => void) {
    super();
  }

  override childChanged(): void {
    this.onChange();
  }
}

const moving = new Set<ScrollArea>();

eachFrame('play', (ms) => {
  for (const area of [...moving]) if (moving.has(area)) area.advance(ms);
});

export abstract class ScrollArea extends DisplayNode {
  /** False: the player can't scroll by dragging or with the wheel. */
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
  /** Last position of the pointer during a drag. */
  private dragPoint: Point | null = null;
  private reportedX = 0;
  private reportedY = 0;

  /** `content` is moved behind the view. */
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

  /** True: the content can be dragged beyond its end, and returns when released. */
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

  /** Scrolls all areas in `node`, and the node itself, back to the beginning. */
  static rewind(node: DisplayNode): void {
    if (node instanceof ScrollArea && (node.scrollX || node.scrollY)) {
      node.move(node.across, 0, false);
      node.move(node.down, 0, false);
    }
    for (const child of node.children) ScrollArea.rewind(child);
  }

  /** Runs in every frame of a movement. */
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

  /** Called when the position has changed, before "scroll" is sent. */
  protected scrolled(): void {}
  /** Called when the size of the content may have changed. */
  protected contentChanged(): void {}

  /** Sets the size of the content, which can be infinite. */
  protected measure(width: number, height: number): void {
    const [viewWidth, viewHeight] = [this.layoutWidth, this.layoutHeight];
    setRange(this.across, this._hScroll === 'off' ? 0 : width - viewWidth);
    setRange(this.down, this._vScroll === 'off' ? 0 : height - viewHeight);
    this.showBar(
      'down',
      this._vScroll,
      Math.max(viewWidth, Math.min(width, viewWidth) + ScrollBar.ROOM) - ScrollBar.THICKNESS,
    );
    this.showBar('across', this._hScroll, Math.max(viewHeight, Math.min(height, viewHeight) + ScrollBar.ROOM));
    this.follow();
  }

  /** Scrolls to a position, at once or smoothly. */
  protected move(axis: ScrollAxis, to: number, animated: boolean): void {
    if (!animated) {
      axis.jump(to);
      this.follow();
      return;
    }
    axis.glide(to);
    moving.add(this);
  }

  private showBar(side: 'across' | 'down', mode: ScrollMode, position: number): void {
    const axis = this[side];
    const isNeeded = mode === 'bar' && canScroll(axis) && axis.max < Number.POSITIVE_INFINITY;
    let bar = this.bars[side];
    if (!bar && isNeeded) {
      bar = new ScrollBar((value) => this.move(axis, value, false));
      // The horizontal bar is the vertical one, rotated.
      if (side === 'across') bar.rotation = -90;
      this.bars[side] = this.addChild(bar);
    }
    if (!bar) return;
    bar.visible = isNeeded;
    if (side === 'down') bar.x = position;
    else bar.y = position;
  }

  private makeArrows(side: 'across' | 'down'): ScrollArrows {
    const arrows = new ScrollArrows(side === 'across', (direction) => {
      const length = side === 'across' ? this.layoutWidth : this.layoutHeight;
      this.move(this[side], this[side].target + direction * length, true);
    });
    this.addChildren(arrows.back, arrows.on);
    return arrows;
  }

  /** Positions content, bars and arrows according to the axes. */
  private follow(): void {
    const { across, down, port } = this;
    const [left, right] = bleedOnBothSides(across);
    const [top, bottom] = bleedOnBothSides(down);
    port.place(-left, -top);
    port.setSize(this.layoutWidth + left + right, this.layoutHeight + top + bottom);
    port.clip = canScroll(across) || canScroll(down);
    // Texts are sharp only on whole pixels.
    this.content.place(left - Math.round(across.value), top - Math.round(down.value));
    if (this.bars.across?.visible) this.bars.across.show(across.value, across.max, this.layoutWidth);
    if (this.bars.down?.visible) this.bars.down.show(down.value, down.max, this.layoutHeight);
    this.arrows.across?.show(across, this.layoutWidth, this.layoutHeight);
    this.arrows.down?.show(down, this.layoutWidth, this.layoutHeight);
    if (across.value === this.reportedX && down.value === this.reportedY) return;
    this.reportedX = across.value;
    this.reportedY = down.value;
    this.scrolled();
    this.event('scroll');
  }

  private press(event: PressEvent): void {
    if (!this.dragEnabled || this.hold.isHeld) return;
    // Moving a node on the content does not report a change, so the content is measured again.
    this.contentChanged();
    this.hold.begin(event);
    // Pressing content that still moves fast only stops it.
    if ((this.across.flying || this.down.flying) && pointer.grab(event, this)) {
      this.across.stop();
      this.down.stop();
    }
  }

  private drag(event: PressEvent): void {
    const point = this.stageToLocal(event.stageX, event.stageY);
    if (this.dragPoint) {
      if (canScroll(this.across)) this.across.drag(this.dragPoint.x - point.x);
      if (canScroll(this.down)) this.down.drag(this.dragPoint.y - point.y);
      this.dragPoint = point;
      this.follow();
      return;
    }
    const distance = pointer.dragOf(event);
    if (!distance || !this.goesAlong(distance)) return;
    if (!pointer.grab(event, this)) {
      this.hold.end();
      return;
    }
    this.dragPoint = point;
    this.across.hold();
    this.down.hold();
    moving.add(this);
  }

  /** True when the drag goes in a direction in which this area scrolls. Otherwise an outer area can take it. */
  private goesAlong({ x, y }: Point): boolean {
    const isVertical = Math.abs(y) > Math.abs(x);
    return canScroll(isVertical ? this.down : this.across);
  }

  private letGo(): void {
    if (!this.dragPoint) return;
    this.dragPoint = null;
    this.across.release();
    this.down.release();
  }

  private turn(event: PressEvent): void {
    this.contentChanged();
    const axis = canScroll(this.down) ? this.down : this.across;
    if (!this.wheelEnabled || !canScroll(axis) || (axis === this.across && isInColumn(this))) return;
    const oldTarget = axis.target;
    this.move(axis, oldTarget + event.wheel * WHEEL_STEP, true);
    // At the end of the content, the wheel scrolls the area around this one.
    if (axis.target !== oldTarget) event.stopPropagation();
  }

  /** True when there is something to scroll up or down. */
  get scrollsDown(): boolean {
    return canScroll(this.down);
  }
}

/** Distances by which the content may be drawn outside the view, before and after it on one axis. */
const bleedOnBothSides = ({ value, min, max }: ScrollAxis) =>
  [value > min ? 0 : BLEED, value < max ? 0 : BLEED] as const;

/** Sets how far an axis scrolls. `rest` is the length that does not fit into the view; less than a pixel is ignored. */
function setRange(axis: ScrollAxis, rest: number): void {
  axis.setRange(rest === Number.POSITIVE_INFINITY ? Number.NEGATIVE_INFINITY : 0, rest < 1 ? 0 : rest);
}

const canScroll = ({ min, max }: ScrollAxis): boolean => max > min;

/** True when the area is inside another one that the wheel scrolls up and down. */
function isInColumn(area: ScrollArea): boolean {
  for (let node = area.parent; node; node = node.parent) {
    if (node instanceof ScrollArea && node.wheelEnabled && node.scrollsDown) return true;
  }
  return false;
}
