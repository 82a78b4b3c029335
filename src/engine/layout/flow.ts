/** Rows, columns and grids, which position their children one after another. */
import { DisplayNode } from '../display/DisplayNode';
import { stageSize } from '../display/stageSize';
import { Text } from '../text/Text';
import { theme } from '../theme/theme';

/** A child of a container: a node, a text for a plain label, or nothing. */
export type Child = DisplayNode | string | null | false | undefined;

/** All sides; vertical and horizontal; or top, right, bottom, left. */
export type Padding =
  | number
  | readonly [vertical: number, horizontal: number]
  | readonly [top: number, right: number, bottom: number, left: number];

export interface FlowOptions {
  /** Pixels between neighbours. */
  gap: number;
  /** Position of smaller children across the direction of the row or column. */
  align: 'start' | 'center' | 'end' | 'stretch';
  /** Position of the children along that direction, when there is space left. */
  justify: 'start' | 'center' | 'end' | 'between';
  /** Space around all children. */
  padding: Padding;
  width: number;
  height: number;
}

const DEFAULTS: FlowOptions = { gap: theme.step, align: 'center', justify: 'start', padding: 0, width: 0, height: 0 };
const shares = new WeakMap<DisplayNode, number>();
const stretched = new WeakSet<DisplayNode>();

/** Lets a child of a row or column take a share of the remaining space. */
export function grow<T extends DisplayNode>(child: T, share = 1): T {
  shares.set(child, share);
  return child;
}

/** Stretches one child to the full width of its column, or height of its row. */
export function stretch<T extends DisplayNode>(child: T): T {
  stretched.add(child);
  return child;
}

export function toNode(child: Child): DisplayNode | null {
  if (typeof child !== 'string') return child || null;
  return new Text({ text: child, fontSize: theme.size.text, color: theme.color.ink });
}

export const nodes = (children: readonly Child[]): DisplayNode[] => children.flatMap((child) => toNode(child) ?? []);

const shownWidth = (child: DisplayNode) => child.layoutWidth * Math.abs(child.scaleX);
const shownHeight = (child: DisplayNode) => child.layoutHeight * Math.abs(child.scaleY);

export abstract class Arranged extends DisplayNode {
  private arranging = true;
  private naturalWidth = 0;
  private naturalHeight = 0;

  protected fill(width: number, height: number, children: readonly Child[]): void {
    if (width || height) this.setSize(width || null, height || null);
    this.addChildren(...nodes(children));
    this.arranging = false;
    this.rearrange();
  }

  protected override get contentWidth(): number {
    return this.naturalWidth;
  }
  protected override get contentHeight(): number {
    return this.naturalHeight;
  }

  /** The children to arrange: hidden ones leave no gap, and those with edge distances position themselves. */
  protected get members(): DisplayNode[] {
    return this.children.filter((child) => child.visible && !child.hasEdges);
  }

  override childChanged(): void {
    this.rearrange();
  }

  protected override sizeChanged(): void {
    this.rearrange();
  }

  /** Positions the children and returns the size that they need. */
  protected abstract arrange(members: readonly DisplayNode[]): { width: number; height: number };

  private rearrange(): void {
    if (this.arranging) return;
    this.arranging = true;
    const { width, height } = this.arrange(this.members);
    const changed = width !== this.naturalWidth || height !== this.naturalHeight;
    this.naturalWidth = width;
    this.naturalHeight = height;
    if (changed && !(this.hasWidth && this.hasHeight)) this.resized();
    this.arranging = false;
  }
}

type Extent = 'width' | 'height';
/** Extents along and across the direction of a container. */
const EXTENTS = { row: ['width', 'height'], column: ['height', 'width'] } as const;

const shownLength = (child: DisplayNode, extent: Extent) =>
  extent === 'width' ? shownWidth(child) : shownHeight(child);
const total = (children: readonly DisplayNode[], extent: Extent) =>
  children.reduce((sum, child) => sum + shownLength(child, extent), 0);

/** Space before a child, or before all of them, out of `spare`. */
const spaceBefore = (alignment: FlowOptions['align' | 'justify'], spare: number) =>
  alignment === 'center' ? spare / 2 : alignment === 'end' ? spare : 0;

/** Divides the remaining space among the children that grow. */
function shareOut(members: readonly DisplayNode[], available: number, extent: Extent): void {
  const growing = members.filter((child) => shares.has(child));
  const others = members.filter((child) => !shares.has(child));
  const remaining = available - total(others, extent);
  const totalShares = growing.reduce((sum, child) => sum + shares.get(child)!, 0);
  for (const child of growing) child[extent] = Math.max(0, (remaining * shares.get(child)!) / totalShares);
}

export class Flow extends Arranged {
  private readonly options: FlowOptions;
  private readonly padding: ReturnType<typeof paddingSides>;

  constructor(
    private readonly direction: 'row' | 'column',
    options: Partial<FlowOptions>,
    children: readonly Child[],
  ) {
    super();
    this.options = { ...DEFAULTS, ...options };
    this.padding = paddingSides(this.options.padding);
    this.fill(this.options.width, this.options.height, children);
  }

