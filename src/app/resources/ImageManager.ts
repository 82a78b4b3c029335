/**
 * Picture functions of the map mode, for stories and the app around the page. Pictures are really loaded by address
 * (preload.ts), so the functions here return null and the caches stay empty. Only the checks of picture names are used:
 * they tell how a sheet is divided.
 */
import { Utils } from '../../engine/base/Utils';
import { services } from '../../services';
import { GameDataManager } from '../../state/GameDataManager';
import { CacheMap } from './CacheMap';
import { type CachedImage, ImageCache } from './ImageCache';
import { RequestQueue } from './RequestQueue';

type NoImage = (name?: string, hue?: number) => null;
type Reserve = (name?: string, hue?: number, reservationId?: number) => void;

const noImage: NoImage = () => null;
const reserveNothing: Reserve = () => {};

/** The prefix of a character's name: any of "!" and "$". */
const marksOf = (name: unknown) => /^[!$]+/.exec(String(name ?? ''))?.[0] ?? '';

export class ImageManager {
  static cache = new CacheMap<CachedImage>(ImageManager);
  static readonly _systemReservationId = Utils.generateRuntimeId();
  static _defaultReservationId = 0;
  private static _imageCache = new ImageCache();
  private static readonly _requestQueue = new RequestQueue();

  static loadAnimation = noImage;
  static loadBattleback1 = noImage;
  static loadBattleback2 = noImage;
  static loadEnemy = noImage;
  static loadCharacter = noImage;
  static loadFace = noImage;
  static loadItem = noImage;
  static loadParallax = noImage;
  static loadPicture = noImage;
  static loadSvActor = noImage;
  static loadSvEnemy = noImage;
  static loadSystem = noImage;
  static loadTileset = noImage;
  static loadTitle1 = noImage;
  static loadTitle2 = noImage;
  static loadStateBitmap = noImage;
  static loadBitmap = noImage;

  static requestAnimation = noImage;
  static requestBattleback1 = noImage;
  static requestBattleback2 = noImage;
  static requestEnemy = noImage;
  static requestCharacter = noImage;
  static requestFace = noImage;
  static requestParallax = noImage;
  static requestPicture = noImage;
  static requestSvActor = noImage;
  static requestSvEnemy = noImage;
  static requestSystem = noImage;
  static requestTileset = noImage;
  static requestTitle1 = noImage;
  static requestTitle2 = noImage;
  static requestBitmap = noImage;

  static reserveAnimation = reserveNothing;
  static reserveBattleback1 = reserveNothing;
  static reserveBattleback2 = reserveNothing;
  static reserveEnemy = reserveNothing;
  static reserveCharacter = reserveNothing;
  static reserveFace = reserveNothing;
  static reserveParallax = reserveNothing;
  static reservePicture = reserveNothing;
  static reserveSvActor = reserveNothing;
  static reserveSvEnemy = reserveNothing;
  static reserveSystem = reserveNothing;
  static reserveTileset = reserveNothing;
  static reserveTitle1 = reserveNothing;
  static reserveTitle2 = reserveNothing;
  static reserveBitmap = reserveNothing;

  static isReady(): boolean {
    return ImageManager._imageCache.isReady();
  }

  static clear(): void {
    ImageManager._imageCache = new ImageCache();
  }

  static releaseReservation(reservationId: number): void {
    ImageManager._imageCache.releaseReservation(reservationId);
  }

  static setDefaultReservationId(reservationId: number): void {
    ImageManager._defaultReservationId = reservationId;
  }

  static clearRequest(): void {
    ImageManager._requestQueue.clear();
  }

  static update(): void {
    ImageManager._requestQueue.update();
  }

  /**
   * True for names with the prefix "!": things, which are drawn exactly on their tile. People are drawn slightly
   * higher.
   */
  static isObjectCharacter(name: unknown): boolean {
    return marksOf(name).includes('!');
  }

  /** True for a garden bed, which never covers a person on it or behind it. */
  static liesFlat(name: unknown): boolean {
    return /^[!$]*bed-/.test(String(name ?? ''));
  }

  /** True for names with the prefix "$", whose sheet shows one character instead of eight. */
  static isBigCharacter(name: unknown): boolean {
    return marksOf(name).includes('$');
  }

  static isZeroParallax(name: unknown): boolean {
    return String(name ?? '').startsWith('!');
  }

  static _generateCacheKey(path: string, hue = 0): string {
    return `${path}:${hue}`;
  }

  static loadNormalBitmap(path: string, hue = 0): CachedImage | null {
    return ImageManager._imageCache.get(
      GameDataManager.getGameResourcePath() + ImageManager._generateCacheKey(path, hue),
    );
  }

  static requestNormalBitmap(path: string, hue = 0): CachedImage | null {
    return ImageManager.loadNormalBitmap(path, hue);
  }

  static loadEmptyBitmap(): CachedImage | null {
    return ImageManager._imageCache.get('empty');
  }

  static reserveNormalBitmap(path: string, hue: number, reservationId: number): CachedImage | null {
    const bitmap = ImageManager.loadNormalBitmap(path, hue);
    if (bitmap) ImageManager._imageCache.reserve(ImageManager._generateCacheKey(path, hue), bitmap, reservationId);
    return bitmap;
  }
}

declare module '../../services' {
  interface Services {
    ImageManager: typeof ImageManager;
  }
}
services.ImageManager = ImageManager;
