/** Tells whether a skin belongs to a class. The others are a hero's own. */
import type { SkinEntry } from '../../../state/rows';

export const isCareer = (skin: SkinEntry): boolean => !!skin.unLockCareerName;
