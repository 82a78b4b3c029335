/** All equipment with its filters, and what can be done to one piece or to many at once. */
import type { BagCell } from '../../../things/shelves/BagCell';
import { BagDataManage } from '../BagDataManage';
import type { BagNewUI } from '../BagNewUI';
import { partWith } from '../partWith';
import { DECOMPOSE, RESTORE } from '../popups/BagDecomposePopupView';
import { type EquipsItemData, whereabouts } from '../queries/types';
import { bagText } from '../text';
import { GearPage } from './GearPage';

const { ALL, IN_BAG } = whereabouts;

export class EquipPage extends GearPage {
  private isBatch = false;
  private isCheckAll = false;
  private ticked = new Set<EquipsItemData>();

  constructor(
    private readonly ui: BagNewUI,
    private readonly refill: () => void,
  ) {
    super(ui.equip);
    const filters = [ui.stateComboBox, ui.typeComboBox, ui.qualityComboBox];
    filters.forEach(({ type, box }, index) => {
      const key = `ComboBoxType${index + 1}`;
      type.text = bagText(key);
      box.items = Array.from({ length: index ? 7 : 3 }, (_, item) => bagText(`${key}Item${item + 1}`));
      box.selectHandler = refill;
    });
    ui.BatchBtn.onClick(this, this.beginBatch);
    ui.cancelBtn.onClick(this, this.cancelBatch);
    ui.checkAllBtn.onClick(this, this.checkAll);
    ui.equip.resolveBtn.onClick(null, () => partWith(this.chosen, DECOMPOSE, this.isBatch));
    ui.equip.restoreBtn.onClick(null, () => partWith(this.chosen, RESTORE, this.isBatch));
    this.endBatch();
  }

  entries(): readonly EquipsItemData[] {
    const { stateComboBox, typeComboBox, qualityComboBox } = this.ui;
    const [state, type, quality] = [stateComboBox, typeComboBox, qualityComboBox].map(({ box }) => box.selectedIndex);
    const pieces = BagDataManage.getInstance().getChangeTypeEquipData(state!, type!, quality!);
    this.ticked = new Set(this.isCheckAll ? pieces : []);
    return pieces;
  }

  override draw(cell: BagCell, piece: EquipsItemData): void {
    super.draw(cell, piece);
    if (this.isBatch) cell.tick(this.ticked.has(piece));
  }

  tapped(piece: EquipsItemData): void {
    if (this.isBatch && !this.ticked.delete(piece)) this.ticked.add(piece);
  }

  // ---------------------------------------------------------------- several pieces at once

  private beginBatch(): void {
    this.setBatch(true);
    this.ui.stateComboBox.box.selectedIndex = IN_BAG;
    this.refill();
  }
  private cancelBatch(): void {
    this.endBatch();
    this.ui.stateComboBox.box.selectedIndex = ALL;
    this.refill();
  }
  endBatch(): void {
    this.setBatch(false);
    this.ticked.clear();
  }
  private setBatch(isBatch: boolean): void {
    const { BatchBtn, checkAllBtn, cancelBtn, stateComboBox, equip } = this.ui;
    this.isBatch = isBatch;
    this.isCheckAll = false;
    // Worn pieces can't be chosen, so the filter stays on those in the bag.
    stateComboBox.lock(isBatch);
    BatchBtn.visible = !isBatch;
    checkAllBtn.visible = cancelBtn.visible = isBatch;
    equip.offers(...(isBatch ? [] : [equip.refineBtn]), equip.resolveBtn, equip.restoreBtn);
  }
  private checkAll(): void {
    this.isCheckAll = !this.isCheckAll;
    this.refill();
  }

  /** The ticked pieces, or else the one that is shown. */
  private get chosen(): EquipsItemData[] {
    if (this.isBatch) return [...this.ticked];
    return this.shown ? [this.shown] : [];
  }
}
