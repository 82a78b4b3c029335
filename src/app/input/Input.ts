/** Named buttons of gamepads with their timing in steps, and the keys that control the map. */
import { ComponentScript } from '../../engine/display/ComponentScript';
import { type Gamepad, host } from '../../engine/host/host';
import type { KeyPress } from '../../engine/input/keys';
import { services } from '../../services';
import { ObjectManager } from '../../state/ObjectManager';
import { isScreenOpen } from '../screens/openScreens';
import { HeldKeys } from './HeldKeys';
import { TouchInput } from './TouchInput';

const gamepadMapper: Record<number, string> = {
  0: 'ok',
  1: 'cancel',
  2: 'shift',
  3: 'menu',
  4: 'pageup',
  5: 'pagedown',
  12: 'up',
  13: 'down',
  14: 'left',
  15: 'right',
};

/** A stick counts as a direction beyond this value. */
const AXIS_THRESHOLD = 0.5;

const ESCAPE = 27;
const SPACE = 32;

interface Step {
  dx: number;
  dy: number;
}
/** Keys that walk the hero, with the direction of each. */
const STEPS: Record<string, Step> = {
  W: { dx: 0, dy: -1 },
  A: { dx: -1, dy: 0 },
  S: { dx: 0, dy: 1 },
  D: { dx: 1, dy: 0 },
};
const NO_STEP: Step = { dx: 0, dy: 0 };
const directionStep = (code: number) => STEPS[String.fromCharCode(code)];

export class Input extends ComponentScript {
  static readonly keyRepeatWait = 24;
  static readonly keyRepeatInterval = 6;
  static readonly gamepadMapper = gamepadMapper;

  private static readonly _steps = new HeldKeys<Step>();
  private static readonly _space = new HeldKeys<typeof SPACE>();
  private static _currentState = new Map<string, boolean>();
  private static _previousState = new Map<string, boolean>();
  private static _gamepadStates: boolean[][] = [];
  private static _latestButton: string | null = null;
  private static _pressedTime = 0;
  private static _dir4 = 0;
  private static _dir8 = 0;
  private static _preferredAxis = '';
  private static _date = 0;

  static initialize(): void {
    Input.clear();
  }

  static clear(): void {
    Input._steps.clear();
    Input._space.clear();
    Input._currentState = new Map();
    Input._previousState = new Map();
    Input._gamepadStates = [];
    Input._latestButton = null;
    Input._pressedTime = 0;
    Input._dir4 = 0;
    Input._dir8 = 0;
    Input._preferredAxis = '';
    Input._date = 0;
  }

  /** Runs one step. Windows call it a second time to use up a press, so that nothing else reacts to it. */
  static update(): void {
    for (const pad of host.gamepads() ?? []) if (pad?.connected) Input.updateGamepadState(pad);
    if (Input._latestButton && Input._currentState.get(Input._latestButton)) Input._pressedTime += 1;
    else Input._latestButton = null;
    for (const [name, isHeld] of Input._currentState) {
      if (isHeld && !Input._previousState.get(name)) {
        Input._latestButton = name;
        Input._pressedTime = 0;
        Input._date = host.now();
      }
      Input._previousState.set(name, isHeld);
    }
    Input.updateDirection();
    Input._space.update();
    Input._steps.update();
    if (Input._steps.current && Input.isKeyDown) Input.pointAhead(Input._steps.current);
  }

  // While a page is open, the hero must not walk and a conversation must not continue.

  /** True while W, A, S or D is held. */
  static get isKeyDown(): boolean {
    return !!Input._steps.current && !isScreenOpen();
  }

  /** True after Space was pressed, until it is released or used. */
  static get isKeyOKDown(): boolean {
    return !!Input._space.current && !isScreenOpen();
  }
  static useKeyOK(): void {
    Input._space.use();
  }

