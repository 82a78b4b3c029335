/** A notice over a page that research has yet to open: it says what has to be studied, and a button leads there. */
import { area, type Button, type DisplayNode, Image, label, slip, type Text } from '../../../engine/index';
import { openerName, type openingTechnologies } from '../data/openers';

export const COVER = { width: 600, height: 440 };

export const lockedCover = (
  page: keyof typeof openingTechnologies,
  words: Text,
  go: Button,
  ...more: readonly DisplayNode[]
): DisplayNode =>
  area(
    COVER,
    slip(COVER).at({ left: 0, top: 0 }),
    new Image('image/drill/padlock.png').at({ centerX: 0, top: 34, scaleX: 1.25, scaleY: 1.25 }),
    words.at({ centerX: 0, top: 186 }),
    label(`须先在国监太算研究「${openerName(page)}」`, { size: 30, color: 'seal', fit: COVER.width - 60 }).at({
      centerX: 0,
      top: 258,
    }),
    go.at({ centerX: 0, top: 318 }),
    ...more,
  );
