/** Shows a short text to the player, mostly one of the server's. A refusal without words shows nothing. */
import { TipsLayer } from './TipsLayer';

/** More can't be read in the usual second. */
const SIGNS_OF_A_SECOND = 10;

export function toast(words: unknown): void {
  if (words === '' || words == null) return;
  const text = String(words);
  const seconds = text.length / SIGNS_OF_A_SECOND;
  if (seconds > 1) TipsLayer.getInstance().displayTips(text, undefined, null, seconds * 1000);
  else TipsLayer.getInstance().displayTips(text);
}
