/** Draws a shop that is open for a few days. */
import { onMoneyChange } from '../../../../app/bus/hearPurse';
import { Common } from '../../../../app/util/Common';
import { UtilsFunction } from '../../../../app/util/UtilsFunction';
import { fillList } from '../../../../engine/index';
import type { ReplyOf } from '../../../../net/routes';
import { Functions } from '../../../../state/Functions';
import { itemIds } from '../../../../state/ids';
import { ownedOf } from '../../../../things/thing';
import type { UI_Task_Sign_ActivityUI } from '../../window/UI_Task_Sign_ActivityUI';
import { PageLayer } from '../PageLayer';
import { activity_banner_zhekouUI } from './activity_banner_zhekouUI';
import type { WareCard } from './WareCard';

type Page = Extract<ReplyOf<'shopactivity/getshopdata'>, { state: 0 }>['data'];
type Ware = Page['shopData'][number];
export type Buy = (price: number, name: string, id: number, index: number) => void;

/** Longest name that is written in large letters. */
const SHORT_NAME = 4;
const purse = { itemID: itemIds.yuanbao, type: 'item' };

export class ZhekouShopLayer extends PageLayer {
  private wares: readonly Ware[] = [];
  private view: activity_banner_zhekouUI | null = null;

  constructor(
    node: UI_Task_Sign_ActivityUI,
    activityType: string,
    private readonly title: string,
    private readonly clickReceive: Buy,
    private readonly clickBannerYuanbao: () => void,
  ) {
    super(node, activityType);
  }

  setActivityData({ shopData, beginTime, endTime }: Page): void {
    this.wares = shopData;
    const ui = this.showView(new activity_banner_zhekouUI(this._activityType), 'page');
    this.view = ui;
    ui.Text_shopbanner.text = this.title;
    ui.Text_shopBannerTime.text =
      Functions.getMultilingualString(32, 1, '活动时间：') + Common.getActivityTimeStr(beginTime, endTime);
    ui.Button_1.onClick(this, this.clickBannerYuanbao);
    fillList(ui.List_shop, this.wares, (cell, ware, index) => this.onRender(cell, ware, index));
    this.showPurse();
    onMoneyChange(ui, () => this.showPurse());
  }

  private showPurse(): void {
    this.view?.purse.show({ ...purse, count: ownedOf(purse) });
  }

  private onRender(cell: WareCard, ware: Ware, index: number): void {
    const { itemID, type, count, price, originalPrice, discount, buyCount, maxCount, id } = ware;
    const { name } = UtilsFunction.getItemInfo(itemID, type);
    const short = Common.getNumberFourByWan;
    const isReduced = this._activityType === 'zhekouShop';
    const isSold = buyCount >= maxCount;
    cell.Text_task_name.text = name;
    cell.Text_task_name.fontSize = name.length > SHORT_NAME ? 26 : 32;
    cell.thing.show({ itemID, type, count }, { dim: isSold });
    cell.Text_number_01.text = `${short(buyCount)}/${short(maxCount)}`;
    cell.image_discount.visible = cell.image_chacha.visible = cell.Text_discount.visible = isReduced;
    cell.Text_discount_1.text = String(discount);
    cell.Text_discount.text = short(price);
    cell.Text_goldNumber.text = short(isReduced ? originalPrice : price);
    cell.Text_goldNumber.fontSize = isReduced ? 26 : 34;
    cell.image_sold.visible = isSold;
    cell.Button_buy_1.disabled = isSold;
    cell.Button_buy_1.onClick(null, () => this.clickReceive(price, name, id, index));
  }

  /** Counts one more purchase of a ware. */
  setActivityDataState(index: number): void {
    const ware = this.wares[index];
    if (!ware) return;
    ware.buyCount += 1;
    this.showPurse();
    this.view?.List_shop.refresh();
  }
}
