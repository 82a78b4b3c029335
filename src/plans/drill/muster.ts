/** The camp in which the soldiers of the barracks parade, and the field on which one kind is looked at. */
export const MUSTER = { width: 1684, height: 892 };
/** The picture that stands there while nobody has enlisted. */
export const IDLE = { width: 1260, height: 360 };
export const REVIEW = { width: 988, height: 892 };

/** A soldier by himself, drawn larger than those in the ranks; his feet stand in the middle. */
export const MODEL = { width: 720, height: 640, ground: 44 };
export const modelAddress = (face: string) => `image/drill/models/${face}.png`;
