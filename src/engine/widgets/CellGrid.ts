/**
 * Equal cells in rows and columns that show a list of data. Only cells near the view exist, and they are reused while
 * scrolling. Changes are drawn at once, so that callers can use the cells right afterwards.
 */
import { modulo } from '../base/num';
import { type AnyClass, getClass } from '../base/registry';
import { construct, createObjectFromUrl, makeFrom } from '../component/packages';
import { DisplayNode } from '../display/DisplayNode';
import { guarded, reportError } from '../host/report';
import { ScrollArea } from './ScrollArea';
import type { ScrollAxis } from './ScrollAxis';

/** How cells are created: by a class, a function, the registered name of a layout, or the address of a package item. */
export type CellSource<C extends DisplayNode = DisplayNode> = AnyClass<C> | (() => C) | string;

export abstract class CellGrid<C extends DisplayNode> extends ScrollArea {
  private _array: readonly unknown[] = [];
  private _itemRender: CellSource<C> | null = null;
  private _repeatX = 1;
  private _repeatY = 1;
  private _spaceX = 0;
  private _spaceY = 0;
  private _lead = 0;
  private _loop = false;
  private _fits = false;
  private _placeholder: DisplayNode | null = null;

  /** Cells that show data, in the order of the data. */
  private inUse: C[] = [];
  /** Hidden cells that can be reused. */
  private readonly spare: C[] = [];
  /**
   * Number of the first cell in use, counted from the beginning of the data. In an endless list, numbers continue
   * beyond the data.
   */
  private first = 0;
  /** The index that a cell showed last. */
  private readonly bound = new WeakMap<C, number>();
  private size: { width: number; height: number } | null = null;

  constructor(itemRender: CellSource<C> | null = null) {
    super(new DisplayNode());
    this._itemRender = itemRender;
  }

  // ---------------------------------------------------------------- data

  /** The data. Assigning them draws the cells, even when it is the same array. */
  get array(): readonly unknown[] {
    return this._array;
  }
  set array(array: readonly unknown[] | null | undefined) {
    this._array = array ?? [];
    if (this._placeholder) this._placeholder.visible = !this._array.length;
    this.dataChanged();
    if (this._fits) this.resized();
    else this.redraw();
  }

  /** Shown in the middle while there are no data. */
  get placeholder(): DisplayNode | null {
    return this._placeholder;
  }
  set placeholder(node: DisplayNode | null) {
    this._placeholder?.removeSelf();
    this._placeholder = node;
    if (node) this.addChild(node.at({ centerX: 0, centerY: 0, visible: !this._array.length }));
  }

  /** True: with few data the list is smaller than its columns and rows. */
  get fits(): boolean {
    return this._fits;
  }
  set fits(fits: boolean) {
    this._fits = fits;
    this.resized();
  }

  /** How cells are created. Changing it destroys all cells. */
  get itemRender(): CellSource<C> | null {
    return this._itemRender;
  }
  set itemRender(source: CellSource<C> | null) {
    if (source === this._itemRender) return;
    this._itemRender = source;
    for (const cell of [...this.inUse, ...this.spare]) cell.destroy();
    this.inUse = [];
    this.spare.length = 0;
    this.size = null;
    this.resized();
  }

  /** True: the list is endless and starts again after the last cell. */
  get loop(): boolean {
    return this._loop;
  }
  set loop(loop: boolean) {
    this._loop = loop;
    this.redraw();
  }

  // ---------------------------------------------------------------- cells

  /** Draws all existing cells again. */
  refresh(): void {
    for (let position = 0; position < this.inUse.length && !this.destroyed; position++) this.bind(position);
  }

  /** The existing cells, in the order of their data. */
  get cells(): C[] {
    return this.inUse.filter((_, index) => this.indexAt(index) !== -1);
  }

  /** The cell that shows an index at the moment. */
  getCell(index: number): C | null {
    const position = index < 0 ? -1 : this.inUse.findIndex((_, at) => this.indexAt(at) === index);
    return this.inUse[position] ?? null;
  }

  /** The index that a cell shows, or -1. */
  indexOf(cell: C): number {
    return this.indexAt(this.inUse.indexOf(cell));
  }

