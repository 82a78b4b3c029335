/** The visible part of the map, its scrolling, and the picture behind the map. */
import { ImageManager } from '../../app/resources/ImageManager';
import { requestParallax } from '../../app/resources/preload';
import { clamp } from '../../engine/base/num';
import { stageSize } from '../../engine/display/stageSize';
import { Facing } from '../../state/directions';
import type { Game_Map } from './Game_Map';

interface Axis {
  size: number;
  view: number;
  loops: boolean;
  pictureLoops: boolean;
}

/** Positions of the view and of the picture behind the map after a scroll. The view stops at the map's edges. */
function scrollBy(display: number, parallax: number, distance: number, { size, view, loops, pictureLoops }: Axis) {
  if (loops) return [(display + size + distance) % size, pictureLoops ? parallax + distance : parallax] as const;
  if (size < view) return [display, parallax] as const;
  const moved = distance > 0 ? Math.min(display + distance, size - view) : Math.max(display + distance, 0);
  return [moved, parallax + moved - display] as const;
}

/** Positions of the view and of the picture for a new position. A map smaller than the view is centred. */
function scrollTo(position: number, { size, view, loops }: Axis) {
  if (loops) return [((position % size) + size) % size, position] as const;
  const end = size - view;
  const display = end < 0 ? end / 2 : clamp(position, 0, end);
  return [display, display] as const;
}

function screenPosition(position: number, display: number, { size, view, loops }: Axis): number {
  return position - display + (loops && position < display - (size - view) / 2 ? size : 0);
}

export const MapView = {
  displayX(): number {
    return this._displayX;
  },
  displayY(): number {
    return this._displayY;
  },

  /** Width of the view in tiles. `screenTileY` is its height. */
  screenTileX(): number {
    return stageSize.width / this.tileWidth();
  },
  screenTileY(): number {
    return stageSize.height / this.tileHeight();
  },
  setDisplayPos(x: number, y: number): void {
    [this._displayX, this._parallaxX] = scrollTo(x, horizontalAxis(this));
    [this._displayY, this._parallaxY] = scrollTo(y, verticalAxis(this));
  },

  // -------------------------------------------------------------- scrolling

  scrollDown(distance: number): void {
    scrollY(this, distance);
  },
  scrollUp(distance: number): void {
    scrollY(this, -distance);
  },
  scrollRight(distance: number): void {
    scrollX(this, distance);
  },
  scrollLeft(distance: number): void {
    scrollX(this, -distance);
  },

  startScroll(direction: number, distance: number, speed: number): void {
    this._scrollDirection = direction;
    this._scrollRest = distance;
    this._scrollSpeed = speed;
  },

  isScrolling(): boolean {
    return this._scrollRest > 0;
  },
  scrollDistance(): number {
    return 2 ** this._scrollSpeed / 256;
  },

  doScroll(direction: number, distance: number): void {
    if (direction === Facing.DOWN) this.scrollDown(distance);
    else if (direction === Facing.LEFT) this.scrollLeft(distance);
    else if (direction === Facing.RIGHT) this.scrollRight(distance);
    else if (direction === Facing.UP) this.scrollUp(distance);
  },

  /** Continues the scroll by one step. It ends at the map's edge. */
  updateScroll(): void {
    if (!this.isScrolling()) return;
    const [x, y] = [this._displayX, this._displayY];
    this.doScroll(this._scrollDirection, this.scrollDistance());
    const moved = this._displayX !== x || this._displayY !== y;
    this._scrollRest = moved ? this._scrollRest - this.scrollDistance() : 0;
  },

  // -------------------------------------------------------------- coordinates on the map and on the screen

  adjustX(x: number): number {
    return screenPosition(x, this._displayX, horizontalAxis(this));
  },
  adjustY(y: number): number {
    return screenPosition(y, this._displayY, verticalAxis(this));
  },
  canvasToMapX(x: number): number {
    return this.roundX(Math.floor(this._displayX + x / this.tileWidth()));
  },
  canvasToMapY(y: number): number {
    return this.roundY(Math.floor(this._displayY + y / this.tileHeight()));
  },

  // -------------------------------------------------------------- the picture behind the map

  setupParallax(): void {
    const { parallaxName = '', parallaxLoopX, parallaxLoopY, parallaxSx, parallaxSy } = this.record;
    showParallax(this, parallaxName, parallaxLoopX, parallaxLoopY, parallaxSx, parallaxSy);
    this._parallaxX = 0;
    this._parallaxY = 0;
    if (parallaxName) requestParallax(parallaxName);
  },

  changeParallax(name: string, loopX: boolean, loopY: boolean, sx: number, sy: number): void {
    if (this._parallaxLoopX && !loopX) this._parallaxX = 0;
    if (this._parallaxLoopY && !loopY) this._parallaxY = 0;
    showParallax(this, name, loopX, loopY, sx, sy);
  },

  updateParallax(): void {
    if (this._parallaxLoopX) this._parallaxX += this._parallaxSx / this.tileWidth() / 4;
    if (this._parallaxLoopY) this._parallaxY += this._parallaxSy / this.tileHeight() / 4;
  },
  parallaxName(): string {
    return this._parallaxName;
  },

  /** Horizontal offset of the picture behind the map, in pixels. A looping picture moves half as fast as the map. */
  parallaxOx(): number {
    const offset = this._parallaxX * this.tileWidth();
    return this._parallaxZero ? offset : this._parallaxLoopX ? offset / 2 : 0;
  },

  parallaxOy(): number {
    const offset = this._parallaxY * this.tileHeight();
    return this._parallaxZero ? offset : this._parallaxLoopY ? offset / 2 : 0;
  },
} satisfies ThisType<Game_Map>;

function horizontalAxis(map: Game_Map): Axis {
  const loops = map.isLoopHorizontal();
  return { size: map.width(), view: map.screenTileX(), loops, pictureLoops: map._parallaxLoopX };
}

function verticalAxis(map: Game_Map): Axis {
  const loops = map.isLoopVertical();
  return { size: map.height(), view: map.screenTileY(), loops, pictureLoops: map._parallaxLoopY };
}

function scrollX(map: Game_Map, distance: number): void {
  [map._displayX, map._parallaxX] = scrollBy(map._displayX, map._parallaxX, distance, horizontalAxis(map));
}

function scrollY(map: Game_Map, distance: number): void {
  [map._displayY, map._parallaxY] = scrollBy(map._displayY, map._parallaxY, distance, verticalAxis(map));
}

function showParallax(map: Game_Map, name: string, loopX: boolean, loopY: boolean, sx: number, sy: number): void {
  map._parallaxName = name;
  map._parallaxZero = ImageManager.isZeroParallax(name);
  map._parallaxLoopX = loopX;
  map._parallaxLoopY = loopY;
  map._parallaxSx = sx;
  map._parallaxSy = sy;
}
