/**
 * Runs a list of event commands, several of them in each step. To wait, a command sets a wait count, a wait mode or a
 * child interpreter; the list continues in a later step.
 */
import { TipsLayer } from '../../app/popups/TipsLayer';
import { ImageManager } from '../../app/resources/ImageManager';
import { Graphics } from '../../app/scene/Graphics';
import { SceneManager } from '../../app/scene/SceneManager';
import { services } from '../../services';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import type { EventCommand } from '../../state/rows';
import type { BattlePlan } from '../battlePlan';
import type { Game_Character } from '../characters/Game_Character';
import { setupBattle } from './battleEntry';
import { handlers } from './commands';
import { requestImages } from './requestImages';
import { transformCommand } from './transformCommand';

/** Maximum depth of common events that call each other. */
const MAX_DEPTH = 100;
/** Maximum number of commands per drawn frame. A list that never waits is interrupted there until the next step. */
const MAX_COMMANDS = 100_000;
const END = 0;

/** Ends the player's trip when an event needs his attention. */
function endTrip(): void {
  const panel = services.DetectController?.getInstance();
  if (panel?.isFindWay()) panel.hideFindWay();
}

/** For each wait mode, tells whether the list still has to wait. */
const WAITS: Readonly<Record<string, (interpreter: Game_Interpreter) => boolean>> = {
  message: () => {
    const waits = GameDataManager.gameMessage.isBusy();
    if (waits) endTrip();
    return waits;
  },
  transfer: () => ObjectManager.$gamePlayer.isTransferring(),
  scroll: () => ObjectManager.$gameMap.isScrolling(),
  route: (interpreter) => !!interpreter._character?.isMoveRouteForcing(),
  animation: (interpreter) => !!interpreter._character?.isAnimationPlaying(),
  balloon: (interpreter) => !!interpreter._character?.isBalloonPlaying(),
  gather: () => ObjectManager.$gamePlayer.areFollowersGathering(),
  action: () => !!services.BattleManager?.isActionForced(),
  video: () => Graphics.isVideoPlaying(),
  image: () => !ImageManager.isReady(),
  executeTask: () => {
    const waits = ObjectManager.$gameMap.isMapTaskExecute();
    if (waits) endTrip();
    return waits;
  },
};

export class Game_Interpreter {
  static requestImages = requestImages;

  _mapId = 0;
  _eventId = 0;
  _list: readonly EventCommand[] | null = null;
  _index = 0;
  _indent = 0;
  // biome-ignore lint/suspicious/noExplicitAny: each code has parameters of its own
  _params: any[] = [];
  /** Result of the last choice, condition or battle, by indentation. */
  _branch: Record<number, number | boolean | null> = {};
  _waitCount = 0;
  _waitMode = '';
  /** Wait mode that replaces the current one when that has ended. */
  private _nextWaitMode = '';
  /** Character that the last route, animation or balloon belongs to. */
  _character: Game_Character | null = null;
  _childInterpreter: Game_Interpreter | null = null;
  /** False if the player has started the list. */
  _isAutoEvent = true;
  private _frameCount = 0;
  private _freezeChecker = 0;

  constructor(private readonly _depth = 0) {
    if (_depth >= MAX_DEPTH) throw new Error('Common event calls exceeded the limit');
    this.clear();
  }

  /**
   * Ends the current list. The results of its branches are kept, because the branch after a battle reads them in the
   * next list. An event whose story is interrupted is unlocked, too.
   */
  clear(): void {
    if (this._list) {
      this.terminate();
      ObjectManager.$gameMap.unlockEvent(this._eventId);
    }
    this._mapId = 0;
    this._eventId = 0;
    this._list = null;
    this._index = 0;
    this._waitCount = 0;
    this._waitMode = this._nextWaitMode = '';
    this._character = null;
    this._childInterpreter = null;
    services.MMOEventManager?.getInstance().setAllMMOSpritesHide(false);
  }

  setup(list: readonly EventCommand[], eventId = 0, isAutoEvent = true): void {
    this.clear();
    this._mapId = ObjectManager.$gameMap.mapId();
    this._eventId = eventId;
    this._list = list;
    Game_Interpreter.requestImages(list);
    const players = services.MMOEventManager?.getInstance();
    if (players?.isEventMMO(eventId)) players.setAllMMOSpritesHide(true);
    this._isAutoEvent = isAutoEvent;
  }

  /**
   * Continues an event's list in the middle, for example after a battle with the given outcome. The choices and
   * conditions on the way there count as answered, so that their other branches are skipped.
   */
  resumeAt(list: readonly EventCommand[], eventId: number, index: number, outcome?: number): void {
    this.setup(list, eventId);
    this._index = index;
    this._indent = list[index]!.indent;
    for (let level = 0; level < this._indent; level++) this._branch[level] = true;
    if (outcome !== undefined) this.setBranch(outcome);
  }

