/** Measures of units on a tile. The origin of a unit is the middle of its tile's lower edge. */

/** Scale of the figures, which are drawn slightly too large for a tile. */
export const FIGURE = 0.84;
/** Vertical position of the feet. The unit's health bar is below them. */
export const FEET = -28;
