/** Messages to the desktop shell. Without a shell, the functions do nothing. */
import { host } from '../../engine/host/host';

/** Numbers that the shell uses for window sizes. */
export const fenBianLvEnum = {
  FENBIANLV_1920_1080: 0,
  FENBIANLV_1600_900: 1,
  FENBIANLV_1366_768: 2,
  FENBIANLV_1280_720: 3,
} as const;

/** Number for full screen. */
export const FULL_SCREEN = 1000;

export class DesktopShell {
  /** The player's Steam id. It is -1 or missing when there is none, and null without a shell. */
  static getSteamID(): Promise<unknown> {
    return new Promise((resolve) => {
      const { shell } = host;
      if (!shell) return resolve(null);
      shell.once('getMsg', (id) => {
        console.log(`SteamId为 ：${JSON.stringify(id)}`);
        resolve(id);
      });
      shell.send('getMsg', '得到SteamId');
    });
  }

  /** `index` is a number of `fenBianLvEnum`, or `FULL_SCREEN`. */
  static setFenBianLv(index: number): void {
    host.shell?.send('asynchronous-message', index);
  }

  static OpenFriend(index: number): void {
    host.shell?.on('OpenFriend', (value) => console.log(`打开好友界面${JSON.stringify(value)}`));
    host.shell?.send('OpenFriend', index);
  }

  static GetAuthorization(first: unknown, second: unknown, third: unknown): void {
    host.shell?.send('IsAuthorization', first, second, third);
  }
}
