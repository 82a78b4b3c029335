/**
 * Opens the page of a hero, of an enemy in battle or of another player's hero, and starts the controllers of its tabs.
 */
import { ViewConst } from '../../../app/bus/ViewConst';
import { toast } from '../../../app/popups/toast';
import { showScreen } from '../../../app/screens/openScreens';
import { ViewController } from '../../../app/screens/ViewController';
import { playChoice } from '../../../app/sound/playChoice';
import { UtilsFunction } from '../../../app/util/UtilsFunction';
import type { Game_Battler } from '../../../party/battlers/Game_Battler';
import type { Game_Enemy } from '../../../party/enemies/Game_Enemy';
import type { Game_Actor } from '../../../party/heroes/Game_Actor';
import { services } from '../../../services';
import { Functions } from '../../../state/Functions';
import { GameDataManager } from '../../../state/GameDataManager';
import { perLogin } from '../../../state/login';
import { whereabouts } from '../../bag/queries/types';
import { HeroRedPoint } from '../HeroRedPoint';
import { inListOrder } from '../listOrder';
import type { Risen } from '../rise/RisePanel';
import type { Hero } from '../roster/HeroMainData';
import { HeroInfoData } from './HeroInfoData';
import { HeroInfoLayer } from './HeroInfoLayer';

/** Anybody whom the page can show. */
export type HeroShown = Game_Actor | Game_Enemy;

/** Controllers of the tabs, which close when another hero comes. */
const TABS = [
  'HeroInfoPropertyController',
  'HeroInfoAdvanceController',
  'HeroInfoSkillController',
  'HeroInfoUpGradeController',
  'HeroInfoConnectController',
  'HeroInfoShengpinController',
] as const;
const PAGE = [42, '武将信息'] as const;
const WEAPON_SLOT = 1;

export class HeroInfoController {
  static readonly getInstance = perLogin(() => new HeroInfoController());
  private _heroInfoLayer: HeroInfoLayer | null = null;
  private _heroData = new HeroInfoData();
  private _actorData: HeroShown | null = null;
  private _isEnemy = false;
  private _isInBattle = false;
  private _heroLeftData: Hero[] = [];
  private callBack: (() => void) | null = null;

  // ---------------------------------------------------------------- opening and closing

  showActorInfo(actorData: Game_Battler, isInBattle: boolean, isEnemy: boolean, isPlayer: boolean): void {
    playChoice();
    if (!this._heroInfoLayer) services.TADataManager.trackPage(1, ...PAGE);
    this.open(actorData as HeroShown, isInBattle, isEnemy).showInfo(isPlayer);
  }
  showActorInfoWithOutSound(actorData: HeroShown, isInBattle: boolean, isEnemy: boolean): void {
    this.open(actorData, isInBattle, isEnemy).refreshHeroInfoWithOutSound();
  }

  private open(_actorData: HeroShown, _isInBattle: boolean, _isEnemy: boolean): HeroInfoLayer {
    this.removeAllTab();
    Object.assign(this, { _actorData, _isInBattle, _isEnemy });
    if (!this._heroInfoLayer) {
      this._heroData = new HeroInfoData();
      this._heroInfoLayer = showScreen(new HeroInfoLayer(this), () => this.remove());
    }
    this._heroInfoLayer.setData({ _actorData, _isInBattle, _isEnemy });
    return this._heroInfoLayer;
  }

  /** Closes the page. The roster below is listed again, and scrolls to where it was. */
  remove(): void {
    const layer = this._heroInfoLayer;
    if (layer) {
      layer.destroy();
      this._heroInfoLayer = null;
      services.TADataManager.trackPage(0, ...PAGE);
    }
    this.removeAllTab();
    layer?.moment.leave();
    const roster = services.HeroMainController.getInstance();
    if (roster.isExistLayer() && roster.isVisible()) {
      roster.isNotFirstTime();
      const scrolled = roster.getListScrollBar();
      roster.show();
      roster.setListScrollBar(scrolled);
    }
    const callBack = this.callBack;
    this.callBack = null;
    callBack?.();
  }

  /** Sets a function that runs once, when the page closes. */
  setCallBack(callBack: () => void): void {
    this.callBack = callBack;
  }
  isExistLayer(): boolean {
    return !!this._heroInfoLayer;
  }
  isVisble(): boolean {
    return this._heroInfoLayer?.getVisible() ?? false;
  }

  // ---------------------------------------------------------------- tabs

  removeAllTab(): void {
    for (const tab of TABS) services[tab]?.getInstance().remove();
  }

  private node() {
    return this._heroInfoLayer!.getNode();
  }

