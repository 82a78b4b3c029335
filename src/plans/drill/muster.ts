/** The camp with the soldiers of the barracks on parade, and the ground for viewing a single kind. */
export const MUSTER = { width: 1684, height: 892 };
/** The picture shown instead of soldiers while there are none. */
export const IDLE = { width: 1260, height: 360 };
export const REVIEW = { width: 988, height: 892 };

/**
 * A single soldier, drawn larger than those on parade. His feet are in the middle, `ground` pixels above the lower
 * edge.
 */
export const MODEL = { width: 720, height: 640, ground: 44 };
export const modelAddress = (face: string) => `image/drill/models/${face}.png`;
