/** A notice over a page that research has yet to open: it says so, and a button leads there. */
import { area, type Button, type DisplayNode, Image, slip, type Text } from '../../../engine/index';

export const COVER = { width: 600, height: 440 };

export const lockedCover = (words: Text, go: Button, ...more: readonly DisplayNode[]): DisplayNode =>
  area(
    COVER,
    slip(COVER).at({ left: 0, top: 0 }),
    new Image('image/drill/padlock.png').at({ centerX: 0, top: 44, scaleX: 1.25, scaleY: 1.25 }),
    words.at({ centerX: 0, top: 206 }),
    go.at({ centerX: 0, top: 304 }),
    ...more,
  );
