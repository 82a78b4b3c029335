/** The page of items, which are only counted. They can be used, or put together. */
import { ViewConst } from '../../../app/bus/ViewConst';
import { descriptionRun } from '../../../app/readers/effectTexts';
import { ViewController } from '../../../app/screens/ViewController';
import type { BagCell } from '../../../things/shelves/BagCell';
import { BagDataManage } from '../BagDataManage';
import type { PropItemData } from '../queries/types';
import { bagText } from '../text';
import type { BagPage } from './BagPage';
import type { PropPane } from './panes';

/** Kind of gift whose owner picks one of the things in it. */
const CHOICE = 2;

export class PropPage implements BagPage<PropItemData> {
  private shown: PropItemData | null = null;

  constructor(private readonly pane: PropPane) {
    pane.itemUseBtn.onClick(this, this.use);
    pane.itemExchangeBtn.onClick(this, this.compose);
  }

  entries(): readonly PropItemData[] {
    return BagDataManage.getInstance().getAllPropData();
  }
  placeIn(): number {
    return -1;
  }

  draw(cell: BagCell, { id, count }: PropItemData): void {
    cell.show({ itemID: id, type: 'item', count });
    cell.tick(null);
  }

  show(prop: PropItemData | null): void {
    const { pane } = this;
    this.shown = prop;
    pane.showsAny(prop !== null);
    pane.offers(...(prop?.use ? [pane.itemUseBtn] : []), ...(prop?.changetype ? [pane.itemExchangeBtn] : []));
    if (!prop) return;
    pane.propItem.show({ itemID: prop.id, type: 'item', count: prop.count });
    pane.propItemName.text = prop.name;
    pane.propItemDesc.text = bagText('ItemAttributeText', BagDataManage.getInstance().getPropItemType(prop));
    pane.info.write(bagText('ItemInfoTop'), descriptionRun(prop.info));
  }

  private use(): void {
    if (!this.shown?.gifttype) return;
    const { id: itemId, count: itemCount, gifttype } = this.shown;
    const { SELECTREWARDVIEW, USEITEMVIEW } = ViewConst.Popup;
    ViewController.getInstance().openView(gifttype === CHOICE ? SELECTREWARDVIEW : USEITEMVIEW, { itemId, itemCount });
  }
  private compose(): void {
    if (!this.shown) return;
    ViewController.getInstance().openView(ViewConst.Popup.BAGITEMEXCHANGEVIEW, { itemId: this.shown.id });
  }
}
