/** Lays items out in rows and columns: one is current, and the rows scroll so that it shows. */

import { DisplayNode, type Rect } from '../../engine/display/DisplayNode';
import { part } from '../../engine/theme/pictures';
import { timer } from '../../engine/time/frames';
import type { Image } from '../../engine/widgets/Image';
import { Window_Base } from './Window_Base';

/** Shows the description of the current item. */
export interface HelpWindow {
  clear(): void;
  setItem(item: unknown): void;
  show(): void;
  hide(): void;
}

/** Markers reach over their items at the sides, and leave a thin gap to the next one. */
const MARKER = { over: 5, gap: 4 };
const [FREE, CHOSEN] = [0, 1];
const PULSE = { frames: 2, step: 0.01, brightest: 0.5 };

export class Window_List extends Window_Base {
  _index = -1;
  _cursorFixed = false;
  _cursorAll = false;
  _stayCount = 0;
  _helpWindow: HelpWindow | null = null;
  _scrollX = 0;
  _scrollY = 0;
  _selectState: Image | null = null;
  _noSelectStates: Image[] = [];
  _alphaFlag = true;
  /** Texts and pictures of the items, beside what is drawn on the contents. */
  protected readonly rows = this._windowContentsSprite.addChild(new DisplayNode());

  override init(): this {
    super.init();
    this._index = -1;
    this._cursorFixed = false;
    this._cursorAll = false;
    this._stayCount = 0;
    this._helpWindow = null;
    this._scrollX = 0;
    this._scrollY = 0;
    this.initSelectState();
    return this;
  }

  // ---------------------------------------------------------------- geometry

  index(): number {
    return this._index;
  }
  cursorFixed(): boolean {
    return this._cursorFixed;
  }
  setCursorFixed(fixed: boolean): void {
    this._cursorFixed = fixed;
  }
  cursorAll(): boolean {
    return this._cursorAll;
  }
  setCursorAll(all: boolean): void {
    this._cursorAll = all;
  }

  maxCols(): number {
    return 1;
  }
  maxItems(): number {
    return 0;
  }
  spacing(): number {
    return 12;
  }
  itemWidth(): number {
    const room = this.width - this.padding * 2 + this.spacing();
    return Math.floor(room / this.maxCols() - this.spacing());
  }
  itemHeight(): number {
    return this.lineHeight();
  }
  maxRows(): number {
    return Math.max(Math.ceil(this.maxItems() / this.maxCols()), 1);
  }
  maxPageRows(): number {
    return Math.floor((this.height - this.padding * 2) / this.itemHeight());
  }
  maxPageItems(): number {
    return this.maxPageRows() * this.maxCols();
  }
  isHorizontal(): boolean {
    return this.maxPageRows() === 1;
  }
  row(): number {
    return Math.floor(this.index() / this.maxCols());
  }
  topRow(): number {
    return Math.floor(this._scrollY / this.itemHeight());
  }
  bottomRow(): number {
    return Math.max(0, this.topRow() + this.maxPageRows() - 1);
  }
  maxTopRow(): number {
    return Math.max(0, this.maxRows() - this.maxPageRows());
  }
  topIndex(): number {
    return this.topRow() * this.maxCols();
  }

  itemRect(index: number): Rect {
    const columns = this.maxCols();
    const width = this.itemWidth();
    const height = this.itemHeight();
    return {
      x: (index % columns) * (width + this.spacing()) - this._scrollX,
      y: Math.floor(index / columns) * height - this._scrollY,
      width,
      height,
    };
  }
  itemRectForText(index: number): Rect {
    const rect = this.itemRect(index);
    return { ...rect, x: rect.x + this.textPadding(), width: rect.width - this.textPadding() * 2 };
  }

  // ---------------------------------------------------------------- selection and scrolling

  select(index: number): void {
    this._index = index;
    this._stayCount = 0;
    this.ensureCursorVisible();
    this.updateCursor();
    this.callUpdateHelp();
    this.placeMarkers();
  }
  deselect(): void {
    this.select(-1);
  }
  reselect(): void {
    this.select(this._index);
  }

  override activate(): void {
    super.activate();
    this.reselect();
    timer.frameLoop(PULSE.frames, this, this.rotateFunc);
  }
  override deactivate(): void {
    super.deactivate();
    this.reselect();
    timer.clear(this, this.rotateFunc);
  }

  setTopRow(row: number): void {
    const scrollY = row.clamp(0, this.maxTopRow()) * this.itemHeight();
    if (scrollY === this._scrollY) return;
    this._scrollY = scrollY;
    this.refresh();
    this.updateCursor();
    this.placeMarkers();
  }
  setBottomRow(row: number): void {
    this.setTopRow(row - (this.maxPageRows() - 1));
  }
  resetScroll(): void {
    this.setTopRow(0);
  }
  scrollDown(): void {
    if (this.topRow() + 1 < this.maxRows()) this.setTopRow(this.topRow() + 1);
  }
  scrollUp(): void {
    if (this.topRow() > 0) this.setTopRow(this.topRow() - 1);
  }

