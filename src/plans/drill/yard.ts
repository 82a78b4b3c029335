/** The training ground and its slots. The picture generator reads their places here. */

/** The ground over all slots, and each slot with its part of it. */
export const YARD = { width: 1684, height: 452 };
export const SLOT = { width: 546, height: 892, left: 23, margin: 21 };
/** Where the front rank has its feet, and the slot's words begin. */
export const FEET = 390;
export const WORDS = 458;
/** What fits beside each other. */
export const SLOTS = 3;

/** What stands on the ground of a free slot, one after the other. */
export const TOOLS = ['targets', 'drum', 'rack'] as const;
/** Their feet stand in the middle, so far above the picture's lower edge. */
export const TOOL = { width: 300, height: 260, ground: 16 };
