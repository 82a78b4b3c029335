/** A place that can still be filled: a dashed border with a cross in it. */
import { DisplayNode, mix, theme } from '../../../engine/index';

const { paperLine, inkSoft } = theme.color;
const COLOR = mix(paperLine, inkSoft, 0.2);
const [DASH, LINE] = [12, 3];

/** Where dashes begin along a side, so that they end where they have begun. */
function dashes(length: number): number[] {
  const count = Math.floor((length / DASH + 1) / 2);
  const margin = (length - (count * 2 - 1) * DASH) / 2;
  return Array.from({ length: count }, (_, place) => margin + place * 2 * DASH);
}

export function cross(size: number, color: string = COLOR): DisplayNode {
  const made = new DisplayNode().setSize(size, size);
  const thick = size / 7;
  const middle = (size - thick) / 2;
  made.graphics.drawRoundRect(0, middle, size, thick, thick / 2, color);
  made.graphics.drawRoundRect(middle, 0, thick, size, thick / 2, color);
  return made;
}

export function vacant(
  { width, height }: { width: number; height: number },
  size = 56,
  color: string = COLOR,
): DisplayNode {
  const place = new DisplayNode().setSize(width, height);
  const { graphics } = place;
  for (const x of dashes(width)) for (const y of [0, height - LINE]) graphics.drawRect(x, y, DASH, LINE, color);
  for (const y of dashes(height)) for (const x of [0, width - LINE]) graphics.drawRect(x, y, LINE, DASH, color);
  place.addChild(cross(size, color).at({ centerX: 0, centerY: 0 }));
  return place;
}
