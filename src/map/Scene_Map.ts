/** The scene of the map: loads the map's record, updates everybody on it, and changes to battles and other maps. */
import { Input } from '../app/input/Input';
import { TouchInput } from '../app/input/TouchInput';
import { toast } from '../app/popups/toast';
import { ImageManager } from '../app/resources/ImageManager';
import {
  clearImageUrls,
  imagesReady,
  requestCharacter,
  requestMapLight,
  requestParallax,
  requestTileset,
} from '../app/resources/preload';
import { Scene_Base } from '../app/scene/Scene_Base';
import { SceneManager } from '../app/scene/SceneManager';
import { AudioManager } from '../app/sound/AudioManager';
import { SoundManager } from '../app/sound/SoundManager';
import { Window_Message } from '../app/windows/message/Window_Message';
import { Window_MapName } from '../app/windows/Window_MapName';
import { randomBelow } from '../engine/base/random';
import { stageSize } from '../engine/display/stageSize';
import { host } from '../engine/host/host';
import { services } from '../services';
import { BattleType } from '../state/battleTypes';
import { DataController } from '../state/DataController';
import { isOwnFarm } from '../state/farmTypes';
import { GameDataManager } from '../state/GameDataManager';
import { fadeTypes, mapIds } from '../state/ids';
import { ObjectManager } from '../state/ObjectManager';
import { noneYet } from '../state/store/GameData';
import { personAt } from './characters/player/PlayerWalk';
import { TOUCHES } from './triggers';
import { InterludeLayer } from './view/InterludeLayer';
import { Spriteset_Map } from './view/Spriteset_Map';
import { Window_ScrollText } from './view/Window_ScrollText';

/** Number of scene changes after which the game is saved. The first scenes only bring the player into the game. */
const FIRST_SAVED_SCENE = 2;
/** Length of the effect before a battle, in steps. */
const ENCOUNTER_STEPS = 10;
/** Steps after which a finger that is held down begins to move the destination. */
const HELD_TOUCH = 15;
/** Steps in which a finger that rests is still a tap. */
const SLOW_TAP = 30;
/** Pixels by which a resting finger may move. */
const REST = 30;
/** Maximum number of steps left of a fade when the clouds open. */
const NEARLY_BRIGHT = 8;
/** Half of the full brightness of 255. */
const HALF_BRIGHT = 128;
/** Steps without movement after which the automatic search chooses its next destination. */
const STANDING = 5;
/** Milliseconds before a failed request for the map is repeated. */
const ASK_AGAIN = 3000;
/** Top of the banner with the map's name. The player's currencies are shown above it. */
const BANNER_TOP = 90;
const FAILED = '下载地图失败';
const FADES: readonly number[] = [fadeTypes.black, fadeTypes.white];
const WHITE_FLASH = [255, 255, 255, 255] as const;

/** True while a story keeps the screen dark and shows no message. */
const isDarkened = () =>
  ObjectManager.$gameScreen.brightness() < HALF_BRIGHT &&
  ObjectManager.$gameMap.isEventRunning() &&
  !GameDataManager.gameMessage.isBusy();

/**
 * Row of the tile that a tap is meant for. The head and the name of a person cover the tile behind him, so a tap there
 * leads to him, unless somebody or something else is on that tile, or the player covers him.
 */
function rowOfTap(x: number, y: number): number {
  const below = ObjectManager.$gameMap.roundY(y + 1);
  if (ObjectManager.$gamePlayer.pos(x, below)) return y;
  const isWay = ObjectManager.$gameMap
    .eventsXy(x, y)
    .some((event) => event.isTriggerIn(TOUCHES) && event.list().length > 1);
  return !isWay && !personAt({ x, y }) && personAt({ x, y: below })?.characterName() ? below : y;
}
const isBattleNext = () => {
  const Scene_Battle = services.Scene_Battle;
  return !!Scene_Battle && SceneManager.isNextScene(Scene_Battle);
};

export class Scene_Map extends Scene_Base {
  _transfer = false;
  _mapLoaded = false;
  _mapResLoaded = false;
  private isOpened = false;
  _touchCount = 0;
  /** Where the finger came down. */
  private touched = { x: 0, y: 0 };
  stopCount = 0;
  _encounterEffectDuration = 0;
  _spriteset: Spriteset_Map | null = null;
  _mapNameWindow: Window_MapName | null = null;
  _messageWindow: Window_Message | null = null;
  _scrollTextWindow: Window_ScrollText | null = null;

  // -------------------------------------------------------------- start

