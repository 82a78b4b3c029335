/** Facts about the device, and ids that are unique within a run. */
import { host } from '../host/host';

export class Utils {
  private static _id = 1;

  /** Counts up from 1. */
  static generateRuntimeId(): number {
    return Utils._id++;
  }

  // Always false: there are no such options, and no browser needs special treatment.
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