  setupReservedCommonEvent(): boolean {
    const temporary = GameDataManager.gameTemp;
    if (!temporary.isCommonEventReserved()) return false;
    this.setup(GameDataManager.reservedCommonEvent()?.list ?? []);
    temporary.clearCommonEvent();
    return true;
  }

  isRunning(): boolean {
    return !!this._list;
  }
  eventId(): number {
    return this._eventId;
  }
  isOnCurrentMap(): boolean {
    return this._mapId === ObjectManager.$gameMap.mapId();
  }

  // -------------------------------------------------------------- one step of time

  update(): void {
    while (this.isRunning()) {
      if (this.updateChild() || this.updateWait() || SceneManager.isSceneChanging()) return;
      if (!this.executeCommand() || this.checkFreeze()) return;
    }
  }

  private updateChild(): boolean {
    this._childInterpreter?.update();
    if (this._childInterpreter?.isRunning()) return true;
    this._childInterpreter = null;
    return false;
  }

  private updateWait(): boolean {
    if (this._waitCount > 0) {
      this._waitCount -= 1;
      return true;
    }
    while (this._waitMode && !this.isWaiting()) {
      this._waitMode = this._nextWaitMode;
      this._nextWaitMode = '';
    }
    return !!this._waitMode || TipsLayer.getInstance().isBusy();
  }
  private isWaiting(): boolean {
    return !!WAITS[this._waitMode]?.(this);
  }

  /**
   * Sets what the list waits for. A parallel story may start a task during a conversation or a forced walk. The list
   * then waits for that first, and for the task afterwards.
   */
  setWaitMode(waitMode: string): void {
    if (waitMode === 'executeTask' && this.isWaiting()) this._nextWaitMode = waitMode;
    else this._waitMode = waitMode;
  }
  wait(duration: number): void {
    this._waitCount = duration;
  }

  /**
   * Runs the next command. False if the command has to be repeated, or has set the next position in the list itself.
   */
  executeCommand(): boolean {
    const command = this.currentCommand();
    const interrupted = command && command.code !== END && services.BattleManager?.isAutomaticWalk();
    if (!command || interrupted) {
      this.terminate();
      return true;
    }
    this._params = transformCommand(command.parameters);
    this._indent = command.indent;
    if (handlers.get(command.code)?.(this, this._params) === false) return false;
    this._index += 1;
    return true;
  }

  private checkFreeze(): boolean {
    if (this._frameCount !== Graphics.frameCount) {
      this._frameCount = Graphics.frameCount;
      this._freezeChecker = 0;
    }
    return this._freezeChecker++ >= MAX_COMMANDS;
  }

  /** Ends the list. The event's id is kept, because the map still asks for it. */
  terminate(): void {
    this._list = null;
    if (!this._isAutoEvent) services.MainMenuController?.getInstance().MoveFadeIn();
  }

  // -------------------------------------------------------------- position in the list

  currentCommand(): EventCommand | undefined {
    return this._list?.[this._index];
  }
  nextEventCode(): number {
    return this._list?.[this._index + 1]?.code ?? 0;
  }

  /** Skips the following commands with this code and returns their first parameters. */
  takeLines(code: number): string[] {
    const lines: string[] = [];
    while (this.nextEventCode() === code) {
      this._index += 1;
      lines.push(this.currentCommand()!.parameters[0]);
    }
    return lines;
  }

  setBranch(result: number | boolean): void {
    this._branch[this._indent] = result;
  }

  skipBranch(): void {
    while ((this._list?.[this._index + 1]?.indent ?? -1) > this._indent) this._index += 1;
  }

  /** Jumps to another command. The results of all branches that are left on the way are cleared. */
  jumpTo(target: number): void {
    let indent = this._indent;
    for (let index = Math.min(this._index, target); index <= Math.max(this._index, target); index++) {
      const next = this._list![index]!.indent;
      if (next !== indent) this._branch[indent] = null;
      indent = next;
    }
    this._index = target;
  }

  setupChild(list: readonly EventCommand[], eventId: number): void {
    this._childInterpreter = new Game_Interpreter(this._depth + 1);
    this._childInterpreter.setup(list, eventId);
  }

  /** Finds a character by its number: the player below 0, this event for 0, otherwise the event with that id. */
  character(param: number): Game_Character | null {
    if (ObjectManager.$gameParty.inBattle()) return null;
    if (param < 0) return ObjectManager.$gamePlayer;
    return this.isOnCurrentMap() ? ObjectManager.$gameMap.event(param || this._eventId) : null;
  }

  /** Starts a battle. Pages call this, too, when they start one for an event of the map. */
  setupBattle(plan: BattlePlan): void {
    setupBattle(this, plan);
  }

  /** Does nothing, since there is only one battle system. Old stories still call it. */
  setBattleSystem(_system: unknown): void {}
}

declare module '../../services' {
  interface Services {
    Game_Interpreter: typeof Game_Interpreter;
  }
}
services.Game_Interpreter = Game_Interpreter;