  override create(): void {
    const player = ObjectManager.$gamePlayer;
    const map = ObjectManager.$gameMap;
    this._transfer = player.isTransferring();
    // When one map follows another, only the heroes lent by a story leave. The battle level stays, since a story may
    // have set it for a battle on the next map.
    if (SceneManager.isPreviousScene(Scene_Map)) map.endTempFormation();
    else services.BattleManager.putBack();
    const mapId = this._transfer ? player.newMapId() : map.mapId();
    this.showMenu(mapId);
    this.graphics.drawRect(0, 0, stageSize.width, stageSize.height, '#000000');
    if (this._transfer) services.SocketManager.leaveMap(map.mapId());
    this.loadMap(mapId);
    ObjectManager.$gameParty.setBattleMembers();
    player.refresh();
  }

  /** Shows the main menu again, except on the first map of a run. On the map of the country it is always visible. */
  private showMenu(mapId: number): void {
    const menu = services.MainMenuController?.getInstance();
    if (GameDataManager.$FirstInMap === 0) GameDataManager.$FirstInMap = mapId === mapIds.country ? 3 : 1;
    else if (mapId === mapIds.country) menu?.displayScreen();
    else menu?.MoveFadeIn();
    // After an attack the menu is still hidden. Restart the delay after which it appears when the player stands.
    menu?.setEndMoving(null);
  }

  private loadMap(mapId: number): void {
    if (!GameDataManager.getIsLocalData()) this.downloadMapDataFromServer(mapId, toast);
    else GameDataManager.loadMapData(mapId, () => GameDataManager.isMapLoaded() || toast(FAILED + mapId));
  }

  /** Loads the map's record from the server. After a failure the request is repeated, and the scene waits for it. */
  downloadMapDataFromServer(mapId: number, callback: (reason: string) => void): void {
    GameDataManager.$dataMap = noneYet();
    void services.HttpManager.downloadMapData(Math.trunc(mapId), 'RM', (reply) => {
      if (this.destroyed) return;
      if (reply.state === 0) {
        GameDataManager.$dataMap = structuredClone(reply.data.mapData);
        GameDataManager.onLoad(GameDataManager.$dataMap);
        return;
      }
      callback(FAILED + mapId);
      host.after(ASK_AGAIN, () => {
        if (!this.destroyed) this.downloadMapDataFromServer(mapId, callback);
      });
    });
  }

  override isReady(): boolean {
    if (!this._mapLoaded && GameDataManager.isMapLoaded()) {
      this.onMapLoaded();
      this._mapLoaded = true;
    }
    if (this._mapLoaded && !this._mapResLoaded && imagesReady()) this.onMapResLoaded();
    return this._mapLoaded && this._mapResLoaded && super.isReady();
  }

  onMapLoaded(): void {
    const map = ObjectManager.$gameMap;
    services.MMOEventManager?.getInstance().setupOnMapChange();
    services.SaplingController?.getInstance().setupOnMapChange();
    clearImageUrls();
    if (this._transfer) {
      ObjectManager.$gamePlayer.performTransfer();
      // Players don't meet one another on the map of the country.
      if (map.mapId() !== mapIds.country) services.SocketManager.enterMap(map.mapId());
      if (GameDataManager.$gameTrainData?.getState()) GameDataManager.$gameTrainData.setMapEventImage();
    }
    this.requestPictures();
  }

  /** Requests all pictures at once, so that the clouds open on a complete map and not on a black screen. */
  private requestPictures(): void {
    const map = ObjectManager.$gameMap;
    const farPicture = map.parallaxName();
    requestParallax(farPicture);
    if (!farPicture) for (const name of map.tileset()?.tilesetNames ?? []) requestTileset(name);
    const { light } = map.record.meta ?? {};
    if (typeof light === 'string') requestMapLight(light);
    for (const character of [ObjectManager.$gamePlayer, ...map.events()]) requestCharacter(character.characterName());
  }

  onMapResLoaded(): void {
    this._mapResLoaded = true;
    this.createDisplayObjects();
  }

  createDisplayObjects(): void {
    this._spriteset = this.addChild(new Spriteset_Map());
    this._mapNameWindow = this.addChild(new Window_MapName().init());
    this._mapNameWindow.place((stageSize.width - Window_MapName.BG_WIDTH) / 2 - 10, BANNER_TOP);
    this.createWindowLayer();
    this._messageWindow = new Window_Message().init();
    this.addWindow(this._messageWindow);
    for (const window of this._messageWindow.subWindows()) this.addWindow(window);
    this._scrollTextWindow = new Window_ScrollText().init();
    this.addWindow(this._scrollTextWindow);
  }

