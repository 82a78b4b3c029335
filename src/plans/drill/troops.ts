/**
 * Soldiers on the field: pictures with several poses side by side, all facing right. The picture generator uses these
 * values, too.
 */

export const MOMENTS = ['stand', 'walk', 'attack', 'hurt', 'kneel', 'cheer'] as const;
export type Moment = (typeof MOMENTS)[number];

/** One pose. The feet are in the middle, `ground` pixels above the lower edge. */
export const FRAME = { width: 288, height: 264, ground: 18 };

/** Colours of the four powers. */
export const CAMP_COLORS = ['wei', 'shu', 'wu', 'qun'] as const;
export type CampColor = (typeof CAMP_COLORS)[number];

/** `face` is the name of the portrait for a kind of soldiers, such as "ARC_1". */
export const troopAddress = (face: string, camp: CampColor): string => `image/drill/troops/${face}_${camp}.png`;

/** True for riders and machines, which need the space of two soldiers. */
export const isLarge = (face: string): boolean => /^(CAV|APP)/.test(face);

/** Dark silhouettes for empty positions. */
export const SHADOWS = ['soldier', 'flag'] as const;
export type Shadow = (typeof SHADOWS)[number];
export const SHADOW = { width: 150, height: 200 };
export const shadowAddress = (name: Shadow): string => `image/drill/shadow_${name}.png`;
