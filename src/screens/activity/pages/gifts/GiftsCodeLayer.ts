/** Draws the slip for gift codes. */
import { toast } from '../../../../app/popups/toast';
import { Functions } from '../../../../state/Functions';
import { activity_banner3UI } from '../../layouts/activity_banner3UI';
import type { UI_Task_Sign_ActivityUI } from '../../window/UI_Task_Sign_ActivityUI';
import { PageLayer } from '../PageLayer';
import { activity_cell_giftscodeUI } from './activity_cell_giftscodeUI';

const text = (index: number, usual: string) => Functions.getMultilingualString(15, index, usual);

export class GiftsCodeLayer extends PageLayer {
  private _detailView: activity_cell_giftscodeUI | null = null;

  constructor(
    node: UI_Task_Sign_ActivityUI,
    activityType: string,
    private readonly giftsCode: (code: string) => void,
  ) {
    super(node, activityType);
  }

  setActivityData(): void {
    const banner = this.showBanner(new activity_banner3UI());
    banner.Text_tips_iduiHuanMa.text = text(1, '点击下方输入礼包码可获得丰厚奖励');
    this._detailView = this.showView(new activity_cell_giftscodeUI());
    this._detailView.Button_exchange_duiHuanMa.onClick(this, this.clickGiftsCode);
  }

  private clickGiftsCode(): void {
    const code = this._detailView?.TextInput_duiHuanMa.text;
    if (code) this.giftsCode(code);
    else toast(text(2, '请输入兑换码'));
  }

  setActivityDataState(code: string): void {
    if (this._detailView && !this._detailView.destroyed) this._detailView.TextInput_duiHuanMa.text = code;
  }
}
