/**
 * The PixiJS side of one node. A node with a single content and no children is drawn by that sprite alone. Only when it
 * holds more does it become a container.
 */
import {
  AlphaMask,
  CanvasSource,
  Container,
  type Effect,
  Graphics,
  GraphicsContext,
  NineSliceSprite,
  ObservablePoint,
  Texture as PixiTexture,
  Sprite,
  StencilMask,
} from 'pixi.js';
import { clamp } from '../base/num';
import type { DrawList } from '../display/DrawList';
import type { Drawn, Look, Placed, SizeGrid, TextBlock } from '../display/Renderer';
import type { Texture } from '../display/Texture';
import { CachedPicture } from './CachedPicture';
import { ColorFilter } from './ColorFilter';
import { atPixelSize, pixiTexture } from './pixiTexture';
import { paintText } from './textPainter';
import { repaintVector, type SharedVector, vectorOf } from './vectors';

/** Position and scale of a content in the node's own coordinates. */
interface Fit {
  x: number;
  y: number;
  scaleX: number;
  scaleY: number;
}

/** Order of a node's contents, back to front. Its children lie in front of them. */
const SLOTS = ['vector', 'picture', 'text'] as const;
type Slot = (typeof SLOTS)[number];

interface Content {
  slot: Slot;
  view: Container;
  fit: Fit;
}

const NATURAL: Fit = { x: 0, y: 0, scaleX: 1, scaleY: 1 };

/** Scale, angle and pivot of the node itself. Most nodes share the default. */
interface Form {
  scaleX: number;
  scaleY: number;
  rotation: number;
  pivotX: number;
  pivotY: number;
}

const UPRIGHT: Form = { scaleX: 1, scaleY: 1, rotation: 0, pivotX: 0, pivotY: 0 };
const NO_CONTENTS: readonly Content[] = [];
/** Hears of the moves of nodes that aren't drawn yet. Browsers move nodes faster when all positions are of one class. */
const NOBODY = { _onUpdate() {} };

/** Texts in enlarged nodes are painted with up to this many times the usual resolution. */
const FINEST_TEXT = 3;

const grayFilter = new ColorFilter();
grayFilter.desaturate();
const unitSquare = new GraphicsContext().rect(0, 0, 1, 1).fill(0xffffff);

/** Nodes whose texts must be painted before the next frame. */
const unpainted = new Set<PixiDrawn>();
/** Increases when all painted texts are out of date, because the window has another size or a font was loaded. */
let generation = 0;
let repainted = 0;

/** Shows a painted text and knows the node that can paint it again. */
class TextSprite extends Sprite {
  constructor(readonly drawn: PixiDrawn) {
    // Letters are sharp only when their pixels match those of the canvas.
    super({ roundPixels: true });
  }
}

function repaintUnder(view: Container): void {
  if (view instanceof TextSprite) view.drawn.repaint();
  else if (view instanceof Graphics) repaintVector(view.context);
  for (const child of view.children) repaintUnder(child);
}

export class PixiDrawn implements Drawn {
  /** The object in the parent's list of children: the only content, or `body`, or the cached picture of `body`. */
  private current: Container | null = null;
  private form = UPRIGHT;
  /** True once `current` was scaled, rotated or moved about its pivot. Most never are, which saves work. */
  private shaped = false;
  /** Holds contents and children, once there is more than one content. */
  private body: Container | null = null;
  private contents = NO_CONTENTS;
  private alpha = 1;
  private visible = true;
  private coloring: Look | null = null;

  private texture: Texture | null = null;
  private block: TextBlock | null = null;
  private vectors: SharedVector | null = null;
  /** Value of the global `generation` when the node was last inserted into the tree. */
  private generation = generation;
  private cached: CachedPicture | null = null;
  private clipping: { shape: Graphics; effect: Effect } | null = null;
  private masking: { drawn: PixiDrawn; effect: Effect | null } | null = null;
  /** The node that this one masks. */
  private masked: PixiDrawn | null = null;

