/** One skill of a magic weapon: its effects, and the button to its next level or next stage. */
import { MessageHelper } from '../../app/bus/MessageHelper';
import { NetMessageConst } from '../../app/bus/NetMessageConst';
import { ViewConst } from '../../app/bus/ViewConst';
import { toast } from '../../app/popups/toast';
import { loadSkillIcon } from '../../app/resources/addresses';
import { BaseView } from '../../app/screens/BaseView';
import { registerView } from '../../app/screens/RegClassController';
import { ViewController } from '../../app/screens/ViewController';
import { LanguageManager } from '../../app/util/LanguageManager';
import type { ReplyOf } from '../../net/routes';
import { services } from '../../services';
import type { GrailRow } from '../../state/rows';
import { GrailCfg } from './data/GrailCfg';
import { GrailDataManage, type GrailItemData, gain, type SkillSummary } from './data/GrailDataManage';
import { GraileffectCfg } from './data/grailTables';
import type { EffectLine } from './EffectLine';
import { costOfNext, energyText } from './energyText';
import { energyPicture, GRAIL_PACKAGE, weaponPicture } from './MagicWeaponUI';
import type { MagicWeaponInfoUI } from './popups';

const { MESSAGE_GRAIL_GRAILLEVELUP: RAISE, MESSAGE_GRAIL_GRAILBREAKTHROUGH: BREAK } = NetMessageConst;

const text = (key: string, parameters?: readonly unknown[]) =>
  LanguageManager.getlocal(`MagicWeaponInfoView${key}`, parameters);

export class MagicWeaponInfoView extends BaseView<{ skillId: number }> {
  private ui!: MagicWeaponInfoUI;
  private row!: GrailRow;

  override getResourceList(): string[] {
    return [...super.getResourceList(), GRAIL_PACKAGE];
  }

  override initView(): void {
    const ui = this.showInMiddle(this.createComponent<MagicWeaponInfoUI>(GRAIL_PACKAGE, 'MagicWeaponInfoView'));
    this.ui = ui;
    for (const name of [RAISE, BREAK]) MessageHelper.on(name, this, this.onReply);
    this.row = GrailCfg.getInstance().getItemCfgById(this.viewData.skillId)!;
    const { id, name, colorface, grailtype } = this.row;
    ui.closeBtn.onClick(this, this.closeView);
    ui.upSKillBtn.onClick(this, this.onUpSkill);
    ui.skillItem.skin = loadSkillIcon(colorface);
    ui.skillName.text = name;
    ui.itemLoader.skin = energyPicture(grailtype);
    ui.weapon.skin = weaponPicture(grailtype);
    ui.unlockTitle.text = text('UnlockTitle');
    ui.unlockCondition.text = GrailCfg.getInstance().getUnlockSkillName(id);
    ui.specialSkillTitle.text = text('SpecialSkillTitle');
    ui.nowLevelTitle.text = text('NowLevelTitle');
    this.refresh();
  }

  override dispose(): void {
    MessageHelper.offAllCaller(this);
    super.dispose();
  }

  private get grail(): GrailItemData {
    return GrailDataManage.getInstance().getGrailCommonData(this.row.grailtype)!;
  }
  private get summary(): SkillSummary {
    return GrailDataManage.getInstance().getGrailSkillData(this.row.grailtype, this.row.id);
  }

  private refresh(): void {
    const { ui, summary } = this;
    const { stageIndex, level, levelmax, canBreak } = summary;
    const cfg = GrailCfg.getInstance();
    const about = (stage: number) => cfg.getGrailStage(this.row.id, stage)?.explan ?? '';
    ui.skillLevel.text = text('SkillLevel', [level]);
    ui.skillLevelPg.type.selectedIndex = stageIndex;
    ui.skillLevelPg.value = levelmax ? level / levelmax : 0;
    ui.itemCount.text = energyText(this.grail);
    ui.specialSkillName.text = cfg.getSpecialSkillName(this.row.id, stageIndex);

    ui.isZeroLevel.selectedIndex = level > 0 ? 0 : 1;
    ui.nowExplan.text = about(stageIndex);
    this.showEffects(ui.nowLevelAttr, level, false);
    ui.isBreak.selectedIndex = canBreak ? 1 : 0;
    ui.breakExplan.text = about(stageIndex + 1);
    ui.nextLevelTitle.text = text(canBreak ? 'NextLevelTitle2' : 'NextLevelTitle');
    this.showEffects(ui.nextLevelAttr, canBreak ? 0 : level + 1, true);
    this.showButton(summary);
  }

  /** Fills the first lines with a level's effects, and hides the others. Level 0 has none. */
  private showEffects(lines: readonly EffectLine[], level: number, isNextLevel: boolean): void {
    const { id } = this.row;
    const cfg = GrailCfg.getInstance();
    const { stageIndex } = this.summary;
    const texts = cfg
      .getGrailEffectItemCfgById(id, stageIndex)
      .slice(0, lines.length)
      .flatMap(({ effectid }) => {
        const { effectNumber = 0 } = cfg.getLevelAttrNum(id, stageIndex, effectid, level, isNextLevel);
        return effectNumber > 0
          ? gain(GraileffectCfg.getInstance().getItemCfgById(effectid)?.name ?? '', effectNumber)
          : [];
      });
    lines.forEach((line, index) => void line.show(texts[index]));
  }

  private showButton({ isFullLevel, canLevelUp, canBreak, level, levelmax }: SkillSummary): void {
    const isAtEnd = level === levelmax;
    const key = isFullLevel ? 'UpgradeBtn3' : isAtEnd ? 'UpgradeBtn2' : 'UpgradeBtn1';
    this.ui.upSKillBtn.label = text(key);
    this.ui.upSKillBtn.disabled = isFullLevel || !canLevelUp || (isAtEnd && !canBreak);
  }

  private onUpSkill(): void {
    if (this.isAsking) return;
    if (this.summary.canBreak) {
      ViewController.getInstance().openView(ViewConst.Popup.MAGICWEAPONUPGRADESKILLVIEW, {
        grailId: this.row.id,
        handle: this,
        callback: () => this.send(BREAK),
      });
      return;
    }
    const cost = costOfNext(this.grail);
    if (cost === undefined || this.grail.powerNumNow < cost) return toast(text('Tips'));
    this.send(RAISE);
  }

  private send(route: typeof RAISE | typeof BREAK): void {
    this.isAsking = true;
    services.HttpManager.requst(route, { grailType: this.grail.grailID, grailID: this.row.id });
  }

  private onReply(reply: ReplyOf<typeof RAISE | typeof BREAK>): void {
    this.isAsking = false;
    if (reply.state !== 0) return toast(reply.data);
    this.refresh();
  }
}

declare module '../../services' {
  interface Views {
    MagicWeaponInfoView: MagicWeaponInfoView;
  }
}
registerView(ViewConst.Popup.MAGICWEAPONINFOVIEW, MagicWeaponInfoView);