  showPropery(isPlayer: boolean): void {
    playChoice();
    this.showProPeryWithOutSound(isPlayer);
  }
  showProPeryWithOutSound(isPlayer: boolean): void {
    const tab = services.HeroInfoPropertyController.getInstance();
    tab.init(this.node(), this._actorData!);
    tab.showProperty(isPlayer);
  }
  showSkill(): void {
    const tab = services.HeroInfoSkillController.getInstance();
    tab.init(this.node(), this._actorData!);
    tab.showSkill();
  }
  showAdvance(): void {
    const tab = services.HeroInfoAdvanceController.getInstance();
    tab.init(this.node(), this._actorData as Game_Actor);
    tab.showAdvance();
    HeroRedPoint.getInstance().clearActorAdvanceRedPoint(this._actorData!, () => this.refreshButtonRedPoint());
  }
  showUpGrade(): void {
    const tab = services.HeroInfoUpGradeController.getInstance();
    tab.init(this.node(), this._actorData as Game_Actor);
    tab.showUpGrade();
    HeroRedPoint.getInstance().clearActorShengJieRedPoint(this._actorData!, () => this.refreshButtonRedPoint());
  }
  showShengPin(): void {
    const tab = services.HeroInfoShengpinController.getInstance();
    tab.init(this.node(), this._actorData as Game_Actor, this);
    tab.showShengpin();
  }
  showConnect(): void {
    const tab = services.HeroInfoConnectController.getInstance();
    tab.init(this.node(), this._actorData as Game_Actor);
    void tab.showConnect();
  }
  showSkin(): void {
    const tab = services.HeroSkinController.getInstance();
    tab.init(this.node(), this._actorData as Game_Actor);
    tab.showSkin();
  }

  // ---------------------------------------------------------------- equipment

  /** Opens the bag with the pieces that fit into a slot. */
  changeEquip(slotId: number): void {
    const hero = this._actorData!;
    const fitting = services.PlayerEquipController.getInstance().getEquipWithActorEquip(
      hero._actorId,
      slotId,
      whereabouts.IN_BAG,
      slotId,
      0,
    );
    if (!fitting.length) {
      toast(Functions.getMultilingualString(39, 1, '缺少可佩带装备'));
      return;
    }
    ViewController.getInstance().openView(ViewConst.Common.BAGNEWVIEW, {
      openChangeClothes: true,
      actorData: hero as Game_Actor,
      slotId,
    });
  }
  showEquipDetail(slotId: number): void {
    const worn = this._heroData.getEquipData(this._actorData!, slotId - 1);
    const kind = slotId === WEAPON_SLOT ? 'weapon' : 'armor';
    if (worn) services.EquipItemLayer.getInstance().setItem(worn.id, kind, false, worn);
  }

  // ---------------------------------------------------------------- the list of heroes

  getLeftHeroData(): readonly HeroShown[] {
    if (this._isInBattle) return this._isEnemy ? this._heroData.getTroopData() : this._heroData.getPartyData();
    if (GameDataManager.isManZuRuQin) return GameDataManager.manZuRuQinActors;
    return inListOrder(this._heroLeftData);
  }
  setLeftHeroData(list: Hero[]): void {
    this._heroLeftData = list;
  }
  refreshLetHeroData(id: number): void {
    const now = this._heroData.getHeroById(id);
    this._heroLeftData.forEach((hero, index) => {
      if (hero._actorId === id) this._heroLeftData[index] = now;
    });
  }
  setHeroArrayIndex(index: number): void {
    this._heroInfoLayer?.setSelectIndex(index);
  }

  // ---------------------------------------------------------------- refreshing

  refreshHeroInfo(): void {
    if (this._actorData) this.showActorInfoWithOutSound(this._actorData, this._isInBattle, this._isEnemy);
  }
  refreshBasePanel(actorData?: HeroShown | null): void {
    if (actorData) this._actorData = actorData;
    this._heroInfoLayer?.refreshBasePanel(this._actorData!);
  }
  /** Called after a success: shows the hero's gain, if there is one, then runs `next`, which shows the tab again. */
  rise(risen: Risen | undefined, next: () => void): void {
    const goOn = () => {
      next();
      this._heroInfoLayer?.fillSheet();
    };
    if (risen && this._heroInfoLayer) this._heroInfoLayer.moment.show(risen, goOn);
    else goOn();
  }
  refreshButtonRedPoint(): void {
    this._heroInfoLayer?.refreshRedPointDisplay();
  }
  refreshHeroImage(needRefresh = false): void {
    this._heroInfoLayer?.displayHeroPanel(needRefresh);
  }
  setActorData(actorData: HeroShown): void {
    this._actorData = actorData;
  }

  getData(): HeroInfoData {
    return this._heroData;
  }
  getAllHeroData(): Hero[] {
    return this._heroData.getHeroData();
  }
  getHeroById(id: number): Hero {
    return this._heroData.getHeroById(id);
  }

  /** Picture of the hero's camp. Among enemies only generals belong to one. */
  getCompImage(): string {
    const id = this._actorData!._actorId;
    const enemy = this._isEnemy ? GameDataManager.getDataEnemies(id) : undefined;
    const hero = GameDataManager.getActorsData(enemy ? Number(enemy.general ? enemy.actorid : 0) : id);
    return UtilsFunction.getCompImageName(Number(hero?.camp ?? 0));
  }
}

declare module '../../../services' {
  interface Services {
    HeroInfoController: typeof HeroInfoController;
  }
}
services.HeroInfoController = HeroInfoController;
