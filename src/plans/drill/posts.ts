/** Flags planted on the drill field for places of a line-up. The picture generator reads their names and measures here. */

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

/** Those before the camps: how far from the field's middle, from its upper edge on the usual stage, and how large. */
export const CAMP_POSTS = { away: 244, y: 384, size: 0.58 };

/** The pole stands in the middle, so far above the lower edge. */
export const POST = { width: 300, height: 380, ground: 16 };
