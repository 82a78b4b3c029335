/** Measures of the window in which offers and events are shown. */

/** Everything beside the window's menu. */
export const PAGE = { width: 1244, height: 870 } as const;

/** The picture at the head of most pages. */
export const BANNER = { width: PAGE.width, height: 187 } as const;
