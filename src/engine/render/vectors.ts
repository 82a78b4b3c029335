/** Draw lists in the renderer's form, shared by all nodes that show the same list and made anew once a frame. */
import { CanvasSource, FillGradient, GraphicsContext, Texture as PixiTexture } from 'pixi.js';
import type { DrawCommand, DrawList, Paint } from '../DrawList';
import type { TextureSource } from '../Texture';
import { BASELINE, textWidth } from '../text/textLayout';
import type { PixiDrawn } from './PixiDrawn';
import { pixiTexture } from './pixiTexture';
import type { TextRun } from './Renderer';
import { paintText } from './textPainter';

const shared = new WeakMap<DrawList, SharedVector>();
const changed = new Set<SharedVector>();

export function vectorOf(list: DrawList): SharedVector {
  const known = shared.get(list) ?? new SharedVector(list);
  shared.set(list, known);
  return known;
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
  private readonly mark = () => {
    changed.add(this);
  };

  constructor(private readonly list: DrawList) {}

  retain(user: PixiDrawn): GraphicsContext {
    if (!this.context) {
      this.context = new GraphicsContext();
      this.list.watchers.add(this.mark);
      this.mark();
    }
    this.users.add(user);
    return this.context;
  }

  release(user: PixiDrawn): void {
    this.users.delete(user);
    if (this.users.size > 0) return;
    this.list.watchers.delete(this.mark);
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
    for (const command of this.list.commands) this.append(context, command, resolution);
    for (const user of this.users) user.touch();
  }

  private forget(): void {
    for (const source of this.pictures) source.release();
    for (const text of this.texts) text.destroy(true);
    this.pictures.length = 0;
    this.texts.length = 0;
  }

  private append(context: GraphicsContext, command: DrawCommand, resolution: number): void {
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
        const fill = new FillGradient({
          type: 'linear',
          start: { x: 0, y: 0 },
          end: down ? { x: 0, y: 1 } : { x: 1, y: 0 },
          colorStops: colors.map((color, index) => ({ offset: index / Math.max(colors.length - 1, 1), color })),
          textureSpace: 'local',
        });
        context.rect(x, y, width, height).fill(fill);
        return;
      }
      case 'text':
        return this.appendText(context, command, resolution);
    }
  }

  private appendText(context: GraphicsContext, command: Extract<DrawCommand, { kind: 'text' }>, wanted: number): void {
    const [, bold, size, face] = /^(bold )?([\d.]+)px "?([^"]*)"?$/.exec(command.font) ?? [];
    const font = { face: face ?? command.font, size: Number(size) || 20, bold: bold !== undefined };
    const slack = { left: 0, center: 0.5, right: 1 }[command.align] * textWidth(command.text, font);
    const run: TextRun = {
      text: command.text,
      x: command.x - slack,
      baseline: command.y + font.size * BASELINE,
      font,
      color: command.color,
      stroke: 0,
      strokeColor: '',
    };
    const { canvas, x, y, resolution } = paintText([run], wanted, null);
    const texture = new PixiTexture({ source: new CanvasSource({ resource: canvas }) });
    this.texts.push(texture);
    context.texture(texture, 0xffffff, x, y, canvas.width / resolution, canvas.height / resolution);
  }
}

function paint(context: GraphicsContext, { fill, line, lineWidth }: Paint): void {
  if (fill) context.fill(fill);
  if (line && lineWidth > 0) context.stroke({ width: lineWidth, color: line });
}
