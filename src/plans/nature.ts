/** Plants and beasts that live on the maps by themselves: their plans, their painter and the view share this. */

/** Regions of a map with plants so high that people wade through them. */
export const TALL = { reeds: 13, grain: 14 } as const;
export type TallName = keyof typeof TALL;

/** Clumps of such plants stand side by side in their picture, each on the middle of its lower edge. */
export const CLUMP = { width: 256, height: 192, foot: 12, kinds: 4 } as const;

/** Birds in a row: standing, pecking, wings up, wings down. Then a fish that leaps. */
export const SMALL = { width: 48, height: 44 } as const;
export const SMALL_ONES = ['stands', 'pecks', 'rises', 'falls', 'fish'] as const;
