/** Measures of units on their tile. The point of a unit is the middle of its tile's lower edge. */

/** Scale of the figures, which are drawn a little too large for a tile. */
export const FIGURE = 0.84;
/** Height of the feet above the tile's lower edge. The unit's health bar stands below them. */
export const FEET = -28;
