/** Shows one of several texts; a press opens the list of them above everything else. */
import type { DisplayNode } from '../display/DisplayNode';
import { stage } from '../display/stage';
import { stageSize } from '../display/stageSize';
import { RichText } from '../text/RichText';
import { theme } from '../theme/theme';
import { Box } from './Box';
import { Image } from './Image';
import { List } from './List';

const ROW_HEIGHT = 56;
/** More items than these are scrolled. */
const MOST_ROWS = 8;
const PADDING = 18;
/** Width of the board's border around the rows. */
const BORDER = 3;
/** The open list lies above every screen, dialog and toast. */
const ABOVE_ALL = 1_000_000;

/** Texts with colours of their own may have a light one, which the paper would swallow. */
const outlineOf = (text: string) => ({ stroke: text.includes('color') ? 2 : 0, strokeColor: theme.color.ink });

export class ComboBox extends Image {
  /** A value for each item, where that is more than its text. */
  values: readonly unknown[] = [];
  /** Runs when the player has chosen, before the listeners of "change". */
  selectHandler: ((index: number, box: ComboBox) => void) | null = null;
  /** Makes the board that the open list stands on. */
  makeBoard = () => new Image();

  readonly titleNode = new RichText({ fontSize: theme.size.text, color: theme.color.ink });
  private _items: readonly string[] = [];
  private _selectedIndex = -1;
  private list: DisplayNode | null = null;

  constructor() {
    super();
    this.solid = true;
    this.handCursor = true;
    this.titleNode.at({ name: 'title', left: PADDING, centerY: 0 });
    this.addChild(this.titleNode);
  }

  /** The texts to choose from, which may hold markup. */
  get items(): readonly string[] {
    return this._items;
  }
  set items(items: readonly string[]) {
    this._items = items;
    this.close();
    this.selectedIndex = Math.min(Math.max(this._selectedIndex, 0), items.length - 1);
  }

  get selectedIndex(): number {
    return this._selectedIndex;
  }
  set selectedIndex(index: number) {
    this._selectedIndex = index;
    const text = this._items[index] ?? '';
    this.titleNode.set({ text, ...outlineOf(text) });
  }

  /** The value of the chosen item. */
  get value(): unknown {
    return this.values[this._selectedIndex] ?? this._items[this._selectedIndex];
  }

  get isOpen(): boolean {
    return this.list !== null;
  }

  override clicked(event: unknown): void {
    if (this.isOpen) this.close();
    else this.open();
    super.clicked(event);
  }

  override onDisable(): void {
    this.close();
  }

  open(): void {
    if (this.isOpen || this.destroyed || !this._items.length) return;
    // Covers the stage, so that a press beside the list only closes it.
    const cover = new Box().at({ width: stageSize.width, height: stageSize.height, solid: true, zOrder: ABOVE_ALL });
    cover.onClick(this, this.close);
    const board = this.makeBoard();
    const height = Math.min(this._items.length, MOST_ROWS) * ROW_HEIGHT + BORDER * 2;
    board.setSize(this.layoutWidth, height);
    const below = this.localToStage(0, this.layoutHeight + 4);
    const above = this.localToStage(0, -4).y - height;
    board.place(below.x, below.y + height > stageSize.height && above > 0 ? above : below.y);
    const rows = new List(() => new ComboRow(this.layoutWidth - BORDER * 2));
    rows.vScroll = 'hidden';
    rows.renderHandler = (row, index) => row.show(this._items[index]!, index === this._selectedIndex, index > 0);
    rows.clickHandler = (index) => this.choose(index);
    board.addChild(rows.at({ left: BORDER, right: BORDER, top: BORDER, bottom: BORDER }));
    rows.array = this._items;
    rows.scrollToView(this._selectedIndex);
    cover.addChild(board);
    this.list = cover;
    stage.addChild(cover);
  }

  close(): void {
    this.list?.destroy();
    this.list = null;
  }

  private choose(index: number): void {
    this.close();
    this.selectedIndex = index;
    this.selectHandler?.(index, this);
    this.event('change', index);
  }
}

/** One item of the open list. */
class ComboRow extends Box {
  private readonly text = new RichText({ fontSize: theme.size.text }).at({ left: PADDING - BORDER, centerY: 0 });
  private chosen = false;
  private ruled = false;

  constructor(width: number) {
    super();
    this.handCursor = true;
    this.setSize(width, ROW_HEIGHT);
    this.addChild(this.text);
  }

  show(text: string, chosen: boolean, ruled: boolean): void {
    const { seal, ink } = theme.color;
    this.text.set({ text, color: chosen ? seal : ink, font: chosen ? theme.font.strong : '', ...outlineOf(text) });
    this.chosen = chosen;
    this.ruled = ruled;
    this.pointerLook(false);
  }

  override pointerLook(over: boolean): void {
    this.fill = this.chosen ? theme.color.goldLight : over ? theme.color.paperDeep : null;
  }

  protected override sizeChanged(): void {
    super.sizeChanged();
    if (this.ruled) this.graphics.drawRect(0, 0, this.layoutWidth, 2, theme.color.paperDeep);
  }
}
