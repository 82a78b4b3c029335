/**
 * The ground of a map in two layers, with the characters between them. The ground is drawn in blocks: only blocks near
 * the view exist, and each is cached as one picture until its water moves.
 */
import { GameSprite } from '../../../app/scene/GameSprite';
import { modulo } from '../../../engine/base/num';
import type { DisplayNode } from '../../../engine/display/DisplayNode';
import { stageSize } from '../../../engine/display/stageSize';
import {
  getAutotileKind,
  isAutotile,
  isShadowingTile,
  isTileA1,
  isTileA2,
  isWallTopTile,
  makeAutotileId,
} from './tileKinds';
import { type Sheets, TilePainter } from './tilePainter';

/** Width and height of a block, in tiles. */
const BLOCK = 8;
/** Distance from the view within which blocks are drawn in advance, in pixels. */
const AHEAD = 240;
const STEPS_PER_FRAME = 30;
const ABOVE_CHARACTERS = 0x10;
const TABLE = 0x80;
const SHADOW_LAYER = 4;
const LOWER_Z = 0;
const UPPER_Z = 4;

/** Size of the pattern that open ground repeats, in tiles. It continues in the same way beyond the edge of the map. */
const PATTERN = 16;
const repeatAtEdge = (position: number, size: number) =>
  position >= 0 && position < size ? position : Math.min(modulo(position, PATTERN), size - 1);

interface Block {
  /** Cells with water, drawn below the others. Only these are redrawn when the water moves. */
  water: GameSprite;
  lower: GameSprite;
  upper: GameSprite;
  /** Visible frame of the water's animation. -1 before the first drawing, null for a block without water. */
  frame: number | null;
}

type Sorted = DisplayNode & { _character?: { id: number } | null };

/**
 * Drawing order: what is lower on the screen is in front. If two characters are on the same line, the one created first
 * is behind.
 */
function compareChildOrder(a: Sorted, b: Sorted): number {
  return a.zOrder - b.zOrder || a.y - b.y || (a._character && b._character ? a._character.id - b._character.id : 0);
}

export class Tilemap extends GameSprite {
  bitmaps: Sheets[number][] = [];
  flags: readonly number[] = [];
  readonly origin = { x: 0, y: 0 };
  animationCount = 0;
  animationFrame = 0;
  horizontalWrap = false;
  verticalWrap = false;
  private _tileWidth = 48;
  private _tileHeight = 48;
  private _mapWidth = 0;
  private _mapHeight = 0;
  private _mapData: readonly number[] = [];
  private _requestRefresh = false;
  /**
   * True if all blocks have to be redrawn. The old ones are kept until the next step, so that the ground never turns
   * black.
   */
  private isOutdated = false;
  private readonly _lowerLayer = this.addChild(new GameSprite());
  private readonly _upperLayer = this.addChild(new GameSprite());
  private readonly blocks = new Map<string, Block>();

  constructor() {
    super();
    this._lowerLayer.zOrder = LOWER_Z;
    this._upperLayer.zOrder = UPPER_Z;
    this.childCompare = compareChildOrder;
  }

  get tileWidth(): number {
    return this._tileWidth;
  }
  set tileWidth(width: number) {
    if (width === this._tileWidth) return;
    this._tileWidth = width;
    this.refresh();
  }
  get tileHeight(): number {
    return this._tileHeight;
  }
  set tileHeight(height: number) {
    if (height === this._tileHeight) return;
    this._tileHeight = height;
    this.refresh();
  }

  setData(width: number, height: number, data: readonly number[]): void {
    this._mapWidth = width;
    this._mapHeight = height;
    this._mapData = data;
    this.refresh();
  }

  /** Allows the ground to be drawn. Called when all sheets have been loaded. */
  setRequestRefresh(allowed: boolean): void {
    this._requestRefresh = allowed;
    this.refresh();
  }

  refresh(): void {
    this.isOutdated = true;
  }

  override update(): void {
    this.animationCount += 1;
    this.animationFrame = Math.floor(this.animationCount / STEPS_PER_FRAME);
    super.update();
    this.updateTransform();
  }

  updateTransform(): void {
    const [x, y] = [Math.floor(this.origin.x), Math.floor(this.origin.y)];
    this._lowerLayer.place(-x, -y);
    this._upperLayer.place(-x, -y);
    if (this._requestRefresh && this._mapData.length) this.paintView(x, y);
    this.sortChildren();
  }

  /** Draws the blocks in view, and per step only one block outside it, so that no step takes too long. */
  private paintView(x: number, y: number): void {
    if (this.isOutdated) for (const key of this.blocks.keys()) this.dropBlock(key);
    this.isOutdated = false;
    const [width, height] = [BLOCK * this._tileWidth, BLOCK * this._tileHeight];
    const [right, bottom] = [x + stageSize.width, y + stageSize.height];
    const near = new Set<string>();
    let isIdle = true;
    for (let row = Math.floor((y - AHEAD) / height); row * height < bottom + AHEAD; row++) {
      for (let column = Math.floor((x - AHEAD) / width); column * width < right + AHEAD; column++) {
        const [left, top] = [column * width, row * height];
        const isSeen = left < right && left + width > x && top < bottom && top + height > y;
        const key = `${column},${row}`;
        if (!this.blocks.has(key) && !isSeen && !isIdle) continue;
        near.add(key);
        const block = this.blocks.get(key) ?? this.makeBlock(key, left, top);
        const isNew = block.frame === -1;
        if (isNew) this.paintGround(block, column * BLOCK, row * BLOCK);
        if (isNew || (isSeen && block.frame !== null && block.frame !== this.animationFrame)) {
          this.paintWater(block, column * BLOCK, row * BLOCK);
        }
        if (isNew) isIdle = false;
      }
    }
    for (const key of this.blocks.keys()) if (!near.has(key)) this.dropBlock(key);
  }