  constructor(private readonly owner: Placed) {
    // Holds the position until there is something to draw.
    owner.position = new ObservablePoint(NOBODY);
  }

  get view(): Container {
    if (!this.current) this.needBody();
    return this.current!;
  }

  shape(scaleX: number, scaleY: number, rotation: number, pivotX: number, pivotY: number): void {
    this.form = { scaleX, scaleY, rotation, pivotX, pivotY };
    this.transform();
  }

  fade(alpha: number): void {
    this.alpha = alpha;
    if (this.current) this.current.alpha = alpha;
  }

  show(visible: boolean): void {
    this.visible = visible;
    if (this.current) this.current.visible = visible;
  }

  insert(child: Drawn, index: number): void {
    if (!(child instanceof PixiDrawn)) return;
    const body = this.needBody();
    const position = this.contents.length + index;
    if (child.view.parent === body) {
      body.setChildIndex(child.view, position);
      return;
    }
    body.addChildAt(child.view, position);
    // While the child was out of the tree, its texts were not repainted with the others.
    if (child.generation !== generation) repaintUnder(child.view);
    child.generation = generation;
  }

  remove(child: Drawn): void {
    if (child instanceof PixiDrawn && child.current) this.body?.removeChild(child.current);
  }

  picture(texture: Texture | null, width: number, height: number, grid: SizeGrid | null): void {
    texture?.source.retain();
    this.texture?.source.release();
    this.texture = texture;
    if (!texture || !width || !height) {
      this.setContent('picture', null);
      return;
    }
    const old = this.content('picture')?.view;
    if (grid) {
      // Without WebGL, PixiJS measures the borders in pixels of the picture, whatever its scale.
      const { scale } = texture;
      const [topHeight, rightWidth, bottomHeight, leftWidth] = grid.map((border) => border * scale);
      const size = { width: width * scale, height: height * scale };
      const look = {
        texture: pixiTexture(atPixelSize(texture)),
        topHeight,
        rightWidth,
        bottomHeight,
        leftWidth,
        ...size,
      };
      const view = old instanceof NineSliceSprite ? Object.assign(old, look) : new NineSliceSprite(look);
      this.setContent('picture', view, scale === 1 ? NATURAL : { x: 0, y: 0, scaleX: 1 / scale, scaleY: 1 / scale });
      return;
    }
    const view = old instanceof Sprite ? old : new Sprite();
    view.texture = pixiTexture(texture);
    const natural = width === texture.width && height === texture.height;
    const fit = natural ? NATURAL : { x: 0, y: 0, scaleX: width / texture.width, scaleY: height / texture.height };
    this.setContent('picture', view, fit);
  }

  vector(list: DrawList | null): void {
    this.vectors?.release(this);
    this.vectors = list && vectorOf(list);
    const context = this.vectors?.retain(this);
    this.setContent('vector', context ? new Graphics(context) : null);
  }

  text(block: TextBlock | null): void {
    this.block = block;
    if (block) this.repaint();
    else {
      unpainted.delete(this);
      this.setContent('text', null);
    }
  }

  repaint(): void {
    unpainted.add(this);
  }

  clip(width: number | null, height: number): void {
    const body = this.needBody();
    if (width === null) {
      if (!this.clipping) return;
      body.removeEffect(this.clipping.effect);
      this.clipping.shape.destroy();
      this.clipping = null;
      return;
    }
    if (!this.clipping) {
      const shape = body.addChild(new Graphics(unitSquare));
      this.clipping = { shape, effect: new StencilMask({ mask: shape }) };
      body.addEffect(this.clipping.effect);
    }
    this.clipping.shape.scale.set(Math.max(width, 0), Math.max(height, 0));
  }

  mask(mask: Drawn | null): void {
    if (this.masking) {
      this.endMask();
      this.masking.drawn.masked = null;
    }
    this.masking = mask instanceof PixiDrawn ? { drawn: mask, effect: null } : null;
    if (!this.masking) return;
    this.masking.drawn.masked = this;
    this.applyMask();
  }