  /** The cells that are at least partly visible. */
  get cellsInView(): C[] {
    const from = this.axis.value;
    return this.inUse.filter((_, index) => {
      const start = this._lead + Math.floor((this.first + index) / this.perLine) * this.step;
      return this.indexAt(index) !== -1 && start + this.cellLength > from && start < from + this.room;
    });
  }

  // ---------------------------------------------------------------- arrangement

  /** Number of columns and visible rows. A list that scrolls sideways has a single row. */
  get repeatX(): number {
    return this._repeatX;
  }
  set repeatX(columns: number) {
    if (columns === this._repeatX) return;
    this._repeatX = columns;
    this.resized();
  }
  get repeatY(): number {
    return this._repeatY;
  }
  set repeatY(rows: number) {
    if (rows === this._repeatY) return;
    this._repeatY = rows;
    this.resized();
  }

  /** Pixels between columns and rows; negative values make them overlap. */
  get spaceX(): number {
    return this._spaceX;
  }
  set spaceX(pixels: number) {
    if (pixels === this._spaceX) return;
    this._spaceX = pixels;
    this.resized();
  }
  get spaceY(): number {
    return this._spaceY;
  }
  set spaceY(pixels: number) {
    if (pixels === this._spaceY) return;
    this._spaceY = pixels;
    this.resized();
  }

  /** Pixels before the first line, for nodes on `content` that scroll with the cells. */
  get lead(): number {
    return this._lead;
  }
  set lead(pixels: number) {
    if (pixels === this._lead) return;
    this._lead = pixels;
    this.redraw();
  }

  get cellWidth(): number {
    return this.cellSize.width;
  }
  get cellHeight(): number {
    return this.cellSize.height;
  }

  protected override get contentWidth(): number {
    const { length } = this._array;
    const columns = this._fits ? Math.min(this._repeatX, length) : this._repeatX;
    return Math.max(columns * (this.cellWidth + this._spaceX) - this._spaceX, 0);
  }
  protected override get contentHeight(): number {
    const lines = Math.ceil(this._array.length / this.perLine);
    const rows = this._fits && !this.sideways ? Math.min(this._repeatY, lines) : this._repeatY;
    return Math.max(rows * (this.cellHeight + this._spaceY) - this._spaceY, 0);
  }

  /** Axis along which the list scrolls. */
  protected get axis(): ScrollAxis {
    return this.sideways ? this.across : this.down;
  }
  /** Lengths along that axis: of the view, of a cell, and from one line of cells to the next. */
  protected get room(): number {
    return this.sideways ? this.layoutWidth : this.layoutHeight;
  }
  protected get cellLength(): number {
    return this.sideways ? this.cellWidth : this.cellHeight;
  }
  protected get step(): number {
    return Math.max(this.cellLength + (this.sideways ? this._spaceX : this._spaceY), 1);
  }
  /** Cells per line. */
  protected get perLine(): number {
    return this.sideways ? 1 : Math.max(this._repeatX, 1);
  }
  private get sideways(): boolean {
    return this.hScroll !== 'off';
  }

  private get cellSize(): { width: number; height: number } {
    if (!this.size) {
      if (!this._itemRender) return { width: 0, height: 0 };
      const cell = this.make();
      cell.visible = false;
      this.spare.push(this.content.addChild(cell));
      this.size = { width: cell.layoutWidth * cell.scaleX, height: cell.layoutHeight * cell.scaleY };
    }
    return this.size;
  }

  // ---------------------------------------------------------------- drawing

  /** Called when the data have changed, before they are drawn. */
  protected abstract dataChanged(): void;
  /** Draws the data of an index in a cell. */
  protected abstract render(cell: C, index: number): void;
  /** Called after a click on a cell. */
  protected abstract choose(cell: C, index: number): void;
  /** True: all cells exist, not only those near the view. */
  protected abstract get buildsAll(): boolean;

  protected override sizeChanged(): void {
    this.redraw();
  }

