/**
 * Derives from the number of a tile its sheet and, for autotiles, which join their neighbours, its kind and shape. Some
 * functions are called only by stories.
 */

/** The first tile of each sheet. B starts at 0, which stands for no tile, and C to E follow in steps of 256. */
const TILE_ID_A5 = 1536;
const TILE_ID_A1 = 2048;
const TILE_ID_A2 = 2816;
const TILE_ID_A3 = 4352;
const TILE_ID_A4 = 5888;
const TILE_ID_MAX = 8192;
const SHAPES = 48;
/** First tile of the still waters, and the first tile after them. All other waters are animated. */
const FIRST_STILL = 2144;
const AFTER_STILL = 2240;

const between = (from: number, to: number) => (id: number) => id >= from && id < to;

export const isVisibleTile = (id: number): boolean => id > 0 && id < TILE_ID_MAX;
export const isAutotile = (id: number): boolean => id >= TILE_ID_A1;
export const getAutotileKind = (id: number): number => Math.floor((id - TILE_ID_A1) / SHAPES);
export const getAutotileShape = (id: number): number => (id - TILE_ID_A1) % SHAPES;
export const makeAutotileId = (kind: number, shape: number): number => TILE_ID_A1 + kind * SHAPES + shape;

export const isTileA1 = between(TILE_ID_A1, TILE_ID_A2);
export const isTileA2 = between(TILE_ID_A2, TILE_ID_A3);
export const isTileA3 = between(TILE_ID_A3, TILE_ID_A4);
export const isTileA4 = between(TILE_ID_A4, TILE_ID_MAX);
export const isTileA5 = between(TILE_ID_A5, TILE_ID_A1);

/** True for the tops of roofs and walls. Rows in the sheets alternate between tops and sides. */
const isUpperRow = (id: number) => getAutotileKind(id) % 16 < 8;

export const isSameKindTile = (a: number, b: number): boolean =>
  isAutotile(a) && isAutotile(b) ? getAutotileKind(a) === getAutotileKind(b) : a === b;
export const isWaterTile = (id: number): boolean => isTileA1(id) && !(id >= FIRST_STILL && id < AFTER_STILL);
export const isWaterfallTile = (id: number): boolean =>
  id >= AFTER_STILL && id < TILE_ID_A2 && getAutotileKind(id) % 2 === 1;
export const isGroundTile = (id: number): boolean => isTileA1(id) || isTileA2(id) || isTileA5(id);
export const isShadowingTile = (id: number): boolean => isTileA3(id) || isTileA4(id);
export const isRoofTile = (id: number): boolean => isTileA3(id) && isUpperRow(id);
export const isWallTopTile = (id: number): boolean => isTileA4(id) && isUpperRow(id);
export const isWallSideTile = (id: number): boolean => isShadowingTile(id) && !isUpperRow(id);
export const isWallTile = (id: number): boolean => isWallTopTile(id) || isWallSideTile(id);
export const isFloorTypeAutotile = (id: number): boolean =>
  (isTileA1(id) && !isWaterfallTile(id)) || isTileA2(id) || isWallTopTile(id);
export const isWallTypeAutotile = (id: number): boolean => isRoofTile(id) || isWallSideTile(id);
export const isWaterfallTypeAutotile = isWaterfallTile;
