/** Shards of heroes, with the number that a hero needs and where they are found. */
import { ViewConst } from '../../../app/bus/ViewConst';
import { descriptionRun } from '../../../app/readers/effectTexts';
import { ViewController } from '../../../app/screens/ViewController';
import { Functions } from '../../../state/Functions';
import type { BagCell } from '../../../things/shelves/BagCell';
import { BagDataManage } from '../BagDataManage';
import type { SoulItemData } from '../queries/types';
import { bagText } from '../text';
import type { BagPage } from './BagPage';
import type { SoulPane } from './panes';

export class SoulPage implements BagPage<SoulItemData> {
  private shown: SoulItemData | null = null;

  constructor(private readonly pane: SoulPane) {
    pane.soulInfoBtn.onClick(this, this.explain);
  }

  entries(): readonly SoulItemData[] {
    return BagDataManage.getInstance().getAllSoulData();
  }
  placeIn(): number {
    return -1;
  }

  draw(cell: BagCell, { id, count }: SoulItemData): void {
    cell.show({ itemID: id, type: 'soul', count });
    cell.tick(null);
  }

  show(soul: SoulItemData | null): void {
    const { pane } = this;
    this.shown = soul;
    pane.showsAny(soul !== null);
    if (!soul) return;
    const { id, name, count, piece } = soul;
    pane.soulItem.show({ itemID: id, type: 'soul', count });
    pane.soulItemName.text = name;
    pane.numTxt.text = bagText('SoulNumText', count);
    pane.use.write(bagText('SoulInfoTop'), bagText('SoulDescTop', piece, name));
    pane.source.write(bagText('SoulInfoButtom'), descriptionRun(Functions.findSoulMapInfo(id)));
  }

  private explain(): void {
    if (!this.shown) return;
    const { id: itemId } = this.shown;
    ViewController.getInstance().openView(ViewConst.Popup.COMMONINFOVIEW, { itemId, itemType: 'soul' });
  }
}
