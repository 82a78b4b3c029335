/** The training ground and its slots. The picture generator uses these positions, too. */

/** The whole ground, and the part of it that belongs to a slot. */
export const YARD = { width: 1684, height: 892 };
export const SLOT = { width: 554, height: 892, left: 11 };
/** The sheet with the text and the buttons of a slot. */
export const SHEET = { width: 536, height: 446, left: 9, top: 426 };
/** Vertical position of the feet of the front rank. */
export const FEET = 404;
/** Number of slots side by side. */
export const SLOTS = 3;

/** Pictures for free slots, in turn. On a locked slot, the drill master is shown. */
export const TOOLS = ['targets', 'rack', 'drum'] as const;
/** Such a picture. Its objects are in the middle, `ground` pixels above the lower edge. */
export const TOOL = { width: 300, height: 260, ground: 16 };
export const MASTER = { width: 330, height: 400, ground: 24 };