  protected redraw(): void {
    if (!this._itemRender || this.destroyed) return;
    const { perLine, step } = this;
    const { width, height } = this.cellSize;
    const lines = Math.ceil(this._array.length / perLine);
    const along = this._loop && lines ? Number.POSITIVE_INFINITY : this._lead + lines * step - (step - this.cellLength);
    if (this.sideways) this.measure(along, height);
    else this.measure(perLine * (width + this._spaceX) - this._spaceX, along);
    const { first, count } = this.wanted();
    this.fill(first, count);
  }

  protected override scrolled(): void {
    const { first, count } = this.wanted();
    const shift = first - this.first;
    if (count !== this.inUse.length || Math.abs(shift) >= count) {
      if (shift || count !== this.inUse.length) this.fill(first, count);
      return;
    }
    this.first = first;
    // Cells that have left the view at one end are reused at the other. Their drawing order changes as well.
    for (let moved = 0; moved < shift; moved++) this.inUse.push(this.content.addChild(this.inUse.shift()!));
    for (let moved = 0; moved > shift; moved--) this.inUse.unshift(this.content.addChildAt(this.inUse.pop()!, 0));
    for (let position = Math.max(count - shift, 0); position < count; position++) this.bind(position);
    for (let position = 0; position < -shift; position++) this.bind(position);
  }

  /**
   * The cells that are needed: those in view and one more line, and at least as many as `repeatX` and `repeatY` say.
   */
  private wanted(): { first: number; count: number } {
    const { length } = this._array;
    const { perLine, step, cellLength, room } = this;
    // Tolerance for rounding errors in added sizes.
    const scrolls = this.axis.max > 0;
    const linesInView = scrolls
      ? Math.ceil((room + cellLength) / step)
      : Math.floor((room + step - cellLength) / step + 1e-6);
    const lines = this.buildsAll ? length : Math.max(linesInView, this.sideways ? this._repeatX : this._repeatY);
    const from = Math.floor((this.axis.value - this._lead - cellLength) / step) + 1;
    if (this._loop) return { first: from, count: length && lines };
    const last = Math.ceil(length / perLine) - lines;
    return { first: Math.max(0, Math.min(from, last)) * perLine, count: Math.min(lines * perLine, length) };
  }

  private fill(first: number, count: number): void {
    this.first = first;
    while (this.inUse.length > count) {
      const cell = this.inUse.pop()!;
      cell.visible = false;
      this.spare.push(cell);
    }
    while (this.inUse.length < count) this.inUse.push(this.content.addChild(this.spare.pop() ?? this.make()));
    this.refresh();
  }

  /** Index of the data that a cell in use shows; -1 beyond the end. */
  private indexAt(position: number): number {
    const { length } = this._array;
    const index = this.first + position;
    if (position < 0 || !length) return -1;
    if (this._loop) return modulo(index, length);
    return index < length ? index : -1;
  }

  private bind(position: number): void {
    const cell = this.inUse[position]!;
    const index = this.indexAt(position);
    cell.visible = index !== -1;
    if (index === -1) return;
    const number = this.first + position;
    const along = this._lead + Math.floor(number / this.perLine) * this.step;
    const across = (number % this.perLine) * (this.cellWidth + this._spaceX);
    const [x, y] = this.sideways ? [along, 0] : [across, along];
    cell.place(x + cell.pivotX * cell.scaleX, y + cell.pivotY * cell.scaleY);
    // Scroll positions inside a cell belong to the data that it showed before.
    if ((this.bound.get(cell) ?? index) !== index) ScrollArea.rewind(cell);
    this.bound.set(cell, index);
    guarded(() => this.render(cell, index));
  }

  private make(): C {
    const cell = buildCell(this._itemRender!);
    cell.solid = true;
    cell.rowClick = () => {
      const index = this.indexOf(cell);
      if (index !== -1) this.choose(cell, index);
    };
    return cell;
  }
}

function buildCell<C extends DisplayNode>(source: CellSource<C>): C {
  if (typeof source !== 'string') return makeFrom(source);
  const Cell = getClass<C>(source);
  const cell = Cell ? construct(Cell) : createObjectFromUrl<C>(source);
  if (!cell) reportError(new Error(`No list cell is called ${source}`));
  return cell ?? (new DisplayNode() as C);
}