  look(look: Look): void {
    this.coloring = look;
    if (this.current) this.colorize();
  }

  cache(on: boolean): void {
    if (on === (this.cached !== null)) return;
    const body = this.needBody();
    if (on) {
      this.cached = new CachedPicture(body);
      this.setCurrent(this.cached.view);
    } else {
      const { cached } = this;
      this.cached = null;
      this.setCurrent(body);
      cached!.destroy();
    }
  }

  destroy(): void {
    if (this.current) this.cache(false);
    this.mask(null);
    this.masked?.mask(null);
    this.texture?.source.release();
    this.texture = null;
    this.vectors?.release(this);
    this.vectors = null;
    unpainted.delete(this);
    for (const content of this.contents) destroyContent(content);
    this.contents = NO_CONTENTS;
    this.clipping?.shape.destroy();
    this.body?.destroy();
    this.body = null;
    this.current = null;
  }

  /** Marks all texts as out of date. */
  static repaintAll(): void {
    generation += 1;
  }

  /** Schedules the texts under the top of the tree for painting if they are out of date. */
  static markOutdated(top: Container): void {
    if (repainted === generation) return;
    repainted = generation;
    for (const part of [top, ...CachedPicture.bodies()]) repaintUnder(part);
  }

  /** Paints the texts that have changed since the last frame, at the resolution of the canvas. */
  static paintTexts(resolution: number): void {
    for (const drawn of unpainted) drawn.paint(resolution);
    unpainted.clear();
  }

  private paint(resolution: number): void {
    const old = this.content('text')?.view as Sprite | undefined;
    const canvas = (old?.texture.source.resource as HTMLCanvasElement | undefined) ?? null;
    const size = canvas && [canvas.width, canvas.height].join();
    const { a = 1, b = 0 } = this.view.parent?.getGlobalTransform() ?? {};
    const enlarged = clamp(Math.hypot(a, b) * Math.abs(this.form.scaleX), 1, FINEST_TEXT);
    const painted = paintText(this.block!.runs, resolution * enlarged, canvas);
    const view = old ?? new TextSprite(this);
    if (old && size === [painted.canvas.width, painted.canvas.height].join()) {
      const { texture } = old;
      texture.source.update();
      // The sprite shows the new pixels only when it gets a new texture.
      old.texture = new PixiTexture({ source: texture.source });
      texture.destroy();
    } else {
      old?.texture.destroy(true);
      view.texture = new PixiTexture({ source: new CanvasSource({ resource: painted.canvas }) });
    }
    const scale = 1 / painted.resolution;
    this.setContent('text', view, { x: painted.x, y: painted.y, scaleX: scale, scaleY: scale });
  }

  private content(slot: Slot): Content | undefined {
    return this.contents.find((content) => content.slot === slot);
  }

  private setContent(slot: Slot, view: Container | null, fit = NATURAL): void {
    const old = this.content(slot);
    if (old && old.view === view) {
      old.fit = fit;
      if (this.body) applyFit(old);
      else this.transform();
      return;
    }
    if (!old && !view) return;
    const others = this.contents.filter((content) => content !== old);
    const added = view && { slot, view, fit };
    this.contents = added ? [...others, added].sort(bySlot) : others;
    const { body } = this;
    if (added && !others.length && (!body || this.isEmpty)) {
      this.body = null;
      this.setCurrent(added.view);
      body?.destroy();
    } else if (added && this.body) {
      applyFit(added);
      this.body.addChildAt(added.view, this.contents.indexOf(added));
    } else this.needBody();
    if (old) destroyContent(old);
    if (!others.length) this.masked?.applyMask();
  }

  /** True while `body` only holds the node's position for a picture that is still loading. */
  private get isEmpty(): boolean {
    return !this.body?.children.length && !this.clipping && !this.masking && !this.cached;
  }

