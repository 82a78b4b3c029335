/**
 * Shows data in rows and columns of equal cells. Only what is in view is built, and the cells are used again for other
 * data. Drawing happens within the call that changes something, so that cells can be asked for right after it.
 */
import { construct, createObjectFromUrl, produce } from '../component/packages';
import { DisplayNode } from '../DisplayNode';
import { type AnyClass, getClass } from '../registry';
import { guarded, reportError } from '../report';
import { ScrollArea } from './ScrollArea';

/** What makes a cell: a class, a function, the registered name of a layout, or the address of a package item. */
export type CellSource<C extends DisplayNode = DisplayNode> = AnyClass<C> | (() => C) | string;

type RenderHandler<C> = (cell: C, index: number) => void;
type ItemRenderer<C> = (index: number, item: C) => void;

export class List<C extends DisplayNode = DisplayNode> extends ScrollArea {
  /** Runs when the selected index has changed to another cell, also by code. */
  selectHandler: ((index: number) => void) | null = null;
  /** Runs at every click on a cell, also on the selected one. */
  clickHandler: ((index: number) => void) | null = null;
  /** The same for the newer screens, which are given the cell itself. Their lists always select. */
  itemClick: ((item: C) => void) | null = null;

  private _array: readonly unknown[] = [];
  private _itemRender: CellSource<C> | null = null;
  private _renderHandler: RenderHandler<C> | null = null;
  private _itemRenderer: ItemRenderer<C> | null = null;
  private _repeatX = 1;
  private _repeatY = 1;
  private _spaceX = 0;
  private _spaceY = 0;
  private _selectEnable = false;
  private _selectedIndex = -1;
  private _loop = false;
  private virtual = false;

  /** The cells in use, in the order of their data, and those put aside. */
  private rows: C[] = [];
  private readonly spare: C[] = [];
  /** Place of the first cell in use. In an endless list places go on beyond the data. */
  private first = 0;
  private size: { width: number; height: number } | null = null;

  constructor(itemRender: CellSource<C> | null = null) {
    super(new DisplayNode());
    this._itemRender = itemRender;
  }

  // ---------------------------------------------------------------- data and drawing

  /** Any list; assigning it draws the cells, also when it is the same one. */
  get array(): readonly unknown[] {
    return this._array;
  }
  set array(array: readonly unknown[] | null | undefined) {
    this._array = array ?? [];
    if (this._selectedIndex >= this._array.length) this._selectedIndex = -1;
    this.redraw();
  }

  /** Number of the cells, where the data lie elsewhere. */
  get numItems(): number {
    return this._array.length;
  }
  set numItems(count: number) {
    this.array = Array.from({ length: count });
  }

  /** What the cells are made by. Another one drops all cells. */
  get itemRender(): CellSource<C> | null {
    return this._itemRender;
  }
  set itemRender(source: CellSource<C> | null) {
    if (source === this._itemRender) return;
    this._itemRender = source;
    for (const cell of [...this.rows, ...this.spare]) cell.destroy();
    this.rows = [];
    this.spare.length = 0;
    this.size = null;
    this.resized();
  }

  /** Another name of `itemRender`. */
  get defaultItem(): CellSource<C> | null {
    return this._itemRender;
  }
  set defaultItem(source: CellSource<C> | null) {
    this.itemRender = source;
  }

  /** Fills a cell with the data of an index. */
  get renderHandler(): RenderHandler<C> | null {
    return this._renderHandler;
  }
  set renderHandler(handler: RenderHandler<C> | null) {
    this._renderHandler = handler;
    this.redraw();
  }

  /** The same for the newer screens: mind the order of the arguments. */
  get itemRenderer(): ItemRenderer<C> | null {
    return this._itemRenderer;
  }
  set itemRenderer(renderer: ItemRenderer<C> | null) {
    this._itemRenderer = renderer;
    this.redraw();
  }

  /** Lets a list of the newer screens build only the rows near its view; without it all of them stand ready. */
  setVirtual(): this {
    this.virtual = true;
    this.redraw();
    return this;
  }

  /** True: after the last cell comes the first again. */
  get loop(): boolean {
    return this._loop;
  }
  set loop(loop: boolean) {
    this._loop = loop;
    this.redraw();
  }

  /** Draws the built cells again. */
  refresh(): void {
    for (let place = 0; place < this.rows.length && !this.destroyed; place++) this.bind(place);
  }

  /** The cell that shows an index now. */
  getCell(index: number): C | null {
    const place = index < 0 ? -1 : this.rows.findIndex((_, at) => this.indexAt(at) === index);
    return this.rows[place] ?? null;
  }

  /** The built cells in the order of their data. */
  get cells(): C[] {
    return this.rows.filter((_, place) => this.indexAt(place) !== -1);
  }

  /** The index that a cell shows, -1 for none. */
  indexOf(cell: C): number {
    return this.indexAt(this.rows.indexOf(cell));
  }

