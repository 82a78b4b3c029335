/** The last question before pieces are taken apart or restored. It shows what they give back. */
import { MessageConst } from '../../../app/bus/MessageConst';
import { MessageHelper } from '../../../app/bus/MessageHelper';
import { NetMessageConst } from '../../../app/bus/NetMessageConst';
import { ViewConst } from '../../../app/bus/ViewConst';
import { toast } from '../../../app/popups/toast';
import { BaseView } from '../../../app/screens/BaseView';
import { registerView } from '../../../app/screens/RegClassController';
import type { ReplyOf } from '../../../net/routes';
import { services } from '../../../services';
import { settleSale } from '../../rewards/replies/settleSale';
import type { Cost } from '../queries/BagRefunds';
import type { EquipsItemData } from '../queries/types';
import { BAG_POPUPS, type BagDecomposePopupUI } from './layouts';

export interface Decomposing {
  data: readonly Cost[];
  /** Pieces from the bag, which nobody wears. */
  equipList: readonly EquipsItemData[];
  showType: typeof DECOMPOSE | typeof RESTORE;
  isBatch: boolean;
}

export const DECOMPOSE = 0;
export const RESTORE = 1;

const ROUTE = NetMessageConst.MESSAGE_GAME_SELLEQUIP;

export class BagDecomposePopupView extends BaseView<Decomposing> {
  override getResourceList(): string[] {
    return [...super.getResourceList(), BAG_POPUPS];
  }

  override initView(): void {
    const { data, showType } = this.viewData;
    MessageHelper.on(ROUTE, this, this.sellequipHandler);
    const popup = this.showInMiddle(this.createComponent<BagDecomposePopupUI>(BAG_POPUPS, 'BagDecomposePopupView'));
    popup.isDecompose.selectedIndex = showType;
    popup.givesAny(data.length > 0);
    // Exact counts, not rounded ones: the player decides by them.
    popup.itemList.renderHandler = (cell, index) => void cell.show(data[index]!, { count: String(data[index]!.count) });
    popup.itemList.array = data;
    popup.cancelBtn.onClick(this, this.leave);
    popup.confirmBtn.onClick(this, this.confirm);
  }

  override dispose(): void {
    MessageHelper.off(ROUTE, this, this.sellequipHandler);
    super.dispose();
  }

  private confirm(): void {
    if (this.isAsking) return;
    this.isAsking = true;
    const { equipList, showType: type } = this.viewData;
    services.HttpManager.requst(ROUTE, { selfIDArray: equipList.map(({ selfID }) => selfID), type });
  }

  private sellequipHandler(reply: ReplyOf<typeof ROUTE>): void {
    const { data: refunds, equipList, showType } = this.viewData;
    if (reply.state === 0) settleSale(reply.data, equipList, refunds, showType === RESTORE);
    else toast(reply.data);
    this.closeView();
    MessageHelper.event(MessageConst.MASSAGE_BAG_REFRESH_BAGVIEW);
  }
}

declare module '../../../services' {
  interface Views {
    BagDecomposePopupView: BagDecomposePopupView;
  }
}
registerView(ViewConst.Popup.BAGDECOMPOSEPOPUPVIEW, BagDecomposePopupView);
