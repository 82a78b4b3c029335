/** Opens gifts, as many at once as the player likes. */
import { MessageConst } from '../../../app/bus/MessageConst';
import { MessageHelper } from '../../../app/bus/MessageHelper';
import { NetMessageConst } from '../../../app/bus/NetMessageConst';
import { ViewConst } from '../../../app/bus/ViewConst';
import { toast } from '../../../app/popups/toast';
import { ItemsCfg } from '../../../app/readers/ItemsCfg';
import { BaseView } from '../../../app/screens/BaseView';
import { registerView } from '../../../app/screens/RegClassController';
import { LanguageManager } from '../../../app/util/LanguageManager';
import type { ReplyOf } from '../../../net/routes';
import { services } from '../../../services';
import { ObjectManager } from '../../../state/ObjectManager';
import { contentsOf } from '../../../things/contentsOf';
import { fillThings } from '../../../things/ThingCell';
import { BagDataManage } from '../BagDataManage';
import { BAG_POPUPS, type UseItemUI } from '../popups/layouts';
import type { giftRewardItmeCfg } from './GiftCfg';

const ROUTE = NetMessageConst.MESSAGE_GIFTPACKAGE_EXCHANGEGIFTPACKAGE;
const text = (key: string, ...values: unknown[]) => LanguageManager.getlocal(`UseItemView${key}`, values);

/** Most gifts that one request may open, by kind of gift. Other kinds have no limit. */
const MOST_AT_ONCE: Readonly<Record<number, number>> = { 1: 1000, 2: 1000, 3: 100 };

interface Use {
  itemId: number;
  itemCount: number;
  /** Content that the player has chosen, if the gift asks for a choice. */
  selectReward?: giftRewardItmeCfg;
}

export class UseItemView extends BaseView<Use> {
  private popup!: UseItemUI;
  /** Number of gifts that the server has been asked to open. */
  private askedCount = 0;

  override getResourceList(): string[] {
    return [...super.getResourceList(), BAG_POPUPS];
  }

  override initView(): void {
    const { itemId, itemCount, selectReward } = this.viewData;
    MessageHelper.on(ROUTE, this, this.exchangegiftpackageHandler);
    this.askedCount = 0;
    const popup = this.showInMiddle(this.createComponent<UseItemUI>(BAG_POPUPS, 'UseItemView'));
    const { name = '', gifttype = 0 } = ItemsCfg.getInstance().getItemById(itemId) ?? {};
    this.popup = popup;
    popup.heading.text = text('Title');
    popup.confirmBtn.label = text('UseBtn');
    popup.item.show({ itemID: itemId, type: 'item' });
    popup.itemName.text = selectReward ? text('ItemName2', name, selectReward.itemName) : text('ItemName', name);
    popup.itemCount.text = text('ItemCount', itemCount);
    const contents = contentsOf(itemId).filter(({ giftId }) => !selectReward || giftId === selectReward.giftId);
    popup.contents.visible = contents.length > 0;
    fillThings(popup.contents, contents);
    popup.amount.most = Math.min(itemCount, MOST_AT_ONCE[gifttype] ?? itemCount);
    popup.confirmBtn.onClick(this, this.confirm);
    popup.closeBtn.onClick(this, this.leave);
  }

  override dispose(): void {
    MessageHelper.off(ROUTE, this, this.exchangegiftpackageHandler);
    super.dispose();
  }

  /** Closes the popup, but not while a request runs: the popup has to take its answer. */
  protected override leave(): void {
    if (!this.askedCount) this.closeView();
  }
  private confirm(): void {
    if (this.askedCount) return;
    this.askedCount = this.popup.amount.value;
    const { itemId: itemID, selectReward } = this.viewData;
    const fields = { count: this.askedCount, itemID, selectedID: selectReward?.giftId ?? null };
    services.HttpManager.requst(ROUTE, fields);
  }

  private exchangegiftpackageHandler(reply: ReplyOf<typeof ROUTE>): void {
    const { itemId } = this.viewData;
    if (reply.state === 0) {
      const gift = BagDataManage.getInstance().getOldItemDataByItemId(itemId);
      ObjectManager.$gameMap.finishTask(reply, `兑换道具礼包itemID_${itemId}`);
      ObjectManager.$gameParty.loseUserItem(gift, this.askedCount);
      MessageHelper.event(MessageConst.MASSAGE_BAG_REFRESH_BAGVIEW);
    } else toast(reply.data);
    this.closeView();
  }
}

declare module '../../../services' {
  interface Views {
    UseItemView: UseItemView;
  }
}
registerView(ViewConst.Popup.USEITEMVIEW, UseItemView);
