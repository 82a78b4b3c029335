/** The drill field, with a camp on either side. The lanes on which legions meet are drawn over its lower part. */

/** Large enough for every window. The usual stage is in its middle. */
export const DRILL_FIELD = { width: 2400, height: 1440 };

/** Number of pictures in the animation of a hit. */
export const CLIP_FRAMES = 7;
