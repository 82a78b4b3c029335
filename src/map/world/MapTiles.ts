/** The ground of the current map: its tiles and what they let through, its regions, and places on maps that loop. */

import { service } from '../../services';
import { GameDataManager } from '../../state/GameDataManager';
import type { MapRecord, TilesetRow } from '../../state/rows';
import type { Game_Event } from '../events/Game_Event';

const TILE = 96;
const BIG_TILE = 144;
const REGION_LAYER = 5;
const TOP_TILE_LAYER = 3;
const FIRST_AUTOTILE = 2048;
const AUTOTILE_KINDS = 48;

/** Bits of a tile's flag word; the lowest four close its sides: down, left, right, up. */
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

type RegionList = 'restrictPlayerRegions' | 'restrictEventRegions' | 'allowPlayerRegions' | 'allowEventRegions';

const modulo = (value: number, size: number) => ((value % size) + size) % size;

/** The shorter way between two places, also across the edge of a map that loops. */
function difference(from: number, to: number, size: number, loops: boolean): number {
  const way = from - to;
  return loops && Math.abs(way) > size / 2 ? way - Math.sign(way) * size : way;
}

/** Whether a tile lets pass; null when it leaves that to those below. */
function decides(flag = 0, bit: number): boolean | null {
  if (flag & FLAG.ABOVE) return null;
  if ((flag & bit) === 0) return true;
  return (flag & bit) === bit ? false : null;
}

export class MapTiles {
  _mapId = 0;
  _tilesetId = 0;
  /** Events that lie on the ground as a part of it. */
  tileEvents: Game_Event[] = [];

  protected get record(): MapRecord {
    return GameDataManager.$dataMap;
  }

  mapId(): number {
    return this._mapId;
  }
  tilesetId(): number {
    return this._tilesetId;
  }
  tileset(): TilesetRow | undefined {
    return GameDataManager.$dataTilesets?.[this._tilesetId];
  }
  tilesetFlags(): readonly number[] {
    return this.tileset()?.flags ?? [];
  }
  isOverworld(): boolean {
    return this.tileset()?.mode === 0;
  }

  width(): number {
    return this.record.width;
  }
  height(): number {
    return this.record.height;
  }
  data(): readonly number[] {
    return this.record.data;
  }
  displayName(): string {
    return this.record?.displayName ?? '';
  }
  encounterList(): MapRecord['encounterList'] {
    return this.record?.encounterList ?? [];
  }
  encounterStep(): number {
    return this.record.encounterStep;
  }

  /** In pixels. */
  tileWidth(): number {
    return service('Const')?.ISBIGMAP ? BIG_TILE : TILE;
  }
  tileHeight(): number {
    return this.tileWidth();
  }

  // -------------------------------------------------------------- places

  isLoopHorizontal(): boolean {
    return this.record.scrollType >= 2;
  }
  isLoopVertical(): boolean {
    return this.record.scrollType % 2 === 1;
  }

  isValid(x: number, y: number): boolean {
    return x >= 0 && x < this.width() && y >= 0 && y < this.height();
  }

  roundX(x: number): number {
    return this.isLoopHorizontal() ? modulo(x, this.width()) : x;
  }
  roundY(y: number): number {
    return this.isLoopVertical() ? modulo(y, this.height()) : y;
  }
  xWithDirection(x: number, d: number): number {
    return x + (d === 6 ? 1 : d === 4 ? -1 : 0);
  }
  yWithDirection(y: number, d: number): number {
    return y + (d === 2 ? 1 : d === 8 ? -1 : 0);
  }
  roundXWithDirection(x: number, d: number): number {
    return this.roundX(this.xWithDirection(x, d));
  }
  roundYWithDirection(y: number, d: number): number {
    return this.roundY(this.yWithDirection(y, d));
  }
  deltaX(x1: number, x2: number): number {
    return difference(x1, x2, this.width(), this.isLoopHorizontal());
  }
  deltaY(y1: number, y2: number): number {
    return difference(y1, y2, this.height(), this.isLoopVertical());
  }
  distance(x1: number, y1: number, x2: number, y2: number): number {
    return Math.abs(this.deltaX(x1, x2)) + Math.abs(this.deltaY(y1, y2));
  }

