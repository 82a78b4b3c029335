/** The picture of a magic weapon: the middle of its disc, and how far from there the skills lie. */
export const GRAIL_SCENE = { width: 1320, height: 972, x: 660, y: 406, radius: 311 };
