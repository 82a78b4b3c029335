/**
 * Base of the pages that list equipment and describe one piece. `EquipPage` and `WearPage` add what the player can do
 * with it.
 */
import { ViewConst } from '../../../app/bus/ViewConst';
import { ViewController } from '../../../app/screens/ViewController';
import type { BagCell } from '../../../things/shelves/BagCell';
import { BagDataManage } from '../BagDataManage';
import type { EquipsItemData } from '../queries/types';
import type { BagPage } from './BagPage';
import type { EquipPane } from './panes';
import { showPiece } from './showPiece';

const WEAPON = 1;

export abstract class GearPage implements BagPage<EquipsItemData> {
  protected shown: EquipsItemData | null = null;

  constructor(protected readonly pane: EquipPane) {
    pane.infoBtn.onClick(this, this.explain);
    pane.refineBtn.onClick(this, this.refine);
  }

  abstract entries(): readonly EquipsItemData[];

  placeIn(pieces: readonly EquipsItemData[]): number {
    return pieces.findIndex(({ selfID }) => selfID === this.shown?.selfID);
  }

  draw(cell: BagCell, piece: EquipsItemData): void {
    const { id, itemtype, quality, lv, palyerName = '' } = piece;
    cell.show({ itemID: id, type: itemtype, quality, name: palyerName }, { count: lv > 1 ? `+${lv - 1}` : '' });
    cell.tick(null);
  }

  show(piece: EquipsItemData | null): void {
    this.shown = piece;
    showPiece(this.pane, piece);
  }

  /** Shows the piece with this number, into which the shown one has turned. */
  follow(selfID: number): void {
    this.shown = BagDataManage.getInstance().getEquipDataBySelfId(selfID) ?? null;
  }

  private explain(): void {
    if (!this.shown) return;
    const { id: itemId, etypeId } = this.shown;
    const itemType = etypeId === WEAPON ? 'weapon' : 'armor';
    ViewController.getInstance().openView(ViewConst.Popup.COMMONINFOVIEW, { itemId, itemType });
  }
  private refine(): void {
    if (this.shown) ViewController.getInstance().openView(ViewConst.Popup.BAGREFINEPOPUPVIEW, { data: this.shown });
  }
}
