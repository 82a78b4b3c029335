/** Texts of the screens on which a hero rises. */
import { Functions } from '../../state/Functions';

const TEXTS = 109;

export const heroText = (index: number, standard: string) => Functions.getMultilingualString(TEXTS, index, standard);