  /** Of a virtual list these two know exactly the cells in view. */
  override get numChildren(): number {
    return this.present.length;
  }
  override getChildAt(index: number): C | undefined {
    return this.present[index];
  }

  /** Index of the first cell in view, -1 in an empty list. */
  getFirstInView(): number {
    const [cell] = this.inView;
    return cell ? this.indexOf(cell) : -1;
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

  /** Another name of `spaceX`. */
  get columnGap(): number {
    return this._spaceX;
  }
  set columnGap(pixels: number) {
    this.spaceX = pixels;
  }

  get cellWidth(): number {
    return this.cellSize.width;
  }
  get cellHeight(): number {
    return this.cellSize.height;
  }

  // ---------------------------------------------------------------- scrolling

  get scrollValue(): number {
    return this.axis.value;
  }
  get maxScroll(): number {
    return this.axis.max;
  }

  scrollTo(value: number, animated = false): void {
    this.move(this.axis, value, animated);
  }

  /** The position as a value to keep: written back after a new listing, it restores the position. */
  get scrollBar(): number {
    return this.axis.value;
  }
  set scrollBar(kept: number) {
    this.scrollTo(kept);
  }

  /** Moves on by whole rows, or by columns in a list that scrolls sideways; below 0 backwards. */
  scrollBy(steps: number, animated = false): void {
    const from = Math.round(this.axis.target / this.step) * this.step;
    this.scrollTo(from + steps * this.step, animated);
  }

  /** Scrolls as little as needed to have a cell in view. */
  scrollToView(index: number, animated = false): void {
    const start = Math.floor(index / this.perLine) * this.step;
    const end = start + (this.sideways ? this.cellWidth : this.cellHeight);
    const { target } = this.axis;
    if (start < target) this.scrollTo(start, animated);
    else if (end > target + this.room) this.scrollTo(end - this.room, animated);
  }

  // ---------------------------------------------------------------- selection

  /** True: a click selects its cell. */
  get selectEnable(): boolean {
    return this._selectEnable;
  }
  set selectEnable(enable: boolean) {
    this._selectEnable = enable;
    for (const cell of [...this.rows, ...this.spare]) cell.handCursor = enable;
  }

  /** -1 for none, which nobody is told. Any other change runs `selectHandler` and then draws the cells again. */
  get selectedIndex(): number {
    return this._selectedIndex;
  }
  set selectedIndex(index: number) {
    this.select(index, index !== -1);
  }

  selectSilently(index: number): void {
    this.select(index, false);
  }

  clearSelection(): void {
    this.select(-1, false);
  }

  /** Marks a cell as selected, and brings it into view when asked. */
  addSelection(index: number, scrollIntoView = false): void {
    this.select(index, false);
    if (scrollIntoView) this.scrollToView(index);
  }

  /** A list in the cell of another one keeps its clicks when it selects. */
  override clicked(event: { stopPropagation(): void }): void {
    super.clicked(event);
    if (this.selects && isInCell(this)) event.stopPropagation();
  }

  private get selects(): boolean {
    return this._selectEnable || this.itemClick !== null;
  }

  private select(index: number, tell: boolean): void {
    if (index === this._selectedIndex) return;
    this._selectedIndex = index;
    const { selectHandler } = this;
    if (tell && selectHandler) guarded(() => selectHandler(index));
    if (this._itemRenderer) this.markSelected();
    else this.refresh();
  }

  private markSelected(): void {
    for (const cell of this.cells) mark(cell, this.indexOf(cell) === this._selectedIndex);
  }

  private choose(cell: C): void {
    const index = this.indexOf(cell);
    if (index === -1) return;
    if (this.selects) this.selectedIndex = index;
    if (!this.destroyed) this.clickHandler?.(index);
    if (!this.destroyed) this.itemClick?.(cell);
  }

  // ---------------------------------------------------------------- cells

  protected override get contentWidth(): number {
    return this._repeatX * (this.cellWidth + this._spaceX) - this._spaceX;
  }
  protected override get contentHeight(): number {
    return this._repeatY * (this.cellHeight + this._spaceY) - this._spaceY;
  }

  protected override sizeChanged(): void {
    this.redraw();
  }

  protected override scrolled(): void {
    const { first, count } = this.wanted();
    const shift = first - this.first;
    if (count !== this.rows.length || Math.abs(shift) >= count) {
      if (shift || count !== this.rows.length) this.fill(first, count);
      return;
    }
    this.first = first;
    // Cells that left the view at one end come back at the other, also in the order of drawing.
    for (let moved = 0; moved < shift; moved++) this.rows.push(this.content.addChild(this.rows.shift()!));
    for (let moved = 0; moved > shift; moved--) this.rows.unshift(this.content.addChildAt(this.rows.pop()!, 0));
    for (let place = Math.max(count - shift, 0); place < count; place++) this.bind(place);
    for (let place = 0; place < -shift; place++) this.bind(place);
  }

  private get sideways(): boolean {
    return this.hScroll !== 'off';
  }
  private get axis() {
    return this.sideways ? this.across : this.down;
  }
  /** Cells across the way that the list goes on. */
  private get perLine(): number {
    return this.sideways ? 1 : Math.max(this._repeatX, 1);
  }
  /** From one line to the next. */
  private get step(): number {
    const { width, height } = this.cellSize;
    return Math.max(this.sideways ? width + this._spaceX : height + this._spaceY, 1);
  }
  /** Length of the view. */
  private get room(): number {
    return this.sideways ? this.layoutWidth : this.layoutHeight;
  }

  private get inView(): C[] {
    const from = this.axis.value;
    const length = this.step - (this.sideways ? this._spaceX : this._spaceY);
    return this.rows.filter((_, place) => {
      const start = Math.floor((this.first + place) / this.perLine) * this.step;
      return this.indexAt(place) !== -1 && start + length > from && start < from + this.room;
    });
  }

  private get present(): C[] {
    return this.virtual ? this.inView : this.cells;
  }

  private redraw(): void {
    if (!this._itemRender || this.destroyed) return;
    const lines = Math.ceil(this._array.length / this.perLine);
    const { width, height } = this.cellSize;
    const along = this._loop && lines ? Number.POSITIVE_INFINITY : lines * this.step;
    const wide = this.sideways ? along - this._spaceX : this.perLine * (width + this._spaceX) - this._spaceX;
    const high = this.sideways ? height : along - this._spaceY;
    this.measure(wide, high);
    const { first, count } = this.wanted();
    this.fill(first, count);
  }

  /** Which places need cells: those in view and one line more, and at least as many as the repeats say. */
  private wanted(): { first: number; count: number } {
    const { length } = this._array;
    const { perLine, step } = this;
    const cell = step - (this.sideways ? this._spaceX : this._spaceY);
    const scrolls = this.axis.max > 0;
    const near = scrolls ? Math.ceil((this.room + cell) / step) : Math.floor((this.room + step - cell) / step);
    const all = this._itemRenderer !== null && !this.virtual;
    const lines = all ? length : Math.max(near, this.sideways ? this._repeatX : this._repeatY);
    const from = Math.floor((this.axis.value - cell) / step) + 1;
    if (this._loop) return { first: from, count: length && lines };
    const last = Math.ceil(length / perLine) - lines;
    return { first: Math.max(0, Math.min(from, last)) * perLine, count: Math.min(lines * perLine, length) };
  }

  private fill(first: number, count: number): void {
    this.first = first;
    while (this.rows.length > count) {
      const cell = this.rows.pop()!;
      cell.visible = false;
      this.spare.push(cell);
    }
    while (this.rows.length < count) this.rows.push(this.content.addChild(this.spare.pop() ?? this.make()));
    this.refresh();
  }

  /** The data that a cell in use shows; -1 beyond the end. */
  private indexAt(place: number): number {
    const { length } = this._array;
    const index = this.first + place;
    if (place < 0 || !length) return -1;
    if (this._loop) return ((index % length) + length) % length;
    return index < length ? index : -1;
  }

  private bind(place: number): void {
    const cell = this.rows[place]!;
    const index = this.indexAt(place);
    cell.visible = index !== -1;
    if (index === -1) return;
    const line = Math.floor((this.first + place) / this.perLine) * this.step;
    const beside = ((this.first + place) % this.perLine) * (this.cellWidth + this._spaceX);
    const [x, y] = this.sideways ? [line, 0] : [beside, line];
    cell.place(x + cell.pivotX * cell.scaleX, y + cell.pivotY * cell.scaleY);
    const { _renderHandler, _itemRenderer } = this;
    if (_itemRenderer) {
      mark(cell, index === this._selectedIndex);
      guarded(() => _itemRenderer(index, cell));
    } else if (_renderHandler) guarded(() => _renderHandler(cell, index));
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

  private make(): C {
    const cell = build(this._itemRender!);
    cell.solid = true;
    if (this._selectEnable) cell.handCursor = true;
    cell.rowClick = () => this.choose(cell);
    return cell;
  }
}

function build<C extends DisplayNode>(source: CellSource<C>): C {
  if (typeof source === 'string') {
    const Cell = getClass<C>(source);
    const cell = Cell ? construct(Cell) : createObjectFromUrl<C>(source);
    if (!cell) reportError(new Error(`No list cell is called ${source}`));
    return cell ?? (new DisplayNode() as C);
  }
  return produce(source);
}

/** Cells that can look selected do, without a word of their screen. */
function mark(cell: DisplayNode & { selected?: unknown }, selected: boolean): void {
  if (typeof cell.selected === 'boolean') cell.selected = selected;
}

function isInCell(list: DisplayNode): boolean {
  for (let node = list.parent; node; node = node.parent) if (node.rowClick) return true;
  return false;
}
