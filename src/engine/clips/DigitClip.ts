/** Text drawn with the cells of a picture, one cell for each character: damage numbers and the like. */
import { DisplayNode } from '../display/DisplayNode';
import type { Texture } from '../display/Texture';
import { loader } from '../loader/loader';

export class DigitClip extends DisplayNode {
  private sheet: Texture | null = null;
  private _address = '';
  private _value = '';

  constructor(
    address = '',
    private _cells = '0123456789',
    value: string | number = '',
  ) {
    super();
    this._value = String(value);
    this.address = address;
  }

  get address(): string {
    return this._address;
  }
  set address(address: string) {
    if (address === this._address) return;
    this._address = address;
    // Otherwise digits of the old picture would show until the new one has loaded.
    this.sheet = null;
    this.draw();
    loader.withImage(address, (sheet) => {
      if (this._address !== address || this.destroyed) return;
      this.sheet = sheet;
      this.draw();
    });
  }

  /** The characters in the order of their cells in the picture. */
  get cells(): string {
    return this._cells;
  }
  set cells(cells: string) {
    if (cells === this._cells) return;
    this._cells = cells;
    this.draw();
  }

  /** Characters without a cell are left out. */
  get value(): string {
    return this._value;
  }
  set value(value: string | number) {
    if (String(value) === this._value) return;
    this._value = String(value);
    this.draw();
  }

  protected override get contentWidth(): number {
    return this.shownCells.length * this.cellWidth;
  }
  protected override get contentHeight(): number {
    return this.sheet?.height ?? 0;
  }

  private get cellWidth(): number {
    return (this.sheet?.width ?? 0) / Math.max(this._cells.length, 1);
  }

  /** Cell number of each character. */
  private get shownCells(): number[] {
    return [...this._value].map((character) => this._cells.indexOf(character)).filter((cell) => cell >= 0);
  }

  private draw(): void {
    const { sheet, cellWidth } = this;
    this.graphics.clear();
    this.shownCells.forEach((cell, index) => {
      if (sheet) this.graphics.drawImage(sheet.part(cell * cellWidth, 0, cellWidth, sheet.height), index * cellWidth);
    });
    this.resized();
  }
}
