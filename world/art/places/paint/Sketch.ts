/**
 * A drawing made of flat parts: first the outline around all of them in ink, then each part with its shades and a thin
 * line of its own colour. So a tree or a jar looks like one body, however many parts it has.
 */
import { DOMMatrix, Path2D } from '@napi-rs/canvas';
import { ink, mix, outline } from './colors';
import { asPath, type Outline, type Pen } from './paths';

interface Stroke {
  path: Path2D;
  color: string;
  /** Width of a line; left out for a filled shape. */
  width?: number;
}

interface Part extends Stroke {
  inside: Stroke[];
  /** Width of the part's own line. */
  edge: number | undefined;
  outlined: boolean;
}

interface PartOptions {
  edge?: number;
  outlined?: boolean;
}

interface Look {
  /** Width of the outline around the whole drawing. */
  outer?: number;
  color?: string;
  /** Width of the lines between the parts. */
  inner?: number;
}

export class Sketch {
  private readonly parts: Part[] = [];
  private readonly stack: DOMMatrix[] = [];
  private matrix = new DOMMatrix();

  constructor(x = 0, y = 0, scale = 1, scaleY = scale) {
    this.matrix = new DOMMatrix().translate(x, y).scale(scale, scaleY);
  }

  /** Runs `draw` with the origin at x, y, turned by `angle` degrees and stretched. */
  at(x: number, y: number, angle: number, draw: () => void, scaleX = 1, scaleY = Math.abs(scaleX)): this {
    this.stack.push(this.matrix);
    this.matrix = this.matrix.translate(x, y).rotate(angle).scale(scaleX, scaleY);
    draw();
    this.matrix = this.stack.pop()!;
    return this;
  }

  /** Runs `draw` for the left side, then mirrored for the right. */
  both(draw: (side: 1 | -1) => void): this {
    draw(1);
    return this.at(0, 0, 0, () => draw(-1), -1);
  }

  part(shape: Outline, color: string, { edge, outlined = true }: PartOptions = {}): this {
    this.parts.push({ path: this.moved(asPath(shape)), color, inside: [], edge, outlined });
    return this;
  }

  /** Adds a line that counts as a part: a branch, a cord, a pole. */
  rod(points: Outline, color: string, width: number): this {
    this.parts.push({ path: this.open(points), color, width, inside: [], edge: 0, outlined: true });
    return this;
  }

  /** Adds a tone that shows only inside the last part. */
  tone(shape: Outline, color: string): this {
    this.parts.at(-1)!.inside.push({ path: this.moved(asPath(shape)), color });
    return this;
  }

  /** Adds a line that shows only inside the last part. */
  crease(points: Outline, color: string, width = 1.2): this {
    this.parts.at(-1)!.inside.push({ path: this.open(points), color, width });
    return this;
  }

  draw(pen: Pen, { outer = 2, color = outline, inner = 1 }: Look = {}): void {
    pen.lineJoin = 'round';
    pen.lineCap = 'round';
    if (outer)
      for (const part of this.parts)
        if (part.outlined) apply(pen, { path: part.path, color, width: (part.width ?? 0) + 2 * outer });
    for (const part of this.parts) {
      apply(pen, part);
      if (part.inside.length) {
        pen.save();
        pen.clip(part.path);
        for (const mark of part.inside) apply(pen, mark);
        pen.restore();
      }
      const width = part.edge ?? inner;
      if (width) apply(pen, { path: part.path, color: mix(part.color, ink, 0.72), width });
    }
  }

  private open(points: Outline): Path2D {
    return this.moved(asPath(points, true));
  }

  private moved(path: Path2D): Path2D {
    const moved = new Path2D();
    moved.addPath(path, this.matrix);
    return moved;
  }
}

function apply(pen: Pen, { path, color, width }: Stroke): void {
  if (width === undefined) {
    pen.fillStyle = color;
    pen.fill(path);
    return;
  }
  pen.strokeStyle = color;
  pen.lineWidth = width;
  pen.stroke(path);
}
