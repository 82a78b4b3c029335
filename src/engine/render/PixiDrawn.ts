/**
 * The drawn side of one node. A node that shows one thing and has no children is that sprite itself; it becomes a
 * container as soon as it holds more.
 */
import {
  AlphaMask,
  CanvasSource,
  Container,
  type Effect,
  Graphics,
  GraphicsContext,
  NineSliceSprite,
  Texture as PixiTexture,
  Point,
  Sprite,
  StencilMask,
} from 'pixi.js';
import { clamp } from '../base/num';
import type { DrawList } from '../display/DrawList';
import type { Texture } from '../display/Texture';
import { CachedPicture } from './CachedPicture';
import { ColorFilter } from './ColorFilter';
import { inPixels, pixiTexture } from './pixiTexture';
import type { Drawn, Look, Placed, SizeGrid, TextBlock } from './Renderer';
import { paintText } from './textPainter';
import { repaintVector, type SharedVector, vectorOf } from './vectors';

/** Place and size of a content in the node's own space. */
interface Fit {
  x: number;
  y: number;
  scaleX: number;
  scaleY: number;
}

/** A node's contents lie in this order, back to front, beneath its children. */
const SLOTS = ['vector', 'picture', 'text'] as const;
type Slot = (typeof SLOTS)[number];

interface Content {
  slot: Slot;
  view: Container;
  fit: Fit;
}

const NATURAL: Fit = { x: 0, y: 0, scaleX: 1, scaleY: 1 };

/** Scale, angle and pivot of the node itself, beside its position. Most nodes are upright and share one form. */
interface Form {
  scaleX: number;
  scaleY: number;
  rotation: number;
  pivotX: number;
  pivotY: number;
}

const UPRIGHT: Form = { scaleX: 1, scaleY: 1, rotation: 0, pivotX: 0, pivotY: 0 };
const NO_CONTENTS: readonly Content[] = [];

/** Texts in enlarged nodes are painted with more pixels, up to this many times as many in each direction. */
const FINEST_TEXT = 3;

const grayFilter = new ColorFilter();
grayFilter.desaturate();
const unitSquare = new GraphicsContext().rect(0, 0, 1, 1).fill(0xffffff);

/** Drawn nodes whose texts must be painted before the next frame. */
const unpainted = new Set<PixiDrawn>();
/**
 * Number of the current look of texts. It grows when every painted text is out of date: another window size, another
 * font.
 */
let generation = 0;
let repainted = 0;

/** Shows a painted text, and leads back to the node that can paint it anew. */
class TextSprite extends Sprite {
  constructor(readonly drawn: PixiDrawn) {
    // Letters are sharp where their pixels are those of the canvas.
    super({ roundPixels: true });
  }
}

function repaintUnder(view: Container): void {
  if (view instanceof TextSprite) view.drawn.repaint();
  else if (view instanceof Graphics) repaintVector(view.context);
  for (const child of view.children) repaintUnder(child);
}

export class PixiDrawn implements Drawn {
  /** The view that hangs in the parent: the only content, or `body`, or the pictures that `body` is kept as. */
  private current: Container | null = null;
  private form = UPRIGHT;
  /** True once `current` was scaled, turned or moved about its pivot: most never are, and that saves much. */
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
  /** The texts' generation when the node was last put into the tree. */
  private generation = generation;
  private cached: CachedPicture | null = null;
  private cutting: { shape: Graphics; effect: Effect } | null = null;
  private masking: { drawn: PixiDrawn; effect: Effect | null } | null = null;
  /** The node that this one masks. */
  private masked: PixiDrawn | null = null;

  constructor(private readonly owner: Placed) {
    // A plain point keeps the place until there is something to draw.
    owner.position = new Point();
  }

