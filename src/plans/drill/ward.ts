/** The ward of the hospital. The picture generator uses these sizes, too. */

export const WARD = { width: 1684, height: 892 };
/** Width of the physician's part, at the left of the room. */
export const PHYSICIAN = 236;

/** A bed, empty or with a sleeping patient. It stands `ground` pixels above the lower edge of its picture. */
export const BED = { width: 344, height: 196, ground: 18 };
