/** A short word to the player, as texts of the server come. A refusal without words says nothing. */
import { TipsLayer } from './TipsLayer';

export function toast(words: unknown): void {
  if (words !== '' && words != null) TipsLayer.getInstance().displayTips(String(words));
}
