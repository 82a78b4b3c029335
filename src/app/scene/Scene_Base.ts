/** Base of all scenes: the functions that `SceneManager` calls, fades, and windows. */
import { Utils } from '../../engine/base/Utils';
import type { DisplayNode } from '../../engine/display/DisplayNode';
import { ImageManager } from '../resources/ImageManager';
import { AudioManager } from '../sound/AudioManager';
import { GameSprite } from './GameSprite';
import { SceneManager } from './SceneManager';
import { ScreenSprite } from './ScreenSprite';
import { WindowLayer } from './WindowLayer';

const FADE_STEPS = 30;

export class Scene_Base extends GameSprite {
  _active = false;
  /** 1 while the scene fades in, -1 while it fades out. */
  _fadeSign = 0;
  _fadeDuration = 0;
  _fadeSprite: ScreenSprite | null = null;
  _windowLayer: WindowLayer | null = null;
  _imageReservationId = Utils.generateRuntimeId();

  attachReservation(): void {
    ImageManager.setDefaultReservationId(this._imageReservationId);
  }

  detachReservation(): void {
    ImageManager.releaseReservation(this._imageReservationId);
  }

  create(): void {}

  isActive(): boolean {
    return this._active;
  }

  isReady(): boolean {
    return ImageManager.isReady();
  }

  start(): void {
    this._active = true;
  }

  override update(): void {
    this.updateFade();
    this.updateChildren();
  }

  stop(): void {
    this._active = false;
  }

  /** True while the scene must not be changed. */
  isBusy(): boolean {
    return this._fadeDuration > 0;
  }

  terminate(): void {}

  createWindowLayer(): void {
    this._windowLayer = this.addChild(new WindowLayer().init());
  }

  addWindow(window: DisplayNode): void {
    this._windowLayer?.addChild(window);
  }

  startFadeIn(duration?: number, white?: boolean): void {
    this.startFade(1, 255, duration, white);
  }

  startFadeOut(duration?: number, white = false): void {
    this.startFade(-1, 0, duration, white);
  }

  createFadeSprite(white?: boolean): void {
    this._fadeSprite ??= this.addChild(new ScreenSprite());
    if (white) this._fadeSprite.setWhite();
    else this._fadeSprite.setBlack();
  }

  updateFade(): void {
    const sprite = this._fadeSprite;
    if (this._fadeDuration <= 0 || !sprite) return;
    const stepsLeft = this._fadeDuration;
    if (this._fadeSign > 0) sprite.opacity -= sprite.opacity / stepsLeft;
    else sprite.opacity += (255 - sprite.opacity) / stepsLeft;
    this._fadeDuration -= 1;
  }

  popScene(): void {
    SceneManager.pop();
  }

  fadeOutAll(): void {
    const seconds = this.slowFadeSpeed() / 60;
    AudioManager.fadeOutBgm(seconds);
    AudioManager.fadeOutBgs(seconds);
    AudioManager.fadeOutMe(seconds);
    this.startFadeOut(this.slowFadeSpeed());
  }

  fadeSpeed(): number {
    return 24;
  }

  slowFadeSpeed(): number {
    return this.fadeSpeed() * 2;
  }

  clearChildren(): void {
    this.removeChildren();
  }

  private startFade(sign: 1 | -1, opacity: number, duration?: number, white?: boolean): void {
    this.createFadeSprite(white);
    this._fadeSign = sign;
    this._fadeDuration = duration || FADE_STEPS;
    this._fadeSprite!.opacity = opacity;
  }
}
