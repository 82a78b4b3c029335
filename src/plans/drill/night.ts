/** The rampart with guards, shown while no attack is coming. `walk` is the vertical position of their feet. */
export const RAMPART = { width: 1110, height: 708, walk: 548 };

/**
 * A burning incense stick that shows the remaining time: the position of its lower end in the censer, and its full
 * length.
 */
export const INCENSE = { width: 460, height: 588, x: 112, foot: 418, length: 300 };
