/** A list of the party's items in one category, with their numbers. */
import { Image } from '../../../engine/widgets/Image';
import { GameDataManager } from '../../../state/GameDataManager';
import { ObjectManager } from '../../../state/ObjectManager';
import type { ItemRow } from '../../../state/rows';
import { loadItem } from '../../resources/addresses';
import { Window_Selectable } from './Window_Selectable';

type Listed = ItemRow | null;

const PICTURE = 48;
const PICTURE_LEFT = 14;

const ORDINARY = 1;
const KEY_ITEM = 2;

const ofType = (item: Listed, type: number) => GameDataManager.isItem(item) && item.itypeId === type;

const CATEGORIES: Record<string, (item: Listed) => boolean> = {
  item: (item) => ofType(item, ORDINARY),
  keyItem: (item) => ofType(item, KEY_ITEM),
  weapon: (item) => GameDataManager.isWeapon(item),
  armor: (item) => GameDataManager.isArmor(item),
};

export class Window_ItemList extends Window_Selectable {
  _category = 'none';
  _data: Listed[] = [];

  setCategory(category: string): void {
    if (category === this._category) return;
    this._category = category;
    this.refresh();
    this.resetScroll();
  }

  override standardFontSize(): number {
    return 36;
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
    return ObjectManager.$gameParty.canUse(item);
  }

  makeItemList(): void {
    this._data = (ObjectManager.$gameParty.allItems() as Listed[]).filter((item) => this.includes(item));
    if (this.includes(null)) this._data.push(null);
  }

  selectLast(): void {
    this.select(Math.max(this._data.indexOf(ObjectManager.$gameParty.lastItem() as Listed), 0));
  }

  override drawItem(index: number): void {
    const item = this._data[index];
    if (!item) return;
    const { x, y, width } = this.itemRect(index);
    const picture = new Image(loadItem(String(item.imageid)));
    this.rows.addChild(
      picture.setSize(PICTURE, PICTURE).place(x + PICTURE_LEFT, y + (this.itemHeight() - PICTURE) / 2),
    );
    this.drawText(item.name, x + PICTURE_LEFT * 2 + PICTURE, y);
    this.drawItemNumber(item, x, y, width - PICTURE_LEFT);
  }

  /** Space for the number after the colon. */
  numberWidth(): number {
    return this.textWidth('0000');
  }
  drawItemNumber(item: Listed, x: number, y: number, width: number): void {
    if (!this.needsNumber()) return;
    this.drawText(':', x, y, width - this.numberWidth(), 'right');
    this.drawText(ObjectManager.$gameParty.numItems(item), x, y, width, 'right');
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
