/**
 * Brings the main menu in and sends it away, and opens what its buttons stand for. All others reach the menu through
 * this class.
 */
import { toast } from '../../../app/popups/toast';
import { showBeneathScreens } from '../../../app/screens/openScreens';
import { exposeAll } from '../../../engine/expr';
import type { Rect } from '../../../map/view/figures/placesOfNames';
import { services } from '../../../services';
import { Functions } from '../../../state/Functions';
import { GameDataManager } from '../../../state/GameDataManager';
import { onLoginEnd, perLogin } from '../../../state/login';
import { ObjectManager } from '../../../state/ObjectManager';
import { CLAIMED, NOT_YET, READY } from '../../../state/rewardStates';
import { PlotGuide } from '../guide/PlotGuide';
import { MenuTopController } from '../top/MenuTopController';
import { ButtonTipsLayer } from './ButtonTipsLayer';
import { coveredBy } from './covered';
import { MainMenuLayer } from './MainMenuLayer';

/** VIP level from which on the search for enemies starts at once, without the panel that counts stamina. */
const WALKS_AT_ONCE = 12;

/** States of the recharge button: all recharges together, or nothing more to claim. */
const CUMULATIVE = 2;
const OVER = 3;

type Walk = 'doing' | null;

const text = (index: number, usual: string) => Functions.getMultilingualString(42, index, usual);
const isTalking = () => GameDataManager.gameMessage.isBusy();
const isFighting = () => services.BattleManager.getIsInBattle();
const badge = () => services.PlayerInfoController.getInstance();

/** Tells whether the search can find enemies on this map. */
function hasEnemies(): boolean {
  const map = ObjectManager.$gameMap;
  const isCity = GameDataManager.$dataCities.some((city, index) => index > 0 && city?.id === map.mapId());
  return isCity && map.encounterList().length > 0 && GameDataManager.gameSystem.isEncounterEnabled();
}

export class MainMenuController {
  static readonly getInstance = perLogin(() => new MainMenuController());
  _mainMenuLayer: MainMenuLayer | null = null;
  private _isMoving = false;
  private _beginMoving: Walk = null;
  private _endMoving: Walk = null;

  // ---------------------------------------------------------------- showing and hiding

  show(): void {
    if (!this._mainMenuLayer) {
      this._mainMenuLayer = showBeneathScreens(new MainMenuLayer(this));
    }
    badge().displayScreen();
  }

  remove(): void {
    this._mainMenuLayer?.hideSomeButton();
    this._mainMenuLayer?.destroy();
    this._mainMenuLayer = null;
    this._isMoving = false;
    this._beginMoving = this._endMoving = null;
  }

  MoveFadeIn(): void {
    // This call comes a moment after the player has stopped. By then a lesson may be pointing at one of the buttons.
    if (services.MaskLayer?.getInstance().isPointing()) return;
    if (!this._mainMenuLayer) {
      this.show();
      this.setQiTianLeState();
    }
    if (ObjectManager.$gameMap.isEventRunning() || isTalking()) {
      this.hideRightButton();
    } else if (!isFighting()) {
      MenuTopController.getInstance().showMenuTop();
      this.displayRightButton();
    }
  }

  MoveFadeOut(): void {
    this.hideRightButton();
  }

  displayRightButton(): void {
    if (!this._mainMenuLayer) return;
    if (isTalking()) {
      this.hideRightButton();
      return;
    }
    this._mainMenuLayer.displaySomeButton();
    if (isFighting()) this.hideRightButton();
    else MenuTopController.getInstance().showMenuTop();
  }

  hideRightButton(): void {
    this._mainMenuLayer?.hideSomeButton();
    this._mainMenuLayer?.hideSearchButton();
    badge().hideScreen();
    services.PveController?.getInstance().setTipsUnVisible();
    MenuTopController.getInstance().hideMenuTop();
  }

  displayScreen(): void {
    MenuTopController.getInstance().refreshUserInfo();
    this._mainMenuLayer?.displaySomeButton();
  }

  getVisible(): boolean {
    return this._mainMenuLayer?.isVisible() ?? false;
  }

  setHideMainPanel(): void {
    this._mainMenuLayer?.setHideMainPanel();
  }

  /** Places on the stage that the menu and the other signs cover now. */
  covered(): Rect[] {
    return this._mainMenuLayer ? coveredBy(this._mainMenuLayer.MainMenu) : [];
  }

  /** Presses the sign that can be seen sliding to this point of the stage. False when there is none. */
  pressComing(x: number, y: number): boolean {
    return this._mainMenuLayer?.pressComing(x, y) ?? false;
  }

  /** The player's walk keeps these three flags, so that it sends the menu away once, and calls it back once. */
  setIsMoving(move: boolean): void {
    this._isMoving = move;
  }
  getIsMoving(): boolean {
    return this._isMoving;
  }
  setBeginMoving(begin: Walk): void {
    this._beginMoving = begin;
  }
  getBeginMoving(): Walk {
    return this._beginMoving;
  }
  setEndMoving(end: Walk): void {
    this._endMoving = end;
  }
  getEndMoving(): Walk {
    return this._endMoving;
  }

