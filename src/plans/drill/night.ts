/** The rampart on which guards stand while nobody comes: `walk` is where their feet are. */
export const RAMPART = { width: 1110, height: 708, walk: 548 };

/** The incense by which waiting is measured: the foot of the stick in its censer, and how long it is at first. */
export const INCENSE = { width: 460, height: 588, x: 112, foot: 418, length: 300 };
