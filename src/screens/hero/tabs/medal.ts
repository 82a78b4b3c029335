/** The medal on which a grade or a quality is written: the one that the hero has, and the next one, which shines. */
import { area, type DisplayNode, Image, label } from '../../../engine/index';

const SIZE = { width: 204, height: 150 };

/** Two signs to a line. */
export const grade = () => label({ size: 40, width: 84, align: 'center', leading: 0 });

export const medal = (words: DisplayNode, isNext = false): DisplayNode =>
  area(
    SIZE,
    new Image(`image/heroes/${isNext ? 'medalNext' : 'medal'}.png`).at({ left: 0, top: 0, ...SIZE }),
    words.at({ centerX: 0, centerY: 0 }),
  );
