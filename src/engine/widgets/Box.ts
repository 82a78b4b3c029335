/** Plain areas. A box holds children, a panel also clips them, a graph is a coloured rectangle that takes presses. */
import { DisplayNode } from '../display/DisplayNode';

export class Box extends DisplayNode {
  private paint: { fill: string | null; line: string | null; lineWidth: number } | null = null;

  /** Colour of the whole area, "#rrggbb" or "rgba(r,g,b,a)"; null for none. */
  get fill(): string | null {
    return this.paint?.fill ?? null;
  }
  set fill(fill: string | null) {
    this.cover(0, null, fill);
  }

  protected cover(lineWidth: number, line: string | null, fill: string | null): void {
    this.paint = { fill, line, lineWidth };
    this.sizeChanged();
  }

  protected override sizeChanged(): void {
    if (!this.paint) return;
    const { fill, line, lineWidth } = this.paint;
    // The outline is drawn inside the area.
    const size = [this.layoutWidth - lineWidth, this.layoutHeight - lineWidth] as const;
    this.graphics.clear().drawRect(lineWidth / 2, lineWidth / 2, ...size, fill, line, lineWidth);
  }
}

export class Panel extends Box {
  constructor() {
    super();
    this.clip = true;
  }

  override get fill(): string | null {
    return super.fill;
  }
  override set fill(fill: string | null) {
    super.fill = fill;
    this.solid = fill !== null;
  }
}

export class Graph extends Box {
  constructor() {
    super();
    this.solid = true;
  }

  /** Fills the area, and draws it again whenever its size changes. */
  drawRect(lineWidth: number, lineColor: string | null, fillColor: string | null): this {
    this.cover(lineWidth, lineColor, fillColor);
    return this;
  }
}
