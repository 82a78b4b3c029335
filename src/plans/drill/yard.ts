/** The training ground and its slots. The picture generator reads their places here. */

/** The ground behind everything, and each slot with its part of it. */
export const YARD = { width: 1684, height: 892 };
export const SLOT = { width: 554, height: 892, left: 11 };
/** The sheet on which a slot tells and asks. */
export const SHEET = { width: 536, height: 446, left: 9, top: 426 };
/** Where the front rank has its feet. */
export const FEET = 404;
/** What fits beside each other. */
export const SLOTS = 3;

/** What stands on the ground of a free slot, one after the other; whoever trains the recruits waits on those that are shut. */
export const TOOLS = ['targets', 'rack', 'drum'] as const;
/** Their feet stand in the middle, so far above the picture's lower edge. */
export const TOOL = { width: 300, height: 260, ground: 16 };
export const MASTER = { width: 330, height: 400, ground: 24 };
