/** Log-in to a game server. Each sales channel has its own route and its own values that identify the player. */
import { host } from '../../engine/host/host';
import type { LoginAnswer } from '../../net/routes/account';
import { services } from '../../services';
import { Channel } from '../../state/channels';
import { GameDataManager as data } from '../../state/GameDataManager';

type Login = (openId: string, uid: number, onReply: (reply: LoginAnswer) => void) => void;

const byKelmo: Login = (openId, uid, onReply) =>
  services.HttpManager.loginGameAccount(data.getKelmoAccountName(), openId, uid, onReply);

const byYijie: Login = (openId, uid, onReply) =>
  services.HttpManager.loginGameAccountYijie(
    data.getYijieChannelID(),
    data.getKelmoAccountName(),
    data.getYijieSessionID(),
    openId,
    uid,
    onReply,
  );

const byGoogle: Login = (openId, uid, onReply) =>
  services.HttpManager.loginGameAccountGoogle(data.getGoogleUserID(), openId, data.getGoogleSessionID(), uid, onReply);

const byFacebook: Login = (openId, uid, onReply) =>
  services.HttpManager.loginGameAccountFacebook(
    data.getGoogleUserID(),
    openId,
    data.getGoogleSessionID(),
    uid,
    onReply,
  );

const BY_CHANNEL: Readonly<Record<number, Login>> = {
  [Channel.own]: byKelmo,
  [Channel.quick]: (openId, uid, onReply) =>
    services.HttpManager.loginGameAccountQuick(
      data.getQuickChannelID(),
      '',
      data.getQuickSessionID(),
      openId,
      uid,
      onReply,
    ),
  [Channel.huawei]: (openId, uid, onReply) =>
    services.HttpManager.loginGameAccountHuawei(
      data.getQuickChannelID(),
      Number.parseInt(data.getHuaweiLevel(), 10),
      data.getQuickSessionID(),
      'player',
      data.getHuaweiTs(),
      openId,
      uid,
      onReply,
    ),
  [Channel.overseas]: (...login) => (data.getOverSeaChannel() === 'facebook' ? byFacebook : byGoogle)(...login),
  [Channel.x7sy]: (openId, uid, onReply) =>
    services.HttpManager.loginGameAccountX7sy('', '', data.getX7sySessionID(), openId, uid, onReply),
  [Channel.steam]: (openId, uid, onReply) => {
    const id = data.getSteamSessionID();
    services.HttpManager.loginGameAccountSteam('', id, id, openId, uid, onReply);
  },
};

export function channelLogin(uid: number, onReply: (reply: LoginAnswer) => void): void {
  const login = host.isIOS ? byKelmo : (BY_CHANNEL[services.WebviewBind.webChannelVersion()] ?? byYijie);
  login(data.getKelmoOpenID(), uid, onReply);
}
