/** A medal with a grade or a quality written on it. The medal of the next one is larger, and shines. */
import { area, type DisplayNode, Image, title } from '../../../engine/index';

const SIZE = { width: 300, height: 220 };
const NEXT = { width: 408, height: 299 };

export const gradeLabel = (text = '', color: 'inkSoft' | 'seal' = 'inkSoft') => title(text, { size: 66, color });
/** Text of a quality, with two characters in each line. It has the quality's colour, so it needs an outline. */
export const qualityText = () => title({ size: 50, width: 106, align: 'center', leading: 0, outline: 3 });

export function medal(words: DisplayNode, isNext = false): DisplayNode {
  const size = isNext ? NEXT : SIZE;
  if (isNext) words.scale(1.4);
  const disc = new Image(`image/heroes/${isNext ? 'medalNext' : 'medal'}.png`).at({ left: 0, top: 0, ...size });
  return area(size, disc, words.at({ centerX: 0, centerY: 0 }));
}
