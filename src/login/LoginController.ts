/** The steps from the logo to the server list: start screen, tap, agreements, and all ways of signing in. */
import { toast } from '../app/popups/toast';
import { Common } from '../app/util/Common';
import { GameConfig } from '../app/util/GameConfig';
import type { DisplayNode } from '../engine/display/DisplayNode';
import { stage } from '../engine/display/stage';
import { host } from '../engine/host/host';
import { getItem, setItem } from '../engine/host/storage';
import { loader } from '../engine/loader/loader';
import { sound } from '../engine/sound';
import type { ReplyOf } from '../net/routes';
import type { ServerList } from '../net/routes/account';
import { hasEnded } from '../net/routes/call';
import { services } from '../services';
import { Channel } from '../state/channels';
import { Functions } from '../state/Functions';
import { GameDataManager } from '../state/GameDataManager';
import { lasting } from '../state/login';
import type { ServerEntry } from '../state/rows';
import { GameEntry } from './GameEntry';
import { HaiwaiLoginController } from './HaiwaiLogin';
import { LoginLayer } from './LoginLayer';
import { NoticeController } from './NoticeController';
import { RealNameLayer } from './RealNameLayer';
import { ServerListLayer } from './servers/ServerListLayer';
import { chooseDefaultServer, getServerListData, getServerListDataIOS } from './servers/servers';
import { StartLayer } from './start/StartLayer';
import { tellOfCode } from './tellOfCode';

/** Time after which permissions are requested again: two days. */
const ASK_AGAIN_AFTER = 172_800_000;
const PLAY_TIME_CHECK = 60_000;
const PAGE = { servers: [68, '服务器列表界面'], login: [69, '登录界面'] } as const;

/** Log-ins started by the tap, for channels that have accounts of their own. */
const CHANNEL_LOGIN: Readonly<Record<number, () => void>> = {
  [Channel.quick]: () => services.WebviewBind.quickLogin(),
  [Channel.huawei]: () => services.WebviewBind.HuaWeiLogin(),
  [Channel.overseas]: () =>
    HaiwaiLoginController.getInstance().displayLogin((provider) => services.WebviewBind.overSeaLogin(provider)),
  [Channel.x7sy]: () => services.WebviewBind.X7syLogin(),
};

type AccountReply = ReplyOf<'user/gameLoginGuest'>;

const track = (isOpening: 0 | 1, [number, name]: readonly [number, string]) =>
  services.TADataManager.trackPage(isOpening, number, name);
/** The channel of an Android app; 0 on all other platforms. */
const appChannel = () => (Common.platformType() === 'android' ? services.WebviewBind.webChannelVersion() : Channel.own);
const isSteamPlayer = () => !!GameDataManager.steamId && Number(GameDataManager.steamId) !== -1;

export class LoginController extends GameEntry {
  static readonly getInstance = lasting(() => new LoginController());
  private _startLayer: StartLayer | null = null;
  private _loginLayer: LoginLayer | null = null;
  private _serverListLayer: ServerListLayer | null = null;
  private _realname: RealNameLayer | null = null;

  // -------------------------------------------------------------- privacy guide at the first start on Android

  showPrivacyLayer(): void {
    if (GameConfig.debug) this.startAnimationEnd();
    else if (!this._startLayer) this.agreeYinSi();
  }

  agreeYinSi(): void {
    this.checkLoginLayer().showAuthDetail();
  }

  refuseYinSi(): void {
    Functions.exitGame();
  }

  authConfirm(): void {
    const now = host.now();
    if (now - Number(getItem('lastRequestTime') ?? 0) > ASK_AGAIN_AFTER) {
      services.WebviewBind.reqestPhoneStatePermission();
      services.WebviewBind.reqestExternalStoragePermission();
      setItem('lastRequestTime', now);
    }
    setItem('privacy', '1');
    this.showStartLayer();
  }

  // -------------------------------------------------------------- the start screen

