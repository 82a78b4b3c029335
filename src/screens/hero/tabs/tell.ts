/** A word to the player. */
import { TipsLayer } from '../../../app/popups/TipsLayer';

export const tell = (words: unknown): void => TipsLayer.getInstance().displayTips(String(words ?? ''));
