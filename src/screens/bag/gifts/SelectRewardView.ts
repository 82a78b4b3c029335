/** Lets the player pick one of the things that a gift can be. */
import { ViewConst } from '../../../app/bus/ViewConst';
import { toast } from '../../../app/popups/toast';
import { ItemsCfg } from '../../../app/readers/ItemsCfg';
import { BaseView } from '../../../app/screens/BaseView';
import { registerView } from '../../../app/screens/RegClassController';
import { ViewController } from '../../../app/screens/ViewController';
import { LanguageManager } from '../../../app/util/LanguageManager';
import { BAG_POPUPS, type SelectRewardUI } from '../popups/layouts';
import { GiftCfg, type giftRewardItmeCfg } from './GiftCfg';

const text = (key: string, ...values: unknown[]) => LanguageManager.getlocal(`SelectRewardView${key}`, values);

/** Type of a part, by the type of the whole thing. */
const PARTS = { item: 'item', soul: 'soul', weapon: 'weaponpiece', armor: 'armorpiece' };

export class SelectRewardView extends BaseView<{ itemId: number; itemCount: number }> {
  private rewardList: readonly giftRewardItmeCfg[] = [];
  private selectReward: giftRewardItmeCfg | null = null;

  override getResourceList(): string[] {
    return [...super.getResourceList(), BAG_POPUPS];
  }

  override initView(): void {
    const { itemId, itemCount } = this.viewData;
    const popup = this.showInMiddle(this.createComponent<SelectRewardUI>(BAG_POPUPS, 'SelectRewardView'));
    this.rewardList = GiftCfg.getInstance().getGiftsRewardsByItemId(itemId);
    this.selectReward = null;
    popup.heading.text = text('Title');
    popup.gift.show({ itemID: itemId, type: 'item' });
    popup.itemName.text = ItemsCfg.getInstance().getItemById(itemId)?.name ?? '';
    popup.itemCount.text = text('Count', itemCount);
    popup.selectTitle.text = text('SelectTitle');
    popup.list.renderHandler = (cell, index) => {
      const { itemId: itemID, itemType, itmeCount: count, isPiece, ...reward } = this.rewardList[index]!;
      const looks = { image: reward.itemImg, name: reward.itemName, quality: reward.itemQuality };
      const whole = { itemID, type: itemType, count, ...looks, fragmentImage: '' };
      const part = { itemID, type: PARTS[itemType], count, ...looks };
      cell.show(isPiece ? part : whole, { selected: this.rewardList[index] === this.selectReward });
    };
    popup.list.clickHandler = (index) => {
      const reward = this.rewardList[index]!;
      if (reward === this.selectReward) return explain(reward);
      this.selectReward = reward;
      popup.list.refresh();
    };
    popup.list.array = this.rewardList;
    popup.confirmBtn.onClick(this, this.confirm);
    popup.closeBtn.onClick(this, this.closeView);
  }

  private confirm(): void {
    const { selectReward, viewData } = this;
    if (!selectReward) return toast(text('Tips1'));
    this.closeView();
    ViewController.getInstance().openView(ViewConst.Popup.USEITEMVIEW, { ...viewData, selectReward });
  }
}

function explain({ itemId, itemType }: giftRewardItmeCfg): void {
  const { COMMONEQUIPDETAILVIEW, COMMONINFOVIEW } = ViewConst.Popup;
  const isGear = itemType === 'weapon' || itemType === 'armor';
  if (isGear) ViewController.getInstance().openView(COMMONEQUIPDETAILVIEW, { id: itemId, type: itemType });
  else ViewController.getInstance().openView(COMMONINFOVIEW, { itemId, itemType });
}

declare module '../../../services' {
  interface Views {
    SelectRewardView: SelectRewardView;
  }
}
registerView(ViewConst.Popup.SELECTREWARDVIEW, SelectRewardView);
