/** Shows one of several texts. A press opens the list of all. */
import type { DisplayNode } from '../display/DisplayNode';
import { stage } from '../display/stage';
import { stageSize } from '../display/stageSize';
import { RichText } from '../text/RichText';
import { theme } from '../theme/theme';
import { Box } from './Box';
import { Image } from './Image';
import { List } from './List';

const ROW_HEIGHT = 56;
/** The open list shows up to this many items and scrolls through the rest. */
const MOST_ROWS = 8;
const PADDING = 18;
/** Width of the border around the open list. */
const BORDER = 3;
/** Drawing order of the open list: in front of every screen, dialog and message. */
const ABOVE_ALL = 1_000_000;

/** Texts with markup colours get an outline, since a light colour would be unreadable on paper. */
const outlineOf = (text: string) => ({ stroke: text.includes('color') ? 2 : 0, strokeColor: theme.color.ink });

export class ComboBox extends Image {
  /** Values of the items, if they differ from the texts. */
  values: readonly unknown[] = [];
  /** Runs when the player has chosen an item, before the listeners of "change". */
  selectHandler: ((index: number, box: ComboBox) => void) | null = null;
  /** Creates the background of the open list. */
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

  /** The texts to choose from, which may contain markup. */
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

  /** Value of the selected item. */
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
    // Covers the stage, so that a press beside the list closes it and has no other effect.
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
  private isSelected = false;
  private hasLineAbove = false;

  constructor(width: number) {
    super();
    this.handCursor = true;
    this.setSize(width, ROW_HEIGHT);
    this.addChild(this.text);
  }

  show(text: string, isSelected: boolean, hasLineAbove: boolean): void {
    const { seal, ink } = theme.color;
    this.text.set({
      text,
      color: isSelected ? seal : ink,
      font: isSelected ? theme.font.strong : '',
      ...outlineOf(text),
    });
    this.isSelected = isSelected;
    this.hasLineAbove = hasLineAbove;
    this.pointerLook(false);
  }

  override pointerLook(over: boolean): void {
    this.fill = this.isSelected ? theme.color.goldLight : over ? theme.color.paperDeep : null;
  }

  protected override sizeChanged(): void {
    super.sizeChanged();
    if (this.hasLineAbove) this.graphics.drawRect(0, 0, this.layoutWidth, 2, theme.color.paperDeep);
  }
}
