/** The smelting screen: the furnace, and the shop for the points that it brings. Stories open it. */
import { MessageHelper } from '../../../app/bus/MessageHelper';
import { ViewConst } from '../../../app/bus/ViewConst';
import { BaseView } from '../../../app/screens/BaseView';
import { registerView } from '../../../app/screens/RegClassController';
import { ViewController } from '../../../app/screens/ViewController';
import { SMELT, type SmeltUI } from './layouts';
import { SmeltingPage } from './SmeltingPage';
import { SmeltShopPage } from './SmeltShopPage';
import { smeltText } from './text';

/** Text that is written from top to bottom. */
const uprightText = (words: string) => [...words].join('<br/>');

export class SmeltView extends BaseView {
  private pages: readonly { isAsking: boolean }[] = [];

  override getResourceList(): string[] {
    return [...super.getResourceList(), SMELT];
  }

  override initView(): void {
    const ui = this.showInMiddle(this.createComponent<SmeltUI>(SMELT, 'SmeltView'));
    ui.heading.text = smeltText('Title');
    ui.tab1Btn.label = uprightText(smeltText('Tab1'));
    ui.tab2Btn.label = uprightText(smeltText('Tab2'));
    ui.closeBtn.onClick(this, this.leave);
    ui.explaninBtn.onClick(null, () => {
      const page = ui.tab.selectedIndex;
      const explained = { title: smeltText(`InfoTitle${page}`), explain: smeltText(`InfoExplain${page}`) };
      ViewController.getInstance().openView(ViewConst.Tips.EXPLAINVIEW, explained);
    });
    const furnace = new SmeltingPage(ui);
    this.pages = [furnace, new SmeltShopPage(ui.shop, () => furnace.refresh())];
  }

  /** Stays open while a page waits for a reply, since the page has to book it. */
  protected override leave(): void {
    if (!this.pages.some(({ isAsking }) => isAsking)) this.closeView();
  }

  override dispose(): void {
    for (const page of this.pages) MessageHelper.offAllCaller(page);
    this.pages = [];
    super.dispose();
  }
}

declare module '../../../services' {
  interface Views {
    SmeltView: SmeltView;
  }
}
registerView(ViewConst.Common.SMELTVIEW, SmeltView);
