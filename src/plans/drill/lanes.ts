/** The five lanes on which legions meet, measured on the usual stage. The field is painted by it. */
export const LANES = 5;
export const LANE = { first: 286, step: 172, height: 144 };

/** Middle of a lane. */
export const laneAt = (index: number): number => LANE.first + index * LANE.step;

/** Wide and high enough for every window. */
export const FIELD = { width: 2400, height: 1440 };

/** Pictures in the clip of a blow. */
export const CLIP_FRAMES = 7;
