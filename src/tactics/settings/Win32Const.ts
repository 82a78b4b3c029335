/** Settings for a developer's own machine from "win32.txt". Two of them affect battles. */
import { loader } from '../../engine/loader/loader';
import { SRPGApp } from '../SRPGApp';

interface File {
  IS_FUWUQI_TONGBU?: number;
  BAOMING?: string;
  BANBENHAO?: string;
  PINGTAI?: string;
  IS_YIDAOMIAO?: number;
  IS_MPNULL?: number;
}

export class Win32Const {
  static win32Const: Win32Const | null = null;
  private static hasCome = false;

  downloadJson: number | undefined = 0;
  namespaceName: string | undefined = 'game.client';
  versionName: string | undefined = '0.0.1';
  platform: string | undefined = 'ios';
  /** If not 0, every enemy is defeated by the first attack. */
  yiDaoMiao: number | undefined = 0;
  /** If not 0, all units lose their mana. */
  mpEmpty: number | undefined = 0;

  /** Loads the file at the first call, and then calls back. Later calls call back immediately. */
  static initInstance(callback?: () => void): void {
    if (Win32Const.hasCome) return callback?.();
    Win32Const.win32Const ??= new Win32Const();
    Win32Const.win32Const.loadConfig(callback);
  }
  static getInstance(): Win32Const {
    if (!Win32Const.win32Const) Win32Const.initInstance();
    return Win32Const.win32Const!;
  }

  loadConfig(callback?: () => void): void {
    loader.load<File>(SRPGApp.getRootPath('win32.txt'), (data) => this.onConfigLoaded(callback, data), 'json');
  }
  onConfigLoaded(callback: (() => void) | undefined, data: File | null): void {
    if (!data) return;
    this.downloadJson = data.IS_FUWUQI_TONGBU;
    this.namespaceName = data.BAOMING;
    this.versionName = data.BANBENHAO;
    this.platform = data.PINGTAI;
    this.yiDaoMiao = data.IS_YIDAOMIAO;
    this.mpEmpty = data.IS_MPNULL;
    Win32Const.hasCome = true;
    callback?.();
  }
}
