/** The page of a hero: his card, his equipment, the other heroes to switch to, and the tabs that he has. */
import { MessageHelper } from '../../../app/bus/MessageHelper';
import { toast } from '../../../app/popups/toast';
import { loadFace } from '../../../app/resources/addresses';
import { BaseLayer } from '../../../app/screens/BaseLayer';
import { GameManagerController } from '../../../app/screens/GameManagerController';
import { UtilsFunction } from '../../../app/util/UtilsFunction';
import type { Button } from '../../../engine/index';
import { PressEvent } from '../../../engine/input/PressEvent';
import { part } from '../../../engine/widgets/pictures';
import { Functions } from '../../../state/Functions';
import { GameDataManager } from '../../../state/GameDataManager';
import { LEADER } from '../../../state/ids';
import { ObjectManager } from '../../../state/ObjectManager';
import { portraitOf } from '../cards/HeroCard';
import { HeroRedPoint } from '../HeroRedPoint';
import { HeroRise } from '../rise/HeroRise';
import type { HeroInfoController, HeroShown } from './HeroInfoController';
import { type HeadCell, UI_Hero_infoUI } from './UI_Hero_infoUI';

/** Sent by the bag when something in it has changed. */
const BAG_CHANGED = 'massage_bag_refresh_bagview';
const text = (index: number, usual: string) => Functions.getMultilingualString(79, index, usual);

export interface Shown {
  _actorData: HeroShown;
  _isInBattle: boolean;
  _isEnemy: boolean;
}

export class HeroInfoLayer extends BaseLayer {
  private readonly ui = this.addChild(new UI_Hero_infoUI());
  private readonly Image_Advance_hint = this.ui.Button_advance.addChild(part('dot').at({ right: 4, top: 4 }));
  private readonly Image_shengjie_hint = this.ui.Button_shengjie.addChild(part('dot').at({ right: 4, top: 4 }));
  private shown!: Shown;
  private isPlayer = false;
  private heroes: readonly HeroShown[] = [];
  readonly moment = new HeroRise(this.ui);

  constructor(private readonly _controller: HeroInfoController) {
    super();
    const ui = this.ui;
    const isMapMode = Functions.isRPG();
    ui.Button_connection.label = isMapMode ? '羁\n绊' : '升\n品';
    ui.Button_property.onClick(this, this.showPropertyTab);
    ui.Button_skill.onClick(this, this.showSkillTab);
    ui.Button_advance.onClick(this, this.showAdvanceTab);
    ui.Button_connection.onClick(this, isMapMode ? this.showConnectionTab : this.showShengPinTab);
    ui.Button_shengjie.onClick(this, this.showShenJieTab);
    ui.Button_PiFu.onClick(this, this.showSkinTab);
    ui.Button_Grail.onClick(this, this.onButton_GrailClick);
    ui.Button_hero_close.onClick(this, this.closeLayer);
    ui.List_herohead.renderHandler = (cell, index) => this.onRender(cell, index);
    ui.List_herohead.selectHandler = (index) => this.onSelect(index);
    ui.slots.forEach((slot, index) => {
      slot.onClick(this, this.touchSlot, index + 1);
    });
    MessageHelper.on(BAG_CHANGED, this, this.refreshEquipData);
  }

  override onDestroy(): void {
    MessageHelper.offAllCaller(this);
  }

  /** The layout. The tabs put their panels on it. */
  getNode(): UI_Hero_infoUI {
    return this.ui;
  }
  getVisible(): boolean {
    return this.ui.visible;
  }

  setData(shown: Shown): void {
    this.shown = shown;
    this.refreshRedPointDisplay();
  }

  showInfo(isPlayer: boolean): void {
    this.isPlayer = isPlayer;
    this.refreshBasePanel(this.shown._actorData);
    this.showPropertyTab();
  }
  refreshHeroInfoWithOutSound(): void {
    this.refreshBasePanel(this.shown._actorData);
    this.showPropertyTabWithOutSound();
  }
  /** Draws everything but the tab's panel, and closes that. The caller shows it again, below the same button. */
  refreshBasePanel(hero: HeroShown): void {
    const openTab = this.ui.tabs.find(({ selected }) => selected);
    this.shown._actorData = hero;
    this.displayHeroPanel();
    this.setEquipSolt();
    this.refreshRedPointDisplay();
    this.hideAllTabs();
    if (openTab) openTab.selected = true;
  }
  /** Opens the tab anew if its panel is closed: a late reply may find the player at another tab than its own. */
  fillSheet(): void {
    const { pages, tabs } = this.ui;
    const open = tabs.find(({ selected }) => selected);
    if (open && !pages.children.some(({ visible }) => visible)) open.clicked(new PressEvent('click', open, 0, 0));
  }
  refreshEquipData(): void {
    this.onSelect(this.heroes.indexOf(this.shown._actorData));
  }

  // ---------------------------------------------------------------- the list of heroes

  private listHeroes(): void {
    this.heroes = this.isPlayer ? [this.shown._actorData] : this._controller.getLeftHeroData();
    this.ui.List_herohead.array = this.heroes;
    // A gain may move the hero in the list. The selection moves with him.
    const index = this.heroes.indexOf(this.shown._actorData);
    if (this.ui.List_herohead.selectedIndex !== -1) this.ui.List_herohead.selectSilently(index);
    if (index !== -1) this.ui.List_herohead.scrollToView(index);
  }