  cursorDown(wrap = false): void {
    this.moveBy(this.maxCols(), this._index < this.maxItems() - this.maxCols() || (wrap && this.maxCols() === 1));
  }
  cursorUp(wrap = false): void {
    this.moveBy(-this.maxCols(), this._index >= this.maxCols() || (wrap && this.maxCols() === 1));
  }
  cursorRight(wrap = false): void {
    const free = this._index < this.maxItems() - 1 || (wrap && this.isHorizontal());
    this.moveBy(1, this.maxCols() >= 2 && free);
  }
  cursorLeft(wrap = false): void {
    this.moveBy(-1, this.maxCols() >= 2 && (this._index > 0 || (wrap && this.isHorizontal())));
  }
  cursorPagedown(): void {
    if (this.topRow() + this.maxPageRows() >= this.maxRows()) return;
    this.setTopRow(this.topRow() + this.maxPageRows());
    this.select(Math.min(this._index + this.maxPageItems(), this.maxItems() - 1));
  }
  cursorPageup(): void {
    if (this.topRow() <= 0) return;
    this.setTopRow(this.topRow() - this.maxPageRows());
    this.select(Math.max(this._index - this.maxPageItems(), 0));
  }

  private moveBy(steps: number, allowed: boolean): void {
    if (allowed && this.maxItems()) this.select((this._index + steps).mod(this.maxItems()));
  }

  updateArrows(): void {
    this.downArrowVisible = this.maxTopRow() > 0 && this.topRow() < this.maxTopRow();
    this.upArrowVisible = this.topRow() > 0;
  }

  updateCursor(): void {
    if (this._cursorAll) {
      this.setCursorRect(0, 0, this.contentsWidth(), this.maxRows() * this.itemHeight());
      this.setTopRow(0);
      return;
    }
    const { x, y, width, height } = this.isCursorVisible()
      ? this.itemRect(this._index)
      : { x: 0, y: 0, width: 0, height: 0 };
    this.setCursorRect(x, y, width, height);
  }
  isCursorVisible(): boolean {
    return this.row() >= this.topRow() && this.row() <= this.bottomRow();
  }
  ensureCursorVisible(): void {
    if (this.row() < this.topRow()) this.setTopRow(this.row());
    else if (this.row() > this.bottomRow()) this.setBottomRow(this.row());
  }

  setHelpWindow(helpWindow: HelpWindow): void {
    this._helpWindow = helpWindow;
    this.callUpdateHelp();
  }
  showHelpWindow(): void {
    this._helpWindow?.show();
  }
  hideHelpWindow(): void {
    this._helpWindow?.hide();
  }
  callUpdateHelp(): void {
    if (this.active && this._helpWindow) this.updateHelp();
  }
  updateHelp(): void {
    this._helpWindow?.clear();
  }
  setHelpWindowItem(item: unknown): void {
    this._helpWindow?.setItem(item);
  }

  // ---------------------------------------------------------------- drawing

  drawAllItems(): void {
    const first = this.topIndex();
    const end = Math.min(first + this.maxPageItems(), this.maxItems());
    for (let index = first; index < end; index++) this.drawItem(index);
  }
  drawItem(_index: number): void {}
  clearItem(_index: number): void {
    this.refresh();
  }
  redrawItem(index: number): void {
    if (index >= 0) this.clearItem(index);
  }
  redrawCurrentItem(): void {
    this.redrawItem(this._index);
  }
  refresh(): void {
    this._windowContentsSprite.graphics.clear();
    this.rows.destroyChildren();
    this.drawAllItems();
  }

  /** The marker of the current item. */
  initSelectState(): void {
    this._selectState ??= part('row', CHOSEN).at({ alpha: 0 });
  }

  /** One marker for each item, the current one above them all, and the texts above that. */
  CreateNoSelectState(): void {
    while (this._noSelectStates.length < this.maxItems()) {
      this._noSelectStates.push(this.addUnderContents(part('row', FREE).at({ alpha: PULSE.brightest })));
    }
    for (const spare of this._noSelectStates.splice(this.maxItems())) spare.destroy();
    if (this._selectState) this.addUnderContents(this._selectState);
  }

  private addUnderContents(marker: Image): Image {
    marker.removeSelf();
    return this.addChildAt(marker, this.getChildIndex(this._windowContentsSprite));
  }

  /** The current item's marker grows brighter and fades. */
  rotateFunc(): void {
    const state = this._selectState;
    if (!state) return;
    state.alpha += this._alphaFlag ? -PULSE.step : PULSE.step;
    if (this._alphaFlag ? state.alpha <= 0 : state.alpha >= PULSE.brightest) this._alphaFlag = !this._alphaFlag;
  }

  private placeMarkers(): void {
    this._noSelectStates.forEach((marker, index) => {
      marker.state = index === this._index ? CHOSEN : FREE;
      this.placeMarker(marker, index);
    });
    if (this._selectState) this.placeMarker(this._selectState, this._index);
  }

  private placeMarker(marker: Image, index: number): void {
    const { x, y, width, height } = this.itemRect(index);
    marker.setSize(width + MARKER.over * 2, height - MARKER.gap);
    marker.place(x + this.padding - MARKER.over, y + this.padding + MARKER.gap / 2);
    marker.visible = index >= this.topIndex() && index < this.topIndex() + this.maxPageItems();
  }
}
