/** Chooses the hero who looks after a building. His spells raise its output and its storage. */
import { MessageHelper } from '../../../app/bus/MessageHelper';
import { NetMessageConst } from '../../../app/bus/NetMessageConst';
import { ViewConst } from '../../../app/bus/ViewConst';
import { loadBackground, loadFace } from '../../../app/resources/addresses';
import { BaseView } from '../../../app/screens/BaseView';
import { registerView } from '../../../app/screens/RegClassController';
import { isAnsweredElsewhere } from '../../../net/transport/replyStates';
import { services } from '../../../services';
import { ManoeuvreDataManage } from '../data/ManoeuvreDataManage';
import type { HeroCampBonus } from '../data/records';
import { SoldierbuildingCfg } from '../data/tables/SoldierbuildingCfg';
import { DRILL_PACKAGE } from '../hub/ManoeuvreUI';
import type { CampHero, ManoeuvreSoldierBuildingChangeActorUI } from './BuildingUI';

const PROTECT = NetMessageConst.MESSAGE_CAMP_PROTECTCAMP;
const NOBODY = '-1';

export class ManoeuvreSoldierBuildingChangeActorView extends BaseView<{ campID: number }> {
  private ui!: ManoeuvreSoldierBuildingChangeActorUI;
  private heroes: HeroCampBonus[] = [];
  private chosen = 0;
  private level = 1;

  override getResourceList(): string[] {
    return [...super.getResourceList(), DRILL_PACKAGE];
  }

  override initView(): void {
    const ui = this.showInMiddle(
      this.createComponent<ManoeuvreSoldierBuildingChangeActorUI>(
        DRILL_PACKAGE,
        'ManoeuvreSoldierBuildingChangeActorView',
      ),
    );
    this.ui = ui;
    MessageHelper.on(PROTECT, this, this.endAsking);
    const data = ManoeuvreDataManage.getInstance();
    const camp = data.getCampDataById(this.viewData.campID);
    this.level = camp?.level ?? 1;
    this.chosen = camp?.actorsid ?? 0;
    this.heroes = [...data.getActorsBySoldierBuilding(this.level)];
    ui.closeBtn.onClick(this, this.closeView);
    ui.confirmBtn.onClick(this, this.confirmActor);
    ui.changeActorList.itemRenderer = (index, entry) => this.onActorListRenderClick(index, entry);
    ui.changeActorList.itemClick = (entry) => this.onActorItemClick(entry);
    ui.changeActorList.setVirtual();
    ui.changeActorList.numItems = this.heroes.length;
    this.updateRightView(this.chosen);
  }

  override dispose(): void {
    MessageHelper.off(PROTECT, this, this.endAsking);
    this.heroes = [];
    this.chosen = 0;
    super.dispose();
  }

  private onActorListRenderClick(index: number, entry: CampHero): void {
    const { actor, add, limit } = this.heroes[index]!;
    entry.quality.selectedIndex = actor.getQuality();
    entry.face.skin = actor.FaceName();
    entry.actorName.text = actor.name;
    entry.addtxt.text = `收益加成：${add}`;
    entry.limittxt.text = `上限加成：${limit}`;
  }

  private onActorItemClick(entry: CampHero): void {
    const hero = this.heroes[this.ui.changeActorList.indexOf(entry)];
    if (!hero) return;
    this.chosen = hero.actor.actorId();
    this.updateRightView(this.chosen);
  }

  private updateRightView(heroId: number): void {
    const { ui } = this;
    const bonus = ManoeuvreDataManage.getInstance().getCampAddByActor(heroId, this.level);
    const building = SoldierbuildingCfg.getInstance().getSoldierbuildingCfgById(this.viewData.campID);
    ui.keeper.show(building ? loadBackground(building.background) : '', bonus?.actor.battlerImgName() ?? '');
    ui.actorLoader.skin = bonus ? bonus.actor.FaceName() : loadFace(NOBODY);
    ui.checkItem.quality = bonus?.actor.getQuality() ?? 0;
    ui.actorName.text = bonus?.actor.name ?? '暂无上阵武将';
    ui.add.text = `收益加成：${bonus?.add ?? 0}`;
    ui.limit.text = `上限加成：${bonus?.limit ?? 0}`;
  }

  private confirmActor(): void {
    if (this.isAsking) return;
    this.isAsking = true;
    services.HttpManager.requst(PROTECT, { campID: this.viewData.campID, actorID: this.chosen });
  }

  /** Closes after any reply of the server. A choice that was not sent can be confirmed again. */
  private endAsking(reply: { state?: number }): void {
    if (isAnsweredElsewhere(reply)) this.isAsking = false;
    else this.closeView();
  }
}

declare module '../../../services' {
  interface Views {
    ManoeuvreSoldierBuildingChangeActorView: ManoeuvreSoldierBuildingChangeActorView;
  }
}
registerView(ViewConst.Popup.MANOEUVRESOLDIERBUILDINGCHANGEACTORVIEW, ManoeuvreSoldierBuildingChangeActorView);
