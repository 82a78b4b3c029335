/** Asks once, then strengthens a piece several times. Each request waits for the success of the last one. */
import { MessageConst } from '../../app/bus/MessageConst';
import { MessageHelper } from '../../app/bus/MessageHelper';
import { NetMessageConst } from '../../app/bus/NetMessageConst';
import { ViewConst } from '../../app/bus/ViewConst';
import { toast } from '../../app/popups/toast';
import { BaseView } from '../../app/screens/BaseView';
import { registerView } from '../../app/screens/RegClassController';
import { LanguageManager } from '../../app/util/LanguageManager';
import { sound } from '../../engine/sound';
import { trackCoins } from '../../net/analytics/trackCoins';
import { setMoney } from '../../net/bookPurse';
import type { ReplyOf } from '../../net/routes';
import { services } from '../../services';
import { mostStrengthenings } from '../../state/functions/strengthening';
import { GameDataManager } from '../../state/GameDataManager';
import { BagDataManage } from '../bag/BagDataManage';
import type { EquipsItemData } from '../bag/queries/types';
import { applyEquip } from '../rewards/replies/applyEquip';
import { applyItems } from '../rewards/replies/applyItems';
import { showNeeds } from './CostBox';
import { REFINE, type UpEquipTipsUI } from './layouts';

const ROUTE = NetMessageConst.MESSAGE_GAME_EQUIPLEVELUP;

export class UpEquipTipsView extends BaseView<{ data: EquipsItemData; upCount: number }> {
  /** Strengthenings that are still to come. The server refuses those beyond the highest level. */
  private remaining = 0;
  private isRunning = false;
  private isCancelled = false;
  /** Coins before the request. The new amount is stored before this popup hears of the reply. */
  private gold = 0;

  override getResourceList(): string[] {
    return [...super.getResourceList(), REFINE];
  }

  override initView(): void {
    MessageHelper.on(ROUTE, this, this.UpNextLevel);
    this.isRunning = this.isCancelled = false;
    const popup = this.showInMiddle(this.createComponent<UpEquipTipsUI>(REFINE, 'UpEquipTipsView'));
    const { data: piece, upCount } = this.viewData;
    popup.tipsTxt.text = LanguageManager.getlocal('UpEquipTipsViewTips', [piece.name]);
    popup.forge.show(piece);
    // Each level costs more than the last one, so the price of the next level says little about that of ten.
    const times = Math.min(upCount, mostStrengthenings(piece) - piece.lv + 1);
    showNeeds(popup.costs, BagDataManage.getInstance().getUpLevelItem(piece, times));
    this.remaining = upCount;
    popup.cancelBtn.onClick(this, this.leave);
    popup.confirmBtn.onClick(this, this.onConfirmBtnClick);
  }

  override dispose(): void {
    MessageHelper.off(ROUTE, this, this.UpNextLevel);
    super.dispose();
  }

  /** Stops after the request that is under way, whose reply is still taken over. */
  protected override leave(): void {
    if (this.isRunning) this.isCancelled = true;
    else this.closeView();
  }
  private onConfirmBtnClick(): void {
    if (this.isRunning) return;
    this.isRunning = true;
    this.send();
  }
  private send(): void {
    this.gold = GameDataManager.$playerInfo.gold;
    services.HttpManager.requst(ROUTE, { selfIDs: [this.viewData.data.selfID] });
  }

  private UpNextLevel(reply: ReplyOf<typeof ROUTE>): void {
    if (reply.state !== 0) {
      toast(reply.data);
      return this.closeView();
    }
    const { data: piece } = this.viewData;
    const { gold = this.gold, items, equip } = reply.data;
    const { id: armorID, name: armorName, lv: armorLevel } = piece;
    services.TADataManager.trackDeal('armor_level_up', { armorID, armorName, armorLevel });
    trackCoins('铜币', this.gold, gold, '强化装备');
    setMoney({ gold });
    applyItems(items);
    applyEquip(equip);
    sound.playSound(GameDataManager.$SND_FILE_COMPOSE);
    MessageHelper.event(MessageConst.MASSAGE_BAG_REFRESH_BAGVIEW);
    this.remaining -= 1;
    if (this.remaining > 0 && !this.isCancelled) this.send();
    else this.closeView();
  }
}

declare module '../../services' {
  interface Views {
    UpEquipTipsView: UpEquipTipsView;
  }
}
registerView(ViewConst.Tips.UPEQUIPTIPSVIEW, UpEquipTipsView);
