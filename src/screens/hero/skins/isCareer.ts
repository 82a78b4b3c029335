/** Whether a skin belongs to a class; the others are a hero's own. */
import type { SkinEntry } from '../../../state/rows';

export const isCareer = (skin: SkinEntry): boolean => !!skin.unLockCareerName;
