/** Popups of two leaves: a picture on lacquer at the left, a page of paper at the right, and tabs beside it. */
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
/** The page has the same margin at all sides. */
export const PAGE = { width: 848, height: 770 };
const PAGE_AT = { left: 688, top: 122 };
/** Place of the tabs, which reach over the frame. */
const TABS = { left: SHEET.width - 12, top: 108 };
/** Place of the sheet: together with its tabs it stands in the middle. */
export const LEAVES_AT = { centerX: -78, centerY: 0 };

/** A picture in a golden frame at the head of the left leaf. */
export const picture = (image: Image, height: number, ...over: readonly DisplayNode[]): DisplayNode => {
  const size = { width: 616, height };
  const fill = { left: 3, right: 3, top: 3, bottom: 3 };
  return area(size, image.at(fill), ...over, part('qualityFrame', 5).at(size)).at({ left: 8, top: 8 });
};

interface Leaves {
  left: readonly DisplayNode[];
  /** Pages of the right leaf, of which one shows at a time. */
  pages: readonly DisplayNode[];
  tabs: DisplayNode;
  /** The button that closes the popup, at its corner. */
  close: DisplayNode;
}

export function leaves(name: string | ReturnType<typeof title>, { left, pages, tabs, close }: Leaves): DisplayNode {
  const edge = new Box().at({ right: 0, top: 0, bottom: 0, width: 2 });
  edge.fill = theme.color.gold;
  const lacquer = lacquerBand(LACQUER.width, LACQUER.height, edge, ...left);
  return frame(
    name,
    { ...SHEET, padding: 0 },
    lacquer.at({ left: 8, top: TITLE }),
    // The frame lies above the lacquer, whose corners it covers.
    ground('frame'),
    ...pages.map((page) => page.at(PAGE_AT)),
    tabs.at(TABS),
    close,
  );
}

/** A picture of these popups. */
export const still = (name: string): Image => new Image(`image/welcome/${name}`);
