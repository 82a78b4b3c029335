/** Pictures on pages. The painter and the page have to use the same sizes and positions. */

/** The picture beside a piece of advice. */
export const LESSON = { width: 784, height: 400 };

/** A field of the manor with its guards, and the picture shown until one is planted. */
export const FIELD_ROW = { width: 1480, height: 232 };
export const FIRST_STEPS = { width: 1232, height: 400 };

/** The best hero in front of his army: position of his feet, and the centres of the flags with his name. */
export const TRIUMPH = { width: 932, height: 490, x: 560, ground: 424, flags: [388, 734] } as const;

/** The ground for demonstrations of skills. `ground` is the vertical position of the feet. */
export const SKILL_PLAIN = { width: 588, height: 300, ground: 266 };

/** The camp before a battle, with a mat for each hero who may go. */
export const WAR_CAMP = { width: 1240, height: 262 };
