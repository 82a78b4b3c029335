/** The medal on which a grade or a quality is written: the one that the hero has, and the next one, which shines. */
import { area, type DisplayNode, Image, label } from '../../../engine/index';

const SIZE = { width: 204, height: 150 };

export const gradeText = () => label({ size: 40 });
/** Its colour is that of the quality, so it needs an outline. Two signs to a line. */
export const qualityText = () => label({ size: 36, width: 76, align: 'center', leading: 0, outline: 4 });

export const medal = (words: DisplayNode, isNext = false): DisplayNode =>
  area(
    SIZE,
    new Image(`image/heroes/${isNext ? 'medalNext' : 'medal'}.png`).at({ left: 0, top: 0, ...SIZE }),
    words.at({ centerX: 0, centerY: 0 }),
  );
