/**
 * The main menu over the map. Whenever it is asked it decides anew which buttons the player has, and slides in while
 * the map is at rest, out while he walks, fights or listens to a story.
 */
import { MessageHelper } from '../../../app/bus/MessageHelper';
import { NetMessageConst } from '../../../app/bus/NetMessageConst';
import { ViewConst } from '../../../app/bus/ViewConst';
import { BaseLayer } from '../../../app/screens/BaseLayer';
import { GameManagerController } from '../../../app/screens/GameManagerController';
import { ViewController } from '../../../app/screens/ViewController';
import { playChoice } from '../../../app/sound/playChoice';
import type { DisplayNode } from '../../../engine/display/DisplayNode';
import { PressEvent } from '../../../engine/input/PressEvent';
import { services } from '../../../services';
import { GameDataManager } from '../../../state/GameDataManager';
import { ObjectManager } from '../../../state/ObjectManager';
import { GameSwitch } from '../guide/GameSwitch';
import { PlotGuide } from '../guide/PlotGuide';
import { MenuTopController } from '../top/MenuTopController';
import { arrangeButtons, chooseButtons, PLACE_BUTTONS } from './buttons';
import type { MainMenuController } from './MainMenuController';
import { MenuSlides } from './MenuSlides';
import { announceFeature } from './newFeature';
import { type SevenDays, showSevenDaysHero } from './sevenDaysHero';
import { UI_Shy_MainUI } from './UI_Shy_MainUI';

/** Tells whether a story keeps the menu away. A step that points at one of the buttons doesn't. */
function isEventInTheWay(): boolean {
  const map = ObjectManager.$gameMap;
  if (!map.isEventRunning()) return false;
  const pointing = map._interpreter.currentCommand()?.parameters.some((text) => String(text).includes('maskLayer'));
  return !(map._interpreter.isRunning() && pointing);
}

/** Buttons that show from the start. */
const AT_ONCE = [
  'Button_Mission',
  'Button_hero',
  'Button_equipment',
  'Button_soldier',
  'Button_set_0',
  'Button_activity',
  'Button_search',
  'Button_FastGo',
] as const;
/** Buttons that stay hidden until the first `chooseButtons`. */
const LATER = ['Button_QiTianLe', 'Button_QiTianLeHero', 'Button_ExchageShop', 'Button_FirstPayRMB'] as const;

export class MainMenuLayer extends BaseLayer {
  readonly MainMenu = this.addChild(new UI_Shy_MainUI());
  _firstPayRMBOver = false;
  private readonly slides = new MenuSlides(this.MainMenu);
  private readonly flight = announceFeature(this.MainMenu, {
    come: () => {
      this.chooseButtons();
      this.slides.jumpIn();
    },
    leave: () => ObjectManager.$gameMap.isEventRunning() && this.slides.takeButtons(),
  });

  constructor(private readonly _controller: MainMenuController) {
    super();
    this.closePlaces();
    for (const name of PLACE_BUTTONS) this.MainMenu[name].visible = false;
    arrangeButtons(this.MainMenu);
    this.connect();
    // On a slow connection the menu appears before the server has told about the pass.
    MessageHelper.once(NetMessageConst.MESSAGE_WARLORD_GETWARLORDDATA, this, this.showPass);
    MessageHelper.on(NetMessageConst.MESSAGE_WARLORD, this, this.showPassDot, true);
    MessageHelper.on(NetMessageConst.MESSAGE_WARLORD_GETWARLORDREWARD, this, this.passRewarded);
  }

  private connect(): void {
    const menu = this.MainMenu;
    const controller = this._controller;
    const opens: readonly (readonly [button: DisplayNode, open: () => void, silent?: boolean])[] = [
      [menu.Button_Mission, () => controller.showMissionLayer()],
      [menu.Button_hero, () => controller.showHeroMainLayer(), true],
      [menu.Button_equipment, () => ViewController.getInstance().openView(ViewConst.Common.BAGNEWVIEW)],
      [menu.Button_soldier, () => controller.showFormationLayer()],
      [menu.Button_search, () => services.AchievementLayer.getInstance().displayScreen()],
      [menu.Button_TeHuiLiBao, () => controller.showLiBaoActivity(), true],
      [menu.Button_set_0, () => controller.showDetectLayer()],
      [menu.Button_activity, () => controller.showActivity(), true],
      [menu.Button_FirstPayRMB, () => controller.showNewFirstPayLayer()],
      [menu.Button_guanzhi, () => controller.showGuanZhi(), true],
      [menu.Button_FastGo, () => this.togglePlaces(), true],
      [menu.Button_Manoeuvre, () => GameManagerController.getInstance().showWarlordView()],
      [menu.Button_Tips, () => controller.showButtonTips(), true],
      [menu.Button_QiTianLe, () => controller.showQiTianLe(), true],
      [menu.Button_QiTianLeHero, () => controller.showQiTianLe(), true],
      [menu.Button_ExchageShop, () => this.openExchangeShop(), true],
      [menu.main_hide_btn, () => this.hideByPlayer(), true],
      [menu.main_show_btn, () => this.showByPlayer(), true],
      ...PLACE_BUTTONS.map((name, index) => [menu[name], () => controller.displayEveryPlace(index + 1), true] as const),
    ];
    for (const [button, open, silent] of opens) {
      button.onClick(this, () => {
        if (!silent) playChoice();
        open();
      });
    }
  }

