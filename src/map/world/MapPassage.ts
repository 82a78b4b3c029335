/** Tells what can pass over the ground: by its tiles, and by the regions that are open or closed to some. */
import { GameDataManager } from '../../state/GameDataManager';
import type { Game_Map } from './Game_Map';
import { FLAG, TOP_TILE_LAYER } from './MapTiles';

type RegionList = 'restrictPlayerRegions' | 'restrictEventRegions' | 'allowPlayerRegions' | 'allowEventRegions';

/** Tells whether a tile lets pass; null when the tiles below it decide. */
function decides(flag = 0, bit: number): boolean | null {
  if (flag & FLAG.ABOVE) return null;
  if ((flag & bit) === 0) return true;
  return (flag & bit) === bit ? false : null;
}

export const MapPassage = {
  /** Asks the tiles from the top down. A search for a way calls this thousands of times. */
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
  },

  isPassable(x: number, y: number, d: number): boolean {
    return this.checkPassage(x, y, 1 << (d / 2 - 1));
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

/** Regions in one of the record's lists. A record that was loaded again has to build them first. */
function regions(map: Game_Map, list: RegionList): readonly number[] {
  if (!map.record[list]) GameDataManager.processRegionNotetags();
  return map.record[list] ?? [];
}
