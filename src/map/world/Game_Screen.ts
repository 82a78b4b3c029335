/** Effects on the whole scene, updated in every step: fade, tone, flash, shake, zoom, weather and pictures. */

import { Game_Picture } from '../../app/scene/Game_Picture';
import { stepTowards } from '../../engine/base/num';
import { services } from '../../services';
import { ObjectManager } from '../../state/ObjectManager';

type Four = [number, number, number, number];

const BRIGHT = 255;
/** Number of pictures on the map. The pictures of a battle have the following numbers. */
const MAX_PICTURES = 100;

export class Game_Screen {
  _brightness = BRIGHT;
  _fadeOutDuration = 0;
  _fadeInDuration = 0;
  _tone: Four = [0, 0, 0, 0];
  _toneTarget: Four = [0, 0, 0, 0];
  _toneDuration = 0;
  _flashColor: Four = [0, 0, 0, 0];
  _flashDuration = 0;
  _shakePower = 0;
  _shakeSpeed = 0;
  _shakeDuration = 0;
  _shakeDirection = 1;
  _shake = 0;
  _zoomX = 0;
  _zoomY = 0;
  _zoomScale = 1;
  _zoomScaleTarget = 1;
  _zoomDuration = 0;
  _weatherType = 'none';
  _weatherPower = 0;
  _weatherPowerTarget = 0;
  _weatherDuration = 0;
  _pictures: (Game_Picture | null | undefined)[] = [];

  brightness(): number {
    return this._brightness;
  }
  tone(): Readonly<Four> {
    return this._tone;
  }
  flashColor(): Readonly<Four> {
    return this._flashColor;
  }
  shake(): number {
    return this._shake;
  }
  zoomX(): number {
    return this._zoomX;
  }
  zoomY(): number {
    return this._zoomY;
  }
  zoomScale(): number {
    return this._zoomScale;
  }
  weatherType(): string {
    return this._weatherType;
  }
  weatherPower(): number {
    return this._weatherPower;
  }

  // -------------------------------------------------------------- reset

  clear(): void {
    this.clearFade();
    this.clearTone();
    this.clearFlash();
    this.clearShake();
    this.clearZoom();
    this.clearWeather();
    this.clearPictures();
  }
  clearFade(): void {
    Object.assign(this, { _brightness: BRIGHT, _fadeOutDuration: 0, _fadeInDuration: 0 });
  }
  clearTone(): void {
    Object.assign(this, { _tone: [0, 0, 0, 0], _toneTarget: [0, 0, 0, 0], _toneDuration: 0 });
  }
  clearFlash(): void {
    Object.assign(this, { _flashColor: [0, 0, 0, 0], _flashDuration: 0 });
  }
  clearShake(): void {
    Object.assign(this, { _shakePower: 0, _shakeSpeed: 0, _shakeDuration: 0, _shakeDirection: 1, _shake: 0 });
  }
  clearZoom(): void {
    Object.assign(this, { _zoomX: 0, _zoomY: 0, _zoomScale: 1, _zoomScaleTarget: 1, _zoomDuration: 0 });
  }
  clearWeather(): void {
    Object.assign(this, { _weatherType: 'none', _weatherPower: 0, _weatherPowerTarget: 0, _weatherDuration: 0 });
  }
  clearPictures(): void {
    this._pictures = [];
  }

  onBattleStart(): void {
    this.clearFade();
    this.clearFlash();
    this.clearShake();
    this.clearZoom();
    this._pictures.length = Math.min(this._pictures.length, MAX_PICTURES + 1);
  }

  // -------------------------------------------------------------- effects

  startFadeOut(duration: number): void {
    this._fadeOutDuration = duration;
    this._fadeInDuration = 0;
  }
  startFadeIn(duration: number): void {
    this._fadeInDuration = duration;
    this._fadeOutDuration = 0;
  }

  startTint(tone: Readonly<Four>, duration: number): void {
    this._toneTarget = [...tone];
    this._toneDuration = duration;
    if (duration === 0) this._tone = [...tone];
  }

  startFlash(color: Readonly<Four>, duration: number): void {
    this._flashColor = [...color];
    this._flashDuration = duration;
  }
  startFlashForDamage(): void {
    this.startFlash([255, 0, 0, 128], 8);
  }

