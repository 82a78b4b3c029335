/** Lists, and panels that scroll. */
import { DisplayNode } from '../display/DisplayNode';
import { type CellSource, List } from '../widgets/List';
import type { ScrollMode } from '../widgets/ScrollArea';
import { ScrollPane } from '../widgets/ScrollPane';
import { note } from './texts';
import { theme } from './theme';

interface ListOptions {
  /** Cells side by side and rows in view; a width or height says it in pixels. */
  columns?: number;
  rows?: number;
  width?: number;
  height?: number;
  gap?: number;
  rowGap?: number;
  /** Bar or arrows that show when there is more than fits. "hidden" scrolls without them. */
  scroll?: ScrollMode;
  /** True: one row that scrolls sideways. */
  sideways?: boolean;
  elastic?: boolean;
  /** Columns and rows are the most: fewer data make a smaller list, which its panel then centres. */
  fit?: boolean;
  /** Words that stand there while there is nothing to list. */
  empty?: string;
  /** Lets the player select cells, and may tell which. */
  select?: boolean | ((index: number) => void);
}

/** `list(OfferCell, { columns: 2, rows: 4 })`. The screen fills it by `renderHandler` and `array`, or by `fillList`. */
export function list<C extends DisplayNode>(cell: CellSource<C>, options: ListOptions = {}): List<C> {
  const { columns = 1, rows = 1, gap = theme.step, rowGap = gap, scroll = 'bar', sideways = false } = options;
  const { width = null, height = null, elastic = false, fit = false, select = false, empty = '' } = options;
  const made = new List(cell);
  Object.assign(made, { repeatX: columns, repeatY: rows, spaceX: gap, spaceY: rowGap, elastic, fits: fit });
  made[sideways ? 'hScroll' : 'vScroll'] = scroll;
  made.selectEnable = select !== false;
  if (typeof select === 'function') made.selectHandler = select;
  if (empty) made.placeholder = note(empty);
  return made.setSize(width, height);
}

/** Lists other things, drawn in another way. The new way never draws the entries from before. */
export function fillList<C extends DisplayNode, Entry>(
  list: List<C>,
  entries: readonly Entry[],
  draw: (cell: C, entry: Entry, index: number) => void,
): void {
  list.array = [];
  list.renderHandler = (cell, index) => draw(cell, entries[index]!, index);
  list.array = entries;
}

/** Lists the same things after a change. The list stays where the player has scrolled it. */
export function refillList<C extends DisplayNode, Entry>(
  list: List<C>,
  entries: readonly Entry[],
  draw: (cell: C, entry: Entry, index: number) => void,
): void {
  const { scrollValue } = list;
  fillList(list, entries, draw);
  list.scrollTo(scrollValue);
}

/**
 * A shade over the end of a scrolling area: its content sinks into the ground (#rrggbb) for as long as more follows.
 */
export function sinking(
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

/** A panel of a fixed size over a longer text or column. */
export function scrollPane(
  content: DisplayNode,
  { width, height, scroll = 'bar' }: { width: number; height: number; scroll?: ScrollMode },
): ScrollPane {
  const pane = new ScrollPane(content);
  pane.vScroll = scroll;
  return pane.setSize(width, height);
}
