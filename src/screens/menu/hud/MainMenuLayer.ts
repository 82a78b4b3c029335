/**
 * The main menu over the map. Whenever it is asked it decides anew which buttons the player has, and slides in while the
 * map is at rest, out while he walks, fights or listens to a story.
 */
import { MessageHelper } from '../../../app/bus/MessageHelper';
import { NetMessageConst } from '../../../app/bus/NetMessageConst';
import { ViewConst } from '../../../app/bus/ViewConst';
import { BaseLayer } from '../../../app/screens/BaseLayer';
import { GameManagerController } from '../../../app/screens/GameManagerController';
import { ViewController } from '../../../app/screens/ViewController';
import type { DisplayNode } from '../../../engine/display/DisplayNode';
import { getItem, setItem } from '../../../engine/host/storage';
import { sound } from '../../../engine/sound';
import { ease, tween } from '../../../engine/time/tween';
import { services } from '../../../services';
import { Functions } from '../../../state/Functions';
import { GameDataManager } from '../../../state/GameDataManager';
import { mapIds } from '../../../state/ids';
import { ObjectManager } from '../../../state/ObjectManager';
import { CLAIMED } from '../../../state/rewardStates';
import { GameSwitch } from '../guide/GameSwitch';
import { PlotGuide } from '../guide/PlotGuide';
import { MenuTopController } from '../top/MenuTopController';
import type { MainMenuController } from './MainMenuController';
import { announceFeature } from './newFeature';
import { picture, UI_Shy_MainUI, UPPER } from './UI_Shy_MainUI';

const SLIDE = 1000;
/** The map comes to rest first. */
const WAIT = 1000;
/** For what goes or comes at once. */
const JUMP = 5;
const HOP = 300;

/** The ground where nothing may distract. */
const QUIET = 943;

const SHOWN_STATE = 'main_show_state';
const isWanted = () => (getItem(SHOWN_STATE) || 'show') === 'show';

type Property = 'bottom' | 'top' | 'x' | 'right';
type Slide = readonly [control: keyof UI_Shy_MainUI, property: Property, shown: number, hidden: number];

const SLIDES: readonly Slide[] = [
  ['Bottom_box', 'bottom', 20, -180],
  ['Top_box', 'top', UPPER.top, -180],
  ['Button_FastGo', 'x', 15, -185],
  ['Button_Manoeuvre', 'x', 15, -185],
  ['Button_Tips', 'x', 15, -185],
  ['Button_QiTianLeHero', 'right', 192, -181],
  ['Button_QiTianLe', 'right', 19, -185],
  ['Button_ExchageShop', 'right', 19, -185],
];
const PANEL = { shown: 0, hidden: -185 };

/** Buttons that are there exactly while the story has opened them, besides those with rules of their own. */
const UNLOCKED: Readonly<Partial<Record<keyof UI_Shy_MainUI, () => boolean>>> = {
  Button_Mission: () => PlotGuide.getMissionVisible(),
  Button_soldier: () => PlotGuide.getFormationVisible(),
  Button_equipment: () => PlotGuide.getEquipVisible(),
  Button_hero: () => PlotGuide.getHeroVisible(),
  Button_FastGo: () => PlotGuide.getFastGoVisible(),
  Button_ZhuangYuan: () => PlotGuide.getZhuangYuanVisible(),
  Button_XingXia: () => PlotGuide.getXingXiaVisible(),
  Button_zhengLianTa: () => PlotGuide.getZhenNianTaVisible(),
  Button_LeiTai: () => PlotGuide.getLeiTaiVisible(),
  Button_QingLong: () => PlotGuide.getQingLongVisible(),
  Button_PengLai: () => PlotGuide.getPengLaiVisible(),
  Button_ExchageShop: () => GameSwitch.getInstance().checkExchangeShop(),
  Button_TeHuiLiBao: () => PlotGuide.getTeHuiLiBao() && !!Functions.getConfigValue('displayTeHuiLiBao'),
  Button_guanzhi: () => Functions.isRPG() && PlotGuide.getGuanzhiVisible(),
  Button_search: () => PlotGuide.getAchieveVisible() && comingMap() === mapIds.realm,
  Button_set_0: () =>
    PlotGuide.getAutoVisible() &&
    mapId() !== mapIds.realm &&
    mapId() !== QUIET &&
    GameDataManager.getGameSystem().isEncounterEnabled(),
  Button_activity: () => PlotGuide.getActivityVisible() && mapId() !== QUIET,
  Button_Manoeuvre: () => !!services.WarlordDataManage?.getInstance().isShowView,
};

