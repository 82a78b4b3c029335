/** The brush for portraits: a pen that knows the person's colours and keeps the light on the left. */
import { Path2D } from '@napi-rs/canvas';
import { mix } from '../../../../src/engine/theme/mix';
import { theme } from '../../../../src/engine/theme/theme';
import type { Pen } from '../../canvas';
import type { ColorName, Palette } from '../looks/palette';

const { paper, ink, lacquerLight } = theme.color;

/** A colour by name; each + makes it lighter, each - darker. */
export type Tint = ColorName | `${ColorName}${'+' | '++' | '-' | '--'}`;

/** Place of a group: its origin, its scale, and its turn in degrees. */
export type MarkPlace = readonly [x: number, y: number, scale?: number, angle?: number];

const outlines = new Map<string, Path2D>();

/** The outline of an SVG path. Parts are painted again and again, so each path is read only once. */
export function outlineOf(path: string): Path2D {
  let outline = outlines.get(path);
  if (!outline) {
    outline = new Path2D(path);
    outlines.set(path, outline);
  }
  return outline;
}

export class Brush {
  /** -1 while a mirrored part is painted, else 1. */
  private side = 1;

  constructor(
    readonly pen: Pen,
    private readonly palette: Palette,
    /** True when cloth shows its woven pattern. */
    readonly brocade: boolean,
  ) {
    pen.lineJoin = 'round';
    pen.lineCap = 'round';
  }

  color(tint: Tint): string {
    const name = tint.replace(/[+-]+$/, '') as ColorName;
    const [shade, share] = name === 'skin' ? [lacquerLight, 0.24] : [ink, 0.3];
    let color: string = this.palette[name];
    for (const sign of tint.slice(name.length))
      color = sign === '+' ? mix(color, paper, 0.3) : mix(color, shade, share);
    return color;
  }

  fill(path: string, tint: Tint, alpha = 1): void {
    this.pen.globalAlpha = alpha;
    this.pen.fillStyle = this.color(tint);
    this.pen.fill(outlineOf(path));
    this.pen.globalAlpha = 1;
  }

  stroke(path: string, tint: Tint, width: number, alpha = 1, dashes: readonly number[] = []): void {
    const { pen } = this;
    pen.globalAlpha = alpha;
    pen.strokeStyle = this.color(tint);
    pen.lineWidth = width;
    pen.setLineDash([...dashes]);
    pen.stroke(outlineOf(path));
    pen.setLineDash([]);
    pen.globalAlpha = 1;
  }

  /** Runs `paint` with everything outside the path cut away. */
  within(path: string, paint: () => void): void {
    this.pen.save();
    this.pen.clip(outlineOf(path));
    paint();
    this.pen.restore();
  }

  /** A shape in shade with its lit face moved towards the light. */
  shaded(path: string, tint: Tint, [x, y]: readonly [number, number]): void {
    this.fill(path, `${tint}-` as Tint);
    this.within(path, () => {
      this.pen.translate(x * this.side, y);
      this.fill(path, tint);
    });
  }

  placed([x, y, scale = 1, angle = 0]: MarkPlace, paint: () => void, mirrored = false): void {
    const { pen, side } = this;
    pen.save();
    pen.translate(x, y);
    pen.rotate((angle * Math.PI) / 180);
    pen.scale(mirrored ? -scale : scale, scale);
    if (mirrored) this.side = -side;
    paint();
    this.side = side;
    pen.restore();
  }
}
