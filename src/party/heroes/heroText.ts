/** Texts for screens about a hero's growth. */
import { Functions } from '../../state/Functions';

const TEXTS = 109;

export const heroText = (index: number, standard: string) => Functions.getMultilingualString(TEXTS, index, standard);