/** In the order of the panel: the manor, errands, the tower, the arena, Qinglong, Penglai. */
const PLACES = [
  'Button_ZhuangYuan',
  'Button_XingXia',
  'Button_zhengLianTa',
  'Button_LeiTai',
  'Button_QingLong',
  'Button_PengLai',
] as const;

/** One over the other from the lower left corner on. */
const LEFT = ['Button_FastGo', 'Button_Manoeuvre', 'Button_Tips'] as const;
/** One below the other from the purse on. */
const RIGHT = ['Button_QiTianLe', 'Button_ExchageShop'] as const;
/** Where the signs of every day end beside those two, and beside the hero of the seven days. */
const [BESIDE, BESIDE_HERO] = [150, 350];

const HERO_PICTURES = ['image_head_2', 'image_head_3'] as const;
const HERO_TEXTS = [
  'image_ZhaoYunGettingText',
  'image_ZhaoYunGotText',
  'image_LvBuGettingText',
  'image_LvBuGotText',
] as const;

/** Tasks of the seven days whose reward is a hero, and the state of a claimed one. */
const FIRST_HERO = 11;
const SECOND_HERO = 66;

export interface SevenDays {
  dayIndex: number;
  data: readonly ({ state: number } | undefined)[];
}

const mapId = () => ObjectManager.$gameMap.mapId();
const comingMap = () => ObjectManager.$gamePlayer.newMapId() || mapId();

/** A story keeps the menu away, but for the step that points at one of its buttons. */
function isEventInTheWay(): boolean {
  const map = ObjectManager.$gameMap;
  if (!map.isEventRunning()) return false;
  const pointing = map._interpreter.currentCommand()?.parameters.some((text) => String(text).includes('maskLayer'));
  return !(map._interpreter.isRunning() && pointing);
}

const isShown = ({ visible }: DisplayNode) => visible;

const choose = () => sound.playSound(GameDataManager.$SND_FILE_CHOICE);

export class MainMenuLayer extends BaseLayer {
  readonly MainMenu = this.addChild(new UI_Shy_MainUI());
  _firstPayRMBOver = false;
  /** The player has just pressed the switch that hides the menu: the switch itself comes back. */
  private _isClickHide = false;
  private readonly flight = announceFeature(this.MainMenu, {
    come: () => this.standReady(),
    leave: () => ObjectManager.$gameMap.isEventRunning() && this.slideOut(),
  });

  constructor(private readonly _controller: MainMenuController) {
    super();
    for (const [name, property, , hidden] of SLIDES) this.control(name)[property] = hidden;
    this.MainMenu.panel_visibel.bottom = PANEL.hidden;
    this.closePlaces();
    for (const name of PLACES) this.MainMenu[name].visible = false;
    this.arrangeColumns();
    this.connect();
    MessageHelper.on(NetMessageConst.MESSAGE_WARLORD, this, this.showPassDot, true);
    MessageHelper.on(NetMessageConst.MESSAGE_WARLORD_GETWARLORDREWARD, this, this.passRewarded);
  }

