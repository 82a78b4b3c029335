/** Facts of the running program and numbers for things that live in it. */
import { host } from '../host/host';

export class Utils {
  private static _id = 1;

  /** 1, 2, 3 ...: never the same twice in a run. */
  static generateRuntimeId(): number {
    return Utils._id++;
  }

  // Always false: the page has no options, and every browser is treated alike.
  static isOptionValid(_name: string): boolean {
    return false;
  }

  static isMobileSafari(): boolean {
    return false;
  }

  static isMobileDevice(): boolean {
    return host.isMobile;
  }

  static canReadGameFiles(): boolean {
    return host.canReadGameFiles;
  }

  static rgbToCssColor(red: number, green: number, blue: number): string {
    return `rgb(${Math.round(red)},${Math.round(green)},${Math.round(blue)})`;
  }
}
