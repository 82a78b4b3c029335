/**
 * Flags planted on the drill field for places of a line-up. The picture generator reads their names and measures here.
 */

/** One to five, a place that nobody defends, and before the camps whether a side attacks or defends. */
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
 * The flags before the camps: distance from the field's middle and from its upper edge on the usual stage, and size.
 */
export const CAMP_POSTS = { away: 244, y: 384, size: 0.58 };

/** A flag. Its pole stands in the middle, so far above the lower edge. */
export const POST = { width: 300, height: 380, ground: 16 };
