/** The hunting ground, with notices on a rope between two maples. The picture generator uses these positions, too. */
export const HUNT_GROUND = { width: 1560, height: 900 };

/** A notice, the position of the first one, and the gap between two. */
export const NOTICE = { width: 336, height: 352, left: 72, top: 322, gap: 24 };

/** Positions of the clips that hold a notice, from its left edge. */
export const CLIPS = [54, 282] as const;

/** Vertical position of the rope: at its ends, at a clip, and between two clips. */
export const ROPE = { end: 286, clip: 306, low: 318 };

/** Running deer. Their feet are in the middle, `ground` pixels above the lower edge. */
export const DEER = { width: 264, height: 200, ground: 12 };

/** The part of the ground behind the selection of soldiers. */
export const TRAIL = { width: 1394, height: 784, left: 83, top: 20 };