  /**
   * Sets the touch point to the next tile in the direction of the held key. While the hero is walking, it is his target
   * tile, so that he stops there when the key is released.
   */
  private static pointAhead(step: Step): void {
    const player = ObjectManager.$gamePlayer;
    const map = ObjectManager.$gameMap;
    if (!player || !map) return;
    const { dx, dy } = player.isMoving() ? NO_STEP : step;
    const size = map.tileWidth();
    TouchInput.setX((player.x - map.displayX() + dx + 0.5) * size);
    TouchInput.setY((player.y - map.displayY() + dy + 0.5) * size);
  }

  static isPressed(name: string): boolean {
    return matchesByEscape(name, Input.isPressed) || !!Input._currentState.get(name);
  }

  static isTriggered(name: string): boolean {
    return matchesByEscape(name, Input.isTriggered) || (Input._latestButton === name && Input._pressedTime === 0);
  }

  static isRepeated(name: string): boolean {
    if (matchesByEscape(name, Input.isRepeated)) return true;
    const time = Input._pressedTime;
    const repeats = time === 0 || (time >= Input.keyRepeatWait && time % Input.keyRepeatInterval === 0);
    return Input._latestButton === name && repeats;
  }

  static isLongPressed(name: string): boolean {
    if (matchesByEscape(name, Input.isLongPressed)) return true;
    return Input._latestButton === name && Input._pressedTime >= Input.keyRepeatWait;
  }

  /** Held direction as on a number pad: 2 down, 4 left, 6 right, 8 up, 0 none. */
  static get dir4(): number {
    return Input._dir4;
  }
  static get dir8(): number {
    return Input._dir8;
  }
  static get date(): number {
    return Input._date;
  }

  override onEnable(): void {
    this.owner.on('keydown', this, this.onKeyDown);
    this.owner.on('keypress', this, this.onKeyPress);
    this.owner.on('keyup', this, this.onKeyUp);
  }

  override onDisable(): void {
    this.owner.offAll(this);
  }

  onKeyDown({ keyCode }: KeyPress): void {
    const step = directionStep(keyCode);
    if (step) Input._steps.press(step);
  }

  onKeyPress({ keyCode }: KeyPress): void {
    if (keyCode === SPACE) Input._space.press(SPACE);
  }

  onKeyUp({ keyCode }: KeyPress): void {
    if (keyCode === ESCAPE) services.UI_SettingLayer.getInstance().open();
    if (keyCode === SPACE) Input._space.release(SPACE);
    const step = directionStep(keyCode);
    if (step) Input._steps.release(step);
  }

  private static updateGamepadState(pad: Gamepad): void {
    const oldState = Input._gamepadStates[pad.index] ?? [];
    const state: boolean[] = [];
    for (const direction of [12, 13, 14, 15]) state[direction] = false;
    pad.buttons.forEach((button, index) => {
      state[index] = button.pressed;
    });
    const [across = 0, down = 0] = pad.axes;
    if (down < -AXIS_THRESHOLD) state[12] = true;
    if (down > AXIS_THRESHOLD) state[13] = true;
    if (across < -AXIS_THRESHOLD) state[14] = true;
    if (across > AXIS_THRESHOLD) state[15] = true;
    state.forEach((isHeld, index) => {
      const name = gamepadMapper[index];
      if (name && isHeld !== oldState[index]) Input._currentState.set(name, isHeld);
    });
    Input._gamepadStates[pad.index] = state;
  }

  private static updateDirection(): void {
    const toNumber = (name: string) => (Input._currentState.get(name) ? 1 : 0);
    let x = toNumber('right') - toNumber('left');
    let y = toNumber('down') - toNumber('up');
    Input._dir8 = direction(x, y);
    if (x && y) {
      if (Input._preferredAxis === 'x') y = 0;
      else x = 0;
    } else if (x) Input._preferredAxis = 'y';
    else if (y) Input._preferredAxis = 'x';
    Input._dir4 = direction(x, y);
  }
}

TouchInput.isHeldByKey = () => Input.isKeyDown;

/** "cancel" and "menu" also react to "escape". */
function matchesByEscape(name: string, test: (name: string) => boolean): boolean {
  return (name === 'cancel' || name === 'menu') && test('escape');
}

function direction(x: number, y: number): number {
  return x || y ? 5 - 3 * y + x : 0;
}
