/** The picture of a magic weapon: the centre of its disc, and the distance of the skills from there. */
export const GRAIL_SCENE = { width: 1320, height: 972, x: 660, y: 406, radius: 311 };
