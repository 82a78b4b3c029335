/**
 * The drawn side of one node. A node that shows one thing and has no children is that sprite itself; it becomes a
 * container as soon as it holds more.
 */
import {
  CanvasSource,
  ColorMatrixFilter,
  Container,
  Graphics,
  NineSliceSprite,
  Texture as PixiTexture,
  Sprite,
} from 'pixi.js';
import type { DrawList } from '../DrawList';
import type { Texture } from '../Texture';
import { pixiTexture } from './pixiTexture';
import type { Drawn, Look, SizeGrid, TextBlock } from './Renderer';
import { paintText } from './textPainter';
import { drawVectors, type SharedVector, vectorOf } from './vectors';

/** Something a node shows, and how it lies in the node's own space. */
interface Content {
  view: Container;
  x: number;
  y: number;
  scaleX: number;
  scaleY: number;
}

/** The places of a node's contents, back to front. */
const SLOTS = ['vector', 'picture', 'text'] as const;
type Slot = (typeof SLOTS)[number];

const grayFilter = new ColorMatrixFilter();
grayFilter.desaturate();

/** Drawn nodes whose texts or cached pictures must be made anew before the next frame. */
const unpainted = new Set<PixiDrawn>();
const stale = new Set<PixiDrawn>();
let cached = 0;
let resolution = 1;

export class PixiDrawn implements Drawn {
  private current: Container | null = null;
  /** Set while `current` is a plain container that holds the contents and the children. */
  private holds = false;
  private parent: PixiDrawn | null = null;
  private childCount = 0;
  private readonly contents: Partial<Record<Slot, Content>> = {};

  private x = 0;
  private y = 0;
  private scaleX = 1;
  private scaleY = 1;
  private rotation = 0;
  private pivotX = 0;
  private pivotY = 0;
  private alpha = 1;
  private visible = true;
  private coloring: Look | null = null;
  private cutting: Graphics | null = null;
  private masking: PixiDrawn | null = null;
  private masked: PixiDrawn | null = null;
  private caching = false;

  private texture: Texture | null = null;
  private block: TextBlock | null = null;
  private vectors: SharedVector | null = null;

  get view(): Container {
    if (!this.current) this.setView(new Container(), true);
    return this.current!;
  }

  place(x: number, y: number): void {
    this.x = x;
    this.y = y;
    this.current?.position.set(x, y);
    if (cached) this.parent?.touch();
  }

  shape(scaleX: number, scaleY: number, rotation: number, pivotX: number, pivotY: number): void {
    this.scaleX = scaleX;
    this.scaleY = scaleY;
    this.rotation = rotation;
    this.pivotX = pivotX;
    this.pivotY = pivotY;
    if (this.current) this.transform();
    if (cached) this.parent?.touch();
  }

  fade(alpha: number): void {
    this.alpha = alpha;
    if (this.current) this.current.alpha = alpha;
    if (cached) this.parent?.touch();
  }

  show(visible: boolean): void {
    this.visible = visible;
    if (this.current) this.current.visible = visible;
    if (cached) this.parent?.touch();
  }

  insert(child: Drawn, index: number): void {
    if (!(child instanceof PixiDrawn)) return;
    const known = child.parent === this;
    if (!known) {
      child.parent = this;
      this.childCount += 1;
      this.arrange();
    }
    const at = this.contentCount + index;
    if (known) this.view.setChildIndex(child.view, at);
    else this.view.addChildAt(child.view, at);
    this.touch();
  }

  remove(child: Drawn): void {
    if (!(child instanceof PixiDrawn) || child.parent !== this) return;
    child.parent = null;
    this.childCount -= 1;
    this.view.removeChild(child.view);
    this.touch();
  }

