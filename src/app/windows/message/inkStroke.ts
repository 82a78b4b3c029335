/** A broad brush stroke as the background of texts over a picture. */
import { seeded } from '../../../engine/base/random';
import type { DrawList } from '../../../engine/display/DrawList';
import { mix } from '../../../engine/theme/mix';
import { theme } from '../../../engine/theme/theme';

const WIDTH = 1290;
const HEIGHT = 226;
/** Height of the line that one hair of the brush draws. */
const HAIR = 4;
const COLOR = mix(theme.color.ink, theme.color.lacquer, 0.25);

/** Draws the stroke around a point. It is longest in the middle and shorter towards the upper and lower edge. */
export function drawInkStroke(graphics: DrawList, x: number, y: number): void {
  const nextRandom = seeded(77);
  const hairs = Math.round(HEIGHT / HAIR);
  const [left, right] = [x - WIDTH / 2, x + WIDTH / 2];
  for (let hair = 0; hair < hairs; hair++) {
    const edge = 1 - Math.sin((Math.PI * (hair + 0.5)) / hairs) ** 0.4;
    const from = left + edge * 150 + nextRandom() ** 2 * 150;
    const to = right - edge * 190 - nextRandom() ** 2 * 230;
    const top = y - HEIGHT / 2 + hair * HAIR;
    const low = top + HAIR + 0.8;
    graphics.drawPath(
      [from, top + 2, from + 40, top - 0.8, to - 70, top - 0.8, to, top + 2, to - 70, low, from + 40, low],
      COLOR,
    );
  }
}
