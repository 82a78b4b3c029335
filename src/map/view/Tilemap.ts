/**
 * The ground of a map in two layers, with everybody who stands on it in between, in the order in which they hide each
 * other. The ground is drawn in blocks: only those in view exist, each kept as one picture until its water moves.
 */
import { GameSprite } from '../../app/scene/GameSprite';
import type { DisplayNode } from '../../engine/DisplayNode';
import { stageSize } from '../../engine/stageSize';
import { isShadowingTile, isTileA1, isTileA2 } from './tileKinds';
import { type Sheets, TilePainter } from './tilePainter';

/** Tiles along the side of a block. */
const BLOCK = 8;
const MARGIN = 20;
const STEPS_PER_FRAME = 30;
const ABOVE_CHARACTERS = 0x10;
const TABLE = 0x80;
const SHADOW_LAYER = 4;
const [LOWER_Z, UPPER_Z] = [0, 4];

const modulo = (value: number, size: number) => ((value % size) + size) % size;

interface Block {
  lower: GameSprite;
  upper: GameSprite;
  /** Has to be drawn again when the water moves. */
  moves: boolean;
  frame: number;
}

type Sorted = DisplayNode & { _character?: { id: number } | null };

/** Lower on the screen is nearer; of two on one line the older character stands behind. */
function byNearness(a: Sorted, b: Sorted): number {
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
  private readonly _lowerLayer = this.addChild(new GameSprite());
  private readonly _upperLayer = this.addChild(new GameSprite());
  private readonly blocks = new Map<string, Block>();

  constructor() {
    super();
    this._lowerLayer.zOrder = LOWER_Z;
    this._upperLayer.zOrder = UPPER_Z;
    this.childCompare = byNearness;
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

  /** Nothing is drawn before every sheet has come. */
  setRequestRefresh(allowed: boolean): void {
    this._requestRefresh = allowed;
    this.refresh();
  }

  refresh(): void {
    for (const key of this.blocks.keys()) this.dropBlock(key);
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

  private paintView(x: number, y: number): void {
    const [width, height] = [BLOCK * this._tileWidth, BLOCK * this._tileHeight];
    const seen = new Set<string>();
    for (let row = Math.floor((y - MARGIN) / height); row * height < y + stageSize.height + MARGIN; row++) {
      for (let column = Math.floor((x - MARGIN) / width); column * width < x + stageSize.width + MARGIN; column++) {
        const key = `${column},${row}`;
        seen.add(key);
        const block = this.blocks.get(key) ?? this.makeBlock(key, column * width, row * height);
        if (block.frame === -1 || (block.moves && block.frame !== this.animationFrame))
          this.paintBlock(block, column, row);
      }
    }
    for (const key of this.blocks.keys()) if (!seen.has(key)) this.dropBlock(key);
  }

  private makeBlock(key: string, x: number, y: number): Block {
    const made = (layer: GameSprite) => {
      const sprite = layer.addChild(new GameSprite());
      sprite.cache = true;
      sprite.place(x, y);
      return sprite;
    };
    const block = { lower: made(this._lowerLayer), upper: made(this._upperLayer), moves: false, frame: -1 };
    this.blocks.set(key, block);
    return block;
  }

  private dropBlock(key: string): void {
    const block = this.blocks.get(key);
    block?.lower.destroy();
    block?.upper.destroy();
    this.blocks.delete(key);
  }

  private paintBlock(block: Block, column: number, row: number): void {
    const [width, height] = [this._tileWidth, this._tileHeight];
    const painters = [block.lower, block.upper].map((sprite) => {
      sprite.graphics.clear();
      return new TilePainter(sprite, this.bitmaps, width, height, this.animationFrame);
    }) as [TilePainter, TilePainter];
    block.moves = false;
    block.frame = this.animationFrame;
    for (let y = 0; y < BLOCK; y++) {
      for (let x = 0; x < BLOCK; x++) {
        const [mapX, mapY] = [column * BLOCK + x, row * BLOCK + y];
        this.paintCell(painters, mapX, mapY, x * width, y * height);
        block.moves ||= isTileA1(this.tileAt(mapX, mapY, 0)) || isTileA1(this.tileAt(mapX, mapY, 1));
      }
    }
  }

  private paintCell(
    [lower, upper]: readonly [TilePainter, TilePainter],
    mapX: number,
    mapY: number,
    x: number,
    y: number,
  ) {
    const tiles = [0, 1, 2, 3].map((layer) => this.tileAt(mapX, mapY, layer));
    const draw = (tile: number) => {
      const painter = (this.flags[tile] ?? 0) & ABOVE_CHARACTERS ? upper : lower;
      painter.tile(tile, x, y, this.isTable(tile));
    };
    draw(tiles[0]!);
    draw(tiles[1]!);
    lower.shadow(this.tileAt(mapX, mapY, SHADOW_LAYER), x, y);
    const above = this.tileAt(mapX, mapY - 1, 1);
    if (this.isTable(above) && !this.isTable(tiles[1]!) && !isShadowingTile(tiles[0]!)) lower.tableEdge(above, x, y);
    draw(tiles[2]!);
    draw(tiles[3]!);
  }

  private isTable(tile: number): boolean {
    return isTileA2(tile) && ((this.flags[tile] ?? 0) & TABLE) !== 0;
  }

  /** 0 outside a map that does not loop. */
  private tileAt(x: number, y: number, layer: number): number {
    const [width, height] = [this._mapWidth, this._mapHeight];
    const [column, row] = [this.horizontalWrap ? modulo(x, width) : x, this.verticalWrap ? modulo(y, height) : y];
    if (column < 0 || column >= width || row < 0 || row >= height) return 0;
    return this._mapData[(layer * height + row) * width + column] || 0;
  }
}
