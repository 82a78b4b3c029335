/** The rampart with guards, shown while no attack is coming. `walk` is the vertical position of their feet. */
export const RAMPART = { width: 1110, height: 708, walk: 548 };

/**
 * A burning incense stick that shows the remaining time: the position of its lower end in the censer, and its full
 * length.
 */
export const INCENSE = { width: 400, height: 640, x: 200, foot: 470, length: 330 };
