/** The list widget of all screens: scrolling cells, of which one can be selected. */
import type { DisplayNode } from '../display/DisplayNode';
import { guarded } from '../host/report';
import type { PressEvent } from '../input/PressEvent';
import { CellGrid, type CellSource } from './CellGrid';

export type { CellSource } from './CellGrid';

type RenderHandler<C> = (cell: C, index: number) => void;
type ItemRenderer<C> = (index: number, item: C) => void;

export class List<C extends DisplayNode = DisplayNode> extends CellGrid<C> {
  /** Runs when another index was selected, by the player or by code. */
  selectHandler: ((index: number) => void) | null = null;
  /** Runs at every click on a cell, even on the selected one. */
  clickHandler: ((index: number) => void) | null = null;
  /** Like `clickHandler`, but gets the cell. Setting it also lets the player select cells. */
  itemClick: ((item: C) => void) | null = null;

  private _renderHandler: RenderHandler<C> | null = null;
  private _itemRenderer: ItemRenderer<C> | null = null;
  private _selectEnable = false;
  private _selectedIndex = -1;
  private virtual = false;

  /** Draws the data of an index in a cell. */
  get renderHandler(): RenderHandler<C> | null {
    return this._renderHandler;
  }
  set renderHandler(handler: RenderHandler<C> | null) {
    this._renderHandler = handler;
    this.redraw();
  }

  // ---------------------------------------------------------------- selection

  /** True: a click selects the cell. */
  get selectEnable(): boolean {
    return this._selectEnable;
  }
  set selectEnable(enable: boolean) {
    this._selectEnable = enable;
    this.content.handCursor = enable;
  }

  /** Index of the selected cell, or -1. Any change except to -1 runs `selectHandler`. */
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

  /** Selects a cell without running `selectHandler`. */
  addSelection(index: number, scrollIntoView = false): void {
    this.select(index, false);
    if (scrollIntoView) this.scrollToView(index);
  }

  /** In a list inside another list's cell, a click that selects must not reach the outer list. */
  override clicked(event: PressEvent): void {
    super.clicked(event);
    if (this.selects && isInCell(this)) event.stopPropagation();
  }

  private get selects(): boolean {
    return this._selectEnable || this.itemClick !== null;
  }

  private select(index: number, notify: boolean): void {
    if (index === this._selectedIndex) return;
    this._selectedIndex = index;
    const { selectHandler } = this;
    if (notify && selectHandler) guarded(() => selectHandler(index));
    if (this._itemRenderer) for (const cell of this.cells) this.mark(cell, this.indexOf(cell));
    else this.refresh();
  }

  /** Updates the `selected` property of a cell, if its class has one. The newer screens rely on that. */
  private mark(cell: C & { selected?: unknown }, index: number): void {
    if (typeof cell.selected === 'boolean') cell.selected = index === this._selectedIndex;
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

  /** Scroll position. Written back after the list was filled again, it restores the position. */
  get scrollBar(): number {
    return this.axis.value;
  }
  set scrollBar(position: number) {
    this.scrollTo(position);
  }

  /** Scrolls smoothly by a number of rows, or columns in a list that scrolls sideways. Negative numbers scroll back. */
  scrollBy(steps: number): void {
    const from = Math.round(this.axis.target / this.step);
    this.scrollTo((from + steps) * this.step, true);
  }

  /** Scrolls just far enough to show the whole cell. */
  scrollToView(index: number): void {
    const start = this.lead + Math.floor(index / this.perLine) * this.step;
    const end = start + this.cellLength;
    if (start < this.axis.target) this.scrollTo(start);
    else if (end > this.axis.target + this.room) this.scrollTo(end - this.room);
  }

  // ---------------------------------------------------------------- names that the newer screens use

  /** Number of cells, for lists that draw without `array`. */
  get numItems(): number {
    return this.array.length;
  }
  set numItems(count: number) {
    this.array = Array.from({ length: count });
  }

  /** Like `renderHandler`, with the arguments in another order. */
  get itemRenderer(): ItemRenderer<C> | null {
    return this._itemRenderer;
  }
  set itemRenderer(renderer: ItemRenderer<C> | null) {
    this._itemRenderer = renderer;
    this.redraw();
  }

  /** Other name of `itemRender`. */
  get defaultItem(): CellSource<C> | null {
    return this.itemRender;
  }
  set defaultItem(source: CellSource<C> | null) {
    this.itemRender = source;
  }

  /** Other name of `spaceX`. */
  get columnGap(): number {
    return this.spaceX;
  }
  set columnGap(pixels: number) {
    this.spaceX = pixels;
  }

  /** Keeps only the cells near the view. Without this call, a list with an `itemRenderer` keeps all of them. */
  setVirtual(): this {
    this.virtual = true;
    this.redraw();
    return this;
  }

  /** After `setVirtual`, `numChildren` and `getChildAt` count only the cells in view. */
  override get numChildren(): number {
    return this.countedCells.length;
  }
  override getChildAt(index: number): C | undefined {
    return this.countedCells[index];
  }

  /** Index of the first cell in view, -1 in an empty list. */
  getFirstInView(): number {
    const [cell] = this.cellsInView;
    return cell ? this.indexOf(cell) : -1;
  }

  private get countedCells(): C[] {
    return this.virtual ? this.cellsInView : this.cells;
  }

  // ---------------------------------------------------------------- what CellGrid calls

  protected override dataChanged(): void {
    if (this._selectedIndex >= this.array.length) this._selectedIndex = -1;
  }

  protected override get buildsAll(): boolean {
    return this._itemRenderer !== null && !this.virtual;
  }

  protected override render(cell: C, index: number): void {
    if (this._itemRenderer) {
      this.mark(cell, index);
      this._itemRenderer(index, cell);
    } else this._renderHandler?.(cell, index);
  }

  protected override choose(cell: C, index: number): void {
    if (this.selects) this.selectedIndex = index;
    if (!this.destroyed) this.clickHandler?.(index);
    if (!this.destroyed) this.itemClick?.(cell);
  }
}

function isInCell(list: DisplayNode): boolean {
  for (let node = list.parent; node; node = node.parent) if (node.rowClick) return true;
  return false;
}