  startShake(power: number, speed: number, duration: number): void {
    this._shakePower = power;
    this._shakeSpeed = speed;
    this._shakeDuration = duration;
  }

  startZoom(x: number, y: number, scale: number, duration: number): void {
    this._zoomX = x;
    this._zoomY = y;
    this._zoomScaleTarget = scale;
    this._zoomDuration = duration;
  }
  setZoom(x: number, y: number, scale: number): void {
    this._zoomX = x;
    this._zoomY = y;
    this._zoomScale = scale;
  }

  /** Changes the weather gradually. Weather that ends keeps its type until it has disappeared. */
  changeWeather(type: string, power: number, duration: number): void {
    if (type !== 'none' || duration === 0) this._weatherType = type;
    this._weatherPowerTarget = type === 'none' ? 0 : power;
    this._weatherDuration = duration;
    if (duration === 0) this._weatherPower = this._weatherPowerTarget;
  }

  // -------------------------------------------------------------- pictures

  maxPictures(): number {
    return MAX_PICTURES;
  }
  realPictureId(pictureId: number): number {
    return ObjectManager.$gameParty.inBattle() ? pictureId + MAX_PICTURES : pictureId;
  }
  picture(pictureId: number): Game_Picture | null {
    return this._pictures[this.realPictureId(pictureId)] ?? null;
  }
  setPicture(realPictureId: number, picture: Game_Picture | null): void {
    this._pictures[realPictureId] = picture;
  }

  showPicture(pictureId: number, ...shown: Parameters<Game_Picture['show']>): void {
    const picture = new Game_Picture();
    picture.show(...shown);
    this.setPicture(this.realPictureId(pictureId), picture);
  }
  movePicture(pictureId: number, ...moved: Parameters<Game_Picture['move']>): void {
    this.picture(pictureId)?.move(...moved);
  }
  rotatePicture(pictureId: number, speed: number): void {
    this.picture(pictureId)?.rotate(speed);
  }
  tintPicture(pictureId: number, tone: Four, duration: number): void {
    this.picture(pictureId)?.tint(tone, duration);
  }
  erasePicture(pictureId: number): void {
    this.setPicture(this.realPictureId(pictureId), null);
  }

  // -------------------------------------------------------------- one step of time

  update(): void {
    this.updateFade();
    this.updateTone();
    if (this._flashDuration > 0) this._flashColor[3] = stepTowards(this._flashColor[3], 0, this._flashDuration--);
    this.updateShake();
    if (this._zoomDuration > 0)
      this._zoomScale = stepTowards(this._zoomScale, this._zoomScaleTarget, this._zoomDuration--);
    this.updateWeather();
    for (const picture of this._pictures) picture?.update();
  }

  private updateFade(): void {
    if (this._fadeOutDuration > 0) this._brightness = stepTowards(this._brightness, 0, this._fadeOutDuration--);
    if (this._fadeInDuration > 0) this._brightness = stepTowards(this._brightness, BRIGHT, this._fadeInDuration--);
  }

  private updateTone(): void {
    if (this._toneDuration <= 0) return;
    const target = this._toneTarget;
    this._tone = this._tone.map((value, index) => stepTowards(value, target[index]!, this._toneDuration)) as Four;
    this._toneDuration -= 1;
  }

  /** Updates the shake. At its end it returns to the middle. */
  private updateShake(): void {
    if (this._shakeDuration <= 0 && this._shake === 0) return;
    const delta = (this._shakePower * this._shakeSpeed * this._shakeDirection) / 10;
    const passesMiddle = this._shake * (this._shake + delta) < 0;
    if (this._shakeDuration <= 1 && passesMiddle) this._shake = 0;
    else this._shake += delta;
    if (this._shake > this._shakePower * 2) this._shakeDirection = -1;
    if (this._shake < -this._shakePower * 2) this._shakeDirection = 1;
    this._shakeDuration -= 1;
  }

  private updateWeather(): void {
    if (this._weatherDuration <= 0) return;
    this._weatherPower = stepTowards(this._weatherPower, this._weatherPowerTarget, this._weatherDuration--);
    if (this._weatherDuration === 0 && this._weatherPowerTarget === 0) this._weatherType = 'none';
  }
}

declare module '../../services' {
  interface Services {
    Game_Screen: typeof Game_Screen;
  }
}
services.Game_Screen = Game_Screen;
