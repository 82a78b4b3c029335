/** The medal on which a grade or a quality is written: the one that the hero has, and the next one, which shines. */
import { area, type DisplayNode, Image, title } from '../../../engine/index';

const SIZE = { width: 300, height: 220 };
const NEXT = { width: 408, height: 299 };

export const gradeText = (text = '', color: 'inkSoft' | 'seal' = 'inkSoft') => title(text, { size: 66, color });
/** Its colour is that of the quality, so it needs an outline. Two signs to a line. */
export const qualityText = () => title({ size: 50, width: 106, align: 'center', leading: 0, outline: 5 });

export function medal(words: DisplayNode, isNext = false): DisplayNode {
  const size = isNext ? NEXT : SIZE;
  if (isNext) words.scale(1.4);
  const disc = new Image(`image/heroes/${isNext ? 'medalNext' : 'medal'}.png`).at({ left: 0, top: 0, ...size });
  return area(size, disc, words.at({ centerX: 0, centerY: 0 }));
}
