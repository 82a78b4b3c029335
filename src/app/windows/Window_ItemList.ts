/** The party's items of one category, with their counts. */
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import type { ItemRow } from '../../state/rows';
import { Window_Selectable } from './Window_Selectable';

type Listed = ItemRow | null;

const ORDINARY = 1;
const KEY_ITEM = 2;

const ofType = (item: Listed, type: number) => GameDataManager.isItem(item) && item!.itypeId === type;

const CATEGORIES: Record<string, (item: Listed) => boolean> = {
  item: (item) => ofType(item, ORDINARY),
  keyItem: (item) => ofType(item, KEY_ITEM),
  weapon: (item) => GameDataManager.isWeapon(item),
  armor: (item) => GameDataManager.isArmor(item),
};

const party = () => ObjectManager.getGame_Party()!;

export class Window_ItemList extends Window_Selectable {
  _category = 'none';
  _data: Listed[] = [];

  setCategory(category: string): void {
    if (category === this._category) return;
    this._category = category;
    this.refresh();
    this.resetScroll();
  }

  override maxCols(): number {
    return 2;
  }
  override spacing(): number {
    return 48;
  }
  override maxItems(): number {
    return this._data?.length ?? 1;
  }
  item(): Listed {
    return this._data[this.index()] ?? null;
  }
  override isCurrentItemEnabled(): boolean {
    return this.isEnabled(this.item());
  }

  includes(item: Listed): boolean {
    return CATEGORIES[this._category]?.(item) ?? false;
  }
  needsNumber(): boolean {
    return true;
  }
  isEnabled(item: Listed): boolean {
    return party().canUse(item);
  }

  makeItemList(): void {
    this._data = (party().allItems() as Listed[]).filter((item) => this.includes(item));
    if (this.includes(null)) this._data.push(null);
  }

  selectLast(): void {
    this.select(Math.max(this._data.indexOf(party().lastItem() as Listed), 0));
  }

  override drawItem(index: number): void {
    const item = this._data[index];
    if (!item) return;
    const rect = this.itemRect(index);
    const width = rect.width - this.textPadding();
    this.changePaintOpacity(this.isEnabled(item));
    this.drawItemName(item, rect.x, rect.y, width - this.numberWidth());
    this.drawItemNumber(item, rect.x, rect.y, width);
    this.changePaintOpacity(true);
  }

  numberWidth(): number {
    return this.textWidth('000');
  }
  drawItemNumber(item: Listed, x: number, y: number, width: number): void {
    if (!this.needsNumber()) return;
    this.drawText(`:${party().numItems(item)}`, x, y, width, 'right');
  }

  override updateHelp(): void {
    this.setHelpWindowItem(this.item());
  }

  override refresh(): void {
    this.makeItemList();
    this.createContents();
    super.refresh();
  }
}