  setSelectIndex(index: number): void {
    this.ui.List_herohead.selectedIndex = index;
  }

  private onRender(cell: HeadCell, index: number): void {
    const hero = this.heroes[index];
    if (!hero) return;
    cell.image_hero.skin = hero.FaceName();
    cell.image_herohead.quality = hero.getQuality();
    cell.image_herohead.dot.visible =
      !this.shown._isEnemy && HeroRedPoint.getInstance().actorHasRedPoint(hero._actorId);
    cell.selected = hero === this.shown._actorData;
  }

  private onSelect(index: number): void {
    const hero = this.heroes[index];
    if (!hero) return;
    this._controller.removeAllTab();
    this._controller.setActorData(hero);
    this.refreshBasePanel(hero);
    this.showPropertyTab();
  }

  // ---------------------------------------------------------------- the card

  displayHeroPanel(needfreshlist = false): void {
    const { _actorData: hero, _isEnemy, _isInBattle } = this.shown;
    const ui = this.ui;
    const grade = hero.getGradeLV();
    const name = hero.name;
    const face = hero.FaceName();
    ui.card.show(
      _isEnemy && !face.includes('/faces/') ? loadFace('1') : portraitOf(face),
      name,
      hero.getQuality(),
      this._controller.getCompImage(),
      hero._classId,
    );
    ui.Image_name_bg.skin = `image/heroes/banner${hero.getQuality()}.jpg`;
    ui.Text_name.text = !_isEnemy && grade > 0 ? `${name}+${grade}` : name;
    ui.Text_zhanli.text = text(3, '战力：') + hero.getActorCE(true);
    ui.Text_race.text = UtilsFunction.getArmType(hero._classId) ?? '';
    ui.Text_level.text = String(hero._level);
    // The leader's weapon would heal him in the middle of a battle, and the weapon of another player's leader can't be
    // shown.
    ui.Button_Grail.visible = !_isEnemy && !_isInBattle && hero._actorId === LEADER;
    ui.Button_PiFu.visible =
      !_isEnemy &&
      !_isInBattle &&
      !!Functions.getConfigValue('skinkaiqi') &&
      GameDataManager.$pifu.some((row) => row?.actorId === hero._actorId);
    if (needfreshlist) ui.List_herohead.refresh();
  }

  setEquipSolt(): void {
    const hero = this.shown._actorData;
    const data = this._controller.getData();
    this.ui.slots.forEach((slot, index) => {
      const worn = data.getEquipData(hero, index);
      const level = data.getHeroEquipLevel(hero, index);
      slot.picture.skin = data.getHeroEquipImage(hero, index);
      slot.quality = worn?.quality ?? 0;
      Functions.setQualitySKbyQuality(slot, slot.quality);
      slot.count.text = level > 1 ? `+${Math.trunc(level) - 1}` : '';
    });
  }

  private touchSlot(slot: number): void {
    if (this.shown._isInBattle) this._controller.showEquipDetail(slot);
    else this._controller.changeEquip(slot);
  }

  refreshRedPointDisplay(): void {
    const dots = HeroRedPoint.getInstance();
    const { _actorId } = this.shown._actorData;
    this.Image_Advance_hint.visible = dots.actorAdvanceRedPoint(_actorId);
    this.Image_shengjie_hint.visible = dots.actorUpGradeRedPoint(_actorId);
    this.listHeroes();
  }

  // ---------------------------------------------------------------- tabs

  /** Closes all tabs. A hero in battle, or of another player, has fewer of them. */
  hideAllTabs(): void {
    const ui = this.ui;
    ui.hidePages();
    for (const tab of ui.tabs) {
      tab.selected = false;
      tab.visible = !this.shown._isInBattle && !this.isPlayer;
    }
    ui.Button_property.visible = true;
    ui.Button_skill.visible = !this.isPlayer;
  }

  private openTab(button: Button): void {
    this.hideAllTabs();
    button.selected = true;
  }

  showPropertyTab(): void {
    this.openTab(this.ui.Button_property);
    this._controller.showPropery(this.isPlayer);
  }
  showPropertyTabWithOutSound(): void {
    this.openTab(this.ui.Button_property);
    this._controller.showProPeryWithOutSound(this.isPlayer);
  }
  showSkillTab(): void {
    this.openTab(this.ui.Button_skill);
    this._controller.showSkill();
  }
  showAdvanceTab(): void {
    this.openTab(this.ui.Button_advance);
    this._controller.showAdvance();
  }
  showShenJieTab(): void {
    this.openTab(this.ui.Button_shengjie);
    this._controller.showUpGrade();
  }
  showShengPinTab(): void {
    this.openTab(this.ui.Button_connection);
    this._controller.showShengPin();
  }
  /** Opens the bonds. The leader needs a certain level for them. */
  showConnectionTab(): void {
    const least = Functions.getConfigValue('jibankaifangdengji');
    if (ObjectManager.$gameActors.getLeaderLevel() < least) {
      toast(text(1, '明月等级达到') + least + text(2, '级可开启羁绊功能'));
      return;
    }
    this.openTab(this.ui.Button_connection);
    this._controller.showConnect();
  }
  showSkinTab(): void {
    this._controller.showSkin();
  }
  onButton_GrailClick(): void {
    GameManagerController.getInstance().showMagicWeaponView();
  }

  closeLayer(): void {
    this._controller.remove();
  }
}
