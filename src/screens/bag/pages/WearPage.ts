/** The pieces that one hero may wear in one slot. He puts them on or takes them off here. */
import { setPrimary } from '../../../engine/index';
import type { Game_Actor } from '../../../party/heroes/Game_Actor';
import { BagDataManage } from '../BagDataManage';
import type { BagNewUI } from '../BagNewUI';
import type { EquipsItemData } from '../queries/types';
import { GearPage } from './GearPage';

export interface Wearing {
  openChangeClothes: true;
  actorData: Game_Actor;
  /** Slot of the hero, from 1 to 6. */
  slotId: number;
}

export class WearPage extends GearPage {
  constructor(
    ui: BagNewUI,
    private readonly wearing: Wearing,
    private readonly close: () => void,
  ) {
    super(ui.equip);
    ui.showShelvesOnly();
    // The red button of this page is for wearing, not for strengthening.
    setPrimary(ui.equip.refineBtn, false);
    ui.equip.changeClothesBtn.onClick(this, this.wear);
    ui.equip.unfixClothesBtn.onClick(this, this.takeOff);
  }

  entries(): readonly EquipsItemData[] {
    const { actorData, slotId } = this.wearing;
    return BagDataManage.getInstance().getCanChangeEquipList(actorData, slotId);
  }

  override show(piece: EquipsItemData | null): void {
    super.show(piece);
    const { refineBtn, changeClothesBtn, unfixClothesBtn } = this.pane;
    if (!piece) this.pane.offers();
    else this.pane.offers(refineBtn, piece.palyerid === undefined ? changeClothesBtn : unfixClothesBtn);
  }

  private wear(): void {
    if (this.shown) this.change(BagDataManage.getInstance().getNewEquip(this.shown));
  }
  private takeOff(): void {
    this.change(null);
  }
  private change(piece: EquipsItemData | null): void {
    const { actorData, slotId } = this.wearing;
    actorData.changeEquip(slotId - 1, piece);
    this.close();
  }
}
