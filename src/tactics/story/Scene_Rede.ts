/**
 * The scene of a story between two battles: figures on a stage, faces on the map of the country, and conversations. It is
 * controlled by a script. When the script ends, the battle begins.
 */
import { toast } from '../../app/popups/toast';
import { Scene_Base } from '../../app/scene/Scene_Base';
import { SceneManager } from '../../app/scene/SceneManager';
import { Window_Message } from '../../app/windows/message/Window_Message';
import { stageSize } from '../../engine/display/stageSize';
import { sound } from '../../engine/sound';
import { Image } from '../../engine/widgets/Image';
import { services } from '../../services';
import { Const } from '../Const';
import { disband } from '../control/leaveBattle';
import { SRPGApp } from '../SRPGApp';
import { Script } from '../script/Script';
import { ScriptHandler } from '../script/ScriptHandler';
import type { HistoryActor } from '../unit/HistoryActor';
import { Captions } from './Captions';
import { loadFigures } from './figures';
import { PRESSED, Spriteset_Rede } from './Spriteset_Rede';
import {
  isOnStage,
  REDE_STATE_ACTOR_MOVE,
  REDE_STATE_ACTOR_SHOW_MENU_VISIBLE,
  REDE_STATE_MAP_NORMAL,
  REDE_STATE_MAP_TELL_INFO,
  REDE_STATE_NORMAL,
  REDE_STATE_WAIT_COMMAND,
} from './states';
import { walk } from './walk';

const { TIMER_REDE_MENU_SHOW_FRAME } = Const;
/** Steps before the player can continue a loaded story, with and without free walks. */
const RESUMES = [TIMER_REDE_MENU_SHOW_FRAME, 6 * TIMER_REDE_MENU_SHOW_FRAME] as const;

/** Size of the story's view, which is stretched to the size of the stage. */
const VIEW = { width: 640, height: 400 };
const BLACK = '#000000';
const LAST_PICTURE = 'Logo/chapter.jpg';

export class Scene_Rede extends Scene_Base {
  readonly script_handler = new ScriptHandler();
  private readonly BG_Image = this.addChild(new Image());
  readonly mcHeroList = this.addChild(new Spriteset_Rede(this));
  private readonly captions = this.addChild(new Captions());

  /** State of the story, or null until the script has been loaded. */
  rede_state: number | null = null;
  /** Figures that are walking. */
  moveList: HistoryActor[] = [];
  /** The figure that the player is talking to, or the traveller whose face is moving. */
  cur_actor: HistoryActor | null = null;
  /** Direction of that figure before it turned towards the player. */
  actor_last_direction = 0;
  /** 1 if the player stays among the figures when the script ends. Otherwise the battle begins. */
  menu_visible = 0;
  /**
   * While the player can choose a figure, 0 lets the script run once. In other states this is the number of steps to
   * wait.
   */
  wait_click = 0;

  /**
   * Text on the map: its lines, the number of the current line (starting at 1), and the number of its visible letters.
   */
  buf: string[] = [];
  cur_line = 0;
  cur_index = 0;

  paint_bust_offset = 0;
  weather: { destroy(): void } | null = null;
  frames = 0;
  private isLeaving = false;
  /**
   * State of the campaign before the story. It is restored if the player leaves before the end, because an unfinished
   * story can't be continued from a save.
   */
  private readonly state_before = SRPGApp.history.game_state;

  constructor() {
    super();
    this.graphics.drawRect(0, 0, stageSize.width, stageSize.height, BLACK);
    const [scaleX, scaleY] = [stageSize.width / VIEW.width, stageSize.height / VIEW.height];
    this.BG_Image.setSize(VIEW.width, VIEW.height).scale(scaleX, scaleY);
    this.mcHeroList.scale(scaleX, scaleY);
    this.script_handler.LoadRFile(SRPGApp.history.game_scene, (script) => this.onHandlerComplete(script));
    this.createWindowLayer();
    const message = new Window_Message().init();
    for (const window of [message, ...message.subWindows()]) this.addWindow(window);
    this.mcHeroList.on(PRESSED, this, this.choose);
  }

  onHandlerComplete(script: unknown): void {
    if (script) loadFigures(() => this.begin());
    else {
      toast('剧情数据加载失败');
      SceneManager.goto(services.Scene_Map);
    }
  }

  private begin(): void {
    if (this.destroyed) return;
    sound.stopMusic();
    Script.setWaitMode('');
    SRPGApp.history.game_state = Const.GAME_STATE_REDE;
    Object.assign(this, { menu_visible: 0, cur_actor: null, wait_click: 0, paint_bust_offset: 0 });
    Object.assign(this, { buf: [], cur_line: 0, cur_index: 0 });
    if (services.Chess.getInstance().is_load) return this.resume();
    this.rede_state = REDE_STATE_NORMAL;
    this.script_handler.SetScriptList(0);
  }

  private resume(): void {
    const { history } = SRPGApp;
    const chess = services.Chess.getInstance();
    chess.is_load = 0;
    history.initilized = 1;
    if (history.bg_music_index > 0) chess.playMusic(history.bg_music_index);
    this.rede_state = REDE_STATE_ACTOR_SHOW_MENU_VISIBLE;
    this.menu_visible = 1;
    this.wait_click = RESUMES[history.isFreeMove ? 0 : 1];
    history.r_script_index = Math.max(history.r_script_index, 0);
    this.script_handler.SetScriptList(history.r_script_index);
  }