  picture(texture: Texture | null, width: number, height: number, grid: SizeGrid | null): void {
    texture?.source.retain();
    this.texture?.source.release();
    this.texture = texture;
    if (!texture || !width || !height) return this.setContent('picture', null);
    const old = this.contents.picture?.view;
    const pixi = pixiTexture(texture);
    if (grid) {
      const [topHeight, rightWidth, bottomHeight, leftWidth] = grid;
      const view = old instanceof NineSliceSprite ? old : new NineSliceSprite({ texture: pixi });
      Object.assign(view, { texture: pixi, topHeight, rightWidth, bottomHeight, leftWidth, width, height });
      return this.setContent('picture', { view, x: 0, y: 0, scaleX: 1, scaleY: 1 });
    }
    const view = old instanceof Sprite ? old : new Sprite();
    view.texture = pixi;
    this.setContent('picture', { view, x: 0, y: 0, scaleX: width / texture.width, scaleY: height / texture.height });
  }

  vector(list: DrawList | null): void {
    this.vectors?.release(this);
    this.vectors = list && vectorOf(list);
    const context = this.vectors?.retain(this);
    this.setContent('vector', context ? { view: new Graphics(context), x: 0, y: 0, scaleX: 1, scaleY: 1 } : null);
  }

  text(block: TextBlock | null): void {
    this.block = block;
    if (block) unpainted.add(this);
    else {
      unpainted.delete(this);
      this.setContent('text', null);
    }
  }

  clip(width: number | null, height: number): void {
    if (width === null) {
      this.cutting?.destroy();
      this.cutting = null;
    } else {
      this.cutting ??= new Graphics();
      this.cutting.clear().rect(0, 0, Math.max(width, 0), Math.max(height, 0)).fill(0xffffff);
    }
    this.arrange();
    this.applyMask();
  }

  mask(mask: Drawn | null): void {
    if (this.masking) this.masking.masked = null;
    this.masking = mask instanceof PixiDrawn ? mask : null;
    if (this.masking) this.masking.masked = this;
    this.arrange();
    this.applyMask();
  }

  look(look: Look): void {
    this.coloring = look;
    if (this.current) this.colorize();
    this.touch();
  }

  cache(on: boolean): void {
    if (on === this.caching) return;
    this.caching = on;
    cached += on ? 1 : -1;
    this.arrange();
    this.view.cacheAsTexture(on && { resolution, antialias: true });
    if (on) stale.add(this);
  }

  destroy(): void {
    this.cache(false);
    this.parent?.remove(this);
    this.mask(null);
    this.texture?.source.release();
    this.texture = null;
    this.vectors?.release(this);
    this.vectors = null;
    unpainted.delete(this);
    stale.delete(this);
    for (const slot of SLOTS) this.setContent(slot, null);
    this.cutting?.destroy();
    this.current?.destroy();
    this.current = null;
  }

  /** Marks the cached pictures that show this node as out of date. */
  touch(): void {
    if (!cached) return;
    for (let drawn: PixiDrawn | null = this; drawn; drawn = drawn.parent) if (drawn.caching) stale.add(drawn);
  }

  /** Paints what has changed since the last frame. */
  static prepare(pixelsPerUnit: number): void {
    resolution = pixelsPerUnit;
    drawVectors(resolution);
    for (const drawn of unpainted) drawn.paint();
    unpainted.clear();
    for (const drawn of stale) drawn.current?.updateCacheTexture();
    stale.clear();
  }

  private paint(): void {
    const old = this.contents.text?.view as Sprite | undefined;
    const canvas = (old?.texture.source.resource as HTMLCanvasElement | undefined) ?? null;
    const before = canvas && [canvas.width, canvas.height].join();
    const painted = paintText(this.block!.runs, resolution, canvas);
    const same = before === [painted.canvas.width, painted.canvas.height].join();
    if (old && same) old.texture.source.update();
    else old?.texture.destroy(true);
    const view = old ?? new Sprite();
    if (!same) view.texture = new PixiTexture({ source: new CanvasSource({ resource: painted.canvas }) });
    const scale = 1 / painted.resolution;
    this.setContent('text', { view, x: painted.x, y: painted.y, scaleX: scale, scaleY: scale });
  }

