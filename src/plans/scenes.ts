/** Scenes of pages: the painter and the page have to agree on their size, and on where the figures stand. */

/** The picture beside a piece of advice. */
export const LESSON = { width: 784, height: 400 };

/** A field of the manor with its guards, and the steps that lead to one. */
export const FIELD_ROW = { width: 1480, height: 232 };
export const FIRST_STEPS = { width: 1232, height: 400 };

/** The best hero before his army: the place of his feet, and the middle of the flags with his name. */
export const TRIUMPH = { width: 932, height: 490, x: 560, ground: 424, flags: [388, 734] } as const;

/** The plain on which skills are shown; feet stand at this height. */
export const SKILL_PLAIN = { width: 588, height: 300, ground: 266 };
