/**
 * Settings of this edition from "function.txt". The game waits until the file has been loaded, but no code uses its
 * values.
 */
import { loader } from '../../engine/loader/loader';
import { SRPGApp } from '../SRPGApp';

/** Fields with a different name in the file. */
const IN_FILE: Readonly<Record<string, string>> = {
  strPackageName: 'PackageName',
  strWXAppid: 'WXAPPID',
  strMidasAppid: 'MIDASAPPID',
  strWXSecret: 'WXSecret',
  strQQAppid: 'QQAPPID',
  HTTP_ADDR_MINIGAME_SHARE_IMG: 'WXShareImage',
  HTTP_ADDR_MINIGAME_SHARE_TITLE: 'WXShareTitle',
};

export class FunctionConst {
  GameName = '';
  GamePath = '';
  strPackageName = '';

  EnableTalkingData = false;
  TalkingDataAppId = '';
  TalkingDataChannelId = '';

  EnableMM = false;
  SMSType = 3;
  MMID = '';
  MMKEY = '';

  EncryptResource = false;
  ShowFrame = false;
  ShowStartVideo = false;
  BgLayerVisible = false;
  AssetSave = false;
  OpenAiKuaiGou = false;
  OpenSkeletalAnimation = 0;
  LoginLayerVisible = false;
  OldLoginLayer = false;
  OpenTransactionOrder = false;

  OpenThirdLogin = false;
  strWXAppid = '';
  strMidasAppid = '';
  strWXSecret = '';
  strQQAppid = '';
  LeancloudAppId = '';
  LeancloudKey = '';
  HTTP_ADDR_MINIGAME_SHARE_IMG = '';
  HTTP_ADDR_MINIGAME_SHARE_TITLE = '';

  private static hasCome = false;

  /** Loads the file at the first call, and then calls back. Later calls call back immediately. */
  static initInstance(callback: () => void): void {
    if (FunctionConst.hasCome) return callback();
    SRPGApp.funConst ??= new FunctionConst();
    SRPGApp.funConst.loadConfig(callback);
  }

  loadConfig(callback: () => void): void {
    loader.load(SRPGApp.getRootPath('function.txt'), (data) => this.onConfigComplete(callback, data), 'json');
  }
  onConfigComplete(callback: () => void, data: unknown): void {
    if (!data) return console.log('游戏配置数据读取异常, 即将退出');
    const values = data as Record<string, unknown>;
    const fields = this as unknown as Record<string, unknown>;
    for (const name of Object.keys(this)) fields[name] = values[IN_FILE[name] ?? name];
    FunctionConst.hasCome = true;
    callback();
  }
}
