/**
 * The scene of a tactics battle. It runs the controller step by step, shows the field, and handles the player's taps.
 */
import { freeTacticsPictures } from '../../app/resources/preload';
import { Scene_Base } from '../../app/scene/Scene_Base';
import { SceneManager } from '../../app/scene/SceneManager';
import { Window_Message } from '../../app/windows/message/Window_Message';
import { Window_MapName } from '../../app/windows/Window_MapName';
import { withParts } from '../../engine/base/withParts';
import type { Rect } from '../../engine/display/NodePlace';
import { stage } from '../../engine/display/stage';
import { stageSize } from '../../engine/display/stageSize';
import { sound } from '../../engine/sound';
import { Image } from '../../engine/widgets/Image';
import { services } from '../../services';
import { GameDataManager } from '../../state/GameDataManager';
import { Const } from '../Const';
import { roomAround } from '../campaign/Camera';
import { BattleAI } from '../combat/BattleAI';
import { BattleControler } from '../control/BattleControler';
import { disband } from '../control/leaveBattle';
import { WarState } from '../control/states';
import { warHud } from '../control/surroundings';
import type { Point } from '../data/records';
import { SRPGApp } from '../SRPGApp';
import type { StateChange } from '../unit/codes';
import type { HistoryActor } from '../unit/HistoryActor';
import { Sprite_SBattlerMove } from '../unit/Sprite_SBattlerMove';
import { BattleSceeFightAnimComponent } from './BattleSceeFightAnimComponent';
import { BattleTaps } from './BattleTaps';
import { BuffEffect } from './BuffEffect';
import { FieldSky } from './FieldSky';
import type { LandInfoView } from './LandInfoView';
import { Spriteset_SBattle } from './Spriteset_SBattle';
import { Subject } from './Subject';
import { TargetChoice } from './TargetChoice';

const TILE = Const.SCENE_TILE_WIDTH;
const BLINK = Const.TIMER_HIGH_LIGHT_FRAME;
const BLINKS = 3;
const AT_THE_BOTTOM = 2;

class Battlefield extends Scene_Base {
  handler!: BattleControler;
  readonly spriteset = new Spriteset_SBattle();
  /** An enlarged, dark copy of the map behind the field, for screens that the field doesn't fill. */
  readonly surroundings = new Image().at({ alpha: 0.3, visible: false });
  readonly sky = new FieldSky();
  /** The mark on the unit that the player is being asked about. */
  subject: Subject | null = null;
  landInfo: LandInfoView | null = null;

  /** The tile that the player or a script last pointed at, and the unit there. */
  point_x = 0;
  point_y = 0;
  curPointActor: HistoryActor | null = null;
  /** Position of the finger when the view last followed it, and whether this press has moved the view. */
  last_x = 0;
  last_y = 0;
  point_moved = false;
  /** 1 while a tap comes from the computer. */
  lock = 0;

  /** Area that blinks, in pixels of the map, and the steps since it started, or -1. */
  rect_highlight: Rect = { x: 0, y: 0, width: 0, height: 0 };
  highlight_frame = -1;
  highLightList: Point[] = [];
  /** Represents the last change of a unit's state. */
  state_animate: BuffEffect | null = null;
  magic: { magic_id: number; visible: boolean; paint(): void } | null = null;

  _mapNameWindow: Window_MapName | null = null;
  _messageWindow: Window_Message | null = null;
}

export class Scene_SBattle extends withParts(Battlefield, BattleTaps, TargetChoice) {
  static readonly IS_SHOWN = 0;
  static readonly IS_HIDE = 1;
  static readonly isSRPG = true;

  // ---------------------------------------------------------------- start and end

  override create(): void {
    this.graphics.drawRect(0, 0, stageSize.width, stageSize.height, '#000000');
    services.MainMenuController?.getInstance().hideRightButton();
    services.MenuTopController?.getInstance().hideMenuTop();
    this.handler = new BattleControler((battle) => this.onHandlerComplete(true, battle));
    this.handler.onInit();
    this.handler.scr = this;
    this.handler.ai = new BattleAI();
  }

  /** Sets up the field when the battle's script has been loaded. */
  onHandlerComplete(_preload: boolean, control: BattleControler): void {
    if (this.destroyed) return;
    sound.stopMusic();
    this.handler = control;
    control.onInit();
    this.addChildAt(this.spriteset, 0);
    this.addChildAt(this.surroundings, 0);
    this.spriteset.layGround(this.sky.snow);
    this.addChild(this.sky);
    this.createWindowLayer();
    this._mapNameWindow = this.addChild(new Window_MapName().init());
    this._messageWindow = new Window_Message().init();
    for (const window of [this._messageWindow, ...this._messageWindow.subWindows()]) this.addWindow(window);
    this.addComponent(BattleSceeFightAnimComponent);
    const hud = services.NewSBattleMenuController?.getInstance();
    hud?.init(
      control,
      () => this.commandAttack(),
      (isAuto: boolean) => this.commandAutoAttack(isAuto),
      () => this.commandEscape(),
    );
    hud?.updateTopRound(1, SRPGApp.history.GetMaxRound());
  }

