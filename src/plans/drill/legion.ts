/** The grounds of the legions' page, and the figures before the ranks, drawn larger than soldiers. */

/** The camp behind the legions, and the ground on which each of them shows itself. */
export const CAMP = { width: 1684, height: 892 };
export const GROUND = { width: 304, height: 262 };

/** The general before a legion. His feet stand in the middle, a little above the lower edge. */
export const GENERAL = { width: 640, height: 580, ground: 36 };
/** Name of the picture for a legion without a leader: a waiting horse. */
export const NOBODY = 'none';
/** `sheet` is the name of the general's battle pictures. */
export const generalAddress = (sheet: string): string => `image/drill/generals/${sheet}.png`;

/**
 * Moments of a cloth in the wind, side by side. Its upper left corner, which is tied to the pole, lies a little inside.
 */
export const CLOTH = { width: 230, height: 330, frames: 8, left: 6, top: 20 };
/** `picture` is the flag's own. */
export const clothAddress = (picture: string): string => `image/drill/cloths/${picture}.png`;

export const POLE = { width: 116, height: 560, ground: 16 };
