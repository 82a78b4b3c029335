/** Size of the sheet that fills a page beside its left tabs, and of the pictures painted for it. */
export const PAGE_SHEET = { width: 1692, height: 900 } as const;

/** A plate of lacquer for one of several choices on the menu's pages. */
export const PLATE = { width: 296, height: 77 } as const;
