/** Flags for the positions of a line-up on the drill field. The picture generator uses these names and sizes, too. */

/**
 * Flags for positions one to five and for an undefended position, and the flags in front of the camps, which show
 * whether a side attacks or defends.
 */
export const POSTS = [
  'post1',
  'post2',
  'post3',
  'post4',
  'post5',
  'postEmpty',
  'blueAttacks',
  'blueDefends',
  'redAttacks',
  'redDefends',
] as const;

/**
 * The flags in front of the camps: horizontal distance from the field's middle, vertical position on the usual stage,
 * and scale.
 */
export const CAMP_POSTS = { away: 244, y: 384, size: 0.58 };

/** A flag. Its pole is in the middle, `ground` pixels above the lower edge. */
export const POST = { width: 300, height: 380, ground: 16 };
