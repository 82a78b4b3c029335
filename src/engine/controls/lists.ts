/** Lists, and panels that scroll. */
import { DisplayNode } from '../display/DisplayNode';
import { theme } from '../theme/theme';
import { type CellSource, List } from '../widgets/List';
import type { ScrollMode } from '../widgets/ScrollArea';
import { ScrollPane } from '../widgets/ScrollPane';
import { note } from './texts';

interface ListOptions {
  /** Number of columns and visible rows. `width` and `height` give the size in pixels instead. */
  columns?: number;
  rows?: number;
  width?: number;
  height?: number;
  gap?: number;
  rowGap?: number;
  /** Whether a bar or arrows show that there is more. "hidden" scrolls without either. */
  scroll?: ScrollMode;
  /** True: a single row that scrolls sideways. */
  sideways?: boolean;
  elastic?: boolean;
  /** Columns and rows are the maximum: fewer entries make the list smaller, so that its panel can centre it. */
  fit?: boolean;
  /** Text that is shown while the list is empty. */
  empty?: string;
  /** Lets the player select cells. A function is called with the selected index. */
  select?: boolean | ((index: number) => void);
}

/** `list(OfferCell, { columns: 2, rows: 4 })`. Fill it with `fillList`, or by `renderHandler` and `array`. */
export function list<C extends DisplayNode>(cell: CellSource<C>, options: ListOptions = {}): List<C> {
  const { columns = 1, rows = 1, gap = theme.step, rowGap = gap, scroll = 'bar', sideways = false } = options;
  const { width = null, height = null, elastic = false, fit = false, select = false, empty = '' } = options;
  const newList = new List(cell);
  Object.assign(newList, { repeatX: columns, repeatY: rows, spaceX: gap, spaceY: rowGap, elastic, fits: fit });
  newList[sideways ? 'hScroll' : 'vScroll'] = scroll;
  newList.selectEnable = select !== false;
  if (typeof select === 'function') newList.selectHandler = select;
  if (empty) newList.placeholder = note(empty);
  return newList.setSize(width, height);
}

/** Fills a list with other entries and another way to draw them. `draw` never gets the earlier entries. */
export function fillList<C extends DisplayNode, Entry>(
  list: List<C>,
  entries: readonly Entry[],
  draw: (cell: C, entry: Entry, index: number) => void,
): void {
  list.array = [];
  list.renderHandler = (cell, index) => draw(cell, entries[index]!, index);
  list.array = entries;
}

/** Fills a list again after a change, without changing its scroll position. */
export function refillList<C extends DisplayNode, Entry>(
  list: List<C>,
  entries: readonly Entry[],
  draw: (cell: C, entry: Entry, index: number) => void,
): void {
  const { scrollValue } = list;
  fillList(list, entries, draw);
  list.scrollTo(scrollValue);
}

/** A gradient over the lower end of a scrolling area, which fades into the background (#rrggbb) while more follows. */
export function fadeAtEnd(
  list: DisplayNode & Pick<ScrollPane, 'maxScroll' | 'scrollValue'>,
  ground: string,
  { width, height }: { width: number; height: number },
): DisplayNode {
  const shade = new DisplayNode().setSize(width, height).at({ mouseEnabled: false });
  shade.graphics.drawGradient(0, 0, width, height, [`${ground}00`, `${ground}eb`]);
  list.on('scroll', shade, () => {
    shade.alpha = Math.min(Math.max((list.maxScroll - list.scrollValue) / height, 0), 1);
  });
  return shade;
}

/** A scrolling panel of a fixed size. */
export function scrollPane(
  content: DisplayNode,
  { width, height, scroll = 'bar' }: { width: number; height: number; scroll?: ScrollMode },
): ScrollPane {
  const pane = new ScrollPane(content);
  pane.vScroll = scroll;
  return pane.setSize(width, height);
}
