/** What a skill's breakthrough takes and adds, before the goods are gone. */
import { ViewConst } from '../../app/bus/ViewConst';
import { toast } from '../../app/popups/toast';
import { BaseView } from '../../app/screens/BaseView';
import { registerView } from '../../app/screens/RegClassController';
import { LanguageManager } from '../../app/util/LanguageManager';
import { StringUtil } from '../../app/util/StringUtil';
import { fillList } from '../../engine/index';
import { itemIds } from '../../state/ids';
import { ownedOf } from '../../things/thing';
import { GrailCfg } from './data/GrailCfg';
import { GrailDataManage, gain } from './data/GrailDataManage';
import { GrailbreakthroughcostCfg, GraileffectCfg } from './data/grailTables';
import { GRAIL_PACKAGE } from './MagicWeaponUI';
import type { MagicWeaponUpgradeSkillUI } from './popups';

interface Parameters {
  /** The skill. */
  grailId: number;
  callback: () => void;
  handle?: unknown;
}

const [MET, LACKING] = ['#119303', '#aa1d1d'];

const text = (key: string, parameters?: readonly unknown[]) =>
  LanguageManager.getlocal(`MagicWeaponUpgradeSkillView${key}`, parameters);

export class MagicWeaponUpgradeSkillView extends BaseView<Parameters> {
  private isMet = true;

  override getResourceList(): string[] {
    return [...super.getResourceList(), GRAIL_PACKAGE];
  }

  override initView(): void {
    const ui = this.showInMiddle(
      this.createComponent<MagicWeaponUpgradeSkillUI>(GRAIL_PACKAGE, 'MagicWeaponUpgradeSkillView'),
    );
    const { grailId } = this.viewData;
    const { grailtype } = GrailCfg.getInstance().getItemCfgById(grailId)!;
    const data = GrailDataManage.getInstance();
    const { breakNum = 0 } = data.getGrailCommonData(grailtype) ?? {};
    const { stageIndex } = data.getGrailSkillData(grailtype, grailId);
    const cost = GrailbreakthroughcostCfg.getInstance().getItemCfgByLevel(breakNum + 1);
    const most = GrailCfg.getInstance().getGrailStage(grailId, stageIndex + 1)?.levelmax ?? 0;

    ui.heading.text = text('Title');
    ui.skillLevelMax.text = text('skillLevelMax', [most]);
    ui.breakAttr.forEach((line, place) => {
      const effect = cost?.breakthrougheffect[place];
      const name = effect && GraileffectCfg.getInstance().getItemCfgById(effect.effectid)?.name;
      line.show(effect && gain(name ?? '', effect.effectnumber));
    });
    const { itemid = [], count = [] } = cost?.breakthroughcost ?? {};
    const needs = [
      ...itemid.map((itemID, place) => ({ itemID, needed: count[place] ?? 0 })),
      { itemID: itemIds.coins, needed: cost?.goldcost ?? 0 },
    ].map((need) => ({ ...need, owned: ownedOf({ itemID: need.itemID, type: 'item' }) }));
    // Without a price the server would refuse it, too.
    this.isMet = !!cost && needs.every(({ needed, owned }) => owned >= needed);
    fillList(ui.list, needs, (cell, { itemID, needed, owned }) => {
      const isMet = owned >= needed;
      cell.item.show({ itemID, type: 'item' });
      cell.needTxt.text = text('NeedTxt', [StringUtil.getNumberFourByWan(needed)]);
      cell.haveTxt.text = text('HaveTxt', [StringUtil.getNumberFourByWan(owned)]);
      cell.fullTxt.text = text(isMet ? 'FullTxt' : 'NotFullTxt');
      cell.fullTxt.color = isMet ? MET : LACKING;
    });
    ui.cancelBtn.label = LanguageManager.getlocal('common_cancelBtn');
    ui.confirmBtn.label = LanguageManager.getlocal('common_confirmBtn');
    ui.closeBtn.onClick(this, this.closeView);
    ui.cancelBtn.onClick(this, this.closeView);
    ui.confirmBtn.onClick(this, this.confirm);
  }

  private confirm(): void {
    if (!this.isMet) return toast(text('Tips'));
    this.viewData.callback();
    this.closeView();
  }
}

declare module '../../services' {
  interface Views {
    MagicWeaponUpgradeSkillView: MagicWeaponUpgradeSkillView;
  }
}
registerView(ViewConst.Popup.MAGICWEAPONUPGRADESKILLVIEW, MagicWeaponUpgradeSkillView);
