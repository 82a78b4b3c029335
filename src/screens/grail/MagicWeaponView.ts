/** The screen of the two magic weapons: their skills, their energy, and which of them is in force. */
import { MessageHelper } from '../../app/bus/MessageHelper';
import { NetMessageConst } from '../../app/bus/NetMessageConst';
import { ViewConst } from '../../app/bus/ViewConst';
import { toast } from '../../app/popups/toast';
import { BaseView } from '../../app/screens/BaseView';
import { registerView } from '../../app/screens/RegClassController';
import { ViewController } from '../../app/screens/ViewController';
import { LanguageManager } from '../../app/util/LanguageManager';
import { Pooler } from '../../engine/index';
import type { ReplyOf } from '../../net/routes';
import { services } from '../../services';
import { LEADER } from '../../state/ids';
import { ObjectManager } from '../../state/ObjectManager';
import { GrailCfg } from './data/GrailCfg';
import { GrailDataManage, type GrailItemData } from './data/GrailDataManage';
import { GrailcostCfg } from './data/grailTables';
import {
  energyPicture,
  GRAIL_PACKAGE,
  type MagicWeaponUI,
  SKILL_ITEM,
  type SkillItem,
  weaponPicture,
} from './MagicWeaponUI';

const {
  MESSAGE_GRAIL_GRAILSET: SET,
  MESSAGE_GRAIL_GRAILPOWERGET: FILL,
  MESSAGE_GRAIL_GRAILLEVELUP: RAISE,
  MESSAGE_GRAIL_GRAILBREAKTHROUGH: BREAK,
} = NetMessageConst;

export class MagicWeaponView extends BaseView {
  private ui!: MagicWeaponUI;
  private type = 1;
  private skills: SkillItem[] = [];

  override getResourceList(): string[] {
    return [...super.getResourceList(), GRAIL_PACKAGE];
  }

  override initView(): void {
    const ui = this.showInMiddle(this.createComponent<MagicWeaponUI>(GRAIL_PACKAGE, 'MagicWeaponView'));
    this.ui = ui;
    MessageHelper.on(SET, this, this.onGrailSet);
    MessageHelper.on(FILL, this, this.onFill);
    MessageHelper.on(RAISE, this, this.onRaise);
    MessageHelper.on(BREAK, this, this.onBreak);
    const text = (key: string) => LanguageManager.getlocal(`MagicWeaponView${key}`);
    ui.heading.text = text('Title');
    ui.attrAddTitle.text = text('AttrAddTitle');
    ui.enableBtn.label = text('EnableBtn');
    ui.closeBtn.onClick(this, this.closeView);
    ui.tab_btn1.onClick(this, this.selectGrail);
    ui.tab_btn2.onClick(this, this.selectGrail);
    ui.enableBtn.onClick(this, this.enable);
    ui.addItemBtn.onClick(this, this.addEnergy);
    ui.attrAddCom.leader.wear(ObjectManager.$gameActors.actor(LEADER).battlerImgName());
    this.selectGrail();
  }

  override dispose(): void {
    MessageHelper.offAllCaller(this);
    this.skills = [];
    super.dispose();
  }

  /** The shown weapon's state; undefined until the server has sent it. */
  private get grail(): GrailItemData | undefined {
    return GrailDataManage.getInstance().getGrailCommonData(this.type);
  }

  private selectGrail(): void {
    this.type = this.ui.tab.selectedIndex + 1;
    this.ui.loaderBg.skin = weaponPicture(this.type);
    this.ui.addItemLoader.skin = energyPicture(this.type);
    this.showState();
    this.showGains();
    this.showEnergy();
    this.placeSkills();
  }

  private showState(): void {
    const isInForce = !!this.grail?.isUsed;
    this.ui.enableBtn.disabled = !this.grail || isInForce;
    this.ui.inForce.text = isInForce ? '此神器已启用' : '';
  }

  private showGains(): void {
    this.ui.attrAddCom.title = GrailDataManage.getInstance().getGrailAttrDataByTypeId(this.type);
  }

  /** Shows the energy and its share of the next level's cost. At the highest level the bar is full. */
  private showEnergy(): void {
    const { powerNumNow = 0, allLevel = 0 } = this.grail ?? {};
    const cost = GrailcostCfg.getInstance().getNextItemCfgByLevel(allLevel)?.levelupcost;
    this.ui.addItemCount.text = String(powerNumNow);
    this.ui.skillpg.value = this.grail ? Math.min(1, cost ? powerNumNow / cost : 1) : 0;
  }

  private placeSkills(): void {
    for (const item of this.skills) Pooler.returnObject(item);
    const data = GrailDataManage.getInstance();
    this.skills = GrailCfg.getInstance()
      .getItemCfgByType(this.type)
      .map(({ id, colorface, pos }) => {
        const { canLevelUp, level } = data.getGrailSkillData(this.type, id);
        const item = Pooler.getObject<SkillItem>(SKILL_ITEM)!;
        item.show(colorface, canLevelUp || level > 0);
        item.onClick(this, this.openSkill, id);
        return this.ui.loaderBg.addChild(item.at({ x: pos.x, y: pos.y }));
      });
  }

  private openSkill(skillId: number): void {
    if (this.grail) ViewController.getInstance().openView(ViewConst.Popup.MAGICWEAPONINFOVIEW, { skillId });
  }

  private addEnergy(): void {
    const { MAGICWEAPONUSEITEMVIEW } = ViewConst.Popup;
    if (this.grail) ViewController.getInstance().openView(MAGICWEAPONUSEITEMVIEW, { grailType: this.type });
  }

  private enable(): void {
    if (this.isAsking) return;
    this.isAsking = true;
    services.HttpManager.requst(SET, { grailType: this.type });
  }

  private onGrailSet(reply: ReplyOf<typeof SET>): void {
    this.isAsking = false;
    if (reply.state !== 0) return toast(reply.data);
    this.showState();
  }

  // The popups have sent these requests, and show refusals themselves.

  private onFill({ state }: ReplyOf<typeof FILL>): void {
    if (state === 0) this.showEnergy();
  }
  private onRaise({ state }: ReplyOf<typeof RAISE>): void {
    if (state !== 0) return;
    this.showGains();
    this.showEnergy();
    this.placeSkills();
  }
  private onBreak({ state }: ReplyOf<typeof BREAK>): void {
    if (state !== 0) return;
    this.showGains();
    this.showEnergy();
  }
}

declare module '../../services' {
  interface Views {
    MagicWeaponView: MagicWeaponView;
  }
}
registerView(ViewConst.Common.MAGICWEAPONVIEW, MagicWeaponView);
