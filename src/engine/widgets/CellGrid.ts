/**
 * Rows and columns of equal cells over a list of data. Only what is in view is built, and the cells are used again for
 * other data. Drawing happens within the call that changes something, so that cells can be asked for right after it.
 */
import { modulo } from '../base/num';
import { type AnyClass, getClass } from '../base/registry';
import { construct, createObjectFromUrl, produce } from '../component/packages';
import { DisplayNode } from '../display/DisplayNode';
import { guarded, reportError } from '../host/report';
import { ScrollArea } from './ScrollArea';
import type { ScrollAxis } from './ScrollAxis';

/** The maker of cells: a class, a function, the registered name of a layout, or the address of a package item. */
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

  /** The cells in use, in the order of their data, and those put aside. */
  private inUse: C[] = [];
  private readonly spare: C[] = [];
  /** Place of the first cell in use. In an endless list places go on beyond the data. */
  private first = 0;
  /** The index that a cell showed last. */
  private readonly bound = new WeakMap<C, number>();
  private size: { width: number; height: number } | null = null;

  constructor(itemRender: CellSource<C> | null = null) {
    super(new DisplayNode());
    this._itemRender = itemRender;
  }

  // ---------------------------------------------------------------- data

  /** Any list; assigning it draws the cells, also when it is the same one. */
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

  /** Stands in the middle while there are no data. */
  get placeholder(): DisplayNode | null {
    return this._placeholder;
  }
  set placeholder(node: DisplayNode | null) {
    this._placeholder?.removeSelf();
    this._placeholder = node;
    if (node) this.addChild(node.at({ centerX: 0, centerY: 0, visible: !this._array.length }));
  }

  /** True: the list is only as large as its data need, up to the columns and rows that it is given. */
  get fits(): boolean {
    return this._fits;
  }
  set fits(fits: boolean) {
    this._fits = fits;
    this.resized();
  }

  /** The maker of the cells. Another one drops all cells. */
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

  /** True: after the last cell comes the first again. */
  get loop(): boolean {
    return this._loop;
  }
  set loop(loop: boolean) {
    this._loop = loop;
    this.redraw();
  }

  // ---------------------------------------------------------------- cells

  /** Draws the built cells again. */
  refresh(): void {
    for (let place = 0; place < this.inUse.length && !this.destroyed; place++) this.bind(place);
  }

  /** The built cells in the order of their data. */
  get cells(): C[] {
    return this.inUse.filter((_, index) => this.indexAt(index) !== -1);
  }

  /** The cell that shows an index now. */
  getCell(index: number): C | null {
    const place = index < 0 ? -1 : this.inUse.findIndex((_, at) => this.indexAt(at) === index);
    return this.inUse[place] ?? null;
  }

  /** The index that a cell shows, -1 for none. */
  indexOf(cell: C): number {
    return this.indexAt(this.inUse.indexOf(cell));
  }

  /** The cells of which any part is in view. */
  get cellsInView(): C[] {
    const from = this.axis.value;
    return this.inUse.filter((_, index) => {
      const start = this._lead + Math.floor((this.first + index) / this.perLine) * this.step;
      return this.indexAt(index) !== -1 && start + this.cellLength > from && start < from + this.room;
    });
  }

  // ---------------------------------------------------------------- arrangement

  /** Columns and rows. A list that scrolls sideways has one row and as many columns as data. */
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

  /** Pixels between neighbours; below 0 they overlap. */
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

  /** Pixels before the first line, for nodes on `content` that scroll along. */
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

  /** The direction in which the list goes on. */
  protected get axis(): ScrollAxis {
    return this.sideways ? this.across : this.down;
  }
  /** Length of the view in that direction, of a cell, and from one line of cells to the next. */
  protected get room(): number {
    return this.sideways ? this.layoutWidth : this.layoutHeight;
  }
  protected get cellLength(): number {
    return this.sideways ? this.cellWidth : this.cellHeight;
  }
  protected get step(): number {
    return Math.max(this.cellLength + (this.sideways ? this._spaceX : this._spaceY), 1);
  }
  /** Cells side by side in a line. */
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

  /** Called when there are other data, of which nothing has been drawn yet. */
  protected abstract dataChanged(): void;
  /** Fills a cell with the data of an index. */
  protected abstract render(cell: C, index: number): void;
  /** Called when a click has reached a cell. */
  protected abstract choose(cell: C, index: number): void;
  /** True: every cell is built, not only those near the view. */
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
    // Cells that left the view at one end come back at the other, also in the order of drawing.
    for (let moved = 0; moved < shift; moved++) this.inUse.push(this.content.addChild(this.inUse.shift()!));
    for (let moved = 0; moved > shift; moved--) this.inUse.unshift(this.content.addChildAt(this.inUse.pop()!, 0));
    for (let place = Math.max(count - shift, 0); place < count; place++) this.bind(place);
    for (let place = 0; place < -shift; place++) this.bind(place);
  }

  /** The places that need cells: those in view and one line more, and at least as many as the repeats say. */
  private wanted(): { first: number; count: number } {
    const { length } = this._array;
    const { perLine, step, cellLength, room } = this;
    // Sums of sizes miss round numbers by a hair.
    const scrolls = this.axis.max > 0;
    const near = scrolls ? Math.ceil((room + cellLength) / step) : Math.floor((room + step - cellLength) / step + 1e-6);
    const lines = this.buildsAll ? length : Math.max(near, this.sideways ? this._repeatX : this._repeatY);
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

  /** The data that a cell in use shows; -1 beyond the end. */
  private indexAt(place: number): number {
    const { length } = this._array;
    const index = this.first + place;
    if (place < 0 || !length) return -1;
    if (this._loop) return modulo(index, length);
    return index < length ? index : -1;
  }

  private bind(place: number): void {
    const cell = this.inUse[place]!;
    const index = this.indexAt(place);
    cell.visible = index !== -1;
    if (index === -1) return;
    const at = this.first + place;
    const line = this._lead + Math.floor(at / this.perLine) * this.step;
    const beside = (at % this.perLine) * (this.cellWidth + this._spaceX);
    const [x, y] = this.sideways ? [line, 0] : [beside, line];
    cell.place(x + cell.pivotX * cell.scaleX, y + cell.pivotY * cell.scaleY);
    // The way that the player has scrolled within a cell belongs to the data that it showed.
    if ((this.bound.get(cell) ?? index) !== index) ScrollArea.rewind(cell);
    this.bound.set(cell, index);
    guarded(() => this.render(cell, index));
  }

  private make(): C {
    const cell = build(this._itemRender!);
    cell.solid = true;
    cell.rowClick = () => {
      const index = this.indexOf(cell);
      if (index !== -1) this.choose(cell, index);
    };
    return cell;
  }
}

function build<C extends DisplayNode>(source: CellSource<C>): C {
  if (typeof source !== 'string') return produce(source);
  const Cell = getClass<C>(source);
  const cell = Cell ? construct(Cell) : createObjectFromUrl<C>(source);
  if (!cell) reportError(new Error(`No list cell is called ${source}`));
  return cell ?? (new DisplayNode() as C);
}
