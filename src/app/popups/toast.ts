/**
 * Shows a short text to the player, usually one of the server's. An empty text shows nothing. `TipsLayer` has what else
 * there is: texts with their own colour or time, what follows them, and questions.
 */
import { TipsLayer } from './TipsLayer';

/** Longer texts are shown for more than the usual second. */
const SIGNS_OF_A_SECOND = 10;

export function toast(message: unknown): void {
  if (message === '' || message == null) return;
  const text = String(message);
  const seconds = text.length / SIGNS_OF_A_SECOND;
  if (seconds > 1) TipsLayer.getInstance().displayTips(text, undefined, null, seconds * 1000);
  else TipsLayer.getInstance().displayTips(text);
}
