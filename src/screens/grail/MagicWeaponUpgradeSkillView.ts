/** Asks before a skill's breakthrough: shows its price and the effects that it adds. */
import { ViewConst } from '../../app/bus/ViewConst';
import { toast } from '../../app/popups/toast';
import { BaseView } from '../../app/screens/BaseView';
import { registerView } from '../../app/screens/RegClassController';
import { LanguageManager } from '../../app/util/LanguageManager';
import { fillList } from '../../engine/index';
import { itemIds } from '../../state/ids';
import { ownedOf } from '../../things/thing';
import { GrailCfg } from './data/GrailCfg';
import { GrailDataManage, gain } from './data/GrailDataManage';
import { GrailbreakthroughcostCfg, GraileffectCfg } from './data/grailTables';
import { GRAIL_PACKAGE, weaponPicture } from './MagicWeaponUI';
import type { MagicWeaponUpgradeSkillUI } from './popups';

interface Parameters {
  /** Id of the skill. */
  grailId: number;
  callback: () => void;
  handle?: unknown;
}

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
    ui.weapon.skin = weaponPicture(grailtype);
    ui.skillLevelMax.text = text('skillLevelMax', [most]);
    ui.breakAttr.forEach((line, index) => {
      const effect = cost?.breakthrougheffect[index];
      const name = effect && GraileffectCfg.getInstance().getItemCfgById(effect.effectid)?.name;
      line.show(effect && gain(name ?? '', effect.effectnumber));
    });
    const { itemid = [], count = [] } = cost?.breakthroughcost ?? {};
    const needs = [
      ...itemid.map((id, index) => ({ id, need: count[index] ?? 0 })),
      { id: itemIds.coins, need: cost?.goldcost ?? 0 },
    ].map(({ id, need }) => ({ id, need, have: ownedOf({ itemID: id, type: 'item' }) }));
    // Without a price there is no further breakthrough, and the server would refuse it.
    this.isMet = !!cost && needs.every(({ need, have }) => have >= need);
    fillList(ui.list, needs, (cell, need) => cell.show(need, 'MagicWeaponUpgradeSkillView'));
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
