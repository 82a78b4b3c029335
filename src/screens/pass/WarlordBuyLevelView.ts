/**
 * Sells pass experience for yuanbao. Before he pays, the player sees the level that he will reach and the rewards on
 * the way.
 */
import { MessageHelper } from '../../app/bus/MessageHelper';
import { NetMessageConst } from '../../app/bus/NetMessageConst';
import { ViewConst } from '../../app/bus/ViewConst';
import { toast } from '../../app/popups/toast';
import { BaseView } from '../../app/screens/BaseView';
import { registerView } from '../../app/screens/RegClassController';
import { LanguageManager } from '../../app/util/LanguageManager';
import type { ReplyOf } from '../../net/routes';
import { services } from '../../services';
import { GameDataManager } from '../../state/GameDataManager';
import { asThing } from '../../things/customRewards';
import { fillThings } from '../../things/ThingCell';
import { WarlordCfg, WarlordcostCfg } from './data/WarlordCfg';
import { WarlordDataManage } from './data/WarlordDataManage';
import type { WarlordBuyLevelUI } from './popups';
import { WarlordTipsView } from './WarlordTipsView';
import { PASS_PACKAGE } from './WarlordUI';

const ROUTE = NetMessageConst.MESSAGE_WARLORD_BUYWARLORDEXP;
const EXPERIENCE = 3;

export class WarlordBuyLevelView extends BaseView {
  private ui!: WarlordBuyLevelUI;
  /** Experience that one yuanbao buys. */
  private rate = 0;
  private expAtOpening = 0;
  private bought = 0;

  override getResourceList(): string[] {
    return [...super.getResourceList(), PASS_PACKAGE];
  }

  override initView(): void {
    const ui = this.showInMiddle(this.createComponent<WarlordBuyLevelUI>(PASS_PACKAGE, 'WarlordBuyLevelView'));
    this.ui = ui;
    MessageHelper.on(ROUTE, this, this.buyWarlordExphandle);
    const { warlordlevelNow, warlordExpNow } = WarlordDataManage.getInstance();
    this.rate = WarlordcostCfg.getInstance().getItemCfgById(EXPERIENCE)?.getexp ?? 0;
    this.expAtOpening = warlordExpNow;
    const residue = WarlordCfg.getInstance().getResidueExp(warlordlevelNow) - warlordExpNow;
    const payable = Math.floor(GameDataManager.$playerInfo.yuanbao);
    ui.count.most = this.rate ? Math.max(0, Math.min(Math.ceil(residue / this.rate), payable)) : 0;
    ui.count.changeHandler = () => this.refreashView();
    ui.nowLevel.text = `当前等级:${warlordlevelNow}`;
    ui.nowExp.text = `当前经验:${warlordExpNow}`;
    ui.confirmBtn.label = LanguageManager.getlocal('common_confirmBtn');
    ui.closeBtn.onClick(this, this.leave);
    ui.confirmBtn.onClick(this, this.onConfirmBtnClick);
    this.refreashView();
  }

  override dispose(): void {
    MessageHelper.off(ROUTE, this, this.buyWarlordExphandle);
    this.expAtOpening = 0;
    this.bought = 0;
    super.dispose();
  }

  private refreashView(): void {
    const { ui } = this;
    const { warlordlevelNow } = WarlordDataManage.getInstance();
    const cfg = WarlordCfg.getInstance();
    this.bought = Math.floor(ui.count.value * this.rate);
    const reached = cfg.getNextLevelByBuyExp(warlordlevelNow, this.bought + this.expAtOpening);
    ui.nextLevel.text = `购买后等级:${reached}`;
    ui.nextExp.text = `购买后获得经验:${this.bought}`;
    ui.yuanbaoCount.text = String(ui.count.value);
    fillThings(ui.list, cfg.getRewardCfgByLevel(warlordlevelNow, reached).map(asThing));
  }

  private onConfirmBtnClick(): void {
    if (!this.bought || this.isAsking) return;
    this.isAsking = true;
    services.HttpManager.requst(ROUTE, { expNum: this.bought });
  }

  private buyWarlordExphandle(reply: ReplyOf<typeof ROUTE>): void {
    this.isAsking = false;
    if (reply.state !== 0) return toast(reply.data);
    WarlordTipsView.showTips(this.bought);
    this.closeView();
  }
}

declare module '../../services' {
  interface Views {
    WarlordBuyLevelView: WarlordBuyLevelView;
  }
}
registerView(ViewConst.Popup.WARLORDBUYLEVELVIEW, WarlordBuyLevelView);
