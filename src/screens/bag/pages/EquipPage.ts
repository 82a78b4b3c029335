/** All equipment, filtered, with what can be done to one piece or to many at once. */
import { ViewConst } from '../../../app/bus/ViewConst';
import { TipsLayer } from '../../../app/popups/TipsLayer';
import { toast } from '../../../app/popups/toast';
import { ViewController } from '../../../app/screens/ViewController';
import { LanguageManager } from '../../../app/util/LanguageManager';
import { Functions } from '../../../state/Functions';
import { LEAST_RESTORED, RESTORE_PRICE } from '../../../state/sharedRules';
import type { BagCell } from '../../../things/shelves/BagCell';
import { BagDataManage } from '../BagDataManage';
import type { BagNewUI } from '../BagNewUI';
import { DECOMPOSE, type Decomposing, RESTORE } from '../popups/BagDecomposePopupView';
import type { EquipsItemData } from '../queries/types';
import { GearPage } from './GearPage';

/** Items of the filter by state. */
const ALL = 0;
const IN_BAG = 2;

const text = (key: string, ...values: unknown[]) => LanguageManager.getlocal(`BagNewView${key}`, values);
const worn = (usual: string) => Functions.getMultilingualString(91, 19, usual);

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
    filters.forEach(({ type, box }, place) => {
      const key = `ComboBoxType${place + 1}`;
      type.text = text(key);
      box.items = Array.from({ length: place ? 7 : 3 }, (_, item) => text(`${key}Item${item + 1}`));
      box.selectHandler = refill;
    });
    ui.BatchBtn.onClick(this, this.beginBatch);
    ui.cancelBtn.onClick(this, this.cancelBatch);
    ui.checkAllBtn.onClick(this, this.checkAll);
    ui.equip.resolveBtn.onClick(this, this.decompose);
    ui.equip.restoreBtn.onClick(this, this.restore);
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

  // ---------------------------------------------------------------- many at once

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
    // Worn pieces can't be among them.
    stateComboBox.box.disabled = isBatch;
    BatchBtn.visible = !isBatch;
    checkAllBtn.visible = cancelBtn.visible = isBatch;
    equip.offers(...(isBatch ? [] : [equip.refineBtn]), equip.resolveBtn, equip.restoreBtn);
  }
  private checkAll(): void {
    this.isCheckAll = !this.isCheckAll;
    this.refill();
  }

  /** The ticked pieces, or the one that shows. */
  private get chosen(): EquipsItemData[] {
    if (this.isBatch) return [...this.ticked];
    return this.shown ? [this.shown] : [];
  }

  // ---------------------------------------------------------------- taking apart, restoring

  private decompose(): void {
    const { chosen } = this;
    if (chosen.some(({ palyerName }) => palyerName)) return toast(worn('已穿戴的装备不能分解'));
    if (!chosen.length) return toast(text('ResolveTips2'));
    this.preview(chosen, DECOMPOSE);
  }
  private restore(): void {
    const { chosen } = this;
    if (chosen.some(({ palyerName }) => palyerName)) return toast(worn('已穿戴的装备不能还原'));
    if (chosen.some(({ lv }) => lv < LEAST_RESTORED)) {
      toast('等级不足，不能还原装备');
      return TipsLayer.getInstance().pushContent(`强化至+${LEAST_RESTORED - 1}的装备方可还原`);
    }
    if (!chosen.length) return;
    ViewController.getInstance().openView(ViewConst.Tips.COMMONCONFIRMTIPSVIEW, {
      tips: text('RestoreTips', RESTORE_PRICE * chosen.length),
      callback: () => this.preview(chosen, RESTORE),
      handle: this,
    });
  }
  private preview(equipList: readonly EquipsItemData[], showType: Decomposing['showType']): void {
    const data = BagDataManage.getInstance().getRewardsListForEuqips(equipList, showType === RESTORE);
    const shown: Decomposing = { data, equipList, showType, isBatch: this.isBatch };
    ViewController.getInstance().openView(ViewConst.Popup.BAGDECOMPOSEPOPUPVIEW, shown);
  }
}
