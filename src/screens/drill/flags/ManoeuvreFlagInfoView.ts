/** One flag, with a button that gives it to a legion or takes it away. The screen that opens this popup does either. */
import { ViewConst } from '../../../app/bus/ViewConst';
import { type FlagRecord, getEffectTraits, getFlagType } from '../../../app/popups/flagTexts';
import { loadItem } from '../../../app/resources/addresses';
import { BaseView } from '../../../app/screens/BaseView';
import { registerView } from '../../../app/screens/RegClassController';
import { LanguageManager } from '../../../app/util/LanguageManager';
import { FlagCfg } from '../../../state/readers/FlagCfg';
import { ManoeuvreDataBranchManage } from '../data/ManoeuvreDataBranchManage';
import { DRILL_PACKAGE } from '../hub/ManoeuvreUI';
import type { ManoeuvreFlagInfoUI } from './FlagsUI';

interface Parameters {
  flagSelfId: number | string;
  /** A flag to show in place of the player's own. */
  flagStateData?: FlagRecord;
  isSelect: boolean;
  callback: () => void;
  handle?: unknown;
}

const text = (key: string) => LanguageManager.getlocal(key);

export class ManoeuvreFlagInfoView extends BaseView<Parameters> {
  override getResourceList(): string[] {
    return [...super.getResourceList(), DRILL_PACKAGE];
  }

  override initView(): void {
    const ui = this.showInMiddle(this.createComponent<ManoeuvreFlagInfoUI>(DRILL_PACKAGE, 'ManoeuvreFlagInfoView'));
    const { flagSelfId, flagStateData, isSelect } = this.viewData;
    const ownFlag = ManoeuvreDataBranchManage.getInstance().getFlagDataBySelfId(flagSelfId);
    const flag = flagStateData ?? (ownFlag as FlagRecord | undefined);
    const row = flag && FlagCfg.getInstance().getItemCfgById(flag.flagID);
    ui.closeBtn.onClick(this, this.closeView);
    ui.confirmBtn.onClick(this, this.onConfirmBtnClick);
    ui.confirmBtn.label = text(`ManoeuvreFlagInfoViewConfirmBtn${isSelect ? '2' : ''}`);
    ui.flagTitle1.text = text('CommonInfoViewFlagTitle1');
    ui.flagTitle2.text = text('CommonInfoViewFlagTitle2');
    if (!flag || !row) return;
    ui.color.selectedIndex = flag.quality;
    ui.picture.skin = loadItem(row.imageid);
    ui.flagName.text = row.name;
    ui.type.text = this.getFlagType(flag);
    ui.flagDetail1.title = this.getEffectTraits(flag);
    ui.flagDetail2.title = row.description;
  }

  getFlagType(flag: FlagRecord): string {
    return getFlagType(flag, 'ManoeuvreFlagMakeView');
  }
  getEffectTraits(flag: FlagRecord): string {
    return getEffectTraits(flag);
  }

  private onConfirmBtnClick(): void {
    this.viewData.callback();
    this.closeView();
  }
}

declare module '../../../services' {
  interface Views {
    ManoeuvreFlagInfoView: ManoeuvreFlagInfoView;
  }
}
registerView(ViewConst.Popup.MANOEUVREFLAGINFOVIEW, ManoeuvreFlagInfoView);