  override onEnable(): void {
    const menu = this.MainMenu;
    menu.visible = true;
    this.slides.begin();
    for (const name of AT_ONCE) menu[name].visible = true;
    for (const name of LATER) menu[name].visible = false;
    this.setHideMainPanel();
    menu.Button_Tips.gray = true;
    this.showPass();
    this._controller.setFirstPayState();
  }

  override onDestroy(): void {
    MessageHelper.offAllCaller(this);
  }

  isVisible(): boolean {
    return this.MainMenu.visible;
  }

  // ---------------------------------------------------------------- showing and hiding

  displaySomeButton(): void {
    MenuTopController.getInstance().refreshUserInfo();
    if (ObjectManager.$gameParty.inBattle() || isEventInTheWay()) this.makeWay();
    else this.comeBack();
  }

  private comeBack(): void {
    const menu = this.MainMenu;
    const badge = services.PlayerInfoController.getInstance();
    badge.displayScreen();
    menu.visible = true;
    this.slides.comeBack();
    this.chooseButtons();
    if (GameDataManager.isMapLoaded()) badge.updatePlayerPoint();
    services.PveController?.getInstance().displayTips();
    MenuTopController.getInstance().returnLayer().yuanbaoVisible();
  }

  /** Presses the button that can be seen on its way to this point of the stage. False when there is none. */
  pressComing(x: number, y: number): boolean {
    const button = this.MainMenu.visible ? this.slides.comingTo(x, y) : null;
    button?.clicked(new PressEvent('click', button, x, y));
    return button !== null;
  }

  private chooseButtons(): void {
    chooseButtons(this.MainMenu, this._firstPayRMBOver);
  }

  private makeWay(): void {
    this.slides.makeWay();
    this.MainMenu.FastGo_bg.visible = false;
    MenuTopController.getInstance().hideMenuTop();
    this.hideSearchButton();
    services.PlayerInfoController.getInstance().hideScreen();
    services.PveController?.getInstance().setTipsUnVisible();
  }

  hideSomeButton(): void {
    this.slides.leave();
    this.closePlaces();
  }

  hideSearchButton(): void {
    this.MainMenu.Button_search.visible = false;
  }

  // ---------------------------------------------------------------- the switch that hides the menu

  private hideByPlayer(): void {
    this.slides.want(false);
    this._controller.MoveFadeOut();
  }

  private showByPlayer(): void {
    this.slides.want(true);
    this._controller.MoveFadeIn();
  }

  setHideMainPanel(): void {
    this.MainMenu.panel_visibel.visible = GameSwitch.getInstance().checkMainHide();
  }

  // ---------------------------------------------------------------- far places and the exchange shop

  private togglePlaces(): void {
    const { Button_FastGo, FastGo_bg } = this.MainMenu;
    FastGo_bg.visible = !FastGo_bg.visible;
    Button_FastGo.selected = FastGo_bg.visible;
  }

  closePlaces(): void {
    this.MainMenu.Button_FastGo.selected = false;
    this.MainMenu.FastGo_bg.visible = false;
  }

  private openExchangeShop(): void {
    const shop = PlotGuide.exchangeShopData;
    if (shop) services.ShopController.getInstance().displayShop(shop.shopId, shop.shopLevel, shop.labelIndex);
  }

  // ---------------------------------------------------------------- badges

  setHeroRedPoint(): void {
    this.MainMenu.image_hero_redpoint.count = services.HeroRedPoint?.getInstance().HeroButtonRedPointCount() ?? 0;
  }
  setQiTianLeRedPoint(): void {
    this.MainMenu.image_qitianle_redpoint.count = services.QiTianLeRedPoint?.getInstance().hasRedPointCount() ?? 0;
  }
  setActivityRedPoint(): void {
    this.MainMenu.image_activity_redpoint.count = services.ActivityRedPoint?.getInstance().getRedPointCount() ?? 0;
  }
  setLibaoRedPoint(): void {
    this.MainMenu.image_tehuilibao_redpoint.count =
      services.ActivityRedPoint?.getInstance().getLibaoRedPointCount() ?? 0;
  }

  private showPass(): void {
    const pass = services.WarlordDataManage?.getInstance();
    this.MainMenu.Button_Manoeuvre.visible = !!pass?.isShowView;
    this.showPassDot(!!pass?.isShowView && pass.isShowRedPoint());
    arrangeButtons(this.MainMenu);
  }
  private showPassDot(isShown: boolean): void {
    this.MainMenu.red_point.light(isShown);
  }
  private passRewarded({ state }: { state: number }): void {
    if (state === 0) this.showPassDot(false);
  }

  // ---------------------------------------------------------------- recharge and the seven days

  /**
   * Shows an offer on the recharge button: 0 and 1 the first recharge, 2 all recharges together. Above 2, the button
   * goes.
   */
  setFirstPayVisible(state: number): void {
    const menu = this.MainMenu;
    if (state > 2) {
      menu.Button_FirstPayRMB.visible = false;
      this._firstPayRMBOver = true;
      return;
    }
    menu.image_head.visible = state < 2;
    menu.image_head_1.visible = state === 2;
  }

  setQitianLeVisible(visible: boolean): void {
    this.MainMenu.Button_QiTianLe.visible = visible;
    this.MainMenu.Button_QiTianLeHero.visible = visible;
    arrangeButtons(this.MainMenu);
  }

  refreshQiTianLeHeroButton(days: SevenDays): void {
    showSevenDaysHero(this.MainMenu, days);
    arrangeButtons(this.MainMenu);
  }

  // ---------------------------------------------------------------- new features

  PlayAnimation(name: string): void {
    this.flight.play(name);
  }
  closeAnimation(): void {
    this.flight.end();
  }
}
