/**
 * A part of the tree kept as pictures. They are drawn again only when something in it has changed, and exist only near
 * the screen, so that a whole map can be kept whose picture no graphics card would take.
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

/** Largest side of one picture in canvas pixels. A larger part of the tree is cut into tiles of that size. */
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

  /** Brings all pictures of the tree under `top` up to date. */
  static updateAll(web: WebRenderer, top: Container, resolution: number): void {
    if (!pictures.size) return;
    const byBody = new Map([...pictures].map((picture) => [picture.body, picture]));
    const outer = (picture: CachedPicture) => byBody.get(rootOf(picture.view));
    const depth = (picture: CachedPicture): number => {
      const around = outer(picture);
      return around ? depth(around) + 1 : 0;
    };
    // Inner ones first: they lie in the pictures of the outer ones.
    for (const picture of [...pictures].sort((a, b) => depth(b) - depth(a))) {
      if (outer(picture)) picture.update(web, resolution, null);
      else if (rootOf(picture.view) === top) picture.update(web, resolution, web.screen);
    }
  }

  private update(web: WebRenderer, resolution: number, screen: Rectangle | null): void {
    if (resolution !== this.resolution || this.changed) this.forget();
    this.resolution = resolution;
    const bounds = this.body.getLocalBounds();
    if (!(bounds.width > 0 && bounds.height > 0)) return;
    const seen = screen && areaOf(screen, this.view.getGlobalTransform().invert());
    const whole = Math.max(bounds.width, bounds.height) * resolution <= LARGEST;
    const side = (whole ? LARGEST : TILE) / resolution;
    for (const area of areas(bounds, side)) {
      const key = `${area.x},${area.y}`;
      const tile = this.tiles.get(key);
      if (!seen || area.intersects(seen)) {
        if (!tile) this.tiles.set(key, this.draw(web, area));
      } else if (tile && !area.intersects(seen.clone().pad(side))) {
        this.tiles.delete(key);
        tile.destroy({ texture: true, textureSource: true });
      }
    }
  }

  /** True when the tree has noted a change that no drawing has taken up yet. */
  private get changed(): boolean {
    const { structureDidChange, childrenToUpdate, childrenRenderablesToUpdate } = this.body.renderGroup;
    if (structureDidChange || childrenRenderablesToUpdate.index) return true;
    return Object.values(childrenToUpdate).some(({ index }) => index > 0);
  }

  private draw(web: WebRenderer, area: Rectangle): Sprite {
    // A picture of whole pixels, filled to its edge: a faint last line would show where two of them meet.
    const [width, height] = [area.width, area.height].map((side) => Math.ceil(side * this.resolution)) as [
      number,
      number,
    ];
    // Soft edges would let through what lies beneath wherever two parts of the tree meet.
    const texture = RenderTexture.create({ width, height, antialias: false });
    const transform = new Matrix().translate(-area.x, -area.y).scale(width / area.width, height / area.height);
    web.render({ container: this.body, target: texture, clear: true, clearColor: [0, 0, 0, 0], transform });
    const tile = this.view.addChild(new Sprite({ texture, roundPixels: true }));
    tile.position.set(area.x, area.y);
    // Pixel on pixel: a picture that is squeezed even a little gets soft edges again.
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

/** The rectangle around what `rectangle` becomes. */
function areaOf({ left, top, right, bottom }: Rectangle, matrix: Matrix): Rectangle {
  const corners = [
    { x: left, y: top },
    { x: right, y: top },
    { x: left, y: bottom },
    { x: right, y: bottom },
  ].map((corner) => matrix.apply(corner));
  const [xs, ys] = [corners.map(({ x }) => x), corners.map(({ y }) => y)];
  const [x, y] = [Math.min(...xs), Math.min(...ys)];
  return new Rectangle(x, y, Math.max(...xs) - x, Math.max(...ys) - y);
}

/** Cuts the bounds into squares of `side`. */
function* areas({ minX, minY, maxX, maxY }: Bounds, side: number): Generator<Rectangle> {
  const [left, top] = [Math.floor(minX), Math.floor(minY)];
  for (let y = top; y < maxY; y += side) {
    for (let x = left; x < maxX; x += side) {
      yield new Rectangle(x, y, Math.min(side, Math.ceil(maxX) - x), Math.min(side, Math.ceil(maxY) - y));
    }
  }
}