  /** Space inside the padding; null where the children determine the size. */
  private roomFor(extent: Extent): number | null {
    const [top, right, bottom, left] = this.padding;
    if (extent === 'width') return this.hasWidth ? this.layoutWidth - left - right : null;
    return this.hasHeight ? this.layoutHeight - top - bottom : null;
  }

  protected override arrange(members: readonly DisplayNode[]): { width: number; height: number } {
    const { gap, align, justify } = this.options;
    const [along, across] = EXTENTS[this.direction];
    const largest = Math.max(0, ...members.map((child) => shownLength(child, across)));
    const breadth = this.roomFor(across) ?? largest;
    // Widths are set first, since the height of a text depends on them.
    for (const child of members) if (align === 'stretch' || stretched.has(child)) child[across] = breadth;

    const gaps = gap * Math.max(members.length - 1, 0);
    const available = this.roomFor(along);
    if (available !== null) shareOut(members, available - gaps, along);
    const used = total(members, along) + gaps;
    const spare = available === null ? 0 : Math.max(0, available - used);
    const spread = justify === 'between' && members.length > 1 ? spare / (members.length - 1) : 0;

    const [top, right, bottom, left] = this.padding;
    const position = { width: left, height: top };
    position[along] += spaceBefore(justify, spare);
    for (const child of members) {
      const offset = spaceBefore(align, breadth - shownLength(child, across));
      if (along === 'width') placeCorner(child, position.width, position.height + offset);
      else placeCorner(child, position.width + offset, position.height);
      position[along] += shownLength(child, along) + gap + spread;
    }
    const size = { width: left + right, height: top + bottom };
    size[along] += used;
    size[across] += largest;
    return size;
  }
}

function paddingSides(padding: Padding): readonly [top: number, right: number, bottom: number, left: number] {
  if (typeof padding === 'number') return [padding, padding, padding, padding];
  const [top, right, bottom = top, left = right] = padding;
  return [top, right, bottom, left];
}

export interface GridOptions {
  columns: number;
  gap: number;
  rowGap: number;
  /** Size of the cells; by default that of the largest child. */
  cellWidth: number;
  cellHeight: number;
}

class Grid extends Arranged {
  private readonly options: GridOptions;

  constructor(options: Partial<GridOptions>, children: readonly Child[]) {
    super();
    this.options = {
      columns: 2,
      gap: theme.step,
      rowGap: options.gap ?? theme.step,
      cellWidth: 0,
      cellHeight: 0,
      ...options,
    };
    this.fill(0, 0, children);
  }

  protected override arrange(members: readonly DisplayNode[]): { width: number; height: number } {
    const { columns, gap, rowGap } = this.options;
    const cellWidth = this.options.cellWidth || Math.max(0, ...members.map(shownWidth));
    const cellHeight = this.options.cellHeight || Math.max(0, ...members.map(shownHeight));
    members.forEach((child, index) => {
      const x = (index % columns) * (cellWidth + gap) + (cellWidth - shownWidth(child)) / 2;
      const y = Math.floor(index / columns) * (cellHeight + rowGap) + (cellHeight - shownHeight(child)) / 2;
      placeCorner(child, x, y);
    });
    const rows = Math.ceil(members.length / columns);
    return {
      width: Math.max(0, Math.min(columns, members.length) * (cellWidth + gap) - gap),
      height: Math.max(0, rows * (cellHeight + rowGap) - rowGap),
    };
  }
}

/** Places the visible top left corner of a child on whole pixels, wherever its pivot is. */
function placeCorner(child: DisplayNode, x: number, y: number): void {
  child.place(Math.round(x) + child.pivotX * child.scaleX, Math.round(y) + child.pivotY * child.scaleY);
}

/** Separates the options, which may come first, from the children. */
export function split<O>(parts: readonly (Partial<O> | Child)[]): [options: Partial<O>, children: Child[]] {
  const [first, ...rest] = parts;
  const isOptions = typeof first === 'object' && first !== null && !(first instanceof DisplayNode);
  return isOptions ? [first as Partial<O>, rest as Child[]] : [{}, parts as Child[]];
}

/** Children side by side: `row(a, b)` or `row({ gap: 24 }, a, b)`. A text becomes a label. */
export function row(...parts: readonly (Partial<FlowOptions> | Child)[]): Flow {
  return new Flow('row', ...split<FlowOptions>(parts));
}

/** Children one below the other. */
export function column(...parts: readonly (Partial<FlowOptions> | Child)[]): Flow {
  return new Flow('column', ...split<FlowOptions>(parts));
}

export function grid(...parts: readonly (Partial<GridOptions> | Child)[]): Grid {
  return new Grid(...split<GridOptions>(parts));
}

/** Empty space in a row or column: of a fixed length, or a share of what remains. */
export function space(length?: number): DisplayNode {
  const node = new DisplayNode();
  return length === undefined ? grow(node) : node.setSize(length, length);
}

/**
 * Container for children with edge distances or positions of their own. Without a given size it is as large as the
 * stage.
 */
export function area(size: { width?: number; height?: number }, ...children: readonly Child[]): DisplayNode {
  const node = new DisplayNode();
  node.setSize(size.width ?? stageSize.width, size.height ?? stageSize.height);
  return node.addChildren(...nodes(children));
}
