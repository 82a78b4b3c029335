/** The ground of the current map: its size, its tiles and what they mean. */
import { services } from '../../services';
import { GameDataManager } from '../../state/GameDataManager';
import type { MapRecord, TilesetRow } from '../../state/rows';
import type { Game_Event } from '../events/Game_Event';
import type { Game_Map } from './Game_Map';

const TILE = 96;
const BIG_TILE = 144;
const REGION_LAYER = 5;
export const TOP_TILE_LAYER = 3;
const FIRST_AUTOTILE = 2048;
const AUTOTILE_KINDS = 48;

/** Bits in the flags of a tile. The lowest four close its sides: down, left, right, up. */
export const FLAG = {
  ALL_SIDES: 0x000f,
  ABOVE: 0x0010,
  LADDER: 0x0020,
  BUSH: 0x0040,
  COUNTER: 0x0080,
  DAMAGE: 0x0100,
  NO_BOAT: 0x0200,
  NO_SHIP: 0x0400,
  NO_LANDING: 0x0800,
} as const;

const TERRAIN_SHIFT = 12;

export const MapTiles = {
  get record(): MapRecord {
    return GameDataManager.$dataMap;
  },
  tileset(): TilesetRow | undefined {
    return GameDataManager.$dataTilesets?.[this._tilesetId];
  },
  tilesetFlags(): readonly number[] {
    return this.tileset()?.flags ?? [];
  },
  isOverworld(): boolean {
    return this.tileset()?.mode === 0;
  },
  width(): number {
    return this.record.width;
  },
  height(): number {
    return this.record.height;
  },
  data(): readonly number[] {
    return this.record.data;
  },
  displayName(): string {
    return this.record?.displayName ?? '';
  },
  encounterList(): MapRecord['encounterList'] {
    return this.record?.encounterList ?? [];
  },
  encounterStep(): number {
    return this.record.encounterStep;
  },

  /** Width of a tile on the screen, in pixels. */
  tileWidth(): number {
    return services.Const?.ISBIGMAP ? BIG_TILE : TILE;
  },
  tileHeight(): number {
    return this.tileWidth();
  },

  // -------------------------------------------------------------- tiles

  tileId(x: number, y: number, z: number): number {
    return this.record.data[(z * this.height() + y) * this.width() + x] || 0;
  },

  /** Tiles of a cell, from top to bottom. */
  layeredTiles(x: number, y: number): number[] {
    const tiles: number[] = [];
    for (let layer = TOP_TILE_LAYER; layer >= 0; layer--) tiles.push(this.tileId(x, y, layer));
    return tiles;
  },

  tileEventsXy(x: number, y: number): Game_Event[] {
    return this.tileEvents.filter((event) => event.posNt(x, y));
  },
  allTiles(x: number, y: number): number[] {
    return [...this.tileEventsXy(x, y).map((event) => event.tileId()), ...this.layeredTiles(x, y)];
  },
  autotileType(x: number, y: number, z: number): number {
    const tile = this.tileId(x, y, z);
    return tile >= FIRST_AUTOTILE ? Math.floor((tile - FIRST_AUTOTILE) / AUTOTILE_KINDS) : -1;
  },
  isLadder(x: number, y: number): boolean {
    return hasFlag(this, x, y, FLAG.LADDER);
  },
  isBush(x: number, y: number): boolean {
    return hasFlag(this, x, y, FLAG.BUSH);
  },
  isCounter(x: number, y: number): boolean {
    return hasFlag(this, x, y, FLAG.COUNTER);
  },
  isDamageFloor(x: number, y: number): boolean {
    return hasFlag(this, x, y, FLAG.DAMAGE);
  },

  terrainTag(x: number, y: number): number {
    if (!this.isValid(x, y)) return 0;
    const flags = this.tilesetFlags();
    for (const tile of this.layeredTiles(x, y)) {
      const tag = (flags[tile] ?? 0) >> TERRAIN_SHIFT;
      if (tag > 0) return tag;
    }
    return 0;
  },

  regionId(x: number, y: number): number {
    return this.isValid(x, y) ? this.tileId(x, y, REGION_LAYER) : 0;
  },
} satisfies ThisType<Game_Map>;

function hasFlag(map: Game_Map, x: number, y: number, flag: number): boolean {
  const flags = map.tilesetFlags();
  return map.isValid(x, y) && map.layeredTiles(x, y).some((tile) => ((flags[tile] ?? 0) & flag) !== 0);
}
