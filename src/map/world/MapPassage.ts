/** Tells who can pass where. This depends on the tiles, and on regions that are open or closed to some characters. */
import { GameDataManager } from '../../state/GameDataManager';
import type { Game_Map } from './Game_Map';
import { FLAG, TOP_TILE_LAYER } from './MapTiles';

type RegionList = 'restrictPlayerRegions' | 'restrictEventRegions' | 'allowPlayerRegions' | 'allowEventRegions';

/** Tells whether a tile can be passed. Null if the tiles below it decide. */
function tilePassage(flag = 0, bit: number): boolean | null {
  if (flag & FLAG.ABOVE) return null;
  if ((flag & bit) === 0) return true;
  return (flag & bit) === bit ? false : null;
}

export const MapPassage = {
  /** Checks the tiles from top to bottom. It has to be fast, because a path search calls it thousands of times. */
  checkPassage(x: number, y: number, bit: number): boolean {
    const flags = this.tilesetFlags();
    for (const event of this.tileEvents) {
      const decision = event.posNt(x, y) ? tilePassage(flags[event.tileId()], bit) : null;
      if (decision !== null) return decision;
    }
    for (let layer = TOP_TILE_LAYER; layer >= 0; layer--) {
      const decision = tilePassage(flags[this.tileId(x, y, layer)], bit);
      if (decision !== null) return decision;
    }
    return false;
  },

  isPassable(x: number, y: number, direction: number): boolean {
    return this.checkPassage(x, y, 1 << (direction / 2 - 1));
  },
  isBoatPassable(x: number, y: number): boolean {
    return this.checkPassage(x, y, FLAG.NO_BOAT);
  },
  isShipPassable(x: number, y: number): boolean {
    return this.checkPassage(x, y, FLAG.NO_SHIP);
  },
  isAirshipLandOk(x: number, y: number): boolean {
    return this.checkPassage(x, y, FLAG.NO_LANDING) && this.checkPassage(x, y, FLAG.ALL_SIDES);
  },

  // -------------------------------------------------------------- regions

  restrictEventRegions(): readonly number[] {
    return regions(this, 'restrictEventRegions');
  },
  restrictPlayerRegions(): readonly number[] {
    return regions(this, 'restrictPlayerRegions');
  },
  allowEventRegions(): readonly number[] {
    return regions(this, 'allowEventRegions');
  },
  allowPlayerRegions(): readonly number[] {
    return regions(this, 'allowPlayerRegions');
  },
} satisfies ThisType<Game_Map>;

/** Regions in one of the record's lists. If the record has been reloaded, the lists are rebuilt first. */
function regions(map: Game_Map, list: RegionList): readonly number[] {
  if (!map.record[list]) GameDataManager.processRegionNotetags();
  return map.record[list] ?? [];
}
