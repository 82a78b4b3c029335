/** Colours that were chosen for dark grounds, as they can be read on paper. */
import { type Hex, mix } from './mix';
import { theme } from './theme';

/** The brightest that a colour may be on paper, where 255 is white. */
const BRIGHTEST = 112;

/** White becomes ink, and what is too light keeps its hue in a darker tone. */
export function onPaper(color: string): Hex {
  if (/^#f{6}$/i.test(color)) return theme.color.ink as Hex;
  const [red, green, blue] = [1, 3, 5].map((at) => Number.parseInt(color.slice(at, at + 2), 16)) as [
    number,
    number,
    number,
  ];
  const brightness = red * 0.3 + green * 0.59 + blue * 0.11;
  return mix('#000000', color, Math.min(1, BRIGHTEST / brightness));
}
