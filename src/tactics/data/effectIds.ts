/** Numbers of special effects, as tables and rules count them. */
import { NO_EFFECT } from '../../state/ids';

/** The number by which skills and goods name what a special effect does. */
export const effectCase = (seid: number): number => seid - NO_EFFECT;
