/**
 * The bag. Its pages know what they list and how to describe it; the bag turns them, and keeps the player's place in
 * the list.
 */
import { MessageConst } from '../../app/bus/MessageConst';
import { MessageHelper } from '../../app/bus/MessageHelper';
import { ViewConst } from '../../app/bus/ViewConst';
import { BaseView } from '../../app/screens/BaseView';
import { registerView } from '../../app/screens/RegClassController';
import { LanguageManager } from '../../app/util/LanguageManager';
import { BAG, type BagNewUI } from './BagNewUI';
import type { BagPage } from './pages/BagPage';
import { EquipPage } from './pages/EquipPage';
import type { GearPage } from './pages/GearPage';
import { PropPage } from './pages/PropPage';
import { SoulPage } from './pages/SoulPage';
import { type Wearing, WearPage } from './pages/WearPage';

const { MASSAGE_BAG_REFRESH_BAGVIEW, MASSAGE_BAG_EXCHANGE_EQUIP } = MessageConst;

/** The menu opens the bag without parameters; a hero who wants to wear something brings them. */
export class BagNewView extends BaseView<Wearing | undefined> {
  private ui!: BagNewUI;
  private gear!: GearPage;
  private page!: BagPage;
  private selectIndex = 0;

  override getResourceList(): string[] {
    return [...super.getResourceList(), BAG];
  }

  override initView(): void {
    MessageHelper.on(MASSAGE_BAG_REFRESH_BAGVIEW, this, this.refreshView);
    MessageHelper.on(MASSAGE_BAG_EXCHANGE_EQUIP, this, this.exchangeEquip);
    const ui = this.showInMiddle(this.createComponent<BagNewUI>(BAG, 'BagNewUI'));
    this.ui = ui;
    this.selectIndex = 0;
    ui.heading.text = LanguageManager.getlocal('BagNewViewTitle');
    ui.closeBtn.onClick(this, this.closeView);
    ui.bag_list.renderHandler = (cell, index) => {
      this.page.draw(cell, ui.bag_list.array[index]);
      cell.selected = index === ui.bag_list.selectedIndex;
    };
    ui.bag_list.clickHandler = (index) => this.onBoxListItemClick(index);
    if (this.viewData?.openChangeClothes) {
      this.gear = new WearPage(ui, this.viewData, () => this.closeView());
    } else this.gear = this.makePages(ui);
    this.page = this.gear;
    this.refreshView();
  }

  private makePages(ui: BagNewUI): GearPage {
    const gear = new EquipPage(ui, () => this.refreshView());
    const pages = [
      [ui.weaponBtn, gear],
      [ui.itemBtn, new PropPage(ui.prop)],
      [ui.soulBtn, new SoulPage(ui.soul)],
    ] as const;
    for (const [button, page] of pages) {
      button.onClick(this, () => {
        if (page !== gear) gear.endBatch();
        this.page = page;
        // A page begins with its first entry, not with the one that it showed last.
        page.show(null);
        this.selectIndex = 0;
        this.refreshView();
      });
    }
    return gear;
  }

  override dispose(): void {
    MessageHelper.off(MASSAGE_BAG_REFRESH_BAGVIEW, this, this.refreshView);
    MessageHelper.off(MASSAGE_BAG_EXCHANGE_EQUIP, this, this.exchangeEquip);
    super.dispose();
  }

  /** Lists the page again, with the same entry, or with the one that has taken its place. */
  private refreshView(): void {
    const { page } = this;
    const entries = page.entries();
    const index = page.placeIn(entries);
    // At the top of the bag the place stays chosen, not its piece. Among the pieces for a hero it is always the piece.
    if (index >= 0 && (this.selectIndex > 0 || this.viewData?.openChangeClothes)) this.selectIndex = index;
    if (this.selectIndex >= entries.length) this.selectIndex = 0;
    this.ui.bag_list.array = entries;
    this.ui.bag_list.addSelection(entries.length ? this.selectIndex : -1, true);
    page.show(entries[this.selectIndex] ?? null);
  }

  private onBoxListItemClick(index: number): void {
    const entry = this.ui.bag_list.array[index];
    this.selectIndex = index;
    this.page.show(entry);
    this.page.tapped?.(entry);
    this.ui.bag_list.refresh();
  }

  /** Called when a piece has become another one: `piece` is the new one. */
  private exchangeEquip(piece?: { selfID: number }): void {
    if (piece) this.gear.follow(piece.selfID);
    this.refreshView();
  }
}

declare module '../../services' {
  interface Views {
    BagNewView: BagNewView;
  }
}
registerView(ViewConst.Common.BAGNEWVIEW, BagNewView);
