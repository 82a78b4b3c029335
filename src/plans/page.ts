/** Size of the sheet that fills a page beside its left tabs, and of the pictures painted for it. */
export const PAGE_SHEET = { width: 1692, height: 900 } as const;
