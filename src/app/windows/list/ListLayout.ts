/** Positions of the items in rows and columns, of which some are visible. */
import type { Rect } from '../../../engine/display/NodePlace';
import type { Window_Selectable } from './Window_Selectable';

export const ListLayout = {
  maxCols(): number {
    return 1;
  },

  maxItems(): number {
    return 0;
  },

  spacing(): number {
    return 12;
  },

  itemWidth(): number {
    const available = this.width - this.padding * 2 + this.spacing();
    return Math.floor(available / this.maxCols() - this.spacing());
  },

  itemHeight(): number {
    return this.lineHeight();
  },

  maxRows(): number {
    return Math.max(Math.ceil(this.maxItems() / this.maxCols()), 1);
  },

  maxPageRows(): number {
    return Math.floor((this.height - this.padding * 2) / this.itemHeight());
  },

  maxPageItems(): number {
    return this.maxPageRows() * this.maxCols();
  },

  isHorizontal(): boolean {
    return this.maxPageRows() === 1;
  },

  row(): number {
    return Math.floor(this.index() / this.maxCols());
  },

  topRow(): number {
    return Math.floor(this._scrollY / this.itemHeight());
  },

  bottomRow(): number {
    return Math.max(0, this.topRow() + this.maxPageRows() - 1);
  },

  maxTopRow(): number {
    return Math.max(0, this.maxRows() - this.maxPageRows());
  },

  topIndex(): number {
    return this.topRow() * this.maxCols();
  },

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
  },

  itemRectForText(index: number): Rect {
    const rect = this.itemRect(index);
    return { ...rect, x: rect.x + this.textPadding(), width: rect.width - this.textPadding() * 2 };
  },
} satisfies ThisType<Window_Selectable>;
