/** All details of one kind of soldiers. The values include the gains of research. */
import { MessageHelper } from '../../../../app/bus/MessageHelper';
import { NetMessageConst } from '../../../../app/bus/NetMessageConst';
import { ViewConst } from '../../../../app/bus/ViewConst';
import { loadSkillIcon } from '../../../../app/resources/addresses';
import { BaseView } from '../../../../app/screens/BaseView';
import { registerView } from '../../../../app/screens/RegClassController';
import { ViewController } from '../../../../app/screens/ViewController';
import { DateUtil } from '../../../../app/util/DateUtil';
import { LanguageManager } from '../../../../app/util/LanguageManager';
import { StringUtil } from '../../../../app/util/StringUtil';
import { definePackage } from '../../../../engine/component/packages';
import type { SoldierRow } from '../../../../state/rows';
import { ManoeuvreDataManage } from '../../data/ManoeuvreDataManage';
import { SoldierSkillCfg } from '../../data/tables/DrillTable';
import { GongshiCfg } from '../../data/tables/GongshiCfg';
import { SoliderCfg } from '../../data/tables/SoliderCfg';
import { DRILL_PACKAGE } from '../../hub/ManoeuvreUI';
import { pricesOf, priceText } from '../prices';
import { SoldierInfoUI } from './SoldierInfoUI';

definePackage(DRILL_PACKAGE, { ManoeuvreSoldierInfoView: SoldierInfoUI });

const text = (key: string, value?: unknown) => LanguageManager.getlocal(`ManoeuvreSoldierInfoView${key}`, [value]);
const drill = () => ManoeuvreDataManage.getInstance();

export class ManoeuvreSoldierInfoView extends BaseView<{ id: number }> {
  private ui!: SoldierInfoUI;

  override getResourceList(): string[] {
    return [...super.getResourceList(), DRILL_PACKAGE];
  }

  override initView(): void {
    const ui = this.showInMiddle(this.createComponent<SoldierInfoUI>(DRILL_PACKAGE, 'ManoeuvreSoldierInfoView'));
    const kind = SoliderCfg.getInstance().getSoldierCfgById(this.viewData.id);
    this.ui = ui;
    MessageHelper.on(NetMessageConst.NETMESSAGEEVENT, this, this.refreshTopItemCount);
    ui.supplies.show();
    ui.closeBtn.onClick(this, this.closeView);
    ui.explainBtn.onClick(this, this.explain);
    if (!kind) return;
    ui.soldierHead.show(kind.id);
    ui.soldierName.text = kind.name;
    ui.review.show(kind.faceName);
    this.initSoldierPropView(kind);
    this.initSoldierSkillView(kind);
  }

  override dispose(): void {
    MessageHelper.offAllCaller(this);
    super.dispose();
  }

  private initSoldierPropView({ id, typeIdname, timecost, itemcost, healitemcost }: SoldierRow): void {
    const { ui } = this;
    const { force, morale, organizing, discipline } = drill().getSingleSoldierAttribute(id);
    const {
      quality = 0,
      soliderMax = 0,
      soliderNum = 0,
      soliderFightMax = 0,
      soliderFightNum = 0,
    } = drill().getSoldierTraningDataById(id) ?? {};
    ui.soldierType.text = text('SoldierType', typeIdname);
    ui.soldierRank.text = text('SoldierRank', quality);
    ui.brave.text = text('Brave', force);
    ui.morale.text = text('Morale', morale);
    ui.organize.text = text('Organize', organizing);
    ui.practice.text = text('Practice', StringUtil.formatNumberToPercent(discipline));
    ui.trainCd.text = text('TrainCd', DateUtil.getFormatBySecond(drill().getSoldierTrainTime(timecost, 1)));
    const training = pricesOf(itemcost, (base) => drill().getSoldierTrainCost(base, 1));
    const medicalcosrperred = drill().getInteriorAddAttr()?.['medicalcosrperred'];
    const healing = pricesOf(healitemcost, (base) =>
      GongshiCfg.getInstance().getSoldierMedicalItemCost(base, medicalcosrperred, 1),
    );
    ui.practiceCost.text = text('PracticeCost', priceText(training));
    ui.medicalCost.text = LanguageManager.getlocal('ManoeuvreSoldierInfoVieMedicalCost', [priceText(healing)]);
    ui.practiceMax.text = text('PracticeMax');
    ui.dispatchMax.text = text('DispatchMax');
    for (const [bar, value, max] of [
      [ui.practiceMaxPg, soliderNum, soliderMax],
      [ui.dispatchMaxPg, soliderFightNum, soliderFightMax],
    ] as const) {
      Object.assign(bar, { max, value });
      bar.title.text = `${value}/${max}`;
    }
  }

  private initSoldierSkillView({ seid }: SoldierRow): void {
    const { ui } = this;
    const skill = SoldierSkillCfg.getInstance().getItemCfgById(seid);
    if (!skill) return;
    ui.skillName.text = skill.name;
    ui.skillLoader.skin = loadSkillIcon(skill.iconIndex);
    ui.skillDescTitle.text = text('SkillDescTitle');
    ui.skillDesc.text = skill.description;
  }

  private refreshTopItemCount(): void {
    this.ui.supplies.refresh();
  }

  private explain(): void {
    ViewController.getInstance().openView(ViewConst.Tips.EXPLAINVIEW, {
      title: text('cExplainTitle'),
      explain: text('cExplainDesc'),
    });
  }
}

declare module '../../../../services' {
  interface Views {
    ManoeuvreSoldierInfoView: ManoeuvreSoldierInfoView;
  }
}
registerView(ViewConst.Common.MANOEUVRESOLDIERINFOVIEW, ManoeuvreSoldierInfoView);
