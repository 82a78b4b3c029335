/** A panel that shows a part of its content, and lets the player move it: a long text, a tree of techniques. */
import { DisplayNode } from '../display/DisplayNode';
import type { Rect } from '../display/NodePlace';
import { ScrollArea } from './ScrollArea';
import { ScrollBar } from './ScrollBar';

/** A ground as large as the nodes that lie on it, shown or hidden. */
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
  /** True while the content is as wide as the view. */
  private fitted = false;

  /** Without a `content` of its own the pane gets an empty one, to which nodes are added at their places. */
  constructor(content: DisplayNode = new Ground()) {
    super(content);
    this.vScroll = 'hidden';
  }

  /** Size of everything that can be scrolled to. */
  override get contentWidth(): number {
    return this.content.layoutWidth;
  }
  override get contentHeight(): number {
    return this.content.layoutHeight;
  }

  /** Size of the part that is seen. */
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

  /** Distance from its top now, and the largest one. */
  get scrollValue(): number {
    return this.down.value;
  }
  get maxScroll(): number {
    return this.down.max;
  }

  /** Scrolls as little as needed to have a node of the content in view. */
  scrollTo(child: DisplayNode, animated = false): void {
    const { x, y, width, height } = this.placeOf(child);
    this.contentChanged();
    this.move(this.across, nearest(this.scrollX, this.viewWidth, x, width), animated);
    this.move(this.down, nearest(this.scrollY, this.viewHeight, y, height), animated);
  }

  scrollBottom(): void {
    this.contentChanged();
    this.move(this.down, this.down.max, false);
  }

  /** True when any of the node lies in the view. */
  isChildInView(child: DisplayNode): boolean {
    const { x, y, width, height } = this.placeOf(child);
    const { scrollX, scrollY, viewWidth, viewHeight } = this;
    return x + width > scrollX && x < scrollX + viewWidth && y + height > scrollY && y < scrollY + viewHeight;
  }

  protected override sizeChanged(): void {
    this.contentChanged();
  }

  protected override contentChanged(): void {
    // Texts break their lines at the edge of the view.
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

/** The position nearest to `from` that shows a stretch whole, or its beginning when it is longer than the view. */
function nearest(from: number, room: number, start: number, length: number): number {
  if (start < from || length > room) return start;
  return Math.max(from, start + length - room);
}