  // ---------------------------------------------------------------- what the buttons open

  showMissionLayer(): void {
    services.MissionController.getInstance().showMissionLayer();
  }
  showHeroMainLayer(): void {
    services.HeroMainController.getInstance().show();
  }
  showFormationLayer(): void {
    services.FormationController.getInstance().showFormationLayer();
  }
  showEquipLayer(): void {
    services.EquipMenuController.getInstance().showMenuLayer(0);
  }
  showNewFirstPayLayer(): void {
    services.NewFirstPayController.getInstance().show();
  }
  showQiTianLe(): void {
    services.QiTianLeActivityController.getInstance().show();
  }
  showActivity(): void {
    services.ActivityController.getInstance().show();
  }
  showLiBaoActivity(): void {
    services.ActivityController.getInstance().showLiBao();
  }
  showGuanZhi(): void {
    services.GuanZhiController.getInstance().showLayer();
  }
  displayCunDang(): void {
    services.CunDangController.getInstance().showCunDangLayer();
  }

  /** Starts the automatic search for enemies, or tells why it can't. */
  showDetectLayer(): void {
    if (ObjectManager.$gameParty.hasEncounterNone()) {
      toast(text(2, '请先卸下不遇敌装备'));
      return;
    }
    const search = services.DetectController.getInstance();
    if (!hasEnemies()) {
      if (GameDataManager.$dataCities.length > 1) toast(text(1, '当前地图无法自动寻敌'));
    } else if ((GameDataManager.$playerInfo?.vip_lv ?? 0) >= WALKS_AT_ONCE) {
      services.BattleManager.setAutomaticWalk(true);
      search.showAutoBattle();
    } else {
      search.show();
    }
  }

  /** Takes the player to a far place, by its number in the panel. */
  displayEveryPlace(index: number): false {
    const place = GameDataManager.$anNiuZuoBiao[index];
    if (!place || ObjectManager.$gameParty.inBattle() || isTalking()) return false;
    this._mainMenuLayer?.closePlaces();
    ObjectManager.$gamePlayer.reserveTransfer(place.mapId, place.x, place.y, place.d, place.fadetype);
    return false;
  }

  showButtonTips(): void {
    const tip = GameDataManager.$anniu[PlotGuide.TipsButtonIdIndex()];
    if (tip) new ButtonTipsLayer().displayScreen(tip);
  }

  ButtonStart(name: string): void {
    this._mainMenuLayer?.PlayAnimation(name);
  }
  /** Tells whether a new button is being announced. */
  isAnnouncing(): boolean {
    return !!this._mainMenuLayer?.MainMenu.Bottom_box_new_1.visible;
  }

  // ---------------------------------------------------------------- offers

  /**
   * Updates the recharge button. It offers the reward for the first recharge, and after that those for all recharges
   * together.
   */
  async setFirstPayState(): Promise<void> {
    const http = services.HttpManager;
    const first = await http.getfirstPayRMBActivity();
    if (first.state !== 0) return toast(first.data);
    const state = first.data.rewards[0]?.state;
    if (state === NOT_YET || state === READY) this._mainMenuLayer?.setFirstPayVisible(state);
    if (state !== CLAIMED) return;
    const reply = await http.getPayRMBActivityId();
    if (reply.state !== 0) return toast(reply.data);
    if (reply.data.activityID < 0) return;
    const offer = await http.getPayRMBActivity(reply.data.activityID);
    if (offer.state !== 0) return toast(offer.data);
    if (!this._mainMenuLayer) return;
    const last = offer.data.rewards.at(-1)?.state;
    this._mainMenuLayer.setFirstPayVisible(last === NOT_YET || last === READY ? CUMULATIVE : OVER);
    // After the end the server lists only what was reached. With nothing there, the window would be empty.
    this._mainMenuLayer._firstPayRMBOver = last === CLAIMED || last === undefined;
  }

  /** Called when the reward for the first recharge has been claimed. */
  setFirstPayEnd(): void {
    this._mainMenuLayer?.setFirstPayVisible(CUMULATIVE);
  }

  setQiTianLeState(): void {
    services.QiTianLeActivityController?.getInstance().getQiTianLeData((reply) => {
      this._mainMenuLayer?.setQitianLeVisible(reply.state === 0);
      if (reply.state === 0) this._mainMenuLayer?.refreshQiTianLeHeroButton(reply);
    });
  }

  // ---------------------------------------------------------------- badges

  showHeroRedPoint(): void {
    this._mainMenuLayer?.setHeroRedPoint();
  }
  showQiTianLeRedPoint(): void {
    this._mainMenuLayer?.setQiTianLeRedPoint();
  }
  showActivityRedPoint(): void {
    this._mainMenuLayer?.setActivityRedPoint();
  }
  showLiBaoRedPoint(): void {
    this._mainMenuLayer?.setLibaoRedPoint();
  }
}

// The next player has offers and seven days of his own.
onLoginEnd(() => MainMenuController.getInstance().remove());

// Stories on the maps call this class by its name.
exposeAll(MainMenuController);

declare module '../../../services' {
  interface Services {
    MainMenuController: typeof MainMenuController;
  }
}
services.MainMenuController = MainMenuController;
