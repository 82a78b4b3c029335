/** A character that follows routes: its own, and those that an event forces on it. */
import { AudioManager } from '../../app/sound/AudioManager';
import { service } from '../../services';
import type { Route, RouteCommand } from '../../state/rows';
import { runRouteScript } from '../script/runScript';
import { CharacterSteering } from './CharacterSteering';

const END = 0;
const WAIT = 15;
const SCRIPT = 45;

type Parameters = NonNullable<RouteCommand['parameters']>;
type Action = (character: Game_Character, parameters: Parameters) => void;

const setSwitch = (id: number, on: boolean) => service('DataController').setSwitchesValue(id, on);

/** What the codes of a route do. */
const ACTIONS: Readonly<Record<number, Action>> = {
  [END]: (character) => character.processRouteEnd(),
  1: (character) => character.moveStraight(2),
  2: (character) => character.moveStraight(4),
  3: (character) => character.moveStraight(6),
  4: (character) => character.moveStraight(8),
  5: (character) => character.moveDiagonally(4, 2),
  6: (character) => character.moveDiagonally(6, 2),
  7: (character) => character.moveDiagonally(4, 8),
  8: (character) => character.moveDiagonally(6, 8),
  9: (character) => character.moveRandom(),
  10: (character) => character.moveTowardPlayer(),
  11: (character) => character.moveAwayFromPlayer(),
  12: (character) => character.moveForward(),
  13: (character) => character.moveBackward(),
  14: (character, [x, y]) => character.jump(x, y),
  [WAIT]: (character, [steps]) => {
    character._waitCount = steps - 1;
  },
  16: (character) => character.setDirection(2),
  17: (character) => character.setDirection(4),
  18: (character) => character.setDirection(6),
  19: (character) => character.setDirection(8),
  20: (character) => character.turnRight90(),
  21: (character) => character.turnLeft90(),
  22: (character) => character.turn180(),
  23: (character) => character.turnRightOrLeft90(),
  24: (character) => character.turnRandom(),
  25: (character) => character.turnTowardPlayer(),
  26: (character) => character.turnAwayFromPlayer(),
  27: (_, [id]) => setSwitch(id, true),
  28: (_, [id]) => setSwitch(id, false),
  29: (character, [speed]) => character.setMoveSpeed(speed),
  30: (character, [frequency]) => character.setMoveFrequency(frequency),
  31: (character) => character.setWalkAnime(true),
  32: (character) => character.setWalkAnime(false),
  33: (character) => character.setStepAnime(true),
  34: (character) => character.setStepAnime(false),
  35: (character) => character.setDirectionFix(true),
  36: (character) => character.setDirectionFix(false),
  37: (character) => character.setThrough(true),
  38: (character) => character.setThrough(false),
  39: (character) => character.setTransparent(true),
  40: (character) => character.setTransparent(false),
  41: (character, [name, index]) => character.setImage(name, index),
  42: (character, [opacity]) => character.setOpacity(opacity),
  43: (character, [mode]) => character.setBlendMode(mode),
  44: (_, [sound]) => AudioManager.playSe(sound),
};

export class Game_Character extends CharacterSteering {
  _moveRouteForcing = false;
  _moveRoute: Route | null = null;
  _moveRouteIndex = 0;
  _originalMoveRoute: Route | null = null;
  _originalMoveRouteIndex = 0;
  _waitCount = 0;

  getEventNameNeedUpdate(): boolean {
    return false;
  }

  isMoveRouteForcing(): boolean {
    return this._moveRouteForcing;
  }

  /** The character's own route; during a forced one it waits for that to end. */
  setMoveRoute(route: Route | null): void {
    if (this._moveRouteForcing) this.queueMoveRoute(route);
    else this.old_setMoveRoute(route);
  }

  old_setMoveRoute(route: Route | null): void {
    this._moveRoute = route;
    this._moveRouteIndex = 0;
    this._moveRouteForcing = false;
  }

  queueMoveRoute(route: Route | null): void {
    this._originalMoveRoute = route;
    this._originalMoveRouteIndex = 0;
  }

  forceMoveRoute(route: Route): void {
    if (!this._originalMoveRoute) this.memorizeMoveRoute();
    this._moveRoute = route;
    this._moveRouteIndex = 0;
    this._moveRouteForcing = true;
    this._waitCount = 0;
  }

  memorizeMoveRoute(): void {
    this._originalMoveRoute = this._moveRoute;
    this._originalMoveRouteIndex = this._moveRouteIndex;
  }

  restoreMoveRoute(): void {
    this._moveRoute = this._originalMoveRoute;
    this._moveRouteIndex = this._originalMoveRouteIndex;
    this._originalMoveRoute = null;
  }

  override updateStop(): void {
    super.updateStop();
    if (this._moveRouteForcing) this.updateRoutineMove();
  }

  /** One command, and only while the character stands. */
  updateRoutineMove(): void {
    if (this._waitCount > 0) {
      this._waitCount -= 1;
      return;
    }
    this.setMovementSuccess(true);
    const command = this._moveRoute?.list[this._moveRouteIndex];
    if (!command) return;
    this.processMoveCommand(command);
    this.advanceMoveRouteIndex();
  }

  processMoveCommand(command: RouteCommand): void {
    if (command.code === SCRIPT) runRouteScript(command.parameters?.[0], this);
    else this.old_processMoveCommand(command);
  }

  old_processMoveCommand({ code, parameters = [] }: RouteCommand): void {
    ACTIONS[code]?.(this, parameters);
  }

  /** A move that failed is tried again, unless the route may skip it. */
  advanceMoveRouteIndex(): void {
    const route = this._moveRoute;
    if (!route || !(this.isMovementSucceeded() || route.skippable)) return;
    this._moveRouteIndex += 1;
    if (route.repeat && this._moveRouteIndex >= route.list.length - 1) this._moveRouteIndex = 0;
  }

  processRouteEnd(): void {
    if (this._moveRoute?.repeat) this._moveRouteIndex = -1;
    else if (this._moveRouteForcing) {
      this._moveRouteForcing = false;
      this.restoreMoveRoute();
    }
  }
}
