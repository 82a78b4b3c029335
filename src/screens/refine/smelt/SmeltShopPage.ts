/** Sells pieces of equipment for the points that smelting brings. */
import { MessageHelper } from '../../../app/bus/MessageHelper';
import { NetMessageConst } from '../../../app/bus/NetMessageConst';
import { ViewConst } from '../../../app/bus/ViewConst';
import { toast } from '../../../app/popups/toast';
import { ViewController } from '../../../app/screens/ViewController';
import { Common } from '../../../app/util/Common';
import { LanguageManager } from '../../../app/util/LanguageManager';
import { colorOf } from '../../../engine/index';
import type { ReplyOf } from '../../../net/routes';
import { services } from '../../../services';
import { ObjectManager } from '../../../state/ObjectManager';
import { UserDataManager } from '../../../state/play/UserDataManager';
import { type SmeltOffer, SmeltShopCfg } from './readers';
import type { OfferCell, SmeltShopPanel } from './SmeltShopPanel';
import { smeltText } from './text';

const ROUTE = NetMessageConst.MESSAGE_SMELT_SMELTEXCHANGE;

const PIECES_IN_VIEW = 8;

const isAffordable = ({ smeltcost }: SmeltOffer['offer']) => smeltcost <= UserDataManager.getInstance().getSmeltNum();

export class SmeltShopPage {
  private shopCfgList: readonly SmeltOffer[] = [];
  isAsking = false;

  constructor(
    private readonly ui: SmeltShopPanel,
    private readonly exchanged: () => void,
  ) {
    ui.shopList.renderHandler = (cell, index) => this.draw(cell, this.shopCfgList[index]!);
    ui.tabs.forEach((tab, index) => {
      tab.label = smeltText(`ShopTab${index + 1}`);
      tab.onClick(this, this.fill);
    });
    MessageHelper.on(ROUTE, this, this.exchangeHandler);
    this.fill();
  }

  private fill(): void {
    this.shopCfgList = SmeltShopCfg.getInstance().getEquipCfgByType(this.ui.shopTab.selectedIndex + 1);
    this.ui.shopList.array = this.shopCfgList;
    this.ui.shade.visible = this.shopCfgList.length > PIECES_IN_VIEW;
    this.ui.shopList.scrollTo(0);
  }

  private draw(cell: OfferCell, { offer, equip }: SmeltOffer): void {
    const [first] = Common.getAttributeData(equip);
    const { id, name, quality } = equip;
    cell.itemName.text = name;
    cell.item.show(id, offer.type, quality);
    cell.equipAttribute.text = first ? `${first.name}:${first.value}` : LanguageManager.getlocal('common-notattribute');
    cell.needCount.text = smeltText('ShopSmeltcost', offer.smeltcost);
    cell.needCount.color = colorOf(isAffordable(offer) ? 'jade' : 'seal');
    cell.exchangeBtn.label = smeltText('ShopExchange');
    cell.exchangeBtn.onClick(this, this.ask, offer);
    cell.item.onClick(null, () => {
      ViewController.getInstance().openView(ViewConst.Popup.COMMONEQUIPDETAILVIEW, { id, type: offer.type });
    });
  }

  private ask(offer: SmeltOffer['offer']): void {
    const { itemID, type, smeltcost, name } = offer;
    if (!isAffordable(offer)) return toast(smeltText('Tips2'));
    ViewController.getInstance().openView(ViewConst.Tips.COMMONCONFIRMTIPSVIEW, {
      tips: smeltText('ExchangeTips', smeltcost, name),
      callback: () => {
        if (this.isAsking) return;
        this.isAsking = true;
        services.HttpManager.requst(ROUTE, { itemID, type });
      },
    });
  }

  private exchangeHandler(reply: ReplyOf<typeof ROUTE>): void {
    this.isAsking = false;
    if (reply.state !== 0) return toast(reply.data);
    const { weaponID: itemID, itemType: type, newEquipData } = reply.data;
    if (newEquipData) ObjectManager.$gameParty.addSingleEquipsFromServer(newEquipData);
    const data = { itemID, count: 1, type };
    ViewController.getInstance().openView(ViewConst.Tips.RECEIVEREWARDVIEW, { data });
    this.ui.shopList.refresh();
    this.exchanged();
  }
}