  override start(): void {
    const map = ObjectManager.$gameMap;
    super.start();
    SceneManager.clearStack();
    if (this._transfer) {
      this.fadeInForTransfer();
      this._mapNameWindow?.open();
      map.autoplay();
    } else {
      services.BattleManager.replayBgmAndBgs();
      if (this.needsFadeIn()) this.startFadeIn(this.fadeSpeed(), false);
    }
    const saves = GameDataManager.$changeSceneCount >= FIRST_SAVED_SCENE && map.mapId() !== mapIds.neverSaved;
    if (saves) GameDataManager.$needUploadGame = true;
    GameDataManager.$changeSceneCount += 1;
  }

  needsFadeIn(): boolean {
    return SceneManager.previousIsBattle();
  }

  // -------------------------------------------------------------- one step

  override update(): void {
    this.updateDestination();
    this.updateMain();
    this.openClouds();
    if (this.isFastForward()) this.updateMain();
    if (this.isSceneChangeOk()) this.updateScene();
    else this.updateEncounterEffect();
    super.update();
  }

  /**
   * Opens the clouds once the ground is visible; on a slow machine the first pictures take long. While the screen is
   * dark the clouds stay closed, for example on the map through which a returning player enters.
   */
  private openClouds(isLeaving = false): void {
    const isDark = this._fadeDuration > NEARLY_BRIGHT || isDarkened();
    if (this.isOpened || (isDark && !isLeaving)) return;
    this.isOpened = true;
    InterludeLayer.getInstance().disappear();
  }

  updateMain(): void {
    const active = this.isActive();
    ObjectManager.$gameMap.update(active);
    ObjectManager.$gamePlayer.update();
    ObjectManager.$gameTimer.update(active);
    ObjectManager.$gameScreen.update();
    GameDataManager.$gameFarms?.update?.();
    GameDataManager.$gameTrainData?.update();
    services.PveController?.getInstance().update();
  }

  /** True while a key or a finger is held down during a story. The map then runs at double speed. */
  isFastForward(): boolean {
    const isHeld = Input.isLongPressed('ok') || TouchInput.isLongPressed();
    return isHeld && ObjectManager.$gameMap.isEventRunning() && !SceneManager.isSceneChanging();
  }

  isMapTouchOk(): boolean {
    return this.isActive() && ObjectManager.$gamePlayer.canMove();
  }
  isSceneChangeOk(): boolean {
    return this.isActive() && !GameDataManager.gameMessage.isBusy();
  }

  override isBusy(): boolean {
    return !!this._messageWindow?.isClosing() || this._encounterEffectDuration > 0 || super.isBusy();
  }

  // -------------------------------------------------------------- destination of the walk

  updateDestination(): void {
    if (!this.isMapTouchOk()) {
      GameDataManager.gameTemp.clearDestination();
      this._touchCount = 0;
    } else if (services.BattleManager.isAutomaticWalk()) {
      if (this.isStop()) this.setTouchPoint();
    } else this.processMapTouch();
  }

  isStop(): boolean {
    this.stopCount = ObjectManager.$gamePlayer.isMoving() ? 0 : this.stopCount + 1;
    return this.stopCount > STANDING;
  }

  setTouchPoint(): void {
    const map = ObjectManager.$gameMap;
    GameDataManager.gameTemp.setDestination(randomBelow(map.width()), randomBelow(map.height()));
  }

  /**
   * Sets the destination of the walk. A tap sets it once; a finger that is held down moves it along. Held keys point
   * ahead of the hero, as a finger would (`Input.pointAhead`).
   */
  processMapTouch(): void {
    const map = ObjectManager.$gameMap;
    const keys = Input.isKeyDown;
    if (!TouchInput.isTriggered() && this._touchCount === 0 && !keys) return;
    // On a slow machine a tap may be over before the next step sees it.
    if (!TouchInput.isPressed() && !TouchInput.isTriggered() && !keys) {
      this._touchCount = 0;
      return;
    }
    // Buttons of the menu slide in. A tap at the place where a button is about to stop is meant for that button, not
    // for the ground.
    const menu = services.MainMenuController?.getInstance();
    if (TouchInput.isTriggered() && menu?.pressComing(TouchInput.x, TouchInput.y)) return;
    if (this._touchCount === 0) this.touched = { x: TouchInput.x, y: TouchInput.y };
    if (this._touchCount === 0 || (this._touchCount >= HELD_TOUCH && !this.isSlowTap()) || keys) {
      const isTap = this._touchCount === 0 && !keys;
      const [x, y] = [map.canvasToMapX(TouchInput.x), map.canvasToMapY(TouchInput.y)];
      GameDataManager.gameTemp.setDestination(x, isTap ? rowOfTap(x, y) : y);
    }
    this._touchCount += 1;
  }