  showStartLayer(): void {
    if (this._startLayer) return;
    // The transition's clouds may still be closed after a log-in that ended early.
    services.InterludeLayer?.getInstance().closeLayer();
    if (this._loginLayer) {
      this.removeLoginLayer();
      sound.musicVolume = Math.min(Number.parseFloat(getItem('bgmVolume') || '1'), 1);
    }
    const { HttpManager } = services;
    this._startLayer = stage.addChild(
      new StartLayer(this, () => this.startAnimationEnd(), HttpManager.getVersionStr()),
    );
    sound.playSound(GameDataManager.$SND_FILE_BEGIN);
  }

  removeStartLayer(): void {
    // The choice may still be open if the channel has signed the player in by itself.
    HaiwaiLoginController.getInstance().closeLogin();
    const screen = this._startLayer;
    if (!screen) return;
    this._startLayer = null;
    screen.removeCloud();
    screen.removeSheep();
    screen.destroyAll();
    screen.destroy();
  }

  /** Loads the list of servers. A local file replaces the list of the account service. */
  startAnimationEnd(): void {
    loader.load<ServerEntry[]>(
      'serverlist.json',
      (servers) => {
        if (!servers?.length) return this.getServerListData(() => this.invite());
        GameDataManager.setServerListData(servers);
        chooseDefaultServer();
        this.showWarning();
      },
      'json',
    );
  }

  private invite(): void {
    if (GameConfig.debug) this.showServerListLayer();
    else this.showWarning();
  }

  showWarning(): void {
    this.checkLoginLayer().showWarning();
  }

  // -------------------------------------------------------------- the tap

  showNoticeLayer(): void {
    const channel = appChannel();
    CHANNEL_LOGIN[channel]?.();
    GameDataManager.loginTimeDeal();
    const openId = GameDataManager.getKelmoOpenID();
    GameDataManager.$isNewPlayer = !openId;
    if (openId) {
      NoticeController.getInstance().showNoticeLayer(() => this.closeNoticeLayer());
      services.TADataManager.dealLogin(openId);
    } else if (!CHANNEL_LOGIN[channel]) this.showLoginLayer();
    if (channel === Channel.quick) host.onBackKey(() => services.WebviewBind.quickQuit());
    if (channel === Channel.huawei) host.every(PLAY_TIME_CHECK, () => services.WebviewBind.hw_time_check());
  }

  closeNoticeLayer(): void {
    this.removeNoticeLayer();
    if (appChannel() > 0 || GameDataManager.getKelmoOpenID()) this.showServerListLayer();
    else this.showLoginLayer();
  }

  removeNoticeLayer(): void {
    NoticeController.getInstance().removeNoticeLayer();
  }

  // -------------------------------------------------------------- signing in to the account service

  checkLoginLayer(): LoginLayer {
    if (!this._loginLayer) {
      this._loginLayer = new LoginLayer({
        message: (phone) => this.getMessageData(phone),
        loginIn: (phone, code) => this.loginIn(phone, code),
        warning: () => this.showNoticeLayer(),
        guestLogin: () => this.guestLogin(),
        agreeYinSi: () => this.agreeYinSi(),
        refuseYinSi: () => this.refuseYinSi(),
        authComfirm: () => this.authConfirm(),
      });
      stage.addChild(this._loginLayer);
      services.TADataManager.TAInit();
      track(1, PAGE.login);
    }
    return this._loginLayer;
  }

  /** Shows the log-in form. Players in the WeChat browser and on Steam are signed in without it. */
  showLoginLayer(): void {
    const form = this.checkLoginLayer();
    if (host.isWeChat || GameDataManager.getIsSteam()) this.loginIn('', '');
    else form.showLoginIn();
  }

  removeLoginLayer(): void {
    if (!this._loginLayer) return;
    this._loginLayer = removeScreen(this._loginLayer);
    track(0, PAGE.login);
  }

  getMessageData(phoneStr: string): void {
    services.HttpManager.getKelmoSmsNew(phoneStr, tellOfCode);
  }

