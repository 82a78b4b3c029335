/** Sizes for the window with offers and events. */

/** The area beside the window's menu. */
export const PAGE = { width: 1244, height: 870 } as const;

/** The picture at the top of most pages. */
export const BANNER = { width: PAGE.width, height: 187 } as const;
