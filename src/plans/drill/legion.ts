/** Backgrounds of the legions' page, and the figures in front of the ranks, which are drawn larger than soldiers. */

/** The camp behind all legions, and the ground below each of them. */
export const CAMP = { width: 1684, height: 892 };
export const GROUND = { width: 304, height: 262 };

/** The general in front of a legion. His feet are in the middle, `ground` pixels above the lower edge. */
export const GENERAL = { width: 640, height: 580, ground: 36 };
/** Name of the picture for a legion without a leader: a waiting horse. */
export const NOBODY = 'none';
/** `sheet` is the name of the general's battle pictures. */
export const generalAddress = (sheet: string): string => `image/drill/generals/${sheet}.png`;

/**
 * Pictures of a flag in the wind, side by side. `left` and `top` are the position of its upper left corner, which is
 * tied to the pole.
 */
export const CLOTH = { width: 230, height: 330, frames: 8, left: 6, top: 20 };
/** `picture` is the name of the flag's picture. */
export const clothAddress = (picture: string): string => `image/drill/cloths/${picture}.png`;

export const POLE = { width: 116, height: 560, ground: 16 };
