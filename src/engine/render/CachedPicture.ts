/**
 * Part of the tree that is drawn from cached pictures. They are redrawn only after changes, and exist only for the area
 * near the screen, so that even a map larger than any texture can be cached.
 */
import {
  type Bounds,
  Container,
  Matrix,
  Rectangle,
  RenderTexture,
  Sprite,
  type Renderer as WebRenderer,
} from 'pixi.js';

/** Largest side of a single picture in canvas pixels. Larger parts of the tree are divided into tiles. */
const LARGEST = 2048;
const TILE = 1024;

const pictures = new Set<CachedPicture>();

export class CachedPicture {
  readonly view = new Container();
  private readonly tiles = new Map<string, Sprite>();
  private resolution = 0;

  constructor(private readonly body: Container) {
    body.enableRenderGroup();
    pictures.add(this);
  }

  destroy(): void {
    pictures.delete(this);
    this.forget();
    this.view.destroy();
    this.body.disableRenderGroup();
  }

  static bodies(): Container[] {
    return [...pictures].map(({ body }) => body);
  }

  /** Has all pictures drawn anew: with its graphics card a page loses whatever was drawn there. */
  static forgetAll(): void {
    for (const picture of pictures) picture.forget();
  }

  /** Updates the cached pictures of the tree under `top`. */
  static updateAll(web: WebRenderer, top: Container, resolution: number): void {
    if (!pictures.size) return;
    const byBody = new Map([...pictures].map((picture) => [picture.body, picture]));
    const outerOf = (picture: CachedPicture) => byBody.get(rootOf(picture.view));
    const depth = (picture: CachedPicture): number => {
      const outer = outerOf(picture);
      return outer ? depth(outer) + 1 : 0;
    };
    // Inner pictures first, since they are drawn into the outer ones.
    for (const picture of [...pictures].sort((a, b) => depth(b) - depth(a))) {
      if (outerOf(picture)) picture.update(web, resolution, null);
      else if (rootOf(picture.view) === top) picture.update(web, resolution, web.screen);
    }
  }

  private update(web: WebRenderer, resolution: number, screen: Rectangle | null): void {
    if (resolution !== this.resolution || this.changed) this.forget();
    this.resolution = resolution;
    const bounds = this.body.getLocalBounds();
    if (!(bounds.width > 0 && bounds.height > 0)) return;
    const toLocal = this.view.getGlobalTransform().invert();
    const isSeen = (area: Rectangle) => !screen || area.intersects(screen, toLocal);
    const fitsOnePicture = Math.max(bounds.width, bounds.height) * resolution <= LARGEST;
    const side = (fitsOnePicture ? LARGEST : TILE) / resolution;
    for (const area of areas(bounds, side)) {
      const key = `${area.x},${area.y}`;
      const tile = this.tiles.get(key);
      if (isSeen(area)) {
        if (!tile) this.tiles.set(key, this.draw(web, area));
      } else if (tile && !isSeen(area.clone().pad(side))) {
        this.tiles.delete(key);
        tile.destroy({ texture: true, textureSource: true });
      }
    }
  }

  /** True when the tree has changed since it was last drawn. */
  private get changed(): boolean {
    const { structureDidChange, childrenToUpdate, childrenRenderablesToUpdate } = this.body.renderGroup;
    if (structureDidChange || childrenRenderablesToUpdate.index) return true;
    return Object.values(childrenToUpdate).some(({ index }) => index > 0);
  }

  private draw(web: WebRenderer, area: Rectangle): Sprite {
    // The picture has whole pixels and is filled to its edge. Otherwise a faint line would show between two tiles.
    const [width, height] = [area.width, area.height].map((side) => Math.ceil(side * this.resolution)) as [
      number,
      number,
    ];
    // Smooth edges would let the background show through between adjacent parts.
    const texture = RenderTexture.create({ width, height, antialias: false });
    const transform = new Matrix().translate(-area.x, -area.y).scale(width / area.width, height / area.height);
    web.render({ container: this.body, target: texture, clear: true, clearColor: [0, 0, 0, 0], transform });
    const tile = this.view.addChild(new Sprite({ texture, roundPixels: true }));
    tile.position.set(area.x, area.y);
    // One picture pixel per canvas pixel: any other scale would make the edges smooth again.
    tile.setSize(width / this.resolution, height / this.resolution);
    return tile;
  }

  private forget(): void {
    for (const tile of this.tiles.values()) tile.destroy({ texture: true, textureSource: true });
    this.tiles.clear();
  }
}

function rootOf(view: Container): Container {
  let root = view;
  while (root.parent) root = root.parent;
  return root;
}

/** Divides the bounds into squares of `side`. */
function* areas({ minX, minY, maxX, maxY }: Bounds, side: number): Generator<Rectangle> {
  const [left, top] = [Math.floor(minX), Math.floor(minY)];
  for (let y = top; y < maxY; y += side) {
    for (let x = left; x < maxX; x += side) {
      yield new Rectangle(x, y, Math.min(side, Math.ceil(maxX) - x), Math.min(side, Math.ceil(maxY) - y));
    }
  }
}
