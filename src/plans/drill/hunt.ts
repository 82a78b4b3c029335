/** The hunting ground: notices hang on a rope between two maples. The picture generator reads the places here. */
export const GROUND = { width: 1560, height: 900 };

/** Notices hang side by side on the rope. */
export const NOTICE = { width: 336, height: 352, left: 72, top: 322, gap: 24 };

/** Places of the clips that hold a notice, measured from its left edge. */
export const CLIPS = [54, 282] as const;

/** Height of the rope at its ends, at a clip, and between two clips. */
export const ROPE = { end: 286, clip: 306, low: 318 };

/** Deer in flight, with their feet in the middle of the lower edge. */
export const DEER = { width: 264, height: 200, ground: 12 };

/** The ground without its notices: the part on which soldiers are chosen, and set out. */
export const TRAIL = { width: 1394, height: 784, left: 83, top: 20 };
