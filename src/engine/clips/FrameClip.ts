/** Shows one cell of a picture that is divided into equal cells, numbered from 0 row by row. */

import { renderer } from '../display/Renderer';
import type { Texture } from '../display/Texture';
import { loader } from '../loader/loader';
import { timer } from '../time/frames';
import { Image } from '../widgets/Image';

/** Results of `headroom`, by picture, columns and cell. */
const headrooms = new Map<string, number>();

export class FrameClip extends Image {
  /** Runs when a picture has loaded. */
  onLoad: (() => void) | null = null;
  private sheet: Texture | null = null;
  private cells = new Map<number, Texture>();
  private _address = '';
  private _index = 0;

  constructor(
    address = '',
    private columns = 1,
    private rows = 1,
    size: { width?: number; height?: number } = {},
  ) {
    super();
    this.setSize(size.width ?? null, size.height ?? null);
    this.address = address;
  }

  /** The old picture stays until the new one has loaded. */
  get address(): string {
    return this._address;
  }
  set address(address: string) {
    if (address === this._address) return;
    this._address = address;
    loader.withImage(address, (sheet) => {
      if (this._address !== address || this.destroyed) return;
      this.cut(sheet);
      if (sheet) this.onLoad?.();
    });
  }

  get index(): number {
    return this._index;
  }
  set index(index: number) {
    if (index === this._index) return;
    this._index = index;
    this.texture = this.cell(index);
  }

  get loaded(): boolean {
    return this.sheet !== null;
  }

  /** Changes the picture and the number of its cells. */
  setSheet(address: string, columns: number, rows: number): void {
    const changed = columns !== this.columns || rows !== this.rows;
    this.columns = columns;
    this.rows = rows;
    if (address !== this._address) this.address = address;
    else if (changed) this.cut(this.sheet);
  }

  /** Plays the cells `from` to `to`, each for `ms`, and repeats them while the clip has a parent. */
  play(from: number, to: number, ms: number): void {
    this.index = from;
    timer.loop(ms, this, this.step, from, to);
  }

  stop(): void {
    timer.clear(this, this.step);
  }

  /** Height of the empty area above the figure in a cell, measured in the middle third of its width. */
  headroom(index: number): number {
    const key = `${this._address}#${this.columns}#${index}`;
    const cell = this.cell(index);
    if (cell && !headrooms.has(key)) {
      headrooms.set(key, renderer.emptyTop(cell.part(cell.width / 3, 0, cell.width / 3, cell.height)));
    }
    return headrooms.get(key) ?? 0;
  }

  override destroy(withChildren = true): void {
    super.destroy(withChildren);
    this.sheet = null;
    this.cells.clear();
  }

  private step(from: number, to: number): void {
    if (!this.parent) return this.stop();
    this.index = this._index >= to ? from : this._index + 1;
  }

  private cut(sheet: Texture | null): void {
    this.sheet = sheet;
    this.cells = new Map();
    this.texture = this.cell(this._index);
  }

  private cell(index: number): Texture | null {
    const { sheet, columns, rows } = this;
    if (!sheet || !(index >= 0 && index < columns * rows)) return null;
    const cached = this.cells.get(index);
    if (cached) return cached;
    const width = sheet.width / columns;
    const height = sheet.height / rows;
    const texture = sheet.part((index % columns) * width, Math.floor(index / columns) * height, width, height);
    this.cells.set(index, texture);
    return texture;
  }
}
