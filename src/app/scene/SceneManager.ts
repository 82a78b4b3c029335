/** Owns the running scene and updates it in steps of a sixtieth of a second, whatever the frame rate. */
import { clamp } from '../../engine/base/num';
import { root } from '../../engine/display/stage';
import { host } from '../../engine/host/host';
import { loader } from '../../engine/loader/loader';
import { requestFrame } from '../../engine/time/frames';
import { STEPS_PER_SECOND } from '../../engine/time/units';
import { services } from '../../services';
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import { Input } from '../input/Input';
import { TouchInput } from '../input/TouchInput';
import { actorImgClear } from '../resources/preload';
import { Common } from '../util/Common';
import { GameConfig } from '../util/GameConfig';
import { Graphics } from './Graphics';
import type { Scene_Base } from './Scene_Base';

export type SceneClass = new () => Scene_Base;

/** Longest time, in seconds, for which a single frame runs steps. */
const LONGEST_FRAME = 0.25;
/** Graphics memory, in bytes, above which a scene change on iOS first frees unneeded pictures. */
const GPU_LIMIT = 350 * 1024 * 1024;
/** Frames between two reminders of an empty formation during the invasion. */
const REMINDER_FRAMES = 100_000;

/**
 * Part of the time lost by rounding that counts for the next frame. With none of it, the game would be too slow or too
 * fast on displays with 75 or 280 frames a second; with all of it, jerky on those that have almost 60.
 */
const HANDED_ON = 0.9;

/**
 * Rounds a frame's time to quarter steps if it is close to one. The frames of a display are never exactly as long as
 * they should be. Without rounding, a display at the rate of the steps would sometimes show no step in one frame and
 * two in the next, which looks jerky.
 */
function steadyFrameTime(seconds: number): number {
  const steps = seconds * STEPS_PER_SECOND;
  const whole = Math.round(steps * 4) / 4;
  return Math.abs(steps - whole) < 0.05 ? whole / STEPS_PER_SECOND : seconds;
}

export class SceneManager {
  static _scene: Scene_Base | null = null;
  static _nextScene: Scene_Base | null = null;
  static _stack: SceneClass[] = [];
  /** True while the start screen is shown instead of the game. */
  static _stopped = false;
  static _sceneStarted = false;
  static _exiting = false;
  static _previousClass: SceneClass | null = null;
  static _previousIsBattle = false;
  static _screenWidth = 1920;
  static _screenHeight = 1080;
  static _boxWidth = 1920;
  static _boxHeight = 1080;
  static readonly _deltaTime = 1 / 60;
  private static _currentTime = 0;
  private static _accumulator = 0;
  /** Time, in seconds, that the last frame hands on to the next one. */
  private static handedOn = 0;
  private static _recordTime = 0;
  /** True while `update` is registered for the next frame. */
  private static isFrameRequested = false;
  /**
   * True until the first scene of a log-in has started. That scene doesn't wait until the scene of an earlier log-in is
   * no longer busy.
   */
  private static isFirstScene = false;

  static run(sceneClass: SceneClass): void {
    console.log('SceneManager.run');
    SceneManager.initialize();
    SceneManager.isFirstScene = true;
    SceneManager.goto(sceneClass);
    SceneManager.requestUpdate();
  }

  static initialize(): void {
    SceneManager._screenWidth = GameConfig.width;
    SceneManager._screenHeight = GameConfig.height;
    SceneManager._currentTime = host.clock();
    SceneManager.initInput();
  }

  static initInput(): void {
    Input.initialize();
    TouchInput.initialize();
    if (!root.getComponent(TouchInput)) root.addComponent(TouchInput);
    if (!root.getComponent(Input)) root.addComponent(Input);
  }

  /** Requests a change of scene. It happens when the running scene is no longer busy. */
  static goto(sceneClass: SceneClass | null): void {
    if (sceneClass) SceneManager._nextScene = new sceneClass();
    if ((host.gpuBytes?.() ?? 0) > GPU_LIMIT && Common.platformType() === 'ios') actorImgClear();
    SceneManager._scene?.stop();
  }

  static push(sceneClass: SceneClass): void {
    if (SceneManager._scene) SceneManager._stack.push(SceneManager._scene.constructor as SceneClass);
    SceneManager.goto(sceneClass);
  }

  static pop(): void {
    const sceneClass = SceneManager._stack.pop();
    if (sceneClass) SceneManager.goto(sceneClass);
  }

  static clearStack(): void {
    SceneManager._stack = [];
  }

  static stop(): void {
    SceneManager._stopped = true;
  }

  static resume(): void {
    SceneManager._stopped = false;
    SceneManager.requestUpdate();
    SceneManager._currentTime = host.clock();
    SceneManager._accumulator = 0;
  }

