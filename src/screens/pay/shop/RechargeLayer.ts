/** The recharge shop on the stage: draws packs, the VIP scale and the cards, and sends the player to the payment. */
import { BaseLayer } from '../../../app/screens/BaseLayer';
import { Common, HIGHEST_VIP } from '../../../app/util/Common';
import { setItem } from '../../../engine/host/storage';
import type { PressEvent } from '../../../engine/input/PressEvent';
import { DAY } from '../../../engine/time/units';
import type { ReplyOf } from '../../../net/routes';
import type { RechargeGoods } from '../../../net/routes/players';
import { services } from '../../../services';
import { Functions } from '../../../state/Functions';
import { GameDataManager } from '../../../state/GameDataManager';
import { Payment } from '../Payment';
import { PayScreenController } from '../PayScreenController';
import type { CardPanel } from './CardPanel';
import { UI_RechargeUI } from './UI_RechargeUI';

export type FoodTicket = ReplyOf<'activity/getmonthcarddetail'>;
export type MonthCards = ReplyOf<'yueka/getplayeryuekadetail'>;

const text = (index: number, usual: string) => Functions.getMultilingualString(98, index, usual);

export class RechargeLayer extends BaseLayer {
  private readonly ui = this.addChild(new UI_RechargeUI());
  private _currentIndex = -1;
  /** Yuanbao that the player had when he chose the pack. */
  private yuanbao = 0;

  constructor(
    private readonly shopList: readonly RechargeGoods[],
    private readonly foodTicket: FoodTicket | null,
    private readonly monthCards: MonthCards | null,
  ) {
    super();
    const { ui } = this;
    ui.Button_close.onClick(this, this.event, 'close');
    ui.Button_vip.onClick(null, () => this.event('vipContent', GameDataManager.$playerInfo.vip_lv));
    ui.Button_vip_1.onClick(null, () => this.event('vipContent', GameDataManager.$playerInfo.vip_lv + 1));
    ui.List_1.renderHandler = (cell, index) => cell.show(this.shopList[index]!, index);
    ui.List_1.selectHandler = (index) => this.onSelect(index);
    for (const card of [ui.image_bg_YueKa, ui.image_bg_ZhiZunYueKa]) card.onClick(this, this.showMonthCards);
    this.on('androidPayType', this, this.onPayType);
  }

  get hasChosen(): boolean {
    return this._currentIndex >= 0;
  }

  override onEnable(): void {
    this.drawPacks();
    this.drawCards();
    this.drawVip();
  }

  private drawPacks(): void {
    if (this.shopList.length) this.ui.List_1.array = this.shopList;
  }

  drawVip(): void {
    const { ui } = this;
    const { vip_lv, vip_EXP } = GameDataManager.$playerInfo;
    const isHighest = vip_lv >= HIGHEST_VIP;
    const goal = Common.getNextVipValue(Math.min(vip_lv, HIGHEST_VIP - 1));
    this.drawPacks();
    ui.image_vip.skin = Common.getVipImage(vip_lv);
    ui.image_vip_1.skin = Common.getVipImage(vip_lv + 1);
    ui.Text_exp.text = `${vip_EXP}/${goal}`;
    ui.ProgressBar_1.value = isHighest ? 1 : vip_EXP / goal;
    ui.image_manji.visible = isHighest;
  }

  // -------------------------------------------------------------- cards

  private drawCards(): void {
    const { ui } = this;
    const ticket = this.foodTicket?.state === 0 ? this.foodTicket.data : null;
    ui.image_bg_liangpiao.visible = !!ticket?.monthCard;
    ui.abacus.visible = !ticket?.monthCard;
    if (ticket?.monthCard) {
      const days = Math.trunc((ticket.monthCard.endtime - ticket.localDateStamp) / DAY);
      ui.Text_leftdays_liangpiao.text = text(3, '余') + days + text(4, '天');
    }
    const cards = this.monthCards?.state === 0 ? this.monthCards.data : null;
    for (const card of [ui.image_bg_YueKa, ui.image_bg_ZhiZunYueKa]) card.visible = !!cards?.yueka;
    this.drawCard(ui.image_bg_YueKa, 'yueka1', [5, 7, 8, 9]);
    this.drawCard(ui.image_bg_ZhiZunYueKa, 'yueka2', [6, 10, 11, 12]);
  }

  private drawCard(card: CardPanel, kind: string, [yuan, left, unit, none]: readonly [number, number, number, number]) {
    if (!card.visible || this.monthCards?.state !== 0) return;
    const { yueka, playerData } = this.monthCards.data;
    const isKind = (entry: { productID: string } | null) => !!entry?.productID.includes(kind);
    const price = yueka.findLast(isKind)?.price;
    const day = playerData?.findLast(isKind)?.day;
    card.price.text = price === undefined ? '' : price + text(yuan, '元');
    card.days.text = day ? text(left, '剩余') + day + text(unit, '天') : text(none, '未激活');
  }

  private showMonthCards(event: PressEvent): void {
    event.stopPropagation();
    const window = services.ActivityController?.getInstance();
    // The shop may lie over an activity window that is open already, and which would stay on its page.
    window?.remove();
    window?.getSpecialActivityType('月卡');
    window?.show();
    this.event('close');
  }

  // -------------------------------------------------------------- buying

  private onSelect(index: number): void {
    const pack = this.shopList[index];
    if (!pack) return;
    this._currentIndex = index;
    setItem('TA_payType', '普通元宝充值');
    Payment.getInstance().setupPay(pack, () => this.finishBuy(index), this);
    this.ui.List_1.selectedIndex = -1;
    this.yuanbao = GameDataManager.$playerInfo.yuanbao;
  }

  private onPayType(method: string): void {
    const index = this._currentIndex;
    PayScreenController.getInstance().delePay();
    setItem('TA_payType', '普通元宝充值');
    void Payment.getInstance().startPay(method, this.shopList[index]!, false, () => this.finishBuy(index));
  }

  /** Called when a purchase has been credited, even if the screen has closed meanwhile. */
  finishBuy(index: number): void {
    const pack = this.shopList[index]!;
    const before = this.yuanbao;
    const { yuanbao } = GameDataManager.$playerInfo;
    pack.isFirstBuy = false;
    this.yuanbao = yuanbao;
    services.TADataManager.PayDealSuccessTrue();
    if (yuanbao > before)
      services.TADataManager.trackDeal('coin_change', {
        itemName: '元宝',
        changeType: '获得',
        changeNum: yuanbao - before,
        beforeNum: before,
        behindNum: yuanbao,
        reason: `充值明细-${pack.price}`,
      });
    this.drawVip();
  }
}