  /** A slow tap means the tile that it touched. The map scrolls beneath the finger, which would lead past people. */
  private isSlowTap(): boolean {
    const distance = Math.hypot(TouchInput.x - this.touched.x, TouchInput.y - this.touched.y);
    return this._touchCount < SLOW_TAP && distance < REST && GameDataManager.gameTemp.isDestinationValid();
  }

  // -------------------------------------------------------------- change of scene

  updateScene(): void {
    if (!SceneManager.isSceneChanging()) this.updateTransferPlayer();
    if (!SceneManager.isSceneChanging()) {
      ObjectManager.$gamePlayer.executeEncounter((hasMet) => {
        const Scene_Battle = hasMet && services.Scene_Battle;
        if (Scene_Battle) SceneManager.push(Scene_Battle);
      });
    }
    if (!SceneManager.isSceneChanging()) this.saveWhenDue();
  }

  updateTransferPlayer(): void {
    if (ObjectManager.$gamePlayer.isTransferring()) SceneManager.goto(Scene_Map);
  }

  private saveWhenDue(): void {
    if (!GameDataManager.$needUploadGame || ObjectManager.$gameMap.isEventRunning() || this.previousIsNormalBattle())
      return;
    GameDataManager.$needUploadGame = false;
    void services.HttpManager.upload(DataController.makeSaveContents()).then(({ state }) => {
      if (state !== 0) toast('存档失败');
    });
  }

  /** True after a battle that changes nothing in the save. Battles of a story, a city or a farm do change it. */
  previousIsNormalBattle(): boolean {
    if (!SceneManager.previousIsBattle()) return false;
    const [type, farm] = [services.BattleManager.getBattleType(), services.BattleManager.getFarmType?.() ?? 0];
    const isForFarm = type === BattleType.FARM && isOwnFarm(farm);
    return type !== BattleType.CITY && type !== BattleType.STORY && !isForFarm;
  }

  override stop(): void {
    super.stop();
    ObjectManager.$gamePlayer.straighten();
    this._mapNameWindow?.close();
    if (SceneManager.isNextScene(Scene_Map)) return this.fadeOutForTransfer();
    this.openClouds(true);
    services.BattleManager.saveBgmAndBgs();
    if (isBattleNext()) this.launchBattle();
  }

  private fadeInForTransfer(): void {
    const fadeType = ObjectManager.$gamePlayer.fadeType();
    if (FADES.includes(fadeType)) this.startFadeIn(this.fadeSpeed(), fadeType === fadeTypes.white);
  }
  private fadeOutForTransfer(): void {
    InterludeLayer.getInstance().show();
    const fadeType = ObjectManager.$gamePlayer.fadeType();
    if (FADES.includes(fadeType)) this.startFadeOut(this.fadeSpeed(), fadeType === fadeTypes.white);
  }

  // -------------------------------------------------------------- start of a battle

  launchBattle(): void {
    if (!AudioManager.isCurrentBgm(GameDataManager.battleBgm())) AudioManager.stopBgm();
    AudioManager.stopBgs();
    AudioManager.stopMe();
    AudioManager.stopSe();
    SoundManager.playBattleStart();
    this.startEncounterEffect();
    this._mapNameWindow?.hide();
  }

  startEncounterEffect(): void {
    this._spriteset?.hideCharacters();
    this._encounterEffectDuration = ENCOUNTER_STEPS;
  }

  /** Flashes twice and then fades to black, before a battle begins. */
  updateEncounterEffect(): void {
    if (this._encounterEffectDuration <= 0) return;
    this._encounterEffectDuration -= 1;
    const step = ENCOUNTER_STEPS - this._encounterEffectDuration;
    const screen = ObjectManager.$gameScreen;
    if (step === 2) screen.setZoom(ObjectManager.$gamePlayer.screenX(), ObjectManager.$gamePlayer.screenY() - 24, 1);
    if (step <= 2) screen.startFlash([...WHITE_FLASH], 5);
    if (step === 5) {
      services.BattleManager.playBattleBgm();
      this.startFadeOut(this.fadeSpeed());
    }
  }

  override terminate(): void {
    super.terminate();
    ImageManager.clearRequest();
    ObjectManager.$gameScreen.clearZoom();
    this._spriteset?.clearLayer();
  }
}

declare module '../services' {
  interface Services {
    Scene_Map: typeof Scene_Map;
  }
}
services.Scene_Map = Scene_Map;
