/** Sizes and positions shared by tactics battles and the painter of their pictures. */

/** Round buttons for commands, with their names on small plates. The main one is larger. */
export const SIGN = { width: 150, height: 128, main: 152 } as const;

/** Rings on the ground, one below the other in their picture. */
export const RINGS = ['ours', 'theirs', 'acting', 'free', 'strike', 'help'] as const;
export type Ring = (typeof RINGS)[number];
export const RING = { width: 204, height: 72 } as const;

/**
 * Effects of a hit, one below the other in their picture: sparks, ink for a critical hit, dust for a fall. In wars, a
 * blade that comes from the left cuts, and cleaves with a critical hit.
 */
export const IMPACTS = ['sparks', 'ink', 'dust', 'cut', 'cleave'] as const;
export type ImpactLook = (typeof IMPACTS)[number];
export const IMPACT = { width: 300, height: 220 } as const;

/** The sign above a unit that can be attacked or helped. Its tip is at the lower edge. */
export const MARK = { width: 76, height: 88 } as const;
export const MARKS = ['strike', 'help', 'use'] as const;

/** Standards of both armies without the letter, with the positions of the pole's foot and of the cloth's centre. */
export const STANDARD = { width: 200, height: 400, foot: { x: 52, y: 386 }, cloth: { x: 118, y: 146 } } as const;

/** The plate of an army. `face` is the disc with the leader's portrait, at its outer end. */
export const ARMY = { width: 600, height: 116, face: { x: 58, y: 58, width: 92 } } as const;

/** The brush stroke behind the name of a strong skill, with the skill's icon before the name. */
export const STROKE = {
  width: 820,
  height: 148,
  icon: { left: 232, top: 44, width: 60, height: 60 },
  name: 312,
} as const;

/** The picture of a famous battle beside its save. Smaller areas show the part around its centre. */
export const GLIMPSE = { width: 840, height: 480 } as const;

/** The wall with the paintings of saved campaigns, and the shelf below it. */
export const GALLERY = { width: 1576, wall: 668, shelf: 216 } as const;
/** Paintings: `large` if there are at most two, otherwise `small`. `picture` is the part without the rods. */
export const PAINTINGS = {
  large: { width: 712, height: 558, picture: { width: 648, height: 382 } },
  small: { width: 446, height: 270, picture: { width: 382, height: 158 } },
} as const;
export const PAINTING_RIM = { side: 24, top: 52, bottom: 16 } as const;
/** A rolled-up scroll, which stands for an empty save. */
export const ROLL = { width: 132, height: 62, looks: 3 } as const;
