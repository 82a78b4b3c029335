/** Plants and animals on the maps: values shared by the plans of the maps, the painter, and the map's view. */

/** Region numbers on a map, for plants so high that people wade through them. */
export const TALL = { reeds: 13, grain: 14 } as const;
export type TallName = keyof typeof TALL;

/** Picture with clumps of these plants side by side. Each stands in the middle of its lower edge. */
export const CLUMP = { width: 256, height: 192, foot: 12, kinds: 4 } as const;

/**
 * Picture of small animals side by side: a bird standing, pecking, with wings up and with wings down, then a leaping
 * fish.
 */
export const SMALL = { width: 48, height: 44 } as const;
export const SMALL_ONES = ['stands', 'pecks', 'rises', 'falls', 'fish'] as const;