  loginIn(accountStr: string, codeStr: string): void {
    const { HttpManager } = services;
    const showServers = () => this.showServerListLayer();
    if (GameDataManager.getIsTestAccount()) {
      const name = `kelmoTestAccount${accountStr}`;
      HttpManager.loginKelmoAccountGuest(name, '', '', (reply) => this.signedIn(reply, name, showServers));
    } else if (GameDataManager.getIsSteam()) {
      const id = String(GameDataManager.steamId);
      GameDataManager.setSteamSessionID(id);
      HttpManager.loginKelmoAccountGuest(id, 'steam', '', (reply) => this.signedIn(reply, ''));
      this.removeLoginLayer();
      this.getServerListData(showServers);
    } else {
      HttpManager.loginKelmoAccountWithPhone(accountStr, codeStr, (reply) =>
        this.signedIn(reply, accountStr, () => this.getServerListData(showServers)),
      );
    }
  }

  /** Signs in a guest by the id of his device, which only iOS provides. */
  guestLogin(): void {
    services.WebviewBind.getDeviceId((id) => {
      if (!id) return;
      services.HttpManager.loginKelmoAccountGuest(id, '', '', (reply) =>
        this.signedIn(reply, id, () => this.showServerListLayer()),
      );
    });
  }

  private signedIn(reply: AccountReply, name: string, onSuccess?: () => void): void {
    if (reply.status !== 0) {
      toast(reply.data);
      // WeChat has no form for another attempt.
      if (host.isWeChat) this.showWarning();
      return;
    }
    GameDataManager.setKelmoAccountName(name);
    GameDataManager.setKelmoOpenID(reply.data.openId);
    GameDataManager.saveKelmoOpenID();
    if (!onSuccess) return;
    this.removeLoginLayer();
    onSuccess();
  }

  /** Signs out an account that is no longer allowed to play, so that the player can use another one. */
  forgetAccount(): void {
    GameDataManager.setKelmoOpenID(null);
    GameDataManager.saveKelmoOpenID();
    this.removeServerListLayer();
    this.showWarning();
  }

  // -------------------------------------------------------------- the servers

  getServerListData(callback?: (() => void) | null): void {
    void getServerListData(callback);
  }

  getServerListDataIOS(callback: (() => void) | null, serverListAnd: ServerList): void {
    void getServerListDataIOS(callback, serverListAnd);
  }

  showServerListLayer(): void {
    if (this._serverListLayer) return;
    this._serverListLayer = new ServerListLayer(
      this,
      GameDataManager.getServerListData(),
      GameDataManager.getServerGroupData(),
    );
    track(1, PAGE.servers);
  }

  removeServerListLayer(): void {
    if (!this._serverListLayer) return;
    this._serverListLayer = removeScreen(this._serverListLayer);
    track(0, PAGE.servers);
  }

  // -------------------------------------------------------------- the real name

  showRealName(isVerifyAccount?: boolean): void {
    if (isVerifyAccount || host.isWeChat || isSteamPlayer()) {
      this.enterGame();
      return;
    }
    this._realname ??= stage.addChild(new RealNameLayer(this));
    this._realname.loginSelect();
  }

  bindIdentityCard(name: string, identityID: string): void {
    const text = (index: number, defaultText: string) => Functions.getMultilingualString(41, index, defaultText);
    services.HttpManager.verifyplayeraccount(name, identityID, (reply) => {
      if (reply?.state === 0) {
        this.removeRealLayer();
        toast(text(1, '认证成功'));
      } else if (reply?.state === 4) {
        toast('认证中');
        this._realname?.closeToEnterGame();
      } else {
        toast(text(2, '认证失败'));
        // A player whose log-in has ended has to sign in again at the server list.
        if (hasEnded(reply?.state)) this.removeRealLayer();
        else this._realname?.warning();
      }
    });
  }

  removeRealLayer(): void {
    if (this._realname) this._realname = removeScreen(this._realname);
  }
}

function removeScreen(screen: DisplayNode): null {
  screen.destroy();
  return null;
}

declare module '../services' {
  interface Services {
    LoginController: typeof LoginController;
  }
}
services.LoginController = LoginController;