  private control(name: keyof UI_Shy_MainUI): DisplayNode {
    return this.MainMenu[name] as DisplayNode;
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
      ...PLACES.map((name, index) => [menu[name], () => controller.displayEveryPlace(index + 1), true] as const),
    ];
    for (const [button, open, silent] of opens) {
      button.onClick(this, () => {
        if (!silent) choose();
        open();
      });
    }
  }

  override onEnable(): void {
    const menu = this.MainMenu;
    menu.visible = true;
    for (const [name, property, shown] of SLIDES) this.slide(this.control(name), property, shown);
    this.slide(menu.panel_visibel, 'bottom', PANEL.shown);
    for (const name of ['Button_Mission', 'Button_hero', 'Button_equipment', 'Button_soldier', 'Button_set_0'] as const)
      menu[name].visible = true;
    for (const name of ['Button_activity', 'Button_search', 'Button_FastGo'] as const) menu[name].visible = true;
    for (const name of ['Button_QiTianLe', 'Button_QiTianLeHero', 'Button_ExchageShop', 'Button_FirstPayRMB'] as const)
      menu[name].visible = false;
    const pass = services.WarlordDataManage?.getInstance();
    menu.Button_Manoeuvre.visible = !!pass?.isShowView;
    this.showPassDot(!!pass?.isShowView && pass.isShowRedPoint());
    this.setHideMainPanel();
    this.showSwitch();
    menu.Button_Tips.gray = true;
    this.arrangeColumns();
    this._controller.setFirstPayState();
  }

  override onDestroy(): void {
    MessageHelper.offAllCaller(this);
  }

  isVisible(): boolean {
    return this.MainMenu.visible;
  }

  // ---------------------------------------------------------------- coming and going

  private slide(
    control: DisplayNode,
    property: Property,
    to: number,
    options: { ms?: number; delay?: number; onDone?: () => void } = {},
  ): void {
    const { ms = SLIDE, ...rest } = options;
    tween(control, { [property]: to }, ms, ease.circOut, { replace: true, ...rest });
  }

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
    if (isWanted())
      for (const [name, property, shown] of SLIDES) this.slide(this.control(name), property, shown, { delay: WAIT });
    this.slide(menu.panel_visibel, 'bottom', PANEL.shown, { delay: WAIT });
    this.chooseButtons();
    if (GameDataManager.isMapLoaded()) badge.updatePlayerPoint();
    services.PveController?.getInstance().displayTips();
    MenuTopController.getInstance().returnLayer().yuanbaoVisible();
  }

  /** Those that the player has on this map. */
  private chooseButtons(): void {
    const menu = this.MainMenu;
    if (!PlotGuide.getQiTianLeVisible()) this.setQitianLeVisible(false);
    for (const [name, isOpen] of Object.entries(UNLOCKED)) this.control(name as keyof UI_Shy_MainUI).visible = isOpen();
    // The search for enemies is missing on some maps, and in the tactics mode: there the place would stay empty for ever.
    const hasSearch = Functions.isRPG() && PlotGuide.getAutoVisible();
    menu.Box_search.visible = hasSearch || menu.Button_search.visible || menu.Button_set_0.visible;
    menu.Button_FirstPayRMB.visible = PlotGuide.getActivityVisible() && !this._firstPayRMBOver && mapId() !== QUIET;
    menu.Button_Tips.visible = PlotGuide.getTipsButtonVisible();
    if (menu.Button_Tips.visible)
      menu.Button_Tips.skin = picture(GameDataManager.$anniu[PlotGuide.TipsButtonIdIndex()]!.img);
    this.arrangeColumns();
  }

  private standReady(): void {
    this.chooseButtons();
    for (const [name, property, shown] of SLIDES) this.slide(this.control(name), property, shown, { ms: JUMP });
  }

  private makeWay(): void {
    this.slideOut();
    this.movePanel({ ms: JUMP, back: HOP });
    this.MainMenu.FastGo_bg.visible = false;
    MenuTopController.getInstance().hideMenuTop();
    this.hideSearchButton();
    services.PlayerInfoController.getInstance().hideScreen();
    services.PveController?.getInstance().setTipsUnVisible();
  }

  hideSomeButton(): void {
    this.slideOut();
    this.movePanel({ ms: SLIDE, back: SLIDE });
    this.closePlaces();
  }

  private slideOut(): void {
    for (const [name, property, , hidden] of SLIDES) {
      const isRow = name === 'Bottom_box';
      this.slide(this.control(name), property, hidden, isRow ? { onDone: () => this.restAfterSlide() } : {});
    }
  }

  /** What has slid out takes no room on the stage, unless something of it still shows. */
  private restAfterSlide(): void {
    if (this.MainMenu.Bottom_box_new_1.visible) return;
    if (!this._isClickHide) this.MainMenu.visible = false;
    this._isClickHide = false;
  }

  /** The switch goes with the menu, and returns alone when the player has hidden the rest. */
  private movePanel({ ms, back }: { ms: number; back: number }): void {
    const panel = this.MainMenu.panel_visibel;
    const returning = this._isClickHide;
    const onDone = () => {
      if (returning) this.slide(panel, 'bottom', PANEL.shown, { ms: back, delay: WAIT });
    };
    this.slide(panel, 'bottom', PANEL.hidden, { ms: returning ? ms : SLIDE, onDone });
  }

  hideSearchButton(): void {
    this.MainMenu.Button_search.visible = false;
  }

  private arrangeColumns(): void {
    const menu = this.MainMenu;
    const standing = (names: readonly (keyof UI_Shy_MainUI)[]) =>
      names.map((name) => this.control(name)).filter(isShown);
    standing(LEFT).forEach((button, place) => {
      button.bottom = place * UPPER.step;
    });
    standing(RIGHT).forEach((button, place) => {
      button.top = UPPER.top + place * UPPER.step;
    });
    menu.Button_QiTianLeHero.top = UPPER.top;
    const hasRight = RIGHT.some((name) => menu[name].visible);
    menu.Top_box.right = menu.Button_QiTianLeHero.visible ? BESIDE_HERO : hasRight ? BESIDE : 20;
  }

  // ---------------------------------------------------------------- the player's own switch

  private hideByPlayer(): void {
    setItem(SHOWN_STATE, 'hide');
    this.showSwitch();
    this._isClickHide = true;
    this._controller.MoveFadeOut();
  }

  private showByPlayer(): void {
    setItem(SHOWN_STATE, 'show');
    this.showSwitch();
    this._controller.MoveFadeIn();
  }

  private showSwitch(): void {
    this.MainMenu.main_hide_btn.visible = isWanted();
    this.MainMenu.main_show_btn.visible = !isWanted();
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

  /** Brings a button into view: those of far places stand in a panel of their own. False where this map has none. */
  uncover(name: string): boolean {
    const { FastGo_bg } = this.MainMenu;
    if (FastGo_bg.getChildByName(name) && !FastGo_bg.visible) this.togglePlaces();
    return !!this.control(name as keyof UI_Shy_MainUI)?.visible;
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

  private showPassDot(shown: boolean): void {
    this.MainMenu.red_point.light(shown);
  }
  private passRewarded({ state }: { state: number }): void {
    if (state === 0) this.showPassDot(false);
  }

  // ---------------------------------------------------------------- recharge and the seven days

  /** 0 and 1: the first recharge; 2: the cumulative one; anything else: all is over. */
  setFirstPayVisible(state: number, waiting = 0): void {
    const menu = this.MainMenu;
    menu.firstPayBadge.count = waiting;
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
    this.arrangeColumns();
  }

  /** Two heroes can be won in these days: it shows whose turn it is and whether he waits to be fetched. */
  refreshQiTianLeHeroButton({ dayIndex, data }: SevenDays): void {
    const isOpen = (task: number) => data[task]?.state !== CLAIMED;
    const first = dayIndex < 1 || (dayIndex < 5 && isOpen(FIRST_HERO));
    const fetched = first ? dayIndex >= 1 : dayIndex === 6;
    const over = dayIndex > 6 || (dayIndex === 6 && !isOpen(SECOND_HERO));
    const text = HERO_TEXTS[(first ? 0 : 2) + (fetched ? 1 : 0)];
    if (over) this.MainMenu.Button_QiTianLeHero.visible = false;
    this.arrangeColumns();
    for (const name of HERO_PICTURES) this.MainMenu[name].visible = name === HERO_PICTURES[first ? 0 : 1];
    for (const name of HERO_TEXTS) this.MainMenu[name].visible = name === text;
  }

  // ---------------------------------------------------------------- something new

  PlayAnimation(name: string): void {
    this.flight.play(name);
  }
  closeAnimation(): void {
    this.flight.end();
  }
}
