/** Which part of the map is in view, how that moves, and the picture behind the map. */

import { ImageManager } from '../../app/resources/ImageManager';
import { requestParallax } from '../../app/resources/preload';
import { clamp } from '../../engine/num';
import { stageSize } from '../../engine/stageSize';
import { MapTiles } from './MapTiles';

interface Axis {
  size: number;
  view: number;
  loops: boolean;
  pictureLoops: boolean;
}

/** Where the view and the picture begin on an axis after a scroll; the view stops at the edges of the map. */
function scrolled(display: number, parallax: number, by: number, { size, view, loops, pictureLoops }: Axis) {
  if (loops) return [(display + size + by) % size, pictureLoops ? parallax + by : parallax] as const;
  if (size < view) return [display, parallax] as const;
  const moved = by > 0 ? Math.min(display + by, size - view) : Math.max(display + by, 0);
  return [moved, parallax + moved - display] as const;
}

/** A map smaller than the view stands in its middle. */
function placed(position: number, { size, view, loops }: Axis) {
  if (loops) return [((position % size) + size) % size, position] as const;
  const end = size - view;
  const display = end < 0 ? end / 2 : clamp(position, 0, end);
  return [display, display] as const;
}

function relative(position: number, display: number, { size, view, loops }: Axis): number {
  return position - display + (loops && position < display - (size - view) / 2 ? size : 0);
}

export class MapView extends MapTiles {
  _displayX = 0;
  _displayY = 0;
  _scrollDirection = 2;
  _scrollRest = 0;
  _scrollSpeed = 4;
  _parallaxName = '';
  _parallaxZero = false;
  _parallaxLoopX = false;
  _parallaxLoopY = false;
  _parallaxSx = 0;
  _parallaxSy = 0;
  _parallaxX = 0;
  _parallaxY = 0;

  displayX(): number {
    return this._displayX;
  }
  displayY(): number {
    return this._displayY;
  }
  /** Size of the view in tiles. */
  screenTileX(): number {
    return stageSize.width / this.tileWidth();
  }
  screenTileY(): number {
    return stageSize.height / this.tileHeight();
  }

  private get across(): Axis {
    const loops = this.isLoopHorizontal();
    return { size: this.width(), view: this.screenTileX(), loops, pictureLoops: this._parallaxLoopX };
  }
  private get along(): Axis {
    const loops = this.isLoopVertical();
    return { size: this.height(), view: this.screenTileY(), loops, pictureLoops: this._parallaxLoopY };
  }

  setDisplayPos(x: number, y: number): void {
    [this._displayX, this._parallaxX] = placed(x, this.across);
    [this._displayY, this._parallaxY] = placed(y, this.along);
  }

  // -------------------------------------------------------------- scrolling

  private scrollX(by: number): void {
    [this._displayX, this._parallaxX] = scrolled(this._displayX, this._parallaxX, by, this.across);
  }
  private scrollY(by: number): void {
    [this._displayY, this._parallaxY] = scrolled(this._displayY, this._parallaxY, by, this.along);
  }
  scrollDown(distance: number): void {
    this.scrollY(distance);
  }
  scrollUp(distance: number): void {
    this.scrollY(-distance);
  }
  scrollRight(distance: number): void {
    this.scrollX(distance);
  }
  scrollLeft(distance: number): void {
    this.scrollX(-distance);
  }

  startScroll(direction: number, distance: number, speed: number): void {
    this._scrollDirection = direction;
    this._scrollRest = distance;
    this._scrollSpeed = speed;
  }
  isScrolling(): boolean {
    return this._scrollRest > 0;
  }
  scrollDistance(): number {
    return 2 ** this._scrollSpeed / 256;
  }
  doScroll(direction: number, distance: number): void {
    if (direction === 2) this.scrollDown(distance);
    else if (direction === 4) this.scrollLeft(distance);
    else if (direction === 6) this.scrollRight(distance);
    else if (direction === 8) this.scrollUp(distance);
  }

  /** A scroll ends where the map does. */
  updateScroll(): void {
    if (!this.isScrolling()) return;
    const [x, y] = [this._displayX, this._displayY];
    this.doScroll(this._scrollDirection, this.scrollDistance());
    const moved = this._displayX !== x || this._displayY !== y;
    this._scrollRest = moved ? this._scrollRest - this.scrollDistance() : 0;
  }

  // -------------------------------------------------------------- between the map and the screen

  adjustX(x: number): number {
    return relative(x, this._displayX, this.across);
  }
  adjustY(y: number): number {
    return relative(y, this._displayY, this.along);
  }
  canvasToMapX(x: number): number {
    return this.roundX(Math.floor(this._displayX + x / this.tileWidth()));
  }
  canvasToMapY(y: number): number {
    return this.roundY(Math.floor(this._displayY + y / this.tileHeight()));
  }

  // -------------------------------------------------------------- the picture behind the map

  setupParallax(): void {
    const { parallaxName = '', parallaxLoopX, parallaxLoopY, parallaxSx, parallaxSy } = this.record;
    this.showParallax(parallaxName, parallaxLoopX, parallaxLoopY, parallaxSx, parallaxSy);
    this._parallaxX = 0;
    this._parallaxY = 0;
    if (parallaxName) requestParallax(parallaxName);
  }

  changeParallax(name: string, loopX: boolean, loopY: boolean, sx: number, sy: number): void {
    if (this._parallaxLoopX && !loopX) this._parallaxX = 0;
    if (this._parallaxLoopY && !loopY) this._parallaxY = 0;
    this.showParallax(name, loopX, loopY, sx, sy);
  }

  private showParallax(name: string, loopX: boolean, loopY: boolean, sx: number, sy: number): void {
    this._parallaxName = name;
    this._parallaxZero = ImageManager.isZeroParallax(name);
    this._parallaxLoopX = loopX;
    this._parallaxLoopY = loopY;
    this._parallaxSx = sx;
    this._parallaxSy = sy;
  }

  updateParallax(): void {
    if (this._parallaxLoopX) this._parallaxX += this._parallaxSx / this.tileWidth() / 4;
    if (this._parallaxLoopY) this._parallaxY += this._parallaxSy / this.tileHeight() / 4;
  }

  parallaxName(): string {
    return this._parallaxName;
  }
  /** In pixels. A picture that loops moves half as fast as the map. */
  parallaxOx(): number {
    const offset = this._parallaxX * this.tileWidth();
    return this._parallaxZero ? offset : this._parallaxLoopX ? offset / 2 : 0;
  }
  parallaxOy(): number {
    const offset = this._parallaxY * this.tileHeight();
    return this._parallaxZero ? offset : this._parallaxLoopY ? offset / 2 : 0;
  }
}