  private makeBlock(key: string, x: number, y: number): Block {
    const create = (layer: GameSprite) => layer.addChild(new GameSprite()).place(x, y);
    const water = create(this._lowerLayer);
    const block = { water, lower: create(this._lowerLayer), upper: create(this._upperLayer), frame: -1 };
    block.lower.cache = block.upper.cache = true;
    this.blocks.set(key, block);
    return block;
  }

  private dropBlock(key: string): void {
    const { water, lower, upper } = this.blocks.get(key)!;
    for (const sprite of [water, lower, upper]) sprite.destroy();
    this.blocks.delete(key);
  }

  private painter(sprite: GameSprite): TilePainter {
    sprite.graphics.clear();
    return new TilePainter(sprite, this.bitmaps, this._tileWidth, this._tileHeight, this.animationFrame);
  }

  private paintGround({ lower, upper }: Block, column: number, row: number): void {
    const [ground, roof] = [this.painter(lower), this.painter(upper)];
    for (const { mapX, mapY, x, y } of this.cells(column, row)) {
      const tiles = [0, 1, 2, 3].map((layer) => this._readMapData(mapX, mapY, layer));
      const draw = (tile: number, isWater = false) => {
        const isAbove = ((this.flags[tile] ?? 0) & ABOVE_CHARACTERS) !== 0;
        if (isAbove || !isWater) (isAbove ? roof : ground).tile(tile, x, y, this.isTable(tile));
      };
      const isWet = isTileA1(tiles[0]!) || isTileA1(tiles[1]!);
      draw(tiles[0]!, isWet);
      draw(tiles[1]!, isWet);
      ground.shadow(this._readMapData(mapX, mapY, SHADOW_LAYER), x, y);
      const tileAbove = this._readMapData(mapX, mapY - 1, 1);
      const hidesEdge = this.isTable(tiles[1]!) || isShadowingTile(tiles[0]!);
      if (this.isTable(tileAbove) && !hidesEdge) ground.tableEdge(tileAbove, x, y);
      draw(tiles[2]!);
      draw(tiles[3]!);
    }
    this.fillOut(lower);
    this.fillOut(upper);
  }

  /**
   * Extends a block's picture to the full size of the block. With equal sizes, neighbouring pictures meet without gaps
   * at every scale of the stage.
   */
  private fillOut({ graphics }: GameSprite): void {
    const [width, height] = [BLOCK * this._tileWidth, BLOCK * this._tileHeight];
    if (graphics.commands.length) graphics.drawRect(0, 0, width, height, 'rgba(0,0,0,0)');
  }

  private paintWater(block: Block, column: number, row: number): void {
    const painter = this.painter(block.water);
    block.frame = null;
    for (const { mapX, mapY, x, y } of this.cells(column, row)) {
      const tiles = [0, 1].map((layer) => this._readMapData(mapX, mapY, layer));
      if (!tiles.some(isTileA1)) continue;
      block.frame = this.animationFrame;
      for (const tile of tiles) {
        if (!((this.flags[tile] ?? 0) & ABOVE_CHARACTERS)) painter.tile(tile, x, y, this.isTable(tile));
      }
    }
    this.fillOut(block.water);
    block.water.cache = block.frame !== null;
  }

  /** Cells of the block that starts at this tile, with their positions inside the block. */
  private *cells(column: number, row: number) {
    for (let y = 0; y < BLOCK; y++) {
      for (let x = 0; x < BLOCK; x++) {
        yield { mapX: column + x, mapY: row + y, x: x * this._tileWidth, y: y * this._tileHeight };
      }
    }
  }

  private isTable(tile: number): boolean {
    return isTileA2(tile) && ((this.flags[tile] ?? 0) & TABLE) !== 0;
  }

  /**
   * Tile at a position. Beyond the edge of a map that doesn't loop, only the plain ground continues; other things would
   * be cut off.
   */
  private _readMapData(x: number, y: number, layer: number): number {
    const [width, height] = [this._mapWidth, this._mapHeight];
    const [column, row] = [this.horizontalWrap ? modulo(x, width) : x, this.verticalWrap ? modulo(y, height) : y];
    const tileAt = (left: number, top: number) => this._mapData[(layer * height + top) * width + left] || 0;
    if (column >= 0 && column < width && row >= 0 && row < height) return tileAt(column, row);
    if (layer === 0) return tileAt(repeatAtEdge(column, width), repeatAtEdge(row, height));
    const tile = tileAt(Math.min(Math.max(column, 0), width - 1), Math.min(Math.max(row, 0), height - 1));
    // The top of a wall has a border only on the side of the map.
    if (isWallTopTile(tile)) return makeAutotileId(getAutotileKind(tile), 0);
    return layer < SHADOW_LAYER && isAutotile(tile) ? tile : 0;
  }
}
