/** A panel that scrolls a single content, such as a long text or a tree of techniques. */
import { DisplayNode } from '../display/DisplayNode';
import type { Rect } from '../display/NodePlace';
import { ScrollArea } from './ScrollArea';
import { ScrollBar } from './ScrollBar';

/** A node that is as large as its children, hidden ones included. */
class Ground extends DisplayNode {
  protected override get contentWidth(): number {
    return Math.max(0, ...this.children.map((child) => child.x + (child.layoutWidth - child.pivotX) * child.scaleX));
  }
  protected override get contentHeight(): number {
    return Math.max(0, ...this.children.map((child) => child.y + (child.layoutHeight - child.pivotY) * child.scaleY));
  }

  override childChanged(): void {
    this.resized();
  }
}

export class ScrollPane extends ScrollArea {
  /** True while the content has the width of the view. */
  private fitted = false;

  /** Without `content`, the pane creates an empty one, to which nodes can be added. */
  constructor(content: DisplayNode = new Ground()) {
    super(content);
    this.vScroll = 'hidden';
  }

  /** Size of the whole content. */
  override get contentWidth(): number {
    return this.content.layoutWidth;
  }
  override get contentHeight(): number {
    return this.content.layoutHeight;
  }

  /** Size of the visible part. */
  get viewWidth(): number {
    return this.layoutWidth;
  }
  set viewWidth(width: number) {
    this.width = width;
  }
  get viewHeight(): number {
    return this.layoutHeight;
  }
  set viewHeight(height: number) {
    this.height = height;
  }

  /** Vertical scroll position, and the largest one. */
  get scrollValue(): number {
    return this.down.value;
  }
  get maxScroll(): number {
    return this.down.max;
  }

  /** Scrolls just far enough to show a node of the content. */
  scrollTo(child: DisplayNode, animated = false): void {
    const { x, y, width, height } = this.placeOf(child);
    this.contentChanged();
    this.move(this.across, positionShowing(this.scrollX, this.viewWidth, x, width), animated);
    this.move(this.down, positionShowing(this.scrollY, this.viewHeight, y, height), animated);
  }

  scrollBottom(): void {
    this.contentChanged();
    this.move(this.down, this.down.max, false);
  }

  /** True when the node is at least partly visible. */
  isChildInView(child: DisplayNode): boolean {
    const { x, y, width, height } = this.placeOf(child);
    const { scrollX, scrollY, viewWidth, viewHeight } = this;
    return x + width > scrollX && x < scrollX + viewWidth && y + height > scrollY && y < scrollY + viewHeight;
  }

  protected override sizeChanged(): void {
    this.contentChanged();
  }

  protected override contentChanged(): void {
    // The content gets the width of the view, so that texts are wrapped there.
    const bar = this.vScroll === 'bar' ? ScrollBar.ROOM : 0;
    if (this.hasWidth && this.hScroll === 'off') this.content.width = this.layoutWidth - bar;
    else if (this.fitted) this.content.setSize(null, this.content.hasHeight ? this.contentHeight : null);
    this.fitted = this.hasWidth && this.hScroll === 'off';
    this.measure(this.contentWidth, this.contentHeight);
  }

  private placeOf(child: DisplayNode): Rect {
    const start = child.localToStage();
    const end = child.localToStage(child.layoutWidth, child.layoutHeight);
    const from = this.content.stageToLocal(start.x, start.y);
    const to = this.content.stageToLocal(end.x, end.y);
    return { ...from, width: to.x - from.x, height: to.y - from.y };
  }
}

/**
 * The scroll position closest to `from` that shows the whole stretch, or its beginning if it is longer than the view.
 */
function positionShowing(from: number, viewLength: number, start: number, length: number): number {
  if (start < from || length > viewLength) return start;
  return Math.max(from, start + length - viewLength);
}
