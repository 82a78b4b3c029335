/** Routes that a character follows: its own route, and routes that an event forces on it. */
import { AudioManager } from '../../app/sound/AudioManager';
import { DataController } from '../../state/DataController';
import { Facing } from '../../state/directions';
import type { MoveRoute, RouteCommand } from '../../state/rows';
import { runRouteScript } from '../script/runScript';
import type { Game_Character } from './Game_Character';

type Parameters = NonNullable<RouteCommand['parameters']>;
type Action = (character: Game_Character, parameters: Parameters) => void;

const setSwitch = (id: number, isOn: boolean) => DataController.setSwitchesValue(id, isOn);

/** Actions of a route's commands. Their order gives the codes of the commands, from 0. */
const ACTIONS = {
  ROUTE_END: (character) => character.processRouteEnd(),
  ROUTE_MOVE_DOWN: (character) => character.moveStraight(Facing.DOWN),
  ROUTE_MOVE_LEFT: (character) => character.moveStraight(Facing.LEFT),
  ROUTE_MOVE_RIGHT: (character) => character.moveStraight(Facing.RIGHT),
  ROUTE_MOVE_UP: (character) => character.moveStraight(Facing.UP),
  ROUTE_MOVE_LOWER_L: (character) => character.moveDiagonally(Facing.LEFT, Facing.DOWN),
  ROUTE_MOVE_LOWER_R: (character) => character.moveDiagonally(Facing.RIGHT, Facing.DOWN),
  ROUTE_MOVE_UPPER_L: (character) => character.moveDiagonally(Facing.LEFT, Facing.UP),
  ROUTE_MOVE_UPPER_R: (character) => character.moveDiagonally(Facing.RIGHT, Facing.UP),
  ROUTE_MOVE_RANDOM: (character) => character.moveRandom(),
  ROUTE_MOVE_TOWARD: (character) => character.moveTowardPlayer(),
  ROUTE_MOVE_AWAY: (character) => character.moveAwayFromPlayer(),
  ROUTE_MOVE_FORWARD: (character) => character.moveForward(),
  ROUTE_MOVE_BACKWARD: (character) => character.moveBackward(),
  ROUTE_JUMP: (character, [x, y]) => character.jump(x, y),
  ROUTE_WAIT: (character, [steps]) => {
    character._waitCount = steps - 1;
  },
  ROUTE_TURN_DOWN: (character) => character.setDirection(Facing.DOWN),
  ROUTE_TURN_LEFT: (character) => character.setDirection(Facing.LEFT),
  ROUTE_TURN_RIGHT: (character) => character.setDirection(Facing.RIGHT),
  ROUTE_TURN_UP: (character) => character.setDirection(Facing.UP),
  ROUTE_TURN_90D_R: (character) => character.turnRight90(),
  ROUTE_TURN_90D_L: (character) => character.turnLeft90(),
  ROUTE_TURN_180D: (character) => character.turn180(),
  ROUTE_TURN_90D_R_L: (character) => character.turnRightOrLeft90(),
  ROUTE_TURN_RANDOM: (character) => character.turnRandom(),
  ROUTE_TURN_TOWARD: (character) => character.turnTowardPlayer(),
  ROUTE_TURN_AWAY: (character) => character.turnAwayFromPlayer(),
  ROUTE_SWITCH_ON: (_, [id]) => setSwitch(id, true),
  ROUTE_SWITCH_OFF: (_, [id]) => setSwitch(id, false),
  ROUTE_CHANGE_SPEED: (character, [speed]) => character.setMoveSpeed(speed),
  ROUTE_CHANGE_FREQ: (character, [frequency]) => character.setMoveFrequency(frequency),
  ROUTE_WALK_ANIME_ON: (character) => character.setWalkAnime(true),
  ROUTE_WALK_ANIME_OFF: (character) => character.setWalkAnime(false),
  ROUTE_STEP_ANIME_ON: (character) => character.setStepAnime(true),
  ROUTE_STEP_ANIME_OFF: (character) => character.setStepAnime(false),
  ROUTE_DIR_FIX_ON: (character) => character.setDirectionFix(true),
  ROUTE_DIR_FIX_OFF: (character) => character.setDirectionFix(false),
  ROUTE_THROUGH_ON: (character) => character.setThrough(true),
  ROUTE_THROUGH_OFF: (character) => character.setThrough(false),
  ROUTE_TRANSPARENT_ON: (character) => character.setTransparent(true),
  ROUTE_TRANSPARENT_OFF: (character) => character.setTransparent(false),
  ROUTE_CHANGE_IMAGE: (character, [name, index]) => character.setImage(name, index),
  ROUTE_CHANGE_OPACITY: (character, [opacity]) => character.setOpacity(opacity),
  ROUTE_CHANGE_BLEND_MODE: (character, [mode]) => character.setBlendMode(mode),
  ROUTE_PLAY_SE: (_, [sound]) => AudioManager.playSe(sound),
} satisfies Record<string, Action>;

const actions: readonly Action[] = Object.values(ACTIONS);
const ROUTE_SCRIPT = actions.length;

export const CharacterRoutes = {
  isMoveRouteForcing(): boolean {
    return this._moveRouteForcing;
  },

  /** Sets the character's own route. It starts later if the character is still following a forced one. */
  setMoveRoute(route: MoveRoute | null): void {
    if (this._moveRouteForcing) this.queueMoveRoute(route);
    else this.old_setMoveRoute(route);
  },

  old_setMoveRoute(route: MoveRoute | null): void {
    this._moveRoute = route;
    this._moveRouteIndex = 0;
    this._moveRouteForcing = false;
  },

  queueMoveRoute(route: MoveRoute | null): void {
    this._originalMoveRoute = route;
    this._originalMoveRouteIndex = 0;
  },

  forceMoveRoute(route: MoveRoute): void {
    if (!this._originalMoveRoute) this.memorizeMoveRoute();
    this._moveRoute = route;
    this._moveRouteIndex = 0;
    this._moveRouteForcing = true;
    this._waitCount = 0;
  },

  memorizeMoveRoute(): void {
    this._originalMoveRoute = this._moveRoute;
    this._originalMoveRouteIndex = this._moveRouteIndex;
  },

  restoreMoveRoute(): void {
    this._moveRoute = this._originalMoveRoute;
    this._moveRouteIndex = this._originalMoveRouteIndex;
    this._originalMoveRoute = null;
  },

  // -------------------------------------------------------------- one step of time

  /** Runs one command of the route. Called only while the character stands still. */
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
  },

  processMoveCommand(command: RouteCommand): void {
    if (command.code === ROUTE_SCRIPT) runRouteScript(command.parameters?.[0], this);
    else this.old_processMoveCommand(command);
  },
  old_processMoveCommand({ code, parameters = [] }: RouteCommand): void {
    actions[code]?.(this, parameters);
  },

  /**
   * Moves on to the next command. After a failed move the same command is tried again, unless the route may skip it.
   */
  advanceMoveRouteIndex(): void {
    const route = this._moveRoute;
    if (!route || !(this.isMovementSucceeded() || route.skippable)) return;
    this._moveRouteIndex += 1;
    if (route.repeat && this._moveRouteIndex >= route.list.length - 1) this._moveRouteIndex = 0;
  },

  processRouteEnd(): void {
    if (this._moveRoute?.repeat) this._moveRouteIndex = -1;
    else if (this._moveRouteForcing) {
      this._moveRouteForcing = false;
      this.restoreMoveRoute();
    }
  },
} satisfies ThisType<Game_Character>;
