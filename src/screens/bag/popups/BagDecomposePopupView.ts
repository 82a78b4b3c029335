/** The last word before pieces are taken apart or restored: what they give back. */
import { MessageConst } from '../../../app/bus/MessageConst';
import { MessageHelper } from '../../../app/bus/MessageHelper';
import { NetMessageConst } from '../../../app/bus/NetMessageConst';
import { ViewConst } from '../../../app/bus/ViewConst';
import { toast } from '../../../app/popups/toast';
import { BaseView } from '../../../app/screens/BaseView';
import { registerView } from '../../../app/screens/RegClassController';
import type { ReplyOf } from '../../../net/routes';
import { services } from '../../../services';
import { Functions } from '../../../state/Functions';
import { GameDataManager } from '../../../state/GameDataManager';
import { ObjectManager } from '../../../state/ObjectManager';
import { fillThings } from '../../things/ThingCell';
import { COPPER } from '../../things/thing';
import type { Cost } from '../queries/BagRefunds';
import type { EquipsItemData } from '../queries/types';
import { BAG_POPUPS, type BagDecomposePopupUI } from './layouts';

export interface Decomposing {
  data: readonly Cost[];
  /** From the bag; nobody wears them. */
  equipList: readonly EquipsItemData[];
  showType: typeof DECOMPOSE | typeof RESTORE;
  isBatch: boolean;
}

export const DECOMPOSE = 0;
export const RESTORE = 1;

const ROUTE = NetMessageConst.MESSAGE_GAME_SELLEQUIP;
type Sold = Extract<ReplyOf<typeof ROUTE>, { state: 0 }>['data'];

export class BagDecomposePopupView extends BaseView<Decomposing> {
  private isAsking = false;

  override getResourceList(): string[] {
    return [...super.getResourceList(), BAG_POPUPS];
  }

  override initView(): void {
    const { data, showType } = this.viewData;
    MessageHelper.on(ROUTE, this, this.sellequipHandler);
    this.isAsking = false;
    const popup = this.showInMiddle(this.createComponent<BagDecomposePopupUI>(BAG_POPUPS, 'BagDecomposePopupView'));
    popup.isDecompose.selectedIndex = showType;
    popup.givesAny(data.length > 0);
    fillThings(popup.itemList, data);
    popup.cancelBtn.onClick(this, this.closeView);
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
    if (reply.state === 0) this.settle(reply.data);
    else toast(reply.data);
    this.closeView();
    MessageHelper.event(MessageConst.MASSAGE_BAG_REFRESH_BAGVIEW);
  }

  private settle(sold: Sold): void {
    const { data: refunds, equipList, showType } = this.viewData;
    const party = ObjectManager.getGame_Party();
    const player = GameDataManager.$playerInfo!;
    for (const piece of equipList) track(piece, showType);
    player.gold = sold.playerGold;
    // The last of it may have paid for restoring.
    player.yuanbao = sold.yuanbao ?? player.yuanbao;
    for (const { itemID, count } of sold.items) party.resetOneItem(itemID, count);
    for (const piece of equipList) party.loseItem(piece, 1, piece);
    party.addEquipsFromServer(sold.armorEquips ?? []);
    const items = refunds.filter(({ itemID }) => itemID !== COPPER);
    const gains = Functions.getRewardItems({ ...sold, items }).filter(({ count }) => count > 0);
    if (gains.length) services.RewardsListLayer.getInstance().setRewardsDataTaskInfo(gains);
    services.MenuTopController.getInstance().refreshUserInfo();
  }
}

function track({ quality, basiclevel, name, id, lv, itemtype }: EquipsItemData, showType: number): void {
  services.TADataManager.trackDeal('item_action', {
    actionType: showType === RESTORE ? '装备还原' : '装备分解',
    actionAim: `${quality}品${basiclevel}阶`,
    changeNum: showType === RESTORE ? 0 : 1,
    equipName: name,
    equipID: id,
    equipLevel: lv,
    equipType: itemtype,
  });
}

registerView(ViewConst.Popup.BAGDECOMPOSEPOPUPVIEW, BagDecomposePopupView);