  /** Returns the container of contents and children, creating it when it is first needed. */
  private needBody(): Container {
    if (this.body) return this.body;
    this.body = new Container();
    const onlyView = this.current;
    this.setCurrent(this.body);
    for (const content of this.contents) {
      if (content.view === onlyView) resetTransform(onlyView);
      applyFit(content);
      this.body.addChild(content.view);
    }
    return this.body;
  }

  /** Replaces the object in the parent's list of children. */
  private setCurrent(next: Container): void {
    const old = this.current;
    if (old === next) return;
    this.current = next;
    this.shaped = false;
    const parent = old?.parent;
    if (old && parent) {
      const index = parent.getChildIndex(old);
      parent.removeChild(old);
      parent.addChildAt(next, index);
    }
    next.position.copyFrom(this.owner.position);
    this.owner.position = next.position;
    if (old === this.body && old) resetTransform(old);
    next.alpha = this.alpha;
    next.visible = this.visible;
    if (this.coloring) this.colorize();
    this.transform();
    this.masked?.applyMask();
  }

  private transform(): void {
    const view = this.current;
    if (!view) return;
    const { form } = this;
    const fit = this.body ? NATURAL : this.contents[0]!.fit;
    if (!this.shaped && form === UPRIGHT && fit === NATURAL) return;
    this.shaped = true;
    view.scale.set(form.scaleX * fit.scaleX, form.scaleY * fit.scaleY);
    view.pivot.set((form.pivotX - fit.x) / fit.scaleX, (form.pivotY - fit.y) / fit.scaleY);
    view.angle = form.rotation;
  }

  private colorize(): void {
    const view = this.current!;
    const { gray, matrix, blend } = this.coloring!;
    const filters = gray ? [grayFilter] : [];
    if (matrix) {
      const filter = new ColorFilter();
      // PixiJS expects the constants in the last column as fractions, not as values up to 255.
      filter.matrix = matrix.map((value, index) => (index % 5 === 4 ? value / 255 : value)) as typeof filter.matrix;
      filters.push(filter);
    }
    if (filters.length || view.filters?.length) view.filters = filters;
    view.blendMode = blend === 'normal' ? 'inherit' : blend === 'destination-out' ? 'erase' : blend;
  }

  /** A mask without contents, such as a picture that is still loading, is not applied: it would hide everything. */
  private applyMask(): void {
    const { masking } = this;
    if (!masking) return;
    this.endMask();
    const { drawn } = masking;
    if (!drawn.contents.length && !drawn.body?.children.length) return;
    const body = this.needBody();
    const { view } = drawn;
    body.addChild(view);
    masking.effect = new AlphaMask({ mask: view });
    body.setMask({ channel: 'alpha' });
    body.addEffect(masking.effect);
  }

  private endMask(): void {
    const { masking, body } = this;
    if (!masking?.effect) return;
    body!.removeEffect(masking.effect);
    masking.effect.destroy();
    masking.effect = null;
    const { current } = masking.drawn;
    if (!current) return;
    current.renderable = true;
    current.includeInBuild = true;
    if (current.parent === body) body!.removeChild(current);
  }
}

const bySlot = (a: Content, b: Content) => SLOTS.indexOf(a.slot) - SLOTS.indexOf(b.slot);

/** Positions a content in its container. */
function applyFit({ view, fit }: Content): void {
  view.position.set(fit.x, fit.y);
  view.scale.set(fit.scaleX, fit.scaleY);
}

/** Resets position and look of a view that now lies within another one. */
function resetTransform(view: Container): void {
  view.position.set(0, 0);
  view.scale.set(1, 1);
  view.pivot.set(0, 0);
  view.angle = 0;
  view.alpha = 1;
  view.visible = true;
  view.blendMode = 'inherit';
  if (view.filters?.length) view.filters = [];
}

function destroyContent({ slot, view }: Content): void {
  // Each text has a texture of its own.
  if (slot === 'text') (view as Sprite).texture.destroy(true);
  view.destroy();
}
