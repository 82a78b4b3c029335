/** Shows a short text to the player, mostly one of the server's. A refusal without words shows nothing. */
import { TipsLayer } from './TipsLayer';

export function toast(words: unknown): void {
  if (words !== '' && words != null) TipsLayer.getInstance().displayTips(String(words));
}
