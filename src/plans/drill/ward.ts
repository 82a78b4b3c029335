/** The ward of the hospital. The picture generator reads its measures here. */

export const WARD = { width: 1684, height: 892 };
/** Width of the physician's part, at the left of the room. */
export const PHYSICIAN = 236;

/** A bed, free or with somebody asleep in it; it stands on the floor so far above its picture's lower edge. */
export const BED = { width: 344, height: 196, ground: 18 };
