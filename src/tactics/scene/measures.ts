/** How units stand on their tile. A unit's own point is the middle of the tile's lower edge. */

/** Figures are drawn a little larger than a tile has room for. */
export const FIGURE = 0.84;
/** Where feet touch the ground: before them there is room for the unit's health. */
export const FEET = -28;