  override terminate(): void {
    super.terminate();
    this.handler.onDestroy();
    forgetBattle();
    // If another battle follows, its units are already on the field, so they must stay.
    const isFollowed = [Scene_SBattle, services.Scene_Rede].some((next) => next && SceneManager.isNextScene(next));
    if (!isFollowed) disband();
    this.spriteset.destroy();
    this._mapNameWindow?.destroy();
    this.landInfo?.destroy();
    freeTacticsPictures();
  }
  showLandView(view: LandInfoView): void {
    stage.addChild(view);
  }

  // ---------------------------------------------------------------- one step

  override update(): void {
    this.handler.Ontimer();
    if (this.magic?.visible) this.magic.paint();
    this.updateInput();
    this.updateSurroundings();
    this.updateMenu();
    this.updateHighLight();
    super.update();
  }

  updateSurroundings(): void {
    const { history } = SRPGApp;
    const margin = roomAround(history);
    this.surroundings.visible = margin.x > 0 || margin.y > 0 || this.spriteset.x > 0 || this.spriteset.y > 0;
    if (!this.surroundings.visible) return;
    const [mapWidth, mapHeight] = [history.map_width * TILE, history.map_height * TILE];
    const zoom = Math.max(stageSize.width / mapWidth, stageSize.height / mapHeight);
    const [width, height] = [mapWidth * zoom, mapHeight * zoom];
    this.surroundings.skin = history.imgBG;
    this.surroundings.at({ x: (stageSize.width - width) / 2, y: (stageSize.height - height) / 2, width, height });
  }

  /** Shows the buttons that can currently be used. */
  updateMenu(): void {
    const { history } = SRPGApp;
    if (BattleControler.tuoGuan) {
      warHud()?.onlyAutoButton();
      return;
    }
    if (this.handler.battle_state === WarState.SHOW_ATTACK_REGION) {
      if (services.Script.getWaitMode() === 'preBattle') return;
      history.isSelectActor = true;
      if (history.cur_actor) warHud()?.showActorButton(history.cur_actor);
      return;
    }
    history.isSelectActor = false;
    // The name `isRemoved` is misleading: it returns true while the HUD exists.
    if (services.NewSBattleMenuController?.isRemoved()) {
      if (services.Script.getWaitMode() === 'message') warHud()?.hideAllLayer();
      else warHud()?.showLeftButton();
    }
  }

  updateHighLight(): void {
    if (this.highlight_frame === -1) return;
    this.highlight_frame += 1;
    if (this.highlight_frame % (2 * BLINK) < BLINK) {
      this.setHighLightList();
      this.spriteset.cancleHighLightRegion();
      for (const { x, y } of this.highLightList) this.spriteset.addHighLightRegion(x, y);
    } else this.spriteset.cancleHighLightRegion();
    if (this.highlight_frame === 2 * BLINK * BLINKS - 1) this.highlight_frame = -1;
  }
  setHighLightList(): void {
    const { x, y, width, height } = this.rect_highlight;
    this.highLightList = [];
    for (let right = 0; right < width; right += TILE)
      for (let down = 0; down < height; down += TILE) this.highLightList.push({ x: x + right, y: y + down });
  }

  // ---------------------------------------------------------------- operations for the battle and its HUD

  GenerateActorList(): void {
    this.spriteset.GenerateActorList();
  }

  /** Shows a message of a unit. */
  showInfo(info: string, _type: number, actor_id: number): void {
    const { actor_name, face_id } = SRPGApp.trData.actors[actor_id]!;
    const message = GameDataManager.gameMessage;
    message.setFaceImage(String(face_id + 1), 0);
    message.setBackground(0);
    message.setPositionType(AT_THE_BOTTOM);
    message.add(`${actor_name}:\n${info}`);
  }
  showStateChange(unit: HistoryActor, change: StateChange): void {
    this.state_animate = this.spriteset.addChild(new BuffEffect(change, unit));
  }

  pointAtSubject(): void {
    const unit = this.curPointActor;
    if (this.highlight_frame === -1 || !unit) return;
    this.highlight_frame = -1;
    this.spriteset.cancleHighLightRegion();
    SRPGApp.history.ShowAbove(unit);
    this.subject = new Subject(unit);
    this.spriteset.layGround(this.subject);
  }
  forgetSubject(): void {
    this.subject?.destroy();
    this.subject = null;
  }

  /** Lets the unit attack from its tile without walking. */
  commandAttack(): void {
    if (this.handler.isMoveEnd) return;
    Sprite_SBattlerMove.setMoveIndex(0);
    this.handler.setLastPoint();
    this.handler.standsToAct();
  }
  commandAutoAttack(isAuto: boolean): void {
    BattleControler.tuoGuan = isAuto;
    if (!isAuto) return;
    SRPGApp.history.GetTerrainSuitEffect(0);
    SRPGApp.history.CheckPos(0, 0);
  }
  /** Does nothing, because the HUD ends a battle that the player gives up. */
  commandEscape(): void {}
}

/** Clears the battle when the player logs out, so that the next player doesn't see its units and HUD. */
function forgetBattle(): void {
  const { history } = SRPGApp;
  BattleControler.tuoGuan = BattleControler.auto_running = false;
  if (services.NewSBattleMenuController?.isRemoved()) warHud()?.remove();
  services.ChoiceBoxController?.getInstance().remove();
  history.elem_list = [];
  history.cur_actor = null;
  Sprite_SBattlerMove.clearMoveList();
}

declare module '../../services' {
  interface Services {
    Scene_SBattle: typeof Scene_SBattle;
  }
}
services.Scene_SBattle = Scene_SBattle;
