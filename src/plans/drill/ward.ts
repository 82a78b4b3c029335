/** The ward of the hospital. The picture generator reads its measures here. */

export const WARD = { width: 1684, height: 610 };

/** One place for a bed beside the other; the physician has the left of the room for himself. */
export const BEDS = { left: 236, width: 354, height: 600, across: 4 };

/** A bed without anybody in it; it stands on the floor so far above its picture's lower edge. */
export const BED = { width: 344, height: 150, ground: 18 };
