/** Draw lists in the renderer's form, shared by all nodes that show the same list and made anew once a frame. */
import { CanvasSource, GraphicsContext, Texture as PixiTexture } from 'pixi.js';
import type { DrawCommand, DrawList, Paint } from '../display/DrawList';
import type { TextureSource } from '../display/Texture';
import { BASELINE, textWidth } from '../text/textLayout';
import type { PixiDrawn } from './PixiDrawn';
import { pixiTexture } from './pixiTexture';
import type { TextRun } from './Renderer';
import { paintText } from './textPainter';

type TextCommand = Extract<DrawCommand, { kind: 'text' }>;

const shared = new WeakMap<DrawList, SharedVector>();
const changed = new Set<SharedVector>();
const byContext = new WeakMap<GraphicsContext, SharedVector>();

export function vectorOf(list: DrawList): SharedVector {
  const known = shared.get(list) ?? new SharedVector(list);
  shared.set(list, known);
  return known;
}

/** Draws a list again whose texts were painted for another size of the window. */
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
      // Otherwise the library holds on to the pictures of large lists for ever.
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

  /** Neighbouring texts become one picture: windows write letter by letter. */
  private appendText(context: GraphicsContext, runs: readonly TextRun[], wanted: number): void {
    const { canvas, x, y, resolution } = paintText(runs, wanted, null);
    const texture = new PixiTexture({ source: new CanvasSource({ resource: canvas }) });
    this.texts.push(texture);
    context.texture(texture, 0xffffff, x, y, canvas.width / resolution, canvas.height / resolution);
  }
}

function runOf({ text, x, y, font: css, color, align }: TextCommand): TextRun {
  const [, bold, size, face] = /^(bold )?([\d.]+)px "?([^"]*)"?$/.exec(css) ?? [];
  const font = { face: face ?? css, size: Number(size) || 20, bold: bold !== undefined };
  const slack = { left: 0, center: 0.5, right: 1 }[align] * textWidth(text, font);
  return { text, x: x - slack, baseline: y + font.size * BASELINE, font, color, stroke: 0, strokeColor: '' };
}

/**
 * Each gradient is a small picture, which all who draw it share. The library's own gradients begin anew at their edge: a
 * shade that should begin with nothing had a dark first line.
 */
const gradients = new Map<string, PixiTexture>();
const STEPS = 256;

function gradientOf(colors: readonly string[], down: boolean): PixiTexture {
  const key = `${colors}${down}`;
  const known = gradients.get(key);
  if (known) return known;
  const [width, height] = down ? [1, STEPS] : [STEPS, 1];
  const canvas = Object.assign(document.createElement('canvas'), { width, height });
  const pen = canvas.getContext('2d')!;
  const light = pen.createLinearGradient(0, 0, down ? 0 : STEPS, down ? STEPS : 0);
  for (const [index, color] of colors.entries()) light.addColorStop(index / Math.max(colors.length - 1, 1), color);
  pen.fillStyle = light;
  pen.fillRect(0, 0, width, height);
  const made = new PixiTexture({ source: new CanvasSource({ resource: canvas }) });
  gradients.set(key, made);
  return made;
}

function paint(context: GraphicsContext, { fill, line, lineWidth }: Paint): void {
  if (fill) context.fill(fill);
  if (line && lineWidth > 0) context.stroke({ width: lineWidth, color: line });
  // Pictures that follow would take over the transparency, and an outline left alone would join the next shape.
  context.fillStyle = 0xffffff;
  context.beginPath();
}