  private get contentCount(): number {
    return SLOTS.reduce((count, slot) => count + (this.contents[slot] ? 1 : 0), 0);
  }

  private setContent(slot: Slot, content: Content | null): void {
    const old = this.contents[slot];
    if (content) this.contents[slot] = content;
    else delete this.contents[slot];
    if (!old && !content) return;
    if (old?.view !== content?.view) this.arrange(old?.view);
    if (old && old.view !== content?.view) {
      if (slot === 'text') (old.view as Sprite).texture.destroy(true);
      old.view.destroy();
    }
    this.transform();
    this.touch();
  }

  /** Makes the view fit what the node holds now. `gone` is a content that has just left. */
  private arrange(gone?: Container): void {
    const contents = SLOTS.flatMap((slot) => this.contents[slot] ?? []);
    const single = contents.length === 1 && !this.childCount && !this.cutting && !this.masking && !this.caching;
    // A container stays one: going back and forth would cost more than it saves.
    if (single && !(this.current && this.holds)) {
      this.setView(contents[0]!.view, false);
      return;
    }
    if (!this.current && contents.length === 0 && !this.childCount && !this.cutting && !this.masking) return;
    if (!this.current || !this.holds) this.setView(new Container(), true);
    if (gone && gone.parent === this.current) this.current!.removeChild(gone);
    contents.forEach(({ view }, index) => {
      if (view.parent !== this.current) this.current!.addChildAt(view, index);
    });
  }

  private setView(next: Container, holds: boolean): void {
    const old = this.current;
    if (old === next) return;
    this.current = next;
    this.holds = holds;
    if (old?.parent) {
      const index = old.parent.getChildIndex(old);
      const { parent } = old;
      parent.removeChild(old);
      parent.addChildAt(next, index);
    }
    if (old) {
      old.alpha = 1;
      old.visible = true;
      old.filters = [];
      old.blendMode = 'inherit';
      old.rotation = 0;
      old.position.set(0, 0);
    }
    next.position.set(this.x, this.y);
    next.alpha = this.alpha;
    next.visible = this.visible;
    this.colorize();
    this.transform();
    this.masked?.applyMask();
  }

  private transform(): void {
    const view = this.current;
    if (!view) return;
    view.angle = this.rotation;
    if (this.holds) {
      view.scale.set(this.scaleX, this.scaleY);
      view.pivot.set(this.pivotX, this.pivotY);
      for (const slot of SLOTS) {
        const content = this.contents[slot];
        if (!content) continue;
        content.view.position.set(content.x, content.y);
        content.view.scale.set(content.scaleX, content.scaleY);
        content.view.pivot.set(0, 0);
      }
      return;
    }
    const { x, y, scaleX, scaleY } = SLOTS.map((slot) => this.contents[slot]).find(
      (content) => content?.view === view,
    )!;
    view.scale.set(this.scaleX * scaleX, this.scaleY * scaleY);
    view.pivot.set((this.pivotX - x) / scaleX, (this.pivotY - y) / scaleY);
  }

  private colorize(): void {
    const { current, coloring } = this;
    if (!current || !coloring) return;
    const { gray, matrix, blend } = coloring;
    const filters = gray ? [grayFilter] : [];
    if (matrix) {
      const filter = new ColorMatrixFilter();
      // The last column counts in steps of 255.
      filter.matrix = matrix.map((value, index) => (index % 5 === 4 ? value / 255 : value)) as typeof filter.matrix;
      filters.push(filter);
    }
    current.filters = filters;
    current.blendMode = blend === 'normal' ? 'inherit' : blend === 'destination-out' ? 'erase' : blend;
  }

  private applyMask(): void {
    const view = this.current;
    if (!view) return;
    const mask = this.masking?.view ?? this.cutting;
    if (mask && mask.parent !== view) view.addChild(mask);
    if (this.cutting && this.masking && this.cutting.parent === view) view.removeChild(this.cutting);
    view.mask = mask ?? null;
    this.touch();
  }
}