  get view(): Container {
    if (!this.current) this.hold();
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
    const body = this.hold();
    const at = this.contents.length + index;
    if (child.view.parent === body) {
      body.setChildIndex(child.view, at);
      return;
    }
    body.addChildAt(child.view, at);
    // While the child was away its texts were not painted anew with the others.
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
      // Without WebGL the library cuts and draws the borders of a finer picture in its pixels.
      const { scale } = texture;
      const [topHeight, rightWidth, bottomHeight, leftWidth] = grid.map((border) => border * scale);
      const size = { width: width * scale, height: height * scale };
      const look = { texture: pixiTexture(inPixels(texture)), topHeight, rightWidth, bottomHeight, leftWidth, ...size };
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
    const body = this.hold();
    if (width === null) {
      if (!this.cutting) return;
      body.removeEffect(this.cutting.effect);
      this.cutting.shape.destroy();
      this.cutting = null;
      return;
    }
    if (!this.cutting) {
      const shape = body.addChild(new Graphics(unitSquare));
      this.cutting = { shape, effect: new StencilMask({ mask: shape }) };
      body.addEffect(this.cutting.effect);
    }
    this.cutting.shape.scale.set(Math.max(width, 0), Math.max(height, 0));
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
    const body = this.hold();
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
    for (const content of this.contents) discard(content);
    this.contents = NO_CONTENTS;
    this.cutting?.shape.destroy();
    this.body?.destroy();
    this.body = null;
    this.current = null;
  }

  /** Makes all texts be painted anew. */
  static repaintAll(): void {
    generation += 1;
  }

  /** Marks the texts under the top of the tree that are out of date. */
  static markOutdated(top: Container): void {
    if (repainted === generation) return;
    repainted = generation;
    for (const part of [top, ...CachedPicture.bodies()]) repaintUnder(part);
  }

  /** Paints the texts that have changed since the last frame, as fine as the canvas is. */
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
      // The sprite shows the repainted pixels only when it gets a new texture.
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
      if (this.body) lay(old);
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
      lay(added);
      this.body.addChildAt(added.view, this.contents.indexOf(added));
    } else this.hold();
    if (old) discard(old);
    if (!others.length) this.masked?.applyMask();
  }

  /** True while `body` only keeps the node's place for a picture that is still on its way. */
  private get isEmpty(): boolean {
    return !this.body?.children.length && !this.cutting && !this.masking && !this.cached;
  }

  /** The container of contents and children, made when it is first needed. */
  private hold(): Container {
    if (this.body) return this.body;
    this.body = new Container();
    const single = this.current;
    this.setCurrent(this.body);
    for (const content of this.contents) {
      if (content.view === single) neutralize(single);
      lay(content);
      this.body.addChild(content.view);
    }
    return this.body;
  }

  /** Puts another view at this node's place in its parent. */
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
    if (old === this.body && old) neutralize(old);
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
      // The last column counts in steps of 255.
      filter.matrix = matrix.map((value, index) => (index % 5 === 4 ? value / 255 : value)) as typeof filter.matrix;
      filters.push(filter);
    }
    if (filters.length || view.filters?.length) view.filters = filters;
    view.blendMode = blend === 'normal' ? 'inherit' : blend === 'destination-out' ? 'erase' : blend;
  }

  /** A mask that shows nothing, because its picture has not come, hides nothing. */
  private applyMask(): void {
    const { masking } = this;
    if (!masking) return;
    this.endMask();
    const { drawn } = masking;
    if (!drawn.contents.length && !drawn.body?.children.length) return;
    const body = this.hold();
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

/** Lays a content into the container that holds it. */
function lay({ view, fit }: Content): void {
  view.position.set(fit.x, fit.y);
  view.scale.set(fit.scaleX, fit.scaleY);
}

/** Takes place and look of the node off a view that now lies within another one. */
function neutralize(view: Container): void {
  view.position.set(0, 0);
  view.scale.set(1, 1);
  view.pivot.set(0, 0);
  view.angle = 0;
  view.alpha = 1;
  view.visible = true;
  view.blendMode = 'inherit';
  if (view.filters?.length) view.filters = [];
}

function discard({ slot, view }: Content): void {
  // A text's picture is its own.
  if (slot === 'text') (view as Sprite).texture.destroy(true);
  view.destroy();
}
