/**
 * The soldiers' screen, opened from the hub, which stays open beneath it. Its pages look after themselves; the screen
 * turns them, counts the seconds for them, and shows how many men and how much food there are for more soldiers.
 */
import { MessageHelper } from '../../../app/bus/MessageHelper';
import { NetMessageConst } from '../../../app/bus/NetMessageConst';
import { ViewConst } from '../../../app/bus/ViewConst';
import { BaseView } from '../../../app/screens/BaseView';
import { registerView } from '../../../app/screens/RegClassController';
import { LanguageManager } from '../../../app/util/LanguageManager';
import { timer } from '../../../engine/time/frames';
import { services } from '../../../services';
import { DRILL_PACKAGE } from '../hub/ManoeuvreUI';
import type { SoldierScreen } from './SoldierPage';
import type { SoldierUI } from './SoldierUI';
import './SoldierUI'; // registers the layout

export class ManoeuvreSoldierView extends BaseView implements SoldierScreen {
  private ui!: SoldierUI;

  override getResourceList(): string[] {
    return [...super.getResourceList(), DRILL_PACKAGE];
  }

  override initView(): void {
    const ui = this.showInMiddle(this.createComponent<SoldierUI>(DRILL_PACKAGE, 'ManoeuvreSoldierView'));
    this.ui = ui;
    MessageHelper.on(NetMessageConst.NETMESSAGEEVENT, this, this.refreshTopItemCount);
    ui.supplies.show();
    ui.closeBtn.onClick(this, this.closeView);
    for (const button of [ui.clBtn, ui.byBtn, ui.ysBtn, ui.jtBtn]) button.onClick(this, this.onChangePageClick);
    for (const page of ui.pages) {
      page.screen = this;
      for (const [name, handler] of Object.entries(page.hears)) MessageHelper.on(name, page, handler);
      page.opened();
    }
    this.refreshCorpsNum();
    this.onChangePageClick();
    const fights = services.GameSwitch.getInstance().checkOpenManoeuvreFight();
    for (const part of [ui.ysBtn, ui.jtBtn, ui.legions]) part.visible = fights;
    timer.eachSecond(this, this.tick);
  }

  override dispose(): void {
    timer.clear(this, this.tick);
    MessageHelper.offAllCaller(this);
    for (const page of this.ui?.pages ?? []) MessageHelper.offAllCaller(page);
    super.dispose();
  }

  leadTo(event: string): void {
    MessageHelper.event(event);
    this.closeView();
  }

  refreshCorpsNum(): void {
    this.ui.legions.refresh();
  }

  refreshTopItemCount(): void {
    this.ui.supplies.refresh();
  }

  onChangePageClick(): void {
    const { selectedIndex } = this.ui.page;
    this.ui.heading.text = LanguageManager.getlocal(`ManoeuvreSoldierViewTitle${selectedIndex}`);
    this.ui.pages[selectedIndex]!.entered();
  }

  tick(seconds: number): void {
    for (const page of this.ui.pages) page.tick(seconds);
    // An exchange of food sends no event on the bus.
    this.refreshTopItemCount();
  }
}

declare module '../../../services' {
  interface Views {
    ManoeuvreSoldierView: ManoeuvreSoldierView;
  }
}
registerView(ViewConst.Common.MANOEUVRESOLDIERVIEW, ManoeuvreSoldierView);
