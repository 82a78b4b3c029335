/** The display as the map mode knows it: frame counters, numbers of blend modes, loading functions. */
import { services } from '../../services';

export class Graphics {
  static readonly BLEND_NORMAL = 0;
  static readonly BLEND_ADD = 1;
  static readonly BLEND_MULTIPLY = 2;
  static readonly BLEND_SCREEN = 3;

  /** Number of frames drawn since the start, not counting loading scenes. */
  static frameCount = 0;
  /** Number of logic steps since the game was set up. A step lasts a sixtieth of a second at every frame rate. */
  static stepCount = 0;

  static width = 1920;
  static height = 1080;
  static boxWidth = 1920;
  static boxHeight = 1080;
  static _loadingCount = 0;

  static render(_stage: unknown): void {
    Graphics.frameCount += 1;
  }

  static startLoading(): void {
    Graphics._loadingCount = 0;
  }

  // These functions do nothing: pages show by themselves that they are loading, and the game has no videos.
  static updateLoading(): void {}
  static endLoading(): void {}
  static playVideo(_src: string): void {}
  static isVideoPlaying(): boolean {
    return false;
  }
  static canPlayVideoType(_type: string): boolean {
    return false;
  }

  /** True when text in this font has another width than in the fallback font. */
  static isFontLoaded(name: string): boolean {
    if (typeof document === 'undefined') return true;
    const pen = document.createElement('canvas').getContext('2d')!;
    const widthIn = (font: string) => {
      pen.font = font;
      return pen.measureText('abcdefghijklmnopqrstuvwxyz').width;
    };
    return widthIn(`40px ${name}, sans-serif`) !== widthIn('40px sans-serif');
  }

  static printError(name: string, message: string): void {
    console.error(`${name}: ${message}`);
  }

  static hasWebGL(): boolean {
    return typeof document !== 'undefined' && !!document.createElement('canvas').getContext('webgl');
  }
}

declare module '../../services' {
  interface Services {
    Graphics: typeof Graphics;
  }
}
services.Graphics = Graphics;
