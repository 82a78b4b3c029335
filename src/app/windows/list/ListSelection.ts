/** Keeps the selected item of a list, and scrolls to make it visible. */
import type { Window_Selectable } from './Window_Selectable';

/** Window that describes the selected item. */
export interface HelpWindow {
  clear(): void;
  setItem(item: unknown): void;
  show(): void;
  hide(): void;
}

export const ListSelection = {
  index(): number {
    return this._index;
  },

  cursorFixed(): boolean {
    return this._cursorFixed;
  },

  setCursorFixed(fixed: boolean): void {
    this._cursorFixed = fixed;
  },

  cursorAll(): boolean {
    return this._cursorAll;
  },

  setCursorAll(all: boolean): void {
    this._cursorAll = all;
  },

  select(index: number): void {
    this._index = index;
    this._stayCount = 0;
    this.ensureCursorVisible();
    this.updateCursor();
    this.callUpdateHelp();
    this.placeMarkers();
  },

  deselect(): void {
    this.select(-1);
  },

  reselect(): void {
    this.select(this._index);
  },

  setTopRow(row: number): void {
    const scrollY = row.clamp(0, this.maxTopRow()) * this.itemHeight();
    if (scrollY === this._scrollY) return;
    this._scrollY = scrollY;
    this.refresh();
    this.updateCursor();
    this.placeMarkers();
  },

  setBottomRow(row: number): void {
    this.setTopRow(row - (this.maxPageRows() - 1));
  },

  resetScroll(): void {
    this.setTopRow(0);
  },

  scrollDown(): void {
    if (this.topRow() + 1 < this.maxRows()) this.setTopRow(this.topRow() + 1);
  },

  scrollUp(): void {
    if (this.topRow() > 0) this.setTopRow(this.topRow() - 1);
  },

  cursorDown(wrap = false): void {
    moveBy(this, this.maxCols(), this._index < this.maxItems() - this.maxCols() || (wrap && this.maxCols() === 1));
  },

  cursorUp(wrap = false): void {
    moveBy(this, -this.maxCols(), this._index >= this.maxCols() || (wrap && this.maxCols() === 1));
  },

  cursorRight(wrap = false): void {
    const canMove = this._index < this.maxItems() - 1 || (wrap && this.isHorizontal());
    moveBy(this, 1, this.maxCols() >= 2 && canMove);
  },

  cursorLeft(wrap = false): void {
    moveBy(this, -1, this.maxCols() >= 2 && (this._index > 0 || (wrap && this.isHorizontal())));
  },

  cursorPagedown(): void {
    if (this.topRow() + this.maxPageRows() >= this.maxRows()) return;
    this.setTopRow(this.topRow() + this.maxPageRows());
    this.select(Math.min(this._index + this.maxPageItems(), this.maxItems() - 1));
  },

  cursorPageup(): void {
    if (this.topRow() <= 0) return;
    this.setTopRow(this.topRow() - this.maxPageRows());
    this.select(Math.max(this._index - this.maxPageItems(), 0));
  },

  updateArrows(): void {
    this.downArrowVisible = this.maxTopRow() > 0 && this.topRow() < this.maxTopRow();
    this.upArrowVisible = this.topRow() > 0;
  },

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
  },

  isCursorVisible(): boolean {
    return this.row() >= this.topRow() && this.row() <= this.bottomRow();
  },

  ensureCursorVisible(): void {
    if (this.row() < this.topRow()) this.setTopRow(this.row());
    else if (this.row() > this.bottomRow()) this.setBottomRow(this.row());
  },

  setHelpWindow(helpWindow: HelpWindow): void {
    this._helpWindow = helpWindow;
    this.callUpdateHelp();
  },

  showHelpWindow(): void {
    this._helpWindow?.show();
  },

  hideHelpWindow(): void {
    this._helpWindow?.hide();
  },

  callUpdateHelp(): void {
    if (this.active && this._helpWindow) this.updateHelp();
  },

  updateHelp(): void {
    this._helpWindow?.clear();
  },

  setHelpWindowItem(item: unknown): void {
    this._helpWindow?.setItem(item);
  },
} satisfies ThisType<Window_Selectable>;

function moveBy(window: Window_Selectable, steps: number, allowed: boolean): void {
  if (allowed && window.maxItems()) window.select((window._index + steps).mod(window.maxItems()));
}
