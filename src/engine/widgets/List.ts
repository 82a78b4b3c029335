/** The list of all screens: cells with data, of which one may be selected. */
import type { DisplayNode } from '../display/DisplayNode';
import { guarded } from '../host/report';
import type { PressEvent } from '../input/PressEvent';
import { CellGrid, type CellSource } from './CellGrid';

export type { CellSource } from './CellGrid';

type RenderHandler<C> = (cell: C, index: number) => void;
type ItemRenderer<C> = (index: number, item: C) => void;

export class List<C extends DisplayNode = DisplayNode> extends CellGrid<C> {
  /** Runs when the selected index has changed to another cell, also by code. */
  selectHandler: ((index: number) => void) | null = null;
  /** Runs at every click on a cell, also on the selected one. */
  clickHandler: ((index: number) => void) | null = null;
  /** Like `clickHandler`, for the newer screens, which are given the cell itself. Their lists always select. */
  itemClick: ((item: C) => void) | null = null;

  private _renderHandler: RenderHandler<C> | null = null;
  private _itemRenderer: ItemRenderer<C> | null = null;
  private _selectEnable = false;
  private _selectedIndex = -1;
  private virtual = false;

  /** Fills a cell with the data of an index. */
  get renderHandler(): RenderHandler<C> | null {
    return this._renderHandler;
  }
  set renderHandler(handler: RenderHandler<C> | null) {
    this._renderHandler = handler;
    this.redraw();
  }

  // ---------------------------------------------------------------- selection

  /** True: a click selects its cell. */
  get selectEnable(): boolean {
    return this._selectEnable;
  }
  set selectEnable(enable: boolean) {
    this._selectEnable = enable;
    this.content.handCursor = enable;
  }

  /**
   * -1 for none. Clearing the selection is told to nobody; any other change runs `selectHandler` and draws the cells
   * again.
   */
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
  override clicked(event: PressEvent): void {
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
    if (this._itemRenderer) for (const cell of this.cells) this.mark(cell, this.indexOf(cell));
    else this.refresh();
  }

  /** Marks the row as selected, if its class can look selected: the newer screens expect that of their lists. */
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

  /** The position as a value to keep: written back after a new listing, it restores the position. */
  get scrollBar(): number {
    return this.axis.value;
  }
  set scrollBar(kept: number) {
    this.scrollTo(kept);
  }

  /** Glides on by whole rows, or by columns in a list that scrolls sideways; below 0 backwards. */
  scrollBy(steps: number): void {
    const from = Math.round(this.axis.target / this.step);
    this.scrollTo((from + steps) * this.step, true);
  }

  /** Scrolls as little as needed to have a cell in view. */
  scrollToView(index: number): void {
    const start = this.lead + Math.floor(index / this.perLine) * this.step;
    const end = start + this.cellLength;
    if (start < this.axis.target) this.scrollTo(start);
    else if (end > this.axis.target + this.room) this.scrollTo(end - this.room);
  }

  // ---------------------------------------------------------------- the names of the newer screens

  /** Number of the cells, where the data lie elsewhere. */
  get numItems(): number {
    return this.array.length;
  }
  set numItems(count: number) {
    this.array = Array.from({ length: count });
  }

  /** Does the same as `renderHandler`, which takes the arguments in another order. */
  get itemRenderer(): ItemRenderer<C> | null {
    return this._itemRenderer;
  }
  set itemRenderer(renderer: ItemRenderer<C> | null) {
    this._itemRenderer = renderer;
    this.redraw();
  }

  /** Another name of `itemRender`. */
  get defaultItem(): CellSource<C> | null {
    return this.itemRender;
  }
  set defaultItem(source: CellSource<C> | null) {
    this.itemRender = source;
  }

  /** Another name of `spaceX`. */
  get columnGap(): number {
    return this.spaceX;
  }
  set columnGap(pixels: number) {
    this.spaceX = pixels;
  }

  /** Builds only the rows near the view of a list with an `itemRenderer`; without it all of them stand ready. */
  setVirtual(): this {
    this.virtual = true;
    this.redraw();
    return this;
  }

  /** In a virtual list these two know only the cells in view. */
  override get numChildren(): number {
    return this.present.length;
  }
  override getChildAt(index: number): C | undefined {
    return this.present[index];
  }

  /** Index of the first cell in view, -1 in an empty list. */
  getFirstInView(): number {
    const [cell] = this.cellsInView;
    return cell ? this.indexOf(cell) : -1;
  }

  private get present(): C[] {
    return this.virtual ? this.cellsInView : this.cells;
  }

  // ---------------------------------------------------------------- what the cells ask for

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