  // -------------------------------------------------------------- tiles

  tileId(x: number, y: number, z: number): number {
    return this.record.data[(z * this.height() + y) * this.width() + x] || 0;
  }

  /** The top one first. */
  layeredTiles(x: number, y: number): number[] {
    const tiles: number[] = [];
    for (let layer = TOP_TILE_LAYER; layer >= 0; layer--) tiles.push(this.tileId(x, y, layer));
    return tiles;
  }

  tileEventsXy(x: number, y: number): Game_Event[] {
    return this.tileEvents.filter((event) => event.posNt(x, y));
  }

  allTiles(x: number, y: number): number[] {
    return [...this.tileEventsXy(x, y).map((event) => event.tileId()), ...this.layeredTiles(x, y)];
  }

  autotileType(x: number, y: number, z: number): number {
    const tile = this.tileId(x, y, z);
    return tile >= FIRST_AUTOTILE ? Math.floor((tile - FIRST_AUTOTILE) / AUTOTILE_KINDS) : -1;
  }

  private hasFlag(x: number, y: number, flag: number): boolean {
    const flags = this.tilesetFlags();
    return this.isValid(x, y) && this.layeredTiles(x, y).some((tile) => ((flags[tile] ?? 0) & flag) !== 0);
  }
  isLadder(x: number, y: number): boolean {
    return this.hasFlag(x, y, FLAG.LADDER);
  }
  isBush(x: number, y: number): boolean {
    return this.hasFlag(x, y, FLAG.BUSH);
  }
  isCounter(x: number, y: number): boolean {
    return this.hasFlag(x, y, FLAG.COUNTER);
  }
  isDamageFloor(x: number, y: number): boolean {
    return this.hasFlag(x, y, FLAG.DAMAGE);
  }

  terrainTag(x: number, y: number): number {
    if (!this.isValid(x, y)) return 0;
    const flags = this.tilesetFlags();
    for (const tile of this.layeredTiles(x, y)) {
      const tag = (flags[tile] ?? 0) >> TERRAIN_SHIFT;
      if (tag > 0) return tag;
    }
    return 0;
  }

  regionId(x: number, y: number): number {
    return this.isValid(x, y) ? this.tileId(x, y, REGION_LAYER) : 0;
  }

  // -------------------------------------------------------------- passage

  /** The highest tile that has a say decides. Whoever looks for a way asks this by the thousand. */
  checkPassage(x: number, y: number, bit: number): boolean {
    const flags = this.tilesetFlags();
    for (const event of this.tileEvents) {
      const says = event.posNt(x, y) ? decides(flags[event.tileId()], bit) : null;
      if (says !== null) return says;
    }
    for (let layer = TOP_TILE_LAYER; layer >= 0; layer--) {
      const says = decides(flags[this.tileId(x, y, layer)], bit);
      if (says !== null) return says;
    }
    return false;
  }

  isPassable(x: number, y: number, d: number): boolean {
    return this.checkPassage(x, y, 1 << (d / 2 - 1));
  }
  isBoatPassable(x: number, y: number): boolean {
    return this.checkPassage(x, y, FLAG.NO_BOAT);
  }
  isShipPassable(x: number, y: number): boolean {
    return this.checkPassage(x, y, FLAG.NO_SHIP);
  }
  isAirshipLandOk(x: number, y: number): boolean {
    return this.checkPassage(x, y, FLAG.NO_LANDING) && this.checkPassage(x, y, FLAG.ALL_SIDES);
  }

  // -------------------------------------------------------------- regions with a meaning

  /** A record that was loaded again has lost its lists. */
  private regions(list: RegionList): readonly number[] {
    if (!this.record[list]) GameDataManager.processRegionNotetags();
    return this.record[list] ?? [];
  }
  restrictEventRegions(): readonly number[] {
    return this.regions('restrictEventRegions');
  }
  restrictPlayerRegions(): readonly number[] {
    return this.regions('restrictPlayerRegions');
  }
  allowEventRegions(): readonly number[] {
    return this.regions('allowEventRegions');
  }
  allowPlayerRegions(): readonly number[] {
    return this.regions('allowPlayerRegions');
  }
}
