/** Measures that the formation battle shares with the painter of its pictures. */

/** Round signs for commands, with their names on small plates; the main one is larger. */
export const SIGN = { width: 150, height: 128, main: 152 } as const;

/** Rings on the ground, one below the other. */
export const RINGS = ['ours', 'theirs', 'acting', 'free', 'strike', 'help'] as const;
export type Ring = (typeof RINGS)[number];
export const RING = { width: 204, height: 72 } as const;

/** Effects of a blow, one below the other in their picture: sparks, the ink of a critical blow, the dust of a fall. */
export const IMPACTS = ['sparks', 'ink', 'dust'] as const;
export type ImpactLook = (typeof IMPACTS)[number];
export const IMPACT = { width: 300, height: 220 } as const;

/** The sign over a unit that can be struck or helped; its tip is at the lower edge. */
export const MARK = { width: 76, height: 88 } as const;
export const MARKS = ['strike', 'help', 'use'] as const;

/** Standards of both armies without the letter; the foot of the pole and the middle of the cloth. */
export const STANDARD = { width: 200, height: 400, foot: { x: 52, y: 386 }, cloth: { x: 118, y: 146 } } as const;

/** The plate of an army: the leader's face is a disc at its outer end. */
export const ARMY = { width: 600, height: 116, face: { x: 58, y: 58, width: 92 } } as const;

/** The stroke on which the name of a strong skill stands, and its icon before it. */
export const STROKE = {
  width: 820,
  height: 148,
  icon: { left: 232, top: 44, width: 60, height: 60 },
  name: 312,
} as const;

/** The picture of a great battle beside its save. Narrower places show the part of it around its middle. */
export const GLIMPSE = { width: 840, height: 480 } as const;

/** The wall on which kept campaigns hang, and the shelf below it. */
export const GALLERY = { width: 1576, wall: 668, shelf: 216 } as const;
/** A painting between its rods, and its cords at the sides and above: alone or with one other, and among several. */
export const PAINTINGS = {
  large: { width: 712, height: 558, picture: { width: 648, height: 382 } },
  small: { width: 446, height: 270, picture: { width: 382, height: 158 } },
} as const;
export const PAINTING_RIM = { side: 24, top: 52, bottom: 16 } as const;
/** An empty scroll, rolled up. */
export const ROLL = { width: 132, height: 62, looks: 3 } as const;
