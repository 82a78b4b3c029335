/**
 * Soldiers as they stand in the field: sheets of moments side by side, facing right. The picture generator reads them
 * here.
 */

export const MOMENTS = ['stand', 'walk', 'attack', 'hurt', 'kneel', 'cheer'] as const;
export type Moment = (typeof MOMENTS)[number];

/** One moment; the feet stand in the middle, a little above the lower edge. */
export const FRAME = { width: 288, height: 264, ground: 18 };

/** The four realms' colours. */
export const CAMPS = ['wei', 'shu', 'wu', 'qun'] as const;
export type CampColor = (typeof CAMPS)[number];

/** `face` is the name of a kind's face: "ARC_1". */
export const troopAddress = (face: string, camp: CampColor): string => `image/drill/troops/${face}_${camp}.png`;

/** True for riders and machines, which take the room of two. */
export const isLarge = (face: string): boolean => /^(CAV|APP)/.test(face);

/** Dark outlines that stand in free places. */
export const SHADOWS = ['soldier', 'flag'] as const;
export type Shadow = (typeof SHADOWS)[number];
export const SHADOW = { width: 150, height: 200 };
export const shadowAddress = (name: Shadow): string => `image/drill/shadow_${name}.png`;
