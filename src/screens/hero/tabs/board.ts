/** A part of a tab: an upright heading on lacquer, and the content beside it. */
import { area, type DisplayNode, ground, lacquerBand, title } from '../../../engine/index';
import { PAGE } from '../page/UI_Hero_infoUI';

const BAND = 84;
const EDGE = 3;

/** Width of the room for the content. */
export const CONTENT_WIDTH = PAGE.width - BAND;

/** The heading's text, with two characters in each line. */
export const heading = (text: string) => title(text, { size: 29, width: 64, align: 'center', leading: -2 });

export const board = (height: number, words: DisplayNode, ...content: readonly DisplayNode[]): DisplayNode =>
  area(
    { width: PAGE.width, height },
    ground('row'),
    lacquerBand(BAND - EDGE, height - 2 * EDGE, words.at({ centerX: 0, centerY: 0 })).at({ left: EDGE, top: EDGE }),
    area({ width: CONTENT_WIDTH, height }, ...content).at({ left: BAND, top: 0 }),
  );
