/** The workshop for one piece of equipment. Each kind of work has its own page. */
import { MessageConst } from '../../app/bus/MessageConst';
import { MessageHelper } from '../../app/bus/MessageHelper';
import { ViewConst } from '../../app/bus/ViewConst';
import { BaseView } from '../../app/screens/BaseView';
import { registerView } from '../../app/screens/RegClassController';
import { LanguageManager } from '../../app/util/LanguageManager';
import type { Button, DisplayNode } from '../../engine/index';
import { suitIdOf } from '../../party/equipment/suitEffects';
import { BagDataManage } from '../bag/BagDataManage';
import type { EquipsItemData } from '../bag/queries/types';
import { type BagRefinePopupUI, REFINE } from './layouts';
import { AdvancePage, ExchangeCfg } from './pages/AdvancePage';
import { RecastPage } from './pages/RecastPage';
import type { RefinePage } from './pages/RefinePage';
import { StrengthenPage } from './pages/StrengthenPage';
import { SuitPage } from './pages/SuitPage';

const { MASSAGE_BAG_REFRESH_BAGVIEW } = MessageConst;

interface Tab {
  button: Button;
  panel: DisplayNode;
  /** Null when this work can't be done on the piece. */
  page: RefinePage | null;
}

export class BagRefinePopupView extends BaseView<{ data: EquipsItemData }> {
  private ui!: BagRefinePopupUI;
  private tabs: readonly Tab[] = [];
  private page: RefinePage | null = null;

  override getResourceList(): string[] {
    return [...super.getResourceList(), REFINE];
  }

  override initView(): void {
    const { data: piece } = this.viewData;
    MessageHelper.on(MASSAGE_BAG_REFRESH_BAGVIEW, this, this.refresh);
    const ui = this.showInMiddle(this.createComponent<BagRefinePopupUI>(REFINE, 'BagRefinePopupView'));
    this.ui = ui;
    ui.closeBtn.onClick(this, this.leave);
    ui.advancedBtn.label = LanguageManager.getlocal('BagRefinePopupViewAdvancedBtn');

    // A popup that was opened twice before its first frame still has its old pages, which must not hear replies.
    for (const { page } of this.tabs) MessageHelper.offAllCaller(page);
    const exchange = piece.changetype ? ExchangeCfg.getInstance().getItemCfgByChangeType(piece.changetype) : undefined;
    const advance = exchange && new AdvancePage(ui, piece, exchange, () => this.closeView());
    this.tabs = [
      { button: ui.upBtn, panel: ui.strengthen, page: new StrengthenPage(ui, piece) },
      { button: ui.recastBtn, panel: ui.recast, page: piece.newequip ? new RecastPage(ui, piece) : null },
      { button: ui.suitBtn, panel: ui.suit, page: suitIdOf(piece) ? new SuitPage(ui, piece) : null },
      { button: ui.advancedBtn, panel: ui.advance, page: advance ?? null },
    ];
    for (const tab of this.tabs) {
      tab.button.visible = tab.page !== null;
      tab.button.onClick(this, this.turnTo, tab);
    }
    this.turnTo(this.tabs[0]!);
  }

  override dispose(): void {
    for (const listener of [this, ...this.tabs.map(({ page }) => page)]) MessageHelper.offAllCaller(listener);
    this.tabs = [];
    this.page = null;
    super.dispose();
  }

  /** Stays open while a page waits for a reply, since the page has to book it. */
  protected override leave(): void {
    if (!this.tabs.some(({ page }) => page?.isAsking)) this.closeView();
  }

  private turnTo(shown: Tab): void {
    for (const tab of this.tabs) tab.panel.visible = tab.button.selected = tab === shown;
    this.page = shown.page;
    this.ui.board.itemCommpent.melts = shown.panel === this.ui.recast;
    this.refresh();
  }

  private refresh(): void {
    this.ui.board.show(BagDataManage.getInstance().getNewEquip(this.viewData.data));
    this.page?.draw();
  }
}

declare module '../../services' {
  interface Views {
    BagRefinePopupView: BagRefinePopupView;
  }
}
registerView(ViewConst.Popup.BAGREFINEPOPUPVIEW, BagRefinePopupView);
