/** The training ground and its slots. The picture generator reads their places here. */

/** The ground behind everything, and each slot with its part of it. */
export const YARD = { width: 1684, height: 892 };
export const SLOT = { width: 554, height: 892, left: 11 };
/** The sheet on which a slot shows its text and its buttons. */
export const SHEET = { width: 536, height: 446, left: 9, top: 426 };
/** Height at which the front rank has its feet. */
export const FEET = 404;
/** Slots side by side. */
export const SLOTS = 3;

/** Pictures on the ground of free slots, one after the other. On a locked slot the drill master waits. */
export const TOOLS = ['targets', 'rack', 'drum'] as const;
/** Such a picture. Its things stand in the middle, so far above the lower edge. */
export const TOOL = { width: 300, height: 260, ground: 16 };
export const MASTER = { width: 330, height: 400, ground: 24 };
