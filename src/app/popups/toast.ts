/** A short word to the player, as texts of the server come. */
import { TipsLayer } from './TipsLayer';

export const toast = (words: unknown): void => TipsLayer.getInstance().displayTips(String(words ?? ''));