  static isSceneChanging(): boolean {
    return SceneManager._exiting || !!SceneManager._nextScene;
  }
  static isCurrentSceneBusy(): boolean {
    return !!SceneManager._scene?.isBusy();
  }
  static isCurrentSceneActive(): boolean {
    return !!SceneManager._scene?.isActive();
  }
  static isCurrentSceneStarted(): boolean {
    return !!SceneManager._scene && SceneManager._sceneStarted;
  }
  static isNextScene(sceneClass: SceneClass): boolean {
    return SceneManager._nextScene?.constructor === sceneClass;
  }
  static isPreviousScene(sceneClass: SceneClass): boolean {
    return SceneManager._previousClass === sceneClass;
  }
  static previousIsBattle(): boolean {
    return SceneManager._previousIsBattle;
  }

  /** Ends the scene and closes the window. */
  static SDKexit(): void {
    SceneManager.goto(null);
    SceneManager._exiting = true;
  }

  static prepareNextScene(...values: unknown[]): void {
    (SceneManager._nextScene as (Scene_Base & { prepare?(...values: unknown[]): void }) | null)?.prepare?.(...values);
  }

  static terminate(): void {
    host.closeWindow();
  }

  private static requestUpdate(): void {
    if (SceneManager._stopped || SceneManager.isFrameRequested) return;
    SceneManager.isFrameRequested = true;
    requestFrame((clock) => {
      SceneManager.isFrameRequested = false;
      SceneManager.update(clock);
    });
  }

  /** Runs one display frame: as many steps as fit into the time since the last one. */
  private static update(now: number): void {
    const passed = clamp((now - SceneManager._currentTime) / 1000, 0, LONGEST_FRAME) + SceneManager.handedOn;
    const frameTime = steadyFrameTime(passed);
    SceneManager.handedOn = (passed - frameTime) * HANDED_ON;
    SceneManager._currentTime = now;
    SceneManager._accumulator += frameTime;
    SceneManager._recordTime += frameTime;
    try {
      // The tolerance covers rounding errors in the added times. A step may end the log-in and with it this loop.
      while (!SceneManager._stopped && SceneManager._accumulator >= SceneManager._deltaTime - 1e-9) {
        SceneManager.remindOfFormation(frameTime);
        SceneManager.updateInputData();
        SceneManager.changeScene();
        SceneManager.updateScene();
        Graphics.stepCount += 1;
        SceneManager._accumulator -= SceneManager._deltaTime;
      }
    } catch (error) {
      SceneManager.tellPlayer(error);
      throw error;
    }
    SceneManager.renderScene();
    SceneManager.requestUpdate();
  }

  private static remindOfFormation(frameTime: number): void {
    if (!GameDataManager.isManZuRuQin || Functions.getIsFormationActorsData()) return;
    if (SceneManager._recordTime <= REMINDER_FRAMES * frameTime) return;
    services.TipsLayer.getInstance().displayTips('布阵武将不可为空');
    SceneManager._recordTime -= REMINDER_FRAMES * frameTime;
  }

  private static updateInputData(): void {
    Input.update();
    TouchInput.update();
  }

  private static changeScene(): void {
    if (!SceneManager.isSceneChanging() || (SceneManager.isCurrentSceneBusy() && !SceneManager.isFirstScene)) return;
    SceneManager.isFirstScene = false;
    const old = SceneManager._scene;
    if (old) {
      old.terminate();
      old.detachReservation();
      SceneManager._previousClass = old.constructor as SceneClass;
      SceneManager._previousIsBattle = old.constructor.name === 'Scene_Battle';
      old.destroy();
    }
    const next = SceneManager._nextScene;
    SceneManager._scene = next;
    if (next) {
      next.attachReservation();
      next.create();
      SceneManager._nextScene = null;
      SceneManager._sceneStarted = false;
      Graphics.startLoading();
      root.addChild(next);
    }
    if (SceneManager._exiting) SceneManager.terminate();
  }

  private static updateScene(): void {
    const scene = SceneManager._scene;
    if (!scene) return;
    if (!SceneManager._sceneStarted && scene.isReady()) {
      scene.start();
      SceneManager._sceneStarted = true;
      Graphics.endLoading();
      actorImgClear();
    }
    if (!SceneManager._sceneStarted) return;
    scene.update();
    loader.freeUnshown();
  }

  private static renderScene(): void {
    if (SceneManager.isCurrentSceneStarted()) Graphics.render(SceneManager._scene);
    else if (SceneManager._scene) Graphics.updateLoading();
  }

  /** Tells the player that the game has stopped because of an error, and offers the start screen. */
  private static tellPlayer(error: unknown): void {
    const message = error instanceof Error ? error.message : String(error);
    services.TipsLayer.getInstance().showDetermineDialog(message, () => services.returnToStart());
  }
}