  // ---------------------------------------------------------------- start and end

  override create(): void {
    super.create();
    services.MainMenuController?.getInstance().hideRightButton();
    services.MenuTopController?.getInstance().hideMenuTop();
  }
  override start(): void {
    super.start();
    this.startFadeIn(this.fadeSpeed(), false);
  }
  override stop(): void {
    super.stop();
    this.isLeaving = true;
    this.startFadeOut(this.fadeSpeed(), false);
  }
  override terminate(): void {
    services.MenuTopController?.getInstance().showMenuTop();
    super.terminate();
    services.ChoiceBoxController.getInstance().remove();
    // If no battle follows, the units that were chosen for it are removed.
    if (SceneManager.isNextScene(services.Scene_SBattle)) return;
    disband();
    SRPGApp.history.game_state = this.state_before;
  }

  override update(): void {
    if (!this.isLeaving && !Script.updateWaitMode()) this.runState();
    if (!this.isLeaving) this.updateSprites();
    this.frames += 1;
    super.update();
  }

  // ---------------------------------------------------------------- states

  private runState(): void {
    if (this.rede_state === null) return;
    if (this.rede_state === REDE_STATE_WAIT_COMMAND) this.answer();
    else if (this.rede_state === REDE_STATE_ACTOR_SHOW_MENU_VISIBLE) this.showMenu();
    else if (this.rede_state !== REDE_STATE_ACTOR_MOVE && this.rede_state !== REDE_STATE_MAP_TELL_INFO) this.tell();
    if (this.rede_state === REDE_STATE_ACTOR_MOVE) this.moveActors();
  }

  private tell(): void {
    if (this.script_handler.RunRScript(this)) return;
    if (!this.menu_visible) return SceneManager.goto(services.Scene_SBattle);
    this.letGo();
    this.rede_state = REDE_STATE_WAIT_COMMAND;
  }

  /** Runs the script once for each figure that the player talks to. */
  private answer(): void {
    if (this.wait_click !== 0 || this.script_handler.RunRScript(this)) return;
    this.letGo();
    this.wait_click = 1;
  }
  private choose(unit: HistoryActor): void {
    if (this.rede_state !== REDE_STATE_WAIT_COMMAND || this.wait_click === 0) return;
    this.cur_actor = unit;
    this.actor_last_direction = unit.direction;
    this.wait_click = 0;
  }
  private letGo(): void {
    if (this.cur_actor) this.cur_actor.direction = this.actor_last_direction;
    this.cur_actor = null;
  }

  private showMenu(): void {
    this.wait_click -= 1;
    if (this.wait_click === TIMER_REDE_MENU_SHOW_FRAME) this.menu_visible = 1;
    if (this.wait_click === 0) this.rede_state = REDE_STATE_WAIT_COMMAND;
  }

  /** Starts walks that follow one another in the script at the same time, and then moves the figures. */
  private moveActors(): void {
    while (this.rede_state === REDE_STATE_ACTOR_MOVE && this.script_handler.RunRScript(this));
    this.handleActorMove();
  }
  handleActorMove(): void {
    const changesLeg = this.frames % 5 === 0;
    this.moveList = this.moveList.filter((unit) => walk(unit, changesLeg));
    if (!this.moveList.length) this.rede_state = REDE_STATE_NORMAL;
  }

  // ---------------------------------------------------------------- display

  updateSprites(): void {
    // Until the script has been loaded, `imgBG` is the picture of the previous battle.
    if (this.rede_state === null) return;
    this.BG_Image.skin = SRPGApp.history.imgBG;
    const isStage = isOnStage(this.rede_state);
    if (isStage) this.mcHeroList.updateNormal();
    else {
      this.mcHeroList.updateMap();
      this.writeCaption();
    }
    this.captions.show(isStage ? [] : this.buf.slice(0, this.cur_line), this.cur_index);
  }

  /**
   * Shows the text letter by letter. The script continues meanwhile. A completed line stays for the time set by the
   * script.
   */
  private writeCaption(): void {
    if (this.rede_state !== REDE_STATE_MAP_TELL_INFO) {
      if (this.frames % 2 === 0) this.cur_index += 1;
      return;
    }
    const isUnfinished = this.cur_index < (this.buf[this.cur_line - 1]?.length ?? 0);
    if (!isUnfinished) this.wait_click -= 1;
    if (isUnfinished || this.wait_click <= 0) this.rede_state = REDE_STATE_MAP_NORMAL;
  }

  /** Shows the last picture until the player taps it. */
  gameEnding(): void {
    const picture = this.addChild(new Image(SRPGApp.getGlobalResPath(LAST_PICTURE)));
    picture.setSize(stageSize.width, stageSize.height).onClick(this, () => SceneManager.goto(services.Scene_Map));
  }
}

declare module '../../services' {
  interface Services {
    Scene_Rede: typeof Scene_Rede;
  }
}
services.Scene_Rede = Scene_Rede;
