/** Draw lists as PixiJS graphics. Nodes with the same list share one, and changes are drawn once a frame. */
import { CanvasSource, GraphicsContext, Texture as PixiTexture } from 'pixi.js';
import type { DrawCommand, DrawList, Paint } from '../display/DrawList';
import type { TextRun } from '../display/Renderer';
import type { TextureSource } from '../display/Texture';
import { BASELINE, textWidth } from '../text/textLayout';
import type { PixiDrawn } from './PixiDrawn';
import { pixiTexture } from './pixiTexture';
import { paintText } from './textPainter';

type TextCommand = Extract<DrawCommand, { kind: 'text' }>;

const shared = new WeakMap<DrawList, SharedVector>();
const changed = new Set<SharedVector>();
const byContext = new WeakMap<GraphicsContext, SharedVector>();

export function vectorOf(list: DrawList): SharedVector {
  const vector = shared.get(list) ?? new SharedVector(list);
  shared.set(list, vector);
  return vector;
}

/** Redraws a list with texts after the size of the window has changed. */
export function repaintVector(context: GraphicsContext): void {
  const vector = byContext.get(context);
  if (vector?.hasTexts) changed.add(vector);
}

/** Draws the lists that have changed since the last frame. */
export function drawVectors(resolution: number): void {
  for (const vector of changed) vector.draw(resolution);
  changed.clear();
}

export class SharedVector {
  private readonly users = new Set<PixiDrawn>();
  private readonly pictures: TextureSource[] = [];
  private readonly texts: PixiTexture[] = [];
  private context: GraphicsContext | null = null;
  private readonly repaint = () => {
    changed.add(this);
  };

  constructor(private readonly list: DrawList) {}

  get hasTexts(): boolean {
    return this.texts.length > 0;
  }

  retain(user: PixiDrawn): GraphicsContext {
    if (!this.context) {
      this.context = new GraphicsContext();
      // Otherwise PixiJS never releases the pictures of large lists.
      this.context.batchMode = 'batch';
      byContext.set(this.context, this);
      this.list.watchers.add(this.repaint);
      this.repaint();
    }
    this.users.add(user);
    return this.context;
  }

  release(user: PixiDrawn): void {
    this.users.delete(user);
    if (this.users.size > 0) return;
    this.list.watchers.delete(this.repaint);
    changed.delete(this);
    this.forget();
    this.context?.destroy();
    this.context = null;
  }

  draw(resolution: number): void {
    const { context } = this;
    if (!context) return;
    context.clear();
    this.forget();
    let runs: TextRun[] = [];
    const paintRuns = () => {
      if (runs.length) this.appendText(context, runs, resolution);
      runs = [];
    };
    for (const command of this.list.commands) {
      if (command.kind === 'text') runs.push(runOf(command));
      else {
        paintRuns();
        this.append(context, command);
      }
    }
    paintRuns();
  }

  private forget(): void {
    for (const source of this.pictures) source.release();
    for (const text of this.texts) text.destroy(true);
    this.pictures.length = 0;
    this.texts.length = 0;
  }

  private append(context: GraphicsContext, command: Exclude<DrawCommand, TextCommand>): void {
    switch (command.kind) {
      case 'rect': {
        const { x, y, width, height, radius } = command;
        if (radius) context.roundRect(x, y, width, height, radius);
        else context.rect(x, y, width, height);
        return paint(context, command.paint);
      }
      case 'circle':
        context.circle(command.x, command.y, command.radius);
        return paint(context, command.paint);
      case 'path':
        context.poly([...command.points], command.closed);
        return paint(context, command.paint);
      case 'image': {
        const { texture, x, y, width, height } = command;
        texture.source.retain();
        this.pictures.push(texture.source);
        context.texture(pixiTexture(texture), 0xffffff, x, y, width, height);
        return;
      }
      case 'pattern': {
        const { texture, x, y, width, height, radius } = command;
        texture.source.retain();
        this.pictures.push(texture.source);
        context.roundRect(x, y, width, height, radius);
        context.fill({ texture: pixiTexture(texture), textureSpace: 'global' });
        return;
      }
      case 'gradient': {
        const { x, y, width, height, colors, down } = command;
        context.texture(gradientOf(colors, down), 0xffffff, x, y, width, height);
        return;
      }
    }
  }

  /** Consecutive texts become one picture, since windows write letter by letter. */
  private appendText(context: GraphicsContext, runs: readonly TextRun[], wantedResolution: number): void {
    const { canvas, x, y, resolution } = paintText(runs, wantedResolution, null);
    const texture = new PixiTexture({ source: new CanvasSource({ resource: canvas }) });
    this.texts.push(texture);
    context.texture(texture, 0xffffff, x, y, canvas.width / resolution, canvas.height / resolution);
  }
}

function runOf({ text, x, y, font: css, color, align }: TextCommand): TextRun {
  const [, bold, size, face] = /^(bold )?([\d.]+)px "?([^"]*)"?$/.exec(css) ?? [];
  const font = { face: face ?? css, size: Number(size) || 20, bold: bold !== undefined };
  const shift = { left: 0, center: 0.5, right: 1 }[align] * textWidth(text, font);
  return { text, x: x - shift, baseline: y + font.size * BASELINE, font, color, stroke: 0, strokeColor: '' };
}

/**
 * Gradients as small pictures that everybody shares. Those of PixiJS repeat at their edge: a shadow that should begin
 * transparent had a dark first line.
 */
const gradients = new Map<string, PixiTexture>();
const STEPS = 256;

function gradientOf(colors: readonly string[], down: boolean): PixiTexture {
  const key = `${colors}${down}`;
  const cached = gradients.get(key);
  if (cached) return cached;
  const [width, height] = down ? [1, STEPS] : [STEPS, 1];
  const canvas = Object.assign(document.createElement('canvas'), { width, height });
  const pen = canvas.getContext('2d')!;
  const gradient = pen.createLinearGradient(0, 0, down ? 0 : STEPS, down ? STEPS : 0);
  for (const [index, color] of colors.entries()) gradient.addColorStop(index / Math.max(colors.length - 1, 1), color);
  pen.fillStyle = gradient;
  pen.fillRect(0, 0, width, height);
  const texture = new PixiTexture({ source: new CanvasSource({ resource: canvas }) });
  gradients.set(key, texture);
  return texture;
}

function paint(context: GraphicsContext, { fill, line, lineWidth }: Paint): void {
  if (fill) context.fill(fill);
  if (line && lineWidth > 0) context.stroke({ width: lineWidth, color: line });
  // Resets the fill, whose transparency would affect the pictures that follow, and the path, which would join the next
  // shape.
  context.fillStyle = 0xffffff;
  context.beginPath();
}
