/** The drill field, with a camp on either side. Lanes on which legions meet are laid over its lower part. */

/** Wide and high enough for every window; the usual stage lies in its middle. */
export const FIELD = { width: 2400, height: 1440 };

/** Pictures in the clip of a blow. */
export const CLIP_FRAMES = 7;
