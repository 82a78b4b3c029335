/** Parts that the pages of the workshop share. */
import {
  area,
  Box,
  type DisplayNode,
  ground,
  grow,
  type Image,
  label,
  row,
  type Text,
  theme,
  title,
} from '../../../engine/index';

export const PANEL = { width: 848, height: 770 };

/** The heading of a page, in brush writing. */
export const chapter = () => title({ size: 50, color: 'seal' });

/** A heading with a line that runs on to the right edge, or to the parts `beside` it. */
export function headingLine(words: Text, ...beside: readonly DisplayNode[]) {
  const line = new Box().at({ height: 2 });
  line.fill = theme.color.paperLine;
  return row({ width: PANEL.width, height: 76, gap: 20 }, words, grow(line), ...beside).at({ left: 0, top: -8 });
}

const PRICE = { width: 232, height: 96 };

/** The price of one time, beside the buttons. */
export const price = (picture: Image, count: Text) =>
  area(
    PRICE,
    ground('row'),
    picture.at({ left: 14, centerY: 0, width: 72, height: 72 }),
    count.at({ left: 100, centerY: 0 }),
  );
export const priceLook = { size: 40, fit: 122 } as const;

export const sectionLabel = () => label({ size: 32 });
