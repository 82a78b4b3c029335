/** Shapes, pictures and texts that a node draws beneath its children: append to it, or clear it and draw again. */
import type { Texture } from './Texture';

export type DrawCommand =
  | { kind: 'rect'; x: number; y: number; width: number; height: number; radius: number; paint: Paint }
  | { kind: 'circle'; x: number; y: number; radius: number; paint: Paint }
  | { kind: 'path'; points: readonly number[]; closed: boolean; paint: Paint }
  | { kind: 'image'; texture: Texture; x: number; y: number; width: number; height: number }
  | { kind: 'pattern'; texture: Texture; x: number; y: number; width: number; height: number; radius: number }
  | { kind: 'gradient'; x: number; y: number; width: number; height: number; colors: readonly string[]; down: boolean }
  | {
      kind: 'text';
      text: string;
      x: number;
      y: number;
      font: string;
      color: string;
      align: 'left' | 'center' | 'right';
    };

export interface Paint {
  fill: string | null;
  line: string | null;
  lineWidth: number;
}

export class DrawList {
  readonly commands: DrawCommand[] = [];
  /** Functions that run after every change; the renderer adds its own here. */
  readonly watchers = new Set<() => void>();

  clear(): this {
    if (this.commands.length === 0) return this;
    this.commands.length = 0;
    return this.changed();
  }

  drawRect(
    x: number,
    y: number,
    width: number,
    height: number,
    fill: string | null,
    line: string | null = null,
    lineWidth = 1,
  ): this {
    return this.drawRoundRect(x, y, width, height, 0, fill, line, lineWidth);
  }

  drawRoundRect(
    x: number,
    y: number,
    width: number,
    height: number,
    radius: number,
    fill: string | null,
    line: string | null = null,
    lineWidth = 1,
  ): this {
    return this.add({ kind: 'rect', x, y, width, height, radius, paint: { fill, line, lineWidth } });
  }

  drawCircle(
    x: number,
    y: number,
    radius: number,
    fill: string | null,
    line: string | null = null,
    lineWidth = 1,
  ): this {
    return this.add({ kind: 'circle', x, y, radius, paint: { fill, line, lineWidth } });
  }

  /** Draws straight lines through `points` (x, y, x, y ...). With a fill, they are closed to an area. */
  drawPath(points: readonly number[], fill: string | null, line: string | null = null, lineWidth = 1): this {
    return this.add({ kind: 'path', points, closed: fill !== null, paint: { fill, line, lineWidth } });
  }

  /** A width or height of 0 draws nothing. */
  drawImage(texture: Texture | null, x = 0, y = 0, width = texture?.width ?? 0, height = texture?.height ?? 0): this {
    if (!texture || !width || !height) return this;
    return this.add({ kind: 'image', texture, x, y, width, height });
  }

  /**
   * Fills an area with a repeated picture, which can't be part of a larger one. The repetition starts at the node's
   * origin.
   */
  drawPattern(texture: Texture | null, x: number, y: number, width: number, height: number, radius = 0): this {
    return texture ? this.add({ kind: 'pattern', texture, x, y, width, height, radius }) : this;
  }

  drawGradient(x: number, y: number, width: number, height: number, colors: readonly string[], down = true): this {
    return this.add({ kind: 'gradient', x, y, width, height, colors, down });
  }

  /** `font` as in "42px Face" or "bold 42px Face". */
  drawText(
    text: string,
    x: number,
    y: number,
    font: string,
    color: string,
    align: 'left' | 'center' | 'right' = 'left',
  ): this {
    return text === '' ? this : this.add({ kind: 'text', text, x, y, font, color, align });
  }

  private add(command: DrawCommand): this {
    this.commands.push(command);
    return this.changed();
  }

  private changed(): this {
    for (const watcher of this.watchers) watcher();
    return this;
  }
}
