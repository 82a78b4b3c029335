/** Popups with two halves: a picture on lacquer on the left, a paper page on the right, and tabs beside it. */
import {
  area,
  Box,
  type DisplayNode,
  frame,
  ground,
  Image,
  lacquerBand,
  part,
  theme,
  type title,
} from '../../engine/index';

const SHEET = { width: 1584, height: 924 };
const TITLE = 86;
const LACQUER = { width: 632, height: SHEET.height - TITLE - 8 };
/** Size of the right page, which has the same margin on all sides. */
export const PAGE = { width: 848, height: 770 };
const PAGE_AT = { left: 688, top: 122 };
/** Position of the tabs, which overlap the frame. */
const TABS = { left: SHEET.width - 12, top: 108 };
/** Position of the sheet: together with its tabs it is centred. */
export const LEAVES_AT = { centerX: -78, centerY: 0 };

/** A picture in a golden frame at the top of the left half. */
export const framedPicture = (image: Image, height: number, ...overlays: readonly DisplayNode[]): DisplayNode => {
  const size = { width: 616, height };
  const fill = { left: 3, right: 3, top: 3, bottom: 3 };
  return area(size, image.at(fill), ...overlays, part('qualityFrame', 5).at(size)).at({ left: 8, top: 8 });
};

interface Leaves {
  left: readonly DisplayNode[];
  /** Pages of the right half. Only one of them is visible at a time. */
  pages: readonly DisplayNode[];
  tabs: DisplayNode;
  /** The button in the corner that closes the popup. */
  close: DisplayNode;
}

export function pagedFrame(name: string | ReturnType<typeof title>, { left, pages, tabs, close }: Leaves): DisplayNode {
  const border = new Box().at({ right: 0, top: 0, bottom: 0, width: 2 });
  border.fill = theme.color.gold;
  const lacquer = lacquerBand(LACQUER.width, LACQUER.height, border, ...left);
  return frame(
    name,
    { ...SHEET, padding: 0 },
    lacquer.at({ left: 8, top: TITLE }),
    // The frame covers the corners of the lacquer.
    ground('frame'),
    ...pages.map((page) => page.at(PAGE_AT)),
    tabs.at(TABS),
    close,
  );
}

/** A picture for these popups. */
export const welcomePicture = (name: string): Image => new Image(`image/welcome/${name}`);
